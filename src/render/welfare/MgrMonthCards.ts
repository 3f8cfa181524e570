/** The two month cards. Each is activated by a sum of recharges, and then has a daily gift. */

import { handler } from '#engine';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { canTake, dailyCards, isActive, isTaken, MONTH_CARDS } from '#logic/entity/dailyCards';
import { recharge } from '#logic/entity/recharge';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { type ListRow, type Taps, type Views, view } from '#views';
import { PanelIntro } from '../tips/PanelIntro';
import { MonthCardGet } from './MonthCardGet';
import { WelfarePage } from './WelfarePage';

/**
 * Draws a row for each month card from its table entry and its entry in dailyCards. An inactive
 * card shows the progress of recharges and a button to the recharge window; an active one shows
 * the days left and a button for the daily gift. Claims go out by card type, and the page
 * refreshes when the cards or the recharges change. A result that reports an activation is passed
 * on to a separate window.
 */
const DONE = 0;
/** Ingots per unit of money. */
const PER_UNIT = 10;
const RULES = 270001;
const DAYS = 100327;

export class MgrMonthCards extends WelfarePage<Views['yueka1']> {
  constructor() {
    super(view('yueka1'), 'moncard');
  }

  protected override takes(): Takes {
    return { ...super.takes(), '13.55': this.refresh, Spe_ChongZhiGengxin: this.refresh };
  }
  protected override results(): Results {
    return {
      '13.56': this.activated,
    };
  }
  private activated({ dwRet, operItems }: OperResult) {
    // Other result codes are ignored here. The first item of the result is passed on as a number.
    if (dwRet === DONE) MonthCardGet.getMe().add(Number(operItems[0]));
  }

  /** Whether one of the cards is active. */
  get ActedMonthCard(): boolean {
    return dailyCards.hasMonthCard;
  }
  override get takesMoney(): boolean {
    return !this.ActedMonthCard;
  }
  hasGift(): boolean {
    // One claimable card is enough for the dot, whereas takesMoney depends on a card being active,
    // even if its gift is already taken.
    return MONTH_CARDS.some((type) => canTake(dailyCards.of(type)));
  }

  protected draw() {
    // Each type in MONTH_CARDS must have a row in the table, as a missing one would fail when its
    // fields are read.
    const rows = MONTH_CARDS.map((type) => GetLB('hd_dayueka_cp_utf8').getDetail(type)!);
    this.uiView!.listCard.array = rows.map((row) => this.shown(row));
  }
  private shown(row: Row<'hd_dayueka_cp_utf8'>): ListRow<'yueka1', 'listCard'> {
    const { id, name, money, days, dailyRew, getRew } = row;
    const card = dailyCards.of(id);
    const isOn = isActive(card);
    // Once the server has an entry for the card, its own count is used; before that, the player's
    // total recharges stand in. Rounding down keeps the progress from looking complete too early:
    // 255 ingots are shown as 25, not 26.
    const paid = Math.floor((card ? card.rechargeyb : recharge.Total) / PER_UNIT);
    // A card of 30 days with prizegotdayindex at 4 shows 26 left. The text is used only while the
    // card is active.
    const left = `${LT(100563)}${days - (card?.prizegotdayindex ?? 0)}${LT(DAYS)}`;
    const total = card?.cumudays ? `${LT(200756)}${card.cumudays}${LT(DAYS)}` : '';
    return {
      ground: `ui/fuli/card${id}.png`,
      name,
      labcnt: `x${dailyRew?.[0]?.value}`,
      atOnce: `${getRew?.[0]?.value}`,
      prog: { text: isOn ? left : `${LT(101535)}${paid}/${money}`, color: INKS[id] },
      get: {
        visible: isOn,
        disabled: isTaken(card),
        label: LT(isTaken(card) ? 100254 : 100255),
        clickHandler: handler(this, this.take, [row]),
      },
      done: { visible: !isOn, clickHandler: handler(this, this.QueryBuy) },
      desc: { text: total, visible: !isOn },
      tip: { visible: canTake(card) },
    };
  }

  protected override taps(): Taps<'yueka1'> {
    return { btnTip: () => PanelIntro.getMe().showDesc(RULES) };
  }
  private take({ id }: Row<'hd_dayueka_cp_utf8'>) {
    this.send2svr('13.54', { cardtype: id });
  }
  private QueryBuy() {
    GlobalRef.s_RechargeMgr.openTag('bR');
  }
}

/** Text colours on the silver and on the golden card. */
const INKS: Record<number, string> = { 1: '#494949', 2: '#774f07' };
