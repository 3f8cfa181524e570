/**
 * The player's prestige, and a window with all its levels. Rewards are claimed in
 * `MgrPrestigeMain`.
 */

import { classOf } from '#classes';
import type { Attr } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import { AttrDefine } from '#enmu/role';
import type { Takes } from '#frame/Notice';
import type { Messages, stDisplayInfo } from '#netData';
import { RedDotBinder } from '#render/base/RedDotBinder';
import { MgrCmn } from '#render/MgrCmn';
import { BindLSTip } from '#render/scrollHints';
import { TipMsg } from '#render/tips/TipMsg';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { GlobalRef } from '../../cmn/GlobalRef';
import { AttrUtils } from '../../entity/AttrUtils';
import { CardUtils } from '../../entity/CardUtils';
import { type PrestigeRow, prestigeAttrs, prestigeLevels } from '../../entity/prestige';

/** Setting: the level from which the leader's appearance can be changed. */
const LOOKS_FROM = 1095;

const RULES = 201109;
const IS_HIGHEST = 100528;

/** A level with its neighbours. */
export interface ShownLevel {
  /**
   * The first level has no `preTpl` and the last no `nextTpl`; `PresetigeCell` then counts the
   * missing cost as 0.
   */
  tpl: PrestigeRow;
  preTpl: PrestigeRow | undefined;
  nextTpl: PrestigeRow | undefined;
}

/**
 * `sync` takes over the server's values, then updates the red dots and, if open, the window. The
 * attributes depend on the claimed level, while the label and the progress bar show the reached
 * one.
 */
export class MgrPrestige extends MgrCmn<Views['shengwang']> {
  override readonly opensWith = FunctionID.FID_ShengWang;
  override leavesOthers = true;

  /**
   * All three values are 0 until the first `2.186` arrives.
   */
  Lev = 0;
  Val = 0;
  /** The highest level whose reward was claimed. */
  GotLev = 0;

  constructor() {
    super(view('shengwang'));
  }

  override MgrInit() {
    CardUtils.bindBounsAttrByID(this.GetAbiAttr, this);
    AttrUtils.bindFuncExt(AttrDefine.OBS_CARD, this.GetAbiFromDis, this);
  }
  protected override takes(): Takes {
    return {
      '2.186': this.sync,
      '2.187': ({ code }) => TipMsg.StrErr('2.187', code),
      UIE_MainPLev: this.ChkRD,
      UIE_ConInited: this.ChkRD,
    };
  }

  private sync({ level, val, ngotlevel }: Messages['2.186']) {
    this.Lev = level;
    this.Val = val;
    this.GotLev = ngotlevel;
    // Both calls read the fields, so they must come after the assignments.
    this.ChkRD();
    this.draw();
  }

  ChkRD() {
    // With level 5 reached and 3 claimed, two rewards are waiting and both dots light up; they go
    // out when the claimed level catches up.
    const isWaiting = this.Lev > this.GotLev;
    RedDotBinder.STip(this, RedEm.RedEm_ShengWang, isWaiting);
    RedDotBinder.STip(this, RedEm.RedEm_Lord, isWaiting);
  }

  // ---- attributes -------------------------------------------------------------------------------

  GetAbiAttr(): readonly Attr[] {
    // There are no attributes while the feature is still closed, whatever the level.
    return GlobalRef.s_FOpen.FunOK(this.opensWith) ? prestigeAttrs(this.GotLev) : [];
  }
  /**
   * For a card in another player's display info, whose level comes from there instead of from this
   * object. Missing info counts as level 0.
   */
  GetAbiFromDis(_hero: unknown, viewed?: { displayInfo?: stDisplayInfo | null }): readonly Attr[] {
    return prestigeAttrs(viewed?.displayInfo?.PrestigeLvl ?? 0);
  }

  /** The level that determines the current attributes. */
  get MaxObj(): PrestigeRow | undefined {
    // Relies on rows in ascending order. It must return the row itself, not a copy, since
    // `PresetigeCell` compares it by identity.
    return prestigeLevels().findLast(({ lev, showattr }) => showattr && lev <= this.Lev);
  }

  // ---- window -----------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listTask, lay.imgarr);
  }
  override Opened() {
    this.draw();
    // Level 5 scrolls to index 3; levels 0 and 1 would give a negative index and stay at the top.
    this.uiView!.listTask.scrollTo(Math.max(0, this.Lev - 2));
  }

  private draw() {
    // `sync` also calls this while the window is closed.
    if (!this.isOpen) return;
    const { lablev, btngo, listTask } = this.uiView!;
    lablev.text = `${this.Lev}`;
    btngo.visible = this.Lev >= GlobalID.getVal(LOOKS_FROM);
    this.drawProgress();
    listTask.array = prestigeLevels().map(
      (tpl, at, all): ShownLevel => ({ tpl, preTpl: all[at - 1], nextTpl: all[at + 1] }),
    );
  }

  /**
   * Costs are totals, so progress is counted from the current level's cost. If that is 100, the
   * next 250 and the player has 160, the label reads 60/150 and the bar is at 0.4. At level 0 no
   * row needs to match, and the count then starts from 0.
   */
  private drawProgress() {
    const { labpro, proNext } = this.uiView!;
    const rows = prestigeLevels();
    const next = rows.find(({ lev }) => lev > this.Lev);
    const start = rows.find(({ lev }) => lev === this.Lev)?.cost ?? 0;
    const [have, need] = [this.Val - start, (next?.cost ?? 0) - start];
    labpro.text = next ? `${have}/${need}` : LT(IS_HIGHEST);
    // The bar stops at full even if the value exceeds the next cost, though the label still shows
    // the real numbers. Without a next level it is full as well.
    proNext.value = next ? Math.min(1, have / need) : 1;
  }

  protected override taps(): Taps<'shengwang'> {
    return {
      btnrule: () => classOf('PanelIntro').getMe().showDesc(RULES),
      btngo: () => {
        // Closes this window before the one for appearances opens.
        this.TurnOff();
        GlobalRef.s_changerole.TurnOn();
      },
    };
  }
}
