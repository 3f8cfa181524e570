/*
 * Tests the bag, the vault and selling with a player whose goods are the same before each test.
 * Actions go through taps, direct calls of the managers or raw requests, and the results are read
 * from the client's bag, the drawn lists or the server's own counts. Client and server change at
 * different times, so most steps wait for one of them before the next begins. The last test calls
 * the choice of gems directly, without using the bag.
 */
import { beforeEach, expect, test } from 'vitest';
import { Box, type CheckBox } from '#engine';
import { ContainerType } from '#enmu/item';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityItem } from '#logic/entity/EntityItem';
import { pickGems } from '#logic/entity/gems';
import type { Player } from '../../../server/feature';
import { countOf, give } from '../../../server/goods';
import { heroes } from '../../../server/player/heroes';
import { seeGains, seeList } from '../../../tests/gains';
import { onRequest } from '../../../tests/intercept';
import { gift, play } from '../../../tests/play';
import { read, said, tap, until, wait } from '../../../tests/player';
import { RedDotBinder } from '../base/RedDotBinder';
import { lineUp } from '../forge/readiness';
import { LayGotEasy } from '../item/LayGotEasy';
import { ManagerItemSell } from '../item/ManagerItemSell';
import { MgrEquipAutoSell } from '../item/MgrEquipAutoSell';
import { MgrBag } from './MgrBag';
import type { InBag } from './runtime/RTCellBag';

const STONES = 430031;
const SWORD = 300301;
const CHESTS = 400007;
const KEYS = 430038;
const DRAGON = 421001;
const COPPER = 701001;

/** Index of the checkbox for purple equipment with three stars, such as the sword. */
const PURPLE_OF_3 = 10;

let ann: Player;
const bag = () => GlobalData.data.GetBag;
const shown = () => GlobalRef.s_Bag.uiView!.listItems.array as EntityItem[];
const names = () => shown().map(({ baseInfo }) => baseInfo!.name);

// The tests count on these numbers: 20 stones in one stack, two separate swords, and fragments of
// which 120 make two heroes while 49 aren't enough for one.
beforeEach(async () => {
  const goods = `${STONES}_20|${SWORD}_2|${CHESTS}_5|${DRAGON}_120|421005_49`;
  ann = await play({ level: 60, goods });
});

test('the bag lists items by page, and composes all heroes with enough fragments', async () => {
  await tap('btnBag');
  await until(() => GlobalRef.s_Bag.isOpen);
  expect(names()).toContain('强化石');
  expect(names()).not.toContain('惊雷剑');
  await tap('tabBagType/装备');
  expect(names()).toContain('惊雷剑');
  await tap('tabBagType/碎片');
  expect(shown().map(({ dwCount }) => dwCount)).toEqual([120, 49]);

  const before = heroes(ann).all.length;
  // There are no fragments of two-star heroes.
  await tap('Btn0');
  // Index 0 filters for two stars. Nothing matches, so the message appears although other
  // fragments would suffice.
  await tap('BtnHeCheng');
  expect(said()).toContain('没有可以合成的碎片');
  // The second tap on the same star removes the filter, so the next attempt covers all fragments.
  await tap('Btn0');
  await tap('BtnHeCheng');
  await seeList(LayGotEasy.getMe());
  // Both heroes come from the 120 fragments, at 50 each, which leaves the 20 expected below.
  expect(heroes(ann).all).toHaveLength(before + 2);
  await until(() => GlobalRef.s_Bag.GetFragCnt(DRAGON) === 20);

  // The next opening shows the items again, whichever page was opened before.
  await seeGains();
  GlobalRef.s_Bag.TurnOff();
  GlobalRef.s_Bag.OpenBagByType(MgrBag.BT_Equip);
  expect(names()).toContain('惊雷剑');
  // After an opening with a requested page, a plain one must start with the items again.
  GlobalRef.s_Bag.TurnOff();
  GlobalRef.s_Bag.TurnOn();
  expect(names()).toContain('强化石');
});

