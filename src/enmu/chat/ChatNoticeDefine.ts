/**
 * Announcements for the chat and the marquee. Templates contain placeholders: "[1|0] summoned
 * [4|1]" shows the first name of the notice and the hero with the id in its second number; "{have a
 * look|73}" becomes a link.
 */

import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { game } from '#logic/tables/game';
import type { stBaseItemInfo, stChatNotice } from '#netData';
import { playerName } from '#utils/playerName';
import { cStr, linkStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { QualityDefine } from '../item/QualityDefine';
import { CretKind } from '../role/CretKind';

const ORANGE = '#fb7923';
const GREEN = '#2d8858';
const BLUE = '#376693';
const RED = '#cb192b';

/** Notices about players on other servers. */
const CROSS_SERVER = [22];

export class ChatNoticeDefine {
  /** Returns the text of a notice; empty if a table row for it is missing. */
  static getShowMsg(notice: stChatNotice): string {
    const template = GetLB('gonggao_cp').getDetail(notice.nID)?.content ?? '';
    // `split` puts placeholders at odd indexes.
    const pieces = template.split(/(\[\d+\|\d+\])/);
    for (let i = 1; i < pieces.length; i += 2) {
      const [kind, place] = pieces[i]!.match(/\d+/g)!.map(Number);
      const text = kinds[kind]?.(notice, place, pieces);
      if (text === undefined) {
        game.log.error(`公告格式Error${notice.nID}: ${pieces[i]}`);
        return '';
      }
      pieces[i] = text;
    }
    return pieces
      .join('')
      .replace(/\{([^{}|]*)\|([^{}|]*)[^{}]*\}/g, (_, text, action) =>
        linkStr(text, `${action}?${JSON.stringify(notice)}`),
      );
  }
}

/** Renders each kind of placeholder; undefined if a table row is missing. */
const kinds: Record<
  number,
  (notice: stChatNotice, place: number, pieces: string[]) => string | undefined
> = {
  // A player, with a link to the profile.
  1: ({ szSrcName, onlyids, nID }, n) => {
    const name = playerName(szSrcName[n] ?? '');
    if (!Number(onlyids[n])) return cStr(name, ORANGE);
    return linkStr(name, `${CROSS_SERVER.includes(nID) ? 82 : 81}?${onlyids[n]}`, ORANGE);
  },
  13: ({ szSrcName }, n) => cStr(playerName(szSrcName[n] ?? ''), RED),

  // Creatures.
  2: ({ nParam }, n) => cStr(GetLB('guaiwu_cp').getDetail(nParam[n]!)?.name ?? LT(101213), GREEN),
  4: ({ nParam }, n) => {
    const hero = CretKind.GetCardLoaderBase(nParam[n]!);
    return hero && inBrackets(hero.name, hero.quality);
  },
  19: ({ nParam }, n) => {
    const hero = CretKind.GetCardLoaderBase(nParam[n]!);
    return hero && inBrackets(hero.star, hero.quality);
  },
  20: ({ nParam }, n) => cStr(`[${StrUtils.ToXing(nParam[n]!)}]`, '#b93434'),

  // Items.
  3: ({ nParam }) => itemText({ itemid: nParam[0]!, itemcount: 1 }),
  7: ({ nParam }, n) => {
    const id = nParam[n]!;
    const gem = GetLB('gemattr_cp').getDetail(id);
    return gem
      ? inBrackets(gem.name, CmnTable.GetItemLB(id)?.quality ?? QualityDefine.BG_None)
      : cStr(LT(101217) + id, BLUE);
  },
  8: ({ BoardItems }, n) => {
    const texts = BoardItems.slice(n).map((item) => itemText(item));
    return texts.includes(undefined) ? undefined : texts.map((text) => `${text}&nbsp;`).join('');
  },
  22: ({ BoardItems: [item] }) => item && itemText(item, true),
  24: ({ nParam }) => {
    const stone = GetLB('lingshi_cp').getDetail(nParam[0]!);
    const item = CmnTable.GetItemLB(nParam[0]!);
    return stone && item && cStr(stone.name, QualityDefine.GetColorBigIn(item.quality));
  },

  // Skills and ranks.
  12: ({ nParam }, n) => cStr(skillName(nParam[n]!) ?? LT(101215), GREEN),
  23: ({ nParam }) => {
    const name = skillName(nParam[0]!);
    return name && cStr(name, '#aa6c47');
  },
  21: ({ nParam }, n) =>
    cStr(GetLB('godfightgroup_cp').getDetail(nParam[n]! + 1)?.name ?? '', GREEN),
  25: ({ nParam: [Type, Lv] }) => {
    const [rank] = GetLB('xinyang_cp').where({ Type, Lv });
    return rank && cStr(rank.NoticeRank, RED);
  },

  // Numbers.
  5: vipOrNumber,
  6: () => '',
  9: ({ nParam }, n) => cStr(`${LT(101218)}${nParam[n]}`, BLUE),
  18: ({ nParam }, n) => cStr(`[${nParam[n]}${LT(100234)}`, BLUE),
  26: ({ nParam }) => cStr(nParam[2]!, RED),
  27: ({ nParam }) => cStr(nParam[1]!, RED),
};

/** Templates for VIP levels contain "VIP" or "SVIP", which is moved into the coloured number. */
function vipOrNumber({ nID, nParam }: stChatNotice, n: number, pieces: string[]): string {
  const level = nParam[n]!;
  if (nID === 0) {
    take('VIP', pieces);
    return cStr(StrUtils.GetShopVip(level), '#f83839');
  }
  if (nID !== 1 && nID !== 11) return cStr(level, '#f85e01');
  const high = take('SVIP', pieces);
  return cStr((take('VIP', pieces) || high) + level, '#f83839');
}

/** Removes the first occurrence of a word in the template, ignoring inserted names and texts. */
function take(word: string, pieces: string[]): string {
  const place = pieces.findIndex((piece, i) => i % 2 === 0 && piece.includes(word));
  if (place < 0) return '';
  pieces[place] = pieces[place]!.replace(word, '');
  return word;
}

function itemText({ itemid, itemcount }: stBaseItemInfo, isCounted = itemcount > 1) {
  const item = CmnTable.GetItemLB(itemid);
  const count = isCounted ? `x${itemcount}` : '';
  return item && cStr(`[${item.name}]${count}`, QualityDefine.GetColorBigIn(item.quality));
}

function inBrackets(text: string | number, quality: number): string {
  return cStr(`[${text}]`, QualityDefine.GetColorBigIn(quality));
}

function skillName(id: number): string | undefined {
  return GetLB('jineng_cp').getDetail(id)?.[1]?.name;
}
