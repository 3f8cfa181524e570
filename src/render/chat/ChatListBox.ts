/** The latest chat messages, shown on top of other screens. */

import { Box, HTMLDivElement } from '#engine';
import { ChatDefine } from '#enmu/chat';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { playerName } from '#utils/playerName';
import { cStr, RichTextUtils } from '#utils/RichTextUtils';
import { type ChatLine, plainText } from './chatText';

const STEP = 29;
/** Maximum length including the name; less in the guild war. */
const ROOM = 20;
const ROOM_IN_WAR = 17;

export class ChatListBox extends Box {
  /** Text elements above the scene's background, if there is one. */
  private texts: HTMLDivElement[] = [];

  updateChatList(isWar = 0, count = 3) {
    const chat = isWar ? GlobalRef.s_ClanChat : GlobalRef.s_ChatMgr;
    const lines = newest(chat.GetTypeMsg(ChatDefine.ChatDefine_AllMsg), count);
    this.visible = lines.length > 0;
    for (const text of this.texts) text.destroy();
    this.texts = lines.map((line, row) => {
      const text = this.addChild(new HTMLDivElement());
      Object.assign(text, { fontSize: 22, wordWrap: false, y: row * STEP, stroke: 4 });
      text.strokeColor = '#1d1921';
      text.innerHTML = shortened(line, isWar ? ROOM_IN_WAR : ROOM);
      return text;
    });
  }
}

/** Skips messages with markup, which can't be truncated safely. */
export function newest(lines: readonly ChatLine[], count: number): ChatLine[] {
  const plain = lines.filter((line) => line.szChatMsg && !line.szChatMsg.includes('span'));
  if (plain.length <= count) return plain;
  return plain.sort((a, b) => (a.dwSendTime ?? 0) - (b.dwSendTime ?? 0)).slice(-count);
}

function shortened(line: ChatLine, room: number): string {
  const { btChatType = 0, szName = '' } = line;
  const name = szName ? `${playerName(szName)}:` : '';
  const text = [...plainText(line)];
  const left = Math.max(0, room - name.length);
  const cut = text.length > left ? `${text.slice(0, left).join('')}...` : text.join('');
  const who = `${ChatDefine.getChatTitle(btChatType)} ${name}`;
  return (
    cStr(who, ChatDefine.getChatColor(btChatType)) + cStr(RichTextUtils.literal(cut), '#ffffff')
  );
}
