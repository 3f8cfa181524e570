/** What is written, drawn and sent. */

import { ball, both, boxPath, LINE, lit, type Paint, paints, rod, roundPath, shine, solid, spark, times } from '../brushes';
import { words } from '../lettering';
import { disc, line, moved, rect, shape } from '../picture';

/**
 * Each paint is a list of shades picked by index: [1] fills flat shapes such as the red sun, [2]
 * rules the writing on a page. White is left out of this list, so calendar reads paints.white
 * itself.
 */
const { gold, red, paper, purple, blue, jade, ink, wood, yellow, silver, green } = paints;
/**
 * The edge has width 0, so the fill alone must stand out from what lies beneath. In charm the y of
 * 11 is the middle of the paper label, which runs from -12 to 34.
 */
const sign = (text: string, size: number, fill: string, x = 0, y = 0) => moved(x, y, words(text, size, { fill, edge: LINE, width: 0 }));

/**
 * Parts are joined as SVG text, so later ones lie on top. The page block is drawn first and set 6
 * right and 8 down of the cover, which leaves it showing at the right and bottom edges. The five
 * binding marks fall at y -40, -22, -4, 14 and 32, within the cover's -50 to 42.
 */
export const book = (cover: Paint = blue, page: Paint = paper) =>
  moved(
    0,
    0,
    lit('M-30,-44 H36 V50 H-30Z', page, { depth: 4 }) +
      lit('M-38,-50 H30 V42 H-38Z', cover, { depth: 7 }) +
      lit(boxPath(-10, -36, 26, 46, 3), page, { depth: 3, line: 2.4 }) +
      line('M3,-28 V2 M-3,-26 V-6', cover[2], 2.6) +
      line(
        times(5, (at) => `M-38,${-40 + at * 18}h12`),
        page[0],
        3,
      ),
    0.96,
    7,
  );

/**
 * Both outlines run from x=0 back to x=0 and describe the right half only. The cover goes first so
 * that just its rim shows round the page. The spine line comes after the page and has the same
 * ends, -18 and 34, so it covers the seam between the halves.
 */
export const openBook = (cover: Paint = jade, page: Paint = paper) =>
  shine(0, -20, 50, '#fff4b8', 'd0') +
  solid('M0,30 C16,22 34,22 50,28 L50,40 C34,34 16,36 0,44', cover, { depth: 4 }) +
  solid('M0,-18 C14,-28 32,-28 46,-22 L46,30 C32,24 14,24 0,34', page, {
    depth: 5,
    inside: both(line('M8,-12 Q22,-19 38,-14 M8,0 Q22,-7 38,-2 M8,12 Q22,5 38,10', page[2], 2.6, 'opacity=".7"')),
  }) +
  line('M0,-18 V34', LINE, 2.6) +
  spark(-16, -38, 8) +
  spark(6, -46, 11) +
  spark(24, -36, 7);

/**
 * The rods at y -40 and 40 come after the page because they hide its cut ends at -38 and 38. The
 * knobs are joined with an empty string, since adding a bare array to a string would put commas
 * into the markup.
 */
export const scroll = (trim: Paint = red, page: Paint = paper) =>
  moved(
    0,
    0,
    lit('M-28,-38 H28 C24,-16 32,14 28,38 H-28 C-32,14 -24,-16 -28,-38Z', page, { depth: 6 }) +
      line('M-16,-20 H16 M-16,-8 H12 M-16,4 H16 M-16,16 H6', page[2], 3.4, 'opacity=".8"') +
      rod('M-36,-40 H36 M-36,40 H36', trim, 12) +
      [-42, 42].map((x) => ball(x, -40, 6, gold) + ball(x, 40, 6, gold)).join(''),
    1,
    6,
  );

/** Closed, with a band. */
export const roll = (paint: Paint = purple, trim: Paint = gold) =>
  moved(
    0,
    0,
    rod('M-50,0 H50', wood, 8) +
      lit(boxPath(-38, -16, 76, 32, 5), paint, { depth: 6 }) +
      lit(boxPath(-10, -17, 20, 34, 2), trim, { depth: 3 }) +
      [-38, 32].map((x) => lit(boxPath(x, -17, 7, 34, 2), trim, { depth: 2, line: 2.4 })).join('') +
      line('M0,16 q10,10 2,22 M-4,16 q-8,10 0,18', trim[1], 4),
    1,
    -42,
  );

/** A picture that hangs: mountains and a red sun. */
export const hangingPicture = (page: Paint = paper, hill: Paint = blue) =>
  lit(boxPath(-30, -40, 60, 80), page, {
    depth: 5,
    inside:
      disc(12, -20, 8, red[1]) +
      shape('M-30,30 L-12,-8 L0,12 L10,2 L30,30 V42 H-30Z', hill[1]) +
      shape('M-30,30 L-12,-8 L-8,2 L-20,30Z', hill[0]),
  }) +
  rod('M-38,-42 H38 M-38,42 H38', wood, 8) +
  line('M-20,-44 L0,-56 L20,-44', LINE, 2.6);

/**
 * The two fold lines stop at (10,2) and its mirror point, just inside the flap, so the flap must
 * follow them to hide their ends. The wax covers y -5 to 17 and with it the flap's tip near 10.
 */
export const letter = (page: Paint = paper, wax: Paint = red) =>
  moved(
    0,
    0,
    lit(boxPath(-46, -30, 92, 62, 4), page, { depth: 6 }) +
      line('M-44,30 L-10,2 M44,30 L10,2', page[2], 2.6) +
      lit('M-46,-30 H46 L6,8 Q0,12 -6,8Z', page, { depth: 4 }) +
      ball(0, 6, 11, wax),
    1,
    -8,
  );

