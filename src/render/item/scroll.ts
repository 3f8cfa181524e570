/** Fits the scroll of what was won to its things: up to four leave both rods in sight, three rows are the most, as many as a turn brings. */

import type { List } from '#engine';
import type { PrizesView } from './GotItems';

const IN_ROW = 5;
const CELL = 145;
const ROW = 150;

const MOST_ROWS = 3;

/** Where the scroll begins by its number of rows, and higher up when there are buttons below it. */
const TOPS = [606, 530, 455];
const TOP_WITH_BUTTONS = 470;
const MARGIN = 44;
/** Beside fewer things than a row has. */
const SIDES = 85;
const ALL = 754;
const WORD_ABOVE = 110;
/** The rods stand out above and below. */
const OVERHANG = 24;

export function layScroll(view: PrizesView, list: List, count: number, hasButtons = false) {
  const isWide = count >= IN_ROW;
  const rows = Math.min(MOST_ROWS, Math.max(1, Math.ceil(count / IN_ROW)));
  const top = hasButtons ? TOP_WITH_BUTTONS : TOPS[rows - 1]!;
  const height = ROW * rows + 2 * MARGIN;
  list.width = isWide
    ? CELL * IN_ROW + (IN_ROW - 1) * list.spaceX
    : CELL * count + (count - 1) * list.spaceX;
  list.height = ROW * rows;
  list.y = top + MARGIN;

  const { boxScroll, boxWord, boxBelow, rodLeft, rodRight, dianjiquyu, imgNext } = view;
  const width = isWide ? ALL : list.width + SIDES;
  boxScroll.size(ALL, height);
  boxScroll.clip = { x: (ALL - width) / 2, y: 0, width, height };
  boxScroll.y = top;
  boxWord.y = top - WORD_ABOVE;
  boxBelow.y = top + height;
  imgNext.y = boxBelow.y - MARGIN;
  for (const [rod, side] of [
    [rodLeft, -1],
    [rodRight, 1],
  ] as const) {
    rod.pos(375 + (side * width) / 2, top - OVERHANG);
    rod.height = height + 2 * OVERHANG;
  }
  dianjiquyu.pos(375 - width / 2, top);
  dianjiquyu.size(width, height);
}
