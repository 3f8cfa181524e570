/**
 * Hero growth systems in the order in which they unlock, a few lines each: upgraded whenever
 * possible, lowest first. Add new systems to the list at the end.
 */

import { CardJobDefine } from '#enmu/card';
import { QueryType } from '#enmu/cmn/QueryType';
import { RealmAct } from '#enmu/cmn/RealmAct';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { PLACES as AMULETS, amuletRow } from '#logic/entity/amulets';
import { beliefRow, FLOWER, KINDS } from '#logic/entity/belief';
import { CUBE_PLACES, cubesForNext, orderOf } from '#logic/entity/cubes';
import { isWanted, placesOf } from '#logic/entity/deputies';
import { fatePlaces, fateRow, foodIn } from '#logic/entity/fates';
import { HALL_CAMPS, isWorthy } from '#logic/entity/gloryHall';
import { CELLS, inscriptionOf, kindOfCell } from '#logic/entity/inscriptions';
import { skillsOf as skillsOfLord } from '#logic/entity/lords';
import { OrnamentMove, OrnamentWork } from '#logic/entity/ornaments';
import { PARTS } from '#logic/entity/remould';
import { talentsOfJob } from '#logic/entity/talents';
import { treasureRow } from '#logic/entity/treasures';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { amulets } from '../../server/features/amuletBag';
import { beliefs } from '../../server/features/belief';
import { cubes } from '../../server/features/cubeBag';
import { fates } from '../../server/features/fateBag';
import { inscriptions } from '../../server/features/inscriptionBag';
import { ornaments } from '../../server/features/ornamentBag';
import { library } from '../../server/features/uniqueSkills';
import { countOf } from '../../server/goods';
import { bag, type Item } from '../../server/player/bag';
import { wornBy } from '../../server/player/equipment';
import { familyOf, type Hero, heroes, starsOf } from '../../server/player/heroes';
import { lords } from '../../server/player/lords';
import { type Regular, repeat } from './Regular';
import { rowOf, team } from './summon';

const ids = (regular: Regular) => team(regular).map(({ cardonlyid }) => cardonlyid);
/** Sorted, lowest first. */
const rising = <One>(all: readonly One[], of: (one: One) => number) =>
  [...all].sort((one, other) => of(one) - of(other));
/**
 * Ties come out in reversed input order. Like rising it returns a copy, so sorting never reorders
 * a bag.
 */
const falling = <One>(all: readonly One[], of: (one: One) => number) => rising(all, of).reverse();
const places = (count: number) => [...Array(count).keys()];

// ---- items with a bag of their own --------------------------------------------------------------

const Divine = { one: 0, collect: 2 } as const;
const LAMPS = 10;
/** Maximum number used at once. */
const MEAL = 12;

/**
 * Rounds of drawing, collecting, wearing and feeding. Whether the bag grew is settled before the
 * last two, because they can take fates out of the bag and would hide what was drawn.
 */
function fate(regular: Regular) {
  const { player } = regular;
  repeat(() => {
    const before = fates(player).bag.length;
    repeat(() => regular.ask('3.65', { opttype: Divine.one }), LAMPS);
    regular.ask('3.65', { opttype: Divine.collect, itempos: places(LAMPS) });
    const hasMore = fates(player).bag.length > before;
    wearFates(regular);
    feedFates(regular);
    return hasMore;
  });
}

const qualityOf = ({ baseId }: { baseId: number }) => CmnTable.GetItemLB(baseId)?.quality ?? 0;

/**
 * Fills the places that the hero's stars open, best fate first. An empty place counts as -1, so
 * even quality 0 goes in; with a worn fate of quality 3, only 4 and above are offered. The bag is
 * read again for each place, since the last one may have used a fate.
 */
