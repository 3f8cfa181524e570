/** Lets the player choose the inscription of a cell. */

import { AttrKind } from '#enmu/AttrKind';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityInscription } from '#logic/entity/EntityInscription';
import { kindOfCell, powerOfInscription, skillWords } from '#logic/entity/inscriptions';
import type { OnlyId } from '#logic/net/onlyId';
import { CmnTable } from '#logic/tables/CmnTable';
import { ChangeList, type Choice } from '../item/ChangeList';

/**
 * What `GraphManager.openOper` passes to `open`. The getters below read it from `m_Data`.
 */
interface Place {
  bag: readonly EntityInscription[];
  /** The inscription in the cell now. */
  equip: EntityInscription | undefined;
  index: number;
}

export class GraphOperPanel extends ChangeList<Place> {
  constructor() {
    super('mingwengenghuan');
  }

  protected get worn(): Choice | undefined {
    const { equip } = this.m_Data!;
    // An empty cell has no `equip`, so there is no worn choice either.
    return equip && choiceOf(equip);
  }
  protected get others(): Choice[] {
    const { bag } = this.m_Data!;
    // Sorts a copy, because `bag` is readonly and belongs to the caller. The highest level comes
    // first, and equal levels are ordered by descending base id.
    return [...bag].sort((a, b) => b.tpl.lev - a.tpl.lev || b.baseId - a.baseId).map(choiceOf);
  }

  /**
   * Limits the table to rows of the type that the cell accepts, so the kinds offered match the bag
   * that `openOper` filtered by the same type.
   */
  protected override get kinds() {
    const type = kindOfCell(this.m_Data!.index);
    return CmnTable.GetLBList('mingwen_cp').filter((row) => row.type === type);
  }

  /** Puts an inscription into the cell. If it is already there, the server removes it. */
  protected wear(id: OnlyId) {
    GlobalRef.graphMan.reqSet(this.m_Data!.index, Number(id));
  }
  /**
   * Relies on `id` being the inscription in the cell. The same request with another id would put
   * that one in.
   */
  protected takeOff(id: OnlyId) {
    this.wear(id);
  }
}

function choiceOf(inscription: EntityInscription): Choice {
  return {
    id: inscription.onlyId,
    item: inscription,
    level: inscription.tpl.lev,
    attrs: AttrKind.GetStrToPair(inscription.tpl.attr),
    effect: skillWords(inscription.tpl),
    score: powerOfInscription(inscription.tpl),
  };
}
