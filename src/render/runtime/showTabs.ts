/** Shows tabs in a list from the piece `ListedTabs`. They share its width. */

import type { List, Node } from '#engine';
import type { ShownTab } from './activity/RTAcTab';

/** Creates a tab of the bar in its original width. */
const makers = new WeakMap<List, () => Node>();

export function showTabs(bar: List, tabs: readonly ShownTab[]) {
  if (tabs.length !== bar.array.length) {
    const make = makers.get(bar) ?? bar.template!;
    makers.set(bar, make);
    const width = (bar.width + bar.spaceX) / tabs.length - bar.spaceX;
    bar.template = () => Object.assign(make(), { width });
  }
  bar.array = tabs;
}
