/**
 * Who comes with the moon and the snow, at large size: each with a gesture that tells one sentence,
 * and a light of their own.
 */

import { along, around, ball, LINE, lit, paints, part, pleat, roundPath, solid, spark } from '#art/brushes/index';
import { cap, cuff, eyes, face, type Hero, hands, jacket, limb, locks, mouths, sash, shoe, skirt, sleeve } from '#art/heroes/index';
import { down } from '#art/paint';
import { disc, faded, line, moved, oval, shape } from '#art/picture';
import * as things from '#art/things/index';

const { gold, silver, wood, white, orange, jade, cyan, blue, pink, pale, grey } = paints;
/**
 * Light to dark, in the same three steps as the other paints. It is shared by the snow woman's
 * skirt, sleeves and jacket, so that they read as one cloth.
 */
const frost = ['#f4faff', '#cfe0f6', '#8fa8d4'] as const;
/**
 * One arm with two barbs is drawn upward from the centre, and around repeats it six times. Because
 * of that symmetry a turn of 60 looks like 0. The arm is 16 long, so size 0.7 reaches about 11
 * from the centre.
 */
const flake = (x: number, y: number, size: number, turn = 0) =>
  moved(x, y, around(6, line('M0,0 V-16 M0,-10 l-5,-5 M0,-10 l5,-5', '#ffffff', 2.6)), size, turn);
/**
 * Half an outline on the axis x 0, with the foot near the ground and the tip at -long. The
 * shoulder lies 12 below the tip, so long must stay well above 12: 34 puts it at -22, but 10 would
 * put it at 2, under the base.
 */
const icicle = (x: number, turn: number, long: number) =>
  moved(x, 4, solid(`M0,${-long} L8,${-long + 12} L8,0 L0,3`, ['#ffffff', '#b8e0fa', '#5c94cc'], { depth: 3, line: 2.6 }), 1, turn);

