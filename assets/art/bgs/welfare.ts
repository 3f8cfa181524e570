/** Who sits at the door of each page of welfare. */

import {
  cloudSea,
  cloudySky,
  counter,
  disc,
  feast,
  forest,
  moon,
  moved,
  paperLamp,
  type Recipes,
  rays,
  roofs,
  roundWindow,
  starrySky,
  steam,
  sun,
  things,
  water,
} from '#art';
import { heroOnStage } from '#art/heroes/index';
import { heroes } from '../../avatars/heroes/index';
import { townspeople } from '../../avatars/heroes/townspeople';

/**
 * Hands one set of options for each page to feast, which puts the scene together. What stands
 * behind the host is drawn around a zero point of its own, while the land is given in the heights
 * of the scene. Each hero is made by calling an entry of heroes or townspeople while this module
 * loads, so an id that is missing there throws at once and none of these pictures is made.
 */
const lamps = [20, 24, 20, 24].map((size) => paperLamp(size));

/**
 * Land has to agree with high by hand: the water of welfare_life runs from 392 to 462, which is
 * its height, and the counter of welfare_buns ends at 462 too. Where high is left out, forest,
 * counter and water all end at 370, so they must move if that height changes. Each bun carries its
 * own steam, 60 above it, so the two stay together wherever the bun is laid.
 */
export default {
  'welfare_sign.jpg': feast({
    high: 274,
    sky: ['#4a2030', '#8c4440', '#d89870'],
    land: '',
    behind: roundWindow(0, 10, 130, disc(0, 0, 130, '#a8d8d0') + moon(30, -30, 44)),
    host: moved(0, 120, heroOnStage(heroes[50001]!()), 0.92),
  }),
  'welfare_cards.jpg': feast({
    high: 302,
    sky: ['#1c1840', '#40346c', '#a86c68'],
    behind: moon(0, -10, 140),
    land: cloudSea(262, '#8c78b0', 4),
    above: starrySky,
    host: moved(0, 96, heroOnStage(townspeople[1903]!()), 0.96),
  }),
  'welfare_life.jpg': feast({
    high: 462,
    sky: ['#14204c', '#2c4c84', '#7c9cc0'],
    behind: moon(0, -40, 190),
    land: water(566, 392, 462, 5, { rings: 0 }),
    above: starrySky,
    host: moved(0, 60, heroOnStage(heroes[1037]!()), 1.1),
  }),
  'welfare_days.jpg': feast({
    sky: ['#2c5c48', '#6ca06c', '#f0dca0'],
    behind: sun(0, 0, 120),
    land: forest(370, 150, '#3c7050', 6) + forest(370, 80, '#2c5440', 9),
    above: cloudySky,
    host: moved(0, 74, heroOnStage(heroes[1033]!()), 0.92),
  }),
  'welfare_day.jpg': feast({
    sky: ['#243450', '#5c7c94', '#f0e0c0'],
    behind: roundWindow(0, 0, 150, disc(0, 0, 150, '#fff0cc')),
    land: counter(370),
    host: moved(0, 74, heroOnStage(heroes[1014]!()), 0.92),
  }),
  'welfare_buns.jpg': feast({
    high: 462,
    sky: ['#4c7cac', '#a4c4d0', '#ffe0b0'],
    behind: sun(0, -20, 150),
    land: roofs(420, 130, '#d8a880', 9, 7, '#fff0c8') + counter(462),
    lying: [things.bun(), things.bun(), things.bun()].map((bun) => bun + moved(0, -60, steam(0.6))),
    above: cloudySky,
    host: moved(0, 84, heroOnStage(heroes[1035]!()), 1.12),
  }),
  'welfare_stone.jpg': feast({
    low: true,
    high: 250,
    sky: ['#1c2434', '#44506c', '#d0a458'],
    behind: rays(0, 0, 220, '#ffe8a0', 14, 0.5),
    land: '',
    host: moved(0, 96, heroOnStage(heroes[1012]!()), 0.84),
  }),
  'welfare_login.jpg': feast({
    sky: ['#241c5c', '#68489c', '#ffb890'],
    behind: moon(0, 0, 140),
    land: water(566, 286, 370, 5, { rings: 2 }),
    hung: Array.from({ length: 7 }, () => paperLamp(17)),
    above: starrySky,
    host: moved(0, 74, heroOnStage(heroes[50002]!()), 0.9),
  }),
  'welfare_gate.jpg': feast({
    low: true,
    high: 514,
    sky: ['#3c2468', '#a0508c', '#ffc488'],
    hung: lamps,
    host: '',
  }),
} satisfies Recipes;
