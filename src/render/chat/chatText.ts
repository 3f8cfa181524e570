/**
 * What stands in a line of the chat. What players write is plain text, whatever it holds; links to heroes and fights are
 * made here, from the line's own fields. Lines of the system may have colours and links.
 */

import { ChatDefine, ChatSpecialKind } from '#enmu/chat';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { CretKind } from '#enmu/role/CretKind';
import type { stCretChat } from '#netData';
import { linkStr, RichTextUtils } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';

export type ChatLine = Partial<stCretChat>;

const REPLAY = 101;
const SEALING = 198;
const HERO = 75;
const RANKED = 33;
const RANKED_RECORD = 250404;
const LINK = '#376693';

/** Channels in which players write. */
const { ChatDefine_SiLiao, ChatDefine_Guild, ChatDefine_GameSvr } = ChatDefine;
const { ChatDefine_TongCheng, ChatDefine_KuaFu, ChatDefine_ClanAll } = ChatDefine;
const written: readonly (number | undefined)[] = [
  ChatDefine_SiLiao,
  ChatDefine_Guild,
  ChatDefine_GameSvr,
  ChatDefine_TongCheng,
  ChatDefine_KuaFu,
  ChatDefine_ClanAll,
];

const KEPT = /(<span style='color:#[\da-f]{6}'>|<\/span>|<a href='[^'<>]*'>|<\/a>|<br\/>)/i;

export const isFromPlayer = ({ btChatType, dwSrcOnlyId }: ChatLine): boolean =>
  written.includes(btChatType) && !!dwSrcOnlyId;

/** What a player wrote, letter by letter. */
export function plainText({ szChatMsg = '', sharecardinfo, ...line }: ChatLine): string {
  if (sharecardinfo) return heroName(sharecardinfo.cardid);
  if (line.chatspecialtype === ChatSpecialKind.SEALING) return LT(200407);
  return isFromPlayer(line) ? RichTextUtils.unescape(szChatMsg) : szChatMsg;
}

/** The line as markup; `shown` is the number under which the chat finds a hero that is shown in it. */
export function markupOf(line: ChatLine, shown = 0): string {
  const { szChatMsg = '', sharecardinfo, chatspecialtype, i64parm1, i32parm1 } = line;
  if (!isFromPlayer(line)) return StrUtils.FmtHtm2(systemText(szChatMsg));
  if (sharecardinfo) {
    const { cardid } = sharecardinfo;
    const colour = QualityDefine.GetColorBigIn(CretKind.GetCardLoaderBase(cardid)?.quality ?? 0);
    return linkStr(`[${heroName(cardid)}]`, `${HERO}?${shown}`, colour);
  }
  if (chatspecialtype === ChatSpecialKind.SEALING) {
    return LT(200407) + linkStr(LT(200408), `${SEALING}?${line.dwSrcOnlyId}`, LINK);
  }
  const text = RichTextUtils.literal(RichTextUtils.unescape(szChatMsg));
  if (chatspecialtype === ChatSpecialKind.RANKED_SHARE) {
    return text + linkStr(LT(RANKED_RECORD), `${RANKED}?${i64parm1}`, LINK);
  }
  if (chatspecialtype !== ChatSpecialKind.RECORD_SHARE) return text;
  return text + linkStr(LT(101200), `${REPLAY}?${i64parm1}_${i32parm1}`, LINK);
}

/** Colours and links stay, all else is text. */
function systemText(text: string): string {
  const pieces = text.split(KEPT);
  return pieces.map((piece, i) => (i % 2 ? piece : escapeTags(piece))).join('');
}
const escapeTags = (text: string) => text.replace(/[<>]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const heroName = (template: number) => CretKind.GetCardLoaderBase(template)?.name ?? LT(101216);
