/** Portraits of heroes and monsters, drawn from the same descriptions as their figures. */

import { heroes } from '../../assets/avatars/heroes/index';
import { figureOf, model } from '../motion/cast';
import { gradients, INK } from '../motion/palette';
import { puppet } from '../motion/puppet';
import type { Skeleton } from '../motion/skeleton';
import { edgeOfLight, type Hero } from './heroes/portrait';
import { down } from './paint';
import { disc, moved, type Picture, picture, rect } from './picture';

/** A whole figure that stands on the point 0, 0 and looks to the right. */
export const person = (id: string | number, scale = 1): string =>
  standing(`${id}`, scale * (heroes[Number(id)] ? 1 : (figureOf(`${id}`).size ?? 1)));

/** Figures by number and size: most are drawn several times. */
const drawn = new Map<string, string>();

/** Who fights is larger than he stands in other places. */
const FIGHTER = 0.86;

/** With `isBust` only down to the belt: what lies far below a small picture breaks its drawing. */
function standing(id: string, scale = 1, isBust = false): string {
  const key = `${id} ${scale} ${isBust}`;
  const known = drawn.get(key);
  if (known) return known;
  const drawing = heroes[Number(id)]
    ? moved(0, 0, inPose(model(id).skeleton()), scale * FIGHTER)
    : inPose(puppet({ ...figureOf(id), size: 1 }, scale), isBust);
  drawn.set(key, drawing);
  return drawing;
}

/** A figure as it stands when nothing moves. */
function inPose({ bones, slots }: Skeleton, isBust = false): string {
  const byName = new Map(bones.map((bone) => [bone.name, bone]));
  const place = (name: string): string => {
    const { parent, x, y, turn = 0 } = byName.get(name)!;
    return `${parent ? place(parent) : ''}translate(${x} ${y}) rotate(${turn}) `;
  };
  const parts = slots
    .filter(({ name, rest }) => rest && !(isBust && /Leg|skirt/.test(name)))
    .map(({ bone, looks, rest }) => `<g transform="${place(bone)}">${looks[rest!]}</g>`);
  return `<defs>${gradients}</defs><g stroke="${INK}" stroke-width="1.6" stroke-linejoin="round" stroke-linecap="round">${parts.join('')}</g>`;
}

/** The middle of a head is so far above the neck. */
const HEAD = 26;

/** Head and shoulders with the middle of the head at a place; from the large drawing, if there is one. */
function bust(id: string, scale: number, x: number, y: number): string[] {
  const hero = heroes[Number(id)]?.();
  return hero ? largeBust(hero, scale, x, y) : [smallBust(id, scale, x, y)];
}

/** So much larger are faces in large drawings, and so far above the neck their middle. */
const LARGER = 3;
const FACE = 64;

function largeBust(hero: Hero, scale: number, x: number, y: number): string[] {
  const { light, layers, front = '' } = hero;
  const head = layers.at(-1)!;
  const [neckX = 0, neckY = 0] = /translate\((\S+) (\S+)\)/.exec(head)!.slice(1).map(Number);
  return [...layers.slice(0, -1), edgeOfLight(head, light), front].map((layer) =>
    moved(x, y, moved(-neckX, FACE - neckY, layer), scale / LARGER),
  );
}

/** The same of a figure, whether it is small or tall. */
function smallBust(id: string, scale: number, x: number, y: number): string {
  const { bones } = puppet({ ...figureOf(id), size: 1 }, 1);
  const heightOf = (name: string) => bones.find((bone) => bone.name === name)!.y;
  const neck = heightOf('hips') + heightOf('head');
  return moved(x, y, moved(-3, HEAD - neck, standing(id, 1, true)), scale);
}

/** Keeps drawings inside the shape of a picture; each by itself, or what lies far below it breaks them. */
function clipped(size: number, isRound: boolean, drawings: string[]): string {
  const name = `${isRound ? 'round' : 'square'}-${size}`;
  const edge = isRound
    ? disc(size / 2, size / 2, size / 2, '#000')
    : rect(0, 0, size, size, 10, '#000');
  const inside = drawings.map((one) => `<g clip-path="url(#${name})">${one}</g>`);
  return `<clipPath id="${name}">${edge}</clipPath>${inside.join('')}`;
}

/** Head and shoulders, to lie on the colour of a quality. */
export const portrait = (id: string, size = 110): Picture =>
  picture(size, size, clipped(size, false, bust(id, size / 84, size / 2, size * 0.56)));

/** The same on a ground of its own, for players and small places. */
export function face(id: string, size = 90, isRound = false): Picture {
  const ground = rect(0, 0, size, size, 0, down('#7d8cc0', '#414a7a', '#262a48'));
  const person = bust(id, size / 74, size / 2, size * 0.56);
  return picture(size, size, clipped(size, isRound, [ground, ...person]));
}

/** A hero at full height, for panels that have room: large ones are drawn smaller, or they would not fit. */
export const painting = (id: string, width = 420, height = 520): Picture => {
  const tall = Math.max(1, figureOf(id).size ?? 1);
  return picture(width, height, moved(width / 2, height - 16, person(id, height / 182 / tall)));
};
