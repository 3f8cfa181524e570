/*
 * Plays effects, figures and frame animations on the engine's stage and checks their events,
 * motion times and file references. Most tests put a node into `box`, wait in `arrival` for its
 * file, and then let motion time run with `pass`. Loading takes real time, while animations
 * advance only as far as a test steps the stage or a timer. `heard` collects events in the order
 * in which they are emitted. The stage, the fight's time scale and the loader are shared by all
 * tests, so they are reset before each one.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { combatTimer, handler, type Image, loader, mainTimer, Node, stage } from '#engine';
import { LoaderTaskFactory } from '#logic/loader/LoaderTaskFactory';
import { ResHolder } from '#logic/loader/ResHolder';
import { loadTable } from '../../../tests/loadTable';
import { AniPacked } from './animate/AniPacked';
import { AniRole } from './animate/AniRole';
import { AniRoleUnit } from './animate/AniRoleUnit';
import { AniSK } from './animate/AniSK';
import { BuffRoleState } from './BuffRoleState';
import { EffUtils } from './EffUtils';

// Real files: 11013 has "show" (700 ms) and "loop" (2400 ms), 1001 is a hero.
const EFFECT = 'effect/11013/11013.sk';

let box: Node;
let heard: string[];

beforeEach(() => {
  // Comes first because some tests replace methods of `loader`, such as `get`, and must not pass
  // their mocks on.
  vi.restoreAllMocks();
  stage.removeChildren();
  combatTimer.scale = 1;
  loader.clearAll();
  box = stage.addChild(new Node());
  heard = [];
});

/** Advances the stage in frames of 50 ms. */
function pass(ms: number) {
  // Rounds up to whole frames: 650 ms are 13 steps, and 170 ms would be 4.
  for (let at = 0; at < ms; at += 50) stage.step(50);
}

/**
 * Both steps last 0 ms, so frame work gets done without using up motion time. That is why a test
 * that passes 500 ms after this call finds `curFrameT` at exactly 500.
 */
async function arrival(path: string) {
  stage.step(0);
  await vi.waitFor(() => expect(loader.get(path)).toBeDefined());
  stage.step(0);
}

/**
 * Must be attached before the file arrives, or 'loaded' would be missed. It returns the effect so
 * that it can wrap the call that creates it.
 */
function listen(effect: AniSK) {
  for (const event of ['loaded', 'stopped', 'removed'] as const) {
    effect.on(event, heard, () => heard.push(event));
  }
  return effect;
}

describe('an effect', () => {
  test('that plays once emits its events and removes itself', async () => {
    const effect = listen(EffUtils.playSkEffect(box, 11013, 'show'));
    await arrival(EFFECT);
    // "show" lasts 700 ms: it still runs after 650, and the next 100 carry it past its end.
    pass(650);
    expect(heard).toEqual(['loaded']);
    pass(100);
    expect(heard).toEqual(['loaded', 'stopped', 'removed']);
    expect([box.children.length, effect.resRef]).toEqual([0, undefined]);
  });

  test('with a cached file is visible from its first frame', async () => {
    EffUtils.playSkEffect(box, 11013, 'loop', true);
    await arrival(EFFECT);
    // No frame is stepped between the call and the check, so the template has to be set within the
    // call itself.
    expect(EffUtils.playSkEffect(box, 11013, 'loop', true).template).toBeDefined();
  });

  test('stays if a listener starts another motion, and leaves after the next one that plays once', async () => {
    const effect = listen(EffUtils.playSkEffect(box, 11013, 'show'));
    // Starting "loop" inside the 'stopped' listener is what prevents the removal. `once` matters:
    // the second 'stopped' finds no listener that starts another motion, so the effect leaves.
    effect.once('stopped', effect, () => effect.Change('loop', true));
    await arrival(EFFECT);
    // Covers the 700 ms of "show" and two full rounds of "loop" at 2400 ms each. The list of
    // events below shows that the end of a round emits no 'stopped'.
    pass(6000);
    expect([effect.parent, effect.motion]).toEqual([box, 'loop']);
    effect.Change('show', false);
    pass(750);
    expect(heard).toEqual(['loaded', 'stopped', 'stopped', 'removed']);
  });

  test('also ends if its file is missing', async () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    listen(EffUtils.playSkEffect(box, 'nothing'));
    // The failure arrives at no fixed frame, so the stage is stepped anew on each try. 'loaded'
    // must not appear, yet the effect still has to stop and leave.
    await vi.waitFor(() => {
      stage.step(200);
      expect(heard).toEqual(['stopped', 'removed']);
    });
  });

  test('continues if the same motion is requested again, and is unique by its name on a node', async () => {
    const effect = EffUtils.playSkEffect(box, 11013, 'loop', true, 0, false, false, 'field');
    await arrival(EFFECT);
    pass(500);
    // The same name on the same node returns the existing effect, and its motion goes on at 500 ms
    // instead of starting over.
    const again = EffUtils.playSkEffect(box, 11013, 'loop', true, 0, false, false, 'field');
    expect([again, box.children.length, effect.curFrameT]).toEqual([effect, 1, 500]);
    // The third argument forces a restart, although the motion stays the same.
    effect.Change('loop', true, true);
    expect(effect.curFrameT).toBe(0);
    expect(EffUtils.playSkEffect(box, 11013, 'loop', true)).not.toBe(effect);
  });

  test('takes its position and duration from the table', async () => {
    loadTable(
      'texiaoparm_cp',
      '特效编号,特效子名称,x轴心点,y轴心点,周期,使用叠加效果',
      '11013,loop,20,30,1200,1',
    );
    const effect = EffUtils.playSkEffect(box, 11013, 'loop', true);
    await arrival(EFFECT);
    // The rate follows from the period: 2400 ms of "loop" squeezed into 1200 ms give 2.
    expect([effect.pivotX, effect.pivotY, effect.rate, effect.blend]).toEqual([20, 30, 2, 'add']);
    // The table has no row for "show", so the position and duration of "loop" stay in force.
    effect.Change('show', false);
    expect([effect.pivotX, effect.circleT]).toEqual([20, 1200]);
    // Leaves only the header, because `beforeEach` does not reset tables and the row would affect
    // later tests that play 11013.
    loadTable('texiaoparm_cp', '特效编号,特效子名称');
  });

  test('pauses with the fight', async () => {
    const effect = EffUtils.playSkEffect(box, 11013, 'show');
    await arrival(EFFECT);
    combatTimer.scale = 0;
    // Nearly three times the length of "show", so an effect that ignored the scale of 0 would be
    // gone by now.
    pass(2000);
    expect([effect.parent, effect.curFrameT]).toEqual([box, 0]);
  });
});

