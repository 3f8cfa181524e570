/**
 * The expedition: a way of three floors for two days. In each row the player chooses one of several
 * places, with opponents, silk bags, taverns, stalls or healers. Wounds carry over from fight to
 * fight, those of opponents too.
 */

import { AttrKind } from '#enmu/AttrKind';
import { FullFormationDef } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { InsMapType } from '#enmu/InsMapType';
import { Resource } from '#enmu/item';
import { YZTypeDef } from '#enmu/YZTypeDef';
import { LEFT_OUT, WALKS, wageOf } from '#logic/entity/expedition';
import { powerToBeat } from '#logic/entity/powerToBeat';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { Given, stExpeditionAdversarySimpleInfo, stExpeditionChooseLevel } from '#netData';
import { pairsOf } from '#utils/pairs';
import { botHead } from '../../bots';
import { beginOf, dayOf } from '../../calendar';
import { role } from '../../core/accounts';
import { Deed, did } from '../../deeds';
import { type Feature, type Handler, ofPlayer, type Player, refuse } from '../../feature';
import { monster, type Team } from '../../fight/teams';
import { give, reward, take } from '../../goods';
import { shuffled } from '../../luck';
import {
  fightersIn,
  heal,
  hire,
  lifeIn,
  noteWounds,
  renewCompany,
  revive,
  teamOfCompany,
  tellHeroes,
} from '../../player/companies';
import { settles, startFight } from '../../player/fights';
import { leaderOf } from '../../player/heroes';
import { seasonOf } from '../../season';
import { bringsMore } from './loop';
import { FLOORS, type Foe, floorOf, isFight, type Place } from './way';

/** Error codes, all reported under one message. */
const ResultCode = {
  NOT_DONE: 0,
  CHOSEN: 1,
  TOO_FAR: 2,
  NO_ITEM: 3,
  NOBODY_FELL: 4,
  NO_LINE_UP: 5,
  FIGHTING: 6,
  NO_WAY: 7,
  AT_THE_END: 10,
  FLOOR_NOT_DONE: 11,
  LEADER_FELL: 12,
  SOLD: 13,
} as const;

/**
 * The company holds the heroes' wounds between fights and is passed to each function that heals,
 * hires or revives.
 */
const COMPANY = FullFormationDef.FF_YuanZheng;
const DAYS = 2;
const HEALED = 0.4;
const SOUP = 206201;
const CHARM = 206202;
const OFFERED = 3;
/**
 * Fights at places of this type bring the ordinary spoils, those at other types the elite ones.
 */
const USUAL = YZTypeDef.YD_Mob;
/** Value of `parm` that starts a fight. Without it, the opponents are only shown. */
const FIGHT = 1;

/**
 * An expedition that began at any hour of day 10 ends when day 12 begins.
 */
const season = seasonOf(
  'expedition',
  [{ name: 'open', ends: (began) => beginOf(dayOf(began) + DAYS) }],
  {
    open(world) {
      // Reaches those who are online. For the others, login does the same.
      for (const player of world.online) restart(player);
    },
  },
);

/**
 * The state of the current expedition, together with walked, which outlives it. The season -1
 * matches no real one, so the first restart sets everything up.
 */
export const expedition = ofPlayer(
  'expedition',
  {
    season: -1,
    /** The chosen way; 0 for none yet. */
    model: 0,
    floor: 0,
    rows: [] as Place[][],
    /** Current position. */
    row: 0,
    pos: 0,
    /** Silk bags owned, and those on offer. */
    bags: [] as number[],
    offer: [] as number[],
    /** Number of times each way was completed. */
    walked: {} as Record<number, number>,
  },
  tell,
);
type State = ReturnType<typeof expedition>;

/**
 * Starts the player afresh once per season. Further calls in the same season return early, so
 * login, the opening and a request can all make them.
 */
function restart(player: Player) {
  const state = expedition(player);
  const now = season.now(player.world).season;
  if (state.season === now) return;
  // The number of completed ways is missing here because it has to survive. The arrays are created
  // anew on each call, so players don't share them.
  const none = { model: 0, floor: 0, rows: [], row: 0, pos: 0, bags: [], offer: [] };
  Object.assign(state, { ...none, season: now });
  renewCompany(player, COMPANY);
}

// ---- messages -----------------------------------------------------------------------------------

/** The table row for the current place, or for the first one. */
const rowOf = ({ model, floor }: State, row: number) =>
  CmnTable.GetLBList('yuanzheng_cp').find(
    ({ id, floor: itsFloor, lev }) =>
      Math.floor(id / 100) === model && itsFloor === floor && lev === row,
  );