/** 雪女 blows you a kiss; it snows until morning. */
function snowWoman(): Hero {
  const frame = { neck: -254, shoulder: 37, belt: -180, waist: 27 };
  // Used for the long hair behind the body and for the cap over the forehead, which lie in
  // different layers and must match.
  const snowHair = ['#ffffff', '#e4ecfa', '#9cb0d8'] as const;
  // The blue band comes last to hide where the two tufts meet the handle. Whisk and gripping hand
  // are both placed with a turn of -12, so they have to be turned together.
  const whisk =
    lit('M-5,-10 H5 V92 H-5Z', wood, { depth: 3, line: 2.8 }) +
    ball(0, 94, 7, blue) +
    lit([along('0,-8 -8,-60 -44,-80 -76,-50', '16 30 26 2'), along('0,-8 2,-50 -28,-62 -52,-30', '16 24 20 2')], white, { depth: 5 }) +
    lit('M-10,-18 H10 V0 H-10Z', blue, { depth: 3, line: 2.6 });
  // The flakes start just above the open hand at 70,-262 and drift to the right. Steps of 17
  // degrees keep the seven from looking alike: after the sixfold symmetry they stand at 0, 17, 34,
  // 51, 8, 25 and 42.
  const breath = [
    [92, -300, 0.8],
    [116, -322, 1.1],
    [134, -288, 0.7],
    [154, -336, 1],
    [172, -300, 1.3],
    [186, -356, 0.8],
    [150, -380, 0.7],
  ]
    .map(([x, y, size], at) => flake(x!, y!, size!, at * 17))
    .join('');
  // The blowing arm is kept out of layers and given as front, because the head is the last layer
  // and the hand belongs before it. The mouth is a small oval drawn round 0,0, since face puts it
  // in place.
  return {
    light: [130, -310, 150, '#c4ecff'],
    layers: [
      moved(
        0,
        -252,
        locks(['-36,-140 -96,-90 -104,40 -66,150', '-30,-130 -70,-40 -84,70 -112,176', '30,-130 72,-50 76,60 60,140'], 46, snowHair),
      ),
      shoe(-22, blue) + shoe(24, blue),
      skirt([-27, 27, -180], [-100, 92, -20], frost, 6, blue) +
        flake(-44, -62, 0.9) +
        flake(44, -56, 1.1, 12) +
        flake(-6, -104, 0.7) +
        flake(4, -52, 0.7),
      moved(-100, -170, whisk, 1, -12) + sleeve([-24, -224], [-86, -186], frost, blue) + moved(-100, -172, hands.grip(pale), [-1, 1], -12),
      jacket(frame, frost, blue, pale) +
        sash(frame, blue) +
        lit(along('4,-172 20,-130 8,-96 18,-64', '14 17 13 3'), blue, { depth: 4 }) +
        ball(2, -176, 8, cyan),
      moved(
        0,
        -254,
        face('maiden', {
          to: [0.65, 0.1],
          left: [15, 22, 14, 4],
          right: [15, 22, 14, 4],
          mouth: oval(0, 0, 5.4, 5, '#a83860', 'stroke="#5c2048" stroke-width="2.4"'),
          eyes: [14.5, 9.5],
          iris: ['#0c2c5c', '#4c9ce0 52%', '#d8f6ff'],
          lashes: true,
          tone: ['#ffffff', '#dfe8fa', '#9cacd8'],
          brows: '#7c8cbc',
        }) +
          cap([74, -24], [-74, -20], '66,-88 50,-118 20,-140 6,-142 -26,-116 -48,-80 -64,-92', snowHair) +
          moved(-46, -128, around(6, solid('M0,-26 L6,-14 L0,0', cyan, { depth: 2, line: 2.4 })) + ball(0, 0, 6, white)) +
          line('M-58,-106 v26 M-46,-104 v34', silver[1], 2.6) +
          ball(-58, -76, 4.6, cyan) +
          ball(-46, -66, 4.6, cyan),
        1,
        5,
      ),
    ],
    front: sleeve([24, -224], [66, -246], frost, blue) + moved(70, -262, hands.open(pale), 1, -8),
    float:
      breath +
      line('M84,-282 q34,-20 64,-8 M86,-272 q40,-4 74,10', '#e8f8ff', 3.4, 'opacity=".6"') +
      flake(-160, -380, 0.9) +
      flake(-176, -250, 0.6, 20) +
      flake(160, -140, 0.7, 10),
  };
}

