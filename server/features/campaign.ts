/** The campaign: players win one stage after the other, and their heroes hunt in the next one. */

import { CampaignAct } from '#enmu/cmn/CampaignAct';
import { QueryType } from '#enmu/cmn/QueryType';
import { Resource } from '#enmu/item';
import {
  freeQuickFights,
  longestHunt,
  paidQuickFights,
  periodsIn,
  QUICK_CARD,
  QUICK_HUNT,
  quickFightPrice,
  SHORTEST_HUNT,
  type Yield,
  yieldOf,
} from '#logic/entity/hunting';
import { Adds } from '#logic/entity/privileges';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, pbAdventureOptRet, pbQueryAdventureOpt } from '#netData';
import { type Pair, pairsOf } from '#utils/pairs';
import { HOUR } from '#utils/seconds';
import { role } from '../core/accounts';
import { Deed, did, runsOut } from '../deeds';
import { answeredBy, type Feature, once, type Player, refuse } from '../feature';
import { countOf, giveSpoils, reward, take } from '../goods';
import { chance } from '../luck';
import { settles, startFight } from '../player/fights';
import { privilegesAdd } from '../player/privileges';
import { vipRow } from '../player/recharge';
import { campaign, huntsSince, stageOf, stageRow, stagesWon } from '../player/stages';
import { whenUsed } from './chests';
import { secondShare } from './videos';

/** Error codes. */
const NONE_LEFT = 1;
const TOO_EXPENSIVE = 2;
const NOTHING_YET = 3;
const LEVEL_TOO_LOW = 6;
const STILL_FIGHTING = 10;
const NOT_CLEARED = 11;
const TAKEN = 12;
const STAGE_MISSING = 17;
const ALL_CLEARED = 18;
const NOT_OPEN = 19;

/** Types of fights in the campaign and against its bosses. */
const COMBAT_TYPE = 1;
const BOSS_COMBAT_TYPE = 5;

/** The time in which the listed items are found. */
const FINDS_TIME = 3 * HOUR;

// ---- hunting ------------------------------------------------------------------------------------

function claim(player: Player, { useggtime }: pbQueryAdventureOpt) {
  const state = campaign(player);
  const seconds = Math.min(player.world.now - huntsSince(player), longestHunt(vipRow(player)));
  if (seconds < SHORTEST_HUNT) refuse(NOTHING_YET);
  state.since = player.world.now;
  did(player, Deed.HUNT);
  return hunt(player, seconds, useggtime && secondShare(player) ? 2 : 1);
}

whenUsed(QUICK_CARD, (player, _card, count) => {
  campaign(player).byCard += count;
});

/**
 * Gives the yield of two hours of hunting. A few times a day this is free, then it uses cards, then
 * ingots.
 */
function quickFight(player: Player) {
  const state = campaign(player);
  if (state.free < freeQuickFights(privilegesAdd(player, Adds.FREE_QUICK_FIGHTS))) state.free++;
  else if (state.byCard) state.byCard--;
  else {
    const most = paidQuickFights(vipRow(player), privilegesAdd(player, Adds.PAID_QUICK_FIGHTS));
    if (state.paid >= most) refuse(NONE_LEFT);
    take(player, [[Resource.INGOTS, quickFightPrice(state.paid)]], TOO_EXPENSIVE);
    state.paid++;
  }
  did(player, Deed.QUICK_FIGHT);
  return hunt(player, QUICK_HUNT);
}

/** Yield of one kind for some time of hunting. */
export function huntingFor(player: Player, seconds: number, kind: Yield): number {
  const boss = GetLB('lilianboss_cp').find(campaign(player).boss);
  const where = { stage: stageOf(player), boss, vip: vipRow(player) };
  return yieldOf(kind, where, periodsIn(seconds));
}

/** Gives the yield for some time of hunting, once or twice. */
function hunt(player: Player, seconds: number, shares = 1): Given<pbAdventureOptRet> {
  const stage = stageOf(player);
  const vip = vipRow(player);
  const gain = (kind: Yield) => shares * huntingFor(player, seconds, kind);
  const addgold = gain('goldEff');
  const addheroexp = gain('cardExpEff');
  const addexperience = gain('prestEff');
  const roomForEnergy = Math.max(0, vip.maxEnergy - countOf(player, Resource.ENERGY));
  const addjl = Math.min(gain('energyEff'), roomForEnergy);

  const { expdetail } = giveSpoils(player, [
    [Resource.EXPERIENCE, gain('expEff')],
    [Resource.COPPER, addgold],
    [Resource.HERO_EXPERIENCE, addheroexp],
  ]);
  // The client lists these as items, and reads the others from fields of their own.
  const found = [
    [Resource.INSIGHT, addexperience],
    [Resource.ENERGY, addjl],
    ...findsOf(stage.huntRwdID, shares * seconds),
  ];
  const { items, res } = giveSpoils(
    player,
    found.filter(([, count]) => count),
  );
  const amounts = { addgold, addheroexp, addexperience, addjl };
  return { items: [...res, ...items], expdetail, totaltime: seconds, ...amounts };
}

