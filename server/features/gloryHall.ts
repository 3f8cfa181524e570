/** The hall of glory: each camp has seats for heroes who don't fight, and strengthen all who do. */

import { FunctionID } from '#enmu/FunctionID';
import { gloryAttrs, HALL_CAMPS, isWorthy } from '#logic/entity/gloryHall';
import { GetLB } from '#logic/tables/CmnTable';
import { role } from '../core/accounts';
import { answeredBy, type Feature, ofPlayer, type Player, refuse } from '../feature';
import { heroOf, templateOf } from './heroes';
import { lineUpsWith } from './lineUps';
import { isOpen } from './role';

const DONE = 0;
const NO_SUCH_HERO = 1;
const SET_IN_LINE_UP = 2;
const SEAT_IS_LOCKED = 3;
const NOT_OPEN = 4;
const WRONG_CAMP = 6;
const NOT_WORTHY = 8;

const hall = ofPlayer(
  'gloryHall',
  {
    /** Who sits where: heroes by camp and seat. */
    seats: {} as Record<number, Record<number, number>>,
  },
  (player, { seats }) => {
    const data = HALL_CAMPS.map((camptype) => ({
      camptype,
      info: Object.entries(seats[camptype] ?? {}).map(([seat, itemcount]) => ({
        itemid: Number(seat),
        itemcount,
      })),
    }));
    player.send('3.204', { data });
  },
);

const templates = (player: Player) =>
  Object.values(hall(player).seats)
    .flatMap((camp) => Object.values(camp))
    .flatMap((id) => heroOf(player, id)?.cardid ?? []);

/** The one who sits there goes back to the others. */
function leave(player: Player, camp: number, seat: number) {
  const id = hall(player).seats[camp]?.[seat];
  if (!id) return;
  delete hall(player).seats[camp]![seat];
  const hero = heroOf(player, id);
  if (hero) delete hero.gloryhallpos;
}

export const feature: Feature = {
  requests: {
    '3.205': answeredBy(
      '3.205',
      (code, body) => ({ ...body, code }),
      (player, { cardonlyid, campid, cellid }) => {
        const hero = heroOf(player, cardonlyid) ?? refuse(NO_SUCH_HERO);
        const row = templateOf(hero);
        const opensAt = GetLB('gloryhall_cp').getDetail(cellid)?.limit ?? Number.POSITIVE_INFINITY;
        if (!isOpen(player, FunctionID.FID_FengShen)) refuse(NOT_OPEN);
        if (role(player).level < opensAt) refuse(SEAT_IS_LOCKED);
        if (!HALL_CAMPS.some((camp) => camp === campid) || row.fakecamp !== campid) {
          refuse(WRONG_CAMP);
        }
        if (!isWorthy(row)) refuse(NOT_WORTHY);
        if (lineUpsWith(player, cardonlyid).length) refuse(SET_IN_LINE_UP);
        if (hero.gloryhallpos) leave(player, campid, hero.gloryhallpos.itemcount!);
        leave(player, campid, cellid);
        const { seats } = hall(player);
        seats[campid] = { ...seats[campid], [cellid]: cardonlyid };
        hero.gloryhallpos = { itemid: campid, itemcount: cellid };
        return { cardonlyid, campid, cellid, code: DONE };
      },
    ),
    '3.206': answeredBy(
      '3.206',
      (code, body) => ({ ...body, code }),
      (player, { campid, cellid }) => {
        if (!hall(player).seats[campid]?.[cellid]) refuse(NO_SUCH_HERO);
        leave(player, campid, cellid);
        return { campid, cellid, code: DONE };
      },
    ),
  },

  grown: (player) => ({ gains: gloryAttrs(templates(player)) }),
  usesHero: (player, id) => !!heroOf(player, id)?.gloryhallpos,
  shows: (player) => ({ GloryHallCardList: templates(player) }),
};
