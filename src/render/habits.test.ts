/*
 * Checks that a player who taps by habit at one place loses nothing when the button there has
 * changed. Tests note a place with placeOf, tap it with tapAt whatever lies there by then, and
 * wait with answered before they look at the result. Tapping by name, with tap, is used where the
 * player means a certain button.
 */
import { expect, test } from 'vitest';
import type { Point } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { heroOf } from '../../server/player/heroes';
import { sendMail } from '../../server/player/mail';
import { seeGains } from '../../tests/gains';
import { answered, gift, play } from '../../tests/play';
import { find, placeOf, tap, tapAt, until, wait } from '../../tests/player';
import { MgrHeroLay } from './card/MgrHeroLay';

/**
 * Looked up at each call, so that nothing is kept from an earlier state of the panel.
 */
const panel = () => MgrHeroLay.getMe();
const wornBy = (hero: number) => GlobalRef.s_CEquipMgr.GetHeroEquips(hero)?.length ?? 0;

test('taps at one place dress hero after hero, and undress nobody', async () => {
  // Two of each of four pieces are enough for two heroes, so the third and fourth get nothing.
  const suit = '300101_2|300102_2|300103_2|300104_2';
  await play({ level: 60, heroes: '100505,100205,100304', goods: suit });
  panel().OpenCardTab(0, 3);
  const at = await placeOf('btnEquip');
  const met: number[] = [];
  // The first hero is dressed before any button is sought; afterwards the loop runs as long as
  // there is a next one.
  for (let next = true; next; next = !!find('btnNext')) {
    if (met.length) await tap('btnNext');
    met.push(panel().currID);
    // The first tap dresses the hero. The second falls on whatever took the place of the button,
    // and must not take the equipment off.
    for (let taps = 0; taps < 2; taps++) {
      tapAt(at);
      await answered();
    }
  }
  expect(met.map(wornBy)).toEqual([4, 4, 0, 0]);
});

test('a hero keeps the page of the realm if the place of the button is tapped again', async () => {
  await play({ level: 60 });
  panel().OpenCardTab(0, 0);
  await tap('btnRealm');
  const at = await placeOf('jingjie/useBtn');
  for (let taps = 0; taps < 2; taps++) {
    tapAt(at);
    await answered();
  }
  expect(panel().card!.jingJiePlanId).toBe(1);
});

test('the page of talents offers to exchange none until the player chooses one', async () => {
  await play({ level: 100, day: 15, heroes: '100110', goods: '480012_900' });
  const hero = () => CardUtils.getCardsById(100110)[0]!;
  panel().OpenCardTabByOid(hero().OId, 7);
  await tap('厚土');
  const at = await placeOf('tianfu/btnAct');
  tapAt(at);
  await until(() => hero().vtalentid.length);
  const before = hero().vtalentid;
  // Closing and opening the page forgets which talent was chosen, while the learned one stays with
  // the hero.
  panel().TurnOff();
  panel().OpenCardTabByOid(hero().OId, 7);
  await until(() => find('tianfu'));
  tapAt(at);
  await answered();
  expect(hero().vtalentid).toEqual(before);
});

const amulets = () => CardUtils.getCard(panel().currID)!.rune.length;

// A taken place leads to the same list, through the tip of what is there.
test.each<[string, page: number, place: string, button: string, has: () => unknown]>([
  ['piece', 3, 'boxEquip0', 'wear:1', () => wornBy(panel().currID)],
  ['amulet', 4, 'ExSkill3', 'fuwenbeibao/btnOper:1', amulets],
])('who taps at one place in every list keeps the %s', async (_, page, place, button, has) => {
  await play({ level: 60, goods: '300101_2|390001_3' });
  panel().OpenCardTab(0, page);
  await tap(place);
  const at = await placeOf(button);
  tapAt(at);
  await until(has);
  await tap(place);
  await tap('更换');
  // Once the place is taken, the list also offers to take the piece off. The second tap must not
  // hit that button.
  await placeOf('卸下');
  tapAt(at);
  await answered();
  expect(has()).toBeTruthy();
});

test('卸下 has the same place for pieces with more or fewer buttons and texts', async () => {
  await play({ level: 60, goods: '300701_1|300101_1' });
  panel().OpenCardTab(0, 3);
  await tap('boxEquip0');
  const places: Point[] = [];
  // The two pieces are worn in turn: after the exchange, the first entry of the list is the other
  // one.
  for (const name of ['太初剑', '翠竹剑']) {
    await tap('wear:1');
    await tap('boxEquip0');
    await until(() => find('daojutips8') && find(name));
    places.push(await placeOf('卸下'));
    await tap('更换');
  }
  expect(places[0]).toEqual(places[1]);
});

test('taps where a hero is exchanged never give up the old one', async () => {
  const ann = await play({ level: 60, goods: '701015_40' });
  await gift(ann, { heroes: '100605' });
  const { s_LongShen: page } = GlobalRef;
  page.TurnOn();
  await tap('传奇');
  await until(() => page.uiView!.listFmt.array.length);
  page.uiView!.listFmt.selectedIndex = 0;
  const at = await placeOf('btnDone');
  tapAt(at);
  await until(() => page.TransID);
  const old = page.TransID;
  await placeOf('btnConfirm');
  // The first tap has opened a confirmation for the exchange. Four more at the same place must
  // neither confirm it nor start another, so server and page keep the old hero.
  for (let taps = 0; taps < 4; taps++) {
    tapAt(at);
    await answered();
  }
  expect(heroOf(ann, old)).toBeDefined();
  expect(page.TransID).toBe(old);
});

test('taps where a letter had its gifts delete no other letter', async () => {
  const ann = await play({ level: 60 });
  ann.world.run(() => {
    // Only the second letter has gifts, so one shows the button to collect and the other the
    // button to delete.
    sendMail(ann, { title: '消息', text: '旧闻' });
    sendMail(ann, { title: '冠军', text: '刚刚送到', goods: '2_100' });
  });
  GlobalRef.s_MainMgr.TurnOn();
  await tap('冠军');
  const { x, y } = await placeOf('youjian2/领取');
  tapAt({ x, y });
  await seeGains();
  await tap('youjian2/btnClose');
  await tap('消息');
  // Uses the column of the collecting button but the row of the deleting one, so the two buttons
  // have to differ in x, whatever the height of the letter.
  tapAt({ x, y: (await placeOf('youjian2/删除')).y });
  await answered();
  expect(find('youjian2')).toBeDefined();
  await tap('youjian2/删除');
  await until(() => !find('youjian2'));
});

test('taps on one ornament after another take none of them off', async () => {
  await play({ level: 60, heroes: '100107', goods: '360014_1|360002_1' });
  const hero = CardUtils.getCardsById(100107)[0]!.OId;
  const worn = () => CardUtils.getCard(hero)!.lsitms.length;
  panel().OpenCardTabByOid(hero, 6);
  for (const place of ['boxEquip8', 'boxEquip9']) {
    const before = worn();
    await tap(place);
    await tap('穿戴:1');
    await until(() => worn() > before);
  }
  // Measured once both are worn, since these are the places where a tap could now take something
  // off.
  const places = [await placeOf('boxEquip8'), await placeOf('boxEquip9')];
  // Each ornament is tapped twice, in the order 8, 9, 8, 9.
  for (const at of [...places, ...places]) {
    tapAt(at);
    await answered();
    wait(300);
  }
  expect(worn()).toBe(2);
});
