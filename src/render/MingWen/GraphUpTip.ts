/** Upgrades inscriptions. The player selects one and sees the effect of its next level. */

import { handler } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { ownsAll } from '#logic/data/owned';
import { EntityInscription } from '#logic/entity/EntityInscription';
import { inscriptionPages } from '#logic/entity/inscriptionPages';
import { type InscriptionRow, inscriptionOf, skillWords } from '#logic/entity/inscriptions';
import { IntPair } from '#logic/tables/IntPair';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';

const RAISE = '升级';
const IS_HIGHEST = '已满级';

export class GraphUpTip extends MgrCmn<Views['mingwen3']> {
  override leavesOthers = true;

  /** Id of the selected inscription. */
  private chosen = 0;

  constructor() {
    super(view('mingwen3'));
  }

  openWith(one: EntityInscription | undefined) {
    // Set before `TurnOn`, since `BeforeTurnOn` chooses the tab from it.
    this.chosen = one?.onlyId ?? this.chosen;
    this.TurnOn();
  }

  override InitLay() {
    const { radioGroup, listBag } = this.uiView!;
    radioGroup.selectHandler = handler(this, this.draw);
    listBag.selectHandler = handler(this, this.choose);
  }
  protected override taps(): Taps<'mingwen3'> {
    return { btnUp: this.raise };
  }
  override BeforeTurnOn() {
    // Falls back to type 1, and so to the first tab, if the player has no inscription with this
    // id.
    const kind = inscriptionPages.all.find(({ onlyId }) => onlyId === this.chosen)?.tpl.type ?? 1;
    const { radioGroup } = this.uiView!;
    // Violet inscriptions have no tab. They are listed with the red ones.
    const tab = kind > radioGroup.items.length ? 0 : kind - 1;
    // With four tabs, type 3 selects tab 2, while type 5 exceeds their number and selects tab 0.
    // This has to agree with the filter in `shown`, or the chosen inscription wouldn't be in the
    // list.
    radioGroup.selectedIndex = tab;
    this.draw();
  }
  refresh() {
    if (this.isOpen) this.draw();
  }

  /**
   * Recalculated at each access, in an order that depends only on the data. `choose` can therefore
   * use a row index from the list that `draw` filled. `filter` makes a new array, so the sort
   * doesn't disturb the shared one.
   */
  private get shown(): EntityInscription[] {
    const kind = this.uiView!.radioGroup.selectedIndex + 1;
    const all = inscriptionPages.all.filter(
      ({ tpl }) => tpl.type === kind || (kind === 1 && tpl.type === 5),
    );
    return all.sort((a, b) => b.tpl.lev - a.tpl.lev || b.baseId - a.baseId);
  }

  private choose(at: number) {
    const inscription = this.shown[at];
    // Also stops the index -1 that `draw` sets, which would otherwise lead to another redraw.
    if (!inscription || inscription.onlyId === this.chosen) return;
    this.chosen = inscription.onlyId;
    this.draw();
  }

  private draw() {
    const { shown } = this;
    // After a change of tab, the old selection is no longer in the list, and the first row takes
    // its place. With an empty tab `chosen` becomes 0 and the details are hidden.
    const inscription = shown.find(({ onlyId }) => onlyId === this.chosen) ?? shown[0];
    const { listBag, boxOne } = this.uiView!;
    this.chosen = inscription?.onlyId ?? 0;
    listBag.array = shown.map((thing) => ({
      thing,
      select: { visible: thing === inscription },
      tip: { visible: canRaise(thing.tpl) },
    }));
    listBag.selectedIndex = -1;
    boxOne.visible = !!inscription;
    if (inscription) this.drawOne(inscription);
  }

  private drawOne(inscription: EntityInscription) {
    const { box2, imgArrow, btnUp, boxCost } = this.uiView!;
    // `gid2` leads to the row of the next level. If there is none, the inscription is at its
    // highest, and the second column, the arrow and the costs disappear.
    const next = inscriptionOf(inscription.tpl.gid2);
    this.drawStep(1, inscription);
    box2.visible = imgArrow.visible = boxCost.visible = !!next;
    btnUp.disabled = !next;
    btnUp.label = next ? RAISE : IS_HIGHEST;
    if (!next) return;
    // A temporary entity just for the preview. Its `onlyId` 0 belongs to no owned inscription.
    this.drawStep(2, new EntityInscription({ onlyId: 0, baseId: next.gid }));
    this.drawCosts(inscription.tpl);
  }

  /**
   * `column` completes the names of the view's children: 1 is the current level, 2 the next.
   */
  private drawStep(column: 1 | 2, inscription: EntityInscription) {
    const lay = this.uiView!;
    lay[`box${column}`].dataSource = { one: inscription };
    lay[`labLev${column}`].text = inscription.title;
    const attrs = AttrKind.GetStrToPair(inscription.tpl.attr).map(
      ({ type, value }) => `${AttrKind.GetAttrName(type)}+${AttrKind.GetAttrShowStr(type, value)}`,
    );
    // The filter drops an empty skill text, which would otherwise leave a line break at the end.
    lay[`attr${column}`].innerHTML = [...attrs, skillWords(inscription.tpl)]
      .filter(Boolean)
      .join('<br/>');
  }

  private drawCosts(row: InscriptionRow) {
    const { boxCost1, boxCost2 } = this.uiView!;
    // The order is fixed by `costsOf`: item first, then resource. For example, `480033_15` and
    // `1_70000` are joined to `480033_15|1_70000`, so `item` holds 480033 and 15.
    const [item, resource] = costsOf(row);
    boxCost1.showPrice(item?.first, item?.second);
    boxCost2.showPrice(resource?.first, resource?.second);
  }

  /**
   * Sends only the id. The new level appears when `GraphManager` calls `refresh` after the
   * server's message.
   */
  private raise() {
    this.send2svr('3.216', { onlyId: this.chosen });
  }
}

/** The cost as an item and a resource. */
const costsOf = ({ costItem, costCoin }: InscriptionRow) =>
  IntPair.parseToArray(`${costItem}|${costCoin}`);

/**
 * Controls the mark in the list. The upgrade button depends only on whether there is a next level,
 * so it stays enabled if the player can't pay.
 */
const canRaise = (row: InscriptionRow) => !!inscriptionOf(row.gid2) && ownsAll(costsOf(row));
