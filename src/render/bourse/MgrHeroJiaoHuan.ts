/** Page of the auction house with heroes to swap. Each costs three of the player's own. */

import { type Box, handler, mainTimer, type Node, Tween } from '#engine';
import { CardCampType } from '#enmu/card';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { aptitudes, asksFor, heroesAsked } from '#logic/entity/heroSwap';
import { resPath } from '#logic/loader/resTypes';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { Messages } from '#netData';
import { cStr } from '#utils/RichTextUtils';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { LayHeroTuJian } from '../card/codex/LayHeroTuJian';
import { MgrCmn } from '../MgrCmn';
import { TipBox } from '../msgBox/TipBox';
import { RequestLock } from '../RequestLock';
import { RTNav } from '../runtime/runtime/RTNav';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { MgrChooseJiaoHuanHero } from './MgrChooseJiaoHuanHero';

/**
 * Answer codes of a swap request. After either of them the selected heroes are cleared and the
 * offers requested again; any other code leaves the selection as it is.
 */
const [DONE, BEEN_TAKEN] = [0, 2];
/**
 * The same index is used for ChooseHero, for the views head0 to head2 and for the taps on Box0 to
 * Box2.
 */
const SLOTS = [0, 1, 2];
const FIGURE = 360;
const BREATH_MS = 500;

const RULES = 201159;

/**
 * Second half of a breath, started by breathe once the frame has dimmed.
 */
const shine = (frame: Node) => void Tween.to(frame, { alpha: 1 }, BREATH_MS);

interface Offer {
  exchangeLB: Row<'huobanjiaohuan_cp'>;
  card: EntityCard;
  /** Id of the offer. A hero that is offered again gets a new one. */
  MsgIdx: number;
  /** Another player was faster. */
  isTaken: boolean;
}

/**
 * Opening draws the offers already held and requests new ones; their arrival in came redraws the
 * list. Selecting a cell leads to chosen, which fills the details and the three slots. A tap on a
 * slot opens MgrChooseJiaoHuanHero with the suitable heroes, and swap sends the three ids after a
 * confirmation. The current offer is not stored but derived from the selected index, so MsgHero
 * and ListCard must keep the same order.
 */
export class MgrHeroJiaoHuan extends MgrCmn<Views['herojiaohuan']> {
  private MsgHero: Offer[] = [];
  /** Object ids of the heroes to give; 0 for an empty slot. */
  private ChooseHero = [0, 0, 0];
  /** Id of the offer they were selected for. */
  private chosenFor = 0;
  private readonly requestLock = new RequestLock();

  constructor() {
    super(view('herojiaohuan'));
  }
  override MgrInit() {
    RTNav.AddNav('TabExchange', 2, this, 'boxContent', GlobalRef.s_TabExchange);
  }
  protected override takes(): Takes {
    return {
      '4.43': this.came,
      cardrefresh: this.UpdateHeroHead,
      formatrefresh: this.UpdateHeroHead,
    };
  }

  private requestOffers() {
    this.send2svr('4.42');
  }
  private came({ cardlist }: Messages['4.43']) {
    // Must be read before MsgHero is replaced, because the getter looks up the selected index in
    // that array.
    const before = this.offer?.MsgIdx;
    // Offers without a row in the table are dropped, so an index here can differ from the one in
    // the message. Later steps identify an offer by MsgIdx.
    this.MsgHero = cardlist.flatMap(({ cellid: MsgIdx, cardid, refreshtype: type, bsell }) => {
      const [exchangeLB] = GetLB('huobanjiaohuan_cp').where({ cardid, type });
      const card = CardUtils.getNewCard(cardid);
      return exchangeLB ? [{ exchangeLB, card, MsgIdx, isTaken: bsell }] : [];
    });
    // While the page is closed the offers are only stored; Opened draws them.
    if (this.isOpen) this.draw(before);
  }

  // ---- offers -----------------------------------------------------------------------------------

  override InitLay() {
    const { ListCard } = this.uiView!;
    ListCard.selectHandler = handler(this, this.chosen);
  }
  override Opened() {
    // Shows the offers from the last answer until the new ones come. Without an id to look for,
    // the first offer that isn't taken is selected.
    this.draw();
    this.requestOffers();
  }
  override Closed() {
    // Without a selection there is no offer, so late card messages and taps find nothing to work
    // on.
    this.uiView!.ListCard.selectedIndex = -1;
    mainTimer.clear(this, this.breathe);
  }

