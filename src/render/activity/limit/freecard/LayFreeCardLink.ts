/**
 * Selects the hero that a lent hero stands in for, before he arrives or at any time while he is
 * lent.
 */

import { handler, mainTimer, Tween } from '#engine';
import type { Takes } from '#frame/Notice';
import type { Reward } from '#logic/entity/activities';
import { assists } from '#logic/entity/assists';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { standIns } from '#logic/entity/standIns';
import { LoanAsk } from '#logic/entity/trialHero';
import type { pbQueryTryUseCardOpt, stClickOAItem } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { EffUtils } from '../../../eff/EffUtils';
import { RequestLock } from '../../../RequestLock';
import { BindLSTip } from '../../../scrollHints';
import { TipMsg } from '../../../tips/TipMsg';
import { TipsCmn } from '../../../tips/TipsCmn';

const EFFECT = '11231';
/** How long the animation runs before the request is sent, in ms. */
const SHOW_MS = 1200;
const MARK_MS = 150;

const ABOUT = 200655;
const NOBODY_CHOSEN = 101049;

/** The gift that contains the lent hero, or the hero himself once he has arrived. */
type Shown = Reward | { card: EntityCard };

export class LayFreeCardLink extends TipsCmn<Views['TryUseLink'], Shown> {
  private readonly requestLock = new RequestLock();

  constructor() {
    super(view('TryUseLink'));
  }

  protected override takes(): Takes {
    return { '3.195': this.answered, '28.12': this.claimed, cardrefresh: this.heroesChanged };
  }

  /** The lent hero, or a preview before he arrives. */
  private get lent(): EntityCard {
    const data = this.m_Data!;
    if ('card' in data) return data.card;
    return CardUtils.getNewCard(StrUtils.GetNumArr(data.desc, '|')[0] ?? 0);
  }
  private get chosen(): EntityCard | undefined {
    const { listCard } = this.uiView!;
    return listCard.array[listCard.selectedIndex];
  }

  // ---- open and close ---------------------------------------------------------------------------

  override InitLay() {
    const { tabType, listCard, imgArrow } = this.uiView!;
    EffUtils.preload(EFFECT);
    BindLSTip(listCard, imgArrow);
    tabType.selectHandler = handler(this, this.drawBag);
    listCard.selectHandler = handler(this, this.drawLink);
  }
  override Draw() {
    const { tabType, htmlDesc } = this.uiView!;
    this.stopShow();
    htmlDesc.innerHTML = StrUtils.FmtHtm(LT(ABOUT), '#5c3b38', 25);
    if (tabType.selectedIndex) tabType.selectedIndex = 0;
    else this.drawBag();
  }
  /** Closing the window during the animation cancels the request. */
  override Closed() {
    this.stopShow();
  }

  // ---- candidates -------------------------------------------------------------------------------

  /**
   * The currently bound hero first, then by stars and level. The player's leader can't be replaced,
   * as all line-ups need it.
   */
  private get candidates(): EntityCard[] {
    const { lent } = this;
    const camp = this.uiView!.tabType.selectedIndex;
    const isBound = ({ OId }: EntityCard) => Number(standIns.ownOf[lent.OId] === OId);
    return EntityCardMgr.getMe()
      .Cards.filter(
        (hero) =>
          !hero.isLeader() &&
          !assists(hero.Camp) &&
          hero.Sign !== lent.Sign &&
          (!camp || hero.FakeCamp === camp),
      )
      .sort(
        (a, b) =>
          isBound(b) - isBound(a) || b.Star - a.Star || b.Lev - a.Lev || b.CardID - a.CardID,
      );
  }
  private drawBag() {
    const { listCard, boxNobody } = this.uiView!;
    const { candidates } = this;
    listCard.selectedIndex = -1;
    listCard.array = candidates;
    listCard.scrollTo(0);
    listCard.selectedIndex = candidates.length ? 0 : -1;
    boxNobody.visible = !candidates.length;
    this.drawLink();
  }
  private drawLink() {
    const { cardinfoL, cardinfoR } = this.uiView!;
    const { lent } = this;
    cardinfoL.dataSource = lent;
    // The lent hero's stars and level are unknown until he arrives.
    for (const name of ['star', 'starBg', 'level']) {
      const part = cardinfoL.getChildByName(name);
      if (part && !lent.OId) part.visible = false;
      else if (part && name !== 'starBg') part.visible = true;
    }
    cardinfoR.dataSource = this.chosen ?? null;
  }

