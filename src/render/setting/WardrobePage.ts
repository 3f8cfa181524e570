/** Base of wardrobe pages on which the player selects, previews and wears an item. */

import { type Button, handler, type Label, type List, type Node, type View } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { LT } from '#utils/StrUtils';
import type { TapsOn } from '#views';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { BindLSTip } from '../scrollHints';
import type { Look } from './LookCell';

/**
 * Runs the cycle of selecting, previewing and wearing, while subclasses supply the list, its looks
 * and the two actions. `redraw` sorts the looks and settles the selection, which leads to `OnSel`
 * for the details and the preview. `change` hands the selected look to `putOn`, and "2.27" or
 * `UIE_Feature` triggers the next `redraw`.
 */
const WORN = 100652;
const CHANGE = 100655;
const LOCKED = 100800;

type Parts = View & {
  labelName: Label;
  labDesc: Label;
  btnChange: Button;
  imagearr: Node;
};

export abstract class WardrobePage<V extends Parts> extends MgrCmn<V> {
  protected abstract readonly tab: number;
  protected abstract get list(): List;
  protected abstract looks(): Look[];
  /** Shows a preview. */
  protected abstract tryOn(look: Look): void;
  /**
   * Called only for an owned look.
   */
  protected abstract putOn(look: Look): void;

  override MgrInit() {
    RTNav.AddNav('tabFeature', this.tab, this, 'boxContent', GlobalRef.s_FeatureMgr);
  }
  protected override takes(): Takes {
    return { '2.27': this.redraw, UIE_Feature: this.redraw };
  }

  override InitLay() {
    this.list.selectHandler = handler(this, this.OnSel);
    BindLSTip(this.list, this.uiView!.imagearr);
  }
  protected override taps(): TapsOn<Parts> {
    return { btnChange: this.change };
  }
  override Opened() {
    // Forgets the choice of the last opening, so `redraw` falls back to the first row, which is
    // the worn look if there is one.
    this.list.selectedIndex = -1;
    this.redraw();
  }

  /** Worn items come first, then owned ones. */
  protected redraw() {
    if (!this.isOpen) return;
    // Has to be read before the array is replaced, because the index refers to the old order.
    const chosen: Look | undefined = this.list.array[this.list.selectedIndex];
    const looks = this.looks();
    looks.sort(
      (a, b) => Number(b.isWorn) - Number(a.isWorn) || Number(b.isOwned) - Number(a.isOwned),
    );
    this.list.array = looks;
    // `findIndex` gives -1 if nothing was chosen or the look is gone; `Math.max` turns that into
    // the first row.
    const index = Math.max(
      0,
      looks.findIndex(({ id }) => id === chosen?.id),
    );
    // If the index stays the same, a different look may still sit there, so the details are
    // refreshed directly.
    if (this.list.selectedIndex === index) this.OnSel(index);
    else this.list.selectedIndex = index;
  }

  private OnSel(at: number) {
    const look: Look | undefined = this.list.array[at];
    // An empty list or index -1 ends here.
    if (!look) return;
    const { labelName, labDesc, btnChange } = this.uiView!;
    labelName.text = look.name;
    labDesc.text = look.desc;
    btnChange.label = LT(look.isWorn ? WORN : look.isOwned ? CHANGE : LOCKED);
    btnChange.disabled = look.isWorn || !look.isOwned;
    this.tryOn(look);
  }

  private change() {
    const look: Look | undefined = this.list.array[this.list.selectedIndex];
    if (look?.isOwned) this.putOn(look);
  }
}
