/** Rich text with several colours and sizes, inline pictures, and links. */

import { Image } from '../image/image';
import type { PointerEventName } from '../input/pointerEvents';
import type { PointerInput } from '../input/pointerInput';
import type { Run } from './lines';
import { type Piece, parseMarkup } from './markup';
import { TextNode } from './textNode';

declare module '../node/node' {
  interface NodeEvents {
    /** A link in a rich text was tapped. */
    link: [target: string];
  }
}

/**
 * Markup is parsed once into pieces, which `makeRuns` turns into runs for the layout, while
 * `moved` places the pictures afterwards. `pictures` holds one image for each piece that has a
 * picture, in the same order; both methods pair them by walking an iterator, so the two arrays
 * must be replaced together.
 */
export class HTMLDivElement extends TextNode {
  protected override _wordWrap = true;
  private _innerHTML = '';
  private pieces: Piece[] = [];
  private pictures: Image[] = [];

  /** The text with markup as described in `markup.ts`. */
  get innerHTML(): string {
    return this._innerHTML;
  }
  set innerHTML(value: string) {
    const markup = String(value ?? '');
    // Equal markup returns early, which keeps pictures that have already loaded. Null and
    // undefined count as empty text.
    if (markup === this._innerHTML) return;
    this._innerHTML = markup;
    this.pieces = parseMarkup(markup);
    for (const picture of this.pictures) picture.destroy();
    this.pictures = this.pieces.flatMap(({ picture }) => (picture ? new Image(picture) : []));
    for (const picture of this.pictures) this.addChild(picture);
    this.changed();
  }

  /** The plain texts between the tags. */
  get texts(): string[] {
    return this.pieces.map((piece) => piece.text).filter((text) => text && text !== '\n');
  }

  override pointed(event: PointerEventName, input: PointerInput) {
    if (event !== 'click') return;
    const point = this.globalToLocal({ x: input.stageX, y: input.stageY });
    // Right and bottom edges are exclusive, so a tap on the border of two adjoining characters
    // belongs to the second one.
    const hit = this.characters.find(
      ({ x, y, width, height }) =>
        point.x >= x && point.y >= y && point.x < x + width && point.y < y + height,
    );
    // Compared with undefined because an empty `href` is still a link.
    if (hit?.link === undefined) return;
    input.stop();
    this.emit('link', hit.link);
  }

  override get isPassive(): boolean {
    return super.isPassive && !this.has('link');
  }

  protected override makeRuns(): Run[] {
    const pictures = this.pictures.values();
    // Styles from the markup win over those of the node, which fill the gaps. Links are underlined
    // even if the node isn't.
    return this.pieces.map(({ text, picture, color, fontSize, link }) => ({
      text,
      link,
      picture: picture ? pictures.next().value : undefined,
      style: {
        ...this.style,
        color: color ?? this.color,
        fontSize: fontSize ?? this.fontSize,
        underline: this.underline || link !== undefined,
      },
    }));
  }

  /** A picture has loaded and changed its size. */
  protected override arrange() {
    // The picture's size affects line breaks and line heights, so the whole text has to be laid
    // out again.
    this.changed();
  }

  protected override moved() {
    super.moved();
    if (!this.pictures.length) return;
    const pictures = this.pictures.values();
    for (const [i, { text, x, y, height }] of this.characters.entries()) {
      // An empty text marks a picture, and the iterator advances just for those; skipping one
      // would shift all later pictures.
      const picture = text ? undefined : pictures.next().value;
      if (!picture) continue;
      picture.pos(x, y + (height - picture.height) / 2);
      picture.visible = i < this.shownCount;
    }
  }
}
