/**
 * Activity icons above the hunt. An icon is visible while any feature requests it by its id in
 * `zhujiemianicon_cp`:
 * `GlobalRef.s_ActIcons.SetButtonStateMainLay(ButtonIdDefine.BID_FreeChouKa, canDraw, this)`.
 */

import { Box, Ease, handler, type Node, stage, storage, Tween } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { CmnTable } from '#logic/tables/CmnTable';
import { serverSeconds } from '#utils/player';
import { DAY } from '#utils/seconds';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import type { GridBox } from '../runtime/runtime/GridBox';
import { StageMgr } from '../StageMgr';
import { FOLD_MS, ICON_GAP, ICON_HEIGHT, IconFold } from './IconFold';
import { type HuntIcon, WantedIcons } from './WantedIcons';

const BOUGHT = 1;
/** Icons per row: as many as fit, to keep the number of rows small. */
const LEFT_ROW = 3;
const RIGHT_ROW = 4;
/** The heroes are below these rows on short screens, so further shop icons move to the events. */
const LEFT_ROWS = 2;
/** The first row takes the full width, except for new players, whose next gift is beside it. */
const FIRST_ROW = LEFT_ROW + RIGHT_ROW;
const BESIDE_GIFT = 3;
const ROWS = 7;
/** Greater than any icon's id. */
const FRONT = 1000;
const ARRIVAL = { way: 60, ms: 450 };
/** Storage key of the expanded state. */
const UNFOLDED = 'actIconsUnfolded';
/** Width of a column. Wide screens have room for further columns on both sides of the page. */
const PLACE = 103;
const PAGE_WIDTH = 750;
const [LEFT_X, FOLD_X] = [8, 666];
/** Right edge of the last column. */
const RIGHT = 646;
/** Distance of the heroes' heads from the lower edge, and how far the heroes can move down. */
const HEADS = 765;
const LOWEST = 100;

