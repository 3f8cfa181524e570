/** Full-screen backgrounds: one landscape in many moods, and a hall for screens indoors. */

import { mix, oldPine } from '../brushes';
import { type Hall, hall, lantern } from '../buildings';
import { type Glyph, glyph } from '../glyph';
import { chance, clouds, hills, mist, orb, peaks, stars, strewn } from '../land';
import { across, down, glow, surface, type Tone, tones } from '../paint';
import { person } from '../people';
import { disc, faded, line, mirrored, moved, oval, type Picture, picture, rect, shape } from '../picture';

/**
 * The lists have no fixed length in their type, yet place takes exactly two peaks and three hills:
 * a missing pair fails when it is spread, and a further one is not drawn.
 */
interface Mood {
  /** From the top down to the horizon. */
  sky: string[];
  orb: string;
  halo: string;
  clouds: string;
  /** Peaks from the farthest to the nearest, each with the mist at its feet. */
  peaks: [color: string, mist: string][];
  /** Hills from the farthest to the nearest, each from top to bottom. */
  hills: [top: string, bottom: string][];
  leaf: [light: string, deep: string];
  /**
   * Left out, it counts as no stars.
   */
  stars?: boolean;
}

/**
 * Checked with satisfies instead of being annotated as a Record, so the keys stay known and
 * MoodName can be taken from them.
 */
export const moods = {
  dusk: {
    sky: ['#3a3a72', '#7a5590', '#d2807e', '#f4b98a'],
    orb: '#fff0cf',
    halo: '#ffd9a0',
    clouds: '#f0a9a0',
    peaks: [
      ['#8a6a9c', '#eab093'],
      ['#5c5687', '#c58d92'],
    ],
    hills: [
      ['#4a5a80', '#34466b'],
      ['#3a5a68', '#1f3444'],
      ['#24404c', '#12202c'],
    ],
    leaf: ['#4d7480', '#2b4657'],
    stars: true,
  },
  day: {
    sky: ['#4d8fc4', '#8cc4de', '#cfe9e4', '#f6eed2'],
    orb: '#fffbe6',
    halo: '#fff3c4',
    clouds: '#ffffff',
    peaks: [
      ['#86aec4', '#dbe9dc'],
      ['#5d8fa6', '#b9d8cb'],
    ],
    hills: [
      ['#79b08e', '#4f8a74'],
      ['#5a9a6c', '#2f6a54'],
      ['#3c7a54', '#1d4a3c'],
    ],
    leaf: ['#6db07c', '#2f6a50'],
  },
  night: {
    sky: ['#12142e', '#262a58', '#454a86', '#6a6a9e'],
    orb: '#f4f1e2',
    halo: '#aab4ea',
    clouds: '#7a80b8',
    peaks: [
      ['#3c4278', '#6a6c9e'],
      ['#2a2e5c', '#4c5084'],
    ],
    hills: [
      ['#2c3664', '#1e2548'],
      ['#1f2a4c', '#131a32'],
      ['#161d38', '#0b0f20'],
    ],
    leaf: ['#34507a', '#1b2a4c'],
    stars: true,
  },
  fire: {
    sky: ['#2a1020', '#6a1c28', '#c2472c', '#f49a4a'],
    orb: '#ffe2a0',
    halo: '#ff9a4a',
    clouds: '#6a2a30',
    peaks: [
      ['#6a2a34', '#d0603a'],
      ['#441c2a', '#983c30'],
    ],
    hills: [
      ['#5a2630', '#3a1822'],
      ['#3e1a24', '#220e18'],
      ['#2a121c', '#12080e'],
    ],
    leaf: ['#6a3a34', '#36181e'],
  },
  snow: {
    sky: ['#5f7fae', '#9db9d6', '#d6e4ee', '#f4f0ee'],
    orb: '#ffffff',
    halo: '#ffffff',
    clouds: '#ffffff',
    peaks: [
      ['#b4c8de', '#e8eef4'],
      ['#8ba6c6', '#d2dfea'],
    ],
    hills: [
      ['#e6eef6', '#b8cadd'],
      ['#f2f6fa', '#a9bfd6'],
      ['#dfe9f3', '#7f9bb8'],
    ],
    leaf: ['#eef4fa', '#5f86a0'],
  },
  jade: {
    sky: ['#1b4a56', '#3c8486', '#94c8b4', '#efe8c2'],
    orb: '#fffbe2',
    halo: '#f6eeb8',
    clouds: '#d8eedc',
    peaks: [
      ['#5a9c98', '#c4dcc0'],
      ['#357476', '#8fbfa8'],
    ],
    hills: [
      ['#3d7d74', '#28595a'],
      ['#2f6a5c', '#183e3e'],
      ['#1f4e46', '#0e2a2a'],
    ],
    leaf: ['#5fa686', '#245a50'],
  },
  purple: {
    sky: ['#2a1a4e', '#5a3590', '#a864b8', '#f0a8c4'],
    orb: '#fff0f4',
    halo: '#f0b8e8',
    clouds: '#c48ad2',
    peaks: [
      ['#7a52a8', '#dc9cc6'],
      ['#523888', '#a873b4'],
    ],
    hills: [
      ['#4a3884', '#33285f'],
      ['#3a2c68', '#1f1840'],
      ['#281e4c', '#120d28'],
    ],
    leaf: ['#7a5ab0', '#3a2a6a'],
    stars: true,
  },
} satisfies Record<string, Mood>;

