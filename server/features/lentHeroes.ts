/**
 * Lends the player a new hero for some days during an event, as a stand-in for one of the player's
 * own.
 */

import { ActPanelType as Kind } from '#enmu/hddef';
import { type Reward, rewardsOf } from '#logic/entity/activities';
import type { Duty } from '#logic/entity/duties';
import { LoanAsk } from '#logic/entity/trialHero';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { pbQueryTryUseCardOpt } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { DAY } from '#utils/seconds';
import { role } from '../core/accounts';
import { answeredBy, type Feature, type Player, refuse } from '../feature';
import { FAMILY, familyOf, heroes, heroOf, templateOf } from '../player/heroes';
import { type Lent, lentHeroes } from '../player/lentHeroes';
import { leaveLineUps, lineUpsWith, takePlaces } from '../player/lineUps';
import { inform } from '../player/mail';
import { ClaimCode } from './activities/results';
import { rule } from './activities/rules';
import { runOfKind } from './activities/timetable';

const ResultCode = {
  done: 0,
  noLent: 1,
  noHero: 2,
  isHis: 3,
  isTaken: 4,
  cannot: 5,
  wrong: 6,
  isExchanged: 7,
  together: 8,
} as const;

const rowOf = (trial: number) => GetLB('shiyong_cp').getDetail(trial)!;
const lentWith = (player: Player, id: number) =>
  lentHeroes(player).all.find((one) => one.id === id) ?? refuse(ResultCode.noLent);

/**
 * Duties that rule out a stand-in, with their error codes. The leader must be in all line-ups
 * itself.
 */
const ownDuties: { [Of in Duty]?: number } = {
  leads: ResultCode.cannot,
  assists: ResultCode.cannot,
  exchanged: ResultCode.isExchanged,
};

/** Returns why a lent hero can't stand in for this one, 0 if it can. */
function reasonAgainst(player: Player, own: number, template: number, lent?: Lent): number {
  const hero = heroOf(player, own);
  if (!hero) return ResultCode.noHero;
  if (lent?.standsFor === own) return ResultCode.isHis;
  if (lentHeroes(player).all.some(({ standsFor }) => standsFor === own)) return ResultCode.isTaken;
  if (familyOf(hero) === familyOf({ ...hero, cardid: template })) return ResultCode.cannot;
  const duty = player.world.features.dutiesOf(player, own).find((one) => ownDuties[one]);
  if (duty) return ownDuties[duty]!;
  const kinds = lent ? lineUpsWith(player, lent.id) : [];
  return lineUpsWith(player, own).some((kind) => kinds.includes(kind))
    ? ResultCode.together
    : ResultCode.done;
}

/** How many levels a lent hero may be above the player. */
const MAX_LEAD = 20;

/**
 * The trial of the hero that a reward names in `desc`. There are several, with more stars and
 * better gear from level to level.
 */
function trialOf(player: Player, { desc }: Reward) {
  const [named = 0] = StrUtils.GetNumArr(desc, '|');
  const family = Math.floor(named / FAMILY);
  const trials = CmnTable.GetLBList('shiyong_cp').filter(
    ({ cardId }) => Math.floor(cardId / FAMILY) === family,
  );
  const highest = role(player).level + MAX_LEAD;
  return trials.findLast(({ sycLv }) => sycLv <= highest) ?? trials[0];
}

/**
 * Chooses the hero that the next lent one will replace. A refused choice also clears the previous
 * one.
 */
function choose(player: Player, own: number): number {
  const state = lentHeroes(player);
  state.chosen = 0;
  const run = runOfKind(player.world, Kind.FreeCard);
  const trial = run && trialOf(player, rewardsOf(run.activity.mainID)[0]!);
  if (!trial) return ResultCode.noLent;
  const reason = reasonAgainst(player, own, trial.cardId);
  if (!reason) state.chosen = own;
  return reason;
}

/**
 * Lets a lent hero replace another own one, pauses or resumes him. Returns whether he stands in.
 */
function rebind(player: Player, asked: pbQueryTryUseCardOpt): boolean {
  const { opttype, tryusecardonlyid: id, bindcardonlyid: own, iswork } = asked;
  const lent = lentWith(player, id);
  if (opttype === LoanAsk.bind) {
    takePlaces(player, id, lent.standsFor);
    const reason = reasonAgainst(player, own, rowOf(lent.trial).cardId, lent);
    if (reason) refuse(reason);
    Object.assign(lent, { standsFor: own, isActive: true });
    takePlaces(player, own, id);
  } else if (opttype === LoanAsk.turn) {
    if (!lent.standsFor) refuse(ResultCode.wrong);
    lent.isActive = iswork;
    if (iswork) takePlaces(player, lent.standsFor, id);
    else takePlaces(player, id, lent.standsFor);
  } else refuse(ResultCode.wrong);
  return lent.isActive;
}

/** `param1` of the reward is the number of days. */
rule([Kind.FreeCard], {
  brings(player, reward) {
    const trial = trialOf(player, reward) ?? refuse(ClaimCode.WRONG);
    const lent = lentHeroes(player);
    const { chosen: standsFor } = lent;
    lent.chosen = 0;
    if (!standsFor || reasonAgainst(player, standsFor, trial.cardId)) refuse(ClaimCode.WRONG);
    const id = ++heroes(player).lastId;
    const until = player.world.now + reward.param1 * DAY;
    lent.all.push({ id, trial: trial.id, until, standsFor, isActive: true });
    takePlaces(player, standsFor, id);
  },
});

/** Dismisses lent heroes whose time is up, and returns their places. */
function dismissExpired(player: Player) {
  const lent = lentHeroes(player);
  const over = lent.all.filter(({ until }) => until <= player.world.now);
  if (!over.length) return;
  for (const { id, trial, standsFor } of over) {
    const { name } = GetLB('cards_cp').getDetail(rowOf(trial).cardId)!;
    const isBack = takePlaces(player, id, standsFor);
    const back = isBack ? `，位置还给了${templateOf(heroOf(player, standsFor)!).name}` : '';
    leaveLineUps(player, id);
    inform(player, '新英雄回家了', `${name}回家了${back}`);
  }
  lent.all = lent.all.filter((one) => !over.includes(one));
}

/** How long a hero is lent at most. */
function longestLoan(): number {
  const rewards = GetLB('hdmain_cp_utf8')
    .where({ subType: Kind.FreeCard })
    .flatMap(({ mainID }) => rewardsOf(mainID));
  return Math.max(...rewards.map(({ param1 }) => param1 * DAY));
}

export const feature: Feature = {
  before: dismissExpired,
  login(player) {
    const { all } = lentHeroes(player);
    for (const lent of all) lent.until = player.world.endsWithin(lent.until, longestLoan());
  },
  tick: (world) => world.online.forEach(dismissExpired),

  losesHero(player, id) {
    for (const one of lentHeroes(player).all) if (one.standsFor === id) one.standsFor = 0;
  },

  requests: {
    '3.195': answeredBy(
      '3.195',
      (retcode, asked) => ({ ...asked, retcode }),
      (player, asked) => {
        const isChoice = asked.opttype === LoanAsk.choose;
        return isChoice
          ? { ...asked, retcode: choose(player, asked.bindcardonlyid) }
          : { ...asked, iswork: rebind(player, asked), retcode: ResultCode.done };
      },
    ),
  },
};
