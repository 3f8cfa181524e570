/** Texts that the player reads, the markup of descriptions, numbers in words, and lists in table cells. */

import { GetLB } from '#logic/tables/CmnTable';
import { game } from '#logic/tables/game';
import { CommonColor } from './CommonColor';
import { RichTextUtils } from './RichTextUtils';

const TEN_THOUSAND = 1e4;
const HUNDRED_MILLION = 1e8;
/** VIP levels above this one are called by the higher name. */
const HIGHEST_VIP = 10;
/** Room for an item's name below its icon, counted like `getCnStrLength`. */
const NAME_ROOM = 14;

export class StrUtils {
  private static banned: string[] = [];

  // Texts of the string table

  /** The text of a number, with its markers filled: `LT(100674, [name, level])`. */
  static LT(id: number, parameters?: readonly unknown[]): string {
    const content = GetLB('String_cp').getDetail(id)?.content;
    if (content === undefined) return game.isDebug() ? `string_cp 内容缺失${id}` : '';
    return parameters ? StrUtils.StrReplaceByParm(content, parameters) : content;
  }

  /** Puts the parameters in place of "&0&", "&1&" and so on. */
  static StrReplaceByParm(text: string, parameters: readonly unknown[]): string {
    return text.replace(/&(\d+)&/g, (marker, index) => String(parameters[index] ?? marker));
  }

  /** What the button of a reward says. */
  static rwdGetStr(isTaken: boolean): string {
    return StrUtils.LT(isTaken ? 100254 : 100255);
  }

  // Numbers

  /** An amount in short: 123456 is "12万", 123456789 "1.2亿". With decimals it has exactly so many. */
  static ShowCoinStr(value: number, decimals = 0): string {
    const units = wordsOf(200513);
    return units.length ? shorten(value, decimals, units[3]!, units[4]!) : '';
  }

  /** A power in short, wherever one is shown: with a decimal, so that neighbours can be told apart. */
  static ToPower(value: number): string {
    return StrUtils.ShowCoinStr(value, 1);
  }

  /** What the strip above the screens says of an amount. */
  static ShowCoinStr1(value: number): string {
    return StrUtils.ShowCoinStr(value);
  }

  /** An amount of currency, in short from ten thousand on. */
  static getCurrencyStr(value: number): string {
    if (value >= HUNDRED_MILLION) return StrUtils.LT(101791, [hundredMillions(value)]);
    if (value >= TEN_THOUSAND) return StrUtils.LT(101790, [Math.floor(value / TEN_THOUSAND)]);
    return String(value);
  }

  /** A small number in words, 12 as "十二"; from a hundred on in digits. */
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

  /** "1001_5" as [1001, 5]. */
  static GetNumArr(text: string, separator = '_'): number[] {
    return text ? text.split(separator).map((part) => parseInt(part, 10)) : [];
  }

  /** "1001_5|2003_1" as [[1001, 5], [2003, 1]]; nothing in it for "0". */
  static GetNumArrParm2(text: string, outer = '|', inner = '_'): number[][] {
    if (StrUtils.isEmpty(text)) return [];
    return text.split(outer).map((group) => StrUtils.GetNumArr(group, inner));
  }

  /** The same for groups of two. */
  static GetNumPair(text: string, outer = '|'): [number, number][] {
    return StrUtils.GetNumArrParm2(text, outer) as [number, number][];
  }

  /** The groups by their first number. */
  static GetNumObj2(text: string): Record<number, number[]> {
    return Object.fromEntries(StrUtils.GetNumArrParm2(text).map((group) => [group[0], group]));
  }

  // Descriptions: "plain text, {c:ffe59e s:24 a coloured one/nin two lines}, {i:ui/baseImg/icon1.png}"

