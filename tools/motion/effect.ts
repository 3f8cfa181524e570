/**
 * Builds an effect's skeleton. Each motion has a few layers, each with a handful of moving
 * pictures.
 */

import type { Bone, Glide, Motion, Skeleton, Slot, Track } from './skeleton';

/** A picture's position, scale, rotation and opacity at a time. */
export interface Moment {
  ms: number;
  x?: number;
  y?: number;
  turn?: number;
  size?: number | readonly [number, number];
  /** Opacity in percent. */
  light?: number;
  glide?: Glide;
}

export interface Particle {
  /** The drawing as SVG, centred on 0, 0. */
  look: string;
  /** Uses additive blending. */
  glow?: boolean;
  moments: Moment[];
}

/** Whether a motion appears and disappears, stays, or repeats. */
export type Course = 'once' | 'enter' | 'loop';

export type Layer = (ms: number, course: Course) => Particle[];

export interface EffectMotion {
  ms: number;
  course: Course;
  layers: Layer[];
}

export type Effect = Record<string, EffectMotion>;

export const once = (ms: number, ...layers: Layer[]): EffectMotion => ({
  ms,
  course: 'once',
  layers,
});
export const enter = (ms: number, ...layers: Layer[]): EffectMotion => ({
  ms,
  course: 'enter',
  layers,
});
export const loop = (ms: number, ...layers: Layer[]): EffectMotion => ({
  ms,
  course: 'loop',
  layers,
});

export function effectSkeleton(effect: Effect): Skeleton {
  const slots: Slot[] = [];
  const motions = Object.entries(effect).map(([name, { ms, course, layers }]) => {
    const particles = layers.flatMap((layer) => layer(ms, course));
    const seats = seat(particles, slots);
    return motionOf(name, ms, particles, seats, slots);
  });
  const bones: Bone[] = slots.map(({ name }) => ({ name, x: 0, y: 0 }));
  return { bones, slots, motions };
}

/**
 * Assigns pictures to slots, which all motions share: each takes the next slot with the same blend
 * mode.
 */
function seat(particles: Particle[], slots: Slot[]): Slot[] {
  let next = 0;
  return particles.map(({ look, glow = false }) => {
    while (slots[next] && slots[next]!.glow !== glow) next++;
    const name = `${next}`;
    slots[next] ??= { name, bone: name, looks: {}, glow };
    const slot = slots[next++]!;
    slot.looks[look] = look;
    return slot;
  });
}

function motionOf(
  name: string,
  ms: number,
  particles: Particle[],
  seats: Slot[],
  slots: Slot[],
): Motion {
  return {
    name,
    ms,
    tracks: particles.flatMap(({ moments }, at) => tracksOf(seats[at]!.name, moments)),
    looks: slots.flatMap((slot) => {
      const particle = particles[seats.indexOf(slot)];
      return particle ? [{ of: slot.name, keys: [{ ms: 0, look: particle.look }] }] : [];
    }),
  };
}

function tracksOf(of: string, moments: Moment[]): Track[] {
  const track = (change: Track['change'], values: (moment: Moment) => number[]): Track => ({
    of,
    change,
    keys: moments.map((moment) => ({ ms: moment.ms, values: values(moment), glide: moment.glide })),
  });
  return [
    track('move', ({ x = 0, y = 0 }) => [x, y]),
    track('turn', ({ turn = 0 }) => [turn]),
    track('scale', ({ size = 1 }) => (typeof size === 'number' ? [size, size] : [...size])),
    track('light', ({ light = 100 }) => [light]),
  ];
}
