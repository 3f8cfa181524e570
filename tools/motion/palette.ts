/** Colours of figures and effects. Each is a gradient from a light to a deep tone. */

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
  black: ['#6b6480', '#363146'],
  grey: ['#b9bac4', '#6d6c7c'],
  silver: ['#eef1f6', '#a4adbf'],
  white: ['#fffaf0', '#dccfb8'],
  paper: ['#f8ecd2', '#d9c29a'],
  skin: ['#ffeedb', '#f6cfa8'],
  tan: ['#f0c194', '#c98b5c'],
  pale: ['#e9eef2', '#b7c4d4'],
} as const;

export type Color = keyof typeof colors;

/** Fill attribute for a colour. */
export const fill = (color: Color) => `url(#${color})`;

/** Light that fades towards its edge. */
export const soft = (color: Color) => `url(#soft-${color})`;

/** Light that rises from the ground and fades upwards. */
export const standing = (color: Color) => `url(#standing-${color})`;

const stops = (...list: [at: number, color: string, opacity?: number][]) =>
  list
    .map(
      ([at, color, opacity = 1]) =>
        `<stop offset="${at}" stop-color="${color}" stop-opacity="${opacity}"/>`,
    )
    .join('');

const gradientsOf = ([name, [light, deep]]: [string, readonly [string, string]]) => `
  <linearGradient id="${name}" x1="0" y1="0" x2="0" y2="1">${stops([0.1, light], [1, deep])}</linearGradient>
  <radialGradient id="soft-${name}">${stops([0, light, 0.8], [0.3, deep, 0.6], [1, deep, 0])}</radialGradient>
  <linearGradient id="standing-${name}" x1="0" y1="0" x2="0" y2="1">${stops([0, deep, 0], [0.75, deep, 0.45], [1, light, 0.5])}</linearGradient>`;

/** Definitions of the gradients used by the fills. */
export const gradients =
  Object.entries(colors).map(gradientsOf).join('') +
  `<linearGradient id="gleam">${stops([0, '#fff', 0], [0.5, '#fff', 0.75], [1, '#fff', 0])}</linearGradient>`;