function wearFates(regular: Regular) {
  for (const hero of team(regular)) {
    for (const { place } of fatePlaces().filter(({ star }) => starsOf(hero) >= star)) {
      const worn = hero.fates?.find(({ cellIndex }) => cellIndex === place);
      falling(fates(regular.player).bag, qualityOf)
        .filter((one) => fateRow(one.baseId)?.attr.length)
        .filter((one) => qualityOf(one) > (worn ? qualityOf(worn) : -1))
        .some(({ onlyId }) =>
          regular.ask('3.70', { item64Id: onlyId, pos: place, cardonlyid: hero.cardonlyid }),
        );
    }
  }
}

function feedFates(regular: Regular) {
  const food = () => rising(fates(regular.player).bag, foodIn).slice(0, MEAL);
  const eaters = () =>
    rising(
      team(regular).flatMap((hero) => (hero.fates ?? []).map((one) => ({ hero, ...one }))),
      ({ level }) => level,
    );
  // A round offers one batch to the worn fates from the lowest level up until one accepts. Levels
  // and bag are then read again, which keeps the levels close together; an empty bag ends it.
  repeat(() => {
    const fItem64Ids = food().map(({ onlyId }) => onlyId);
    return (
      !!fItem64Ids.length &&
      eaters().some(({ hero, onlyId }) =>
        regular.ask('3.72', { tItem64Id: onlyId, fItem64Ids, cardonlyid: hero.cardonlyid }),
      )
    );
  }, 30);
  for (const { hero, onlyId } of eaters()) {
    regular.ask('3.72', { tItem64Id: onlyId, fItem64Ids: [], cardonlyid: hero.cardonlyid });
  }
}

function amulet(regular: Regular) {
  const { player } = regular;
  const isFood = ({ baseid }: { baseid: number }) => !!amuletRow(baseid)?.isExp;
  const quality = ({ baseid }: { baseid: number }) => amuletRow(baseid)?.quality ?? 0;
  for (const hero of team(regular)) {
    for (const pos of places(AMULETS)) {
      const worn = hero.amulets?.find((one) => one.pos === pos);
      // An empty place counts as 0 here, unlike with fates, so amulets of quality 0 or without a
      // row are never put on.
      falling(amulets(player).bag, quality)
        .filter((one) => !isFood(one) && quality(one) > (worn ? quality(worn) : 0))
        .some(({ onlyid }) =>
          regular.ask('3.60', { amuletonlyid: onlyid, cardonlyid: hero.cardonlyid, pos }),
        );
    }
  }
  const worn = () =>
    rising(
      team(regular).flatMap(({ cardonlyid, amulets = [] }) =>
        amulets.map((one) => ({ cardonlyid, ...one })),
      ),
      ({ exp }) => exp,
    );
  // Feeds at most five food amulets at a time to the worn amulet with the least exp that accepts
  // them.
  repeat(() => {
    const food = amulets(player).bag.filter(isFood).slice(0, 5);
    const resAmuletonlyid = food.map(({ onlyid }) => onlyid);
    return (
      !!food.length &&
      worn().some(({ cardonlyid, onlyid: amuletonlyid }) =>
        regular.ask('3.146', { cardonlyid, amuletonlyid, resAmuletonlyid }),
      )
    );
  });
  for (const { cardonlyid, onlyid } of worn()) {
    regular.ask('3.148', { cardonlyid, amuletonlyid: onlyid });
  }
}

