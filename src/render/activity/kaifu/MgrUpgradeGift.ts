/** The carnival's gifts for reaching levels. */

import { cascade, handler } from '#engine';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import { thingsOf } from '#logic/entity/ItemTool';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { pbUpgradeGoodGiftDB, pbUpgradeGoodGiftGetPrizeRet } from '#netData';
import { getBit } from '#utils/bits';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import type { Gift } from '../../runtime/runtime/GiftRow';
import { firstToTake } from '../../runtime/runtime/giftOrder';
import { BindLSTip } from '../../scrollHints';
import { TipMsg } from '../../tips/TipMsg';
import { MgrActBase } from '../MgrActBase';

/**
 * Ids of the two texts that stand before the level in a row's title.
 */
const [LEVEL, REACHED] = [101631, 100635];
const UNIT = '级';

/** Minimum quality of items that are highlighted below the list. */
const MIN_QUALITY = 4;
/**
 * An item without base data counts as quality 0 and isn't highlighted.
 */
const isGreat = ({ baseInfo }: Gift['items'][number]) => (baseInfo?.quality ?? 0) >= MIN_QUALITY;

export class MgrUpgradeGift extends MgrActBase<Views['chongjiyouli']> {
  static override readonly page = { group: Group.AD_OpenSvr, kind: Kind.hd_Upgrade };

  /** Bit mask of claimed gifts. */
  private awardedBit: pbUpgradeGoodGiftDB['nData'] = 0;

  constructor() {
    super(view('chongjiyouli'));
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '1.5': () => {
        // Drops the claims known so far. The next '28.220' brings the mask again.
        this.awardedBit = 0;
      },
      '28.219': this.answered,
      '28.220': this.sync,
      UIE_PLevChanged: this.refresh,
    };
  }
  private answered({ code }: pbUpgradeGoodGiftGetPrizeRet) {
    TipMsg.StrErr('28.219', code);
  }
  /**
   * The message carries the whole mask, so it replaces the old one instead of being merged into
   * it.
   */
  private sync({ nData }: pbUpgradeGoodGiftDB) {
    this.awardedBit = nData;
    this.refresh();
  }

  override InitLay() {
    BindLSTip(this.uiView!.listItem, this.uiView!.imgArrow);
  }
  override Opened() {
    super.Opened();
    this.uiView!.listItem.scrollTo(0);
    cascade(this.uiView!.listItem);
  }
  override DrawUI() {
    // The getter builds new objects on each read, so it is read once here. The filter below
    // compares objects by identity, and with a second read the highlighted gift would stay in both
    // lists.
    const { gifts } = this;
    // The first unclaimed row, in table order, with a great item. If the rows for levels 20 and 30
    // have one, level 20 is highlighted until it is claimed, then level 30.
    const great = gifts.find(({ state, items }) => state !== 'done' && items.some(isGreat));
    const { listItem, listGreat } = this.uiView!;
    // Without a highlighted gift nothing is equal to undefined, so the list keeps all rows.
    const others = gifts.filter((gift) => gift !== great);
    listItem.array = firstToTake(listItem, others, ({ need }) => need);
    listGreat.array = great ? [great] : [];
  }

  protected override RedDot() {
    // Looks at the full set of gifts, so the highlighted one counts for the dot too.
    this.showDot(this.gifts.some(({ state }) => state === 'ready'));
  }
  /** Rows without a level are unused. */
  private get gifts(): Gift[] {
    const rows = CmnTable.GetLBList('UpgradeGoodGift_cp').filter(({ param1 }) => param1);
    return rows.map(this.giftOf, this);
  }

  private giftOf(row: Row<'UpgradeGoodGift_cp'>): Gift {
    const { index, param1, rwd } = row;
    // The level itself is enough: a gift for level 30 is waiting at 29 and ready at 30. That is
    // why a level change refreshes the page.
    const hasLevel = GlobalData.MyLev() >= param1;
    return {
      title: LT(LEVEL) + LT(REACHED) + param1,
      have: GlobalData.MyLev(),
      need: param1,
      unit: UNIT,
      items: thingsOf(rwd),
      state: getBit(this.awardedBit, index) ? 'done' : hasLevel ? 'ready' : 'waiting',
      act: handler(this, this.take, [index]),
    };
  }
  /**
   * The index is the row's own, the same number that selects its bit in awardedBit, and not its
   * place in the sorted list.
   */
  private take(index: number) {
    this.send2svr('28.218', { opttype: 0, index });
  }
}
