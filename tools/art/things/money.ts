/** What one pays with, what opens doors, and what honours. */

import {
  around,
  ball,
  both,
  boxPath,
  corners,
  gleam,
  LINE,
  lit,
  type Paint,
  type Point,
  paints,
  polygon,
  rod,
  roundPath,
  shine,
  solid,
  spark,
  times,
} from '../brushes';
import { words } from '../lettering';
import { disc, line, moved, shape } from '../picture';

const { gold, silver, red, jade, purple, ink, leather, blue, cyan, yellow, green, wood } = paints;

/** A sign cut into a thing. */
const sign = (text: string, size: number, fill: string, x = 0, y = 0) => moved(x, y, words(text, size, { fill, edge: LINE, width: 0 }));

/**
 * The square is painted in the deep tone and not cut out, so whatever lies behind the coin does
 * not show through. The coin is reused at smaller scales by coins, purse and scratchCard.
 */
export const coin = (paint: Paint = gold) =>
  lit(roundPath(0, 0, 45), paint, { depth: 7 }) +
  disc(0, 0, 34, 'none', `stroke="${paint[2]}" stroke-width="3" opacity=".65"`) +
  lit(boxPath(-13, -13, 26, 26, 3), [paint[2], paint[2], LINE], { depth: 2 }) +
  line('M-32,-16 A36,36 0 0 1 -14,-33', '#fffdf0', 5);

/**
 * The two lower coins come first and the larger one last, so it lies on top of both.
 */
export const coins = (paint: Paint = gold) =>
  moved(-21, 22, coin(paint), 0.56) + moved(23, 22, coin(paint), 0.56) + moved(0, -16, coin(paint), 0.66) + spark(26, -34, 9);

/**
 * The dome is painted over the hull, and the bright rim line follows, passing in front of the dome
 * at y = 8.
 */
export const ingot = (paint: Paint = gold) =>
  solid('M0,38 C30,38 48,14 50,-18 C36,-8 22,-4 0,-4', paint, { depth: 8 }) +
  lit(roundPath(0, -6, 26, 19), paint, { depth: 6 }) +
  line('M-43,-6 C-28,4 -14,8 0,8 C14,8 28,4 43,-6', paint[0], 4, 'opacity=".9"') +
  gleam(-8, -13, 8, 4.6, -20);

export const ingots = (paint: Paint = gold) =>
  moved(-24, 22, ingot(paint), 0.54) + moved(24, 22, ingot(paint), 0.54) + moved(0, -12, ingot(paint), 0.7) + spark(30, -30, 10);

/**
 * The cord at y = -27 hides the joint of neck and body. The coin keeps its gold whatever the
 * paint; at 0.38 its radius is about 17.
 */
export const purse = (paint: Paint = leather, cord: Paint = red) =>
  solid('M0,-28 C12,-28 16,-44 22,-48 L4,-42 L0,-46', paint, { depth: 4 }) +
  solid('M0,-26 L14,-26 C42,-8 48,20 38,40 C24,50 10,48 0,48', paint, { depth: 8 }) +
  rod('M-15,-27 H15', cord, 6) +
  line('M12,-24 q14,4 12,20', cord[1], 4) +
  moved(0, 14, coin(gold), 0.38);

/**
 * The eight marks start at y = -48, 2 beyond the chip's edge, which is why they go in through
 * inside. They end at 32, so 2 of paint stays free before the trim disc of radius 30. The inner
 * disc of 24 then leaves a ring of 6.
 */
export const chip = (paint: Paint = purple, trim: Paint = gold) =>
  lit(roundPath(0, 0, 46), paint, { depth: 6, inside: around(8, shape('M-8,-48 H8 L6,-32 H-6Z', trim[0])) }) +
  lit(roundPath(0, 0, 30), trim, { depth: 4 }) +
  lit(roundPath(0, 0, 24), paint, { depth: 5 }) +
  spark(0, 0, 13, '#fff8dc');

/** From the street that fell out of the sky. */
export const neonCoin = (paint: Paint = cyan, ground: Paint = ink) =>
  shine(0, 0, 56, paint[1], 'c0') +
  lit(roundPath(0, 0, 44), ground, { depth: 7 }) +
  disc(0, 0, 36, 'none', `stroke="${paint[1]}" stroke-width="5"`) +
  disc(0, 0, 36, 'none', 'stroke="#ffffff" stroke-width="1.8"') +
  line('M-12,-18 L0,-2 L12,-18 M0,-2 V20 M-11,4 H11 M-11,12 H11', paint[1], 7) +
  line('M-12,-18 L0,-2 L12,-18 M0,-2 V20 M-11,4 H11 M-11,12 H11', '#ffffff', 2.6);

/**
 * Each outer corner is followed by the inner one half a step further on. With many = 5 the corners
 * are 72 apart and the inner ring is turned by 180 / 5 = 36, which gives ten points in outline
 * order.
 */
