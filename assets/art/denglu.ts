/**
 * Logging in: how full servers are, the buttons of the login screen, and the ages for which the
 * game is made.
 */

import {
  disc,
  down,
  face,
  glow,
  many,
  moved,
  oval,
  type Picture,
  picture,
  type Recipes,
  rect,
  round,
  row,
  surface,
  type Tone,
  tab,
  tones,
  words,
} from '#art';

const age = (years: number) =>
  picture(
    76,
    98,
    rect(0, 0, 76, 98, 12, '#2a2130') +
      rect(2, 2, 72, 94, 10, surface('gold')) +
      rect(6, 6, 64, 86, 7, surface('blue')) +
      moved(38, 38, words(`${years}+`, 34, { block: true })) +
      moved(38, 76, words('适龄提示', 14, { block: true, width: 1 })),
  );

/** A lamp that shines in its colour; that of a closed server is out. */
function lamp(tone: Tone): Picture {
  const [light, middle] = tones[tone];
  const shine = tone === 'grey' ? '' : disc(18, 18, 18, glow(`${light}b0`, `${middle}00`));
  return picture(
    36,
    36,
    shine +
      disc(18, 18, 11, '#2a2130') +
      disc(18, 18, 9, glow('#ffffff', `${light} 35%`, middle)) +
      oval(16, 14, 4, 2.6, '#ffffff', 'opacity=".8"'),
  );
}

/** A dark capsule in gold, for what is to be seen on a picture. */
export const capsule = (height: number) =>
  picture(
    height + 40,
    height,
    rect(0, 0, height + 40, height, height / 2, '#3b2412') +
      rect(1.5, 1.5, height + 37, height - 3, height / 2 - 1.5, surface('gold')) +
      rect(5, 5, height + 30, height - 10, height / 2 - 5, '#3b2412') +
      rect(6.5, 6.5, height + 27, height - 13, height / 2 - 6.5, down('#12101a', '#2a2d4c')),
    { grid: `0,${height / 2},0,${height / 2}` },
  );

/** The states of a button below each other: free, pointed at, chosen. */
function states(draw: (isChosen: boolean) => Picture): Picture {
  const { width, height, grid } = draw(false);
  const all = [false, false, true].map((isChosen, at) => moved(0, at * height, draw(isChosen).drawing));
  return picture(width, height * 3, all.join(''), { parts: 3, ...(grid && { grid }) });
}

export default {
  ...many('img_year', [8, 12, 16, 18], age),
  // Smooth, busy, crowded, closed.
  ...many('img_state', [1, 2, 3, 4], (_, at) => lamp((['green', 'red', 'orange', 'grey'] as const)[at]!)),
  ...many('img_role', [0, 1], (sex) => face(sex ? '1901' : '1902', 48, true)),
  btn_notice: round('megaphone', 'gold', 76),
  btn_logout: round('exit-door', 'jade', 76),
  btn_section: states((isChosen) => row(120, 72, isChosen ? 'gold' : 'ink')),
  btn_server: states((isChosen) => row(120, 64, isChosen ? 'gold' : 'paper')),
  img_server: capsule(76),
  tab_notice: states(tab),
} satisfies Recipes;
