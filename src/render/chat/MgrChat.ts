/**
 * The chat: stores all messages since login and shows them in a drawer. Any feature can add a
 * system message with the event "putNInChat".
 */

import { type Box, handler, mainTimer, storage, Tween } from '#engine';
import { ChatDefine, ChatSpecialKind } from '#enmu/chat';
import { RedEm } from '#enmu/RedEm';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { GlobalData } from '#logic/data/GlobalData';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import type {
  pbPlayerBlocked,
  pbSendChatCacheToPlayer,
  stCretChat,
  stQueryDisplayInfoRet,
  stRelationListAddorChange,
} from '#netData';
import { serverSeconds } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { TipBox } from '../msgBox/TipBox';
import { TipMsg } from '../tips/TipMsg';
import { ChatInput, isOwn } from './ChatInput';
import { ChatLines, partnerIn } from './ChatLines';
import { type ChatLine, isFromPlayer, markupOf } from './chatText';
import { RTBoxMess } from './RTBoxMess';
import { RTChatSysItm } from './RTChatSysItm';
import { sharedHeroes } from './sharedHeroes';

const {
  ChatDefine_AllMsg: ALL,
  ChatDefine_SiLiao: PRIVATE,
  ChatDefine_Guild: GUILD,
  ChatDefine_ClanAll: GUILD_WAR,
  ChatDefine_GameSvr: WORLD,
  ChatDefine_TongCheng: CITY,
  ChatDefine_KuaFu: ALL_ZONES,
  ChatDefine_Box: SYSTEM,
  ChatDefine_Auction: AUCTION,
} = ChatDefine;

/** Storage key of the last read times by channel. */
const READ_TIMES_KEY = 'chatTipTime';
const NONE = -1;

/** Time slice for rendering long channels, so that no frame takes longer. */
const SLICE_MS = 33;
const TONGUE_MS = 300;
const TONGUE_WAY = -80;
const BELOW_HEAD = 96;
const BELOW_PARTNERS = 216;
const CLOSE_TO_END = 40;

export class MgrChat extends MgrCmn<Views['talk']> {
  /** Reading the chat doesn't leave the current screen. */
  override leavesOthers = true;
  /** The channel of each tab, -1 for hidden tabs. */
  protected readonly channels: readonly number[] = [
    ALL,
    SYSTEM,
    WORLD,
    ALL_ZONES,
    PRIVATE,
    GUILD,
    CITY,
    NONE,
    AUCTION,
  ];
  /** The initial channel. */
  protected readonly home: number = ALL;
  protected lines = new ChatLines([ALL_ZONES, GUILD, WORLD, CITY, PRIVATE, AUCTION]);

  /** The displayed channel, and the one to open next. */
  private shown = NONE;
  private next = NONE;
  private nextPartner: OnlyId = 0;
  private partner: OnlyId = 0;
  private readonly asked = new Set<OnlyId>();

  private waiting: readonly ChatLine[] = [];
  private cells: Box[] = [];
  private unseen = 0;
  /** Scroll range at the last change. */
  private lastMax = 0;
  private readonly input = new ChatInput(
    () => this.uiView,
    (channel) => this.ChkChannel(channel),
  );

  /** Other chats with this scene, such as the guild war's, need a view of their own. */
  constructor(isShared = true) {
    super(view('talk'), isShared);
  }

  protected override takes(): Takes {
    return {
      '2.9': this.showChatInfo,
      '2.76': this.UpdateCache,
      '2.86': this.removeUserTalk,
      '10.8': this.friendChanged,
      '16.16': this.meet,
      putNInChat: ({ notice }) => this.sendMsg(notice),
      UIE_MainPLev: this.UpdateInput,
      GoResetLogin: this.playerLeaves,
    };
  }
  protected override results(): Results {
    return { '2.9': ({ dwRet }) => (dwRet ? this.input.restore() : this.input.confirm()) };
  }

  /** Clears everything when the account changes. */
  private playerLeaves() {
    this.lines.clear();
    this.asked.clear();
    this.partner = this.nextPartner = 0;
    this.input.clear();
    sharedHeroes.clear();
  }

