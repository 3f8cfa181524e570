/** Heroes of a camp as the codex lists them, in groups by importance. */

import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCard } from '#logic/entity/EntityCard';
import { GetLB, type Row } from '#logic/tables/CmnTable';

export interface CodexEntry {
  card: EntityCard;
  tpl: Row<'tujian_cp'>;
}
export interface CodexGroup {
  title: string;
  cards: CodexEntry[];
  /** Number of heroes in the group that the player has had. */
  actNum: number;
}

const LAST_GROUP = 10;
/** Bit mask with all ten tasks for the rise beyond ten stars done. */
const RISEN = 1023;

/** The hero at the entry's level, with all rise tasks done if it can rise. */
export function heroOf({ id, lev, grade }: Row<'tujian_cp'>): EntityCard {
  const canRise = CardUtils.canRise(GetLB('cards_cp').getDetail(id)!);
  return new EntityCard({ cardid: id, lev, insqua: grade, task: canRise ? RISEN : 0 });
}

export function groupsOf(camp: number, isMet: (id: number) => boolean): CodexGroup[] {
  const entries = GetLB('tujian_cp')
    .where({ fakecamp: camp })
    .filter(({ hide, group }) => !hide && group <= LAST_GROUP)
    .map((tpl) => ({ tpl, card: heroOf(tpl) }))
    .sort((a, b) => b.card.XingLev - a.card.XingLev || b.tpl.id - a.tpl.id);
  const numbers = [...new Set(entries.map(({ tpl }) => tpl.group))].sort((a, b) => b - a);
  return numbers.map((group) => {
    const cards = entries
      .filter(({ tpl }) => tpl.group === group)
      .sort((a, b) => a.tpl.order - b.tpl.order);
    const actNum = cards.filter(({ tpl }) => isMet(tpl.id)).length;
    return { title: cards[0]!.tpl.groupName, cards, actNum };
  });
}

/** Links the entries, so that the player can move from page to page. */
export function linkEntries(entries: readonly CodexEntry[]) {
  entries.forEach(({ card }, i) => {
    card.Prev = entries[i - 1]?.card;
    card.Next = entries[i + 1]?.card;
  });
}
