/** The pictures of which effects are made, drawn around 0, 0. */

import icons from '@iconify-json/game-icons/icons.json';
import { ball, line, oval, shape, spot } from '../../tools/motion/draw';
import { type Color, colors, fill, INK, soft, standing } from '../../tools/motion/palette';

/**
 * Palette entries are read by position: index 0 is the light tone, index 1 the deep one.
 */
const light = (color: Color) => colors[color][0];
const deep = (color: Color) => colors[color][1];

/** A ball of light, 100 across. */
export const glow = (color: Color) => `<circle r="50" fill="${soft(color)}" stroke="none"/>`;

/** Beams from a middle, 200 across. */
export function rays(color: Color, count = 10) {
  // Half the angle of one beam. Beams start 2π/count apart and are 1/2.2 of that wide, so the gaps
  // stay a little wider than the beams: with 10, beams of about 16° stand 36° apart.
  const half = Math.PI / count / 2.2;
  const wedges = Array.from({ length: count }, (_, at) => {
    const angle = (at * 2 * Math.PI) / count;
    const tip = (by: number) => `${(Math.cos(angle + by) * 100).toFixed(1)},${(Math.sin(angle + by) * 100).toFixed(1)}`;
    // Closed with Z, so that the wedges can be joined into a single path that needs one blur and
    // one fill for them all.
    return `M0,0 L${tip(-half)} L${tip(half)}Z`;
  });
  // The blur is found by its id, so a filter called blur3 must exist in the document this markup
  // goes into.
  return `<path filter="url(#blur3)" d="${wedges.join('')}" fill="${soft(color)}" stroke="none"/>`;
}

/** A circle line, 100 across. */
export const ring = (color: Color) =>
  `<g fill="none"><circle r="46" stroke="${deep(color)}" stroke-width="8" opacity=".5"/><circle r="46" stroke="${light(color)}" stroke-width="3"/></g>`;

/** A glint with four points, 32 across. */
export const spark = (color: Color) =>
  spot('M0,-16 C2,-4 4,-2 16,0 C4,2 2,4 0,16 C-2,4 -4,2 -16,0 C-4,-2 -2,-4 0,-16Z', light(color)) +
  spot('M0,-8 C1,-2 2,-1 8,0 C2,1 1,2 0,8 C-1,2 -2,1 -8,0 C-2,-1 -1,-2 0,-8Z', '#fff');

/** A drop of light that flies upwards, 44 long. */
export const streak = (color: Color) =>
  spot('M0,-22 C5,-8 5,12 0,22 C-5,12 -5,-8 0,-22Z', light(color)) + spot('M0,-18 C2,-8 2,4 0,12 C-2,4 -2,-8 0,-18Z', '#fff');

/**
 * Ten corners, tip and notch in turn, clockwise from the upper tip; about 40 across.
 */
export const star = (color: Color = 'gold') =>
  shape('M0,-20 L5.9,-6.9 L19.8,-6.2 L9,3 L12.6,16.8 L0,9 L-12.6,16.8 L-9,3 L-19.8,-6.2 L-5.9,-6.9Z', color);

/**
 * Three tongues of fire, from the deep outer one to the pale core. Later ones cover earlier ones,
 * so their order matters. Their feet at 24, 22 and 20 leave a thin rim of the darker tone below.
 */
export const flame = (color: Color = 'red') =>
  spot('M0,24 C-16,22 -18,4 -8,-8 C-6,-2 -3,-2 -2,-6 C-2,-16 2,-22 6,-28 C6,-16 18,-8 16,8 C15,18 8,24 0,24Z', deep(color)) +
  spot('M0,22 C-11,20 -12,8 -5,0 C-4,4 -1,4 0,0 C1,-8 3,-12 5,-16 C6,-8 12,-2 11,8 C10,16 6,21 0,22Z', light(color)) +
  spot('M0,20 C-6,18 -6,11 0,4 C6,11 6,18 0,20Z', '#fff3c4');

/** The cut of a blade, 180 long, bent downwards. */
export const slash = (color: Color) =>
  spot('M-90,18 C-50,-40 50,-40 90,18 C50,-12 -50,-12 -90,18Z', light(color), 0.85) +
  spot('M-74,6 C-40,-30 40,-30 74,6 C40,-18 -40,-18 -74,6Z', '#fff');

