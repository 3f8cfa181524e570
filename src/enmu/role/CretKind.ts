/** Creatures by template id: heroes and, from a million on, monsters. */

import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';

const FIRST_MONSTER = 1000000;

export class CretKind {
  static readonly CretKind_Player = 1;

  static IsMonsterCard(id: number): boolean {
    return id >= FIRST_MONSTER;
  }

  static GetCardOrMonLoaderBase(id: number): Row<'guaiwu_cp'> | Row<'cards_cp'> | undefined {
    return GetLB(CretKind.IsMonsterCard(id) ? 'guaiwu_cp' : 'cards_cp').getDetail(id);
  }

  /** Returns a hero by its id, or by the id of an item that represents it. */
  static GetCardLoaderBase(id: number): Row<'cards_cp'> | undefined {
    const heroes = GetLB('cards_cp');
    const hero = heroes.find(id);
    if (hero) return hero;
    const item = CmnTable.GetItemLB(id);
    return item && heroes.getDetail(item.cardID);
  }
}
