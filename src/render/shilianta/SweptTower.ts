/**
 * Base of towers with sweeps of single floors: some a day are free, further ones cost ingots. If
 * none are left, a sweep offers to buy one.
 */

import { handler, type View } from '#engine';
import type { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { priceOfTries, type TryRule, triesForSale, triesLeft } from '#logic/entity/tries';
import type { stBaseItemInfo } from '#netData';
import { RedDotBinder } from '../base/RedDotBinder';
import { RequestLock } from '../RequestLock';
import type { TriesBox } from '../runtime/runtime/TriesBox';
import { TipMsg } from '../tips/TipMsg';
import { askForSweep } from './askForSweep';
import { TowerPage, type TowerView } from './TowerPage';

/** Refusal of a sweep because none are left. */
const NO_SWEEPS = 3;

interface Dots {
  feature: FunctionID;
  /** The next goal with a reward, if any. */
  goal: { recommandFloor: number } | undefined;
  shop: number;
  /** Red dots of the entry, the rewards and the shop. */
  ids: readonly [way: number, gift: number, shop: number];
}

export abstract class SweptTower<
  V extends TowerView & View & { boxTries: TriesBox },
> extends TowerPage<V> {
  /** Sweeps used and bought today, and the number of claimed goals. */
  protected state = { used: 0, bought: 0, goals: 0 };
  private readonly requestLock = new RequestLock();
  /** The floor to sweep once another sweep was bought. */
  private wanted = 0;

  protected abstract get rule(): TryRule;
  /** Requests a sweep of a floor, and another purchase. */
  protected abstract askToSweep(floor: number): void;
  protected abstract askToBuy(): void;
  /** Refusal whose text says that no more are for sale. */
  protected abstract readonly soldOut: readonly [code: string, result: number];
  protected abstract ChkRD(): void;

  getRemainedFree(): number {
    return triesLeft(this.state, this.rule);
  }

  protected refresh() {
    this.ChkRD();
    if (!this.isOpen) return;
    this.drawFloors();
    this.drawTries();
  }
  /** Hidden until a floor is won. */
  private drawTries() {
    const { boxTries } = this.uiView!;
    boxTries.visible = this.top > 0;
    boxTries.setTries(this.state, this.rule, handler(this, this.buy, [0]), true);
  }

  // ---- requests ---------------------------------------------------------------------------------

  sweep(floor: number) {
    if (!this.getRemainedFree()) return this.buy(floor);
    if (!this.requestLock.acquire()) return;
    this.wanted = floor;
    this.askToSweep(floor);
  }

  /** Offers to buy a sweep, optionally for a floor to sweep immediately. */
  private buy(floor: number) {
    const { state, rule } = this;
    if (!triesForSale(state, rule)) return TipMsg.StrErr(...this.soldOut);
    const pay = () => {
      if (!this.requestLock.acquire()) return;
      this.wanted = floor;
      this.askToBuy();
    };
    askForSweep(priceOfTries(state, rule), handler(null, pay));
  }

  // ---- answers ----------------------------------------------------------------------------------

  protected bought({ dwRet, nParam1 }: OperResult) {
    const { wanted } = this;
    this.wanted = 0;
    if (dwRet) return;
    this.state.bought = Number(nParam1);
    this.refresh();
    if (wanted) this.askToSweep(wanted);
  }

  protected swept(code: string, result: number, used: number, goods: readonly stBaseItemInfo[]) {
    const { wanted } = this;
    this.wanted = 0;
    if (used || !result) this.state.used = used;
    this.refresh();
    // Just after a purchase, no floor is wanted any more: nobody pays twice for one sweep.
    if (result === NO_SWEEPS && wanted) this.buy(wanted);
    else this.report(code, result, goods);
  }

  protected claimed(code: string, result: number, goals: number, goods: readonly stBaseItemInfo[]) {
    if (!result) this.state.goals = goals;
    this.refresh();
    this.report(code, result, goods);
  }

  /** Shows what a request has brought, or why it was refused. */
  private report(code: string, result: number, goods: readonly stBaseItemInfo[]) {
    if (result) TipMsg.StrErr(code, result);
    else GlobalRef.s_SomeMgr.goods.showGoods(goods);
  }

  protected showDots({ feature, goal, shop, ids: [way, gift, wares] }: Dots) {
    const { top } = this;
    const isOpen = GlobalRef.s_FOpen.FunOK(feature);
    const hasGift = isOpen && !!goal && goal.recommandFloor <= top;
    const hasWares = isOpen && GlobalRef.s_XGShop.chkGoods(shop, top);
    const canSweep = isOpen && top > 0 && this.getRemainedFree() > 0;
    const any = hasGift || hasWares || canSweep;
    RedDotBinder.STip(this, RedEm.RedEm_T1, any);
    RedDotBinder.STip(this, way, any);
    RedDotBinder.STip(this, gift, hasGift);
    RedDotBinder.STip(this, wares, hasWares);
  }
}
