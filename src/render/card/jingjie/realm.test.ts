/*
 * Plays the realm from the hero's window to the renamed page, with real taps and a player on the
 * test server. Actions that change data are followed by a wait for the new state, because the
 * answer arrives later than the tap. The steps build on each other: the level comes first, then a
 * talent, then the use of the page.
 */
import { expect, test } from 'vitest';
import { classOf } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { heroes } from '../../../../server/player/heroes';
import { play } from '../../../../tests/play';
import { find, read, tap, until } from '../../../../tests/player';

test('a player levels up the realm and learns a talent, and the leader uses the page', async () => {
  const ann = await play({ level: 60, goods: '480002_500' });
  // A function, so that each call reads the present card instead of one from before the server's
  // answer.
  const leader = () => CardUtils.getCard(heroes(ann).all[0]!.cardonlyid)!;
  classOf('MgrHeroLay').getMe().ShowCardLay(leader());
  await tap('btnRealm');
  await tap('addBtn');
  await tap('jingjieLevel/btnUp');
  await until(() => GlobalRef.m_jingJie.level === 2);
  await tap('jingjieLevel/btnClose');

  await tap('listTianFuAll/icon:2');
  await tap('jingjieTfUp/btnUp');
  await until(() => GlobalRef.m_jingJie.getCostPoint() === 1);
  // Read while the talent's window is still open, which shows that it redraws after the answer.
  expect(await read('lvText')).toBe('(1/5)');
  await tap('jingjieTfUp/btnClose');

  // Taken after the talent was learned, so that the later gain comes from using the page.
  const before = leader().Cp;
  await tap('useBtn');
  // Both must hold: the page is assigned, and its attributes count towards the hero's strength.
  await until(() => leader().jingJiePlanId === 1 && leader().Cp > before);

  await tap('editPlanName');
  await until(() => find('textName'));
  (find('textName') as any).text = '方案2abc';
  await tap('btnDone');
  await until(() => GlobalRef.m_jingJie.planName === '方案2abc');
});
