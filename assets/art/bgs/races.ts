/** Races for places: the evening on which they run, and a banner for each, with the hero who stands for it. */

import { feast, lotus, moon, moved, paperLamp, type Recipes, rays, roofs, sky, specks, stage, sun } from '#art';
import { heroOnStage } from '#art/heroes/index';
import { heroes } from '../../avatars/heroes/index';
import { banner } from '../contests';
import { firework } from './bestThree';

const [WIDE, HIGH] = [710, 212];
const EVENING = 1226;

/** He stands at the right end, cut at the knees. */
const race = (colors: readonly [string, string], behind: string, host: number, size = 0.62) =>
  banner(WIDE, colors, behind + moved(512, HIGH + 84, heroOnStage(heroes[host]!()), size), HIGH);

export default {
  'races.jpg': stage(
    EVENING,
    '#1a1030',
    sky(EVENING, '#241244', '#4a2470 26%', '#2a1540'),
    specks(0, 300, 70, 9),
    moved(500, 96, firework(52, '#ff84c0')) + moved(676, 84, firework(58, '#7ab8ff')) + moved(590, 56, firework(38, '#ffb14c')),
    roofs(EVENING, 120, '#180c28', 4),
  ),
  'raceHost.jpg': feast({
    high: 290,
    sky: ['#2a1450', '#7a2c5c', '#f08a4c'],
    behind: sun(-56, 0, 110),
    hung: [22, 26, 22].map((size) => paperLamp(size)),
    host: moved(-56, 150, heroOnStage(heroes[1039]!()), 0.8),
  }),
  'race_summons.png': race(
    ['#e0604a', '#4a1634'],
    rays(540, 100, 260, '#ffd890', 14, 0.35) + moved(392, 40, paperLamp(18)) + moved(680, 50, paperLamp(20)),
    1005,
  ),
  'race_fates.png': race(['#6a5aa8', '#1a1640'], moon(540, 96, 84) + specks(0, 180, 40, 3), 1047),
  'race_wishes.png': race(['#2c6c9c', '#0f1c44'], moon(560, 84, 80, '#ffd890') + lotus(420, 190) + lotus(668, 196), 1903),
} satisfies Recipes;