/**
 * The coloured bolt is 200 high. Its white core runs from -92 to 70 and so leaves colour visible
 * at both ends.
 */
export const bolt = (color: Color) =>
  spot('M8,-100 L-18,-22 L-2,-26 L-22,34 L-4,28 L-12,100 L26,8 L8,14 L26,-38 L8,-34 L22,-100Z', light(color)) +
  spot('M10,-92 L-10,-28 L6,-32 L-12,26 L6,20 L-2,70 L18,14 L0,20 L18,-32 L2,-28 L16,-92Z', '#fff');

/**
 * The opacity is on the group and not on the circles, because otherwise the places where they
 * overlap would look denser than the rest.
 */
export const puff = (color: Color = 'paper') =>
  `<g stroke="none" fill="${fill(color)}" opacity=".9"><circle cx="-12" cy="4" r="14"/><circle cx="10" cy="6" r="13"/><circle cy="-8" r="16"/></g>`;

export const petal = (color: Color = 'pink') =>
  spot('M0,-11 C9,-7 9,7 0,12 C-7,6 -8,-6 0,-11Z', light(color)) + spot('M0,-6 C3,-2 3,5 0,9 C-2,4 -2,-2 0,-6Z', deep(color), 0.4);

export const heart = (color: Color = 'red') =>
  shape('M0,16 C-26,-2 -18,-20 -8,-18 C-3,-17 0,-12 0,-9 C0,-12 3,-17 8,-18 C18,-20 26,-2 0,16Z', color);

export const coin = () => ball(0, 0, 12, 'gold') + line('M0,-5 V5', 3, '#9a6a24');

/**
 * Points up, so a caller has to turn it for any other direction.
 */
export const arrow = (color: Color) => shape('M0,-26 L24,2 L11,2 L11,24 L-11,24 L-11,2 L-24,2Z', color);

/** A rounded frame of light around a cell. */
export const frame = (color: Color, width: number, height: number) => {
  // Half of each measure is taken off to centre the box: 100 by 60 starts at -50, -30. The three
  // strokes share it, so they follow the same line.
  const box = `x="${-width / 2}" y="${-height / 2}" width="${width}" height="${height}" rx="12" fill="none"`;
  // A stroke lies half on either side of its line, so the faint one of 11 reaches 5.5 beyond the
  // cell. The thin white one comes last, or the wider ones would tint it.
  return `<rect ${box} stroke="${deep(color)}" stroke-width="11" opacity=".3"/><rect ${box} stroke="${light(color)}" stroke-width="6" opacity=".75"/><rect ${box} stroke="#fff" stroke-width="2"/>`;
};

/** A slanted band of light, as high as what it sweeps over. */
export const gleam = (height: number) =>
  `<rect x="-26" y="${-height / 2}" width="52" height="${height}" transform="skewX(-20)" fill="url(#gleam)" stroke="none"/>`;

/** A pillar of light on 0, 0, 100 wide and 200 high. */
export const pillar = (color: Color) =>
  [50, 36, 22, 9]
    .map((half) => spot(`M${-half},-200 H${half} V0 C${half},${half * 0.36} ${-half},${half * 0.36} ${-half},0Z`, standing(color)))
    .join('');

/** A stroke of the brush, 600 wide. */
export const stroke = (color: Color) =>
  spot(
    'M-300,-10 C-240,-56 -120,-44 40,-50 C160,-54 250,-50 300,-22 C270,-18 262,-6 292,6 C250,12 262,24 270,30 C160,46 -20,40 -140,48 C-210,50 -262,44 -284,30 C-262,24 -270,14 -296,12 C-280,4 -284,-4 -300,-10Z',
    deep(color),
  ) + spot('M-262,-14 C-200,-40 -60,-36 60,-40 C150,-42 220,-38 258,-22 C160,-26 -120,-24 -262,-14Z', light(color), 0.35);

/** Writing with the brush. */
export const word = (text: string, color: Color, size: number) => {
  // SVG places text by its baseline, so it is lowered by about a third to bring the middle of the
  // signs near 0: size 100 gives y 34.
  const written = `font-family="Ma Shan Zheng" font-size="${size}" text-anchor="middle" y="${size * 0.34}"`;
  // The lower copy carries the edge and the upper one hides its inner half: at size 100 a line of
  // 16 shows as a rim of 8. The lower copy names no stroke colour, so it inherits that from the
  // element around it.
  return `<text ${written} fill="${INK}" stroke-width="${size * 0.16}">${text}</text><text ${written} fill="${fill(color)}" stroke="none">${text}</text>`;
};

