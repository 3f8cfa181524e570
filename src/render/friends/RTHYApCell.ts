/** A friend request. */

import type { Node } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { stRelationInfo } from '#netData';
import { RTHYBaseCell } from './RTHYBaseCell';

const REQUESTS = 2;

/**
 * Both buttons end up in act, where the name of the tapped one decides.
 */
export class RTHYApCell extends RTHYBaseCell {
  protected override button() {
    return { label: '同意' };
  }
  protected override act({ szName, dwOnlyId }: stRelationInfo, { name }: Node) {
    // Any button but btnRefuse accepts. Accepting uses the same message as QueryAddF, with the
    // type of this list.
    const code = name === 'btnRefuse' ? '10.23' : '10.3';
    GlobalRef.s_FriendMgr.send2svr(code, { btType: REQUESTS, szName, dwOnlyId });
  }
}
