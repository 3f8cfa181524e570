/** Bitmap fonts, for numbers and titles that shine. A scene's `font` is the name given here. */

import { down, type FontLook } from '#art';

const numbers = '0123456789+-x×*/%.,:：()[]!?万亿级星阶第名次天时分秒 ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz';

const block = { signs: numbers, size: 40, block: true, width: 4 } as const;

/** Damage and healing: drawn large enough to stay sharp where they grow. */
const amounts = { signs: '0123456789+-', block: true } as const;

export const fonts: Record<string, FontLook> = {
  gold: { ...block, fill: down('#fffbe8', '#ffe59e', '#e0952c'), edge: '#4a2410' },
  white: { ...block, fill: down('#ffffff', '#e6e9f2'), edge: '#1d1921' },
  red: { ...block, fill: down('#ffd9b8', '#ff5a3c', '#b3121c'), edge: '#3d0a10' },
  green: { ...block, fill: down('#f2ffd8', '#7be08a', '#23804a'), edge: '#0c3320' },
  blue: { ...block, fill: down('#eef8ff', '#7ab8ee', '#2a5f9c'), edge: '#0e2440' },
  purple: { ...block, fill: down('#faeeff', '#c08af0', '#6a32a8'), edge: '#2a1048' },
  grey: { ...block, fill: down('#f0f0f2', '#a8a6ae'), edge: '#2b2930' },
  damage: { ...amounts, size: 76, width: 12, fill: down('#ffffff', '#fff1dc'), edge: '#2b1220' },
  critical: { ...amounts, size: 120, width: 18, fill: down('#ffe59e', '#ff9a3c', '#f2602a'), edge: '#5a0d14' },
  heal: { ...amounts, size: 76, width: 12, fill: down('#f2ffd8', '#7be08a'), edge: '#0c3320' },
  /** The player's new level, half as high as the screen is wide. */
  level: {
    signs: '0123456789',
    block: true,
    size: 420,
    width: 14,
    fill: down('#ffffff', '#fff3b4 38%', '#ffcf5a 54%', '#f3962c 80%', '#ffe08a'),
    edge: '#8a3c10',
  },
  title: { signs: numbers, size: 48, fill: down('#fffdf0', '#ffe59e', '#e0a03c'), edge: '#1d1921', width: 4 },
};
