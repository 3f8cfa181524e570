/** Where heroes are called: the hall of lanterns, and the table on which their cards fall. */

import {
  across,
  blurred,
  chance,
  disc,
  down,
  glow,
  line,
  moved,
  oval,
  paperLamp,
  picture,
  type Recipes,
  rays,
  rect,
  shine,
  sparks,
  specks,
  times,
  vignette,
} from '#art';

const WIDE = 750;
const HIGH = 1624;

/**
 * Eight posts, 104 apart. The last begins at 748, so only 2 of its 22 show at the right edge.
 */
const posts = (high: number) =>
  times(8, (at) => rect(20 + at * 104, 0, 22, high, 0, across('#140e2a', '#2c1c48', '#140e2a'), 'opacity=".7"'));

/** Lanterns that sleep: dark far ones, and some that still glow. */
const sleepers = () => {
  // Made anew within the function, so the lanterns do not depend on what else draws numbers.
  const next = chance(11);
  return times(15, (at) => {
    // Three draws for each lantern, in the order x, y, size. One more or one less would shift all
    // that follow. A draw of 0.5 each time gives 375, 390 and 0.525.
    const [x, y, size] = [next() * WIDE, 40 + next() * 700, 0.35 + next() * 0.35];
    // Lanterns 0, 4, 8 and 12 glow, four of the fifteen.
    const glows = at % 4 === 0;
    const lamp = moved(x, y, paperLamp(90, glows ? ['#ffd08a', '#e0643c', '#8c2c3c'] : ['#6a5a9c', '#453a78', '#2a2250']), size);
    // The cord comes first, so that the lamp covers its lower end.
    return line(`M${x},0 V${y}`, '#1c1436', 2) + (glows ? shine(x, y, 70, '#ff9a5a', '70') : '') + lamp;
  });
};

/**
 * Only the sleeping lanterns are blurred; the posts behind them stay sharp. The table is a stack
 * of ovals: the dark red one is smaller than the golden one by 16 and lies 6 lower, which leaves a
 * rim 22 wide at the far side and 16 at the sides.
 */
export default {
  'summonHall.jpg': picture(
    WIDE,
    900,
    rect(0, 0, WIDE, 900, 0, down('#1c1436', '#33204c 55%', '#5a2c5c')) +
      posts(900) +
      blurred(1.6, sleepers()) +
      shine(272, 400, 430, '#ffb45c', 'a8') +
      rect(0, 0, WIDE, 26, 0, down('#4a2440', '#6a3048')) +
      specks(60, 860, 46, 5, ['#ffe9b0']) +
      sparks('72,250,8 492,130,9 470,600,7 700,720,8 40,640,7'),
  ),
  'summonTable.jpg': picture(
    WIDE,
    HIGH,
    rect(0, 0, WIDE, HIGH, 0, down('#150d2b', '#2c1846 45%', '#1a0f2e')) +
      posts(1100) +
      shine(375, 520, 560, '#8a4a9c', '90') +
      rays(375, 520, 760, '#c88ae0', 20, 0.16) +
      oval(375, 1120, 640, 700, '#0c0718', 'opacity=".6"') +
      oval(375, 1110, 630, 690, down('#f7c566', '#8a5224')) +
      oval(375, 1116, 614, 674, glow('#8c2c50', '#6a2148 55%', '#3c1434')) +
      oval(375, 1116, 580, 636, 'none', 'stroke="#f0b45a" stroke-width="2" opacity=".5"') +
      disc(375, 800, 250, 'none', 'stroke="#f0b45a" stroke-width="2" opacity=".3"') +
      specks(0, 1500, 60, 9, ['#ffe9b0', '#e0a8ff']) +
      vignette('#0c0718', HIGH),
  ),
} satisfies Recipes;
