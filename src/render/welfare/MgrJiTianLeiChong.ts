/** Gifts for recharging on several days, on two tracks: for small sums and for larger ones. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { recharge } from '#logic/entity/recharge';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { pbAccuGiftCell, pbAccumulativeGiftInfo } from '#netData';
import { getBit } from '#utils/bits';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import type { Gift } from '../runtime/runtime/GiftRow';
import { firstToTake } from '../runtime/runtime/giftOrder';
import { BindLSTip } from '../scrollHints';
import { WelfarePage } from './WelfarePage';

/**
 * Shows one of the two tracks at a time, with a gift for each day of its current round. The server
 * sends both the number of days reached and a bit log of claimed days, and the state of each gift
 * is derived from these two. The module function hasGift decides for a single track; the class
 * method of the same name asks it for all tracks, and draw uses it for the dots on the tabs.
 * Switching tabs redraws the list from stored data without asking the server.
 */
const PER_UNIT = 10;
const TODAY = 101967;
const YUAN = 100258;

export class MgrJiTianLeiChong extends WelfarePage<Views['jitianhaoli']> {
  private tracks: readonly pbAccuGiftCell[] = [];

  constructor() {
    super(view('jitianhaoli'), 'leap');
  }

  protected override takes(): Takes {
    return { ...super.takes(), '13.22': this.updateInfo, Spe_ChongZhiGengxin: this.refresh };
  }
  private updateInfo({ infos }: pbAccumulativeGiftInfo) {
    this.tracks = infos;
    this.refresh();
  }

  /** Checking the last day suffices, as gifts must be claimed in order. */
  hasGift(): boolean {
    // This is the function at the end of the module, not the method itself.
    return this.tracks.some(hasGift);
  }

  override get takesMoney(): boolean {
    return !this.hasGift();
  }

  override InitLay() {
    const { tabType, listRwds, imgArrow } = this.uiView!;
    tabType.selectHandler = handler(this, this.turnTo);
    BindLSTip(listRwds, imgArrow);
  }
  override Opened() {
    const { tabType } = this.uiView!;
    // The track chosen before is kept when the page is opened again. As the index doesn't change
    // then, turnTo is called explicitly instead of relying on the select handler.
    if (tabType.selectedIndex < 0) tabType.selectedIndex = 0;
    this.turnTo();
  }
  private turnTo() {
    this.refresh();
    this.uiView!.listRwds.scrollTo(0);
  }

  protected draw() {
    const { tabType, imgTip0, imgTip1, labYB, labnum, listRwds } = this.uiView!;
    // The dots are matched to tracks by their position in the server's list. They are set before
    // the early return below, so they are right even if the selected track is missing.
    [imgTip0, imgTip1].forEach((dot, at) => {
      dot.visible = hasGift(this.tracks[at]);
    });
    const track = this.tracks[tabType.selectedIndex];
    if (!track) return;
    const { ntype } = track;
    const rows = rowsOf(track);
    labnum.text = rows[0] ? `每天充值${rows[0].yb / PER_UNIT}元算一天` : '';
    labYB.text = `${LT(TODAY)}${recharge.Today / PER_UNIT}${LT(YUAN)}`;
    const gifts = rows.map((row) => this.giftOf(row, track));
    // The key contains the track type, so gifts with equal titles on the two tracks stay distinct.
    listRwds.array = firstToTake(listRwds, gifts, ({ title }) => `${ntype}.${title}`);
  }
  private giftOf({ days, name, rwd }: Row<'hd_jitian_cp'>, track: pbAccuGiftCell): Gift {
    const { ntype, ntimes, nawardlog } = track;
    // Gifts must be claimed in order.
    const isNext = days === 1 || getBit(nawardlog, days - 1);
    const isReached = ntimes >= days;
    const state = isReached ? (isNext ? 'ready' : 'waiting') : 'open';
    // The request names the track but no day, which is enough because the order of claims is
    // fixed.
    const take = () => this.send2svr('13.23', { ntype });
    const pay = () => GlobalRef.s_YBShopMgr.TurnOn();
    return {
      title: name,
      have: ntimes,
      need: days,
      items: thingsOf(rwd),
      state: getBit(nawardlog, days) ? 'done' : state,
      act: handler(this, isReached ? take : pay),
    };
  }
}

/** The gifts of a round; none if the server counts more rounds than the table has. */
const rowsOf = ({ ntype, nround }: pbAccuGiftCell) =>
  CmnTable.GetLBList('hd_jitian_cp').filter(
    ({ type, round }) => type === ntype && round === nround,
  );

/**
 * False for a missing track and for zero days. With 3 days reached, the bit of day 3 is checked:
 * while it is unset, at least that day is unclaimed.
 */
const hasGift = (track?: pbAccuGiftCell) =>
  !!track?.ntimes && !getBit(track.nawardlog, track.ntimes) && rowsOf(track).length > 0;
