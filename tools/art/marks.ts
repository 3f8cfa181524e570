/** Small signs: stars, red dots, medals, letters and stamps. */

import { along, LINE, mix, paints, rounded, times } from './brushes';
import { emblem, type Glyph } from './glyph';
import { chance } from './land';
import { words } from './lettering';
import { down, glow, ink, surface, type Tone, tones } from './paint';
import { disc, moved, type Picture, picture, rect, shape } from './picture';

/**
 * Ten points, 36 degrees apart, alternate between the full radius and `inner` times it. Taking 90
 * degrees off turns the first tip straight up, since y grows downwards in SVG. With radius 10 the
 * path starts at 0.00,-10.00 and goes on to 2.94,-4.05.
 */
const starPath = (radius: number, inner = 0.5) => {
  const points = Array.from({ length: 10 }, (_, at) => {
    const reach = at % 2 ? radius * inner : radius;
    const angle = (at * 36 - 90) * (Math.PI / 180);
    return `${(Math.cos(angle) * reach).toFixed(2)},${(Math.sin(angle) * reach).toFixed(2)}`;
  });
  return `M${points.join('L')}Z`;
};

/** One star around the point 0, 0, with a facet on each ray. */
export function starShape(radius: number, tone: Tone = 'gold'): string {
  const [light, middle, deep] = tones[tone];
  // The outline is stroked at twice `edge`, but the fill covers its inner half, so the body plus
  // one `edge` ends at `radius`: 11.76 + 2.24 = 14. Changing only one of the three would make the
  // star outgrow its picture or shrink in it.
  const edge = Math.max(1.5, radius * 0.16);
  const body = radius - edge;
  // Each facet runs from the centre to a tip and to the notch clockwise after it, which darkens
  // one half of the ray. The 0.5 repeats the default `inner` of `starPath`; the two must stay
  // equal or the facets leave the body.
  const facets = Array.from({ length: 5 }, (_, at) => {
    const tip = (at * 72 - 90) * (Math.PI / 180);
    const side = (at * 72 - 54) * (Math.PI / 180);
    return `M0,0 L${Math.cos(tip) * body},${Math.sin(tip) * body} L${Math.cos(side) * body * 0.5},${Math.sin(side) * body * 0.5}Z`;
  });
  return (
    shape(
      starPath(body),
      down(light, middle),
      `stroke="#4a2410" stroke-width="${edge * 2}" stroke-linejoin="round" paint-order="stroke"`,
    ) +
    shape(facets.join(''), deep, 'opacity=".38"') +
    disc(-radius * 0.12, -radius * 0.3, radius * 0.16, '#fff', 'opacity=".75"')
  );
}

/**
 * The two lowest tips reach down only about 0.81 of the radius, so the centre sits a little below
 * the middle to balance the star.
 */
export const star = (tone: Tone = 'gold', size = 28): Picture =>
  picture(size, size, moved(size / 2, size * 0.53, starShape(size / 2, tone)));

/** Tells that something waits. */
export function dot(size = 28): Picture {
  const middle = size / 2;
  // The rims are inset by fixed amounts and stay equally thin at any size: 28 gives radii 14, 12.5
  // and 10.5. A size of 7 or less would leave no red.
  return picture(
    size,
    size,
    disc(middle, middle, middle, '#5a0d14') +
      disc(middle, middle, middle - 1.5, '#fff1dc') +
      disc(middle, middle, middle - 3.5, down('#ff7a62', '#d8232f', '#a3121f')) +
      `<ellipse cx="${middle}" cy="${size * 0.33}" rx="${size * 0.2}" ry="${size * 0.11}" fill="#fff" opacity=".65"/>`,
  );
}

