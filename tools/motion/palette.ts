/** The colours of figures and effects: each runs from a light to a deep tone. */

export const INK = '#2a2130';

export const colors = {
  red: ['#e0604f', '#9c2530'],
  orange: ['#eaa05a', '#a8612a'],
  gold: ['#ffe9b0', '#d39a3a'],
  green: ['#5fb57f', '#23704a'],
  jade: ['#8fdccf', '#2f7f86'],
  blue: ['#6a9fd0', '#2b5685'],
  navy: ['#5c6596', '#2c3050'],
  purple: ['#a678d6', '#5b3088'],
  pink: ['#f7b6c0', '#cf6a86'],
  brown: ['#a5794f', '#5c3b38'],
  black: ['#5a5468', '#2b2836'],
  grey: ['#b9bac4', '#6d6c7c'],
  silver: ['#eef1f6', '#a4adbf'],
  white: ['#fffaf0', '#dccfb8'],
  paper: ['#f8ecd2', '#d9c29a'],
  skin: ['#ffeedb', '#f6cfa8'],
  tan: ['#f0c194', '#c98b5c'],
  pale: ['#e9eef2', '#b7c4d4'],
} as const;

export type Color = keyof typeof colors;

/** What a drawing writes as its fill. */
export const fill = (color: Color) => `url(#${color})`;

/** Light of a colour that fades towards its edge. */
export const soft = (color: Color) => `url(#soft-${color})`;

/** The gradients that the fills refer to. */
export const gradients = Object.entries(colors)
  .map(
    ([name, [light, deep]]) =>
      `<linearGradient id="${name}" x1="0" y1="0" x2="0" y2="1"><stop offset=".1" stop-color="${light}"/><stop offset="1" stop-color="${deep}"/></linearGradient>` +
      `<radialGradient id="soft-${name}"><stop offset="0" stop-color="${light}" stop-opacity=".8"/><stop offset=".3" stop-color="${deep}" stop-opacity=".6"/><stop offset="1" stop-color="${deep}" stop-opacity="0"/></radialGradient>`,
  )
  .join('');
