/**
 * Landscapes: sky, peaks in the mist, clouds, hills, trees and water, each layer paler the farther
 * it lies.
 */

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

/**
 * Steep peaks that stand in mist: the colour of their tops runs into that of the mist at their
 * feet.
 */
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

/** A long cloud with a flat foot around the point 0, 0. */
export function cloud(size: number, fill: string, seed: number): string {
  const next = chance(seed);
  const puffs = Array.from({ length: 5 }, (_, at) => {
    const high =
      size * (0.05 + 0.13 * Math.sin(((at + 0.8) / 5.6) * Math.PI) * (0.7 + next() * 0.5));
    return oval(round((at / 4 - 0.5) * size * 0.72), 0, round(size * 0.19), round(high), fill);
  });
  const foot = `M${-size * 0.62},0 Q${-size * 0.5},${-size * 0.07} ${-size * 0.3},${-size * 0.06} H${size * 0.34} Q${size * 0.52},${-size * 0.06} ${size * 0.62},0Z`;
  const sky = `${fill.replace(/\W/g, '')}-${Math.round(size)}`;
  return `<clipPath id="above-${sky}"><rect x="${-size}" y="${-size}" width="${size * 2}" height="${size}"/></clipPath><g clip-path="url(#above-${sky})">${puffs.join('')}${shape(foot, fill)}</g>`;
}

/** Clouds side by side: none lies on another. */
export function clouds(
  width: number,
  top: number,
  bottom: number,
  fill: string,
  seed: number,
  many = 6,
): string {
  const next = chance(seed);
  const room = width / many;
  return Array.from({ length: many }, (_, at) => {
    const high = ((at * 0.41 + next() * 0.2) % 1) * (bottom - top);
    return moved(
      round((at + 0.2 + next() * 0.6) * room),
      round(top + high),
      faded(0.4 + next() * 0.4, cloud(round(room * (0.9 + next() * 0.6)), fill, next() * 1000)),
    );
  }).join('');
}

/** A bank of mist across the picture. */
export const mist = (width: number, y: number, height: number, color: string) =>
  rect(0, y, width, height, 0, down(`${color}00`, color, `${color}00`));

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
