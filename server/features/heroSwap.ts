/**
 * Hero swap in the auction house: players can get the heroes on offer for three of their own each,
 * first come first served.
 */

import { FunctionID } from '#enmu/FunctionID';
import { asksFor } from '#logic/entity/heroSwap';
import { GetLB } from '#logic/tables/CmnTable';
import { HOUR } from '#utils/seconds';
import { type Feature, ofWorld, type Player, refuse, type World } from '../feature';
import { oneOf } from '../luck';
import { type Codes, takeMaterial } from '../material';
import { addHero, heroOf, templateOf } from '../player/heroes';
import { isOpen } from '../player/role';
import { announce } from './notices';

const DONE = 0;
const TAKEN = 2;
const WRONG_HERO = 4;
const WRONG_COUNT = 5;
/**
 * Refusals for heroes that can't be given away, handed to takeMaterial. The request handler also
 * uses the one for a missing hero itself.
 */
const codes: Codes = {
  missing: 6,
  leads: 17,
  inUse: 7,
  locked: 8,
  fights: 9,
  resonates: 10,
  enshrined: 16,
  serves: 18,
  isServed: 18,
};

/** Number of heroes on offer each day, by the type of their rows. */
const WAITING = { 1: 2, 2: 4 };
const HEROES_TO_GIVE = 3;
/** Rows of `gonggao_cp`. */
const [WAITS, SWAPPED] = [2901, 2902];
/** Minimum time between two heroes that residents take. */
const TAKE_INTERVAL = 7 * HOUR;

/**
 * One offer: its own id, by which players buy it, and the index of its table row.
 */
interface Cell {
  id: number;
  row: number;
}

/**
 * The last id is kept from day to day, while the cells are replaced. The callback sends the
 * current offers to everyone online who has the feature open.
 */
const guests = ofWorld(
  'heroSwap',
  { day: 0, cells: [] as Cell[], lastId: 0, lastTaken: 0 },
  (world) => {
    for (const player of world.online) if (isOpen(player, FunctionID.FID_JiaoYisSuo)) tell(player);
  },
);

const rowOf = ({ row }: Cell) => GetLB('huobanjiaohuan_cp').getDetail(row)!;

function tell(player: Player) {
  const cardlist = guests(player.world).cells.map((cell) => {
    const { cardid, type: refreshtype } = rowOf(cell);
    return { cellid: cell.id, cardid, refreshtype };
  });
  player.send('4.43', { code: DONE, cardlist });
}

/** Replaces the heroes on offer every day. New ones get new ids, even if the hero is the same. */
function refresh(world: World) {
  const state = guests(world);
  // Both the tick and the list request call this, so all calls after the first on a day must
  // change nothing.
  if (state.day === world.today) return;
  // Setting lastTaken to now gives players a head start: residents can't take a hero until
  // TAKE_INTERVAL has passed.
  Object.assign(state, { day: world.today, cells: [], lastTaken: world.now });
  for (const [type, count] of Object.entries(WAITING)) {
    const rows = GetLB('huobanjiaohuan_cp').where({ type: Number(type), deleted: 0 });
    for (let i = 0; i < count; i++) {
      const row = oneOf(rows, ({ chance }) => chance);
      // A drawn row leaves the pool, so the same row can't be offered twice on one day. With the
      // counts above, that makes 2 + 4 = 6 offers.
      rows.splice(rows.indexOf(row), 1);
      state.cells.push({ id: ++state.lastId, row: row.idx });
      if (!row.refreshNotice) continue;
      for (const one of world.online) one.send('2.28', { nID: WAITS, nParam: [row.cardid] });
    }
  }
}

function removeCell(world: World, cell: Cell) {
  const state = guests(world);
  state.cells = state.cells.filter(({ id }) => id !== cell.id);
}

function takeHero(resident: Player): boolean {
  const { world } = resident;
  const state = guests(world);
  // Residents leave the heroes whose swap is announced to the players.
  const common = state.cells.filter((cell) => !rowOf(cell).SuccessNotice);
  if (!common.length || world.isRecent(state.lastTaken, TAKE_INTERVAL)) return false;
  state.lastTaken = world.now;
  // The offer just disappears: the resident neither pays three heroes nor receives one.
  removeCell(world, oneOf(common));
  return true;
}

export const feature: Feature = {
  opensWith: FunctionID.FID_JiaoYisSuo,
  tick: refresh,
  lives: takeHero,

  requests: {
    '4.42'(player) {
      // Refreshing first ensures that a request early on a new day doesn't show yesterday's
      // heroes.
      refresh(player.world);
      tell(player);
      return undefined;
    },
    '4.44': (player, { buycellid, cardoidlist: ids }) => {
      const { world } = player;
      // An offer that is gone, whether swapped, taken by a resident or replaced overnight, is no
      // longer found by its id and counts as taken.
      const cell = guests(world).cells.find(({ id }) => id === buycellid) ?? refuse(TAKEN);
      const row = rowOf(cell);
      // The set catches a hero named twice: ids 5, 5, 7 have the right length but only two
      // distinct values.
      if (ids.length !== HEROES_TO_GIVE || new Set(ids).size !== HEROES_TO_GIVE)
        refuse(WRONG_COUNT);
      // The order of the ids matters, as each slot of the row has its own demand.
      for (const [slot, id] of ids.entries()) {
        const hero = heroOf(player, id) ?? refuse(codes.missing);
        if (!asksFor(row, slot, templateOf(hero))) refuse(WRONG_HERO);
      }
      // Payment comes before the reward, so a refusal here leaves the offer in place and gives no
      // hero.
      takeMaterial(player, ids, codes);
      addHero(player, row.cardid);
      removeCell(world, cell);
      if (row.SuccessNotice) announce(player, SWAPPED, { nParam: [row.cardid] });
      return DONE;
    },
  },
};
