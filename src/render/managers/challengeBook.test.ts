/*
 * Plays the challenge book through one whole round and into the next, with the page, the field and
 * a server in the same process. The steps build on each other: each win moves the page to the next
 * chapter, so their order can't change. Time passes by shifting the world's clock and ticking it,
 * not by waiting.
 */
import { expect, test } from 'vitest';
import { InsMapType } from '#enmu/InsMapType';
import { Resource } from '#enmu/item';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { countOf } from '../../../server/goods';
import { heroes } from '../../../server/player/heroes';
import { play } from '../../../tests/play';
import { read, tap, until } from '../../../tests/player';
import { layBossFightRet } from '../battle/layBossFightRet';
import { LayBookRecords } from './LayBookRecords';

/**
 * In seconds, the unit of `switches.ahead`.
 */
const HOUR = 3600;
const DAY = 24 * HOUR;

test('winning a chapter leads to the next one, until the round is over', async () => {
  const player = await play({ level: 100, day: 8, heroes: '100105,100205,100605,101305' });
  // Strong enough for any chapter of the first round.
  for (const hero of heroes(player).all) hero.lev = 300;
  const { s_FightBook: book } = GlobalRef;
  book.TurnOn();
  await until(() => book.isOpen);
  expect(await read('guoguanzhanjiang/labRound')).toBe('第1回 开卷');
  expect(await read('guoguanzhanjiang/labChapter')).toBe('第1章');
  const field = GlobalRef.s_HandleFight.getFieldByType(InsMapType.IMT_TiaoZhanShu)!;
  // Starts from the open page and ends on it again, so that calls can follow each other. The fight
  // must be running before `CheckPlayEnd` cuts it short.
  const win = async () => {
    await tap('btnChlg');
    await until(() => field.combating && field.isOpen, 500);
    field.CheckPlayEnd();
    await until(() => layBossFightRet.getMe().isOpen);
    await tap('btnNext');
    await until(() => book.isOpen && !field.isOpen);
  };
  const had = countOf(player, Resource.INGOTS);
  await win();
  expect(countOf(player, Resource.INGOTS)).toBeGreaterThan(had);
  expect(await read('guoguanzhanjiang/labChapter')).toBe('第2章');

  // After the replay of a record, the list is open again.
  await tap('listBoss/head:1');
  await tap('btnRec');
  await tap('reportWindow/play');
  await until(() => field.combating && field.isOpen, 500);
  field.CheckPlayEnd();
  await until(() => book.isOpen && LayBookRecords.getMe().isOpen && !field.isOpen);
  LayBookRecords.getMe().TurnOff();
  book.TurnOff();
  book.TurnOn();

  await win();
  await win();
  // The hidden boss appears before the fourth chapter, as the sixth head of a list for five.
  expect(await read('guoguanzhanjiang/labChapter')).toBe('藏在书里');
  // Six heads in five places leave one step to scroll, so the last head is visible when the list
  // starts at index 1.
  expect(book.uiView!.listBoss.startIndex).toBe(1);
  // The hidden boss isn't fought. Once five hours have passed, the fourth chapter takes its place.
  player.world.switches.ahead += 5 * HOUR;
  player.world.tick();
  await until(async () => (await read('guoguanzhanjiang/labChapter')) === '第4章');

  book.TurnOff();
  player.world.switches.ahead += 9 * DAY;
  player.world.tick();
  book.TurnOn();
  await until(async () => (await read('guoguanzhanjiang/labRound')) === '第2回 夜读');
});
