/** Details and actions of an inscription, in the bag or on a page. */

import { classOf } from '#classes';
import { AttrKind } from '#enmu/AttrKind';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityInscription } from '#logic/entity/EntityInscription';
import { powerOfInscription, skillWords } from '#logic/entity/inscriptions';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { nameIn } from '../tips/itemName';
import { BELOW_CELLS, TipsCmn } from '../tips/TipsCmn';
import { GraphResolveTip } from './GraphResolveTip';
import { GraphUpTip } from './GraphUpTip';

/** The index if the inscription was opened from the bag. */
const NOWHERE = -1;

export class GraphTips extends TipsCmn<Views['mingwentips'], EntityInscription> {
  /**
   * Tells the two uses of the window apart: a cell index for an inscription on a page, or
   * `NOWHERE` for one in the bag. `Draw` and `taps` depend on it.
   */
  private index = NOWHERE;

  constructor() {
    super(view('mingwentips'));
  }

  protected override get below() {
    // Follows the visibility that `Draw` sets from `m_CanOp`.
    return this.uiView!.boxBtn.visible ? BELOW_CELLS : undefined;
  }

  openIndex(inscription: EntityInscription, index: number) {
    // Has to be set before `open`, because `Draw` uses it to choose the buttons.
    this.index = index;
    this.open(inscription);
  }
  openHideBtn(one: EntityInscription) {
    this.open(one, false);
  }
  override Closed() {
    // Without this, an inscription opened from the bag afterwards would still count as placed, and
    // its buttons would act on the old cell.
    this.index = NOWHERE;
  }

  override Draw() {
    const inscription = this.m_Data!;
    const lay = this.uiView!;
    const isPlaced = this.index !== NOWHERE;
    const attrs = AttrKind.GetStrToPair(inscription.tpl.attr);
    lay.boxItem.dataSource = inscription;
    nameIn(lay.labName, inscription.baseInfo!, 0);
    lay.labType.text = StrUtils.ToLev(inscription.tpl.lev);
    lay.labCP.text = `${powerOfInscription(inscription.tpl)}`;
    lay.listAttr.array = attrs;
    // Attributes and skill exclude each other here: the skill box appears only for an inscription
    // without attributes.
    lay.boxAttr.visible = attrs.length > 0;
    lay.htmlSkill.innerHTML = skillWords(inscription.tpl);
    lay.boxSkill.visible = !attrs.length;
    lay.boxBtn.visible = this.m_CanOp;
    lay.btnDrop.visible = lay.btnTake.visible = isPlaced;
    lay.btnAct.visible = !isPlaced;
    // Comes last, because the buttons to arrange depend on the visibility set above.
    lay.boxBtn.renderBtns();
  }

  protected override taps(): Taps<'mingwentips'> {
    // Kept in locals, because `Closed` resets `this.index`. The functions below thus still have
    // the right cell if the window has closed by the time they use it.
    const { index } = this;
    const inscription = this.m_Data!;
    return this.closingAfter({
      // The cell already holds this inscription, so the request removes it.
      btnDrop: () => GlobalRef.graphMan.reqSet(index, inscription.onlyId),
      btnTake: () => GlobalRef.graphMan.openOper(inscription, index),
      btnAct: () => this.leaveFor(GraphResolveTip.getMe()),
      btnUP: () => this.leaveFor(GraphUpTip.getMe()),
    });
  }
  /** Opens another window, and closes the bag, which may be open below. */
  private leaveFor(next: GraphResolveTip | GraphUpTip) {
    classOf('GraphBagTip').getMe().TurnOff();
    next.openWith(this.m_Data!);
  }
}