export type MoodName = keyof typeof moods;

interface Place {
  width?: number;
  height?: number;
  /** Where the ground begins, as a share of the height. */
  horizon?: number;
  /** Another number gives another landscape. */
  seed?: number;
  /** Houses on the ground, by where they stand across the picture. */
  houses?: [at: number, house: Hall][];
}

/** A landscape for a screen; it is taller than most screens, so that long ones are filled. */
export function place(name: MoodName, { width = 750, height = 1334, horizon = 0.66, seed = 1, houses = [] }: Place = {}): Picture {
  const mood: Mood = moods[name];
  // One chain of draws serves the orb and the trees, in the order the picture is put together: two
  // for the orb, then three for each tree (x, y, size). An extra draw shifts whatever is drawn
  // after it.
  const next = chance(seed * 77 + 5);
  const ground = height * horizon;
  // About one thing for each 150 of width: 750 gives 5, while 450 would give 3 and is raised to 4.
  const many = Math.max(4, Math.round(width / 150));
  const [far, near] = mood.peaks as [[string, string], [string, string]];
  const [back, middle, front] = mood.hills as [[string, string], [string, string], [string, string]];
  const below = height - ground;
  // Hills roll less on shallow ground: about 31.7 at the default size, but 4.7 in a banner 240
  // high.
  const swing = Math.min(below * 0.07, 34);
  // Gives each tree its own slot and lets it stray only in the middle of it. With draws from 0 to
  // 1, the first of 5 trees on a width of 750 stands between 30 and 120.
  const trees = (count: number, y: number, size: number) =>
    Array.from({ length: count }, (_, i) =>
      moved(
        Math.round(((i + 0.2 + next() * 0.6) / count) * width),
        Math.round(y + next() * 14),
        oldPine(size * (0.85 + next() * 0.6), [mix(mood.leaf[0], '#ffffff', 0.35), ...mood.leaf], '#3a2830', seed * 9 + i),
      ),
    ).join('');
  // Painted from back to front, since later parts cover earlier ones. The sky runs on past the
  // horizon to lie behind the rolling back hills, each mist follows the peaks whose feet it veils,
  // and houses come before the middle hills, which may hide their base. Scattered layers have
  // their own offsets of seed, so changing one leaves the others alone.
  return picture(
    width,
    height,
    rect(0, 0, width, ground + below * 0.3, 0, down(...mood.sky)) +
      (mood.stars ? stars(width, ground * 0.5, seed + 2, Math.round(width / 12)) : '') +
      orb(width * (0.25 + next() * 0.5), ground * (0.42 + next() * 0.12), Math.min(58, below * 0.2), mood.orb, mood.halo) +
      clouds(width, ground * 0.16, ground * 0.52, mood.clouds, seed + 3, many + 1) +
      peaks(width, ground + 10, ground * 0.62, ...far, seed + 4, many) +
      mist(width, ground * 0.78, ground * 0.22, far[1]) +
      peaks(width, ground + 40, ground * 0.42, ...near, seed + 5, many + 1) +
      mist(width, ground * 0.88, ground * 0.2, near[1]) +
      hills(width, height, ground, swing, down(...back), seed + 6) +
      trees(many, ground + swing, Math.min(below * 0.26, 150)) +
      houses.map(([at, house]) => moved(width * at, ground + below * 0.2, hall(house))).join('') +
      hills(width, height, ground + below * 0.28, swing, down(...middle), seed + 7) +
      strewn(width, ground + below * 0.4, ground + below * 0.62, back[0], front[1], seed + 9, many * 5) +
      hills(width, height, ground + below * 0.66, swing, down(...front), seed + 8) +
      way(width, ground + below * 0.1, height, near[1]) +
      strewn(width, ground + below * 0.78, height, middle[0], front[1], seed + 10, many * 4),
  );
}

/** A path that winds towards us, and the light that lies on it. */
const way = (width: number, top: number, bottom: number, light: string) => {
  const [middle, high] = [width / 2, bottom - top];
  // A point on the edge of the path, with share 0 far away and 1 at the bottom. Half the width
  // grows from 8 to 138, slowly at first, for depth. At share 0.4 on a width of 750 the centre
  // swings to 415 and the edges lie near 371 and 459.
  const edge = (share: number, side: 1 | -1) =>
    `${middle + Math.sin(share * 4) * 40 + side * (8 + 130 * share ** 1.4)},${top + high * share}`;
  // The outline goes down the left edge and back up the right one, hence the reverse; without it
  // the shape would cross itself. Alpha digits are added to light, so it must be a six-digit hex
  // colour.
  const shares = [0, 0.2, 0.4, 0.6, 0.8, 1];
  return (
    oval(middle, top + high * 0.3, width * 0.46, high * 0.34, glow(`${light}90`, `${light}00`)) +
    shape(
      `M${shares.map((share) => edge(share, -1)).join('L')}L${shares
        .map((share) => edge(share, 1))
        .reverse()
        .join('L')}Z`,
      down(`${light}70`, `${light}50 40%`, `${light}18`),
    )
  );
};

