/** What figures wear, and the hides of beasts: trunk from the hips at 0, 0, arm from the shoulder, leg from the hip. */

import { ball, line, mirrored, moved, shape, spot } from '../../tools/motion/draw';
import type { Color } from '../../tools/motion/palette';

/**
 * Each field is a palette name such as 'brown' or 'gold', not a CSS colour. It can go straight to
 * `shape` and `ball`, while `line` and `spot` are given raw values such as '#fffaf0'. That is why
 * trims drawn as lines choose their colour by a comparison instead of passing `trim` on.
 */
export interface Dyes {
  /**
   * Colour of the garment itself. `fur` and `rock` don't read it, because their surface is the
   * hide in `skin`.
   */
  main: Color;
  trim: Color;
  /**
   * Stands for fur and stone as well as human skin. Of the bodies, `bare`, `fur` and `rock` read
   * it, and of the back pieces the three tails do. The others ignore it, so a change of skin
   * doesn't show there.
   */
  skin: Color;
}

/**
 * The parts are SVG strings without a common origin: each is drawn around its own joint, with y
 * growing downwards, so the shoulders have negative y in `trunk`. Within a string later shapes
 * cover earlier ones, which makes the order of the `+` chains part of the drawing.
 */
export interface Body {
  /** Paws and wisps of its own instead of hands. */
  isHandless?: boolean;
  /** Hangs from the hips, behind the trunk. */
  skirt?(dyes: Dyes): string;
  trunk(dyes: Dyes): string;
  /**
   * Gets no hint of left or right, so one drawing has to do for either side.
   */
  arm(dyes: Dyes): string;
  /**
   * Soles lie at y 36 in the boots, the furry feet and the rock feet; a leg of another length
   * would float or sink beside them.
   */
  leg(dyes: Dyes): string;
}

/**
 * Starts at y 22 and leaves everything above it open. It can stand alone only under a long hem, as
 * in `robe` and `gown`, whose lower edges reach past y 28.
 */
const boot = (color: Color) => shape('M-6,22 L6,22 L7,28 C13,28 15,32 14,36 L-7,36 C-8,30 -7,26 -6,22Z', color);

/**
 * The cloth runs down to y 26 and the boot starts at 22, so 4 units overlap and no gap shows at
 * the seam. The boot must come last to cover the end of the cloth.
 */
const trousers = (color: Color, boots: Color) => shape('M-8,-4 C-9,8 -8,16 -7,26 L7,26 C8,16 9,8 8,-4Z', color) + boot(boots);
const sleeve = (color: Color, cuff: Color) =>
  shape('M-6,-4 C-9,6 -8,14 -6,19 L7,19 C8,12 8,4 6,-4 C3,-7 -3,-7 -6,-4Z', color) + shape('M-7,17 h15 v5 h-15Z', cuff);
/**
 * `cuff` isn't used as a colour here, it only selects the tone of the edge: 'gold' gives
 * '#ffe9b0', and any other trim, 'jade' for example, gives '#fffaf0'.
 */
const wideSleeve = (color: Color, cuff: Color) =>
  shape('M-6,-4 C-10,8 -14,18 -14,26 C-6,30 4,28 10,22 C9,12 8,4 6,-4 C3,-7 -3,-7 -6,-4Z', color) +
  line('M-13,25 C-5,28 4,26 10,21', 3.5, cuff === 'gold' ? '#ffe9b0' : '#fffaf0');

/**
 * `satisfies` checks the entries against `Body` but keeps their exact keys, so `keyof typeof
 * bodies` stays a list of names. An annotation as `Record<string, Body>` would widen it to any
 * string.
 */
