/** A skeleton in plain words: bones, the pictures on them, and motions. */

export interface Bone {
  name: string;
  parent?: string;
  x: number;
  y: number;
  /** Degrees, clockwise. */
  turn?: number;
}

/** Pictures on a bone, one of which is shown at a time; slots are drawn in their order. */
export interface Slot {
  name: string;
  bone: string;
  /** Drawings (SVG) around the bone's origin, by name. */
  looks: Record<string, string>;
  /** The look at rest; without one the slot is empty until a motion shows something. */
  rest?: string;
  /** Adds its light to what lies below. */
  glow?: boolean;
}

/** The course from the key before: gliding, speeding up, slowing down, evenly, or not at all until the moment comes. */
export type Glide = 'glide' | 'speedUp' | 'slowDown' | 'even' | 'jump';

export interface Key {
  ms: number;
  values: readonly number[];
  glide?: Glide;
}

/** What a motion changes on one bone or slot; values are added to the state at rest, scales multiplied. */
export interface Track {
  of: string;
  change: 'move' | 'turn' | 'scale' | 'light';
  keys: Key[];
}

/** Which look a slot shows from a moment on. */
export interface Looks {
  of: string;
  keys: { ms: number; look: string }[];
}

export interface Motion {
  name: string;
  ms: number;
  tracks: Track[];
  looks: Looks[];
}

export interface Skeleton {
  bones: Bone[];
  slots: Slot[];
  motions: Motion[];
}

const courses: Record<Glide, (part: number) => number> = {
  glide: (part) => (1 - Math.cos(part * Math.PI)) / 2,
  speedUp: (part) => part * part,
  slowDown: (part) => 1 - (1 - part) ** 2,
  even: (part) => part,
  jump: () => 0,
};

/** Values of a track at a moment. */
export function valuesAt(keys: readonly Key[], ms: number): number[] {
  const next = keys.findIndex((key) => key.ms > ms);
  if (next < 0) return [...keys.at(-1)!.values];
  if (next === 0) return [...keys[0]!.values];
  const from = keys[next - 1]!;
  const to = keys[next]!;
  const part = courses[to.glide ?? 'glide']((ms - from.ms) / (to.ms - from.ms));
  return from.values.map((value, at) => value + (to.values[at]! - value) * part);
}