const starPoints = (many: number, outer: number, inner: number): Point[] =>
  corners(many, outer).flatMap((corner, at): Point[] => [corner, corners(many, inner, inner, 180 / many)[at]!]);

/**
 * The glow is part of the star, so it comes along, scaled down, wherever medal, trophy and laurel
 * place one.
 */
export const star = (paint: Paint = yellow) =>
  shine(0, 0, 54, paint[0], 'a0') + lit(polygon(starPoints(5, 48, 23)), paint, { depth: 7 }) + gleam(-12, -10, 7, 4, -40);

/**
 * The ribbon goes first, behind the disc. The twelve teeth reach in to 24, and the disc of 29
 * covers their inner ends. The star gets a Paint made on the spot, with the ribbon's light and
 * deep tones around a pale middle.
 */
export const medal = (paint: Paint = gold, ribbon: Paint = red) =>
  both(lit('M4,-52 H26 L12,-6 L-4,-14Z', ribbon, { depth: 4 })) +
  moved(
    0,
    14,
    around(12, lit('M-7,-36 H7 L4,-24 H-4Z', paint, { depth: 2, line: 2.2 })) +
      lit(roundPath(0, 0, 29), paint, { depth: 6 }) +
      moved(0, 0, star([ribbon[0], '#fff4d0', ribbon[2]]), 0.4),
  );

/**
 * Handles, foot and stem come before the cup, whose lower end at y = 16 covers the stem's top at
 * 10. The foot uses gem[1] twice, so it has no lighter tone.
 */
export const trophy = (paint: Paint = gold, gem: Paint = red) =>
  both(rod('M26,-32 C50,-36 48,-2 20,2', paint, 6)) +
  solid('M0,30 L20,30 L24,46 L0,46', [gem[1], gem[1], gem[2]], { depth: 4 }) +
  solid('M0,10 L6,12 L8,28 L16,34 L0,34', paint, { depth: 3 }) +
  solid('M0,-44 L34,-44 C34,-10 22,12 0,16', paint, { depth: 8 }) +
  moved(0, -18, star(gem), 0.3);

export const laurel = (leaf: Paint = jade, heart: Paint = ink) => {
  const leaves = times(6, (at) => {
    // The six turns are 24, 48, 72, 96, 120 and 144. The last stops 36 short of the top, which
    // leaves the wreath open there.
    const turn = 24 + at * 24;
    // The inner call sets the leaf 42 below the centre and tilts it by -34. The outer one then
    // swings it around the centre, and the minus sign takes it up the right side; both supplies
    // the left.
    return moved(0, 2, moved(0, 42, lit('M0,0 C10,-10 24,-8 28,2 C20,10 8,10 0,0Z', leaf, { depth: 3, line: 2.4 }), 0.78, -34), 1, -turn);
  });
  // The disc of radius 27 and the star lie over the leaves, and the red point closes the wreath at
  // the bottom.
  return (
    both(leaves) +
    lit(roundPath(0, -2, 27), heart, { depth: 5 }) +
    moved(0, -2, star(yellow), 0.42) +
    solid('M0,38 L8,42 L0,52', red, { depth: 2 })
  );
};

/**
 * The path gives the right half, from the notch at y = -24 over the lobe to the tip at 46.
 */
export const heart = (paint: Paint = red) =>
  solid('M0,-24 C8,-46 44,-48 46,-16 C46,10 20,30 0,46', paint, { depth: 9 }) + gleam(-24, -22, 9, 6, -35);

/** A sign of authority on a pole. */
export const commandFlag = (paint: Paint = red, trim: Paint = gold, text = '令') =>
  rod('M-32,50 V-44', wood, 6) +
  lit('M-28,-42 C-8,-50 10,-32 44,-42 L32,-18 L44,8 C14,16 -6,0 -28,8Z', paint, {
    depth: 7,
    over: line('M-22,-36 C-6,-42 12,-26 36,-35 M-22,2 C-4,-4 14,8 36,3', trim[1], 3),
  }) +
  sign(text, 28, trim[0], 3, -17) +
  ball(-32, -48, 6, trim);

/**
 * Built upright and turned by 40 as a whole, which brings the shaft's end from 0, 50 to about -32,
 * 38. The collar comes last to cover the place where the round head ends on the shaft, at y = -5.
 * The gem of 9 leaves 3 of the dark disc visible.
 */
export const key = (paint: Paint = gold, gem: Paint = red) =>
  moved(
    0,
    0,
    lit('M-5,-14 H5 V50 H-5Z', paint, { depth: 3 }) +
      lit('M4,26 H22 V34 H14 V38 H20 V46 H4Z', paint, { depth: 3 }) +
      lit(roundPath(0, -28, 23), paint, { depth: 5 }) +
      disc(0, -28, 12, paint[2], `stroke="${LINE}" stroke-width="2.6"`) +
      ball(0, -28, 9, gem) +
      lit('M-10,-8 H10 V0 H-10Z', paint, { depth: 2, line: 2.4 }),
    1,
    40,
  );

