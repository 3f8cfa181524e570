/** A delivery order: its cost, the remaining time of a hero on the way, or the reward to claim. */

import { Box, type Button, handler } from '#engine';
import { Resource } from '#enmu/item';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { thingsOf } from '#logic/entity/ItemTool';
import { priceOfHaste } from '#logic/entity/orders';
import type { Row } from '#logic/tables/CmnTable';
import type { stTakeawayOrder } from '#netData';
import { SECOND } from '#utils/ms';
import { HOUR } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { extendTapArea } from '../runtime/GiftRow';

/**
 * `underWay` alone doesn't mean that the hero is still away: once the time is up, the cell treats
 * such an order like `isBack`.
 */
export const OrderState = { underWay: 0, waits: 1, isBack: 2, isClaimed: 3 } as const;

export interface ShownOrder {
  tpl: Row<'waimaiorder_cp'>;
  data: stTakeawayOrder;
  order: number;
}

export class RTWMCell extends Box {
  /**
   * Last order shown. An empty entry doesn't clear it; the clock and the buttons rely on it being
   * set.
   */
  protected m_Data: ShownOrder | undefined;
  private readonly clock = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hh]:[mm]:[ss]');

  created() {
    this.clock.ListenFun = handler(this, this.loop);
    // The methods are looked up on the instance, so a subclass that overrides `send` gets its own
    // version bound here.
    const acts = { btnGet: this.send, btnFinish: this.claim, btnOnWay: this.hasten };
    for (const [name, act] of Object.entries(acts)) {
      const button = this.getChildByName<Button>(name)!;
      button.on('click', this, act);
      extendTapArea(this, button);
    }
  }

  /**
   * `nSec` is the end in server seconds: with 1000 and a server time of 940, 60 are left. It turns
   * negative afterwards, and needs `m_Data` to be set.
   */
  private get leftSecs(): number {
    return this.m_Data!.data.nSec - GlobalData.data.SvrSecs;
  }
  protected getColor2(quality: number): string {
    return QualityDefine.GetColorBigIn(quality - 1);
  }

  protected override showData(entry: ShownOrder | null) {
    // Stops first, even for an empty entry, or the clock would go on counting for the order shown
    // before.
    this.clock.EndRun();
    if (!entry) return;
    const { tpl, order } = entry;
    this.m_Data = entry;
    const waits = order === OrderState.waits;
    const isInProgress = order === OrderState.underWay && this.leftSecs > 0;
    const isClaimed = order === OrderState.isClaimed;
    // Whatever is left over, which includes an order under way whose time has run out, so it can
    // be claimed without waiting for a new state.
    const isBack = !waits && !isInProgress && !isClaimed;
    // The bar starts full with 100%, which stays for a returned hero; for one on the way, `loop`
    // overwrites both.
    this.fillChildren({
      light: { visible: isBack },
      ground: { visible: !isBack },
      imgQuality: `ui/Takeawayfood/tx_baozang${tpl.quality}.png`,
      ordername: { text: tpl.name, color: this.getColor2(tpl.quality) },
      needs: {
        visible: waits,
        dataSource: {
          time: `${tpl.time / HOUR}小时`,
          coin: { coinType: Resource.ENERGY },
          energy: `${tpl.energy}`,
        },
      },
      listItem: { array: thingsOf(tpl.rwds) },
      btnGet: { visible: waits },
      btnFinish: { visible: isBack },
      btnOnWay: { visible: isInProgress },
      price: { visible: isInProgress, dataSource: { btncost: { coinType: Resource.INGOTS } } },
      dot: { visible: isBack },
      seal: { visible: isClaimed },
      barTime: {
        visible: !waits && !isClaimed,
        value: 1,
        skin: `ui/baseImg/bar${isBack ? '' : '_jade'}.png`,
      },
      labTime: { visible: !waits && !isClaimed, text: '100%' },
    });
    // The clock takes milliseconds, the order counts in seconds.
    if (isInProgress) this.clock.StartRun(this.leftSecs * SECOND);
  }

  /** When the time is up, the board moves the order to the completed ones. */
  private loop(_left: number, text: string) {
    // Computed anew from the server time on each tick, so the bar, the price and the end all rest
    // on the same value.
    const left = this.leftSecs;
    if (left <= 0) {
      // Stops before the list is drawn: if that fills this cell with another running order,
      // `showData` starts the clock again, and a later stop would end it.
      this.clock.EndRun();
      GlobalRef.s_RandYuanZheng.renderList();
      return;
    }
    const { time } = this.m_Data!.tpl;
    // Share of the time that has passed: 3600 in total with 900 left gives 0.75. It is kept from
    // going below 0 if more is left than the order's full time. The price is updated along with
    // it.
    this.fillChildren({
      labTime: text,
      barTime: { value: Math.max(0, (time - left) / time) },
      price: { dataSource: { cost: `${priceOfHaste(left)}` } },
    });
  }

  protected send() {
    // The board takes a list of orders, here with just this one.
    GlobalRef.s_RandYuanZheng.send([this.m_Data!]);
  }
  private claim() {
    GlobalRef.s_RandYuanZheng.claim(this.m_Data!);
  }
  private hasten() {
    GlobalRef.s_RandYuanZheng.hasten(this.m_Data!);
  }
}
