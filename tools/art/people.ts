/** Portraits of heroes and monsters, drawn from the same descriptions as their figures. */

import { figureOf } from '../motion/cast';
import { gradients, INK } from '../motion/palette';
import { puppet } from '../motion/puppet';
import { down } from './paint';
import { disc, moved, type Picture, picture, rect } from './picture';

/** A whole figure that stands on the point 0, 0 and looks to the right. */
export const person = (id: string | number, scale = 1): string =>
  standing(`${id}`, scale * (figureOf(`${id}`).size ?? 1));

/** Figures by number and size: most are drawn several times. */
const drawn = new Map<string, string>();

/** With `isBust` only down to the belt: what lies far below a small picture breaks its drawing. */
function standing(id: string, scale = 1, isBust = false): string {
  const key = `${id} ${scale} ${isBust}`;
  const known = drawn.get(key);
  if (known) return known;
  const { bones, slots } = puppet({ ...figureOf(id), size: 1 }, scale);
  const byName = new Map(bones.map((bone) => [bone.name, bone]));
  const place = (name: string): string => {
    const { parent, x, y, turn = 0 } = byName.get(name)!;
    return `${parent ? place(parent) : ''}translate(${x} ${y}) rotate(${turn}) `;
  };
  const parts = slots
    .filter(({ name, rest }) => rest && !(isBust && /Leg|skirt/.test(name)))
    .map(({ bone, looks, rest }) => `<g transform="${place(bone)}">${looks[rest!]}</g>`);
  const drawing = `<defs>${gradients}</defs><g stroke="${INK}" stroke-width="1.6" stroke-linejoin="round" stroke-linecap="round">${parts.join('')}</g>`;
  drawn.set(key, drawing);
  return drawing;
}

/** The middle of a head is so far above the neck. */
const HEAD = 26;

/** A figure with the middle of its head at a place, whether it is small or tall. */
function bust(id: string, scale: number, x: number, y: number): string {
  const { bones } = puppet({ ...figureOf(id), size: 1 }, 1);
  const heightOf = (name: string) => bones.find((bone) => bone.name === name)!.y;
  const neck = heightOf('hips') + heightOf('head');
  return moved(x, y, moved(-3, HEAD - neck, standing(id, 1, true)), scale);
}

/** Keeps a drawing inside the shape of a picture. */
function clipped(size: number, isRound: boolean, drawing: string): string {
  const name = `${isRound ? 'round' : 'square'}-${size}`;
  const edge = isRound
    ? disc(size / 2, size / 2, size / 2, '#000')
    : rect(0, 0, size, size, 10, '#000');
  return `<clipPath id="${name}">${edge}</clipPath><g clip-path="url(#${name})">${drawing}</g>`;
}

/** Head and shoulders, to lie on the colour of a quality. */
export const portrait = (id: string, size = 110): Picture =>
  picture(size, size, clipped(size, false, bust(id, size / 84, size / 2, size * 0.56)));

/** The same on a ground of its own, for players and small places. */
export function face(id: string, size = 90, isRound = false): Picture {
  const ground = rect(0, 0, size, size, 0, down('#7d8cc0', '#414a7a', '#262a48'));
  const person = bust(id, size / 74, size / 2, size * 0.56);
  return picture(size, size, clipped(size, isRound, ground + person));
}

/** A hero at full height, for panels that have room: large ones are drawn smaller, or they would not fit. */
export const painting = (id: string, width = 420, height = 520): Picture => {
  const tall = Math.max(1, figureOf(id).size ?? 1);
  return picture(width, height, moved(width / 2, height - 16, person(id, height / 182 / tall)));
};
