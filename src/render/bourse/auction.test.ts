/*
 * Plays the auction house through its windows and compares what the player sees with what the
 * server holds. `play` creates the players, `tap` and `read` work on the open window, and
 * `world.run` changes server data directly. Where two players take part, the buyer is created last
 * and is the one whose window is used. `alter` rewrites answers of the server before the client
 * gets them, to add items that the client doesn't know. Answers arrive later, so steps that depend
 * on one wait with `until`.
 */
import { afterEach, expect, test } from 'vitest';
import { BourseItemType as Type } from '#enmu/item';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { SELLERS } from '#logic/entity/auction';
import { encodeBody } from '#logic/net/encoder';
import { typeOf } from '#logic/net/schemas';
import { SECOND } from '#utils/ms';
import { HOUR, MINUTE } from '#utils/seconds';
import type { Player } from '../../../server/feature';
import { list, stall } from '../../../server/features/auction/stalls';
import { gemBag } from '../../../server/features/gemBag';
import { addOrnament, ornaments } from '../../../server/features/ornamentBag';
import { countOf } from '../../../server/goods';
import { bag } from '../../../server/player/bag';
import { hold } from '../../../server/player/privileges';
import { alter } from '../../../tests/alter';
import { seeGains } from '../../../tests/gains';
import { play } from '../../../tests/play';
import { find, read, said, tap, until, wait } from '../../../tests/player';
import { spending } from '../../../tests/spending';
import { LayGotEasy } from '../item/LayGotEasy';
import { TipEquips } from '../tips/TipEquips';
import { LayBourseGo } from './LayBourseGo';

const SWORD = 300501;
const RING = 360011;
const GEM = 350001;
const DIAMONDS = 72;
/** An item that only newer clients know. */
const UNKNOWN = 9_999_999;

// The window is shared by all tests and would otherwise still be open in the next one.
afterEach(() => LayGotEasy.getMe().TurnOff());

/**
 * Gives undefined while the player has no sword, so `until` can wait for its arrival and the tests
 * can check that it has left the bag.
 */
const swordOf = (player: Player) => bag(player).items.find(({ dwBaseID }) => dwBaseID === SWORD);

/** Creates a player with a sword that was listed some hours ago. */
async function sellerOfSword(price: number, hours: number) {
  // Goods are written as id and count: `300501_1` is one sword.
  const seller = await play({ level: 60, day: 8, goods: `${SWORD}_1` });
  const sword = swordOf(seller)!;
  seller.world.run(() => {
    const gem = { gemitemid: GEM, gemonlyid: 77, lev: 1, ExpandLev: 0 };
    // Level and gem are set before the listing, so that a purchase can show which of them goes
    // along with the sword.
    Object.assign(sword, { intenlev: 12, gems: [gem], gemstoneID: GEM });
    const id = sword.i64ItemID;
    const lot = list(seller, { family: Type.Type_HornEquip, id, count: 1, price, days: 7 });
    // Listing times are in seconds: with 2 hours the lot looks as if it had been listed 7200 s
    // ago.
    lot.auctiontime -= hours * HOUR;
  });
  return seller;
}