/**
 * The folds stand at x -16 and 16. The shaded panel repeats four corners of the outline exactly,
 * so a fold that moves has to be changed in both paths. The dashed trail ends at (28,-12), just
 * under the cross.
 */
export const map = (page: Paint = paper, trail: Paint = red) =>
  lit('M-46,-26 L-16,-38 L16,-26 L46,-38 V26 L16,38 L-16,26 L-46,38Z', page, {
    depth: 6,
    inside: shape('M-16,-38 L16,-26 V38 L-16,26Z', page[2], 'opacity=".3"'),
  }) +
  shape('M-34,14 l10,-20 l10,16Z M-22,16 l8,-14 l8,12Z', green[1]) +
  line('M-18,20 C-4,26 2,6 14,8 C24,10 20,-6 28,-12', trail[1], 4, 'stroke-dasharray="6 7"') +
  line('M24,-26 l13,13 M37,-26 l-13,13', trail[1], 6);

/**
 * The written lines shorten to x 14 and then 4 to leave the lower right corner free for the seal,
 * which fills x 3 to 25 and y 17 to 39.
 */
export const contract = (page: Paint = paper, wax: Paint = red) =>
  moved(
    0,
    0,
    lit('M-32,-46 H32 V46 H-32Z', page, { depth: 6 }) +
      line('M-20,-30 H20 M-20,-17 H20 M-20,-4 H14 M-20,9 H4', page[2], 4) +
      ball(14, 28, 11, wax),
    1,
    6,
  );

/** Yellow paper with a spell in red. */
export const spell = (page: Paint = yellow, signs: Paint = red) =>
  shine(0, 0, 50, page[0], 'b0') +
  moved(
    0,
    0,
    lit(boxPath(-21, -50, 42, 100, 3), page, { depth: 5 }) +
      line('M-10,-36 H10 M0,-40 V-18 M-10,-18 H10 M-9,-4 H9 M-9,8 H9 M0,-4 V30 M-10,34 q10,-12 20,0', signs[1], 4.6),
    1,
    7,
  );

/** A little bag with a wish in it. */
export const charm = (paint: Paint = red, trim: Paint = gold, text = '安') =>
  line('M0,-30 C-16,-54 -26,-40 -10,-34 M0,-30 C16,-54 26,-40 10,-34', trim[1], 4.6) +
  solid('M0,-32 L20,-32 L32,-18 L32,44 Q28,48 22,48 L0,48', paint, { depth: 7 }) +
  lit(boxPath(-19, -12, 38, 46, 4), paper, { depth: 4 }) +
  sign(text, 30, paint[1], 0, 11) +
  ball(0, -28, 5, trim);

/**
 * The header repeats the page's corner radius of 7 so that their top corners coincide. Below it
 * the page runs from -14 to 46, and the digit sits at the middle, 16. The rings reach from -50 to
 * -28 and so straddle the top edge at -38.
 */
export const calendar = (paint: Paint = red, page: Paint = paints.white) =>
  lit(boxPath(-38, -38, 76, 84, 7), page, { depth: 6 }) +
  lit('M-38,-31 Q-38,-38 -31,-38 H31 Q38,-38 38,-31 V-14 H-38Z', paint, { depth: 4 }) +
  [-20, 20].map((x) => lit(boxPath(x - 5, -50, 10, 22, 5), silver, { depth: 2, line: 2.6 })).join('') +
  moved(0, 16, words('7', 44, { fill: paint[1], edge: '#fff', width: 0, block: true }));

/**
 * The arm is drawn with its hinge at the origin, then moved to the body's top left corner
 * (-44,-16) and turned by -12, so it swings about that corner. Its stripes start at x 8, 32, 56
 * and 80.
 */
export const clapper = (paint: Paint = ink, light: Paint = blue) =>
  lit(boxPath(-44, -16, 88, 60, 5), paint, { depth: 6 }) +
  moved(
    -44,
    -16,
    lit(boxPath(0, -20, 90, 18, 2), paint, {
      depth: 2,
      inside: times(4, (at) => shape(`M${8 + at * 24},-2 l12,-18 h12 l-12,18Z`, '#ffffff')),
    }),
    1,
    -12,
  ) +
  lit('M-12,-2 L20,14 L-12,32Z', light, { depth: 3 });

export const notebook = (cover: Paint = wood, page: Paint = paper) => book(cover, page);

/**
 * The order hides the joints: the trim, y 2 to 14, covers the shaft's end at 8, and the hair
 * starts at 13 against it. The brush is built upright and the turn of 38 comes last, so edit the
 * coordinates as if it stood straight.
 */
export const brush = (shaft: Paint = green, hair: Paint = ink, trim: Paint = gold) =>
  moved(
    0,
    0,
    rod('M0,-54 V8', shaft, 9) +
      lit('M-7,2 H7 V14 H-7Z', trim, { depth: 2 }) +
      solid('M0,13 L9,14 C14,28 8,42 0,56', hair, { depth: 4 }) +
      rect(-2, -46, 2, 40, 1, shaft[0]),
    1,
    38,
  );

/**
 * The well gets LINE for each of its three shades, which makes it one flat dark colour. The stick
 * reaches 14 below its turning point on the stone's top edge, so it overlaps the stone.
 */
export const inkstone = (paint: Paint = ink, stick: Paint = gold) =>
  lit(boxPath(-46, -14, 92, 52, 10), paint, { depth: 7 }) +
  lit(roundPath(-8, 10, 28, 15), [LINE, LINE, LINE], { depth: 2 }) +
  moved(24, -14, lit(boxPath(-7, -30, 14, 44, 4), stick, { depth: 3 }), 1, 32) +
  line('M-26,4 q8,-6 16,-5', '#8c84b8', 3);
