/**
 * The hall of glory: each camp has seats for heroes that don't fight, but strengthen all others.
 */

import { FunctionID } from '#enmu/FunctionID';
import { Purpose } from '#logic/entity/duties';
import { gloryAttrs, HALL_CAMPS, isWorthy } from '#logic/entity/gloryHall';
import { GetLB } from '#logic/tables/CmnTable';
import { role } from '../core/accounts';
import { answeredBy, type Feature, type Player, refuse } from '../feature';
import { type Codes, mayGo } from '../material';
import { heroes, heroOf, templateOf } from '../player/heroes';
import { isOpen } from '../player/role';

const DONE = 0;
const NO_SUCH_HERO = 1;
const SEAT_IS_LOCKED = 3;
const NOT_OPEN = 4;
const WRONG_CAMP = 6;
const NOT_WORTHY = 8;
const codes: Codes = { missing: NO_SUCH_HERO, fights: 2, inUse: 7 };

/** All seated heroes with their camp and seat. */
const seated = (player: Player) =>
  heroes(player).all.flatMap((hero) => {
    // The position is stored as a pair in which itemid is the camp and itemcount is the seat.
    // Heroes without a position are left out.
    const { itemid: camp, itemcount: seat } = hero.gloryhallpos ?? {};
    return camp ? [{ hero, camp, seat }] : [];
  });

/**
 * Seats have no record of their own. Who sits where follows from the positions stored with the
 * heroes, so an empty seat simply matches nobody.
 */
const whoSits = (player: Player, camp: number, seat: number) =>
  seated(player).find((one) => one.camp === camp && one.seat === seat)?.hero;

/**
 * Reads the present cardid of each seated hero, so a change of stars alters the bonus without any
 * update here.
 */
const templates = (player: Player) => seated(player).map(({ hero }) => hero.cardid);

export const feature: Feature = {
  atLogin: {
    '3.204': (player) => ({
      data: HALL_CAMPS.map((camptype) => ({
        camptype,
        info: seated(player)
          .filter(({ camp }) => camp === camptype)
          .map(({ hero, seat }) => ({ itemid: seat, itemcount: hero.cardonlyid })),
      })),
    }),
  },

  requests: {
    '3.205': answeredBy(
      '3.205',
      (code, body) => ({ ...body, code }),
      (player, { cardonlyid, campid, cellid }) => {
        const hero = heroOf(player, cardonlyid) ?? refuse(NO_SUCH_HERO);
        const row = templateOf(hero);
        // An unknown seat gets an infinite limit and is thus refused as locked at any level.
        const opensAt = GetLB('gloryhall_cp').find(cellid)?.limit ?? Number.POSITIVE_INFINITY;
        if (!isOpen(player, FunctionID.FID_FengShen)) refuse(NOT_OPEN);
        if (role(player).level < opensAt) refuse(SEAT_IS_LOCKED);
        // The camp must be one of the hall's and also that of the hero's template. The first test
        // alone would let heroes sit with strangers, the second alone would admit camps without a
        // hall.
        if (!HALL_CAMPS.some((camp) => camp === campid) || row.fakecamp !== campid) {
          refuse(WRONG_CAMP);
        }
        if (!isWorthy(row)) refuse(NOT_WORTHY);
        mayGo(player, cardonlyid, codes, Purpose.ENSHRINE);
        // The former occupant leaves before the newcomer is placed. In the other order two heroes
        // would share the seat for a moment, and the search could return the newcomer. On an empty
        // seat nothing is deleted.
        delete whoSits(player, campid, cellid)?.gloryhallpos;
        // A hero has one position, so moving to another seat frees the old one without further
        // work.
        hero.gloryhallpos = { itemid: campid, itemcount: cellid };
        // A move can change up to three things at once: the new seat, the old one and the
        // displaced hero. The whole hall is therefore sent again.
        player.resend('3.204');
        return { cardonlyid, campid, cellid, code: DONE };
      },
    ),
    '3.206': answeredBy(
      '3.206',
      (code, body) => ({ ...body, code }),
      (player, { campid, cellid }) => {
        // The hero is found by the seat, so an empty seat is reported as a missing hero.
        const hero = whoSits(player, campid, cellid) ?? refuse(NO_SUCH_HERO);
        delete hero.gloryhallpos;
        player.resend('3.204');
        return { campid, cellid, code: DONE };
      },
    ),
  },

  // The gains don't depend on the hero who is asked about, so they are equal for the whole roster.
  grown: (player) => ({ gains: gloryAttrs(templates(player)) }),
  // Reports a seated hero as in use, which reserves the hero for the hall.
  usesHero: (player, id) => !!heroOf(player, id)?.gloryhallpos && 'enshrined',
  shows: (player) => ({ GloryHallCardList: templates(player) }),
};
