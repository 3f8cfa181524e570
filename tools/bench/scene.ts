/** Cost of building a view from its scene, compared with creating the same nodes by hand. */

import '../../tests/headless';
import { Box, create, Image, Label, type SceneNode, scenes, viewClass } from '#engine';
import { best } from './parts/best';

/**
 * Generates 100 rows as scene data, registers them as the scene `bench`, and compares `create` on
 * its view class with `byHand`, which makes the same boxes, pictures and labels directly. Both
 * read the same `child` array, so they differ only in how the nodes come about.
 */
const ROWS = 100;

/** A box with three pictures and three texts: 7 nodes. */
function rowOf(index: number): SceneNode {
  const props = { x: 20, y: index * 60, width: 700, height: 56 };
  const picture = (x: number) => ({ type: 'Image', props: { x, y: 4, width: 48, height: 48 } });
  const text = (x: number) => ({
    type: 'Label',
    props: { x, y: 12, text: `text ${x}`, fontSize: 22, color: '#5c3b38' },
  });
  const child = [picture(0), picture(60), picture(120), text(200), text(320), text(500)];
  return { type: 'Box', props: { ...props, name: `row${index}` }, child };
}

const kinds: Record<string, new () => Box | Image | Label> = { Box, Image, Label };

function byHand(rows: readonly SceneNode[]): Box {
  const view = new Box();
  for (const { props, child } of rows) {
    const row = new Box();
    Object.assign(row, props);
    // Handles just one level below a row, and only the types listed in `kinds`.
    for (const part of child!) row.addChild(Object.assign(new kinds[part.type]!(), part.props));
    view.addChild(row);
  }
  return view;
}

const child = Array.from({ length: ROWS }, (_, index) => rowOf(index));
scenes.set('bench', { type: 'View', child });
const Bench = viewClass('bench');
// The result is dropped: this run warms up the code before the measured ones.
best(() => byHand(child));
const ratio = best(() => create(Bench)) / best(() => byHand(child));
console.log(`building a scene of ${ROWS * 7} nodes: ${ratio.toFixed(2)} x the same by hand`);
