/** What client and server agree on about the eggs of an event. */

/** What "28.118" asks for. */
export const EggAct = { choose: 0, smash: 1 } as const;
