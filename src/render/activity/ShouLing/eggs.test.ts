/*
 * Plays two visits to the event as a player would, tapping buttons and waiting for windows. The
 * first smashes eggs and follows the hammers down from 13; the second uses three invitations for
 * one fight and lets the event end before the rewards arrive. Both compare the goods the player
 * owns with what the windows show, and use `until` to go on only once the expected state is there,
 * since answers come later.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import { DAY } from '#utils/seconds';
import { countOf } from '../../../../server/goods';
import { play } from '../../../../tests/play';
import { find, placeOf, read, tap, tapAt, until } from '../../../../tests/player';
import { playStrong } from '../../../../tests/strong';
import { LayGotEasy } from '../../item/LayGotEasy';
import { LayChooseGift } from './LayChooseGift';

const HAMMER = 430041;
/** The reward for little damage. */
const PEARLS = 480001;
const INVITATION = 430042;
const smash = { x: 166, y: 1150 };

test('the player selects a grand prize, a double tap smashes one egg, and leaving early shows the prizes immediately', async () => {
  const ann = await play({ level: 40, day: 16, goods: `${HAMMER}_13` });
  const { s_bossmain: hub, s_smashegg: page } = GlobalRef;
  const [picker, prizes] = [LayChooseGift.getMe(), LayGotEasy.getMe()];
  hub.TurnOn();
  await tap('砸彩蛋');
  await tap('btnFRJL');
  await tap('thing:2');
  const { ID } = picker;
  await tap('thing:2');
  // The second tap on the same thing takes the selection back, so the ID was read before it, and
  // the third tap selects again.
  expect([ID > 0, picker.ID]).toEqual([true, 0]);
  await tap('thing:2');
  await tap('btnGet');
  await until(() => page.ItemID === ID && !picker.isOpen);

  tapAt(await placeOf('btnGet1'));
  tapAt(smash);
  await until(() => countOf(ann, HAMMER) === 12);
  // Comes after the hammer was paid; the count must still be 12 once the prizes show.
  tapAt(smash);
  expect(await read('labdesc')).toBe('100');
  await until(() => prizes.isOpen);
  expect(await read('labdesc')).not.toBe('');
  expect(countOf(ann, HAMMER)).toBe(12);
  prizes.TurnOff();

  await tap('btnGet10');
  await until(() => countOf(ann, HAMMER) === 2);
  // Closes the window between payment and prizes; the prizes must open all the same.
  hub.TurnOff();
  await until(() => prizes.isOpen);
  prizes.TurnOff();

  hub.TurnOn();
  await tap('砸彩蛋');
  await tap('btnGet1');
  await until(() => prizes.isOpen);
  prizes.TurnOff();
  await tap('彩蛋榜');
  // 1 + 10 + 1 smashed eggs make 12.
  await until(async () => (await read('rowOwn')).includes('12个'));

  await tap('砸彩蛋');
  await tap('btnchange');
  ann.world.switches.shut = ['33'];
  ann.world.tick();
  await until(() => !hub.isOpen && !picker.isOpen);
  ann.world.switches.shut = [];
  ann.world.tick();
});

test('several invitations can be used for one fight, whose rewards arrive even if the event has ended', async () => {
  const ann = await playStrong({ day: 21, goods: `${INVITATION}_3` });
  const { s_bossmain: hub, s_bossfight: page, s_BossField1: field } = GlobalRef;
  const before = countOf(ann, PEARLS);
  hub.TurnOn();
  await tap('checkCrazy');
  await tap('btnCha');
  await until(() => field.combating, 500);
  expect(countOf(ann, INVITATION)).toBe(0);
  expect(page.Damage).toEqual(GetLB('shoulingtiaozhan_cp').getDetail(1)!.damage);
  // During the fight the window leads back to it.
  GlobalRef.s_FunEntry.Change2Home();
  hub.TurnOn();
  await until(() => field.isOpen && !hub.isOpen);

  // Moves the clock while the fight is still running, so that it is settled after the event.
  ann.world.switches.ahead += DAY;
  ann.world.tick();
  field.CheckPlayEnd();
  await tap('jiesuan3/btnDone');
  // One for each of the three invitations used.
  await until(() => countOf(ann, PEARLS) === before + 3);
  expect(hub.isOpen).toBe(false);
  expect(find('btnCha')).toBeUndefined();
});
