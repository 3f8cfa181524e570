/*
 * Checks pictures that load when shown, the cover of a backdrop, the press animation of a button
 * and the empty slots of a tray. One real picture is loaded first; before each test, spies then
 * replace the loader, so that cached paths live in `memory` and requested paths are logged in
 * `loaded`. Time passes when a test advances `mainTimer` or steps the stage.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Box, ButtonState, create, loader, mainTimer, type Picture, stage, View } from '#engine';
import { TaskLoader } from '#logic/loader/TaskLoader';
import { Backdrop } from './Backdrop';
import { LazyImage } from './LazyImage';
import { ScaleButton } from './ScaleButton';
import { Tray } from './Tray';

/** Resources in the loader's cache. */
const memory = new Map<string, unknown>();
let loaded: string[];
let picture: Picture;

beforeAll(async () => {
  const file = 'ui/common/load_light.png';
  loader.load(file, 'image');
  // Has to finish before `beforeEach` installs its spies, because `loader.get` then answers from
  // `memory`, which doesn't contain this file.
  picture = await vi.waitUntil(() => loader.get(file));
});

beforeEach(() => {
  memory.clear();
  loaded = [];
  vi.spyOn(loader, 'get').mockImplementation((path) => memory.get(path) as never);
  vi.spyOn(loader, 'clear').mockImplementation((path) => memory.delete(path));
  vi.spyOn(loader, 'load').mockImplementation((path, _, { done } = {}) => {
    loaded.push(path);
    memory.set(path, picture);
    // Calls back synchronously, so a picture is there as soon as it is requested. Tests that need
    // it to come later override this.
    done?.run(memory.get(path), { url: path });
  });
});
afterEach(() => {
  stage.removeChildren();
  vi.restoreAllMocks();
});

/** Frees all unused pictures. */
function clean() {
  TaskLoader.RunCleanNoneRef(true);
}
function wait(seconds: number) {
  for (let i = 0; i < seconds; i++) mainTimer.advance(1000);
}

test('a picture is loaded when it is shown, and held for 20 seconds after', () => {
  const image = new LazyImage();
  image.skin = 'ui/bgs/a.jpg';
  expect(loaded).toEqual([]);
  stage.addChild(image);
  expect([image.width, loaded]).toEqual([42, ['ui/bgs/a.jpg']]);
  image.removeSelf();
  wait(19);
  stage.addChild(image);
  wait(19);
  image.removeSelf();
  wait(19);
  // By now 57 seconds have passed since the first removal but 19 since the second, so showing the
  // image again must have cancelled the first countdown.
  clean();
  expect([...memory.keys()]).toEqual(['ui/bgs/a.jpg']);
  wait(1);
  clean();
  expect(memory.size).toBe(0);
  stage.addChild(image);
  expect(loaded).toHaveLength(2);
});

test('another picture, and the end of the image, let go at once', () => {
  const image = stage.addChild(new LazyImage('icon/a.png'));
  image.skin = 'icon/b.png';
  // No time has passed, so the 20 seconds of grace don't apply to a picture that was replaced.
  clean();
  expect([...memory.keys()]).toEqual(['icon/b.png']);
  image.destroy();
  clean();
  expect(memory.size).toBe(0);
});

test('views can keep their pictures; pictures of atlases are never touched', () => {
  // Already cached before any image asks for it, as if it came with an atlas; it must neither be
  // requested nor freed.
  memory.set('ui/baseImg/c.png', picture);
  const view = Object.assign(new View(), { cacheImg: true });
  const box = view.addChild(new Box());
  box.addChild(new LazyImage('icon/kept.png'));
  box.addChild(new LazyImage('ui/baseImg/c.png'));
  stage.addChild(view);
  view.removeSelf();
  wait(30);
  clean();
  expect([...memory.keys()]).toEqual(['ui/baseImg/c.png', 'icon/kept.png']);
  expect(loaded).toEqual(['icon/kept.png']);
});