/** 月兔 pounds; ask the moon cakes what. */
function moonRabbit(): Hero {
  // The neck is at -182, against -254 for the snow woman, yet the head keeps scale 1; the
  // childlike build comes from the short body alone.
  const frame = { neck: -182, shoulder: 34, belt: -116, waist: 31 };
  // Centred on 0,-300 like the light. The spots reach at most about 124 from that centre, inside
  // the radius of 150, and their half opacity lets the gradient through.
  const moonDisc =
    disc(0, -300, 150, down('#fffbe4', '#ffeeb4 60%', '#f8d890')) +
    disc(-70, -370, 18, '#eed08c', 'opacity=".5"') +
    disc(86, -250, 24, '#eed08c', 'opacity=".5"') +
    disc(-104, -262, 12, '#eed08c', 'opacity=".5"');
  // The handle starts at -40, just inside the head's lower edge at -38, so no gap shows. The
  // flower sits at -65, the middle of the head's span from -92 to -38.
  const hammer =
    lit('M-5,-40 H5 V104 H-5Z', wood, { depth: 3 }) +
    lit('M-48,-92 H48 V-38 H-48Z', silver, { depth: 8 }) +
    lit('M-16,-95 H16 V-35 H-16Z', pink, {
      depth: 5,
      over: moved(0, -65, around(5, solid('M0,-12 C6,-11 6,-4 0,0', white, { depth: 1, line: 0 }))),
    });
  // The order makes the bowl look hollow: far rim, then dough, then the jade front, whose sagging
  // upper edge covers the dough's underside.
  const mortar =
    oval(0, -58, 50, 13, '#fff6e0', `stroke="${LINE}" stroke-width="3"`) +
    lit([roundPath(-20, -64, 15), roundPath(4, -70, 19), roundPath(26, -63, 13)], white, { depth: 5, line: 2.8 }) +
    lit('M-54,-58 C-30,-42 30,-42 54,-58 C56,-24 36,-12 26,-8 L34,6 H-34 L-26,-8 C-36,-12 -56,-24 -54,-58Z', jade, {
      depth: 8,
      over: line('M-48,-40 Q0,-22 48,-40', gold[1], 4),
    });
  const ear =
    lit('M-14,0 C-34,-40 -34,-104 -8,-124 C18,-106 22,-40 12,0Z', white, { depth: 6 }) +
    shape('M-7,-10 C-20,-44 -20,-88 -7,-104 C8,-88 10,-44 5,-10Z', pink[1]);
  // The bent ear needs two pieces, since its flap falls over its own stem and needs an outline
  // there. As with the upright ear, the base is at y 0 and disappears behind the face, which is
  // drawn later.
  const folded =
    lit('M-12,0 C-26,-30 -22,-66 -2,-74 C14,-66 18,-30 12,0Z', white, { depth: 5 }) +
    lit('M-14,-62 C-4,-86 34,-84 54,-44 C58,-30 50,-20 40,-22 C24,-28 0,-36 -14,-62Z', white, { depth: 5 }) +
    shape('M4,-64 C18,-70 36,-56 44,-36 C28,-38 14,-46 4,-64Z', pink[1]);
  // Hammer and hands all turn by -28. At that angle the two grips lie about 54 and 95 down the
  // handle, which ends at 104; change the angle and both hands must be placed anew. The arms
  // follow the hammer so that the fingers close over it.
  return {
    light: [0, -300, 190, '#ffe8a8'],
    behind: moonDisc,
    layers: [
      shoe(-22, pink) + shoe(22, pink),
      skirt([-31, 31, -116], [-72, 72, -22], white, 5, pink) + lit(along('-18,-108 -34,-80 -26,-50', '14 17 5'), pink, { depth: 4 }),
      jacket(frame, white, pink) + sash(frame, pink) + ball(0, -112, 7, gold),
      moved(
        0,
        -184,
        moved(-36, -156, ear, 1, -10) +
          moved(34, -156, folded, 1, 10) +
          face('child', {
            to: [0.35, 0.35],
            left: [24, 27, 17, 4],
            right: [24, 27, 17, 4],
            mouth: mouths.smile + lit('M2,3 C4,14 14,13 13,0Z', ['#ffb0a8', '#f07c80', '#b84858'], { depth: 2, line: 2 }),
            eyes: [15, 17],
            iris: ['#4c0c24', '#d84468 52%', '#ffc0c8'],
            lashes: true,
            brows: grey[2],
          }) +
          cap([76, -32], [-76, -32], '66,-80 44,-92 20,-84 0,-94 -20,-84 -44,-92 -66,-80', white),
        1,
        3,
      ),
    ],
    front:
      part('away', moved(86, -2, mortar, 1.04)) +
      moved(-104, -206, hammer, 1, -28) +
      limb('22,-156 16,-130 -46,-122', '24 24 20', white) +
      cuff(-40, -123, 84, pink) +
      moved(-58, -124, hands.grip(), 1, -28) +
      limb('-30,-158 -72,-136 -76,-150', '24 24 20', white) +
      moved(-78, -158, hands.grip(), 1, -28),
    float:
      moved(150, -250, things.mooncake(orange, gold), 0.5, 12) +
      spark(120, -120, 8, '#fff0b8') +
      spark(48, -104, 6, '#fff0b8') +
      spark(-170, -90, 8, '#fff0b8') +
      spark(180, -320, 8, '#fff0b8'),
  };
}

