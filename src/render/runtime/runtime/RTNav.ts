/**
 * Tab bar of screens that consist of a frame and pages. Each page is a manager, which registers
 * itself once. Selecting its tab then opens it in the frame and closes the others:
 *
 *   override MgrInit() {
 *     RTNav.AddNav('tabPvp', 0, this, 'boxContain', GlobalRef.s_PK1Mgr);
 *   }
 *
 * A bar without pages is a plain tab bar.
 */

import { handler, type Node, Tab } from '#engine';
import { isOffered } from '../../base/RedDotBinder';
import { MgrCmn } from '../../MgrCmn';
import { TipMsg } from '../../tips/TipMsg';
import { BarScroll } from './BarScroll';

/** Children that are visible only on the selected item. */
const MARKS = ['selectBox', 'imgflag', 'select'];

type Tag = number | string;

/** A page registered for the bars with the name `bar`. */
interface Column {
  bar: string;
  /** Index of the tab or, on bars with `checkWithTag`, its `tag`. */
  coIndex: Tag;
  coFunMan: MgrCmn;
  /** Field of the frame's view that contains the page. */
  coBoxVar: string;
  /** The frame; if undefined, the box is in the page's own view. */
  masterMan: MgrCmn | undefined;
}

export class RTNav extends Tab {
  /** Pages by the name of their bar. */
  private static readonly _dictColumnInfo = new Map<string, Column[]>();
  private static readonly _dictColumnFunMan = new Map<MgrCmn, Column>();

  static {
    MgrCmn.pages = {
      open: RTNav.openPage,
      firstOf: RTNav.firstPage,
      boxOf: RTNav.boxOfPage,
      appears: RTNav.pageAppears,
    };
  }

  /**
   * Identifies pages by the tags of their tabs, which don't change when others are added or
   * removed.
   */
  checkWithTag = false;

  /**
   * Registers a manager as the page of a tab, in a box of its frame. If the page's `CanOpen`
   * refuses, the selected tab doesn't change.
   */
  static AddNav(bar: string, tag: Tag, page: MgrCmn, box: string, frame?: MgrCmn | null) {
    const column: Column = {
      bar,
      coIndex: tag,
      coFunMan: page,
      coBoxVar: box,
      masterMan: frame ?? undefined,
    };
    const columns = RTNav._dictColumnInfo.get(bar) ?? [];
    RTNav._dictColumnInfo.set(bar, [...columns, column]);
    RTNav._dictColumnFunMan.set(page, column);
    if (frame) page.SetFather(frame);
  }

  /** Opens a page together with its frame, and selects its tab. */
  private static openPage(page: MgrCmn): boolean | undefined {
    const column = RTNav._dictColumnFunMan.get(page);
    return column?.masterMan?.openThen(handler(RTNav, RTNav.select, [column]), page);
  }

  /** The page of the selected tab, or of the first one initially. */
  private static firstPage(frame: MgrCmn): MgrCmn | undefined {
    const columns = [...RTNav._dictColumnFunMan.values()];
    const shown = columns.find(({ masterMan, bar, coIndex }) => {
      if (masterMan !== frame) return false;
      const nav = fieldOf<RTNav>(frame, bar);
      return nav ? nav.indexOf(coIndex) === Math.max(0, nav.selectedIndex) : coIndex === 0;
    });
    return shown && isOffered(shown.coFunMan) ? shown.coFunMan : undefined;
  }

  private static boxOfPage(page: MgrCmn): Node | undefined {
    const column = RTNav._dictColumnFunMan.get(page);
    return column?.masterMan && boxOf(column);
  }

  private static pageAppears(page: MgrCmn) {
    const column = RTNav._dictColumnFunMan.get(page);
    const nav = column?.masterMan && fieldOf<RTNav>(column.masterMan, column.bar);
    nav?.showOnly(column!);
  }

  private static select({ bar, coIndex, masterMan }: Column) {
    const nav = fieldOf<RTNav>(masterMan!, bar)!;
    nav.selectByTag(coIndex);
    nav.refreshBox();
    nav.revealSelected();
  }

  // ---- selection -------------------------------------------------------------------------------

  override get selectedIndex(): number {
    return super.selectedIndex;
  }
  override set selectedIndex(value: number) {
    const before = super.selectedIndex;
    super.selectedIndex = value;
    // A listener may already have changed the selection again.
    const isDone = value === before || this.selectedIndex !== value;
    if (isDone || this.switchPage()) return;
    // If the page refuses to open, the previous one stays, and so does its tab.
    super.selectedIndex = before;
    if (before < 0) TipMsg.quietly(() => this.selectFirst());
  }

