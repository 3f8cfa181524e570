/** Spends all upgrade material, always on the least developed first. */

import { lightRow } from '#logic/entity/crystal';
import { divineRow, othersNeeded, servesBreakthrough } from '#logic/entity/divineWeapons';
import { gemRowOf } from '#logic/entity/gems';
import { LEADER_PLACES } from '#logic/entity/leaderPlaces';
import { choicesAt } from '#logic/entity/lords';
import { recipesOf } from '#logic/entity/recipes';
import { GetLB } from '#logic/tables/CmnTable';
import { lightOf } from '../../server/features/crystal';
import { gemBag } from '../../server/features/gemBag';
import { countOf } from '../../server/goods';
import { bag, type Item } from '../../server/player/bag';
import { wornBy } from '../../server/player/equipment';
import { heroes, leaderOf } from '../../server/player/heroes';
import { lords } from '../../server/player/lords';
import { growth } from './growth';
import { type Regular, repeat } from './Regular';
import { stars } from './stars';
import { risers, rowOf, team } from './summon';

/**
 * Places of ordinary gear, as read by `partOf`. `equip` composes and wears pieces for these, and
 * strengthens only pieces whose place is in this list; the leader's own places come from
 * LEADER_PLACES.
 */
const PARTS = [0, 1, 2, 3];
const STRENGTHEN = 0;
/** Operations of "3.139", and maximum number used at once. */
const Divine = { infuse: 0, breakThrough: 1 } as const;
const FOOD = [430037, 430038];
const MEAL = 10;
const ALL_GEMS = 2;
/** Surplus items that can be exchanged ten to one for the next better kind. */
const EXCHANGED = [
  [480021, 480022],
  [430031, 430032],
] as const;
/**
 * Units of the source item that an exchange leaves untouched. One of these items is also what
 * `stars` pays with when it buys material, so lowering this leaves less for that.
 */
const KEPT = 40;
const SHORT = 40;
/** Heroes up to this star count can be sacrificed, and how many at once. */
const COMMON = 3;
const GO_HOME = 15;

/** Request types of "2.165", and presents for the maids. */
const Maid = { bind: 0, grade: 2, level: 3, tea: 5, give: 9, fight: 10 } as const;
const TEA_PARTY = 58;
const PRESENTS = [206191, 206192, 206193];
const FORM = 1;

const TASKS = 8;
const VISIT = 0;
const WAYS = [3, 2, 1];

/**
 * The order matters. Exchanging comes first so that its proceeds are available to everything
 * below, and `stars` precedes `sendHome` because low-star heroes outside the team are material for
 * it and would otherwise be gone.
 */
export function strengthen(regular: Regular) {
  exchange(regular);
  // Listed separately in the report, to show which system has reached its limit.
  for (const raise of [
    equip,
    divineWeapons,
    grades,
    stars,
    sendHome,
    befriend,
    crystalLight,
    ...growth,
    raiseLords,
  ]) {
    // The function's own name serves as the label, so renaming one of these functions or replacing
    // it with an inline arrow changes the label.
    regular.ledger.as(raise.name, () => raise(regular));
  }
}

/**
 * Each pass sorts anew by `insqua`, where a missing value counts as 0, and stops at the first
 * accepted request. A refused hero doesn't block the next one; the pass yields false only when all
 * were refused.
 */
function grades(regular: Regular) {
  repeat(() =>
    risers(regular)
      .sort((one, other) => (one.insqua ?? 0) - (other.insqua ?? 0))
      .some(({ cardonlyid: heroOnlyId }) => regular.ask('3.32', { heroOnlyId })),
  );
}

const crystalLight = (regular: Regular) => repeat(() => regular.ask('3.117'));

function exchange(regular: Regular) {
  for (const [srcitem, needed] of EXCHANGED) {
    const spare = countOf(regular.player, srcitem) - KEPT;
    const isShort = countOf(regular.player, needed) < SHORT;
    // At least 10 spare units guarantee a count of 1 or more. With 95 units, 55 are spare and 5
    // exchanges are requested; with 600, the 56 possible ones are capped at 40.
    if (isShort && spare >= 10) {
      const exchangecount = Math.min(SHORT, Math.floor(spare / 10));
      regular.ask('2.111', { srcitem, exchangecount });
    }
  }
}

