/**
 * Builds rich text for HTML labels: coloured runs, links and pictures. Runs are concatenated, with
 * "<br/>" for a new line:
 *
 *   cStr(hero.name, CommonColor.CC_Hong) + cStr('x3', CommonColor.CC_Bai, 20)
 */

/**
 * Characters with a special meaning for labels or in the markup of descriptions; existing entities
 * are kept.
 */
const SPECIAL = /[<>'"{}|]|&(?!#?\w+;)|\/(?=n)/g;
/** A raw colon in a link's target would make "c:" and "s:" look like colour and size. */
const SPECIAL_IN_TARGET = /[<>'"{}|&:]/g;
/** Paths of the game's own files: neither URLs nor paths outside the resource folders. */
const RESOURCE = /^(?!\/)(?!.*(?:\.\.|\/\/))[^\s:\\<>'"{}&|]+$/;

const names: Record<string, string> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: ' ',
};
/** At most seven digits, so that a text can't be much longer than what it shows. */
const ENTITY = /&(?:#(\d{1,7})|(amp|lt|gt|quot|apos|nbsp));/g;

const entity = (char: string) => `&#${char.charCodeAt(0)};`;

export class RichTextUtils {
  /** Returns the text in a colour and optional size in pixels. Markup in it is escaped. */
  static cStr(text: string | number, colour: string, size?: number): string {
    return RichTextUtils.span(RichTextUtils.escape(text), colour, size);
  }

  /**
   * Returns a link. Tapping it makes the label emit "link" with the target, such as "1?" and a
   * player's id. With a colour, `text` is plain text, without one it is markup.
   */
  static linkStr(text: string, target: string, colour?: string): string {
    const runs = colour ? RichTextUtils.cStr(text, colour) : text;
    return `<a href='${target.replace(SPECIAL_IN_TARGET, entity)}'>${runs}</a>`;
  }

  /**
   * Returns an inline picture, or an empty string if the path isn't one of the game's own files.
   */
  static img(path: string): string {
    return RichTextUtils.isResource(path) ? `<img src='${path}'></img>` : '';
  }

  /** Escapes text written by players. Escaping twice has no further effect. */
  static escape(text: string | number): string {
    return String(text).replace(SPECIAL, entity);
  }

  /** Escapes typed text literally, including its entities: "&lt;" stays "&lt;". */
  static literal(text: string): string {
    return RichTextUtils.escape(text.replaceAll('&', '&amp;'));
  }

  /** Decodes one level of entities, as in texts typed by players. */
  static unescape(text: string): string {
    return text.replace(ENTITY, (_, code, name) =>
      code ? String.fromCodePoint(Math.min(Number(code), 0x10ffff)) : names[name]!,
    );
  }

  /** Like `escape`, but also preserves spaces that a label would collapse. */
  static translateEscapeCode(text: string): string {
    return RichTextUtils.escape(text).replaceAll(' ', '&nbsp;');
  }

  /** Applies colour and size to markup; by default it inherits them. */
  static span(markup: string, colour?: string, size?: number): string {
    const style = [colour && `color:${colour}`, size && `font-size:${size}px`].filter(Boolean);
    return style.length ? `<span style='${style.join(';')}'>${markup}</span>` : markup;
  }

  static isResource(path: string): boolean {
    return RESOURCE.test(path);
  }
}

export const { cStr, linkStr } = RichTextUtils;
