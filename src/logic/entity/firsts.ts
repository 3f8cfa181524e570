/** What the boards of those who were first are asked for, by client and server. */

/** What "28.1" asks for. */
export const FirstsAsk = { take: 0, summary: 1, achievers: 2, takeAll: 3 } as const;
