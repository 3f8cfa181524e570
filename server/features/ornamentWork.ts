/**
 * Ways to improve an ornament: refining draws new further attributes, identifying changes their
 * values, strengthening and upgrading raise it. Players choose which results to keep; sets of ten
 * results stay pending until they do.
 */

import { randomInt } from 'node:crypto';
import {
  charmOf,
  identifyCost,
  isAtTop,
  Kind,
  mostHeld,
  OrnamentWork,
  ornamentRow,
  refineCost,
  type Step,
  stepTo,
  TEN,
  topOf,
  valuesOf,
} from '#logic/entity/ornaments';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, pbLSAttr, pbLSOp, pbLSOpRet } from '#netData';
import { Deed, did } from '../deeds';
import { ofPlayer, type Player, refuse } from '../feature';
import { take, takeEach } from '../goods';
import { type Hero, heroes, starsOf } from '../player/heroes';
import { type Attribute, drawFurther, type Ornament, ornaments, rowOf } from './ornamentBag';

/** Error codes. */
const NO_SUCH_ORNAMENT = 2;
const NO_MATERIAL = 3;
const NOT_UPGRADED = 5;
const NOT_OPEN = 6;
const HIGHEST = 7;
const WRONG_HOLD = 10;
const NOTHING_REFINED = 11;
const NOTHING_IDENTIFIED = 13;
const NEVER_STRENGTHENED = 25;
const LEVEL_TOO_LOW = 27;
const WRONG_CHARM = 20;
const FAILED = 28;
const BEST_TOO_LOW = 29;
export const TEN_PENDING = 30;
const IS_PERFECT = 31;

/**
 * Identifying: the chances in percent that a value rises, falls, or rises critically, the largest
 * change in percent of its maximum, and the factor of critical ones.
 */
const GAIN_CHANCE = 45;
const LOSS_CHANCE = 30;
const CRITICAL_CHANCE = 12;
const MAX_CHANGE = 3;
const CRITICAL_FACTOR = 3;
const CERTAIN = 10000;

type Attributes = { baseattr?: Attribute; exattrs: Attribute[] };
type Answer = Given<pbLSOpRet>;
type Critical = { bigrandtype: Kind; idx: number; resultidx: number };

interface Tens {
  /** The ornament they belong to. */
  id: number;
  results: Attributes[];
}

/** Pending sets of ten results, at most one of each kind. */
const pendingTens = ofPlayer(
  'ornamentTens',
  { refined: null as Tens | null, identified: null as Tens | null },
  (player, { refined, identified }) => {
    const [refinedOrnament, identifiedOrnament] = [refined, identified].map(
      (ten) => ten && find(player, ten.id),
    );
    player.send('3.202', {
      xllscardid: refinedOrnament?.hero?.cardonlyid ?? 0,
      ...(refinedOrnament && { xllsItem: refinedOrnament.ornament, tenunsavexl: refined!.results }),
      jdlscardid: identifiedOrnament?.hero?.cardonlyid ?? 0,
      ...(identifiedOrnament && {
        jdlsItem: identifiedOrnament.ornament,
        tenunsavejd: identified!.results,
      }),
    });
  },
);

/** Refuses another ten results while the last ones are pending, unless their ornament was sold. */
function refuseIfPending(player: Player, ten: Tens | null) {
  if (ten && find(player, ten.id)) refuse(TEN_PENDING);
}

/** Ornaments with pending results can be neither dismantled nor sold. */
export function hasPendingResults(player: Player, id: number): boolean {
  const { refined, identified } = pendingTens(player);
  return refined?.id === id || identified?.id === id;
}

function find(player: Player, id: number): { ornament: Ornament; hero?: Hero } | undefined {
  const ornament = ornaments(player).bag.find(({ onlyid }) => onlyid === id);
  if (ornament) return { ornament };
  for (const hero of heroes(player).all) {
    const worn = hero.lsitms?.find(({ onlyid }) => onlyid === id);
    if (worn) return { ornament: worn, hero };
  }
  return undefined;
}

