/** A blocked player. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { stRelationInfo } from '#netData';
import { RTHYBaseCell } from './RTHYBaseCell';

const BLOCKED = 1;

export class RTHYHei extends RTHYBaseCell {
  protected override button() {
    return { label: '移出' };
  }
  protected override act({ szName, dwOnlyId }: stRelationInfo) {
    GlobalRef.s_FriendMgr.send2svr('10.23', { btType: BLOCKED, szName, dwOnlyId });
  }
}
