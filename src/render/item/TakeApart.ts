/** Base of windows for dismantling unique items. */

import { handler } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import { makeItem } from '#logic/entity/ItemTool';
import type { OnlyId } from '#logic/net/onlyId';
import type { Pair } from '#utils/pairs';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';
import { LayLingShiReburn } from '../tips/LayLingShiReburn';
import { TipMsg } from '../tips/TipMsg';

const NOTHING_CHOSEN = 100019;
const TOO_MANY = 100020;

/** Data of a cell, with the window that handles it. */
export interface Chosen<Thing extends EntityItem = EntityItem> {
  thing: Thing;
  window: TakeApart<Thing>;
}

/** Reaction to a long press, in ms. */
export interface LongPress {
  /** Duration after which the details are shown. */
  tip: number;
  /** Presses up to this duration still select the item. */
  chooses?: number;
}

export abstract class TakeApart<Thing extends EntityItem> extends MgrCmn<Views['chongzhu']> {
  override leavesOthers = true;

  private readonly chosen = new Set<OnlyId>();

  constructor(scene: 'chongzhu' | 'mingwen2' | 'fuwenqianghua2') {
    super(view(scene), false);
  }

  /** Items that can be dismantled, least precious first. */
  protected abstract get things(): Thing[];
  protected abstract get most(): number;
  abstract readonly longPress: LongPress;
  /** Message if "select all" finds nothing. */
  protected abstract readonly nothingPlain: string | number;
  /** Whether "select all" includes the item. */
  protected abstract isPlain(thing: Thing): boolean;
  /** Ids of what the line-up should wear, which "select all" leaves out. */
  protected get wanted(): ReadonlySet<OnlyId> {
    return new Set();
  }
  protected abstract refundOf(things: readonly Thing[]): Pair[];
  protected abstract takeApart(ids: OnlyId[]): void;
  abstract openTip(thing: Thing): void;

  /** Opens with an item selected. */
  openWith({ i64Id }: Pick<Thing, 'i64Id'>) {
    this.chosen.clear();
    this.chosen.add(i64Id);
    this.TurnOn();
  }

  override InitLay() {
    const { listBag, imgArrow } = this.uiView!;
    BindLSTip(listBag, imgArrow);
  }
  protected override taps(): Taps<'chongzhu'> {
    return {
      btnAuto: this.chooseAll,
      btnOper: this.ask,
    };
  }
  override BeforeTurnOn() {
    this.draw();
    // What is already selected may be far down.
    const chosen = this.things.findIndex((thing) => this.isChosen(thing));
    this.uiView!.listBag.scrollTo(Math.max(0, chosen));
  }
  override Closed() {
    this.chosen.clear();
  }

  /** Removes items from the selection that no longer exist. */
  protected draw() {
    const { things } = this;
    const ids = new Set(things.map(({ i64Id }) => i64Id));
    for (const id of this.chosen) if (!ids.has(id)) this.chosen.delete(id);
    const { listBag, btnAuto, btnOper } = this.uiView!;
    listBag.array = things.map((thing): Chosen<Thing> => ({ thing, window: this }));
    btnAuto.disabled = btnOper.disabled = !things.length;
    this.drawCount();
  }
  private drawCount() {
    this.uiView!.labCnt.text = `${this.chosen.size}/${this.most}`;
  }

  // ---- the choice -------------------------------------------------------------------------------

  isChosen({ i64Id }: Thing): boolean {
    return this.chosen.has(i64Id);
  }
  toggle({ i64Id }: Thing) {
    if (this.chosen.has(i64Id)) this.chosen.delete(i64Id);
    else if (this.chosen.size < this.most) this.chosen.add(i64Id);
    else TipMsg.messageLocal(TOO_MANY, [this.most]);
    this.drawCount();
  }
  private chooseAll() {
    const { wanted } = this;
    const plain = this.things.filter((thing) => this.isPlain(thing) && !wanted.has(thing.i64Id));
    if (!plain.length) TipMsg.messageLocal(this.nothingPlain);
    for (const { i64Id } of plain) if (this.chosen.size < this.most) this.chosen.add(i64Id);
    this.uiView!.listBag.refresh();
    this.drawCount();
  }

  // ---- taking apart -----------------------------------------------------------------------------

  private ask() {
    const chosen = this.things.filter((thing) => this.isChosen(thing));
    if (!chosen.length) return TipMsg.messageLocal(NOTHING_CHOSEN);
    const goods = this.refundOf(chosen).map(([id, count]) => makeItem(id, count));
    LayLingShiReburn.getMe().openlay(handler(this, this.send), goods);
  }
  private send() {
    this.takeApart([...this.chosen]);
  }
}
