/**
 * Handicaps on the floors of the purgatory tower, shared by client and server. Players choose one
 * or both; some restrict the line-up.
 */

export interface Handicap {
  kind: number;
  /** Skill of the enemies, or the lost hit points as a negative number of ten-thousandths. */
  value: number;
  /** Maximum number of heroes. */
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

/** Parses both handicaps of a floor from its row in `shiliantaH_cp`. */
export const handicapsOf = ({
  Buff1,
  Buff2,
}: Record<'Buff1' | 'Buff2', readonly string[]>): Handicap[] =>
  [Buff1, Buff2].map((buff) => {
    const [kind = 0, value = 0, most = 0] = buff.map(Number);
    return { kind, value, most };
  });

/** Combined effect of the chosen handicaps. */
export function restrictions(taken: readonly Handicap[]) {
  const of = (...kinds: number[]) => taken.filter(({ kind }) => kinds.includes(kind));
  return {
    most: Math.min(FIVE, ...of(HandicapKind.fewHeroes).map(({ most }) => most)),
    noLord: of(HandicapKind.noLord).length > 0,
    /** Hit points with which heroes start, as a fraction. */
    life: of(HandicapKind.wounded).reduce((life, { value }) => life + value / UNIT, 1),
    /** Extra skills of the enemies. */
    skills: of(HandicapKind.skill, HandicapKind.otherSkill).map(({ value }) => value),
  };
}
