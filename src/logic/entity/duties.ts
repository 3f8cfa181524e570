/**
 * Duties of heroes, and which of them block other uses: one rule for client and server. On the
 * server, each feature names its duty in `usesHero`; in the client, `heroDuties.ts` knows them all.
 */

/**
 * In order of priority for messages: duties that the player can end with a single "yes" come last.
 */
export const all = [
  'leads',
  'isLent',
  'locked',
  'enshrined',
  'isServed',
  'resonates',
  'onErrand',
  'exchanged',
  'hasStandIn',
  'assists',
  'linked',
  'serves',
  'fights',
] as const;
export type Duty = (typeof all)[number];

/** Other uses of a hero. */
export const Purpose = {
  GIVE_UP: 0,
  SERVE: 5,
  PUT_BACK: 8,
  ENSHRINE: 9,
  EXCHANGE: 10,
  GAIN_STAR: 11,
} as const;

/** Duties that don't block a purpose. Giving a hero up is blocked by any duty. */
const allows: Readonly<Record<number, readonly Duty[]>> = {
  [Purpose.SERVE]: ['linked'],
  [Purpose.PUT_BACK]: all,
  [Purpose.ENSHRINE]: ['enshrined'],
  [Purpose.EXCHANGE]: ['exchanged'],
  // The offered hero replaces one with as many stars.
  [Purpose.GAIN_STAR]: all.filter((duty) => duty !== 'exchanged'),
};

/** The first duty that blocks a purpose, or undefined. */
export const keptBy = (duties: readonly Duty[], purpose: number): Duty | undefined =>
  all.find((duty) => duties.includes(duty) && !allows[purpose]?.includes(duty));
