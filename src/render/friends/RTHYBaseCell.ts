/**
 * A friend, with a button to give a point once a day. Also the base of the cells in other lists.
 */

import { Box, type PointerInput } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { stRelationInfo } from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { timeAgo } from '#utils/timeAgo';

/** Requests that were answered have no buttons any more. */
type ShownRelation = stRelationInfo & { isGone?: boolean };

const ONLINE = '#6a9523';
const OFFLINE = '#494949';

export class RTHYBaseCell extends Box {
  created() {
    this.on('click', this, this.tapped);
  }

  protected override showData(relation: ShownRelation | null) {
    if (!relation) return;
    const {
      szName,
      dwOnlyId: id,
      headId,
      headFrameId: frameId,
      headFrameEndTime: frameEnd,
    } = relation;
    const visible = !relation.isGone;
    this.fillChildren({
      person: { dataSource: { id, headId, frameId, frameEnd, level: relation.dwLevel } },
      name: playerName(szName),
      might: LT(100303) + StrUtils.ToPower(relation.dwFightScore),
      state: { text: this.stateOf(relation), color: relation.btState ? ONLINE : OFFLINE },
      btnOper: { visible, ...this.button(relation) },
      btnRefuse: { visible },
    });
    const name = this.getChildByName('name')!;
    this.getChildByName('state')!.x = name.x + name.width + 5;
  }

  protected stateOf({ btState, dwLastOnlineTime }: stRelationInfo): string {
    return btState ? LT(100660) : `(${timeAgo(dwLastOnlineTime)})`;
  }

  protected button({ szName }: stRelationInfo): object {
    if (GlobalRef.s_FriendMgr.DelMode) return { label: '删除', disabled: false };
    const isGiven = GlobalRef.s_FriendMgr.hasGivenTo(szName);
    return { label: isGiven ? '已赠送' : '赠送', disabled: isGiven };
  }

  protected act({ szName, dwOnlyId }: stRelationInfo, _button: Box) {
    if (GlobalRef.s_FriendMgr.DelMode) GlobalRef.s_FriendMgr.askToPart(szName, dwOnlyId);
    else GlobalRef.s_FriendMgr.SendGifts(szName);
  }

  private tapped({ target }: PointerInput) {
    if (this.dataSource && /^btn/.test(target.name)) this.act(this.dataSource, target as Box);
  }
}
