/** A list of 1,000 entries, a horizontal list, and a panel. */

import { cascade, handler } from '#engine';
import { view } from '#views';
import { heads } from '../world';

/**
 * Array.from passes undefined as the element, so only the index counts: index 6 gives icon1.png
 * again, but the label x7.
 */
const item = (_: unknown, index: number) => ({
  frame: `ui/baseImg/icon${(index % 6) + 1}.png`,
  labCount: `x${index + 1}`,
});

const RULES = Array.from(
  { length: 12 },
  (_, at) =>
    `${at + 1}、每天可以挑战<span style='color:#b93434'>${at + 3}</span>次，次数在零点恢复。`,
);

export class Lists extends view('demo/lists') {
  override created() {
    super.created();
    this.listItem.selectHandler = handler(this, this.chosen);
    this.listItem.array = Array.from({ length: 1000 }, item);
    this.listHero.array = heads.map((head) => ({ head }));
    this.htmlRules.innerHTML = RULES.join('<br/>');
    this.btnAgain.on('click', this, this.enter);
    // The entrance runs on each display event, and again whenever btnAgain is clicked.
    this.on('display', this, this.enter);
  }

  private enter() {
    cascade(this.listItem);
    cascade(this.listHero);
  }

  private chosen(index: number) {
    // The index starts at 0, hence the + 1. The total is fixed text and must match the length in
    // created.
    this.labChosen.text = `选中第 ${index + 1} 个，共 1000 个`;
  }
}