function tell(player: Player) {
  tellWay(player);
  tellBags(player);
}
function tellWay(player: Player) {
  const state = expedition(player);
  const { model, floor, rows, row, walked } = state;
  // Row 0 is the start and has no table row of its own, so the id of the first row stands in for
  // it. Completed walks are sent for ways 1 and 2, the ones that open another way.
  player.send('2.29', {
    nIndex: floor,
    nSubID: row,
    nSecVal: Math.max(0, season.now(player.world).ends - player.world.now),
    nID: rowOf(state, Math.max(1, row))?.id ?? 0,
    Layers: rows.map((places) => ({ info: places.map(shownPlace) })),
    nModel: model,
    passinfo: [1, 2].map((way) => ({ itemid: way, itemcount: walked[way] ?? 0 })),
  });
}
function tellBags(player: Player) {
  const { bags: allItems, offer: waitGetItems, row: subId, pos } = expedition(player);
  // The place is sent only along with an offer; an empty one spreads to nothing.
  player.send('2.40', { allItems, waitGetItems, ...(waitGetItems.length && { subId, pos }) });
}

/** Of places that the player has passed by, only the type is sent. */
const shownPlace = ({ type, isDone, isLeftOut, foe }: Place) =>
  isLeftOut
    ? { nType: LEFT_OUT, nParm: type }
    : { nType: type, nParm: foe ? powerOf(foe) : 0, nState: isDone ? 2 : 0 };

/**
 * Goes by the full line-up, so wounded or fallen opponents don't lower the number shown.
 */
const powerOf = ({ cards }: Foe) =>
  powerToBeat(cards.map(([id]) => GetLB('guaiwu_cp').getDetail(id)!));

function showFoe(player: Player, { foe }: Place, subId: number, pos: number) {
  const { name, cards, left } = foe!;
  const infos = cards.map(([id, place], i): Given<stExpeditionAdversarySimpleInfo> => {
    const { level: cardlev, attrs } = GetLB('guaiwu_cp').getDetail(id)!;
    const maxHP = pairsOf(attrs).find(([type]) => type === AttrKind.ATAT_HP)?.[1] ?? 1;
    // Health is stored as a share of the maximum. Rounding up keeps a survivor visible: 0.001 of
    // 500 is shown as 1, while 0 remains 0.
    const nowHP = Math.ceil(maxHP * left[i]!);
    return { _info: { cardid: id, cardlev }, nowHP, maxHP, robot: true, pos: place };
  });
  const id = rowOf(expedition(player), subId)?.id ?? 0;
  player.send('2.36', { pos, id, infos, subId, szName: name, scoreVal: powerOf(foe!) });
}

/**
 * Wares are numbered from 1 for the client, and request "2.35" subtracts the 1 again.
 */
const showStall = (player: Player, { goods = [] }: Place, subID: number, pos: number) =>
  player.send('2.32', {
    goods: goods.map(({ row, isSold: bBuy = false }, at) => ({ nIndex: row, i64Id: at + 1, bBuy })),
    subID,
    pos,
  });

/**
 * The key of a guest comes back as parm when the player hires them. They are shown at the player's
 * level, which is also the level they are hired at.
 */
const showGuests = (player: Player, { guests = {} }: Place, subId: number, pos: number) =>
  player.send('2.41', {
    infos: Object.entries(guests).map(([id, cardid]) => ({
      info: { cardid, lev: role(player).level },
      nId: Number(id),
    })),
    subId,
    pos,
  });

// ---- moving on ----------------------------------------------------------------------------------

const currentPlace = ({ rows, row, pos }: State): Place | undefined => rows[row]?.[pos];

/** Moves the player to a place, and closes the others in its row. */
function arrive(state: State, row: number, pos: number): Place {
  Object.assign(state, { row, pos });
  // The others in the row close as soon as the place is entered, not when it is completed. The
  // chosen one is explicitly kept open.
  for (const [at, place] of state.rows[row]!.entries()) place.isLeftOut = at !== pos;
  return currentPlace(state)!;
}

/** Completes a place. The last one completes the way. */
function finish(player: Player, row: number, pos: number) {
  const state = expedition(player);
  // Arriving here as well lets places that take effect at once be finished without a separate
  // step. For a place already entered it changes nothing.
  arrive(state, row, pos).isDone = true;
  if (isLast(state, row)) noteWalk(state, state.model);
}
const isLast = ({ floor, rows }: State, row: number) => floor === FLOORS && row === rows.length - 1;
/**
 * The way is a parameter because a late victory belongs to an expedition whose model has been
 * reset by then.
 */
