/** Wheels of luck: fields in red and cream, with lamps on their rim. */

import { times } from './brushes/outline';
import { down, glow } from './paint';
import { disc, moved, picture, shape } from './picture';

const RADIUS = 300;
const FACE = 262;

/** The face of a wheel; its first field begins so many fields after the top, and may be golden. */
export function luckWheel(fields: number, first = 0, hasGrand = false) {
  const [red, cream, gold] = [
    glow('#e8505c 30%', '#a81e38'),
    glow('#fff3d6 40%', '#f4d9a4'),
    glow('#fff8c0 30%', '#f0a828'),
  ];
  const around = (at: number) => {
    const turn = ((at + first) * 2 * Math.PI) / fields - Math.PI / 2;
    return `${Math.round(FACE * Math.cos(turn))},${Math.round(FACE * Math.sin(turn))}`;
  };
  const field = (at: number) =>
    shape(
      `M0,0 L${around(at)} A${FACE},${FACE} 0 0 1 ${around(at + 1)}Z`,
      hasGrand && !at ? gold : at % 2 ? cream : red,
      'stroke="#5a1a24" stroke-width="3"',
    );
  const lamp = (at: number) => {
    const turn = (at * 2 * Math.PI) / (3 * fields);
    const [x, y] = [Math.cos(turn), Math.sin(turn)].map((way) => Math.round((RADIUS - 28) * way));
    return disc(x!, y!, 6, at % 2 ? '#fff3c8' : '#ffb84a');
  };
  return (
    disc(
      0,
      0,
      RADIUS - 4,
      down('#ffe9b0', '#e5b04f', '#9a6a24'),
      'stroke="#3a1420" stroke-width="5"',
    ) +
    disc(0, 0, RADIUS - 20, '#7a1630', 'stroke="#5a1a24" stroke-width="3"') +
    times(fields, field) +
    times(3 * fields, lamp)
  );
}

/** A knob in the middle of a wheel. */
export const wheelHub = (radius: number, ...colours: [string, string]) =>
  disc(0, 0, radius, down('#ffe9b0', '#e5b04f', '#9a6a24'), 'stroke="#3a1420" stroke-width="5"') +
  disc(0, 0, radius * 0.83, glow(...colours), 'stroke="#5a1a24" stroke-width="3"');

export const wheelPicture = (drawing: string) =>
  picture(2 * RADIUS, 2 * RADIUS, moved(RADIUS, RADIUS, drawing));
