/*
 * Plays the carnival's wheel and bounty through taps on the real pages. Each test starts a player
 * with play, opens a page with visit and waits with until for what the taps bring about. The
 * checks then look at the tickets left, the tab's dot or the page that is open.
 */
import { expect, test } from 'vitest';
import { ActivityDefine, ActPanelType } from '#enmu/hddef';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { countOf, give } from '../../../../server/goods';
import { loseAnswers } from '../../../../tests/loseAnswers';
import { play } from '../../../../tests/play';
import { find, placeOf, tap, tapAt, until } from '../../../../tests/player';
import { LayGotEasy } from '../../item/LayGotEasy';

/**
 * The wheel tests give 5 of these and expect 4 afterwards, so one spin costs one.
 */
const TICKET = 206130;
const BOUNTY = 632;

const visit = (kind: number) => GlobalRef.s_HD_OpenSvr.OpenType(ActivityDefine.AD_OpenSvr, kind);

test('a double tap pays for one spin, and a player who leaves during the animation is shown the prize', async () => {
  const ann = await play({ level: 30, day: 1 });
  ann.world.run(() => give(ann, [[TICKET, 5]]));
  visit(ActPanelType.hd_kuizeng);
  tapAt(await placeOf('btnget'));
  // Follows the first tap without waiting for its result, which makes it the second half of the
  // double tap.
  tapAt({ x: 526, y: 1148 });
  // A missing ticket shows that the spin was paid, so the next tap and the closing of the page
  // come after the payment.
  await until(() => countOf(ann, TICKET) < 5);
  tapAt({ x: 526, y: 1148 });
  GlobalRef.s_HD_OpenSvr.TurnOff();
  await until(() => LayGotEasy.getMe().isOpen);
  // A count of 3 or less would mean that one of the extra taps paid again.
  expect(countOf(ann, TICKET)).toBe(4);
});

test('if the connection is lost as the wheel answers, the player pays once and is shown the prize', async () => {
  const ann = await play({ level: 30, day: 1 });
  ann.world.run(() => give(ann, [[TICKET, 5]]));
  // Has to be set up before the tap that causes the answer.
  loseAnswers('28.224');

  visit(ActPanelType.hd_kuizeng);
  await tap('btnget');
  await until(() => LayGotEasy.getMe().isOpen);
  expect(countOf(ann, TICKET)).toBe(4);
});

test('the bounty has a dot until the player has opened it', async () => {
  await play({ level: 30, day: 1 });
  const { s_HD_OpenSvr: hub } = GlobalRef;
  // Looks the tab up again on each call, so the two checks compare the dot before and after the
  // visit.
  const hasDot = () => hub.tabs.find(({ tpl }) => tpl.mainID === BOUNTY)!.dot;
  expect(hasDot()).toBe(true);
  visit(ActPanelType.hd_xuanshang);
  await until(() => find('btnCha'));
  hub.TurnOff();
  expect(hasDot()).toBe(false);
});

test('a bounty fight leads back to the carnival, and from there to the road', async () => {
  await play({ level: 60, day: 4 });
  const { s_Guaji: road, s_HD_OpenSvr: hub, s_xuanshang: bounty } = GlobalRef;
  await tap('btnAutoHuting');
  await until(() => road.isOpen);
  visit(ActPanelType.hd_xuanshang);
  await tap('btnCha');
  await until(() => find('btnSkip'));
  await tap('btnSkip');
  await tap('btnBack2Sys');
  await until(() => bounty.isOpen);
  // The road was opened before the carnival, so closing the carnival has to lead back to it
  // despite the fight in between.
  hub.TurnOff();
  await until(() => road.isOpen);
});