export const bodies = {
  /** Plates over cloth, with a belt and a skirt of scales. */
  armour: {
    // The belt covers y -9 to -3 and hides the joint between the scales, which start at -8, and
    // the plate, which ends at -6. Drawn any earlier, it would leave both edges visible.
    trunk: ({ main, trim }) =>
      shape('M-19,10 L-16,-8 L18,-8 L22,10 L13,13 L8,8 L2,14 L-5,8 L-12,13Z', 'brown') +
      shape('M-18,-34 C-10,-40 14,-40 20,-34 C22,-22 20,-12 18,-6 L-16,-6 C-19,-14 -20,-24 -18,-34Z', main) +
      ball(5, -23, 6.5, trim) +
      shape('M-17,-9 h36 v6 h-36Z', trim) +
      spot('M-14,-34 C-8,-37 0,-38 4,-38 C-4,-32 -10,-24 -11,-12 L-14,-12 C-17,-20 -16,-28 -14,-34Z', '#fff', 0.25),
    arm: ({ main, trim }) => sleeve('brown', trim) + shape('M-10,2 C-14,-10 -6,-14 1,-13 C9,-12 11,-4 8,4 C2,7 -5,6 -10,2Z', main),
    // `main` goes in as the boot colour, so the feet match the plates while the cloth stays brown.
    leg: ({ main }) => trousers('brown', main),
  },
  /** A long robe with wide sleeves. */
  robe: {
    trunk: ({ main, trim }) =>
      shape('M-15,-36 C-6,-41 12,-41 17,-35 C20,-14 24,8 27,28 C10,34 -12,34 -25,28 C-22,8 -18,-14 -15,-36Z', main) +
      shape('M-4,-39 L6,-22 L14,-38 L18,-32 L8,-10 L10,31 L2,32 L1,-12 L-10,-34Z', trim) +
      shape('M-18,-12 C-6,-8 10,-8 21,-12 L22,-5 C10,-1 -6,-1 -19,-5Z', 'brown'),
    arm: ({ main, trim }) => wideSleeve(main, trim),
    leg: () => boot('black'),
  },
  /** A short crossed jacket, belt and trousers. */
  tunic: {
    // The loose end of the belt starts at y -6, inside the belt (-11 to -4), so that it seems to
    // hang from the knot. Its relative steps lead to y 13, a little below the hem.
    trunk: ({ main, trim }) =>
      shape('M-16,-35 C-8,-40 12,-40 18,-35 C20,-20 20,-8 22,8 C8,13 -8,13 -19,8 C-17,-8 -18,-20 -16,-35Z', main) +
      line('M-4,-37 L10,-12 M14,-37 L3,-22', 4, '#fffaf0') +
      shape('M-18,-11 h38 v7 h-38Z', trim) +
      shape('M8,-6 l6,0 l3,17 l-8,2Z', trim),
    arm: ({ main, trim }) => sleeve(main, trim),
    leg: () => trousers('paper', 'black'),
  },
  /** A dress with a sash. */
  gown: {
    // The band repeats the lower edge of the skirt in reverse, from 31,27 back to -28,28 with the
    // same control points. Change both paths together, or cloth will show below the trim. The top
    // at y -12 disappears behind the sash of `trunk`, which spans -15 to -8.
    skirt: ({ main, trim }) =>
      shape('M-8,-12 C-16,6 -24,18 -28,28 C-14,35 16,35 31,27 C24,16 16,4 13,-12Z', main) +
      shape('M-22,20 C-8,28 12,28 26,19 L31,27 C16,35 -14,35 -28,28Z', trim),
    trunk: ({ main, trim }) =>
      shape('M-13,-35 C-6,-40 10,-40 16,-35 C17,-26 15,-18 14,-10 L-10,-10 C-13,-18 -14,-26 -13,-35Z', main) +
      line('M-4,-37 L5,-25 L13,-37', 3.5, '#fffaf0') +
      shape('M-11,-15 h26 v7 h-26Z', trim) +
      shape('M4,-9 C12,0 14,10 12,20 L5,18 C6,8 4,0 -1,-8Z', trim),
    arm: ({ main, trim }) => wideSleeve(main, trim),
    leg: ({ trim }) => boot(trim),
  },
  /** Strong arms, a strap and a kilt. */
  bare: {
    // The strap is one path drawn twice, 6.5 wide and then 3 wide in gold, which leaves a rim of
    // 1.75 on each side. Its lower end at y -8 is hidden by the kilt and belt that follow.
    trunk: ({ main, trim, skin }) =>
      shape('M-22,-34 C-10,-41 14,-41 24,-34 C24,-20 18,-10 17,-4 L-15,-4 C-17,-12 -23,-20 -22,-34Z', skin) +
      line('M-4,-22 q6,4 12,0 M4,-18 v8', 2) +
      line('M-16,-35 L14,-8', 6.5) +
      line('M-16,-35 L14,-8', 3, '#d39a3a') +
      shape('M-17,-8 L19,-8 L23,12 L12,9 L3,14 L-8,9 L-19,12Z', main) +
      shape('M-18,-10 h38 v7 h-38Z', trim),
    arm: ({ trim, skin }) =>
      shape('M-8,-5 C-12,4 -9,14 -6,20 L8,20 C10,12 10,2 7,-5 C3,-9 -4,-9 -8,-5Z', skin) + shape('M-7,14 h15 v7 h-15Z', trim),
    leg: ({ skin }) => trousers(skin, 'brown'),
  },
  /** An open coat with a high collar. */
  coat: {
    // Shirt first, then the two halves of the coat, which leave a gap: at y -14 the left one ends
    // at x 1 and the right one begins at x 8, so 7 units of shirt show. The belt comes last and
    // ties the halves together.
    trunk: ({ main, trim }) =>
      shape('M-13,-35 h28 l2,40 h-30Z', 'paper') +
      shape('M-6,-38 C-14,-38 -18,-34 -18,-30 C-19,-8 -22,10 -26,24 C-18,28 -8,27 -4,24 L1,-14 Z', main) +
      shape('M10,-38 C16,-38 20,-34 20,-30 C22,-8 24,10 27,22 C22,26 16,26 12,23 L8,-14Z', main) +
      shape('M-14,-30 L-16,-44 L2,-36Z', trim) +
      shape('M9,-36 L22,-43 L19,-29Z', trim) +
      shape('M-16,-13 h35 v6 h-35Z', trim),
    arm: ({ main, trim }) => sleeve(main, trim),
    leg: () => trousers('navy', 'black'),
  },
  /** A furry or feathered body with a light belly. */
  fur: {
    isHandless: true,
    trunk: ({ skin, trim }) =>
      shape('M-17,-34 C-8,-41 12,-41 19,-34 C27,-18 25,4 16,10 C6,14 -6,14 -14,10 C-25,4 -25,-18 -17,-34Z', skin) +
      spot('M-4,-30 C4,-34 14,-32 17,-26 C22,-14 20,0 13,6 C4,9 -4,7 -8,2 C-13,-10 -11,-24 -4,-30Z', '#fffaf0', 0.75) +
      shape('M-17,-36 C-6,-30 12,-30 20,-36 L19,-29 C10,-23 -8,-23 -18,-29Z', trim),
    arm: ({ skin }) =>
      shape('M-7,-5 C-12,6 -10,18 -7,26 C-3,32 6,32 9,26 C10,14 10,4 7,-5 C3,-9 -3,-9 -7,-5Z', skin) + line('M-2,29 v-4 M4,29 v-4'),
    leg: ({ skin }) =>
      shape('M-9,-4 C-11,8 -9,18 -8,26 C-10,32 -8,36 -4,36 L13,36 C16,31 12,27 8,26 C10,14 10,6 8,-4Z', skin) + line('M4,35 v-4 M9,35 v-4'),
  },
  /** Blocks of rock. */
  rock: {
    isHandless: true,
    trunk: ({ skin, trim }) =>
      shape('M-24,-30 L-12,-40 L18,-40 L28,-28 L24,0 L10,12 L-10,12 L-22,2Z', skin) +
      line('M-14,-34 l6,10 l-6,8 M18,-8 l-8,4 l2,8') +
      shape('M-3,-24 l8,-6 l8,6 l-3,9 h-10Z', trim) +
      spot('M-23,-29 L-12,-39 L17,-39 L8,-33 L-10,-30 L-17,-20Z', '#fff', 0.25),
    // The forearm begins at y 11 to 12, where the upper block ends, so the two stones touch at the
    // elbow without a gap.
    arm: ({ skin }) => shape('M-10,-6 L2,-10 L10,-3 L9,12 L-8,12Z', skin) + shape('M-11,12 L10,11 L13,26 L4,33 L-9,31 L-14,22Z', skin),
    leg: ({ skin }) => shape('M-10,-2 L9,-2 L10,18 L-9,18Z', skin) + shape('M-12,17 L11,17 L16,36 L-12,36Z', skin),
  },
  /** Mist that ends in a wisp, without legs. */
  wisp: {
    isHandless: true,
    // The outline narrows to a point at -10,34, which takes the place of the legs.
    trunk: ({ main, trim }) =>
      shape('M-15,-34 C-6,-40 12,-40 18,-34 C24,-14 24,4 14,16 C8,24 -4,26 -10,34 C-12,26 -18,22 -20,10 C-24,-6 -20,-22 -15,-34Z', main) +
      shape('M-16,-34 C-4,-28 10,-28 19,-34 L19,-27 C10,-21 -8,-21 -18,-27Z', trim),
    arm: ({ main }) => shape('M-5,-4 C-10,6 -8,18 0,28 C6,20 9,6 6,-4 C3,-7 -3,-7 -5,-4Z', main),
    leg: () => '',
  },
} satisfies Record<string, Body>;

