import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { activities } from '#logic/entity/activities';
import { DAY } from '#utils/seconds';
import { Deed, did } from '../../../server/deeds';
import { countOf, give } from '../../../server/goods';
import { seeGains } from '../../../tests/gains';
import { play } from '../../../tests/play';
import { find, read, tap, until, wait } from '../../../tests/player';

const MEDALS = 51;
const GIFTS = 5002;
/** Until the rows of a list have come in, in ms: before they hear nothing. */
const ARRIVAL = 1500;

const isLit = (name: string) => !!find(name)?.visible;
/** Events are counted after each request. */
const count = () => GlobalRef.send2svr('28.11', { mainid: 50 });
async function take(name = 'take') {
  await tap(name);
  await seeGains();
}

test('a round that is for money asks for it once, and has no dot before', async () => {
  const ann = await play({ level: 30, day: 1 });
  const page = GlobalRef.s_HundredGift;
  page.TurnOn();
  await until(() => isLit('imgTip0'));
  expect(isLit('btnGet')).toBe(false);
  await take();
  await until(() => !isLit('imgTip0'));

  ann.world.switches.ahead += 21 * DAY;
  await until(() => isLit('btnGet'));
  expect(isLit('imgTip0')).toBe(false);
  await tap('btnGet');
  await tap('btnConfirm');
  await until(() => isLit('imgTip0') && find('已购买'));
  await take();
  await until(() => !isLit('imgTip0'));
});

test('who came from the summons is led back to them, though they lie open below', async () => {
  await play({ level: 30, day: 1 });
  const { s_SummonMgr: summons, s_HundredGift: page } = GlobalRef;
  summons.OpenByIdx(3);
  await until(() => summons.isOpen);
  page.TurnOn();
  await until(() => page.isOpen);
  await tap('伙伴来聚');
  await tap('btnReset');
  await tap('checkSkip');
});

test('who has taken the gifts of three tasks gets another one, and all of it begins anew', async () => {
  const ann = await play({ level: 60, day: 3 });
  const page = GlobalRef.s_Hades;
  page.TurnOn();
  await take();
  expect(isLit('btnGet')).toBe(false);
  // Signing in is done elsewhere.
  await tap('go:2');
  await until(() => GlobalRef.s_FuLi_Sign.isOpen && !page.isOpen);
  GlobalRef.s_FuLi_Sign.TurnOff();

  did(ann, Deed.SIGN_IN, 3);
  for (let day = 1; day < 5; day++) {
    page.TurnOn();
    ann.world.switches.ahead += DAY;
    await until(() => !page.isOpen);
  }
  page.TurnOn();
  await take();
  await take();
  await until(() => isLit('btnGet') && isLit('imgtip'));
  await take('btnGet');
  await until(() => find('btnGet/已领取'));

  ann.world.switches.ahead += 17 * DAY;
  await until(() => page.actIsOpen && !page.isOpen);
  page.TurnOn();
  await until(() => !isLit('btnGet') && find('take'));
});

test('errands of a day bring medals, which are counted until the event is over', async () => {
  const ann = await play({ level: 60, day: 15 });
  const page = GlobalRef.s_KaoShang;
  page.TurnOn();
  await until(() => find('listTask'));
  wait(ARRIVAL);
  did(ann, Deed.HUNT, 3);
  count();
  await take('listTask/take');
  await until(() => countOf(ann, MEDALS) === 10);

  ann.world.run(() => give(ann, [[MEDALS, 30]]));
  count();
  await tap('boxNext/take');
  await until(() => find('listGift'));
  wait(ARRIVAL);
  await take('listGift/take');
  await until(() => activities.rewards(GIFTS).at(-1)!.hasGet);

  // A new day has new errands, but the medals stay; the next event begins without.
  ann.world.switches.ahead += DAY;
  await until(() => !page.isOpen);
  expect(countOf(ann, MEDALS)).toBe(40);
  page.TurnOn();
  ann.world.switches.ahead += 20 * DAY;
  await until(() => !page.isOpen);
  page.TurnOn();
  expect(await read('boxNext')).toContain('0/40');
});
