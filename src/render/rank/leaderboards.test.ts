/*
 * Walks through the leaderboards as a player would, from the wall to the pages behind it and to
 * the gifts for first achievers. Replies from the server take time, so each step waits for the
 * rows or windows it needs. One test swaps the table of rankings to check that tabs and titles
 * follow the table, and another changes the player's level on the server to create a new first
 * achiever.
 */
import { expect, test } from 'vitest';
import { RankEm } from '#enmu/rank';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { playerName } from '#utils/playerName';
import { role } from '../../../server/core/accounts';
import { seeGains } from '../../../tests/gains';
import { otherRows } from '../../../tests/otherRows';
import { play } from '../../../tests/play';
import { find, read, said, tap, until } from '../../../tests/player';
import { MgrCardInfo } from '../people/MgrCardInfo';
import { drawBoard } from './drawBoard';
import { PanelAchievers } from './PanelAchievers';

test('every list on the wall has its first one, and leads to a page with the player on it', async () => {
  await play({ level: 60, day: 8 });
  const { s_RankEntry: wall, s_RankMgr: page, s_KF_Rank: cities } = GlobalRef;
  wall.TurnOn();
  const firsts = () => shownOn(wall).map(({ first }) => first.dataSource?.name);
  // The leaders arrive one ranking at a time, so this waits until the last entry has a name.
  await until(() => firsts().every(Boolean));

  await tap('listBoard/战力榜');
  await until(() => page.isOpen && page.uiView!.listRank.array.length);
  // The rank is left open, since an unlisted player has 0, which is a number too.
  expect(page.uiView!.rowOwn.dataSource).toMatchObject({
    name: playerName(GlobalData.name),
    rank: expect.any(Number),
  });
  await tap('tabRank1/等级');
  await until(async () => /60级/.test(await read('listRank')));

  // Players who aren't listed see their own value, too.
  for (const type of [RankEm.RankEm_Lev, RankEm.RankEm_ZhanLi, RankEm.RankEm_KF_Tianti]) {
    // With no rows the player can't be found in the list, so the row must come from his own data.
    drawBoard(page.uiView!, type, []);
    const { rank, value } = page.uiView!.rowOwn.dataSource;
    // Accepts a plain number, a level such as 60级, or a shortened power such as 12.3万.
    expect([rank, value]).toEqual([0, expect.stringMatching(/^[\d.]+[级万]?$/)]);
  }

  // The page is still open from before, so this also covers the change from tabs to seals in
  // place. Category 2 starts with the seal at index 1, not the one at 0.
  page.OnByMain(2);
  expect(page.uiView!.tabRank2.selectedIndex).toBe(1);
  await until(() => page.uiView!.listRank.array.length);
  // Tapping a row of a hero ranking requests that hero, and his card opens when the reply comes.
  await tap('listRank/name');
  await until(() => MgrCardInfo.getMe().isOpen);
  MgrCardInfo.getMe().TurnOff();
  page.TurnOff();
  // Ranking pages leave other windows open, so the wall is still there underneath.
  expect(wall.isOpen).toBe(true);

  for (const tab of [0, 1, 2]) {
    cities.openWithIndex(tab);
    // More than three rows, so the list goes on below the podium.
    await until(() => cities.uiView!.listRank.array.length > 3);
  }
});

