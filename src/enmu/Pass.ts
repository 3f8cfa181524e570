/** Passes, as numbered in `zhanlingbase_cp` and the protocol. */
export const Pass = {
  DAILY: 1,
  WAR: 2,
  RANKED: 3,
  LIMITED: 4,
  HERO_1: 5,
  HERO_2: 6,
  /** The player selects one of its grand prizes. */
  CHOICE: 9,
  ORNAMENTS: 10,
  /** Shared by all festivals. */
  FESTIVAL: 11,
  HERO_3: 12,
  HERO_4: 13,
  ARENA: 14,
  LADDER: 15,
  RAIDS: 16,
  ESCORT: 17,
  /** For the territories. */
  PIONEER: 18,
  SKIN_1: 1001,
  SKIN_2: 1002,
  SKIN_3: 1003,
} as const;

/** In order. */
export const heroPasses: readonly number[] = [Pass.HERO_1, Pass.HERO_2, Pass.HERO_3, Pass.HERO_4];
export const skinPasses: readonly number[] = [Pass.SKIN_1, Pass.SKIN_2, Pass.SKIN_3];
