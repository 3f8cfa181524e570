/**
 * Remaining number of tries, with a button that buys another one after a confirmation:
 *
 *   view.boxTries.setTries({ used, bought, since }, sweepsFor(vip), handler(this, this.buySweep));
 */

import { Box, type Button, type Handler, handler } from '#engine';
import { Resource } from '#enmu/item';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { TimerCountType } from '#enmu/type';
import {
  comeBack,
  nextTryAt,
  priceOfTries,
  type Tried,
  type TryRule,
  triesForSale,
  triesLeft,
} from '#logic/entity/tries';
import { SECOND } from '#utils/ms';
import { serverNow } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { ifSamePrice } from '../../msgBox/ifSamePrice';
import { CONFIRM, LayTipCost } from '../../msgBox/LayTipCost';

interface Shown {
  tried: Tried;
  rule: TryRule;
  buy?: Handler | undefined;
  hasOwnQuestion: boolean;
}

export class TriesBox extends Box {
  private shown: Shown | undefined;
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hh]:[mm]:[ss]');

  created() {
    this.timer.ListenFun = handler(this, this.tick);
    this.getChildByName<Button>('btnMore')!.on('click', this, this.ask);
  }

  /**
   * `since` is missing for tries that are reset at midnight. With `hasOwnQuestion` the feature
   * shows its own confirmation.
   */
  setTries(
    tried: Omit<Tried, 'since'> & { since?: number },
    rule: TryRule,
    buy?: Handler,
    hasOwnQuestion = false,
  ) {
    this.shown = { tried: { since: 0, ...tried }, rule, buy, hasOwnQuestion };
    this.draw();
  }

  private draw() {
    const { rule, buy } = this.shown!;
    const now = serverNow();
    const tried = comeBack(this.shown!.tried, rule, now / SECOND);
    const next = nextTryAt(tried, rule) * SECOND;
    this.shown!.tried = tried;
    this.fillChildren({
      labLeft: this.words,
      btnMore: { visible: !!buy && triesForSale(tried, rule) > 0 },
    });
    if (next) this.timer.StartRun(next - now);
    else this.timer.EndRun();
  }
  private get words(): string {
    const { tried, rule } = this.shown!;
    return `剩余${triesLeft(tried, rule)}次`;
  }

  /** A try may be restored while the box is visible. */
  private tick(ms: number, text: string) {
    if (this.destroyed) this.timer.EndRun();
    else if (ms <= 0) this.draw();
    else this.fillChildren({ labLeft: `${this.words}\n${text}` });
  }

  private ask() {
    const { rule, buy, hasOwnQuestion } = this.shown!;
    if (hasOwnQuestion) return void buy?.run();
    const coin = ResTypeEm.GetResItemName(rule.coin ?? Resource.INGOTS);
    const price = () => priceOfTries(this.shown!.tried, this.shown!.rule);
    const pay = () => this.shown!.buy?.run();
    LayTipCost.getMe().open({
      desc: `花费${price()}${coin}，再加1次？`,
      confirm: LT(CONFIRM),
      fun: ifSamePrice(price, pay, () => this.ask()),
    });
  }
}