/** What is fastened to the shoulders and swings behind the body, from its upper middle. */
export const backs = {
  cape: ({ main, trim }: Dyes) =>
    shape('M-2,-4 C10,-6 18,-4 22,0 C20,24 14,44 8,58 C-8,62 -26,60 -40,52 C-26,34 -16,14 -2,-4Z', main) +
    line('M6,55 C-8,59 -24,57 -36,50', 3.5, trim === 'gold' ? '#ffe9b0' : '#fffaf0'),
  wings: () => {
    const feathers =
      'M4,4 C-14,-30 -46,-46 -66,-42 C-60,-34 -56,-30 -58,-24 C-52,-22 -50,-18 -52,-12 C-46,-10 -42,-6 -42,0 C-28,4 -10,14 4,16Z';
    return (
      shape(feathers, 'white') +
      line('M-12,-8 C-26,-22 -40,-28 -52,-28 M-10,0 C-22,-8 -34,-14 -46,-14 M-8,6 C-18,0 -28,-3 -38,-2', 2, '#a4adbf')
    );
  },
  batWings: ({ trim }: Dyes) =>
    shape('M4,4 C-10,-34 -40,-52 -62,-50 C-54,-38 -54,-26 -58,-14 C-46,-18 -38,-14 -34,-2 C-26,-8 -16,-4 -12,8 C-6,4 0,8 4,14Z', trim) +
    line('M0,4 L-52,-42 M-2,6 L-54,-18 M-4,8 L-33,-5'),
  /** The flags that generals carry on their backs. */
  flags: ({ main, trim }: Dyes) =>
    [-78, -50, 50, 78]
      .map((turn, at) => {
        // Colours alternate by position and not by side: -78 and 50 get `main`, -50 and 78 get
        // `trim`. The pairs are therefore not mirror images in colour.
        const flag = shape('M0,-74 L-27,-66 L-20,-58 L-27,-50 L0,-42Z', at % 2 ? trim : main);
        const pole = line('M0,0 V-78', 5.5) + line('M0,0 V-78', 2.4, '#d39a3a');
        // The cloth is drawn to the left of the pole. Turned by -78 degrees, that side points
        // down; turned by 78 it would point up, so flags with a positive turn are mirrored first
        // and hang down as well.
        return moved(2, 2, pole + (turn > 0 ? mirrored(flag) : flag), turn);
      })
      .join(''),
  quiver: ({ trim }: Dyes) =>
    moved(
      -15,
      2,
      line('M-5,-18 V-34 M1,-18 V-38 M7,-18 V-33', 4.5) +
        line('M-5,-18 V-34 M1,-18 V-38 M7,-18 V-33', 2, '#fffaf0') +
        shape('M-9,-18 h20 l-2,44 h-16Z', 'brown') +
        shape('M-10,-19 h22 v8 h-22Z', trim),
      -26,
    ),
  shell: ({ trim }: Dyes) =>
    shape('M14,-8 C-20,-16 -36,6 -32,26 C-28,44 -6,48 14,40Z', trim) + line('M-8,-8 C-16,6 -16,26 -6,42 M-32,16 H12'),
  // One tail drawn at three turns, 30 degrees apart, with the last on top. `translate` stands
  // before `rotate`, so each turns about its own root at 4,30; in the other order the roots would
  // spread apart.
  foxTails: ({ skin }: Dyes) =>
    [-46, -16, 14]
      .map(
        (turn) =>
          `<g transform="translate(4 30) rotate(${turn})">${shape('M4,4 C-20,2 -40,-14 -42,-36 C-42,-46 -36,-52 -30,-54 C-30,-40 -8,-28 8,-8Z', skin)}${spot('M-40,-34 C-41,-44 -36,-50 -31,-52 C-31,-44 -26,-38 -20,-33 C-28,-36 -34,-36 -40,-34Z', '#fffaf0')}</g>`,
      )
      .join(''),
  brushTail: ({ skin }: Dyes) =>
    moved(
      0,
      32,
      shape('M4,4 C-22,10 -46,0 -52,-20 C-56,-34 -46,-42 -38,-42 C-40,-30 -14,-20 8,-8Z', skin) +
        spot('M-50,-20 C-54,-32 -46,-39 -39,-40 C-39,-33 -34,-28 -28,-24 C-36,-24 -44,-24 -50,-20Z', '#fffaf0'),
    ),
  // The inner stroke is written by hand because it is painted with `url(#...)`: it needs an
  // element with the name of the skin colour as its id in the same SVG. Both strokes must keep the
  // same path, or the rim becomes uneven.
  tail: ({ skin }: Dyes) =>
    line('M2,34 C-22,40 -34,24 -30,8 C-28,0 -20,2 -22,10', 9) +
    `<path d="M2,34 C-22,40 -34,24 -30,8 C-28,0 -20,2 -22,10" fill="none" stroke="url(#${skin})" stroke-width="4.5"/>`,
  /** Silk that floats around the shoulders. */
  silk: ({ trim }: Dyes) => {
    const band = 'M24,-2 C10,-34 -34,-40 -42,-8 C-46,12 -28,16 -34,40';
    return line(band, 9.5) + line(band, 5, trim === 'gold' ? '#ffe9b0' : trim === 'pink' ? '#f7b6c0' : '#8fdccf');
  },
  /** A disc of light behind the shoulders. */
  sun: () =>
    `<circle cx="2" cy="-20" r="42" fill="none" stroke-width="8"/><circle cx="2" cy="-20" r="42" fill="none" stroke="#ffe9b0" stroke-width="4"/>` +
    [0, 45, 90, 135, 180, 225, 270, 315]
      .map((turn) => `<g transform="translate(2 -20) rotate(${turn})">${shape('M-4,-44 L0,-56 L4,-44Z', 'gold')}</g>`)
      .join(''),
  // Scabbard, guard and hilt are drawn upright and tilted as one group, so they stay in line when
  // the angle of -40 changes. The guard reaches from y -20 to -15 and covers the top of the
  // scabbard at -16.
  sword: ({ trim }: Dyes) =>
    moved(
      -15,
      2,
      shape('M-4,-16 h8 v58 l-4,6 l-4,-6Z', 'brown') + shape('M-9,-20 h18 v5 h-18Z', trim) + shape('M-3,-40 h6 v20 h-6Z', 'black'),
      -40,
    ),
};
