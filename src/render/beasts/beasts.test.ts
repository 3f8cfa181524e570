/*
 * Plays the beast windows from the player's side: each of the first two tests prepares a player's
 * data on the server, reconnects with comeBack so that the client loads it, then taps buttons and
 * waits until the client's state has followed. Costs and rewards are compared with the server's
 * own goods. The last test checks the choice of the shown place without any window.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { companion, unlockBeasts } from '../../../server/features/companion';
import { countOf } from '../../../server/goods';
import { heroes } from '../../../server/player/heroes';
import { powerOf } from '../../../server/player/lineUps';
import { answered, comeBack, play } from '../../../tests/play';
import { find, placeOf, read, tap, tapAt, until } from '../../../tests/player';
import { spending } from '../../../tests/spending';
import { GameAction } from '../managers/GameAction';
import { placeFor } from './MgrBeastFight';

const FRUIT = 480001;
const PILL = 480002;

test('beasts are raised and bound to a hero, whose shown power matches his fights, and can be reset', async () => {
  // Goods are written as id_count and joined by a bar: 40 fruits and 2 of the item for the grade.
  const ann = await play({ level: 60, day: 5, goods: '480001_40|480004_2' });
  unlockBeasts(ann);
  // One level below the end of the grade, so that a single tap reaches level 10 and brings up the
  // grade button.
  companion(ann).level = 9;
  await comeBack();
  const { s_Beast: page, s_GirlFriend: frame } = GlobalRef;
  // Looks the card up on each call, so that later checks read the current card and not an old one.
  const hero = () => CardUtils.getCard(heroes(ann).all[0]!.cardonlyid)!;
  frame.OpenTab();

  const spent = spending(ann);
  // At the end of a grade, only the next grade is on offer.
  await tap('btnLevUp');
  await until(() => page.Beauty.level === 10);
  await until(() => find('btnQuaUp')?.visible);
  await tap('btnQuaUp');
  await tap('beastGrade/btnUp');
  await until(() => page.Beauty.grade === 2 && find('btnLevUp')?.visible);
  expect(spent()).toBe('480001_16|480004_1');

  await tap('毕方');
  // The place is noted before the next window covers this button, because it is tapped again by
  // position later.
  const opener = await placeOf('shenshou/btnContact');
  await tap('shenshou/btnContact');
  const before = hero().Cp;
  const at = await placeOf('meiren/btnContact');
  // Taps a position and not a name: after binding, the button has moved away, and the later taps
  // must land where it used to be.
  tapAt(at);
  await until(() => hero().selgm === 2);
  expect(hero().Cp).toBeGreaterThan(before);
  expect(hero().Cp).toBe(powerOf(ann, heroes(ann).all[0]!));
  await until(async () => (await read('meiren/btnContact')) === '解除');
  // Repeated taps don't undo it, also where the window was opened.
  for (const place of [at, opener]) {
    tapAt(place);
    // Waits for a possible answer, so that an unwanted unbinding would have shown by the time of
    // the check.
    await answered();
  }
  expect(hero().selgm).toBe(2);
  await tap('meiren/btnClose');

  const owned = countOf(ann, FRUIT);
  await tap('btnReborn');
  await tap('btnOper');
  await until(() => page.Beauty.level === 1 && page.Beauty.grade === 1);
  expect(countOf(ann, FRUIT)).toBeGreaterThan(owned);
  // The reset returns level and grade to 1 but leaves the binding in place.
  expect(hero().selgm).toBe(2);
});

test('the beasts bring things home from their island, where each fight opens the way on', async () => {
  const bob = await play({ level: 60, day: 5, goods: '1_100000' });
  unlockBeasts(bob);
  await comeBack();
  const island = GlobalRef.s_BeastFight;
  GameAction.doAction(217);
  await tap('btnPower');
  // The claim must be finished before pills and spending are recorded, so that they cover the
  // fight alone.
  await until(() => island.HasGet);
  const pills = countOf(bob, PILL);
  const spent = spending(bob);
  await tap('btnOne');
  await until(() => island.FightCount === 1 && countOf(bob, PILL) === pills + 1);
  // The rewards may include copper.
  expect(spent()).toContain('58_10');
});

test.each([
  ['the last open place', 7, [0, 5, 10], 1],
  ['the last one of all', 12, [0, 5, 10], 2],
  ['the first one', 0, [0, 5, 10], 0],
  ['one that is shut for good', 12, [0, 5, -1], 2],
])('the island shows %s', (_which, fights, needs, shown) => {
  // The second case has every place open; in the last one, -1 marks the closed place, which is
  // still chosen.
  expect(placeFor(fights, needs)).toBe(shown);
});
