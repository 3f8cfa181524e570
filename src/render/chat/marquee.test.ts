/*
 * Checks in the running game that an announcement isn't shown while something still covers the
 * start, and that it is kept until then instead of being lost.
 */
import { expect, test } from 'vitest';
import { Box } from '#engine';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { play } from '../../../tests/play';
import { said, until, wait } from '../../../tests/player';

test('announcements wait for the end of the start screen', async () => {
  await play();
  // A child of the preloader stands in for a start screen that is still up.
  const cover = RenderMgr.MgrShows.getGameStage().getPreloader().addChild(new Box());
  DrawHandler.getMe().CmdHandlers('26.5', { szBuf: '今夜有灯会', byNtTypeByLink: 1 });
  wait(1000);
  expect(said()).toBe('');
  cover.destroy();
  await until(() => said() === '今夜有灯会');
});
