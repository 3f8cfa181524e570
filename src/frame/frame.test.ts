/*
 * Boots a CmnFrame with small modules and checks the order in which modules start and notices
 * arrive. The helper function builds headers whose creator adds Leader objects, and both write to
 * one shared log, which the tests compare with the expected sequence. The log is replaced before
 * each test, so its entries come from a single frame.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { CmnFrame } from './CmnFrame';
import type { CmnModuleContext } from './CmnModuleContext';
import { CmnModuleLeader } from './CmnModuleLeader';
import type { ModuleHeader } from './FrameConfiger';
import type { AnyNotice } from './Notice';

let log: string[] = [];

/** Logs the notices that it receives, and answers "ask" with one of its own. */
class Leader extends CmnModuleLeader {
  constructor(
    context: CmnModuleContext,
    readonly own: string,
    level = 0,
  ) {
    super(context, level);
  }
  override GetLNoticeList() {
    return ['ask', 'answer'];
  }
  override Exec(notice: AnyNotice) {
    log.push(`${this.own}:${notice.name}`);
    if ((notice.name as string) !== 'ask') return;
    // Sent before the throw, so the broken leader answers too.
    this.send('answer');
    if (this.own === 'broken') throw new Error('broken leader');
  }
}

function module(Symb: string, Reqs: string[], ...leaders: [own: string, level?: number][]) {
  const start = (context: CmnModuleContext) => {
    log.push(`start ${Symb}`);
    for (const [own, level] of leaders) context.addBundle(new Leader(context, own, level));
  };
  return { Symb, Totem: Symb, Reqs, creator: { start } } satisfies ModuleHeader;
}

beforeEach(() => {
  log = [];
});

describe('modules', () => {
  test('start after their dependencies, those with most dependents first', () => {
    const frame = new CmnFrame();
    frame.SysBoost({
      modules: [module('a', ['b', 'c']), module('b', ['c']), module('c', []), module('d', ['x'])],
    });
    // The levels are c 2, b 1, x 1, a 0, d 0. No header is named x, so d stays pending and logs
    // nothing.
    expect(log).toEqual(['start c', 'start b', 'start a']);
    expect(frame.GetModelMgr.isActive('d')).toBe(false);
  });
});

describe('notices', () => {
  test('are delivered by level, and those published meanwhile follow', () => {
    const frame = new CmnFrame();
    frame.SysBoost({ modules: [module('logic', [], ['low'], ['broken', 5])] });
    expect(frame.m_Tot.GetTotLeaderByName('logic')!.getLevel()).toBe(5);
    frame.post('ask');
    const answers = ['broken:answer', 'low:answer'];
    // The slice drops "start logic". Both leaders answer "ask", and each answer reaches both,
    // hence the pair twice. The error in the first leader must not keep the second from its
    // notices.
    expect(log.slice(1)).toEqual(['broken:ask', 'low:ask', ...answers, ...answers]);
  });

  test('are queued while the framework sleeps', () => {
    const frame = new CmnFrame();
    frame.SysBoost({ modules: [module('logic', [], ['one'])] });
    frame.sleep('test');
    frame.post('answer');
    expect(log).toEqual(['start logic']);
    frame.resume();
    // The queued notice must have arrived by the time resume() returns.
    expect(log.at(-1)).toBe('one:answer');
  });
});