  /** Keeps the selection. Closes the window when the lent hero's time is up. */
  private heroesChanged() {
    if (!this.isOpen) return;
    const data = this.m_Data!;
    if ('card' in data) {
      const card = CardUtils.getCard(data.card.OId);
      if (!card) {
        this.TurnOff();
        return;
      }
      this.m_Data = { card };
    }
    const { listCard } = this.uiView!;
    const { chosen, candidates } = this;
    listCard.array = candidates;
    listCard.selectedIndex = candidates.findIndex(({ OId }) => OId === chosen?.OId);
    this.drawLink();
  }

  // ---- requests ---------------------------------------------------------------------------------

  protected override taps(): Taps<'TryUseLink'> {
    return { btnCancel: this.TurnOff, btnConfirm: this.confirm };
  }
  private confirm() {
    const { chosen, lent } = this;
    if (!chosen) TipMsg.messageLocal(NOBODY_CHOSEN);
    else if (lent.OId) this.bind(chosen);
    else if (!this.requestLock.isLocked && !this.isShowing) {
      this.PlayEff();
      mainTimer.once(SHOW_MS, this, this.claim, [chosen]);
    }
  }
  private bind({ OId: bindcardonlyid }: EntityCard) {
    if (!this.requestLock.acquire()) return;
    this.send2svr('3.195', {
      opttype: LoanAsk.bind,
      bindcardonlyid,
      tryusecardonlyid: this.lent.OId,
    });
  }
  /** Selects the own hero and claims the lent one. Only the claim is certain to be answered. */
  private claim({ OId: bindcardonlyid }: EntityCard) {
    this.isShowing = false;
    const data = this.m_Data!;
    if ('card' in data || !this.requestLock.acquire()) return;
    this.send2svr('3.195', { opttype: LoanAsk.choose, bindcardonlyid });
    this.requestLock.lock();
    this.send2svr('28.12', { mainid: data.mainID, subid: data.subID });
  }
  private answered({ opttype, retcode }: pbQueryTryUseCardOpt) {
    TipMsg.StrErr('3.195', retcode);
    if (this.isOpen && !retcode && opttype === LoanAsk.bind) this.PlayEff();
  }
  private claimed({ mainid, code }: stClickOAItem) {
    const data = this.m_Data;
    const isIts = data && !('card' in data) && data.mainID === mainid;
    if (this.isOpen && isIts && !code) this.TurnOff();
  }

  // ---- animation --------------------------------------------------------------------------------

  private isShowing = false;

  /** Joins the two with rings and shows the mark of the bond. */
  private PlayEff() {
    const { _effBox, cardinfoR } = this.uiView!;
    const mark = cardinfoR.getChildByName('link');
    this.stopShow();
    this.isShowing = !this.lent.OId;
    if (mark) mark.visible = false;
    EffUtils.playSkEffect(_effBox, EFFECT, 'texiao').once('removed', this, () => {
      if (!mark || !this.isOpen) return;
      mark.visible = true;
      Tween.from(mark, { scaleX: 1.2, scaleY: 1.2 }, MARK_MS);
    });
  }
  private stopShow() {
    const { _effBox } = this.uiView!;
    this.isShowing = false;
    mainTimer.clear(this, this.claim);
    _effBox.destroyChildren();
  }
}
