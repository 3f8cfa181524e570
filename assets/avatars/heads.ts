/** Heads of figures: people by age and temper, and the heads of beasts. All look to the right, from the neck at 0, 0. */

import { ball, line, moved, nameOf, oval, shape, spot } from '../../tools/motion/draw';
import { type Color, colors, INK } from '../../tools/motion/palette';

/** Where the eyes sit, so that every head can blink. */
export interface Eyes {
  /**
   * Centre of the near eye, the left one in the drawing. The far eye lies at `x + apart`; for the
   * frog that is 2 + 22 = 24.
   */
  x: number;
  /**
   * Negative, because the neck is at 0 and y grows downwards.
   */
  y: number;
  /** Distance of the far eye; 0 for a head seen from the side. */
  apart: number;
  /** What they look like while they are open; beasts have round ones. */
  open?: string;
}

/**
 * Eyes are kept apart from the drawing: `draw` returns a face with at most empty sockets or
 * eyeballs, and the eyes go on top of it. If a head moves its face, `eyes` has to move with it.
 */
export interface Head {
  eyes: Eyes;
  /**
   * For beasts `skin` is the colour of the fur or hide. `hair` is read by two heads only, for the
   * mane of the dragon and the cap of the mushroom; the panda and the skull ignore both colours.
   */
  draw(skin: Color, hair: Color): string;
}

// ---- people ------------------------------------------------------------------------------------------

interface Look {
  /**
   * Half the width, as the outline runs from `-wide` to `wide`.
   */
  wide: number;
  /**
   * Roughly the height of the upper lid above the centre. The control points lie at 1.3 times this
   * value, but a curve only comes three quarters of the way to them: for 6.4 the lid peaks at
   * about -6.1.
   */
  high: number;
  /**
   * A CSS colour, written straight into `fill`, not a palette name.
   */
  iris: string;
  /** Degrees by which the outer corners are raised. */
  tilt?: number;
  /**
   * Draws the lid 2.2 past the outer corner instead of 0.3, starts it higher and makes it thicker,
   * so that it ends in a lash.
   */
  lash?: boolean;
}

/** The lid is heavy at the outer corner and ends before the inner one. */
const eye = ({ wide, high, iris, tilt = 0, lash }: Look, x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) rotate(${x < 12 ? tilt : -tilt}) scale(${size} 1)" stroke="none">` +
  `<path d="M${-wide},.4 C${-wide * 0.6},${-high * 1.3} ${wide * 0.6},${-high * 1.3} ${wide},.4 C${wide * 0.6},${high} ${-wide * 0.6},${high} ${-wide},.4Z" fill="#fff"/>` +
  `<ellipse cx=".7" cy="${-high * 0.08}" rx="${wide * 0.66}" ry="${high * 0.8}" fill="${iris}"/><ellipse cx=".9" cy="${-high * 0.2}" rx="${wide * 0.42}" ry="${high * 0.56}" fill="${INK}"/>` +
  `<circle cx="${-wide * 0.1}" cy="${-high * 0.42}" r="${wide * 0.27}" fill="#fff"/>` +
  `<path transform="scale(${x < 12 ? 1 : -1} 1)" d="M${-wide - (lash ? 2.2 : 0.3)},${lash ? -1.6 : 0.4} C${-wide * 0.6},${-high * 1.4} ${wide * 0.5},${-high * 1.34} ${wide * 0.94},${-high * 0.34}" fill="none" stroke="${INK}" stroke-width="${lash ? 2.2 : 1.8}"/></g>`;

/**
 * Shared by the open and the laughing eyes of people. `open` repeats 7.5 and -23 as plain numbers,
 * so a change here needs the same change there, or the eyes will blink beside the place where they
 * are drawn.
 */
const FRONT = { x: 7.5, y: -23, apart: 12 };
/**
 * The far eye is squeezed to 0.84 of its width because the head is turned; its height stays. `eye`
 * tells the two apart by x: below 12 it is the near one. With a tilt of 4 the near eye turns by 4
 * degrees and the far one by -4, which raises both outer corners, and the lid of the far eye is
 * mirrored.
 */
const open = (look: Look): Eyes => ({ ...FRONT, open: eye(look, 7.5, -23, 1) + eye(look, 19.6, -23.4, 0.84) });
/** Some people laugh with their eyes. */
const LAUGHING: Eyes = { ...FRONT, open: line('M3,-21.5 q4.4,-5.4 9,0 M16,-22 q3.6,-5 7.4,-.4', 3.4) };

/**
 * Two ellipses, centred at x 1.4 and 20.1, the far one smaller. Each consists of two half arcs,
 * because an SVG arc that ends where it starts draws nothing.
 */
const cheeks = spot(
  'M-3,-14.5 a4.4,2.8 0 1 0 8.8,0 a4.4,2.8 0 1 0 -8.8,0 M17.6,-14.6 a2.5,2.2 0 1 0 5,0 a2.5,2.2 0 1 0 -5,0',
  '#ee6a5c',
  0.38,
);
/**
 * Used by `elder` and `granny`; the other people draw simpler noses of their own.
 */
const nose = line('M16.4,-21 q1,2.2 3,3.4 q1,2.8 -2,3.2 q-1.6,.2 -2.6,-.8', 2);
/**
 * Lies inside the outline of the face, so it has to be added after the face or it would be
 * covered.
 */
const ear = (skin: Color) => oval(-12.5, -20, 4.4, 6, skin) + line('M-14,-22 q3.4,.6 2,4.4', 1.6);

