/** The last ten attacks by the player and on the player's towns. */

import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbSFSingleReport, pbSyncSFLogs } from '#netData';
import { chinaDate } from '#utils/chinaDate';
import { SECOND } from '#utils/ms';
import { playerName } from '#utils/playerName';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { LOST, WON } from '../runtime/runtime/ReportRow';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';
import { fitRows } from '../windows/fitRows';
import { ENTRY, heapOf } from './towns';

const WAS_ATTACKED = 1;
const [NAME, TOWN] = ['#b93434', '#8f4404'];
const WHEN = '[yy]-[momo]-[dd] [hh]:[mm]:[ss]';

/**
 * Keeps the latest reports even while closed, so that opening the page needs no request. New
 * reports light the red dots, and opening the page puts them out.
 */
export class JieDouGift extends TipsCmn<Views['xunBao/jieDouGift']> {
  private reports: readonly pbSFSingleReport[] = [];

  constructor() {
    super(view('xunBao/jieDouGift'));
  }
  protected override takes(): Takes {
    return { '31.219': this.reported };
  }

  /**
   * The list replaces the previous one as a whole. Without `hasnew` the dots stay as they are, so
   * a repeated list doesn't put out a dot that hasn't been looked at.
   */
  private reported({ logs, hasnew }: pbSyncSFLogs) {
    this.reports = logs;
    if (hasnew) this.showDots(true);
    if (this.isOpen) this.Draw();
  }
  private showDots(areOn: boolean) {
    const isKnown = GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_JieDou, false);
    for (const dot of [RedEm.RedEm_DOMAIN_REC, RedEm.RedEm_DOMAIN_REC_2]) {
      RedDotBinder.STip(this, dot, areOn);
    }
    // The dot at the entry also requires that the feature is open to the player, as it would
    // otherwise point to something that can't be entered.
    RedDotBinder.STip(this, ENTRY, areOn && isKnown);
  }

  showPanel() {
    this.TurnOn();
  }
  override InitLay() {
    BindLSTip(this.uiView!.htmlRec, this.uiView!.imgArrow);
  }
  override Opened() {
    this.showDots(false);
    super.Opened();
    this.uiView!.htmlRec.scrollTo(0);
  }

  /** Latest first. */
  override Draw() {
    const { htmlRec, imgBg } = this.uiView!;
    imgBg.visible = !this.reports.length;
    // `reverse` works in place, so it gets a copy. Otherwise each redraw would turn the stored
    // order round.
    htmlRec.array = [...this.reports].reverse().map((report) => ({
      ground: `ui/baseImg/row${report.iswin ? '' : '_pale'}.png`,
      seal: report.iswin ? WON : LOST,
      words: { innerHTML: wordsOf(report) },
      when: chinaDate(WHEN, report.thetime * SECOND),
    }));
    fitRows(this.uiView!, htmlRec);
  }
}

/**
 * Builds the sentence for one report. `iswin` is meant from the player's side, so for an attacked
 * town it tells of a successful defence. A city without a row gives empty brackets.
 */
function wordsOf({ eventtype, iswin, thename, itms, cityid }: pbSFSingleReport): string {
  const town = cStr(`[${GetLB('SeizeTerritory_cp').find(cityid)?.name ?? ''}]`, TOWN);
  const name = cStr(playerName(thename), NAME);
  const goods = heapOf(itms)
    .map(({ baseInfo, dwCount }) => `${baseInfo.name}*${dwCount}`)
    .join('，');
  // Drops the words around the goods too if there are none, so no sentence ends in an empty list.
  const withGoods = (before: string, after = '') => (goods ? before + goods + after : '');
  if (eventtype === WAS_ATTACKED) {
    return iswin
      ? LT(200779) + town + LT(200780) + name + LT(200781) + withGoods(LT(200782), LT(200783))
      : LT(200784) + town + LT(200780) + name + LT(200785) + withGoods('，带走了');
  }
  // Towns can be without an owner.
  const whose = thename ? name + LT(200787) : '';
  // A failed attack mentions no goods.
  return iswin
    ? LT(200789) + whose + town + LT(200790) + withGoods(LT(200791), LT(200792))
    : LT(200786) + whose + town + LT(200788);
}
