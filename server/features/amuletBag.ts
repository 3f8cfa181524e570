/** The player's amulets. They don't stack, and unworn ones have a bag to themselves. */

import { randomInt } from 'node:crypto';
import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import { type AmuletRow, amuletRow, choicesOf, skillLevels } from '#logic/entity/amulets';
import { CmnTable } from '#logic/tables/CmnTable';
import type { pbAmulet, pbAmuletAttr, stBaseAttrInfo, stBaseItemInfo } from '#netData';
import { listed } from '#utils/pairs';
import { type Feature, ofPlayer, type Player } from '../feature';
import { oneOf } from '../luck';
import { wealth } from '../player/wealth';
import { changesIn } from '../singles';

export const amulets = ofPlayer(
  'amulets',
  {
    bag: [] as pbAmulet[],
    lastId: 0,
    /** Recasts since the last lucky one, by quality. */
    recasts: {} as Record<number, number>,
  },
  (player, { bag, recasts }, before) => {
    if (!before) {
      const amuletpoint = wealth(player)[Value.VCT_AMULETPOINT];
      player.send('3.33', { amulets: bag, amuletpoint, refreshtimes: listed(recasts) });
      return;
    }
    const { changed, gone } = changesIn(bag, before.bag, ({ onlyid }) => onlyid);
    if (gone.length) player.send('3.73', { changed: gone, isadd: false });
    if (changed.length) player.send('3.73', { changed, isadd: true });
  },
);

/** Adds an amulet. Its skills are random unless they are chosen. */
export function addAmulet(player: Player, baseid: number, chosen?: stBaseItemInfo[]): pbAmulet {
  const owned = amulets(player);
  const row = amuletRow(baseid)!;
  const set = { attrs: rollAttrs(row), skills: chosen ?? rollSkills(row), attrsPlus: [] };
  const dattrs: pbAmuletAttr[] = row.isExp ? [] : [set];
  const amulet = { onlyid: ++owned.lastId, baseid, pos: 0, lev: 0, exp: 0, dattrs };
  owned.bag.push(amulet);
  return amulet;
}

// ---- random results -----------------------------------------------------------------------------

/** Chance in percent that a skill is one quality better than the amulet. */
const BETTER = 10;

/** Each attribute type appears at most once. */
export function rollAttrs(row: AmuletRow, first = 0): stBaseAttrInfo[] {
  const attrs: stBaseAttrInfo[] = [];
  for (const choices of choicesOf(row, first)) {
    const left = choices.filter(({ type }) => !attrs.some(({ attrtype }) => attrtype === type));
    if (!left.length) continue;
    const { type: attrtype, value: attrvalue } = oneOf(left);
    attrs.push({ attrtype, attrvalue });
  }
  return attrs;
}

/** With `isLucky`, the first skill has the best possible quality. */
export function rollSkills(row: AmuletRow, isLucky = false): stBaseItemInfo[] {
  const all = CmnTable.GetLBList('fuwenskill_cp');
  const best = Math.min(row.quality + 1, Math.max(...all.map(({ quality }) => quality)));
  const taken = new Set<number>();
  return skillLevels(row).map((itemcount, at) => {
    const isBest = (isLucky && !at) || randomInt(100) < BETTER;
    const fits = (quality: number) => (isBest ? quality === best : quality <= row.quality);
    const { id } = oneOf(all.filter(({ id, quality }) => fits(quality) && !taken.has(id)));
    taken.add(id);
    return { itemid: id, itemcount };
  });
}

export const feature: Feature = {
  keeps: {
    includes: (item) => !!amuletRow(item),
    add(player, item, count) {
      for (let i = 0; i < count; i++) addAmulet(player, item);
    },
  },
};
