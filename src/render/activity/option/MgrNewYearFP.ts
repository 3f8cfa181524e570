/**
 * Card game of the spring festival. The price rises with each card, and the number of cards is
 * rewarded.
 */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { Flip } from '#logic/entity/flips';
import { type Views, view } from '#views';
import { MgrActBase } from '../MgrActBase';
import { FlipBoard } from './FlipBoard';

export class MgrNewYearFP extends MgrActBase<Views['huodongzi142']> {
  static override readonly page = { group: Group.AD_XinChunAc, kind: Kind.hd_XinChunQingDian };

  readonly board = new FlipBoard(
    this,
    {
      type: Flip.SPRING,
      question: 201195,
      rules: 201194,
      numeral: String,
      effect: { id: 'xinchunqingdian', motion: 'texiao1', ms: 700 },
    },
    () => this.refresh(),
  );

  constructor() {
    super(view('huodongzi142'));
  }

  protected override listeners() {
    return [this.board];
  }

  /** 1 if the next card is turned over without a question about its price. */
  get IsTips(): number {
    return Number(this.board.isAgreed);
  }
  set IsTips(flag) {
    this.board.isAgreed = !!flag;
  }

  override Opened() {
    this.board.open();
    super.Opened();
  }
  override Closed() {
    super.Closed();
    this.board.close();
  }
  override DrawUI() {
    this.uiView!.boxGifts.dataSource = { activity: this.m_AcSubID, points: this.board.flips };
    this.board.draw();
  }
  protected override RedDot() {
    this.showDot(this.board.canPlay || this.hasGift);
  }
}
