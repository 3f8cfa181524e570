/**
 * Places in the city where people meet: a market by night, a street that fell out of another time,
 * the arena, the pier.
 */

import {
  blurred,
  brazier,
  cloudSea,
  floatingRock,
  hanging,
  lit,
  MID,
  paints,
  paperLamp,
  planks,
  pool,
  rod,
  rounded,
  shafts,
  shine,
  slabs,
  specks,
  sun,
  times,
  WIDE,
  warFlag,
  wisp,
} from '../brushes';
import { hall, roof } from '../buildings';
import { chance, orb, peaks, stars } from '../land';
import { words } from '../lettering';
import { across, down } from '../paint';
import { disc, line, moved, oval, rect, shape } from '../picture';
import { air, FOOT, frame, scenery, sides } from './scenery';

// ---- the night market ---------------------------------------------------------------------------

const cloths = [
  ['#c8423c', '#f3dcb4'],
  ['#2f7f86', '#f3dcb4'],
  ['#7a4aa0', '#f0c890'],
  ['#c87a2c', '#f8e6c0'],
] as const;

/** A booth with its right post at the point 0, 0. */
function booth(kind: number, next: () => number): string {
  // Kinds wrap round after four. The market passes i for the left booth and i + 2 for the right
  // one, so its last row asks for 3 and 5, the latter becomes 1, and the two sides of a row never
  // share a cloth.
  const [cloth, pale] = cloths[kind % 4]!;
  const wares = times(9, (ware) =>
    disc(-232 + ware * 26, -104 - (ware % 2) * 5, rounded(13 + next() * 4), ['#a8442c', '#7a3a2c', '#c8762c'][ware % 3]!),
  );
  const awning = times(8, (stripe) => shape(`M${-262 + stripe * 34},-214 l16,-62 h24 l-6,62 q-17,20 -34,0Z`, stripe % 2 ? pale : cloth));
  // The strings are joined in painting order: the lit inside first, then shelf, jars and wares,
  // then the counter whose top at -94 cuts off the wares that reach below it, and the roof last,
  // over the upper ends of the awning.
  return (
    rect(-252, -250, 250, 180, 0, down('#ffe6a0', '#f49a48', '#a84a30')) +
    rect(-246, -190, 110, 5, 0, '#8a3c28') +
    times(4, (jar) => rect(-240 + jar * 26, -212, 15, 23, 4, '#8a3c28')) +
    wares +
    rect(-262, -94, 268, 94, 3, down('#6a3440', '#2c1a34')) +
    rect(-262, -94, 268, 9, 2, '#d08a50') +
    shape('M-200,-86 h120 v52 l-60,14 l-60,-14Z', cloth, 'opacity=".7"') +
    rect(-8, -270, 10, 270, 2, across('#c07a50', '#4a2434')) +
    rect(-256, -270, 8, 270, 2, '#4a2434') +
    awning +
    shape('M-270,-272 Q-130,-300 12,-272 L26,-286 Q-20,-298 -34,-352 H-230 Q-240,-300 -286,-286Z', down('#4c4a80', '#262448')) +
    line('M-270,-273 Q-130,-300 14,-273', '#e5a860', 4)
  );
}

