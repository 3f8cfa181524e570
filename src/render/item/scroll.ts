/**
 * Layout of the reward scroll: up to three rows of five items, always with both rods visible. On
 * long screens it is scaled up as far as the width allows.
 */

import { growthIn } from '#customUI/sceneGrowth';
import { type List, stage } from '#engine';
import type { PrizesView } from './GotItems';

const IN_ROW = 5;
const CELL = 132;
const ROW = 150;
const MOST_ROWS = 3;

const SCREEN = { width: 750, height: 1334 };
/** Margins above and below the items, and at the sides of full and of shorter rows. */
const SILK = 44;
const SIDE = 22;
const WIDE_SIDE = 42;
/** Overhang and height of the rods. */
const OVERHANG = 24;
const ROD = 36;
/** Half height of the title, and its distance. */
const WORD = 64;
const WORD_ABOVE = 110;
/** Height of the area below. */
const HINT = 80;
const BUTTONS = 272;
/** Height of the largest scroll with title and buttons, and its share of a long screen's rest. */
const TALLEST = WORD + WORD_ABOVE + MOST_ROWS * ROW + 2 * SILK + BUTTONS;
const TO_THUMB = 0.5;

export function layScroll(view: PrizesView, list: List, count: number, hasButtons = false) {
  const inRow = Math.min(IN_ROW, count);
  const rows = Math.min(MOST_ROWS, Math.max(1, Math.ceil(count / IN_ROW)));
  const width = CELL * inRow + 2 * (inRow === IN_ROW ? SIDE : WIDE_SIDE);
  const height = ROW * rows + 2 * SILK;

  const tall = growthIn(stage);
  const growth = Math.min(tall, SCREEN.width / (width + ROD));
  const wordSize = tall / growth;
  const content = (WORD + WORD_ABOVE) * wordSize + height;
  // Buttons have a fixed place and size on the screen, whatever the number of items: players who
  // draw again and again tap without looking.
  const longer = TO_THUMB * (stage.height - SCREEN.height);
  const below = hasButtons ? BUTTONS / growth : HINT;
  const whole = hasButtons ? (TALLEST + longer) / growth : content + HINT;
  const margin = (whole - below - content) / 2;
  const top = margin + content - height;

  const { boxAll, boxScroll, boxWord, boxBelow, rodLeft, rodRight, dianjiquyu, imgNext } = view;
  boxAll.scale(growth);
  boxAll.height = whole;
  boxWord.y = margin + WORD * wordSize;
  boxWord.scale(wordSize);
  boxScroll.y = top;
  boxScroll.height = height;
  boxScroll.clip = { x: (boxScroll.width - width) / 2, y: 0, width, height };
  list.width = CELL * inRow;
  list.height = ROW * rows;
  list.y = top + SILK;
  boxBelow.y = whole - below;
  boxBelow.scale(hasButtons ? 1 / growth : 1);
  imgNext.y = top + height - SILK;
  for (const [rod, side] of [
    [rodLeft, -1],
    [rodRight, 1],
  ] as const) {
    rod.pos((SCREEN.width + side * width) / 2, top - OVERHANG);
    rod.height = height + 2 * OVERHANG;
  }
  dianjiquyu.pos((SCREEN.width - width) / 2, top);
  dianjiquyu.size(width, height);
}
