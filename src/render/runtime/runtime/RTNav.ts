/**
 * The tab bar of screens that are made of a frame and pages. Each page is a manager of its own, which says once where
 * it belongs; selecting its tab then opens it there and closes the others:
 *
 *   override MgrInit() {
 *     RTNav.AddNav('tabPvp', 0, this, 'boxContain', GlobalRef.s_PK1Mgr);
 *   }
 *
 * A bar without pages is a plain tab bar that marks what is selected.
 */

import { handler, type Node, Tab } from '#engine';
import { MgrCmn } from '../../MgrCmn';
import { TipMsg } from '../../tips/TipMsg';
import { BarScroll } from './BarScroll';

/** What shows on the selected item only. */
const MARKS = ['selectBox', 'imgflag', 'select'];

type Tag = number | string;

/** A page of the bars of one name. */
interface Column {
  bar: string;
  /** The item's index or, on bars with `checkWithTag`, its `tag`. */
  coIndex: Tag;
  coFunMan: MgrCmn;
  /** Field of the frame's view in which the page lies. */
  coBoxVar: string;
  /** The frame; without one the box lies in the page's own view. */
  masterMan: MgrCmn | undefined;
}

export class RTNav extends Tab {
  /** Pages by the names of their bars. */
  private static readonly _dictColumnInfo = new Map<string, Column[]>();
  private static readonly _dictColumnFunMan = new Map<MgrCmn, Column>();

  static {
    MgrCmn.pages = { open: RTNav.openPage, boxOf: RTNav.boxOfPage };
  }

  /** Pages are named by the tags of the items, which stay the same when items come and go. */
  checkWithTag = false;

  /** Makes a manager the page of a tab, in a box of its frame. The tab stays where it is when the page's `CanOpen` refuses. */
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

  /** A page that was opened by itself comes with its frame around it, and its tab selected and in view. */
  private static openPage(page: MgrCmn): boolean | undefined {
    const column = RTNav._dictColumnFunMan.get(page);
    return column?.masterMan?.openThen(handler(RTNav, RTNav.select, [column]));
  }

  private static boxOfPage(page: MgrCmn): Node | undefined {
    const column = RTNav._dictColumnFunMan.get(page);
    return column?.masterMan && boxOf(column);
  }

  private static select({ bar, coIndex, masterMan }: Column) {
    const nav = fieldOf<RTNav>(masterMan!, bar)!;
    nav.selectByTag(coIndex);
    nav.refreshBox();
    nav.revealSelected();
  }

  // ---- selection ---------------------------------------------------------------------------------

  override get selectedIndex(): number {
    return super.selectedIndex;
  }
  override set selectedIndex(value: number) {
    const before = super.selectedIndex;
    super.selectedIndex = value;
    // Whoever heard of the change may have selected something else again.
    const isDone = value === before || this.selectedIndex !== value;
    if (isDone || this.switchPage()) return;
    // A page that refuses leaves the one before where it is, and so its tab.
    super.selectedIndex = before;
    if (before < 0) TipMsg.quietly(() => this.selectFirst());
  }

  /** A frame isn't left empty when its first page is locked. */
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

  /** Shows the page of the selected tab, if it isn't there yet. */
  refreshBox() {
    this.switchPage();
  }
  /** For a frame that opens: the page that was shown last, or else the first. */
  showLast() {
    if (this.selectedIndex < 0) this.selectedIndex = 0;
    else this.refreshBox();
  }

  /** Selects nothing, and shows no page: what lies in the frame now comes from elsewhere. */
  leave() {
    this.selectedIndex = -1;
    for (const { coFunMan } of this.columns) coFunMan.TurnOff(this);
  }

  /** Closes its pages, for a tab that has none. */
  closePages() {
    for (const column of this.columns) this.hide(column);
  }

  /** On a bar that holds more than can be seen. */
  private revealSelected() {
    const { selection } = this;
    let bar = this.parent;
    while (bar && !(bar instanceof BarScroll)) bar = bar.parent;
    if (selection) bar?.reveal(this.x + selection.x, selection.width);
  }

  /** Lines the items up again after one was hidden or shown. */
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

  // ---- which there are -----------------------------------------------------------------------------

  /** Whether somebody has made a page for a tab. */
  hasPage(tag: Tag): boolean {
    return this.columns.some(({ coIndex }) => coIndex === tag);
  }
  /** Selects the tab that was asked for or, where it isn't to be seen, the first one that is. */
  selectShown(asked?: Tag) {
    const shown = this.items.filter(({ visible }) => visible);
    this.selection = shown.find(({ tag }) => tag === asked) ?? shown[0] ?? null;
  }

  // ---- pages -------------------------------------------------------------------------------------

  /** Another screen may have a bar of the same name: it opens no pages in a frame that isn't there. */
  private get columns(): readonly Column[] {
    const columns = RTNav._dictColumnInfo.get(this.name) ?? [];
    return columns.filter(({ masterMan, bar }) => !masterMan || fieldOf(masterMan, bar) === this);
  }
  private columnOf(index: number): Column | undefined {
    return this.columns.find((one) => this.indexOf(one.coIndex) === index);
  }

  /** False when the page refuses to open. */
  private switchPage(): boolean {
    const column = this.columnOf(this.selectedIndex);
    const box = column && boxOf(column);
    if (!box || (box.visible && column.coFunMan.isOpen)) return true;
    const { coFunMan } = column;
    if (!coFunMan.CanOpen()) return false;

    for (const other of this.columns) if (other !== column) this.hide(other);
    box.visible = true;
    coFunMan.TurnOn(this);
    return true;
  }

  private hide(column: Column) {
    const box = boxOf(column);
    if (box) box.visible = false;
    if (column.coFunMan.master) column.coFunMan.TurnOff(this);
  }

  /** The index that a tag stands for; nothing when there is no such item. */
  private indexOf(tag: Tag): number | undefined {
    if (!this.checkWithTag) return Number(tag);
    const index = this.items.findIndex((item) => item.tag === tag);
    return index < 0 ? undefined : index;
  }
}

function boxOf({ masterMan, coFunMan, coBoxVar }: Column): Node | undefined {
  return fieldOf(masterMan ?? coFunMan, coBoxVar);
}

/** What a manager's view calls by a name; nothing before the view was made. */
function fieldOf<Field extends Node = Node>(manager: MgrCmn, name: string): Field | undefined {
  const view = MgrCmn.getUILoader(manager.uiClass)?.view ?? manager.uiView;
  return (view as Record<string, any> | undefined)?.[name];
}
