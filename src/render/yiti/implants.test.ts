/*
 * Plays through the implants with client and server together: a player receives four heroes, saves
 * an automatic line-up, claims the rewards and then tries to claim them again. Client state is
 * read through `GlobalRef` and compared with the server's own power calculation. The steps build
 * on each other, since the line-up is what makes the rewards claimable.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { role } from '../../../server/core/accounts';
import { addHero, heroes } from '../../../server/player/heroes';
import { powerOf } from '../../../server/player/lineUps';
import { play } from '../../../tests/play';
import { find, tap, until, wait } from '../../../tests/player';
import { LayYiTiAttr } from './LayYiTiAttr';

const STONE = 480002;

test('a strong team reaches milestones, which strengthen everybody and are paid for once', async () => {
  const ann = await play({ level: 100 });
  ann.world.run(() => {
    for (const strong of [100510, 100410, 100310, 100210]) addHero(ann, strong);
  });
  const { s_YiTi: implants, s_FormationMgr: lineUp } = GlobalRef;
  const wearer = heroes(ann).all.find(({ cardid }) => cardid === 102502)!;
  // Rounded because it is compared for equality with the server's figure.
  const power = () => Math.round(CardUtils.getCard(wearer.cardonlyid)!.Cp);
  const before = power();
  // Rules out a reward from the starting team, so the later one must come from the new line-up.
  expect(implants.hastip(4)).toBe(false);

  lineUp.TurnOn();
  await tap('btnAuto');
  await tap('btnSave');
  await until(() => implants.hastip(4));
  expect(power(), 'also who is not in the team').toBeGreaterThan(before);
  expect(power(), 'the power on the screen is what fights').toBe(powerOf(ann, wearer));
  lineUp.TurnOff();

  implants.TurnOn();
  // The page opens on the first open kind, so the tab of type 4 has to be picked.
  await tap('星级');
  expect(implants.uiView!.labName.text).toBe('星级义体 Lv.3');
  await tap('btnAttr');
  const bag = GlobalData.data.GetBag;
  const had = bag.GetItemCnt(STONE);
  await tap('btnDone');
  await until(() => bag.GetItemCnt(STONE) === had + 35);
  const window = LayYiTiAttr.getMe();
  expect(window.uiView!.btnDone.disabled).toBe(true);
  // Repeats the claim directly, because the disabled button no longer sends it; the server itself
  // has to refuse.
  implants.send2svr('2.7', { thequerytype: 28, parm1: 4, repparm1: [13, 14, 15] });
  await until(() => find('这里的奖励已经领过了'));
  expect(bag.GetItemCnt(STONE)).toBe(had + 35);
  window.TurnOff();
  wait(500);

  // A weaker team keeps the bonus; only losing the required level disables it.
  expect(implants.hastip(4)).toBe(false);
  role(ann).level = 50;
  expect(powerOf(ann, wearer)).toBeLessThan(power());
});
