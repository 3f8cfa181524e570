/** Selection of a hero for a crystal slot. */

import { handler } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { MIN_STARS } from '#logic/entity/crystal';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { type Taps, type Views, view } from '#views';
import type { CardGrid } from '../runtime/runtime/CardGrid';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';
import { fitRows } from '../windows/fitRows';

const NOBODY_CHOSEN = 101513;

/**
 * Gives 1 or 0 instead of a boolean, so that the sort can subtract the results.
 */
const fights = ({ OId }: EntityCard) =>
  Number(CardUtils.IsInFormation(OId, CardFormatDefine.CardFormatDefine_Normal));

const isOfSix = ({ OId }: EntityCard) => Number(GlobalRef.s_Crystal.isTop(OId));

/**
 * The data passed on opening is the index of the crystal slot to fill, which is sent along with
 * the chosen hero.
 */
export class LayChooseHero extends TipsCmn<Views['yuanlishuijing5'], number> {
  constructor() {
    super(view('yuanlishuijing5'));
  }
  /**
   * The order depends on both the heroes and the line-up, so a change of either rebuilds the list.
   */
  protected override takes(): Takes {
    return { cardrefresh: this.renew, formatrefresh: this.renew };
  }

  /** Heroes of the line-up first, then by stars. The top six, who can't be placed, come last. */
  get candidates(): EntityCard[] {
    // Leaves out the leader, trial heroes, those with too few stars, and those already placed.
    // Filtering also yields a new array, so sorting it doesn't disturb the manager's own order.
    const heroes = EntityCardMgr.getMe().Cards.filter(
      (hero) =>
        !hero.isLeader() &&
        !hero.isTryUse &&
        hero.Star >= MIN_STARS &&
        !GlobalRef.s_Crystal.isAdded(hero.OId),
    );
    // Each criterion counts when the ones before it are equal. With equal stars the lower level
    // comes first, and the card id settles the rest.
    return heroes.sort(
      (a, b) =>
        isOfSix(a) - isOfSix(b) ||
        fights(b) - fights(a) ||
        b.Star - a.Star ||
        a.Lev - b.Lev ||
        b.CardID - a.CardID,
    );
  }

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listCard, lay.imgArrow);
    lay.listCard.renderHandler = handler(this, this.mark);
  }
  /** The top six are greyed out, because they power the crystal. */
  private mark(cell: CardGrid, index: number) {
    // The index may lie beyond the data, in which case there is no hero. The grey state is set
    // either way, because a cell can be reused for another hero.
    const hero: EntityCard | undefined = this.uiView!.listCard.array[index];
    cell.gray = !!hero && GlobalRef.s_Crystal.isTop(hero.OId);
  }

  override Opened() {
    super.Opened();
    fitRows(this.uiView!, this.uiView!.listCard, { minRows: 2 });
  }
  override Draw() {
    const { listCard, labNoCardTip, btnConfirm } = this.uiView!;
    listCard.array = this.candidates;
    // Clears the selection, since the old index could point to a different hero in the new list.
    listCard.selectedIndex = -1;
    labNoCardTip.visible = btnConfirm.disabled = !listCard.array.length;
  }
  /** Keeps the selection when heroes have changed. */
  private renew() {
    if (!this.isOpen) return;
    // Has to be read before Draw, which resets the selection.
    const { chosen } = this;
    this.Draw();
    const { listCard } = this.uiView!;
    // Looks the hero up by id, as his position may have changed. If he is gone or nobody was
    // chosen, the result is -1 and nothing is selected.
    listCard.selectedIndex = listCard.array.findIndex(({ OId }) => OId === chosen?.OId);
  }
  private get chosen(): EntityCard | undefined {
    const { listCard } = this.uiView!;
    return listCard.array[listCard.selectedIndex];
  }

  protected override taps(): Taps<'yuanlishuijing5'> {
    return {
      btnCancel: this.TurnOff,
      btnConfirm: this.confirm,
    };
  }
  private confirm() {
    const { chosen: hero } = this;
    if (!hero) return TipMsg.messageLocal(NOBODY_CHOSEN);
    this.send2svr('3.114', { cellIndex: this.m_Data!, cardonlyid: hero.OId });
    this.TurnOff();
  }
}
