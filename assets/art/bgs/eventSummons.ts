/**
 * Stages of events with summons: whoever may come stands in the light, and the feast hangs around
 * him.
 */

import {
  down,
  line,
  moved,
  paints,
  paperLamp,
  pedestal,
  type Recipes,
  rays,
  rect,
  rings,
  roofs,
  shine,
  sparks,
  specks,
  stage,
  things,
} from '#art';

/**
 * Sets one stage for several events, which differ in their sky, light, roofs and one extra string.
 * `summonStage` paints from the sky forwards, and the light, the rings and the pedestal share
 * MIDDLE, so that whoever stands there is in the centre of it all.
 */
const WIDE = 750;
const HIGH = 622;
const MIDDLE = { x: 400, y: 330 };

/**
 * `more` has to be given, if only as an empty string. Without `roofs` the horizon stays bare.
 */
interface Night {
  /** From above to below. */
  sky: [string, string, string];
  light: string;
  /** Two rows, the nearer one darker. */
  roofs?: [string, string];
  /** What only this event has. */
  more: string;
}

/**
 * The pedestal comes after the roofs and `more`, so it covers them where they meet.
 */
const summonStage = ({ sky, light, roofs: street, more }: Night) =>
  stage(
    HIGH,
    '#1a1028',
    rect(0, 0, WIDE, HIGH, 0, down(sky[0], `${sky[1]} 56%`, sky[2])) + specks(0, 300, 50, 7),
    rays(MIDDLE.x, MIDDLE.y, 560, light, 20, 0.28) + shine(MIDDLE.x, MIDDLE.y, 380, light, '90'),
    rings(MIDDLE.x, MIDDLE.y, 190, light, 3),
    street ? roofs(HIGH - 70, 120, street[0], 9) + roofs(HIGH - 20, 110, street[1], 4) : '',
    more,
    pedestal(MIDDLE.x, HIGH - 56, 170, paints.shadowStone),
    sparks('150,420,7 610,380,8 560,180,6 210,250,6'),
  );

const rope = line(`M-10,120 Q${MIDDLE.x},230 760,110`, '#c89a5a', 3);
/**
 * The rope is lowest near x 388, at about y 172, and climbs to the right from there. The things
 * climb with it, from 168 at x 346 to 153 at x 526.
 */
const hang = (thing: string) => rope + [346, 406, 466, 526].map((x, at) => moved(x, 168 - at * 5, thing)).join('');

export default {
  'lanterns_summon.jpg': summonStage({
    sky: ['#22124c', '#5c2070', '#c8405c'],
    light: '#ffd08a',
    roofs: ['#4a2a58', '#2c1a40'],
    more: hang(paperLamp(24, ['#ffb070', '#e8402c', '#8c1420'])),
  }),
  'spring_summon.jpg': summonStage({
    sky: ['#94101f', '#d8302c', '#ff9a54'],
    light: '#ffe9a0',
    roofs: ['#a01c28', '#70101f'],
    more: hang(moved(0, 48, things.crackers(), 0.8)),
  }),
  'newHero_summon.jpg': summonStage({ sky: ['#0f2c44', '#1c5c74', '#3c8c94'], light: '#d8f4ff', more: '' }),
  'legend_summon.jpg': summonStage({ sky: ['#5c0c20', '#b82c2c', '#ffb04c'], light: '#ffe0a0', roofs: ['#8c2430', '#5a1424'], more: '' }),
} satisfies Recipes;
