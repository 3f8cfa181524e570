/** Localized texts, markup of descriptions, number formatting, and lists in table cells. */

import { GetLB } from '#logic/tables/CmnTable';
import { game } from '#logic/tables/game';
import { CommonColor } from './CommonColor';
import { RichTextUtils } from './RichTextUtils';

const TEN_THOUSAND = 1e4;
const HUNDRED_MILLION = 1e8;
/** Levels above this one are called SVIP. */
const HIGHEST_VIP = 10;
/** Maximum length of an item's name below its icon, as measured by `getCnStrLength`. */
const NAME_ROOM = 14;

export class StrUtils {
  private static banned: string[] = [];

  // Texts of the string table

  /**
   * Returns a text of the table by its number, with parameters filled in:
   * `LT(100674, [name, level])`. Other texts are returned as they are, for lists that have both.
   */
  static LT(text: number | string, parameters?: readonly unknown[]): string {
    const content = typeof text === 'string' ? text : GetLB('String_cp').getDetail(text)?.content;
    if (content === undefined) return game.isDebug() ? `string_cp 内容缺失${text}` : '';
    return parameters ? StrUtils.StrReplaceByParm(content, parameters) : content;
  }

  /** Replaces "&0&", "&1&" and so on with the parameters. */
  static StrReplaceByParm(text: string, parameters: readonly unknown[]): string {
    return text.replace(/&(\d+)&/g, (marker, index) => String(parameters[index] ?? marker));
  }

  /** Caption of a reward's button. */
  static rwdGetStr(isTaken: boolean): string {
    return StrUtils.LT(isTaken ? 100254 : 100255);
  }

  // Numbers

  /**
   * Formats an amount briefly: 123456 is "12万", 123456789 "1.2亿". `decimals` sets a fixed number
   * of decimals.
   */
  static ShowCoinStr(value: number, decimals = 0): string {
    const units = wordsOf(200513);
    return units.length ? shorten(value, decimals, units[3]!, units[4]!) : '';
  }

  /** Formats power briefly, with one decimal so that similar players can be distinguished. */
  static ToPower(value: number): string {
    return StrUtils.ShowCoinStr(value, 1);
  }

  /** Format for the resource bar at the top of the screen. */
  static ShowCoinStr1(value: number): string {
    return StrUtils.ShowCoinStr(value);
  }

  /** Formats a currency amount, abbreviated from ten thousand on. */
  static getCurrencyStr(value: number): string {
    if (value >= HUNDRED_MILLION) return StrUtils.LT(101791, [hundredMillions(value)]);
    if (value >= TEN_THOUSAND) return StrUtils.LT(101790, [Math.floor(value / TEN_THOUSAND)]);
    return String(value);
  }

  /** Formats a small number in Chinese: 12 is "十二". From 100 on in digits. */
  static ToChinaNum(number: number): string {
    const words = wordsOf(200512);
    if (number >= 100 || !words.length) return String(number);
    if (number <= 10) return words[number]!;
    const tens = Math.floor(number / 10);
    const ones = number % 10;
    return (tens > 1 ? words[tens] : '') + words[10]! + (ones ? words[ones] : '');
  }

  static ToLev(level: number): string {
    return level + StrUtils.LT(101841);
  }
  static ToGrade(grade: number): string {
    return StrUtils.LT(100410, [grade]);
  }
  static ToXing(stars: number): string {
    return StrUtils.LT(100431, [stars]);
  }
  static GetShopVip(level: number): string {
    return level > HIGHEST_VIP ? `SVIP${level - HIGHEST_VIP}` : `VIP${level}`;
  }

  // Lists in table cells

  /** Parses "1001_5" to [1001, 5]. */
  static GetNumArr(text: string, separator = '_'): number[] {
    return text ? text.split(separator).map((part) => parseInt(part, 10)) : [];
  }

  /** Parses "1001_5|2003_1" to [[1001, 5], [2003, 1]], and "0" to an empty list. */
  static GetNumArrParm2(text: string, outer = '|', inner = '_'): number[][] {
    if (StrUtils.isEmpty(text)) return [];
    return text.split(outer).map((group) => StrUtils.GetNumArr(group, inner));
  }

  /** The same for pairs. */
  static GetNumPair(text: string, outer = '|'): [number, number][] {
    return StrUtils.GetNumArrParm2(text, outer) as [number, number][];
  }

  /** Parses groups into an object with their first number as key. */
  static GetNumObj2(text: string): Record<number, number[]> {
    return Object.fromEntries(StrUtils.GetNumArrParm2(text).map((group) => [group[0], group]));
  }

  // Descriptions: "plain text, {c:ffe59e s:24 a coloured one/nin two lines},
  // {i:ui/baseImg/icon1.png}"

  /**
   * Converts a description to markup for HTML labels. Existing runs and links are kept. Names and
   * other texts of players must be escaped before.
   */
  static FmtHtm(text: string, colour: string = CommonColor.CC_Brown_L1, size = 22): string {
    let depth = 0;
    const pieces = text.split(/(<\/?(?:span|a|br|img)\b[^<>]*>)/);
    const converted = pieces.map((piece, i) => {
      const isTag = i % 2 === 1;
      // Inside an existing run, only segments override its style.
      if (!isTag) return depth ? segments(piece) : segments(piece, colour, size);
      if (/^<(?:span|a)\b/.test(piece)) depth++;
      if (/^<\/(?:span|a)\b/.test(piece)) depth--;
      return piece;
    });
    return converted.join('');
  }