  /** Avoids an empty frame if its first page is locked. */
  private selectFirst() {
    for (const [index, item] of this.items.entries()) {
      if (!item.visible || !this.columnOf(index)) continue;
      super.selectedIndex = index;
      if (this.switchPage()) return;
    }
    super.selectedIndex = -1;
  }

  selectByTag(tag: Tag) {
    const index = this.indexOf(tag);
    if (index !== undefined) this.selectedIndex = index;
  }

  /** Shows the page of the selected tab, unless it is open already. */
  refreshBox() {
    this.switchPage();
  }
  /** Call this when the frame opens: shows the last page, or the first one initially. */
  showLast() {
    if (this.selectedIndex < 0) this.selectedIndex = 0;
    else this.refreshBox();
  }

  /** Deselects all tabs and closes their pages, as the frame now shows other content. */
  leave() {
    this.selectedIndex = -1;
    for (const { coFunMan } of this.columns) coFunMan.TurnOff(this);
  }

  /** Closes all pages, for tabs without one. */
  closePages() {
    for (const column of this.columns) this.hide(column);
  }

  /** Scrolls to the selected tab if the bar is scrollable. */
  private revealSelected() {
    const { selection } = this;
    let bar = this.parent;
    while (bar && !(bar instanceof BarScroll)) bar = bar.parent;
    if (selection) bar?.reveal(this.x + selection.x, selection.width);
  }

  /** Lays out the tabs again after one was hidden or shown. */
  refreshLabel() {
    this.layoutItems();
  }

  override setSelect(index: number, selected: boolean) {
    super.setSelect(index, selected);
    for (const name of MARKS) {
      const mark = this.items[index]?.getChildByName(name);
      if (mark) mark.visible = selected;
    }
  }

  // ---- queries ---------------------------------------------------------------------------------

  /** Whether a page is registered for a tab, and unlocked. */
  hasPage(tag: Tag): boolean {
    return this.columns.some(({ coIndex, coFunMan }) => coIndex === tag && isOffered(coFunMan));
  }
  /** Selects the given tab if it is visible, otherwise the first visible one. */
  selectShown(asked?: Tag) {
    const shown = this.items.filter(({ visible }) => visible);
    this.selection = shown.find(({ tag }) => tag === asked) ?? shown[0] ?? null;
  }

  // ---- pages -----------------------------------------------------------------------------------

  /** Excludes pages of a bar with the same name in another frame. */
  private get columns(): readonly Column[] {
    const columns = RTNav._dictColumnInfo.get(this.name) ?? [];
    return columns.filter(({ masterMan, bar }) => !masterMan || fieldOf(masterMan, bar) === this);
  }
  private columnOf(index: number): Column | undefined {
    return this.columns.find((one) => this.indexOf(one.coIndex) === index);
  }

  /** Returns false if the page refuses to open. */
  private switchPage(): boolean {
    const column = this.columnOf(this.selectedIndex);
    const box = column && boxOf(column);
    if (!box) return true;
    const { coFunMan, masterMan } = column;
    const isShown = box.visible && coFunMan.isOpen;
    if (!isShown && !coFunMan.CanOpen()) return false;

    for (const { coFunMan: other } of this.columns) {
      if (other !== coFunMan && other.isComing) other.TurnOff(this);
    }
    if (isShown) return true;
    // In a frame, the previous page stays until this one is loaded.
    if (!masterMan) this.showOnly(column);
    coFunMan.TurnOn(this);
    return true;
  }

  private showOnly(column: Column) {
    for (const other of this.columns) if (other !== column) this.hide(other);
    boxOf(column)!.visible = true;
  }
  private hide(column: Column) {
    const box = boxOf(column);
    if (box) box.visible = false;
    if (column.coFunMan.master) column.coFunMan.TurnOff(this);
  }

  /** Returns undefined if there is no tab with this tag. */
  private indexOf(tag: Tag): number | undefined {
    if (!this.checkWithTag) return Number(tag);
    const index = this.items.findIndex((item) => item.tag === tag);
    return index < 0 ? undefined : index;
  }
}

function boxOf({ masterMan, coFunMan, coBoxVar }: Column): Node | undefined {
  return fieldOf(masterMan ?? coFunMan, coBoxVar);
}

/** Returns a field of a manager's view; undefined until the view has been created. */
function fieldOf<Field extends Node = Node>(manager: MgrCmn, name: string): Field | undefined {
  const view = MgrCmn.getUILoader(manager.uiClass)?.view ?? manager.uiView;
  return (view as Record<string, any> | undefined)?.[name];
}
