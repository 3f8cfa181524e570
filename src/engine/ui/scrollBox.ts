/** Base class of everything that scrolls: a viewport on content that may be larger. */

import type { Frame } from '../image/looks';
import type { PointerEventName } from '../input/pointerEvents';
import type { PointerInput } from '../input/pointerInput';
import type { Node } from '../node/node';
import { Box } from './box';
import { ScrollBar } from './scrollBar';

/**
 * As large as the scroll range. Outside its children it lets the pointer through if its area does.
 */
class Content extends Box {
  override get hasArea(): boolean {
    return super.hasArea && !this.parent!.mouseThrough;
  }
}

/** Height of the fade-out at the lower edge while there is more below, in pixels. */
const FADE = 40;
/** Limits the fade-out to a fraction of the height, as it would hide the last line of low areas. */
const PARTS = 5;

export abstract class ScrollBox extends Box {
  /** Whether the lower edge fades out instead of cutting off a line. */
  fades = false;
  private _content: Box | undefined = undefined;
  private vertical: ScrollBar | undefined = undefined;
  private horizontal: ScrollBar | undefined = undefined;
  private _vScrollBarSkin: string | undefined = undefined;
  private _hScrollBarSkin: string | undefined = undefined;
  private _elasticEnabled = true;
  private _foot = 0;
  /** How much content was below the viewport when `clip` was last updated. */
  private shownBelow = 0;

  /**
   * Contains everything that scrolls. Created lazily, as constructors must not call overridden
   * methods.
   */
  get content(): Box {
    if (!this._content) {
      this._content = this.hold(new Content());
      this._content.on('resize', this, this.fitBars);
    }
    return this._content;
  }

  /**
   * Picture of the vertical handle. If set, even to "", the area scrolls vertically, which is the
   * default.
   */
  get vScrollBarSkin(): string | undefined {
    return this._vScrollBarSkin;
  }
  set vScrollBarSkin(value: string | undefined) {
    this._vScrollBarSkin = value;
    this.refreshBars();
  }

  /** The same horizontally. If only this one is set, the area doesn't scroll vertically. */
  get hScrollBarSkin(): string | undefined {
    return this._hScrollBarSkin;
  }
  set hScrollBarSkin(value: string | undefined) {
    this._hScrollBarSkin = value;
    this.refreshBars();
    // The content's width is no longer limited to that of the area.
    this.sizeChanged();
  }

  /** Whether the content can be pulled beyond its ends. */
  get elasticEnabled(): boolean {
    return this._elasticEnabled;
  }
  set elasticEnabled(value: boolean) {
    this._elasticEnabled = value;
    this.refreshBars();
  }

  /** Height at the lower edge that is kept free for an arrow while there is more below. */
  get foot(): number {
    return this._foot;
  }
  set foot(value: number) {
    if (value === this._foot) return;
    this._foot = value;
    this.cut();
  }

  get scrollsAcross(): boolean {
    return this._hScrollBarSkin !== undefined;
  }
  get scrollsDown(): boolean {
    return this._vScrollBarSkin !== undefined || !this.scrollsAcross;
  }

  get vScrollBar(): ScrollBar {
    this.vertical ??= this.makeBar(true);
    return this.vertical;
  }
  get hScrollBar(): ScrollBar {
    this.horizontal ??= this.makeBar(false);
    return this.horizontal;
  }

  /** The scroll bar of the main direction. */
  get scrollBar(): ScrollBar {
    return this.scrollsDown ? this.vScrollBar : this.hScrollBar;
  }

  /** Called by the scroll bars when their value or range has changed. */
  scrolled() {
    const x = this.horizontal?.value ?? 0;
    const y = this.vertical?.value ?? 0;
    this.content.pos(-Math.round(x), -Math.round(y));
    if (this.below !== this.shownBelow) this.cut();
  }

  /** Remaining content below, up to the height of the fade-out. */
  private get below(): number {
    const { vertical, horizontal } = this;
    if (!this.fades || !vertical?.max || horizontal?.max) return 0;
    return Math.min(FADE, Math.max(0, vertical.max - vertical.value));
  }

  override pointed(event: PointerEventName, input: PointerInput) {
    if (event === 'press') this.offerBars(input);
    else if (event === 'wheel') this.turnBars(input);
  }

  override get hasArea(): boolean {
    return super.hasArea || this.overflows;
  }

  protected override sizeChanged() {
    super.sizeChanged();
    this.fitBars();
  }

  /** Adds a child to the area itself, which doesn't scroll. */
  protected hold<T extends Node>(part: T): T {
    return super.addChildAt(part, Number.POSITIVE_INFINITY);
  }

  /** Updates the scroll ranges. */
  protected fitBars() {
    const { content } = this;
    const across = this.scrollsAcross ? content.width - this.width : 0;
    const down = this.scrollsDown ? content.height - this.height : 0;
    if (this.horizontal || across > 0) this.hScrollBar.max = across;
    if (this.vertical || down > 0) this.vScrollBar.max = down;
    this.cut();
    this.horizontal?.placeKnob();
    this.vertical?.placeKnob();
  }

  /** Clips the content only if it doesn't fit. */
  private cut() {
    this.shownBelow = this.below;
    this.clip = this.overflows ? this.window : undefined;
  }

  /**
   * Margin in which overflowing content remains visible, on the sides to which the area doesn't
   * scroll.
   */
  protected get rim(): number {
    return 0;
  }
  private get window(): Frame {
    const x = this.horizontal?.max ? 0 : -this.rim;
    const y = this.vertical?.max ? 0 : -this.rim;
    const free = Math.min(this._foot, this.shownBelow);
    const fade = Math.min(this.height / PARTS, this.shownBelow);
    return { x, y, width: this.width - 2 * x, height: this.height - 2 * y - free, fade };
  }

  private get overflows(): boolean {
    return !!this.vertical?.max || !!this.horizontal?.max;
  }

  private get bars(): ScrollBar[] {
    return [this.vertical, this.horizontal].filter((bar) => bar !== undefined);
  }

  private makeBar(isVertical: boolean): ScrollBar {
    const bar = this.hold(new ScrollBar(this, isVertical));
    bar.zOrder = 1;
    bar.elastic = this._elasticEnabled;
    bar.skin = (isVertical ? this._vScrollBarSkin : this._hScrollBarSkin) ?? '';
    return bar;
  }

  private refreshBars() {
    for (const bar of this.bars) {
      bar.elastic = this._elasticEnabled;
      bar.skin = (bar.isVertical ? this._vScrollBarSkin : this._hScrollBarSkin) ?? '';
    }
  }

  private offerBars(input: PointerInput) {
    for (const bar of this.bars) {
      if (bar.catch()) input.dropClick();
      input.offer(bar);
    }
  }

  private turnBars(input: PointerInput) {
    const isAcrossOnly = !this.vertical?.max;
    const turnedDown = this.vertical?.turn(input.wheelY);
    const turnedAcross = this.horizontal?.turn(input.wheelX || (isAcrossOnly ? input.wheelY : 0));
    if (turnedDown || turnedAcross) input.stop();
  }
}
