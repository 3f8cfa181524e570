/**
 * The multiplayer boss, whose rewards depend on the damage ranking. Reached from the page of the
 * world bosses.
 */

import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { BossForAll } from '#logic/entity/bosses';
import type { Row } from '#logic/tables/CmnTable';
import { BossAgainstAll } from './BossAgainstAll';

export class MgrBossDuoRen extends BossAgainstAll {
  readonly bossType = BossForAll.MANY;
  override readonly opensWith = FunctionID.FID_MBoss;
  protected readonly rules = 260621;
  protected readonly dot = RedEm.RedEm_BOSS_MUL;

  /**
   * Seconds that the base class adds to the last attack's time; until then the fight button is
   * disabled and counts down. The base value of 0 would mean no pause.
   */
  protected override get cooldown() {
    return GlobalID.getVal(GlobalID.EGF_DUORENBOSS_CHALLENGE_CD);
  }
  protected get field() {
    return GlobalRef.s_MBossField;
  }
  /**
   * A row without condi admits players of any level; otherwise needLevel itself is already enough.
   */
  protected canFight({ condi, needLevel }: Row<'bossinfo_cp_utf8'>): boolean {
    return !condi || GlobalData.MyLev() >= needLevel;
  }

  /**
   * The base call wires up the boss list. The shared layout's btnMany leads to the multiplayer
   * boss, so it is pointless here.
   */
  override InitLay() {
    super.InitLay();
    this.uiView!.btnMany.visible = false;
  }
}
