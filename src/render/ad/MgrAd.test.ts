/*
 * Feeds countdown ticks and notices straight into the manager and collects the requests it sends,
 * so no video or login is needed.
 */
import { expect, test } from 'vitest';
import type { AnyNotice } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import '../../../tests/windows';
import { MgrAd } from './MgrAd';

test('a video is claimed by its kind, and only at its end', () => {
  const claims: unknown[] = [];
  GlobalRef.connect({ request: (code, body) => claims.push([code, body]) });
  const videos = MgrAd.getMe();
  // 0 and 5 lie outside the claimable range and must send nothing. 1 and 3 are sent as the index
  // of "28.195", while 4 has a request of its own.
  for (const kind of [0, 1, 3, 4, 5]) {
    videos.adtype = kind;
    const before = [...claims];
    videos.checkADLoop(1, '1秒');
    expect(claims).toEqual(before);
    videos.checkADLoop(0, '');
  }
  expect(claims).toEqual([
    ['28.195', { opttype: 1, index: 1 }],
    ['28.195', { opttype: 1, index: 3 }],
    ['7.14', { useggtime: true, opttype: 0, param: 0 }],
  ]);
});

test('the counts are those of the last sync, the limits those of the tables', () => {
  const videos = MgrAd.getMe();
  videos.DoMsg({ name: 'LogonCmd_ShowEnd' } as AnyNotice);
  // The usage is still 0 because no "28.197" has arrived; the limit of 3 is already read.
  expect([videos.huntTime, videos.dayHunt]).toEqual([0, 3]);
  videos.DoMsg({ name: '28.197', body: { nHangUpCount: 2, nDscjCount: 1 } } as AnyNotice);
  expect([videos.huntTime, videos.goldTime]).toEqual([2, 1]);
});