  // ---- lines that come --------------------------------------------------------------------------

  showChatInfo(line: stCretChat) {
    if (isOwn(line) && line.chatspecialtype === ChatSpecialKind.RECORD_SHARE)
      TipMsg.messageLocal(101199);
    this.take(line);
  }
  /** Adds a player's message. */
  protected take(line: stCretChat) {
    // The server may have replaced words in it.
    if (isOwn(line)) this.input.confirm();
    this.input.confirmIn([line]);
    this.sendMsg(line);
  }

  protected UpdateCache({ chatmsgs }: pbSendChatCacheToPlayer) {
    if (!chatmsgs.length) return;
    this.input.confirmIn(chatmsgs);
    // After a reconnect the server sends messages again: avoid duplicates.
    this.lines.drop((line) => chatmsgs.some((one) => isSame(one, line)));
    this.lines.forget(new Set(chatmsgs.map(({ btChatType }) => btChatType)));
    for (const line of chatmsgs) this.lines.add(line, this.hasSeen(line));
    this.RpcTo('UIE_UpdateChatList');
    if (this.isOpen) this.draw();
    this.ChkRD();
  }

  /**
   * Whether the player has read a message before. In a channel he has never opened, nothing counts
   * as unread.
   */
  private hasSeen(line: stCretChat): boolean {
    const { btChatType, dwSendTime } = line;
    if (btChatType === PRIVATE) return dwSendTime <= this.GetTipTime(talkWith(partnerIn(line)));
    const looked = Math.max(this.GetTipTime(btChatType), this.GetTipTime(ALL));
    return !looked || dwSendTime <= looked;
  }

  private removeUserTalk({ blockplayeronlyid }: pbPlayerBlocked) {
    this.lines.drop(({ dwSrcOnlyId }) => dwSrcOnlyId === blockplayeronlyid);
    this.RpcTo('UIE_UpdateChatList');
    if (this.isOpen) this.draw();
  }

  /** Adds a message as if it had just arrived. */
  sendMsg(line: ChatLine) {
    const isSeen = this.isOpen && (this.shown === line.btChatType || this.shown === ALL);
    this.lines.add(line, isSeen && line.btChatType !== PRIVATE);
    this.RpcTo('UIE_UpdateChatList');
    if (this.isOpen) this.append(line);
    this.ChkRD();
  }

  clearMsg() {
    this.lines.drop(({ btChatType }) => btChatType !== PRIVATE);
    if (this.isOpen) this.draw();
  }

  /** Removes what members have said after the player has left his guild. */
  ClanDispose() {
    this.lines.drop(({ btChatType }) => btChatType === GUILD || btChatType === GUILD_WAR);
    this.lines.read(GUILD);
    this.RpcTo('UIE_UpdateChatList');
    this.ChkRD();
    if (!this.isOpen) return;
    if (this.shown === GUILD || this.shown === GUILD_WAR) this.TurnOff();
    else this.draw();
  }

  GetTypeMsg(channel: number): readonly ChatLine[] {
    return this.lines.in(channel);
  }

  // ---- queries ----------------------------------------------------------------------------------

  /**
   * Returns whether the player's level is high enough for a channel, and optionally shows the
   * requirement.
   */
  ChkChannel(channel: number, tell = false): boolean {
    const rules = GetLB('chatbase_cp').find(channel);
    if (!rules || GlobalData.MyLev() >= rules.reqLev) return true;
    if (tell) TipMsg.message(rules.typeName + rules.reqLev + LT(100446));
    return false;
  }

  isAllChannle(): boolean {
    return this.isOpen && this.shown === ALL;
  }

  /** Portrait of a message's author or of a partner. */
  getHead({ dwSrcOnlyId, dwOnlyId }: ChatLine & { dwOnlyId?: OnlyId }): number {
    const id = dwSrcOnlyId || dwOnlyId || 0;
    if (id === LoginDefine.s_LoginOnlyID) return GlobalData.role.feature?.HeadId ?? 0;
    return this.lines.headOf(id);
  }

