/** Rules of an event's eggs, shared by client and server. */

/** Request types of "28.118". */
export const EggAct = { choose: 0, smash: 1 } as const;