/** A hall with pillars and lanterns; quiet in the middle, where windows and lists lie. */
export function indoors(width = 750, height = 1334, deep = '#15131a', light = '#414a7a', sign: Glyph = 'yin-yang'): Picture {
  const floor = height * 0.8;
  // Drawn for the left edge only; mirrored gets the middle of the picture as its axis. The foot
  // reaches below the floor line, so the pillar stands on the floor and not at its far edge.
  const pillar =
    rect(26, 0, 54, floor + 30, 4, across('#4a1520', '#b23a34 40%', '#3a1018')) +
    rect(18, 66, 70, 20, 4, surface('gold')) +
    rect(16, floor + 10, 74, 30, 6, across('#54586e', '#9a9eb4 40%', '#3e4256')) +
    moved(118, 78, lantern(34));
  // Of the nine floor lines the middle one is upright and the others spread to 2.6 times the width
  // at the bottom: on 750 the first runs from x 0 to -600.
  return picture(
    width,
    height,
    rect(0, 0, width, height, 0, down(light, deep)) +
      oval(width / 2, height * 0.4, width * 0.62, height * 0.36, glow(`${light}ff`, `${light}00`)) +
      faded(0.1, moved(width / 2, height * 0.42, glyph(sign, width * 0.74, '#ffe9b0'))) +
      shape(`M0,${floor} H${width} V${height} H0Z`, down('#2a2440', '#0f0d16')) +
      line(
        Array.from({ length: 9 }, (_, at) => `M${(at / 8) * width},${floor} L${width / 2 + (at / 8 - 0.5) * width * 2.6},${height}`).join(
          '',
        ),
        '#ffe9b0',
        1.5,
        'opacity=".12"',
      ) +
      oval(width / 2, floor + 40, width * 0.5, 44, glow('#ffe9b040', '#ffe9b000')) +
      rect(0, 0, width, 62, 0, down('#2a1420', '#54202a')) +
      rect(0, 58, width, 6, 0, surface('gold')) +
      mirrored(width / 2, pillar),
  );
}

/** Rays behind what is celebrated or mourned. */
export function burst(tone: Tone, width = 750, height = 1334): Picture {
  const [light, middle, deep] = tones[tone];
  const reach = Math.max(width, height);
  // Eighteen steps of 20 degrees close the circle. Each ray is about 10 degrees wide, so rays and
  // gaps are nearly equal. The tip is at 0,0 because the rotation turns about that point.
  const rays = Array.from(
    { length: 18 },
    (_, at) => `<path d="M0,0 L${-reach * 0.09},${-reach} H${reach * 0.09}Z" transform="rotate(${at * 20})"/>`,
  );
  return picture(
    width,
    height,
    rect(0, 0, width, height, 0, '#15131a') +
      moved(
        width / 2,
        height * 0.36,
        `<g fill="${glow(`${light}66`, `${light}00`)}">${disc(0, 0, reach * 0.62, glow(`${middle}e0`, `${deep}a0 50%`, `${deep}00`))}</g><g fill="${light}" opacity=".1">${rays.join('')}</g>`,
      ) +
      rect(0, height * 0.6, width, height * 0.4, 0, down('#15131a00', '#15131ae0')),
  );
}

/** A wide picture above an event: heroes before a landscape, with room for words on the left. */
export function banner(mood: MoodName, heroes: number[], width = 710, height = 240): Picture {
  // The first hero's id picks the landscape. An empty list gives undefined here, and place then
  // falls back to seed 1.
  const ground = place(mood, { width, height, horizon: 0.72, seed: heroes[0] });
  // Later heroes stand in front, and each further one moves the row 12 to the left: three on a
  // width of 710 stand near 404, 496 and 588.
  const figures = heroes.map((id, at) => moved(width * 0.62 + at * 92 - heroes.length * 12, height - 18 + (at % 2) * 8, person(id, 1.45)));
  // The shade comes after the figures, so it also darkens any that reach into the left 55 percent.
  // The border sits 2 inside the edge, because half of its stroke of 4 falls outward.
  return picture(
    width,
    height,
    ground.drawing +
      figures.join('') +
      rect(0, 0, width * 0.55, height, 0, across('#15131ab0', '#15131a00')) +
      rect(2, 2, width - 4, height - 4, 0, 'none', `stroke="${surface('gold')}" stroke-width="4"`),
  );
}