  private get offer(): Offer | undefined {
    return this.MsgHero[this.uiView?.ListCard.selectedIndex ?? -1];
  }

  /** Redraws the offers and keeps the selection if it still exists. */
  private draw(cell?: number) {
    const { ListCard, LabNull, OpBox, boxName, LastHero } = this.uiView!;
    const isEmpty = !this.MsgHero.length;
    LabNull.visible = isEmpty;
    OpBox.visible = boxName.visible = LastHero.visible = !isEmpty;
    ListCard.array = this.MsgHero.map(({ card, isTaken }) => ({
      Card: { dataSource: card, gray: isTaken },
      taken: { visible: isTaken },
    }));
    const before = this.MsgHero.findIndex(({ MsgIdx }) => MsgIdx === cell);
    // With offers 11 (taken), 12 and 14, a former selection of 14 gives index 2. If it was 13,
    // which is gone, the first one not taken is used, index 1. If all are taken, findIndex gives
    // -1 and Math.max below turns it into 0.
    const index = before >= 0 ? before : this.MsgHero.findIndex(({ isTaken }) => !isTaken);
    // Deselecting first makes the next assignment a change even if the index stays the same, so
    // that chosen also runs for an offer that has moved into the same place.
    ListCard.selectedIndex = -1;
    ListCard.selectedIndex = isEmpty ? -1 : Math.max(0, index);
    // One breath takes 500 ms down and 500 ms up, so the next one starts when the last has ended.
    mainTimer.loop(2 * BREATH_MS, this, this.breathe);
  }
  /** Animates the frame around the selected offer. */
  private breathe() {
    const { ListCard } = this.uiView!;
    const cells = ListCard.cells as readonly Box[];
    // Found by its data instead of its index, since a cell of the list need not show the offer
    // with the same number. If no cell shows the selected offer, this round is skipped.
    const chosen = cells.find(({ dataSource }) => dataSource === ListCard.selectedItem);
    const frame = chosen?.getChildByName('selectBox');
    if (!frame) return;
    frame.alpha = 1;
    Tween.to(frame, { alpha: 0.3 }, BREATH_MS, { done: handler(frame, shine, [frame]) });
  }

  private chosen() {
    const { offer } = this;
    // Also reached when the selection is removed, as draw and Closed do.
    if (!offer) return;
    // Keeps the selected heroes if only other offers have changed.
    if (offer.MsgIdx !== this.chosenFor) this.ClearChooseHero();
    this.chosenFor = offer.MsgIdx;
    const { LastHero, labName, listStar, LabTip, BtnSure } = this.uiView!;
    const { card, exchangeLB, isTaken } = offer;
    // An offer that is taken can still be looked at, but not swapped for.
    BtnSure.disabled = isTaken;
    // Removes the figure of the previous offer, which would otherwise stay behind the new one.
    LastHero.removeChildren();
    const figure = LastHero.addChild(FeatureUtils.getFigure(card, FIGURE));
    figure.alpha = 0;
    Tween.to(figure, { alpha: 1 }, 300);
    labName.text = card.Name;
    listStar.Star = card.Star;
    LabTip.innerHTML = StrUtils.FmtHtm(exchangeLB.tip);
    this.UpdateHeroHead();
  }

  // ---- heroes to give ---------------------------------------------------------------------------

  GetChooseHero() {
    // Hands out the array itself, so a change made by the caller changes the slots here.
    // ClearChooseHero fills the same array instead of replacing it, which keeps such references
    // valid.
    return this.ChooseHero;
  }
  ClearChooseHero() {
    this.ChooseHero.fill(0);
  }

  /** Suitable heroes for each slot. */
  GetCanUseHero(): EntityCard[][] {
    // The leader can't be given away. A hero who suits several slots appears in the list of each.
    // Needs a selected offer, which UpdateHeroHead and ClickHeroByIdx check beforehand.
    const { LeaderID } = GlobalData.data;
    return SLOTS.map((slot) =>
      EntityCardMgr.getMe().Cards.filter(
        ({ OId, CardID }) =>
          OId !== LeaderID && asksFor(this.offer!.exchangeLB, slot, GetLB('cards_cp').find(CardID)),
      ),
    );
  }
  private freeFor(slot: number): EntityCard[] {
    // Leaves out heroes selected for any slot, including this one, so that nobody is given twice.
    return this.GetCanUseHero()[slot]!.filter(({ OId }) => !this.ChooseHero.includes(OId));
  }

