/** Crafts treasures from rare material. */

import { mainTimer } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { makeItem } from '#logic/entity/ItemTool';
import { treasureRow, treasureSteps } from '#logic/entity/treasures';
import type { Row } from '#logic/tables/CmnTable';
import type { Messages } from '#netData';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { EffUtils } from '../../eff/EffUtils';
import { MgrCmn } from '../../MgrCmn';
import { untilAnswered } from '../../RequestLock';
import { RTNav } from '../../runtime/runtime/RTNav';
import { nameIn } from '../../tips/itemName';
import { LayGotEasy } from '../LayGotEasy';
import { canMake, materialOf, treasureRecipes } from './recipes';

const PAGE = 3;
const FLASH = 11014;
/** Delay of the result after the flash. */
const SHOW_AFTER = 500;

export class MgrLingBaoMerage extends MgrCmn<Views['yibao1']> {
  override readonly opensWith = FunctionID.FID_Lingbao;
  /**
   * Index into treasureRecipes() and at the same time into boxes.
   */
  private chosen = 0;

  constructor() {
    super(view('yibao1'));
  }

  override MgrInit() {
    RTNav.AddNav('tabOper', PAGE, this, 'boxJewel', GlobalRef.s_CombineMgr);
  }

  protected override takes(): Takes {
    return {
      LogonCmd_ShowEnd: this.ChkRD,
      // Postponed with callLater, so that the drawing and the recipe checks don't run inside the
      // notice itself.
      itemCmdUpdateBagItem: () => mainTimer.callLater(this, this.bagChanged),
    };
  }
  protected override results(): Results {
    // The answer to '3.34', which compose sends.
    return { '3.35': this.composed };
  }

  // ---- opening ----------------------------------------------------------------------------------

  override BeforeTurnOn() {
    // Preselects the first recipe that can be made: if only the third and fourth can, this is 2.
    // If none can, findIndex gives -1 and the maximum turns it into 0.
    this.chosen = Math.max(0, treasureRecipes().findIndex(canMake));
    this.draw();
  }

  private get boxes() {
    // The order has to match the indexes that taps passes to choose, because draw pairs box and
    // recipe by position.
    const { box1, box2, box3, box4, box5 } = this.uiView!;
    return [box1, box2, box3, box4, box5];
  }

  // ---- display ----------------------------------------------------------------------------------

  private bagChanged() {
    if (this.isOpen) this.draw();
    // Runs with the window closed too, since the red dots are seen from outside it.
    this.ChkRD();
  }

  private draw() {
    const recipes = treasureRecipes();
    // With fewer recipes than boxes, the remaining boxes are marked empty; recipes beyond the
    // fifth have no box.
    this.boxes.forEach((box, i) => {
      const jCombTpl = recipes[i];
      box.dataSource = jCombTpl ? { empty: false, jCombTpl } : { empty: true };
      box.getChildByName('selectBox')!.visible = i === this.chosen;
    });
    const recipe = recipes[this.chosen];
    // A box without a recipe can be selected, but the details then stay as they were.
    if (recipe) this.drawRecipe(recipe);
  }

  private drawRecipe(recipe: Row<'itemmerage_cp'>) {
    const { boxItem, labName, labKind, listAttrs, listItems, btnComb, dragon } = this.uiView!;
    const material = materialOf(recipe);
    const item = makeItem(recipe.id);
    // A crafted treasure starts at level 0, so its preview combines the item's own attributes with
    // those of the first step.
    const all = [item.equipInfo!.attrs, treasureSteps(recipe.id)[0]?.attrs ?? ''];
    boxItem.dataSource = item;
    nameIn(labName, item.baseInfo);
    labKind.text = treasureRow(recipe.id)?.desc ?? '';
    // The attributes of both sources are put together first, and the list then takes no more than
    // two of the result.
    listAttrs.array = AttrKind.AddAttrsByArray(
      [],
      all.flatMap((text) => AttrKind.GetStrToPair(text)),
    ).slice(0, 2);
    listItems.array = material.map(({ item }) => item);
    // With 2 of 3 materials met the share is 0.667; the ring rounds 5.33 down and lights 5 of its
    // 8 parts.
    dragon.value = material.filter(({ isMet }) => isMet).length / material.length;
    // The same condition as canMake. Every draw decides it anew, so the button becomes usable
    // again after an answer if enough material is left.
    btnComb.disabled = !material.every(({ isMet }) => isMet);
  }

  /** In the city the red dot is hidden once the forge has been opened. */
  ChkRD() {
    // One recipe that can be made is enough. The second dot additionally requires that the forge
    // has no ui yet.
    const canCompose = treasureRecipes().some(canMake);
    RedDotBinder.STip(this, RedEm.RedEm_Hecheng2, canCompose);
    RedDotBinder.STip(this, RedEm.RedEm_Hecheng6, canCompose && !GlobalRef.s_CombineMgr.ui);
  }

  // ---- composing --------------------------------------------------------------------------------

  protected override taps(): Taps<'yibao1'> {
    return {
      box1: () => this.choose(0),
      box2: () => this.choose(1),
      box3: () => this.choose(2),
      box4: () => this.choose(3),
      box5: () => this.choose(4),
      btnComb: this.compose,
    };
  }
  private choose(at: number) {
    this.chosen = at;
    this.draw();
  }
  private compose() {
    const { id: synthesiseid } = treasureRecipes()[this.chosen]!;
    // The button is locked before the request leaves, and draw is what restores it afterwards.
    untilAnswered(this.uiView!.btnComb, this, this.draw);
    // One piece is made per tap.
    this.send2svr('3.34', { synthesiseid, syncount: 1 });
  }

  private composed({ dwRet, nParam1, nParam2 }: Messages['2.6']) {
    // If the window was closed in the meantime, neither the flash nor the result is shown.
    if (!this.isOpen) return;
    // Drawn before the result is checked, so a refused request also brings the display up to date.
    this.draw();
    if (dwRet) return;
    EffUtils.playSkEffect(this.uiView!.SucEff, FLASH, 'texiao');
    // The arguments are fixed now and handed to showMade later. nParam1 is converted because
    // showMade expects the item id as a number.
    mainTimer.once(SHOW_AFTER, this, this.showMade, [Number(nParam1), nParam2]);
  }
  private showMade(itemid: number, itemcount: number) {
    LayGotEasy.getMe().OpenLay([{ itemid, itemcount }]);
  }
}
