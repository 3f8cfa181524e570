/** Component demo with a page per topic; `?page=Heroes` opens a page directly. */

import { create, handler, scenes, stage, type View } from '#engine';
import { view } from '#views';
import { Amounts } from './pages/Amounts';
import { Controls } from './pages/Controls';
import { Effects } from './pages/Effects';
import { Figures } from './pages/Figures';
import { Heroes } from './pages/Heroes';
import { Items } from './pages/Items';
import { Lists } from './pages/Lists';
import { Moving } from './pages/Moving';
import { Pictures } from './pages/Pictures';
import { Pieces } from './pages/Pieces';
import { Texts } from './pages/Texts';
import { Windows } from './pages/Windows';
import { startPlayer } from './player';
import { toastOn } from './toast';
import { prepare, startWorld } from './world';

/**
 * Shows one topic at a time in a frame with tabs. The page named in the address is turned into an
 * index among these keys, the tab with that index is selected, and `open` turns the index back
 * into a name and puts the page in the box. The order of the keys therefore has to match the order
 * of the tabs. The world, the player and the scenes are awaited before the frame is created.
 */
const PAGES = {
  Controls,
  Lists,
  Texts,
  Pictures,
  Figures,
  Effects,
  Heroes,
  Amounts,
  Items,
  Moving,
  Pieces,
  Windows,
};

class Demo extends view('demo/frame') {
  private readonly pages = new Map<string, View>();

  override created() {
    super.created();
    toastOn(this);
    // Set before the index below, so that the first selection can already reach `open`.
    this.tabPage.selectHandler = handler(this, this.open);
    const wanted = new URLSearchParams(location.search).get('page') ?? '';
    // `Heroes` gives 6. A missing or unknown name gives -1, which is raised to 0, the first page.
    this.tabPage.selectedIndex = Math.max(0, Object.keys(PAGES).indexOf(wanted));
  }

  private open(index: number) {
    const name = Object.keys(PAGES)[index] as keyof typeof PAGES;
    // A page is created when its tab is first chosen; after that the same object goes back into
    // the box.
    const page = this.pages.get(name) ?? create<View, []>(PAGES[name]);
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
await startPlayer();
for (const name of scenes.keys())
  if (name.startsWith('demo/') || name.endsWith('Window')) await prepare(scenes.get(name)!);
stage.addChild(create(Demo));
