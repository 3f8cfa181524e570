/**
 * Where heroes wait for somebody to take them along: a stage of blue light, and the suitcases
 * beside it.
 */

import { down, line, moved, oval, paperLamp, type Recipes, rays, rect, shine, sparks, stage, things } from '#art';

const HIGH = 540;

export default {
  'heroSwap.jpg': stage(
    HIGH,
    '#16304e',
    rect(0, 0, 750, HIGH, 0, down('#1c3c66', '#3f86a0')),
    rays(375, 300, 620, '#9fe0f0', 18, 0.35),
    shine(375, 300, 280, '#c8f4ff', '60'),
    moved(60, 0, paperLamp(22)) + moved(690, 0, paperLamp(22)),
    oval(375, HIGH - 22, 300, 46, '#1f4a66') + oval(375, HIGH - 34, 286, 40, '#3f7f98'),
    line(`M96,${HIGH - 30} q279,70 558,0`, '#e5b04f', 3),
    moved(182, HIGH - 60, things.knapsack(), 0.7) + moved(570, HIGH - 60, things.umbrella(), 0.7),
    sparks('130,200,8 610,160,7 230,90,6 560,320,7'),
  ),
} satisfies Recipes;
