/**
 * Converts chat messages to text and markup. Players' texts are always escaped; links to heroes and
 * fights are built from the message's own fields. System messages may contain colours and links.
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
const LINK = '#376693';

/** Channels for player messages. */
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

/** A player's text without markup. */
export function plainText({ szChatMsg = '', sharecardinfo, ...line }: ChatLine): string {
  if (sharecardinfo) return heroName(sharecardinfo.cardid);
  if (line.chatspecialtype === ChatSpecialKind.SEALING) return LT(200407);
  return isFromPlayer(line) ? RichTextUtils.unescape(szChatMsg) : szChatMsg;
}

/** The message as markup. `hero` is the number of its shared hero, for the link. */
export function markupOf(line: ChatLine, hero = 0): string {
  const { szChatMsg = '', sharecardinfo, chatspecialtype, i64parm1, i32parm1 } = line;
  if (!isFromPlayer(line)) return StrUtils.FmtHtm2(systemText(szChatMsg));
  if (sharecardinfo) {
    const { cardid } = sharecardinfo;
    const colour = QualityDefine.GetColorBigIn(CretKind.GetCardLoaderBase(cardid)?.quality ?? 0);
    return linkStr(`[${heroName(cardid)}]`, `${HERO}?${hero}`, colour);
  }
  if (chatspecialtype === ChatSpecialKind.SEALING) {
    return LT(200407) + linkStr(LT(200408), `${SEALING}?${line.dwSrcOnlyId}`, LINK);
  }
  const text = RichTextUtils.literal(RichTextUtils.unescape(szChatMsg));
  if (chatspecialtype === ChatSpecialKind.RANKED_SHARE) {
    return text + linkStr('看战绩', `${RANKED}?${i64parm1}`, LINK);
  }
  if (chatspecialtype !== ChatSpecialKind.RECORD_SHARE) return text;
  return text + linkStr(LT(101200), `${REPLAY}?${i64parm1}_${i32parm1}`, LINK);
}

/** Escapes everything except colours and links. */
function systemText(text: string): string {
  const pieces = text.split(KEPT);
  return pieces.map((piece, i) => (i % 2 ? piece : escapeTags(piece))).join('');
}
const escapeTags = (text: string) => text.replace(/[<>]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const heroName = (template: number) => CretKind.GetCardLoaderBase(template)?.name ?? LT(101216);
