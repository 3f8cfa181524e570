/**
 * The battle: formations, speeds, heads in the order of their turns, and the frame around it all.
 */

import {
  across,
  button,
  chosen,
  down,
  fill,
  glow,
  groove,
  lifted,
  line,
  lit,
  many,
  moved,
  oval,
  paints,
  picture,
  type Recipes,
  range,
  rays,
  rect,
  round,
  shape,
  shine,
  sign,
  spark,
  sparks,
  sweep,
  things,
  words,
} from '#art';
import { shapeOf } from './yingxiongbuzhen1';

/** The ground behind a side's name fades towards the middle. */
const side = (color: string, isFoe: boolean) =>
  picture(
    300,
    88,
    `<g transform="${isFoe ? '' : 'translate(300 0) scale(-1 1)'}">${rect(0, 0, 300, 88, 0, across(`${color}00`, `${color}d8`))}</g>`,
  );

/** A fighter's row in the list of statuses. */
const row = (edge: string) => picture(355, 104, rect(2, 2, 351, 100, 14, '#1d1c33c8', `stroke="${edge}" stroke-width="2.5"`));

/** The plate that hangs from the row of turns. */
const plate = picture(150, 54, shape('M2,0 H148 L132,44 Q75,54 18,44Z', down('#9c2a3c', '#5c1524'), 'stroke="#e8b45a" stroke-width="3"'));

/** How fast fights are played. */
const pace = (tone: 'jade' | 'gold', text: string) =>
  picture(84, 60, button(tone, { width: 84, height: 60 }).drawing + moved(42, 27, words(text, 32, { block: true, width: 2 })));

/** A lantern whose sign the scene sets. */
const lamp = (paper: keyof typeof paints) => picture(88, 96, moved(44, 50, things.lantern(paints[paper]), 0.86));

/**
 * What flies from a lord to a fighter, to the right: a star, a burning feather, a drop, the print
 * of a paw.
 */
const light = (color: string, thing: string) =>
  picture(
    150,
    64,
    shape('M4,32 Q70,18 118,14 Q140,32 118,50 Q70,46 4,32Z', across(`${color}00`, `${color}b0`)) +
      shine(114, 32, 32, color, 'e0') +
      moved(114, 32, thing),
  );
const toe = (x: number, y: number) => oval(x, y, 4.5, 6, '#fff2b8');
const lordLights = {
  light_10001: light('#58f0d0', spark(0, 0, 26, '#f4fffb')),
  light_20001: light(
    '#ff9a3c',
    lit('M-30,0 C-14,-15 12,-15 28,0 C12,15 -14,15 -30,0Z', paints.orange, { depth: 4, line: 2 }) + line('M-30,0 H18', '#a04c18', 2),
  ),
  light_30001: light('#58c8ff', lit('M-32,0 Q2,-6 10,-14 C30,-14 30,14 10,14 Q2,6 -32,0Z', paints.cyan, { depth: 4, line: 2 })),
  light_40001: light(
    '#ffd878',
    moved(0, 0, oval(0, 7, 12, 9.5, '#fff2b8') + toe(-13, -4) + toe(-5, -12) + toe(5, -12) + toe(13, -4), 1, 90),
  ),
};

/** A place in a lord's order that he can't fill yet. */
const lock = picture(
  40,
  40,
  rect(1, 1, 38, 38, 8, '#1d1c33c8', 'stroke="#6a6890" stroke-width="2"') + moved(7, 7, sign('padlock', 26, 'silver').drawing),
);

export default {
  ...lordLights,
  lock,
  lamp_order: lamp('orange'),
  lamp_farm: lamp('green'),
  lamp_belief: lamp('purple'),
  lamp_reward: lamp('red'),
  ...many('zhenxing', range(1, 6), shapeOf),
  '1time': pace('jade', '×1'),
  '2times': pace('gold', '×2'),
  img_kuang1: chosen(96),
  img_kuang2: chosen(96, 'red'),
  own: side('#17324a', false),
  foe: side('#4a1722', true),
  row_own: row('#5aa9a6'),
  row_foe: row('#b9505a'),
  round: plate,
  /** The light in which the one stands who acts. */
  acting: picture(
    170,
    64,
    oval(85, 32, 84, 31, glow('#ffe59e00 55%', '#ffc44ac0 78%', '#ffc44a00')) +
      oval(85, 32, 66, 24, 'none', 'stroke="#fff6d8" stroke-width="4"'),
  ),
  /** What the chest of the hunt has in it shines, and draws the eye there. */
  hoard: picture(440, 320, rays(220, 176, 210, '#ffe08a', 16, 0.42) + shine(220, 180, 150, '#ffc860', '90')),
  versus: picture(
    560,
    400,
    rays(280, 150, 210, '#ffd98a', 18, 0.3) +
      shine(280, 150, 150, '#ffb45a', 'a0') +
      moved(280, 150, lifted(things.sword(paints.steel, paints.gold, 3)), [-2.1, 2.1]) +
      moved(280, 150, lifted(things.sword(paints.orange, paints.gold, 3)), 2.1) +
      sparks('280,150,30 190,60,11 388,76,9') +
      moved(0, 270, sweep()),
  ),
  strip: picture(750, 102, rect(0, 0, 750, 100, 0, down('#2c2e52', '#1d1c33')) + rect(0, 99, 750, 3, 0, '#e8b45a')),
  shield: groove(100, 14),
  shield$bar: fill('silver', 100, 14),
  energy: groove(100, 8),
  energy$bar: fill('gold', 100, 8),
  skip: round('fast-forward-button', 'ink', 72),
  sbtn_tiaozhan: round('crossed-swords', 'red', 160),
  sbtn_tiaozhan2: round('crossed-swords', 'grey', 160),
} satisfies Recipes;
