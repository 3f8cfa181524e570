/** Places a hero in a seat of the hall of glory, or removes it. */

import { AttrKind } from '#enmu/AttrKind';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { gloryAttrs } from '#logic/entity/gloryHall';
import { type Taps, type Views, view } from '#views';
import { BindLSTip } from '../../scrollHints';
import { TipMsg } from '../../tips/TipMsg';
import { TipsCmn } from '../../tips/TipsCmn';
import { fitRows } from '../../windows/fitRows';

const NOBODY_CHOSEN = 100029;

interface Seat {
  id: number;
  /** Id of the seated hero, 0 for none. */
  hero: number;
  candidates: EntityCard[];
}

/**
 * Keeps two heroes apart: the seated one in the window's data, and the selected one in `OID`.
 * Comparing them decides which buttons show and whether there is anything to send.
 */
export class LayHonourCards extends TipsCmn<Views['fengshenbeibao'], Seat> {
  /** Id of the selected hero, 0 for none. */
  private OID = 0;

  constructor() {
    super(view('fengshenbeibao'));
  }

  Openlay(hero: number, candidates: EntityCard[], id: number) {
    // Set before opening, because drawing the window reads the selection.
    this.OID = hero;
    this.open({ hero, candidates, id });
  }
  get DropId(): number {
    return this.m_Data?.hero ?? 0;
  }
  get ID(): number {
    return this.OID;
  }
  /** Selects a hero. 0 selects the one in the seat again. */
  set selid(hero: number) {
    this.OID = hero || this.DropId;
    this.drawChoice();
  }

  override InitLay() {
    const { listCard, imgArrow } = this.uiView!;
    BindLSTip(listCard, imgArrow);
  }
  protected override taps(): Taps<'fengshenbeibao'> {
    return {
      btnSure: this.seat,
      btnDrop: this.unseat,
      btnCancel: this.TurnOff,
    };
  }

  override Opened() {
    super.Opened();
    fitRows(this.uiView!, this.uiView!.listCard, { minRows: 2 });
  }
  override Draw() {
    const { listCard } = this.uiView!;
    listCard.array = this.m_Data!.candidates;
    listCard.scrollTo(0);
    this.drawChoice();
  }

  private drawChoice() {
    const { listCard, listAttrs, labNobody, btnCancel, btnDrop } = this.uiView!;
    // The selection isn't part of the list's array, so the cells have to be redrawn explicitly.
    listCard.refresh();
    const chosen = CardUtils.getCard(this.OID);
    listAttrs.array = AttrKind.rowsOf(gloryAttrs(chosen ? [chosen.CardID] : []));
    labNobody.visible = !this.OID;
    // Removing is offered only while the seated hero is selected, and cancelling otherwise. On an
    // empty seat both ids are 0, which the first condition excludes.
    btnDrop.visible = !!this.DropId && this.OID === this.DropId;
    btnCancel.visible = !btnDrop.visible;
  }

  private seat() {
    const hero = CardUtils.getCard(this.OID);
    // Selecting the hero who already has the seat counts as no choice either.
    if (!hero || this.OID === this.DropId) return TipMsg.messageLocal(NOBODY_CHOSEN);
    const { OId: cardonlyid, FakeCamp: campid } = hero;
    // The window stays open for now. `MgrApotheosize` closes it when the answer reports success.
    this.send2svr('3.205', { cardonlyid, campid, cellid: this.m_Data!.id });
  }
  private unseat() {
    // Relies on `btnDrop` being visible only for an occupied seat, as `DropId` would be 0
    // otherwise.
    const { FakeCamp: campid } = CardUtils.getCard(this.DropId)!;
    this.send2svr('3.206', { campid, cellid: this.m_Data!.id });
  }
}
