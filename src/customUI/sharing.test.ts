/*
 * Checks how free height on a page is divided between the picture and the rows of a list, or used
 * for larger cells. The helpers build lists with known sizes, and each `show` replaces the data
 * and ends the frame, because `SharingScene` defers its work with `callLater`. The stage is reset
 * after each test, since its height determines the free space.
 */
import { afterEach, expect, test } from 'vitest';
import { Box, create, List, mainTimer, stage } from '#engine';
import { SharingScene } from './SharingScene';
import { SpreadingList } from './SpreadingList';

afterEach(() => {
  stage.removeChildren();
  stage.size(750, 1334);
});

const EDGE = 468;

/** Rows are 100 pixels high. */
function listOfRows(type: typeof List) {
  const list = create(type);
  // With both `top` and `bottom` set the list counts as stretched, which is how `SharingScene`
  // recognises it.
  Object.assign(list, { top: EDGE + 20, bottom: 134, width: 700, repeatX: 1, spaceY: 10 });
  list.template = () => {
    const row = create(Box).size(700, 100);
    row.addChild(create(Box)).size(700, 100);
    return row;
  };
  return list;
}

/** A page on a tall phone, with a list of rows 100 pixels high. */
function open() {
  stage.size(750, 1624);
  const page = Object.assign(create(Box), { boxWhole: create(Box) });
  const list = listOfRows(List);
  Object.assign(page, { left: 0, right: 0, top: 0, bottom: 0 });
  Object.assign(page.boxWhole, { left: 0, right: 0, top: 0, bottom: 0 });
  // The edge is `height - below`, so it starts at 468 and moves down by as much as the scene
  // grows.
  const scene = Object.assign(create(SharingScene), { below: 1334 - EDGE, height: 1334 });
  scene.addChild(create(Box)).name = 'paper';
  // Must come before `boxWhole`: the scene takes the sibling that follows it as its paper.
  page.addChild(scene);
  page.addChild(page.boxWhole).addChild(list);
  stage.addChild(page);
  const show = (rows: number) => {
    list.array = Array.from({ length: rows }, () => ({}));
    mainTimer.endFrame();
    const edge = scene.height - scene.below;
    const end = page.boxWhole.top! + list.top! + list.content.height;
    return { edge, end };
  };
  return { list, show };
}

test('a short list leaves its room to the picture and to its rows, a long one leaves both as they are', () => {
  const { show, list } = open();
  // The list is 1624 - 488 - 134 = 1002 high and five rows need 540. Of the remaining 462 or so
  // the rows get at most 35 percent, so the picture gains about 300.
  const few = show(5);
  expect(few.edge).toBeGreaterThan(EDGE + 200);
  expect(list.spaceY).toBeGreaterThan(10);
  expect(few.end).toBeGreaterThan(1624 - 134 - 30);
  expect(few.end).toBeLessThanOrEqual(1624 - 134);
  // Twenty rows need 2190, so nothing is free and `lowest` drops to 0. It stays there until the
  // stage is resized or the page is shown again.
  expect(show(20).edge).toBe(EDGE);
  expect(list.spaceY).toBe(10);
  // Tabs on the edge must not move away from under the finger.
  expect(show(5).edge).toBe(EDGE);
});

test('where the picture stays, only the rows spread, and a list that got longer scrolls', () => {
  stage.size(750, 1624);
  const list = listOfRows(SpreadingList);
  stage.addChild(list);
  const show = (rows: number) => {
    list.array = Array.from({ length: rows }, () => ({}));
    mainTimer.endFrame();
    return list;
  };
  // Sets five rows before measuring, so the last check also proves that rows spread again after a
  // long list.
  const ground = () => show(5).getCell<Box>(0)!.children[0]!.height;
  expect(ground()).toBe(130);
  expect(show(5).top).toBe(EDGE + 35);
  // The normal pitch of 110 must be back, otherwise the spread gaps would falsify the scroll
  // range.
  expect(show(20).scrollBar.max).toBe(20 * 110 - 10 - list.height);
  expect(list.top).toBe(EDGE + 20);
  expect(ground()).toBe(130);
});

test('few cells are larger and stand in fewer columns, as long as all of them fit', () => {
  stage.size(750, 1624);
  const list = Object.assign(create(SpreadingList), { fewColumns: 2, spaceX: 16, spaceY: 12 });
  Object.assign(list, { top: 512, bottom: 122, width: 698, repeatX: 3 });
  list.template = () => create(Box).size(222, 206);
  stage.addChild(list);
  const show = (cells: number, height = 1624) => {
    stage.size(750, height);
    list.array = Array.from({ length: cells }, () => ({}));
    mainTimer.endFrame();
    return { columns: list.repeatX, width: Math.round(list.grid.cellWidth) };
  };
  const [few, many] = [
    { columns: 2, width: 341 },
    { columns: 3, width: 222 },
  ];
  // Two columns make cells 341 / 222 times larger, so about 316 high. Three lines with gaps need
  // 973 of the 990 available; a seventh cell needs a fourth line and 1302.
  expect(show(6)).toEqual(few);
  expect(show(7)).toEqual(many);
  expect(show(3)).toEqual(few);
  // A screen of 1334 leaves 700, too little for the same six cells.
  expect(show(6, 1334)).toEqual(many);
  expect(show(6)).toEqual(few);
});