/** A red seal with two signs, 130 wide. */
export const seal = (text: string) =>
  `<g transform="rotate(-8)"><rect x="-65" y="-40" width="130" height="80" rx="10" fill="#b3202c" stroke="${INK}" stroke-width="5"/><rect x="-57" y="-32" width="114" height="64" rx="6" fill="none" stroke="#ffd9b0" stroke-width="3"/><text font-family="Ma Shan Zheng" font-size="54" text-anchor="middle" y="18" fill="#fff1d6" stroke="none">${text}</text></g>`;

/** How a fight has ended, written on the paper of a lantern. */
export const verdict = (text: string, hasWon: boolean) => {
  // Shared by all layers, so that they lie exactly on each other. The baseline is the same for
  // both sizes.
  const written = `font-family="Ma Shan Zheng" font-size="${hasWon ? 182 : 151}" text-anchor="middle" y="62"`;
  // One layer in a single colour, thickened by half the width on each side; more takes further
  // attributes, such as the shift of a shadow.
  const edge = (color: string, width: number, more = '') =>
    `<text ${written} fill="${color}" stroke="${color}" stroke-width="${width}" ${more}>${text}</text>`;
  // From back to front, with shrinking widths, so that each layer shows as a band around the next.
  // For a win, 9 gives 4.5 of dark red outside the signs, and 24 leaves 7.5 of cream beyond that.
  const edges = hasWon
    ? edge('#8a3414', 24, 'transform="translate(5 9)" opacity=".45"') + edge('#fff6dc', 24) + edge('#7c1020', 9)
    : edge('#1a2048', 20, 'transform="translate(4 7)" opacity=".5"') + edge('#1a2048', 18);
  return `${edges}<text ${written} fill="${fill(hasWon ? 'red' : 'silver')}" stroke="none">${text}</text>`;
};

/** A silhouette of the icon set, as a cut-out with an ink edge. */
export const icon = (name: keyof typeof icons.icons, color: Color, size: number) => {
  const { body } = icons.icons[name];
  // The icon's markup names its paint as currentColor. Replacing that word gives two copies of the
  // same shape, one in the colour and one in ink.
  const plain = body.replaceAll('currentColor', fill(color));
  const edge = body.replaceAll('currentColor', INK);
  // The transform on the right acts first: the 512 square is centred on 0, 0 and then scaled. At
  // size 64 its corner goes from -256 to -32.
  const place = `transform="scale(${size / 512}) translate(-256 -256)"`;
  // The width is divided by the scale, so the edge is 7 wide at any size: at 64 it is 56, which
  // the scale of 1/8 brings back to 7.
  return `<g ${place} stroke-width="${(512 / size) * 7}">${edge}</g><g ${place} stroke="none">${plain}</g>`;
};

/**
 * The lid and the gold come first, so that the body and its bands cover their lower edges. The
 * brackets around the choice are needed: without them the body would be added to the closed chest
 * alone. An open lid is brown whatever the colour.
 */
export const chest = (color: Color, isOpen: boolean) =>
  (isOpen
    ? shape('M-46,-30 C-50,-62 50,-62 46,-30 L42,-14 H-42Z', 'brown') +
      spot('M-40,-12 C-30,-34 30,-34 40,-12Z', '#ffe9b0') +
      ball(-14, -14, 9, 'gold') +
      ball(6, -17, 10, 'gold') +
      ball(22, -12, 8, 'gold')
    : shape('M-46,-6 C-50,-46 50,-46 46,-6Z', color) + line('M-40,-12 C-36,-32 36,-32 40,-12', 3, light(color))) +
  shape('M-46,-8 H46 L42,34 H-42Z', color) +
  shape('M-50,-12 H50 V-1 H-50Z', 'gold') +
  shape('M-33,-12 h10 v46 h-10Z M23,-12 h10 v46 h-10Z', 'gold') +
  shape('M-10,-14 H10 V6 L0,14 L-10,6Z', 'gold') +
  ball(0, -3, 3, 'black');

/**
 * Both shells share their lower half. The red signs lie below y 10, the deepest point of the
 * crack, and so fit either one; the highlight reaches up to -46 and belongs to the whole egg.
 */
