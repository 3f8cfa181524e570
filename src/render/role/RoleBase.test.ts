import { expect, test, vi } from 'vitest';
import { loader, stage } from '#engine';
import { AvatarHandler } from './AvatarHandler';

test('a figure ends its attack before it does anything else, unless it dies or is forced to', async () => {
  const figure = new AvatarHandler({} as never).GetPlayerUIRole({ arModels: [1001, 0, 0, 0, 0] });
  stage.addChild(figure);
  stage.step(0);
  await vi.waitFor(() => expect(loader.get('avatar/1001/1001.sk')).toBeDefined());
  stage.step(0);
  const can = (...how: Parameters<typeof figure.MoveAPlay>) => [
    figure.MoveAPlay(...how),
    figure.m_RoleAni.motion,
  ];
  expect(can(true, 'run')).toEqual([true, 'run']);
  expect(can(false, 'attack')).toEqual([true, 'attack']);
  expect(can(true, 'idle')).toEqual([false, 'attack']);
  expect(can(true, 'idle', true)).toEqual([true, 'idle']);
  expect(can(false, 'attack')).toEqual([true, 'attack']);
  expect(can(false, 'die')).toEqual([true, 'die']);
  for (let at = 0; at < 30; at++) stage.step(100);
  figure.toStand();
  expect(figure.m_RoleAni.motion).toBe('idle');
  figure.m_Locking = true;
  expect(can(true, 'run', true)).toEqual([false, 'idle']);
});
