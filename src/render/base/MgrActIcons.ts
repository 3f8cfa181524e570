/**
 * The icons of activities above the hunt. Each shows as long as somebody asks for it, by its number in the table
 * "zhujiemianicon_cp": `GlobalRef.s_ActIcons.SetButtonStateMainLay(ButtonIdDefine.BID_FreeChouKa, canDraw, this)`.
 */

import { Box, handler, type Node, stage, Tween } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { CmnTable } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import type { GridBox } from '../runtime/runtime/GridBox';
import { StageMgr } from '../StageMgr';
import { activities } from './activities';
import { RedDotBinder } from './RedDotBinder';

const BOUGHT = 1;
/** So many icons in each row: as many as fit, so that few rows hang over the heroes. */
const LEFT_ROW = 3;
const RIGHT_ROW = 4;
/** Below them stand the heroes, on short screens; what is bought beyond these rows goes among the events. */
const LEFT_ROWS = 2;
/** The first row is as wide as the page but for a new player, who sees his next gift beside it. */
const FIRST_ROW = LEFT_ROW + RIGHT_ROW;
const BESIDE_GIFT = 3;
const ROWS = 7;
const HEIGHT = 100;
const GAP = 8;
const FOLD_MS = 300;
/** The width of a place; a wide screen has room for one more column beside the page, on either side. */
const PLACE = 103;
const PAGE_WIDTH = 750;
const [LEFT_X, FOLD_X] = [8, 674];
/** Where the last column at the right ends. */
const RIGHT = 646;
/** How high above the lower edge the heads of the hunt's heroes end, and how far these can come down to their chest. */
const HEADS = 765;
const LOWEST = 100;

/** The labels of those icons that show until when. */
const TIMES: Record<number, 'labHefuTime' | 'labTimeChlgBook' | 'labTimeChlgBook2'> = {
  [ButtonIdDefine.BID_XinFu]: 'labHefuTime',
  [ButtonIdDefine.BID_TiaoZhanShu]: 'labTimeChlgBook',
  [ButtonIdDefine.BID_CHLG2]: 'labTimeChlgBook2',
};

interface Icon {
  button: Node;
  group: GridBox;
}

export class MgrActIcons extends MgrCmn<Views['actIcons']> {
  /** Who wants each icon shown; many ask long before the hunt is first seen. */
  private readonly senders = new Map<number, Set<unknown>>();
  private readonly icons = new Map<number, Icon>();
  /** Dots that their icons don't show yet. */
  private readonly dots = new Map<number, number>();
  /** Keeps the icons that aren't shown. */
  private readonly drawer = new Box();
  private isUnfolded = true;
  /** Columns that each side has beyond the page. */
  private further = 0;

  constructor() {
    super(view('actIcons'));
  }

  get view() {
    return this.uiView;
  }

  protected override takes(): Takes {
    return { '7.16': this.giftChanged, UIE_UpdateCanPay: this.draw };
  }

  /** They lie in the hunt's view. */
  override CanOpen() {
    return !!GlobalRef.s_Guaji.uiView;
  }
  override InitLay() {
    const lay = this.uiView!;
    const { boxRT1 } = lay;
    const uiStage = GlobalRef.s_Guaji.uiView!.boxIcon;
    StageMgr.GetMe().SetLayCfg(lay, { uiStage, fixUI: true, noShield: true, type: 2 });
    this.fit();
    GlobalRef.s_Guaji.uiView!.on('resize', this, this.refit);
    boxRT1.changeHandler = handler(this, this.heightChanged);
    this.takeIcons();
    this.draw();
    RedDotBinder.DBind(lay.imgTipFree, RedEm.RedEm_MZhaohuan1);
  }

  /** The last gift is taken. */
  private giftChanged() {
    if (this.uiView && this.uiView.boxRT1.Cols[0]!.num !== this.firstRow) this.refit();
  }
  private refit() {
    this.fit();
    this.draw();
  }
  private fit() {
    const { boxLT1, boxRT1, btnFold2 } = this.uiView!;
    this.further = stage.width >= PAGE_WIDTH + 2 * PLACE ? 1 : 0;
    this.layOut(boxLT1, LEFT_ROW + this.further, false);
    this.layOut(boxRT1, RIGHT_ROW + this.further, true);
    boxRT1.Cols[0]!.num = this.firstRow;
    // Rows at the right are measured by the longest.
    boxRT1.x =
      RIGHT + this.further * PLACE - Math.max(this.firstRow, RIGHT_ROW + this.further) * PLACE;
    boxLT1.x = LEFT_X - this.further * PLACE;
    btnFold2.x = FOLD_X + this.further * PLACE;
  }
  private get firstRow(): number {
    return (GlobalRef.s_Fight5.hasGift ? BESIDE_GIFT : FIRST_ROW) + this.further;
  }
  private layOut(group: GridBox, num: number, dir: boolean) {
    group.Cols = Array.from({ length: ROWS }, () => ({ num, dir }));
    Object.assign(group, { SpaceX: 0, SpaceY: GAP, defaultHeight: HEIGHT });
  }
  private takeIcons() {
    const { boxLT1, boxRT1 } = this.uiView!;
    for (const { id, name, type } of CmnTable.GetLBList('zhujiemianicon_cp')) {
      const button = boxLT1.getChildByName(name) ?? boxRT1.getChildByName(name);
      if (!button) continue;
      button.tag = id;
      this.icons.set(id, { button, group: type === BOUGHT ? boxLT1 : boxRT1 });
    }
  }