/** A place of honour: 1, 2 or 3. */
export function medal(place: 1 | 2 | 3, size = 72): Picture {
  const tone = (['gold', 'silver', 'bronze'] as const)[place - 1]!;
  const middle = size / 2;
  // This `tone` hides the medal's own: both tails ask for red, whatever the metal.
  const ribbon = (tone: Tone) => down(tones[tone][1], tones[tone][2]);
  // The tails come first so that the disc hides where they meet. The inner plate runs from middle
  // to light, against the light-to-deep rim, and so looks sunk.
  return picture(
    size,
    size,
    shape(
      `M${size * 0.2},${size * 0.5} L${size * 0.1},${size * 0.97} L${size * 0.3},${size * 0.88} L${size * 0.44},${size * 0.98} L${size * 0.5},${size * 0.6}Z`,
      ribbon('red'),
      `stroke="${ink}" stroke-width="2"`,
    ) +
      shape(
        `M${size * 0.8},${size * 0.5} L${size * 0.9},${size * 0.97} L${size * 0.7},${size * 0.88} L${size * 0.56},${size * 0.98} L${size * 0.5},${size * 0.6}Z`,
        ribbon('red'),
        `stroke="${ink}" stroke-width="2"`,
      ) +
      disc(middle, size * 0.42, size * 0.4, ink) +
      disc(middle, size * 0.42, size * 0.4 - 2, surface(tone)) +
      disc(middle, size * 0.42, size * 0.3, tones[tone][2]) +
      disc(middle, size * 0.42, size * 0.3 - 1.5, down(tones[tone][1], tones[tone][0])) +
      moved(
        middle,
        size * 0.42,
        words(`${place}`, size * 0.5, {
          block: true,
          fill: '#fffdf2',
          edge: tones[tone][2],
          width: 2.5,
        }),
      ),
  );
}

/** Words as a picture of their own; Chinese signs are as wide as they are high. */
export function label(text: string, size = 28, look: Parameters<typeof words>[2] = {}): Picture {
  // Spreading the text counts a sign made of two code units once. "VIP5" comes to 2.4, which at
  // size 28 gives a width of 67.2 + 11.2, rounded up to 79.
  const wide = [...text].reduce((sum, sign) => sum + (sign > '\u2e00' ? 1 : 0.6), 0);
  const width = Math.ceil(wide * size + size * 0.4);
  const height = Math.ceil(size * 1.35);
  // `look` is spread last, so a width given by the caller replaces the one derived from the size.
  return picture(
    width,
    height,
    moved(width / 2, height / 2, words(text, size, { width: Math.max(1.5, size / 14), ...look })),
  );
}

/** A seal that says how something ended, set a little askew. */
export function seal(text: string, tone: Tone = 'red', size = 86): Picture {
  const color = tone === 'red' ? '#c22c38' : tones[tone][1];
  // Several signs share 0.74 of the size, which fits within the inner ring's 0.8 across: at 86,
  // two signs get 31.82 each and a single one 48.16.
  const letter = text.length > 1 ? (size * 0.74) / text.length : size * 0.56;
  return picture(
    size,
    size,
    moved(
      size / 2,
      size / 2,
      disc(0, 0, size * 0.48, '#fffaf0', 'fill-opacity=".9"') +
        disc(0, 0, size * 0.455, 'none', `stroke="${color}" stroke-width="${size * 0.035}"`) +
        disc(0, 0, size * 0.4, 'none', `stroke="${color}" stroke-width="1.3"`) +
        words(text, letter, { fill: color, edge: '#fffaf0', width: 0.5, block: true }),
      1,
      -12,
    ),
  );
}

/** Letters of rank: "SSS" shines, "C" is plain. */
export function grade(letters: string, tone: Tone, width = 96, height = 56): Picture {
  const [light, middle, deep] = tones[tone];
  const size = height * (letters.length > 2 ? 0.82 : 0.98);
  // The skew lies inside the shift and so works around 0, 0: upper parts lean right and lower ones
  // left. Outside it, the whole word would slide sideways.
  return picture(
    width,
    height,
    moved(
      width / 2,
      height / 2,
      `<g transform="skewX(-10)">${words(letters, size, { block: true, fill: down('#ffffff', light, middle, deep), width: height / 14 })}</g>`,
    ),
  );
}

/** Levels above this one are named SVIP and counted from 1 again. */
const LAST_PLAIN_VIP = 10;

