/**
 * Friends lend each other heroes for the endless trial: every day the player can hire one and lend
 * one.
 */

import { classOf } from '#classes';
import { handler } from '#engine';
import { CardCampType } from '#enmu/card';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { mayHire } from '#logic/entity/endless';
import { GetLB } from '#logic/tables/CmnTable';
import type {
  pbReturnHireCardDetail,
  stDispatchAndHireSimpleData,
  stReturnAllMyDispatchAndHireSimpleData,
  stSyncSingleDispatchInfo,
} from '#netData';
import { playerName } from '#utils/playerName';
import { type Views, view } from '#views';
import { RequestLock } from '../RequestLock';
import { withGone } from '../runtime/goneRows';
import type { Supporter } from '../runtime/wujing/RTWJSupport';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';

/**
 * Keeps three lists, the heroes offered by friends, the hired ones and the lent one, and shows
 * them on two tabs. Server messages and successful replies to the player's own requests replace
 * the lists, and each of these changes ends in refresh, which redraws the window if it is open.
 * Draw passes the current tab to choose, which fills one of the two lists with rows whose handlers
 * lead to hire, ask or lend. Hiring and lending share one request lock.
 */
type Lent = stDispatchAndHireSimpleData;
/**
 * These numbers serve both as the index of the tab and as the pageId in server messages, so they
 * must fit both.
 */
const [HIRE, LEND] = [0, 1];
/** The endless trial's type on the server. */
const TYPE = 0;

export class LayFriendSupport extends TipsCmn<Views['fubenshilian3']> {
  /**
   * Heroes lent by friends, the ones that the player has hired, and the one that the player has
   * lent.
   */
  private friends: readonly Lent[] = [];
  MyHire: readonly Lent[] = [];
  /**
   * Just the hero's id is required, because after a successful request of the player nothing else
   * is at hand to build an entry from.
   */
  MySupport: readonly Pick<Lent, 'cardonlyid'>[] = [];
  private tab = HIRE;
  private readonly requestLock = new RequestLock();

  constructor() {
    super(view('fubenshilian3'));
  }
  get type(): number {
    return TYPE;
  }

  /**
   * Message 28.29 empties the hired and lent lists, which makes canHire possible again, while the
   * friends' offers stay as they are.
   */
  protected override takes(): Takes {
    return {
      '10.35': this.OnSync,
      '10.37': this.showDetails,
      '13.14': this.SyncDatas,
      '28.29': () => this.noteToday([], []),
    };
  }
  private OnSync({ fromType, pageId, infos, hireLog }: stReturnAllMyDispatchAndHireSimpleData) {
    if (fromType !== TYPE) return;
    // The list of the player's own lent hero may omit the hired ones.
    if (pageId === LEND) return this.noteToday(this.MyHire, infos);
    // Must be set before noteToday, which redraws from this list.
    this.friends = infos;
    this.noteToday(hireLog, this.MySupport);
  }
  /** Called when a friend or the player has just lent a hero. */
  private SyncDatas({ fromType, pageId, info }: stSyncSingleDispatchInfo) {
    if (fromType !== TYPE || !info) return;
    // The player lends one hero, so the entry replaces the list. On the other page, a friend's
    // earlier entry is removed by onlyId before the new one is added, so no friend appears twice.
    // The order here doesn't matter, as DrawSupportMe sorts.
    if (pageId === LEND) this.MySupport = [info];
    else this.friends = [...this.friends.filter(({ onlyId }) => onlyId !== info.onlyId), info];
    this.refresh();
  }
  /** Sets whom the player has hired and lent today. */
  private noteToday(hired: LayFriendSupport['MyHire'], lent: LayFriendSupport['MySupport']) {
    this.MyHire = hired;
    this.MySupport = lent;
    this.refresh();
  }
  /**
   * The tips are sent even while the window is closed, since they don't depend on it being open.
   */
  private refresh() {
    GlobalRef.s_WuJingMgr.SendTips();
    if (this.isOpen) this.Draw();
  }
  /** Whether a hero can be hired today. */
  get canHire(): boolean {
    // False as soon as one hero is hired, and also without friends, because `some` on an empty
    // list is false.
    return !this.MyHire.length && this.friends.some(({ scoreVal }) => mayHire(scoreVal, this.best));
  }
  /**
   * The highest CP2 in line-up 0. The leading 0 covers an empty line-up, for which Math.max would
   * otherwise return -Infinity.
   */
  private get best(): number {
    return Math.max(0, ...CardUtils.getLineUp(0).map(({ CP2 }) => CP2));
  }

