/** Shows a scene as a panel without the feature that fills it. */

import { create, viewClass } from '#engine';
import { MgrCmn } from '../MgrCmn';

const panels = new Map<string, ScenePanel>();

export class ScenePanel extends MgrCmn {
  static show(name: string) {
    const panel = panels.get(name) ?? create(ScenePanel, name);
    panels.set(name, panel);
    panel.TurnOn();
  }

  constructor(name: string) {
    super(viewClass(name));
  }
}
