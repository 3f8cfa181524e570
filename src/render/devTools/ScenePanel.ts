/** Shows a scene as a panel, as it was drawn: without the feature that fills it. */

import { create, handler, type Node, scenes, type View, viewClass } from '#engine';
import { LoaderTaskFactory } from '#logic/loader/LoaderTaskFactory';
import { MgrCmn } from '../MgrCmn';

/** Pictures that lie in the atlas of their folder. */
const PACKED = /^ui\/(?!bgs|baseUI|common)(\w+)\//;

const panels = new Map<string, ScenePanel>();

export class ScenePanel extends MgrCmn<View & { btnClose?: Node }> {
  private missing = 0;

  static show(name: string) {
    const panel = panels.get(name) ?? create(ScenePanel, name);
    panels.set(name, panel);
    panel.load();
  }

  constructor(private readonly name: string) {
    super(viewClass(name), name);
  }

  override InitLay() {
    this.uiView!.btnClose?.on('click', this, this.TurnOff, []);
  }

  private load() {
    const pictures = scenes.get(this.name)?.loadList ?? [];
    const folders = new Set(pictures.flatMap((path) => PACKED.exec(path)?.[1] ?? []));
    this.missing = folders.size;
    const loader = LoaderTaskFactory.me.GetLoader('uiAtlas');
    for (const folder of folders) loader.run(`${folder}.json`, handler(this, this.arrived));
    if (!folders.size) this.TurnOn();
  }

  private arrived() {
    this.missing--;
    if (!this.missing) this.TurnOn();
  }
}
