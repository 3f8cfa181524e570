/** Everything of which a recipe is made; `assets/art/` says with it what each picture is. */

import type { Picture } from './picture';

export * from './bars';
export * from './brushes';
export * from './buildings';
export * from './buttons';
export * from './carts';
export * from './cells';
export * from './city';
export type { FontLook } from './font';
export * from './frames';
export type { Glyph } from './glyph';
export * from './goods';
export * from './land';
export * from './lettering';
export * from './marks';
export * from './paint';
export * from './people';
export * from './picture';
export * from './places/index';
export * from './plaque';
export * as skillMotifs from './skills/motifs';
export type { GroundName, SkillLight } from './skills/scene';
export * as things from './things';
export * from './wheels';

/** The pictures of a folder by file name; ".png" can be left out. */
export type Recipes = Record<string, Picture>;

/** A series of pictures: `many('v', [0, 1], vip)` is `{ v0: vip(0), v1: vip(1) }`. */
export const many = <T extends string | number>(
  name: string,
  values: readonly T[],
  draw: (value: T, i: number) => Picture,
): Recipes =>
  Object.fromEntries(
    values.map((value, at) => [
      name.includes('*') ? name.replace('*', `${value}`) : `${name}${value}`,
      draw(value, at),
    ]),
  );

/** The whole numbers from the first to the last. */
export const range = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, at) => first + at);

/**
 * Pictures of another folder that are needed in this one too, by their names with blanks between
 * them.
 */
export const borrow = (recipes: Recipes, names: string): Recipes =>
  Object.fromEntries(
    names.split(' ').map((name) => {
      const found = recipes[name];
      if (!found) throw new Error(`no picture "${name}" to borrow`);
      return [name, found];
    }),
  );
