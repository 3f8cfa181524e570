/** What a player owns in amounts: gold, ingots, points. `goods.ts` has the ways to change them. */

import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import type { stCretCharBase } from '#netData';
import { type Feature, ofPlayer } from '../feature';

/** The level stands in the role's own record. */
export type Amount = Exclude<Value, typeof Value.VCT_LEVEL>;
const amounts = Object.values(Value).filter((type): type is Amount => type !== Value.VCT_LEVEL);

/** Amounts that players get in the role's base record when they come in. */
const base = {
  i64NowExp: Value.VCT_NOWEXP,
  i64MaxExp: Value.VCT_MAXEXP,
  dwGold: Value.VCT_NOWGOLD,
  dwZhuGold: Value.VCT_YB,
  dwFship: Value.VCT_FSHIP,
  EPVal: Value.VCT_EXPEDITION_POINTS,
  jjpoints: Value.VCT_JJ_POINTS,
  partnerspirit: Value.VCT_PARTNER_SPIRIT,
  experience: Value.VCT_EXPERIENCE,
  shengwang: Value.VCT_SHENGWANG,
  takeawayVal: Value.VCT_TAKEAWAY,
  xzpoints: Value.VCT_XZPOINTS,
  dwrplayval: Value.VCT_DWR_PLAYVAL,
  zppoints: Value.VCT_ZPPOINTS,
  contribution: Value.VCT_CONTRIBUTION,
} satisfies { [Field in keyof stCretCharBase]?: Amount };
const isInBase = new Set<Value>(Object.values(base));

export const wealth = ofPlayer(
  'wealth',
  Object.fromEntries(amounts.map((type) => [type, 0])) as Record<Amount, number>,
  (player, now, before) => {
    for (const type of amounts) {
      const changed = now[type] - (before?.[type] ?? 0);
      if (!changed || (!before && isInBase.has(type))) continue;
      player.send('2.2', { type, changed, finalValue: now[type] });
    }
  },
);

export const feature: Feature = {
  atLogin: {
    '2.12': (player) =>
      Object.fromEntries(
        Object.entries(base).map(([field, type]) => [field, wealth(player)[type]]),
      ),
    '3.200': (player) => ({ nCurNum: wealth(player)[Value.VCT_RAINBOW_DIAMOND] }),
  },
};
