/** What a player has written, in his bubble; his own lines stand at the right. */

import { Box, create } from '#engine';
import { ChatDefine } from '#enmu/chat';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import { playerName } from '#utils/playerName';
import { view } from '#views';
import type { ChatLine } from './chatText';

/** Between the edge of the bubble and the words: at the tail's side, at the other, above and below. */
const PADDING = { tail: 34, other: 34, top: 12 };
const LEAST = 74;
/** What of the bubble's picture keeps its size. */
const GRID = '42,34,18,34';
/** How far the bubble keeps off the edge at its writer's side. */
const EDGE = 100;
const GAP = 14;
const LINE = 34;
/** Badges of donors, by how much they have given. */
const BADGES = [4, 3, 2, 1, 5, 5];

export class RTBoxMess extends Box {
  /** `headId` is for lines that don't say it, `isNamed` adds the channel. */
  write(line: ChatLine, markup: string, headId: number, isNamed: boolean) {
    const isOwn = line.dwSrcOnlyId === LoginDefine.s_LoginOnlyID;
    const parts = this.addChild(create(view(isOwn ? 'chatr' : 'chatl')));
    const { btChatType = 0, szName = '', nLev = 0, btVipLv = 0, titleid = 0 } = line;
    parts.head.dataSource = {
      id: line.dwSrcOnlyId,
      headId: line.headId || headId,
      frameId: line.headframeid,
      level: nLev,
    };
    const channel = isNamed ? `${ChatDefine.getChatTitle(btChatType)} ` : '';
    parts.labName.text = channel + playerName(szName);
    parts.imgVIP.visible = !line.btGuider && btVipLv > 0;
    parts.imgVIP.skin = btVipLv ? `ui/baseImg/v${btVipLv}.png` : '';
    const title = titleid ? GetLB('title_cp').find(titleid) : undefined;
    parts.imgTitle.visible = !!title;
    parts.imgTitle.skin = title ? resPath('icon', `${title.smallRes}.png`) : '';
    const { DonateLev = 0 } = line;
    parts.imglev.visible = parts.lablev.visible = DonateLev > 0;
    parts.imglev.skin = badgeFor(DonateLev);
    parts.lablev.text = String(DonateLev || '');

    const { msg, bg } = parts;
    const bubble = GetLB('talkpao_cp').find(line.ChatBubbleId ?? 0);
    msg.color = bubble?.color.includes('#') ? bubble.color : '#5c3b38';
    msg.innerHTML = markup;
    bg.skin = resPath('icon', bubble?.img ?? 'pao0.png');
    bg.sizeGrid = GRID;
    const words = Math.ceil(msg.textWidth);
    bg.width = Math.max(LEAST, words + PADDING.tail + PADDING.other);
    bg.height = Math.max(LINE, msg.textHeight) + 2 * PADDING.top;
    if (isOwn) {
      // The same picture, with its tail at the other side.
      bg.scaleX = -1;
      bg.x = parts.width - EDGE;
      msg.x = bg.x - bg.width + PADDING.other;
    } else {
      bg.x = EDGE;
      msg.x = bg.x + PADDING.tail;
    }
    this.height = Math.max(parts.head.y + parts.head.height, bg.y + bg.height) + GAP;
    this.width = parts.width;
    return msg;
  }
}

function badgeFor(donated: number): string {
  const badge = BADGES[Math.floor(donated / 20)];
  return donated && badge ? `ui/talk/${badge}.png` : '';
}
