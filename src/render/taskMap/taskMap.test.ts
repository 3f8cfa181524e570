/*
 * Plays through the task map, the hero window and the insight windows as a user would, and
 * compares what the client shows with the server's own player object. Each test gets that object
 * from play, changes it inside world.run or by tapping, and then waits with until, because results
 * reach the other side later. The client's windows are shared singletons, so a step closes what it
 * opened before the next one relies on it. The last test also carries the chosen heroes' object
 * ids from step to step, since both sides can look a hero up by them.
 */
import { expect, test } from 'vitest';
import { classOf } from '#classes';
import { Resource } from '#enmu/item';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { Deed, did } from '../../../server/deeds';
import { achievements } from '../../../server/features/achievements';
import { countOf } from '../../../server/goods';
import { heroes, heroOf } from '../../../server/player/heroes';
import { powerOf } from '../../../server/player/lineUps';
import { alter } from '../../../tests/alter';
import { comeBack, play } from '../../../tests/play';
import { find, tap, textsOn, until } from '../../../tests/player';
import { GameAction } from '../managers/GameAction';
import { allInsights } from './book';
import { MgrXdTip } from './MgrXdTip';

test('deeds are told once, claimed in their chapter, and bring gifts for their points', async () => {
  const ann = await play({ level: 30 });
  const { s_taskMap, s_cjTS, s_tmZJ } = GlobalRef;
  ann.world.run(() => did(ann, Deed.QUICK_FIGHT, 5));
  GlobalRef.s_SomeMgr.SaveSvrVar(99, 1);
  await until(() => s_cjTS.isOpen && textsOn(s_cjTS.uiView!).includes('手脚麻利'));
  await until(() => !s_cjTS.isOpen, 200);
  // The popup has already told of this deed and closed, so another push must not bring it back.
  s_taskMap.homePush();
  expect(s_cjTS.isOpen).toBe(false);

  // The first round claims the reward and waits for 10 ingots. The second opens the window again
  // and expects the same 5 points with nothing left to claim, so the claim has to survive closing
  // and reopening.
  for (const isFirst of [true, false]) {
    s_taskMap.TurnOn();
    await until(() => s_tmZJ.isOpen);
    await tap('征战');
    const ingots = countOf(ann, Resource.INGOTS);
    if (isFirst) {
      await tap('ListAchProg/take');
      await until(() => countOf(ann, Resource.INGOTS) === ingots + 10);
    }
    await until(() => textsOn(s_tmZJ.uiView!.labAchPoint)[0] === '5');
    expect(textsOn(find('ListAchProg')!)).not.toContain('领取');
    await tap('shanghezhu/btnClose');
    await until(() => !s_taskMap.isOpen && GlobalRef.s_Guaji.isOpen);
  }

  // Two achievements are marked as submitted directly in the server's state, without earning or
  // claiming them, to have enough for the gift.
  ann.world.run(() => achievements(ann).submitted.push(1, 2));
  s_taskMap.TurnOn();
  // Must be read before the tap, or the 50 ingots could already be included.
  const before = countOf(ann, Resource.INGOTS);
  await tap('btnReq');
  await until(() => countOf(ann, Resource.INGOTS) === before + 50);
  // The button has to vanish, so the gift can't be taken twice.
  await until(() => !find('btnReq'));
});

test('an achievement leads to a hero also if the player comes from there', async () => {
  await play({ level: 30 });
  GameAction.doAction(62);
  await until(() => find('hero/btnClose'));
  GlobalRef.s_taskMap.TurnOn();
  await until(() => GlobalRef.s_taskMap.isOpen);
  // The hero window was already opened before the task map. The action must still make its close
  // button reachable, and the task map must remain to be closed after it.
  GameAction.doAction(62);
  await tap('hero/btnClose');
  await tap('shanghezhu/btnClose');
});

test('an insight is learned by its achievements, and goes from hero to hero', async () => {
  const ann = await play({ level: 60, heroes: '100507,100607' });
  // The last two entries of the server's list. Only ids are kept, and the heroes are looked up
  // anew whenever they are needed.
  const [first, second] = heroes(ann)
    .all.slice(-2)
    .map(({ cardonlyid }) => cardonlyid);
  const { s_tmXD, s_exSK, s_xdCD } = GlobalRef;
  ann.world.run(() => {
    did(ann, Deed.QUICK_FIGHT, 5);
    did(ann, Deed.DUNGEON, 10);
  });
  GlobalRef.s_SomeMgr.SaveSvrVar(99, 1);

  s_tmXD.TurnOn();
  await until(() => s_tmXD.isOpen);
  await tap('listSkill/btnCond:1');
  // Three rewards are ready at the start. With left = 2 the loop waits for 3, claims one and waits
  // for 2; the last round goes from 1 to 0.
  for (const left of [2, 1, 0]) {
    await until(() => s_xdCD.isOpen);
    // Both helpers read the insights afresh on each call. This one may name achievementsOf before
    // its declaration because it is first called after it.
    const ready = () => achievementsOf().filter(({ canGet, hasGet }) => canGet && !hasGet);
    const achievementsOf = () => allInsights()[0]!.missions;
    await until(() => ready().length === left + 1);
    await tap(`listSK/${ready()[0]!.tpl.achname}`);
    await until(() => ready().length === left);
  }
  s_xdCD.TurnOff();
  await tap('listSkill/btnLearn:1');
  await until(() => MgrXdTip.getMe().isOpen);
  await until(() => !MgrXdTip.getMe().isOpen, 100);

  // Heroes know their insights themselves.
  alter({ '9.42': () => undefined });
  const own = (id = first) => CardUtils.getCard(id)!;
  // Compares the client's rounded power with the server's calculation.
  const isAsStrong = (id = first) => Math.round(own(id).Cp) === powerOf(ann, heroOf(ann, id)!);
  // Power without an insight, for the comparison after the insight has moved on.
  const plain = powerOf(ann, heroOf(ann, first)!);
  // The first round gives the free insight to the first hero, the second round takes it from him
  // for the second hero.
  for (const [hero, partner] of [
    [first, second],
    [second, first],
  ]) {
    classOf('MgrHeroLay').getMe().OpenCardTabByOid(hero, 4);
    await until(() => classOf('LayHeroSkill').getMe().isOpen);
    await tap('ExSkill1');
    await tap('shanghe3/btnSet');
    // Confirmation is only expected if the partner holds the insight, which is the case in the
    // second round.
    if (own(partner).XinDe.length) await tap('确定');
    await until(() => own(hero).XinDe.length === 1 && !s_exSK.isOpen);
    expect([own(partner).XinDe, isAsStrong(hero), isAsStrong(partner)]).toEqual([[], true, true]);
    expect(allInsights()[0]!.holder).toBe(own(hero));
    classOf('MgrHeroLay').getMe().TurnOff();
  }
  // The first hero gave the insight away in the second round, so its bonus must be gone
  // completely.
  expect(powerOf(ann, heroOf(ann, first)!)).toBe(plain);

  // The second hero was the last to receive the insight and must still have it after coming back.
  await comeBack();
  classOf('MgrHeroLay').getMe().OpenCardTabByOid(second, 4);
  await until(() => classOf('LayHeroSkill').getMe().isOpen);
  expect(textsOn(find('ExSkill1')!)).toContain('先声夺人');
  await tap('ExSkill1');
  await tap('shanghe3/btnRemove');
  await until(() => !own(second).XinDe.length);
});
