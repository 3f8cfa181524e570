/**
 * Heads, ears and tails of beasts at large size: they sit on the same necks and belts as people.
 */

import { both, even, gleam, lit, type Paint, paints, part, solid } from '../brushes';
import { line, moved, shape } from '../picture';
import { eyes, type Gaze, seen } from './head';

const { ink, white } = paints;

interface Coat {
  fur: Paint;
  /** Cheeks, muzzle and the tail's tip. */
  pale?: Paint;
  /** The inside of the ears. */
  ears?: string;
}

/** A nose in the middle of a muzzle. */
export const nose = (y: number, size = 1, tone: Paint = ink) =>
  moved(0, y, solid('M0,-9 C11,-9 16,-6 15,0 C12,8 5,11 0,11', tone, { depth: 3, line: 2.4 }) + gleam(-5, -4, 4, 2.4, -16, 0.8), size);

/**
 * The head of a wolf, a fox or a dog; the chin is at 0, 0. Rugged cheeks end in three tufts, others
 * in one.
 */
export function snout({ fur, pale = white, ears = '#4a3450' }: Coat, gaze: Gaze, isRugged = false): string {
  const [lx, ly] = seen(gaze);
  const cheek = isRugged
    ? 'M0,-164 C38,-164 64,-140 70,-104 L76,-84 L106,-88 L92,-62 L114,-46 L90,-36 L98,-10 L64,-14 C42,2 18,8 0,8'
    : 'M0,-158 C38,-158 66,-136 72,-102 C78,-84 92,-74 116,-70 C106,-58 104,-52 106,-42 C92,-42 88,-34 84,-24 C60,-20 34,4 0,6';
  const mask = isRugged
    ? 'M0,-78 C22,-62 34,-52 62,-50 L120,-56 L120,30 L0,30'
    : 'M0,-74 C16,-62 24,-46 48,-46 C72,-46 88,-64 122,-78 L122,30 L0,30';
  const ear =
    lit('M12,-140 C18,-186 40,-230 62,-252 C80,-214 86,-160 72,-100Z', fur, { depth: 7 }) +
    shape('M32,-142 C36,-178 48,-208 60,-226 C70,-194 72,-152 66,-118Z', ears);
  return (
    both(ear) +
    solid(cheek, fur, {
      depth: 9,
      inside: shape(even(mask), pale[1]) + shape(even('M0,-170 L16,-150 L7,-104 L0,-90'), fur[2], 'opacity=".3"'),
    }) +
    moved(
      lx * 7,
      ly * 5,
      eyes(gaze, -84, 31) +
        moved(
          lx * 4,
          0,
          solid('M0,-62 C16,-62 20,-50 30,-36 C38,-18 20,-2 0,0', pale, { depth: 5, line: 2.6 }) +
            nose(-48) +
            line('M0,-38 V-26 M-19,-24 Q-9,-12 0,-26 Q10,-12 21,-28', '#4a2434', 3) +
            (isRugged ? both(shape('M10,-19 L14,-7 L18,-21Z', '#fff', 'stroke="#4a2434" stroke-width="1.8"')) : ''),
        ),
    )
  );
}

/** A bushy tail, 210 long; it rises from the point 0, 0. */
export const bushyTail = ({ fur, pale = white }: Coat) =>
  part(
    'back',
    lit('M-12,0 C-30,-44 -56,-86 -46,-136 C-40,-176 -14,-196 18,-212 C14,-184 44,-166 46,-118 C46,-66 20,-30 12,0Z', fur, {
      depth: 9,
      inside: shape('M-70,-146 L-36,-158 L-24,-138 L-4,-160 L10,-136 L30,-156 L60,-140 V-230 H-70Z', pale[1]),
    }),
  );
