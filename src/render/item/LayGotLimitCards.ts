/** Shows whom the season's recruits have brought, and offers as many again. */

import type { PointerInput } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { COUNTS, ONE } from '#logic/entity/summons';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { TipMsg } from '../tips/TipMsg';
import { GotItems } from './GotItems';

const ONCE_MORE = 100264;
const TEN_MORE = 100263;
const RECRUITED = 201136;

export class LayGotLimitCards extends GotItems<Views['gongxihuode5']> {
  protected override readonly hasButtons = true;

  constructor() {
    super(view('gongxihuode5'));
  }

  protected get list() {
    return this.uiView!.listItems;
  }
  protected get lightBox() {
    return this.uiView!.boxEff;
  }

  override Draw() {
    super.Draw();
    const { Type } = GlobalRef.s_SummonLimit;
    this.uiView!.btnAgain.label = LT(Type === ONE ? ONCE_MORE : TEN_MORE);
    TipMsg.messageLocal(RECRUITED, [COUNTS[Type]]);
  }

  override MClick(input: PointerInput) {
    const { btnConfirm, btnAgain } = this.uiView!;
    if (input.target === btnConfirm) this.TurnOff();
    else if (input.target === btnAgain)
      GlobalRef.s_SummonLimit.recruit(GlobalRef.s_SummonLimit.Type);
    else super.MClick(input);
  }
}
