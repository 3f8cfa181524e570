/**
 * Event icons in the upper right of the city. Visible while any feature requests them, followed by
 * announcements.
 */

import { classOf } from '#classes';
import { Box, handler, type Node } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CmnTable } from '#logic/tables/CmnTable';
import type { Views } from '#views';
import { ICON_GAP, ICON_HEIGHT, IconFold } from '../IconFold';
import { type CityIcon, WantedIcons } from '../WantedIcons';

/** An announcement, see `LayACPreview`. */
export interface Preview {
  /** Sort index. */
  idx: number;
}
/** Greater than any tag in the scene. */
const PREVIEWS = 10_000;

const ROWS = 5;
const IN_ROW = 7;
/** Storage key of the expanded state. */
const UNFOLDED = 'cityIconsUnfolded';

/** Countdown labels by event id. */
const timeLabels: Record<number, 'labTimeNeon'> = { 9: 'labTimeNeon' };

export class EventIcons {
  private readonly wanted = new WantedIcons();
  private view: Views['zhujiemian1'] | undefined;
  /** Holds the hidden icons. */
  private readonly drawer = new Box();
  private previews: readonly Preview[] = [];
  private fold: IconFold | undefined;

  /** Moves the icons into this view. */
  build(view: Views['zhujiemian1']) {
    this.view = view;
    const { iconGridBox: grid } = view;
    grid.Cols = Array.from({ length: ROWS }, () => ({ num: IN_ROW, dir: true }));
    Object.assign(grid, { SpaceX: 0, x: -40, SpaceY: ICON_GAP, defaultHeight: ICON_HEIGHT });
    grid.mouseThrough = true;
    grid.orderOf = ({ tag }) => this.orderOf(tag);
    grid.changeHandler = handler(this, this.laidOut);
    this.fold = new IconFold(view, [grid], UNFOLDED);
    view.btnFold2.on('click', this, this.toggleFold);
    for (const icon of [...grid.children]) this.drawer.addChild(icon);
    for (const { name, order } of iconRows()) {
      const icon = this.drawer.getChildByName(name);
      if (icon) icon.tag = order;
    }
    this.draw();
  }

  /**
   * Requests an icon or withdraws the request. It is visible if the player's level and the sender's
   * `opensWith` allow it. `dot` is the id of its red dot, if any.
   */
  setIconState(id: CityIcon, show: boolean, sender: unknown, dot = 0) {
    this.wanted.want(id, show, sender, dot);
    this.draw();
  }
  get taps() {
    return this.wanted.taps;
  }

  SetTimeEnd(event: number, text: string) {
    const label = this.view?.[timeLabels[event]!];
    if (label && text) label.text = text;
  }

  updatePreviews(previews: readonly Preview[] = this.previews) {
    this.previews = previews;
    if (!this.view) return;
    const shown = GlobalRef.s_YinDao.offersShown < Infinity ? [] : previews;
    const { iconGridBox: grid } = this.view;
    const isPreview = ({ tag }: Node) => tag > PREVIEWS;
    const known = [...grid.children, ...this.drawer.children].filter(isPreview);
    for (const preview of shown) {
      const icon: Node = known.shift() ?? classOf('LayACPreview').getMe().getPreviewIcon();
      icon.tag = PREVIEWS + preview.idx;
      (icon as Box).dataSource = preview;
      grid.addChild(icon);
    }
    for (const icon of known) this.drawer.addChild(icon);
    grid.changeItems();
  }

  draw() {
    if (!this.view) return;
    const { iconGridBox: grid } = this.view;
    let left = GlobalRef.s_YinDao.offersShown;
    for (const { id, name, level, vip } of iconRows()) {
      const icon = grid.getChildByName(name) ?? this.drawer.getChildByName(name);
      const isTooLow = GlobalData.MyLev() < level || GlobalData.VipLev < vip;
      const isShown = !!icon && !isTooLow && this.wanted.has(id) && left-- > 0;
      const place = isShown ? grid : this.drawer;
      if (!icon) continue;
      if (icon.parent !== place) place.addChild(icon);
      this.wanted.bindDot(id, icon);
    }
    this.updatePreviews();
  }

  /** Places announcements at the end of the first row, which stays visible when collapsed. */
  private orderOf(tag: number): number {
    if (tag <= PREVIEWS) return tag;
    const tags = this.view!.iconGridBox.children.map((icon) => icon.tag);
    const others = tags.filter((one) => one <= PREVIEWS).sort((a, b) => a - b);
    const last = others[IN_ROW - (tags.length - others.length) - 1] ?? others.at(-1) ?? 0;
    return last + (tag - PREVIEWS) / PREVIEWS;
  }

  private get rows(): number {
    return Math.ceil(this.view!.iconGridBox.children.length / IN_ROW);
  }
  private laidOut() {
    const below = this.view!.iconGridBox.children.filter(({ y }) => y > 0);
    const names = below.map(({ name }) => name);
    const rows = iconRows().filter(({ name }) => names.includes(name));
    const dots = rows.flatMap(({ id }) => this.wanted.dotOf(id) ?? []);
    this.fold!.laidOut(this.rows, below.length > 0, dots);
  }
  private toggleFold() {
    this.fold!.toggle(this.rows);
  }
  /** Collapses to the first row. */
  foldAway() {
    if (this.fold?.isUnfolded) this.toggleFold();
  }
}

function iconRows() {
  return CmnTable.GetLBList('zhujiemianicon_cp');
}