  GetTarUnRead(id: OnlyId): number {
    return this.lines.partnerOf(id)?.unread ?? 0;
  }
  get pmUnread(): number {
    return this.lines.pmUnread;
  }

  /** The shared hero of a message, for the hero viewer. */
  displayByChatMsg(number: number) {
    const display = sharedHeroes.get(number);
    if (!display) return undefined;
    const { cardid, cardonlyid: onlyId } = display;
    const tpl = GetLB('cards_cp').find(cardid);
    return { display, onlyId, tpl, click: true };
  }

  /** When a channel or conversation was last read on this device, in seconds since 1970. */
  GetTipTime(channel: number | string): number {
    return readTimes()[channel] ?? 0;
  }
  SetTipTime(channel: number | string, time = serverSeconds()) {
    if (channel !== NONE)
      storage.setItem(READ_TIMES_KEY, JSON.stringify({ ...readTimes(), [channel]: time }));
  }

  // ---- opening and closing ----------------------------------------------------------------------

  openWithType(channel: number) {
    this.next = channel;
    if (this.isOpen) this.select(channel);
    else this.TurnOn();
  }

  /** Opens the private conversation with a player. */
  OpenPm(id: OnlyId, name = '') {
    this.lines.talkTo(id, name);
    this.nextPartner = id;
    this.openWithType(PRIVATE);
  }

  override InitLay() {
    const lay = this.uiView!;
    this.channels.forEach((channel, tab) => {
      lay.tabType.items[tab]!.visible = channel !== NONE;
    });
    const shown = lay.tabType.items.filter(({ visible }) => visible);
    const [first, second] = lay.tabType.items;
    for (const [place, item] of shown.entries()) item.y = place * (second!.y - first!.y);
    lay.tabType.selectHandler = handler(this, this.OnSel);
    lay.listPMTargets.selectEnable = true;
    lay.listPMTargets.selectHandler = handler(this, this.choosePartner);
    lay.inputWords.on('enter', this.input, this.input.send);
    lay.pMsg.vScrollBar.on('change', this, this.onChange);
  }

  override Opened() {
    this.select(this.next === NONE ? this.home : this.next);
  }

  override Closed() {
    mainTimer.clear(this, this.build);
    this.clearCells();
    this.uiView!.tabType.selectedIndex = -1;
    this.SetTipTime(this.shown);
    this.shown = NONE;
    this.next = NONE;
    this.unseen = 0;
  }

  protected override taps(): Taps<'talk'> {
    return {
      btnFriend: () => GlobalRef.s_FriendMgr.TurnOn(),
      btnSend: () => this.input.send(),
      labnewmsg: this.toEnd,
      imgnewmsg: this.toEnd,
    };
  }

  // ---- channels ---------------------------------------------------------------------------------

  private select(channel: number) {
    const { tabType } = this.uiView!;
    const tab = Math.max(0, this.channels.indexOf(channel));
    if (tabType.selectedIndex === tab) this.SetShowTYpe(channel);
    else tabType.selectedIndex = tab;
  }

  private OnSel(tab: number) {
    const channel = this.channels[tab];
    if (channel === undefined) return;
    if (channel === GUILD && !ClanDataMgr.ClanName) {
      TipBox.STip(LT(101209), handler(this, this.openGuild));
      this.select(WORLD);
      return;
    }
    const { imgsel, tabType } = this.uiView!;
    Tween.clearAll(imgsel);
    imgsel.pos(TONGUE_WAY, tabType.y + tabType.items[tab]!.y);
    imgsel.alpha = 0;
    Tween.to(imgsel, { x: 0, alpha: 1 }, TONGUE_MS);
    this.SetShowTYpe(channel);
  }
  private openGuild() {
    GlobalRef.s_ClanMgr.TurnOn();
  }

