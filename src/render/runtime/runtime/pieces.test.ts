/*
 * Checks small parts that pages are built from: the bar of chests, a gift's row, a set of places,
 * a title and a cell that shrinks when pressed. Where a part works on named children, the test
 * adds them first and then assigns data, as the scene would. Several tests assign data twice to
 * the same object, since what is left over from the previous data is the likely mistake.
 */
import { beforeEach, expect, test } from 'vitest';
import { PressBox } from '#customUI/PressBox';
import { Box, click, create, handler, type Image, Label, List, mainTimer, stage } from '#engine';
import { loadTable } from '../../../../tests/loadTable';
import { AniSK } from '../../eff/animate/AniSK';
import { shareOf } from './ChestBar';
import { GiftRow, type GiftState } from './GiftRow';
import { Places } from './Places';
import { TitlePlaque } from './TitlePlaque';

beforeEach(() => stage.removeChildren());

// Each chest takes an equal part of the bar, whatever its points. 200 is halfway from 100 to 300,
// so it fills the first quarter and half of the second: 1/4 + 1/8 = 3/8. Points beyond the last
// chest fill no more than the whole bar.
test.each([
  [0, 0],
  [50, 1 / 8],
  [100, 1 / 4],
  [200, 3 / 8],
  [5000, 1],
])('%i points fill the bar of chests up to %f', (points, share) => {
  expect(shareOf(points, [100, 300, 600, 1000])).toBeCloseTo(share);
});

test('the button of a gift works only in states that allow it', () => {
  const row = new GiftRow();
  const [take, go] = ['take', 'go'].map((name) => row.addChild(Object.assign(new Box(), { name })));
  // Called by hand once the children are there, as no scene creates this row.
  row.created();
  const taken: GiftState[] = [];
  for (const state of ['ready', 'open', 'locked', 'done'] as const) {
    // The action notes its state, so `taken` lists the states in which the click got through.
    row.dataSource = { title: '', items: [], state, act: handler(taken, taken.push, [state]) };
    click(state === 'open' ? go! : take!);
  }
  expect(taken).toEqual(['ready', 'open']);
});

test('the items of a gift are placed where the row has them', () => {
  const row = new GiftRow();
  row.addChild(Object.assign(new Label(), { name: 'title' }));
  const things = row.addChild(Object.assign(new Box(), { name: 'things', y: 58, width: 480 }));
  row.created();
  row.dataSource = { title: '', have: 0, need: 1, items: [], state: 'open' };
  expect(things.y).toBe(58);
});

test('a place without an entry is emptied', () => {
  const places = new Places();
  const [first, second] = ['0', '1'].map((name) =>
    places.addChild(Object.assign(new Box(), { name })),
  );
  places.dataSource = ['Ann', 'Bob'];
  // The second list is shorter. The place left over must get null, or it would go on showing Bob.
  places.dataSource = ['Cid'];
  expect([first.dataSource, second.dataSource]).toEqual(['Cid', null]);
});

test('only the highest titles are animated, and only a new title restarts the animation', () => {
  loadTable(
    'title_cp',
    '称号ID,称号图片,特效称号,特效id',
    '107,title_107,,',
    '109,title_109,1,11801',
  );
  const plaque = new TitlePlaque();
  const shown = (title: number) => {
    plaque.dataSource = title;
    return plaque.children.map((one) => (one instanceof AniSK ? one.resID : (one as Image).skin));
  };
  expect(shown(109)).toEqual(['11801']);
  const [moving] = plaque.children;
  shown(109);
  // Compares the node itself: the same title has to keep its animation, as a new node would start
  // from the beginning.
  expect(plaque.children[0]).toBe(moving);
  expect(shown(107)).toEqual(['icon/title_107.png']);
  expect(shown(0)).toEqual([]);
});

test('a pressed cell keeps its position when its list is redrawn, and its size afterwards', () => {
  const list = stage.addChild(create(List));
  list.itemRender = class extends PressBox {
    override get width() {
      return 100;
    }
    override get height() {
      return 100;
    }
  };
  list.size(100, 300);
  list.array = [1, 2];
  const cell = list.getCell<PressBox>(1)!;
  cell.pointed('press', {} as never);
  mainTimer.advance(500);
  expect(cell.scaleX).toBeCloseTo(0.9);
  // The list sets positions again while the cell is still shrunk. On release the cell must end at
  // its own place, the second row at y = 100, and not at one shifted by the shrinking.
  list.refresh();
  cell.pointed('release', {} as never);
  mainTimer.advance(500);
  expect([cell.scaleX, cell.x, cell.y]).toEqual([1, 0, 100]);

  // A tap within one frame.
  cell.pointed('press', {} as never);
  // No time passes between the two, so the shrinking has not run yet. It must not win over the
  // release and leave the cell small.
  cell.pointed('release', {} as never);
  mainTimer.advance(500);
  expect(cell.scaleX).toBe(1);
});
