/** Source format of skeletons: bones, the pictures on them, and motions. */

export interface Bone {
  name: string;
  parent?: string;
  x: number;
  y: number;
  /** In degrees, clockwise. */
  turn?: number;
  /** A width of -1 mirrors everything on the bone. */
  size?: readonly [width: number, height: number];
}

/** Pictures on a bone, of which one is visible at a time. Slots are drawn in order. */
export interface Slot {
  name: string;
  bone: string;
  /** SVG drawings around the bone's origin, by name. */
  looks: Record<string, string>;
  /** The default look. Without one, the slot is empty until a motion sets a look. */
  rest?: string;
  /** Uses additive blending. */
  glow?: boolean;
}

/** Easing from the previous key; `jump` holds the old value until the key's time. */
export type Glide = 'glide' | 'speedUp' | 'slowDown' | 'even' | 'jump';

export interface Key {
  ms: number;
  values: readonly number[];
  glide?: Glide;
}

/**
 * Changes of one bone or slot in a motion. Values are added to the rest state; scales are
 * multiplied.
 */
export interface Track {
  of: string;
  change: 'move' | 'turn' | 'scale' | 'light';
  keys: Key[];
}

/** The looks that a slot shows over time. */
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

/** Interpolates a track's values at a time. */
export function valuesAt(keys: readonly Key[], ms: number): number[] {
  const next = keys.findIndex((key) => key.ms > ms);
  if (next < 0) return [...keys.at(-1)!.values];
  if (next === 0) return [...keys[0]!.values];
  const from = keys[next - 1]!;
  const to = keys[next]!;
  const part = courses[to.glide ?? 'glide']((ms - from.ms) / (to.ms - from.ms));
  return from.values.map((value, at) => value + (to.values[at]! - value) * part);
}