/** Slit eyes under a heavy brow, so that nobody takes them for friends. */
export const menace = ({ x, y, apart }: Eyes, glow: string) =>
  (apart ? [0, apart] : [0])
    .map((away) => {
      // `away` is 0 for the near eye, which keeps its shape. The far one is mirrored and narrowed
      // to 0.86, so that both brows slope down towards the nose.
      const flip = away ? -0.86 : 1;
      // Slit, pupil and brow are painted in this order, so the brow cuts off the top of the glow.
      // The group switches the inherited outline off, and the brow sets a stroke of its own again.
      return `<g transform="translate(${x + away} ${y}) scale(${flip} 1)" stroke="none"><path d="M-6,-4.6 L5.6,1 C4,5 -4,5 -6,-4.6Z" fill="${glow}"/><path d="M-.6,-2 q2,3 .4,5.8 q-2.4,-2.4 -.4,-5.8Z" fill="${INK}"/><path d="M-7.4,-6.4 L6.6,.6" fill="none" stroke="${INK}" stroke-width="2.6"/></g>`;
    })
    .join('');

/**
 * People take their eyes from `open` or `LAUGHING`. The beasts give only a position and leave
 * `open` out, which selects the round eyes.
 */
export const heads = {
  child: {
    eyes: open({ wide: 4.6, high: 6.4, iris: '#8a5434' }),
    // The dark mouth comes before the tongue, which lies inside it. This head has the tallest eyes
    // of the people, 6.4, and its brows are short and high to leave room for them.
    draw: (skin) =>
      shape('M-21,-27 C-22,-54 28,-56 29,-28 C30,-12 20,-3 6,-3 C-10,-3 -21,-11 -21,-27Z', skin) +
      cheeks +
      line('M2,-33 q4,-3 8,-1.4 M17,-34 q3.4,-1.6 6.4,.8', 2.4) +
      line('M15.4,-16.4 q1.4,.6 .2,1.6', 2) +
      spot('M10,-12 q5,1.6 9.6,-.8 q-.6,6.4 -4.8,6.4 q-4,0 -4.8,-5.6Z', '#a8323c') +
      spot('M11.6,-7.8 q3,-2 6,-.4 q-3,3.2 -6,.4Z', '#f08a86'),
  },
  maiden: {
    eyes: open({ wide: 4.6, high: 5.4, iris: '#4c6a8c', tilt: 4, lash: true }),
    // The jaw narrows to a small chin near x 6. No ear is drawn, so that side of the face is plain
    // if the hair leaves it open.
    draw: (skin) =>
      shape('M-20,-31 C-21,-54 26,-56 27,-32 C27.4,-20 20,-9 11,-3.4 C7.6,-1.6 4,-2 1,-4 C-10,-9 -19,-18 -20,-31Z', skin) +
      cheeks +
      line('M1.6,-31.6 q5,-3.4 10,-.6 M16.6,-32.4 q3.8,-2.2 7.4,1', 2.2) +
      line('M15.8,-17.4 q1.2,.8 0,1.8', 1.8) +
      spot('M10.6,-10.4 q2.4,-2 4,-.8 q1.8,-1.2 3.8,.4 q-2,3.2 -4,3.2 q-2.2,0 -3.8,-2.8Z', '#cc4450'),
  },
  youth: {
    eyes: open({ wide: 4.3, high: 5, iris: '#5c4434', tilt: 3 }),
    draw: (skin) =>
      shape('M-20,-31 C-21,-54 26,-56 27,-31 C27,-20 24,-10 15.6,-4 C11,-1.8 5,-1.8 1,-4 C-10,-8 -19,-17 -20,-31Z', skin) +
      ear(skin) +
      line('M1.2,-31.8 L11.8,-30.4 M16.2,-30.6 L24.4,-32.2', 3.8) +
      line('M16,-20 q2.4,2.8 .6,4', 2) +
      line('M10,-10.4 q4.6,2.6 9.4,-1.8', 2.6),
  },
  veteran: {
    eyes: open({ wide: 4, high: 3.7, iris: '#4a3a34' }),
    // Both brows fall towards the nose, the near one from y -32 to -27.6, the far one from -31.6
    // to -27.8, and the jaw is cut square by a straight side. These two features make the face
    // stern.
    draw: (skin) =>
      shape('M-21,-31 C-22,-54 27,-56 28,-31 L27,-13 C25,-5 19,-2 12,-2 H2 C-8,-3 -19,-14 -21,-31Z', skin) +
      ear(skin) +
      line('M.6,-32 L12.4,-27.6 M16,-27.8 L25.6,-31.6', 4.9) +
      line('M16.6,-22 q3.6,4.4 .8,6', 2) +
      line('M10,-9 q4.6,-2 9.6,-.2', 2.8),
  },
  elder: {
    eyes: LAUGHING,
    // The brows are always white, whatever the colour of the hair, because they are part of the
    // face and `hair` isn't read here.
    draw: (skin) =>
      shape('M-19,-32 C-20,-55 25,-57 26,-33 C27,-22 25,-16 22,-10 C18,-2 12,0 7,0 C-4,-2 -17,-16 -19,-32Z', skin) +
      ear(skin) +
      cheeks +
      nose +
      line('M1,-16.4 q2.6,1.6 5.4,1 M4,-41 q7,-2.4 14,0 M6,-37.4 q6,-1.6 11,0', 1.7) +
      shape('M-2,-27 C0,-35 9,-35 13,-29 C8,-30 3,-29 -2,-27Z M16,-29.6 C19,-35 25,-33 28,-27 C24,-29.4 20,-29.8 16,-29.6Z', 'white', 0.4),
  },
  granny: {
    eyes: LAUGHING,
    draw: (skin) =>
      shape('M-20,-28 C-22,-54 27,-56 28,-30 C29,-14 20,-2 6,-2 C-10,-2 -20,-12 -20,-28Z', skin) +
      cheeks +
      line('M1,-31 q5,-4 10,-1 M17,-32 q4,-2.4 7,.8', 2) +
      nose +
      line('M-1,-19 l-3,-1.4 M-1,-17 l-3,.4 M7,-12.4 q-1.6,3 .4,5.6 M22,-12.6 q1.6,2.4 .2,4.8 M5,-41 q6,-2 12,0', 1.6) +
      line('M10,-9.4 q4.6,3.6 9.4,-.4', 2.6),
  },
  sly: {
    eyes: open({ wide: 4.8, high: 3, iris: '#3f7a5c', tilt: 9 }),
    // The smirk comes from asymmetry: the far brow climbs to y -34 while the near one stays around
    // -28, and the mouth rises 4 units towards the far side.
    draw: (skin) =>
      shape('M-19,-32 C-20,-55 25,-57 26,-33 C26,-20 20,-8 11.4,-2.4 C8.6,-1 5.6,-1.4 3,-3 C-8,-9 -18,-19 -19,-32Z', skin) +
      ear(skin) +
      line('M1,-27.8 q6,-3.6 11,-.4 M16,-30 q4,-5.4 9.4,-4', 2.8) +
      line('M16.2,-20.4 q2.6,3 .4,4.4', 1.9) +
      line('M10,-8.6 q6.4,.8 10,-4', 2.4),
  },
  fury: {
    eyes: open({ wide: 4.4, high: 4.4, iris: '#b04a2c' }),
    // The bared teeth are a pale field with a grid of lines over it. The field sets no stroke and
    // takes the one of the group around it, so its outline matches the rest only inside such a
    // group.
    draw: (skin) =>
      shape('M-21,-31 C-22,-54 27,-56 28,-31 L28,-13 C25,-4 19,-1 12,-1 H2 C-8,-2 -19,-14 -21,-31Z', skin) +
      ear(skin) +
      line('M-.4,-34.4 L12.8,-27 M15.8,-27.2 L27,-33.4', 5.6) +
      line('M17,-21.4 q4,4.4 .6,6 M13,-31 v-3 M15.6,-31 v-3', 2) +
      `<path d="M6.6,-12 Q14,-15 22.6,-12.6 L21.6,-5.6 Q14,-4 7.6,-5.4Z" fill="#fffaf0"/>` +
      line('M7,-8.8 H22 M11,-13 V-5.2 M14.8,-13.6 V-4.8 M18.6,-13.4 V-5', 1.7),
  },

  // ---- beasts, spirits, things that walk ---------------------------------------------------------------
  dragon: {
    eyes: { x: 11, y: -31, apart: 14 },
    // One horn is drawn before the mane and skull and the other after them, which puts the first
    // behind the head and the second in front. Whiskers come near the end because they cross the
    // muzzle. Scale marks use the second tone of the skin colour, looked up in `colors`, since
    // `line` needs a CSS value.
    draw: (skin, hair) =>
      shape('M10,-50 C8,-64 0,-74 -10,-82 C10,-82 26,-70 24,-48Z', 'gold') +
      shape(
        'M-6,-54 C-22,-50 -30,-62 -42,-58 C-38,-52 -40,-48 -46,-44 C-40,-42 -38,-36 -44,-30 C-38,-28 -36,-22 -40,-14 C-30,-12 -22,-4 -12,-4Z',
        hair,
      ) +
      shape(
        'M-20,-28 C-23,-56 8,-60 20,-47 C24,-42 30,-42 36,-42 C46,-41 49,-31 46,-24 C43,-10 26,-3 8,-3 C-10,-3 -19,-12 -20,-28Z',
        skin,
      ) +
      shape('M12,-16 C24,-21 36,-20 46,-25 C44,-10 26,-3 8,-3 C9,-8 10,-12 12,-16Z', 'paper') +
      shape('M25,-20 L28,-12 L31,-20.4Z M36,-21 L39,-14 L42,-22.6Z', 'white', 0.3) +
      line('M12,-16 C24,-21 36,-20 46,-25', 2.6) +
      line('M37,-35 q4,-3 6,1', 3) +
      shape('M-14,-46 C-28,-56 -38,-68 -40,-84 C-22,-80 -4,-68 4,-50Z', 'gold') +
      line('M-22,-56 l6,-6 M-30,-64 l6,-6 M-12,-50 l7,-7', 1.5, colors.gold[1]) +
      line('M40,-27 C56,-28 60,-18 54,-8 M30,-16 C36,-6 34,2 26,8', 2.6, '#e5b04f') +
      line('M-12,-24 q4,3 8,0 M-10,-16 q4,3 8,0', 1.5, colors[skin][1]),
  },
  wolf: {
    eyes: { x: 7, y: -31, apart: 15 },
    // Throat and lower jaw come before the skull, so that the upper jaw closes over them. The
    // fangs follow after the skull and hang down over the open mouth.
    draw: (skin) =>
      shape('M-20,-38 L-25,-74 L-2,-54Z', skin) +
      shape('M4,-54 L17,-77 L23,-46Z', skin) +
      spot('M-17,-47 L-20,-64 L-8,-54Z M10,-54 L16,-67 L19,-50Z', '#d98a8c', 0.8) +
      shape('M12,-14 L40,-20 C38,-8 26,-1 10,-2Z', 'red', 0.5) +
      shape('M9,-7 C18,-4 28,-6 36,-12 C34,-4 24,1 12,1 C8,1 6,-4 9,-7Z', 'white', 0.5) +
      shape(
        'M-22,-30 C-24,-54 14,-60 21,-43 C32,-41 44,-36 44,-28 C44,-22 38,-18 31,-17 L12,-12 L6,-2 L0,-9 L-10,2 L-12,-8 L-25,-3 L-22,-14 L-34,-14 L-24,-25Z',
        skin,
      ) +
      shape('M17,-13.4 L19,-6 L22.4,-14.6Z M30,-16.8 L32.4,-9 L35.4,-18.4Z', 'white', 0.3) +
      shape('M20,-24 C28,-30 38,-30 43,-27 C42,-21 36,-18 31,-17 L14,-13 C14,-18 16,-21 20,-24Z', 'white', 0.5) +
      shape('M36,-36 C41,-37 46,-34 45,-30 C42,-27 37,-30 36,-36Z', 'black', 0.4) +
      line('M-16,-22 l-6,3 M-12,-16 l-6,5 M-4,-14 l-4,6', 1.5, colors[skin][1]),
  },
  fox: {
    eyes: { x: 6, y: -27, apart: 13 },
    // The ears and their dark insides are painted first, and the face then covers their roots. The
    // nose sits on the tip of the muzzle at 38,-16 and has to move with it.
    draw: (skin) =>
      shape('M-22,-34 L-24,-74 L0,-52Z', skin) +
      shape('M6,-52 L20,-74 L25,-40Z', skin) +
      spot('M-18,-44 L-19,-62 L-7,-52Z M12,-51 L19,-63 L21,-46Z', '#3a2a35', 0.75) +
      shape('M-24,-26 C-22,-52 24,-54 25,-30 C30,-26 37,-20 38,-16 C30,-8 16,-3 6,-4 C-8,-4 -18,-10 -28,-12Z', skin) +
      shape('M-2,-4 C0,-16 12,-18 17,-20 C26,-22 34,-20 38,-16 C30,-8 12,-3 -2,-4Z', 'white') +
      ball(36.5, -17, 2.6, 'black'),
  },
  tiger: {
    eyes: { x: 7, y: -27, apart: 14 },
    // The nose is a triangle whose relative steps lead from 14,-20 to its tip at 18,-15, exactly
    // where the line down to the mouth begins.
    draw: (skin) =>
      ball(-16, -52, 9, skin) +
      ball(20, -54, 8, skin) +
      shape('M-26,-26 C-26,-58 30,-60 31,-30 C33,-10 20,-3 6,-3 C-12,-3 -26,-8 -26,-26Z', skin) +
      shape('M5,-15 C7,-22 28,-22 30,-15 C29,-6 20,-4 14,-4 C8,-4 5,-8 5,-15Z', 'white') +
      line('M4,-52 v8 M10,-53 v10 M16,-52 v8 M-25,-30 h9 M-25,-22 h8 M-22,-14 h7', 3.5) +
      shape('M14,-20 h8 l-4,5Z', 'pink') +
      line('M18,-15 v3 M12,-10 q6,4 12,0'),
  },
  bull: {
    eyes: { x: 6, y: -31, apart: 13 },
    // Horns and ear come before the face, which hides where they are attached. The ring is drawn
    // last, across the muzzle.
    draw: (skin) =>
      shape('M-12,-48 C-34,-46 -38,-64 -30,-76 C-28,-64 -18,-62 -6,-58Z', 'white') +
      shape('M14,-56 C26,-56 34,-62 34,-76 C44,-64 38,-48 22,-46Z', 'white') +
      shape('M-18,-40 C-32,-44 -36,-36 -32,-30 C-26,-28 -20,-32 -16,-34Z', skin) +
      shape('M-20,-30 C-24,-56 26,-60 26,-34 C30,-14 26,-3 10,-3 C-8,-3 -16,-12 -20,-30Z', skin) +
      shape('M2,-14 C4,-24 32,-24 33,-13 C33,-3 24,-1 16,-1 C8,-1 2,-4 2,-14Z', 'paper') +
      line('M12,-15 v3 M24,-15 v3 M10,-6 q8,3 14,0') +
      line('M14,-8 q5,9 10,0', 3, '#d39a3a'),
  },
  panda: {
    eyes: { x: 7, y: -26, apart: 13 },
    // The dark patches lie under the eyes: the first spans x 0 to 14 around the near eye at 7, the
    // second 17 to 27 around the far eye at 20. Move them together with `eyes`.
    draw: () =>
      ball(-17, -53, 9, 'black') +
      ball(20, -55, 8.5, 'black') +
      shape('M-26,-27 C-27,-60 32,-62 32,-30 C33,-10 20,-3 5,-3 C-13,-3 -26,-9 -26,-27Z', 'white') +
      spot('M0,-22 C0,-34 13,-36 14,-25 C14,-18 2,-12 0,-22Z M17,-25 C18,-34 29,-32 27,-22 C25,-14 16,-18 17,-25Z', '#2b2836') +
      spot('M13,-17 h8 l-4,4Z', '#2b2836') +
      line('M12,-10 q5,4 10,0'),
  },
  monkey: {
    eyes: { x: 7, y: -26, apart: 11 },
    // Two colours with similar names meet here: the argument `skin` is the fur, while the palette
    // colour 'skin' paints the bare face on top of it.
    draw: (skin) =>
      ball(-22, -30, 9, 'tan') +
      shape('M-23,-28 C-26,-60 0,-64 4,-70 C6,-62 32,-58 30,-30 C32,-8 18,-3 5,-3 C-10,-3 -22,-10 -23,-28Z', skin) +
      shape('M-3,-34 C2,-42 10,-40 13,-34 C18,-40 26,-40 27,-32 C30,-12 20,-5 11,-5 C0,-5 -8,-18 -3,-34Z', 'skin') +
      line('M12,-18 h1 M16,-18 h1 M7,-12 q6,5 13,-1'),
  },
  crane: {
    eyes: { x: 10, y: -32, apart: 0 },
    // Seen from the side, with `apart` 0, so `menace` draws a single eye. The cap is added after
    // the head and covers its crown.
    draw: (skin) =>
      shape('M-14,-2 C-22,-30 -16,-54 6,-54 C22,-54 26,-42 24,-32 C22,-22 12,-20 10,-2Z', skin) +
      shape('M22,-42 L52,-30 L22,-27Z', 'gold') +
      shape('M-10,-48 C-4,-62 14,-62 20,-48 C12,-50 0,-50 -10,-48Z', 'red') +
      line('M22,-34 L42,-31'),
  },
  boar: {
    eyes: { x: 5, y: -30, apart: 13 },
    draw: (skin) =>
      shape('M-18,-46 C-30,-58 -24,-68 -14,-64 L-4,-54Z', skin) +
      shape('M12,-55 C16,-68 28,-68 26,-54 L22,-46Z', skin) +
      shape('M-24,-28 C-26,-58 28,-60 29,-32 C32,-10 18,-3 4,-3 C-14,-3 -24,-10 -24,-28Z', skin) +
      shape('M14,-18 C15,-28 38,-27 38,-17 C38,-8 15,-8 14,-18Z', 'pink') +
      line('M22,-19 v3 M30,-19 v3') +
      shape('M10,-8 C10,-16 12,-18 14,-20 C18,-14 18,-8 14,-5Z', 'white'),
  },
  frog: {
    eyes: { x: 2, y: -50, apart: 22 },
    // The domes of the eyes come before the face, which covers their lower halves. The white
    // eyeballs come last, centred at x 0 and 23; the eyes at 2 and 24 are set slightly forward on
    // them, so that the frog looks to the right.
    draw: (skin) =>
      ball(0, -48, 11, skin) +
      ball(23, -48, 10, skin) +
      shape('M-24,-22 C-24,-46 36,-48 37,-22 C36,-8 20,-3 6,-3 C-10,-3 -24,-8 -24,-22Z', skin) +
      spot('M-8,-12 C4,-4 22,-4 33,-14 C28,-4 -2,-2 -8,-12Z', '#fffaf0', 0.8) +
      line('M-10,-20 C4,-11 22,-11 34,-21', 2.5) +
      ball(0, -49, 6, 'white') +
      ball(23, -49, 5.5, 'white'),
  },
  turtle: {
    eyes: { x: 10, y: -28, apart: 12 },
    draw: (skin) =>
      shape('M-18,-4 C-26,-40 0,-54 16,-50 C34,-46 38,-24 28,-14 C18,-8 10,-10 8,-2Z', skin) +
      line('M12,-15 q8,4 16,-2 M26,-29 h1') +
      spot('M-10,-40 a4,4 0 1 0 8,0 a4,4 0 1 0 -8,0 M-16,-26 a3,3 0 1 0 6,0 a3,3 0 1 0 -6,0', '#000', 0.15),
  },
  stone: {
    eyes: { x: 8, y: -26, apart: 13 },
    // Straight edges only, so that the head looks hewn. The lower edge of the brow block lies at
    // about y -29, just above the eyes at -26.
    draw: (skin) =>
      shape('M-24,-8 L-27,-34 L-14,-54 L12,-58 L31,-44 L33,-16 L22,-3 L-10,-2Z', skin) +
      shape('M-6,-36 L14,-33 L16,-38 L30,-40 L31,-32 L16,-29 L-4,-30Z', skin) +
      line('M-18,-46 l8,6 l-3,7 M24,-12 l6,-6 M6,-11 h16') +
      spot('M-24,-34 L-14,-53 L11,-57 L2,-50 L-12,-46 Z', '#fff', 0.25),
  },
  skull: {
    eyes: { x: 7, y: -26, apart: 14 },
    // Eyes at x 7 and 21 fall into the two dark sockets, which span 0 to 14 and 16 to 27. The
    // sockets belong to the head and stay visible during a blink.
    draw: () =>
      shape('M-22,-30 C-24,-60 30,-62 30,-32 C31,-22 26,-18 24,-15 L23,-4 L2,-4 L0,-13 C-10,-13 -21,-18 -22,-30Z', 'white') +
      spot('M0,-26 C0,-35 14,-35 14,-25 C13,-17 1,-17 0,-26Z M16,-26 C17,-34 28,-33 27,-25 C26,-18 16,-18 16,-26Z', '#2a2130') +
      line('M14,-15 l2,-4 l2,4 M7,-5 v-5 M12,-5 v-5 M17,-5 v-5'),
  },
  ghost: {
    eyes: { x: 8, y: -24, apart: 12 },
    draw: (skin) =>
      shape(
        'M-21,-8 C-30,-30 -22,-46 -10,-54 C-8,-64 -14,-70 -20,-74 C-2,-78 8,-70 10,-60 C28,-56 36,-30 26,-10 C16,0 -8,0 -21,-8Z',
        skin,
      ) +
      oval(15, -11, 3, 4, 'black') +
      cheeks,
  },
  mushroom: {
    eyes: { x: 6, y: -15, apart: 13 },
    // The cap is painted over the upper part of the face. Its edge rises to about y -28 in the
    // middle, so the eyes sit low, at -15, to stay clear of it.
    draw: (skin, hair) =>
      shape('M-16,-26 C-18,-2 -8,-1 6,-1 C22,-1 28,-4 26,-26Z', skin) +
      shape('M-34,-22 C-38,-62 46,-64 42,-22 C20,-30 -14,-30 -34,-22Z', hair) +
      spot(
        'M-18,-40 a7,6 0 1 0 14,0 a7,6 0 1 0 -14,0 M8,-48 a6,5 0 1 0 12,0 a6,5 0 1 0 -12,0 M24,-33 a5,4.5 0 1 0 10,0 a5,4.5 0 1 0 -10,0',
        '#fffaf0',
      ) +
      line('M9,-6 q4,3 7,0'),
  },
} satisfies Record<string, Head>;

