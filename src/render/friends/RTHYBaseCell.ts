/**
 * A friend, with a button to give a point once a day. Also the base of the cells in other lists.
 */

import { Box, type Label, type PointerInput } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { stRelationInfo } from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { timeAgo } from '#utils/timeAgo';
import { fitText } from '../runtime/fitText';

/** Requests that were answered have no buttons any more. */
type ShownRelation = stRelationInfo & { isGone?: boolean };

const ONLINE = '#6a9523';
const OFFLINE = '#494949';
/** Between name, state and buttons. */
const GAP = 5;

/**
 * Subclasses keep the layout and the tap handling, and override stateOf, button and act for what
 * differs. What button shows must match what act does.
 */
export class RTHYBaseCell extends Box {
  created() {
    this.on('click', this, this.tapped);
  }

  protected override showData(relation: ShownRelation | null) {
    // Without data, the children stay as they were.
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
      might: LT(100303) + StrUtils.ToPower(relation.dwFightScore),
      state: { text: this.stateOf(relation), color: relation.btState ? ONLINE : OFFLINE },
      btnOper: { visible, ...this.button(relation) },
      btnRefuse: { visible },
    });
    const name = this.getChildByName<Label>('name')!;
    const state = this.getChildByName<Label>('state')!;
    // The leftmost button limits the name. Cells without btnRefuse end at btnOper.
    const button = this.getChildByName('btnRefuse') ?? this.getChildByName('btnOper')!;
    // The state must have its text by now, as its width is subtracted. With the button at 400, the
    // name at 100 and a state 80 wide, 400 - 100 - 80 - 10 leaves 210.
    fitText(name, playerName(szName), button.x - name.x - state.textWidth - 2 * GAP);
    // Needs the fitted width of the name, so it comes last.
    state.x = name.x + name.width + GAP;
  }

  protected stateOf({ btState, dwLastOnlineTime }: stRelationInfo): string {
    return btState ? LT(100660) : `(${timeAgo(dwLastOnlineTime)})`;
  }

  protected button({ szName }: stRelationInfo): object {
    // Enables the button explicitly, because it may still be disabled from showing a point already
    // given.
    if (GlobalRef.s_FriendMgr.DelMode) return { label: '删除', disabled: false };
    const isGiven = GlobalRef.s_FriendMgr.hasGivenTo(szName);
    return { label: isGiven ? '已赠送' : '赠送', disabled: isGiven };
  }

  /**
   * Checks DelMode first, as button does, so a tap does what the label says. Removing asks for
   * confirmation, giving doesn't.
   */
  protected act({ szName, dwOnlyId }: stRelationInfo, _button: Box) {
    if (GlobalRef.s_FriendMgr.DelMode) GlobalRef.s_FriendMgr.askToPart(szName, dwOnlyId);
    else GlobalRef.s_FriendMgr.SendGifts(szName);
  }

  private tapped({ target }: PointerInput) {
    // One listener serves the whole cell: taps count only on children whose name starts with
    // "btn", and only while the cell has data.
    if (this.dataSource && /^btn/.test(target.name)) this.act(this.dataSource, target as Box);
  }
}