// ---- gear ---------------------------------------------------------------------------------------

const partOf = ({ dwBaseID }: Item) =>
  GetLB('zhuangbei_cp').getDetail(dwBaseID, null, false, false)?.index ?? -1;

const scoreOf = ({ dwBaseID }: Item) => GetLB('zhuangbei_cp').find(dwBaseID)?.cp ?? 0;

/**
 * Composing comes first so that new pieces can be worn at once. Gems and upgrades follow the
 * change of gear, since `wornBy` must return the pieces that stay on.
 */
function equip(regular: Regular) {
  for (const part of PARTS) compose(regular, part);
  regular.ask('3.91', { querytype: ALL_GEMS });
  for (const { cardonlyid } of team(regular)) {
    for (const part of PARTS) wearBest(regular, cardonlyid, part);
    for (const piece of wornBy(regular.player, cardonlyid)) {
      setBestGem(regular, piece);
      repeat(() => regular.ask('3.91', { itemOnlyId: piece.i64ItemID }));
      repeat(() => regular.ask('3.92', { equiponlyid: piece.i64ItemID }));
    }
  }
  for (const part of LEADER_PLACES) wearBest(regular, leaderOf(regular.player), part);
  // The list is rebuilt in each pass because the last upgrade may have changed which piece is
  // lowest. Only that piece is tried, so its refusal makes the pass false.
  repeat(() => {
    const worn = team(regular).flatMap(({ cardonlyid }) => wornBy(regular.player, cardonlyid));
    const pieces = worn.filter((piece) => PARTS.includes(partOf(piece)));
    const [next] = pieces.sort((one, other) => (one.intenlev ?? 0) - (other.intenlev ?? 0));
    return !!next && regular.ask('3.179', { optype: STRENGTHEN, itemonlyid: next.i64ItemID });
  });
}

/** Composes everything at once or, with too little copper, the best pieces first. */
function compose(regular: Regular, equippos: number) {
  if (regular.ask('3.100', { isbatch: true, equippos })) return;
  for (const { source: srcequipid } of recipesOf(equippos).reverse()) {
    repeat(() => regular.ask('3.100', { equippos, srcequipid, targetnum: 1 }));
  }
}

/**
 * Like the button of the hero panel. Level and gem are transferred, so only the piece's own score
 * counts.
 */
function wearBest(regular: Regular, cardonlyid: number, part: number) {
  const isOfPart = (item: Item) => partOf(item) === part;
  const worn = wornBy(regular.player, cardonlyid).find(isOfPart);
  const [best] = bag(regular.player)
    .items.filter(isOfPart)
    .sort((one, other) => scoreOf(other) - scoreOf(one));
  // An empty place counts as 0 and the comparison is strict: a piece of equal score isn't swapped,
  // and one without a score is never put on.
  if (!best || scoreOf(best) <= (worn ? scoreOf(worn) : 0)) return;
  regular.ask('3.6', { i64WearId: best.i64ItemID, cardonlyid });
}

function setBestGem(regular: Regular, piece: Item) {
  const levelOf = (gem: number) => gemRowOf(gem)?.lev ?? 0;
  const [best] = gemBag(regular.player)
    .gems.filter(({ gemitemid }) => gemRowOf(gemitemid)?.pos?.includes(partOf(piece)))
    .sort((one, other) => levelOf(other.gemitemid) - levelOf(one.gemitemid));
  // A piece without a gem has level 0, so a fitting gem of level 1 or more goes in. Equal levels
  // are left alone.
  if (!best || levelOf(best.gemitemid) <= levelOf(piece.gemstoneID ?? 0)) return;
  regular.ask('3.95', { stoneonlyid: best.gemonlyid, itemOnlyId: piece.i64ItemID });
}

