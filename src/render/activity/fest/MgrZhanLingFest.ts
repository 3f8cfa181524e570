/** The pass shared by all festivals, as a page of the lantern festival. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { Pass } from '#enmu/Pass';
import type { Takes } from '#frame/Notice';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { passes } from '#logic/entity/passes';
import { type Views, view } from '#views';
import { PassBoard } from '../../passes/PassBoard';
import { type ActivityKey, MgrActBase } from '../MgrActBase';

/** Figure in front of the picture. */
const GUEST = { model: 103850, height: 310 };

/**
 * Puts a PassBoard on a page of an event. The board is opened, drawn and closed together with the
 * page, while the page itself adds the figure and the red dot. The pass is fixed here, so a
 * subclass that changes only the key shows the same one.
 */
export class MgrZhanLingFest extends MgrActBase<Views['jrhdmjzl1']> {
  static override readonly page: ActivityKey = { group: Group.AD_FEST, kind: Kind.JRZL };

  /**
   * Pass and face are given as functions, so title and picture are read when the board asks for
   * them and not during construction.
   */
  private readonly board = new PassBoard(this, () => Pass.FESTIVAL, {
    face: () => ({ name: this.title, picture: this.face.picRes }),
  });

  constructor() {
    super(view('jrhdmjzl1'), false);
  }
  protected override takes(): Takes {
    const { RedDot } = this;
    // The handlers of the base class come first and have to be spread in, or they would be lost.
    return { ...super.takes(), '13.39': RedDot, '13.40': RedDot, UIE_URes: RedDot };
  }
  protected override listeners() {
    return [this.board];
  }

  override InitLay() {
    this.uiView!.Model.addChild(FeatureUtils.getFigure(GUEST.model, GUEST.height));
  }
  override Opened() {
    super.Opened();
    this.board.open();
  }
  override Closed() {
    super.Closed();
    this.board.close();
  }
  override DrawUI() {
    this.board.draw();
  }
  protected override RedDot() {
    this.showDot(passes.ready(Pass.FESTIVAL).length > 0);
  }
}
