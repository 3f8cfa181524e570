/*
 * Plays through the event summons from the player's side: the tests start a player with `play` and
 * a stock of tickets, then tap through the pages or send requests directly. What the server side
 * holds, above all the ticket count, is compared with the texts and panels the player sees.
 * Requests are answered later, so a step waits with `until` for its effect before the next one
 * builds on it. Adding to `ann.world.switches.ahead` moves the game on to another event period.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { activities } from '#logic/entity/activities';
import { COUNTERS } from '#logic/entity/eventSummons';
import { CmnTable } from '#logic/tables/CmnTable';
import { summons } from '../../../../server/features/summons';
import { countOf } from '../../../../server/goods';
import { familyOf, heroes } from '../../../../server/player/heroes';
import { alter } from '../../../../tests/alter';
import { seeGains } from '../../../../tests/gains';
import { loseAnswers } from '../../../../tests/loseAnswers';
import { otherRows } from '../../../../tests/otherRows';
import { comeBack, play } from '../../../../tests/play';
import { find, said, tap, textsOn, until, wait } from '../../../../tests/player';
import { ManagerCardTableGift } from '../../activity/ManagerCardTableGift';
import { LayGotCards } from '../../item/LayGotCards';
import { TipItm } from '../../item/TipItm';
import { LayHeroSummon } from '../LayHeroSummon';
import { SumAniPanel } from '../SumAniPanel';

const TICKET = 207015;
const GOALS = 140;
/**
 * In seconds, the unit of `switches.ahead`: 7 * 86400 = 604800.
 */
const WEEK = 7 * 86400;
/** Time until the rows of a list have appeared; they ignore taps before. */
const ARRIVAL_MS = 1500;

/** Rare heroes are introduced after the cards. */
async function sawThem() {
  // The panel opens only after the answer has come. Closing it earlier would have no effect, and
  // it would then cover the page during the following steps.
  await until(() => SumAniPanel.getMe().isOpen);
  SumAniPanel.getMe().TurnOff();
  LayHeroSummon.getMe().TurnOff();
}

/**
 * The node must already exist, so waits on a page that may not be drawn yet test `find` first.
 */
const words = (name: string) => textsOn(find(name)!).join('');

test('a legend is chosen, called for nothing once, and comes after sixty calls at the latest', async () => {
  const ann = await play({ level: 60, day: 15, goods: `${TICKET}_60` });
  const page = GlobalRef.s_legendSummon;
  page.TurnOn();
  await tap('btnOne');
  await until(() => said().includes('请先选一位想见的英雄'));
  // The refused call must not cost anything.
  expect(countOf(ann, TICKET)).toBe(60);

  await tap('btnChoose');
  await tap('listcard/天机');
  await tap('BtnSure');
  // The free call and the full distance of 60 are offered only once a hero has been chosen.
  await until(() => find('labFree') && words('labTip').includes('剩余60次'));
  await tap('btnOne');
  await sawThem();
  // The free call is used up when its label gives way to the price. The ticket count below is
  // still 60, which proves that nothing was paid.
  await until(() => !find('labFree') && find('boxCostOne'));
  expect(countOf(ann, TICKET)).toBe(60);

  for (let ten = 1; ten <= 6; ten++) {
    // Sent directly instead of by button, with `counttype` 1 for ten calls. The tickets fall from
    // 60 to 50 after the first round and to 0 after the sixth.
    ann.world.run(() => GlobalRef.send2svr('3.62', { choukatype: 114, counttype: 1 }));
    await until(() => countOf(ann, TICKET) === 60 - 10 * ten);
    await sawThem();
  }
  // One free call and six tens make 61 calls, so the chosen hero must have come by now, however
  // the draws fell.
  expect(heroes(ann).all.some((hero) => familyOf(hero) === 1047)).toBe(true);
  // No tickets are left, so another ten is refused with a message.
  await tap('btnTen');
  await until(() => said().includes('不足'));

  // The rewards become claimable with the calls made, and exactly four must be open before the
  // player leaves and comes back.
  await until(() => activities.rewards(GOALS).filter(({ canGet }) => canGet).length === 4);
  await comeBack();
  // The count has to survive the return: 1 free call + 6 * 10 paid ones = 61.
  expect(GlobalRef.s_SummonMgr.counters.inEvent(48)).toBe(61);
  // The next run starts from zero and closes the packs.
  page.TurnOn();
  await tap('btnGift');
  await until(() => ManagerCardTableGift.getMe().isOpen);
  // The pack window is left open on purpose, since it has to close by itself when the run ends.
  ann.world.switches.ahead += 3 * WEEK;
  await until(() => !ManagerCardTableGift.getMe().isOpen);
  await until(() => GlobalRef.s_SummonMgr.counters.inEvent(48) === 0);
  expect(activities.rewards(GOALS).some(({ canGet }) => canGet)).toBe(false);
});

