/** Request types of "2.165", for the beasts and the visiting ladies. */
export const CompanionAct = {
  BIND: 0,
  UNBIND: 1,
  RAISE_GRADE: 2,
  RAISE_LEVEL: 3,
  BEGIN_ANEW: 4,

  DRINK_TEA: 5,
  HURRY: 6,
  BUY_STAMINA: 7,
  GREET: 8,
  GIVE: 9,
  FREE_THEM: 10,
} as const;
