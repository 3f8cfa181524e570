/*
 * Plays the card game by tapping its windows, then compares what they show with the tickets in the
 * server's goods. Three tests use the game with a window of its own and one the spring festival's.
 * A game starts with a selected prize, after which the backs of the cards, lock0 and so on, appear
 * and can be tapped. Tests that are not about the price question call agreeToAll first, since it
 * would otherwise interrupt the first card.
 */
import { expect, test } from 'vitest';
import type { Node } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { Flip } from '#logic/entity/flips';
import { GRAND, games } from '../../../../server/features/flips';
import { countOf, give } from '../../../../server/goods';
import { loseAnswers } from '../../../../tests/loseAnswers';
import { play } from '../../../../tests/play';
import { placeOf, tap, tapAt, until, wait } from '../../../../tests/player';
import { LayGotEasy } from '../../item/LayGotEasy';
import { CostMessageBox } from '../../msgBox/CostMessageBox';

const TICKET = 430000;
/** Position of the first card. */
const first = { x: 95, y: 366 };

async function choose() {
  await select();
  await tap('btnSure');
}
async function select() {
  await tap('boxBigPrize');
  await tap('check:1');
}
/** Ticks the question, so that cards are turned over without it. */
async function agreeToAll(type: number) {
  // The deed contains the type, so agreeing for one game leaves the question of the other in
  // force.
  CostMessageBox.getMe().open({ desc: '', deed: `flip${type}`, price: 99 });
  await tap('boxTips');
  await tap('btnConfirm');
}
/** Time until all cards are shuffled and in place, in ms. */
const MIXED_MS = 3000;

test('cards are shuffled once a prize is selected, ignore taps meanwhile, and are in place when the window reopens', async () => {
  const ann = await play({ level: 40, day: 4, goods: `${TICKET}_40` });
  const { s_ChoseFanPai: table } = GlobalRef;
  table.TurnOn();
  await until(() => table.isOpen);
  const { img0, lock0 } = table.uiView!;
  const lies = () => [img0.x, img0.y, img0.scaleX];
  // Taken before a prize is selected, so it holds the resting place that the card must return to.
  const place = lies();

  await select();
  // A flaky network takes longer than the shuffle.
  tapAt(await placeOf('btnSure'));
  // Once the card has moved more than 50 to the right, the shuffle is surely running, and the next
  // tap falls into it.
  await until(() => img0.x > place[0]! + 50);
  tapAt(first);
  table.TurnOff();
  table.TurnOn();
  await until(() => lock0.visible);
  expect(lies()).toEqual(place);
  // None of the 40 tickets is gone, so the tap during the shuffle turned no card.
  expect(countOf(ann, TICKET)).toBe(40);

  await tap('lock0');
  await tap('boxTips');
  tapAt(await placeOf('btnConfirm'));
  // A double tap while the card turns.
  tapAt({ x: 235, y: 366 });
  await until(() => !lock0.visible);
  // One ticket of 40 is spent although a second tap followed, and ticking boxTips in the question
  // has set IsTips to 1.
  expect([countOf(ann, TICKET), table.IsTips]).toEqual([39, 1]);
});

test('the grand prize is shown when found, and the next round begins', async () => {
  await play({ level: 40, day: 4, goods: `${TICKET}_40` });
  const { s_ChoseFanPai: table } = GlobalRef;
  const prizes = LayGotEasy.getMe();
  await agreeToAll(Flip.OWN);
  table.TurnOn();
  await choose();
  const lay = table.uiView!;
  const backs = Object.entries(lay).flatMap(([name, back]) =>
    /^lock\d/.test(name) ? (back as Node) : [],
  );
  await until(() => backs.every((back) => back.visible));
  wait(MIXED_MS);
  for (const back of backs) {
    // Taps are repeated because one may be ignored while another card is turning. Once the grand
    // prize is found its window is open, so the remaining backs pass this step without a tap.
    await until(() => {
      if (back.visible && !prizes.isOpen) tapAt(back.localToGlobal({ x: 50, y: 50 }));
      return !back.visible || prizes.isOpen;
    }, 100);
  }
  await until(() => prizes.isOpen);
  prizes.TurnOff();
  await tap('btnConfirm');
  await until(() => lay.boxBigPrize.visible);
  expect(lay.labLoop.text).toBe('第二轮');
  // The new round has no selected prize yet, so no card lies face down.
  expect(backs.some((back) => back.visible)).toBe(false);
});

test("a card's prize is shown even if the answer was lost with the connection or the window was closed", async () => {
  const ann = await play({ level: 40, day: 16 });
  ann.world.run(() => give(ann, [[TICKET, 20]]));
  const { s_HD_XinChunQingDian: page } = GlobalRef;
  await agreeToAll(Flip.SPRING);
  page.TurnOn();
  await choose();
  await until(() => page.uiView!.lock0.visible);
  wait(MIXED_MS);
  const stop = loseAnswers('28.120');
  await tap('lock0');
  // The server has taken the ticket, 20 - 1 = 19, while its answer is being lost. Only after stop
  // can the window learn of the card, and it must do so without paying again.
  await until(() => countOf(ann, TICKET) === 19);
  stop();
  await until(() => !page.uiView!.lock0.visible);
  expect(countOf(ann, TICKET)).toBe(19);

  const prizes = LayGotEasy.getMe();
  await until(() => !page.uiView!.lock0.visible && !prizes.isOpen);
  wait(MIXED_MS);
  if (prizes.isOpen) return; // It was the grand one.
  // No other card can be turned while the first prize moves.
  while (countOf(ann, TICKET) === 19) tapAt(await placeOf('lock1'));
  page.TurnOff();
  // The window was closed as soon as the second ticket was gone, so the prize has to appear
  // without the page.
  await until(() => prizes.isOpen);
  expect(countOf(ann, TICKET)).toBe(18);
});

test('in the last round the remaining cards can be turned over after the grand prize is found', async () => {
  const ann = await play({ level: 40, day: 4, goods: `${TICKET}_99` });
  const { s_ChoseFanPai: table } = GlobalRef;
  const last = { round: 3, grand: { loop: 3, at: 0 }, found: true, cards: { 18: GRAND } };
  // The server's record is changed before the window opens, so the game is displayed in this state
  // from the start and no prize needs to be chosen.
  ann.world.run(() => Object.assign(games[Flip.OWN].own(ann), last));
  await agreeToAll(Flip.OWN);
  table.TurnOn();
  const { lock0 } = table.uiView!;
  await until(() => lock0.visible);
  const tickets = countOf(ann, TICKET);
  await tap('lock0');
  await until(() => !lock0.visible);
  expect(countOf(ann, TICKET)).toBe(tickets - 1);
});
