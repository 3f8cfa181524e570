/**
 * Invites members to the player's sealing: one, all who are online, or everyone in the guild chat.
 */

import { handler, mainTimer } from '#engine';
import { ClanJobKind } from '#enmu/clan';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { simpleClanMember } from '#netData';
import { SECOND } from '#utils/ms';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { timeAgo } from '#utils/timeAgo';
import { type Taps, type Views, view } from '#views';
import { fitRows } from '../../windows/fitRows';
import { SharedWindow } from '../../windows/SharedWindow';

const SECONDS = 100930;
const HERE = 100502;
const MIGHT = 100303;
const PAUSE = 60;

/**
 * `MgrClanFm` refreshes this window while the player's sealing runs and turns it off otherwise.
 * Who has been invited isn't kept here but read from `inviteIds` at each redraw, so a button
 * changes when the manager's data do, not at the tap.
 */
export class TipsFmMember extends SharedWindow<Views['guildfengmo3'], readonly simpleClanMember[]> {
  private members: readonly simpleClanMember[] = [];
  private pause = 0;

  constructor() {
    super(view('guildfengmo3'));
  }
  protected override takes(): Takes {
    return {
      '6.27': ({ msg }) => {
        const others = msg.filter(({ onlyId }) => onlyId !== LoginDefine.s_LoginOnlyID);
        // Those online come first, and within both groups the higher `power`. `filter` has made a
        // new array, so sorting doesn't reorder the message.
        this.members = others.sort(
          (a, b) => Number(b.online) - Number(a.online) || b.power - a.power,
        );
        this.redraw();
      },
    };
  }

  override Opened() {
    // Who is online may have changed since the last opening, so the window starts empty and is
    // filled when '6.27' arrives.
    this.members = [];
    super.Opened();
    this.send2svr('6.26');
  }

  /** Members who are online and haven't been invited today. */
  private get invitable(): simpleClanMember[] {
    const { inviteIds } = GlobalRef.s_fm;
    return this.members.filter(({ online, onlyId }) => online && !inviteIds.includes(onlyId));
  }

  refresh() {
    this.redraw();
  }
  protected shown() {
    return this.members;
  }
  protected fill(members: readonly simpleClanMember[]) {
    const { listMass, btnAll } = this.uiView!;
    // The getter builds a new array at each call, so it is read once here. It holds the same
    // objects as `members`, which is why `includes(member)` works in the rows below.
    const { invitable } = this;
    btnAll.disabled = !invitable.length;
    listMass.array = members.map((member) => {
      const { onlyId: id, headId, headframeId: frameId, cretlevel: level, online } = member;
      const wasCalled = GlobalRef.s_fm.inviteIds.includes(id);
      return {
        person: { dataSource: { id, headId, frameId, level } },
        name: playerName(member.cretName),
        might: [
          ClanJobKind.GetNameByClanJob(member.power),
          online ? LT(HERE) : timeAgo(member.offline),
          LT(MIGHT) + StrUtils.ToPower(member.fightscore),
        ].join('　'),
        call: {
          label: wasCalled ? '已邀请' : '邀请',
          disabled: !invitable.includes(member),
          clickHandler: handler(GlobalRef.s_fm, GlobalRef.s_fm.reqInvite, [[id]]),
        },
      };
    });
    fitRows(this.uiView!, listMass);
  }

  protected override taps(): Taps<'guildfengmo3'> {
    return {
      btnAll: () => GlobalRef.s_fm.reqInvite(this.invitable.map(({ onlyId }) => onlyId)),
      btnInvite: this.callGuild,
    };
  }
  private callGuild() {
    GlobalRef.s_fm.reqClanInvite();
    // One more than the pause, because `countDown` is called at once and subtracts the first
    // second: the button starts at 60, not 59.
    this.pause = PAUSE + 1;
    mainTimer.loop(SECOND, this, this.countDown);
    this.countDown();
  }
  private countDown() {
    const { btnInvite } = this.uiView!;
    // Counts down before drawing. At 0 the button is enabled, gets its usual label back, and the
    // loop ends in the same call.
    this.pause--;
    btnInvite.disabled = this.pause > 0;
    // Avoid showing a full minute as "1:00".
    btnInvite.label = this.pause ? LT(SECONDS).replace('[s]', `${this.pause}`) : '喊全公会';
    if (!this.pause) mainTimer.clear(this, this.countDown);
  }
}