test('a purchased sword keeps its level, while the seller gets the gem and the price', async () => {
  const seller = await sellerOfSword(204, 2);
  // The record of the item may say no more than its level.
  const insdata = encodeBody(typeOf(seller.world.schemas, 'stItem')!, { intenlev: 12 });
  // It may also answer with another page than the requested one.
  alter({
    '4.5': ({ itms, ...page }) => ({
      ...page,
      itms: itms!.flatMap((lot) => [
        { ...lot, itemid: UNKNOWN },
        { ...lot, insdata },
      ]),
      idx: 2,
      totalcnt: 11,
    }),
  });
  // The buyer joins after `alter`, so the pages requested from here on are the altered ones.
  const buyer = await play({ level: 60, day: 8, goods: `${DIAMONDS}_1000` });
  // Counts from here on. The result has the form `72_224`, item and amount, and is empty if
  // nothing was spent.
  const spent = spending(buyer);
  GlobalRef.s_TabExchange.TurnOn();
  await until(() => find('buy'));
  // The altered page puts an unknown item before the sword, and the sword must still be offered.
  // Two hours after listing, the price of 204 carries a surcharge of 20.
  expect(await read('listRwd')).toMatch(/凤鸣剑.* 204 \+20 公示/);
  // The client has to follow the page in the answer: index 2, with 11 entries spread over 2 pages.
  expect(await read('LabPage')).toBe('2 / 2');

  // Somebody else's sword can only be looked at.
  await tap('thing');
  const tip = TipEquips.getMe();
  await until(() => tip.isOpen);
  expect(tip.uiView!.boxBtn.visible).toBe(false);
  tip.TurnOff();

  await tap('buy');
  // 204 and the surcharge of 20 make 224.
  expect(await read('labTotal')).toBe('224');
  await tap('btnBuy');
  await until(() => swordOf(buyer));
  // The level arrives with the buyer, but the gem doesn't: it is in the seller's gem bag, as the
  // next check shows.
  expect(swordOf(buyer)).toMatchObject({ intenlev: 12, gems: [] });
  expect(gemBag(seller).gems).toMatchObject([{ gemonlyid: 77 }]);
  expect(spent()).toBe(`${DIAMONDS}_224`);
  // The seller earns the full 224, surcharge included. The money waits in the stall until it is
  // claimed.
  expect(stall(seller)).toMatchObject({ lots: [], gold: 224, log: [{ logtype: 0, money: 224 }] });
  await seeGains();
  expect(await read('imgnull')).toBe('这一类没人卖，换一类看看');
});

test('buying a listing that is already sold costs nothing and removes it from the page', async () => {
  const seller = await sellerOfSword(204, 5);
  const buyer = await play({ level: 60, day: 8, goods: `${DIAMONDS}_1000` });
  const spent = spending(buyer);
  GlobalRef.s_TabExchange.TurnOn();
  await tap('buy');
  // Empties the stall behind the buyer's open dialog, which still shows the lot. The purchase
  // therefore has to be refused after the request.
  seller.world.run(() => {
    stall(seller).lots = [];
  });
  await tap('btnBuy');
  await until(() => said().includes('被人抢先了，看看别的吧'));
  // The refusal also closes the dialog, so the outdated offer can't be tried again.
  await until(() => !find('daojugoumai'));
  expect(await read('imgnull')).toBe('这一类没人卖，换一类看看');
  expect(spent()).toBe('');
});

test('a listing that expires while its dialog is open is no longer offered', async () => {
  const seller = await sellerOfSword(204, 5);
  const { world } = seller;
  // The lot ends 60 s from now, which leaves it on sale while the buyer opens the dialog.
  world.run(() => Object.assign(stall(seller).lots[0]!, { auctionendtime: world.now + MINUTE }));
  await play({ level: 60, day: 8, goods: `${DIAMONDS}_1000` });
  GlobalRef.s_TabExchange.TurnOn();
  await tap('buy');
  await until(() => find('daojugoumai'));
  // Moving the clock by the same 60 s brings it exactly to the end of the lot, without any
  // purchase.
  world.switches.ahead += MINUTE;
  await until(() => said().includes('这件已经不卖了') && !find('daojugoumai'));
});