  /**
   * A description as markup for HTML labels. Ready runs and links in it stay as they are; names and
   * other texts of players must be escaped before they come here.
   */
  static FmtHtm(text: string, colour: string = CommonColor.CC_Brown_L1, size = 22): string {
    let depth = 0;
    const pieces = text.split(/(<\/?(?:span|a|br|img)\b[^<>]*>)/);
    const converted = pieces.map((piece, i) => {
      const isTag = i % 2 === 1;
      // Inside a ready run only the segments say otherwise than the run.
      if (!isTag) return depth ? segments(piece) : segments(piece, colour, size);
      if (/^<(?:span|a)\b/.test(piece)) depth++;
      if (/^<\/(?:span|a)\b/.test(piece)) depth--;
      return piece;
    });
    return converted.join('');
  }

  /** The same for texts that have their colours already: what stands outside of runs and segments keeps the label's. */
  static FmtHtm2(text: string): string {
    return StrUtils.FmtHtm(`<span>${text}</span>`);
  }

  /** Converts a single segment; colour and size are for one that names none. */
  static FmtHtmDetail(
    segment: string,
    colour: string = CommonColor.CC_Brown_L1,
    size = 22,
  ): string {
    return detail(segment, colour, size);
  }

  // Names, paths and typed texts

  /** Tables write "0" for nothing. */
  static isEmpty(value: unknown): boolean {
    return !value || value === '0';
  }
  static CheckResID(id: unknown): boolean {
    return !StrUtils.isEmpty(id);
  }

  /** What stands behind the first "."; the whole text without one. */
  static CutDot(text: string): string {
    return text.slice(text.indexOf('.') + 1);
  }

  /** A length in which characters beyond the Latin ones count for more. */
  static getCnStrLength(text: string, wide = 2): number {
    let length = 0;
    for (const char of text) length += char.charCodeAt(0) <= 127 ? 1 : wide;
    return length;
  }

  /** A name without the number of its server: "s12 Ann" is "Ann". */
  static leaveChangeName(name: string): string {
    return name.replace(/s\d+\s*/g, '');
  }

  /** A name that is too long for a cell, cut and ended with dots. */
  static GetWithDots(name: string): string {
    if (StrUtils.getCnStrLength(name) <= NAME_ROOM) return name;
    const cut = [...name];
    while (StrUtils.getCnStrLength(cut.join('')) > NAME_ROOM - 2) cut.pop();
    return `${cut.join('')}...`;
  }

  static IsPathYSPng(path: string | undefined): boolean {
    return !!path?.endsWith('.ktx');
  }
  /** The compressed texture that stands for a picture. */
  static GetYaSuoPath(path: string): string {
    return path.replace(/\.png$/, '.ktx');
  }

  /** A text that the player typed, safe to send and to show. */
  static ModifyEscape(text: string): string {
    return RichTextUtils.literal(text);
  }

  /** Takes the banned words, one on a line. */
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

/** The words that a text lists; none before the tables are there. */
function wordsOf(id: number): string[] {
  return GetLB('String_cp').find(id)?.content.split('|') ?? [];
}

function shorten(value: number, decimals: number, tenThousand: string, hundredMillion: string) {
  if (value >= HUNDRED_MILLION) {
    const count = decimals ? (value / HUNDRED_MILLION).toFixed(decimals) : hundredMillions(value);
    return count + hundredMillion;
  }
  // Up to here amounts stand in full, though they are above ten thousand.
  if (value < 10 * TEN_THOUSAND) return String(value);
  const count = value / TEN_THOUSAND;
  return (decimals ? count.toFixed(decimals) : Math.floor(count)) + tenThousand;
}

/** With one decimal, cut and not rounded: 199,999,999 is 1.9. */
function hundredMillions(value: number): number {
  return Math.floor(value / (HUNDRED_MILLION / 10)) / 10;
}

/** Segments in braces and the plain text between them. */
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

/** Every line is a run of its own. */
function lines(text: string, colour?: string, size?: number): string {
  const runs = text.split('/n').map((line) => line && RichTextUtils.span(line, colour, size));
  return runs.join('<br/>');
}
