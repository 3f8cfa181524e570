/**
 * Whether the next upgrade of each kind is available for a hero now, and otherwise what is missing.
 */

import { classOf } from '#classes';
import { CardCampType } from '#enmu/card';
import { Resource } from '#enmu/item';
import { EquipDefine } from '#enmu/item/EquipDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import type { EntityCard } from '#logic/entity/EntityCard';
import { makeItem } from '#logic/entity/ItemTool';
import { type Recipe, recipeFrom } from '#logic/entity/recipes';
import { starRule } from '#logic/entity/starRules';
import { costOfStep, treasureSteps } from '#logic/entity/treasures';
import { stepOf } from '#logic/entity/uniqueSkills';
import { GetLB } from '#logic/tables/CmnTable';
import { type Goods, pairsOf } from '#utils/pairs';
import { StrUtils } from '#utils/StrUtils';
import { whyClosed } from '../../card/hero/starGate';
import { heroesLacking } from '../../card/hero/starMaterial';
import { canCompose, copiesOf } from '../../forge/composing';
import { wornBy } from '../../forge/readiness';
import { canUp, ownOf } from '../../item/lingbao/treasureWork';
import { freePlaces, placesOf } from '../../jueXue/places';
import { canGrow } from '../../jueXue/skills';

export interface NextStep {
  isReady: boolean;
  /** Undefined if there is nothing to count. */
  words?: string;
}
const READY: NextStep = { isReady: true };
const lacking = (words?: string): NextStep => ({ isReady: false, words });

const AND = '，';
/** Maximum number of missing materials to list, as more would overlap the button. */
const MAX_LISTED = 2;

const panel = () => classOf('MgrHeroLay').getMe();
const nameOf = (id: number) => makeItem(id).baseInfo.name;

function goodsLacking(goods: Goods): string[] {
  return pairsOf(goods).flatMap(([id, count]) => {
    const left = count - owned(id);
    return left > 0 ? `${nameOf(id)}还差${StrUtils.ShowCoinStr(left)}` : [];
  });
}

export function nextStar(hero: EntityCard): NextStep {
  if (panel().starUp.isWaiting(hero)) return READY;
  const rule = starRule(hero.CardID)!;
  const { named, others } = heroesLacking(hero, rule);
  const heroes = [
    ...named.map(({ id, left }) => ({ name: GetLB('cards_cp').getDetail(id)!.name, left })),
    ...others.map(({ camp, star, left }) => ({ name: kindOf(camp, star), left })),
  ].flatMap(({ name, left }) => (left > 0 ? `${name}还差${left}` : []));
  const goods = [...rule.srcCost, ...rule.resCost];
  const all = [...heroes, ...goodsLacking(goods)];
  return lacking(whyClosed(rule, hero) ?? all.slice(0, MAX_LISTED).join(AND));
}
function kindOf(camp: number, star: number): string {
  const isAny = camp === CardCampType.CardCampType_ALL;
  return `${star}星${isAny ? '' : CardCampType.getCampNameInLocalText(camp)}伙伴`;
}

/**
 * Whether the bag contains a better set. Strengthening doesn't count, as it is nearly always
 * possible.
 */
const hasBetter = ({ OId }: EntityCard) => !!GlobalRef.s_CEquipMgr.betterSet(OId);

/** If the bag contains nothing better, uses the piece that is closest to being composed. */
export function nextEquipment(hero: EntityCard): NextStep {
  if (hasBetter(hero)) return READY;
  const next = nextToCompose(hero);
  if (!next) return lacking();
  const target = nameOf(next.target);
  if (canCompose(next)) return { isReady: true, words: `去锻造，能合成${target}` };
  const pieces = piecesLeft(next);
  const copper = StrUtils.ShowCoinStr(next.gold - owned(Resource.COPPER));
  const [what, left] = pieces > 0 ? [next.source, pieces] : [Resource.COPPER, copper];
  return lacking(`${nameOf(what)}还差${left}，就能合成${target}`);
}

/** The piece that the forge can make for the hero now, if the bag contains nothing better. */
export function forgeable(hero: EntityCard): Recipe | undefined {
  const next = nextToCompose(hero);
  return !hasBetter(hero) && next && canCompose(next) ? next : undefined;
}

const piecesLeft = ({ count, source }: Recipe) => count - copiesOf(source);

function nextToCompose(hero: EntityCard): Recipe | undefined {
  const recipes = wornBy(hero.OId).flatMap((piece) => stepFrom(piece?.dwBaseId ?? 0) ?? []);
  return recipes.sort((one, other) => piecesLeft(one) - piecesLeft(other))[0];
}
/** Skips steps whose result is already in the bag. */
function stepFrom(source: number): Recipe | undefined {
  const step = recipeFrom(source);
  return step && copiesOf(step.target) ? stepFrom(step.target) : step;
}

/** Ready if any skill can be upgraded or learned; otherwise lists what the first one requires. */
export function nextSkill(hero: EntityCard): NextStep {
  const worn = placesOf(hero).flatMap(({ info }) => info ?? []);
  const canRaise = worn.some(({ skillid, qhLev }) => canGrow(skillid, qhLev));
  if (canRaise || freePlaces(hero).length) return READY;
  const left = worn.flatMap(({ skillid, qhLev }) => {
    const isOpen = (stepOf(skillid, qhLev + 1)?.needLeaderLv ?? Infinity) <= GlobalData.MyLev();
    return isOpen ? goodsLacking(stepOf(skillid, qhLev)!.itemCost) : [];
  });
  return lacking(left[0]);
}

/** While the hero wears another one's treasure, their own can't be activated. */
export function nextTreasure(hero: EntityCard): NextStep {
  const own = ownOf(hero)!;
  const worn = GlobalRef.s_CEquipMgr.getEquip(hero.OId, EquipDefine.EquipPos_Gebo);
  if (worn && worn.dwBaseId !== own.dwBaseId) return lacking();
  const treasure = worn ?? own;
  if (canUp(treasure, !!worn, hero)) return READY;
  const step = treasureSteps(own.dwBaseId)[worn ? worn.param1 + 1 : 0];
  return lacking(step && goodsLacking(costOfStep(step)).join(AND));
}

export const nextFate = (hero: EntityCard): NextStep =>
  panel().fates.isWaiting(hero) ? READY : lacking('占卜得来的命格，可以佩戴或吞噬');
