/** What figures hold, drawn upright with the grip at 0, 0. */

import { ball, line, moved, oval, shape, spot } from '../../tools/motion/draw';
import type { Color } from '../../tools/motion/palette';

/** How a weapon is used; every way has its own attack in `motions.ts`. */
export type Attack = 'swing' | 'stab' | 'shoot' | 'cast' | 'punch';

interface Weapon {
  attack: Attack;
  /** Degrees by which it leans forward at rest. */
  lean: number;
  draw(trim: Color): string;
}

const pole = (from: number, to: number) => line(`M0,${from} V${to}`, 7) + line(`M0,${from} V${to}`, 3.2, '#a8612a');

export const weapons = {
  none: { attack: 'punch', lean: 0, draw: () => '' },
  sword: {
    attack: 'swing',
    lean: 38,
    draw: (trim) =>
      shape('M-4,-8 L-4,-56 L0,-64 L4,-56 L4,-8Z', 'silver') +
      line('M0,-12 V-54', 1.5, '#8f97aa') +
      shape('M-10,-9 h20 v5 h-20Z', trim) +
      shape('M-2.5,-5 h5 v13 h-5Z', 'brown'),
  },
  sabre: {
    attack: 'swing',
    lean: 42,
    draw: (trim) =>
      shape('M-4,-8 C-6,-30 -2,-48 12,-64 C14,-44 10,-24 5,-8Z', 'silver') +
      shape('M-10,-9 h20 v5 h-20Z', trim) +
      shape('M-2.5,-5 h5 v14 h-5Z', 'brown') +
      line('M0,10 q6,6 2,14', 2.5, '#e0604f'),
  },
  greatsword: {
    attack: 'swing',
    lean: 30,
    draw: (trim) =>
      shape('M-8,-10 L-9,-66 L0,-82 L9,-66 L8,-10Z', 'silver') +
      line('M0,-16 V-64', 3, '#8f97aa') +
      shape('M-17,-13 L17,-13 L13,-5 L-13,-5Z', trim) +
      shape('M-3,-6 h6 v18 h-6Z', 'brown') +
      ball(0, 14, 4, trim),
  },
  spear: {
    attack: 'stab',
    lean: 14,
    draw: () =>
      pole(38, -62) +
      shape('M-6,-62 L0,-88 L6,-62 L0,-56Z', 'silver') +
      shape('M-7,-54 C-10,-46 -8,-40 -4,-38 L0,-44 L4,-38 C8,-40 10,-46 7,-54Z', 'red'),
  },
  halberd: {
    attack: 'swing',
    lean: 14,
    draw: (trim) =>
      pole(38, -60) +
      shape('M0,-52 C14,-50 24,-60 26,-78 C16,-74 6,-76 -2,-84 C-6,-74 -4,-62 0,-52Z', 'silver') +
      shape('M-5,-54 h10 v7 h-10Z', trim),
  },
  trident: {
    attack: 'stab',
    lean: 14,
    draw: (trim) =>
      pole(38, -52) +
      shape('M-3,-50 L-3,-58 L-13,-58 L-15,-82 L-9,-72 L-9,-64 L-3,-64 L0,-90 L3,-64 L9,-64 L9,-72 L15,-82 L13,-58 L3,-58 L3,-50Z', trim),
  },
  axe: {
    attack: 'swing',
    lean: 26,
    draw: (trim) =>
      pole(16, -50) +
      shape('M2,-56 C16,-66 26,-62 28,-60 C32,-48 30,-36 26,-30 C18,-32 10,-36 2,-36Z', 'silver') +
      shape('M-8,-54 h12 v16 h-12Z', trim),
  },
  hammer: {
    attack: 'swing',
    lean: 24,
    draw: (trim) =>
      pole(18, -46) +
      shape('M-19,-70 h38 v26 h-38Z', 'grey') +
      shape('M-6,-71 h12 v28 h-12Z', trim) +
      spot('M-17,-68 h34 v5 h-34Z', '#fff', 0.35),
  },
  club: {
    attack: 'swing',
    lean: 30,
    draw: () =>
      shape('M-3,10 C-4,-10 -12,-34 -11,-50 C-8,-62 12,-62 14,-50 C14,-34 5,-10 4,10Z', 'brown') +
      line('M-5,-46 l3,4 M6,-50 l3,4 M0,-32 l3,4', 3, '#f8ecd2'),
  },
  staff: {
    attack: 'cast',
    lean: 10,
    draw: (trim) =>
      pole(38, -52) +
      line('M0,-50 C-18,-56 -16,-80 2,-82 C14,-82 18,-70 12,-64', 7.5) +
      line('M0,-50 C-18,-56 -16,-80 2,-82 C14,-82 18,-70 12,-64', 3.4, '#d39a3a') +
      ball(1, -66, 7, trim === 'gold' ? 'jade' : trim),
  },
  bow: {
    attack: 'shoot',
    lean: 8,
    draw: (trim) =>
      line('M-6,-40 L-6,40', 1.6, '#fffaf0') +
      line('M-6,-42 C14,-30 14,-12 4,0 C14,12 14,30 -6,42', 7.5) +
      line('M-6,-42 C14,-30 14,-12 4,0 C14,12 14,30 -6,42', 3.6, trim === 'gold' ? '#d39a3a' : '#a8612a') +
      shape('M0,-7 h8 v14 h-8Z', 'red'),
  },
  crossbow: {
    attack: 'shoot',
    lean: 88,
    draw: (trim) =>
      line('M-26,-20 L0,-2 L26,-20', 1.6, '#fffaf0') +
      shape('M-4,14 h8 v-50 h-8Z', 'brown') +
      line('M-28,-18 C-18,-36 18,-36 28,-18', 7) +
      line('M-28,-18 C-18,-36 18,-36 28,-18', 3.2, trim === 'gold' ? '#d39a3a' : '#b9bac4') +
      shape('M-3,-36 L0,-48 L3,-36Z', 'silver'),
  },
  fan: {
    attack: 'cast',
    lean: 30,
    draw: (trim) =>
      shape('M0,4 L-28,-26 C-16,-44 16,-44 28,-26Z', 'white') +
      line('M0,2 L-18,-33 M0,2 L-6,-38 M0,2 L6,-38 M0,2 L18,-33', 1.8, '#a4adbf') +
      shape('M-5,-3 h10 v10 h-10Z', trim),
  },
  featherFan: {
    attack: 'cast',
    lean: 24,
    draw: (trim) =>
      [-50, -25, 0, 25, 50].map((turn) => moved(0, -6, shape('M0,0 C-12,-16 -10,-34 0,-46 C10,-34 12,-16 0,0Z', 'white'), turn)).join('') +
      ball(0, -5, 6, trim) +
      shape('M-2.5,0 h5 v16 h-5Z', 'brown'),
  },
  flute: {
    attack: 'cast',
    lean: 70,
    draw: (trim) =>
      shape('M-4,16 L-4,-46 L4,-46 L4,16Z', 'jade') +
      line('M0,-34 v1 M0,-24 v1 M0,-14 v1', 3) +
      line('M0,16 q8,6 4,18', 3, trim === 'gold' ? '#d39a3a' : '#e0604f'),
  },
  lute: {
    attack: 'cast',
    lean: 24,
    draw: (trim) =>
      shape('M-4,-34 h8 v-34 h-8Z', 'brown') +
      line('M-9,-62 h18 M-9,-54 h18', 3) +
      shape('M0,-38 C-20,-26 -24,2 -16,14 C-6,22 6,22 16,14 C24,2 20,-26 0,-38Z', 'orange') +
      line('M-3,-58 V8 M3,-58 V8', 1.3, '#fffaf0') +
      shape('M-9,6 h18 v5 h-18Z', trim),
  },
  brush: {
    attack: 'cast',
    lean: 20,
    draw: (trim) =>
      pole(24, -40) + shape('M-6,-48 h12 v9 h-12Z', trim) + shape('M-7,-48 C-12,-60 -4,-70 0,-82 C4,-70 12,-60 7,-48Z', 'black'),
  },
  whisk: {
    attack: 'cast',
    lean: 30,
    draw: (trim) =>
      shape('M-2.5,12 h5 v-36 h-5Z', 'brown') +
      ball(0, -26, 5, trim) +
      shape('M-4,-28 C-10,-46 4,-58 22,-54 C34,-50 36,-30 32,-14 C26,-30 18,-38 4,-28Z', 'white') +
      line('M4,-36 C14,-46 24,-42 29,-28', 1.6, '#a4adbf'),
  },
  book: {
    attack: 'cast',
    lean: 12,
    draw: (trim) =>
      shape('M-14,-28 h28 v34 h-28Z', trim) +
      shape('M-10,-25 h22 v28 h-22Z', 'paper') +
      line('M-5,-18 v14 M1,-18 v14 M7,-18 v14', 2, '#a5794f'),
  },
  orb: {
    attack: 'cast',
    lean: 0,
    draw: (trim) => ball(4, -18, 14, trim) + spot('M-4,-22 C-4,-28 2,-31 7,-30 C2,-28 -1,-25 -2,-20Z', '#fff', 0.8),
  },
  umbrella: {
    attack: 'cast',
    lean: 14,
    draw: (trim) =>
      pole(14, -64) +
      shape(
        'M-44,-44 C-30,-72 -8,-80 0,-82 C8,-80 30,-72 44,-44 C34,-50 24,-50 15,-44 C10,-50 -10,-50 -15,-44 C-24,-50 -34,-50 -44,-44Z',
        trim,
      ) +
      line('M0,-80 C-8,-70 -13,-58 -15,-46 M0,-80 C8,-70 13,-58 15,-46'),
  },
  lantern: {
    attack: 'cast',
    lean: 60,
    draw: () =>
      pole(10, -36) +
      moved(
        0,
        -36,
        line('M0,0 v6') +
          shape('M-5,6 h10 v4 h-10Z', 'gold') +
          shape('M-13,12 C-18,20 -18,28 -13,36 L13,36 C18,28 18,20 13,12Z', 'red') +
          spot('M-6,16 C-9,22 -9,28 -6,33 L4,33 C7,28 7,22 4,16Z', '#ffe9b0', 0.85) +
          line('M0,37 v9', 3, '#d39a3a'),
        -60,
      ),
  },
  gourd: {
    attack: 'cast',
    lean: 20,
    draw: (trim) =>
      ball(0, -8, 15, 'orange') +
      ball(0, -28, 9, 'orange') +
      shape('M-3,-42 h6 v8 h-6Z', 'brown') +
      line('M-9,-21 q9,5 18,0', 3.5, trim === 'gold' ? '#9c2530' : '#ffe9b0'),
  },
  claws: {
    attack: 'punch',
    lean: 78,
    draw: () => [-26, 0, 26].map((turn) => moved(0, 4, shape('M-5,0 C-8,-14 -6,-28 5,-38 C4,-24 6,-12 5,0Z', 'silver'), turn)).join(''),
  },
  dagger: {
    attack: 'stab',
    lean: 70,
    draw: (trim) =>
      shape('M-4,-6 L-3,-28 L0,-38 L4,-28 L4,-6Z', 'silver') + shape('M-7,-8 h14 v4 h-14Z', trim) + shape('M-2.5,-4 h5 v10 h-5Z', 'black'),
  },
  scythe: {
    attack: 'swing',
    lean: 10,
    draw: () => pole(38, -66) + shape('M-4,-70 C20,-82 44,-70 52,-44 C36,-58 18,-60 2,-56Z', 'silver'),
  },
  broom: {
    attack: 'swing',
    lean: 16,
    draw: (trim) =>
      pole(34, -40) +
      shape('M-5,-46 h10 v8 h-10Z', trim) +
      shape('M-6,-46 L-15,-76 L15,-76 L6,-46Z', 'gold') +
      line('M-4,-50 L-7,-72 M0,-50 V-72 M4,-50 L7,-72', 1.6),
  },
  ring: {
    attack: 'swing',
    lean: 20,
    draw: () =>
      '<circle cx="0" cy="-14" r="16" fill="none" stroke-width="9"/><circle cx="0" cy="-14" r="16" fill="none" stroke="#ffe9b0" stroke-width="4.5"/>',
  },
} satisfies Record<string, Weapon>;

