/** Screens, panels and popups: each view class builds itself from the scene of its name. */

import { reportError } from '../core/errors';
import type { Node } from '../node/node';
import { Box } from '../ui/box';
import { fill } from './build';
import { scenes } from './scenes';
import { Timeline } from './timeline';

export class View extends Box {
  /** The scene of all views of a class. */
  static readonly scene: string = '';

  /** Its pictures and what draws it stay in memory while it is off the stage. */
  cacheImg = false;

  constructor(readonly scene = '') {
    super();
    this.name = scene;
  }

  /** Builds the scene; what it calls `var`, and its timelines, become fields of the view. */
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

/** The one class of a scene's views; `create` makes a view of it. */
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
