/*
 * Starts an arena fight on the test server, with the player as her own rival, and follows her lord
 * through a cast until he is back at his place. Then it taps a locked place to read its condition.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { feature } from '../../../server/features/raiseLords';
import { startFight } from '../../../server/player/fights';
import { accompany } from '../../../server/player/lineUps';
import { play } from '../../../tests/play';
import { find, said, tap, until, wait } from '../../../tests/player';
import type { FProcMgr } from './FProcMgr';

const STAG = 10001;
const ARENA = 3001;

test('a lord comes forward to cast and returns home; a locked place tells what opens it', async () => {
  const ann = await play({ level: 60 });
  feature.newTester!(ann);
  accompany(ann, STAG, []);
  ann.world.run(() => startFight(ann, ARENA, { busy: 0, rival: ann }));
  await until(() => find('boxRelicStage') && find('boxMyRelic')?.visible);

  const field = GlobalRef.s_HandleFight.CurFightLay as FProcMgr;
  const { boxRelicStage: place, boxLordLights: lights } = field.view!;
  await until(() => place.root.motion === 'cast');
  // Looks in the middle of the cast, when the lord is away from his place and his lights are still
  // flying.
  wait(350);
  expect(place.root.x, 'forward').toBeGreaterThan(0);
  expect(lights.children.length, 'lights on their way').toBeGreaterThan(0);
  await until(() => place.root.motion === 'idle');
  // The motion turns idle before everything has settled, so the position and the lights get a
  // moment longer.
  wait(200);
  expect(place.root.x, 'home').toBe(0);
  expect(lights.children).toHaveLength(0);

  await tap('boxMyRelic/lock:1');
  expect(said()).toContain('学会2个技能');
});
