/**
 * The tutorial: the evening around what is lit, the cloud at the paper's edge, and the ribbon with
 * a name.
 */

import { glow, picture, type Recipes, rect } from '#art';

const NIGHT = '#0e0b22';

export default {
  // Its edge is as dark as the veil around it.
  hole: picture(440, 440, rect(0, 0, 440, 440, 0, glow(`${NIGHT}00 66%`, `${NIGHT}99 96%`))),
  veil: picture(16, 16, rect(0, 0, 16, 16, 0, `${NIGHT}99`)),
  rings: picture(
    400,
    400,
    '<circle cx="200" cy="200" r="174" fill="none" stroke="#ffe9b0" stroke-width="4"/>' +
      '<circle cx="200" cy="200" r="190" fill="none" stroke="#ffe9b0" stroke-width="2" opacity=".7"/>',
  ),
  cloud: picture(
    380,
    132,
    '<path d="M6,112 Q-6,70 40,66 Q44,22 96,26 Q122,-6 166,14 Q206,-8 238,26 Q290,16 302,60 Q366,50 372,92 Q378,126 330,124 L44,126 Q14,128 6,112 Z"' +
      ' fill="#ffffff" stroke="#2a2150" stroke-width="4"/>' +
      '<path d="M70,92 q-2,-26 24,-26 q20,2 16,20 q-6,12 -18,6 M196,70 q-2,-28 26,-28 q22,2 18,22 q-6,14 -20,6 M300,100 q0,-18 20,-16" fill="none" stroke="#b9aede" stroke-width="5" stroke-linecap="round"/>',
  ),
  ribbon: picture(
    220,
    64,
    '<path d="M2,10 L30,4 L30,56 L2,62 L16,36 Z M218,10 L190,4 L190,56 L218,62 L204,36 Z" fill="#8f1622" stroke="#3b1218" stroke-width="3"/>' +
      '<path d="M22,2 H198 V54 H22 Z" fill="#d23b3b" stroke="#3b1218" stroke-width="3"/><path d="M30,9 H190 M30,47 H190" stroke="#ffd88a" stroke-width="2"/>',
  ),
  // Below a tip, towards what it is about.
  pointer: picture(
    32,
    20,
    '<path d="M2,0 H30 L16,17 Z" fill="#fff8e8" stroke="#9a6a24" stroke-width="3" stroke-linejoin="round"/><path d="M4,0 H28" stroke="#fff8e8" stroke-width="5"/>',
  ),
} satisfies Recipes;