test('new items are marked until the player has seen them', async () => {
  const marked = () =>
    (shown() as InBag[]).flatMap(({ isNew, dwBaseId }) => (isNew ? dwBaseId : []));
  // Closes the bag again, because only closing it removes the marks.
  const look = async () => {
    GlobalRef.s_Bag.TurnOn();
    await until(() => GlobalRef.s_Bag.isOpen);
    const found = marked();
    GlobalRef.s_Bag.TurnOff();
    return found;
  };
  // The first look makes the goods from the start known.
  expect(await look()).toEqual([]);
  // The stones join a stack that has been seen, so only the key may be marked.
  ann.world.run(() => give(ann, `${STONES}_5|${KEYS}_1`));
  await until(() => bag().GetItemCnt(KEYS) > 0);
  expect(await look()).toEqual([KEYS]);
  expect(await look()).toEqual([]);
});

test('the dot disappears if the player leaves the bag right after using what was waiting', async () => {
  // Starts again with exactly the fragments for one hero, so that nothing else can keep the dot
  // lit.
  ann = await play({ level: 60, goods: `${DRAGON}_50` });
  const dot = new Box();
  RedDotBinder.DBind(dot, RedEm.RedEm_Beibao);
  GlobalRef.s_Bag.TurnOn();
  await until(() => GlobalRef.s_Bag.isOpen && dot.visible);
  GlobalRef.send2svr('3.43', { useinfos: [{ itemid: DRAGON, itemcount: 1 }] });
  await until(() => !GlobalRef.s_Bag.GetFragCnt(DRAGON));
  // Leaves without waiting for the delayed redraw, which then finds the bag closed and must still
  // update the dot.
  GlobalRef.s_Bag.TurnOff();
  await until(() => !dot.visible);
});

test('items move to the vault and back, immediately or from their tip', async () => {
  GlobalRef.s_Cangku.TurnOn();
  await until(() => GlobalRef.s_Cangku.isOpen);
  const vault = GlobalData.data.Vault;
  const stones = bag().getItemByBaseId(STONES)!;
  // The second argument says where the stack is now: false means in the bag, so it moves to the
  // vault.
  GlobalRef.s_Cangku.move(stones, false);
  await until(() => vault.GetItemCnt(STONES) === 20);
  expect(bag().GetItemCnt(STONES)).toBe(0);
  // The vault counts stacks and not pieces, so 20 stones are 1 of 200.
  expect(await read('labCountVault')).toBe('1/200');
  await tap('listItemsVault/ctn');
  // Without fast mode, the tap has only opened a tip, and this button in it moves the item.
  await tap('取出');
  await until(() => bag().GetItemCnt(STONES) === 20);
  await tap('btnFastAccess');
  await tap('listItemsPack/ctn');
  await until(() => vault.items.size === 1);
  await tap('listItemsVault/ctn');
  await until(() => vault.items.size === 0);
});

test("selling refunds an item's price once, and what was invested in equipment", async () => {
  const copper = () => countOf(ann, COPPER);
  const [sword] = bag().getItemsByBaseId(SWORD)!;
  GlobalRef.send2svr('3.179', { optype: 0, itemonlyid: sword.i64Id });
  // The server takes the stones first, and the client learns the new level afterwards. Both must
  // have happened before the counts below are kept.
  await until(() => countOf(ann, STONES) < 20);
  await until(() => sword.swlev === 1);
  const [stones, paid] = [countOf(ann, STONES), copper()];
  ManagerItemSell.getMe().open4Sell([sword]);
  await tap('btnConfirm');
  await until(() => bag().GetItemCnt(SWORD) === 1);
  // 2000 is the price of the sword. Copper that was spent on it may come on top, so there is no
  // exact sum.
  expect(copper()).toBeGreaterThanOrEqual(paid + 2000);
  expect(countOf(ann, STONES)).toBeGreaterThan(stones);
  // Passes a template id where the id of an object belongs, so the bag holds no such item.
  ManagerItemSell.getMe().sellItems([STONES], [1]);
  await until(() => said().includes('道具已经不在背包里了'));
});

