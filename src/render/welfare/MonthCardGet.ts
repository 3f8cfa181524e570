/** Announces activated month cards and links to their first gifts. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { StageMgr } from '../StageMgr';
import { TipsCmn } from '../tips/TipsCmn';

const CARDS_PAGE = 2;
/** Bottom edge of the lowest card, height of a card, and gap between them, in pixels. */
const BOTTOM = 777;
const HEIGHT = 297;
const GAP = 20;

export class MonthCardGet extends TipsCmn<Views['monthCardGet'], readonly number[]> {
  override readonly goesFirst = true;

  constructor() {
    super(view('monthCardGet'));
  }

  /** Adds a card to the window, as a single payment may activate both. */
  add(card: number) {
    const shown = this.isOpen || this.isComing ? this.m_Data! : [];
    this.open([...shown, card]);
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { isMoment: true });
    lay.on('click', this, this.TurnOff, []);
  }

  override Draw() {
    const cards = this.m_Data!.map((id) => GetLB('hd_dayueka_cp_utf8').getDetail(id)!);
    const { listCard } = this.uiView!;
    listCard.height = cards.length * (HEIGHT + GAP) - GAP;
    listCard.y = BOTTOM - listCard.height;
    listCard.array = cards.map(({ id, name, getRew }) => ({
      ground: `ui/fuli/card${id}.png`,
      name,
      atOnce: `${getRew?.[0]?.value}`,
    }));
  }
  protected override taps(): Taps<'monthCardGet'> {
    return this.closingAfter({ btnQianWang: this.goThere });
  }
  private goThere() {
    GlobalRef.s_RechargeMgr.TurnOff();
    GlobalRef.s_FuLi_Sign.openID(CARDS_PAGE);
  }
}
