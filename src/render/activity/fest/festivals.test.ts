/*
 * Plays through festivals with a server in the same process: a pass that goes on from one festival
 * to the next, names and pictures that follow the season, and the place of the free gift in the
 * shop. Later dates are reached by moving the world's clock ahead, not by waiting.
 */
import { expect, test } from 'vitest';
import { Pass } from '#enmu/Pass';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { activities } from '#logic/entity/activities';
import { passes } from '#logic/entity/passes';
import { CmnTable } from '#logic/tables/CmnTable';
import { Deed, did } from '../../../../server/deeds';
import { seeGains } from '../../../../tests/gains';
import { comeBack, play } from '../../../../tests/play';
import { find, tap, textsOn, until } from '../../../../tests/player';

const WEEK = 7 * 86400;
const TREAT = 206402;
const [LANTERN_PASS, SPRING_PASS, SPRING_SHOP] = [1102, 6602, 6603];

const hasDot = (group: number, id: number) =>
  activities.of(group).some(({ subid, hasdot }) => subid === id && hasdot);

test('the pass begins with the lantern festival and continues in the spring festival', async () => {
  const ann = await play({ level: 60, day: 8 });
  expect(hasDot(11, LANTERN_PASS)).toBe(false);
  ann.world.run(() => did(ann, Deed.DAY_POINTS, 100));
  // The points were added directly on the server, so a request follows before the dot is awaited.
  GlobalRef.s_StreetTask.send2svr('28.11', { mainid: 11 });
  await until(() => hasDot(11, LANTERN_PASS));
  GlobalRef.jr_Mjzl.TurnOn();
  await tap('btnAll');
  await seeGains();
  await until(() => !hasDot(11, LANTERN_PASS));

  ann.world.switches.ahead += WEEK;
  await until(() => activities.isRunning(SPRING_PASS) && !GlobalRef.s_HD_Fest.isOpen);
  ann.world.run(() => did(ann, Deed.DAY_POINTS, 50));
  await comeBack();
  // 100 points from the first festival and 50 from the second: the change of festival must not
  // reset them.
  expect(passes.points(Pass.FESTIVAL)).toBe(150);
  // What was claimed with btnAll a week ago is not ready again; only the reward reached since then
  // is.
  expect(passes.ready(Pass.FESTIVAL).map(({ order }) => order)).toEqual([3]);
  await until(() => hasDot(66, SPRING_PASS));
});

test('only festivals with pictures for a season change with it, and so does what they exchange', async () => {
  await play({ day: 8 });
  expect(CmnTable.GetItemLB(TREAT)?.name).toBe('七夕巧果');
  const { s_HD_Fest: hub } = GlobalRef;
  const own = CmnTable.GetLBList('hdmain_cp_utf8').find(({ mainID }) => mainID === LANTERN_PASS)!;
  const { name, desc } = own;
  // The picture is that of the pass, with the ending "_pass". This feast sets no stages, so the
  // ending is joined to the default "lanterns".
  expect(hub.faceOf(own)).toMatchObject({ name: '七夕', picRes: 'lanterns_pass.jpg' });
  // This name doesn't match SEASONAL, so faceOf has to leave name, text and picture as they are.
  const other = { ...own, picRes: 'anniversary.jpg' };
  expect(hub.faceOf(other)).toEqual({ name, desc, picRes: 'anniversary.jpg' });
});

test('after two of three claims the free gift is below the packs, from the next look on', async () => {
  await play({ level: 60, day: 15 });
  GlobalRef.s_HD_XinChunShop.TurnOn();
  await until(() => find('btnFree') && activities.detail(SPRING_SHOP).begintime);
  const isFirst = () => textsOn(find('listRwds')!).slice(0, 8).includes('免费');
  for (const times of [1, 2]) {
    expect(isFirst()).toBe(true);
    await tap('btnFree');
    await seeGains();
    await until(() => activities.rewards(SPRING_SHOP)[0]!.time === times);
  }
  // Two claims are enough to move the gift, though a third is still left.
  expect(activities.rewards(SPRING_SHOP)[0]!.hasGet).toBe(false);
  expect(isFirst(), 'it stays where the finger is').toBe(true);
  GlobalRef.s_HD_XinChunShop.TurnOff();
  GlobalRef.s_HD_XinChunShop.TurnOn();
  await until(() => find('btnFree') && !isFirst());
});