  private SetShowTYpe(channel: number) {
    for (const one of [this.shown, channel]) this.SetTipTime(one);
    this.shown = channel;
    this.lines.read(channel);
    const { boxPM, pMsg } = this.uiView!;
    boxPM.visible = channel === PRIVATE;
    pMsg.top = channel === PRIVATE ? BELOW_PARTNERS : BELOW_HEAD;
    this.UpdateInput();
    if (channel === PRIVATE) {
      // So that the last partner's messages are drawn again.
      this.nextPartner ||= this.partner;
      this.partner = 0;
      this.showPartners();
    } else this.draw();
    this.ChkRD();
  }

  private showPartners() {
    this.askWhoTheyAre();
    const { partners } = this.lines;
    const { listPMTargets, labNoPM } = this.uiView!;
    labNoPM.visible = !partners.length;
    listPMTargets.array = partners;
    const wanted = this.nextPartner || this.partner;
    const index = partners.findIndex(({ dwOnlyId }) => dwOnlyId === wanted);
    this.nextPartner = 0;
    listPMTargets.selectedIndex = -1;
    if (partners.length) listPMTargets.selectedIndex = Math.max(0, index);
    else this.draw();
  }

  /** Requests the profiles of partners who haven't written yet. */
  private askWhoTheyAre() {
    for (const { dwOnlyId: onlyid, headId, szName } of this.lines.partners) {
      if ((headId && szName) || this.asked.has(onlyid)) continue;
      this.asked.add(onlyid);
      this.send2svr('16.15', { onlyid });
    }
  }
  private meet({ tarinfo }: stQueryDisplayInfoRet) {
    const profile = tarinfo?.simpleinfo;
    const partner = profile && this.lines.partnerOf(profile.onlyId);
    if (!partner) return;
    const { headId, headframeid, lev: nLev, myname } = profile;
    Object.assign(partner, { headId, headframeid, nLev, szName: partner.szName || myname });
    this.uiView?.listPMTargets.refresh();
  }

  /** Friends may have changed their names. */
  private friendChanged({ friendinfo }: stRelationListAddorChange) {
    const { dwOnlyId = 0, szName } = friendinfo ?? {};
    if (!this.lines.partnerOf(dwOnlyId)) return;
    this.lines.talkTo(dwOnlyId, szName);
    this.uiView?.listPMTargets.refresh();
  }

  private choosePartner(index: number) {
    const partner = this.lines.partners[index];
    if (!partner) return;
    const isOther = partner.dwOnlyId !== this.partner;
    this.partner = partner.dwOnlyId;
    this.UpdateInput();
    this.lines.readTalk(partner);
    this.SetTipTime(talkWith(this.partner), this.lines.with(partner).at(-1)?.dwSendTime);
    this.uiView!.listPMTargets.refresh();
    if (isOther) this.draw();
    this.ChkRD();
  }

  // ---- drawing ----------------------------------------------------------------------------------

  /** Messages of the displayed channel or conversation. */
  private get visibleLines(): readonly ChatLine[] {
    if (this.shown !== PRIVATE) return this.GetTypeMsg(this.shown);
    const partner = this.lines.partnerOf(this.partner);
    return partner ? this.lines.with(partner) : [];
  }

  private draw() {
    this.clearCells();
    this.waiting = this.visibleLines;
    this.unseen = 0;
    mainTimer.loopFrame(1, this, this.build);
    this.build();
  }

  private build() {
    const start = performance.now();
    while (this.waiting.length && performance.now() - start < SLICE_MS) {
      const [line, ...rest] = this.waiting;
      this.cells.push(this.cellFor(line!));
      this.waiting = rest;
    }
    if (this.waiting.length) return;
    mainTimer.clear(this, this.build);
    this.place();
    this.toEnd();
  }

  private append(line: ChatLine) {
    const { partner } = this;
    if (this.shown === PRIVATE && line.btChatType === PRIVATE) this.showPartners();
    // With the first partner, the conversation has just been drawn.
    if (partner !== this.partner || this.visibleLines.at(-1) !== line) return;
    if (this.waiting.length) this.waiting = [...this.waiting, line];
    else {
      const follows = this.isAtEnd || isOwn(line);
      this.cells.push(this.cellFor(line));
      // Those beyond the limit remain while older ones are read, as all others would move.
      while (follows && this.cells.length > this.visibleLines.length) this.cells.shift()!.destroy();
      this.place();
      if (follows) {
        this.toEnd();
        // Other links have moved under the finger, some of which join a guild.
        this.uiView!.pMsg.ignoreEarlyClicks();
      } else this.unseen++;
      this.onChange();
    }
  }

