/** What "3.211" asks of the most gifted heroes. */
export const GiftedAct = {
  LINK: 0,
  UNLINK: 1,
  BREAK_LIMIT: 2,
} as const;
