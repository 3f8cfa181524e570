/** The player's resources: gold, ingots, points. Use `goods.ts` to change them. */

import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import type { stCretCharBase } from '#netData';
import { type Feature, ofPlayer } from '../feature';

/** The level is stored in the role's own record. */
export type Amount = Exclude<Value, typeof Value.VCT_LEVEL> | Plain;
const amounts = Object.values(Value).filter(
  (type): type is Exclude<Value, typeof Value.VCT_LEVEL> => type !== Value.VCT_LEVEL,
);

/** Resources without a `ValueChangeType` are stored under their id plus this. */
export const PLAIN = 1000;
type Plain = number & { readonly plain: true };
/** The amount of such a resource: `wealth(player)[plain(23)]`. */
export const plain = (resource: number) => (PLAIN + resource) as Plain;

/** Amounts included in the role's base record at login. */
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

type Amounts = Record<Amount, number>;

export const wealth = ofPlayer(
  'wealth',
  Object.fromEntries(amounts.map((type) => [type, 0])) as Amounts,
  (player, now, before) => {
    for (const type of amounts) {
      const changed = now[type] - (before?.[type] ?? 0);
      // At login zeros are sent, too: after a reconnect, the page still shows the old amount.
      if (before ? !changed : isInBase.has(type)) continue;
      player.send('2.2', { type, changed, finalValue: now[type] });
    }
    const infos = (before ? changesOf(now, before) : entriesOf(now))
      .filter(([amount]) => amount >= PLAIN)
      .map(([amount, value]) => ({ resid: amount - PLAIN, value }));
    if (infos.length) player.send('13.40', { infos });
  },
  (player, now, before) => {
    for (const [amount, value, old] of changesOf(now, before)) {
      player.world.features.amountChanged(player, amount, value, old);
    }
  },
);

function changesOf(
  now: Amounts,
  before?: Amounts,
): [amount: Amount, now: number, before: number][] {
  return entriesOf(now)
    .map(([amount, value]): [Amount, number, number] => [amount, value, before?.[amount] ?? 0])
    .filter(([, value, old]) => value !== old);
}
const entriesOf = (all: Amounts) =>
  Object.entries(all).map(([amount, value]) => [Number(amount) as Amount, value] as const);

export const feature: Feature = {
  atLogin: {
    '2.12': (player) =>
      Object.fromEntries(
        Object.entries(base).map(([field, type]) => [field, wealth(player)[type]]),
      ),
    '3.200': (player) => ({ nCurNum: wealth(player)[Value.VCT_RAINBOW_DIAMOND] }),
  },
};
