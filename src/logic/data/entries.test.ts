/*
 * Checks that partial news from the server is merged into what is already known, and when old
 * entries are dropped. The first test drives `Entries` directly through updates, logins and a full
 * replacement. The second sends messages to a running game and reads the texts of three pages,
 * which come out right only if each message leaves the other entries alone.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { play } from '../../../tests/play';
import { find, textsOn, until } from '../../../tests/player';
import { Entries } from './Entries';

const [ANN, BEN] = [1, 2];

test('entries stay until new ones replace them, their event begins anew, or the player logs in', () => {
  const funds = new Entries<{ type: number; step: number; taken: number }>('type', 'step');
  const all = () => funds.all.map(({ type, step, taken }) => [type, step, taken].join());
  funds.update([
    { type: 1, step: 1, taken: 0 },
    { type: 1, step: 2, taken: 0 },
  ]);
  // Type and step together form the key: this overwrites 1,2 and leaves 1,1 as it was.
  funds.update([{ type: 1, step: 2, taken: 5 }]);
  expect(all()).toEqual(['1,1,0', '1,2,5']);
  expect(funds.get(1, 2)?.taken).toBe(5);

  // Called with 7 after updates without a second argument, so the entries of type 1 go although
  // the list doesn't mention them.
  funds.update([{ type: 2, step: 1, taken: 0 }], 7);
  expect(all()).toEqual(['2,1,0']);

  // After a lost connection the old ones are shown until the new ones arrive.
  Entries.beginLogin(ANN);
  funds.update([{ type: 2, step: 2, taken: 0 }]);
  // A second login of the same player before any news still keeps the entries on show.
  Entries.beginLogin(ANN);
  expect(all()).toEqual(['2,2,0']);
  funds.update([{ type: 3, step: 1, taken: 0 }]);
  // Only the first update after a login clears the old entries; this second one adds to it.
  funds.update([{ type: 3, step: 2, taken: 0 }]);
  expect(all()).toEqual(['3,1,0', '3,2,0']);

  // The whole list says what no longer exists.
  funds.replace([{ type: 3, step: 2, taken: 0 }]);
  expect(all()).toEqual(['3,2,0']);

  // A different player must not see the previous one's entries, so they go at once, without
  // waiting for an update.
  Entries.beginLogin(BEN);
  expect(all()).toEqual([]);
});

test('news of one boss or touch leave the others as they are', async () => {
  const ann = await play({ level: 100, day: 30 });
  const { s_PBoss: own, s_GoldMgr: touches, s_MonthFound: funds } = GlobalRef;
  const tell: typeof ann.send = (...message) => ann.world.run(() => ann.send(...message));
  // Waits until the text appears, since a page may be filled some time after its message.
  const reads = (scene: string, text: string) => {
    return until(() => textsOn(find(scene)!).join().includes(text));
  };

  // Both beaten, so the page opens with the third.
  tell('28.48', { log: [{ bosstype: 1, bossindex: 1, isdone: 1 }] });
  // Names only the second boss. If it replaced the first message, boss 1 would count as unbeaten
  // and the page would open with it.
  tell('28.48', { log: [{ bosstype: 1, bossindex: 2, isdone: 1 }] });
  own.TurnOn();
  await until(() => own.isOpen);
  await reads('gerenboss', '假山君,20级');

  tell('28.42', { data: [{ type: 1, times: 1 }] });
  // The text below shows that everything is used up, which needs both messages to be remembered.
  tell('28.42', { data: [{ type: 2, times: 1 }] });
  touches.TurnOn();
  await until(() => touches.isOpen);
  await reads('fulidianshichengjin', '今天点完了');

  // What was bought in the first round doesn't close the second.
  tell('28.90', { infos: [{ type: 3, ver: 1 }], infosver: [{ type: 3, ver: 1 }] });
  funds.openByType(0);
  await until(() => funds.isOpen);
  await reads('jijin1', '已购买');
  // The purchase belongs to version 1, so with version 2 the price is shown again.
  tell('28.90', { infosver: [{ type: 3, ver: 2 }] });
  await reads('jijin1', '30元');
});