/**
 * Fine lines in the second, deeper tone of a palette colour. The name has to be looked up in
 * `colors`, as `line` takes a CSS value.
 */
const strands = (path: string, c: Color) => line(path, 1.5, colors[c][1]);
/**
 * Strokes common to every `mass`, whatever its cut. Further strokes are glued on directly, so they
 * must start with 'M'; otherwise they would continue the last curve.
 */
const CROWN = 'M-20,-22 C-24,-42 -12,-56 2,-61 M-14,-30 C-14,-44 -4,-54 8,-60 M18,-60 C26,-54 30,-44 30,-34';
/** One mass of hair with a gleam across the crown, and strands in its deep tone. */
const mass = (path: string, c: Color, more = '') => {
  // The id depends on the outline and not on the colour. The same cut in two colours asks for one
  // id twice, and both clips then hold the same path.
  const name = `${nameOf(path)}-hair`;
  // Gleam and strands have fixed positions that don't follow the cut. The clip keeps them inside
  // the outline; without it they would run across the face or past the edge of shorter hair.
  return `${shape(path, c)}<clipPath id="${name}"><path d="${path}"/></clipPath><g clip-path="url(#${name})">${spot('M-22,-38 Q-10,-57 12,-57 Q24,-55 30,-42 Q18,-51 6,-50.6 Q-10,-50 -22,-38Z', colors[c][0], 0.55)}${strands(CROWN + more, c)}</g>`;
};

