/** A suggested player or a search result. */

import { classOf } from '#classes';
import type { Box } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { FriendList } from '#logic/entity/friends';
import type { stRelationInfo } from '#netData';
import { untilAnswered } from '../RequestLock';
import { RTHYBaseCell } from './RTHYBaseCell';

export class RTHYRecCell extends RTHYBaseCell {
  protected override button({ szName, dwOnlyId }: stRelationInfo) {
    // Comes before the friend check, because a search can find the player's own character, who
    // isn't in the friend list.
    if (dwOnlyId === GlobalData.data.Only64ID) return { label: '我自己', disabled: true };
    const isFriend = GlobalRef.s_FriendMgr.IsRelationType(szName);
    return { label: isFriend ? '已是好友' : '加好友', disabled: isFriend };
  }
  protected override act({ szName, dwOnlyId }: stRelationInfo, button: Box) {
    const panel = classOf('LayAddFriend').getMe();
    // The callback redraws the panel if it is still open. That runs button again, which decides
    // anew from the friend list whether the player can be added.
    untilAnswered(button, panel, () => panel.Open(true));
    GlobalRef.s_FriendMgr.QueryAddF(FriendList.friends, szName, dwOnlyId);
  }
}
