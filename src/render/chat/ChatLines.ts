/** All received chat messages by channel, with unread counters and private conversations. */

import { ChatDefine } from '#enmu/chat';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { withLine } from '#logic/entity/talks';
import type { OnlyId } from '#logic/net/onlyId';
import type { ChatLine } from './chatText';

const { ChatDefine_AllMsg: ALL, ChatDefine_SiLiao: PRIVATE } = ChatDefine;
/** Channels whose messages only fly across championship pages. */
const COMMENTS: readonly number[] = [
  ChatDefine.ChatDefine_KuaFuDanMu,
  ChatDefine.ChatDefine_SingleWorldDanMu,
];
/** Limit per channel and private conversation. */
const MAX_LINES = 100;

/** The other participant of a private message. */
export const partnerIn = ({ dwSrcOnlyId, dwDestOnlyId }: ChatLine): OnlyId =>
  (dwSrcOnlyId === LoginDefine.s_LoginOnlyID ? dwDestOnlyId : dwSrcOnlyId)!;

/** The other participant of a private conversation. */
export interface Partner {
  dwOnlyId: OnlyId;
  szName: string;
  headId: number;
  headframeid: number;
  nLev: number;
  unread: number;
}

export class ChatLines {
  readonly partners: Partner[] = [];
  private readonly lines = new Map<number, ChatLine[]>();
  private readonly unread = new Map<number, number>();
  private readonly heads = new Map<OnlyId, number>();

  /** `counted` are the channels with unread counters. */
  constructor(private readonly counted: readonly number[]) {}

  in(channel: number): readonly ChatLine[] {
    return this.lines.get(channel) ?? [];
  }

  /** `isRead` if the player has seen it before or sees it now. */
  add(line: ChatLine, isRead: boolean) {
    const { btChatType: channel = ALL, dwSrcOnlyId: sender, headId } = line;
    if (COMMENTS.includes(channel)) return;
    if (sender && headId) this.heads.set(sender, headId);
    for (const one of new Set([channel, ALL])) this.put(one, line);
    if (channel === PRIVATE) this.meet(line, isRead);
    const isOwn = sender === LoginDefine.s_LoginOnlyID;
    if (!isRead && !isOwn && this.counted.includes(channel)) {
      this.unread.set(channel, this.unreadIn(channel) + 1);
    }
  }

  private put(channel: number, line: ChatLine) {
    const isSameTalk = (one: ChatLine) => channel !== PRIVATE || partnerIn(one) === partnerIn(line);
    this.lines.set(channel, withLine(this.in(channel), line, MAX_LINES, isSameTalk));
  }

  // ---- private talk -----------------------------------------------------------------------------

  private meet(line: ChatLine, isRead: boolean) {
    const isOwn = line.dwSrcOnlyId === LoginDefine.s_LoginOnlyID;
    const partner = this.talkTo(partnerIn(line), isOwn ? line.szTargetName : line.szName);
    // Players who have answered have read it, maybe on another device.
    if (isOwn) return this.readTalk(partner);
    const { headId = 0, headframeid = 0, nLev = 0 } = line;
    Object.assign(partner, { headId, headframeid, nLev });
    if (!isRead) partner.unread++;
  }

  /** Adds the partner on top of the list, or updates a name that has changed. */
  talkTo(id: OnlyId, szName = ''): Partner {
    const known = this.partnerOf(id);
    const headId = this.headOf(id);
    const partner = known ?? { dwOnlyId: id, szName, headId, headframeid: 0, nLev: 0, unread: 0 };
    partner.szName = szName || partner.szName;
    if (!known) this.partners.unshift(partner);
    return partner;
  }
  partnerOf(id: OnlyId): Partner | undefined {
    return this.partners.find(({ dwOnlyId }) => dwOnlyId === id);
  }
  /** Number of messages in conversations that the player hasn't opened since. */
  get pmUnread(): number {
    return this.partners.reduce((sum, { unread }) => sum + unread, 0);
  }
  with(partner: Partner): ChatLine[] {
    return this.in(PRIVATE).filter((line) => partnerIn(line) === partner.dwOnlyId);
  }

  headOf(id: OnlyId): number {
    return this.heads.get(id) ?? 0;
  }

  // ---- unread lines -----------------------------------------------------------------------------

  unreadIn(channel: number): number {
    return this.unread.get(channel) ?? 0;
  }
  get allUnread(): number {
    return this.counted.reduce((sum, channel) => sum + this.unreadIn(channel), 0);
  }
  /** Reading the combined channel marks all channels as read, except private conversations. */
  read(channel: number) {
    const read = channel === ALL ? this.counted.filter((one) => one !== PRIVATE) : [channel];
    for (const one of read) this.unread.set(one, 0);
  }
  /** Marks the conversation with one partner as read. */
  readTalk(partner: Partner) {
    partner.unread = 0;
    // The counter may be lower, as it restarts when the player opens the list of conversations.
    this.unread.set(PRIVATE, Math.min(this.unreadIn(PRIVATE), this.pmUnread));
  }
  /** Resets the counters of these channels, because the server sends their messages again. */
  forget(channels: Iterable<number>) {
    for (const channel of channels) {
      this.unread.set(channel, 0);
      if (channel === PRIVATE) for (const partner of this.partners) partner.unread = 0;
    }
  }

  // ---- lines that go ----------------------------------------------------------------------------

  clear() {
    this.partners.length = 0;
    for (const kept of [this.lines, this.unread, this.heads]) kept.clear();
  }

  /** Removes messages that match the condition. */
  drop(isGone: (line: ChatLine) => boolean) {
    for (const [channel, lines] of this.lines) {
      this.lines.set(
        channel,
        lines.filter((line) => !isGone(line)),
      );
    }
  }
}
