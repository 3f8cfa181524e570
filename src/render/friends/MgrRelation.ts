/** The friends window: friends and their gifts, friend requests and blocked players. */

import { handler, type Label, type List, mainTimer, type Node } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import { FriendList, FriendNews, GIFTS_A_DAY } from '#logic/entity/friends';
import type { OnlyId } from '#logic/net/onlyId';
import type {
  stRelationInfo,
  stRelationListAddorChange,
  stRelationListDelete,
  stSyncGiftLog,
  stUpadateRelationState,
} from '#netData';
import { serverSeconds } from '#utils/player';
import { playerName } from '#utils/playerName';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { TipBox } from '../msgBox/TipBox';
import { dropGone, withGone } from '../runtime/goneRows';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import { LayAddFriend } from './LayAddFriend';

/** List types by tab. */
const TABS = [FriendList.friends, FriendList.gifts, FriendList.blocked, FriendList.requests];

/** The golden button: beside the other two, and alone for players without friends. */
const GIVE = { label: '一键赠送', centerX: 151 };
/**
 * Must have the same keys as GIVE: drawButtons copies one or the other onto the same button, and a
 * missing key would keep the value from the last copy.
 */
const SEARCH = { label: '添加好友', centerX: 0 };

/**
 * The item whose number in the bag is shown as the player's points.
 */
const POINT = 207011;
/**
 * How often the "last online" times are rewritten while the window is open.
 */
const REFRESH_MS = 2000;

/**
 * States without a text here, such as parted or blocked, change the lists without a message to the
 * player.
 */
const news: Record<number, string> = {
  [FriendNews.online]: '上线了',
  [FriendNews.befriended]: '和你成了好友',
  [FriendNews.declined]: '暂时不想加好友',
};
/** The lists that a notice changes. */
const changes: Record<number, readonly number[]> = {
  [FriendNews.befriended]: [FriendList.friends, FriendList.requests],
  [FriendNews.parted]: [FriendList.friends],
  [FriendNews.blocked]: [FriendList.friends, FriendList.blocked],
  [FriendNews.unblocked]: [FriendList.blocked],
};

/**
 * Holds the client's copy of the relation lists. Buttons here and in the cells send requests and
 * leave the lists alone; the server's messages then change them and schedule a redraw. The cells
 * also read DelMode and the gift log from here through GlobalRef.s_FriendMgr.
 */
export class MgrRelation extends MgrCmn<Views['haoyou']> {
  override readonly opensWith = FunctionID.FID_HaoYou;
  /** In this mode, buttons remove friends instead of giving points. */
  DelMode = false;
  private m_OpenTabIdx = -1;
  /**
   * Keyed by list type. A type that hasn't arrived yet has no entry, which listOf turns into an
   * empty list.
   */
  private readonly lists = new Map<number, stRelationInfo[]>();
  /**
   * Names, not ids, of the players who have already been given a point.
   */
  private given: readonly string[] = [];
  /** Number of gifts taken today. */
  private taken = 0;

  constructor() {
    super(view('haoyou'));
  }

  /**
   * 10.2 replaces a whole list, while 10.8 and 10.9 change one entry in it. 2.47 asks for all
   * lists again, and 3.2 only rewrites the points.
   */
  protected override takes(): Takes {
    return {
      '2.47': () => this.requestLists(),
      '10.2': ({ btType, friendlist }) => this.setList(btType, friendlist),
      '10.7': this.SyncGiftLog,
      '10.8': this.UpdateRelation,
      '10.9': this.DelTar,
      '10.27': this.TipLogon,
      '3.2': this.DrawNum,
    };
  }

  // ---- messages ---------------------------------------------------------------------------------

  private requestLists(types: readonly number[] = TABS) {
    if (!this.isUnlocked) return;
    for (const btType of types) this.send2svr('10.1', { btType });
  }

  /**
   * Returns the stored array itself, so callers must copy it before sorting, as fill does.
   */
  listOf(type: number): readonly stRelationInfo[] {
    return this.lists.get(type) ?? [];
  }

