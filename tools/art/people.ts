/**
 * Portraits of heroes and monsters, and they themselves in places and on posters: all from their
 * cards.
 */

import { heroes } from '../../assets/avatars/heroes/index';
import { cardOf, figureOf } from '../motion/cards';
import { model } from '../motion/cast';
import { INK } from '../motion/palette';
import { edgeOfLight, heroOnStage } from './heroes/portrait';
import { down } from './paint';
import { disc, moved, type Picture, picture, rect } from './picture';

/** Figures by their numbers: most are drawn several times. */
const drawn = new Map<string, string>();

/** Who fights is larger than he stands in other places. */
const FIGHTER = 0.86;

/** A whole figure that stands on the point 0, 0 and looks to the right. */
export function person(id: string | number, scale = 1): string {
  const known = drawn.get(`${id}`) ?? standing(`${id}`.slice(0, 4));
  drawn.set(`${id}`, known);
  return moved(0, 0, known, scale * FIGHTER);
}

/** A hero as his card shows him: he stands on that point of a backdrop, which has its own light. */
export const heroAt = (
  x: number,
  y: number,
  id: number,
  size: number | readonly [number, number] = 1,
) => moved(x, y, heroOnStage(heroes[id]!()), size);

/** A fighter as he stands when nothing moves. */
function standing(id: string): string {
  const { bones, slots } = model(id).skeleton();
  const byName = new Map(bones.map((bone) => [bone.name, bone]));
  const place = (name: string): string => {
    const { parent, x, y } = byName.get(name)!;
    return `${parent ? place(parent) : ''}translate(${x} ${y}) `;
  };
  const parts = slots.flatMap(({ bone, looks, rest }) =>
    rest ? [`<g transform="${place(bone)}">${looks[rest]}</g>`] : [],
  );
  return `<g stroke="${INK}" stroke-width="1.6" stroke-linejoin="round" stroke-linecap="round">${parts.join('')}</g>`;
}

/** So much larger are faces on cards than in portraits, and so far above the neck their middle. */
const LARGER = 3;
const FACE = 64;

/**
 * The other heads of these lie so far outside that what is left of them can't be cut off: nothing
 * but the face is shown.
 */
const MANY_HEADED = ['2022', '2023'];

/** Who wears a hat that is wider than a portrait is drawn smaller, and lower by so much of it. */
const HATS: Record<string, { size: number; lower: number }> = { 2008: { size: 0.66, lower: 0.2 } };

/** Head and shoulders with the middle of the head at a place. */
function bust(id: string, usual: number, x: number, middle: number): string[] {
  const { size = 1, lower = 0 } = HATS[id] ?? {};
  const scale = usual * size;
  const y = middle * (1 + lower);
  const { light, layers, front = '' } = heroes[cardOf(id)]!();
  const head = layers.at(-1)!;
  const [neckX = 0, neckY = 0] = /translate\((\S+) (\S+)\)/.exec(head)!.slice(1).map(Number);
  const face = edgeOfLight(head, light);
  const seen = MANY_HEADED.includes(id) ? [face] : [...layers.slice(0, -1), face, front];
  return seen.map((layer) => moved(x, y, moved(-neckX, FACE - neckY, layer), scale / LARGER));
}

/**
 * Keeps drawings inside the shape of a picture; each by itself, or what lies far below it breaks
 * them.
 */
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

/**
 * A hero at full height, for panels that have room: large ones are drawn smaller, or they would not
 * fit.
 */
export const painting = (id: string, width = 420, height = 520): Picture => {
  const tall = Math.max(1, figureOf(id).size ?? 1);
  return picture(width, height, moved(width / 2, height - 16, person(id, height / 182 / tall)));
};