/** Hair lies over the face; what swings behind the head is in `tails`. */
export const hairs = {
  bald: () => '',
  short: (c: Color) =>
    mass(
      'M-24,-13 L-29,-24 L-27,-28 C-36,-58 -8,-68 6,-65 C26,-66 37,-48 31,-25 C30,-32 28,-38 25,-42 C25,-37 24,-34 22,-31 C20,-38 17,-42 13,-45 C13,-40 11,-36 6,-32 C6,-38 4,-41 1,-43 C-1,-37 -5,-33 -10,-30 C-11,-25 -11,-19 -15,-11 C-19,-10 -22,-11 -24,-13Z',
      c,
    ),
  // Knot and ribbon come first, so that the hair of `short` covers the foot of the knot. `hairs`
  // may refer to itself here because the function runs only after the object is complete.
  topknot: (c: Color) =>
    shape('M-5,-60 C-17,-70 -11,-85 3,-84 C16,-84 19,-71 8,-60Z', c) +
    strands('M-4,-66 C-6,-74 0,-80 6,-78', c) +
    shape('M-8,-68 H11 L10,-60 H-6Z', 'red', 0.5) +
    hairs.short(c),
  // The third argument adds a strand on the near side, where this cut falls low beside the face
  // and the strokes of `CROWN` alone would leave it flat.
  parted: (c: Color) =>
    mass(
      'M-25,-6 C-40,-64 36,-74 34,-26 C34,-16 33,-10 30,-6 C29,-18 29,-30 25,-39 C18,-38 10,-42 5,-48 C1,-40 -6,-34 -11,-31 C-13,-20 -13,-12 -15,-2 C-20,0 -23,-2 -25,-6Z',
      c,
      'M-20,-10 C-22,-24 -18,-34 -12,-42',
    ),
  bob: (c: Color) =>
    mass(
      'M-23,-11 C-36,-62 37,-70 33,-24 L30,-18 C30,-27 29,-32 27,-36 L20,-34 L15,-37 L8,-33 L1,-37 L-8,-32 C-12,-27 -12,-20 -14,-10 C-18,-9 -21,-10 -23,-11Z',
      c,
      'M4,-62 V-44',
    ),
  // Each bun gets a curl placed relative to its centre: for -19,-56 it starts at -25,-56. The bob
  // goes on last and overlaps the lower edges of both.
  buns: (c: Color) =>
    [
      [-19, -56],
      [24, -57],
    ]
      .map(([x, y]) => ball(x!, y!, 11, c) + strands(`M${x! - 6},${y} q5,-7 11,-2 q0,6 -6,5`, c))
      .join('') + hairs.bob(c),
  /** Of what is left, a little on top. */
  thin: (c: Color) =>
    shape('M-4,-54 C-14,-62 -8,-74 3,-73 C14,-73 16,-62 8,-54Z', c) +
    mass('M-23,-8 C-36,-52 -12,-62 12,-57 C-4,-53 -12,-44 -12,-30 C-11,-22 -13,-14 -17,-7Z', c),
  /** With a pin through it. */
  bun: (c: Color) =>
    ball(-14, -60, 12, c) +
    strands('M-20,-62 q6,-6 12,0 q0,5 -5,5', c) +
    line('M-30,-68 L2,-54', 3, '#e5b04f') +
    ball(-30, -68, 3.4, 'red') +
    mass('M-23,-11 C-37,-56 8,-69 22,-58 C33,-51 33,-38 30,-28 C27,-41 17,-48 6,-50 C-4,-46 -11,-38 -12,-27 C-12,-20 -13,-14 -16,-9Z', c),
  // The spikes need no clip of their own: the shared strands are cut off wherever they cross a gap
  // between two points.
  spiky: (c: Color) =>
    mass(
      'M-20,-2 L-35,-2 L-30,-13 L-44,-20 L-33,-28 L-45,-42 L-31,-45 L-35,-61 L-19,-59 L-16,-74 L-3,-66 L8,-78 L15,-66 L31,-70 L30,-55 L43,-50 L35,-39 L40,-27 L31,-28 L26,-42 L18,-36 L13,-45 L4,-35 L-2,-43 L-9,-30 C-11,-22 -12,-14 -14,-4Z',
      c,
      'M-24,-8 C-28,-22 -26,-34 -20,-46',
    ),
};