/** Booths on both sides, smaller and paler the farther they are, under ropes with lamps. */
export function nightMarket() {
  // One source of chance serves the booths, left before right and far before near, and then the
  // crowd. One draw more or less in a booth changes everything drawn after it.
  const next = chance(11);
  const street = [0.24, 0.36, 0.54, 0.84].map((size, i) => {
    // Foot and half width both grow evenly with size, so all rows run towards one point at height
    // 520 in the middle. Size 0.24 gives a foot at 592 and a half width of 79.2, size 0.84 gives
    // 772 and 277.2.
    const [y, half] = [520 + 300 * size, 330 * size];
    const rope = y - 600 * size;
    const lamps = times(7, (lamp) => {
      const share = (lamp - 3) / 3.4;
      // The rope's control point lies 220 * size below its ends, so the curve itself sags by half
      // of that, and 110 * size * (1 - share ** 2) is exactly its height at this share. Change
      // both numbers together, or the lamps leave the rope. Dividing by 3.4 keeps the outer lamps
      // at 0.88 of the half width, short of the ends.
      return moved(rounded(MID + share * half), rounded(rope + 110 * size * (1 - share ** 2) - 6 * size), paperLamp(rounded(22 * size)));
    });
    // Each haze lies over its own row and all rows before it. The farthest booths are therefore
    // veiled three times, the next ones twice, and the nearest row not at all.
    const haze = i < 3 ? rect(0, 200, WIDE, 640, 0, down('#7a407a00', '#a8508048 60%', '#7a407a00')) : '';
    return (
      moved(MID - half, y, booth(i, next), size * 1.62) +
      moved(MID + half, y, booth(i + 2, next), [-size * 1.62, size * 1.62]) +
      line(`M${MID - half},${rope} Q${MID},${rope + 220 * size} ${MID + half},${rope}`, '#3a2444', 4 * size) +
      lamps +
      haze
    );
  });
  // Figures stand 17 apart and are shifted by 8 at most, so they keep their order from left to
  // right. They are painted before the street, and booths may cover them.
  const crowd = times(11, (i) =>
    moved(
      rounded(290 + i * 17 + next() * 8),
      rounded(612 + next() * 14),
      disc(0, -27, 6, '#3a2048') + shape('M-9,0 C-10,-19 -6,-22 0,-22 C6,-22 10,-19 9,0Z', ['#5a3060', '#43284e', '#7a3450'][i % 3]!),
    ),
  );
  return scenery(
    air('#10122e', '#2c2a62 20%', '#84488a 38%', '#e07a64 47%'),
    moved(0, -140, stars(WIDE, 470, 3, 90)),
    orb(190, 206, 52, '#fff3d0', '#f0b8b0'),
    slabs(590, FOOT, ['#a8586a', '#583a6a 20%', '#2a2348 55%', '#14132c'], '#f0b080'),
    moved(MID, 606, hall({ width: 190, floors: 4, tall: 44, roof: 'purple', taper: 0.84 }), 1.06),
    rect(0, 300, WIDE, 320, 0, down('#e8807000', '#f0907080')),
    crowd,
    ...street,
    pool(MID, 760, 330, '#ffb06a', '60'),
    specks(200, 800, 30, 4, ['#ffd08a'], 3),
    frame('#0e0d24'),
  );
}

// ---- the street that fell through the sky -------------------------------------------------------

const neon = ['#ff5a9c', '#4ce0f0', '#ffc24a', '#a878ff'] as const;

/** Letters of light in a tube frame, from the top down. */
export const lightSign = (text: string, color: string) => {
  // Letters sit 44 apart, the first 30 below the top and the last 30 above the bottom. Two letters
  // give a height of 104 with centres at 30 and 74. This holds for characters of a single UTF-16
  // unit, since length counts units while the spread below goes by characters.
  const high = text.length * 44 + 16;
  return (
    shine(26, high / 2, 96, color, '60') +
    rect(0, 0, 52, high, 8, '#1a1434') +
    rect(4, 4, 44, high - 8, 6, 'none', `stroke="${color}" stroke-width="3"`) +
    [...text].map((letter, at) => moved(26, 30 + at * 44, words(letter, 34, { fill: '#ffffff', edge: color, width: 2 }))).join('')
  );
};

/**
 * A house of many rooms with its inner edge at x = 0 and its foot at y = 0; tubes of light run
 * along its edges.
 */
