/** Tells that a month card has become active, and leads to its first gift. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { StageMgr } from '../StageMgr';
import { TipsCmn } from '../tips/TipsCmn';

const CARDS_PAGE = 2;

export class MonthCardGet extends TipsCmn<Views['monthCardGet'], number> {
  constructor() {
    super(view('monthCardGet'));
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { noShield: true });
    lay.on('click', this, this.TurnOff, []);
  }

  override Draw() {
    const card = GetLB('hd_dayueka_cp_utf8').getDetail(this.m_Data!)!;
    const { imgCard, labCard, labAtOnce } = this.uiView!;
    imgCard.skin = `ui/fuli/card${card.id}.png`;
    labCard.text = card.name;
    labAtOnce.text = `${card.getRew?.[0]?.value}`;
  }
  protected override taps(): Taps<'monthCardGet'> {
    return this.closingAfter({ btnQianWang: this.goThere });
  }
  private goThere() {
    GlobalRef.s_RechargeMgr.TurnOff();
    GlobalRef.s_FuLi_Sign.openID(CARDS_PAGE);
  }
}
