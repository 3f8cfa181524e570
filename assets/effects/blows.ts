/**
 * The effects of skills: an element gathers around the caster, flies, and bursts on who is struck.
 */

import { type Effect, type Layer, loop, once } from '../../tools/motion/effect';
import { elements, gathering, missiles, ramps } from './elements';
import { at, flames, rising } from './layers';
import { streak } from './looks';

/** All effects of an element have numbers next to each other, from these on. */
const first = {
  fire: 12000,
  ice: 12010,
  bolt: 12020,
  wind: 12030,
  light: 12040,
  shadow: 12050,
  slash: 12060,
  thrust: 12070,
  arrow: 12080,
  thrown: 12090,
  heal: 12100,
  shield: 12110,
  poison: 12120,
  stun: 12130,
} satisfies Record<keyof typeof elements, number>;

const colors: Record<keyof typeof first, keyof typeof ramps> = {
  fire: 'fire',
  ice: 'ice',
  bolt: 'bolt',
  wind: 'wind',
  light: 'light',
  shadow: 'shadow',
  slash: 'steel',
  thrust: 'steel',
  arrow: 'light',
  thrown: 'light',
  heal: 'life',
  shield: 'ice',
  poison: 'venom',
  stun: 'rose',
};

const GONE = 460;
/** When each phase after the contact is there, in ms: the first one at once, and at its largest. */
const phases = [
  { phase: 2, comes: 0, stays: 120, goes: 210 },
  { phase: 3, comes: 110, stays: 280, goes: 360 },
  { phase: 4, comes: 270, stays: 350, goes: GONE },
] as const;

const drawn = (drawing: string) => `<g stroke="none">${drawing}</g>`;
/**
 * The elements are drawn for a blow that comes from the left; who is struck has his foe on his
 * right.
 */
const turned = (drawing: string) => drawn(`<g transform="scale(-1 1)">${drawing}</g>`);

function struck(element: keyof typeof elements, part: 'front' | 'back'): Effect | undefined {
  const layers = phases.flatMap(({ phase, comes, stays, goes }): Layer[] => {
    const { [part]: drawing } = elements[element](phase) as { front: string; back?: string };
    if (!drawing) return [];
    const begin = comes
      ? [
          { ms: 0, light: 0 },
          { ms: comes, light: 0 },
        ]
      : [];
    const moments = [
      ...begin,
      { ms: comes && comes + 60, light: 100, size: comes ? 1 : 1.12 },
      { ms: stays, light: 100, size: 1 },
      { ms: goes, light: 0, size: 0.96 },
    ];
    return [() => [{ look: turned(drawing), moments: goes < GONE ? [...moments, { ms: GONE, light: 0 }] : moments }]];
  });
  return layers.length ? { texiao: once(GONE, ...layers) } : undefined;
}

function gather(element: keyof typeof elements): Effect {
  const look = drawn(gathering(ramps[colors[element]]));
  const moments = [
    { ms: 0, light: 0, size: 0.6 },
    { ms: 160, light: 100, size: 1, glide: 'slowDown' as const },
    { ms: 420, light: 100, size: 1.06 },
    { ms: 520, light: 0, size: 1.2 },
  ];
  return { texiao: once(520, () => [{ look, moments }]) };
}

function flying(element: keyof typeof elements): Effect {
  const isThing = element === 'arrow' || element === 'thrown';
  const look = drawn(isThing ? missiles[element]() : missiles.comet(ramps[colors[element]]));
  const turn = element === 'thrown' ? 360 : 0;
  return {
    texiao: loop(240, () => [
      {
        look,
        moments: [
          { ms: 0, turn: 0 },
          { ms: 120, turn: turn / 2, size: turn ? 1 : [1.08, 0.92], glide: 'even' },
          { ms: 240, turn, glide: 'even' },
        ],
      },
    ]),
  };
}