/** A plate of wood or jade that bears a word. */
export const tally = (paint: Paint = wood, trim: Paint = gold, text = '令') =>
  line('M0,-54 v14', red[1], 5) +
  solid('M0,-44 L18,-40 C28,-34 32,-26 32,-16 L32,46 L0,48', paint, {
    depth: 7,
    over: line('M-24,40 V-14 C-24,-26 -16,-34 0,-36 C16,-34 24,-26 24,-14 V40Z', trim[1], 3),
  }) +
  sign(text, 40, trim[0], 0, 10) +
  disc(0, -34, 4, LINE);

/** The same of gold, with rays: for great summons. */
export const token = (paint: Paint = purple, trim: Paint = gold, text = '令') =>
  shine(0, -2, 58, trim[0], 'd0') +
  line('M-7,38 v16 M0,42 v16 M7,38 v16', red[1], 4) +
  solid('M0,-52 L28,-36 L36,-8 L28,28 L0,46', trim, { depth: 6 }) +
  solid('M0,-40 L20,-28 L26,-7 L20,21 L0,34', paint, { depth: 6 }) +
  sign(text, 34, '#fff4d0', 0, -3) +
  spark(26, -40, 10);

export const ticket = (paint: Paint = red, trim: Paint = gold, text = '券') => {
  // The three arcs of radius 7 bend inwards and cut notches 14 wide: above and below around x =
  // 21, where the stub begins, and in the left edge around y = 5.
  const outline = 'M-46,-26 H14 A7,7 0 0 0 28,-26 H46 V26 H28 A7,7 0 0 0 14,26 H-46 V12 A7,7 0 0 0 -46,-2Z';
  // The dashes run down x = 21, in line with the two notches, and must move with them. The text is
  // centred on the larger part at x = -14, the spark on the stub.
  return moved(
    0,
    0,
    lit(outline, paint, { depth: 6, over: line('M21,-14 v6 M21,-3 v6 M21,8 v6', '#fff4d8', 3) }) +
      sign(text, 36, '#fff4d8', -14, 0) +
      spark(36, 0, 8, trim[0]),
    1,
    -14,
  );
};

/**
 * The rear ticket swaps paint and trim so that the two stand apart. Its text is a space because
 * leaving the argument out would bring in the default sign.
 */
export const tickets = (paint: Paint = blue, trim: Paint = gold, text = '奖') =>
  moved(8, -14, ticket(trim, paint, ' '), 0.84, -10) + moved(-6, 10, ticket(paint, trim, text), 0.94, 2);

/**
 * The flap dips to y = -12 in the middle, and the seal, centred at -13, covers that edge. The sign
 * on it takes the packet's deep tone, since it stands on the trim.
 */
export const redPacket = (paint: Paint = red, trim: Paint = gold, text = '福') =>
  moved(
    0,
    0,
    lit(boxPath(-32, -48, 64, 96, 6), paint, { depth: 7 }) +
      lit('M-32,-44 Q-32,-48 -28,-48 H28 Q32,-48 32,-44 V-24 C16,-8 -16,-8 -32,-24Z', paint, { depth: 5 }) +
      lit(roundPath(0, -13, 15), trim, { depth: 4 }) +
      sign(text, 20, paint[2], 0, -13) +
      line('M-18,26 q8,-12 18,0 q10,12 18,0', trim[1], 3.4),
    1,
    6,
  );

/** Something under the silver is won, or not. */
export const scratchCard = (paint: Paint = purple, trim: Paint = silver) =>
  moved(
    0,
    0,
    lit(boxPath(-46, -32, 92, 64, 7), paint, { depth: 6 }) +
      lit(boxPath(-36, -4, 50, 26, 4), trim, { depth: 3, line: 2.4 }) +
      spark(-12, 9, 11, paint[1]) +
      sign('好运', 22, '#fff4d8', -12, -18) +
      moved(30, 12, coin(gold), 0.34),
    1,
    -8,
  );

/**
 * The rear leaf uses just the middle and deep tones, so it falls back behind the front one. The
 * sign sits at x = -10, the middle of the front leaf.
 */
export const invitation = (paint: Paint = red, trim: Paint = gold, text = '帖') =>
  moved(
    0,
    0,
    lit('M-10,-44 L34,-48 L36,42 L-8,48Z', [paint[1], paint[2], paint[2]], { depth: 4 }) +
      lit('M-34,-46 L12,-42 L14,48 L-32,42Z', paint, { depth: 6, over: line('M-28,-38 L6,-35 L8,40 L-26,36Z', trim[1], 2.6) }) +
      sign(text, 32, trim[0], -10, 0),
  );

export const arrowUp = (paint: Paint = green) => lit('M0,-46 L38,-6 H18 V42 H-18 V-6 H-38Z', paint, { depth: 7 });
