/** Selects a hero for a rollback to fewer stars. */

import { type Handler, handler } from '#engine';
import { LimitHuiTuiDef } from '#enmu/hddef';
import type { Results, Takes } from '#frame/Notice';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { rollbackOf } from '#logic/entity/rollback';
import { type Taps, type Views, view } from '#views';
import { choose } from '../../choosing';
import type { CardGrid } from '../../runtime/runtime/CardGrid';
import { BindLSTip } from '../../scrollHints';
import { TipsCmn } from '../../tips/TipsCmn';

/**
 * Lists the heroes that qualify for the requested type, lets the player pick one, and hands its id
 * to the opener's `chosen` handler. `m_CardOid` is the source of truth for the selection, and the
 * index in the list is derived from it each time the list is rebuilt. `Draw` takes the id from the
 * opener, whereas later notifications only rebuild the list, so a pick made in the meantime
 * survives them. For the family type, `ZhuanShuSign` has to be set before the window opens.
 */
interface Choice {
  /** The type of rollback, see `LimitHuiTuiDef`. */
  type: number;
  /** Id of the previously selected hero. */
  hero: number;
  chosen: Handler<[hero: number]>;
}

/**
 * A number rather than a boolean, so that the sort can subtract two results: 0 for a free hero
 * comes before 1 for a needed one.
 */
const isNeeded = (hero: EntityCard) => Number(!!hero.DisMiss());

export class MgrCardHuiTuiChoose extends TipsCmn<Views['yingxiongshengdianzi4'], Choice> {
  /** Id of the selected hero. */
  private m_CardOid = 0;
  /** The hero family whose rollbacks are free this week. */
  ZhuanShuSign = 0;

  constructor() {
    super(view('yingxiongshengdianzi4'));
  }
  protected override takes(): Takes {
    return {
      formatrefresh: this.update,
      cardrefresh: this.update,
      '3.204': this.update,
      '3.206': this.update,
    };
  }
  protected override results(): Results {
    return { '3.122': this.update };
  }

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listCard, lay.imgArrow);
    lay.listCard.renderHandler = handler(this, this.mark);
    lay.listCard.selectHandler = handler(this, this.tapped);
  }
  private mark(cell: CardGrid, index: number) {
    const hero: EntityCard | undefined = this.uiView!.listCard.array[index];
    // Gray is only a mark. A needed hero can still be tapped, and `tapped` then deals with it.
    cell.gray = !!hero && !!isNeeded(hero);
    const lock = cell.getChildByName('lock');
    if (lock) lock.visible = !!hero?.locked;
  }

  override Draw() {
    this.m_CardOid = this.m_Data!.hero;
    this.DrawCardBag();
  }
  private update() {
    if (this.isOpen) this.DrawCardBag();
  }

  /** Available heroes first, then by stars in ascending order. */
  private get candidates(): EntityCard[] {
    const { type } = this.m_Data!;
    // The family matters only for the family type; for other types each hero passes this test.
    const isFamily = ({ Sign }: EntityCard) =>
      type !== LimitHuiTuiDef.LHTD_ZhuanShu || Sign === this.ZhuanShuSign;
    // Locked heroes stay in the list and merely show a lock, but linked heroes, trial heroes and
    // leaders are left out, as are those for which `rollbackOf` finds no rollback of this type.
    const heroes = EntityCardMgr.getMe().Cards.filter(
      (hero) =>
        isFamily(hero) &&
        !hero.link &&
        !hero.isTryUse &&
        !hero.isLeader() &&
        rollbackOf(hero.Data.record, type),
    );
    // Each key counts only if the ones before it are equal, so a free hero with 5 stars comes
    // before a needed one with 1 star. The sort works in place on the array made by `filter`,
    // which leaves the player's own list in its order.
    return heroes.sort(
      (a, b) =>
        isNeeded(a) - isNeeded(b) ||
        a.Star - b.Star ||
        a.FakeCamp - b.FakeCamp ||
        a.CardID - b.CardID,
    );
  }

  DrawCardBag() {
    const { listCard, imgNil } = this.uiView!;
    // Otherwise the hero that is now at the old index would be selected.
    listCard.selectedIndex = -1;
    listCard.array = this.candidates;
    imgNil.visible = !listCard.array.length;
    // Searched by id because positions shift when heroes are added, removed or changed. If the
    // hero has dropped out, the index is -1, the id becomes 0 and the counter shows 0/1.
    const index = listCard.array.findIndex(({ OId }) => OId === this.m_CardOid);
    if (index < 0) this.m_CardOid = 0;
    listCard.selectedIndex = index;
    this.drawCount();
  }
  private drawCount() {
    this.uiView!.labCnt.text = `已选 ${this.m_CardOid ? 1 : 0}/1`;
  }

  /** If the tapped hero is needed elsewhere, explains why and keeps the previous selection. */
  private tapped(index: number) {
    const { listCard } = this.uiView!;
    const hero: EntityCard | undefined = listCard.array[index];
    // Also ends calls caused by the code setting the index itself: -1 has no hero, and a restored
    // selection has the stored id already.
    if (!hero || hero.OId === this.m_CardOid) return;
    // Puts the highlight back on the previous hero first. The new id is stored only in `take`, so
    // if that isn't called, list and `m_CardOid` still agree.
    listCard.selectedIndex = listCard.array.findIndex(({ OId }) => OId === this.m_CardOid);
    choose(this, hero, this.take);
  }
  private take({ OId }: EntityCard) {
    this.m_CardOid = OId;
    this.DrawCardBag();
  }

  protected override taps(): Taps<'yingxiongshengdianzi4'> {
    // Without a selection the handler receives 0, which `RollbackPage` treats as no hero.
    return {
      ...this.closingAfter({ btnSure: () => this.m_Data!.chosen.run(this.m_CardOid) }),
      btnCancel: this.TurnOff,
    };
  }
}
