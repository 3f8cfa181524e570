/** The field of the campaign. */

import { classOf } from '#classes';
import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import type { pbQueryFightResultRet } from '#netData';
import { LT } from '#utils/StrUtils';
import type { MgrCmn } from '../MgrCmn';
import { TipMsg } from '../tips/TipMsg';
import { FProcMgr } from './FProcMgr';
import type { Instance } from './MgrFightRec';

const HAS_WON = 101223;

export class FightLay extends FProcMgr {
  private _prevFight = false;

  override MgrInit() {
    this.register(InsMapType.IMT_ZhengZhan);
  }
  protected register(type: number) {
    GlobalRef.s_HandleFight.RegFRLay(type, this);
    GlobalRef.s_HandleFight.RegHandler(type, this, this.FightRet);
  }

  protected override endScreen(hasWon: boolean): MgrCmn {
    return hasWon ? classOf('LayFightZhengZhan').getMe() : super.endScreen(false);
  }

  /** Of a friendly fight there is nothing to show but who has won. */
  override OnPlayFightEnd(wasOpen: boolean) {
    const winner = this.m_Info?.win ? this.GAttName() : this.GTarName();
    const isFriendly = this.m_InsLB?.mapActType === InsMapType.IMT_QieCuo;
    super.OnPlayFightEnd(wasOpen);
    if (wasOpen && isFriendly) TipMsg.message(winner + LT(HAS_WON));
  }

  /** What the fight has brought is shown; resources come first. */
  override FightRet(result: pbQueryFightResultRet, { id }: Instance) {
    const { thecode, win, res, items, expdetail } = result;
    if (thecode) return;
    if (!win) return classOf('LayFightFail').getMe().OpenLay(InsMapType.IMT_ZhengZhan, id);
    if (!expdetail) {
      this.CloseRelativeLay(true);
      this.prevFight = true;
      return;
    }
    const { oldlevel, oldexp, addexp } = expdetail;
    const rewards = [...res, ...items].map((one) => ItemUtils.GetItemData(itemOf(one)));
    const screen = classOf('LayFightZhengZhan').getMe();
    screen.showInfo(oldlevel, Number(oldexp), Number(addexp), rewards, id);
  }

  /** A fight was won of which there was nothing to show. */
  get prevFight(): boolean {
    return this._prevFight;
  }
  set prevFight(isSo: boolean) {
    if (isSo === this._prevFight) return;
    if (this._prevFight) GlobalRef.s_FunEntry.Turn2Combat();
    this._prevFight = isSo;
  }
}

export const itemOf = ({ itemid, itemcount }: { itemid: number; itemcount: number }) =>
  new EntityItem(itemid, itemcount);