const attributesOf = ({ attr }: Ornament) => attr as Attributes;

// ---- refining -----------------------------------------------------------------------------------

function refine(player: Player, ornament: Ornament, query: pbLSOp, times: number): Attributes[] {
  const { exattrs } = attributesOf(ornament);
  // The second position is 0 if there is none, because it always follows the first.
  const held = [query.parm, ...(query.parm1 > 0 ? [query.parm1] : [])].filter((at) => at >= 0);
  const isWrong = held.some((at) => !exattrs[at]) || new Set(held).size < held.length;
  if (isWrong || held.length > mostHeld(ornament.XLCount ?? 0)) refuse(WRONG_HOLD);
  takeEach(player, [refineCost(ornament, held.length, times)]);
  did(player, Deed.ORNAMENT, times);
  ornament.XLCount = (ornament.XLCount ?? 0) + times;
  const { star } = rowOf(ornament);
  return Array.from({ length: times }, () => ({ exattrs: drawFurther(star, exattrs, held) }));
}

/** Also discards pending identification results, which belong to the old attributes. */
function keepRefined(ornament: Ornament, { exattrs }: Attributes) {
  ornament.attr = { ...attributesOf(ornament), exattrs } as pbLSAttr;
  delete ornament.unsavexl;
  delete ornament.unsavejd;
}

// ---- identifying --------------------------------------------------------------------------------

/** Whether all values are at their maximum. */
function isPerfect(ornament: Ornament): boolean {
  const { baseattr, exattrs } = attributesOf(ornament);
  const { star } = rowOf(ornament);
  const isAtTop = (kind: Kind) => (attr: Attribute) =>
    attr.attrvalue >= topOf(star, kind, attr.attrtype);
  return isAtTop(Kind.base)(baseattr!) && exattrs.every(isAtTop(Kind.further));
}

function identify(player: Player, ornament: Ornament, times: number) {
  if (isPerfect(ornament)) refuse(IS_PERFECT);
  takeEach(player, [identifyCost(ornament, times)]);
  did(player, Deed.ORNAMENT, times);
  const bighited: Critical[] = [];
  const { baseattr, exattrs } = attributesOf(ornament);
  const results = Array.from({ length: times }, (_, resultidx): Attributes => {
    const change = (attr: Attribute, bigrandtype: Kind, idx = 0) => {
      const { gain, isCritical } = drawChange(attr, rowOf(ornament).star, bigrandtype);
      if (isCritical) bighited.push({ bigrandtype, idx, resultidx });
      return { attrtype: attr.attrtype, attrvalue: gain };
    };
    return {
      baseattr: change(baseattr!, Kind.base),
      exattrs: exattrs.map((attr, idx) => change(attr, Kind.further, idx)),
    };
  });
  return { results, bighited };
}

/** Draws the change of a value. Values at their maximum stay there. */
function drawChange(attr: Attribute, star: number, kind: Kind) {
  const top = topOf(star, kind, attr.attrtype);
  const luck = randomInt(100);
  if (attr.attrvalue >= top || luck >= GAIN_CHANCE + LOSS_CHANCE)
    return { gain: 0, isCritical: false };
  const isCritical = luck < GAIN_CHANCE && randomInt(100) < CRITICAL_CHANCE;
  const way =
    Math.ceil((top * randomInt(1, MAX_CHANGE + 1)) / 100) * (isCritical ? CRITICAL_FACTOR : 1);
  const gain = withChange(attr, luck < GAIN_CHANCE ? way : -way, star, kind) - attr.attrvalue;
  return { gain, isCritical };
}

/**
 * Returns the changed value, limited to the range from the lowest new value to the maximum.
 * Upgraded ornaments may have lower values, which don't fall any further.
 */
function withChange({ attrtype, attrvalue: now }: Attribute, by: number, star: number, kind: Kind) {
  const least = valuesOf(star, kind, attrtype)[0]?.[0] ?? now;
  return Math.max(Math.min(now, least), Math.min(now + by, topOf(star, kind, attrtype)));
}

