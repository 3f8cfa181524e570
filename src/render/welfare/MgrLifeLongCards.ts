/** The lifetime card, bought once, with a daily gift. */

import { storage } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import {
  LIFELONG_CARD as CARD,
  canTake,
  dailyCards,
  isActive,
  isTaken,
} from '#logic/entity/dailyCards';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import { EconomySrv } from '#utils/EconomySrv';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { showInMiddle } from '../runtime/showInMiddle';
import { WelfarePage } from './WelfarePage';

/**
 * Offers a single card that moves from not bought to active, and each day from claimable to taken.
 * One button serves both steps: it claims the daily gift if there is one, and otherwise starts the
 * purchase while the card is inactive. The card's state lives in dailyCards, so the page keeps
 * none and just refreshes on the server's message.
 */
const GOODS = 4401;

export class MgrLifeLongCards extends WelfarePage<Views['zhongshenka']> {
  constructor() {
    super(view('zhongshenka'), 'lifelong');
  }

  protected override takes(): Takes {
    return { ...super.takes(), '13.55': this.refresh };
  }
  private get card() {
    return dailyCards.of(CARD);
  }
  /**
   * Contains the player's id, so that characters sharing a device each have their own mark.
   */
  private get key(): string {
    return `${GlobalData.data.Only64ID}lifeLongCard`;
  }
  override get takesMoney(): boolean {
    return !isActive(this.card);
  }
  /** A new card sets the dot until its page has been opened once. */
  hasGift(): boolean {
    return !!this.card && !storage.getItem(this.key);
  }
  override Opened() {
    // From here on hasGift returns false, so the mark is set before the base class opens the page.
    storage.setItem(this.key, '1');
    super.Opened();
  }

  protected draw() {
    const { listRwd, listRwd1, labDay, btnGet } = this.uiView!;
    const { getRew = [], dailyRew = [], money } = this.row;
    showInMiddle(listRwd, thingsOf(getRew));
    showInMiddle(listRwd1, thingsOf(dailyRew));
    labDay.text = this.dayText();
    btnGet.label = isActive(this.card) ? LT(100308) : `${money}${LT(100258)}`;
    btnGet.disabled = isTaken(this.card);
  }
  private dayText(): string {
    const days = this.card?.cumudays;
    // Empty without a card, at zero days and once today's gift is taken. Otherwise, with cumudays
    // at 4, an active card shows 5, counting the gift still to be claimed, and an inactive one
    // shows 4.
    if (!days || isTaken(this.card)) return '';
    return isActive(this.card) ? LT(200757, [days + 1]) : LT(200902, [days]);
  }

  private get row() {
    return GetLB('hd_dayueka_cp_utf8').getDetail(CARD)!;
  }

  protected override taps(): Taps<'zhongshenka'> {
    return { btnGet: this.takeOrBuy };
  }
  private takeOrBuy() {
    const goods = GetLB('recharge_cp').getDetail(GOODS)!;
    // Claiming is tried first. An active card whose gift is already taken matches neither branch,
    // so the tap does nothing.
    if (canTake(this.card)) this.send2svr('13.54', { cardtype: CARD });
    else if (!isActive(this.card)) EconomySrv.gotoPrepay(goods, `${goods.actID}`);
  }
}
