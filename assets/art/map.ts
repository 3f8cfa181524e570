/**
 * Battlefields by the number that tables give as a map: first the chapters of the campaign, by day
 * and by night, then the modes.
 */

import { byNight, type FieldName, fields, grounds, many, moonStairs, type Recipes, range, whirlRoad } from '#art';

const chapters: readonly FieldName[] = ['meadow', 'street', 'garden', 'lake', 'library', 'lava', 'cave', 'arena', 'snow', 'fog'];

/** Library, forge and cave. */
const indoors = [15, 16, 17];

export default {
  ...many('', range(1, 10), (chapter) => fields[chapters[chapter - 1]!]()),
  ...many('', range(11, 20), (chapter) => byNight(chapters[chapter - 11]!, !indoors.includes(chapter))),
  21: fields.bamboo(),
  22: fields.desert(),
  23: fields.palace(),
  24: fields.tower(),
  25: grounds.bellTower(),
  26: grounds.kitchen(),
  27: grounds.starTower(),
  28: grounds.arena(),
  29: whirlRoad(),
  30: moonStairs(),
  31: grounds.peachGarden(),
  32: grounds.godsRing(),
  33: grounds.townGate(),
  34: grounds.escortRoad(),
  35: grounds.backLane(),
  36: grounds.ruinedShrine(),
  37: grounds.shipDeck(),
  38: grounds.feastSquare(),
} satisfies Recipes;
