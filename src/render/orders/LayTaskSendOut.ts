/** Selects the hero for an order of an event. The right hero brings an additional reward. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { thingsOf } from '#logic/entity/ItemTool';
import { knowsTheWay } from '#logic/entity/orders';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { onPick } from '../runtime/onPick';
import type { ShownOrder } from '../runtime/waimai/RTWMCell';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';
import { type Fellow, fellows } from './sendOut';

const [NOBODY, ON_THE_WAY, ONLY_ONE] = [101049, 101548, 101549];
const ASKED_FOR = 200889;

/**
 * Holds one hero at most. Each change of the choice redraws the card and, through DrawFellows, the
 * ticks in the list, since neither follows the field by itself.
 */
export class LayTaskSendOut extends TipsCmn<Views['Takeawayfood2'], ShownOrder> {
  private chosen: EntityCard | undefined;
  /**
   * Rows as last drawn. A tap brings only an index, so this must be replaced together with the
   * array of listPals or the tap would hit another hero.
   */
  private list: Fellow[] = [];

  constructor() {
    super(view('Takeawayfood2'));
  }

  override InitLay() {
    const { listPals, imgarr } = this.uiView!;
    onPick(listPals, handler(this, this.pick));
    BindLSTip(listPals, imgarr);
  }
  /**
   * The choice is cleared before Draw, which reads it for the ticks, the card and the additional
   * reward.
   */
  override Opened() {
    this.chosen = undefined;
    this.uiView!.listPals.scrollTo(0);
    this.Draw();
  }
  override Closed() {
    this.chosen = undefined;
  }

  override Draw() {
    const { labOrder, imghead, htmldesc } = this.uiView!;
    const { name, cardSign, reqQua } = this.m_Data!.tpl;
    labOrder.text = name;
    // The wanted hero is the row that matches both sign and star. Without such a row the icon
    // stays empty and the text gets no name.
    const guide = CmnTable.GetLBList('cards_cp').find(
      ({ sign, star }) => sign === cardSign && star === reqQua,
    );
    imghead.skin = guide ? resPath('icon', guide.icon) : '';
    htmldesc.text = LT(ASKED_FOR, [reqQua, guide?.name]);
    this.DrawFellows();
    this.DrawRwds();
    this.DrawCard();
  }
  DrawFellows() {
    const chosen = this.chosen ? [this.chosen.OId] : [];
    this.list = fellows(
      EntityCardMgr.getMe().Cards,
      chosen,
      (one, other) =>
        other.XingLev - one.XingLev || other.Lev - one.Lev || one.CardID - other.CardID,
    );
    this.uiView!.listPals.array = this.list;
  }
  DrawRwds() {
    const { rwds, extraRwds } = this.m_Data!.tpl;
    // Only the first thing of each reward list is shown.
    this.uiView!.baseCtn.dataSource = thingsOf(rwds)[0];
    this.uiView!.extraCtn.dataSource = thingsOf(extraRwds)[0];
  }
  /** Shows the selected hero and whether he brings the additional reward. */
  DrawCard() {
    const { cardbox, extraCtn, imgMore } = this.uiView!;
    const { chosen } = this;
    cardbox.dataSource = chosen ?? null;
    const isRight =
      !!chosen && knowsTheWay(this.m_Data!.tpl, { sign: chosen.Sign, star: chosen.Star });
    extraCtn.gray = !isRight;
    imgMore.visible = isRight;
  }

  /**
   * Being away is tested before the tick, so a hero on the way can be neither selected nor
   * deselected. A second tap on the selected hero takes him back.
   */
  private pick(index: number) {
    const { card, going, select } = this.list[index]!;
    if (going) TipMsg.messageLocal(ON_THE_WAY);
    else if (select) this.DelOne(card, true);
    else this.AddOne(card);
  }
  /**
   * Returns whether the hero was taken. A second hero doesn't replace the first: the player has to
   * deselect that one before, and gets a message until then.
   */
  AddOne(hero: EntityCard): boolean {
    if (this.chosen) {
      TipMsg.messageLocal(ONLY_ONE);
      return false;
    }
    this.chosen = hero;
    this.DrawCard();
    this.DrawFellows();
    return true;
  }
  /**
   * Compares by identity, so it needs the same entity that AddOne received. Without `redraw` the
   * list keeps its old tick; both calls in this class therefore pass true.
   */
  DelOne(hero: EntityCard, redraw = false): boolean {
    if (this.chosen !== hero) return false;
    this.chosen = undefined;
    this.DrawCard();
    if (redraw) this.DrawFellows();
    return true;
  }

  protected override taps(): Taps<'Takeawayfood2'> {
    return {
      btnConfirm: this.send,
      btncard: () => this.chosen && this.DelOne(this.chosen, true),
    };
  }
  /**
   * The dialog stays open after sending. MgrBounty closes it when the answer reports success, so a
   * refused request leaves the choice in place.
   */
  private send() {
    if (!this.chosen) return TipMsg.messageLocal(NOBODY);
    GlobalRef.s_RandYuanZheng.sendHeroes(this.m_Data!, [this.chosen.OId], true);
  }
}
