/** Players' comments on a hero. Every player can add one, and like the hero. */

import { handler, http, mainTimer } from '#engine';
import { GlobalID } from '#enmu/GlobalID';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityCard } from '#logic/entity/EntityCard';
import { PlatformInterface, TextKind } from '#logic/plat/PlatformInterface';
import { LHelp } from '#utils/LHelp';
import { playerName } from '#utils/playerName';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';

/**
 * Counted in code points, not UTF-16 units: the counter and the check before sending both spread
 * the text, so a character stored as a surrogate pair, such as most emoji, counts as one.
 */
const MAX_LENGTH = 20;

/** Delay in ms before a failed page is requested again. */
const RETRY_MS = 3000;

const LEVEL_TOO_LOW = 101119;
const TOO_LONG = 101816;
const EMPTY = 200207;
const FORBIDDEN = 101212;

/**
 * Answer to a request for a page and to a like alike. After a like, only `likes` and `isLiked` are
 * used.
 */
interface Opinions {
  likes: number;
  isLiked: boolean;
  comments: { name: string; text: string }[];
  hasMore: boolean;
}

/**
 * One instance serves one hero after another, so an answer may arrive when another hero is shown
 * or the window is closed. Requests therefore carry their hero, and page requests also their page
 * number, and the callbacks compare these with the current state before they draw.
 */
export class LayHeroComment extends MgrCmn<Views['yingxiongxinxi1']> {
  override leavesOthers = true;

  private m_Card: EntityCard | undefined;
  /**
   * The page requested last, counted from 1, which is not necessarily shown yet. After a failure
   * it steps back by one, so that `readNext` asks for the same page again.
   */
  private m_PageIdx = 1;
  /**
   * Also serves as a lock: it is false while a page is on its way, which keeps `readNext` from
   * requesting more.
   */
  private hasMore = false;
  private isLiked = false;

  constructor() {
    super(view('yingxiongxinxi1'));
  }

