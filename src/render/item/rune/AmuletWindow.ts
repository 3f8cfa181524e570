/** Base of windows for a single amulet. They follow its changes and close when it is gone. */

import { mainTimer, type View } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { AmuletRow } from '#logic/entity/amulets';
import type { SkyBook } from '#logic/entity/SkyBook';
import { MgrCmn } from '../../MgrCmn';
import { wearerOf } from './MgrBook';

export abstract class AmuletWindow<V extends View> extends MgrCmn<V> {
  override leavesOthers = true;

  /** The amulet's object id. */
  protected id = 0;

  OpenLay({ onlyid }: { onlyid: number }) {
    this.id = onlyid;
    this.TurnOn();
  }

  protected override takes(): Takes {
    return {
      UIE_RUNEUPDATE: this.refreshSoon,
      itemCmdUpdateBagItem: this.refreshSoon,
      UIE_URes: this.refreshSoon,
    };
  }
  private refreshSoon() {
    if (this.isOpen) mainTimer.callLater(this, this.refresh);
  }
  private refresh() {
    if (!this.isOpen) return;
    if (GlobalRef.s_BookMgr.find(this.id)) this.draw();
    else this.TurnOff();
  }

  override BeforeTurnOn() {
    this.draw();
  }

  protected abstract draw(): void;

  protected get book(): SkyBook {
    return GlobalRef.s_BookMgr.find(this.id)!;
  }
  protected get row(): AmuletRow {
    return this.book.tpl!;
  }
  /** The amulet and its wearer (0 for none) as parameters of a request. */
  protected get named() {
    return { amuletonlyid: this.id, cardonlyid: wearerOf(this.id)?.OId ?? 0 };
  }
}
