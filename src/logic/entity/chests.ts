/** Opening chests, for client and server. */

/** So many are opened by one request. */
export const MOST_AT_ONCE = 100;
