/** Request types of "2.174". */
export const RealmAct = {
  VIEW: 0,
  RAISE: 1,
  RESET: 2,
  LEARN: 3,
  LOWER: 4,
  CHANGE_SKILL: 5,
  USE: 6,
} as const;
