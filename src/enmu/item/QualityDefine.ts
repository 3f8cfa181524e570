/** Qualities of items and heroes, with their colours, frames and backgrounds. */

import { textOf } from '../textOf';

export class QualityDefine {
  static readonly BG_None = -1;
  /** Green. */
  static readonly BG_Lv = 0;
  /** Blue. */
  static readonly BG_Lan = 1;
  /** Purple, despite its name. */
  static readonly BG_Cheng = 2;
  /** Orange. */
  static readonly BG_Ju = 3;
  /** Red. */
  static readonly BG_Hong = 4;
  /** All colours. */
  static readonly BG_Caise = 5;
  static readonly BG_shen = 6;
  static readonly ColorMax = 5;

  // Colours of names

  static GetColorByQua(quality: number): string {
    return pick(colours, quality);
  }
  /** Darker colours for light backgrounds. */
  static GetColorBigIn(quality: number): string {
    return pick(darkColours, quality);
  }
  /** Brighter colours for dark backgrounds. */
  static getQuaColor(quality: number): string {
    return pick(brightColours, quality);
  }
  /** Pale colours for small names on dark backgrounds. */
  static onInk(quality: number): string {
    return pick(paleColours, quality);
  }
  static GetQuaColorStr(quality: number): string {
    return textOf({ 0: 100725, 1: 100723, 2: 100727, 3: 100724, 4: 100726 }, quality);
  }

  // Pictures

  /** The frame of an icon. */
  static GetGridColorByQua(quality: number): string {
    return quality < QualityDefine.BG_None ? '' : pick(frames, quality);
  }
  /** The frame of an empty cell, which is the same. */
  static GetGridColorByIcon2(quality: number): string {
    return QualityDefine.GetGridColorByQua(quality);
  }
  static GetYuanIcon(quality: number): string {
    return pick(rings, quality);
  }
  /** The icon in the title of a tip. */
  static getTitleImgRes(quality: number): string {
    return pick(crests, quality);
  }
  static GetCardBG(quality: number): string {
    return pick(cards, quality);
  }
  static GetCardSmallBG(quality: number): string {
    return `tujian${pick(smallCards, quality)}`;
  }

  // By stars, which increase with quality

  static GetStarColorResByQua(quality: number): string {
    if (quality >= 3 && quality <= 5) return `icon${quality}.png`;
    return quality >= 11 ? 'icon5.png' : 'icon2.png';
  }
  static GetCardBgByStar(stars: number): string {
    const band = [4, 7, 10, 15, 20].findIndex((last) => stars <= last);
    return band < 0 || stars < -1 ? 'img_tipspz7.png' : `img_tipspz${band + 1}.png`;
  }
  /** The icon for a hero's stars, which changes every five. */
  static GetXingxingIconResName(stars: number): string {
    const band = Math.min(Math.max(Math.ceil(stars / 5) - 1, 0), 4);
    return `img_star${band || ''}_2.png`;
  }
}

// Starting with "none"; the last entry also applies to all higher values.

const colours = [
  '#a6a49f',
  '#6a9523',
  '#0d88d7',
  '#862bd2',
  '#d0620b',
  '#cb192b',
  '#3de3ae',
  '#f9cf03',
  '#a6a49f',
];
const darkColours = ['#646169', '#2d8858', '#376693', '#7845ab', '#fb7923', '#b93434'];
const brightColours = ['#f0ef41', '#7bc600', '#009cff', '#a647f6', '#fb7923', '#f83839', '#f0ef41'];
const paleColours = ['#ffffff', '#9af0a8', '#9ccfff', '#dcb4ff', '#ffc878', '#ff9c94'];
const frames = [1, 1, 2, 3, 4, 5, 6, 6, 5].map((n) => `icon${n}.png`);
const rings = ['', ...[1, 2, 3, 4, 5].map((n) => `rwicon${n}.png`)];
const crests = ['', ...[1, 2, 3, 4, 5, 7].map((n) => `img_tipspz${n}.png`)];
const cards = ['lvse', 'lvse', 'lanse', 'zise', 'chengse', 'hongse', 'caise'].map(
  (n) => `${n}.png`,
);
const smallCards = ['caise', 'lvse', 'lanse', 'zise', 'chengse', 'hongse', 'caise'].map(
  (n) => `${n}.png`,
);

function pick(list: readonly string[], quality: number): string {
  return list[Math.min(quality + 1, list.length - 1)] ?? list[0]!;
}
