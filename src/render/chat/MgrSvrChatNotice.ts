/** Announcements of the server: they run over the screen and stand in the chat. */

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

/** Where the rows of `gonggao_cp` go. */
const places: Record<number, { runs?: boolean; channel?: number }> = {
  1: { runs: true, channel: SYSTEM },
  2: { runs: true },
  3: { channel: SYSTEM },
  4: { channel: CLIENT },
};
/** What operators send goes to one of these, with links or without. */
const MARQUEE = 1;
const CHAT = 2;
const KINDS = 3;

/** Between two looks whether the player's fight is over, in ms. */
const LOOKS = 1000;

export class MgrSvrChatNotice extends MgrCmn {
  private marquee: Marquee | undefined;
  /** What he has done himself. */
  private own: stChatNotice[] = [];

  protected override takes(): Takes {
    return { '2.28': this.hear, '26.5': this.takeBroadcast };
  }

  /** His own fight is decided before he sees it: of what he does there he reads afterwards. */
  private hear(notice: stChatNotice) {
    const isOwn = notice.onlyids.some((id) => id === LoginDefine.s_LoginOnlyID);
    if (!isOwn) return this.SyncNotice(notice);
    this.own.push(notice);
    mainTimer.loop(LOOKS, this, this.tellOwn);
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
    // The notice would run over what the tutorial says; the chat keeps it.
    const isInTheWay = !!channel && !!GlobalRef.s_YinDao.NowGuide;
    this.place(ChatNoticeDefine.getShowMsg(notice), runs && !isInTheWay, channel);
  }

  /** What happened before the player came in is only kept in the chat. */
  catchUp(notices: readonly stChatNotice[]) {
    for (const notice of notices) {
      const { channel } = places[GetLB('gonggao_cp').find(notice.nID)?.type ?? 0] ?? {};
      if (channel) this.place(ChatNoticeDefine.getShowMsg(notice), false, channel);
    }
  }

  /** Plain text, but for the colours and links of those who may have them. */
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
