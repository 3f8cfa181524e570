/** Somebody who was suggested or found. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { stRelationInfo } from '#netData';
import { RTHYBaseCell } from './RTHYBaseCell';

const FRIENDS = 0;

export class RTHYRecCell extends RTHYBaseCell {
  protected override button() {
    return { disabled: false };
  }
  protected override act({ szName, dwOnlyId }: stRelationInfo) {
    GlobalRef.s_FriendMgr.QueryAddF(FRIENDS, szName, dwOnlyId);
    this.fillChildren({ btnOper: { disabled: true } });
  }
}
