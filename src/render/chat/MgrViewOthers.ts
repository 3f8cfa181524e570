/** Shows other players' profiles, and announces friendly fights with a replay link. */

import { classOf } from '#classes';
import { ChatDefine } from '#enmu/chat';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbQueryPlayFightRet, stQueryViewRankPlayerEquipInfoRet } from '#netData';
import { playerName } from '#utils/playerName';
import { cStr, linkStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { MgrCmn } from '../MgrCmn';
import { TipMsg } from '../tips/TipMsg';

const REPLAY = 100;
const NAME = '#8fe6d2';
const PLAIN = '#f9cf03';
const LINK = '#ffb36b';

export class MgrViewOthers extends MgrCmn {
  /**
   * Fights stay in order of arrival. Each replay link holds a fight's index in this list, so
   * removing or reordering entries would make links already in the chat point to other fights.
   */
  private readonly fights: pbQueryPlayFightRet[] = [];

  protected override takes(): Takes {
    return {
      '2.17': this.found,
      '29.22': this.ProcQieCuoRet,
    };
  }

  get fightInfo() {
    return this.fights;
  }

  private found(answer: stQueryViewRankPlayerEquipInfoRet) {
    if (answer.errorcode) TipMsg.StrErr('2.17', answer.errorcode);
    else classOf('LayObserv').getMe().OpenLay(answer);
  }

  /**
   * An answer with an error code or without a record is neither stored nor announced.
   */
  private ProcQieCuoRet(fight: pbQueryPlayFightRet) {
    TipMsg.StrErr('29.22', fight.thecode);
    const { thecode, fightrecord, attonlyid, tardisplayinfo } = fight;
    if (thecode || !fightrecord) return;
    // `push` returns the new length, so the first fight gets number 0 and its link the target
    // `100?0`.
    const number = this.fights.push(fight) - 1;
    const attacker = playerName(nameIn(fight));
    const target = playerName(tardisplayinfo?.simpleinfo?.myname ?? '');
    // `win` is seen from the attacker's side: if it is false, the target is named as the winner.
    const line =
      cStr(attacker, NAME) +
      cStr(LT(101221), PLAIN) +
      cStr(target, NAME) +
      cStr(LT(101918), PLAIN) +
      cStr(fightrecord.win ? attacker : target, NAME) +
      cStr(LT(101223), PLAIN) +
      linkStr(LT(101224), `${REPLAY}?${number}`, LINK);
    const btChatType = ChatDefine.ChatDefine_ClientUse_Box;
    this.RpcTo('putNInChat', { notice: { btChatType, szChatMsg: line } });
    // The record is passed on at once only if the player is the attacker. Otherwise he just gets
    // the line with the link.
    if (attonlyid === LoginDefine.s_LoginOnlyID) {
      GlobalRef.s_HandleFight.ParseFightMsg(fightrecord, true);
    }
  }
}

/** The record identifies both sides by id. */
function nameIn({ fightrecord, attonlyid }: pbQueryPlayFightRet): string {
  // The attacker can be on either side, so his id decides, not the position. Without a match the
  // name is empty.
  const sides = [fightrecord?.leftside, fightrecord?.rightside];
  return sides.find((side) => side?.onlyid === attonlyid)?.playername ?? '';
}
