/** The page for the lords' skills: six for each lord, which are learned in order. */

import { classOf } from '#classes';
import { type Box, handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityLeadrole } from '#logic/entity/EntityLeadrole';
import { EntityLeadroleMgr } from '#logic/entity/EntityLeadroleMgr';
import { lineUps } from '#logic/entity/LineUps';
import { isAwake, LORDS, skillsOf } from '#logic/entity/lords';
import { resPath } from '#logic/loader/resTypes';
import type { pbQuerySuperWeaponRet } from '#netData';
import { CommonColor } from '#utils/CommonColor';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { MgrCmn } from '../../MgrCmn';
import { RTNav } from '../../runtime/runtime/RTNav';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { LordFigure } from './LordFigure';
import { canLearn, canLearnAny, knows } from './lordWork';

/**
 * Draws one lord's skills as cells joined by lines and marks what can be learned. `Opened` and
 * `choose` pass a lord to `DrawUI`, which keeps him in `lord` for later redraws and for the
 * requests. Bag updates, and `MgrLord` when it receives lords, come in through `lordsChanged`.
 * `wasSeen` turns off the dots inside the page as well as those outside, from the first closing
 * until the next login.
 */
const PAGE = 1;
/**
 * Goes into `opttype` of '3.52', where `TipLordSkill` sends 1 to learn and 3 to select.
 */
const RESET = 2;
const Text = { rules: 100120, asleep: 100147, reset: 101997 };

export class MgrLordSkill extends MgrCmn<Views['keji7']> {
  override readonly opensWith = FunctionID.FID_Lord;
  /**
   * Set by `DrawUI` and emptied by `Closed`, so `RelicFrameManager` falls back to the lord of the
   * other page when this one is closed.
   */
  private lord: EntityLeadrole | undefined;
  private readonly figure = new LordFigure();
  /** Whether the player has opened the page, which ends the red dots. */
  private wasSeen = false;

  constructor() {
    super(view('keji7'));
  }

  override MgrInit() {
    RTNav.AddNav('tabRelicSys', PAGE, this, 'boxContent', GlobalRef.s_LordFrame);
  }

  protected override takes(): Takes {
    return {
      '3.53': this.taught,
      itemCmdUpdateBagItem: this.lordsChanged,
      GoResetLogin: () => {
        this.wasSeen = false;
      },
    };
  }
  /**
   * The tip closes after a failure too. Nothing is redrawn here; that is left to `lordsChanged`.
   */
  private taught({ code }: pbQuerySuperWeaponRet) {
    TipMsg.StrErr('3.53', code);
    const tip = classOf('TipLordSkill').getMe();
    if (tip.isOpen) tip.TurnOff();
  }
  lordsChanged() {
    this.ChkRD();
    if (this.isOpen) this.DrawUI();
  }

  GetOpLord(): EntityLeadrole | undefined {
    return this.lord;
  }

  // ---- opening and closing ----------------------------------------------------------------------

  override InitLay() {
    this.uiView!.boxLord.addChild(this.figure);
    this.uiView!.tabRelicSkill.selectHandler = handler(this, this.choose);
  }

  /**
   * Starts with the lord in the main line-up, or the first one awake. If all are asleep, shows the
   * first.
   */
  override Opened() {
    // `||` also skips a 0 in the line-up, and an empty `awake` list gives undefined, which leads
    // to the first lord.
    const id = lineUps.of(0).lord || EntityLeadroleMgr.getMe().awake[0] || LORDS[0]!;
    this.DrawUI(EntityLeadroleMgr.getMe().getData(id));
  }

  override Closed() {
    this.lord = undefined;
    // Set on closing, so the dots stay visible during the first visit. It has to come before
    // `ChkRD`, which reads it.
    this.wasSeen = true;
    this.ChkRD();
  }

  private choose(index: number) {
    const lord = EntityLeadroleMgr.getMe().getData(LORDS[index]!);
    if (lord.index === this.lord?.index) return;
    if (isAwake(lord)) return this.DrawUI(lord);
    TipMsg.messageLocal(Text.asleep);
    // The tab has already moved to the sleeping lord, so it is put back to the one still drawn. A
    // `choose` for that lord ends at the first check.
    this.uiView!.tabRelicSkill.selectedIndex = LORDS.indexOf(this.lord!.index);
  }

