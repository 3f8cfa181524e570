/** Requests of the boards that list the first players to achieve something. */

/** Request types of "28.1". */
export const FirstsAsk = { take: 0, summary: 1, achievers: 2, takeAll: 3 } as const;
