/** Rewards of the season's recruiting, with a button to recruit again. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { COUNTS, ONE } from '#logic/entity/summons';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipMsg } from '../tips/TipMsg';
import { GotItems } from './GotItems';
import { ALONE, BESIDE } from './LayGotItm';

const ONCE_MORE = 100264;
const TEN_MORE = 100263;
const RECRUITED = 201136;

export class LayGotLimitCards extends GotItems<Views['gongxihuode5']> {
  protected override readonly hasButtons = true;
  /** The featured hero when the items were recruited. */
  private hero = 0;

  constructor() {
    super(view('gongxihuode5'));
  }

  protected get list() {
    return this.uiView!.listItems;
  }
  protected get lightBox() {
    return this.uiView!.boxEff;
  }

  protected override showStored() {
    this.hero = GlobalRef.s_SummonLimit.CardID;
    super.showStored();
  }
  override Draw() {
    super.Draw();
    const { btnAgain, btnConfirm, boxCost } = this.uiView!;
    const { Type, price, CardID } = GlobalRef.s_SummonLimit;
    // The season may end while a rare hero is introduced before the list.
    const isStillOn = this.hero === CardID;
    btnAgain.visible = isStillOn;
    btnConfirm.x = isStillOn ? BESIDE : ALONE;
    btnAgain.label = LT(Type === ONE ? ONCE_MORE : TEN_MORE);
    boxCost.showPrice(price.id, price.count);
    boxCost.visible = isStillOn;
    TipMsg.messageLocal(RECRUITED, [COUNTS[Type]]);
  }

  /** Its button would summon the next season's hero. */
  seasonEnds() {
    if (this.isOpen) this.eventEnds();
  }

  protected override taps(): Taps<'gongxihuode5'> {
    const { s_SummonLimit } = GlobalRef;
    return {
      ...super.taps(),
      btnConfirm: this.TurnOff,
      btnAgain: () => s_SummonLimit.recruit(s_SummonLimit.Type),
    };
  }
}
