/*
 * Plays four events around a new hero: a lent hero, a bridge with tasks, a transfer of treasure
 * levels and an advance order. Each test creates its own player on the day it needs and opens the
 * event's page in the shared hub window. Time passes by raising `ann.world.switches.ahead`; in the
 * tests that cross into another day with the hub open, they wait for it to close and then open a
 * page again. Results are checked on both sides, in the server's data and in what the client
 * shows.
 */
import { beforeEach, expect, test } from 'vitest';
import { ActivityDefine, ActPanelType } from '#enmu/hddef';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { activities } from '#logic/entity/activities';
import { CardUtils } from '#logic/entity/CardUtils';
import { lineUps } from '#logic/entity/LineUps';
import { DAY } from '#utils/seconds';
import { Deed, did } from '../../../../server/deeds';
import type { Player } from '../../../../server/feature';
import { bag } from '../../../../server/player/bag';
import { lentHero, lentHeroes } from '../../../../server/player/lentHeroes';
import { powerOf } from '../../../../server/player/lineUps';
import { seeGains } from '../../../../tests/gains';
import { forgetPayments } from '../../../../tests/payment';
import { comeBack, play } from '../../../../tests/play';
import { find, tap, until, wait } from '../../../../tests/player';
import { MgrHeroLay } from '../../card/MgrHeroLay';
import { lineUp } from '../../forge/readiness';
import { MonthCardGet } from '../../welfare/MonthCardGet';
import { LayFreeCardLink } from './freecard/LayFreeCardLink';
import { MgrFreeCard } from './freecard/MgrFreeCard';

beforeEach(forgetPayments);

const hub = () => GlobalRef.s_NewCardsHD;
/**
 * Waits for the hub only, not for the content of the page, so callers wait for a text or a list of
 * that page before relying on it.
 */
const open = async (kind: number) => {
  hub().OpenType(ActivityDefine.AD_SOMENEWCARD, kind);
  await until(() => hub().isOpen);
};
/**
 * Read again on each call, because `standsFor` changes during the test. It needs a claimed hero,
 * otherwise the list is empty.
 */
const lentTo = (player: Player) => lentHeroes(player).all[0]!;

test('a lent hero is claimed once, has the same power everywhere, and disappears from all windows when his time is up', async () => {
  const ann = await play({ level: 60, day: 9, heroes: '100605,100205' });
  const dialog = LayFreeCardLink.getMe();
  await open(ActPanelType.FreeCard);
  await tap('btnGet');
  await tap('btnConfirm');
  // Cancelling during the animation sends no request.
  await tap('btnCancel');
  // Lets the time of the animation pass, so that a request merely delayed by it would show up in
  // the next check.
  wait(4000);
  expect([dialog.isOpen, lentHeroes(ann).all.length]).toEqual([false, 0]);

  await tap('btnGet');
  await tap('btnConfirm');
  // The second tap must not claim again: exactly one lent hero is expected below.
  await tap('btnConfirm');
  await seeGains();
  await until(() => !dialog.isOpen && find('已领取'));
  expect(lentHeroes(ann).all).toHaveLength(1);
  // `standsFor` is kept as the old value, to notice later that the lent hero has been assigned to
  // another.
  const { id, standsFor } = lentTo(ann);
  const hero = () => CardUtils.getCard(id);
  const help = () => MgrFreeCard.getMe().uiView!.htmlHelp.innerHTML;
  await until(() => hero() && help().includes(`白泽正替${CardUtils.getCard(standsFor)!.Name}出战`));
  expect(Math.round(hero()!.Cp)).toBe(powerOf(ann, lentHero(ann, id)!));

  await tap('boxModel');
  dialog.uiView!.listCard.selectedIndex = 1;
  await tap('btnConfirm');
  await until(() => lentTo(ann).standsFor !== standsFor);
  await tap('btnCancel');
  hub().TurnOff();

  const editor = GlobalRef.s_FormationMgr;
  editor.Open(0);
  await until(() => editor.isOpen);
  // Both heroes are looked up before either is removed, so `at(-1)` refers to the unchanged draft.
  const needed = [CardUtils.getCard(lentTo(ann).standsFor)!, editor.draft.everybody.at(-1)!];
  for (const one of needed) editor.Del(one);
  editor.Add(hero()!);
  await tap('btnSave');
  await until(() => lineUps.has(id, 0));
  // Lists of what the player can improve show the own hero.
  expect(lineUp().map(({ OId }) => OId)).toContain(lentTo(ann).standsFor);

  // A reconnect changes nothing while the hero is lent.
  await comeBack();
  await until(() => hero() && lineUps.has(id, 0));
  editor.Open(0);
  await until(() => editor.draft.ids.includes(id));
  MgrHeroLay.getMe().ShowCardLay(hero());
  await until(() => MgrHeroLay.getMe().isOpen);
  // The formation editor and the hero window are deliberately still open, as both must drop the
  // hero when his three days have passed.
  ann.world.switches.ahead += 3 * DAY;
  await until(() => !hero() && !MgrHeroLay.getMe().isOpen);
  await until(() => !lineUps.has(id) && !editor.draft.ids.includes(id));
});

