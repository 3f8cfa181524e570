/** The player's hero fragments, kept in sync with the server. */

import type { Takes } from '#frame/Notice';
import { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { makeEach } from '#logic/entity/makeEach';
import type { stHeroPieceChange, stHeroPiecesInfo } from '#netData';

export class Fragments {
  readonly all = new Map<number, EntityItem>();

  constructor(private readonly changed: (fragment: EntityItem) => void) {}

  takes(): Takes {
    return { '1.5': this.forget, '3.41': this.fill, '3.42': this.update };
  }

  /** The login lists fragments only if there are any, so the old ones are cleared first. */
  private forget() {
    this.all.clear();
  }
  private fill({ infos }: stHeroPiecesInfo) {
    this.all.clear();
    for (const one of makeEach(infos, ({ itemid, itemcount }) => make(itemid, itemcount))) {
      this.all.set(one.dwBaseId, one);
      this.changed(one);
    }
  }

  private update({ pieceid, finalcount }: stHeroPieceChange) {
    const held = this.all.get(pieceid) ?? makeEach([pieceid], (id) => make(id, 0))[0];
    if (!held) return;
    held.dwCount = finalcount;
    if (finalcount > 0) this.all.set(pieceid, held);
    else this.all.delete(pieceid);
    this.changed(held);
  }
}

/** Fragments have no object id of their own, so their template id replaces it. */
function make(id: number, count: number): EntityItem {
  const fragments = new EntityItem(id, count);
  fragments.i64Id = id;
  return ItemUtils.GetItemData(fragments);
}
