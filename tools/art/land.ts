/** Landscapes: sky, peaks in the mist, clouds, hills, trees and water, each layer paler the farther it lies. */

import { down, glow } from './paint';
import { disc, faded, line, moved, oval, rect, shape } from './picture';

/** Numbers from 0 to 1 that are always the same for a seed. */
export function chance(seed: number): () => number {
  let state = (seed * 2654435761) >>> 0 || 1;
  return () => {
    state ^= state << 13;
    state ^= state >>> 17;
    state ^= state << 5;
    state >>>= 0;
    return state / 4294967296;
  };
}

const round = (value: number) => Math.round(value * 10) / 10;

/** Steep peaks that stand in mist: the colour of their tops runs into that of the mist at their feet. */
export function peaks(
  width: number,
  foot: number,
  tall: number,
  color: string,
  mist: string,
  seed: number,
  many = 7,
): string {
  const next = chance(seed);
  const all = Array.from({ length: many }, (_, at) => {
    const x = ((at + 0.15 + next() * 0.7) / many) * width;
    const height = tall * (0.45 + next() * 0.55);
    return { x, height, half: (width / many) * (0.75 + next() * 0.5), lean: (next() - 0.5) * 0.3 };
  }).sort((a, b) => b.height - a.height);
  return all
    .map(({ x, height, half, lean }) => {
      const top = foot - height;
      const tip = x + half * lean;
      const point = (across: number, up: number) => `${round(across)},${round(foot - height * up)}`;
      const left = `M${round(x - half)},${foot} C${point(x - half * 0.62, 0.1)} ${point(x - half * 0.5, 0.5)} ${point(x - half * 0.34, 0.62)} C${point(x - half * 0.24, 0.72)} ${point(tip - half * 0.2, 0.98)} ${round(tip)},${round(top)}`;
      const right = `C${point(tip + half * 0.16, 0.97)} ${point(x + half * 0.2, 0.8)} ${point(x + half * 0.32, 0.7)} C${point(x + half * 0.5, 0.56)} ${point(x + half * 0.6, 0.14)} ${round(x + half)},${foot}Z`;
      const shadow = `M${round(tip)},${round(top)} ${right.replace('Z', '')} L${round(x + half * 0.1)},${foot} C${point(x + half * 0.16, 0.4)} ${point(tip - half * 0.1, 0.6)} ${round(tip)},${round(top)}Z`;
      return (
        shape(`${left} ${right}`, down(color, mist)) +
        shape(shadow, down('#1a1a3a38', '#1a1a3a00 80%'))
      );
    })
    .join('');
}

/** Rolling ground that fills everything below its edge. */
export function hills(
  width: number,
  bottom: number,
  top: number,
  swing: number,
  fill: string,
  seed: number,
): string {
  const next = chance(seed);
  const waves = [1, 2.3, 4.1].map((pace) => ({ pace, from: next() * 7, high: swing / pace }));
  const edge = Array.from({ length: Math.ceil(width / 25) + 1 }, (_, at) => {
    const x = at * 25;
    const y = waves.reduce(
      (sum, { pace, from, high }) => sum + Math.sin((x / 420) * pace + from) * high,
      top,
    );
    return `${x},${round(y)}`;
  });
  return shape(`M0,${bottom} L${edge.join(' ')} L${width + 25},${bottom}Z`, fill);
}

/** A flat-bottomed cloud around the point 0, 0. */
export function cloud(size: number, fill: string, seed: number): string {
  const next = chance(seed);
  const puffs = Array.from({ length: 6 }, (_, at) => {
    const across = (at / 5 - 0.5) * size;
    const radius = size * (0.1 + 0.12 * Math.sin(((at + 0.7) / 6.4) * Math.PI) + next() * 0.04);
    return disc(round(across * 0.82), round(-radius * 0.8), round(radius), fill);
  });
  return (
    puffs.join('') + rect(-size * 0.55, -size * 0.1, size * 1.1, size * 0.1, size * 0.05, fill)
  );
}

export function clouds(
  width: number,
  top: number,
  bottom: number,
  fill: string,
  seed: number,
  many = 6,
): string {
  const next = chance(seed);
  return Array.from({ length: many }, () => {
    const size = 90 + next() * 170;
    return moved(
      round(next() * width),
      round(top + next() * (bottom - top)),
      faded(0.35 + next() * 0.5, cloud(round(size), fill, next() * 1000)),
    );
  }).join('');
}

/** A bank of mist across the picture. */
export const mist = (width: number, y: number, height: number, color: string) =>
  rect(0, y, width, height, 0, down(`${color}00`, color, `${color}00`));

/** A crooked pine with flat crowns, rooted at the point 0, 0. */
export function pine(size: number, leaf: string, deep: string, seed: number): string {
  const next = chance(seed);
  const lean = (next() - 0.5) * size * 0.3;
  const crown = (x: number, y: number, wide: number) =>
    oval(x, y + wide * 0.1, wide, wide * 0.34, deep) + oval(x, y, wide * 0.94, wide * 0.28, leaf);
  return (
    `<path d="M0,0 C${lean * 0.2},${-size * 0.3} ${-lean},${-size * 0.5} ${lean},${-size * 0.85}" fill="none" stroke="#3a2830" stroke-width="${size * 0.075}" stroke-linecap="round"/>` +
    crown(lean - size * 0.24, -size * 0.5, size * 0.26) +
    crown(lean + size * 0.26, -size * 0.64, size * 0.27) +
    crown(lean, -size * 0.88, size * 0.34)
  );
}

/** Tufts of grass and stones strewn over the ground, larger the nearer they are. */
export function strewn(
  width: number,
  top: number,
  bottom: number,
  light: string,
  deep: string,
  seed: number,
  many = 40,
): string {
  const next = chance(seed);
  return Array.from({ length: many }, () => {
    const near = next();
    const x = round(next() * width);
    const y = round(top + near * (bottom - top));
    const size = round(7 + near * 13);
    const tuft = `M${-size * 0.6},0 Q${-size * 0.5},${-size * 0.5} ${-size * 0.9},${-size * 0.8} M${-size * 0.1},0 Q0,${-size * 0.7} ${size * 0.1},${-size * 1.1} M${size * 0.4},0 Q${size * 0.4},${-size * 0.5} ${size * 0.9},${-size * 0.7}`;
    if (next() < 0.8) return moved(x, y, line(tuft, light, round(1.5 + near * 2), 'opacity=".45"'));
    return moved(
      x,
      y,
      oval(0, 0, size, size * 0.55, deep, 'opacity=".6"') +
        oval(-size * 0.1, -size * 0.14, size * 0.82, size * 0.4, light, 'opacity=".4"'),
    );
  }).join('');
}

/** Stars in the upper part of a sky. */
export function stars(width: number, height: number, seed: number, many = 60): string {
  const next = chance(seed);
  return Array.from({ length: many }, () =>
    disc(
      round(next() * width),
      round(next() * height),
      round(0.6 + next() * 1.6),
      '#fff6dc',
      `opacity="${round(0.3 + next() * 0.7)}"`,
    ),
  ).join('');
}

/** Sun or moon with the light around it. */
export const orb = (x: number, y: number, radius: number, color: string, halo: string) =>
  disc(x, y, radius * 4, glow(`${halo}aa`, `${halo}40 35%`, `${halo}00`)) +
  disc(x, y, radius, color);
