/** Silhouettes from the icon set, by their names in it. */

import icons from '@iconify-json/game-icons/icons.json';
import { words } from './lettering';
import { cream, down, ink } from './paint';

/** Side of the square on which the icon set draws. */
const BOARD = 512;

/** Plain signs of our own, on the same board. */
const own = {
  cross:
    'M120,172 L172,120 L256,204 L340,120 L392,172 L308,256 L392,340 L340,392 L256,308 L172,392 L120,340 L204,256Z',
  plus: 'M214,96 h84 v118 h118 v84 h-118 v118 h-84 v-118 h-118 v-84 h118Z',
  minus: 'M96,214 h320 v84 h-320Z',
  back: 'M214,84 L62,216 L214,348 V268 H300 a52,52 0 0 1 0,104 H190 v84 H304 a136,136 0 0 0 0,-272 H214Z',
  tick: 'M76,272 L138,206 L214,280 L376,104 L440,168 L216,410Z',
  diamond: 'M256,60 L452,256 L256,452 L60,256Z',
  /** Heads with bars of different lengths. */
  bars: 'M48,64 h92 v92 h-92Z M172,80 h292 v60 h-292Z M48,210 h92 v92 h-92Z M172,226 h180 v60 h-180Z M48,356 h92 v92 h-92Z M172,372 h236 v60 h-236Z',
  up: 'M256,70 L440,270 H326 V440 H186 V270 H72Z',
  ingot:
    'M24,176 C70,214 124,232 158,236 C166,166 206,128 256,128 C306,128 346,166 354,236 C388,232 442,214 488,176 C482,300 410,404 330,404 H182 C102,404 30,300 24,176Z M156,268 C220,284 292,284 356,268 L356,294 C292,310 220,310 156,294Z',
  vip: 'M256,28 L444,110 V262 C444,372 366,450 256,488 C146,450 68,372 68,262 V110Z M150,158 L228,380 H284 L362,158 H302 L256,304 L210,158Z',
};

/** A frame of a kind of things, and where on it lies what it belongs to: x, y and size. */
interface Frame {
  path: string;
  mark: [x: number, y: number, size: number];
  /** The mark isn't cut out of the frame, but stands in it. */
  isOpen?: boolean;
}
const studs = Array.from({ length: 8 }, (_, at) => {
  const turn = (at * Math.PI) / 4;
  const [x, y] = [256 + 218 * Math.sin(turn), 256 - 218 * Math.cos(turn)].map(Math.round);
  return `M${x! - 34},${y} a34,34 0 1 0 68,0 a34,34 0 1 0 -68,0Z`;
});
const frames = {
  /** Passes. */
  ribbon: { path: 'M88,16 H424 V496 L256,412 L88,496Z', mark: [256, 212, 268] },
  /** Towers. */
  roof: {
    path: 'M256,12 L500,176 L484,214 H444 V496 H68 V214 H28 L12,176Z',
    mark: [256, 338, 256],
  },
  /** Rights for a time. */
  card: {
    path: 'M48,76 H464 a36,36 0 0 1 36,36 V400 a36,36 0 0 1 -36,36 H48 a36,36 0 0 1 -36,-36 V112 a36,36 0 0 1 36,-36Z',
    mark: [256, 256, 290],
  },
  /** Bargains. */
  label: {
    path: 'M170,60 H464 a32,32 0 0 1 32,32 V420 a32,32 0 0 1 -32,32 H170 L16,256Z M104,226 a30,30 0 1 0 0.1,0Z',
    mark: [318, 256, 290],
  },
  /** Wheels of luck. */
  rim: {
    path: `M256,34 a222,222 0 1 0 0.1,0Z M256,86 a170,170 0 1 1 -0.1,0Z ${studs.join(' ')}`,
    mark: [256, 256, 232],
    isOpen: true,
  },
  /** Only the word itself. */
  word: { path: '', mark: [256, 256, 560], isOpen: true },
} satisfies Record<string, Frame>;

/**
 * The name of a silhouette: all 4,000 can be seen at game-icons.net. In a frame it stands for what
 * belongs to something else: `ribbon+gong` is the pass of the arena, `card+月` a card for a month.
 */
export type Glyph =
  keyof typeof icons.icons | keyof typeof own | `${keyof typeof frames}+${string}`;

/** A silhouette around the point 0, 0. */
export function glyph(name: Glyph, size: number, fill = cream, more = ''): string {
  const scale = size / BOARD;
  const drawing = name.includes('+') ? framed(name) : silhouette(name);
  return `<g transform="scale(${scale}) translate(${-BOARD / 2} ${-BOARD / 2})">${drawing.replaceAll('fill="currentColor"', `fill="${fill}" ${more}`)}</g>`;
}

function silhouette(name: string): string {
  if (name in own)
    return `<path fill="currentColor" fill-rule="evenodd" d="${own[name as keyof typeof own]}"/>`;
  return icons.icons[name as keyof typeof icons.icons].body;
}

function framed(name: string): string {
  const [kind, content = ''] = name.split('+');
  const { path, mark, isOpen }: Frame = frames[kind as keyof typeof frames];
  const [x, y, size] = mark;
  const isWord = [...content].length === 1;
  const inside = (fill: string) =>
    `<g transform="translate(${x} ${y})">${isWord ? words(content, size * 0.9, { block: true, fill, edge: 'none' }) : `<g transform="scale(${size / BOARD}) translate(${-BOARD / 2} ${-BOARD / 2})">${silhouette(content).replaceAll('currentColor', fill)}</g>`}</g>`;
  const frame = `<path fill="currentColor" fill-rule="evenodd" d="${path}"/>`;
  if (isOpen) return `${frame}<g fill="currentColor">${inside('inherit')}</g>`;
  const id = `cut-${kind}-${isWord ? content.codePointAt(0) : content}`;
  return (
    `<mask id="${id}" maskUnits="userSpaceOnUse" x="-99" y="-99" width="710" height="710">` +
    `<rect x="-99" y="-99" width="710" height="710" fill="#fff"/>${inside('#000')}</mask>` +
    `<g mask="url(#${id})">${frame}</g>`
  );
}

/** A silhouette that stands out from anything: pale, with an ink edge and a shadow below it. */
export function emblem(
  name: Glyph,
  size: number,
  fill = down('#ffffff', cream, '#e9cfa0'),
  edge = ink,
  width = 3,
): string {
  const stroke = (color: string, pixels: number) =>
    `stroke="${color}" stroke-width="${(pixels * 2 * BOARD) / size}" stroke-linejoin="round" paint-order="stroke"`;
  return (
    `<g transform="translate(0 ${size * 0.035})" opacity=".3">${glyph(name, size, edge, stroke(edge, width))}</g>` +
    glyph(name, size, fill, stroke(edge, width))
  );
}