  /** Like `FmtHtm`, but text outside runs and segments keeps the style of the label. */
  static FmtHtm2(text: string): string {
    return StrUtils.FmtHtm(`<span>${text}</span>`);
  }

  /** Converts a single segment; colour and size are defaults. */
  static FmtHtmDetail(
    segment: string,
    colour: string = CommonColor.CC_Brown_L1,
    size = 22,
  ): string {
    return detail(segment, colour, size);
  }

  // Names, paths and typed texts

  /** Tables use "0" for empty. */
  static isEmpty(value: unknown): boolean {
    return !value || value === '0';
  }
  static CheckResID(id: unknown): boolean {
    return !StrUtils.isEmpty(id);
  }

  /** Returns the part after the first ".", or the whole text without one. */
  static CutDot(text: string): string {
    return text.slice(text.indexOf('.') + 1);
  }

  /** Returns the text length, with non-Latin characters counted as `wide`. */
  static getCnStrLength(text: string, wide = 2): number {
    let length = 0;
    for (const char of text) length += char.charCodeAt(0) <= 127 ? 1 : wide;
    return length;
  }

  /** Removes the server number from a name: "s12 Ann" becomes "Ann". */
  static leaveChangeName(name: string): string {
    return name.replace(/s\d+\s*/g, '');
  }

  /** Truncates names that are too long for a cell, with an ellipsis. */
  static GetWithDots(name: string): string {
    if (StrUtils.getCnStrLength(name) <= NAME_ROOM) return name;
    const cut = [...name];
    while (StrUtils.getCnStrLength(cut.join('')) > NAME_ROOM - 2) cut.pop();
    return `${cut.join('')}...`;
  }

  static IsPathYSPng(path: string | undefined): boolean {
    return !!path?.endsWith('.ktx');
  }
  /** Path of the compressed texture of a picture. */
  static GetYaSuoPath(path: string): string {
    return path.replace(/\.png$/, '.ktx');
  }

  /** Escapes typed text for sending and displaying. */
  static ModifyEscape(text: string): string {
    return RichTextUtils.literal(text);
  }

  /** Sets the banned words, one per line. */
  static setBanned(words: string) {
    StrUtils.banned = words
      .toLowerCase()
      .split(/\s*\n\s*/)
      .filter(Boolean);
  }
  static StrBanned(text: string): boolean {
    const lower = text.toLowerCase();
    return StrUtils.banned.some((word) => lower.includes(word));
  }
}

export const { LT } = StrUtils;

/** The power that a fight asks for. */
export const recommendedPower = (power: number) => `推荐战力 ${StrUtils.ToPower(power)}`;

/** Returns a text that contains a list of words; empty before the tables are loaded. */
function wordsOf(id: number): string[] {
  return GetLB('String_cp').find(id)?.content.split('|') ?? [];
}

function shorten(value: number, decimals: number, tenThousand: string, hundredMillion: string) {
  if (value >= HUNDRED_MILLION) {
    const count = decimals ? (value / HUNDRED_MILLION).toFixed(decimals) : hundredMillions(value);
    return count + hundredMillion;
  }
  // Amounts are abbreviated only from a hundred thousand on.
  if (value < 10 * TEN_THOUSAND) return String(value);
  const count = value / TEN_THOUSAND;
  return (decimals ? count.toFixed(decimals) : Math.floor(count)) + tenThousand;
}

/** Truncated to one decimal, not rounded: 199,999,999 is 1.9. */
function hundredMillions(value: number): number {
  return Math.floor(value / (HUNDRED_MILLION / 10)) / 10;
}

/** Converts segments in braces and the plain text between them. */
function segments(text: string, colour?: string, size?: number): string {
  const pieces = text.split(/(\{[^{}]*\})/);
  return pieces.map((piece, i) => (i % 2 ? detail : lines)(piece, colour, size)).join('');
}

function detail(segment: string, colour?: string, size?: number): string {
  const inner = segment.replace('{', '').replace('}', '');
  const attributes = /^(?:(?:c:[\da-f]{6}|s:\d+) )*/i.exec(inner)![0];
  const content = inner.slice(attributes.length);
  const path = content.startsWith('i:') ? content.slice(2) : '';
  if (RichTextUtils.isResource(path)) return RichTextUtils.img(path);
  const ownColour = /c:(\w+)/.exec(attributes)?.[1];
  const ownSize = /s:(\d+)/.exec(attributes)?.[1];
  return lines(content, ownColour ? `#${ownColour}` : colour, ownSize ? Number(ownSize) : size);
}

/** Each line becomes a separate run. */
function lines(text: string, colour?: string, size?: number): string {
  const runs = text.split('/n').map((line) => line && RichTextUtils.span(line, colour, size));
  return runs.join('<br/>');
}