describe('files', () => {
  test('are only referenced while on the stage', async () => {
    const effect = box.addChild(new AniSK());
    effect.Change('loop');
    effect.resID = 11013;
    const load = vi.spyOn(loader, 'load');
    // The id as text names the same file as the number, so it must not cause another request.
    effect.resID = '11013';
    expect(load).not.toHaveBeenCalled();
    await arrival(EFFECT);
    const holder = effect.resRef!;

    // Leaving and returning within one frame keeps the reference: the count stays 1 rather than
    // dropping to 0 and loading anew.
    effect.removeSelf();
    box.addChild(effect);
    stage.step(0);
    expect([effect.resRef, holder.refNum]).toEqual([holder, 1]);
    // The effect stays a child of `box`; losing the stage through its parent is enough to release
    // the file on the next frame.
    box.removeSelf();
    stage.step(0);
    expect([effect.resRef, holder.refNum]).toEqual([undefined, 0]);

    // With a count of 0 the file may be dropped from memory. Returning to the stage then has to
    // load it again, counted by the same holder.
    ResHolder.clearCheckingRes();
    expect(loader.get(EFFECT)).toBeUndefined();
    stage.addChild(box);
    await arrival(EFFECT);
    expect([effect.template, holder.refNum]).toEqual([loader.get(EFFECT), 1]);
    // Unlike removal, destroying releases the reference at once, without another frame.
    box.destroy();
    expect(holder.refNum).toBe(0);
  });

  test('of the old id are released before new ones are loaded', async () => {
    const effect = EffUtils.playSkEffect(box, 11013, 'loop', true);
    await arrival(EFFECT);
    const holder = effect.resRef!;
    // The old file is released and the template cleared within the assignment, before the new file
    // is there. The motion survives the change and plays from the new file.
    effect.resID = 11017;
    expect([holder.refNum, effect.template]).toEqual([0, undefined]);
    await arrival('effect/11017/11017.sk');
    expect([effect.motion, effect.template?.motions.has('loop')]).toEqual(['loop', true]);
  });
});

