/** Sells ingots. The first purchase of each amount gives twice as many. */

import { cascade, handler } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import type { Subsidies } from '#logic/plat/PlatformPayment';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { stYBRechargeInfo } from '#netData';
import { getBit } from '#utils/bits';
import { EconomySrv } from '#utils/EconomySrv';
import { type ListRow, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { onPick } from '../runtime/onPick';
import { RTNav } from '../runtime/runtime/RTNav';

type Goods = Row<'recharge_cp'>;

/**
 * Charge type of the rows in the table that this page sells.
 */
const TOP_UP = 34;
/**
 * Subsidies are keyed by ten times the price, so a price of 30 is found under 300.
 */
const PER_UNIT = 10;

export class MgrYBShop extends MgrCmn<Views['yuanbaoshangcheng']> {
  override leavesOthers = true;

  /** Bit mask of amounts bought before, starting with bit 1. */
  private bought: stYBRechargeInfo['logs'] = '0';
  /** Host subsidies by ten times the price. */
  subsidy: Subsidies | null = null;

  constructor() {
    super(view('yuanbaoshangcheng'));
  }

  override MgrInit() {
    RTNav.AddNav('tabRecharge', 'bR', this, 'boxRecharge', GlobalRef.s_RechargeMgr);
  }
  protected override takes(): Takes {
    return {
      '2.14': this.SyncLogs,
      '28.29': this.dayEnds,
      Update_Subsidy: this.pricesCame,
      UIE_VipLevChange: this.draw,
    };
  }
  /**
   * Each message replaces the whole mask, and the redraw removes the bonus from amounts bought
   * meanwhile.
   */
  private SyncLogs({ logs }: stYBRechargeInfo) {
    this.bought = logs;
    this.draw();
  }
  private pricesCame(subsidy: Subsidies) {
    this.subsidy = subsidy;
    this.draw();
  }

  /** Returns 1 if the amount was bought before. `at` starts with 1. */
  GetRechargeState(at: number): number {
    return Number(getBit(this.bought, at));
  }

  override InitLay() {
    onPick(this.uiView!.listItem, handler(this, this.buy));
  }
  override Opened() {
    // Drawing doesn't wait for the subsidies. Until `Update_Subsidy` brings them, the regular
    // prices are shown.
    PlatformInterface.getMe().initSubsidy();
    this.draw();
    const { listItem } = this.uiView!;
    listItem.scrollTo(0);
    // Runs only on opening, so a redraw after a purchase doesn't repeat the effect.
    cascade(listItem, { time: 150, gap: 150 });
  }

  /**
   * `draw` and `buy` both index this list, so its order must be the same in both. The position
   * also selects the bit in the mask of purchases.
   */
  private get goods(): Goods[] {
    const channelType = LoginDefine.s_RechargeOSType;
    return GetLB('recharge_cp').where({ chargeType: TOP_UP, channelType });
  }
  private draw() {
    // Messages also arrive while the page is closed. They only update the fields then, and
    // `Opened` draws the result.
    if (!this.isOpen) return;
    // The list counts from 0 but the bits from 1, so the first row checks bit 1.
    this.uiView!.listItem.array = this.goods.map((row, at) =>
      this.shown(row, !this.GetRechargeState(at + 1)),
    );
  }
  private shown(row: Goods, isFirst: boolean): ListRow<'yuanbaoshangcheng', 'listItem'> {
    const { yb, firstCharge, resID, caiZuan } = row;
    const { now, before } = this.priceOf(row);
    // A row without extra ingots in the table shows no bonus, even on the first purchase.
    const hasBonus = isFirst && firstCharge > 0;
    return {
      goods: `ui/recharge/${resID}.png`,
      amount: `${yb}`,
      gem: { visible: caiZuan > 0 },
      gems: { visible: caiZuan > 0, text: `+${caiZuan}` },
      kind: { visible: !hasBonus },
      band: { visible: hasBonus },
      bonus: { visible: hasBonus, text: `首充送${firstCharge}` },
      before: { text: before ?? '', visible: !!before },
      line: { visible: !!before },
      price: { label: now },
    };
  }

  /** Current price, and the regular one if the host subsidises it. */
  priceOf({ needMoney }: Pick<Goods, 'needMoney'>): { now: string; before?: string } {
    const channel = PlatformInterface.getMe();
    const full = channel.RmbDesc(needMoney);
    const subsidy = this.subsidy?.[needMoney * PER_UNIT];
    // Without an entry, or with a subsidy of 0, there is no second price, and the row hides the
    // crossed-out one.
    if (!subsidy?.subsidyMoney) return { now: full };
    // The subsidised price comes in hundredths: 2500 is shown as 25.
    return { now: channel.RmbDesc(subsidy.subsidyAfterMoney / 100), before: full };
  }

  private buy(at: number) {
    EconomySrv.gotoPrepay(this.goods[at]!);
  }
}
