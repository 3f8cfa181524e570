/*
 * Checks scripts and nodes that change with time or state: effects attached to a scene, the
 * typewriter, a button with several pictures and a bonus that is grey until reached. Time moves
 * only when a test steps the stage, so start times can be compared exactly. The effect tests build
 * a scene that names its script as a string, which is why the class is registered first.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import {
  Box,
  classes,
  combatTimer,
  create,
  HTMLDivElement,
  handler,
  Label,
  List,
  loader,
  scenes,
  scriptOf,
  stage,
  View,
} from '#engine';
import { loadTable } from '../../../../tests/loadTable';
import { EffBox } from './EffBox';
import { RTButton } from './RTButton';
import { RTDisColBox } from './RTDisColBox';
import { TickHtml } from './TickHtml';

classes.set('EffBox', EffBox);

beforeEach(() => {
  stage.removeChildren();
  combatTimer.scale = 1;
});

/** Advances the clock in frames of 10 ms. */
function advance(ms: number) {
  for (let at = 0; at < ms; at += 10) stage.step(10);
}

describe('an effect on a node of a scene', () => {
  /** Effect 11013 has the animations "show" (700 ms) and "loop" (2400 ms). */
  async function open(props: Record<string, unknown>) {
    const type = 'Script';
    const child = [{ type, props: { runtime: 'EffBox', _effID: 11013, ...props } }];
    scenes.set('glow', { type: 'View', child: [{ type: 'Box', props: { name: 'box' }, child }] });
    const view = stage.addChild(create(View, 'glow'));
    // Loading takes real time, so this tries again until the file is there. Steps of 0 ms let
    // frames run without moving the clock, and the animation still starts at 0.
    await vi.waitFor(() => {
      stage.step(0);
      expect(loader.get('effect/11013/11013.sk')).toBeDefined();
    });
    stage.step(0);
    return scriptOf(view.getChildByName('box'), EffBox)!;
  }

  /** Lists the animations with their start times in ms. */
  function timeline(box: EffBox, ms: number): string {
    const begun: string[] = [];
    let before = '';
    for (let i = 0; i < ms; i += 100) {
      const { motion } = box.aniSk!;
      // Only a change of animation is noted; a loop that starts over is not listed again.
      if (motion !== before) begun.push(`${motion} ${i}`);
      before = motion;
      advance(100);
    }
    return begun.join(', ');
  }

  test('loops a single animation', async () => {
    expect(timeline(await open({ _effMotion: 'loop' }), 8000)).toBe('loop 0');
  });

  test('plays a second animation now and then, between two cycles', async () => {
    const box = await open({ _effMotion: 'loop|show' });
    // The first "show" waits for two cycles of the loop, 2 * 2400 = 4800, and ends after 700 ms at
    // 5500. The next one comes after a single cycle, at 7900. A change never cuts a cycle short.
    expect(timeline(box, 11000)).toBe('loop 0, show 4800, loop 5500, show 7900, loop 8600');
  });

  test('alternates two animations if there is no delay', async () => {
    const box = await open({ _effMotion: 'loop|show', _motionDelay: 0 });
    // Without a delay each cycle is followed by the other animation: 2400 + 700 = 3100, then 3100
    // + 2400 = 5500.
    expect(timeline(box, 6500)).toBe('loop 0, show 2400, loop 3100, show 5500, loop 6200');
  });

  test('can be changed, and reports the end of an animation that plays once', async () => {
    const heard: string[] = [];
    const box = await open({ _effMotion: 'loop' });
    box.playMotion(
      'show',
      false,
      handler(heard, () => heard.push('over')),
    );
    advance(800);
    // After its 700 ms the animation is removed, not left on its last frame.
    expect([heard, box.aniSk]).toEqual([['over'], undefined]);
    box.effId = 11017;
    expect([box.aniSk!.resID, box.aniSk!.motion]).toEqual(['11017', 'loop']);
  });
});

test('the typewriter effect shows each character in its final colour and position', () => {
  const text = stage.addChild(new HTMLDivElement());
  const script = new TickHtml();
  const heard: string[] = [];
  script.attachTo(text);
  const html = "<span style='color:#ff0000'>你你你</span><span style='color:#00ff00'>你你</span>";
  const height = script.tickHtml(
    html,
    handler(heard, () => heard.push('end')),
  );
  // The whole text is set from the start and only the number of shown characters grows. So the
  // height is final at once, and no character moves or changes its colour later.
  expect([text.shownCount, height, text.innerHTML]).toEqual([1, text.textHeight, html]);
  advance(110);
  expect([text.shownCount, heard]).toEqual([4, []]);
  advance(10);
  // With the fifth and last character the limit is lifted altogether, and the handler runs in the
  // same frame.
  expect([text.shownCount, heard]).toEqual([Number.POSITIVE_INFINITY, ['end']]);
});

test('a button has a picture for each state', () => {
  const button = new RTButton();
  button.skinNormal = 'a.png';
  button.skinSelect = 'b.png';
  const skins = [button.skin];
  button.selected = true;
  skins.push(button.skin);
  button.selected = false;
  skins.push(button.skin);
  button.skins = ['1.png', '2.png', '3.png'];
  // States count from 0, so 1 selects the second picture.
  button.state = 1;
  expect([...skins, button.skin]).toEqual(['a.png', 'b.png', 'a.png', '2.png']);
});

test('the bonus of a level is grey until it is reached', () => {
  loadTable('shuxingleixing_cp', '枚举值,属性名称,是否百分比', '1,生命,0', '2,攻击,0');
  const row = stage.addChild(new RTDisColBox());
  const desc = row.addChild(new HTMLDivElement());
  const attrs = row.addChild(new List());
  desc.name = 'desc';
  attrs.name = 'attrs';
  attrs.repeatY = 1;
  attrs.template = () => {
    const cell = new Box().size(100, 30);
    for (const name of ['labName', 'labAttr']) cell.addChild(new Label()).name = name;
    cell.getChildByName('labAttr')!.x = 60;
    return cell;
  };
  const draw = (count: number) => {
    // The level is 5, so a count of 3 is too low and 5 just reaches it. `attr2` holds pairs of
    // type and value: 2_30 is the second attribute, 攻击, with 30.
    row.dataSource = { tpl: { desc: '{c:ff0000 强化}', lev: 5, attr2: '1_100|2_30' }, count };
    stage.step(0);
    const [first, second] = attrs.cells as Box[];
    const { color, text } = second.getChildByName<Label>('labName')!;
    // The second cell's position less the first one's width is the gap between them, which doesn't
    // depend on how wide the texts are.
    return [/#\w{6}/.exec(desc.innerHTML)![0], color, text, second.x - first.width];
  };
  expect(draw(3)).toEqual(['#7e8189', '#7e8189', '攻击', 30]);
  expect(draw(5)).toEqual(['#ff0000', '#d0620b', '攻击', 30]);
});