  UpdateHeroHead() {
    const { offer } = this;
    // Card messages also arrive while the page is closed or has no offers.
    if (!this.isOpen || !offer) return;
    const lay = this.uiView!;
    const { exchangeLB } = offer;
    const places = [
      { head: lay.head0, camp: lay.imgType0, gift: lay.ziZhi0, dot: lay.ImgTip0, who: lay.labWho0 },
      { head: lay.head1, camp: lay.imgType1, gift: lay.ziZhi1, dot: lay.ImgTip1, who: lay.labWho1 },
      { head: lay.head2, camp: lay.imgType2, gift: lay.ziZhi2, dot: lay.ImgTip2, who: lay.labWho2 },
    ];
    for (const [slot, { head, camp, gift, dot, who }] of places.entries()) {
      const hero = CardUtils.getCard(this.ChooseHero[slot]!);
      // He may have been used elsewhere in the meantime.
      if (!hero) this.ChooseHero[slot] = 0;
      head.visible = !!hero;
      head.dataSource = hero;
      camp.skin = resPath('uiBaseImg', CardCampType.getFakeCampIcon(exchangeLB.camp));
      gift.dataSource = { zizhi: aptitudes(exchangeLB)[slot]! };
      who.text = heroesAsked(exchangeLB, slot).join('、');
      // The dot marks an empty slot that could be filled right now.
      dot.visible = !hero && this.freeFor(slot).length > 0;
    }
  }

  private ClickHeroByIdx(slot: number) {
    if (!this.offer) return;
    const own = CardUtils.getCard(this.ChooseHero[slot]!);
    // The hero already in this slot is missing from freeFor and is added again, so that he can be
    // seen and kept. With 5 and 9 free and 7 in the slot, the sorted choice is 5, 7, 9.
    const heroes = [...this.freeFor(slot), ...(own ? [own] : [])];
    heroes.sort((one, other) => one.OId - other.OId);
    if (heroes.length) MgrChooseJiaoHuanHero.getMe().Open(heroes, slot);
    else TipMsg.message('没有合适的伙伴，去召唤吧');
  }

  // ---- swapping ---------------------------------------------------------------------------------

  /** Asks for confirmation. */
  private swap() {
    // Ids without a card are dropped: slots of 12, 0 and 15 give two heroes, which is too few.
    const heroes = this.ChooseHero.flatMap((id) => CardUtils.getCard(id) ?? []);
    const { offer } = this;
    if (!offer || heroes.length < SLOTS.length) {
      TipMsg.message('还没选满3位伙伴');
      return;
    }
    const words = `送别${heroes.map(({ Name }) => Name).join('、')}，迎来${offer.card.Name}？`;
    // Built before the question is shown, so exactly the heroes and the offer named in it are
    // sent, whatever changes until the player confirms.
    const request = { buycellid: offer.MsgIdx, cardoidlist: heroes.map(({ OId }) => OId) };
    TipBox.STip(cStr(words, '#5c3b38', 26), handler(this, this.send, [request]));
  }
  private send(request: { buycellid: number; cardoidlist: number[] }) {
    if (!this.requestLock.acquire()) return;
    // Read before sending, because another offer may be selected when the answer comes.
    const name = this.offer?.card.Name ?? '';
    this.send2svr('4.44', request, ({ dwRet }) => {
      if (dwRet !== DONE && dwRet !== BEEN_TAKEN) return;
      if (dwRet === DONE) TipMsg.message(`${name}来了！行李放哪儿？`);
      // Needed here because chosen keeps the heroes as long as the offer has the same id, even if
      // it comes back as taken.
      this.ClearChooseHero();
      this.UpdateHeroHead();
      this.requestOffers();
    });
  }

  protected override taps(): Taps<'herojiaohuan'> {
    return {
      Box0: () => this.ClickHeroByIdx(0),
      Box1: () => this.ClickHeroByIdx(1),
      Box2: () => this.ClickHeroByIdx(2),
      BtnSure: this.swap,
      BtnAcTip: () => PanelIntro.getMe().showDesc(RULES),
      // Does nothing while no offer is selected.
      BtnTuJIan: () => this.offer && LayHeroTuJian.getMe().open(this.offer.card, this),
    };
  }
}