function cube(regular: Regular) {
  const { player } = regular;
  for (const parm1 of ids(regular)) {
    for (const parm3 of places(CUBE_PLACES)) {
      // orderlv is set to 1 for the ranking, so cubes are compared by pinzhi at the same order
      // level, whatever they have reached. They are offered without a look at what is worn; the
      // first accepted one ends the search for this place.
      falling(cubes(player).bag, (one) => orderOf({ ...one, orderlv: 1 })?.pinzhi ?? 0).some(
        ({ oid }) => regular.query(QueryType.QT_Cube_Wear, { parm1, parm2: oid, parm3 }),
      );
    }
  }
  repeat(() =>
    rising(
      team(regular).flatMap(({ cardonlyid, cube = [] }) =>
        cube.flatMap((one) => (one.oid ? [{ cardonlyid, ...one }] : [])),
      ),
      ({ lev = 0 }) => lev,
    ).some(({ cardonlyid: parm1, ...one }) => {
      const asked = { parm1, parm2: one.oid };
      const order = orderOf(one)!;
      // Material for a higher order: cubes in the bag with the same pinzhi, at most as many as
      // cubesForNext names. With three needed and five fitting, the first three go; with two
      // fitting, the request is sent with two.
      const repparm1 = cubes(player)
        .bag.filter((other) => orderOf(other)?.pinzhi === order.pinzhi)
        .slice(0, cubesForNext(order))
        .map(({ oid }) => oid);
      // Order is tried only when Inten is refused. If both are refused, the next cube has its
      // turn.
      return (
        regular.query(QueryType.QT_Cube_Inten, asked) ||
        regular.query(QueryType.QT_Cube_Order, { ...asked, repparm1 })
      );
    }),
  );
}

function inscription(regular: Regular) {
  const { player } = regular;
  const owned = () => inscriptions(player).owned;
  const cells = () => inscriptions(player).pages[0]?.cells ?? [];
  // pages[0] is the page that the requests call pageVal 1. Only cells empty at the start are
  // filled; nothing is swapped for a better one.
  for (const pos of places(CELLS).filter((at) => !cells()[at])) {
    // Ranks by the last digit of the base id: 2034 counts as 4 and goes before 2051.
    falling(owned(), ({ baseId }) => baseId % 10)
      .filter(({ baseId, onlyId }) => {
        // Inscriptions in a cell are still in the owned list, so without the second test one could
        // be asked for twice.
        return inscriptionOf(baseId)?.type === kindOfCell(pos) && !cells().includes(onlyId);
      })
      .some(({ onlyId }) => regular.ask('3.215', { pageVal: 1, pos, onlyId }));
  }
  repeat(() =>
    rising(
      owned().filter(({ onlyId }) => cells().includes(onlyId)),
      ({ baseId }) => baseId % 10,
    ).some(({ onlyId }) => regular.ask('3.216', { onlyId })),
  );
  // The page is given to the heroes last, when its cells have been filled and strengthened.
  for (const cardOnlyId of ids(regular)) regular.ask('3.218', { pageVal: 1, cardOnlyId });
}

const ORNAMENTS = 4;

function ornament(regular: Regular) {
  const { player } = regular;
  const drawings = CmnTable.GetLBList('duihuan_cp');
  // Goes from the highest index down, so later rows get first call on whatever materials they
  // share with earlier ones.
  for (const { index: idx } of falling(drawings, ({ index }) => index)) {
    repeat(() => regular.ask('3.155', { idx, num: 1 }), 5);
  }
  for (const { cardonlyid, lsitms = [] } of team(regular)) {
    if (lsitms.length >= ORNAMENTS) continue;
    for (const { onlyid } of falling(ornaments(player).bag, ({ baseid }) => baseid)) {
      const itms = [{ itemid: onlyid, itemcount: 1 }];
      regular.ask('3.165', { optype: OrnamentMove.putOn, cardonlyid, itms });
    }
  }
  // The whole team's ornaments are sorted again in each round, so of levels 2, 5 and 3 the 2 is
  // tried first, then the 3 if that is refused.
  repeat(() =>
    rising(
      team(regular).flatMap(({ lsitms = [] }) => lsitms),
      ({ intenlv = 0 }) => intenlv,
    ).some(({ onlyid: lsoid }) => regular.ask('3.168', { optype: OrnamentWork.strengthen, lsoid })),
  );
}

// ---- treasures and artifacts --------------------------------------------------------------------

const TREASURE = 4;
const ARTIFACT = 5;
/**
 * -1 for items without a row, so they match neither part.
 */
const partOf = ({ dwBaseID }: Item) => GetLB('zhuangbei_cp').find(dwBaseID)?.index ?? -1;

