/**
 * Window of all passes, with a tab for each that is running. Permanent passes share a page,
 * `StandingPass`. The others register their tabs themselves.
 */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { Pass, skinPasses } from '#enmu/Pass';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { passes } from '#logic/entity/passes';
import { opensWith } from '#logic/entity/passTerms';
import type { stQueryBuyWarhornVal } from '#netData';
import { type Views, view } from '#views';
import { TAB } from '../activity/ManagerActFrame';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { TipMsg } from '../tips/TipMsg';
import { StandingPass } from './StandingPass';

/** Permanent passes in the order of their tabs, with their dots. */
const standing: readonly (readonly [pass: number, dot: number])[] = [
  [Pass.DAILY, RedEm.RedEm_JLT1],
  [Pass.WAR, RedEm.RedEm_JLT2],
  [Pass.RANKED, RedEm.RedEm_R5],
  [Pass.ORNAMENTS, RedEm.RedEm_R42],
  [Pass.ARENA, RedEm.RedEm_ZLJJ],
  [Pass.LADDER, RedEm.RedEm_ZLTT],
  [Pass.RAIDS, RedEm.RedEm_ZLDB],
  [Pass.ESCORT, RedEm.RedEm_ZLJX],
];
/** Tabs of the other pages, with the currently displayed pass and its dot. */
const others: Readonly<Record<string, { pass(): number | undefined; dot: number }>> = {
  limited: { pass: () => running(Pass.LIMITED), dot: RedEm.RedEm_ZL_P1 },
  choice: { pass: () => running(Pass.CHOICE), dot: RedEm.RedEm_ZXRWD1 },
  heroes: { pass: () => passes.ofHeroes, dot: RedEm.RedEm_Zhanling12 },
  skins: { pass: () => running(...skinPasses), dot: RedEm.RedEm_Zhanling13 },
};
/**
 * Returns the first pass that has a record, or undefined, so the order of the arguments decides.
 * The functions in `others` call it later, which is why it can be declared below them.
 */
const running = (...all: readonly number[]) => all.find((pass) => passes.record(pass));
/**
 * The nRet of message 13.61 that means success. Any other value is shown as an error.
 */
const POINTS_BOUGHT = 4;

const isOpen = (feature: number) => GlobalRef.s_FOpen.FunOK(feature);
const canEarn = (pass: number) => isOpen(opensWith(pass));
/**
 * A reward doesn't count while the feature that the pass depends on is closed.
 */
const hasReward = (pass: number) => canEarn(pass) && passes.ready(pass).length > 0;
type Dot = [dot: number, isOn: boolean];

/**
 * Pages add themselves to tabReward under a tag, drawLocks shows the tabs whose pass is in
 * `shown`, and ChkRD computes the dots. PassBoard also reads `shown` to claim the rewards of
 * several passes together.
 */
export class MgrNowmalZL extends MgrCmn<Views['zhanling']> {
  override readonly opensWith = FunctionID.FID_ZhanLing;
  constructor() {
    super(view('zhanling'));
  }

  override MgrInit() {
    const page = StandingPass.getMe();
    // The tag is the pass number as text, which choose and drawLocks convert back. Pages of other
    // passes use the keys of `others` as tags.
    for (const [pass] of standing) {
      RTNav.AddNav('tabReward', `${pass}`, page, 'boxContent', this);
    }
  }
  /**
   * Messages that can change which tabs exist go to refresh, which also updates the dots. The rest
   * affect just the dots.
   */
  protected override takes(): Takes {
    return {
      '13.39': this.refresh,
      '13.40': this.ChkRD,
      '13.61': this.pointsBought,
      '13.63': this.ChkRD,
      '13.64': this.ChkRD,
      '28.29': this.ChkRD,
      UIE_URes: this.ChkRD,
      UIE_ConInited: this.refresh,
      UIE_PLevChanged: this.refresh,
    };
  }

