import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { DAY } from '#utils/seconds';
import { countOf } from '../../../server/goods';
import { play } from '../../../tests/play';
import { find, said, tap, until } from '../../../tests/player';

const isLit = (dot: string) => !!find(dot);

test('signing in brings the gift of each day on which he comes, once without a payment', async () => {
  const ann = await play({ level: 30 });
  const FORGING = 430031;
  GlobalRef.s_FuLi_Sign.openID(0);
  await until(() => find('listRwd') && isLit('imgTipSign'));
  await tap('第2天');
  await until(() => said().includes('还没到这一天'));
  await tap('第1天');
  await until(() => !isLit('imgTipSign'));
  expect(countOf(ann, FORGING)).toBe(6);

  await tap('第1天');
  await until(() => said().includes('已经领取过了'));
  ann.world.switches.ahead += DAY;
  await until(() => !GlobalRef.s_FuLi_Sign.isOpen);
  GlobalRef.s_FuLi_Sign.openTag('sign');
  await until(() => isLit('imgTipSign'));
  await tap('第2天');
  await until(() => !isLit('imgTipSign'));
});

test('activities lie behind the pages of its own, and only one of all is lit', async () => {
  await play({ level: 30 });
  const welfare = GlobalRef.s_FuLi_Sign;
  welfare.openTag('sign');
  await until(() => GlobalRef.s_SignMgr.isOpen);
  welfare.ChangeAct(101);
  await until(() => !GlobalRef.s_SignMgr.isOpen && find('labDesc'));
  expect(welfare.uiView!.tabWelfare.selectedIndex).toBe(-1);
  welfare.openTag('sign');
  await until(() => GlobalRef.s_SignMgr.isOpen);
  expect(welfare.ActList!.selectedIndex).toBe(-1);
});