/**
 * Gives heroes without a piece of this kind the first in the bag that is accepted. A worn piece is
 * never replaced, and quality isn't compared.
 */
function wearAll(regular: Regular, part: number) {
  for (const { cardonlyid } of team(regular)) {
    if (wornBy(regular.player, cardonlyid).some((piece) => partOf(piece) === part)) continue;
    bag(regular.player)
      .items.filter((item) => partOf(item) === part)
      .some(({ i64ItemID }) => regular.ask('3.6', { i64WearId: i64ItemID, cardonlyid }));
  }
}
/**
 * Lowest gemstoneID first; a piece without one counts as 0. The owner's id is added because the
 * upgrade requests must name the hero too.
 */
const pieces = (regular: Regular, part: number) =>
  rising(
    team(regular).flatMap(({ cardonlyid }) =>
      wornBy(regular.player, cardonlyid)
        .filter((piece) => partOf(piece) === part)
        .map((piece) => ({ cardonlyid, ...piece })),
    ),
    ({ gemstoneID = 0 }) => gemstoneID,
  );

function treasure(regular: Regular) {
  // Use available treasures before crafting heroes' own ones.
  wearAll(regular, TREASURE);
  for (const cardonlyid of ids(regular)) regular.ask('3.118', { cardonlyid });
  // Both upgrades are tried on one piece before the next gets a turn, 3.163 only if 3.106 is
  // refused.
  repeat(() =>
    pieces(regular, TREASURE)
      .filter(({ dwBaseID }) => treasureRow(dwBaseID))
      .some(
        ({ cardonlyid, i64ItemID: itemonlyid }) =>
          regular.ask('3.106', { itemonlyid, cardonlyid }) ||
          regular.ask('3.163', { itemonlyid, cardonlyid }),
      ),
  );
}

/** During an event, the new hero's treasure can take over another's progress. */
function treasureOfNewHero(regular: Regular) {
  const { items } = bag(regular.player);
  const itemId = GlobalID.getVal(GameValue.treasureOfNewHero);
  const target = items.find(({ dwBaseID, gemstoneID }) => dwBaseID === itemId && !gemstoneID);
  const [best] = pieces(regular, TREASURE).reverse();
  // Nothing to do without a target, without progress to hand over, or if the most advanced piece
  // is already the new hero's treasure.
  if (!target || !best?.gemstoneID || best.dwBaseID === itemId) return;
  const { cardonlyid, i64ItemID: srcitemonlyid } = best;
  // Taken off for the transfer; the last request puts a piece on again in either case, so after a
  // refusal the hero gets his old one back.
  regular.ask('3.7', { itemid: srcitemonlyid, cardonlyid });
  const isDone = regular.ask('28.93', { srcitemonlyid, targetitemonlyid: target.i64ItemID });
  regular.ask('3.6', { i64WearId: isDone ? target.i64ItemID : srcitemonlyid, cardonlyid });
}

function artifact(regular: Regular) {
  wearAll(regular, ARTIFACT);
  repeat(() =>
    pieces(regular, ARTIFACT).some(({ cardonlyid, i64ItemID: itemonlyid }) =>
      regular.ask('3.174', { querytype: 0, itemonlyid, cardonlyid }),
    ),
  );
}

function skins(regular: Regular) {
  const { player } = regular;
  for (const { id, itemID } of CmnTable.GetLBList('shizhuang_cp')) {
    const item = bag(player).items.find(({ dwBaseID }) => dwBaseID === itemID);
    if (item) regular.ask('2.63', { itemid: item.i64ItemID });
    regular.ask('2.65', { fashionindex: id });
    repeat(() => regular.ask('2.122', { fashionid: id }));
  }
}

// ---- skills and insights ------------------------------------------------------------------------

