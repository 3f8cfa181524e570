/** Asks the player to confirm before a hero's talents are reset, and shows the refund. */

import { QueryType } from '#enmu/cmn/QueryType';
import type { EntityCard } from '#logic/entity/EntityCard';
import { makeItem } from '#logic/entity/ItemTool';
import { pricesOf } from '#logic/entity/talents';
import { type Refund, RefundWindow } from '../windows/RefundWindow';

export class LayTalentReset extends RefundWindow<EntityCard> {
  Open(hero: EntityCard) {
    this.open(hero);
  }

  protected shown(): Refund {
    return {
      title: '重置天赋',
      text: '花谢了还会再开，材料全部返还',
      items: pricesOf(this.m_Data!.vtalentid).map(([id, count]) => makeItem(id, count)),
      sure: '重置',
    };
  }
  protected goOn() {
    this.send2svr('2.7', { thequerytype: QueryType.QT_ResetTalent, parm1: this.m_Data!.OId });
  }
}
