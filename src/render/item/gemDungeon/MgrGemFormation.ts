/** Line-up editor for the gem dungeon, whose stages may require certain heroes. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { conditionsOf, isMet, preferred } from '#logic/entity/gemDungeon';
import { MgrFormation } from '../../card/MgrFormation';
import { StageMgr } from '../../StageMgr';
import { TipMsg } from '../../tips/TipMsg';

const FIGHT = 100469;

export class MgrGemFormation extends MgrFormation {
  override readonly saveText = FIGHT;
  override readonly isAlone = true;

  protected override SetFriends() {
    StageMgr.GetMe().UnMutex(this, GlobalRef.s_GemIns);
  }

  /**
   * Set by LayGemChallenge before it opens this window; without it the conditions couldn't be
   * read.
   */
  private get stage() {
    return GlobalRef.s_GemIns.data!;
  }

  override Opened() {
    super.Opened();
    const { boxGem, labDesc, htmlDesc } = this.uiView!;
    const asks = [this.stage.showCon1, this.stage.showCon2].filter(Boolean);
    boxGem.visible = asks.length > 0;
    labDesc.text = '上阵要求';
    htmlDesc.innerHTML = asks.join('　');
  }

  override GetSorted(): EntityCard[] {
    // Wraps each hero with its camp, job and stars for preferred, then unwraps the result.
    return preferred(super.GetSorted().map(counted), this.stage).map(({ hero }) => hero);
  }

  /** Whether the selected heroes meet the stage's conditions. */
  get isAllowed(): boolean {
    // An id without a card becomes an empty list and vanishes, so it doesn't count towards any
    // condition.
    const heroes = this.draft.ids.flatMap((id) => this.getCard(id) ?? []).map(counted);
    return conditionsOf(this.stage).every((condition) => isMet(condition, heroes));
  }
  /**
   * A line-up that fails is not saved, and as the fight starts with saving, no fight is asked for
   * either.
   */
  override Op_Save() {
    if (this.isAllowed) super.Op_Save();
    else TipMsg.message('阵容不符合本关的上阵要求');
  }
}

/**
 * Declared below the class but only used inside its methods, which run after the module has
 * loaded.
 */
const counted = (hero: EntityCard) => ({
  hero,
  camp: hero.FakeCamp,
  job: hero.job,
  star: hero.XingLev,
});
