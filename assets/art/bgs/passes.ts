/** Who keeps the way of each pass. */

import { feast, heroAt, lotus, moon, paperLamp, type Recipes, rays, sun } from '#art';

/**
 * Exactly three colours, passed on to feast as its sky in the order written. As a tuple it lets
 * the type check reject a pass that brings two or four.
 */
type Sky = [string, string, string];

/** A lamp for each part of the way. */
const lamps = [18, 21, 24, 27].map((size) => paperLamp(size));

/**
 * What differs between keepers comes in as arguments; height, lamps and the place of the host stay
 * the same, so a change here moves all who are drawn this way. The lamps are made once and shared.
 * A size below 1, as with 0.9 and 0.86, makes a hero smaller without moving the point given to
 * heroAt.
 */
const keeper = (hero: number, sky: Sky, behind: string, size = 1) =>
  feast({
    low: true,
    high: 360,
    sky,
    behind,
    hung: lamps,
    host: heroAt(0, 84, hero, size),
  });

/**
 * Keys are the names of the finished pictures, so renaming one renames its picture. The last entry
 * calls feast itself, because its host is no hero and it hangs no lamps.
 */
export default {
  'pass_daily.jpg': keeper(50003, ['#4a2030', '#8c4440', '#d89870'], sun(0, 0, 130)),
  'pass_war.jpg': keeper(1057, ['#2c4c3c', '#6c8c5c', '#f0dca0'], rays(0, 0, 230, '#ffe8b0', 16, 0.4), 0.9),
  'pass_ranked.jpg': keeper(1018, ['#141c3c', '#3c4c7c', '#a8a0c0'], moon(0, -10, 140)),
  'pass_ornaments.jpg': keeper(1011, ['#3c1c5c', '#844c9c', '#f0b8c8'], moon(0, 0, 140, '#ffd8e8')),
  'pass_arena.jpg': keeper(1071, ['#4c1418', '#9c3428', '#f0a860'], rays(0, 0, 230, '#ffd890', 14, 0.5), 0.86),
  'pass_ladder.jpg': keeper(1028, ['#24508c', '#7cacd0', '#fff0d0'], sun(0, -10, 140)),
  'pass_raids.jpg': keeper(1034, ['#0c3450', '#2c7c8c', '#c8e0b8'], moon(0, 0, 130)),
  'pass_escort.jpg': keeper(50002, ['#1c4c54', '#5c9c94', '#ffe0b0'], sun(0, 0, 130)),
  'pass_pioneer.jpg': keeper(1004, ['#1c3c3c', '#4c7c70', '#f0d8a0'], sun(0, 0, 130)),
  'pass_limited.jpg': keeper(1005, ['#4c1430', '#b0384c', '#ffb060'], rays(0, 0, 230, '#ffd080', 16, 0.5)),
  'pass_heroes.jpg': keeper(1030, ['#1c2c4c', '#4c6c8c', '#e8d0a0'], moon(0, -10, 140)),
  // Whoever has the new dress on.
  'pass_skin1.jpg': keeper(1803, ['#4c1430', '#a03858', '#ffb890'], moon(0, 0, 140, '#ffd8b0')),
  'pass_skin2.jpg': keeper(1804, ['#1c2c4c', '#5c7ca0', '#e8f0f8'], moon(0, 0, 140)),
  'pass_skin3.jpg': keeper(1805, ['#0c3450', '#2c7c8c', '#f0e0b0'], sun(0, 0, 130)),
  // The grand prize lies on it.
  'pass_choice.jpg': feast({
    low: true,
    high: 360,
    sky: ['#1c2c6c', '#4c64b0', '#c8b8e0'],
    behind: rays(0, 0, 260, '#e0e8ff', 20, 0.4),
    host: lotus(0, -74, 2.9),
  }),
} satisfies Recipes;
