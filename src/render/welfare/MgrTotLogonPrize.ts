/** Gifts for logging in on seven days, with a free one and a paid one each day. */

import { handler } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { pbQuotaShopInfos, stCretCharBase } from '#netData';
import { getBit } from '#utils/bits';
import { EconomySrv } from '#utils/EconomySrv';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import type { Gift } from '../runtime/runtime/GiftRow';
import { canTake } from '../runtime/runtime/giftOrder';

/** Type of these packs in `xiangoushop_cp`. */
const LOGIN = 0;
const FREE_TAB = 0;
/** Number of days that fit on the smallest screens. */
const IN_VIEW = 5;
/** Result code of a claim. */
const DONE = 1;
const YUAN = 100258;

/**
 * Combines two sources: the character data gives the round, the days reached and the log of free
 * gifts, and the shop data gives the packs taken. Either may arrive first, and each ends in
 * refresh, which sets the icon and the dot and redraws an open page. The gift lists are built anew
 * from these fields whenever they are needed.
 */
export class MgrTotLogonPrize extends MgrCmn<Views['fulileijidenglu']> {
  /**
   * Zero until the character data arrives, and it means that there is no round, so the icon is
   * off.
   */
  private round = 0;
  private days = 0;
  /** Packs already taken. */
  private taken = new Set<number>();
  /** One bit for each day whose free gift was claimed, starting with bit 1. */
  private log = 0;

  constructor() {
    super(view('fulileijidenglu'));
  }

  protected override takes(): Takes {
    return {
      '13.36': this.SyncLimitShop,
      '28.29': this.dayEnds,
      UIE_MainPlayerAttChange: this.ChkLogon,
      UIE_ConInited: this.refresh,
    };
  }
  private SyncLimitShop({ infos }: pbQuotaShopInfos) {
    // The message also covers packs of other types, and packs with a count of zero, which haven't
    // been taken. Both are left out.
    const taken = infos.filter(({ ntype, ntimes }) => ntype === LOGIN && ntimes);
    // The set is replaced, so packs the server no longer reports as taken become available again.
    this.taken = new Set(taken.map(({ nrechargeid }) => nrechargeid));
    this.refresh();
  }
  private ChkLogon({ logindays, sevenpresentround, sevenpresentlog }: stCretCharBase) {
    this.days = logindays;
    this.round = sevenpresentround;
    this.log = sevenpresentlog;
    this.refresh();
  }
  private refresh() {
    const isOpen = this.round > 0;
    const { BID_7DayLogin } = ButtonIdDefine;
    GlobalRef.s_ActIcons.SetButtonStateMainLay(BID_7DayLogin, isOpen, this, RedEm.RedEm_AddLogin);
    const hasGift = this.free.some(({ state }) => state === 'ready');
    // The dot needs an open round as well as a free gift that is ready; paid gifts don't count.
    RedDotBinder.STip(this, RedEm.RedEm_AddLogin, isOpen && hasGift);
    if (this.isOpen) this.draw();
  }

  override get takesMoney() {
    return true;
  }

  // ---- gifts ------------------------------------------------------------------------------------

  private get rows() {
    // Without a round that matches the table this is empty, and so are both gift lists.
    return CmnTable.GetLBList('sevendayprize_cp').filter(({ round }) => round === this.round);
  }
  private get free(): Gift[] {
    return this.rows.map(({ index, free }) => ({
      ...this.giftOf(index, free, 'ready'),
      ...(getBit(this.log, index) && { state: 'done' }),
      act: handler(this, this.take, [free]),
    }));
  }
  private get paid(): Gift[] {
    return this.rows.map(({ index, paid }) => ({
      ...this.giftOf(index, paid, 'sale'),
      isWare: true,
      ...(index <= this.days && {
        label: `${GetLB('recharge_cp').getDetail(paid)!.needMoney}${LT(YUAN)}`,
      }),
      act: handler(null, EconomySrv.rechargeGoods, [paid]),
    }));
  }
  private giftOf(day: number, pack: number, due: 'ready' | 'sale'): Gift {
    // A pack without a row in the shop table yields an empty reward instead of failing.
    const [{ reward } = { reward: [] }] = GetLB('xiangoushop_cp').where({ nrechargeid: pack });
    // On day 3, the free gift of day 2 is 'ready' and its paid one 'sale', while those of day 4
    // are 'locked'. A taken pack is 'done' in any case.
    const open = day <= this.days ? due : 'locked';
    return {
      title: `第${day}天`,
      items: thingsOf(reward),
      state: this.taken.has(pack) ? 'done' : open,
    };
  }
  private take(pack: number) {
    this.send2svr('13.37', { nrechargeid: pack }, ({ dwRet }) => {
      // The pack is marked only after the server confirms it, so a failed claim leaves the gift
      // ready for another try.
      if (dwRet !== DONE) return;
      this.taken.add(pack);
      this.refresh();
    });
  }

  // ---- page -------------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    lay.tabAddLogin.selectHandler = handler(this, this.showTab);
    RedDotBinder.DBind(lay.imgTipFree, RedEm.RedEm_AddLogin);
  }
  override Opened() {
    this.uiView!.tabAddLogin.selectedIndex = FREE_TAB;
    // Setting the index may change nothing if the free tab was still selected, so the tab is shown
    // explicitly.
    this.showTab();
  }
  private showTab() {
    // Drawing comes first, because the search below reads the array that draw has just filled.
    this.draw();
    const { listGift } = this.uiView!;
    // Brings the first gift that can be taken to the end of the visible rows: index 5 gives 5 + 1
    // - 5 = 1, so rows 1 to 5 are in view. The last day isn't searched, as it has its own list.
    listGift.scrollTo(listGift.array.findIndex(canTake) + 1 - IN_VIEW);
  }
  private draw() {
    const { tabAddLogin, listGift, listGreat } = this.uiView!;
    const gifts = tabAddLogin.selectedIndex === FREE_TAB ? this.free : this.paid;
    // The last gift is split off into listGreat. With no gifts, both lists are empty.
    listGift.array = gifts.slice(0, -1);
    listGreat.array = gifts.slice(-1);
  }
}