  override InitLay() {
    const lay = this.uiView!;
    lay.tabReward.selectHandler = handler(this, this.choose);
    // Paired with `standing` by index, so both must keep the same order: markers[2], imgTipking,
    // gets the dot of Pass.RANKED. A new permanent pass needs a marker at the same position.
    const markers = [
      ...[lay.imgTipDaily, lay.imgTipWar, lay.imgTipking, lay.imgTipLinShi],
      ...[lay.imgtipjingji, lay.imgtiptianti, lay.imgtipduobao, lay.imgtipjunxu],
    ];
    for (const [at, [, dot]] of standing.entries()) RedDotBinder.DBind(markers[at]!, dot);
    RedDotBinder.DBind(lay.imgTipLimit, others.limited!.dot);
    RedDotBinder.DBind(lay.imgTipLs, others.choice!.dot);
    RedDotBinder.DBind(lay.imgTipHero, others.heroes!.dot);
    RedDotBinder.DBind(lay.imgTipSkin, others.skins!.dot);
  }
  /** Passes that currently have a tab. */
  get shown(): number[] {
    const all = [
      ...standing.map(([pass]) => running(pass)),
      ...Object.values(others).map(({ pass }) => pass()),
    ];
    // Drops passes that aren't running and those whose feature is closed, so the result holds no
    // undefined.
    return all.filter((pass) => !!pass && canEarn(pass)) as number[];
  }
  override drawLocks() {
    const { tabReward } = this.uiView!;
    const { shown } = this;
    for (const item of tabReward.items) {
      const tag = String(item.tag);
      // A tag such as 'limited' is looked up in `others`, and a numeric one is the pass itself. If
      // the named pass isn't running, Number('limited') gives NaN, which is never in `shown`, so
      // the tab is hidden.
      item.visible = shown.includes(others[tag]?.pass() ?? Number(tag));
    }
    tabReward.refreshLabel();
    // Counted after the loop has set the visibility, so three visible tabs give a width of 3 *
    // TAB.
    tabReward.width = TAB * tabReward.items.filter(({ visible }) => visible).length;
  }
  override Opened() {
    this.uiView!.tabReward.showLast();
  }

  private choose(at: number) {
    // Permanent passes share one page, so switching between their tabs must also tell it which
    // pass to show. Named tags become NaN, as does a missing item, and are skipped because their
    // pages know their own pass.
    const pass = Number(this.uiView!.tabReward.items[at]?.tag);
    if (pass) StandingPass.getMe().showPass(pass);
  }

  private pointsBought({ nRet }: stQueryBuyWarhornVal) {
    if (nRet !== POINTS_BOUGHT) TipMsg.StrErr('13.61', nRet);
  }
  /**
   * The dots are updated even while the window is closed, whereas the tabs exist just in the open
   * view.
   */
  private refresh() {
    if (this.isOpen) this.drawLocks();
    this.ChkRD();
  }

  // ---- dots -------------------------------------------------------------------------------------

  ChkRD() {
    // Until the expedition is unlocked, only the first permanent pass sets a dot.
    const count = isOpen(FunctionID.FID_YuanZheng) ? standing.length : 1;
    // While the expedition is locked, this holds just Pass.DAILY. The other permanent passes stay
    // in `dots` below with false, so that a dot set earlier is turned off.
    const shown = standing.slice(0, count).map(([pass]) => pass);
    const dots = [
      ...standing.map(([pass, dot]): Dot => [dot, shown.includes(pass) && hasReward(pass)]),
      ...Object.values(others).map(({ pass, dot }): Dot => {
        // Hides the function of the same name within this callback. Unlike permanent passes, these
        // also light their dot for passes.hasTask.
        const running = pass();
        return [dot, !!running && (passes.hasTask(running) || hasReward(running))];
      }),
    ];
    for (const [dot, isOn] of dots) RedDotBinder.STip(this, dot, isOn);
    // The common dot is on if at least one of the dots above is.
    RedDotBinder.STip(
      this,
      RedEm.RedEm_JL1,
      dots.some(([, isOn]) => isOn),
    );
  }
}
