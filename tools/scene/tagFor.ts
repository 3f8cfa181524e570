/** Creates tags for the game's own classes, including their additional properties. */

import type { InstanceOf } from '#classes';
import type { Elements, Tag } from './elements';
import { type Child, jsxDEV } from './jsx-dev-runtime';

/** `const RTNav = tagFor('render.runtime.runtime.RTNav', 'tab')`; `kind` is the base control. */
export function tagFor<Name extends string>(runtime: Name, kind: keyof Elements) {
  return (props: Tag<InstanceOf<Name>>): Child => jsxDEV(kind, { ...props, runtime });
}
