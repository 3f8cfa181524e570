/*
 * Plays the garden from both ends: taps and queries go through the client's page, while goods,
 * deeds and beds are read from the server's player. Four tests start a player with `play` and wait
 * with `until` after each action, since the page learns of a change only once the server has
 * answered. To avoid real waiting, some steps alter the server's state directly inside
 * `world.run`. The last test needs no player and compares harvests with prices in the tables.
 */
import { expect, test } from 'vitest';
import { worth } from '#balance';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { CaiYuanOpDef as Act } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { cropRow, priceOfQuality } from '#logic/entity/garden';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { type Goods, pairsOf } from '#utils/pairs';
import { Deed, timesDone } from '../../../server/deeds';
import type { Player } from '../../../server/feature';
import { garden } from '../../../server/features/garden';
import { countOf } from '../../../server/goods';
import { seeGains } from '../../../tests/gains';
import { play } from '../../../tests/play';
import { said, tap, until } from '../../../tests/player';
import { spending } from '../../../tests/spending';
import { timeStops } from '../../../tests/steady';

const page = () => GlobalRef.s_Garden;
/**
 * Locked plots have no bed, so this may only be used for plots that the player's level has opened.
 */
const bed = (plot: number) => page().bedOf(plot)!;
const ripen = (player: Player) =>
  player.world.run(() => {
    // An end at 0 lies before any current time, so the server regards the crops as fully grown.
    for (const one of Object.values(garden(player).beds)) one.endsAt = 0;
  });

test('a seed grows, ripens while one looks, and brings its harvest once', async () => {
  // Goods are written as id and count, separated by bars: 100000 of item 1 and 100 of item 2.
  const ann = await play({ level: 31, goods: '1_100000|2_100' });
  timeStops();
  const spent = spending(ann);
  page().TurnOn();
  await until(() => page().isOpen);
  // Plots count from 1 but boxes from 0, so `box3` below is plot 4, the first locked one at level
  // 31.
  expect([1, 2, 3, 4, 5, 6].filter((plot) => page().bedOf(plot))).toEqual([1, 2, 3]);
  await tap('box3');
  expect(said()).toContain('40级才开');

  await tap('box0');
  await tap('萝卜');
  await tap('播种');
  await until(() => bed(1).timeend);
  // The first crop takes a minute, and the page may be some seconds behind.
  expect(bed(1).timeend - GlobalData.data.SvrSecs).toBeLessThanOrEqual(70);

  // Faster growth needs a confirmation.
  await tap('box0');
  // The tap alone must cost nothing; one piece of item 2 is taken only after the confirmation.
  expect(spent()).toBe('');
  await tap('确定');
  await until(() => bed(1).growupseed === 1);
  expect(spent()).toBe('2_1');

  // Counted after sowing and speeding up, so that only the harvest can raise it.
  const copper = countOf(ann, 1);
  await tap('一键收获');
  await until(() => !bed(1).growupseed);
  expect(countOf(ann, 1)).toBeGreaterThan(copper);
  expect(timesDone(ann, Deed.HARVEST)).toBe(1);

  // The server reports ripe crops without a request.
  await until(() => page().ask({ querytype: Act.COP_SowSeeds, parm1: 2, parm2: 1, parm3: 2 }));
  await until(() => bed(2).timeend);
  ripen(ann);
  // `growupseed` holds the id of the ripe seed, hence 2 here and 1 for the first plot.
  await until(() => bed(2).growupseed === 2);
});

test('all free beds are sown at once, for the price that is shown', async () => {
  // Level 41 is past the 40 that plot 4 asks for, so four beds are free, as the label of the
  // sowing button confirms.
  const ann = await play({ level: 41, goods: '1_100000' });
  const spent = spending(ann);
  page().TurnOn();
  await until(() => page().isOpen);
  await tap('一键播种');
  await tap('良种');
  await tap('播种4畦');
  await until(() => page().free.length === 0);
  const each = GetLB('farm_zhongzi_cp').getDetail(12)!.totalSrcCost![0]!.value;
  // Four beds are sown, yet the expected bill is twice the cost in row 12: at a cost of 50 it
  // would be `1_100`.
  expect(spent()).toBe(`1_${2 * each}`);
  // Pairs of seed and quality. The chosen 良种 is quality 2 everywhere, while the seed differs
  // between the first two beds and the others.
  expect([1, 2, 3, 4].map((plot) => [bed(plot).lastseed, bed(plot).lastseedqua])).toEqual([
    [2, 2],
    [2, 2],
    [1, 2],
    [1, 2],
  ]);
});

