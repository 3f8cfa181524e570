/*
 * Plays through fates from both sides: taps drive the client's windows, while the state of the
 * same player is prepared and checked on the server. Changes made within world.run reach the
 * client as messages, so the tests poll with until before they go on. Each test starts with a new
 * player whose level, day and goods allow just what it needs. The helpers pay and openCollecting
 * prepare the divination page for the tests of automatic drawing.
 */
import { expect, test, vi } from 'vitest';
import { classOf } from '#classes';
import { Image } from '#engine';
import { GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { FATE_ROOM, fateRow } from '#logic/entity/fates';
import { role } from '../../../server/core/accounts';
import type { Player } from '../../../server/feature';
import { addFates, fates, roomForFates } from '../../../server/features/fateBag';
import { countOf, take } from '../../../server/goods';
import { heroes } from '../../../server/player/heroes';
import { powerOf } from '../../../server/player/lineUps';
import { alter } from '../../../tests/alter';
import { answered, comeBack, play } from '../../../tests/play';
import { find, read, tap, textsOn, until, wait } from '../../../tests/player';
import { RedDotBinder } from '../base/RedDotBinder';
import { LayTipDiv } from '../divine/LayTipDiv';
import { Divine } from '../divine/MgrMingGe';
import { MgrMingGeMerage } from '../divine/MgrMingGeMerage';
import { MonthCardGet } from '../welfare/MonthCardGet';

const [BREAKER, KILLER, PLAIN] = [370001, 370002, 370008];
const GIFT_FOR_68 = 1313;
const AUTO_ON = 14;

const nameOf = (id: number) => fateRow(id)!.name;

test('a hero wears a fate, swaps it, upgrades it and takes it off', async () => {
  const ann = await play({ level: 60, heroes: '100510', goods: '600000_9|1_900000' });
  ann.world.run(() => {
    // One point short of what level 4 asks for, so that devouring a single plain fate is enough to
    // fill it up.
    const almost = fateRow(BREAKER, 4)!.upExp - 1;
    addFates(ann, BREAKER, 1, { level: 3, expVal: almost });
    for (const id of [KILLER, PLAIN, PLAIN]) addFates(ann, id);
  });
  const { cardonlyid } = heroes(ann).all.find(({ cardid }) => cardid === 100510)!;
  const own = () => CardUtils.getCard(cardonlyid)!;
  const worn = () => own().Fates.map(({ baseId, level }) => [baseId, level]);
  // Compares the power that the client computes with the server's. The hero is looked up anew each
  // time, as this is polled while messages arrive.
  const isAsStrong = () =>
    Math.round(own().Cp) ===
    powerOf(ann, heroes(ann).all.find((hero) => hero.cardonlyid === cardonlyid)!);

  // The four fates are the breaker, the killer and two plain ones.
  await until(() => GlobalRef.s_MingGe.Bag.size === 4);
  classOf('MgrHeroLay').getMe().OpenCardTabByOid(cardonlyid, 3);
  await tap('boxFate/box1');
  await tap(nameOf(KILLER));
  await tap('btnTakeOn');
  await until(() => worn().length === 1 && isAsStrong());

  // The slot is taken now, so this tap opens the details of the worn fate instead of the choice.
  await tap('boxFate/box1');
  await tap('btnChange');
  await tap(nameOf(BREAKER));
  await tap('btnTakeOn');
  await until(() => worn()[0]?.[0] === BREAKER && isAsStrong());

  // One plain fate is enough. After that, a breakthrough is due.
  await tap('boxFate/box1');
  await tap('btnDevour2');
  await tap('radio0');
  // One fate is chosen although more are in the bag, so nothing is devoured beyond what the level
  // needs.
  expect(await read('labChosen')).toBe('已选1个');
  // The server refuses this request until the list is emptied again.
  ann.world.switches.refuse = ['3.72=4'];
  await tap('btnDevour');
  await answered();
  ann.world.switches.refuse = [];
  // After a refusal, nothing is lost and the player can retry.
  await tap('btnDevour');
  await until(() => find('btnDevour') && find('突破'));
  // The experience is full, but the level stays at 3 until the breakthrough is made.
  expect(worn()).toEqual([[BREAKER, 3]]);
  await tap('btnDevour');
  await tap('btnUp');
  await until(() => worn()[0]?.[1] === 4 && isAsStrong());

  await tap('boxFate/box1');
  await tap('btnTakeOff');
  await until(() => !worn().length && isAsStrong());
  // The fate returns to the bag with the level it reached while worn.
  expect([...GlobalRef.s_MingGe.Bag.values()].map(({ level }) => level)).toContain(4);
});

/** Pays enough for automatic luck, and logs in again after the reward. */
async function pay(player: Player) {
  const { account } = role(player);
  const exts = `${GlobalData.data.Only64ID}|60`;
  const fields = { goodsid: GIFT_FOR_68, accountid: account, openid: account, exts };
  // The web features are called directly, without HTTP, so the request carries just the parts that
  // they take.
  const request = { fields, site: '', cookies: new URLSearchParams(), setCookie() {} };
  for (let i = 0; i < 3; i++) {
    // The order has to exist before the callback can report it as paid.
    for (const path of ['/platform/order', '/test/PayCallback.php']) {
      player.world.run(() => player.world.features.web.get(`POST ${path}`)!(request, player.world));
    }
  }
  // The client has to know the new VIP level before the login is repeated.
  await until(() => GlobalData.VipLev >= 4);
  await comeBack();
  MonthCardGet.getMe().TurnOff();
  // On a flaky network, the mail for VIPs only arrives with a later login.
  vi.spyOn(GlobalRef.m_vipService, 'TurnOn').mockReturnValue(false);
  GlobalRef.m_vipService.TurnOff();
}

/** Opens the divination with automatic collecting enabled. */
async function openCollecting() {
  const { s_LieMing: divination } = GlobalRef;
  divination.TurnOn();
  await until(() => divination.isOpen);
  // The box is a toggle: tapping it while it is selected would turn collecting off.
  if (!divination.uiView!.checkAuto.selected) await tap('boxAuto');
}

test('with a full bag, collecting stops until there is room or the player taps again', async () => {
  const ann = await play({ level: 60, day: 9, goods: '12_60000' });
  const { s_LieMing: divination } = GlobalRef;
  // Fills whatever room is left, so that not one more fate fits.
  ann.world.run(() => addFates(ann, PLAIN, roomForFates(ann)));
  await until(() => GlobalRef.s_MingGe.Bag.size === GlobalID.getVal(FATE_ROOM));
  // The spy still calls the real method; it just counts the attempts to collect.
  const collect = vi.spyOn(divination, 'GetAll');
  const asks = () => collect.mock.calls.length;
  const hasDrawn = (count: number) => textsOn(find('labCount')!).includes(`${count}/10`);
  await openCollecting();
  for (let count = 1; count <= 10; count++) {
    divination.ask(Divine.ONE);
    // Each draw has to arrive before the next one is asked for, so that the count rises from 1/10
    // to 10/10 one by one.
    await until(() => hasDrawn(count));
  }
  await until(asks);
  // Lets five seconds pass with all answers delivered. A client that kept retrying would raise the
  // count above 1 here.
  for (let second = 0; second < 5; second++) {
    await answered();
    wait(1000);
  }
  expect(asks()).toBe(1);

  // With ten fates drawn, this tap collects them instead of drawing another, which the full bag
  // refuses again.
  await tap('btnDivine');
  await until(() => asks() > 1);
  await answered();
  // Taken after the last answer, so that later attempts can be told apart from those of the tap.
  const before = asks();
  // Makes room for exactly the ten fates that wait on the page.
  ann.world.run(() => fates(ann).bag.splice(0, 10));
  await until(() => hasDrawn(0));
  expect(asks()).toBe(before + 1);
});

test('a new day brings a free divination, also if the server only announces the day', async () => {
  const ann = await play({ level: 60 });
  const page = GlobalRef.s_LieMing;
  page.TurnOn();
  await tap('btnDivineOne');
  // On slow phones, the fate's flight takes a single frame.
  await until(() => page.uiView?.labCount.text === '1/10', 600);
  // The fate must be visible in its cell after the flight, not just counted.
  expect(page.uiView!.listBag.getCell(0)!.getChildByName('fate')!.visible).toBe(true);
  // A bare image bound to the red dot shows its state without opening the window that has it.
  const marker = new Image();
  RedDotBinder.DBind(marker, RedEm.RedEm_Yunshi11);
  expect(marker.visible).toBe(false);
  // Sends the announcement alone. The client has to close the page and offer the free divination
  // again by itself.
  ann.send('28.29');
  await until(() => !page.isOpen && marker.visible);
});

test('without ingots for luck, automatic divination continues', async () => {
  const ann = await play({ level: 60, day: 9, goods: '12_60000|2_1000' });
  const { s_LieMing: divination } = GlobalRef;
  await pay(ann);
  divination.TurnOn();
  await until(() => divination.isOpen);
  // The answer only says that it worked.
  alter({
    '3.66': (sent) => (sent.errcode === AUTO_ON ? { opttype: Divine.AUTO } : sent),
    '3.67': () => undefined,
  });
  await tap('btnLuck');
  await tap('以后每次都自动开运');
  // Even with the bare answer, the client has to switch on the mode and tick the box in the
  // dialog.
  await until(() => divination.autoDiv && LayTipDiv.getMe().uiView!.checkAuto.selected);
  await tap('btnCancel');
  // Takes every ingot, so that the next purchase of luck can't be paid.
  ann.world.run(() => take(ann, [[Resource.INGOTS, countOf(ann, Resource.INGOTS)]], 0));
  await tap('btnDivine');
  await until(() => !divination.autoDiv);
  // Read after the mode has ended, so a further drop proves that drawing goes on without luck.
  const insight = countOf(ann, Resource.INSIGHT);
  await until(() => countOf(ann, Resource.INSIGHT) < insight);
  divination.TurnOff();
});

test('automatic divination runs until luck is used up or the player leaves', async () => {
  const ann = await play({ level: 60, day: 9, goods: '12_60000|2_1000' });
  const { s_LieMing: divination } = GlobalRef;
  await pay(ann);

  await openCollecting();
  const { luckLeft } = divination;
  for (const bought of [1, 2]) {
    // Each round buys luck once by hand, which lowers what is left by one.
    await tap('btnLuck');
    await tap('btnConfirm');
    await until(() => divination.luckLeft === luckLeft - bought);
  }
  await tap('btnLuck');
  await tap('以后每次都自动开运');
  await until(() => divination.autoDiv);
  await tap('btnCancel');
  await tap('btnDivine');
  // The drawing stops first, then the automatic purchase is switched off, as no luck is left.
  await until(() => !divination.AutoLieMing);
  await until(() => !divination.autoDiv);
  expect(divination.luckLeft).toBe(0);

  // With all slots taken, the tap would only collect them.
  await until(() => !textsOn(find('labCount')!).includes('10/10'));

  const insight = () => countOf(ann, Resource.INSIGHT);
  const before = insight();
  await tap('btnDivine');
  await until(() => insight() < before);
  divination.TurnOff();
  await answered();
  // Payments already under way when the page closed are included here, so they don't count as new
  // ones.
  const left = insight();
  wait(5000);
  await answered();
  expect(insight(), 'no more payments after the page was closed').toBe(left);

  divination.TurnOn();
  await tap('boxCrazy');
  await tap('btnCrazy');
  const got = classOf('LayGotItm').getMe();
  await until(() => got.isOpen);
  const counts = got.m_Data!.map(({ itemcount }) => itemcount!);
  // Without a start value, reduce throws for an empty list, so a popup without items fails as
  // well.
  expect(counts.reduce((sum, count) => sum + count)).toBe(20);
});

test('two fates of the maximum level can be fused', async () => {
  const ann = await play({ level: 100, day: 30, goods: '600000_8' });
  // The highest level with its experience filled up.
  const grown = { level: 10, expVal: fateRow(370012, 10)!.upExp };
  ann.world.run(() => {
    for (const id of [370012, 370016]) addFates(ann, id, 1, grown);
  });
  await until(() => GlobalRef.s_MingGe.Bag.size === 2);
  const page = MgrMingGeMerage.getMe();
  page.TurnOn();
  await tap('yunshironghe/listBag/icon:1');
  await tap('yunshironghe/listBag/icon:2');
  await tap('btnFuse');
  await until(() => [...GlobalRef.s_MingGe.Bag.values()].some(({ baseId }) => baseId === 370041));
  // The fusion uses up all eight items from the start.
  expect(countOf(ann, 600000)).toBe(0);
});
