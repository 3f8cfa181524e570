import { expect, test, vi } from 'vitest';
import { stage } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CmnTable } from '#logic/tables/CmnTable';
import { play } from '../../../tests/play';
import { textsOn, until } from '../../../tests/player';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { GameAction } from './GameAction';

const UNKNOWN = 99999999;

test.each([
  ['without naming it', undefined],
  ["for a thing that this client doesn't know", UNKNOWN],
])('every way to get things that is open leads somewhere, also %s', async (_, thing) => {
  await play({ level: 14 });
  const refusals = vi.spyOn(TipMsg, 'message');
  for (const { id, desc, funid } of CmnTable.GetLBList('tujing_cp')) {
    if (funid && !GlobalRef.s_FOpen.LayCanOpen(funid, false)) continue;
    GameAction.doAction(id, { thing });
    let frames = 0;
    await until(() => ++frames > 10, 50);
    expect(refusals.mock.calls, desc).toEqual([]);
    expect(textsOn(stage).join(), desc).not.toContain('后开启');
    StageMgr.GetMe().CloseFloats();
  }
});
