/** Dismantles several ornaments at once for a partial refund. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityItem } from '#logic/entity/EntityItem';
import { makeItem } from '#logic/entity/ItemTool';
import { refundOf } from '#logic/entity/ornaments';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { byWorth } from '../item/ornamentChoice';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';
import { fitRows } from '../windows/fitRows';
import { LayLingShiReburn } from './LayLingShiReburn';
import type { OrnamentEntry } from './LingshiTips';
import { TipMsg } from './TipMsg';

const NOTHING_CHOSEN = 200932;
/**
 * Operation code for dismantling in request 3.168.
 */
const RESOLVE = 6;

/** Interface between the selectable cells and their panel. Cells are identified by object id. */
export interface IMeltGridHandler {
  isSelected(id: number): boolean;
  canSelect(id: number): boolean;
  addSelect(id: number): void;
  delSelect(id: number): void;
}

/**
 * The handler is optional in the type, but Draw sets it on every entry it lists.
 */
export interface ResolveEntry extends OrnamentEntry {
  handler?: IMeltGridHandler;
}

export class LayLingshiResolve extends MgrCmn<Views['lingshifenjie']> implements IMeltGridHandler {
  override leavesOthers = true;

  static readonly m_FenJieLimit = 15;

  /** Object ids of the selected ornaments. */
  private m_SelEquips: number[] = [];
  /**
   * The entries on display, in list order; UpdateSels looks up the selected ornaments here.
   */
  private LsArr: ResolveEntry[] = [];
  /**
   * Refund of the current selection, recalculated by UpdateSels and shown in the confirmation
   * popup.
   */
  private rwds: EntityItem[] = [];

  constructor() {
    super(view('lingshifenjie'));
  }

  override InitLay() {
    const { listCard, imgArrow, ani1 } = this.uiView!;
    BindLSTip(listCard, imgArrow);
    ani1.play();
  }
  protected override taps(): Taps<'lingshifenjie'> {
    return { btnSure: this.resolve };
  }

  /**
   * The selection is cleared before Draw, so that no cell starts out selected. UpdateSels must
   * follow Draw because it searches the new entries.
   */
  override Opened() {
    this.m_SelEquips = [];
    this.Draw();
    this.UpdateSels();
    fitRows(this.uiView!, this.uiView!.listCard);
    this.uiView!.listCard.scrollTo(0);
  }

  Draw() {
    // Each entry is copied, so the handler isn't added to the object that came from the bag.
    this.LsArr = GlobalRef.s_Bag.spareOrnaments().map((entry) => ({ ...entry, handler: this }));
    const ids = new Set(this.LsArr.map(({ info }) => info.onlyid));
    // Forgets selected ornaments that are no longer spare, for example after they were dismantled.
    // Otherwise their ids would count towards the limit and be sent again.
    this.m_SelEquips = this.m_SelEquips.filter((id) => ids.has(id));
    // The method is passed unbound, so SortArr must not use this.
    this.LsArr.sort(this.SortArr);
    this.uiView!.listCard.array = this.LsArr;
    this.uiView!.btnSure.disabled = !this.LsArr.length;
  }

  /** Least valuable first. */
  private SortArr({ info: a }: OrnamentEntry, { info: b }: OrnamentEntry): number {
    // The swapped arguments reverse the order of byWorth.
    return byWorth(b, a);
  }

  /** Updates the refund of the selected ornaments. */
  UpdateSels() {
    const chosen = this.LsArr.filter(({ info }) => this.isSelected(info.onlyid));
    this.rwds = refundOf(chosen.map(({ info }) => info)).map(([id, count]) => makeItem(id, count));
    this.uiView!.labCnt.text = `${this.m_SelEquips.length}/${LayLingshiResolve.m_FenJieLimit}`;
  }

  // ---- the choice -------------------------------------------------------------------------------

  isSelected(id: number): boolean {
    return this.m_SelEquips.includes(id);
  }
  /** Shows a message when the limit is reached. */
  canSelect(_id: number): boolean {
    // Only the number counts, not the id: with 14 selected another one is allowed, with 15 it is
    // refused.
    const most = LayLingshiResolve.m_FenJieLimit;
    if (this.m_SelEquips.length < most) return true;
    TipMsg.message(LT(101688) + most + LT(100879));
    return false;
  }
  /**
   * Doesn't check the limit or duplicates itself; cells have to ask canSelect and isSelected
   * first.
   */
  addSelect(id: number) {
    this.m_SelEquips.push(id);
    this.UpdateSels();
  }
  /**
   * An id that isn't selected changes nothing.
   */
  delSelect(id: number) {
    this.m_SelEquips = this.m_SelEquips.filter((one) => one !== id);
    this.UpdateSels();
  }

  /**
   * Sends nothing yet. The confirmation popup gets the refund to display and runs send if the
   * player agrees.
   */
  private resolve() {
    if (!this.m_SelEquips.length) return TipMsg.messageLocal(NOTHING_CHOSEN);
    LayLingShiReburn.getMe().openlay(handler(this, this.send), this.rwds);
  }
  /**
   * Sends only the ids, as selected at the time of confirmation. The refund on display isn't part
   * of the request.
   */
  private send() {
    this.send2svr('3.168', { optype: RESOLVE, fjitms: this.m_SelEquips });
  }
}
