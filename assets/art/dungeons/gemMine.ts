/**
 * The map of the gem dungeon: a cave of crystals, the rail through it, and the stones that lie
 * along it.
 */

import {
  crystals,
  down,
  faded,
  line,
  lit,
  moved,
  oval,
  type Picture,
  paints,
  person,
  picture,
  type Recipes,
  rect,
  shape,
  shine,
  specks,
  things,
  times,
} from '#art';

const { cyan, violet, purple, pink, stone, wood } = paints;

/** From stone to stone, and on to both edges of a tablet. */
const way =
  'M-260,930 Q-130,928 -20,900 Q90,872 142,884 T386,830 T654,806 Q770,770 650,700 T352,616 T140,520 Q10,450 160,420 T452,380 T780,250 T1010,120';
/**
 * Five strokes follow the same path, one over the other. The light stroke of 30 is covered in its
 * middle by the dark one of 22, which leaves a rail 4 wide at each side. The last dashed stroke
 * puts the sleepers back between the rails; its dashes, 9 long with gaps of 17, must equal those
 * of the stroke 34 wide, or the two parts of a sleeper no longer meet.
 */
const rail =
  line(way, '#241848', 44) +
  `<path d="${way}" fill="none" stroke="#6a4a58" stroke-width="34" stroke-dasharray="9 17"/>` +
  line(way, '#b8a8d8', 30) +
  line(way, '#3a2860', 22) +
  `<path d="${way}" fill="none" stroke="#7a5460" stroke-width="24" stroke-dasharray="9 17"/>`;

/**
 * The spikes hang from the upper edge, and the remainder makes their lengths uneven but the same
 * at each run: 180, 233, 286, then 219.
 */
const cave: Picture = picture(
  750,
  1400,
  rect(0, 0, 750, 1400, 0, down('#1a1248', '#4a2f8c 40%', '#5a3478 62%', '#1c1240')) +
    shine(420, 660, 420, '#c87aa0', '70') +
    times(9, (at) => shape(`M${at * 94 - 34},0 H${at * 94 + 40} L${at * 94},${180 + ((at * 53) % 120)}Z`, '#241a5c')) +
    faded(0.85, moved(40, 640, crystals(1.2, purple, violet)) + moved(716, 800, crystals(1.1, pink, cyan))) +
    moved(230, 480, crystals(0.7, pink, cyan)) +
    moved(640, 520, crystals(0.7, cyan, violet)) +
    moved(540, 1180, crystals(1, cyan, pink)) +
    moved(60, 1010, crystals(0.8, violet, cyan)) +
    specks(120, 1200, 60, 7),
);

/**
 * The place in this list becomes the number in the picture's name, from `stone0` to `stone5`.
 * Another order gives existing names other gems.
 */
const gems = [things.roundCut(), things.heartCut(), things.squareCut(paints.blue), things.dropCut(), things.stepCut(), things.starCut()];

/** Its feet stand on the lower edge. */
const onStone = (thing: string) =>
  oval(75, 130, 66, 14, '#120c34', 'opacity=".5"') +
  moved(75, 128, lit('M-62,0 L-50,-26 L-16,-36 H20 L52,-26 L64,0 L40,14 H-38Z', stone, { depth: 7 })) +
  moved(75, 62, thing, 0.98);

/**
 * The way runs from x = -260 to 1010. Moved by 250 it spans -10 to 1260 in a picture 1250 wide, so
 * its ends lie just outside and are not seen. In the cart the person is painted first, and the
 * wood then hides the legs.
 */
export default {
  'gemMine.jpg': cave,
  rail: picture(1250, 994, moved(250, 0, rail)),
  ...Object.fromEntries(gems.map((gem, at) => [`stone${at}`, picture(150, 150, onStone(gem))])),
  rock: picture(150, 150, onStone(lit('M-46,30 L-40,-26 L-8,-48 L34,-38 L48,4 L40,32Z', ['#8a7cac', '#5c5080', '#281e4c'], { depth: 9 }))),
  cart: picture(
    130,
    202,
    moved(60, 140, person(1901, 2), 0.42) +
      moved(64, 182, lit('M-54,-46 H54 L42,0 H-42Z', wood, { depth: 6 })) +
      oval(40, 186, 11, 11, '#3a3448', 'stroke="#1d1530" stroke-width="3"') +
      oval(88, 186, 11, 11, '#3a3448', 'stroke="#1d1530" stroke-width="3"'),
  ),
} satisfies Recipes;
