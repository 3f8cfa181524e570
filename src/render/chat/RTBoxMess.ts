/** A player's chat message in his bubble. Own messages are on the right. */

import { Box, create } from '#engine';
import { ChatDefine } from '#enmu/chat';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { resPath } from '#logic/loader/resTypes';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import { playerName } from '#utils/playerName';
import { type Views, view } from '#views';
import { lightBubble } from './bubbleLights';
import type { ChatLine } from './chatText';

/** Padding by bubble style. */
const PADDING: Record<number, { side: number; top: number }> = {
  1: { side: 34, top: 12 },
  2: { side: 44, top: 22 },
};
const MIN_WIDTH = 74;
/** Nine-slice grid of the bubble's picture. */
const GRID = '42,34,18,34';
/** Distance of the effects from the corners. */
const CORNER = 10;
/** Distance of the bubble from the author's side. */
const EDGE = 100;
/** Space for the author's name and what is beside it. */
const NAME_ROOM = 416;
const GAP = 14;
const LINE = 34;
/** Badges of donors by level. */
const BADGES = [4, 3, 2, 1, 5, 5];

export class RTBoxMess extends Box {
  /** `headId` is the default portrait. `isNamed` adds the channel's name. */
  write(line: ChatLine, markup: string, headId: number, isNamed: boolean) {
    const isOwn = line.dwSrcOnlyId === LoginDefine.s_LoginOnlyID;
    const parts = this.addChild(create(view(isOwn ? 'chatr' : 'chatl')));
    tellWriter(parts, line, headId, isNamed);
    fillBubble(parts, line, markup, isOwn);
    const { head, bg, msg } = parts;
    this.height = Math.max(head.y + head.height, bg.y + bg.height) + GAP;
    this.width = parts.width;
    return msg;
  }
}

type Parts = Views['chatl'] | Views['chatr'];

function tellWriter(parts: Parts, line: ChatLine, headId: number, isNamed: boolean) {
  const { btChatType = 0, szName = '', nLev = 0, btVipLv = 0, titleid = 0, DonateLev = 0 } = line;
  parts.head.dataSource = {
    id: line.dwSrcOnlyId,
    headId: line.headId || headId,
    frameId: line.headframeid,
    level: nLev,
  };
  const channel = isNamed ? `${ChatDefine.getChatTitle(btChatType)} ` : '';
  parts.labName.text = channel + playerName(szName);
  parts.imgVIP.visible = !line.btGuider && btVipLv > 0 && PlatformInterface.getMe().canPay();
  parts.imgVIP.skin = btVipLv ? `ui/baseImg/v${btVipLv}.png` : '';
  const title = titleid ? GetLB('title_cp').find(titleid) : undefined;
  parts.imgTitle.visible = !!title;
  parts.imgTitle.skin = title ? resPath('icon', `${title.smallRes}.png`) : '';
  parts.imglev.visible = parts.lablev.visible = DonateLev > 0;
  parts.imglev.skin = badgeFor(DonateLev);
  parts.lablev.text = String(DonateLev || '');
  // If not everything fits, the name stays: first the level is left out, then the title.
  if (parts.boxName.width > NAME_ROOM) parts.imglev.visible = parts.lablev.visible = false;
  if (parts.boxName.width > NAME_ROOM) parts.imgTitle.visible = false;
}

/** Fits the bubble to its text and aligns it with the author's side. */
function fillBubble(parts: Parts, line: ChatLine, markup: string, isOwn: boolean) {
  const { msg, bg, anibox, anibox1 } = parts;
  const bubble = GetLB('talkpao_cp').find(line.ChatBubbleId ?? 0);
  msg.color = bubble?.color.includes('#') ? bubble.color : '#5c3b38';
  msg.innerHTML = markup;
  bg.skin = resPath('icon', bubble?.img ?? 'pao0.png');
  bg.sizeGrid = GRID;
  const { side, top } = PADDING[bubble?.subtype ?? 1] ?? PADDING[1]!;
  bg.width = Math.max(MIN_WIDTH, Math.ceil(msg.textWidth) + 2 * side);
  bg.height = Math.max(LINE, msg.textHeight) + 2 * top;
  msg.y = bg.y + top;
  // Own bubbles use the same picture, mirrored.
  if (isOwn) bg.scaleX = -1;
  bg.x = isOwn ? parts.width - EDGE : EDGE;
  const left = isOwn ? bg.x - bg.width : bg.x;
  msg.x = left + side;
  anibox.pos(left + CORNER, bg.y + bg.height - CORNER);
  anibox1.pos(left + bg.width - CORNER, bg.y + CORNER);
  lightBubble([anibox, anibox1], bubble?.eff ?? '');
}

function badgeFor(donated: number): string {
  const badge = BADGES[Math.floor(donated / 20)];
  return donated && badge ? `ui/talk/${badge}.png` : '';
}