export function neonHouse(floors: number, wide: number, light: string, next: () => number): string {
  const high = floors * 64 + 40;
  const rooms = times(floors, (floor) =>
    times(3, (room) => {
      // Three columns share the width less 24. For a house 230 wide they start about 68.7 apart,
      // each window is about 54.7 wide, and the last one ends 20 before the inner edge. Within
      // this callback the name across is that width and hides the imported paint function.
      const [x, y, across] = [-wide + 18 + room * ((wide - 24) / 3), -floor * 64 - 58, (wide - 24) / 3 - 14];
      const isLit = next() < 0.5;
      // A dark room takes one number from next and a lit one takes two, so the threshold above
      // also changes which rooms are lit later on.
      const fill = isLit ? down('#fff4c8', next() < 0.35 ? light : '#ffa05c') : '#2a2260';
      return (
        rect(rounded(x), rounded(y), rounded(across), 36, 3, fill) +
        (isLit ? rect(rounded(x), rounded(y + 22), rounded(across), 3, 0, '#5a2c5c') : '')
      );
    }),
  );
  const floorsLines = times(floors, (floor) => `M${-wide},${-floor * 64 - 8}H10`);
  // The tube along the inner edge and the top is drawn twice on the same path, broad in colour and
  // then thin in white, which gives it a bright core. Both paths have to stay equal.
  return (
    rect(-wide, -high, wide, high, 0, across('#2a2258', '#5a4098')) +
    rect(-wide, -high - 10, wide + 14, 14, 3, '#7a5cb8') +
    rooms +
    line(floorsLines, '#7a5cb8', 5) +
    shine(0, -high * 0.5, 120, light, '40') +
    line(`M3,0 V${-high} H${-wide}`, light, 4) +
    line(`M3,0 V${-high} H${-wide}`, '#ffffff', 1.4) +
    rect(-wide + 40, -high - 74, 7, 66, 0, '#5a4098') +
    disc(-wide + 43, -high - 76, 6, '#ff5a6c')
  );
}

/** Stalls have signs of light, the ground is wet, and cogs in the sky keep the street afloat. */
export function neonStreet() {
  const next = chance(8);
  // The ring is a stroke from 0.65 to 0.95 of r. The teeth begin at 0.84 and the spokes end at
  // 0.7, so both run into the ring and leave no gap at any size.
  const cog = (x: number, y: number, r: number, color: string) =>
    moved(
      x,
      y,
      times(12, (tooth) => moved(0, 0, rect(-r * 0.11, -r * 1.14, r * 0.22, r * 0.3, 3, color), 1, tooth * 30)) +
        disc(0, 0, r * 0.8, 'none', `stroke="${color}" stroke-width="${r * 0.3}"`) +
        line(`M0,${-r * 0.7}V${r * 0.7}M${-r * 0.7},0H${r * 0.7}`, color, r * 0.1),
    );
  // The nearest houses have none: there stand the signs of the screen.
  const signs = ['茶', '当铺', '修理', '面', '酒馆', '机械'];
  const row = [0.34, 0.5, 0.74, 1.06].map((size, i) => {
    // The wires further down repeat this formula for gap with the last three sizes. Change it in
    // both places, or the wires no longer end at the inner edges of the houses.
    const [foot, gap] = [548 + 170 * size, 60 + 215 * size];
    const house = (way: -1 | 1) => {
      // Left houses get the even kinds and right ones the odd. Kinds 0 to 3 have 7, 8, 9 and 10
      // floors, then it repeats. Only six signs exist, so kinds 6 and 7 of the nearest row find
      // none and get an empty string.
      const kind = i * 2 + (way > 0 ? 1 : 0);
      const light = neon[kind % 4]!;
      const x = MID + way * gap;
      // A house is drawn to the left of its inner edge, so the right one is mirrored. Its sign is
      // only shifted, never mirrored, so that it stays readable: 46 of its 52 units hang over the
      // street and 6 over the wall. It takes the colour after the house's own light, so the two
      // always differ.
      return (
        moved(x, foot, neonHouse(7 + ((kind * 5) % 4), 230, light, next), [-way * size, size]) +
        (signs[kind]
          ? moved(
              x - (way > 0 ? 46 * size : 6 * size),
              foot - (330 + (kind % 3) * 60) * size,
              lightSign(signs[kind], neon[(kind + 1) % 4]!),
              size,
            )
          : '')
      );
    };
    const haze = i < 3 ? rect(0, 60, WIDE, 620, 0, down('#8a48b800', '#f0609c38 75%', '#8a48b800')) : '';
    return house(-1) + house(1) + haze;
  });
  // Reflections on the wet ground: every bar fades out downwards and starts lower the farther its
  // left edge is from the middle. They draw from next after the houses, so a change to the houses
  // moves them too.
  const mirrors = times(18, (i) => {
    const x = 30 + next() * 690;
    return rect(
      rounded(x),
      rounded(640 + Math.abs(x - MID) * 0.28),
      rounded(14 + next() * 26),
      rounded(120 + next() * 260),
      8,
      down(`${neon[i % 4]}80`, `${neon[i % 4]}00`),
    );
  });
  const wires = [0.5, 0.74, 1.06].map((size) => {
    // The bulbs below sit at sixths of the span, which makes (i - 2) / 3 their share of the half
    // width, and they follow the sag of the wire by it. For size 0.5 the gap is 167.5, and the
    // middle bulb hangs at 410 + 31 + 4 = 445.
    const [gap, y] = [60 + 215 * size, 560 - 300 * size];
    return (
      line(`M${MID - gap},${y} Q${MID},${y + 130 * size} ${MID + gap},${y - 20}`, '#1c1444', 4 * size) +
      times(5, (i) =>
        disc(
          rounded(MID - gap + (gap * 2 * (i + 1)) / 6),
          rounded(y + 62 * size * (1 - ((i - 2) / 3) ** 2) + 8 * size),
          6 * size,
          neon[i % 4]!,
        ),
      )
    );
  });
  return scenery(
    air('#100c34', '#3a2478 18%', '#a03c9c 36%', '#ff7c8c 46%'),
    moved(0, -140, stars(WIDE, 380, 13, 70)),
    cog(300, 190, 130, '#9a50b488'),
    cog(468, 84, 76, '#9a50b470'),
    shine(MID, 540, 300, '#ffd0a0', 'd0'),
    slabs(600, FOOT, ['#a84c8c', '#4c3074 18%', '#241c50 55%', '#0e0c28'], '#ff9ac8', 0.12),
    ...row,
    ...wires,
    blurred(5, mirrors),
    pool(MID, 720, 300, '#ff9ac0', '90'),
    specks(0, 900, 40, 5, ['#ffc8e4', '#a8f0ff'], 2),
    frame('#0c0820'),
  );
}

