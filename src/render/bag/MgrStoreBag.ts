/**
 * The vault beside the bag. A tap on an item offers to move it or, in fast mode, moves it
 * immediately.
 */

import { mainTimer } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityItem } from '#logic/entity/EntityItem';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import { byItem } from './orders';

const FEATURE = 112;

export class MgrStoreBag extends MgrCmn<Views['cangku']> {
  override readonly opensWith = FEATURE;
  override leavesOthers = true;

  constructor() {
    super(view('cangku'));
  }

  protected override takes(): Takes {
    return {
      '3.8': ({ thecode }) => TipMsg.StrErr('3.8', thecode),
      '3.29': ({ thecode }) => TipMsg.StrErr('3.29', thecode),
      UIE_ItemsInit: this.redrawSoon,
      UIE_ItemUpdate: this.redrawSoon,
      UIE_DeleteItemFinal: this.redrawSoon,
    };
  }

  /** Fast mode: a tap moves the whole stack. */
  get FastAcc(): boolean {
    return !!this.uiView?.btnFastAccess.selected;
  }

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listItemsVault, lay.imgArrowVault);
    BindLSTip(lay.listItemsPack, lay.imgArrowPack);
  }

  override BeforeTurnOn() {
    this.draw();
  }

  /** Deferred, as each moved item is reported separately. */
  private redrawSoon() {
    if (this.isOpen) mainTimer.callLater(this, this.draw);
  }

  private draw() {
    const { listItemsVault, listItemsPack, labCountVault, labCountPack } = this.uiView!;
    const { Vault, GetBag } = GlobalData.data;
    listItemsVault.array = cellsOf(Vault.items.values(), true);
    listItemsPack.array = cellsOf(GetBag.items.values(), false);
    labCountVault.text = `${Vault.items.size}/200`;
    labCountPack.text = `${GetBag.items.size}`;
  }

  /** Moves a stack to the other side. */
  move({ i64Id, dwCount }: EntityItem, isInVault: boolean) {
    this.send2svr(isInVault ? '3.29' : '3.8', { items: [{ i64id: i64Id, itemnum: dwCount }] });
  }
}

export interface Stored {
  item: EntityItem;
  /** In the vault, not in the bag. */
  vaultType: boolean;
}

function cellsOf(items: Iterable<EntityItem>, vaultType: boolean): Stored[] {
  return [...items].sort(byItem).map((item) => ({ item, vaultType }));
}
