/**
 * Races for places: the evening on which they run, and a banner for each, with the hero who stands
 * for it.
 */

import {
  cloudySky,
  feast,
  heroAt,
  hill,
  lotus,
  moon,
  moved,
  paints,
  paperLamp,
  type Recipes,
  rays,
  roofs,
  shine,
  sky,
  specks,
  stage,
  sun,
  things,
  water,
} from '#art';
import { banner } from '../contests';
import { firework } from './bestThree';
import { lordPainting } from './lords';

/**
 * Size of the race banners only; the feasts and the tall evening have their own. The hero's place
 * hangs on HIGH: 212 + 84 puts him at 296, below the lower edge, so a higher banner moves him down
 * with it.
 */
const [WIDE, HIGH] = [710, 212];
/**
 * Height of the tall evening picture. Stage, sky and both rows of roofs take it, so they stay
 * together when it changes.
 */
const EVENING = 1226;

/** He stands at the right end, cut at the knees. */
const race = (colors: readonly [string, string], behind: string, host: number, size = 0.62) =>
  banner(WIDE, colors, behind + heroAt(512, HIGH + 84, host, size), HIGH);

/**
 * In the tall picture the lamps alternate between two heights and go through three sizes: at 0 to
 * 3 gives y 720, 650, 720, 650 and sizes 18, 22, 26, 18. The second row of roofs is drawn after
 * the upper fireworks, so it would cover them where they meet. For the host of the races, the sun
 * and the hero share the shift of -56; change one alone and he no longer stands before the middle
 * of his light. On the banners the lights, lamps and stones are centred at x 420 or further right,
 * around the hero, and he is drawn over them.
 */
export default {
  'races.jpg': stage(
    EVENING,
    '#1a1030',
    sky(EVENING, '#241244', '#4a2470 26%', '#3c1c58 60%', '#a8486c'),
    specks(0, 300, 70, 9),
    // The feast in the city, where few races leave the lower half free.
    shine(375, 1160, 420, '#ffb070', '70'),
    moved(176, 850, firework(84, '#ffb14c')) + moved(560, 800, firework(104, '#ff84c0')) + moved(372, 960, firework(62, '#7ab8ff')),
    [60, 250, 470, 680].map((x, at) => moved(x, 720 - (at % 2) * 70, paperLamp(18 + (at % 3) * 4))).join(''),
    roofs(EVENING, 250, '#4c2450', 7),
    moved(500, 96, firework(52, '#ff84c0')) + moved(676, 84, firework(58, '#7ab8ff')) + moved(590, 56, firework(38, '#ffb14c')),
    roofs(EVENING, 150, '#180c28', 4),
  ),
  'event_jewels.jpg': feast({
    low: true,
    sky: ['#4a1440', '#a83c5c', '#f8b07c'],
    behind: rays(0, 0, 240, '#ffe8b0', 14, 0.4),
    host: moved(0, -446, lordPainting(20001, 3), 0.72),
  }),
  'event_expedition.jpg': feast({
    above: cloudySky,
    sky: ['#2c4c7c', '#8c7ca8', '#f8c08c'],
    behind: sun(0, 0, 130),
    land: hill(120, 250, 240, 370, '#6a5a8c') + hill(420, 290, 260, 370, '#4c4070') + hill(700, 270, 200, 370, '#3c3058'),
    host: heroAt(0, 74, 1025, 0.92),
  }),
  'event_pearls.jpg': feast({
    low: true,
    sky: ['#0c2c54', '#1c6c90', '#7cd0c8'],
    behind: moon(0, 0, 150),
    land: water(566, 290, 370, 5, { rings: 0 }),
    host: moved(0, -446, lordPainting(30001, 3), 0.72),
  }),
  'raceHost.jpg': feast({
    high: 290,
    sky: ['#2a1450', '#7a2c5c', '#f08a4c'],
    behind: sun(-56, 0, 110),
    hung: [22, 26, 22].map((size) => paperLamp(size)),
    host: heroAt(-56, 150, 1039, 0.8),
  }),
  'race_summons.png': race(
    ['#e0604a', '#4a1634'],
    rays(540, 100, 260, '#ffd890', 14, 0.35) + moved(432, 40, paperLamp(18)) + moved(680, 50, paperLamp(20)),
    1005,
  ),
  'race_fates.png': race(['#6a5aa8', '#1a1640'], moon(540, 96, 84) + specks(0, 180, 40, 3), 1047),
  'race_ornaments.png': race(
    ['#2c9c8c', '#0c2c44'],
    shine(512, 110, 190, '#c8fff0', '90') +
      moved(428, 50, things.cabochon(paints.jade), 0.6) +
      moved(676, 70, things.cabochon(paints.purple), 0.6),
    1011,
  ),
  'race_wishes.png': race(['#2c6c9c', '#0f1c44'], moon(560, 84, 80, '#ffd890') + lotus(420, 190) + lotus(668, 196), 1903),
} satisfies Recipes;
