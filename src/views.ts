/** The views of the program: `view('tishi5')` is the class whose scene is `assets/scenes/tishi5.tsx`. */

import type { InstanceOf } from '#classes';
import { type Controls, scenes, viewClass } from '#engine';
import type { Classes } from '../build/types/classes';
import { early } from '../build/types/early';
import type { Views } from '../build/types/views';

export type { Views };

/** What a scene's node is: the program's own class, or the engine's control as long as that isn't built. */
export type Control<
  Kind extends string,
  Runtime extends string = '',
> = Runtime extends keyof Classes
  ? InstanceOf<Runtime>
  : Runtime extends ''
    ? ControlOf<Kind>
    : ControlOf<Kind> & { [member: string]: any };

type ControlOf<Kind extends string> = Kind extends keyof Classes
  ? InstanceOf<Kind>
  : Kind extends keyof Controls
    ? Controls[Kind]
    : any;

for (const [name, scene] of Object.entries(early)) scenes.set(name, scene);

export function view<Name extends keyof Views & string>(name: Name) {
  return viewClass(name) as unknown as new () => Views[Name];
}

/** Views are classes too: "render.gen.clanFight.clanFightMainUI" shows the scene "clanFight/clanFightMain". */
export function viewNamed(name: string): any {
  const [, scene] = /^render\.gen\.(.+)UI$/.exec(name) ?? [];
  return scene ? viewClass(scene.replaceAll('.', '/')) : undefined;
}
