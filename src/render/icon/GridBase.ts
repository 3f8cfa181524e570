/** The cell of an icon: a record's picture, and what a tap on it does. */

import { LazyImage } from '#customUI/LazyImage';
import { Box, type Handler, Node, type PointerEventName, type PointerInput } from '#engine';
import { resPath } from '#logic/loader/resTypes';
import type { IconRecord } from './record';

/** The size for which cells are drawn, and that of their pictures; in others all is scaled. */
const WIDTH = 124;
const HEIGHT = 120;
const PICTURE = 110;

export class GridBase extends Box {
  // How a picture fills the cell: as large as it is, or scaled.
  static readonly FT_COPY_PIX = 'copyPix';
  static readonly FT_ORIG = 'orig';
  static readonly FT_SCALE = 'scale';

  /** What lies lowest in the cell: frame, picture, stars. */
  protected readonly _staticRoot = new Node();
  protected readonly _model = new LazyImage();
  private _callBack: Handler | undefined;
  private _isLocked = false;
  private _available = true;
  private _fillType: string = GridBase.FT_SCALE;

  constructor(
    private _info?: IconRecord,
    private _gridWidth = 106,
    private _gridHeight = 106,
    /** A picture to show in place of the record's. */
    protected readonly _aptIconId = '',
  ) {
    super();
  }

  created() {
    // A scene has given its cells a size by now.
    if (this.hasSetWidth) this._gridWidth = this.width;
    if (this.hasSetHeight) this._gridHeight = this.height;
    this.size(this._gridWidth, this._gridHeight);
    this._model.anchorX = 0.5;
    this._model.anchorY = 0.5;
    this._staticRoot.name = 'staticRoot';
    this._staticRoot.mouseThrough = true;
    this._staticRoot.addChild(this._model);
    this.addChild(this._staticRoot);
    this.infoUpdate();
  }

  get gridWidth(): number {
    return this._gridWidth;
  }
  get gridHeight(): number {
    return this._gridHeight;
  }

  /** What the cell shows; a list gives it as data. */
  get info(): IconRecord | undefined {
    return this._info;
  }
  set info(info: IconRecord | undefined) {
    this._info = info;
    this.infoUpdate();
  }
  protected override showData(data: IconRecord | undefined) {
    this.info = data;
  }

  /** Draws the record again, after it was changed. */
  infoUpdate() {
    this.checkUpdateIcon();
  }

  // ---- the picture -----------------------------------------------------------------------------

  get model(): LazyImage {
    return this._model;
  }

  get fillType(): string {
    return this._fillType;
  }
  set fillType(type: string) {
    this._fillType = type;
    this.infoUpdate();
  }

  protected checkUpdateIcon() {
    const { templateInfo, resID = '' } = this._info ?? {};
    this.showIcon(templateInfo ? `${this._aptIconId || templateInfo.icon}.png` : resID);
  }

  /** Shows a picture in the middle of the cell, as large as the frame's inside. */
  protected showIcon(file: string, scale = 1) {
    const { _model: model, zoom } = this;
    const side = this._fillType === GridBase.FT_SCALE ? PICTURE * zoom * scale : Number.NaN;
    model.size(side, side);
    model.pos(this.width / 2, this.height / 2);
    model.skin = file && resPath('icon', file);
  }

  protected override sizeChanged() {
    super.sizeChanged();
    this._staticRoot.size(this.width, this.height);
  }

  /** How large the cell is, beside the size for which all is drawn. */
  get zoom(): number {
    return Math.min(this.width / WIDTH, this.height / HEIGHT);
  }

  // ---- states ----------------------------------------------------------------------------------

  get isLocked(): boolean {
    return this._isLocked;
  }
  set isLocked(locked: boolean) {
    if (locked === this._isLocked) return;
    this._isLocked = locked;
    this.refreshFilters();
  }

  /** False for an item that can't be used any more. */
  get available(): boolean {
    return this._available;
  }
  set available(available: boolean) {
    if (available === this._available) return;
    this._available = available;
    this.refreshFilters();
  }

  private refreshFilters() {
    this.gray = this._isLocked || !this._available;
  }

  // ---- the pointer -----------------------------------------------------------------------------

  /** False leaves the pointer to what lies behind, such as the list's cell in which this one sits. */
  set canOperate(can: boolean) {
    this.mouseEnabled = can;
  }

  /** Says what a tap does in place of what the cell does by itself; nothing takes that back. */
  setClickFunciton(handler?: Handler) {
    this._callBack = handler;
  }

  override pointed(event: PointerEventName, input: PointerInput) {
    if (event === 'doubleClick') this.doubleClickHandler(input);
    else if (event !== 'click') return;
    else if (this._callBack) this._callBack.run(input);
    else this.clickHandler(input);
  }

  // What subclasses fill in
  protected clickHandler(_input: PointerInput) {}
  protected doubleClickHandler(_input: PointerInput) {}
}