function uniqueSkill(regular: Regular) {
  const all = [
    ...new Set(
      CmnTable.GetLBList('juexue_cp')
        .flat()
        .map(({ id }) => id),
    ),
  ];
  for (const parm1 of all) regular.query(QueryType.QT_ACJJ, { parm1 });
  // Rising by itemcount, so upgrades start with the lowest, while free.pop() below takes the
  // highest.
  const learned = () => rising(library(regular.player).learned, ({ itemcount }) => itemcount);
  repeat(() =>
    learned().some(({ itemid: parm1 }) => regular.query(QueryType.QT_GRADEJJ, { parm1 })),
  );
  for (const { cardonlyid, juexue = [] } of team(regular)) {
    // Built per hero, without the skills he already has, so two heroes may be given the same
    // skill.
    const free = learned().filter(
      ({ itemid }) => !juexue.some(({ skillid }) => skillid === itemid),
    );
    for (const parm3 of places(4).filter((at) => !juexue.some(({ pos }) => pos === at))) {
      const next = free.pop();
      if (next) {
        const asked = { parm1: cardonlyid, parm2: next.itemid, parm3 };
        regular.query(QueryType.AT_WEARJJ, asked);
      }
    }
  }
}

function insight(regular: Regular) {
  const all = CmnTable.GetLBList('xinde_cp').map(({ index }) => index);
  for (const skillid of all) regular.ask('9.40', { skillid });
  // One list for the whole team, unlike with unique skills: an id that is popped is gone for all
  // later heroes, accepted or not.
  const free = [...all];
  for (const { cardonlyid, xindeinfos = [] } of team(regular)) {
    for (const npos of places(2).filter((at) => !xindeinfos.some((one) => one.npos === at))) {
      // Tries ids from the end of the list until one is accepted or none is left. The length is
      // tested first, so pop always yields an id.
      while (free.length && !regular.ask('3.131', { cardonlyid, npos, skillid: free.pop()! }));
    }
  }
}

function talent(regular: Regular) {
  for (const { cardonlyid, ...hero } of team(regular)) {
    // One talent per tier. If the table has several for a tier, the last one wins, since a later
    // entry overwrites the earlier: (1, a), (1, b), (2, c) gives b and c.
    const tiers = new Map(
      talentsOfJob(rowOf(hero as Hero).job).map((one) => [one.lev, one.id] as const),
    );
    const repparm1 = rising([...tiers], ([tier]) => tier).map(([, id]) => id);
    regular.query(QueryType.QT_UpdateTalent, { parm1: cardonlyid, repparm1 });
  }
}

function realm(regular: Regular) {
  const page = { nPage: 1 };
  repeat(() => regular.ask('2.174', { opttype: RealmAct.RAISE }));
  const talents = [...new Set(CmnTable.GetLBList('jingjietianfu_cp').map(({ id }) => id))];
  repeat(() =>
    talents.some((parm1) => regular.ask('2.174', { opttype: RealmAct.LEARN, ...page, parm1 })),
  );
  // Only heroes without a scheme are given page 1; an existing choice stays.
  for (const { cardonlyid: onlyId, BoundaryScheme } of team(regular)) {
    if (!BoundaryScheme) regular.ask('2.174', { opttype: RealmAct.USE, ...page, onlyId });
  }
}

function remould(regular: Regular) {
  // Each round starts at part 0 again, so a part is raised until refused before the next one is
  // touched.
  repeat(() => places(PARTS).some((parm1) => regular.query(QueryType.QT_Reform, { parm1 })));
}

function pills(regular: Regular) {
  for (const cardonlyid of ids(regular)) repeat(() => regular.ask('3.142', { cardonlyid }));
}

const LEARN = 1;

function lordSkills(regular: Regular) {
  for (const { index: lordindex } of lords(regular.player).all) {
    for (const { skillid: param1, skilllev: param2 } of skillsOfLord(lordindex)) {
      regular.ask('3.52', { opttype: LEARN, lordindex, param1, param2 });
    }
  }
}

function guildSkill(regular: Regular) {
  const learn = (jobtype: number) => regular.ask('6.114', { jobtype });
  // map asks for every job in each round, where some would stop at the first success and favour
  // it. Another round follows as long as one job was accepted.
  repeat(() => CardJobDefine.AllJob.map(learn).includes(true));
}

