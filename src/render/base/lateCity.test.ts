import { test, vi } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { play } from '../../../tests/play';
import { until } from '../../../tests/player';

// As on a player's page, heroes are kept by managers who come later than the city.
vi.mock('../../allClasses', async () => {
  const { rest } = await import('#classes');
  await import('../../firstClasses');
  rest.load = () => vi.importActual('../../allClasses');
  return {};
});

test('whoever comes back stands in the city', async () => {
  await play();
  const { selfModel } = GlobalRef.s_HDEntry.uiView!;
  await until(() => selfModel.isHere);
});
