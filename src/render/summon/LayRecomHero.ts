/** Partners who go well together: a page of the training ground, which the hero list and events open, too. */

import { CmnTable, type Row } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { fillColumn } from '../helper/foldColumn';
import { HelperPage } from '../helper/HelperPage';

/** Line-ups for everybody. */
const COMMON = 0;
const SHOWN = 22;

export class LayRecomHero extends HelperPage<Views['zhenrongtuijian']> {
  protected readonly page = 3;
  /** An event has line-ups of its own. */
  private m_Type = COMMON;

  constructor() {
    super(view('zhenrongtuijian'), 'zhenrongtuijian');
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
