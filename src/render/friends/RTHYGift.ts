/** A point received from another player. Claiming it also returns one. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FriendList } from '#logic/entity/friends';
import type { stRelationInfo } from '#netData';
import { LT } from '#utils/StrUtils';
import { timeAgo } from '#utils/timeAgo';
import { RTHYBaseCell } from './RTHYBaseCell';

export class RTHYGift extends RTHYBaseCell {
  protected override stateOf({ btState, dwLastOnlineTime }: stRelationInfo): string {
    // Unlike the base, shows the time without parentheses.
    return btState ? LT(100304) : timeAgo(dwLastOnlineTime);
  }
  protected override button() {
    return { label: '领取' };
  }
  /**
   * A stranger gets a friend request instead of a point. A friend gets one unless today's was
   * already given, so claiming several gifts from the same friend doesn't send more once the log
   * is updated.
   */
  protected override act({ szName, dwOnlyId }: stRelationInfo) {
    const friends = GlobalRef.s_FriendMgr;
    if (!friends.IsRelationType(szName)) friends.QueryAddF(FriendList.friends, szName, dwOnlyId);
    else if (!friends.hasGivenTo(szName)) friends.SendGifts(szName);
    // Claims the gift in all three cases.
    friends.send2svr('10.5', { sznames: [szName] });
  }
}
