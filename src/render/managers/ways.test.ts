/*
 * Follows each open way of the table in one session and expects that none is refused, neither by a
 * message nor by a text on the stage about a later unlocking.
 */
import { expect, test, vi } from 'vitest';
import { stage } from '#engine';
import { CmnTable } from '#logic/tables/CmnTable';
import { play } from '../../../tests/play';
import { textsOn, until } from '../../../tests/player';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { GameAction } from './GameAction';

const UNKNOWN = 99999999;

test.each([
  ['without naming it', { level: 14 }, undefined],
  ["for a thing that this client doesn't know", { level: 14 }, UNKNOWN],
  ['when most features are unlocked', { level: 60, day: 8 }, undefined],
])('every way to get things that is open leads somewhere, also %s', async (_, gifts, thing) => {
  await play(gifts);
  // Only watched, not replaced: messages still appear.
  const refusals = vi.spyOn(TipMsg, 'message');
  for (const way of CmnTable.GetLBList('tujing_cp')) {
    const { id, desc } = way;
    if (!GameAction.isOpen(way)) continue;
    GameAction.doAction(id, { thing });
    let frames = 0;
    // The condition counts its own checks, which gives a page some time to open or refuse.
    await until(() => ++frames > 10, 50);
    expect(refusals.mock.calls, desc).toEqual([]);
    expect(textsOn(stage).join(), desc).not.toContain('后开启');
    // Windows of one way must not hide or spoil the next.
    StageMgr.GetMe().CloseFloats();
  }
});