/** The player's VIP level. */
export const vip = (level: number): Picture => {
  // Level 10 is still "VIP10"; 11 becomes "SVIP1".
  const name = level > LAST_PLAIN_VIP ? `SVIP${level - LAST_PLAIN_VIP}` : `VIP${level}`;
  // Level 0 gets silver and grey instead of gold and red. The inner plate is inset by 3 on each
  // side and its corner radius is 3 less, which keeps the rim even.
  return picture(
    78,
    34,
    rect(
      0.5,
      1,
      77,
      32,
      16,
      level ? surface('gold') : surface('silver'),
      'stroke="#3b2412" stroke-width="1"',
    ) +
      rect(3.5, 4, 71, 26, 13, level ? down('#d5493c', '#8e2430') : down('#7d8296', '#4a4e60')) +
      moved(39, 17, words(name, 19, { block: true, width: 1.5, edge: '#3b1014' })),
  );
};

/** A round badge with a silhouette: camps, classes, forms. */
export function badge(sign: Glyph, tone: Tone, size = 56): Picture {
  const [light, middle, deep] = tones[tone];
  const centre = size / 2;
  return picture(
    size,
    size,
    disc(centre, centre, centre, '#3b2412') +
      disc(centre, centre, centre - 1.5, surface('gold')) +
      disc(centre, centre, centre - 4.5, '#3b2412') +
      disc(centre, centre, centre - 5.5, down(light, `${middle} 45%`, deep)) +
      moved(centre, centre, emblem(sign, size * 0.64, undefined, deep, 1.5)),
  );
}

/** A corner flag with a short word. */
export function tag(text: string, tone: Tone = 'red', width = 64, height = 32): Picture {
  const [light, middle, deep] = tones[tone];
  // The notch cuts 8 into the right side, so the word is set 3 left of the middle to look centred
  // on what remains.
  return picture(
    width,
    height,
    shape(
      `M1,5 Q1,1 5,1 H${width - 1} L${width - 9},${height / 2} L${width - 1},${height - 1} H5 Q1,${height - 1} 1,${height - 5}Z`,
      down(light, `${middle} 40%`, deep),
      `stroke="#3b1a12" stroke-width="1.5" stroke-linejoin="round"`,
    ) +
      moved(
        width / 2 - 3,
        height / 2,
        words(text, height * 0.62, { block: true, fill: '#fffbe8', edge: deep, width: 1.5 }),
      ),
  );
}

/** The point in front of a line of text. */
export const bullet = (tone: Tone, size = 14): Picture =>
  picture(
    size,
    size,
    shape(
      `M${size / 2},0.5 L${size - 0.5},${size / 2} L${size / 2},${size - 0.5} L0.5,${size / 2}Z`,
      down(tones[tone][0], tones[tone][1]),
      `stroke="${tones[tone][2]}" stroke-width="1"`,
    ),
  );

/** An ellipse of shade under whoever stands on the ground. */
export const shadow = (width = 120, height = 34): Picture =>
  picture(
    width,
    height,
    `<ellipse cx="${width / 2}" cy="${height / 2}" rx="${width / 2}" ry="${height / 2}" fill="${glow('#15131ac0', '#15131a80 45%', '#15131a00')}"/>`,
  );

/** A circle of light. */
export const halo = (color = '#ffe59e', size = 160): Picture =>
  picture(
    size,
    size,
    disc(
      size / 2,
      size / 2,
      size / 2,
      glow(`${color}00`, `${color}00 55%`, `${color}ff 74%`, `${color}50 84%`, `${color}00`),
    ),
  );

/**
 * A circle made with one stroke of a golden brush, from its full head to its dry tail. Turning it
 * shows that something is loading.
 */