// ---- the arena ----------------------------------------------------------------------------------

/** Full stands around a ring of stone; a gate from which the next one comes. */
export function arena() {
  const next = chance(31);
  // Height of a tier's edge at the sides of the screen and in its middle. At share 0 these are 150
  // and 350, so the edge sags; at 0.8 they are 582 and 514, so it arches. The turn comes near 0.6.
  const edge = (share: number) => ({ side: 150 + share * 540, middle: 350 + share * 205 });
  const crowd = ['#e0a878', '#b86a5c', '#7a4a70', '#f0cc98', '#5c4474'];
  const tiers = times(8, (i) => {
    const [{ side, middle }, below] = [edge(i / 10), edge((i + 1) / 10)];
    const heads = times(46, (head) => {
      const x = (head + next() * 0.6) * 16.6;
      const depth = Math.abs(x / MID - 1) ** 2;
      // The squared distance from the middle is 0 there and 1 at the sides, which is the very
      // curve of the tier's upper edge. Heads therefore stay 7 below that edge and grow from a
      // radius of 5 to about 11 outwards.
      return disc(
        rounded(x),
        rounded(middle + (side - middle) * depth + 7),
        rounded(5 + depth * 6),
        crowd[Math.floor(next() * 5)]!,
        'opacity=".8"',
      );
    });
    // A curve passes halfway between its control point and its ends, so middle * 2 - side makes it
    // go through middle exactly. Every band reaches 4 beyond the upper edge of the next one, which
    // is painted over it, so no seam shows.
    return (
      shape(
        `M0,${side} Q${MID},${middle * 2 - side} ${WIDE},${side} V${below.side + 4} Q${MID},${below.middle * 2 - below.side + 4} 0,${below.side + 4}Z`,
        across(i % 2 ? '#a8707a' : '#94606f', i % 2 ? '#6a4870' : '#5c3e66'),
      ) + heads
    );
  });
  const ring = (share: number) => oval(MID, 912, 470 * share, 250 * share, 'none', 'stroke="#fff0d0" stroke-width="3" opacity=".3"');
  // The lines run from 0.66 to 0.94 of the ring's 470 by 250, since 310 by 165 and 442 by 235 are
  // those shares. They touch the two circles drawn with ring(0.66) and ring(0.94) and must change
  // with them.
  const joints = times(16, (at) => {
    const [x, y] = [Math.cos((at / 8) * Math.PI), Math.sin((at / 8) * Math.PI)];
    return `M${rounded(MID + x * 310)},${rounded(912 + y * 165)} L${rounded(MID + x * 442)},${rounded(912 + y * 235)}`;
  });
  // The eighth tier ends at share 0.8. The wall starts 8 above that curve and covers the lower
  // edge of the stands; another number of tiers needs another share here.
  const far = edge(0.8);
  const rim = `M0,${far.side - 8} Q${MID},${far.middle * 2 - far.side - 8} ${WIDE},${far.side - 8}`;
  const gate =
    rect(-112, -232, 224, 232, 4, across('#e8b898', '#a07080 45%', '#5c4068'), 'stroke="#3a2440" stroke-width="3"') +
    shape('M-64,0 V-112 A64,64 0 0 1 64,-112 V0Z', down('#2a1834', '#5a3048'), 'stroke="#ffe0a8" stroke-width="6"') +
    line(`${times(5, (at) => `M${-44 + at * 22},0 V-160`)}M-62,-40 H62 M-62,-84 H62 M-60,-126 H60`, '#a8707a', 5) +
    rect(-108, -232, 26, 232, 3, down('#e0604f', '#8e2430')) +
    rect(82, -232, 26, 232, 3, down('#e0604f', '#8e2430'));
  // The flags stand before the tiers in this list because their lower ends belong behind the
  // stands: the middle one is set at 390, below the edge of the first tier at 350.
  return scenery(
    air('#39407c', '#9a6a98 15%', '#f0a07c 27%', '#ffdba0 38%'),
    sun(190, 240, 50),
    peaks(WIDE, 420, 220, '#a87a98', '#ffc898', 14, 7),
    times(7, (at) => moved(40 + at * 107, 230 + 160 * (1 - ((at - 3) / 3.4) ** 2), warFlag(at % 2 ? paints.red : paints.orange), 0.62)),
    tiers,
    shape(`${rim} V760 H0Z`, across('#d8a890', '#8a6078 60%', '#5c4468')),
    line(rim, '#ffe0b0', 6),
    shape(`M0,720 Q375,530 750,720 V${FOOT} H0Z`, down('#f0c890', '#c89070 22%', '#7a5264 60%', '#2c2240')),
    oval(MID, 930, 470, 250, '#5c3c54', 'opacity=".5"'),
    oval(MID, 912, 470, 250, down('#e8c8a8', '#b08a88 40%', '#5c4868')),
    ring(0.94) + ring(0.66) + ring(0.62),
    line(joints, '#4a3450', 3, 'opacity=".25"'),
    moved(MID, 624, gate),
    moved(MID, 402, roof(300, 74, 0, 'red')),
    sides(moved(200, 490, hanging(paints.red), 0.86) + moved(110, 470, hanging(paints.orange), 1.1) + moved(74, 724, brazier())),
    shafts('#ffe8b8', 0.2),
    specks(300, 1000, 40, 18, ['#ffe8b0'], 3),
    frame('#1a1230'),
  );
}

