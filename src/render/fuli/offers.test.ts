/*
 * Plays the purchase offers through from window to delivery: a player is created in a test world,
 * windows are opened through GlobalRef and their buttons tapped by name. Goods are read with
 * countOf, so a count taken before a step is the baseline for what follows. Days pass by raising
 * world.switches.ahead, and until waits for windows and goods to catch up. The steps within a test
 * build on each other and can't be reordered.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { packs } from '#logic/entity/packs';
import { DAY } from '#utils/seconds';
import { countOf } from '../../../server/goods';
import { letterBox } from '../../../server/player/mail';
import { seeGains } from '../../../tests/gains';
import { buy } from '../../../tests/payment';
import { play } from '../../../tests/play';
import { find, said, tap, until } from '../../../tests/player';

const INGOTS = 2;

test('packs along a road unlock one by one, and a new wave begins after a week', async () => {
  const ann = await play({ level: 30, day: 1 });
  const { world } = ann;
  const { s_LoopGift: road } = GlobalRef;
  const before = countOf(ann, INGOTS);
  // Takes the total since the start of the test, not the gain of the last step: 8, then 28, then
  // 148, then 156. The exact comparison also catches goods that are delivered twice.
  const gained = (ingots: number) => until(() => countOf(ann, INGOTS) === before + ingots);
  road.TurnOn();
  await until(() => road.isOpen && find('box1/btnBuy'));
  await tap('1元');
  // The paid pack is refused until the free one before it is taken, so this tap has to come before
  // the claim below.
  await until(() => said().includes('先领前一份'));
  await tap('btnFree:1');
  await gained(8);
  await buy('1元');
  await gained(8 + 20);

  world.switches.ahead += 7 * DAY;
  await until(() => road.currentRound === 1);
  // The free pack unlocked by the purchase is sent by mail.
  expect(letterBox(ann).all.at(-1)!.szNotice).toContain('步步有礼');
  // A payment is honoured even if its wave has ended, and doesn't affect the new wave.
  world.run(() => world.features.paid(ann, 4722, '10000'));
  // The late payment raises the total from 28 to 148. The free pack of the new wave still gives
  // its 8 afterwards, so the payment hasn't used up anything there.
  await gained(8 + 20 + 120);
  await seeGains();
  road.TurnOn();
  await until(() => road.isOpen && find('box0/btnFree'));
  await tap('btnFree:1');
  await gained(8 + 20 + 120 + 8);

  // It never ends. After a hundred days its packs bring other things, also where they are paid.
  world.switches.ahead += 200 * DAY;
  // Together with the first jump, 207 days have passed. At one wave per week, counted from 0, that
  // is round 29.
  await until(() => road.currentRound > 28 && road.CanOpen());
  const BOOKS = 480011;
  const PARTS = 480035;
  road.TurnOn();
  await until(() => road.isOpen && find('box0/btnFree'));
  await tap('btnFree:1');
  await seeGains();
  const [books, parts] = [countOf(ann, BOOKS), countOf(ann, PARTS)];
  await buy('6元');
  await until(() => countOf(ann, PARTS) > parts);
  expect(countOf(ann, BOOKS)).toBe(books);
});

test('a hero arrives once the threshold is reached, with another reward on the next day', async () => {
  const ann = await play({ level: 30 });
  const { world } = ann;
  const { s_HaoHuaSC: heroes } = GlobalRef;
  const [FIRST, SECOND] = [411004, 411006];
  heroes.TurnOn();
  await until(() => heroes.isOpen && find('btnCharge'));
  await buy('btnCharge');
  await until(() => find('btnGet'));
  await tap('btnGet');
  await until(() => countOf(ann, FIRST) === 1 && find('btnGet')?.mouseEnabled === false);
  world.switches.ahead += DAY;
  // The window has to close first, otherwise the old one could still be found open after TurnOn.
  await until(() => !heroes.isOpen);
  heroes.TurnOn();
  await until(() => heroes.isOpen && find('btnGet')?.mouseEnabled);
  const before = countOf(ann, INGOTS);
  await tap('btnGet');
  await until(() => countOf(ann, INGOTS) > before);
  // Requests for rewards that aren't due are refused.
  GlobalRef.send2svr('13.42', { needyb: 6, logindays: 3 });
  await until(() => said().includes('登录天数不够'));
  GlobalRef.send2svr('13.42', { needyb: 30, logindays: 1 });
  expect(countOf(ann, SECOND)).toBe(0);
});

test("progress triggers an encounter, and the purchase includes the player's choice", async () => {
  const ann = await play({ level: 12, heroes: '100106' });
  const { s_QiYu: chance, s_QiYuLimit: rare } = GlobalRef;
  chance.OpenByOnce(0);
  await until(() => chance.isOpen && find('btnbuy'));
  expect(chance.getFirstUnPayId()).toBe(5018);
  const before = countOf(ann, INGOTS);
  await buy('btnbuy');
  await until(() => countOf(ann, INGOTS) === before + 160 && !chance.getFirstUnPayId());
  chance.TurnOff();

  rare.OpenByOnce(1);
  await until(() => rare.isOpen && find('btnbuy'));
  const POOL = [480011, 480002, 206193];
  const had = POOL.map((thing) => countOf(ann, thing));
  // While a choice is open, this tap leads to the selection instead of the payment. The purchase
  // follows once the dialog is confirmed and gone.
  await tap('btnbuy');
  await until(() => find('btnSure'));
  await tap('listPool0/thing:1');
  await tap('btnSure');
  await until(() => !find('btnSure'));
  await buy('btnbuy');
  // The choice counts from 1 but POOL from 0: a choice of 2 means index 1, which is 480002.
  const chosen = packs.choiceOf(5040)[0] - 1;
  await until(() => countOf(ann, POOL[chosen]!) > had[chosen]!);
  // Nothing is offered after everything is bought or expired.
  ann.world.switches.ahead += 3 * DAY;
  await until(() => !rare.isOpen);
  rare.OpenByOnce(1);
  await until(() => said().includes('今天没有奇遇'));
});

test('help for a new function is available for three days, each pack once', async () => {
  const ann = await play({ level: 30 });
  const { s_LongGift: help } = GlobalRef;
  const [DIVINATION, LAMP_OIL] = [28, 12];
  help.OpenLay(DIVINATION);
  await until(() => help.isOpen && find('btnbuy'));
  const before = countOf(ann, LAMP_OIL);
  await buy('btnbuy');
  // Waits for the list to go as well as for the goods, since the pack may be bought once.
  await until(() => countOf(ann, LAMP_OIL) > before && !find('listGear'));
  ann.world.switches.ahead += 3 * DAY;
  await until(() => !help.isOpen);
});
