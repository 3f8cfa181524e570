/**
 * A tower whose floors can be swept one by one, a few times a day for nothing and then for ingots. When none is left a sweep
 * is bought first.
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
import { Patience } from '../Patience';
import type { TriesBox } from '../runtime/runtime/TriesBox';
import { TipMsg } from '../tips/TipMsg';
import { askForSweep } from './askForSweep';
import { TowerPage, type TowerView } from './TowerPage';

interface Dots {
  feature: FunctionID;
  /** The next goal that brings a gift, if one is left. */
  goal: { recommandFloor: number } | undefined;
  shop: number;
  /** The dots of the way there, the gift and the shop. */
  ids: readonly [way: number, gift: number, shop: number];
}

export abstract class SweptTower<
  V extends TowerView & View & { boxTries: TriesBox },
> extends TowerPage<V> {
  private readonly patience = new Patience();
  /** The floor that is swept as soon as the sweep is bought. */
  private wanted = 0;

  protected abstract get tried(): Omit<Tried, 'since'>;
  protected abstract get rule(): TryRule;
  /** Asks the server for a sweep of this floor, and for one more. */
  protected abstract askToSweep(floor: number): void;
  protected abstract askToBuy(): void;
  /** What it answers when all are sold: the code of the result, and the result. */
  protected abstract readonly soldOut: readonly [code: string, result: number];

  getRemainedFree(): number {
    return triesLeft(this.tried, this.rule);
  }

  /** As long as no floor is won there is none to sweep. */
  protected drawTries() {
    const { boxTries } = this.uiView!;
    boxTries.visible = this.top > 0;
    boxTries.setTries(this.tried, this.rule, handler(this, this.buy, [0]), true);
  }

  sweep(floor: number) {
    if (!this.getRemainedFree()) this.buy(floor);
    else if (this.patience.ask()) this.askToSweep(floor);
  }

  /** One more sweep, perhaps for a floor that waits for it. */
  private buy(floor: number) {
    const { tried, rule } = this;
    if (!triesForSale(tried, rule)) return TipMsg.StrErr(...this.soldOut);
    const pay = () => {
      if (!this.patience.ask()) return;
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

  /** The answer to a sweep or a claim; why it was refused is told. */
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