// ---- heroes with other duties -------------------------------------------------------------------

const SEATS = 6;
/**
 * In gloryhallpos, itemid holds the camp and itemcount the cell; a camp of 0 means no seat.
 */
const isSeated = ({ gloryhallpos }: Hero) => !!gloryhallpos?.itemid;

/** Heroes leave the hall while others need them for a star, and return afterwards. */
export function leaveHall(regular: Regular) {
  for (const { gloryhallpos } of heroes(regular.player).all.filter(isSeated)) {
    const { itemid: campid, itemcount: cellid } = gloryhallpos!;
    regular.ask('3.206', { campid, cellid });
  }
}

/** The same for heroes who serve as deputies. */
export function leaveService(regular: Regular) {
  for (const { cardonlyid, siscards = [] } of heroes(regular.player).all) {
    // Here itemcount holds the index of the place that the deputy fills.
    for (const { itemcount: gridindex } of siscards) regular.ask('2.91', { cardonlyid, gridindex });
  }
}

function gloryHall(regular: Regular) {
  const fighters = team(regular);
  for (const campid of HALL_CAMPS) {
    const free = heroes(regular.player).all.filter(
      (hero) =>
        !fighters.includes(hero) && isWorthy(rowOf(hero)) && rowOf(hero).fakecamp === campid,
    );
    falling(free, starsOf)
      .slice(0, SEATS)
      .forEach(({ cardonlyid }, at) => {
        // Cells count from 1, so the camp's free hero with the most stars gets cell 1 and the
        // sixth gets cell 6.
        regular.ask('3.205', { cardonlyid, campid, cellid: at + 1 });
      });
  }
}

function deputies(regular: Regular) {
  const fighters = team(regular);
  for (const owner of fighters) {
    for (const gridindex of places(placesOf(starsOf(owner)))) {
      if (owner.siscards?.some(({ itemcount }) => itemcount === gridindex)) continue;
      // A deputy must have fewer stars than the owner: for an owner with 7, a hero with 7 is
      // passed over. Occupied places were skipped above, so nobody is replaced.
      heroes(regular.player)
        .all.filter((hero) => !fighters.includes(hero) && starsOf(hero) < starsOf(owner))
        .filter((hero) => {
          const who = { camp: rowOf(hero).fakecamp, sign: familyOf(hero) };
          return isWanted(familyOf(owner), gridindex, who);
        })
        .some(({ cardonlyid: targetonlyid }) =>
          regular.ask('2.89', { srconlyid: owner.cardonlyid, targetonlyid, gridindex }),
        );
    }
  }
}

/** Wishes, stars, and the wheel of each rank. */
function belief(regular: Regular) {
  const [LIGHT, TURN, WISH] = [1, 2, 3];
  for (const selidx of places(KINDS)) {
    const ask = (optype: number, usenum = 0) => regular.ask('2.150', { optype, selidx, usenum });
    repeat(() => {
      const { lev, bless } = beliefs(regular.player)[selidx]!;
      const room = (beliefRow(selidx, lev)?.TopLimit ?? 0) - bless;
      // Gives no more flowers than fit or than he owns: with a limit of 100, bless at 70 and 50
      // flowers, 30 are used; with 20 flowers, all 20.
      ask(WISH, Math.min(room, countOf(regular.player, FLOWER)));
      // Only the answer to LIGHT decides on another round; TURN is asked either way.
      const isLit = ask(LIGHT);
      ask(TURN);
      return isLit;
    });
  }
}

/** In the order in which they unlock. */
export const growth: readonly ((regular: Regular) => void)[] = [
  skins,
  ornament,
  lordSkills,
  insight,
  fate,
  belief,
  guildSkill,
  uniqueSkill,
  remould,
  deputies,
  treasureOfNewHero,
  treasure,
  amulet,
  realm,
  pills,
  gloryHall,
  cube,
  talent,
  inscription,
  artifact,
];