/** Countdown labels by icon. */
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
  private readonly wanted = new WantedIcons();
  private readonly icons = new Map<number, Icon>();
  /** Ends of events in seconds. */
  private readonly ends = new Map<number, number>();
  /** Holds the hidden icons. */
  private front = new Set<Node>();
  /** Keeps the icons that aren't shown. */
  private readonly drawer = new Box();
  private fold: IconFold | undefined;
  /** Icons a new player sees for the first time, and how many he had before. */
  private readonly arriving = new Set<Node>();
  private most = Infinity;
  /** Additional columns on each side. */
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

  /** The icons are part of the hunt's view. */
  override CanOpen() {
    return !!GlobalRef.s_Guaji.uiView;
  }
  override InitLay() {
    const lay = this.uiView!;
    const { boxLT1, boxRT1 } = lay;
    this.fold = new IconFold(lay, [boxRT1, boxLT1], UNFOLDED);
    const uiStage = GlobalRef.s_Guaji.uiView!.boxIcon;
    StageMgr.GetMe().SetLayCfg(lay, { uiStage, fixUI: true, noShield: true, type: 2 });
    this.fit();
    GlobalRef.s_Guaji.uiView!.on('resize', this, this.refit);
    boxRT1.orderOf = (icon) =>
      icon.tag - FRONT * (Number(this.front.has(icon)) + 2 * Number(this.arriving.has(icon)));
    boxLT1.changeHandler = boxRT1.changeHandler = handler(this, this.heightChanged);
    this.takeIcons();
  }
  override BeforeTurnOn() {
    // Only bound dots are up to date.
    for (const [id, { button }] of this.icons) this.wanted.bindDot(id, button);
    const endsToday = (id: number) => (this.ends.get(id) ?? Infinity) < serverSeconds() + DAY;
    const isDue = ([id, { button }]: [number, Icon]) =>
      button.getChildByName('dot')!.visible || endsToday(id);
    this.front = new Set([...this.icons].filter(isDue).map(([, { button }]) => button));
  }
  override drawLocks() {
    this.draw();
  }

  /** New icons drop in one after the other. */
  override Opened() {
    [...this.arriving].forEach((icon, i) => {
      const above = { y: icon.y - ARRIVAL.way, alpha: 0 };
      Tween.from(icon, above, ARRIVAL.ms, { delay: (i + 1) * ARRIVAL.ms, ease: Ease.backOut });
    });
  }

  override Closed() {
    this.arriving.clear();
  }

  /** Called after the last beginner's gift was claimed. */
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
    // The first row leaves no room on the left.
    boxLT1.Cols[0]!.num = 0;
    // The right grid is as wide as its longest row.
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
    Object.assign(group, { SpaceX: 0, SpaceY: ICON_GAP, defaultHeight: ICON_HEIGHT });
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

  // ---- who shows --------------------------------------------------------------------------------

  /** `dot` is the id of its red dot, if any. */
  SetButtonStateMainLay(id: HuntIcon, show: boolean, sender: unknown, dot = 0) {
    const isBarred = id === ButtonIdDefine.BID_SALABLE && !PlatformInterface.getMe().showTJ;
    this.wanted.want(id, show && !isBarred, sender, dot);
    this.draw();
  }
  isIconShow(id: number): boolean {
    return this.icons.has(id) && this.isWanted(id);
  }
  /** Whether the icon is requested, even if the hunt isn't visible. */
  isWanted(id: number): boolean {
    return this.wanted.has(id);
  }
  /** The red dot of an icon, for other buttons with the same target. */
  dotOf(id: number): number | undefined {
    return this.wanted.dotOf(id);
  }
  /** Hides an icon regardless of who requested it. */
  removeBtnCall(id: number) {
    this.wanted.drop(id);
    this.draw();
  }

  /** Sets the end of the icon's activity, in seconds. */
  setEnd(id: number, end: number) {
    this.ends.set(id, end);
  }
  SetTimeEnd(id: number, text: string) {
    const name = TIMES[id];
    if (name && this.uiView) this.uiView[name].text = text;
  }

  private draw() {
    if (!this.uiView) return;
    const before = this.most;
    this.most = GlobalRef.s_YinDao.offersShown;
    const shown = this.shown.slice(0, this.most);
    const surplus = this.surplus(shown);
    for (const [id, icon] of this.icons) {
      const { button, group } = icon;
      const shownIn = surplus.has(button) ? this.uiView.boxRT1 : group;
      const place = shown.includes(icon) ? shownIn : this.drawer;
      if (button.parent === this.drawer && place !== this.drawer && before < Infinity) {
        this.arriving.add(button);
      }
      if (button.parent !== place) place.addChild(button);
      this.wanted.bindDot(id, button);
    }
    const { boxLT1, boxRT1 } = this.uiView;
    boxLT1.visible = PlatformInterface.getMe().canPay();
    boxLT1.changeItems();
    boxRT1.changeItems();
  }

  /** Events first, then shop icons. */
  private get shown(): Icon[] {
    const { boxLT1 } = this.uiView!;
    const icons = [...this.icons].filter(([id]) => this.isIconShow(id)).map(([, icon]) => icon);
    return icons.sort((a, b) => Number(a.group === boxLT1) - Number(b.group === boxLT1));
  }

  /**
   * Shop icons that are moved to the events: those that fit in the first row, and those beyond
   * their own rows. Without payments, all shop icons stay hidden on the left.
   */
  private surplus(shown: readonly Icon[]): Set<Node> {
    if (!PlatformInterface.getMe().canPay()) return new Set();
    const bought = shown.filter(({ group }) => group === this.uiView!.boxLT1);
    const buttons = bought.map(({ button }) => button).sort((a, b) => a.tag - b.tag);
    const room = Math.max(0, this.firstRow - (shown.length - bought.length));
    const own = buttons.slice(room, room + LEFT_ROWS * (LEFT_ROW + this.further));
    return new Set(buttons.filter((button) => !own.includes(button)));
  }

  // ---- folding ----------------------------------------------------------------------------------

  private heightChanged() {
    const { boxLT1, boxRT1 } = this.uiView!;
    const below = [...boxLT1.children, ...boxRT1.children].filter(({ y }) => y > 0);
    const dots = below.flatMap(({ tag }) => this.wanted.dotOf(tag) ?? []);
    this.fold!.laidOut(this.rows, below.length > 0, dots);
    GlobalRef.s_Guaji.uiView!.boxMeadow.bottom = this.roomBelow;
  }
  /** How far the heroes move down on short screens to make room for another row. */
  private get roomBelow(): number {
    const { boxIcon, height } = GlobalRef.s_Guaji.uiView!;
    const covered = boxIcon.y + this.fold!.foot(this.rows) - (height - HEADS);
    return -Math.min(LOWEST, Math.max(0, covered));
  }
  private get rows(): number {
    const below = Math.max(0, this.uiView!.boxRT1.children.length - this.firstRow);
    return 1 + Math.ceil(below / (RIGHT_ROW + this.further));
  }

  private toggleFold() {
    this.fold!.toggle(this.rows);
    Tween.to(GlobalRef.s_Guaji.uiView!.boxMeadow, { bottom: this.roomBelow }, FOLD_MS);
  }

  /** Shows all rows, for links to one of the events. */
  unfold() {
    if (!this.fold) storage.setItem(UNFOLDED, '1');
    else if (!this.fold.isUnfolded) this.toggleFold();
  }

  /** Tap handlers by name, for other pages with the same icons. */
  get links() {
    return this.wanted.taps;
  }
  protected override taps(): Taps<'actIcons'> {
    return { ...this.links, btnFold2: this.toggleFold };
  }
}