  /**
   * All changes of a whole list go through here, so none can miss its redraw.
   */
  private setList(type: number, people: stRelationInfo[]) {
    this.lists.set(type, people);
    this.drawSoon();
  }
  private UpdateRelation({ btType, friendinfo }: stRelationListAddorChange) {
    if (!friendinfo) return;
    // Dropping the old entry first makes one message serve for both adding and changing, without
    // duplicates. The entry moves to the end, which doesn't matter because fill sorts.
    const others = this.listOf(btType).filter(({ dwOnlyId }) => dwOnlyId !== friendinfo.dwOnlyId);
    this.setList(btType, [...others, friendinfo]);
  }
  /**
   * An unknown id leaves the entries as they were.
   */
  private DelTar({ btType, dwOnlyId }: stRelationListDelete) {
    this.setList(
      btType,
      this.listOf(btType).filter((one) => one.dwOnlyId !== dwOnlyId),
    );
  }
  /**
   * Both values replace the earlier ones and aren't added to them.
   */
  private SyncGiftLog({ names, Recieve: taken }: stSyncGiftLog) {
    this.given = names;
    this.taken = taken;
    this.drawSoon();
  }
  /**
   * Handles two kinds of notice: those that alter lists lead to new requests for just these lists,
   * while a friend going online or offline is entered directly in the stored entry.
   */
  private TipLogon({ onlineState, szName, dwOnlyId }: stUpadateRelationState) {
    const text = news[onlineState];
    if (text) TipMsg.message(`${playerName(szName)}${text}`);
    // The empty array is needed: undefined would bring in the default parameter and request all
    // four lists each time a friend comes or goes.
    this.requestLists(changes[onlineState] ?? []);
    const friend = this.listOf(FriendList.friends).find((one) => one.dwOnlyId === dwOnlyId);
    const isOnline = onlineState === FriendNews.online;
    // Ends here for players who aren't in the stored friend list and for notices other than online
    // and offline.
    if (!friend || !(isOnline || onlineState === FriendNews.offline)) return;
    // Changes the stored entry in place. The current server time makes a friend who has just left
    // count as last seen now.
    Object.assign(friend, { btState: Number(isOnline), dwLastOnlineTime: serverSeconds() });
    this.drawSoon();
  }

  /** Redraws once, even if several messages arrive together. */
  private drawSoon() {
    mainTimer.callLater(this, this.draw);
  }

  // ---- queries and requests ---------------------------------------------------------------------

  IsRelationType(name: string, type = FriendList.friends): boolean {
    // Compares exact names, and is false for everybody until the list has arrived.
    return this.listOf(type).some(({ szName }) => szName === name);
  }
  hasGivenTo(name: string): boolean {
    return this.given.includes(name);
  }

  private namesOf(type: number): string[] {
    return this.listOf(type).map(({ szName }) => szName);
  }
  /**
   * Decides both whether the golden button is enabled and whom giveToAll serves, so the two can't
   * disagree.
   */
  private get notGivenTo(): string[] {
    return this.namesOf(FriendList.friends).filter((name) => !this.hasGivenTo(name));
  }

  /**
   * The name may be empty if the id is known, as when LayAddFriend adds a search result.
   */
  QueryAddF(btType: number, szName: string, dwOnlyId: OnlyId) {
    this.send2svr('10.3', { btType, szName, dwOnlyId });
  }
  AddFromRecomm() {
    this.send2svr('10.30', { name: '' });
  }
  /**
   * True means only that the request was sent. hasGivenTo doesn't change until the server sends a
   * new gift log.
   */
  SendGifts(name: string): boolean {
    this.send2svr('10.4', { sznames: [name] });
    return true;
  }

