/**
 * Coloured runs, links and pictures for HTML labels. Runs are joined as texts, with "<br/>" for a new line:
 *
 *   cStr(hero.name, CommonColor.CC_Hong) + cStr('x3', CommonColor.CC_Bai, 20)
 */

/** What a label or the markup of descriptions would take for its own; entities stay what they are. */
const SPECIAL = /[<>'"{}|]|&(?!#?\w+;)|\/(?=n)/g;
/** With a raw colon, "c:" and "s:" in a link's target would pass for a colour and a size. */
const SPECIAL_IN_TARGET = /[<>'"{}|&:]/g;
/** A file of the game: never an address, nor a place above the game's folders. */
const RESOURCE = /^(?!\/)(?!.*(?:\.\.|\/\/))[^\s:\\<>'"{}&|]+$/;

const names: Record<string, string> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: ' ',
};
const ENTITY = /&(?:#(\d+)|(amp|lt|gt|quot|apos|nbsp));/g;

const entity = (char: string) => `&#${char.charCodeAt(0)};`;

export class RichTextUtils {
  /** The text in a colour and, when given, a size in pixels. It is shown as it stands, markup and all. */
  static cStr(text: string | number, colour: string, size?: number): string {
    return RichTextUtils.span(RichTextUtils.escape(text), colour, size);
  }

  /**
   * A link: a tap on it makes the label emit "link" with the target, such as "1?" and a player's id.
   * With a colour the text is plain; without one it is made of runs.
   */
  static linkStr(text: string, target: string, colour?: string): string {
    const runs = colour ? RichTextUtils.cStr(text, colour) : text;
    return `<a href='${target.replace(SPECIAL_IN_TARGET, entity)}'>${runs}</a>`;
  }

  /** A picture in the text; nothing when the path is not one of the game's own files. */
  static img(path: string): string {
    return RichTextUtils.isResource(path) ? `<img src='${path}'></img>` : '';
  }

  /** Makes a text that others wrote safe between runs. Doing it twice changes nothing. */
  static escape(text: string | number): string {
    return String(text).replace(SPECIAL, entity);
  }

  /** Makes a text that was typed safe, letter by letter: "&lt;" in it is no sign, either. */
  static literal(text: string): string {
    return RichTextUtils.escape(text.replaceAll('&', '&amp;'));
  }

  /** Takes one level of entities back, as they come with what players have typed. */
  static unescape(text: string): string {
    return text.replace(ENTITY, (_, code, name) =>
      code ? String.fromCodePoint(Math.min(Number(code), 0x10ffff)) : names[name]!,
    );
  }

  /** Like `escape`, and blanks stay even where a label drops them. */
  static translateEscapeCode(text: string): string {
    return RichTextUtils.escape(text).replaceAll(' ', '&nbsp;');
  }

  /** Ready markup in a colour and size; without them it takes those around it. */
  static span(markup: string, colour?: string, size?: number): string {
    const style = [colour && `color:${colour}`, size && `font-size:${size}px`].filter(Boolean);
    return style.length ? `<span style='${style.join(';')}'>${markup}</span>` : markup;
  }

  static isResource(path: string): boolean {
    return RESOURCE.test(path);
  }
}

export const { cStr, linkStr } = RichTextUtils;
