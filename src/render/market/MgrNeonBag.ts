/** The player's neon market items, rarest first. Receives updates also while closed. */

import type { Takes } from '#frame/Notice';
import { bagSize, thingOf } from '#logic/entity/market';
import type { Messages, stBaseItemInfo } from '#netData';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';

/**
 * Keeps the held stacks from "31.159" messages and shows them sorted. SyncBag replaces or merges
 * the list whether or not a view exists, and draw copies it into the view once there is one, so
 * opening needs no request of its own.
 */
const [ALL, CHANGED] = [0, 3];

export class MgrNeonBag extends MgrCmn<Views['NiHongbeibao']> {
  override leavesOthers = true;

  ListItems: readonly stBaseItemInfo[] = [];

  constructor() {
    super(view('NiHongbeibao'));
  }

  protected override takes(): Takes {
    return { '31.159': this.SyncBag };
  }
  SyncBag({ changetype, items }: Messages['31.159']) {
    if (changetype === ALL) this.ListItems = items;
    if (changetype === CHANGED) {
      // The later entry wins in the Map, so incoming counts are totals: held 7×2 and incoming 7×5
      // give 7×5, not 7×7.
      const counts = new Map([...this.ListItems, ...items].map((one) => [one.itemid, one]));
      this.ListItems = [...counts.values()];
    }
    // A stack that is used up arrives with count 0 and is dropped here.
    this.ListItems = this.ListItems.filter(({ itemcount }) => itemcount > 0);
    this.draw();
  }

  override InitLay() {
    BindLSTip(this.uiView!.listBag, this.uiView!.imgArrow);
  }
  override Opened() {
    this.draw();
  }
  private draw() {
    if (!this.uiView) return;
    const rarity = ({ itemid }: stBaseItemInfo) => thingOf(itemid)?.value ?? 0;
    // Sorts a copy, so ListItems keeps its own order.
    this.uiView.listBag.array = [...this.ListItems].sort((a, b) => rarity(b) - rarity(a));
    this.uiView.labSize.text = `${this.ListItems.length}/${bagSize()}`;
  }
}