test('other tables may have other rankings, each with a tab of its name', async () => {
  await play({ level: 60 });
  const { s_RankEntry: wall, s_RankMgr: page } = GlobalRef;
  // Category 1 has one ranking that the wall shows by itself, 战力榜. Categories 2 and 7 have none of
  // those, so each gets an entry through its first ranking. For category 2 that is 阳榜, although 阴榜
  // comes earlier in the table.
  const boards = [
    { id: 1, name: '充值榜', type: RankEm.RankEm_ChongZhi, index: 1, show: 1 },
    { id: 2, name: '等级榜', type: RankEm.RankEm_Lev, index: 1, show: 1 },
    { id: 3, name: '战力榜', type: RankEm.RankEm_ZhanLi, index: 1, show: 1 },
    { id: 4, name: '成就榜', type: RankEm.RankEm_AchPoint, index: 1, show: 1 },
    { id: 5, name: '阴榜', type: RankEm.RankEm_Shen, index: 2, show: 1 },
    { id: 6, name: '阳榜', type: RankEm.RankEm_Mo, index: 2, show: 1 },
    { id: 7, name: '悬赏榜', type: RankEm.RankEm_XuanShang, index: 7, show: 1 },
  ];
  otherRows('paihangbang_cp', () => boards);
  wall.TurnOn();
  await until(() => wall.isOpen);
  expect(shownOn(wall).map(({ title }) => title)).toEqual(['战力榜', '阳榜', '悬赏榜']);

  await tap('listBoard/战力榜');
  await tap('tabRank1/等级');
  await until(async () => /60级/.test(await read('listRank')));
  expect(await read('labTitle')).toBe('等级榜');
  // Without a type the page opens on the category's first ranking, which here isn't the one on the
  // wall.
  page.OnByMain(1);
  expect(await read('labTitle')).toBe('充值榜');
  page.OnByMain(2);
  expect(await read('labTitle')).toBe('阳榜');
  // No ranking in this table belongs to that seal, so it has to be hidden.
  expect(find('tabRank2/主角')).toBeFalsy();
  await tap('tabRank2/阴');
  expect(await read('labTitle')).toBe('阴榜');
  page.TurnOff();
});

test("a gift for another player's first can be taken once, and none for goals not reached yet", async () => {
  const player = await play({ level: 60 });
  const { s_RankRwdMgr: gifts, s_RankEntry: wall } = GlobalRef;
  // Gifts are reported by the server after login, so the first one may take a moment.
  await until(() => wall.hasGift(RankEm.RankEm_Lev));
  gifts.openWithType(wall.achievementsOf(RankEm.RankEm_Lev));
  await until(() => find('listRank/take'));
  const before = GlobalData.data.CoinRes.YB;
  await tap('listRank/take:1');
  await until(() => GlobalData.data.CoinRes.YB === before + 20);
  await seeGains();

  // Sent directly, because the window offers no button for a gift that is already taken. Gift 401
  // is the one claimed by the tap above.
  gifts.send2svr('28.1', { opttype: 0, chartachindex: 401 });
  await until(() => said().includes('已经领取过了'));
  // Goal 408 is reached at level 150, which nobody has yet. One such goal makes the whole request
  // fail: the balance below is still up by just the 20 from the first gift.
  gifts.send2svr('28.1', { opttype: 3, arrayindex: [402, 408] });
  await until(() => said().includes('还没人做到'));
  expect(GlobalData.data.CoinRes.YB).toBe(before + 20);

  // Claims whatever is left, after which the ranking has no gift waiting.
  await tap('btnDone');
  await until(() => !wall.hasGift(RankEm.RankEm_Lev));

  // The first achiever unlocks the gift for everyone.
  player.world.run(() => {
    // Changed on the server alone; the client finds out through the new gift.
    role(player).level = 150;
  });
  await until(() => wall.hasGift(RankEm.RankEm_Lev));
  const achievers = PanelAchievers.getMe();
  achievers.open({ id: 408, title: '达到150级' });
  await until(() => achievers.uiView?.listRank.array.length);
  // The player is the first and so far the only one to reach this goal.
  expect(achievers.uiView!.listRank.array).toMatchObject([{ name: playerName(GlobalData.name) }]);
});

/**
 * Unwraps the nesting in which the wall's draw hands its data to the list, leaving title, leader
 * and dot.
 */
const shownOn = (wall: typeof GlobalRef.s_RankEntry) =>
  wall.uiView!.listBoard.array.map(({ tall }) => tall.dataSource);
