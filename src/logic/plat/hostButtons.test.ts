import { expect, test } from 'vitest';
import { Box, Button, create, type Node, scenes, stage } from '#engine';
import { view } from '#views';
import { HOST_BUTTONS } from '../../../tests/hosts/miniGame';
import { play } from '../../../tests/play';
import { PlatformInterface } from './PlatformInterface';

/** Height that pages keep free on the stand-in's phone, and pixels of the stage for each of its. */
const TOP = 88;
const PIXEL = 2;
/** Lies below the strip of its frame, and is only for developers. */
const elsewhere = ['kapaibeibao', 'toolMenu'];

function isCovered(button: Node): boolean {
  const { x, y } = button.localToGlobal({ x: 0, y: 0 });
  const { left, right, top, bottom } = HOST_BUTTONS;
  return (
    x < right * PIXEL &&
    x + button.width > left * PIXEL &&
    y < bottom * PIXEL &&
    y + button.height > top * PIXEL
  );
}
const buttonsIn = (node: Node): Node[] =>
  node.children.flatMap((child) => {
    if (!child.visible) return [];
    return child instanceof Button ? child : buttonsIn(child);
  });

test("no button lies under those of a mini-game's host", async () => {
  await play();
  PlatformInterface.getMe().m_WX = true;
  const layer = stage.addChild(
    Object.assign(new Box(), { left: 0, right: 0, top: TOP, bottom: 0 }),
  );
  const covered = [...scenes.keys()].flatMap((name) => {
    const page = layer.addChild(create(view(name as 'hero')));
    // Windows and parts of pages have other places.
    const isPage = page.top === 0 && page.bottom === 0 && !elsewhere.includes(name);
    const found = isPage ? buttonsIn(page).filter(isCovered) : [];
    const names = found.map((button) => `${name}/${button.name}`);
    page.destroy();
    return names;
  });
  expect(covered).toEqual([]);
});