test('a picture that comes while the one before still fades in is all there in the end', () => {
  // Leaves requests unanswered, so that the test itself decides when each picture arrives.
  vi.mocked(loader.load).mockImplementation(() => {});
  const image = stage.addChild(new LazyImage());
  for (const path of ['icon/a.png', 'icon/b.png']) {
    image.skin = path;
    stage.step(16);
    // Nothing is drawn without a screen.
    stage.drawn++;
    memory.set(path, picture);
    const [, , { done } = {}] = vi.mocked(loader.load).mock.lastCall!;
    done!.run(picture, { url: path });
    // Too short for a complete fade, so the second picture arrives while the first is still fading
    // in.
    stage.step(50);
    expect(image.presence).toBeLessThan(1);
  }
  for (let frame = 0; frame < 20; frame++) stage.step(16);
  expect(image.presence).toBe(1);
});

test('the cover of a screen goes also when its picture comes while the player is elsewhere', () => {
  vi.mocked(loader.load).mockImplementation(() => {});
  const screen = new Box();
  screen.size(750, 1334);
  const ground = screen.addChild(create(Backdrop));
  ground.skin = 'map/1/1.jpg';
  stage.addChild(screen);
  expect(ground.children).toHaveLength(1);
  screen.removeSelf();
  // The picture gets into the cache without `done` being called, so the cover has to go because of
  // what is found on return.
  memory.set('map/1/1.jpg', picture);
  stage.addChild(screen);
  wait(1);
  expect(ground.children).toHaveLength(0);
});

test('a button shrinks towards its middle while it is pressed, and comes back as it was', () => {
  const button = stage.addChild(create(ScaleButton));
  button.pos(100, 50).size(200, 80).scale(0.8);
  const middle = () => button.localToGlobal({ x: 100, y: 40 });
  const before = middle();
  button.state = ButtonState.down;
  wait(1);
  // The scale shrinks by a tenth from its own rest value: 0.8 × 0.9 = 0.72.
  expect([button.scaleX, button.scaleY]).toEqual([expect.closeTo(0.72), expect.closeTo(0.72)]);
  expect(middle()).toEqual({ x: expect.closeTo(before.x), y: expect.closeTo(before.y) });
  expect(button.filters).toHaveLength(1);
  button.state = ButtonState.up;
  // Presses again 50 ms into the return. The scale at that moment must not be taken for the scale
  // at rest, or the button would end up smaller than 0.8.
  mainTimer.advance(50);
  button.state = ButtonState.down;
  button.state = ButtonState.up;
  wait(1);
  expect([button.scaleX, button.pivotX]).toEqual([0.8, expect.closeTo(0)]);
  expect(button.filters).toHaveLength(0);
});

test('a tray shows its free places: beside the last thing, and below as far as whole ones fit', () => {
  const tray = stage.addChild(new Tray());
  // Three cells fit side by side, and a slot is a square of 100, the shorter side of the cell.
  tray.template = () => new Box().size(100, 130);
  tray.size(300, 380);
  const placesWith = (count: number) => {
    tray.array = Array.from({ length: count }, (_, at) => at);
    stage.step(10);
    const images = tray.content.children.filter((one) => one instanceof LazyImage && one.visible);
    return images.map(({ x, y }) => `${x},${y}`).sort();
  };
  // Four items leave two slots in the second line. Those of the third start at 260 and end at 360,
  // which is within 380.
  expect(placesWith(4)).toEqual(['0,260', '100,130', '100,260', '200,130', '200,260']);
  // These slots lie below the visible height, but the ones beside the last item are shown
  // regardless.
  expect(placesWith(10)).toEqual(['100,390', '200,390']);
  expect(placesWith(0)).toEqual([]);
  // The third line would still end at 360, which no longer fits, so all three of its slots go.
  tray.height = 350;
  expect(placesWith(4)).toEqual(['100,130', '200,130']);
});
