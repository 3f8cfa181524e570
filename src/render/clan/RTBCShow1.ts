/** A row with a guild member, his contribution, and a menu for officers. */

import { Box, type Label, type PointerInput } from '#engine';
import { ClanJobKind } from '#enmu/clan';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import type { simpleClanMember } from '#netData';
import { serverSeconds } from '#utils/player';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { DAY } from '#utils/seconds';
import { timeAgo } from '#utils/timeAgo';
import { PanelClanMember } from './PanelClanMember';
import { tanhetishi } from './tanhetishi';

/** Absence after which a leader can be replaced. */
const MISSED = 2 * DAY;
/**
 * Ink for the job label in other members' rows, indexed by the numeric `power`, so the order must
 * follow the values of `ClanJobKind`. The player's own row takes a fixed colour instead.
 */
const JOBS = ['#6a5a50', '#6a3a9a', '#a8283a'];

const HERE = '#6a9523';
const AWAY = '#494949';
/**
 * Inks for the player's own row, which swaps the `ground` background for `own`. `here` serves two
 * labels: the state of a member who is present, and today's contribution when it isn't zero.
 */
const ON_INK = { text: '#fff5e3', soft: '#d5cbe6', here: '#7ff0b0' };
const ON_PAPER = { text: '#4e2a26', soft: '#7a5140', here: HERE };

/**
 * `showData` fills the row from its member, and one click listener on the whole row later reads
 * the same member back from `dataSource`. The buttons have no listeners of their own here, so
 * renaming them in the layout breaks `tapped`.
 */
export class RTBCShow1 extends Box {
  created() {
    this.on('click', this, this.tapped);
  }

  protected override showData(member: (simpleClanMember & { isGone: boolean }) | null) {
    if (!member) return;
    const { onlyId: id, headId, headframeId: frameId, cretlevel: level, viplev, power } = member;
    const isOwn = id === LoginDefine.s_LoginOnlyID;
    const { text, soft, here } = isOwn ? ON_INK : ON_PAPER;
    // The badge needs both a level above 0 and a platform where paying is possible.
    const hasBadge = viplev > 0 && PlatformInterface.getMe().canPay();
    const job = ClanJobKind.GetNameByClanJob(power);
    // The officer's menu needs a strictly higher rank: a player with power 1 gets the button for a
    // member with power 0, but not for another with power 1. It is also hidden on his own row and
    // for members who have left.
    this.fillChildren({
      ground: { visible: !isOwn, alpha: member.online ? 1 : 0.7 },
      own: { visible: isOwn },
      person: { dataSource: { id, headId, frameId, level } },
      vipImg: { skin: hasBadge ? `ui/baseImg/v${viplev}.png` : '' },
      cp: {
        text: LT(100303) + StrUtils.ToPower(member.fightscore),
        color: isOwn ? '#ffe59e' : '#8f4404',
      },
      labActiveLev: { text: `活跃${StrUtils.ToLev(member.actLev)}`, color: soft },
      labContr: { text: `贡献${StrUtils.ShowCoinStr(member.conValTotal)}`, color: soft },
      labCurContr: { text: `今天+${member.conValue}`, color: member.conValue ? here : soft },
      btnOper: { visible: !isOwn && !member.isGone && ClanDataMgr.ClanPower > power },
    });
    const line = this.getChildByName('line')!;
    Object.assign(line.getChildByName<Label>('labName')!, {
      text: playerName(member.cretName),
      color: text,
    });
    Object.assign(line.getChildByName<Label>('job')!, {
      text: job,
      color: isOwn ? '#ffe59e' : JOBS[power],
    });
    // Having left outweighs the online flag, so a former member who is still connected is shown as
    // gone.
    const isHere = member.online && !member.isGone;
    const away = member.isGone ? '已经离开' : `（${timeAgo(member.offline)}）`;
    Object.assign(line.getChildByName<Label>('labState')!, {
      text: isHere ? LT(100502) : away,
      color: isHere ? here : AWAY,
    });
    line.getChildByName('btnTanhe')!.visible = canReplace(member);
  }

  /**
   * The target's name decides between replacing the leader, the officer's menu and the player's
   * details. The tap is stopped first, so nodes above the row don't react as well. A tap on the
   * player's own row opens no details.
   */
  private tapped(input: PointerInput) {
    const member = this.dataSource as simpleClanMember | null;
    if (!member) return;
    input.stop();
    if (input.target.name === 'btnTanhe') tanhetishi.getMe().open(member);
    else if (input.target.name === 'btnOper') PanelClanMember.getMe().showOpt(this, member);
    else if (member.onlyId !== LoginDefine.s_LoginOnlyID)
      GlobalRef.s_SomeMgr.QueryTarDetail(member.onlyId);
  }
}

/**
 * Whether this leader can be replaced: after a long absence, or if he has replaced the player
 * recently.
 */
function canReplace({ online, power, offline }: simpleClanMember): boolean {
  if (power !== ClanJobKind.CJ_TongLing) return false;
  const members = PanelClanMember.getMe();
  // `offline` is the server time in seconds at which the member left the game, so it is compared
  // with the server's clock and not the device's. The limit is strict: exactly two days is not yet
  // enough.
  const isMissed = !online && serverSeconds() - offline > MISSED;
  // `mayReturn` is sufficient alone, even while the leader is online. A long absence counts only
  // together with `getJoinFlag`.
  return members.mayReturn || (isMissed && members.getJoinFlag);
}
