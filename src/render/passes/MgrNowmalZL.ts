/**
 * The window of all passes. Its bar has a tab for each that runs. Those that always do share a page, `StandingPass`; the
 * others say themselves which tab is theirs.
 */

import { built } from '#classes';
import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { Pass, skinPasses } from '#enmu/Pass';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { passes } from '#logic/entity/passes';
import { isFreeLeft } from '#logic/entity/passTerms';
import type { stQueryBuyWarhornVal } from '#netData';
import { type Views, view } from '#views';
import { TAB } from '../activity/ManagerActFrame';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { TipMsg } from '../tips/TipMsg';
import { faces } from './faces';
import { StandingPass } from './StandingPass';

/** Those that always run, by rising number, with their dots. */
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
/** Tabs of the other pages, and whether there is something on them. */
const others: Readonly<Record<string, () => boolean>> = {
  limited: () => built(GlobalRef.s_LimitZL) && !!passes.record(Pass.LIMITED),
  choice: () => built(GlobalRef.s_ZL_Choose) && !!passes.record(Pass.CHOICE),
  heroes: () => built(GlobalRef.s_ZL_Card) && passes.ofHeroes !== undefined,
  skins: () => built(GlobalRef.s_ZL_Skin) && skinPasses.some((pass) => passes.record(pass)),
};
const POINTS_BOUGHT = 4;

const isOpen = (feature: number) => GlobalRef.s_FOpen.FunOK(feature);
const canEarn = (pass: number) => isOpen(faces[pass]!.needs ?? FunctionID.FID_ZhanLing);

export class MgrNowmalZL extends MgrCmn<Views['zhanling']> {
  constructor() {
    super(view('zhanling'));
  }

  override MgrInit() {
    const page = StandingPass.getMe();
    for (const [pass] of standing) {
      RTNav.AddNav('tabReward', `${pass}`, page, 'boxContent', this);
    }
  }
  protected override takes(): Takes {
    return {
      '13.39': this.refresh,
      '13.40': this.ChkRD,
      '13.61': this.pointsBought,
      UIE_URes: this.ChkRD,
      UIE_ConInited: this.refresh,
      UIE_PLevChanged: this.refresh,
    };
  }

  override CanOpen(): boolean {
    return GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_ZhanLing);
  }
  override InitLay() {
    const lay = this.uiView!;
    lay.tabReward.selectHandler = handler(this, this.choose);
    const markers = [
      ...[lay.imgTipDaily, lay.imgTipWar, lay.imgTipking, lay.imgTipLinShi],
      ...[lay.imgtipjingji, lay.imgtiptianti, lay.imgtipduobao, lay.imgtipjunxu],
    ];
    for (const [at, [, dot]] of standing.entries()) RedDotBinder.DBind(markers[at]!, dot);
    RedDotBinder.DBind(lay.imgTipLimit, RedEm.RedEm_ZL_P1);
    RedDotBinder.DBind(lay.imgTipLs, RedEm.RedEm_ZXRWD1);
  }
  override drawLocks() {
    const { tabReward } = this.uiView!;
    for (const item of tabReward.items) {
      const tag = String(item.tag);
      const isShown = others[tag] ?? (() => !!passes.record(Number(tag)) && canEarn(Number(tag)));
      item.visible = isShown();
    }
    tabReward.refreshLabel();
    tabReward.width = TAB * tabReward.items.filter(({ visible }) => visible).length;
  }
  override Opened() {
    this.uiView!.tabReward.showLast();
  }

  private choose(at: number) {
    const pass = Number(this.uiView!.tabReward.items[at]?.tag);
    if (pass) StandingPass.getMe().showPass(pass);
  }

  private pointsBought({ nRet }: stQueryBuyWarhornVal) {
    if (nRet !== POINTS_BOUGHT) TipMsg.StrErr('13.61', nRet);
  }
  private refresh() {
    if (this.isOpen) this.drawLocks();
    this.ChkRD();
  }

  // ---- dots ------------------------------------------------------------------------------------------

  ChkRD() {
    // Before the expedition only the first of them asks for a visit.
    const count = isOpen(FunctionID.FID_YuanZheng) ? standing.length : 1;
    const lit = standing.map(([pass], at) => at < count && this.hasGift(pass));
    for (const [at, [, dot]] of standing.entries()) RedDotBinder.STip(this, dot, lit[at]);
    const hasAny = lit.includes(true) || skinPasses.some((pass) => passes.ready(pass).length);
    RedDotBinder.STip(this, RedEm.RedEm_JL1, hasAny);
  }
  private hasGift(pass: number): boolean {
    if (!isOpen(FunctionID.FID_ZhanLing) || !canEarn(pass)) return false;
    const [first] = passes.ready(pass);
    const isPaidOnly = first && !isFreeLeft(first, passes.record(pass)!);
    const asksForSeason = pass === Pass.RANKED && isPaidOnly;
    return !!first && (!asksForSeason || isOpen(FunctionID.FID_Chaofan));
  }
}