describe('a figure', () => {
  test('is loaded again after a failed download', async () => {
    const avatars = LoaderTaskFactory.me.GetLoader('avatar');
    const asked = vi.spyOn(avatars, 'RunWithUrl');
    // Only the first request is answered here, without a file. Later ones reach the real method,
    // so the figure appears only if the unit asks again during the ten seconds below.
    asked.mockImplementationOnce((url, done) => done!.run(undefined, { url }));
    const unit = box.addChild(new AniRoleUnit());
    unit.resID = 1001;
    pass(10_000);
    await arrival('avatar/1001/1001.sk');
    expect(unit.template).toBeDefined();
  });

  test('reads the dye from its id, and keeps its file if only that changes', () => {
    const unit = new AniRoleUnit();
    const look = (id: string) => {
      unit.resID = id;
      return [unit.url, unit.RSType];
    };
    // One unit takes all four ids in turn, so their order matters: 1001 without a dye keeps the 3
    // set before, while another figure starts at 0.
    expect(look('1001-2')).toEqual(['avatar/1001/1001.sk', 2]);
    expect(look('1001-3')).toEqual(['avatar/1001/1001.sk', 3]);
    expect(look('1001')).toEqual(['avatar/1001/1001.sk', 3]);
    expect(look('1002')).toEqual(['avatar/1002/1002.sk', 0]);
  });

  test('finishes a motion with its body, in the requested time', async () => {
    const role = box.addChild(new AniRole());
    // Without a body there is nothing to wait for, so the motion counts as finished.
    expect(role.IsMotionComp()).toBe(true);
    role.SetUnit(0, 1001);
    await arrival('avatar/1001/1001.sk');
    expect([role.GetActTime('attack'), role.IsMotionComp()]).toEqual([300, false]);
    role.GetAniYifu!.on('MComp', heard, () => heard.push(role.motion));
    // The first attack fits into 150 ms thanks to this. The second, for which no time is set, is
    // still running after 150 ms and done after 350.
    role.cycleTime = 100;
    role.Change('attack', false);
    pass(150);
    role.Change('attack', false);
    pass(150);
    expect([role.IsMotionComp(), heard]).toEqual([false, ['attack']]);
    pass(200);
    expect([role.IsMotionComp(), heard]).toEqual([true, ['attack', 'attack']]);
  });
});

describe('an effect of frames', () => {
  test('shows its frames in order, and ends after its duration with one callback', async () => {
    loader.load('res/atlas/ui/baseImg.json', 'atlas');
    await arrival('res/atlas/ui/baseImg.json');
    const atlas = loader.get<'atlas'>('res/atlas/ui/baseImg.json')!;
    const pictures = [...atlas.frames.values()];
    // Only this one path yields an atlas, so the effect's frames are exactly `pictures`, and an
    // index among them tells its progress.
    vi.spyOn(loader, 'get').mockImplementation((path) =>
      path === 'effect/8/texiao/A0.json' ? (atlas as never) : undefined,
    );
    const state: BuffRoleState = box.addChild(
      new BuffRoleState(handler(heard, () => heard.push(`over ${state.parent === box}`))),
    );
    state.ChangeRes('8', 'texiao');
    const shown = () => pictures.indexOf((state.children[0] as Image).source!) / pictures.length;
    pass(300);
    expect([shown().toFixed(1), state.pivotX]).toEqual(['0.3', 256]);
    // A duration of 0 means no end: 2000 ms pass without the callback. The 400 ms set afterwards
    // do run out.
    state.updateTime(0);
    pass(2000);
    expect(heard).toEqual([]);
    state.updateTime(400);
    pass(450);
    // Disposing after the end must not call back a second time. The entry also shows that the node
    // was still in `box` during the callback.
    state.dispose();
    expect([heard, state.parent]).toEqual([['over true'], null]);
  });
});

describe('a pack of frames', () => {
  const url = 'effect/9/fly/A0.json';
  const frames = (pack: AniPacked) => pack.GetMotionFromPack('fly', 'effect', 0).frms[0];

  test('is freed three minutes after its last user has left', () => {
    const pictures = new Map([['1', { width: 5, height: 5 }]]);
    vi.spyOn(loader, 'get').mockReturnValue({ frames: pictures, pages: [] } as never);
    const pack = AniPacked.GetAniPacked('9');
    expect(frames(pack)).toHaveLength(1);
    // Handing in the pack already held does not count as another user.
    expect(AniPacked.GetAniPacked('9', pack).count).toBe(1);
    AniPacked.Del(pack);
    pass(170_000);
    // 170 s are less than three minutes, so the same pack comes back and has a user again. After
    // the next `Del`, 181 s exceed the limit.
    expect(AniPacked.GetAniPacked('9')).toBe(pack);
    AniPacked.Del(pack);
    const clear = vi.spyOn(loader, 'clear');
    for (let second = 0; second < 181; second++) mainTimer.advance(1000);
    expect(clear).toHaveBeenCalledWith(url);
    expect(AniPacked.GetAniPacked('9')).not.toBe(pack);
  });

  test('stops loading a missing file after three attempts', async () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const load = vi.spyOn(loader, 'load');
    const pack = AniPacked.GetAniPacked('missing');
    for (let time = 0; time < 6; time++) {
      frames(pack);
      frames(pack);
      // Each attempt has to finish before the next round. Twelve requests in six rounds then lead
      // to just three loads.
      await vi.waitUntil(() => !loader.isBusy);
      stage.step(0);
    }
    expect(load).toHaveBeenCalledTimes(3);
  });
});
