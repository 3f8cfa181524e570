/** The guild war: its sea, and the signs of what is done there. */

import { badge, chance, disc, down, glow, line, many, oval, picture, type Recipes, rect, shape, sign, type Tone, times } from '#art';

const [WIDE, HIGH] = [740, 1280];

/** Seen from above; the scene shows it at twice this size. */
function sea() {
  const next = chance(12);
  const at = (most: number) => Math.round(next() * most);
  const shoals = times(16, () => oval(at(WIDE), at(HIGH), 70 + at(90), 26 + at(30), glow('#7cd0c8', '#7cd0c800'), 'opacity=".3"'));
  const deeps = times(12, () => oval(at(WIDE), at(HIGH), 90 + at(120), 40 + at(50), glow('#1c5478', '#1c547800'), 'opacity=".42"'));
  const waves = times(70, () => {
    const [x, y, half] = [at(WIDE), at(HIGH), 12 + at(16)];
    const crest = (dx: number, dy: number, reach: number) =>
      `M${x + dx - reach},${y + dy} Q${x + dx},${y + dy - 3} ${x + dx + reach},${y + dy}`;
    return line(crest(0, 0, half) + crest(half * 0.7, 4, half * 0.8) + crest(-half * 0.3, 8, half * 0.5), '#a8e4e4', 1.1, 'opacity=".4"');
  });
  return picture(WIDE, HIGH, rect(0, 0, WIDE, HIGH, 0, down('#2f7896', '#4098a8 30%', '#3a8ca4 60%', '#2a6c90')) + deeps + shoals + waves);
}

/** Before a ship; it points upwards. */
const arrowhead = (color: string) =>
  picture(34, 34, shape('M17,3 L30,30 L17,23 L4,30Z', color, 'stroke="#ffffff" stroke-width="3" stroke-linejoin="round"'));

/** Whose harbour it is: hangs beside its name. */
const base = (tone: Tone) => badge(tone === 'jade' ? 'player-base' : 'castle', tone, 36);

/** Stands on the island where the player is; his head goes into the ring. */
const pin = picture(
  50,
  66,
  shape('M25,64 C18,50 4,42 4,24 A21,21 0 0 1 46,24 C46,42 32,50 25,64Z', down('#ffe08c', '#d8963c'), 'stroke="#2c2340" stroke-width="3"') +
    disc(25, 24, 19, '#2c2340'),
);

/** On the small map: islands in the colours of their guilds, and the player. */
const spot = (color: string) => picture(16, 16, disc(8, 8, 6, color, 'stroke="#fff6e0" stroke-width="2"'));
const ownSpot = picture(
  20,
  26,
  shape('M10,24 C7,18 2,15 2,9 A8,8 0 0 1 18,9 C18,15 13,18 10,24Z', '#ffd45c', 'stroke="#2c2340" stroke-width="2.4"'),
);

/** Behind the name of a harbour. */
const tag = picture(100, 32, rect(2, 2, 96, 28, 14, down('#ffe9a8', '#e0a94e'), 'stroke="#2c2340" stroke-width="3"'));

export default {
  'mapBg.jpg': sea(),
  pin,
  ownSpot,
  ...many('spot', [0, 1, 2, 3, 4], (guild) => spot(['#c8d4dc', '#ff5c4c', '#3cc878', '#a468f0', '#ffc43c'][guild]!)),
  /** What of the sea is in view. */
  frame: picture(40, 40, rect(2, 2, 36, 36, 4, 'none', 'stroke="#ffffff" stroke-width="3"'), { grid: '6,6,6,6' }),
  harbour: tag,
  home: base('jade'),
  enemyHome: base('red'),
  arrowGreen: arrowhead('#2fb46c'),
  arrowRed: arrowhead('#e0403a'),
  local: sign('player-base', 48, 'jade'),
  rebirth: sign('candle-flame', 48, 'pink'),
  running: sign('run', 48, 'gold'),
  fight: sign('crossed-swords', 48, 'red'),
} satisfies Recipes;
