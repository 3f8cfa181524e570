/**
 * The heroes that a star or one of its tasks costs. Each part of the cost is a slot, which the
 * player fills.
 */

import type { Handler } from '#engine';
import { ownsAll } from '#logic/data/owned';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { StarCosts } from '#logic/entity/starRules';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { TipBox } from '../../msgBox/TipBox';
import type { MaterialCost } from '../../runtime/runtime/CardStarBox';
import { TipMsg } from '../../tips/TipMsg';
import { type Chosen, type IStarUp, isStandIn, type Material, starRequest } from '../IStarUp';
import { LayHeroChoose } from '../LayHeroChoose';
import { ChkUpStarNum } from './starMaterial';

/** The request, and its result codes if heroes or copper are missing. */
const STAR_UP = '3.56';
const LACKS_HEROES = 3;
const TOO_EXPENSIVE = 34;

export interface StarSlot extends MaterialCost {
  /** Template id of the required hero; 0 for any hero of the camp and star. */
  template: number;
}

export class StarSlots {
  private all: StarSlot[] = [];
  private selection: readonly Chosen[] = [];
  private resCost: StarCosts['resCost'] = [];
  /**
   * Indices of slots that were filled automatically, and that the player hasn't looked into yet.
   */
  private readonly proposed = new Set<number>();

  /** `owner` receives the player's selection and passes it to `take`. */
  constructor(private readonly owner: IStarUp) {}

  /**
   * Clears the selection, and fills the slots that require a certain hero. There may be no `hero`
   * to raise yet.
   */
  begin(hero: EntityCard | undefined, costs: Omit<StarCosts, 'srcCost'> | undefined) {
    const chooser = LayHeroChoose.getMe();
    chooser.initData();
    this.selection = [];
    this.proposed.clear();
    this.resCost = costs?.resCost ?? [];
    this.all = costs ? slotsOf(costs) : [];
    for (const slot of this.all) {
      if (slot.template) chooser.fill({ ...slot, hero: hero?.OId ?? 0 }, this.owner);
    }
  }

  take(counts: Readonly<Record<number, number>>, selection: readonly Chosen[]) {
    this.selection = selection;
    for (const slot of this.all) slot.curCount = counts[slot.index] ?? 0;
  }

  /** Opens the window in which the player fills a slot. */
  choose(index: number, hero: number) {
    const slot = this.all[index];
    this.proposed.delete(index);
    if (slot) LayHeroChoose.getMe().Open({ ...slot, hero }, this.owner);
  }

  /**
   * Calls `goOn` when all slots are full. Fills empty ones automatically, and then asks the player
   * to confirm. `items` were selected automatically, too.
   */
  complete(hero: number, goOn: Handler<[]>, items: readonly number[] = []) {
    for (const slot of this.all.filter(({ curCount, count }) => curCount < count)) {
      LayHeroChoose.getMe().fill({ ...slot, hero }, this.owner);
      this.proposed.add(slot.index);
    }
    if (!this.isFull) return TipMsg.StrErr(STAR_UP, LACKS_HEROES);
    if (!ownsAll(this.resCost)) return TipMsg.StrErr(STAR_UP, TOO_EXPENSIVE);
    const chosen = this.proposed.size ? this.selection.map(({ material }) => nameOf(material)) : [];
    const names = [...chosen, ...items.map((id) => CmnTable.GetItemLB(id)!.name)];
    if (names.length) TipBox.STip(`将用掉${counted(names)}，继续吗？`, goOn);
    else goOn.run();
  }

  /** Whether the player has enough heroes. Slots that any hero can fill may still be empty. */
  canFill(hero: EntityCard | undefined): boolean {
    this.mark(hero);
    return this.all.every(({ template, tip, curCount, count }) =>
      template ? curCount >= count : tip,
    );
  }
  private get isFull(): boolean {
    return this.all.every(({ curCount, count }) => curCount >= count);
  }

  /** Data for a list of `MaterialCell`. */
  cells(hero: EntityCard | undefined): StarSlot[] {
    this.mark(hero);
    return this.all.map((slot) => {
      const chosen = this.selection.filter(({ index }) => index === slot.index);
      const shown = slot.template ? {} : shownIn(chosen.map(({ material }) => material));
      return { ...slot, ...shown, tip: slot.tip && slot.curCount < slot.count };
    });
  }

  private mark(hero: EntityCard | undefined) {
    for (const slot of this.all) {
      const copies = CardUtils.getCardsById(slot.template).filter(
        (one) => one !== hero && !one.DisMiss(),
      ).length;
      slot.tip = slot.count <= (slot.template ? copies : ChkUpStarNum(slot, hero));
    }
  }

  /** The part of the request that lists the selected heroes. */
  get request() {
    return starRequest(this.selection);
  }
}

const nameOf = (material: Material): string =>
  isStandIn(material) ? material.baseInfo.name : material.Name;
const iconOf = (material: Material): string =>
  isStandIn(material) ? `${material.baseInfo.icon}.png` : material.Tpl.icon;

/** What a slot that any hero can fill shows of those selected. */
function shownIn(chosen: readonly Material[]): Partial<MaterialCost> {
  const faces = chosen.map(iconOf);
  const [hero] = chosen;
  if (!hero || chosen.length > 1 || isStandIn(hero)) return { faces };
  return { faces, quality: hero.Tpl.quality, name: hero.Name };
}

/** "铁骑x2、五星通用伙伴" */
function counted(names: readonly string[]): string {
  return [...new Set(names)]
    .map((name) => {
      const count = names.filter((one) => one === name).length;
      return count > 1 ? `${name}x${count}` : name;
    })
    .join('、');
}

function slotsOf({ cost, camp }: Pick<StarCosts, 'cost' | 'camp'>): StarSlot[] {
  const named = cost.flatMap(({ id, count }) => {
    const hero = GetLB('cards_cp').getDetail(id);
    return hero ? { ...hero, count, template: id } : [];
  });
  const others = camp.map((one) => ({ ...one, template: 0 }));
  return [...named, ...others].map((slot, index) => ({ ...slot, index, curCount: 0, tip: false }));
}