/** Only what hangs out below a hat that covers the crown. */
export const underHat = (hair: string) =>
  `<clipPath id="under-hat"><rect x="-60" y="-43" width="120" height="120"/></clipPath><g clip-path="url(#under-hat)">${hair}</g>`;
/**
 * Hats that call for `underHat`, which cuts away hair above y -43: a topknot reaching up to -84
 * would otherwise stick out through them. The hood and the open crowns are not listed. This is a
 * plain set of strings, so the compiler won't notice a name that isn't in `hats`; a new closed hat
 * has to be entered here by hand.
 */
export const covering = new Set(['helmet', 'crest', 'wizard', 'straw', 'scholar', 'turban', 'mask']);

/** What swings behind the head; drawn from where it is fastened. */
export const tails = {
  ponytail: (c: Color) => shape('M4,-6 C-12,-16 -30,-2 -28,18 C-27,30 -22,38 -14,42 C-18,26 -8,12 6,6Z', c),
  long: (c: Color) => shape('M2,-18 C-14,-16 -20,6 -18,30 C-18,44 -22,52 -26,56 C-8,62 14,58 18,48 C24,24 24,0 20,-14Z', c),
  // The balls shrink from 8 to 6 and overlap downwards, each lying on the one above. The red tie
  // comes last and covers the end.
  braid: (c: Color) => ball(-7, 4, 8, c) + ball(-11, 17, 7, c) + ball(-12, 29, 6, c) + shape('M-16,35 h9 l3,10 h-14Z', 'red'),
  // Each plume is one path drawn twice, 6.5 wide and then 3 wide in colour, which leaves a rim of
  // 1.75 on each side. Finishing the first plume before starting the second makes them cross
  // properly instead of merging.
  plumes: () =>
    line('M6,-8 C-10,-50 -44,-52 -60,-26', 6.5) +
    line('M6,-8 C-10,-50 -44,-52 -60,-26', 3, '#e0604f') +
    line('M12,-10 C6,-56 -20,-66 -40,-54', 6.5) +
    line('M12,-10 C6,-56 -20,-66 -40,-54', 3, '#eaa05a'),
};