export function brushCircle(): Picture {
  /** Follows the rim, which stays a true circle: otherwise the sign would wobble. */
  const stroke = (begin: number, widths: string, inset = 0) => {
    // Each width gives one point, 15 degrees further anticlockwise. Half the width comes off the
    // radius, so the outer edge stays at 69 - `inset` while the inner edge moves: width 28 has its
    // middle at 55, width 4 at 67.
    const points = widths.split(' ').map((width, i) => {
      const angle = ((begin - i * 15) * Math.PI) / 180;
      const radius = 69 - inset - Number(width) / 2;
      return [Math.cos(angle) * radius, Math.sin(angle) * radius].map(rounded).join(',');
    });
    return along(points.join(' '), widths);
  };
  // Twenty widths make 19 steps, or 285 degrees, and leave the circle open for 75.
  const body = stroke(0, '21 25 27 28 28 28 28 28 27 26 25 24 23 22 20 18 15 12 8 4');
  const gleam = stroke(-12, '3 5 6 6 6 6 6 6 5 4 3 2', 5);
  // These streaks use the outline's colour over the thinning part of the body, as if the brush had
  // left it bare there.
  const gaps = stroke(-180, '1 3 3 3 3 1', 13) + stroke(-200, '1 3 3 2 1', 6);
  // Half of this stroke lies outside the body and reaches 69 + 5 = 74, just within the picture's
  // 75, so no turn cuts it off. The gold body drawn afterwards covers the inner half.
  const outline = `stroke="${LINE}" stroke-width="10" stroke-linejoin="round"`;
  const all = shape(body, LINE, outline) + shape(body, paints.gold[1]);
  return picture(150, 150, moved(75, 75, all + shape(gleam, paints.gold[0]) + shape(gaps, LINE)));
}

/** One stroke of a broad brush: full in its middle, dry where it begins and leaves. */
export const sweep = (width = 560, height = 130, bristles = 26) => {
  // Each bristle draws from this one source for its start, its end and its colour, in that order;
  // an added call would change what later ones get.
  const next = chance(11);
  const thick = height / bristles;
  return times(bristles, (i) => {
    const side = Math.abs((2 * i + 1) / bristles - 1);
    // `side` is near 0 in the middle and near 1 at the outer bristles. The fourth power keeps the
    // middle full: 0.5 shortens an end by 3.75, the outermost of 26 bristles by about 51.
    const dry = 60 * side ** 4;
    // Squaring favours small draws, so many ends stay near the outline and a few fall far short.
    const [from, to] = [4 + dry + next() ** 2 * 70, width - 4 - dry - next() ** 2 * 90].map(
      rounded,
    ) as [number, number];
    const y = rounded(thick * (i + 0.5));
    // A curve with both control points one thickness away bulges by three quarters of it. At a
    // thickness of 5 that is 3.75 to each side, so neighbours, 5 apart, overlap where they are
    // full.
    const [above, below] = [y - thick, y + thick].map(rounded);
    const color = mix('#921a2c', '#ae2839', next());
    return shape(
      `M${from},${y} C${from + 70},${above} ${to - 90},${above} ${to},${y} C${to - 90},${below} ${from + 70},${below} ${from},${y}Z`,
      color,
    );
  });
};

/** The game's name in large brush strokes before a golden sun, with a seal beside it. */
export function logo(name: string, seal = '仙', width = 620, height = 300): Picture {
  const middle = width / 2;
  // The letters share 0.86 of the width: four at 620 get 133.3 each. An empty name would divide by
  // zero.
  const size = (width * 0.86) / name.length;
  // Each ray points up before it is turned, so its gradient turns with it and fades outwards; 24
  // steps of 15 degrees close the circle.
  const rays = Array.from(
    { length: 24 },
    (_, at) =>
      `<path d="M0,0 L-9,${-height * 0.52} H9Z" fill="${down('#ffe9b000', '#ffe9b0')}" transform="rotate(${at * 15})"/>`,
  );
  const writing = { fill: down('#fffdf0', '#ffe59e 40%', '#d98a2a'), width: size * 0.075 };
  // The name is drawn twice: first with a broad dark red edge and slightly lower, then in gold
  // with a thinner ink edge. The first must stay beneath, where it shows as a border and a shade.
  return picture(
    width,
    height,
    disc(middle, height * 0.5, height * 0.5, glow('#ffe59ee0', '#f0a04a70 55%', '#f0a04a00')) +
      moved(middle, height * 0.5, `<g opacity=".35">${rays.join('')}</g>`) +
      moved(middle, height * 0.53, words(name, size, { edge: '#5a1a14', width: size * 0.13 })) +
      moved(middle, height * 0.52, words(name, size, { ...writing, edge: ink })) +
      moved(
        width * 0.93,
        height * 0.78,
        rect(-25, -25, 50, 50, 8, surface('red'), `stroke="${ink}" stroke-width="3"`) +
          words(seal, 36, { fill: '#fff5e3', edge: '#641820', width: 1 }),
        1,
        6,
      ),
  );
}
