/** The small pictures and texts on a cell. Each is made when it is first needed. */

import { LazyImage } from '#customUI/LazyImage';
import { Label, type Node, type Point } from '#engine';
import { CommonColor } from '#utils/CommonColor';

interface Place extends Point {
  /** Beside the size of the file. */
  scale?: number;
  /** A second place, for when the first one is taken or too large. */
  other?: Place;
  /** Small cells have no room for it. */
  isFine?: boolean;
}

/** Where pictures lie on a cell of 124 x 120. */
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

/** The corners in which texts stand, and how far from the edges. */
const texts = {
  count: { align: 'right', valign: 'bottom', x: 10, y: 6 },
  // The upper corner is that of the red dot.
  level: { align: 'right', valign: 'bottom', x: 10, y: 6 },
  gemLevel: { align: 'right', valign: 'top', x: 8, y: 10 },
  gemExpand: { align: 'left', valign: 'bottom', x: 8, y: 6, isFine: true },
  sign: { align: 'center', valign: 'middle', x: 0, y: 4 },
} as const;

type PictureName = keyof typeof pictures;
type TextName = keyof typeof texts;

/** Cells below this share of the full size are small. */
const SMALL = 0.5;
const TEXT_SIZE = 24;
/** Smaller texts can't be read. */
const LEAST_TEXT_SIZE = 22;
const STAR = 20;
/** A sign is written with a brush. */
const WRITTEN = { font: 'brush', color: '#fff6dc' };
/** What a line of text leaves free below its digits. */
const BELOW_DIGITS = 10;

/** The cell, and how large it is beside the one for which all is drawn. */
interface Cell extends Node {
  readonly zoom: number;
}

export class Marks {
  private readonly images = new Map<PictureName, LazyImage>();
  private readonly labels = new Map<TextName, Label>();
  private readonly stars: LazyImage[] = [];
  /** Half the width of the row of stars, and how high it reaches. */
  private starReach = 0;
  private starTop = 0;
  /** Where texts begin that were taken out of their corners. */
  private readonly moved = new Map<TextName, Point>();

  constructor(private readonly cell: Cell) {}

  get isSmall(): boolean {
    return this.cell.zoom < SMALL;
  }

  /** Shows a picture; without one the mark is hidden. */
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

  /** Shows a text in its corner; one below stands above the stars when it would cover them. */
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
    // With its size set first, a text needs no measuring.
    label.size(width - 2 * x, height - 2 * y);
    label.fontSize = Math.max(LEAST_TEXT_SIZE, Math.round(size * zoom));
    label.text = shown;
    if (!this.starReach || place.valign !== 'bottom') return;
    const isOnStars = label.textWidth + x > width / 2 - this.starReach;
    if (isOnStars) label.height -= this.starTop;
  }

  /** Lets a text begin elsewhere than in its corner. */
  move(name: TextName, at: Point) {
    this.moved.set(name, at);
    this.label(name).align = 'left';
    this.label(name).pos(at.x, at.y);
  }

  private label(name: TextName): Label {
    const label = this.labels.get(name) ?? this.cell.addChild(makeLabel(name));
    this.labels.set(name, label);
    return label;
  }

  /** A row of stars in the middle, so many pixels above the lower edge. */
  row(parent: Node, count: number, skin: string, bottom: number) {
    while (this.stars.length < count) this.stars.push(parent.addChild(new LazyImage()));
    const { width, height, zoom } = this.cell;
    const side = STAR * zoom;
    this.starReach = (count * side) / 2;
    this.starTop = count && bottom * zoom + side - BELOW_DIGITS * zoom;
    this.stars.forEach((star, at) => {
      star.visible = at < count;
      if (!star.visible) return;
      star.skin = skin;
      star.size(side, side);
      star.pos((width - count * side) / 2 + at * side, height - bottom * zoom - side);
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
