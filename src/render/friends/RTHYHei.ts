/** A blocked player. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FriendList } from '#logic/entity/friends';
import type { stRelationInfo } from '#netData';
import { RTHYBaseCell } from './RTHYBaseCell';

export class RTHYHei extends RTHYBaseCell {
  protected override button() {
    return { label: '移出' };
  }
  protected override act({ szName, dwOnlyId }: stRelationInfo) {
    // The same message removes friends and refuses requests; btType tells the server which list is
    // meant.
    GlobalRef.s_FriendMgr.send2svr('10.23', { btType: FriendList.blocked, szName, dwOnlyId });
  }
}