export const hats = {
  none: () => '',
  // The brow band crosses the edge of the shell, so it follows it; the tuft comes after both.
  helmet: (c: Color, trim: Color) =>
    shape('M-26,-14 C-36,-66 36,-72 33,-30 L24,-34 C10,-40 -2,-38 -9,-32 L-10,-12 C-16,-8 -22,-9 -26,-14Z', c) +
    shape('M-28,-34 C-10,-46 18,-48 34,-36 L33,-28 C16,-40 -8,-38 -27,-26Z', trim) +
    shape('M0,-60 C-2,-70 2,-78 6,-82 C12,-76 12,-68 10,-60Z', 'red'),
  // The red brush is painted first, so that the shell covers its root. Here the trim serves only
  // to choose between two golden tones for the rim.
  crest: (c: Color, trim: Color) =>
    shape('M22,-58 C16,-80 -34,-80 -38,-30 C-38,-18 -34,-10 -30,-6 C-30,-34 -10,-52 22,-58Z', 'red') +
    shape('M-24,-12 C-34,-62 34,-68 33,-30 L32,-10 L26,-12 L26,-30 C12,-36 0,-36 -6,-32 L-7,-6 C-14,-4 -20,-6 -24,-12Z', c) +
    line('M-25,-30 C-12,-42 14,-46 32,-34', 3.5, trim === 'gold' ? '#ffe9b0' : '#d39a3a'),
  // The roles of the colours are swapped compared with the helmets: `trim` is the metal, and `c`
  // colours only the gem. `circlet` does the same.
  crown: (c: Color, trim: Color) =>
    shape('M-22,-42 L-28,-66 L-14,-56 L-4,-74 L8,-58 L22,-72 L22,-56 L36,-62 L30,-40 C12,-50 -6,-50 -22,-42Z', trim) + ball(5, -53, 4, c),
  circlet: (c: Color, trim: Color) =>
    shape('M-27,-36 C-10,-50 18,-52 32,-40 L32,-34 C16,-46 -8,-43 -26,-29Z', trim) + ball(14, -45, 4.5, c),
  // The band repeats the lower edge of the cone, from 28,-46 to -24,-40 with the same control
  // points. If one of them changes, the other has to follow.
  wizard: (c: Color, trim: Color) =>
    shape('M-42,-32 C-20,-48 24,-52 46,-38 C30,-34 -18,-28 -42,-32Z', c) +
    shape('M-24,-40 C-20,-70 -18,-86 -40,-96 C-10,-104 18,-80 28,-46 C12,-50 -8,-48 -24,-40Z', c) +
    shape('M-24,-40 L-22,-49 C-8,-56 12,-58 25,-53 L28,-46 C12,-50 -8,-48 -24,-40Z', trim),
  // The first colour is ignored, as straw is always 'paper'. The trim shows only in the cord under
  // the chin: 'gold' gives '#d39a3a', and anything else gives '#9c2530'.
  straw: (_: Color, trim: Color) =>
    shape('M-46,-30 C-20,-52 0,-74 4,-76 C10,-72 30,-54 52,-36 C24,-44 -22,-42 -46,-30Z', 'paper') +
    line('M4,-74 L-20,-38 M4,-74 L4,-42 M4,-74 L28,-42', 1.6, '#a8612a') +
    line('M-16,-36 C-12,-14 -4,-6 4,-3', 2, trim === 'gold' ? '#d39a3a' : '#9c2530'),
  hood: (c: Color, trim: Color) =>
    shape('M-28,4 C-46,-64 14,-82 34,-50 C38,-44 38,-36 34,-28 C26,-46 2,-50 -8,-34 C-14,-22 -12,-8 -6,2Z', c) +
    line('M30,-36 C22,-50 0,-52 -10,-34 C-14,-22 -12,-8 -8,0', 2.5, trim === 'gold' ? '#ffe9b0' : '#dccfb8'),
  scholar: (c: Color) =>
    shape('M-25,-34 C-28,-72 28,-80 32,-38 C16,-46 -8,-44 -25,-34Z', c) +
    shape('M-22,-44 C-50,-54 -60,-46 -60,-40 C-50,-34 -34,-36 -24,-38Z', c) +
    shape('M-18,-46 C-18,-84 20,-86 24,-50 C10,-56 -6,-54 -18,-46Z', c) +
    shape('M4,-52 h8 v9 h-8Z', 'jade'),
  // Two separate cloths leave a slit for the eyes. In the middle the upper one ends at about y -34
  // and the lower one starts at about -15, with the eyes of people at -23 between them.
  mask: (c: Color) =>
    shape('M-24,-16 C-36,-60 34,-70 31,-30 C20,-36 -4,-36 -12,-28Z', c) +
    shape('M-20,-20 C-4,-14 14,-14 28,-20 C26,-8 16,-2 5,-2 C-8,-2 -18,-10 -20,-20Z', c) +
    shape('M4,-44 h16 v8 h-16Z', 'silver'),
  horns: (c: Color) =>
    shape('M-14,-50 C-30,-54 -36,-66 -30,-80 C-24,-70 -14,-66 -4,-62Z', c) +
    shape('M12,-60 C20,-64 28,-70 30,-82 C38,-70 32,-56 22,-52Z', c),
  ears: (c: Color) =>
    shape('M-24,-40 L-24,-72 L-4,-56Z', c) +
    shape('M8,-57 L24,-74 L28,-44Z', c) +
    spot('M-19,-47 L-19,-62 L-9,-55Z M13,-56 L22,-65 L24,-50Z', '#f7b6c0'),
  rabbit: (c: Color) =>
    shape('M-12,-54 C-34,-84 -24,-104 -16,-104 C-6,-100 -4,-76 2,-58Z', c) +
    shape('M6,-58 C6,-84 18,-104 28,-100 C34,-94 28,-70 20,-54Z', c) +
    spot('M-12,-66 C-22,-84 -18,-96 -15,-96 C-10,-92 -8,-78 -5,-66Z M12,-66 C14,-82 20,-92 24,-92 C26,-88 22,-74 17,-63Z', '#f7b6c0'),
  // The same path is drawn 7.5 and then 3.5 wide, for a rim of 2 on each side. Keep both strings
  // identical, or the rim drifts away from the antlers.
  antlers: () =>
    line(
      'M-8,-54 C-22,-64 -28,-74 -26,-86 M-18,-66 C-28,-66 -34,-70 -38,-78 M16,-56 C26,-66 28,-74 26,-86 M23,-66 C32,-68 36,-72 38,-80',
      7.5,
    ) +
    line(
      'M-8,-54 C-22,-64 -28,-74 -26,-86 M-18,-66 C-28,-66 -34,-70 -38,-78 M16,-56 C26,-66 28,-74 26,-86 M23,-66 C32,-68 36,-72 38,-80',
      3.5,
      '#d9c29a',
    ),
  // Five petals, 72 degrees apart. Each is drawn 7 units above the origin and turned about it, and
  // only then is the whole flower moved to the side of the head. The golden ball hides the place
  // where the petals meet.
  flower: (c: Color) =>
    moved(-14, -50, [0, 72, 144, 216, 288].map((turn) => moved(0, 0, oval(0, -7, 5, 6.5, c), turn)).join('') + ball(0, 0, 3.6, 'gold')),
  // The first ring names no stroke colour and inherits that of the surrounding group. With widths
  // of 7 and 3.4 it shows as a rim of 1.8 on each side of the light.
  halo: () =>
    `<ellipse cx="2" cy="-74" rx="22" ry="6" fill="none" stroke-width="7"/><ellipse cx="2" cy="-74" rx="22" ry="6" fill="none" stroke="#ffe9b0" stroke-width="3.4"/>`,
  flame: () =>
    shape(
      'M-16,-50 C-30,-62 -20,-74 -22,-86 C-12,-82 -8,-76 -6,-70 C-6,-82 2,-94 8,-100 C8,-88 16,-82 16,-72 C22,-76 24,-80 26,-84 C32,-72 32,-58 22,-50 C8,-58 -4,-58 -16,-50Z',
      'red',
    ) +
    spot('M-8,-54 C-14,-62 -6,-68 -2,-62 C0,-72 6,-78 8,-82 C8,-72 14,-68 12,-62 C18,-66 20,-60 16,-54 C8,-58 0,-58 -8,-54Z', '#ffe9b0'),
  leaf: () =>
    shape('M2,-56 C-4,-66 2,-72 0,-74 M2,-58 C8,-74 26,-76 32,-70 C28,-58 14,-54 2,-58Z', 'green') +
    shape('M0,-58 C-6,-72 -22,-72 -26,-66 C-22,-56 -8,-52 0,-58Z', 'green'),
  turban: (c: Color, trim: Color) =>
    shape('M-28,-32 C-34,-72 36,-78 34,-38 C18,-48 -8,-46 -28,-32Z', c) +
    line('M-24,-46 C-6,-60 18,-62 32,-50 M-14,-60 C-2,-68 12,-70 24,-64') +
    ball(12, -53, 5, trim),
};

