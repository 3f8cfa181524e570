/** Lists all inscriptions of the player, starting with those that aren't on a page. */

import { classOf } from '#classes';
import { handler } from '#engine';
import { GlobalID } from '#enmu/GlobalID';
import type { EntityInscription } from '#logic/entity/EntityInscription';
import { inscriptionPages } from '#logic/entity/inscriptionPages';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';

/**
 * Key whose value `draw` shows after the slash in `labNum`, next to the number of rows.
 */
const ROOM = 1133;

export class GraphBagTip extends MgrCmn<Views['mingwen4']> {
  override leavesOthers = true;

  constructor() {
    super(view('mingwen4'));
  }

  override InitLay() {
    const { listGraph, imgArrow } = this.uiView!;
    BindLSTip(listGraph, imgArrow);
    listGraph.selectHandler = handler(this, this.openTip);
  }
  protected override taps(): Taps<'mingwen4'> {
    return { btnResolve: this.resolve };
  }
  override BeforeTurnOn() {
    this.draw();
  }
  /**
   * `GraphManager.refreshAll` calls this whether or not the window is open, so the check keeps
   * `draw` from working on a view that isn't shown.
   */
  refresh() {
    if (this.isOpen) this.draw();
  }

  private draw() {
    const { listGraph, labNum, btnResolve } = this.uiView!;
    const rows = inscriptionPages.all.map((thing) => ({
      thing,
      isPlaced: inscriptionPages.isPlaced(thing.onlyId),
    }));
    // `false` counts as 0, so a free inscription of level 1 comes before a placed one of level 5.
    // Within both groups the higher level comes first, then the higher type.
    rows.sort(
      (a, b) =>
        Number(a.isPlaced) - Number(b.isPlaced) ||
        b.thing.tpl.lev - a.thing.tpl.lev ||
        b.thing.tpl.type - a.thing.tpl.type,
    );
    listGraph.selectedIndex = -1;
    listGraph.array = rows.map(({ thing, isPlaced }) => ({
      thing,
      name: thing.tpl.name,
      imgisEquip: { visible: isPlaced },
    }));
    // Placed inscriptions count as well, both for the button and for the number below.
    btnResolve.disabled = !rows.length;
    labNum.text = `${rows.length}/${GlobalID.getVal(ROOM)}`;
  }

  /**
   * `at` is -1 after the selection has been reset, here or in `draw`. No row has that index, so
   * nothing opens.
   */
  private openTip(at: number) {
    const thing: EntityInscription | undefined = this.uiView!.listGraph.array[at]?.thing;
    this.uiView!.listGraph.selectedIndex = -1;
    if (thing) classOf('GraphTips').getMe().open(thing);
  }
  private resolve() {
    this.TurnOff();
    classOf('GraphResolveTip').getMe().TurnOn();
  }
}
