/**
 * Puts a hero at large size together: his feet stand on the point 0, 0, he is about 480 high and
 * 350 wide.
 */

import { nameOf } from '../brushes';
import { glow } from '../paint';
import { disc, moved, type Picture, picture } from '../picture';

/**
 * From back to front; each layer can be a bone of its own. What is floating around him or shining
 * behind him has no edge of light.
 */
export interface Hero {
  /** Where his own light is, and its colour. */
  light: readonly [x: number, y: number, radius: number, color: string];
  behind?: string;
  /** What stands in his light; the last is the head. */
  layers: string[];
  /** Arms that cross the face. */
  front?: string;
  float?: string;
  /**
   * How large he is drawn in his picture, so that all of him fits, and how far raised, so that his
   * face is where others have theirs.
   */
  fit?: { size: number; raised: number };
}

/**
 * How far away something throws its shade on an edge, in steps of the edge's width; the first is
 * the edge itself.
 */
const SHADES = [1, 3, 5, 8, 11];

/** Softens an edge by half a pixel. A blur of this width takes as long as all other steps. */
const SOFT = '0 1 0 1 4 1 0 1 0';

/**
 * What he carries shines on all edges that look towards it, unless something stands in between:
 * what would be left of them between horns and curls are flecks, which go, too. Ink stays ink.
 */
export function edgeOfLight(drawing: string, [x, , , color]: Hero['light']): string {
  const shades = SHADES.map((far, at) => `<feOffset in="body" dx="${(x < 0 ? 5 : -5) * far}" dy="${2.6 * far}" result="shade${at}"/>`);
  const steps =
    '<feMorphology in="SourceAlpha" operator="erode" radius="2.9" result="body"/>' +
    `${shades.join('')}<feMerge result="away">${SHADES.map((_, at) => `<feMergeNode in="shade${at}"/>`).join('')}</feMerge>` +
    '<feComposite in="body" in2="away" operator="out" result="free"/>' +
    '<feGaussianBlur stdDeviation="7"/><feComponentTransfer result="long"><feFuncA type="linear" slope="14" intercept="-1.5"/></feComponentTransfer>' +
    '<feComposite in="free" in2="long" operator="in"/>' +
    `<feConvolveMatrix order="3" kernelMatrix="${SOFT}" result="edge"/><feFlood flood-color="${color}"/><feComposite in2="edge" operator="in"/>` +
    '<feComposite in2="body" operator="in" result="shine"/><feBlend in="shine" in2="SourceGraphic" mode="overlay"/>';
  const name = nameOf(steps);
  return `<filter id="${name}" color-interpolation-filters="sRGB">${steps}</filter><g filter="url(#${name})">${drawing}</g>`;
}

export const lightOf = ([x, y, radius, color]: Hero['light'], room = radius) =>
  disc(x, y, room, glow(`${color}d0`, `${color}50 45%`, `${color}00`));

const SIZE = 520;
const SCALE = 0.94;
/** His feet are so far above the lower edge. */
const FOOT = 20;

/** A hero on a stage, which has its own light; he stands on the point 0, 0. */
export const heroOnStage = ({ light, behind = '', layers, front = '', float = '' }: Hero) =>
  behind + edgeOfLight(layers.join('') + front, light) + float;

/** As wide as high; his light ends where the picture does. */
export function heroPicture(hero: Hero): Picture {
  const { light, fit: { size, raised } = { size: 1, raised: 0 } } = hero;
  const scale = SCALE * size;
  const foot = FOOT + raised;
  const [x, y, radius] = light;
  const room = Math.min(radius, SIZE / 2 / scale - Math.abs(x), (SIZE - foot) / scale + y);
  return picture(SIZE, SIZE, moved(SIZE / 2, SIZE - foot, lightOf(light, room) + heroOnStage(hero), scale));
}
