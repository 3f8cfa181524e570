/**
 * Parser for rich text: `<span style='color:#ff0000;font-size:24px'>`, `<a href='target'>`,
 * `<br/>`, `<img src='ui/star.png'></img>` and entities. Other tags are shown as text.
 */

import { graphemesOf } from './graphemes';

/** Text or a picture, with the styles of all surrounding tags; inner ones take precedence. */
export interface Piece {
  /** "\n" for a line break, empty for a picture. */
  text: string;
  picture?: string;
  color?: string;
  fontSize?: number;
  /** Argument of the "link" event when tapped. */
  link?: string;
}

type Look = Omit<Piece, 'text' | 'picture'>;

const tag = /<(\/?)(span|a|img|br)(?:\s+(style|href|src)=(?:'([^'<>]*)'|"([^"<>]*)"))?\s*\/?>/g;

export function parseMarkup(markup: string): Piece[] {
  const reader = new Reader();
  let from = 0;
  for (const found of markup.matchAll(tag)) {
    const [source, slash, name, attribute, single, double] = found;
    reader.addText(markup.slice(from, found.index));
    const value = decode(single ?? double ?? '');
    const isKnown = slash ? reader.end(name) : reader.begin(name, attribute, value);
    if (!isKnown) reader.addText(source);
    from = found.index + source.length;
  }
  reader.addText(markup.slice(from));
  return reader.pieces;
}

class Reader {
  readonly pieces: Piece[] = [];
  /** Open tags, innermost last, with the accumulated style of their contents. */
  private readonly open: { name: string; look: Look }[] = [];

  addText(source: string) {
    if (source) this.pieces.push({ text: decode(source), ...this.look });
  }

  /** Returns false if the tag doesn't support the attribute. */
  begin(name: string, attribute: string | undefined, value: string): boolean {
    switch (`${name} ${attribute ?? ''}`) {
      case 'span ':
      case 'span style':
        this.open.push({ name, look: { ...this.look, ...lookOf(value) } });
        return true;
      case 'a href':
        this.open.push({ name, look: { ...this.look, link: value } });
        return true;
      case 'img src':
        this.open.push({ name, look: this.look });
        if (isResource(value)) this.pieces.push({ text: '', picture: value, ...this.look });
        return true;
      case 'br ':
        this.pieces.push({ text: '\n', ...this.look });
        return true;
      default:
        return false;
    }
  }

  /** Returns false if no such tag is open. */
  end(name: string): boolean {
    const index = this.open.findLastIndex((one) => one.name === name);
    if (index >= 0) this.open.length = index;
    return index >= 0;
  }

  private get look(): Look {
    return this.open.at(-1)?.look ?? {};
  }
}

function lookOf(style: string): Look {
  const look: Look = {};
  const color = /(?:^|;)\s*color\s*:\s*(#(?:[0-9a-f]{3}){1,2})\s*(?:;|$)/i.exec(style)?.[1];
  const fontSize = /(?:^|;)\s*font-size\s*:\s*([\d.]+)px\s*(?:;|$)/.exec(style)?.[1];
  if (color) look.color = color;
  if (fontSize) look.fontSize = Number(fontSize);
  return look;
}

/** Texts can come from other players, so only our own files below the resource root are allowed. */
function isResource(path: string): boolean {
  return /^[\w\u4e00-\u9fff+$-][\w\u4e00-\u9fff+$./-]*$/.test(path) && !/\/\/|\.\./.test(path);
}

const entities: Record<string, string> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: '\u00a0',
};

function decode(source: string): string {
  return source.replace(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (entity, decimal, hex, name) => {
    if (name) return entities[name] ?? entity;
    const code = decimal ? Number(decimal) : Number.parseInt(hex, 16);
    return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : entity;
  });
}

/** Escapes text written by players, so that it is displayed unchanged within markup. */
export function escapeMarkup(text: string): string {
  return text.replace(/[&<>'"{}|]/g, (character) => `&#${character.charCodeAt(0)};`);
}

/**
 * Returns the markup of the first `count` characters with their styles; line breaks don't count.
 */
export function cutMarkup(markup: string, count: number): string {
  let left = count;
  let cut = '';
  for (const piece of parseMarkup(markup)) {
    if (left <= 0) break;
    let text = '';
    for (const character of graphemesOf(piece.text)) {
      if (character !== '\n' && left-- <= 0) break;
      text += character;
    }
    if (piece.picture) left--;
    cut += write({ ...piece, text });
  }
  return cut;
}

function write({ text, picture, color, fontSize, link }: Piece): string {
  let markup = escapeMarkup(text).replaceAll('\n', '<br/>');
  if (picture) markup = `<img src='${picture}'></img>`;
  const style = [color && `color:${color}`, fontSize && `font-size:${fontSize}px`];
  if (color || fontSize)
    markup = `<span style='${style.filter(Boolean).join(';')}'>${markup}</span>`;
  return link === undefined ? markup : `<a href='${escapeMarkup(link)}'>${markup}</a>`;
}
