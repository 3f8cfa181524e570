import { expect, test } from 'vitest';
import { loadTable } from '../../../tests/loadTable';
import type { Activity } from './activities';
import { shopOf } from './packs';

const INGOTS = 2;

loadTable('rmbgifts_cp', '充值编号,可购买次数', '9001,1', '9002,1', '9003,1');
loadTable('recharge_cp', '编号|id,名称', '9001,6元', '9002,30元', '9003,68元');
loadTable(
  'huodongzi_cp',
  'id,mainID,subID,type,param1,param2,rwd0,desc,bgRes,limitCnt',
  // Eggs: something for ingots, and the packs behind it.
  `11,1,1,0,${INGOTS},60,430041:1,,,20`,
  '12,1,2,0,0,0,0,9001|9002,,1',
  // Flips: what is free has no list; later on the shop has other packs.
  '21,2,1,0,0,0,480001:5,,,1',
  '22,2,2,0,0,0,,9001,9003,1',
  // The treasure ring: the packs are of type 0, whatever else their row has.
  `31,3,1,1,0,30,480001:5,五折,,3`,
  '32,3,2,0,0,0,480001:1,9002,,1',
  // Races: "0" is no list, and several rows have packs.
  '41,4,1,0,0,0,480001:5,0,,1',
  '42,4,2,0,0,0,,9001,,1',
  '43,4,3,0,0,0,0,9003,,1',
);

test.each([
  ['eggs', 1, 1, [`${INGOTS}_60`, '6元', '30元']],
  ['flips', 2, 1, ['free', '6元']],
  ['flips, later', 2, 30, ['free', '68元']],
  ['treasure ring', 3, 1, [`${INGOTS}_30`, '30元']],
  ['races', 4, 1, ['free', '6元', '68元']],
])('a shop sells what its rows list, at their prices: %s', (_, mainID, day, prices) => {
  const activity = { mainID, subType: 500, openDay: 0, stayTime: 7 } as Activity;
  const shown = shopOf(activity, day).map((pack) => {
    if (!('free' in pack)) return pack.price;
    return pack.cost ? `${pack.cost.id}_${pack.cost.count}` : 'free';
  });
  expect(shown).toEqual(prices);
});
