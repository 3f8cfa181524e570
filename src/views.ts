/** The views of the program: `view('tishi5')` is the class whose scene is `assets/scenes/tishi5.tsx`. */

import type { InstanceOf } from '#classes';
import { type Controls, type List, scenes, type View, viewClass } from '#engine';
import type { Classes } from '../build/types/classes';
import { early } from '../build/types/early';
import type { Cells, Views } from '../build/types/views';

export type { Views };

/** A cell of a list as its scene has it: `drawAttr(row: Cell<'hero', 'listAttrs'>) { row.getChildByName('icon').skin = ... }`. */
export type Cell<Name extends keyof Cells, List extends keyof Cells[Name]> = Cells[Name][List];

/** A control whose children are known by their names. */
export type With<Node, Parts> = {
  getChildByName<Name extends keyof Parts>(name: Name): Parts[Name];
} & Node;

/** Values for the parts of a box, by their names; the lists among them know what their rows show. */
export type Named<Parts extends string, Lists = unknown> = {
  readonly [Part in Parts]?: Part extends keyof Lists ? Rows<Lists[Part]> : unknown;
};
type Rows<Row> = Many<Row> | { readonly array?: Many<Row>; readonly [property: string]: unknown };
type Many<Row> = readonly (Row | null)[] | null | undefined;

/** A row of a list whose cells have no class: with it a wrong name is an error even beside right ones. */
export type ListRow<Name extends keyof Views, Field extends keyof Views[Name]> =
  Views[Name][Field] extends List<infer Row, any> ? Row : never;

/** What a box of the program's own shows: the data that its class says, or by itself values for its parts. */
export type Shown<Show extends (data: any) => void, Parts = any> = 0 extends Parameters<Show>[0] & 1
  ? Parts
  : NonNullable<Parameters<Show>[0]>;

/** What taps on parts of a view do, by their fields: `{ btnDone: this.raise, btnTip: () => ... }`. */
export type Taps<Name extends keyof Views> = TapsOn<Views[Name]>;
export type TapsOn<V extends View> = {
  readonly [Field in Exclude<keyof V, keyof View>]?: () => unknown;
};

/** What a scene's node is: the program's own class, or the engine's control. Classes of the demo page are known only there. */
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

/** Views are classes too: "render.gen.clanFight.clanFightMainUI" shows the scene "clanFight/clanFightMain". */
export function viewNamed(name: string): any {
  const [, scene] = /^render\.gen\.(.+)UI$/.exec(name) ?? [];
  return scene ? viewClass(scene.replaceAll('.', '/')) : undefined;
}
