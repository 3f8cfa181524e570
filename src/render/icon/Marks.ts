/** Small pictures and texts on a cell, created when first needed. */

import { LazyImage } from '#customUI/LazyImage';
import { Label, type Node, type Point } from '#engine';
import { CommonColor } from '#utils/CommonColor';

interface Place extends Point {
  /** Relative to the file's size. */
  scale?: number;
  /** Alternative position if the first one is taken or too large. */
  other?: Place;
  /** Hidden on small cells. */
  isFine?: boolean;
}

/** Positions of pictures on a cell of 124 x 120 px. */
const pictures = {
  camp: { x: 0, y: 32, scale: 0.6 },
  gradeBack: { x: 3, y: 5, isFine: true },
  grade: { x: 1, y: -2, scale: 0.45, isFine: true },
  rare: { x: 86, y: 28, isFine: true },
  patch: { x: 84, y: 1 },
  fashionPatch: { x: 89, y: 7 },
  used: { x: 7, y: 3, isFine: true, other: { x: 5, y: 62, scale: 0.8 } },
  gemBack: { x: -2, y: -2, other: { x: -1, y: -1, scale: 0.78 } },
  gem: { x: 2, y: 2, scale: 0.36, other: { x: 3, y: 3, scale: 0.26 } },
} satisfies Record<string, Place>;

/** Alignment of texts, and their distance from the edges in px. */
const texts = {
  count: { align: 'right', valign: 'bottom', x: 10, y: 6 },
  // Not in the upper corner, which belongs to the red dot.
  level: { align: 'right', valign: 'bottom', x: 10, y: 6 },
  gemLevel: { align: 'right', valign: 'top', x: 8, y: 10 },
  gemExpand: { align: 'left', valign: 'bottom', x: 8, y: 6, isFine: true },
  sign: { align: 'center', valign: 'middle', x: 0, y: 4 },
} as const;

type PictureName = keyof typeof pictures;
type TextName = keyof typeof texts;

/** Cells below this scale count as small. */
const SMALL = 0.5;
const TEXT_SIZE = 24;
/** Smallest readable font size. */
const MIN_TEXT_SIZE = 22;
const STAR = 20;
/** An inscription's symbol uses a brush font. */
const WRITTEN = { font: 'brush', color: '#fff6dc' };
/** Space between the digits and the bottom of a line, in px. */
const BELOW_DIGITS = 10;

/** The cell and its scale relative to the design size. */
interface Cell extends Node {
  readonly zoom: number;
}

export class Marks {
  private readonly images = new Map<PictureName, LazyImage>();
  private readonly labels = new Map<TextName, Label>();
  private readonly stars: LazyImage[] = [];
  /** Half the width of the star row, and the height of its top edge above the bottom. */
  private starsHalfWidth = 0;
  private starTop = 0;
  /** Texts with a custom position. */
  private readonly moved = new Map<TextName, Point>();

  constructor(private readonly cell: Cell) {}

  get isSmall(): boolean {
    return this.cell.zoom < SMALL;
  }

  /** Shows a picture, or hides the mark without one. */
  picture(name: PictureName, skin: string | undefined, isElsewhere = false) {
    const place: Place = pictures[name];
    const isShown = !!skin && !(place.isFine && this.isSmall);
    const image = this.images.get(name) ?? (isShown && this.cell.addChild(new LazyImage()));
    if (!image) return;
    this.images.set(name, image);
    image.visible = isShown;
    if (!isShown) return;
    const { zoom } = this.cell;
    const { x, y, scale = 1 } = (isElsewhere && place.other) || place;
    image.skin = skin;
    image.pos(x * zoom, y * zoom).scale(scale * zoom);
  }

  /** Shows a text in its corner. Texts at the bottom move up if they would cover the stars. */
  text(name: TextName, text: string, size = TEXT_SIZE) {
    const place = texts[name];
    const shown = 'isFine' in place && this.isSmall ? '' : text;
    if (!shown && !this.labels.has(name)) return;
    const label = this.label(name);
    const { width, height, zoom } = this.cell;
    const x = place.x * zoom;
    const y = place.y * zoom;
    const { x: left, y: top } = this.moved.get(name) ?? { x, y };
    label.pos(left, top);
    // Setting the size first saves measuring the text.
    label.size(width - 2 * x, height - 2 * y);
    label.fontSize = Math.max(MIN_TEXT_SIZE, Math.round(size * zoom));
    label.text = shown;
    if (!this.starsHalfWidth || place.valign !== 'bottom') return;
    const isOnStars = label.textWidth + x > width / 2 - this.starsHalfWidth;
    if (isOnStars) label.height -= this.starTop;
  }

  /** Places a text outside its corner. */
  move(name: TextName, position: Point) {
    this.moved.set(name, position);
    this.label(name).align = 'left';
    this.label(name).pos(position.x, position.y);
  }

  private label(name: TextName): Label {
    const label = this.labels.get(name) ?? this.cell.addChild(makeLabel(name));
    this.labels.set(name, label);
    return label;
  }

  /** Shows a centred row of stars; `bottom` is the distance from the lower edge in px. */
  row(parent: Node, count: number, skin: string, bottom: number) {
    while (this.stars.length < count) this.stars.push(parent.addChild(new LazyImage()));
    const { width, height, zoom } = this.cell;
    const side = STAR * zoom;
    this.starsHalfWidth = (count * side) / 2;
    this.starTop = count && bottom * zoom + side - BELOW_DIGITS * zoom;
    this.stars.forEach((star, i) => {
      star.visible = i < count;
      if (!star.visible) return;
      star.skin = skin;
      star.size(side, side);
      star.pos((width - count * side) / 2 + i * side, height - bottom * zoom - side);
    });
  }
}

function makeLabel(name: TextName): Label {
  const { align, valign } = texts[name];
  const label = new Label();
  label.align = align;
  label.valign = valign;
  if (name === 'sign') return Object.assign(label, WRITTEN);
  label.stroke = 4;
  label.strokeColor = CommonColor.STROKE_HEI;
  label.color = CommonColor.CC_CNum_OK;
  return label;
}