function noteWalk({ walked }: State, way: number) {
  walked[way] = (walked[way] ?? 0) + 1;
}

/**
 * Refuses places that can't be entered now. Possible are those in the next row, and the current
 * one.
 */
function reach(state: State, row: number, pos: number): Place {
  const place = state.rows[row]?.[pos] ?? refuse(ResultCode.TOO_FAR);
  const isHere = row === state.row && pos === state.pos;
  // For a player in row 2, row 1 and the other places of row 2 count as chosen, row 3 may be
  // entered, and row 4 is too far. The current place can be entered again until it is done, for
  // example to repeat a lost fight.
  if (place.isDone || (row <= state.row && !isHere)) refuse(ResultCode.CHOSEN);
  if (row > state.row + 1) refuse(ResultCode.TOO_FAR);
  // Moving on also leaves a stall.
  if (!isHere && !currentPlace(state)!.isDone && !currentPlace(state)!.goods)
    refuse(ResultCode.NOT_DONE);
  return place;
}

type Visit = (player: Player, place: Place, body: stExpeditionChooseLevel) => void;

/**
 * What happens at places without a fight. Healers, and taverns once a guest is hired, finish the
 * place at once. A silk bag or a stall only lets the player arrive, and a later request finishes
 * it.
 */
const visits: Record<number, Visit> = {
  [YZTypeDef.YD_BaoZang](player, _place, { subId, pos }) {
    const state = expedition(player);
    // An open offer stays, so entering the place again doesn't bring other bags.
    if (!state.offer.length) state.offer = offerOf(state);
    arrive(state, subId, pos);
  },
  [YZTypeDef.YD_ShopMall](player, place, { subId, pos }) {
    arrive(expedition(player), subId, pos);
    showStall(player, place, subId, pos);
  },
  [YZTypeDef.YD_BuJi](player, _place, { subId, pos }) {
    heal(player, COMPANY, HEALED);
    finish(player, subId, pos);
  },
  [YZTypeDef.YD_FuHuo](player, _place, { subId, pos }) {
    revive(player, COMPANY);
    finish(player, subId, pos);
  },
  [YZTypeDef.YD_JiuGuan](player, place, { subId, pos, parm }) {
    // Looking at the guests doesn't move the player, so the other places of the row remain open
    // until someone is hired.
    if (!Number(parm)) return showGuests(player, place, subId, pos);
    const cardid = place.guests?.[Number(parm)] ?? refuse(ResultCode.TOO_FAR);
    const { level: lev } = role(player);
    take(player, [[Resource.COPPER, wageOf(lev)]], ResultCode.NO_ITEM);
    hire(player, COMPANY, { cardonlyid: 0, cardid, lev });
    finish(player, subId, pos);
  },
};

/** Three silk bags that the player doesn't own. */
function offerOf({ bags }: State): number[] {
  // When fewer than three bags are left to own, the offer is that much smaller.
  const others = CmnTable.GetLBList('yuanzhengskill_cp').filter(({ id }) => !bags.includes(id));
  return shuffled(others)
    .slice(0, OFFERED)
    .map(({ id }) => id);
}

// ---- fights -------------------------------------------------------------------------------------

function meet(player: Player, place: Place, body: stExpeditionChooseLevel) {
  const { subId, pos, parm, usewinitem } = body;
  // A charm wins without a fight. It is taken first, then the same spoils and the same completion
  // follow as after a victory, and the company gets no wounds.
  if (usewinitem) {
    take(player, [[CHARM, 1]], ResultCode.NO_ITEM);
    reward(player, spoilsOf(player, place, subId));
    win(player, subId, pos);
  } else if (Number(parm) === FIGHT) fight(player, place, subId, pos);
  else showFoe(player, place, subId, pos);
}

function fight(player: Player, place: Place, row: number, pos: number) {
  const state = expedition(player);
  const { foe } = place;
  const ids = fightersIn(player, COMPANY);
  if (!ids.length) refuse(ResultCode.NO_LINE_UP);
  const { name: playername, cards, left } = foe!;
  // The fallen stay out of the fight, but each survivor keeps their index in the original line-up.
  // With left at [0, 0.5, 1], those at 1 and 2 fight.
  const alive = cards.flatMap((card, at) => (left[at]! > 0 ? [{ card, at }] : []));
  const foes: Team = {
    fighters: alive.map(({ card: [id, place], at }) => ({
      ...monster(id, place),
      life: left[at]!,
    })),
    side: { playername, headid: botHead(playername), level: role(player).level },
  };
  // The data returns with the result in settles. It holds season, floor and place, because the
  // player may have moved on or begun a new expedition by then.
  startFight(player, InsMapType.IMT_YuanZheng * 1000 + state.floor, {
    busy: ResultCode.FIGHTING,
    own: withBags(teamOfCompany(player, COMPANY), state.bags),
    foes,
    data: {
      ids,
      foes: alive.map(({ at }) => at),
      row,
      pos,
      floor: state.floor,
      season: state.season,
      // As announced: when the fight is claimed, the week with better rewards may be over.
      spoils: spoilsOf(player, place, row),
      completes: isLast(state, row) ? state.model : 0,
    },
  });
}

