/** The demo: a page for each kind of thing that the engine can do. */

import { create, handler, scenes, stage, type View } from '#engine';
import { view } from '#views';
import { Controls } from './pages/Controls';
import { Effects } from './pages/Effects';
import { Figures } from './pages/Figures';
import { Lists } from './pages/Lists';
import { Pictures } from './pages/Pictures';
import { Texts } from './pages/Texts';
import { toastOn } from './toast';
import { prepare, startWorld } from './world';

const PAGES = { Controls, Lists, Texts, Pictures, Figures, Effects };

class Demo extends view('demo/frame') {
  private readonly pages = new Map<string, View>();

  override created() {
    super.created();
    toastOn(this);
    this.tabPage.selectHandler = handler(this, this.open);
    this.tabPage.selectedIndex = 0;
  }

  private open(index: number) {
    const name = Object.keys(PAGES)[index] as keyof typeof PAGES;
    const page = this.pages.get(name) ?? create(PAGES[name]);
    this.pages.set(name, page);
    this.boxPage.removeChildren();
    this.boxPage.addChild(page);
    this.labTitle.text = name;
    this.tabPage.items.forEach((item, at) => {
      item.getChildByName('selectBox')!.visible = at === index;
    });
  }
}

await startWorld();
for (const [name, scene] of scenes) if (name.startsWith('demo/')) await prepare(scene);
stage.addChild(create(Demo));
