/** Helpers of the windows for linked heroes. */

import type { HTMLDivElement, Image, Label, List } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CardCampType } from '#enmu/card';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { SUPERB } from '#logic/entity/starRules';
import { IntPair } from '#logic/tables/IntPair';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import type { CardGrid } from '../../runtime/runtime/CardGrid';
import type { CostHtml } from '../../runtime/runtime/CostHtml';

/** Views with the piece `LinkedPair`. */
interface PairView {
  selfcard: CardGrid;
  tarcard: CardGrid;
  selfcamp: Image;
  tarcamp: Image;
  selflev: Label;
  tarlev: Label;
}

/** Ids of the hero with the link, and of the partner that gives it stars and grade. */
export type Pair = readonly [hero: number, partner: number];

const GRADE = 200561;

export const gradeOf = (grade: number) => grade + LT(GRADE);
/**
 * Takes the first entry of the configured price and ignores further ones, so the setting must hold
 * at least one.
 */
const linkPrice = () => IntPair.parseToArray(GlobalID.getStrVal(GameValue.linkPrice))[0]!;

/**
 * Fills the parts that the windows share and returns the cards in the order of the ids, which
 * spares the callers a second lookup. Both ids must belong to existing cards.
 */
export function drawPair(view: PairView, ids: Pair): [hero: EntityCard, partner: EntityCard] {
  const [hero, partner] = ids.map((id) => CardUtils.getCard(id)!) as [EntityCard, EntityCard];
  const campOf = ({ FakeCamp }: EntityCard) => CardCampType.pictureOf(FakeCamp);
  view.selfcard.dataSource = hero;
  view.tarcard.dataSource = partner;
  view.selfcamp.skin = campOf(hero);
  view.tarcamp.skin = campOf(partner);
  view.selflev.text = gradeOf(hero.GLev);
  view.tarlev.text = gradeOf(partner.GLev);
  return [hero, partner];
}

/** Lists the base attributes. */
export function drawBase(list: List, attrs: readonly Attr[]) {
  // Widened to numbers because includes would otherwise refuse attribute types outside the base
  // kinds.
  const kinds: readonly number[] = AttrKind.s_BaseAttrKinds;
  // Filtering first makes a new array, so sorting doesn't reorder the caller's attributes. Values
  // are rounded down: 1234.9 is listed as 1234.
  list.array = attrs
    .filter(({ type }) => kinds.includes(type))
    .sort((a, b) => a.type - b.type)
    .map(({ type, value }) => ({ type, value: Math.floor(value) }));
}

const NAME = '#b04a12';

/** Writes a text with the names of heroes. */
export function writeNames(text: HTMLDivElement, id: number, ...heroes: EntityCard[]) {
  // The names are handed to the text in the order of the arguments, so callers must pass the
  // heroes as the text expects them.
  text.innerHTML = LT(
    id,
    heroes.map(({ Name }) => cStr(Name, NAME)),
  );
}

export function drawPrice(box: CostHtml) {
  const { type, value } = linkPrice();
  box.showPrice(type, value, '#151515');
}

/** Partners need more stars than this. */
const MIN_STARS = 5;

/**
 * A partner with 5 stars is refused and one with 6 passes. The hero itself is excluded by object
 * identity, so both must be the same card objects, not copies. Leaders, cards that have a link
 * already and cards whose zizhi reaches SUPERB are left out too.
 */
export const canBePartner = (one: EntityCard, hero: EntityCard) =>
  one !== hero && !one.isLeader() && one.Star > MIN_STARS && !one.link && one.Tpl.zizhi < SUPERB;
