/** Recommended line-ups. A page of the training ground, also used by the hero list and events. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { fillColumn } from '../helper/foldColumn';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';

/** Type of general line-ups. */
const COMMON = 0;
const SHOWN = 22;

const PAGE = 3;

export class LayRecomHero extends MgrCmn<Views['zhenrongtuijian']> {
  /** Events have line-ups of their own. */
  private m_Type = COMMON;

  constructor() {
    super(view('zhenrongtuijian'));
  }

  override MgrInit() {
    RTNav.AddNav('tabStrong', PAGE, this, 'boxSub', GlobalRef.s_helper);
  }

  static GetMe(): LayRecomHero {
    return LayRecomHero.getMe();
  }

  OpenLay(type: number) {
    this.m_Type = type;
    this.TurnOn();
  }

  private get m_LbArr(): Row<'tuijianformation_cp'>[] {
    return CmnTable.GetLBList('tuijianformation_cp').filter(({ type }) => type === this.m_Type);
  }

  override BeforeTurnOn() {
    const { pPanel: area, vBox: column, listRecomm: pattern, imgNext: more } = this.uiView!;
    fillColumn({ area, column, pattern, more }, this.m_LbArr);
    this.RpcTo('SpeAnalyze', { event: SHOWN });
  }
  override Closed() {
    this.m_Type = COMMON;
  }
}
