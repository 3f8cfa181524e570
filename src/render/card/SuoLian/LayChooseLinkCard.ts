/** Lets the player choose the partner whose stars and grade an SSS hero takes over. */

import { handler } from '#engine';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { ownsAll } from '#logic/data/owned';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { lineUps } from '#logic/entity/LineUps';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipBox } from '../../msgBox/TipBox';
import { heroPanel } from '../../runtime/runtime/CardGrid';
import { StageMgr } from '../../StageMgr';
import { BindLSTip } from '../../scrollHints';
import { TipMsg } from '../../tips/TipMsg';
import { TipsCmn } from '../../tips/TipsCmn';
import { fitRows } from '../../windows/fitRows';
import { leaveAll } from '../formation/leaving';
import { canBePartner } from './pair';

/**
 * Works on a copy of the choice: drawing takes the partner id from the hero panel, the setter
 * changes only the copy, and confirming writes it back to the panel. No link is requested here. A
 * partner that shares a line-up with the hero has to leave its line-ups before the choice is
 * stored. Cancelling clears the choice in the panel too.
 */
const NOBODY_CHOSEN = 201113;
const LEAVE_LINE_UPS = 201186;

export class LayChooseLinkCard extends TipsCmn<Views['herolianjie2'], EntityCard> {
  /** Id of the chosen partner, 0 for none. */
  private SelID = 0;

  constructor() {
    super(view('herolianjie2'));
  }

  get SelOid(): number {
    return this.SelID;
  }
  /**
   * Changes the copy alone and redraws the cells; the hero panel learns of the choice in select.
   */
  set ID(partner: number) {
    this.SelID = partner;
    this.uiView?.listCard.refresh();
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { hideSheildTip: true });
    BindLSTip(lay.listCard, lay.imgArrow);
  }
  protected override taps(): Taps<'herolianjie2'> {
    return {
      btnSure: this.choose,
      btnCancel: this.cancel,
    };
  }

  override Opened() {
    super.Opened();
    fitRows(this.uiView!, this.uiView!.listCard, { minRows: 1 });
  }
  override Draw() {
    // Starting from the panel's value keeps an earlier choice when the window is opened again.
    this.SelID = heroPanel()!.LinkOid;
    this.Refresh();
  }

  Refresh() {
    if (!this.isOpen) return;
    const { listCard, boxNull, btnSure } = this.uiView!;
    const partners = EntityCardMgr.getMe().Cards.filter((one) => canBePartner(one, this.m_Data!));
    // More stars come first, and the grade decides between equals: 9 stars with grade 1 precede 8
    // stars with grade 5, and 8 stars with grade 5 precede 8 stars with grade 2.
    listCard.array = partners.sort((a, b) => b.Star - a.Star || b.GLev - a.GLev);
    boxNull.visible = btnSure.disabled = !partners.length;
  }

  private choose() {
    const partner = this.SelID;
    if (!partner) return TipMsg.messageLocal(NOBODY_CHOSEN);
    const kinds = lineUps.kindsWith(partner);
    // One shared line-up is enough. With the partner in kinds 1 and 4 and the hero in kind 4 the
    // two are together; with the hero in kind 2 alone they aren't, and the partner is chosen at
    // once.
    const isTogether = kinds.some((kind) => lineUps.has(this.m_Data!.OId, kind));
    if (!isTogether) this.select(partner);
    // The partner must not leave its line-ups in vain.
    else if (!ownsAll(GlobalID.getStrVal(GameValue.linkPrice)))
      TipMsg.message('元宝不足，还不能链接');
    else TipBox.STip(LT(LEAVE_LINE_UPS), handler(this, this.takeOut, [partner]));
  }
  /** The partner can be linked once it has left its line-ups. */
  private takeOut(cardonlyid: number) {
    // The callback may run after the window has closed, so the choice is stored only if it is
    // still open. The id is passed along because SelID can change in the meantime.
    leaveAll(cardonlyid, () => this.isOpen && this.select(cardonlyid));
  }
  private select(partner: number) {
    heroPanel()!.LinkOid = partner;
    this.TurnOff();
  }

  private cancel() {
    this.SelID = heroPanel()!.LinkOid = 0;
    this.TurnOff();
  }
}
