/**
 * Fates are beads of light, each with a sign of its star. Two that became one show both colours.
 */

import { disc, down, gleam, LINE, lit, moved, type Paint, paints, picture, type Recipes, roundPath, shape, words } from '#art';

const { stone, green, blue, purple, orange, red, gold } = paints;

/** By their colours: item and sign. */
const signs: [Paint, Record<number, string>][] = [
  [stone, { 370051: '尘' }],
  [green, { 370005: '魁', 370010: '禄', 370014: '弼', 370019: '钺', 370023: '马' }],
  [blue, { 370004: '昌', 370009: '同', 370013: '辅', 370018: '火', 370022: '文', 370033: '衡', 370036: '璇' }],
  [purple, { 370002: '机', 370008: '府', 370012: '武', 370017: '廉', 370021: '相', 370032: '开', 370035: '权' }],
  [orange, { 370001: '破', 370007: '梁', 370011: '巨', 370016: '狼', 370020: '杀', 370031: '瑶', 370034: '枢' }],
  [red, { 370003: '紫', 370006: '阴', 370015: '阳' }],
];
const fused: Record<number, [sign: string, one: Paint, other: Paint]> = {
  370041: ['威', purple, orange],
  370042: ['华', blue, purple],
  370043: ['锋', orange, red],
  370044: ['明', red, gold],
};

/** The half on the right, in the curve of yin and yang. */
const half = 'M0,-41 A41,41 0 0 1 0,41 A20.5,20.5 0 0 1 0,0 A20.5,20.5 0 0 0 0,-41Z';

const bead = (sign: string, paint: Paint, inside = '') =>
  picture(
    110,
    110,
    moved(
      55,
      55,
      lit(roundPath(0, 0, 50), gold, { depth: 5, line: 2.4 }) +
        disc(0, 0, 41, down(paint[1], paint[2]), `stroke="${LINE}" stroke-width="2.4"`) +
        inside +
        disc(0, -4, 34, `${paint[0]}30`) +
        words(sign, 52, { fill: '#fffdf2', edge: paint[2], width: 3 }) +
        gleam(-15, -24, 7, 14, 48, 0.65),
    ),
  );

export default {
  ...Object.fromEntries(signs.flatMap(([paint, beads]) => Object.entries(beads).map(([id, sign]) => [`icon_${id}`, bead(sign, paint)]))),
  ...Object.fromEntries(
    Object.entries(fused).map(([id, [sign, one, other]]) => [`icon_${id}`, bead(sign, one, shape(half, down(other[1], other[2])))]),
  ),
} satisfies Recipes;
