/** Cost of scrolling a long list, compared with drawing only the visible cells. */

import '../../tests/headless';
import { Box, create, Image, Label, List, mainTimer, stage } from '#engine';

const ENTRIES = 1000;
/** Pictures and texts per cell. */
const PARTS = 20;

class RichCell extends Box {
  private texts: Label[] = [];

  created() {
    this.size(110, 110);
    // Every fourth part is a label, from the first on: 5 labels and 15 images in a cell. Only the
    // labels are kept, as showData changes nothing else.
    for (let part = 0; part < PARTS; part++) {
      const child = this.addChild(part % 4 ? new Image() : new Label());
      child.pos(part * 4, part * 4);
      if (child instanceof Label) this.texts.push(child);
    }
  }

  protected override showData(entry: number) {
    for (const text of this.texts) text.text = `No. ${entry}`;
  }
}

function makeList(): List {
  const list = stage.addChild(create(List));
  list.itemRender = RichCell;
  list.size(670, 900);
  list.spaceX = 30;
  list.array = Array.from({ length: ENTRIES }, (_, entry) => entry);
  mainTimer.endFrame();
  return list;
}

function time(calls: number, run: (call: number) => void): number {
  const start = performance.now();
  for (let call = 0; call < calls; call++) run(call);
  return (performance.now() - start) / calls;
}

const list = makeList();
const lines = list.scrollBar.max / list.grid.step;
/**
 * Moves one line further with each call and starts again from the top after the last, so any
 * number of calls stays within the list.
 */
const scroll = (call: number) => {
  list.scrollBar.value = (call % lines) * list.grid.step;
};
/**
 * Gives each visible cell a new number per call, so its texts really change.
 */
const draw = (call: number) => {
  for (const cell of list.cells as RichCell[]) cell.dataSource = call;
};
// These two runs warm up the code; their times are dropped.
time(1000, scroll);
time(200, draw);
/**
 * Both times are averages per call, so the different numbers of calls don't distort the ratio.
 */
const ratio = time(2000, scroll) / time(500, draw);
console.log(
  `a list of ${ENTRIES} rich cells, scrolled by a line: ${ratio.toFixed(2)} x drawing the ${list.cells.length} cells in sight`,
);
