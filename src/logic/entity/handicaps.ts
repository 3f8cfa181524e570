/**
 * What makes a floor of the purgatory tower harder. The player takes one or both along; some restrict his line-up. For
 * client and server.
 */

export interface Handicap {
  kind: number;
  /** The skill that the foes have, or what is lost of life, as a negative share of 10,000. */
  value: number;
  /** How many heroes may come. */
  most: number;
}

export const HandicapKind = {
  skill: 1,
  fewHeroes: 2,
  otherSkill: 3,
  noLord: 4,
  wounded: 5,
} as const;

const FIVE = 5;
const UNIT = 10_000;

/** Both of a floor, as its row in `shiliantaH_cp` writes them. */
export const handicapsOf = ({
  Buff1,
  Buff2,
}: Record<'Buff1' | 'Buff2', readonly string[]>): Handicap[] =>
  [Buff1, Buff2].map((buff) => {
    const [kind = 0, value = 0, most = 0] = buff.map(Number);
    return { kind, value, most };
  });

/** What those that were taken along mean together. */
export function restrictions(taken: readonly Handicap[]) {
  const of = (...kinds: number[]) => taken.filter(({ kind }) => kinds.includes(kind));
  return {
    most: Math.min(FIVE, ...of(HandicapKind.fewHeroes).map(({ most }) => most)),
    noLord: of(HandicapKind.noLord).length > 0,
    /** With how much of their life heroes begin, as a share. */
    life: of(HandicapKind.wounded).reduce((life, { value }) => life + value / UNIT, 1),
    /** What the foes can do besides. */
    skills: of(HandicapKind.skill, HandicapKind.otherSkill).map(({ value }) => value),
  };
}
