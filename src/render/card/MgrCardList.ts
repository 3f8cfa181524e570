/**
 * The hero screen: a frame for the pages of heroes and codex, with buttons to the lords and the
 * hall of glory.
 */

import { mainTimer } from '#engine';
import type { Attr } from '#enmu/AttrKind';
import { ESoundNames } from '#enmu/ESoundNames';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { AttrDefine } from '#enmu/role';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { AttrUtils } from '#logic/entity/AttrUtils';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { pbDisPlayFormationSingle } from '#netData';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { free } from '../free';
import { MgrCmn } from '../MgrCmn';

const HEROES = 0;
/** The character shown on this screen. */
const HOSTESS = 190250;
const HOSTESS_HEIGHT = 180;

export class MgrCardList extends MgrCmn<Views['kapai']> {
  constructor() {
    super(view('kapai'));
  }

  get View() {
    return this.uiView;
  }

  protected override takes(): Takes {
    return {
      UIE_URes: this.updateDots,
      itemCmdUpdateBagItem: this.updateDots,
      equipBagRefresh: this.updateDots,
    };
  }
  /** New goods may allow upgrades, so update the red dots. */
  private updateDots() {
    const heroes = GlobalRef.s_CardBagMgr;
    mainTimer.callLater(heroes, heroes.ChkCardRD, [true]);
  }

  // ---- frame ------------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    RedDotBinder.DBind(lay.imgTipCard, RedEm.RedEm_KapaiBag);
    RedDotBinder.DBind(lay.imgTipLibra, RedEm.RedEm_KapaiLibra);
    RedDotBinder.DBind(lay.imgTipSuper, RedEm.RedEm_ChaoWu);
    RedDotBinder.DBind(lay.imgTipFS, RedEm.RedEm_Fengshen);
    lay.Model.addChild(FeatureUtils.getFigure(HOSTESS, HOSTESS_HEIGHT));
  }

  override drawLocks() {
    const { BtnSuper, btnHonour } = this.uiView!;
    for (const [button, feature] of [
      [BtnSuper, FunctionID.FID_Lord],
      [btnHonour, FunctionID.FID_FengShen],
    ] as const) {
      button.getChildByName('lock')!.visible = !GlobalRef.s_FOpen.FunOK(feature);
    }
  }

  override Opened() {
    this.uiView!.visible = true;
    this.uiView!.tabCardFunc.showLast();
  }

  protected override taps(): Taps<'kapai'> {
    return free({
      BtnSuper: () => {
        GlobalRef.s_Lord.TurnOn();
        this.uiView!.tabCardFunc.selectedIndex = HEROES;
      },
      btnHonour: () => {
        this.uiView!.tabCardFunc.selectedIndex = HEROES;
        GlobalRef.s_fengshen.TurnOn();
      },
    });
  }

  // ---- interface for other features -------------------------------------------------------------

  /** A hero's base attributes, without equipment and other bonuses. */
  GetCardBaseAttr(id: number): Attr[] {
    return AttrUtils.getBaseAttr(AttrDefine.CARD, id);
  }

  /** The same for a hero as other players see him. */
  GetCardBaseAttrByDisplay(shown: pbDisPlayFormationSingle): Attr[] {
    return AttrUtils.getBaseAttr(AttrDefine.OBS_CARD, shown);
  }

  /** Plays the sound when a hero has gained levels (0) or a grade (1). */
  OnHeroGrade(_result: unknown, kind: number) {
    if (kind === 0 || kind === 1) GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_UPLEV);
  }
}
