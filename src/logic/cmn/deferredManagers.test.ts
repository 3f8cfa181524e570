/*
 * Checks how the event bus serves listeners that don't exist yet. A notice and a panel request go
 * out before the class is registered, `load` registers it after two failures, and `done` collects
 * everything that reaches the manager in one list, so that the order can be compared. The second
 * test checks how many listeners a frame serves. Both use the same bus, so their event names
 * differ.
 */
import { expect, test, vi } from 'vitest';
import { addClasses, classOf, rest } from '#classes';
import { onError, stage } from '#engine';
import type { AnyNotice } from '#frame/Notice';
import { GetLB } from '../tables/CmnTable';
import { DrawHandler } from './DrawHandler';

const bus = DrawHandler.getMe();
const done: unknown[] = [];

/** A manager that is created with the event bus. */
class LayRecomHero {
  private static me: LayRecomHero | undefined;
  static getMe() {
    LayRecomHero.me ??= new LayRecomHero();
    return LayRecomHero.me;
  }
  constructor() {
    bus.RegMsg('news', this);
  }
  DoMsg({ body }: AnyNotice) {
    done.push(body);
  }
  TurnOn(page: string) {
    done.push(page);
  }
}

test('deferred managers receive all earlier notices in order, and open the panel that was requested', async () => {
  const load = vi.fn(async () => {
    addClasses({ './render/summon/LayRecomHero.ts': { LayRecomHero } });
  });
  const mistake = new Error('a module fails');
  // Two rejections precede the stub's own success, so only the third call registers the class;
  // hence the 3 calls expected below.
  rest.load = load.mockRejectedValueOnce(mistake).mockRejectedValueOnce(mistake);
  const errors: unknown[] = [];
  onError((error) => errors.push(error));
  bus.init();
  bus.CmdHandlers('news', 'first');
  classOf('LayRecomHero').getMe().TurnOn('page');
  expect(bus.isAwaited).toBe(true);

  bus.complete();
  bus.CmdHandlers('news', 'second');
  const isComplete = () => {
    // Frame time moves on by 1000 at each poll, while the real waiting of `waitUntil` lets pending
    // promises settle.
    stage.step(1000);
    return bus.isComplete;
  };
  await vi.waitUntil(isComplete);
  bus.CmdHandlers('news', 'third');
  expect(load).toHaveBeenCalledTimes(3);
  expect(errors).toEqual([mistake]);
  // 'page' was requested before 'second' was published, yet comes after it: held notices are
  // delivered before the held request.
  expect(done).toEqual(['first', 'second', 'page', 'third']);
  // The rows of later fights were loaded with them.
  expect(GetLB('guaiwu_cp').find(10_000_011)?.level).toBe(1);
});

test('an event published in turn reaches all managers, one per frame if there is no time for more', () => {
  const heard: number[] = [];
  for (const one of [1, 2, 3]) bus.RegMsg('dots', { DoMsg: () => heard.push(one) } as never);
  const isLate = vi.spyOn(stage, 'isLate', 'get').mockReturnValue(true);
  bus.raiseInTurn('dots');
  expect(heard).toEqual([]);
  stage.step(16);
  expect(heard).toEqual([1]);
  stage.step(16);
  expect(heard).toEqual([1, 2]);
  isLate.mockRestore();
  stage.step(16);
  expect(heard).toEqual([1, 2, 3]);
});
