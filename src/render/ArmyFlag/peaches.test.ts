/*
 * Plays through the orchard as a user would, by tapping in the client, and compares the result
 * with the server's record of the player. Requests that the page itself wouldn't send go out
 * directly, to see that the server refuses them. It is one long run: each step starts from the
 * state that the previous one left.
 */
import { expect, test } from 'vitest';
import { DEFENCE } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { lineUps } from '#logic/entity/LineUps';
import { peaches } from '../../../server/features/peaches';
import { countOf } from '../../../server/goods';
import { seeGains } from '../../../tests/gains';
import { comeBack, play } from '../../../tests/play';
import { find, placeOf, said, tap, tapAt, until, wait } from '../../../tests/player';

const [PEACH, RUNE] = [206189, 480012];

test('three peaches a day are won one after the other, and a whole tree brings its gift once', async () => {
  const ann = await play({ level: 250, day: 8, heroes: '100110,100210,100310,100410' });
  const { s_Baozi: orchard, s_BaoziField: field } = GlobalRef;
  const before = countOf(ann, PEACH);
  orchard.TurnOn();
  // The server rejects unripe peaches.
  orchard.send2svr('7.24', { treeindex: 1, peachindex: 3 });
  await until(() => said().includes('先摘前一颗'));
  orchard.send2svr('7.24', { treeindex: 2, peachindex: 1 });
  await until(() => said().includes('先摘完前一棵树'));

  // The first fight starts from the line-up editor, the others directly from the preparation
  // window, so both ways are covered.
  for (const picked of [1, 2, 3]) {
    await tap('pantao/btnChlg');
    if (picked === 1) {
      await tap('fightWindow/btnFormat');
      // Not repeated on a flaky network: the editor would open again without the fight.
      tapAt(await placeOf('yingxiongbuzhen/btnSave'));
    } else await tap('fightWindow/btnChlg');
    await until(() => field.combating, 500);
    field.CheckPlayEnd();
    await tap('jiesuan3/btnDone');
    await until(() => orchard.isOpen && peaches(ann).picked === picked);
  }
  // A fight from the editor doesn't apply an unchanged line-up to all others.
  expect(lineUps.idsIn(DEFENCE)).toEqual([]);
  // Three victories bring two of this item each, 3 × 2 = 6.
  expect(countOf(ann, PEACH)).toBe(before + 6);
  expect(orchard.uiView!.btnChlg.disabled).toBe(true);
  orchard.send2svr('7.24', { treeindex: 1, peachindex: 4 });
  await until(() => said().includes('今天摘够了'));

  // Only three of the tree's five peaches are picked, so its gift is refused.
  orchard.send2svr('7.27', { index: 1 });
  await until(() => said().includes('摘完整棵树再来领'));
  // Sets the server's record to the start of tree 2, as if tree 1 were finished, which saves two
  // more days of picking. The label changes once the client has received it.
  ann.world.run(() => Object.assign(peaches(ann), { tree: 2, picked: 0 }));
  await until(() => orchard.uiView!.labStageName.text.includes('2'));
  const runes = countOf(ann, RUNE);
  await tap('btnRwd');
  await until(() => find('giftWindow'));
  wait(1500);
  await tap('take:1');
  await until(() => peaches(ann).gifts === 1);
  await seeGains();
  // Claiming again must fail, and the count below confirms that only one rune arrived.
  orchard.send2svr('7.27', { index: 1 });
  await until(() => said().includes('这份已经领过了'));
  expect(countOf(ann, RUNE)).toBe(runes + 1);
  orchard.TurnOff();

  // The orchard once ended here.
  ann.world.run(() => Object.assign(peaches(ann), { tree: 100, picked: 5 }));
  // Coming back moves a player with tree 100 fully picked on to the start of tree 101.
  await comeBack();
  expect(peaches(ann)).toMatchObject({ tree: 101, picked: 0 });
});