/** 寒魄 carries a lantern, because he is afraid of the dark. */
function iceGhost(): Hero {
  // Veil, arm, hand and head all take this paint, so the ghost seems made of one stuff; its
  // darkest step also draws the pleats.
  const mist = ['#ffffff', '#cfe0f8', '#8ca4d8'] as const;
  // One closed outline from the neck at -246 down to a curling tail. It takes the place of skirt,
  // jacket and legs, so this figure needs no frame.
  const veil =
    'M-38,-246 C-34,-196 -78,-130 -64,-72 C-54,-34 -8,-34 24,-32 C54,-30 56,-6 34,6 C78,10 96,-34 84,-88 C72,-140 50,-196 46,-246Z';
  // The cord's upper end is at y -44. Once the lamp is moved to 150,-208 that end lies at -252,
  // which is just where the stick passes at x 150; move stick or lamp alone and the lantern hangs
  // loose.
  const lamp = line('M0,-44 V-30', gold[1], 3) + moved(0, 12, things.lantern(orange, gold), 0.86);
  // Only the veil is faded; the flakes come after it and keep their full strength. The head has
  // its own outline, so eyes is called directly instead of face. The five spikes of ice follow the
  // head to stand over its edge, leaning from -38 to 38 degrees, the longest, 56, near the middle.
  return {
    light: [148, -190, 150, '#ffb870'],
    layers: [
      oval(8, 6, 96, 13, '#d8ecff', 'opacity=".35"') + icicle(-96, -24, 34) + icicle(-78, 6, 48) + icicle(104, 24, 32) + icicle(86, 10, 46),
      faded(
        0.9,
        lit(veil, mist, {
          depth: 12,
          inside:
            pleat('-16,-230 -36,-140 -30,-40', 26, mist[2], 0.3) +
            pleat('24,-230 44,-140 52,-40', 28, mist[2], 0.3) +
            shape('M-90,-90 H110 V20 H-90Z', down('#7c9cdc00', '#7c9cdcb0')),
        }),
      ),
      flake(-26, -110, 1.2) + flake(36, -84, 1.4, 15) + flake(14, -150, 1) + flake(0, -62, 0.8),
      lit('M-36,-226 C-70,-200 -92,-150 -84,-112 C-66,-116 -44,-146 -32,-180Z', mist, { depth: 7 }),
      line('M92,-234 L156,-254', LINE, 11) + line('M92,-234 L156,-254', wood[1], 6) + moved(150, -208, lamp),
      sleeve([36, -222], [100, -230], mist, blue) + moved(108, -238, hands.grip(mist), 0.95, 70),
      lit('M-50,-256 Q4,-236 56,-256 L60,-228 Q4,-204 -54,-228Z', blue, { depth: 6 }) + ball(6, -220, 9, cyan),
      moved(
        4,
        -250,
        lit(
          'M-4,2 C-46,0 -68,-34 -66,-76 C-64,-116 -44,-140 -22,-150 C-8,-166 -6,-186 -26,-206 C10,-204 36,-182 34,-150 C58,-138 70,-108 68,-74 C66,-32 40,2 -4,2Z',
          mist,
          { depth: 10 },
        ) +
          eyes(
            {
              to: [0.5, 0.1],
              left: [27, 30, 18, 4],
              right: [27, 30, 18, 4],
              eyes: [15, 18],
              iris: ['#0c2c5c', '#3c84d8 52%', '#c8f0ff'],
              brows: '#6c88c0',
            },
            -70,
            29,
          ) +
          oval(-42, -42, 13, 8, '#f87c8c60') +
          oval(50, -42, 12, 8, '#f87c8c60') +
          oval(8, -30, 8, 10, '#2c2450') +
          [
            [-50, -128, -38, 34],
            [-26, -142, -18, 44],
            [4, -150, 2, 56],
            [34, -142, 20, 42],
            [54, -124, 38, 32],
          ]
            .map(([x, y, turn, long]) =>
              moved(
                x!,
                y!,
                solid(`M0,${-long!} L9,${-long! + 14} L8,0 L0,4`, ['#ffffff', '#a8d4f6', '#4c84c4'], { depth: 3, line: 2.6 }),
                1,
                turn,
              ),
            )
            .join(''),
        1,
        4,
      ),
    ],
    float: spark(-140, -380, 12) + spark(-160, -250, 8) + spark(-120, -300, 7) + spark(120, -420, 10),
  };
}

/** By the number of their figures. */
export const moonlight: Record<number, () => Hero> = { 1021: snowWoman, 1027: moonRabbit, 1045: iceGhost };
