/** Makes a tag for a class of the program that has properties of its own. */

import type { InstanceOf } from '#classes';
import type { Elements, Tag } from './elements';
import { type Child, jsxDEV } from './jsx-dev-runtime';

/** `const RTNav = tagFor('render.runtime.runtime.RTNav', 'tab')`: the kind is what it is like. */
export function tagFor<Name extends string>(runtime: Name, kind: keyof Elements) {
  return (props: Tag<InstanceOf<Name>>): Child => jsxDEV(kind, { ...props, runtime });
}