/**
 * Applies changes to the attributes for which they were drawn. Attributes that were replaced since
 * stay as they are.
 */
function keepIdentified(ornament: Ornament, changes: readonly Attributes[]) {
  const { baseattr, exattrs } = attributesOf(ornament);
  const { star } = rowOf(ornament);
  const add = (
    attr: Attribute,
    kind: Kind,
    changeIn: (one: Attributes) => Attribute | undefined,
  ) => {
    const gains = changes.map(changeIn).filter((one) => one?.attrtype === attr.attrtype);
    const sum = gains.reduce((sum, one) => sum + one!.attrvalue, 0);
    if (sum) attr.attrvalue = withChange(attr, sum, star, kind);
  };
  add(baseattr!, Kind.base, (one) => one.baseattr);
  for (const [at, attr] of exattrs.entries()) add(attr, Kind.further, (one) => one.exattrs[at]);
  delete ornament.unsavejd;
}

// ---- strengthening and upgrading -------------------------------------------------------------

/**
 * Raises the level by one. Every fifth step can fail, which costs levels unless the ornament is
 * protected.
 */
function strengthen(player: Player, ornament: Ornament, { IsProtect, LuckItem }: pbLSOp): Answer {
  const { intenlv: level = 0, MaxIntenLv: best = 0 } = ornament;
  if (isAtTop(ornament)) refuse(HIGHEST);
  const step = stepTo(level + 1)!;
  takeEach(player, step.qhcost);
  if (IsProtect) takeEach(player, [charmOf(step.baoHu) ?? refuse(WRONG_CHARM)]);
  did(player, Deed.GROWTH);
  const rate = step.rate + luckFor(player, step, LuckItem);
  if (randomInt(CERTAIN) < rate) {
    ornament.intenlv = level + 1;
    ornament.MaxIntenLv = Math.max(best, level + 1);
    return {};
  }
  if (!IsProtect && step.failTo < step.intenlev) ornament.intenlv = Math.min(level, step.failTo);
  return { thecode: FAILED };
}

/** Uses up the charms and returns by how much they raise the rate. */
function luckFor(player: Player, step: Step, ids: pbLSOp['LuckItem']): number {
  if (!ids.length) return 0;
  const luck = charmOf(step.lucky) ?? refuse(WRONG_CHARM);
  if (ids.length > step.maxLuckyNum) refuse(WRONG_CHARM);
  take(player, [[luck.id, ids.length]], luck.id);
  return luck.cnt * ids.length;
}

/**
 * The base attribute keeps its share of the maximum; level and further attributes stay as they are.
 */
function upgrade(player: Player, ornament: Ornament, hero: Hero | undefined): undefined {
  const { newid, upgrade: cost, star } = rowOf(ornament);
  const next = ornamentRow(newid) ?? refuse(NOT_UPGRADED);
  if (hero && starsOf(hero) < next.drawstar) refuse(NOT_UPGRADED);
  takeEach(player, cost);
  const { baseattr } = attributesOf(ornament);
  const topAt = (stars: number) => topOf(stars, Kind.base, baseattr!.attrtype);
  const share = baseattr!.attrvalue / topAt(star);
  baseattr!.attrvalue = Math.round(share * topAt(next.star));
  ornament.baseid = next.id;
  did(player, Deed.GROWTH);
}

/** Moves the level to another ornament, which loses its own. */
function transfer(from: Ornament, to: Ornament) {
  const { intenlv: level = 0, MaxIntenLv: best = 0 } = from;
  if (!level) refuse(NEVER_STRENGTHENED);
  if (level < (to.intenlv ?? 0)) refuse(LEVEL_TOO_LOW);
  if (best < (to.MaxIntenLv ?? 0)) refuse(BEST_TOO_LOW);
  const most = rowOf(to).inten;
  Object.assign(to, { intenlv: Math.min(level, most), MaxIntenLv: Math.min(best, most) });
  delete from.intenlv;
  delete from.MaxIntenLv;
}

