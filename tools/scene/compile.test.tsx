import { expect, test } from 'vitest';
import { compile } from './compile';
import type { Element } from './jsx-dev-runtime';

const pictures = { 'ui/a/window.png': { width: 90, height: 90, drawing: '', grid: '9,9,9,9' } };

const compiled = (scene: unknown) =>
  compile(scene as Element, (path) => pictures[path as keyof typeof pictures]);

/**
 * The runtime gives the box the position of the `<Named>` tag, so an error points to the place of
 * use.
 */
const Named = ({ name }: { name: string }) => <box var={name} />;

test('tags become nodes, and `var` becomes a field', () => {
  const { scene, fields } = compiled(
    <view>
      <image skin="ui/a/window.png" width={200} />
      <image skin="ui/a/window.png" />
      <list var="listItem">
        <box runtime="render.Cell" />
      </list>
      <Named name="boxA" />
    </view>,
  );
  expect(scene.child).toMatchObject([
    { type: 'Image', props: { sizeGrid: '9,9,9,9' } },
    { type: 'Image', props: { skin: 'ui/a/window.png' } },
    {
      props: { name: 'listItem' },
      child: [{ props: { runtime: 'render.Cell', renderType: 'render' } }],
    },
    { type: 'Box', props: { var: 'boxA' } },
  ]);
  // Two images share this picture, but it is listed once.
  expect(scene.loadList).toEqual(['ui/a/window.png']);
  expect(fields.map(({ name, kind }) => `${name}: ${kind}`)).toEqual([
    'listItem: List',
    'boxA: Box',
  ]);
});

test('a page waits for the pictures that it shows at first, also for those shown by code', () => {
  const { scene } = compiled(
    <view>
      <image skin="ui/a/window.png" />
      <box visible={false}>
        <image skin="ui/a/hidden.png" />
      </box>
      <list>
        <image name="card" pictures={['ui/a/gold.png', 'ui/a/iron.png']} />
      </list>
    </view>,
  );
  // The list is sorted, so the window comes last although it is first in the scene. A hidden box
  // also leaves out the pictures of its children.
  expect(scene.loadList).toEqual(['ui/a/gold.png', 'ui/a/iron.png', 'ui/a/window.png']);
  expect(JSON.stringify(scene.child)).not.toContain('gold');
});

test('the easing of a keyframe applies to the section before it', () => {
  const { scene, fields } = compiled(
    <view>
      <box ani1={{ x: { 0: 10, 8: [90, 'backOut'] } }} />
      <box ani1={{ visible: { 0: false, 4: true } }} />
    </view>,
  );
  const [first, second] = scene.animations![0]!.nodes;
  // `backOut` is written at frame 8 but lands on the key at index 0, whose section runs from 0 to
  // 8.
  expect(first.keyframes.x).toMatchObject([
    { index: 0, value: 10, tween: true, tweenMethod: 'backOut' },
    { index: 8, value: 90 },
  ]);
  // Only numbers are tweened; a boolean switches at its frame.
  expect(second.keyframes.visible[0]).toMatchObject({ value: false, tween: false });
  // Both boxes name `ani1`, so they share one timeline and one field.
  expect(fields).toMatchObject([{ name: 'ani1', kind: 'Timeline' }]);
});

test.each([
  ['"boxA" is there already', <Named name="boxA" />],
  [
    'one child',
    <list>
      <box />
      <box />
    </list>,
  ],
  [
    'in a list',
    <list>
      <box var="boxB" />
    </list>,
  ],
])('a mistake is told with its place: %s', (text, wrong) => {
  // This first `boxA` is what the first row collides with.
  const scene = (
    <view>
      <Named name="boxA" />
      {wrong}
    </view>
  );
  expect(() => compiled(scene)).toThrow(new RegExp(`compile.test.tsx:\\d+: .*${text}`));
});