  /**
   * The tab is stored before the window opens because Draw selects the stored one.
   */
  OpenByIdx(tab: number) {
    this.tab = tab;
    this.TurnOn();
  }
  override InitLay() {
    const { tabSupport, listSupportMe, imgArrow1, listMySupport, imgArrow2 } = this.uiView!;
    BindLSTip(listSupportMe, imgArrow1);
    BindLSTip(listMySupport, imgArrow2);
    tabSupport.selectHandler = handler(this, this.choose);
  }
  /**
   * Calls choose directly, so the visible list is refilled even if assigning the index doesn't run
   * selectHandler.
   */
  override Draw() {
    this.uiView!.tabSupport.selectedIndex = this.tab;
    this.uiView!.imgTipSupport.visible = !this.MySupport.length;
    this.choose(this.tab);
  }
  private choose(tab: number) {
    const { boxSupportMe, boxMySupport } = this.uiView!;
    // Remembered so that a redraw caused by a server message stays on the tab that the player is
    // looking at.
    this.tab = tab;
    boxSupportMe.visible = tab === HIRE;
    boxMySupport.visible = tab === LEND;
    if (tab === HIRE) this.DrawSupportMe();
    else this.DrawMySupport();
  }

  private DrawSupportMe() {
    const { best } = this;
    // Sorted as a copy, strongest first, because sort works in place and would reorder the stored
    // list.
    const sorted = [...this.friends].sort((one, other) => other.scoreVal - one.scoreVal);
    const { listSupportMe } = this.uiView!;
    // The key joins the friend's and the hero's ids, so a friend who offers another hero counts as
    // a new row. The space keeps pairs apart: 1 with 12 gives "1 12", and 11 with 2 gives "11 2".
    const rows = withGone(listSupportMe, sorted, (one) => `${one.onlyId} ${one.cardonlyid}`);
    listSupportMe.array = rows.map((lent): Supporter => {
      // After a hire, isOver is true for each row, while isChosen marks the row of the friend
      // whose hero was hired.
      const { cardid, cardLev, szName, scoreVal: power, onlyId, isGone } = lent;
      return {
        hero: CardUtils.genCard(cardid, cardLev),
        owner: playerName(szName),
        power,
        isTooStrong: !mayHire(power, best),
        isChosen: this.MyHire.some((one) => one.onlyId === onlyId),
        isOver: this.MyHire.length > 0,
        isGone,
        choose: handler(this, this.hire, [lent]),
        look: handler(this, this.ask, [lent]),
      };
    });
  }
  /**
   * The answer isn't handled here but arrives as message 10.37 in showDetails.
   */
  private ask({ onlyId: targetonlyId, cardonlyid }: Lent) {
    this.send2svr('10.37', { targetonlyId, cardonlyid });
  }
  private showDetails({ carddetail }: pbReturnHireCardDetail) {
    const { infos: display, onlyId, owner: displayInfo } = carddetail ?? {};
    // An answer without details, or one that arrives after the window was closed, opens nothing.
    if (!display || !this.isOpen) return;
    const tpl = GetLB('cards_cp').find(display.cardid);
    classOf('MgrCardInfo').getMe().OpenCardLay({ display, onlyId, tpl, obsInfo: { displayInfo } });
  }
  private hire(lent: Lent) {
    // A refused lock drops the tap. As lend acquires the same lock, it also covers a quick switch
    // between the tabs.
    if (!this.requestLock.acquire()) return;
    const { onlyId, cardonlyid: cardonlyId } = lent;
    const request = { onlyId, cardonlyId, fromType: TYPE, myscoreVal: this.best };
    // A dwRet of 0 means success. The hired hero is then noted from the row itself, without
    // waiting for a new list. Other results change nothing.
    this.send2svr('13.12', request, ({ dwRet }) => {
      if (!dwRet) this.noteToday([lent], this.MySupport);
    });
  }

  private DrawMySupport() {
    const [lent] = this.MySupport;
    const panel = classOf('MgrHeroLay').getMe();
    // Leaders and heroes of the HUNDUN camp can't be lent. The filter also creates a new array, so
    // the sort below leaves the order of Cards untouched.
    const own = EntityCardMgr.getMe().Cards.filter(
      (hero) => hero.Camp !== CardCampType.CardCampType_HUNDUN && !hero.isLeader(),
    );
    const sorted = own.sort((one, other) => other.CP2 - one.CP2);
    this.uiView!.listMySupport.array = sorted.map(
      (hero): Supporter => ({
        hero,
        power: hero.CP2,
        isChosen: hero.OId === lent?.cardonlyid,
        isOver: !!lent,
        choose: handler(this, this.lend, [hero.OId]),
        look: handler(panel, panel.ShowCardLay, [hero]),
      }),
    );
  }
  private lend(cardonlyId: number) {
    if (!this.requestLock.acquire()) return;
    // On success, an entry with just the id is enough for DrawMySupport, which compares it with
    // hero.OId to mark the row.
    this.send2svr('13.11', { cardonlyId, fromType: TYPE }, ({ dwRet }) => {
      if (!dwRet) this.noteToday(this.MyHire, [{ cardonlyid: cardonlyId }]);
    });
  }
}