  GetDelTarName(name: string): string {
    return LT(101444) + playerName(name) + LT(100666);
  }
  askToPart(name: string, id: OnlyId) {
    const question = cStr(this.GetDelTarName(name), '#151515', 24);
    // Name and id are bound to the handler, so the answer still concerns this player if the lists
    // change while the box is open.
    TipBox.STip(question, handler(this, this.unfriend, [name, id]));
  }
  /**
   * The friend stays in the list until the server reports the removal.
   */
  private unfriend(szName: string, dwOnlyId: OnlyId) {
    this.send2svr('10.23', { btType: FriendList.friends, szName, dwOnlyId });
  }

  // ---- opening and closing ----------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    lay.tabFriendFunc.selectHandler = handler(this, this.showPage);
    // These two dots light up by the counts that draw sets for gifts and for requests.
    RedDotBinder.DBind(lay.imgTipGift, RedEm.RedEm_Haoyou2);
    RedDotBinder.DBind(lay.imgTipApp, RedEm.RedEm_Haoyou3);
    BindLSTip(lay.listFriends, lay.imgArrow1);
    BindLSTip(lay.listApp, lay.imgArrow2);
    BindLSTip(lay.listGifts, lay.imgArrow3);
    BindLSTip(lay.listBlocked, lay.imgArrow4);
    for (const coin of [lay.imgcoin, lay.imgcoin1]) coin.itemID = POINT;
  }

  /**
   * Draws the stored lists at once, so the window isn't empty while the requested ones are on
   * their way. Their arrival redraws it.
   */
  override Opened() {
    const tab = Math.max(0, this.m_OpenTabIdx);
    this.m_OpenTabIdx = -1;
    this.uiView!.tabFriendFunc.selectedIndex = tab;
    this.requestLists();
    // Asks for new suggestions, which LayAddFriend receives and keeps for when it is opened.
    this.send2svr('10.28');
    mainTimer.loop(REFRESH_MS, this, this.UpdateOffTime);
    this.draw();
    this.DrawNum();
  }

  /**
   * Removal mode ends with the window, so that the next visit starts with buttons that give
   * points.
   */
  override Closed() {
    this.DelMode = false;
    // Must name the same object and method as the loop in Opened. Otherwise UpdateOffTime would
    // keep running for a closed window.
    mainTimer.clear(this, this.UpdateOffTime);
    // With no tab selected, the next Opened changes the index even if it picks the same tab again.
    this.uiView!.tabFriendFunc.selectedIndex = -1;
  }

  private showPage(tab: number) {
    const { boxFriends, boxGiftList, boxBlocked, boxApplicants } = this.uiView!;
    // Must keep the order of the tabs, which is also that of TABS: the index alone links a tab to
    // its page.
    const pages = [boxFriends, boxGiftList, boxBlocked, boxApplicants];
    for (const [at, page] of pages.entries()) page.visible = at === tab;
  }

  // ---- drawing ----------------------------------------------------------------------------------

  private draw() {
    // Gifts that can't be claimed today don't count. With 3 gifts and 2 requests the dots get 5, 3
    // and 2; once the day's limit is reached, they get 2, 0 and 2.
    const gifts = this.taken < GIFTS_A_DAY ? this.listOf(FriendList.gifts).length : 0;
    const requests = this.listOf(FriendList.requests).length;
    RedDotBinder.STip(this, RedEm.RedEm_Haoyou1, gifts + requests);
    RedDotBinder.STip(this, RedEm.RedEm_Haoyou2, gifts);
    RedDotBinder.STip(this, RedEm.RedEm_Haoyou3, requests);
    // Stands before the check below because the search window shows the number of friends too, and
    // can be open without this one.
    LayAddFriend.getMe().Open(true);
    // The red dots above must be right even while the window is closed; only the rest needs its
    // view.
    if (!this.isOpen) return;
    const lay = this.uiView!;
    const most = GlobalID.getVal(GameValue.friends);
    this.fill(
      FriendList.friends,
      lay.listFriends,
      lay.labNoFriendTip,
      lay.labFriendNum,
      `/${most}`,
    );
    this.fill(FriendList.gifts, lay.listGifts, lay.labNoGiftTips, lay.labGiftNum);
    this.fill(FriendList.blocked, lay.listBlocked, lay.labNoBlockTip, lay.labBlockNum);
    this.fill(FriendList.requests, lay.listApp, lay.labNoAppTip, lay.labAppNum);
    this.drawButtons();
  }

  private drawButtons() {
    const lay = this.uiView!;
    const hasFriends = this.listOf(FriendList.friends).length > 0;
    // Can only switch the mode off. Without friends the button that ends it is hidden, so the mode
    // would otherwise be stuck.
    this.DelMode &&= hasFriends;
    lay.btnDelFriend.label = this.DelMode ? '完成' : '删除';
    lay.btnDelFriend.visible = lay.btnAddFriend.visible = hasFriends;
    Object.assign(lay.btnSendAllGift, hasFriends ? GIVE : SEARCH);
    // Stays enabled without friends, since it then opens the search.
    lay.btnSendAllGift.disabled = hasFriends && !this.notGivenTo.length;
    lay.btnGetAllGift.disabled = !this.listOf(FriendList.gifts).length;
    const hasRequests = this.listOf(FriendList.requests).length > 0;
    lay.btnAgree.disabled = lay.btnRefuse.disabled = !hasRequests;
  }

  /** Sorts online players first. */
  private fill(type: number, list: List, empty: Node, count: Label, max = '') {
    // Copied because sort works in place and would reorder the stored list.
    const people = [...this.listOf(type)];
    // Equal states are ordered by the later time: state 1 with time 100 comes first, then state 0
    // with 300, then state 0 with 200.
    people.sort((a, b) => b.btState - a.btState || b.dwLastOnlineTime - a.dwLastOnlineTime);
    // After the last one has gone, the placeholder leads to the next.
    if (!people.length) dropGone(list);
    // The other lists lose a row as soon as its button was tapped.
    const rows =
      type === FriendList.friends ? people : withGone(list, people, ({ dwOnlyId }) => dwOnlyId);
    list.array = rows;
    // The placeholder depends on the rows shown, but the number below on the server's list. The
    // two can differ where withGone supplies the rows.
    empty.visible = !rows.length;
    count.text = `${people.length}${max}人`;
  }

  /**
   * The data is unchanged, but filling the cells again makes them work out the elapsed time anew.
   */
  private UpdateOffTime() {
    this.uiView!.listFriends.refresh();
    this.uiView!.listGifts.refresh();
  }

  private DrawNum() {
    // Bag messages also arrive while the window is closed. Opened catches up by calling this
    // itself.
    if (!this.isOpen) return;
    const points = GlobalData.data.GetBag.GetItemCnt(POINT);
    const { labFriendPoint, labFriendPoint1 } = this.uiView!;
    for (const label of [labFriendPoint, labFriendPoint1]) label.text = String(points);
  }

  // ---- buttons ----------------------------------------------------------------------------------

  protected override taps(): Taps<'haoyou'> {
    return {
      btnAddFriend: () => LayAddFriend.getMe().Open(),
      btnDelFriend: () => {
        this.DelMode = !this.DelMode;
        // The friend cells choose their label and action by DelMode, so they must be filled again.
        this.draw();
      },
      btnSendAllGift: this.giveToAll,
      // Only claims. Unlike the button of a single gift, it sends no point or friend request in
      // return.
      btnGetAllGift: () => this.send2svr('10.5', { sznames: this.namesOf(FriendList.gifts) }),
      // Answers all requests at once, so no names are sent: 1 accepts and 2, below, refuses.
      btnAgree: () => this.send2svr('10.32', { nType: 1 }),
      btnRefuse: () => this.send2svr('10.32', { nType: 2 }),
    };
  }

  /** Gives points to all friends. Players without friends are led to the search. */
  private giveToAll() {
    // Follows the same condition as the label in drawButtons. Friends who already got a point are
    // left out.
    if (!this.listOf(FriendList.friends).length) LayAddFriend.getMe().Open();
    else this.send2svr('10.4', { sznames: this.notGivenTo });
  }
}
