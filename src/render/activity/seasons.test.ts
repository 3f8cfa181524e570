import { expect, test } from 'vitest';
import { activities } from '#logic/entity/activities';
import { DAY } from '#utils/seconds';
import { countOf } from '../../../server/goods';
import { play } from '../../../tests/play';
import { find, said, tap, until } from '../../../tests/player';
import { spending } from '../../../tests/spending';
import { LayGotEasy } from '../item/LayGotEasy';
import { ManagerHefuSignIn } from './ManagerHefuSignIn';
import { MgrZhenHuoActRwd } from './MgrZhenHuoActRwd';

const PEARL = 206401;
const LOGIN = 302;
const EXCHANGE = 622;

const isLit = (name: string) => !!find(name)?.visible;
const hasDot = (group: number, id: number) =>
  activities.of(group).some(({ subid, hasdot }) => subid === id && hasdot);

test('days are free or for money, and what costs money is only shown once with a dot', async () => {
  const ann = await play({ level: 60, day: 8 });
  ManagerHefuSignIn.getMe().TurnOn();
  await until(() => isLit('imgTip0') && isLit('imgTip1'));
  await tap('take');
  await until(() => find('gongxihuode'));
  LayGotEasy.getMe().TurnOff();
  await until(() => activities.rewards(LOGIN).at(-1)!.hasGet && !isLit('imgTip0'));
  // The other tab still has something to show.
  await until(() => hasDot(3, LOGIN));

  await tap('超值加赠');
  await until(() => !hasDot(3, LOGIN) && !isLit('imgTip1'));
  await tap('take');
  await tap('btnConfirm');
  await until(() => activities.rewards(LOGIN).filter(({ hasGet }) => hasGet).length === 2);
  await until(() => !find('take'));

  ann.world.switches.ahead += DAY;
  await until(() => hasDot(3, LOGIN) && !ManagerHefuSignIn.getMe().isOpen);
  ManagerHefuSignIn.getMe().TurnOn();
  await until(() => isLit('imgTip0') && !isLit('imgTip1'));
});

test('pearls are exchanged as often as it says, and are gone when the next city opens', async () => {
  const ann = await play({ level: 60, day: 1, goods: `${PEARL}_400` });
  await until(() => hasDot(4, EXCHANGE));
  const shop = MgrZhenHuoActRwd.getMe();
  shop.TurnOn();
  await until(() => find('listItem') && activities.detail(EXCHANGE).begintime);
  const spent = spending(ann);
  await tap('listItem/水晶皇冠');
  await tap('btnBuy');
  await until(() => activities.rewards(EXCHANGE).at(-1)!.hasGet);
  expect(spent()).toBe(`${PEARL}_250`);
  await tap('listItem/水晶皇冠');
  await until(() => said().includes('换完了'));

  ann.world.switches.ahead += 20 * DAY;
  await until(() => !shop.isOpen);
  expect(countOf(ann, PEARL)).toBe(150);
  ann.world.switches.ahead += DAY;
  await until(() => activities.isRunning(EXCHANGE) && !countOf(ann, PEARL));
});