// ---- the pier above the clouds ------------------------------------------------------------------

/** A junk with red sails, its waterline through the point 0, 0; 330 wide. */
export function junk(): string {
  const sail = (x: number, foot: number, wide: number, tall: number) =>
    moved(
      x,
      foot,
      rod(`M0,14 V${-tall - 18}`, paints.wood, 5, 4) +
        lit(
          `M${-wide * 0.5},0 C${-wide * 0.62},${-tall * 0.5} ${-wide * 0.5},${-tall * 0.9} ${-wide * 0.3},${-tall} L${wide * 0.34},${-tall * 0.9} C${wide * 0.62},${-tall * 0.6} ${wide * 0.6},${-tall * 0.2} ${wide * 0.5},0Z`,
          ['#ffb08c', '#e0684c', '#8a2c40'],
          {
            depth: 12,
            inside: line(
              times(
                5,
                (at) =>
                  `M${-wide * 0.6},${rounded(-tall * (0.16 + at * 0.17))} Q0,${rounded(-tall * (0.22 + at * 0.17))} ${wide * 0.62},${rounded(-tall * (0.14 + at * 0.16))}`,
              ),
              '#7a2438',
              2.4,
              'opacity=".6"',
            ),
          },
        ),
    );
  // The side sails come first so that the main sail overlaps them. The hull follows, because the
  // masts reach 14 below the feet of the sails and have to vanish in it.
  return (
    sail(-92, -36, 84, 136) +
    sail(88, -34, 78, 120) +
    sail(0, -30, 128, 214) +
    lit(
      'M-170,-58 C-150,-36 -120,-32 -80,-30 H96 C130,-34 152,-48 168,-74 C170,-30 140,10 96,18 H-92 C-136,12 -162,-20 -170,-58Z',
      paints.wood,
      {
        depth: 12,
        inside: line('M-166,-38 C-130,-16 -90,-12 0,-12 C90,-12 130,-18 166,-48', paints.wood[2], 3),
        over: line('M-170,-54 C-146,-32 -110,-27 -60,-26 H96 C130,-30 152,-44 168,-70', '#f0c060', 5),
      },
    ) +
    times(6, (at) => disc(-86 + at * 34, 1, 5, '#ffe0a0', 'stroke="#3a1c28" stroke-width="2"'))
  );
}

