/** Request types of "3.211", for heroes of the highest aptitude. */
export const GiftedAct = {
  LINK: 0,
  UNLINK: 1,
  BREAK_LIMIT: 2,
} as const;
