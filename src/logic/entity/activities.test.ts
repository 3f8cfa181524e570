/*
 * Checks how claim counts and bits in one detail message become the states of an activity's
 * rewards.
 */
import { expect, test } from 'vitest';
import type { stQueryDetailOAInfo_RET } from '#netData';
import { loadTable } from '../../../tests/loadTable';
import { activities } from './activities';

test('a reward that can be claimed several times is used up by the number of claims, any other by its bit', () => {
  loadTable(
    'huodongzi_cp',
    'id,mainID,subID,limitCnt',
    '1,7,1,1',
    '2,7,2,10',
    '3,7,3,2',
    '4,7,4,1',
  );
  const infos = [0, 1, 2, 0].map((nAwardedTime, at) => ({ subid: at + 1, nAwardedTime, value: 5 }));
  // Bit `subID - 1` is the reward's, so 1 to 3 are marked as claimed and 4 isn't.
  const detail = { subid: 7, infos, awardedBit: 0b0111, canAwardBit: 0b1111 };
  activities.takes()['28.22']!.call(activities, detail as unknown as stQueryDetailOAInfo_RET);
  // The first takes its `time` from the bit; the second, claimed 1 of 10 times, stays claimable
  // despite its bit.
  expect(activities.rewards(7)).toMatchObject([
    { time: 1, hasGet: true, canGet: false },
    { time: 1, hasGet: false, canGet: true },
    { time: 2, hasGet: true, canGet: false },
    { time: 0, hasGet: false, canGet: true },
  ]);
});
