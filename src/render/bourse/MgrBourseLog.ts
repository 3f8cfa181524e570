/** The player's sales and purchases in the auction house, latest first. */

import { QualityDefine } from '#enmu/item/QualityDefine';
import { CmnTable } from '#logic/tables/CmnTable';
import type { pbAuctionLogType } from '#netData';
import { chinaDate } from '#utils/chinaDate';
import { SECOND } from '#utils/ms';
import { type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';

const PURCHASE = 1;
const [GAIN, LOSS] = ['#1c6b40', '#8f4404'];

export class MgrBourseLog extends TipsCmn<Views['JiaoYiSuo5'], readonly pbAuctionLogType[]> {
  constructor() {
    super(view('JiaoYiSuo5'));
  }

  override InitLay() {
    BindLSTip(this.uiView!.listTask, this.uiView!.imgArrow);
  }
  override Draw() {
    // Sorts a copy, since sort works in place and the entries belong to the caller.
    const entries = [...this.m_Data!].sort((a, b) => b.timelog - a.timelog);
    this.uiView!.listTask.array = entries.map(lineOf);
    // Starts at the latest entry, even if the list was scrolled down the last time.
    this.uiView!.listTask.scrollTo(0);
  }
}

/**
 * A purchase of 300 shows as -300 in the loss color, and any other type as +300 in the gain color.
 */
function lineOf({ logtype, itemid, cnt, timelog, money }: pbAuctionLogType) {
  const isPurchase = logtype === PURCHASE;
  // An item that isn't in the table still gets a line, with an empty name and quality 0. Times are
  // in seconds and are converted to milliseconds below.
  const { name = '', quality = 0 } = CmnTable.GetItemLB(itemid) ?? {};
  return {
    kind: `ui/auction/${isPurchase ? 'bought' : 'gain'}.png`,
    goods: { text: `${name}x${cnt}`, color: QualityDefine.GetColorBigIn(quality) },
    time: chinaDate('[momo]-[dd] [hh]:[mm]:[ss]', timelog * SECOND),
    price: {
      dataSource: {
        sum: { text: `${isPurchase ? '-' : '+'}${money}`, color: isPurchase ? LOSS : GAIN },
      },
    },
  };
}
