/** Selection of a guild member to escort the cart. Optional. */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { EscortAsk } from '#logic/entity/escort';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import type { Messages, simpleClanMember } from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { fitRows } from '../windows/fitRows';
import { SharedWindow } from '../windows/SharedWindow';

const MIGHT = 100495;

export class ManagerEscortClanHelp extends SharedWindow<
  Views['junxu2'],
  readonly simpleClanMember[]
> {
  private members: readonly simpleClanMember[] = [];

  constructor() {
    super(view('junxu2'));
  }
  protected override takes() {
    return { '6.27': this.answered };
  }
  private answered({ msg }: Messages['6.27']) {
    // The answer may arrive after the window was closed; it is dropped then.
    if (!this.isOpen) return;
    const level = GetLB('gongneng_cp').getDetail(FunctionID.FID_Junxu)!.dwOpenLevel;
    // Leaves out the player himself and members below the level at which the escort opens.
    const able = msg.filter(
      ({ onlyId, cretlevel }) => onlyId !== GlobalData.data.Only64ID && cretlevel >= level,
    );
    // The strongest come first. Being on an escort already decides just between equals: of two
    // with 5000 the free one leads, but a busy member with 6000 stays above both.
    this.members = able.sort(
      (a, b) => b.fightscore - a.fightscore || Number(a.inescortassit) - Number(b.inescortassit),
    );
    this.Draw();
  }

  override InitLay() {
    BindLSTip(this.uiView!.listSupportMe, this.uiView!.imgArrow);
  }
  override Opened() {
    // Emptied before the base class opens the window, so that members from the last visit don't
    // show until the answer to '6.26' arrives.
    this.members = [];
    super.Opened();
    this.send2svr('6.26');
  }
  protected shown() {
    return this.members;
  }
  protected fill(members: readonly simpleClanMember[]) {
    this.uiView!.listSupportMe.array = members.map((member) => {
      const { onlyId: id, headId, headframeId: frameId, cretlevel: level, inescortassit } = member;
      return {
        person: { dataSource: { id, headId, frameId, level } },
        name: playerName(member.cretName),
        might: `${LT(MIGHT)} ${StrUtils.ToPower(member.fightscore)}`,
        btnHelp: {
          label: inescortassit ? '护送中' : '同行',
          disabled: inescortassit,
          clickHandler: handler(this, this.setOut, [id]),
        },
      };
    });
    fitRows(this.uiView!, this.uiView!.listSupportMe);
  }

  /**
   * Sets out with the chosen member, or alone without an id. In that case the spread adds nothing
   * and the request has no `targetonlyid` at all.
   */
  private setOut(targetonlyid?: OnlyId) {
    const selfonlyid = GlobalData.data.Only64ID;
    GlobalRef.s_JunXu.request(EscortAsk.setOut, {
      selfonlyid,
      ...(targetonlyid && { targetonlyid }),
    });
    // Closes at once without waiting for the answer, which the escort page handles.
    this.TurnOff();
  }
  protected override taps(): Taps<'junxu2'> {
    // Wrapped in a function without parameters, so that nothing from the tap can be taken for a
    // member's id.
    return { btnChoose: () => this.setOut() };
  }
}
