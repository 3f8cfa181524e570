/**
 * Friends lend each other heroes for the endless trial. A player can lend and hire one hero per
 * day.
 */

import { CardCampType, FullFormationDef } from '#enmu/card';
import { mayHire } from '#logic/entity/endless';
import type { OnlyId } from '#logic/net/onlyId';
import type { Given, stDispatchAndHireSimpleData } from '#netData';
import { fullName } from '../../core/accounts';
import { type Feature, ofPlayer, type Player, refuse } from '../../feature';
import { introduced, shown, shownHero } from '../../people';
import { hire, hiredIn } from '../../player/companies';
import { type Hero, heroes, heroOf, leaderOf, templateOf } from '../../player/heroes';
import { placedIn, powerOf } from '../../player/lineUps';
import { isResident } from '../../residents';
import { friendsOf } from '../friends';

const ResultCode = {
  done: 0,
  noHero: 1,
  lentToday: 2,
  hiredToday: 5,
  notLent: 6,
  tooStrong: 7,
  noFriend: 8,
  cantBeLent: 9,
} as const;
const COMPANY = FullFormationDef.FF_UnEnd;
const [TO_HIRE, LENT] = [0, 1];

/**
 * Each change is sent, also that of the friends, whose own record changes with every gift. Friends
 * learn whom the player lends, and that he no longer does: after midnight or without the hero.
 */
const support = ofPlayer(
  'support',
  { lent: 0, friends: [] as OnlyId[] },
  (player, { lent }, before) => {
    tellSupport(player);
    if (!before || before.lent === lent) return;
    for (const friend of friendsOf(player)) if (friend.connection) tellSupport(friend);
  },
);

/** The hero that a player lends. Residents always lend their best one. */
function lentBy(player: Player): Hero | undefined {
  if (!isResident(player)) return heroOf(player, support(player).lent);
  const others = placedIn(player, 0).filter(({ hero }) => hero.cardonlyid !== leaderOf(player));
  return others.map(({ hero }) => hero)[0];
}

function shownLent(owner: Player): Given<stDispatchAndHireSimpleData>[] {
  const hero = lentBy(owner);
  if (!hero) return [];
  const { cardid, cardonlyid, lev: cardLev } = hero;
  const whose = { szName: fullName(owner), onlyId: owner.id };
  return [{ cardid, cardonlyid, cardLev, ...whose, scoreVal: powerOf(owner, hero) }];
}

/**
 * Sends the heroes that can be hired, and the player's own lent one. Friends may change both the
 * list and their heroes at any time.
 */
export function tellSupport(player: Player) {
  const fromType = 0;
  const infos = friendsOf(player).flatMap(shownLent);
  // Also those whose owner is no longer a friend: nobody else can be hired on that day.
  const hireLog = hiredIn(player, COMPANY).map(
    ({ owner, of, power }) =>
      infos.find(({ onlyId }) => onlyId === owner) ?? {
        onlyId: owner,
        cardonlyid: of!,
        scoreVal: power,
      },
  );
  player.send('10.35', { fromType, pageId: TO_HIRE, infos, hireLog });
  player.send('10.35', { fromType, pageId: LENT, infos: shownLent(player), hireLog });
}

const bestOf = (player: Player) =>
  Math.max(...placedIn(player, 0).map(({ hero }) => powerOf(player, hero)));

export const feature: Feature = {
  /** Residents may lend others than yesterday. */
  newDay(player) {
    support(player).lent = 0;
    tellSupport(player);
  },

  changed(player, names) {
    // Players who have lost their lent hero can lend another one.
    if (names.includes('heroes') && !heroOf(player, support(player).lent)) support(player).lent = 0;
    if (names.includes('friends')) support(player).friends = friendsOf(player).map(({ id }) => id);
  },

  requests: {
    '13.11': (player, { cardonlyId }) => {
      const state = support(player);
      const hero = heroes(player).all.find((one) => one.cardonlyid === cardonlyId);
      if (!hero) refuse(ResultCode.noHero);
      if (state.lent) refuse(ResultCode.lentToday);
      const isChaos = templateOf(hero).camp === CardCampType.CardCampType_HUNDUN;
      if (isChaos || cardonlyId === leaderOf(player)) refuse(ResultCode.cantBeLent);
      state.lent = cardonlyId;
      return ResultCode.done;
    },
    '13.12': (player, { onlyId, cardonlyId }) => {
      const friend =
        friendsOf(player).find(({ id }) => id === onlyId) ?? refuse(ResultCode.noFriend);
      const hero = lentBy(friend);
      if (hero?.cardonlyid !== cardonlyId) refuse(ResultCode.notLent);
      if (hiredIn(player, COMPANY).length) refuse(ResultCode.hiredToday);
      if (!mayHire(powerOf(friend, hero!), bestOf(player))) refuse(ResultCode.tooStrong);
      hire(player, COMPANY, hero!, friend);
      tellSupport(player);
      return ResultCode.done;
    },
    /** Details of a hero that can be hired. */
    '10.37'(player, { targetonlyId, cardonlyid }) {
      const owner = [...friendsOf(player), player].find(({ id }) => id === targetonlyId);
      const hero = owner && lentBy(owner);
      if (hero?.cardonlyid !== cardonlyid) return undefined;
      const about = { onlyId: owner!.id, publicInfo: introduced(owner!) };
      const carddetail = {
        ...about,
        infos: shownHero(owner!, hero!),
        scoreVal: powerOf(owner!, hero!),
        owner: shown(owner!),
      };
      player.send('10.37', { targetonlyId, cardonlyid, carddetail });
      return undefined;
    },
  },
};
