import { expect, test, vi } from 'vitest';
import { FunctionID } from '#enmu/FunctionID';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { play } from '../../../tests/play';
import { until, wait } from '../../../tests/player';
import { MgrFunOpen } from './MgrFunOpen';

/** Cuts the connection while the deferred managers are created. */
const cut = vi.hoisted(() => ({ line: () => {} }));

// As on a real page, the managers of heroes are created after the city.
vi.mock('../../allClasses', async () => {
  const { rest } = await import('#classes');
  await import('../../firstClasses');
  rest.load = async () => {
    await vi.importActual('../../allClasses');
    setTimeout(() => cut.line());
  };
  return {};
});

test('a returning player is in the city, even if the connection is lost at that moment', async () => {
  const lost = vi.fn();
  const taught = vi.spyOn(MgrFunOpen.prototype, 'ChkSysGuide');
  cut.line = () => {
    RenderMgr.net.m_Socket.on('close', null, lost);
    RenderMgr.net.m_Socket.close();
  };
  // With a hero of seven stars, deputies have been unlocked for long.
  await play({ level: 100, heroes: '100107' });
  await until(() => RenderMgr.net.isLoggedIn && DrawHandler.getMe().isComplete);
  expect(lost).toHaveBeenCalled();
  const { selfModel } = GlobalRef.s_HDEntry.uiView!;
  await until(() => selfModel.isHere);
  await until(() => GlobalRef.s_FOpen.FunOK(FunctionID.FID_FuJiang));
  wait(1000);
  expect(taught).not.toHaveBeenCalled();
});
