/*
 * Checks figures made by `AvatarHandler` without a battle: which animation requests they accept,
 * how statuses add and remove effects, and how the light at the feet is replaced. The last two
 * tests read the figure's children, whose order is the drawing order, so layers can be compared as
 * plain lists. Only the animation test puts its figure on the stage, because it needs a loaded
 * model and passing time.
 */
import { expect, test, vi } from 'vitest';
import { loader, stage } from '#engine';
import { AniSK } from '../eff/animate/AniSK';
import { AvatarHandler } from './AvatarHandler';

test('an attack is only interrupted by death or by force', async () => {
  const figure = new AvatarHandler({} as never).GetPlayerUIRole({ arModels: [1001, 0, 0, 0, 0] });
  stage.addChild(figure);
  stage.step(0);
  // The model loads asynchronously; the animations can only be tested once it has arrived.
  await vi.waitFor(() => expect(loader.get('avatar/1001/1001.sk')).toBeDefined());
  stage.step(0);
  // Pairs the answer with the animation playing afterwards, so a refused request must also leave
  // the old one running.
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
  // Thirty steps of 100 let the death animation finish. `toStand` uses no force, so it only
  // succeeds once that animation is complete.
  for (let at = 0; at < 30; at++) stage.step(100);
  figure.toStand();
  expect(figure.m_RoleAni.motion).toBe('idle');
  // The lock is checked before anything else and therefore beats even `force`.
  figure.m_Locking = true;
  expect(can(true, 'run', true)).toEqual([false, 'idle']);
});

test('statuses share effects, which change with the number of stacks and are hidden when the figure is dead', () => {
  const figure = new AvatarHandler({} as never).GetPlayerRole({ arModels: [1001, 0, 0, 0, 0] });
  const status = (id: number, row: object) =>
    ({ id, effID: '', stackableEff: '', coverRole: 1, hideByDeath: 0, ...row }) as never;
  /** Effects and body in drawing order, back to front. */
  const layers = () =>
    figure.children.map((one) => (one instanceof AniSK ? Number(one.resID) : 'body'));

  // 101 has layer 0 and stays in front. 102 starts the part behind the body, which 103 inherits
  // despite its own 0. Each is inserted at the very back, so 103 ends up behind 102.
  figure.AddState_Eff(status(1, { effID: '101_0|102_1|103_0' }));
  expect(layers()).toEqual([103, 102, 'body', 101]);
  figure.AddState_Eff(status(2, { effID: '101_0' }));
  // 102 and 103 go with their status, while 101 stays because status 2 still uses it.
  figure.DelState_Eff(1);
  expect(layers()).toEqual(['body', 101]);
  figure.DelState_Eff(2);
  expect(layers()).toEqual(['body']);

  // Commas separate the lists by number of stacks: the first is for one stack, the second for two.
  const piled = status(3, { stackableEff: '201_a,202_a|203_b', hideByDeath: 1 });
  // Death comes before the effects here, so adding them must apply the hiding, too.
  figure.dead = true;
  figure.AddState_Eff(piled);
  expect(layers()).toEqual(['body', 201]);
  figure.AddState_Eff(piled, 2);
  // Five stacks exceed the two lists, so the last list is used again.
  figure.AddState_Eff(piled, 5);
  expect(layers()).toEqual(['body', 202, 203]);
  expect(figure.haveAddedEff(202)!.visible).toBe(false);
  figure.dead = false;
  expect(figure.haveAddedEff(202)!.visible).toBe(true);
});

test("the light at the feet follows the player's look, and disappears with looks that have none", () => {
  const figure = new AvatarHandler({} as never).GetPlayerUIRole({ arModels: [1001, 0, 0, 0, 0] });
  const lights = () =>
    figure.children.flatMap((one, at) => (one instanceof AniSK ? [[at, one.resID]] : []));
  figure.AddEff_Star('12221');
  // The second light takes the place of the first instead of joining it, and lies behind the body
  // at index 0.
  figure.AddEff_Star('12224');
  expect(lights()).toEqual([[0, '12224']]);
  figure.AddEff_Star('');
  expect(lights()).toEqual([]);
});
