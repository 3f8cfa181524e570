/*
 * Plays through the hall as a player would, by tapping named elements and waiting for their
 * effect, and checks the filters directly. The page tests each start their own game and open the
 * hall through GlobalRef. Most wait for a row's watch button first, because rows appear only after
 * the server's answer.
 */
import { expect, test } from 'vitest';
import { VedioOperKind } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbFightBriefing } from '#netData';
import { onRequest } from '../../../tests/intercept';
import { play } from '../../../tests/play';
import { find, said, tap, until, wait } from '../../../tests/player';
import { MgrFightStatic } from '../battle/MgrFightStatic';
import { LogWindow } from '../windows/LogWindow';
import { isAmong } from './conditions';

test('a fight can be liked, collected and replayed, which returns to the hall', async () => {
  await play({ level: 60 });
  const { s_Video: hall, s_FriendlyField: field } = GlobalRef;
  hall.TurnOn();
  await until(() => find('listVideo/btnLook:1'));
  // Reads the row anew on each call, because an answer replaces the fight's object in the list.
  const first = () => hall.uiView!.listVideo.array[0] as pbFightBriefing;
  const { fightindex: id, thumbupcount: likes } = first();
  await tap('listVideo/btnLike:1');
  await until(() => hall.hasLike(id));
  expect(first().thumbupcount).toBe(likes + 1);
  // The second like is refused, and the message shows that the error reaches the player.
  await tap('listVideo/btnLike:1');
  await until(() => said().includes('已经赞过了'));
  await tap('listVideo/btnCollect:1');
  await until(() => hall.hasCollect(id));

  await tap('listVideo/btnData:1');
  await until(() => MgrFightStatic.getMe().isOpen);
  MgrFightStatic.getMe().TurnOff();
  await tap('listVideo/btnLook:1');
  await until(() => field.combating && field.isOpen, 500);
  // The fight has replaced the hall, and the field remembers the source by which it finds the way
  // back.
  expect([hall.isOpen, field.isVideo]).toEqual([false, VedioOperKind.VO_Video]);
  field.CheckPlayEnd();
  await until(() => hall.isOpen);
  expect(field.isOpen).toBe(false);
});

test('an empty list leads to the famous fights', async () => {
  await play({ level: 60 });
  GlobalRef.s_Video.TurnOn();
  await until(() => find('listVideo/btnLook:1'));
  // The first is an ordinary tab, the second the collection, which has no selected tab. The button
  // has to work from both.
  for (const emptyList of ['天梯', '我的收藏']) {
    await tap(emptyList);
    await until(() => find('btnHot') && !find('listVideo/btnLook'));
    await tap('btnHot');
    await until(() => find('listVideo/btnLook:1'));
  }
});

test('every tab leads out of the collection, also the last one', async () => {
  await play({ level: 60 });
  GlobalRef.s_Video.TurnOn();
  await until(() => find('listVideo/btnLook:1'));
  // The first way out taps the tab that was selected before the collection, the second taps the
  // collection's own button again.
  for (const wayOut of ['热门', '我的收藏']) {
    await tap('我的收藏');
    await until(() => find('btnHot'));
    await tap(wayOut);
    await until(() => find('listVideo/btnLook:1'));
  }
});

test("a loading list doesn't say that it is empty", async () => {
  await play({ level: 60 });
  // Requests get no answer from here on, so the list stays in its loading state.
  onRequest(() => {});
  GlobalRef.s_Video.TurnOn();
  await until(() => find('tabVideo'));
  wait(1000);
  expect(find('labNothing')).toBeFalsy();

  // Finds the same label in a window that really is empty. This proves that the lookup above could
  // have found it.
  class Calm extends LogWindow {
    protected shown() {
      return { title: '战报', nothing: '一切安好', lines: [] };
    }
  }
  Calm.getMe().open(undefined);
  await until(() => find('labNothing'));
});

// Type 2 filters by rank: "50" means ranks 1 to 50 and includes 7, while "5" doesn't. Type 18
// filters by level: "20" means 20 and above and includes 40. The right side is left out, so a
// missing player must not match or fail.
test.each([
  [2, { racerank: 7 }, { '0': true, '1_10': true, '8_9': false, '50': true, '5': false }],
  [18, { level: 40 }, { '20': true, '60': false, '30_50': true }],
])('conditions of fights of type %i', (resulttype, leftPlayer, expected) => {
  const fight = { resulttype, leftPlayer } as pbFightBriefing;
  const found = Object.keys(expected).map((one) => [one, isAmong(fight, one)]);
  expect(Object.fromEntries(found)).toEqual(expected);
});