export const egg = (isOpen: boolean) =>
  (isOpen
    ? shape('M-44,10 L-30,-4 L-20,10 L-6,-6 L8,10 L20,-4 L32,10 L44,0 C46,40 26,58 0,58 C-26,58 -46,40 -44,10Z', 'gold')
    : shape('M0,-62 C30,-62 46,-14 46,12 C46,42 26,58 0,58 C-26,58 -46,42 -46,12 C-46,-14 -30,-62 0,-62Z', 'gold') +
      spot('M-20,-40 C-32,-24 -36,-4 -36,8 C-28,-6 -20,-24 -12,-46Z', '#fff', 0.5)) +
  spot('M-6,34 l8,-10 l8,10 l-8,10Z M-32,26 l6,-7 l6,7 l-6,7Z M18,28 l6,-7 l6,7 l-6,7Z', '#9c2530');

/**
 * Offsets from the middle of the die for each number of points, kept well inside its half side of
 * 28.
 */
const pips: Record<number, [number, number][]> = {
  1: [[0, 0]],
  2: [
    [-12, -12],
    [12, 12],
  ],
  3: [
    [-13, -13],
    [0, 0],
    [13, 13],
  ],
  4: [
    [-12, -12],
    [12, -12],
    [-12, 12],
    [12, 12],
  ],
  5: [
    [-13, -13],
    [13, -13],
    [0, 0],
    [-13, 13],
    [13, 13],
  ],
  6: [
    [-12, -14],
    [12, -14],
    [-12, 0],
    [12, 0],
    [-12, 14],
    [12, 14],
  ],
};

/**
 * Points must be a whole number from 1 to 6: others have no entry in pips, and the lookup would
 * fail. A single pip is drawn larger and in red.
 */
export const die = (points: number) =>
  shape('M-20,-28 H20 C26,-28 28,-26 28,-20 V20 C28,26 26,28 20,28 H-20 C-26,28 -28,26 -28,20 V-20 C-28,-26 -26,-28 -20,-28Z', 'white') +
  pips[points]!.map(
    ([x, y]) => `<circle cx="${x}" cy="${y}" r="${points === 1 ? 8 : 4.6}" fill="${points === 1 ? '#9c2530' : INK}" stroke="none"/>`,
  ).join('');

/**
 * The black oval is as wide as the upper edge and is drawn over it, which makes the flat outline
 * look like an opening.
 */
export const diceCup = () =>
  shape('M-34,-44 H34 L28,40 C14,48 -14,48 -28,40Z', 'brown') +
  oval(0, -44, 34, 9, 'black') +
  line('M-30,-14 C-12,-8 12,-8 30,-14', 5, '#d39a3a');

/**
 * The hull comes after the mast and sails. Its deck sags to about 19.5 in the middle, so a mast
 * that ends at 20 leaves no gap.
 */
export const ship = () =>
  shape('M-4,20 V-62 H4 V20Z', 'brown') +
  shape('M8,-56 C42,-44 42,-8 8,8Z', 'red') +
  shape('M-8,-48 C-34,-32 -34,-6 -8,8Z', 'paper') +
  shape('M-52,14 C-30,22 30,22 54,10 C50,34 36,44 24,44 H-28 C-42,42 -50,30 -52,14Z', 'brown') +
  line('M-46,24 C-20,30 24,30 48,20', 3, '#d39a3a');

/** A bubble that protects, 150 across. */
export const bubble = (color: Color) =>
  `<circle r="72" fill="${soft(color)}" stroke="none" opacity=".45"/><circle r="72" fill="none" stroke="${light(color)}" stroke-width="4" opacity=".9"/>` +
  spot('M-52,-30 C-44,-50 -24,-60 -8,-60 C-26,-52 -38,-40 -44,-22Z', '#fff', 0.75);

/** A circle of signs on the ground, seen from above at a slant, 200 wide. */
export const circle = (color: Color) =>
  `<g transform="scale(1 .38)" fill="none" stroke="${light(color)}"><circle r="96" stroke-width="5"/><circle r="80" stroke-width="3"/><path d="M0,-80 L69,40 L-69,40Z M0,80 L69,-40 L-69,-40Z" stroke-width="3.5"/></g>` +
  `<ellipse rx="96" ry="36" fill="${soft(color)}" stroke="none" opacity=".5"/>`;