  // ---- drawing ----------------------------------------------------------------------------------

  DrawUI(lord = this.lord ?? GlobalRef.s_Lord.CurrRelic) {
    const lay = this.uiView;
    if (!lay) return;
    // After a change, the store has a new object for the same lord.
    this.lord = EntityLeadroleMgr.getMe().getData(lord.index);
    const { name = '', desc = '' } = lord.tblChar ?? {};
    // `lord` is set before the tab, so a `choose` during this assignment finds the same lord and
    // returns.
    lay.tabRelicSkill.selectedIndex = LORDS.indexOf(lord.index);
    lay.imgAdptBg.skin = resPath('uiBgs', `lord_home_${lord.index}.jpg`);
    if (lord.tblChar) this.figure.show(lord.tblChar, lord);
    lay.labname.text = name;
    lay.labGradeName.text = desc;
    lay.resettechpoint.visible = this.lord.AllSkill.length > 1;
    this.drawSkills(this.lord);
    this.refreshArrow();
  }

  private drawSkills(lord: EntityLeadrole) {
    const { icons } = this.uiView!;
    skillsOf(lord.index).forEach((data, i) => {
      const isact = knows(lord, data.skillid, data.skilllev);
      const canBe = canLearn(lord, data);
      // A skill without a predecessor is open from the start; others need theirs at the required
      // level.
      const isNext = !data.beforeskill || knows(lord, data.beforeskill, data.beforeskilllev);
      // The place in `skillsOf` picks the cell by name, so each skill needs a `skill` child with
      // its number. A `line` child may be missing.
      const cell = icons.getChildByName<Box>(`skill${i}`)!;
      cell.dataSource = { data, ins: lord, isact, isNext, tip: canBe && !this.wasSeen };
      const chain = icons.getChildByName(`line${i}`);
      // If the first two skills of a single chain are known, their lines have alpha 1, the third
      // has 0.7 and the later ones 0.25.
      if (chain) chain.alpha = isact ? 1 : isNext ? 0.7 : 0.25;
    });
  }

  private refreshArrow() {
    const lay = this.uiView!;
    const tips = [lay.imgTip0, lay.imgTip1, lay.imgTip2, lay.imgTip3];
    // The tips follow the order of `LORDS`, so `imgTip0` belongs to the first lord.
    tips.forEach((tip, at) => {
      tip.visible = !this.wasSeen && canLearnAny(EntityLeadroleMgr.getMe().getData(LORDS[at]!));
    });
  }

  /**
   * `MgrLord.ChkRD` ends by calling this method, so a call back from here would never end.
   */
  ChkRD() {
    const hasWork = !this.wasSeen && EntityLeadroleMgr.getMe().all.some(canLearnAny);
    for (const dot of [RedEm.RedEm_XQ6, RedEm.RedEm_ChaoWu, RedEm.RedEm_Kapai]) {
      RedDotBinder.STip(this, dot, hasWork);
    }
  }

  // ---- requests ---------------------------------------------------------------------------------

  protected override taps(): Taps<'keji7'> {
    return {
      btnTip: () => PanelIntro.getMe().showDesc(Text.rules),
      resettechpoint: this.confirmReset,
      btnSum: () => {
        if (isAwake(this.lord)) classOf('LayCastOrder').getMe().open(this.lord!);
        else TipMsg.messageLocal(Text.asleep);
      },
    };
  }

  /**
   * Only asks; the request is sent by `reset` when the box runs its handler.
   */
  private confirmReset() {
    const desc = cStr(LT(Text.reset), CommonColor.CC_Brown_L1, 26);
    classOf('CostMessageBox')
      .getMe()
      .open({ desc, fun: handler(this, this.reset) });
  }
  private reset() {
    this.send2svr('3.52', { opttype: RESET, lordindex: this.lord!.index });
  }
}
