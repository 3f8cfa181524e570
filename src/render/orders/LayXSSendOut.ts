/** Selects the heroes for an order that allows several, from all camps. */

import { handler } from '#engine';
import { Resource } from '#enmu/item';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { LT } from '#utils/StrUtils';
import { HOUR } from '#utils/seconds';
import { type Taps, type Views, view } from '#views';
import { onPick } from '../runtime/onPick';
import type { ShownOrder } from '../runtime/waimai/RTWMCell';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';
import { type Fellow, fellows } from './sendOut';

const [NOBODY, ON_THE_WAY] = [101049, 101548];
const HOURS = 100598;
const atMost = (heroes: number) => `最多派${heroes}位`;

/**
 * Keeps the choice apart from the visible list, so heroes selected under one camp's tab stay
 * selected while the player looks through the others.
 */
export class LayXSSendOut extends TipsCmn<Views['Takeawayfood1'], ShownOrder> {
  /**
   * OIds in the order of selection, which is also the order of the team slots. Changes assign a
   * new array instead of altering this one.
   */
  private chosen: readonly number[] = [];
  private list: Fellow[] = [];

  constructor() {
    super(view('Takeawayfood1'));
  }

  override InitLay() {
    const { tabType, listPals, imgarr } = this.uiView!;
    tabType.selectHandler = handler(this, this.OnSelTab);
    onPick(listPals, handler(this, this.pick));
    BindLSTip(listPals, imgarr);
  }
  /**
   * The choice is emptied before the tab is set, because a tab change runs OnSelTab, which draws
   * from it.
   */
  override Opened() {
    this.chosen = [];
    this.uiView!.tabType.selectedIndex = 0;
    this.Draw();
  }

  override Draw() {
    const { imgIcon, labEnergy, labTime, labCondi } = this.uiView!;
    const { energy, time, maxNum } = this.m_Data!.tpl;
    imgIcon.coinType = Resource.ENERGY;
    labEnergy.text = `${energy}`;
    // `time` is in seconds and isn't rounded: 7200 shows 2, and 5400 shows 1.5.
    labTime.text = `${time / HOUR}${LT(HOURS)}`;
    labCondi.text = atMost(maxNum);
    this.DrawFellows();
  }
  private OnSelTab() {
    this.uiView!.listPals.scrollTo(0);
    this.DrawFellows();
  }
  DrawFellows() {
    const { tabType, listPals, listTeam } = this.uiView!;
    // Tab 0 stands for all camps, so the others are shifted by one: tab 3 asks for camp 2.
    const camp = tabType.selectedIndex;
    this.list = this.sorted(
      camp ? CardUtils.getCardsByCamp2(camp - 1) : EntityCardMgr.getMe().Cards,
    );
    listPals.array = this.list;
    // There are as many slots as heroes allowed, filled from the left. With a maximum of 3 and one
    // hero selected, the second and third get null and stay empty.
    listTeam.array = Array.from({ length: this.m_Data!.tpl.maxNum }, (_, at) => ({
      hero: { dataSource: CardUtils.getCard(this.chosen[at]!) ?? null },
    }));
  }
  private sorted(heroes: Parameters<typeof fellows>[0]): Fellow[] {
    return fellows(
      heroes,
      this.chosen,
      (a, b) => a.Camp - b.Camp || b.XingLev - a.XingLev || b.Lev - a.Lev || a.Sign - b.Sign,
    );
  }

  /**
   * The limit is tested only for additions, so a hero can still be deselected when the team is
   * full. At a maximum of 3, a fourth hero just brings the message.
   */
  private pick(index: number) {
    const { card, going, select } = this.list[index]!;
    if (going) return TipMsg.messageLocal(ON_THE_WAY);
    const { maxNum } = this.m_Data!.tpl;
    if (select) this.chosen = this.chosen.filter((id) => id !== card.OId);
    else if (this.chosen.length < maxNum) this.chosen = [...this.chosen, card.OId];
    else TipMsg.message(atMost(maxNum));
    this.DrawFellows();
  }
  /** Selects the first available heroes. */
  private selectFirst() {
    // Takes heroes of all camps whatever tab is open, and replaces the present choice instead of
    // filling it up. With fewer free heroes than slots, the rest stay empty. Nothing is sent yet.
    const free = this.sorted(EntityCardMgr.getMe().Cards).filter(({ going }) => !going);
    this.chosen = free.slice(0, this.m_Data!.tpl.maxNum).map(({ card }) => card.OId);
    this.DrawFellows();
  }

  protected override taps(): Taps<'Takeawayfood1'> {
    return { btnSend: this.send, btnSendAuto: this.selectFirst };
  }
  /**
   * One hero is enough; the team needn't be full. The copy keeps the receiver from sharing the
   * array of this dialog.
   */
  private send() {
    if (!this.chosen.length) return TipMsg.messageLocal(NOBODY);
    GlobalRef.s_RandYuanZheng.sendHeroes(this.m_Data!, [...this.chosen], false);
  }
}