test('each festival calls its own heroes, and none of another time', async () => {
  const ann = await play({ level: 60, day: 8, goods: `${TICKET}_20` });
  GlobalRef.s_HD_Fest.OpenType(11, 145);
  await until(() => find('labTip') && words('labTip').includes('斗魁'));
  // Type 111 is not open during this festival. The request skips the page, so the refusal has to
  // come from the answer, and all 20 tickets must remain.
  GlobalRef.send2svr('3.62', { choukatype: 111, counttype: 0 });
  await until(() => said().includes('召唤尚未开放'));
  expect(countOf(ann, TICKET)).toBe(20);

  ann.world.switches.ahead += WEEK;
  // Both conditions matter: the old festival's page has to close, and the next activity has to be
  // running before its page is opened.
  await until(() => !GlobalRef.s_HD_Fest.isOpen && activities.isRunning(6611));
  GlobalRef.s_HD_DianJiang.TurnOn();
  await tap('btnChoose');
  await tap('listcard/烈阳');
  await tap('BtnSure');
  // Typed as `unknown[]` so that `includes` accepts a `choukatype` that may be undefined.
  const others: readonly unknown[] = [COUNTERS.SPRING, COUNTERS.FESTIVAL];
  // Only heroes who were summoned have an entry.
  alter({
    '3.64': (sent) => ({
      ...sent,
      infos: sent.infos?.filter((info) => !others.includes(info?.choukatype)),
    }),
  });
  await tap('btnTen');
  await until(() => LayGotCards.getMe().isOpen);
  expect(countOf(ann, TICKET)).toBe(10);
  // Read from the server's own state because the draw is random. If the ten calls brought no hero
  // and `sinceHero` is 10, the page must say 50次.
  const { sinceHero } = summons(ann).events[COUNTERS.SPRING]!;
  LayGotCards.getMe().TurnOff();
  await until(() => words('labTip').includes(`${60 - sinceHero}次`));
  // Anchored at the start, so that 110/ would not pass for 10/.
  expect(words('labPro')).toMatch(/^10\//);
});

test('summoned heroes are shown, even if the answer was lost with the connection', async () => {
  const ann = await play({ level: 60, day: 15, goods: `${TICKET}_60` });
  const stop = loseAnswers('3.62');
  GlobalRef.s_legendSummon.TurnOn();
  await tap('btnChoose');
  await tap('listcard/天机');
  await tap('BtnSure');
  await tap('btnTen');
  // The server has taken ten tickets although the player has received no answer. Only from here on
  // does the test show that the result is recovered.
  await until(() => countOf(ann, TICKET) === 50);
  stop();
  await until(() => SumAniPanel.getMe().isOpen);
  // Two equal heroes each have a card.
  expect(SumAniPanel.getMe().uiView!.box9.visible).toBe(true);
  await sawThem();
});

test('in other tables an event finds its parts by their hooks, and may feature an item', async () => {
  const ann = await play({ level: 60, day: 8, goods: `${TICKET}_20` });
  const NEW_HERO = 3411;
  const ITEM = 430037;
  // Moves the two neighbours of the new hero's activity out of the way: 3410 becomes 93410 and
  // 3412 becomes 93412, while other ids stay as they are. An event that looked for its parts at
  // neighbouring ids would find nothing there.
  const moved = (id: unknown) =>
    [NEW_HERO - 1, NEW_HERO + 1].includes(Number(id)) ? 90000 + Number(id) : Number(id);
  // Both tables go through the same `moved`, so rows that share a `mainID` still do so afterwards.
  otherRows('hdmain_cp_utf8', (rows) => rows.map((row) => ({ ...row, mainID: moved(row.mainID) })));
  otherRows('huodongzi_cp', (rows) => rows.map((row) => ({ ...row, mainID: moved(row.mainID) })));
  otherRows('suijicontrol_cp', (rows) =>
    rows.map((row) => (row.type === '31' ? { ...row, itemtype: 1, rwdRare: ITEM } : row)),
  );
  ann.world.switches.ahead += WEEK;
  await until(() => activities.isRunning(NEW_HERO));
  GlobalRef.s_NewCardsHD.OpenType(34, 67);
  await until(() => find('labTip') && words('labTip').includes('剩余60次'));
  await tap('btnGift');
  await until(() => find('listGift/take'));
  wait(ARRIVAL_MS);
  await tap('listGift/take:1');
  // The pack adds one ticket to the 20, and the single call below spends it again.
  await until(() => countOf(ann, TICKET) === 21);
  await seeGains();
  ManagerCardTableGift.getMe().TurnOff();
  await tap('btnOne');
  await until(() => countOf(ann, TICKET) === 20);
  await sawThem();
  GlobalRef.s_NewCardsHD.TurnOff();

  GlobalRef.s_HD_DianJiang.TurnOn();
  await tap('btnChoose');
  // The list is searched by the item's name from the table, so the test does not depend on its
  // wording.
  const { name } = CmnTable.GetItemLB(ITEM)!;
  await tap(`listcard/${name}`);
  await tap('BtnSure');
  await until(() => find('labTip') && words('labTip').includes(name));
  await tap('btnDetail');
  await until(() => TipItm.getMe().isOpen);
  TipItm.getMe().TurnOff();
  GlobalRef.s_HD_DianJiang.TurnOff();
});
