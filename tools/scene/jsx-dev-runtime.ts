/** What the tags of scene files become: `<box x={10}/>` is an element, `<Title text="背包"/>` whatever the piece gives. */

import type { Elements } from './elements';

/** Where a tag stands. */
export interface Source {
  fileName: string;
  lineNumber: number;
}

export interface Element {
  tag: string;
  props: Record<string, unknown>;
  children: Element[];
  /** The place in the scene from which the element came, also when a piece made it. */
  source: Source | undefined;
}

/** What stands between tags: elements, lists of them, or nothing. */
export type Child = Element | readonly Child[] | null | undefined | false;

type Piece = (props: Record<string, unknown>) => Child;

export function jsxDEV(
  tag: string | Piece,
  { children, ...props }: Record<string, unknown>,
  _key?: unknown,
  _isStatic?: boolean,
  source?: Source,
): Child {
  if (typeof tag === 'string') {
    return { tag, props, children: flat(children as Child), source };
  }
  const made = flat(tag(children === undefined ? props : { ...props, children }));
  for (const element of made) element.source = source;
  return made.length === 1 ? made[0] : made;
}

export const Fragment = ({ children }: { children?: Child }) => children;

export function flat(child: Child): Element[] {
  if (!child) return [];
  return Array.isArray(child) ? child.flatMap(flat) : [child as Element];
}

export namespace JSX {
  export type Element = Child;
  export type ElementType = keyof IntrinsicElements | ((props: any) => Child);
  export interface ElementChildrenAttribute {
    children: unknown;
  }
  export interface IntrinsicElements extends Elements {}
}
