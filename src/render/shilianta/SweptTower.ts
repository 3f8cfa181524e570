/**
 * Base of towers with sweeps of single floors: some a day are free, further ones cost ingots. If
 * none are left, a sweep offers to buy one.
 */

import { handler, type View } from '#engine';
import type { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import {
  priceOfTries,
  type Tried,
  type TryRule,
  triesForSale,
  triesLeft,
} from '#logic/entity/tries';
import { RedDotBinder } from '../base/RedDotBinder';
import { RequestLock } from '../RequestLock';
import type { TriesBox } from '../runtime/runtime/TriesBox';
import { TipMsg } from '../tips/TipMsg';
import { askForSweep } from './askForSweep';
import { TowerPage, type TowerView } from './TowerPage';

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
  private readonly requestLock = new RequestLock();
  /** The floor to sweep once another sweep was bought. */
  private wanted = 0;

  protected abstract get tried(): Omit<Tried, 'since'>;
  protected abstract get rule(): TryRule;
  /** Requests a sweep of a floor, and another purchase. */
  protected abstract askToSweep(floor: number): void;
  protected abstract askToBuy(): void;
  /** Refusal whose text says that no more are for sale. */
  protected abstract readonly soldOut: readonly [code: string, result: number];

  getRemainedFree(): number {
    return triesLeft(this.tried, this.rule);
  }

  /** Hidden until a floor is won. */
  protected drawTries() {
    const { boxTries } = this.uiView!;
    boxTries.visible = this.top > 0;
    boxTries.setTries(this.tried, this.rule, handler(this, this.buy, [0]), true);
  }

  sweep(floor: number) {
    if (!this.getRemainedFree()) this.buy(floor);
    else if (this.requestLock.acquire()) this.askToSweep(floor);
  }

  /** Offers to buy a sweep, optionally for a floor to sweep immediately. */
  private buy(floor: number) {
    const { tried, rule } = this;
    if (!triesForSale(tried, rule)) return TipMsg.StrErr(...this.soldOut);
    const pay = () => {
      if (!this.requestLock.acquire()) return;
      this.wanted = floor;
      this.askToBuy();
    };
    askForSweep(priceOfTries(tried, rule), handler(null, pay));
  }

  protected bought(result: number) {
    const { wanted } = this;
    this.wanted = 0;
    if (!result && wanted) this.askToSweep(wanted);
  }

  /** Shows why a request was refused. */
  protected answered(code: string, result: number) {
    if (result) TipMsg.StrErr(code, result);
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
