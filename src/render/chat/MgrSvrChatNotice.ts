/** Server announcements in the marquee and the chat. */

import { create, mainTimer } from '#engine';
import { ChatDefine } from '#enmu/chat';
import { ChatNoticeDefine } from '#enmu/chat/ChatNoticeDefine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import type { stChatNotice, stSendNoticeMsgToPlayer } from '#netData';
import { RichTextUtils } from '#utils/RichTextUtils';
import { MgrCmn } from '../MgrCmn';
import { TipBox } from '../msgBox/TipBox';
import { Marquee } from './Marquee';

const { ChatDefine_Box: SYSTEM, ChatDefine_ClientUse_Box: CLIENT } = ChatDefine;

/** Where announcements appear, by type in `gonggao_cp`. */
const places: Record<number, { runs?: boolean; channel?: number }> = {
  1: { runs: true, channel: SYSTEM },
  2: { runs: true },
  3: { channel: SYSTEM },
  4: { channel: CLIENT },
};
/** Types of operator messages, each with or without links. */
const MARQUEE = 1;
const CHAT = 2;
const KINDS = 3;

/** Interval in ms for checking whether the player's fight is over. */
const CHECK_INTERVAL = 1000;

export class MgrSvrChatNotice extends MgrCmn {
  private marquee: Marquee | undefined;
  /** Announcements about the player himself. */
  private own: stChatNotice[] = [];

  protected override takes(): Takes {
    return { '2.28': this.hear, '26.5': this.takeBroadcast };
  }

  /** Holds back announcements about the player's own fight until he has watched it. */
  private hear(notice: stChatNotice) {
    const isOwn = notice.onlyids.some((id) => id === LoginDefine.s_LoginOnlyID);
    if (!isOwn) return this.SyncNotice(notice);
    this.own.push(notice);
    mainTimer.loop(CHECK_INTERVAL, this, this.tellOwn);
  }
  private tellOwn() {
    if (GlobalRef.s_HandleFight.isPlaying) return;
    mainTimer.clear(this, this.tellOwn);
    for (const notice of this.own.splice(0)) this.SyncNotice(notice);
  }

  SyncNotice(notice: stChatNotice) {
    const row = GetLB('gonggao_cp').find(notice.nID);
    if (!row) {
      TipBox.tip({ content: `请查找公告:${notice.nID}`, onlyBtn: true });
      return;
    }
    const { runs = false, channel } = places[row.type] ?? {};
    // Don't cover the tutorial's text; the message is still in the chat.
    const isInTheWay = !!channel && !!GlobalRef.s_YinDao.NowGuide;
    this.place(ChatNoticeDefine.getShowMsg(notice), runs && !isInTheWay, channel);
  }

  /** Announcements from before the login only go to the chat. */
  catchUp(notices: readonly stChatNotice[]) {
    for (const notice of notices) {
      const { channel } = places[GetLB('gonggao_cp').find(notice.nID)?.type ?? 0] ?? {};
      if (channel) this.place(ChatNoticeDefine.getShowMsg(notice), false, channel);
    }
  }

  /** Escapes the text unless the message type allows markup. */
  private takeBroadcast({ szBuf, byNtTypeByLink }: stSendNoticeMsgToPlayer) {
    const kind = ((byNtTypeByLink - 1) % KINDS) + 1;
    const text = byNtTypeByLink > KINDS ? szBuf : RichTextUtils.escape(szBuf);
    this.place(text, kind !== CHAT, kind === MARQUEE ? undefined : SYSTEM);
  }

  private place(text: string, runs: boolean, btChatType: number | undefined) {
    if (!text) return;
    if (btChatType) this.RpcTo('putNInChat', { notice: { btChatType, szChatMsg: text } });
    if (!runs) return;
    this.marquee ??= create(Marquee);
    this.marquee.run(text);
  }
}
