/** A page or window on which gifts are claimed: what the server has given flies home from where the player tapped. */

import type { Point, PointerInput, View } from '#engine';
import type { BodyOf, RequestCode } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Goods } from '#utils/pairs';
import { MgrCmn } from '../MgrCmn';

export abstract class ClaimingPage<V extends View> extends MgrCmn<V> {
  override leavesOthers = true;

  /** What he has asked for, and where he tapped for it. */
  private asked: Goods = '';
  private tapped: Point = { x: 0, y: 0 };

  override MClick(input: PointerInput) {
    this.tapped = { x: input.stageX, y: input.stageY };
    super.MClick(input);
  }
  /** Asks the server for a gift. Once it was given, `claimed` lets it fly home. */
  protected claim<Code extends RequestCode>(code: Code, body: BodyOf<Code>, gift: Goods) {
    this.asked = gift;
    this.send2svr(code, body);
  }
  protected claimed() {
    if (this.isOpen) GlobalRef.s_MainTask.bringHome(this.asked, this.tapped);
  }
}
