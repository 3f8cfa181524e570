/*
 * Checks the dice from both sides, the pages a player taps and the record the server keeps. Most
 * steps act by a tap or a raw request and then wait until that record, a message or the page shows
 * the outcome. Because throws are random, the tests write known dice and counts into the record
 * through world.run.
 */
import { expect, test } from 'vitest';
import { classOf } from '#classes';
import type { Button } from '#engine';
import { QueryType } from '#enmu/cmn/QueryType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { luckyPrize } from '#logic/entity/luckyStar';
import { luckyStar } from '../../../server/features/luckyStar';
import { countOf, itemsIn } from '../../../server/goods';
import { answered, play } from '../../../tests/play';
import { find, placeOf, read, said, tap, tapAt, until, wait } from '../../../tests/player';
import { spending } from '../../../tests/spending';
import { playStrong } from '../../../tests/strong';
import { Talents } from '../card/hero/Talents';

/** A hero with six stars, who unlocks talents and the dice. */
const SIX_STARS = '100206';
const CHANGE_DIE = 206199;
/**
 * Longer than the longest animation of a throw, which takes 300 + 1700 + 500 = 2500 ms up to the
 * result.
 */
const THROWN = 3000;

const table = () => GlobalRef.s_JiXingGaoZhao;
const result = () => GlobalRef.s_JiXingGetRwd;
/**
 * Sends a request without the buttons, so that the tests can also ask for what the page wouldn't
 * offer.
 */
const ask = (thequerytype: number) => GlobalRef.send2svr('2.7', { thequerytype });

/**
 * Without goods the spread adds nothing, so play gets no goods entry at all instead of an empty
 * one.
 */
async function begin(goods = '') {
  const ann = await play({ level: 60, heroes: SIX_STARS, ...(goods && { goods }) });
  table().TurnOn();
  await until(() => table().isOpen);
  return ann;
}
/**
 * Waits for the answer first, since the button is still enabled until the turning begins. Once the
 * dice turn, it stays disabled until they have finished.
 */
const turned = async () => {
  await answered();
  const button = find('BtnGet') as Button;
  await until(() => !button.disabled || wait(100));
};
async function showsResult() {
  await until(() => {
    wait(100);
    return result().isOpen;
  });
}

test('a double tap throws once, rethrowing keeps the sixes, and the prize matches the dice', async () => {
  const ann = await begin(`${CHANGE_DIE}_5`);
  const own = () => luckyStar(ann);
  // The place is looked up once, so that both taps follow each other directly with no wait between
  // them.
  const start = await placeOf('Btn_Start');
  tapAt(start);
  tapAt(start);
  await until(() => own().diceret.length === 6);
  wait(THROWN);
  await showsResult();
  expect(own().dayusedicecnt).toBe(1);

  // Sixes at positions 0, 2 and 4 in the server's order. The page sorts its own copy, so only the
  // record can show that these positions are kept.
  ann.world.run(() => Object.assign(own(), { diceret: [6, 1, 6, 2, 6, 3] }));
  await until(async () => (await read('labTitle')) === '三颗六');
  // Counts from here on: the free change must leave it empty, and the second one must add exactly
  // one die.
  const spent = spending(ann);
  await tap('BtnChange');
  await until(() => own().dayusefreechangecnt === 1);
  await turned();
  expect(spent()).toBe('');
  await tap('BtnChange');
  await tap('btnConfirm');
  await until(() => spent() === `${CHANGE_DIE}_1`);
  expect([0, 2, 4].map((at) => own().diceret[at])).toEqual([6, 6, 6]);

  await turned();
  const [prize] = itemsIn(luckyPrize(own().diceret));
  // Taken just before the claim, so that the difference is the prize alone.
  const before = countOf(ann, prize!.itemid);
  await tap('BtnGet');
  await until(() => own().gotprize && !result().isOpen);
  expect(countOf(ann, prize!.itemid)).toBe(before + prize!.itemcount);
  // The claim empties the server's list, yet a box of dice must still be found on the table.
  expect([own().diceret, !!(find('Box0') ?? find('Box1'))]).toEqual([[], true]);
});

test('unclaimed dice remain after midnight, and their prize can be claimed once', async () => {
  const ann = await begin();
  const own = () => luckyStar(ann);
  const dice = [6, 6, 6, 6, 6, 6];
  // All throws of the day are used and the dice are all sixes, so a reset of the count can be told
  // apart from a loss of the dice.
  ann.world.run(() => Object.assign(own(), { dayusedicecnt: 3, diceret: dice }));
  // Moves the clock by exactly the time that remains until the next day.
  ann.world.switches.ahead += ann.world.tomorrow - ann.world.now;
  await until(() => own().dayusedicecnt === 0);
  expect(own().diceret).toEqual(dice);
  await until(() => !table().isOpen);

  // All sixes can't be improved, so the server must refuse the change with a message.
  ask(QueryType.QT_LuckStar_Change);
  await until(() => said().includes('全是六'));
  // The earlier dice are still unclaimed, so this throw must not count; the final check expects 0
  // throws used.
  ask(QueryType.QT_LuckStar_Dice);
  wait(100);
  ask(QueryType.QT_LuckStar_Prize);
  await until(() => own().gotprize);
  await until(() => {
    ask(QueryType.QT_LuckStar_Prize);
    return said().includes('奖励领过了');
  });
  expect(own().dayusedicecnt).toBe(0);
});

test('the talents tab has a dot until the last throw', async () => {
  const ann = await play({ level: 60, heroes: SIX_STARS });
  const [hero] = CardUtils.getCardsById(Number(SIX_STARS));
  const panel = classOf('MgrHeroLay').getMe();
  panel.OpenCardTabByOid(hero!.OId, 7);
  const dot = () => panel.View?.imgTipTianFu.visible;
  await until(() => dot());
  // Uses up the three throws and marks the prize as claimed, so nothing is left to call for.
  ann.world.run(() => Object.assign(luckyStar(ann), { dayusedicecnt: 3, gotprize: true }));
  await until(() => !dot());
});

test('free throws call over one hero of the line-up who has talents', async () => {
  const ann = await playStrong();
  const talents = new Talents(classOf('MgrHeroLay').getMe());
  const calling = () => GlobalRef.s_CardBagMgr.Cards.filter((hero) => talents.isWaiting(hero));
  // Several heroes may have talents, but exactly one of them may call.
  await until(() => calling().length === 1);
  ann.world.run(() => Object.assign(luckyStar(ann), { dayusedicecnt: 3 }));
  await until(() => !calling().length);
});
