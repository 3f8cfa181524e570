/*
 * Feeds a hero through the real window against the test server until he is full, then checks that
 * his gain in power survives a new login. The second test covers the refusals: a player of too low
 * a level, a hero with too few stars and an empty bag. There the requests are sent without the
 * button, so it is the server's answer that is tested.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { take } from '../../../server/goods';
import { heroes } from '../../../server/player/heroes';
import { comeBack, gift, play } from '../../../tests/play';
import { read, said, tap, until } from '../../../tests/player';

const PILL = 480036;
const DRAGON = 100105;
const WOLF_OF_THREE_STARS = 100703;
/** Limit per type for a hero with five stars. */
const MOST = 17;

const held = () => GlobalData.data.GetBag.GetItemCnt(PILL);
const hero = (id: number) => EntityCardMgr.getMe().Cards.find(({ CardID }) => CardID === id)!;

test('a hero eats pills until he is full, and stays as strong as they made him', async () => {
  const ann = await play({ level: 60, goods: `${PILL}_9`, heroes: `${DRAGON}` });
  const own = heroes(ann).all.find(({ cardid }) => cardid === DRAGON)!;
  // Gives 17, 16 and 16 pills for the types 0, 1 and 2, so exactly two are left to eat.
  own.danyao = [MOST, MOST - 1, MOST - 1].map((itemcount, itemid) => ({ itemid, itemcount }));
  await comeBack();
  const before = { held: held(), power: hero(DRAGON).Cp };
  GlobalRef.s_DragMgr.open(hero(DRAGON));
  for (const eaten of [1, 2]) {
    await tap('btnUse');
    // Waiting for the bag keeps the second tap from overtaking the first pill.
    await until(() => held() === before.held - eaten);
  }
  // Two comments are accepted because the bag may shrink before the reply that changes the comment
  // has arrived.
  expect(await read('labSays')).toMatch(/甜的是糖|多熬药/);
  expect(await read('btnUse')).toBe('已吃满');
  expect(GlobalRef.s_DragMgr.ChkCardRD(hero(DRAGON))).toBe(false);
  const { power } = before;
  await until(() => hero(DRAGON).Cp > power);
  await comeBack();
  expect(hero(DRAGON).Cp).toBeGreaterThan(power);
});

test('without pills or stars nothing is eaten', async () => {
  const ann = await play({ level: 44, heroes: `${DRAGON},${WOLF_OF_THREE_STARS}` });
  const pills = GlobalRef.s_DragMgr;
  expect(pills.isThere).toBe(false);
  await gift(ann, { level: 60 });
  await until(() => pills.isThere);

  pills.open(hero(WOLF_OF_THREE_STARS));
  expect(await read('btnUse')).toBe('需5星');
  GlobalRef.send2svr('3.142', { cardonlyid: hero(WOLF_OF_THREE_STARS).OId });
  await until(() => said().includes('星级还不能服用'));

  // With the bag emptied, only the lack of pills can stop this hero.
  take(ann, [[PILL, held()]], 0);
  pills.open(hero(DRAGON));
  GlobalRef.send2svr('3.142', { cardonlyid: hero(DRAGON).OId });
  await until(() => said().includes('丹药不足'));
  expect(heroes(ann).all.flatMap(({ danyao }) => danyao ?? [])).toEqual([]);
});