/** Where names are hung up as lamps, and ships wait above the clouds. */
export function lanternPier({ isBare = false } = {}) {
  // Only the floating lamps draw from this. Leaving out ship and posts with isBare takes no
  // numbers away, so the lamps hang in the same places either way.
  const next = chance(17);
  const isle = (x: number, y: number, half: number, floors: number) =>
    floatingRock(x, y, half, ['#a88ab8', '#7a5c94', '#4a3468'], ['#a8c8b0', '#6a9a9c', '#3c5a7c']) +
    moved(x, y - half * 0.14, hall({ width: 120, floors, roof: floors > 1 ? 'orange' : 'jade' }), half / 118);
  const lamps = times(22, () => {
    // Squaring pushes the values towards 0: a draw of 0.5 gives 0.25 and a lamp of size 9. Most
    // lamps thus look far away and only a few come near the full 18.
    const near = next() ** 2;
    return moved(rounded(20 + next() * 710), rounded(-60 + next() * 520), paperLamp(rounded(6 + near * 12)));
  });
  // The arm points to the right. Posts right of the middle are mirrored, so both lamps hang
  // inwards.
  const post = (x: number, y: number, size: number) =>
    moved(x, y, rod('M0,0 V-190 M0,-176 H44', paints.wood, 9) + moved(44, -172, paperLamp(22)), [x < MID ? size : -size, size]);
  return scenery(
    air('#1c2254', '#5a4490 18%', '#c86a8c 32%', '#ffb87c 44%', '#ffe0a0 52%'),
    moved(0, -140, stars(WIDE, 330, 7, 60)),
    sun(480, 470, 58, '#ffe0a0'),
    wisp(140, 110, 1.3, '#f4a8a070') + wisp(610, 190, 1.1, '#f4a8a070'),
    isle(150, 320, 92, 2),
    isle(630, 250, 62, 1),
    isle(392, 190, 40, 1),
    cloudSea(500, '#f0a8a0', 2, 1.1),
    cloudSea(560, '#d88aa4', 5, 1.3),
    isBare ? '' : moved(545, 574, junk(), 1.04),
    cloudSea(650, '#8a5c98', 9, 1.3),
    lamps,
    planks(690, FOOT, ['#c07a5c', '#7a4860 22%', '#3c2a54 58%', '#14122c'], '#2a1834', 0.5),
    rect(0, 682, WIDE, 14, 0, down('#ffc890', '#8a4c54')),
    isBare ? '' : post(70, 760, 1.15) + post(690, 760, 1.15),
    pool(MID, 830, 330, '#ffc080', '80'),
    specks(200, 900, 34, 4, ['#ffe0a0'], 3),
    frame('#12102c'),
  );
}
