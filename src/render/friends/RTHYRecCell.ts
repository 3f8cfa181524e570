/** Somebody who was suggested or found. */

import { classOf } from '#classes';
import type { Box } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { stRelationInfo } from '#netData';
import { untilAnswered } from '../Patience';
import { RTHYBaseCell } from './RTHYBaseCell';

const FRIENDS = 0;

export class RTHYRecCell extends RTHYBaseCell {
  protected override button() {
    return { disabled: false };
  }
  protected override act({ szName, dwOnlyId }: stRelationInfo, button: Box) {
    GlobalRef.s_FriendMgr.QueryAddF(FRIENDS, szName, dwOnlyId);
    const panel = classOf('LayAddFriend').getMe();
    untilAnswered(button, panel, () => panel.Open(true));
  }
}