/** Items found while hunting. Fractions are rounded up or down at random. */
function findsOf(row: number, seconds: number): Pair[] {
  const finds = pairsOf(GetLB('maoxianjiangli_cp').getDetail(row)?.prevPrize ?? '');
  const found = (most: number) => Math.floor((most * seconds) / FINDS_TIME + chance());
  return finds.map(([id, most]) => [id, found(most)]);
}

// ---- stages -------------------------------------------------------------------------------------

runsOut([Deed.STAGE, Deed.STAGE_FIGHT], (player) => !stageRow(stagesWon(player) + 1));

function challenge(player: Player) {
  const stage = stageOf(player);
  if (stage.id === stagesWon(player)) refuse(ALL_CLEARED);
  if (role(player).level < stage.bossChlgLev) refuse(LEVEL_TOO_LOW);
  startFight(player, stage.insID, { busy: STILL_FIGHTING, data: { stage: stage.id } });
  return undefined;
}

settles(COMBAT_TYPE, (player, { win, data: { stage } }) => {
  // A tester's fight, or a stage that was won meanwhile.
  if (stage !== stagesWon(player) + 1) return '';
  did(player, Deed.STAGE_FIGHT);
  if (!win) return '';
  campaign(player).won = stage;
  did(player, Deed.STAGE);
  return GetLB('maoxianjiangli_cp').getDetail(stageRow(stage)!.bossRwdID)?.prevPrize ?? '';
});

// ---- step rewards and bosses --------------------------------------------------------------------

/** Takes a reward for winning some stages. Refuses if it was taken before. */
function takeGift(player: Player, taken: number[], id: number, row?: { reqStage: number }) {
  if (!row || row.reqStage > stagesWon(player)) refuse(NOT_CLEARED);
  once(taken, id, TAKEN);
}

function takeStep(player: Player, { param }: pbQueryAdventureOpt) {
  const row = GetLB('maoxianjieduanprize_cp').find(param);
  takeGift(player, campaign(player).steps, param, row);
  reward(player, row!.rwdInfo);
  return {};
}

function fightBoss(player: Player) {
  const boss = GetLB('lilianboss_cp').find(campaign(player).boss + 1);
  if (!boss) refuse(ALL_CLEARED);
  if (boss.chapterID > stagesWon(player)) refuse(STAGE_MISSING);
  startFight(player, boss.insID, { busy: STILL_FIGHTING, data: { boss: boss.id } });
  did(player, Deed.BOSS);
  return undefined;
}

settles(BOSS_COMBAT_TYPE, (player, { win, data: { boss } }) => {
  if (!win || boss !== campaign(player).boss + 1) return '';
  campaign(player).boss = boss;
  return GetLB('lilianboss_cp').getDetail(boss)!.rwd;
});

/** Actions of "7.14". Those that return nothing are answered by a fight. */
const options: Record<
  number,
  (player: Player, query: pbQueryAdventureOpt) => Given<pbAdventureOptRet> | undefined
> = {
  [CampaignAct.CLAIM]: claim,
  [CampaignAct.QUICK_FIGHT]: quickFight,
  [CampaignAct.CHALLENGE]: challenge,
  [CampaignAct.TAKE_STEP]: takeStep,
  [CampaignAct.TRIAL_BOSS]: fightBoss,
};

export const feature: Feature = {
  login(player) {
    const { now } = player.world;
    const state = campaign(player);
    // The clock may have been ahead.
    if (state.since > now) state.paidUntil = Math.max(state.paidUntil, state.since);
    state.since = Math.min(state.since || now, now);
  },
  newDay(player) {
    campaign(player).free = campaign(player).paid = 0;
  },

  queries: {
    /** Gifts for the first stages of new players. */
    [QueryType.QT_GOTNEWBUYPRIZE]: (player, { parm1 }) => {
      const row = GetLB('maoxiannewprize_cp').find(Number(parm1));
      takeGift(player, campaign(player).gifts, Number(parm1), row);
      reward(player, row!.rwd);
      return 0;
    },
  },

  requests: {
    '7.14': answeredBy(
      '7.15',
      (thecode, { opttype }) => ({ thecode, opttype }),
      (player, query) => {
        const { opttype } = query;
        const answer = (options[opttype] ?? refuse(NOT_OPEN))(player, query);
        return answer && { opttype, ...answer };
      },
    ),
  },
};