  private place() {
    const { boxMsg, boxQuiet, pMsg } = this.uiView!;
    let y = 0;
    for (const cell of this.cells) {
      if (!cell.parent) boxMsg.addChild(cell);
      cell.y = y;
      y += cell.height;
    }
    boxMsg.height = y;
    boxQuiet.visible = !this.cells.length;
    pMsg.refresh();
  }

  private clearCells() {
    mainTimer.clear(this, this.build);
    for (const cell of this.cells) cell.destroy();
    this.cells = [];
  }

  private cellFor(line: ChatLine): Box {
    const markup = markupOf(line, line.sharecardinfo ? sharedHeroes.numberOf(line) : 0);
    const cell = isFromPlayer(line) ? new RTBoxMess() : new RTChatSysItm();
    const text =
      cell instanceof RTBoxMess
        ? cell.write(line, markup, this.getHead(line), this.shown === ALL)
        : cell.write(markup);
    text.on('link', this, this.linkClick, [isFromPlayer(line)]);
    return cell;
  }

  private linkClick(isByPlayer: boolean, target: string) {
    GameAction.followLink(target, { isFromPlayer: isByPlayer });
  }

  // ---- scrolling --------------------------------------------------------------------------------

  private get isAtEnd(): boolean {
    const { value, max } = this.uiView!.pMsg.vScrollBar;
    return value >= max - CLOSE_TO_END;
  }
  private toEnd() {
    const { pMsg } = this.uiView!;
    pMsg.scrollTo(0, pMsg.vScrollBar.max);
    this.onChange();
  }
  private onChange() {
    const { value, max } = this.uiView!.pMsg.vScrollBar;
    const follows = max > this.lastMax && value >= this.lastMax - CLOSE_TO_END;
    this.lastMax = max;
    // In some browsers the phone's keyboard shrinks the window, which would hide the newest messages.
    if (follows) return this.toEnd();
    if (this.isAtEnd) this.unseen = 0;
    const { imgnewmsg, labnewmsg } = this.uiView!;
    imgnewmsg.visible = this.unseen > 0;
    labnewmsg.text = `${this.unseen}条新消息`;
  }

  // ---- unread lines -----------------------------------------------------------------------------

  protected ChkRD() {
    const count = this.lines.allUnread;
    for (const dot of [RedEm.RedEm_Chat, RedEm.RedEm_Chats]) {
      RedDotBinder.STip(this, dot, count > 0, Math.min(99, count) || ' ');
    }
    this.uiView?.tabType.items.forEach((item, tab) => {
      const channel = this.channels[tab]!;
      const isUnread = this.lines.unreadIn(channel) > 0;
      item.getChildByName('tip')!.visible = isUnread || (channel === PRIVATE && this.pmUnread > 0);
    });
  }

  /** The player writes to whom he sees. */
  private UpdateInput() {
    if (!this.isOpen) return;
    const partner = this.shown === PRIVATE ? this.lines.partnerOf(this.partner) : undefined;
    this.input.writeTo({ channel: this.shown, partner });
  }
}

/** Storage key of a private conversation, separate for each account. */
const talkWith = (partner: OnlyId) => `${LoginDefine.s_LoginOnlyID}-${partner}`;

/** Last read times by channel or conversation. */
function readTimes(): Record<number | string, number> {
  try {
    return JSON.parse(storage.getItem(READ_TIMES_KEY) ?? '{}') ?? {};
  } catch {
    return {};
  }
}

const isSame = (a: ChatLine, b: ChatLine) =>
  a.dwSendTime === b.dwSendTime && a.dwSrcOnlyId === b.dwSrcOnlyId && a.szChatMsg === b.szChatMsg;
