/**
 * JSX runtime of scene files: `<box x={10}/>` creates an element, `<Title text="背包"/>` calls a
 * component.
 */

import type { Elements } from './elements';

/** Position of a tag. */
export interface Source {
  fileName: string;
  lineNumber: number;
}

export interface Element {
  tag: string;
  props: Record<string, unknown>;
  children: Element[];
  /** Position in the scene, also for elements created by a component. */
  source: Source | undefined;
}

/** Content of a tag: elements, nested lists, or nothing. */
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