/**
 * Adds a skill for each silk bag to the heroes it supports: all, those with a certain job, or the
 * leader.
 */
function withBags(team: Team, bags: readonly number[]): Team {
  const rows = bags.map((id) => GetLB('yuanzhengskill_cp').getDetail(id)!);
  // Target 0 helps all, 5 the leader, who is recognized by having no camp, and 1 to 4 a job
  // counted from 0: target 2 means job 1.
  const helps = (template: number, target: number) => {
    const { job, camp } = GetLB('cards_cp').getDetail(template)!;
    return !target || (target === LEADER ? !camp : target === job + 1);
  };
  const fighters = team.fighters.map((fighter) => {
    const fitting = rows.filter(({ targetType }) => helps(fighter.template, targetType));
    const skills = fitting.flatMap(({ skillInfo }) => pairsOf(skillInfo));
    // Fighters are copied with their new skills, so the team that was passed in stays as it was.
    return { ...fighter, skills: [...fighter.skills, ...skills] };
  });
  return { ...team, fighters };
}
const LEADER = 5;

function spoilsOf(player: Player, { type }: Place, row: number): string {
  const { mobRwd, eliteRwd, mobRwdLoop, eliteRwdLoop } = rowOf(expedition(player), row)!;
  // In weeks that bring more, both kinds of spoils come from the other pair of columns.
  const [usual, elite] = bringsMore(player.world) ? [mobRwdLoop, eliteRwdLoop] : [mobRwd, eliteRwd];
  return type === USUAL ? usual : elite;
}

/**
 * Adds the deed that finish leaves out, since healers, stalls and taverns don't count as
 * victories.
 */
function win(player: Player, row: number, pos: number) {
  did(player, Deed.EXPEDITION);
  finish(player, row, pos);
}

/** A victory in an expedition that has ended since the fight began. */
function winLate(
  player: Player,
  { spoils = '', completes }: { spoils?: string; completes?: number },
) {
  did(player, Deed.EXPEDITION);
  // Zero unless the fight was for the last place of the way, so other late victories don't count
  // as a walk.
  if (completes) noteWalk(expedition(player), completes);
  return spoils;
}

// Applies the result of a fight and returns the spoils, or an empty string for none. The checks go
// from the expedition to the floor to the place, as each later one makes sense only if the earlier
// one holds.
settles(InsMapType.IMT_YuanZheng, (player, { win: hasWon, left, data }) => {
  const state = expedition(player);
  const { ids, foes, row, pos, floor } = data;
  // A tester's fight.
  if (!ids) return '';
  // Has to come first: after a restart, floor and rows belong to another expedition, and wounds
  // from the old one mustn't reach the new company.
  if (data.season !== state.season) return hasWon ? winLate(player, data) : '';
  // Within one season, a result from a floor the player has left is dropped, wounds included.
  if (floor !== state.floor) return '';
  // The heroes' wounds count even if the place turns out to be closed below, and after a defeat
  // too.
  noteWounds(player, COMPANY, ids, left[0]);
  const place = state.rows[row]?.[pos];
  // The player may have moved on meanwhile.
  if (!place?.foe || place.isDone || place.isLeftOut) return '';
  // If the player abandons a fight they would have won, the enemies keep the health they had
  // before.
  if (!hasWon && left[1].every((life) => !life)) return '';
  // Leads from the index in the fight back to that in the line-up: with foes [1, 2] and a
  // remaining life of [0.2, 0], entry 1 becomes 0.2 and entry 2 becomes 0. After a defeat the next
  // attempt starts from there.
  for (const [at, which] of foes.entries()) place.foe.left[which] = left[1][at] ?? 0;
  if (!hasWon) return '';
  win(player, row, pos);
  // Taken from the data, not worked out again, so the player gets what was announced at the start.
  return data.spoils;
});

// ---- requests -----------------------------------------------------------------------------------

