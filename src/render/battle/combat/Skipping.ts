/** Determines whether a fight can be skipped, and why not. */

import { GlobalID } from '#enmu/GlobalID';
import { InsMapType } from '#enmu/InsMapType';
import { SrvSaveDefine } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { standings } from '#logic/entity/standings';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import type { Views } from '#views';
import { EffUtils } from '../../eff/EffUtils';
import { TipMsg } from '../../tips/TipMsg';
import { CurrentMap } from '../CurrentMap';

const HINT = '11001';
/**
 * Ids of global values: arena fights can be skipped from this level, or after this many fights in a
 * season.
 */
const ARENA_LEVEL = 592;
const ARENA_FIGHTS = 591;

const { IMT_ZhengZhan: CAMPAIGN, IMT_Jingji: ARENA, IMT_WuJing: ENDLESS } = InsMapType;

/** The reason why arena fights can't be skipped yet; empty if they can. */
export function arenaRefusal(): string {
  const [level, fights] = [GlobalID.getVal(ARENA_LEVEL), GlobalID.getVal(ARENA_FIGHTS)];
  const isReady = GlobalData.MyLev() >= level || standings.arena.fights >= fights;
  return isReady ? '' : level + LT(100401) + fights + LT(100402);
}

const ruleOf = (type: number) => GetLB('skipfight_cp').find(type);

export class Skipping {
  /** Whether the fight's record allows skipping. */
  isAllowed = false;

  constructor(private readonly view: () => Views['zhandou3'] | undefined) {}

  draw() {
    const view = this.view();
    if (!view) return;
    const type = CurrentMap.me.mapActID;
    const rule = ruleOf(type);
    const isOffered = this.isAllowed || type === ARENA || !!rule?.priv;
    view.btnSkip.visible = canPay() && isOffered;
    view.btnBack.visible = type === ENDLESS;
    view.btnClose.visible = type !== ENDLESS;
    view.skipAniBox.destroyChildren();
    const canSkip = rule && type === CAMPAIGN && GlobalData.MyLev() >= (rule.cretLev || 0);
    if (
      !view.btnSkip.visible ||
      !canSkip ||
      GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.Skip_Fight_Ani)
    )
      return;
    GlobalRef.s_SomeMgr.SaveSvrVar(SrvSaveDefine.Skip_Fight_Ani, 1);
    EffUtils.playSkEffect(view.skipAniBox, HINT, 'texiao', true).scale(0.84);
  }

  /** Shows the skip button that long fights offer late. */
  showLate(isLate: boolean) {
    const view = this.view();
    if (view) view.btnskip1.visible = isLate && canPay() && !view.btnSkip.visible;
  }

  skip() {
    const field = GlobalRef.s_HandleFight.CurFightLay;
    const refusal = this.refusal(CurrentMap.me.mapActID);
    if (refusal) return TipMsg.message(refusal);
    // The next stage may start on the same map, where the view isn't redrawn.
    this.view()?.skipAniBox.destroyChildren();
    field?.CheckPlayEnd();
  }

  /** The reason why a fight can't be skipped; empty if it can. */
  refusal(type: number): string {
    const { s_HandleFight } = GlobalRef;
    const field = s_HandleFight.CurFightLay;
    if (field?.isReplay || field?.isVideo) return '';
    if (type === ARENA) {
      const refusal = arenaRefusal();
      if (refusal) return refusal;
    }
    const rule = ruleOf(type);
    if (!rule) return '';
    const lacksLevel = rule.cretLev > GlobalData.MyLev() ? LT(102186, [rule.cretLev]) : '';
    const lacksVip = rule.vipLev > GlobalData.VipLev ? LT(200869, [rule.vipLev]) : '';
    if (lacksLevel || lacksVip) return lacksLevel + lacksVip + LT(200870);
    return rule.cantSkipFail && s_HandleFight.todayFailed(type) ? LT(200906) : '';
  }
}

const canPay = () => PlatformInterface.getMe().canPay();