test("the bridge's tasks are claimed once and open chests, the dot disappears, and the window closes with the event", async () => {
  const ann = await play({ level: 60, day: 8 });
  const page = GlobalRef.s_Bridge;
  // A missing activity counts as unlit, so waiting for the dot to vanish also succeeds if the
  // entry is gone.
  const isLit = () => !!activities.of(34).find(({ subid }) => subid === 3432)?.hasdot;
  const done = (times: number) => ann.world.run(() => did(ann, Deed.STAGE_FIGHT, times));
  await open(ActPanelType.Panel_Qixi);
  await until(() => find('挑战关卡5次'));
  expect(isLit()).toBe(false);
  done(5);
  GlobalRef.send2svr('28.192');
  await until(() => isLit());
  await tap('take:1');
  await seeGains();
  await until(() => !isLit());
  // Tasks only count what is done after their day has begun.
  ann.world.switches.ahead += 5 * DAY;
  await until(() => !hub().isOpen);
  await open(ActPanelType.Panel_Qixi);
  await until(() => page.uiView!.listTar.array.length && find('挑战关卡8次'));
  // The five fights recorded on the first day would appear as 5 if they were still counted.
  expect(page.uiView!.listTar.array.map(({ have }) => have)).not.toContain(5);

  // Brings the paid task into view before its button is tapped; it is the last entry of the list.
  page.uiView!.listTar.scrollTo(3);
  await tap('30元');
  await tap('btnConfirm');
  await seeGains();
  await until(() => page.uiView!.listTar.array.at(-1)?.state === 'done');

  await comeBack();
  await open(ActPanelType.Panel_Qixi);
  await until(() => page.uiView!.boxrwd.dataSource.points === 2);
  // Day 8 plus 5 and 2 makes day 15, when the bridge is over. The hub must still open on another
  // page.
  ann.world.switches.ahead += 2 * DAY;
  await until(() => !hub().isOpen);
  await open(ActPanelType.AC_Zhouka);
  expect(activities.isRunning(3432)).toBe(false);
});

test("a treasure transfers its levels to an unused copy of the new hero's treasure", async () => {
  const ann = await play({ level: 60, day: 16, goods: '300620_1|300632_1' });
  const treasure = (id: number) => bag(ann).items.find(({ dwBaseID }) => dwBaseID === id)!;
  ann.world.run(() => Object.assign(treasure(300620), { gemstoneID: 12 }));
  // The level is `gemstoneID` on the server and `param1` on the client. The page is opened only
  // after the client has received it.
  await until(() => GlobalData.data.GetBag.getItemByBaseId(300620)?.param1 === 12);
  await open(ActPanelType.AC_Zhouka);
  await until(() => find('？？？'));
  const { listBag, btnTrans } = (hub() as any).page.uiView;
  expect(btnTrans.disabled).toBe(true);
  listBag.selectedIndex = 0;
  await until(() => find('阳：万兽图鉴+12'));
  await tap('btnTrans');
  await until(() => treasure(300632).gemstoneID === 12);
  // The levels move rather than being copied: 12 and 0 become 0 and 12. The emptied treasure then
  // leaves the list.
  expect(treasure(300620).gemstoneID).toBe(0);
  await until(() => !listBag.array.length);
});

test("an order before the new hero's dinner gives a gift on each following day", async () => {
  const ann = await play({ level: 60, day: 15 });
  await open(ActPanelType.NewCard_PreSell);
  await tap('30元');
  await tap('btnConfirm');
  // This payment also unlocks a month card, which is celebrated first.
  await until(() => MonthCardGet.getMe().isOpen);
  // Has to be closed before the gains of the order can be seen.
  MonthCardGet.getMe().TurnOff();
  await seeGains();
  const { tabAddLogin, listGift } = (hub() as any).page.uiView;
  const states = () => listGift.array.map(({ state }: { state: string }) => state);
  await until(() => states().includes('done'));
  tabAddLogin.selectedIndex = 1;
  // The second tab holds the four daily gifts. Ordering alone unlocks none of them.
  expect(states()).toEqual(Array(4).fill('locked'));

  ann.world.switches.ahead += 3 * DAY;
  await until(() => !hub().isOpen);
  await open(ActPanelType.NewCard_PreSell);
  await until(() => find('已结束'));
  tabAddLogin.selectedIndex = 1;
  await tap('take:1');
  await seeGains();
  // Three days after the order only the first gift has been available, so the days aren't counted
  // from the payment.
  await until(() => states().join() === 'done,locked,locked,locked');
  tabAddLogin.selectedIndex = 0;
  // On the first tab the order stays done, while the other two offers are locked now that the sale
  // has ended.
  expect(states()).toEqual(['locked', 'locked', 'done']);
});
