/**
 * For what the player needs a hero, and what of that keeps him from being had for something else: one rule for client and
 * server. On the server each feature names the duty that it gives in `usesHero`, in the client `heroDuties.ts` knows them all.
 */

/** In the order in which they are told: those that the player can end with a single "yes" come last. */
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

/** For what somebody may be wanted. */
export const Purpose = { GIVE_UP: 0, SERVE: 5, PUT_BACK: 8, ENSHRINE: 9, EXCHANGE: 10 } as const;

/** What doesn't keep him from it; nobody who has any duty is given up. */
const allows: Readonly<Record<number, readonly Duty[]>> = {
  [Purpose.SERVE]: ['linked'],
  [Purpose.PUT_BACK]: all,
  [Purpose.ENSHRINE]: ['enshrined'],
  [Purpose.EXCHANGE]: ['exchanged'],
};

/** The first of a hero's duties that keeps him from it. */
export const keptBy = (duties: readonly Duty[], purpose: number): Duty | undefined =>
  all.find((duty) => duties.includes(duty) && !allows[purpose]?.includes(duty));
