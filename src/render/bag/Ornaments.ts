/** Ornaments that aren't worn, kept in sync with the server. */

import type { Takes } from '#frame/Notice';
import { makeItem } from '#logic/entity/ItemTool';
import { makeEach } from '#logic/entity/makeEach';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbLSBagDel, pbLSEquip, pbSyncLSBag } from '#netData';

/** Operation codes of '3.158'. */
const ALL = 0;
/**
 * Any code but these two adds ornaments or updates known ones.
 */
const GONE = 2;

export class Ornaments {
  all: pbLSEquip[] = [];

  constructor(private readonly changed: () => void) {}

  takes(): Takes {
    return { '3.158': this.sync, '3.167': this.remove };
  }

  private sync({ optype, itms }: pbSyncLSBag) {
    const ids = new Set(itms.map(({ onlyid }) => onlyid));
    // With 1 and 2 held, a message about 2 and 3 leaves 2 and 3 for ALL, and 1 for GONE. Any other
    // code leaves 1, 2 and 3, where 2 has its new state and has moved behind 1.
    const others = optype === ALL ? [] : this.all.filter(({ onlyid }) => !ids.has(onlyid));
    this.all = optype === GONE ? others : [...others, ...itms];
    this.changed();
  }

  private remove({ oids }: pbLSBagDel) {
    // Makes a new array, so whoever still holds the previous one keeps an unchanged list.
    this.all = this.all.filter(({ onlyid }) => !oids.includes(onlyid));
    this.changed();
  }

  /** Ornaments with their table rows. */
  entries() {
    return makeEach(this.all, (info) => {
      const infos = makeItem(info.baseid);
      const { baseInfo } = infos;
      // The same table row appears under three names, and pos is undefined without a row in the
      // ornaments' table.
      return {
        dwBaseId: info.baseid,
        swhislev: info.intenlv,
        info,
        pos: GetLB('lingshi_cp').getDetail(info.baseid)?.pos,
        item: baseInfo,
        baseInfo,
        templateInfo: baseInfo,
        infos,
      };
    });
  }
}
