/** The game's views: `view('tishi5')` is the class for the scene `assets/scenes/tishi5.tsx`. */

import type { InstanceOf } from '#classes';
import { type Controls, type List, scenes, type View, viewClass } from '#engine';
import type { Classes } from '../build/types/classes';
import { early } from '../build/types/early';
import type { Cells, Views } from '../build/types/views';

export type { Views };

/**
 * A list cell as defined in the scene:
 * `drawAttr(row: Cell<'hero', 'listAttrs'>) { row.getChildByName('icon').skin = ... }`.
 */
export type Cell<Name extends keyof Cells, List extends keyof Cells[Name]> = Cells[Name][List];

/** A control with typed children by name. */
export type With<Node, Parts> = {
  getChildByName<Name extends keyof Parts>(name: Name): Parts[Name];
} & Node;

/** Values for the children of a box by name; rows of nested lists are checked, too. */
export type Named<Parts extends string, Lists = unknown> = {
  readonly [Part in Parts]?: Part extends keyof Lists ? Rows<Lists[Part]> : unknown;
};
type Rows<Row> = Many<Row> | { readonly array?: Many<Row>; readonly [property: string]: unknown };
type Many<Row> = readonly (Row | null)[] | null | undefined;

/**
 * A row of a list whose cells have no class. With this type a single wrong name is an error, even
 * among correct ones.
 */
export type ListRow<Name extends keyof Views, Field extends keyof Views[Name]> =
  Views[Name][Field] extends List<infer Row, any> ? Row : never;

/**
 * The data displayed by one of the game's own boxes: the parameter of its class, or by default
 * values for its children.
 */
export type Shown<Show extends (data: any) => void, Parts = any> = 0 extends Parameters<Show>[0] & 1
  ? Parts
  : NonNullable<Parameters<Show>[0]>;

/** Tap handlers by the fields of a view: `{ btnDone: this.raise, btnTip: () => ... }`. */
export type Taps<Name extends keyof Views> = TapsOn<Views[Name]>;
export type TapsOn<V extends View> = {
  readonly [Field in Exclude<keyof V, keyof View>]?: () => unknown;
};

/**
 * The type of a scene's node: the game's own class, or the engine's control. Classes of the demo
 * page are known only there.
 */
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
  return viewClass(name) as unknown as { readonly scene: Name } & (new () => Views[Name]);
}

/**
 * Views can be looked up as classes: "render.gen.clanFight.clanFightMainUI" is the view of the
 * scene "clanFight/clanFightMain".
 */
export function viewNamed(name: string): any {
  const [, scene] = /^render\.gen\.(.+)UI$/.exec(name) ?? [];
  return scene ? viewClass(scene.replaceAll('.', '/')) : undefined;
}
