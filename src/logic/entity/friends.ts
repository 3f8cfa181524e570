/** Numbers of the friends' messages, shared by client and server. */

/** Lists of the friends window. */
export const FriendList = { friends: 0, blocked: 1, requests: 2, gifts: 3, recent: 4 } as const;

/** What a notice "10.27" is about. */
export const FriendNews = {
  online: 1,
  offline: 2,
  befriended: 3,
  parted: 4,
  blocked: 5,
  unblocked: 6,
  declined: 7,
} as const;

/** How many points a player can give to friends per day, and how many he can take. */
export const GIFTS_A_DAY = 30;
