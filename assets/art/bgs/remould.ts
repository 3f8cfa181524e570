/**
 * High above the clouds, where the leader fell from: a ring of stars, and light that gathers in the
 * middle.
 */

import { cloudSea, disc, dusk, line, moon, type Recipes, RISE, rays, risen, shine, sky, sparks, specks, stage, wisp } from '#art';

const thread = (x: number, y: number) => {
  // The bend lies halfway to the middle and 20 below the start: from 88,176 it is at 231.5,196.
  // The thread thus leaves almost level and then turns to 375,400, where all of them meet.
  const way = `M${x},${y} Q${(x + 375) / 2},${y + 20} 375,400`;
  // The same way twice: a wide faint stroke as the glow, then a thin bright one on it.
  return line(way, '#a8d8ff', 7, 'opacity=".25"') + line(way, '#eaffff', 2, 'opacity=".8"');
};

/**
 * The threads start at 88 and 662, both 287 from the middle, so each pair mirrors itself.
 */
export default {
  'remould.jpg': risen(
    stage(
      724,
      '#101640',
      sky(724, '#0c1038', '#24307a 60%', '#6a6ac0'),
      specks(0, 520, 90, 11) + moon(375, 330, 150) + rays(375, 360, 420, '#c8d8ff', 16, 0.16),
      disc(375, 360, 262, 'none', 'stroke="#a8b8ff" stroke-width="2" stroke-dasharray="3 16" opacity=".8"'),
      [176, 366, 556].map((y) => thread(88, y) + thread(662, y)).join(''),
      shine(375, 430, 230, '#d8e8ff') + wisp(160, 640) + wisp(600, 660),
      cloudSea(650, '#c8c8f4', 4),
      sparks('300,220,8 470,260,7 330,500,6 440,520,8') + dusk(724, '#101640'),
    ),
    '#0c1038',
    specks(0, RISE, 60, 4) + wisp(210, 250) + wisp(590, 330),
  ),
} satisfies Recipes;
