/** Everything the player can offer in the auction house. A tap asks for the price. */

import { handler, mainTimer } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FAMILIES, Query } from '#logic/entity/auction';
import type { OnlyId } from '#logic/net/onlyId';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { onPick } from '../runtime/onPick';
import { RTNav } from '../runtime/runtime/RTNav';
import { BindLSTip } from '../scrollHints';
import { LayBourseTip } from './LayBourseTip';
import { type OwnThing, ownThings } from './ownThings';
import { showFamilies } from './showFamilies';

/**
 * The selected tab determines the category, ownThings supplies what the player has of it, and a
 * tap opens LayBourseTip with a function that builds the request from the player's input. Changes
 * to the bag redraw the list and may close that dialog.
 */
export class MgrSellItm extends MgrCmn<Views['JiaoYiSuo3']> {
  /**
   * In the same sequence as the cells of listItems, so offer can look up a thing by the index of
   * the tap.
   */
  private things: readonly OwnThing[] = [];
  /** Id of the last item that was selected. */
  private offered: OnlyId = 0;

  constructor() {
    super(view('JiaoYiSuo3'));
  }

  override MgrInit() {
    RTNav.AddNav('TabStall', 1, this, 'boxContent', GlobalRef.s_Transaction);
  }
  protected override takes(): Takes {
    return {
      itemCmdUpdateBagItem: this.bagChanged,
      UIE_RUNEUPDATE: this.bagChanged,
      UIEFateChange: this.bagChanged,
      UIELSSync: this.bagChanged,
      UIELSDel: this.bagChanged,
    };
  }
  private bagChanged() {
    if (this.isOpen) mainTimer.callLater(this, this.redraw);
  }
  private redraw() {
    // Has to come first, because it renews the things that the check below searches.
    this.draw();
    const isThere = this.things.some(({ id }) => id === this.offered);
    // An item that is being listed has already left the bag, but its dialog still waits for the
    // answer.
    if (!isThere && !GlobalRef.s_Transaction.requestLock.isLocked) LayBourseTip.getMe().TurnOff();
  }

  override InitLay() {
    const { tabChange, listItems, imgArrow } = this.uiView!;
    showFamilies(tabChange);
    tabChange.selectHandler = handler(this, this.familyChosen);
    onPick(listItems, handler(this, this.offer));
    BindLSTip(listItems, imgArrow);
  }
  override Opened() {
    const { tabChange } = this.uiView!;
    // The tab of the last visit stays selected. Only a first selection leads to a redraw through
    // familyChosen, so otherwise it is done directly.
    if (tabChange.selectedIndex < 0)
      tabChange.selectedIndex = tabChange.items.findIndex(({ visible }) => visible);
    else this.draw();
    GlobalRef.s_TabExchange.say('挂什么上来？我都接得住。');
  }
  private familyChosen() {
    this.uiView!.listItems.scrollTo(0);
    this.draw();
  }

  private draw() {
    // Checked again although bagChanged did so, because the page may have been closed before the
    // delayed call.
    if (!this.isOpen) return;
    const { tabChange, listItems, imgnull } = this.uiView!;
    const family = FAMILIES[tabChange.selectedIndex];
    if (family === undefined) return;
    this.things = ownThings(family);
    listItems.array = this.things.map(({ item: thing }) => ({
      thing,
      name: thing.baseInfo?.name,
    }));
    imgnull.visible = !this.things.length;
  }

  private offer(index: number) {
    const thing = this.things[index]!;
    const { id: parm1, family: parm2, maxCount: max } = thing;
    // Remembered so that redraw can tell whether the item of the open dialog is still there.
    this.offered = parm1;
    LayBourseTip.getMe().open({
      ...thing,
      minCount: 1,
      maxCount: max,
      // Called with the values from the dialog; id and family are those from the moment of the
      // tap.
      request: ({ count, price, days, shares }) => ({
        querytype: Query.list,
        parm1,
        parm2,
        parm3: count,
        parm4: price,
        parm5: days,
        parm6: shares,
      }),
    });
  }
}
