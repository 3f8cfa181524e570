/*
 * Checks that a request which uses up something upgraded is held back until the player confirms.
 * Upgraded things are put straight into the player's data on the server, the client catches up,
 * and each request is then sent and cancelled. The upgraded hero comes last, so that the test can
 * go on to confirm his loss and compare him with a plain one.
 */
import { expect, test } from 'vitest';
import type { BodyOf, RequestCode } from '#frame/Notice';
import type { Player } from '../../../server/feature';
import { addAmulet } from '../../../server/features/amuletBag';
import { cubes } from '../../../server/features/cubeBag';
import { addFates } from '../../../server/features/fateBag';
import { addOrnament } from '../../../server/features/ornamentBag';
import { give } from '../../../server/goods';
import { bag } from '../../../server/player/bag';
import { addHero, heroOf } from '../../../server/player/heroes';
import { play, upToDate } from '../../../tests/play';
import { said, tap, until } from '../../../tests/player';
import { GlobalRef } from '../cmn/GlobalRef';
import { CardUtils } from './CardUtils';

const send = <Code extends RequestCode>(code: Code, body: BodyOf<Code>) =>
  GlobalRef.send2svr(code, body);

/** Upgraded items, and requests that would consume them. */
function precious(player: Player) {
  const hero = Object.assign(addHero(player, 100304), { insqua: 3 }).cardonlyid;
  // Given in this order, each is the last entry of its own bag, where `at(-1)` picks it up.
  give(player, '300701_1|380001_1');
  const weapon = Object.assign(bag(player).items.at(-1)!, { nparm: 950 }).i64ItemID;
  const cube = Object.assign(cubes(player).bag.at(-1)!, { orderlv: 2, lev: 4 }).oid;
  const amulet = Object.assign(addAmulet(player, 390001), { lev: 2, exp: 80 }).onlyid;
  const recast = Object.assign(addAmulet(player, 390412), { lev: 10 });
  recast.dattrs.push({ attrs: [], skills: [], attrsPlus: [] });
  const ring = Object.assign(addOrnament(player, 360003), { XLCount: 121, MaxIntenLv: 3 }).onlyid;
  const fate = addFates(player, 370001, 1, { level: 4, expVal: 151 }).onlyId;
  return {
    hero,
    plain: addHero(player, 100304).cardonlyid,
    asking: [
      ['太初剑（铸灵进度950）', () => send('3.139', { onlyids: [weapon] })],
      ['平安护符（强化2级）', () => send('3.83', { amulets: [amulet] })],
      // The amulet that absorbs it gains its levels.
      [
        '玄武护符·圣（进阶2次、重铸过）',
        () => send('3.146', { amuletonlyid: amulet, resAmuletonlyid: [recast.onlyid] }),
      ],
      ['木纹戒指（洗练121次）', () => send('3.168', { optype: 6, fjitms: [ring] })],
      ['破军（4级）', () => send('3.72', { fItem64Ids: [fate] })],
      ['星夜魔方（2阶、强化4级）', () => send('2.7', { thequerytype: 7, repparm1: [cube] })],
      ['铁山（3阶）', () => send('3.79', { cardonlyid: [hero] })],
    ] as const,
  };
}

test('asks before a request consumes something upgraded', async () => {
  const ann = await play({ level: 60 });
  const { hero, plain, asking } = ann.world.run(() => precious(ann));
  // The question is built from what the client holds and skips what it can't find, so the server's
  // changes must arrive first; otherwise nothing would be asked.
  await upToDate();
  for (const [words, use] of asking) {
    use();
    // Each request loses a single thing, so its words stand directly before 将被消耗.
    await until(() => said().includes(`${words}将被消耗`));
    await tap('btnCancel');
  }
  expect(heroOf(ann, hero)).toBeDefined();

  send('3.79', { cardonlyid: [hero] });
  await tap('btnConfirm');
  await until(() => !CardUtils.getCard(hero));

  // Heroes that were never upgraded are used without asking.
  send('3.79', { cardonlyid: [plain] });
  // A question would hold the request back, so the hero's removal on the server shows that none
  // was asked.
  await until(() => !heroOf(ann, plain));
});