/** Wraps a handler without an answer of its own: changes are sent automatically. */
const answered =
  <Body>(handler: (player: Player, body: Body) => void): Handler<Body> =>
  (player, body) => {
    handler(player, body);
    return undefined;
  };

export const feature: Feature = {
  opensWith: FunctionID.FID_YuanZheng,
  tick: season.goOn,
  phases: { expedition: season.next },
  login: restart,
  // Testers get both items that can be used on the way: soup revives the fallen, and a charm skips
  // a fight.
  newTester: (player) =>
    give(player, [
      [SOUP, 10],
      [CHARM, 10],
    ]),

  requests: {
    '2.34': answered((player) => {
      // Comes first, so that the messages don't describe an expedition that is over.
      restart(player);
      tellHeroes(player, COMPANY);
      tell(player);
    }),
    '2.118': answered((player, { nModel: model }) => {
      const state = expedition(player);
      // One way can be chosen per expedition; a restart sets the model back to 0.
      if (state.model) refuse(ResultCode.CHOSEN);
      // Way 1 is open to everyone. Way 3 needs enough completed walks of way 2, and way 2 those of
      // way 1.
      const isOpen = model === 1 || (state.walked[model - 1] ?? 0) >= WALKS;
      // The range is checked separately, because enough walks of way 3 would otherwise open a
      // fourth.
      if (!isOpen || model < 1 || model > 3) refuse(ResultCode.TOO_FAR);
      Object.assign(state, { model, floor: 1, rows: floorOf(player, model, 1), row: 0, pos: 0 });
    }),
    '2.30': answered((player, body) => {
      const state = expedition(player);
      if (!state.model) refuse(ResultCode.NO_WAY);
      const place = reach(state, body.subId, body.pos);
      const wakes = place.type === YZTypeDef.YD_FuHuo;
      // With the leader fallen, the player can enter only a place that revives, which is the way
      // out on the map; soup is the other.
      if (!lifeIn(player, COMPANY, leaderOf(player)) && !wakes) refuse(ResultCode.LEADER_FELL);
      if (isFight(place.type)) meet(player, place, body);
      else visits[place.type]?.(player, place, body);
    }),
    '2.31': answered((player) => {
      const state = expedition(player);
      const { model, floor, rows, row } = state;
      if (!model) refuse(ResultCode.NO_WAY);
      if (floor === FLOORS) refuse(ResultCode.AT_THE_END);
      // The last row needn't be entered: with ten rows, 0 to 9, it is enough to complete the place
      // in row 8.
      if (row < rows.length - 2 || !currentPlace(state)!.isDone) refuse(ResultCode.FLOOR_NOT_DONE);
      const next = floor + 1;
      // Bags, wounds and the company are left alone and go along to the next floor.
      Object.assign(state, { floor: next, rows: floorOf(player, model, next), row: 0, pos: 0 });
    }),
    '2.35': answered((player, { goodsID, giveup }) => {
      const state = expedition(player);
      const place = currentPlace(state);
      if (!place?.goods || place.isDone) refuse(ResultCode.TOO_FAR);
      // Giving up is what completes a stall. Buying leaves it open, so several wares can be bought
      // one after another.
      if (giveup) return finish(player, state.row, state.pos);
      const ware = place.goods[Number(goodsID) - 1] ?? refuse(ResultCode.TOO_FAR);
      if (ware.isSold) refuse(ResultCode.SOLD);
      const { goodsInfo, costType, costNum } = GetLB('shenmishop_cp').getDetail(ware.row)!;
      take(player, [[costType, costNum]], ResultCode.NO_ITEM);
      ware.isSold = true;
      reward(player, goodsInfo);
      // Sent explicitly, as the message about the way doesn't contain the wares.
      showStall(player, place, state.row, state.pos);
    }),
    '2.39': answered((player, { pos }) => {
      const state = expedition(player);
      // Here pos is the index in the offer, not a place in the row.
      const bag = state.offer[pos] ?? refuse(ResultCode.TOO_FAR);
      state.bags.push(bag);
      // Emptied so that the next silk bag place draws a new offer; it keeps one that is still
      // open.
      state.offer = [];
      finish(player, state.row, state.pos);
    }),
    '2.40': answered(tellBags),
    '2.54': answered((player) => {
      // Reviving comes before paying because its result tells whether anybody had fallen, so
      // nobody pays soup for nothing.
      if (!revive(player, COMPANY)) refuse(ResultCode.NOBODY_FELL);
      take(player, [[SOUP, 1]], ResultCode.NO_ITEM);
    }),
  },
};
