/** The guild war: its sea, and the signs of what is done there. */

import { badge, chance, dark, down, glow, line, oval, picture, type Recipes, rect, shape, sign, type Tone, times } from '#art';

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

export default {
  'mapBg.jpg': sea(),
  jiesuan: dark(120, 120),
  home: base('jade'),
  enemyHome: base('red'),
  arrowGreen: arrowhead('#2fb46c'),
  arrowRed: arrowhead('#e0403a'),
  local: sign('player-base', 48, 'jade'),
  rebirth: sign('heart-beats', 48, 'pink'),
  running: sign('run', 48, 'gold'),
  fight: sign('crossed-swords', 48, 'red'),
} satisfies Recipes;
