import { expect, test } from 'vitest';
import { viewClass } from '#engine';
import { addClasses, classOf as classNamed, ifThere, makeManager, standIns } from './classes';

const classOf = classNamed as (name: string) => any;

class Bag {
  title = '';
  created() {
    this.title = 'bag';
  }
}
class Task {}
/**
 * Exported as `Task` below: the export's key has to match the file name, the class's own name
 * doesn't count.
 */
class OtherTask {}

addClasses({
  './render/bag/Bag.ts': { Bag },
  './render/one/Task.ts': { Task },
  './render/two/Task.ts': { Task: OtherTask },
});

test('a class is found by its full name, and by its short one when no other has it', () => {
  expect(classOf('Bag')).toBe(Bag);
  expect(classOf('render.bag.Bag')).toBe(Bag);
  expect(classOf('render.two.Task')).toBe(OtherTask);
  expect(ifThere(classOf('Task'))).toBeUndefined();
  expect(classOf('render.gen.clanFight.clanFightMainUI')).toBe(
    viewClass('clanFight/clanFightMain'),
  );
  expect(makeManager('Bag')).toMatchObject({ title: 'bag' });
});

test('what is not there yet takes every call and answers with the least', () => {
  const calls: string[] = [];
  standIns.on('call', null, (name, member) => calls.push(`${name}.${member}`));
  const shop = makeManager('MgrShop') as any;
  expect(shop.TurnOn('goods')).toBeUndefined();
  expect(shop.isOpen).toBe(false);
  expect(shop.count > 0).toBe(false);
  expect([...shop.goods]).toEqual([]);
  expect(new (classOf('TipBox'))().show()).toBeUndefined();
  expect(classOf('Library').getMe().TurnOn()).toBeUndefined();
  expect(ifThere(shop)).toBeUndefined();
  // Only calls of members are emitted; reading properties, `new` and `getMe()` leave no entry.
  expect(calls).toEqual(['MgrShop.TurnOn', 'TipBox.show', 'Library.TurnOn']);
});