  open(hero: EntityCard) {
    this.m_Card = hero;
    // Must be read before `TurnOn`. If the window was open already, `Opened` is run here so that
    // the new hero replaces the old one.
    const wasOpen = this.isOpen;
    if (this.TurnOn() && wasOpen) this.Opened();
  }

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listComment, lay.imgTipMoreStage);
    lay.listComment.scrollBar.on('change', this, this.readNext);
    lay.inputWords.on('input', this, this.count);
  }

  override Opened() {
    const { boxCard, labName, listComment, labNone } = this.uiView!;
    boxCard.dataSource = this.m_Card;
    labName.text = this.m_Card!.Name;
    listComment.array = [];
    labNone.visible = false;
    this.showLikes();
    this.count();
    this.read(1);
  }
  override Closed() {
    // A retry still waiting from a failed page must not fire into the next opening.
    mainTimer.clear(this, this.readNext);
    this.m_PageIdx = 1;
    this.hasMore = false;
  }

  protected override taps(): Taps<'yingxiongxinxi1'> {
    return {
      btnLike: () => this.ask(this.isLiked ? LHelp.Php_deLikes : LHelp.Php_Likes),
      btnSend: this.Op_DoComit,
    };
  }

  // ---- reading ----------------------------------------------------------------------------------

  private read(page: number) {
    this.m_PageIdx = page;
    // Scrolling at the end of the list fires many change events. Clearing this first means they
    // cause one request, until `received` or `failed` sets it again.
    this.hasMore = false;
    this.ask(LHelp.Php_Comment, page);
  }
  private readNext() {
    const { value, max } = this.uiView!.listComment.scrollBar;
    // The end counts as reached within 1 of the maximum: with a maximum of 400, from 399 on.
    if (this.hasMore && value >= max - 1) this.read(this.m_PageIdx + 1);
  }

  /** Requests a page of comments, or only the likes if there is no `page`. */
  private ask(cmd: string, page?: number) {
    const hero = this.m_Card!;
    const body = { guid: String(GlobalData.data.Only64ID), heroid: hero.Sign, page };
    // The hero and page are bound here and come first in the callback, before the answer itself.
    const done = handler(this, this.received, [hero, page]);
    // Pages start at 1, so a `page` that is set is truthy. A failed like only shows a message and
    // isn't retried.
    const failed = page ? handler(this, this.failed, [hero, page]) : handler(this, this.likeFailed);
    http.post(
      LoginDefine.commentURL,
      { cmd, body, ...credentials() },
      { answer: 'json', done, failed },
    );
  }

  private failed(hero: EntityCard, page: number) {
    // The player may have changed hero or closed the window, or a sent comment may have restarted
    // the list at page 1. An outdated failure must not move the page index.
    if (hero !== this.m_Card || !this.isOpen || page !== this.m_PageIdx) return;
    // If page 3 failed, the index becomes 2 and `readNext` requests 3 again. It does so after the
    // delay, or sooner if the player scrolls at the end of the list.
    this.m_PageIdx = page - 1;
    this.hasMore = true;
    mainTimer.once(RETRY_MS, this, this.readNext);
  }

  private likeFailed() {
    TipMsg.message('点赞没有成功，请稍后再试');
  }

  private received(
    hero: EntityCard,
    page: number | undefined,
    { likes, isLiked, comments, hasMore }: Opinions,
  ) {
    if (hero !== this.m_Card || !this.isOpen) return;
    const { listComment, labNone } = this.uiView!;
    this.showLikes(isLiked, likes);
    // A like has no page and so stops here, with only the number and button updated. The same
    // check drops a page that was overtaken, such as page 3 arriving after the list was restarted
    // at page 1.
    if (page !== this.m_PageIdx) return;
    this.hasMore = hasMore;
    const isFirst = page === 1;
    const said = comments.map((one) => ({ ...one, name: playerName(one.name) }));
    // Page 1 replaces the list, and later pages are appended to it.
    listComment.array = isFirst ? said : [...listComment.array, ...said];
    if (isFirst) listComment.scrollTo(0);
    labNone.visible = !listComment.array.length;
  }

  /** Shows the number of likes, which is unknown before the first answer. */
  private showLikes(isLiked = false, likes?: number) {
    const { labLike, btnLike } = this.uiView!;
    // The next tap on the button chooses between like and unlike by this value. It changes with
    // the answer, not with the tap.
    this.isLiked = isLiked;
    labLike.text = likes === undefined ? '' : `${likes}人喜欢`;
    btnLike.label = isLiked ? '已赞' : '点赞';
  }

  // ---- writing ----------------------------------------------------------------------------------

  private count() {
    const { inputWords, labNum } = this.uiView!;
    labNum.text = `${[...inputWords.text].length}/${MAX_LENGTH}`;
  }

  Op_DoComit() {
    const { text } = this.uiView!.inputWords;
    const level = GlobalID.getVal(GlobalID.COMMENT_PLAYER_LEV);
    if (GlobalData.MyLev() < level) return TipMsg.messageLocal(LEVEL_TOO_LOW, [level]);
    if ([...text].length > MAX_LENGTH) return TipMsg.messageLocal(TOO_LONG);
    // Trimming only serves this check. The text is sent with its outer spaces, which also count
    // towards the length.
    if (!text.trim()) return TipMsg.messageLocal(EMPTY);
    // The hero is bound now, so the comment goes to the hero who was shown at the tap, even if the
    // check answers later.
    const checked = handler(this, this.checked, [this.m_Card, text]);
    PlatformInterface.getMe().CheckForbidStr(text, checked, TextKind.free);
  }

  private checked(hero: EntityCard, comment: string, isRefused: boolean) {
    // A second tap has sent it already, or the player has written on.
    if (this.uiView!.inputWords.text !== comment) return;
    if (isRefused) return TipMsg.messageLocal(FORBIDDEN);
    const body = {
      guid: String(GlobalData.data.Only64ID),
      heroid: hero.Sign,
      rolename: LoginDefine.s_LoginRoleStr,
      comment,
    };
    // Cleared before the request, so that the pending check of a second tap finds a different text
    // and gives up. `sendFailed` can put the text back.
    this.write('');
    http.post(
      LoginDefine.commentURL,
      { cmd: LHelp.Php_RetComment, body, ...credentials() },
      { done: handler(this, this.sent, [hero]), failed: handler(this, this.sendFailed, [comment]) },
    );
  }
  private sent(hero: EntityCard) {
    // Starts over at page 1, which drops the later pages from the list.
    if (this.isOpen && hero === this.m_Card) this.read(1);
  }
  /** Restores the text after a failure, unless the player has already typed something new. */
  private sendFailed(comment: string) {
    TipMsg.message('评论没有发出去，请稍后再试');
    if (!this.uiView!.inputWords.text) this.write(comment);
  }

  private write(text: string) {
    this.uiView!.inputWords.text = text;
    // Updates the counter here, so that it doesn't depend on an input event for text set by code.
    this.count();
  }
}

/** Credentials for the comment service. */
function credentials() {
  const { s_Qid: openId, s_Login_Time: timestamp, s_Login_Sign: sign } = LoginDefine;
  return { openId, timestamp, sign };
}
