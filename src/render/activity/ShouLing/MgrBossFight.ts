/** The gong king's challenge. Each invitation buys a fight, rewarded by damage tiers. */

import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbBossChallengeRet } from '#netData';
import { type Pair, pairsOf } from '#utils/pairs';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { largePortraitOf } from '../../boss/portraitOf';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { GongPage } from './GongPage';

/**
 * Shows one king, found through the activity's first sub-row, with his price, portrait and damage
 * tiers, and asks the server for a fight on a challenge. A fight in progress is looked for both
 * when the page opens and before each request, so that no second one is requested. The answer is
 * used only to report its code.
 */
const RULES = 200941;

export class MgrBossFight extends GongPage<Views['ShouLingTiaoZhanZi']> {
  override readonly MainID = [ActivityDefine.AD_SLTZ];
  protected readonly tab = 0;
  /**
   * With nothing to spare, owning exactly the price is enough for the dot: at a price of 3, it
   * appears from 3 on.
   */
  protected override readonly game = { price: 1063, dot: RedEm.RedEm_Shouling, spare: 0 };

  constructor() {
    super(view('ShouLingTiaoZhanZi'));
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '28.233': this.answered,
    };
  }

  private get king(): Row<'shoulingtiaozhan_cp'> | undefined {
    // The king may be undefined, for example while there is no sub-row. Damage is then empty and
    // nothing is drawn, so new readers must handle this case too.
    return GetLB('shoulingtiaozhan_cp').find(this.m_SubLBs[0]?.param3 ?? 0);
  }
  /** Damage needed for each tier, also shown on the bar in the fight. */
  get Damage(): readonly number[] {
    return this.king?.damage ?? [];
  }

  // ---- the page ---------------------------------------------------------------------------------

  /** Opens the current fight instead, if there is one. */
  override CanOpen(): boolean {
    // The base check comes first, so a current fight is opened only if the page itself could open.
    return super.CanOpen() && !GlobalRef.s_BossField1.OpenByFighting();
  }
  override Opened() {
    // Each opening starts unticked, so an earlier choice of a batch isn't sent again unnoticed.
    this.uiView!.checkCrazy.selected = false;
    this.uiView!.imgdesc.visible = false;
    super.Opened();
  }
  protected draw() {
    const { king } = this;
    if (!king) return;
    const lay = this.uiView!;
    // Only the first pair of the cost is used, and the cast relies on the table having one.
    const [[id, count]] = pairsOf(king.cost) as [Pair];
    lay.boxModel.skin = largePortraitOf(king.boss);
    lay.labName.text = king.name;
    lay.labcamp.innerHTML = StrUtils.FmtHtm(king.desc);
    lay.imgTip.visible = lay.boxCost1.showPrice(id, count);
    // Prize and damage are matched by position: the third prize shows the third tier. A prize
    // beyond the last tier shows a damage of 0.
    lay.listItem.array = thingsOf(king.showrwd).map((thing, i) => ({
      thing,
      damage: `${StrUtils.ShowCoinStr(king.damage[i] ?? 0)}伤害`,
    }));
  }

  protected override taps(): Taps<'ShouLingTiaoZhanZi'> {
    return {
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
      btnCha: this.challenge,
    };
  }
  override MClick(input: Parameters<GongPage<Views['ShouLingTiaoZhanZi']>['MClick']>[0]) {
    const { btnskill, imgdesc } = this.uiView!;
    // A tap on the button toggles the description, and a tap on another target hides it. This runs
    // for every click the page receives, so the base class must still get the click afterwards.
    imgdesc.visible = input.target === btnskill && !imgdesc.visible;
    super.MClick(input);
  }
  private challenge() {
    // A fight may have begun since the page was opened, so the check on opening isn't enough.
    if (GlobalRef.s_BossField1.OpenByFighting()) return;
    this.send2svr('28.232', { isBatch: this.uiView!.checkCrazy.selected });
  }
  private answered({ code }: pbBossChallengeRet) {
    TipMsg.StrErr('28.233', code);
  }
}