/** What a status looks like as long as it lasts: one phase of its element that breathes. */
const lasting = (element: keyof typeof elements, phase: 2 | 3 | 4, light = 100, size = 1): Effect => {
  const { back, front } = elements[element](phase) as { front: string; back?: string };
  const look = drawn((back ?? '') + front);
  return {
    texiao: loop(1400, () => [
      {
        look,
        moments: [
          { ms: 0, light, size },
          { ms: 700, light: light * 0.75, size: size * 1.04 },
          { ms: 1400, light, size },
        ],
      },
    ]),
  };
};

/** The light of a camp at the feet of who has risen. */
const halo = (ramp: keyof typeof ramps): Effect => {
  const [deep, strong, light] = ramps[ramp];
  const oval = (across: number, color: string, more: string) =>
    `<ellipse rx="${across}" ry="${across * 0.28}" fill="none" stroke="${color}" ${more}/>`;
  const look = drawn(
    `<ellipse rx="92" ry="26" fill="${strong}" opacity=".35" filter="url(#blur6)"/>` +
      oval(78, deep, 'stroke-width="13" opacity=".55" filter="url(#blur3)"') +
      oval(78, strong, 'stroke-width="6"') +
      oval(78, light, 'stroke-width="2.5"'),
  );
  return {
    texiao: loop(1600, () => [
      {
        look,
        moments: [
          { ms: 0, light: 100, size: 1 },
          { ms: 800, light: 70, size: 1.08 },
          { ms: 1600, light: 100, size: 1 },
        ],
      },
    ]),
  };
};

/**
 * A red ring of blades at the feet of one whose blows have grown; when they have grown much it
 * burns.
 */
const whetted = (...fire: Layer[]): Effect => {
  const blades = (tip: number, width: number, color: string) =>
    Array.from({ length: 12 }, (_, at) => {
      const blade = `M${-width},-62 Q${-width * 0.2},-80 ${width * 0.5},${-tip} Q${width * 1.3},-78 ${width},-62Z`;
      return `<path transform="rotate(${at * 30})" d="${blade}" fill="${color}"/>`;
    }).join('');
  const ring = (width: number, color: string) => `<circle r="62" fill="none" stroke="${color}" stroke-width="${width}"/>`;
  const look = drawn(
    `<ellipse rx="84" ry="24" fill="#e8283c" opacity=".4" filter="url(#blur6)"/>` +
      `<g transform="scale(.88 .27)">${blades(104, 13, '#8c0f24')}${ring(16, '#8c0f24')}${blades(97, 8, '#f0363f')}${ring(9, '#f0363f')}${ring(3, '#ffd0b0')}</g>`,
  );
  const breath = [
    { ms: 0, light: 100, size: 1 },
    { ms: 600, light: 75, size: 1.08 },
    { ms: 1200, light: 100, size: 1 },
  ];
  return { texiao: loop(1200, ...fire, () => [{ look, moments: breath }], at(0, -50, rising(streak('red'), 150, 120, 6))) };
};

const states: Record<string, Effect> = {
  12201: lasting('stun', 3),
  12202: lasting('ice', 3, 90, 0.9),
  12207: lasting('fire', 4),
  12209: lasting('poison', 4),
  12211: lasting('shield', 2, 45, 0.86),
  12213: lasting('light', 3, 50),
  // By camps, from the leader's on.
  12220: halo('light'),
  12221: halo('rose'),
  12222: halo('fire'),
  12223: halo('life'),
  12224: halo('shadow'),
  12225: halo('ice'),
  12230: whetted(),
  12231: whetted(at(0, -30, flames('red', 120, 70, 5))),
};

/**
 * By their numbers: +0 in front of who is struck, +1 behind him, +2 around the caster, +3 in the
 * air.
 */
export const blows: Record<string, Effect> = {
  ...states,
  ...Object.fromEntries(Object.entries(first).flatMap(allOf)),
};

function allOf([name, number]: [string, number]): [string, Effect][] {
  const element = name as keyof typeof elements;
  const all = [struck(element, 'front'), struck(element, 'back'), gather(element), flying(element)];
  return all.flatMap((effect, at): [string, Effect][] => (effect ? [[`${number + at}`, effect]] : []));
}