test('an item is listed, withdrawn, and relisted after it has expired, and earnings can be claimed', async () => {
  const ann = await play({ level: 60, day: 8, goods: `${SWORD}_1` });
  // Fetched anew on each call, so the checks see the current state of the stall.
  const own = () => stall(ann);
  // An unknown item precedes each own lot, so the client receives two entries for every lot on the
  // server.
  alter({
    '4.6': ({ itms, ...stall }) => ({
      ...stall,
      itms: itms!.flatMap((lot) => [{ ...lot, itemid: UNKNOWN }, lot]),
    }),
  });
  GlobalRef.s_TabExchange.TurnOn();
  await tap('我的交易');
  await tap('去上架');
  // Fills in the dialog and confirms it. The term of 7 is the same for all offers, only the price
  // varies.
  const offer = async (price: string) => {
    await until(() => find('inputPrice'));
    (find('inputPrice') as any).typed(price);
    (find('inputTime') as any).typed('7');
    await tap('btnUse');
  };
  await tap('JiaoYiSuo3/thing');
  // Without the privilege the button leads to its purchase. Once the privilege is held, the open
  // dialog has to change its button by itself.
  expect(await read('btnUse')).toBe('激活特权');
  ann.world.run(() => hold(ann, SELLERS));
  await until(async () => (await read('btnUse')) === '上架');
  // 501 is just above the highest price allowed for the sword and 500 is accepted. The dialog has
  // to stay open after the refusal, because the next offer uses its fields again.
  await offer('501');
  await until(() => said().includes('价格超出范围'));
  await offer('500');
  await until(() => own().lots.length);
  // A listed item leaves the bag, and taking it down below brings it back.
  expect(swordOf(ann)).toBeUndefined();

  await tap('我的摊位');
  await tap('takeDown');
  await tap('btnConfirm');
  await until(() => swordOf(ann));
  expect(own().lots).toEqual([]);

  await tap('去上架');
  await tap('凤鸣剑');
  await offer('500');
  await until(() => own().lots.length);
  // A sold listing keeps its row, so that nobody takes down the next one.
  await tap('我的摊位');
  // A copy with another id is put in front of the real lot and removed again, which looks to the
  // client like a sale.
  const sold = { ...own().lots[0]!, id: 1 };
  ann.world.run(() => own().lots.unshift(sold));
  // Two lots with an unknown item each make 4 entries. Without this wait, the copy could be gone
  // before the client has ever seen it.
  await until(() => GlobalRef.s_Stall.lots.length === 4);
  ann.world.run(() => own().lots.shift());
  await until(async () => (await read('JiaoYiSuo4')).includes('已经离架'));
  ann.world.run(() => {
    // A lot whose end is now has expired, so its row offers `relist`. The earnings are set in the
    // same step for the claim below.
    own().lots[0]!.auctionendtime = ann.world.now;
    own().gold = 640;
  });
  await tap('我的摊位');
  await tap('relist');
  await offer('400');
  // Relisting changes the price of the lot in place: 500 becomes 400 at the same index.
  await until(() => own().lots[0]!.price === 400);
  await tap('BtnGet');
  // Exactly 640, as the player was created without diamonds.
  await until(() => countOf(ann, DIAMONDS) === 640);
  expect(own().gold).toBe(0);

  // Relisted goods need no reminder in the city.
  GlobalRef.s_TabExchange.TurnOff();
  wait(3 * SECOND);
  expect(LayBourseGo.getMe().isOpen).toBe(false);
});

test('a listed ornament leaves the page with items to offer', async () => {
  const ann = await play({ level: 60, day: 8 });
  ann.world.run(() => {
    hold(ann, SELLERS);
    // The ring has to be the only ornament. Otherwise the page wouldn't be empty after the
    // listing, and the last check would wait in vain.
    ornaments(ann).bag = [];
    addOrnament(ann, RING);
  });
  GlobalRef.s_TabExchange.TurnOn();
  await tap('我的交易');
  await tap('去上架');
  await tap('tabChange/饰品');
  await tap('JiaoYiSuo3/thing');
  await until(() => find('inputPrice'));
  (find('inputPrice') as any).typed('50');
  (find('inputTime') as any).typed('7');
  await tap('btnUse');
  // The note for an empty page proves that the listed ring has left it.
  await until(() => find('imgnull'));
});
