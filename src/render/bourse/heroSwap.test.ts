/*
 * Plays one swap of heroes from an incomplete choice to the finished exchange, partly through the
 * window and partly with requests sent directly. The window's list is replaced with each answer,
 * so the test fetches offers through a function and waits for a new list before it checks anything
 * that depends on one. The four heroes added for the test keep a fixed order: the first three suit
 * the offer, the last doesn't.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { aptitudes } from '#logic/entity/heroSwap';
import { GetLB } from '#logic/tables/CmnTable';
import { addHero, heroes, templateOf } from '../../../server/player/heroes';
import { alter } from '../../../tests/alter';
import { play } from '../../../tests/play';
import { read, said, tap, until } from '../../../tests/player';
import { MgrChooseJiaoHuanHero } from './MgrChooseJiaoHuanHero';

/** Heroes who start with five stars. */
const born = () => GetLB('cards_cp').where({ star: 5, putOut: 1 });

test('three suitable heroes are swapped for the offered one, who is then gone for other players', async () => {
  // Index of the offer that the altered list marks as sold. -1 matches none. A change shows up
  // with the next list, hence the calls of `renewed`.
  let taken = -1;
  alter({
    '4.43': ({ cardlist, ...list }) => ({
      ...list,
      cardlist: cardlist!.map((offer, at) => ({ ...offer, bsell: at === taken })),
    }),
  });
  const ann = await play({ level: 60, day: 8 });
  const swap = GlobalRef.s_HeroExchange;
  swap.TurnOn();
  const offers = () => (swap as any).MsgHero as { exchangeLB: any; MsgIdx: number }[];
  await until(() => swap.isOpen && offers().length === 6);
  const { exchangeLB: row, MsgIdx: cell } = offers()[0]!;
  await tap('BtnSure');
  expect(said()).toContain('还没选满3位伙伴');

  // One template for each aptitude that the offer asks for, from the offer's camp. The order
  // follows the slots, so `ids[0]` belongs into `Box0`.
  const asked = aptitudes(row).map(
    (zizhi) => born().find((one) => one.fakecamp === row.camp && one.zizhi === zizhi)!.id,
  );
  const stranger = born().find(({ fakecamp }) => fakecamp !== row.camp)!.id;
  const ids = ann.world.run(() =>
    [...asked, stranger].map((template) => addHero(ann, template).cardonlyid),
  );
  // Each slot must know at least one of the new heroes before the picker is opened.
  await until(() =>
    swap.GetCanUseHero().every((list) => list.some(({ OId }) => ids.includes(OId))),
  );
  const picker = MgrChooseJiaoHuanHero.getMe();
  for (const slot of [0, 1, 2]) {
    await tap(`Box${slot}`);
    await until(() => picker.isOpen);
    const { listCard } = picker.uiView!;
    // Looked up by id, since the picker may also list other suitable heroes.
    const at = listCard.array.findIndex(({ OId }) => OId === ids[slot]);
    listCard.selectedIndex = at;
    await tap('JiaoHuanChooseHero/btnSure');
  }
  // The server sends a new list after every swap by any player.
  const renewed = async () => {
    const list = offers();
    swap.send2svr('4.42');
    // Compares the arrays themselves, so a new list counts even if its content is the same.
    await until(() => offers() !== list);
  };
  await renewed();
  // The choice has to survive the new list.
  expect(swap.GetChooseHero()).toEqual(ids.slice(0, 3));

  // An offer that another player has taken may stay in the list.
  taken = 0;
  await renewed();
  expect(await read('ListCard')).toContain('已换走');
  expect(swap.uiView!.BtnSure.disabled).toBe(true);
  taken = -1;
  await renewed();

  // Unsuitable, duplicate and missing heroes are refused.
  const count = () => heroes(ann).all.length;
  const before = count();
  // In turn: a hero of another camp, one hero given three times, which doesn't fill three places,
  // and an id that the player doesn't own.
  const refused: [cards: number[], words: string][] = [
    [[ids[0]!, ids[1]!, ids[3]!], '资质不符，换一位吧'],
    [[ids[0]!, ids[0]!, ids[0]!], '还没选满3位伙伴'],
    [[ids[0]!, ids[1]!, 99999], '这位伙伴已经不在了'],
  ];
  for (const [cardoidlist, words] of refused) {
    // Sent past the window, so that the refusal comes from the server's own checks.
    swap.send2svr('4.44', { buycellid: cell, cardoidlist });
    await until(() => said().includes(words));
  }
  expect(count()).toBe(before);

  await tap('BtnSure');
  await tap('btnConfirm');
  // Three heroes leave and one arrives: with 10 before, 8 remain.
  await until(() => count() === before - 2);
  expect(templateOf(heroes(ann).all.at(-1)!).id).toBe(row.cardid);
  await until(() => offers().every(({ MsgIdx }) => MsgIdx !== cell));
  // 0 marks an empty slot.
  expect(swap.GetChooseHero()).toEqual([0, 0, 0]);
  // The three heroes are gone as well, but the answer must name the taken offer.
  swap.send2svr('4.44', { buycellid: cell, cardoidlist: ids.slice(0, 3) });
  await until(() => said().includes('被人请走了，看看别的吧'));
});
