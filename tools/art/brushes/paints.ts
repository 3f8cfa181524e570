/** Materials of everything painted: places, goods, skills and people share them. */

/** Light, middle and deep tone of a surface. */
export type Paint = readonly [light: string, middle: string, deep: string];

/**
 * Each entry runs light, middle, deep, and `satisfies` checks that order's length while `as const`
 * keeps the keys and colours literal. Keep colours in six-digit form, since `mix` reads them by
 * position.
 */
export const paints = {
  gold: ['#fff2b8', '#efb84a', '#9a5a1c'],
  silver: ['#ffffff', '#c6d0e2', '#6a789e'],
  iron: ['#d3d8e4', '#8a95ae', '#434c68'],
  steel: ['#e8f4ff', '#94b6e0', '#3f5c98'],
  bronze: ['#ffd8ac', '#cc8850', '#74402a'],
  wood: ['#dba26c', '#a3663f', '#5a2d22'],
  leather: ['#d99a6a', '#96563a', '#4e271f'],
  paper: ['#fffbee', '#f5e6c0', '#c79a62'],
  white: ['#ffffff', '#f0eaf4', '#aba0c4'],
  bone: ['#ffffff', '#eadfc6', '#84708a'],
  ink: ['#7a70a4', '#453c70', '#1d1738'],
  red: ['#ff9878', '#d83c3c', '#7e1628'],
  orange: ['#ffe09c', '#f4983a', '#a04c18'],
  yellow: ['#fffad0', '#ffd84c', '#b87c1c'],
  green: ['#d8f6a8', '#68b84e', '#25683c'],
  moss: ['#9ac88a', '#4c8a62', '#1f4c48'],
  bamboo: ['#ecf6a8', '#9cc850', '#4c7c2e'],
  jade: ['#d2f8e8', '#5ec0ac', '#226c70'],
  cyan: ['#e6fdff', '#6cd2ea', '#2478a2'],
  blue: ['#bce2ff', '#4a92e6', '#234894'],
  navy: ['#6a7ab8', '#38447c', '#181c44'],
  purple: ['#ecd2ff', '#a066e2', '#4c268c'],
  violet: ['#f6dcff', '#c070e0', '#6a2890'],
  pink: ['#fff0f3', '#f9a6bc', '#c2567e'],
  earth: ['#c8a890', '#8a6858', '#4a3338'],
  stone: ['#b9bed2', '#7c82a0', '#434865'],
  /** Stone that lies in the dark. */
  shadowStone: ['#6e5090', '#4a3466', '#2a1a44'],
  skin: ['#fff3e4', '#ffdfc4', '#e3a083'],
  tan: ['#ffe0bc', '#e8b088', '#a86c50'],
  pale: ['#ffffff', '#eef2fb', '#aab8da'],
  hair: ['#8a5444', '#54302c', '#2a1420'],
  black: ['#6c6488', '#3a3454', '#171328'],
  grey: ['#f4f6fc', '#c4cad8', '#7c84a0'],
  blond: ['#fff4c8', '#f0cc78', '#b07c34'],
  cream: ['#fffdf4', '#ffeacb', '#d8a888'],
} as const satisfies Record<string, Paint>;

/**
 * Follows the keys above, so a paint added or renamed there changes this type too.
 */
export type Material = keyof typeof paints;

/**
 * Reads digit pairs after the `#`: '#efb84a' gives 239, 184, 74. A short form like '#fff' would
 * end in NaN, and alpha digits are dropped.
 */
const channels = (color: string) => [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));

/** A colour between two others. */
export const mix = (from: string, to: string, share: number) => {
  const end = channels(to);
  // A share of 0 keeps `from` and 1 gives `to`; halfway from '#efb84a' to '#1d1738' is 134, 104,
  // 65, or '#866841'. Shares outside 0 to 1 can leave the range 0 to 255, which two hex digits
  // can't hold.
  const mixed = channels(from).map((value, at) => Math.round(value + (end[at]! - value) * share));
  // Padding turns 10 into '0a'; without it the later channels would shift and the colour would be
  // misread.
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
};

/** A material as it looks from afar, in mist or at night. */
export const tinted = (paint: Paint, color: string, share = 0.5): Paint =>
  [mix(paint[0], color, share), mix(paint[1], color, share), mix(paint[2], color, share)] as const;
