/*
 * Builds a page with a long list and an arrow at its foot, then checks that BindLSTip ends the
 * visible content above the arrow, also after the page grows, and gives the space back once the
 * list is scrolled to its end.
 */
import { expect, test } from 'vitest';
import { Box, create, List, mainTimer } from '#engine';
import { BindLSTip } from './scrollHints';

test('a long list ends above its arrow, on screens of any height', () => {
  const page = create(Box).size(200, 300);
  const list = Object.assign(create(List), { left: 0, right: 0, top: 0, bottom: 0 });
  const arrow = Object.assign(create(Box).size(40, 20), { bottom: 0 });
  list.template = () => create(Box).size(200, 50);
  list.array = Array.from({ length: 20 }, () => ({}));
  page.addChild(list);
  page.addChild(arrow);
  // Ends the frame first so that deferred layout has run, then measures how much shorter the clip
  // is than the list.
  const cut = () => {
    mainTimer.endFrame();
    return list.height - (list.clip as { height: number }).height;
  };
  BindLSTip(list, arrow);
  expect(cut()).toBe(20);
  page.height = 600;
  expect(cut()).toBe(20);
  list.scrollBar.value = list.scrollBar.max;
  expect([cut(), arrow.visible]).toEqual([0, false]);
});