test('part of a stack is sold once, whether or not the server also sends what is left', async () => {
  const stones = bag().getItemByBaseId(STONES)!;
  const item = { i64ItemID: stones.i64Id, dwBaseID: STONES, dwCount: 15 };
  // The answer to a sale, made by hand: it names the stack and the 5 pieces sold from it.
  const sold = { maincmd: 3, subcmd: 105, deleteitems: [stones.i64Id], erritems: [5] };
  let isAsked = false;
  onRequest(() => {
    isAsked = true;
  });
  // The stack goes from 20 to 15 and then to 10. In the first round the server also sends the
  // remaining 15, and the answer must not subtract the 5 again.
  for (const [tells, left] of [
    [true, 15],
    [false, 10],
  ] as const) {
    isAsked = false;
    ManagerItemSell.getMe().sellItems([stones.i64Id], [5]);
    await until(() => isAsked);
    ann.world.run(() => {
      if (tells) ann.send('3.2', { btPosition: ContainerType.CT_Normal, item });
      ann.send('2.6', sold);
    });
    // left + 5 is the count before this sale, so this waits for the first change of any kind.
    await until(() => stones.dwCount !== left + 5);
    // Leaves time for a second subtraction, which would otherwise go unnoticed.
    wait(100);
    expect(stones.dwCount).toBe(left);
  }
});

test('equipment of the ticked kinds is sold with one tap, except strengthened pieces', async () => {
  const [worked] = bag().getItemsByBaseId(SWORD)!;
  GlobalRef.send2svr('3.179', { optype: 0, itemonlyid: worked.i64Id });
  await until(() => worked.swlev === 1);
  await tap('btnBag');
  await tap('btnSellEquips');
  await tap('btnSell');
  // Nothing is ticked yet, so both swords must stay.
  expect(said()).toContain('没有符合条件的装备');
  expect(bag().GetItemCnt(SWORD)).toBe(2);
  const { m_checkBoxs } = MgrEquipAutoSell.getMe() as unknown as { m_checkBoxs: CheckBox[] };
  m_checkBoxs[PURPLE_OF_3]!.selected = true;
  await tap('btnSell');
  await until(() => bag().GetItemCnt(SWORD) === 1);
  // Of the two swords, the strengthened one must be the one that is left.
  expect(worked.dwCount).toBe(1);
});

test('equipment that the line-up should wear is not sold with the rest', async () => {
  await tap('btnBag');
  await tap('btnSellEquips');
  await until(() => MgrEquipAutoSell.getMe().isOpen);
  const { m_checkBoxs } = MgrEquipAutoSell.getMe() as unknown as { m_checkBoxs: CheckBox[] };
  m_checkBoxs[PURPLE_OF_3]!.selected = true;
  const wanted = GlobalRef.s_CEquipMgr.wantedBy(lineUp()).size;
  expect(wanted).toBeGreaterThan(0);
  // One more sword than at the start, so that there is something to sell beyond what the line-up
  // needs.
  await gift(ann, { goods: `${SWORD}_1` });
  await tap('btnSell');
  await until(() => bag().GetItemCnt(SWORD) === wanted);
});

test('gems are picked until they reach the target', () => {
  const pick = (levels: number[], target: number) => {
    const groups: Parameters<typeof pickGems>[0] = [];
    // Only the level is given, as the pick needs nothing else of a gem here.
    const gems = levels.map((lev) => ({ gemTpl: { lev } as never }));
    const isEnough = pickGems(groups, gems, target);
    return [isEnough, groups.map(({ lev, count }) => [lev, count])];
  };
  // The two gems of level 1 reach level 2 together, so the gem that already has it isn't picked.
  expect(pick([2, 1, 1], 2)).toEqual([true, [[1, 2]]]);
  // A failed pick still lists what was found, so the caller has to look at the returned flag.
  expect(pick([1], 2)).toEqual([false, [[1, 1]]]);
});
