/**
 * The chat's input field. It applies the rules of the channel, keeps a draft for each audience, and
 * returns texts that couldn't be sent.
 */

import { device, handler, mainTimer } from '#engine';
import { ChatDefine } from '#enmu/chat';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';
import type { Views } from '#views';
import { TipMsg } from '../tips/TipMsg';
import type { Partner } from './ChatLines';
import { type ChatLine, plainText } from './chatText';

const {
  ChatDefine_AllMsg: ALL,
  ChatDefine_SiLiao: PRIVATE,
  ChatDefine_GameSvr: WORLD,
  ChatDefine_Box: SYSTEM,
  ChatDefine_Auction: AUCTION,
} = ChatDefine;

/** Channels without player messages. */
const READ_ONLY: readonly number[] = [SYSTEM, AUCTION];
/** Type of text for the platform's content check. */
const CHAT = 1;
const DEFAULT_LENGTH = 60;
/** Width of the field beside the button, in px. Without the button it is longer. */
const FIELD_WIDTH = 446;
/** A text returns to the input field if it isn't checked or received back within this time. */
const SEND_TIMEOUT_MS = 5000;
const [NO_PARTNER, REFUSED] = [101211, 101212];

/** Who reads a text: everybody in a channel, or one partner. */
interface Audience {
  channel: number;
  partner?: Partner | undefined;
}
interface Sent extends Audience {
  text: string;
  /** False while the platform is checking it. */
  isChecked: boolean;
}

export class ChatInput {
  /** Unsent texts by audience, so that a draft is never sent to someone else. */
  private readonly drafts = new Map<string, string>();
  private audience: Audience = { channel: ALL };
  private lastSent: Sent = { channel: ALL, text: '', isChecked: false };
  /** The text that has returned to its field last. The server may still accept it late. */
  private returned: Sent | undefined;

  constructor(
    private readonly view: () => Views['talk'] | undefined,
    private readonly isOpenTo: (channel: number) => boolean,
  ) {}

  /** Messages written in the combined channel go to the world channel. */
  private get channel(): number {
    return this.audience.channel === ALL ? WORLD : this.audience.channel;
  }

  /** Changes the audience, applies the rules of its channel, and restores its draft. */
  writeTo(audience: Audience) {
    const { inputWords, btnSend, imgField, imgBan } = this.view()!;
    this.drafts.set(nameOf(this.audience), inputWords.text);
    this.audience = audience;
    inputWords.text = this.drafts.get(nameOf(audience)) ?? '';
    const { channel } = this;
    const rules = GetLB('chatbase_cp').find(channel);
    const maySend = !READ_ONLY.includes(channel) && this.isOpenTo(channel);
    inputWords.visible = btnSend.visible = maySend;
    imgField.width = maySend ? FIELD_WIDTH : imgBan.width;
    const { limit } = rules ?? GetLB('chatbase_cp').getDetail(WORLD) ?? {};
    inputWords.maxChars = limit ?? DEFAULT_LENGTH;
    imgBan.visible = !maySend;
    imgBan.text = rules ? rules.typeName + rules.reqLev + LT(100446) : '这里只能看，不能发言';
  }

  // ---- sending ----------------------------------------------------------------------------------

  /** Sends the text once the platform has checked it. */
  send() {
    const { inputWords } = this.view()!;
    const { partner, channel: shown } = this.audience;
    const text = inputWords.text.trim();
    if (shown === PRIVATE && !partner) return TipMsg.messageLocal(NO_PARTNER);
    // On phones, close the keyboard, which would cover the chat.
    if (device.isMobile) inputWords.focus = false;
    if (!text) return;
    const sent = { ...this.audience, text, isChecked: false };
    this.lastSent = sent;
    inputWords.text = '';
    mainTimer.once(SEND_TIMEOUT_MS, this, this.restore);
    PlatformInterface.getMe().CheckForbidStr(
      StrUtils.ModifyEscape(text),
      handler(this, this.checked, [this.channel, sent]),
      CHAT,
      { msgType: ChatDefine.typeMap[shown] ?? 0 },
    );
  }
  private checked(btChatType: number, sent: Sent, isRefused: boolean, szChatMsg: string) {
    // The check took so long that the text has returned to the input field.
    if (!sent.text) return;
    sent.isChecked = true;
    if (isRefused) {
      TipMsg.messageLocal(REFUSED);
      this.restore(sent);
      return;
    }
    mainTimer.once(SEND_TIMEOUT_MS, this, this.restore);
    const { partner } = sent;
    const whom = partner && { dwDestOnlyId: partner.dwOnlyId, szTargetName: partner.szName };
    GlobalRef.send2svr('2.9', { btChatType, szChatMsg, ...whom });
  }

  /** Clears the last sent text once the server has accepted it. */
  confirm() {
    if (this.lastSent.isChecked) this.lastSent.text = '';
  }
  /** The same if it is among these messages, even if it has returned to its field meanwhile. */
  confirmIn(lines: readonly ChatLine[]) {
    const texts = lines.filter(isOwn).map(plainText);
    if (texts.includes(this.lastSent.text)) this.confirm();
    if (this.returned && texts.includes(this.returned.text)) this.withdraw(this.returned);
  }
  private withdraw({ text, ...audience }: Sent) {
    const name = nameOf(audience);
    const input = this.view()?.inputWords;
    if (this.drafts.get(name) === text) this.drafts.delete(name);
    if (input?.text === text && name === nameOf(this.audience)) input.text = '';
    this.returned = undefined;
  }

  /**
   * Returns a refused or lost text to the input field of its audience, unless the player has
   * started another one.
   */
  restore(sent = this.lastSent) {
    const audience = nameOf(sent);
    const input = this.view()?.inputWords;
    if (!input || audience !== nameOf(this.audience))
      this.drafts.set(audience, this.drafts.get(audience) || sent.text);
    else if (input.isEmpty) input.text = sent.text;
    if (sent.text) this.returned = { ...sent };
    sent.text = '';
  }

  /** Forgets all texts when the account changes. */
  clear() {
    this.drafts.clear();
    this.lastSent.text = '';
    this.returned = undefined;
    const lay = this.view();
    if (lay) lay.inputWords.text = '';
  }
}

export const isOwn = ({ dwSrcOnlyId }: ChatLine): boolean =>
  dwSrcOnlyId === LoginDefine.s_LoginOnlyID;

const nameOf = ({ channel, partner }: Audience): string =>
  channel === PRIVATE
    ? `${partner?.dwOnlyId ?? 0}`
    : `channel ${channel === ALL ? WORLD : channel}`;
