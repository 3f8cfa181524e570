/** The guild war: its map, whose land is whose, and what the fighters are doing. */

import { arrow, chance, dark, down, fir, hall, line, many, moved, picture, type Recipes, rect, sign, strewn, type Tone } from '#art';

/** Woods and meadows, seen from above. */
function country(size: number) {
  const next = chance(12);
  const woods = Array.from({ length: 90 }, () => ({ x: next() * size, y: next() * size }))
    .sort((a, b) => a.y - b.y)
    .map(({ x, y }) => moved(x, y, fir(60 + next() * 40, ['#a8dcb0', '#5fa686', '#245a50'])));
  const river = `M${size * 0.1},0 C${size * 0.5},${size * 0.3} ${size * 0.1},${size * 0.6} ${size * 0.6},${size * 0.7} S${size * 0.8},${size * 0.95} ${size},${size}`;
  return picture(
    size,
    size,
    rect(0, 0, size, size, 0, down('#4f8f7a', '#2f6a5c')) +
      strewn(size, 0, size, '#9cc49a', '#1f4e46', 13, 500) +
      line(river, '#245a50', 74) +
      line(river, '#5aa9b8', 60) +
      line(river, '#a9e3e6', 5, 'opacity=".5"') +
      woods.join(''),
  );
}

/** The outline of a tile on the map; guilds are told apart by its colour. */
const land = (color: string, size = 124) =>
  picture(
    size,
    size * 0.62,
    `<path d="M${size / 2},3 L${size - 4},${size * 0.31} L${size / 2},${size * 0.59} L4,${size * 0.31}Z" fill="${color}" fill-opacity=".4" stroke="${color}" stroke-width="4" stroke-linejoin="round"/>`,
  );

const guilds = {
  Red: '#e0443a',
  Green: '#43b877',
  Blue: '#3f8fd8',
  Yellow: '#f3cf4a',
  5: '#a563e0',
  6: '#f08a3c',
  7: '#3fc9c0',
  8: '#f07fb0',
  9: '#b9c0cf',
  10: '#8a6a40',
};
const base = (roof: Tone) => picture(130, 130, moved(65, 122, hall({ width: 96, floors: 2, tall: 28, roof }), 1));

export default {
  'mapBg.jpg': country(1400),
  jiesuan: dark(120, 120),
  home: base('gold'),
  enemyHome: base('red'),
  ...many('color', Object.keys(guilds) as (keyof typeof guilds)[], (guild) => land(guilds[guild])),
  colorYellowBig: land(guilds.Yellow, 300),
  colorRedBig: land(guilds.Red, 300),
  arrowGreen: arrow(0, 44, 'green'),
  arrowRed: arrow(0, 44, 'red'),
  local: sign('player-base', 48, 'jade'),
  rebirth: sign('heart-beats', 48, 'pink'),
  running: sign('run', 48, 'gold'),
  fight: sign('crossed-swords', 48, 'red'),
} satisfies Recipes;