/** Spare weapons are used for infusing and breakthroughs of those worn. */
function divineWeapons(regular: Regular) {
  const { player } = regular;
  /** One entry per copy. */
  const inBag = (isWanted: (id: number) => boolean) =>
    bag(player)
      .items.filter(({ dwBaseID }) => isWanted(dwBaseID))
      .flatMap(({ i64ItemID, dwCount }) => Array<typeof i64ItemID>(dwCount).fill(i64ItemID));
  const worn = team(regular).flatMap(({ cardonlyid }) => wornBy(player, cardonlyid));
  for (const { i64ItemID: srcitm, dwBaseID: weapon } of worn) {
    if (!divineRow(weapon)) continue;
    const needed = othersNeeded(weapon);
    // A function, not a list, because accepted requests use up copies and the bag must be read
    // again.
    const spare = () => inBag((id) => servesBreakthrough(weapon, id));
    const stones = () => inBag((id) => FOOD.includes(id)).slice(0, MEAL);
    const infuse = { srcitm, qtype: Divine.infuse };
    // The first `needed` copies are held back for the breakthrough. With 2 needed and 5 in the
    // bag, the third is offered; once only 2 are left the slice is empty. Stones are tried only if
    // the first request is refused.
    repeat(
      () =>
        regular.ask('3.139', { ...infuse, onlyids: spare().slice(needed, needed + 1) }) ||
        regular.ask('3.139', { ...infuse, additem: stones() }),
    );
    const onlyids = spare().slice(0, needed);
    regular.ask('3.139', { srcitm, qtype: Divine.breakThrough, onlyids });
  }
}

// ---- heroes -------------------------------------------------------------------------------------

function sendHome(regular: Regular) {
  // `risers` adds the partners of linked heroes, who are outside the team but carry its stars.
  const needed = [
    ...[...team(regular), ...risers(regular)].map(({ cardonlyid }) => cardonlyid),
    leaderOf(regular.player),
  ];
  const common = heroes(regular.player).all.filter(
    (hero) => rowOf(hero).star <= COMMON && !needed.includes(hero.cardonlyid),
  );
  const ids = common.map(({ cardonlyid }) => cardonlyid);
  // `splice` shortens the list whether or not the request succeeds, so the loop ends. 32 heroes go
  // in groups of 15, 15 and 2.
  while (ids.length) regular.ask('3.79', { cardonlyid: ids.splice(0, GO_HOME) });
}

// ---- maids and lords ---------------------------------------------------------------------------

function befriend(regular: Regular) {
  if (regular.ask('2.165', { optype: Maid.fight })) regular.ask('7.12', { fighttype: TEA_PARTY });
  regular.ask('2.165', { optype: Maid.tea });
  for (const parm1 of PRESENTS) repeat(() => regular.ask('2.165', { optype: Maid.give, parm1 }));
  for (const { cardonlyid: cardoid } of team(regular)) {
    regular.ask('2.165', { optype: Maid.bind, cardoid, parm1: FORM });
  }
  // Grade is requested only when level is refused; after an accepted grade, the next pass tries
  // level again.
  repeat(() => [Maid.level, Maid.grade].some((optype) => regular.ask('2.165', { optype })));
}

function raiseLords(regular: Regular) {
  const { all } = lords(regular.player);
  for (const { index } of all) {
    for (let taskindex = 0; taskindex < TASKS; taskindex++) {
      regular.ask('3.50', { index, taskindex });
    }
    // Tries the ways in the listed order and stops at the first one accepted.
    WAYS.some((parm2) => regular.ask('3.152', { querytype: VISIT, parm1: index, parm2 }));
  }
  // The light of lords and the main quest need the same experience.
  const [experience = 0, saved = 0] = lightRow(lightOf(regular.player) + 1)?.reqRes ?? [];
  // Lords are raised only while more than the amount for the next light is left; without such a
  // row, `experience` is 0 and there is no limit. Lords are read and sorted again in each pass,
  // lowest level first, and the second request is made only if the first is refused.
  repeat(
    () =>
      (!experience || countOf(regular.player, experience) > saved) &&
      [...lords(regular.player).all]
        .sort((one, other) => one.lev - other.lev)
        .some(
          ({ index, gradelev }) =>
            regular.ask('2.132', { lordindex: index }) ||
            regular.ask('2.129', {
              godweaponindex: index,
              techid: choicesAt(index, gradelev + 1)[0]?.id ?? 0,
            }),
        ),
  );
}