  // ---- who shows ------------------------------------------------------------------------------------

  /** With the number of its dot, if it has one. */
  SetButtonStateMainLay(id: number, show: boolean, sender: unknown, dot = 0) {
    if (dot) this.dots.set(id, dot);
    const senders = this.senders.get(id) ?? new Set();
    this.senders.set(id, senders);
    const isBarred = id === ButtonIdDefine.BID_SALABLE && !PlatformInterface.getMe().showTJ;
    if (show && !isBarred) senders.add(sender);
    else senders.delete(sender);
    this.draw();
  }
  isIconShow(id: number): boolean {
    return this.icons.has(id) && this.isWanted(id);
  }
  /** Whether it shows, or will as soon as the hunt is seen. */
  isWanted(id: number): boolean {
    return !!this.senders.get(id)?.size;
  }
  /** Hides an icon, whoever wanted it. */
  removeBtnCall(id: number) {
    this.senders.delete(id);
    this.draw();
  }

  SetTimeEnd(id: number, text: string) {
    const name = TIMES[id];
    if (name && this.uiView) this.uiView[name].text = text;
  }

  private draw() {
    if (!this.uiView) return;
    const surplus = this.surplus();
    for (const [id, { button, group }] of this.icons) {
      const shownIn = surplus.has(button) ? this.uiView.boxRT1 : group;
      const place = this.isIconShow(id) ? shownIn : this.drawer;
      if (button.parent !== place) place.addChild(button);
      this.bindDot(id, button);
    }
    const { boxLT1, boxRT1 } = this.uiView;
    boxLT1.visible = PlatformInterface.getMe().canPay();
    boxLT1.changeItems();
    boxRT1.changeItems();
  }

  /** Where nothing can be paid for, all that is bought stays hidden at the left. */
  private surplus(): Set<Node> {
    if (!PlatformInterface.getMe().canPay()) return new Set();
    const bought = [...this.icons].filter(
      ([id, { group }]) => group === this.uiView!.boxLT1 && this.isIconShow(id),
    );
    const buttons = bought.map(([, { button }]) => button).sort((a, b) => a.tag - b.tag);
    return new Set(buttons.slice(LEFT_ROWS * (LEFT_ROW + this.further)));
  }

  private bindDot(id: number, button: Node) {
    const dot = this.dots.get(id);
    if (dot) RedDotBinder.DBind(button.getChildByName('dot')!, dot);
    this.dots.delete(id);
  }

  // ---- folding --------------------------------------------------------------------------------------

  /** A single row needs no folding. */
  private heightChanged() {
    const { boxRT1, btnFold2 } = this.uiView!;
    btnFold2.visible = boxRT1.children.length > this.firstRow;
    btnFold2.y = this.foot;
    GlobalRef.s_Guaji.uiView!.boxMeadow.bottom = this.roomBelow;
  }
  /** On short screens the heroes make room for a fourth row; elsewhere they stand clear of the chest. */
  private get roomBelow(): number {
    const { boxIcon, height } = GlobalRef.s_Guaji.uiView!;
    const covered = boxIcon.y + this.foot - (height - HEADS);
    return -Math.min(LOWEST, Math.max(0, covered));
  }
  private get foot(): number {
    const below = Math.max(0, this.uiView!.boxRT1.children.length - this.firstRow);
    const rows = 1 + Math.ceil(below / (RIGHT_ROW + this.further));
    return (this.isUnfolded ? rows : 1) * (HEIGHT + GAP);
  }

  private fold() {
    const { boxLT1, boxRT1, btnFold2 } = this.uiView!;
    this.isUnfolded = !this.isUnfolded;
    btnFold2.mouseEnabled = false;
    btnFold2.getChildByName('arrow')!.rotation = this.isUnfolded ? 180 : 0;
    boxRT1.fold2(!this.isUnfolded);
    boxLT1.fold(!this.isUnfolded);
    Tween.to(btnFold2, { y: this.foot }, FOLD_MS, { done: handler(this, this.folded) });
    Tween.to(GlobalRef.s_Guaji.uiView!.boxMeadow, { bottom: this.roomBelow }, FOLD_MS);
  }
  private folded() {
    this.uiView!.btnFold2.mouseEnabled = true;
  }

  protected override taps(): Taps<'actIcons'> {
    return { ...activities, btnFold2: this.fold };
  }
}
