/** The window before the fight that frees the three companions, with its reward. */

import { create, mainTimer } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { CompanionAct } from '#enmu/cmn/CompanionAct';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipsLiLianBoss } from '../battle/TipsLiLianBoss';
import { MgrCmn } from '../MgrCmn';
import { RoleBase } from '../role/RoleBase';
import { showInMiddle } from '../runtime/showInMiddle';

/** Id of the global value with the boss's power. */
const POWER = 1109;
const ABOUT = 201153;
const GUEST = { model: 50001, tall: 250 };

/**
 * Leads to the fight in two steps: the button opens the line-up, and the request itself is sent by
 * `Challenge`. Success shows in `MgrLordLv.HasPass`, once 2.135 reports it.
 */
export class TipBeautyBoss extends MgrCmn<Views['meirenboss']> {
  override leavesOthers = true;

  constructor() {
    super(view('meirenboss'));
  }

  override InitLay() {
    const lay = this.uiView!;
    // Reward and power are stored as texts among the global values. `thingsOf` turns the first
    // into items, and the second must become a number before `ToPower` can format it.
    showInMiddle(lay.listRwd, thingsOf(GlobalID.getStrVal(GameValue.beautyReward)));
    lay.labCP.text = StrUtils.ToPower(Number(GlobalID.getStrVal(POWER)));
    lay.labtip.text = LT(ABOUT);
    // The boss is shown as a model of its own, added to the box and scaled by `tall`.
    const guest = lay.boxModel.addChild(create(RoleBase, { arModels: [GUEST.model] }));
    guest.clock = mainTimer;
    guest.tall = GUEST.tall;
  }
  protected override taps(): Taps<'meirenboss'> {
    return {
      btnDone: this.lineUp,
      btnFormat: this.showFoes,
    };
  }

  /**
   * Only opens the line-up for this kind of fight; nothing is sent yet.
   */
  private lineUp() {
    GlobalRef.s_FormationGirl.Open(CardFormatDefine.CardFormatDefine_Beauty, null, true);
  }
  /**
   * Shows the opposing side of the same fight, found by the id in the global values.
   */
  private showFoes() {
    TipsLiLianBoss.getMe().open({ pvpID: GlobalID.getVal(GameValue.beautyFight), hide: true });
  }

  Challenge() {
    this.send2svr('2.165', { optype: CompanionAct.FREE_THEM });
  }
}