/**
 * Has to stand before `beards`, which takes it over as an entry while the object is being built; a
 * later `const` would fail when the module loads. `long` and `full` also add it last, so that it
 * lies over the beard.
 */
const moustache = (c: Color) =>
  shape('M15,-13.6 C9,-18 0,-14 -5,-3 C2,-8 10,-8.4 15,-11 C20,-8.4 25,-9 30,-4 C28,-13 21,-17.6 15,-13.6Z', c, 0.5);

export const beards = {
  none: () => '',
  /** To the chest, in three points. */
  long: (c: Color) =>
    shape(
      'M-13,-20 C-8,-11 2,-10 8,-11 C13,-6 18,-7 22,-12 C25,-15 27,-19 27.4,-23 C31,0 27,20 15,38 C13,32 12,30 10,28 C8,32 5,34 2,35 C2,30 1,27 -1,24 C-8,12 -14,-4 -13,-20Z',
      c,
    ) +
    strands('M-6,-6 C-4,10 2,20 8,26 M4,-6 C5,10 9,20 13,30 M14,-4 C15,8 16,18 16,28 M22,-8 C23,4 21,14 19,22', c) +
    moustache(c),
  /** Close to the jaw from ear to ear. */
  full: (c: Color) =>
    shape(
      'M-15,-24 C-10,-13 0,-11 7,-12 C12,-6 18,-7 22,-12 C26,-15 28,-20 28.6,-25 C32,-8 27,6 20,10 L17,6 L12,13 L7,8 L1,11 L-2,4 C-10,0 -16,-12 -15,-24Z',
      c,
    ) +
    strands('M-8,-10 C-6,-2 -2,2 2,5 M0,-7 C2,0 5,4 8,6 M9,-5 L12,8 M18,-6 L17,3 M24,-10 C24,-4 22,0 20,4', c) +
    moustache(c),
  moustache,
  // Brings a narrower moustache of its own instead of the shared one. The tuft on the chin is
  // separate, so the mouth stays visible between the two.
  goatee: (c: Color) =>
    shape('M9,-4.6 C12,-6 16,-6 18,-5 C19,4 16,12 11,19 C9,11 8,3 9,-4.6Z', c) +
    shape('M14.6,-12.6 C9,-15 4,-12 2,-2 C5,-8 10,-10 14.6,-10.8 C18,-10 22,-9 25,-3 C25,-12 19,-15 14.6,-12.6Z', c, 0.4),
};