test('what clients must not do is refused as a whole', async () => {
  const ann = await play({ level: 31, goods: '1_100000' });
  const spent = spending(ann);
  // Kept as text, because the garden object itself may change in place and would then equal
  // itself.
  const before = JSON.stringify(garden(ann));
  const sown = (seed: number, quality: number, plot: number) => ({
    val1: seed,
    val2: quality,
    val3: plot,
  });
  // The first query names plot 1 twice; its first entry must not take effect either. Others use
  // qualities outside 1 to 5, or a plot that level 31 hasn't opened.
  for (const query of [
    { querytype: Act.COP_PlatAll, parm6: [sown(1, 3, 1), sown(2, 3, 1)] },
    { querytype: Act.COP_PlatAll, parm6: [sown(1, -1, 1)] },
    { querytype: Act.COP_PlatAll, parm6: [sown(1, 6, 1)] },
    { querytype: Act.COP_SowSeeds, parm1: 1, parm2: 5, parm3: 1 },
    { querytype: Act.COP_SowSeeds, parm1: 4, parm2: 1, parm3: 1 },
    { querytype: Act.COP_SowSeeds, parm1: 5, parm2: 1, parm3: 1 },
    { querytype: Act.COP_SowSeeds, parm1: 1, parm2: 1, parm3: 6 },
    { querytype: Act.COP_ReqGetAll, parm4: [1, 1] },
    { querytype: Act.COP_DoPreSeed, parm1: 1, parm2: 1, parm3: 1 },
    { querytype: 11 },
  ]) {
    await until(() => page().ask(query));
  }
  await until(() => page().ask({ querytype: 11 }));
  expect([JSON.stringify(garden(ann)), spent()]).toEqual([before, '']);
});

test('with its card the garden pays each day, and sows the next crop by itself', async () => {
  const ann = await play({ level: 31, goods: '1_100000' });
  page().TurnOn();
  await until(() => page().isOpen);
  const { rechargeId } = GetLB('yueka_cp').getDetail(29)!;
  // Reports the payment on the server directly; the page then has to notice the card by itself.
  ann.world.run(() => ann.world.features.paid(ann, rechargeId, ''));
  await until(() => page().hasCard);
  // Counted once the card is active, so that the difference of 60 is the daily pay alone.
  const ingots = countOf(ann, 2);
  await tap('ctn');
  await until(() => page().uiView!.got.visible);
  await seeGains();
  await tap('ctn');
  expect([countOf(ann, 2) - ingots, page().uiView!.labGot.text]).toEqual([60, '1/30']);

  await until(() => page().ask({ querytype: Act.COP_SowSeeds, parm1: 1, parm2: 1, parm3: 1 }));
  await until(() => bed(1).timeend);
  await tap('btnPre');
  await tap('box0');
  await tap('灵芝');
  await tap('btnSow');
  // The plan is stored beside the growing crop. Harvesting later moves seed 4 from `prepireseed`
  // to `lastseed` and leaves 0 behind.
  await until(() => bed(1).prepireseed === 4);
  ripen(ann);
  await until(() => bed(1).growupseed);
  await tap('btnPre');
  const roses = countOf(ann, 206191);
  await tap('一键收获');
  await until(() => bed(1).lastseed === 4);
  expect([bed(1).prepireseed, countOf(ann, 206191) - roses]).toEqual([0, 1]);

  // A seed beyond today's limit is planted at midnight.
  ann.world.run(() => {
    // Three plantings of seed 1 use up today's limit. The harvest must therefore leave the plan in
    // place, and `newDay`, called by hand below, must carry it out.
    garden(ann).planted = { 1: 3 };
    garden(ann).beds[1]!.next = 1;
  });
  ripen(ann);
  await until(() => bed(1).growupseed);
  await until(() => page().ask({ querytype: Act.COP_ReqRwd, parm1: 1 }));
  await until(() => !bed(1).growupseed);
  expect(bed(1).prepireseed).toBe(1);
  ann.world.run(() => ann.world.features.eachSafely('newDay', ann));
  await until(() => bed(1).lastseed === 1);
  expect(bed(1).prepireseed).toBe(0);
});

test('on every soil each step of a seed brings more than it costs', () => {
  const copper = ResTypeEm.GetResItemID(1);
  // Copper counts as 1 each and other items by their worth, so rewards and prices share a unit: 5
  // copper and 2 items worth 10 make 25.
  const worthOf = (goods: Goods) =>
    pairsOf(goods).reduce((sum, [id, n]) => sum + n * worth(id === copper ? 1 : id, 30), 0);
  const poor = CmnTable.GetLBList('farm_jiangli_cp').filter(({ index, id, quality, rwd }) => {
    const before = cropRow(index, id, quality - 1);
    // The lowest quality has no row below it and thus no step to compare.
    if (!before) return false;
    const more = worthOf(rwd ?? []) - worthOf(before.rwd ?? []);
    // Breaking even is too little: a step that costs 100 must bring at least 101 in whole copper.
    return more <= worthOf(priceOfQuality(id, quality - 1, quality));
  });
  // Comparing the rows instead of their number makes a failure show which ones are too poor.
  expect(poor).toEqual([]);
});
