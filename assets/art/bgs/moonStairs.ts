/** The endless trial: stairs up to the moon, with lanterns at both sides. */

import { down, LINE, line, MID, moon, moved, paperLamp, type Recipes, rect, shine, sky, specks, stage, times, wisp } from '#art';

const HIGH = 542;
/** How wide a step is, and where it lies, from the lowest up. */
const step = (at: number) => ({ half: 380 - at * 27, y: 486 - at * 30 });

const steps = times(12, (at) => {
  const { half, y } = step(at);
  return (
    rect(MID - half, y, half * 2, 60, 4, down('#b8a4ec', '#7c68c0 40%', '#54409c')) +
    line(`M${MID - half},${y} h${half * 2}`, '#e0d4ff', 3, 'opacity=".7"')
  );
});

const lamps = [1, 4, 7].map((at) => {
  const { half, y } = step(at);
  const lamp = (x: number) =>
    line(`M${x},${y} v-46`, LINE, 4) + shine(x, y - 50, 50, '#ff9a5c', '70') + moved(x, y - 66, paperLamp(15 - at));
  return lamp(MID - half + 22) + lamp(MID + half - 22);
});

export default {
  'moonStairs.jpg': stage(
    HIGH,
    '#140f34',
    sky(HIGH, '#181040', '#3c2880 50%', '#7c5cb8') + specks(0, 380, 60, 7),
    moon(MID, 150, 120, '#c8b4ff') + wisp(170, 250, 1.4, '#c8b4ff60') + wisp(590, 226, 1.2, '#c8b4ff60'),
    steps,
    lamps.join(''),
  ),
} satisfies Recipes;