// ---- requests --------------------------------------------------------------------------------

/** Handlers by type of work. Their result is merged into the answer. */
const works: { [Kind in OrnamentWork]?: (work: Work) => Answer | undefined } = {
  [OrnamentWork.upgrade]: ({ player, ornament, hero }) => upgrade(player, ornament, hero),
  [OrnamentWork.strengthen]: ({ player, ornament, query }) => strengthen(player, ornament, query),
  [OrnamentWork.transfer]({ player, ornament, query }) {
    const to = find(player, query.parm)?.ornament ?? refuse(NO_SUCH_ORNAMENT);
    if (to === ornament) refuse(NO_SUCH_ORNAMENT);
    transfer(ornament, to);
  },

  [OrnamentWork.refine]({ player, ornament, query }) {
    [ornament.unsavexl] = refine(player, ornament, query, 1) as pbLSAttr[];
  },
  [OrnamentWork.keepRefined]({ ornament }) {
    keepRefined(ornament, (ornament.unsavexl as Attributes) ?? refuse(NOTHING_REFINED));
  },
  [OrnamentWork.refineTen]({ player, ornament, query }) {
    const waiting = pendingTens(player);
    refuseIfPending(player, waiting.refined);
    waiting.refined = { id: ornament.onlyid, results: refine(player, ornament, query, TEN) };
  },
  [OrnamentWork.keepOneRefined]({ player, ornament, query: { parm } }) {
    const results = resultsFor(ornament, pendingTens(player).refined, NOTHING_REFINED);
    if (parm >= 0) keepRefined(ornament, results[parm] ?? refuse(NOTHING_REFINED));
    pendingTens(player).refined = null;
  },

  [OrnamentWork.identify]({ player, ornament }) {
    const { results, bighited } = identify(player, ornament, 1);
    [ornament.unsavejd] = results as pbLSAttr[];
    return { bighited };
  },
  [OrnamentWork.keepIdentified]({ ornament }) {
    keepIdentified(ornament, [(ornament.unsavejd as Attributes) ?? refuse(NOTHING_IDENTIFIED)]);
  },
  [OrnamentWork.identifyTen]({ player, ornament }) {
    const waiting = pendingTens(player);
    refuseIfPending(player, waiting.identified);
    const { results, bighited } = identify(player, ornament, TEN);
    waiting.identified = { id: ornament.onlyid, results };
    return { bighited };
  },
  [OrnamentWork.keepSomeIdentified]({ player, ornament, query }) {
    const results = resultsFor(ornament, pendingTens(player).identified, NOTHING_IDENTIFIED);
    const chosen = [...new Set(query.tenjdsaveselect)];
    const changes = chosen.map((at) => results[at] ?? refuse(NOTHING_IDENTIFIED));
    if (changes.length) keepIdentified(ornament, changes);
    pendingTens(player).identified = null;
  },
};

interface Work {
  player: Player;
  ornament: Ornament;
  /** The hero who wears it. */
  hero: Hero | undefined;
  query: pbLSOp;
}

function resultsFor({ onlyid }: Ornament, waiting: Tens | null, code: number): Attributes[] {
  return waiting?.id === onlyid ? waiting.results : refuse(code);
}

/** Handles a request and returns the answer. */
export function workOn(player: Player, query: pbLSOp): Answer {
  const work = works[query.optype as OrnamentWork] ?? refuse(NOT_OPEN);
  const { ornament, hero } = find(player, query.lsoid) ?? refuse(NO_SUCH_ORNAMENT);
  return { query, ...work({ player, ornament, hero, query }) };
}

/** Answers a refusal. An item id as the code means that this item is missing. */
export function refused(code: number, query: pbLSOp): Answer {
  const isItem = !!GetLB('wuping_cp_utf8').find(code);
  return isItem ? { query, thecode: NO_MATERIAL, lackitemid: code } : { query, thecode: code };
}
