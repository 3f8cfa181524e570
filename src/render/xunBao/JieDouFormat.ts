/** Who goes out to win a town: whoever watches over another one can't, not even the leader. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { LT } from '#utils/StrUtils';
import { MgrFormation } from '../card/MgrFormation';

const [IS_AT, TERRITORIES, GO] = [101848, 201123, 260306];

const watches = (hero: EntityCard) => GlobalRef.jieDouManager.isFight(hero.OId);

export class JieDouFormat extends MgrFormation {
  override InitLay() {
    super.InitLay();
    const { checkFmtAll } = this.uiView!;
    checkFmtAll.visible = checkFmtAll.selected = false;
  }
  override Opened() {
    super.Opened();
    this.uiView!.btnSave.label = LT(GO);
  }

  /** Those who have stayed in a town since aren't in it any more. */
  override ChangeFormationType(kind: number) {
    this.draft.load(kind);
    for (const hero of this.draft.everybody) if (watches(hero)) this.draft.remove(hero);
    this.DrawUI();
  }
  override DrawUI() {
    this.UpdateBox();
  }
  /** Those who can come first. */
  override DrawBag() {
    super.DrawBag();
    const { listCard } = this.uiView!;
    const byDuty = (one: EntityCard, other: EntityCard) =>
      Number(watches(one)) - Number(watches(other));
    listCard.array = [...this.bench.heroes].sort(byDuty);
  }

  override canAdd2Candi(hero: EntityCard): boolean {
    return !watches(hero);
  }
  override canAdd2Formamtion(hero: EntityCard): boolean {
    return !watches(hero);
  }
  override refusal(hero: EntityCard): string | undefined {
    return watches(hero) ? LT(IS_AT) + LT(TERRITORIES) : undefined;
  }
  protected override mayLeave(): boolean {
    return true;
  }
}
