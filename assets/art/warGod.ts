/**
 * The war god: boards with the names of his four places, who fights in his arena, and the stones of
 * his altar, one for each job.
 */

import { down, fire, grounded, lit, moved, type Paint, person, picture, type Recipes, rect, seal, shine } from '#art';

/**
 * Draws boards, champion cards, altar stones and a duel, each kind through a small helper that
 * takes the colours. Lit forms reuse the plain shape with brighter paints, and for boards and
 * stones a light is handed in that is painted first, so it shines from behind. Without it, the
 * empty default adds nothing.
 */
const [WIDE, HIGH] = [206, 76];
const board = (light: string, deep: string, edge: string, glow = '') =>
  picture(
    WIDE,
    HIGH,
    glow +
      rect(12, 10, WIDE - 24, HIGH - 22, 10, down(light, deep), 'stroke="#2b1a26" stroke-width="9"') +
      rect(12, 10, WIDE - 24, HIGH - 22, 10, 'none', `stroke="${edge}" stroke-width="4"`),
  );

/**
 * The foot is the line on which the stone ends; its slab spans 278 to 298 and so stays within 300.
 */
const STONE = { width: 160, height: 300, foot: 290 };
const stone = (paint: Paint, flames = '') =>
  picture(
    STONE.width,
    STONE.height,
    flames +
      lit(`M22,${STONE.foot} L34,130 Q38,104 80,100 Q122,104 126,130 L138,${STONE.foot}Z`, paint, { depth: 9 }) +
      rect(10, STONE.foot - 12, 140, 20, 5, paint[2], 'stroke="#2b1a26" stroke-width="3"'),
  );

/**
 * The dark panel at the bottom is placed from the height: 420 - 128 = 292, down to 413.
 */
const CARD = { width: 290, height: 420 };
/** A champion stands on it. */
const card = (light: string, deep: string, edge: string) =>
  picture(
    CARD.width,
    CARD.height,
    rect(5, 5, CARD.width - 10, CARD.height - 10, 16, down(light, deep), 'stroke="#2b1a26" stroke-width="10"') +
      rect(5, 5, CARD.width - 10, CARD.height - 10, 16, 'none', `stroke="${edge}" stroke-width="4"`) +
      rect(7, CARD.height - 128, CARD.width - 14, 121, 12, '#1a1028c0'),
  );

const DUEL = { width: 300, height: 220, foot: 206 };
/**
 * Side must be 1 or -1: it only turns the figure, as -0.62 mirrors it at the same size. Both stand
 * on the same foot line, a quarter of the width from each edge.
 */
const duellist = (x: number, id: number, side: number) =>
  grounded(x, DUEL.foot, 44) + moved(x, DUEL.foot, person(id, 2), [side * 0.62, 0.62]);

export default {
  duel: picture(DUEL.width, DUEL.height, duellist(75, 1001, 1) + duellist(225, 1006, -1)),
  card: card('#d8a860', '#6c4030', '#e5b04f'),
  card_red: card('#f0684c', '#7c1c30', '#fff0b8'),
  card_none: picture(
    CARD.width,
    CARD.height,
    rect(5, 5, CARD.width - 10, CARD.height - 10, 16, '#cdb38950', 'stroke="#a88a60" stroke-width="4" stroke-dasharray="14 10"'),
  ),
  board: board('#8c2c44', '#4c1428', '#c89040'),
  board_lit: board('#e8604c', '#a02838', '#fff0b8', shine(WIDE / 2, HIGH / 2, WIDE / 2, '#ffd070', 'ff')),
  given: seal('已献上'),
  goesOn: seal('进行中', 'green'),
  ended: seal('已结束', 'grey'),
  stone: stone(['#c0b4d4', '#8c80a8', '#54486c']),
  stone_lit: stone(
    ['#ffd8a0', '#e09048', '#8c4424'],
    shine(80, 130, 130, '#ff9a40', 'b0') + fire(80, 116, 38, 104, 7) + fire(48, 122, 20, 60, 3) + fire(112, 122, 20, 60, 5),
  ),
} satisfies Recipes;
