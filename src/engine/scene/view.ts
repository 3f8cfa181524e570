/** Base class of screens, panels and popups, which are built from the scene of the same name. */

import { reportError } from '../core/errors';
import type { Node } from '../node/node';
import { Box } from '../ui/box';
import { fill } from './build';
import { scenes } from './scenes';
import { Timeline } from './timeline';

export class View extends Box {
  /** Name of the scene. */
  static readonly scene: string = '';

  /** Whether pictures and display objects stay in memory while the view is off the stage. */
  cacheImg = false;

  constructor(readonly scene = '') {
    super();
    this.name = scene;
  }

  /** Builds the scene. Nodes with a `var` and timelines become fields of the view. */
  created() {
    const scene = scenes.get(this.scene);
    if (!scene) {
      reportError(new Error(`no scene "${this.scene}"`), 'view');
      return;
    }
    const fields = this as unknown as Record<string, unknown>;
    const nodes = new Map<number, Node>();
    fill(this, scene, { fields, nodes });
    for (const data of scene.animations ?? []) fields[data.name] = new Timeline(this, data, nodes);
  }
}

export type ViewClass<V extends View = View> = { readonly scene: string } & (new () => V);

const made = new Map<string, ViewClass>();

/** Returns the view class of a scene, always the same one; `create` makes a view of it. */
export function viewClass<V extends View = View>(scene: string): ViewClass<V> {
  let type = made.get(scene);
  if (!type) {
    type = class extends View {
      static override readonly scene = scene;
      constructor() {
        super(scene);
      }
    };
    made.set(scene, type);
  }
  return type as ViewClass<V>;
}
