/**
 * Finds a hero's codex entry. The codex lists heroes at their initial star, so higher stars share
 * that entry.
 */

import { GetLB, type Row } from '../tables/CmnTable';

export function codexEntryOf(template: number): Row<'tujian_cp'> | undefined {
  const codex = GetLB('tujian_cp');
  const own = codex.find(template);
  if (own) return own;
  const cards = GetLB('cards_cp');
  const hero = cards.find(template);
  if (!hero) return undefined;
  const isEarlier = ({ id }: Row<'tujian_cp'>) => {
    const entry = cards.find(id);
    return entry?.sign === hero.sign && entry.star <= hero.star;
  };
  const entries = codex.where(null).filter(isEarlier);
  return entries.sort((a, b) => b.id - a.id)[0];
}
