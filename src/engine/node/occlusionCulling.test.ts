/*
 * Checks which nodes end up culled after `hide`, on a real stage but without a renderer. The first
 * test covers nodes, changes the scene and calls `hide` again, as culling is only updated there.
 * The second keeps a covered, frozen node in use after its display objects are freed.
 */
import { expect, test } from 'vitest';
import { Node } from './node';
import { OcclusionCulling } from './occlusionCulling';
import { Stage } from './stage';
import { StageSnapshot } from './stageSnapshot';

interface Screen {
  covers: OcclusionCulling;
  page: Node;
  picture: Node;
}

// The boolean tells whether the picture still hides what is behind it after the change. Scaled by
// 1.2 it measures 900 × 1600.8, so from (-75, -130) it reaches (825, 1470.8), past all edges.
test.each<[string, boolean, (screen: Screen) => unknown]>([
  ['fills the screen', true, () => {}],
  ['is larger than the screen', true, ({ picture }) => picture.pos(-75, -130).scale(1.2)],
  ['leaves an edge', false, ({ picture }) => picture.pos(1, 0)],
  ['is hidden with its page', false, ({ page }) => (page.visible = false)],
  ['fades in with its page', false, ({ page }) => (page.alpha = 0.9)],
  ['is clipped', false, ({ page }) => (page.clip = { x: 0, y: 0, width: 9, height: 9 })],
  ['is removed', false, ({ covers, picture }) => covers.pictures.delete(picture)],
])('nodes behind a picture are culled if it fills the screen: it %s', (_, hides, change) => {
  const stage = new Stage().size(750, 1334) as Stage;
  const [city, page] = [stage.addChild(new Node()), stage.addChild(new Node())];
  const [sheet, picture, button] = [new Node(), new Node().size(750, 1334), new Node()];
  for (const part of [sheet, picture, button]) page.addChild(part);
  const covers = new OcclusionCulling();
  const isDrawn = () =>
    [city, page, sheet, picture, button].map(
      (node) => !(node as unknown as { displayObject: { culled: boolean } }).displayObject.culled,
    );
  covers.pictures.add(picture);
  covers.hide(stage);
  // The page stays drawn although its picture covers the screen: `beside` collects earlier
  // siblings at each level, not ancestors.
  expect(isDrawn()).toEqual([false, true, false, true, true]);
  change({ covers, page, picture });
  covers.hide(stage);
  expect(isDrawn()).toEqual([!hides, true, !hides, true, true]);
});

test('culled nodes can leave the stage and free their display objects', () => {
  const stage = new Stage().size(750, 1334) as Stage;
  const [city, page] = [stage.addChild(new Node()), stage.addChild(new Node())];
  const still = new StageSnapshot();
  const covers = new OcclusionCulling();
  covers.pictures.add(page.size(750, 1334));
  covers.hide(stage);
  still.show(page);
  // Both `covers` and `still` keep referring to the city, so the next two calls reset flags on a
  // node without display objects.
  city.removeSelf().freeDisplayObjects();
  covers.hide(stage);
  still.show(undefined);
  // Added last, the city is now in front of the page.
  stage.addChild(city);
  covers.hide(stage);
  expect((city as unknown as { displayObject: { culled: boolean } }).displayObject.culled).toBe(
    false,
  );
});
