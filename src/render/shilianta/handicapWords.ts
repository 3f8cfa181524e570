/** Names, descriptions and icons of the purgatory tower's handicaps. */

import { type Handicap, HandicapKind } from '#logic/entity/handicaps';
import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';

/**
 * Divides the stored loss, which counts in hundredths of a percent.
 */
const PERCENT = 100;

const { fewHeroes, noLord, wounded } = HandicapKind;
/** Texts for the name, the preparation window, and the explanation. */
const texts = {
  [fewHeroes]: { name: 200476, short: 200477, long: 200498, icon: 'fewHeroes' },
  [noLord]: { name: 200478, short: 200479, long: 200499, icon: 'noLord' },
  [wounded]: { name: 200484, short: 200485, long: 200500, icon: 'wounded' },
} as const;

export interface Described {
  name: string;
  desc: string;
  icon: string;
}

export function describe({ kind, value, most }: Handicap, isLong = false): Described {
  // A kind without an entry in the texts is taken for a skill, and its value is then the id of a
  // row in jineng_cp rather than an amount.
  if (!(kind in texts)) return describeSkill(value);
  const { name, short, long, icon } = texts[kind as keyof typeof texts];
  // The loss is stored as a negative number, so -2500 becomes "25%". The other two kinds put their
  // limit into the text instead, and value is not used.
  const amount = kind === wounded ? `${-value / PERCENT}%` : most;
  return {
    name: LT(name),
    desc: LT(isLong ? long : short, [amount]),
    icon: `ui/towers/${icon}.png`,
  };
}

/** Handicap that gives the opponents a skill. */
function describeSkill(id: number): Described {
  // The skill's texts come from its entry 1. An id that the table lacks would throw here, because
  // the assertions check nothing at runtime.
  const { name, effDesc, resID } = GetLB('jineng_cp').getDetail(id)![1]!;
  return { name, desc: StrUtils.FmtHtm2(`对手${effDesc}`), icon: resPath('icon', resID) };
}