/** Four fingers and a thumb around what the weapon's grip is, at 0, 0. */
export const fist = (skin: Color) =>
  shape('M-5.6,-5 C-5,-7.8 4.6,-8 6.6,-5.6 C8,-3 8,3.4 6.8,5.6 C4.6,8.2 -4,8 -5.6,5.4 C-7,2.4 -7,-2 -5.6,-5Z', skin, 0.6) +
  line('M0,-3.4 H7 M-.4,.2 H7.4 M0,3.8 H7', 1.8) +
  shape('M-6.4,-2.4 C-5,-6.4 .4,-6.8 2,-4 C1.4,-1 -2.6,-.4 -5.4,1.6Z', skin, 0.4);

/** The other hand, loosely closed, at the end of its arm. */
export const loose = (skin: Color) =>
  shape('M-4.4,20.6 H6.4 C8,24 7.4,29.6 4.6,31.4 C1,32.8 -3.6,31.6 -4.8,28.6 C-5.8,25.6 -5.4,23 -4.4,20.6Z', skin, 0.6) +
  line('M.2,31.4 V27.6 M3.2,31 V27.4', 1.7) +
  shape('M3,21 C7,21.4 9.4,24.6 8,28 C5,28.4 3,25.6 3,21Z', skin, 0.4);

/** What the other hand holds. */
export const shields = {
  none: () => '',
  round: (main: Color, trim: Color) => ball(6, 20, 19, trim) + ball(6, 20, 13, main) + ball(6, 20, 4.5, trim),
  tall: (main: Color, trim: Color) =>
    shape('M-10,-6 L6,-12 L22,-6 C24,18 18,36 6,46 C-6,36 -12,18 -10,-6Z', main) +
    line('M6,-8 V40 M-9,12 H21', 4, trim === 'gold' ? '#ffe9b0' : '#fffaf0'),
  scroll: () => shape('M-5,14 h20 v22 h-20Z', 'paper') + oval(5, 14, 13, 4, 'brown') + oval(5, 36, 13, 4, 'brown'),
};
