/** Selection of material for a divine weapon, with the resulting progress. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { divineRow, MAX_FOOD, nourishment } from '#logic/entity/divineWeapons';
import type { EntityItem } from '#logic/entity/EntityItem';
import { type Taps, type Views, view } from '#views';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';
import type { Food } from './FoodCell';

const HAS_GEM = 200314;
const ENOUGH = 200316;
const IS_FULL = 200317;

export class LayShenBingSel extends TipsCmn<Views['shenbing'], EntityItem> {
  /**
   * The list shows these same objects, so setting `isSelect` on one of them is what changes the
   * choice. Each `Draw` replaces them all.
   */
  private food: Food[] = [];

  constructor() {
    super(view('shenbing'));
  }

  protected override taps(): Taps<'shenbing'> {
    return { btnSure: this.confirm };
  }

  /** Restores the previous selection. */
  override Draw() {
    // `Draw` builds new objects, so the earlier choice is found again by key and not by identity.
    // A copy that has left the bag matches nothing and drops out.
    const before = new Set(GlobalRef.s_EquipMake.food.map(keyOf));
    this.food = foodFor(this.m_Data!);
    for (const one of this.food) one.isSelect = before.has(keyOf(one));
    this.uiView!.listCost.array = this.food;
    this.drawProgress();
  }

  // ---- the choice -------------------------------------------------------------------------------

  private get chosen(): Food[] {
    return this.food.filter(({ isSelect }) => isSelect);
  }
  /** Progress added by the selected material. */
  private get added(): number {
    const { dwBaseId: weapon } = this.m_Data!;
    return this.chosen.reduce((sum, { m_info }) => sum + nourishment(weapon, m_info.dwBaseId), 0);
  }
  /**
   * Tested before a piece is added, so the last one may overshoot: at 900 of 1000, a piece worth
   * 300 is still accepted, and only the one after it is refused.
   */
  private get isFull(): boolean {
    const { dwBaseId, nparm } = this.m_Data!;
    return nparm + this.added >= divineRow(dwBaseId)!.topLimit;
  }

  switchFood(food: Food) {
    // Deselecting comes first, so it works even when the weapon is full or the maximum number is
    // chosen.
    if (food.isSelect) food.isSelect = false;
    else if (food.m_info.gems[0]?.gemitemid) TipMsg.messageLocal(HAS_GEM);
    else if (this.isFull) TipMsg.messageLocal(IS_FULL);
    else if (this.chosen.length < MAX_FOOD) food.isSelect = true;
    else TipMsg.messageLocal(ENOUGH);
    this.drawProgress();
  }

  drawProgress() {
    const { ProgBar, ProgW, labPro, labCnt } = this.uiView!;
    const { added } = this;
    const { dwBaseId, nparm } = this.m_Data!;
    const { topLimit } = divineRow(dwBaseId)!;
    // `ProgBar` marks the progress already made and is scaled to the width of `ProgW`, whose value
    // also includes the selected material. With 250 of 1000 it covers a quarter of that width.
    ProgBar.visible = nparm > 0;
    ProgBar.width = (ProgW.width * nparm) / topLimit;
    ProgW.value = (nparm + added) / topLimit;
    labPro.text = added ? `${nparm}+${added}/${topLimit}` : `${nparm}/${topLimit}`;
    labCnt.text = `${this.chosen.length}/${MAX_FOOD}`;
  }

  private confirm() {
    this.TurnOff();
    GlobalRef.s_EquipMake.chooseFood(this.chosen);
  }
}

/** Each copy in a stack can be selected separately. */
interface Copy extends Food {
  copy: number;
}
/**
 * Copies from one stack share `i64Id`, so the index is needed to tell them apart.
 */
const keyOf = (food: Food) => `${food.m_info.i64Id} ${(food as Copy).copy}`;

/** All suitable material in the bag: best equipment first, then stones. */
function foodFor({ dwBaseId: weapon, i64Id }: EntityItem): Copy[] {
  const items = [...GlobalData.data.GetBag.items.values()].filter(
    (item) => item.i64Id !== i64Id && nourishment(weapon, item.dwBaseId) > 0,
  );
  items.sort((a, b) =>
    a.equipInfo && b.equipInfo ? b.equipInfo.star - a.equipInfo.star : b.dwBaseId - a.dwBaseId,
  );
  // A stack of three becomes three entries with the same `m_info` and the copies 0, 1 and 2.
  return items.flatMap((m_info) =>
    Array.from({ length: m_info.dwCount }, (_, copy) => ({ m_info, isSelect: false, copy })),
  );
}
