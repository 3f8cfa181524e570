/*
 * Checks how heroes are drawn in cells and how owned heroes are counted towards the next star. The
 * table loaded at the top gives three heroes their stars and camp, which the requirements of a
 * recipe refer to. The counting test replaces the list of owned heroes in the shared
 * `EntityCardMgr` before it hands the cell a goal, as the cell counts from that list.
 */
import { expect, test } from 'vitest';
import { Box, Label, ProgressBar } from '#engine';
import { RecordData } from '#logic/data/RecordData';
import type { StarRecipe } from '#logic/entity/CardData';
import { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { player } from '#utils/player';
import { cellOf } from '../../../../tests/cellOf';
import { loadTable } from '../../../../tests/loadTable';
import { CardStarList } from '../../card/rt/CardStarList';
import { CardGrid } from './CardGrid';
import { CardUpGrid } from './CardUpGrid';

/** Two heroes with five stars and one with four, all of the same camp. */
const A = 100105;
const B = 100205;
const LOW = 100204;

player.record = new RecordData();
loadTable(
  'cards_cp',
  '英雄ID,星级,阵营,假阵营',
  ...[A, B, LOW].map((id) => `${id},${id % 100},1,1`),
);

// Five stars share a picture, then the count starts again at one: 20 is the fifth of its picture,
// 21 the first of the next.
test.each([
  [0, 0, 'img_star.png'],
  [5, 5, 'img_star.png'],
  [6, 1, 'img_star1.png'],
  [20, 5, 'img_star3.png'],
  [21, 1, 'img_star4.png'],
])('%i stars are %i times %s', (stars, count, picture) => {
  expect([CardGrid.getStarNum(stars), CardGrid.getStarRes(stars)]).toEqual([count, picture]);
});

test('a cell shows nothing of the previous hero', () => {
  const [star, level] = [new CardStarList(), new Label()];
  const cell = cellOf(CardGrid, { star, level });
  const shown = (hero: object | null) => {
    cell.dataSource = hero;
    return [cell.visible, cell.gray, level.text, star.width];
  };
  const grey = Object.assign(new EntityCard({ cardid: LOW }), { tyGray: true });
  expect(shown(new EntityCard({ cardid: A, lev: 30 }))).toEqual([true, false, 'Lv.30', 100]);
  expect(shown(grey)).toEqual([true, true, '', 80]);
  // The same cell was grey just before, so this fails if the grey is set but not taken back.
  expect(shown(new EntityCard({ cardid: A }))[1]).toBe(false);
  expect(shown(null)[0]).toBe(false);
});

test('each hero counts only once towards the cost of a star', () => {
  const [num, tip1, prog] = [new Label(), new Box(), new ProgressBar()];
  const cell = cellOf(CardUpGrid, { num, tip1, prog });
  const count = (owned: number[], recipe: Partial<StarRecipe>) => {
    // Copies of a hero share `cardid`, so each gets its own `cardonlyid` to be told apart.
    const cards = owned.map((cardid, at) => ({ cardid, cardonlyid: at + 1, lev: 2 }));
    EntityCardMgr.getMe().Create({ cards: cards as never });
    const goal = new EntityCard({ cardid: A });
    goal.Data.starTpl = { cost: [], camp: [], ...recipe };
    cell.dataSource = goal;
    return [num.text, tip1.visible, prog.value];
  };
  const cost = [1, 1].map((count) => ({ id: A, count }));
  // Both entries ask for the same hero. The single copy may fill one of them, which gives 1/2 and
  // not 2/2.
  expect(count([A], { cost })).toEqual(['1/2', false, 0.5]);
  expect(count([A, A, A], { cost })).toEqual(['2/2', true, 1]);
  // One of the three heroes with five stars is left for the second requirement.
  const camp = [{ camp: 1, star: 5, count: 2 }];
  expect(count([A, A, B], { cost, camp })).toEqual(['3/4', false, 0.75]);
  // Without a candidate for the second requirement, heroes counted for the first one still count.
  expect(count([A, A], { cost, camp: [{ camp: -1, star: 4, count: 2 }] })[0]).toBe('2/4');
  // Nothing required is not the same as complete: the mark stays hidden, and the bar gets 0
  // instead of the NaN of 0/0.
  expect(count([], {})).toEqual(['0/0', false, 0]);
});
