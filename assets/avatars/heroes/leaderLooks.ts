/**
 * What the leader may look like later on, at large size: each with a gesture that tells one
 * sentence, and a light of their own.
 */

import { along, around, ball, both, LINE, lit, paints, part, pleat, rod, solid, spark, times } from '#art/brushes/index';
import {
  armour,
  boot,
  cap,
  circlet,
  coatTails,
  crown,
  cuff,
  face,
  type Hero,
  hands,
  jacket,
  limb,
  locks,
  mouths,
  sash,
  shoe,
  skirt,
  sleeve,
  spikes,
} from '#art/heroes/index';
import { disc, line, moved, oval, shape } from '#art/picture';
import * as things from '#art/things/index';

/**
 * Draws four dressed figures from the same kit of clothes, hair and faces, and lists their
 * functions by figure number. Each function shares one frame between its upper garments, so that
 * neck, shoulders, belt and waist agree, and returns the layers from back to front. Long hair and
 * cloaks come early to fall behind the body, and the head comes last. The head group is written
 * around the neck and then moved up there and tilted a little, so numbers inside it do not compare
 * with those outside.
 */
const { gold, silver, wood, paper, white, red, yellow, jade, cyan, blue, navy, cream } = paints;

/** 灯使 goes ahead with the lamp, and looks back whether you are coming. */
function lampBearer(): Hero {
  const frame = { neck: -250, shoulder: 45, belt: -166, waist: 36 };
  // The hat uses the darkest of these tones again for its ribs and weave, so that they stay in
  // keeping with its shading.
  const straw = ['#f4e0a8', '#d8ac60', '#8c5c30'] as const;
  // Kept as a path because it is stroked three times: dark at 13, wood at 8 and a highlight at
  // 2.4. Its crook ends at (-74, -206). Turned by -4 degrees and moved to (-38, -212), that end
  // comes to about (-126, -412), straight above the lantern at (-126, -330). The lantern is drawn
  // apart from the staff, so the two must be moved together.
  const staff = 'M0,210 V-190 C0,-236 -60,-240 -74,-206';
  // One wing is written out and both gives the pair; the short line over the middle is the body.
  // The size is fixed at 0.9, so callers choose just the place and the turn.
  const moth = (x: number, y: number, turn: number) =>
    moved(x, y, both(shape('M0,0 C6,-14 20,-14 20,-4 C20,6 8,8 0,4Z', '#fff4d0')) + line('M0,-4 V6', '#c89858', 3), 0.9, turn);
  // The gold hem of the cloak repeats the lower edge of its outline number by number, so a change
  // to one has to be made in the other. The staff comes before the jacket and its own hand, so
  // that the grip closes over it. In the head the hat follows hair and fringe and covers the
  // crown, and the two red straps are drawn after it, from its brim to the chin.
  return {
    light: [-112, -300, 150, '#ffc070'],
    behind: part('weapon', moved(-126, -330, things.lantern(yellow, red), 1.25)),
    layers: [
      part(
        'back',
        lit(
          'M-34,-248 C-10,-226 20,-226 34,-248 C90,-200 128,-120 176,-70 C150,-62 140,-44 120,-40 C96,-26 70,-36 48,-24 C20,-14 -20,-14 -50,-30 C-60,-110 -50,-190 -34,-248Z',
          ['#c85048', '#8c2430', '#4c101c'],
          {
            depth: 10,
            inside:
              pleat('20,-230 70,-130 90,-30', 28, '#4c101c') +
              pleat('4,-230 24,-130 20,-20', 24, '#4c101c') +
              pleat('30,-230 100,-140 150,-50', 20, '#4c101c'),
            over: line('M176,-70 C150,-62 140,-44 120,-40 C96,-26 70,-36 48,-24 C20,-14 -20,-14 -50,-30', gold[1], 7),
          },
        ),
      ),
      // One foot is already on its way.
      limb('16,-122 26,-74 30,-34', '37 32 28', cream) +
        boot(30, 0, 1) +
        limb('-16,-122 -46,-84 -54,-44', '37 33 28', cream) +
        moved(-62, -10, boot(0, 0, -1), 1, 12),
      coatTails(frame, red, gold, -76),
      moved(-38, -212, line(staff, LINE, 13) + line(staff, wood[1], 8) + line(staff, wood[0], 2.4), 1, -4),
      limb('33,-224 92,-204 110,-248', '29 31 25', red) + cuff(106, -238, 24, gold) + moved(116, -262, hands.open(), 1, -40),
      jacket(frame, red, paper) + sash(frame, gold) + lit(along('20,-160 34,-126 26,-96', '16 18 4'), gold, { depth: 4 }),
      limb('-33,-224 -84,-196 -56,-176', '29 31 25', red) + cuff(-62, -178, 100, gold) + moved(-42, -182, hands.grip(), 1.05, 4),
      moved(
        6,
        -250,
        locks(['-52,-110 -72,-66 -66,-26 -78,-6', '54,-110 76,-60 66,-26 82,-4'], 24) +
          face('youth', { to: [0.7, 0], left: [14, 22, 16, 6], right: [17, 26, 20, 6], mouth: mouths.laugh, eyes: [14, 14] }) +
          cap([70, -54], [-71, -48], '56,-98 40,-80 26,-110 6,-88 -8,-114 -34,-86 -54,-104') +
          lit('M0,-206 C34,-186 96,-146 134,-106 C90,-92 40,-88 0,-88 C-40,-88 -90,-92 -134,-106 C-96,-146 -34,-186 0,-206Z', straw, {
            depth: 9,
            inside:
              [-104, -62, -20, 20, 62, 104].map((x) => line(`M0,-204 L${x},-92`, straw[2], 2.4, 'opacity=".7"')).join('') +
              line('M-66,-146 Q0,-122 66,-146 M-100,-122 Q0,-98 100,-122', straw[2], 2, 'opacity=".5"'),
          }) +
          lit('M-34,-186 Q0,-168 34,-186 L48,-174 Q0,-152 -48,-174Z', red, { depth: 3 }) +
          ball(0, -208, 8, gold) +
          line('M-62,-96 Q-50,-20 -8,6 M62,-96 Q56,-20 8,6', red[1], 4),
        1,
        6,
      ),
    ],
    float: moth(-186, -392, 20) + moth(-60, -404, -30) + moth(-196, -270, 60) + spark(-170, -236, 8, '#fff0c0'),
  };
}

/** 霜华 greets with the blade; where her finger passes it freezes. */
function moonBlade(): Hero {
  const frame = { neck: -250, shoulder: 38, belt: -178, waist: 28 };
  // Shared by the long locks behind and the fringe in front, which are drawn in different layers
  // and have to look like one head of hair.
  const frost = ['#ffffff', '#cfe0f4', '#7c98c4'] as const;
  // The hilt is at the origin and the blade goes up from it, so a turn swings the sword about the
  // hand. The half-clear shape covers x from 0 to 10 and darkens one half of the blade. The tassel
  // hangs on below the pommel.
  const blade =
    lit('M-8,-20 L-7,-214 L0,-236 L7,-214 L8,-20Z', ['#f0fcff', '#a8dcf4', '#4c88b8'], {
      depth: 3,
      inside: shape('M0,0 V-236 H10 V0Z', '#4c88b8', 'opacity=".4"'),
    }) +
    lit('M-30,-34 C-18,-24 -10,-22 0,-22 C10,-22 18,-24 30,-34 C30,-14 14,-8 0,-8 C-14,-8 -30,-14 -30,-34Z', silver, { depth: 3 }) +
    lit('M-6,-8 H6 V32 H-6Z', blue, { depth: 3 }) +
    ball(0, 38, 8, silver) +
    line('M0,44 q12,16 2,40', '#a8dcf4', 4);
  // Fixes the paint to white for the flakes in the air. Those on the skirt call the snowflake
  // directly with blue, because white would be lost on a white dress.
  const flake = (x: number, y: number, size: number) => moved(x, y, things.snowflake(white), size);
  // The frozen trail is the first layer; it has eight points with eight widths and thins to 2 at
  // both ends. Blade, sleeve and hand follow in that order, with one turn of -3 for blade and
  // hand, so that the fingers lie over the hilt. The rows on the skirt give place and size, from
  // 0.13 to 0.22, well below the flakes in the float.
  return {
    light: [-92, -330, 170, '#b8dcff'],
    layers: [
      lit(
        along('-206,-120 -164,-160 -116,-124 -60,-104 10,-108 80,-100 130,-64 190,-92', '2 18 20 18 18 20 18 2'),
        ['#d8f0ff', '#88bce8', '#3c6ca8'],
        { depth: 4 },
      ),
      moved(
        0,
        -250,
        locks(['20,-160 96,-172 146,-130 176,-66', '30,-150 96,-142 130,-84 152,-16', '30,-140 78,-112 98,-50 112,14'], 30, frost),
      ),
      shoe(-22, silver) + shoe(26, silver),
      skirt([-28, 28, -178], [-98, 98, -20], white, 7, blue) +
        [
          [-54, -54, 0.2],
          [48, -62, 0.22],
          [-36, -100, 0.15],
          [72, -38, 0.13],
        ]
          .map(([x, y, size]) => moved(x!, y!, things.snowflake(blue), size))
          .join('') +
        lit('M-12,-172 H12 L20,-84 L0,-66 L-20,-84Z', blue, { depth: 4, over: line('M-20,-88 L0,-70 L20,-88', silver[0], 4) }),
      sleeve([24, -222], [86, -184], white, blue) + moved(98, -176, hands.open(), 1, -6),
      jacket(frame, white, blue) + sash(frame, blue) + ball(0, -172, 8, cyan),
      moved(-86, -190, blade, 1, -3) + sleeve([-24, -222], [-76, -194], white, blue) + moved(-84, -184, hands.grip(), 1, -3),
      moved(
        4,
        -250,
        face('maiden', {
          to: [-0.5, 0],
          left: [11, 20, 18, 4],
          right: [11, 20, 18, 4],
          mouth: mouths.lips,
          eyes: [14, 10.5],
          iris: ['#143c6c', '#58a0dc 52%', '#dcf4ff'],
          lashes: true,
          brows: '#6c80a8',
        }) +
          cap([74, -32], [-74, -30], '64,-92 40,-118 10,-138 -12,-112 -34,-126 -62,-90', frost) +
          circlet(silver, cyan),
        1,
        -4,
      ),
    ],
    float:
      flake(134, -214, 0.34) +
      flake(-160, -420, 0.42) +
      flake(-40, -466, 0.28) +
      flake(196, -420, 0.3) +
      flake(-186, -310, 0.26) +
      flake(-168, -56, 0.28) +
      spark(-98, -430, 13) +
      spark(196, -250, 8),
  };
}

/** 龙吟 stands on the wave; the little dragon in it does the work. */
function waveRider(): Hero {
  // Neck and belt lie higher than on the other figures here, at -270 against -250 for the neck,
  // and the boots stand at -30. That leaves room for the wave under the feet.
  const frame = { neck: -270, shoulder: 52, belt: -184, waist: 40 };
  const hair = ['#7c8ccc', '#3c4c8c', '#1a2048'] as const;
  // Wave and dragon both take these tones, which makes the dragon look made of the same water.
  const sea = ['#d8fcff', '#58bcd8', '#1c5c98'] as const;
  // The shaft goes first; point, axe blade and gold collar are painted over its upper end and hide
  // where they join. The origin is a little below the head, near the place where the hand takes
  // hold.
  const halberd =
    rod('M0,-180 V220', jade, 10) +
    solid('M0,-256 L13,-220 L8,-180 L0,-180', silver, { depth: 4 }) +
    lit('M6,-190 C18,-190 24,-208 26,-224 C56,-206 58,-140 26,-116 C24,-128 18,-144 6,-144Z', silver, { depth: 6 }) +
    lit('M-11,-192 H11 V-140 H-11Z', gold, { depth: 4 });
  // The water is one closed shape with two pale lines inside it, and the five drops are loose
  // discs above its crests. The ! marks just tell the compiler that each row has its three
  // numbers.
  const wave =
    lit(
      'M-196,-6 C-214,-50 -190,-92 -150,-96 C-124,-98 -110,-78 -120,-64 C-130,-76 -150,-68 -146,-50 C-138,-30 -100,-34 -70,-46 C-30,-62 20,-62 60,-42 C100,-24 140,-40 170,-58 C172,-30 196,-20 204,-4 C120,12 -110,12 -196,-6Z',
      sea,
      {
        depth: 9,
        inside:
          line('M-176,-20 C-120,0 -60,-30 0,-36 C60,-40 100,-8 180,-26', '#e8ffff', 4, 'opacity=".8"') +
          line('M-140,-4 C-80,0 -40,-18 10,-18 C60,-18 100,0 150,-8', '#e8ffff', 3, 'opacity=".6"'),
      },
    ) +
    [
      [-128, -104, 7],
      [-104, -92, 5],
      [-172, -110, 6],
      [184, -72, 6],
      [204, -50, 4],
    ]
      .map(([x, y, r]) => disc(x!, y!, r!, '#e8ffff'))
      .join('');
  // Six points with six widths lead the body from inside the wave up to (-176, -312), and the head
  // is set over that end at (-174, -326). The scales are nine rows, 26 apart from -290 down to
  // -82, with odd rows shifted by 10. Each row is three arcs of 24, so 72 wide. The horns come
  // before the head, which covers their roots.
  const dragon =
    lit(along('-84,-10 -136,-90 -186,-150 -150,-216 -186,-276 -176,-312', '34 34 30 26 24 22'), sea, {
      depth: 6,
      inside: line(
        times(9, (at) => `M${-210 + (at % 2) * 10},${-290 + at * 26} q12,10 24,0 q12,10 24,0 q12,10 24,0`),
        sea[2],
        2,
        'opacity=".5"',
      ),
    }) +
    moved(
      -174,
      -326,
      lit([along('14,-14 30,-34 26,-52', '9 7 2'), along('-8,-16 0,-38 -10,-54', '9 7 2')], gold, { depth: 2, line: 2.4 }) +
        lit('M-30,8 C-40,-18 -14,-34 10,-30 C24,-28 30,-16 50,-12 C58,-4 54,8 42,12 C20,16 10,24 -6,24 C-20,24 -28,18 -30,8Z', sea, {
          depth: 5,
        }) +
        disc(12, -12, 7, '#fff', `stroke="${LINE}" stroke-width="2.4"`) +
        disc(14, -12, 3.6, LINE) +
        line('M14,12 Q32,12 46,2', LINE, 2.6) +
        disc(46, -6, 2.2, LINE) +
        line('M44,4 C60,6 56,20 70,20', gold[1], 3) +
        lit('M-26,-8 L-50,-22 L-42,-4 L-58,6 L-38,10 L-42,24 L-22,16Z', ['#f0ffff', '#a0e4f0', '#4ca0c0'], { depth: 3, line: 2.6 }),
    );
  // The dragon is painted before the wave, which hides its lower end at (-84, -10), so that it
  // rises out of the water. The legs also come before the wave and stand in it, while the skirt
  // comes after. The gold hem of the cloak repeats the cloak's lower edge and has to change along
  // with it. The light sits at (-150, -330), by the dragon's head and not by the rider's.
  return {
    light: [-150, -330, 120, '#a8f4ff'],
    layers: [
      lit(
        'M-32,-268 C-10,-246 20,-246 32,-268 C80,-230 130,-190 190,-176 C176,-150 170,-130 140,-118 C110,-84 60,-92 30,-84 C0,-130 -20,-200 -32,-268Z',
        ['#4ca89c', '#2c7c7c', '#124450'],
        {
          depth: 10,
          inside: pleat('16,-250 70,-170 110,-100', 28, '#124450') + pleat('20,-250 100,-200 170,-150', 24, '#124450'),
          over: line('M190,-176 C176,-150 170,-130 140,-118 C110,-84 60,-92 30,-84', gold[1], 7),
        },
      ),
      part('away', dragon),
      moved(0, -268, locks(['20,-150 90,-150 130,-100 186,-110', '30,-140 80,-110 120,-60 170,-60'], 36, hair)),
      moved(118, -254, halberd, 0.92, 10),
      limb('16,-140 52,-110 56,-66', '38 34 30', navy) +
        boot(58, -30, 1, jade) +
        limb('-16,-140 -40,-100 -44,-66', '38 34 30', navy) +
        boot(-46, -30, -1, jade),
      part('away', wave),
      skirt([-40, 40, -184], [-66, 66, -116], jade, 4) + lit('M-13,-178 H13 L11,-112 L0,-96 L-11,-112Z', white, { depth: 4 }),
      limb('48,-236 92,-208 108,-230', '32 34 28', jade) + cuff(104, -224, 30, gold) + moved(114, -238, hands.grip(), 1.1, 10),
      limb('-48,-236 -96,-208 -116,-248', '32 34 28', jade) + cuff(-112, -240, -24, gold) + moved(-126, -264, hands.raised(), [-1, 1], -24),
      armour(frame, jade, gold, cyan) + sash(frame, gold),
      moved(
        2,
        -270,
        spikes(hair, 8, 122, 84) +
          both(
            lit(along('34,-146 64,-172 66,-206 48,-228', '24 20 13 3'), gold, {
              depth: 4,
              inside: line('M48,-158 l20,-10 M56,-178 l20,-4', gold[2], 2.4),
            }),
          ) +
          face('youth', {
            to: [-0.4, 0],
            left: [9, 20, 20, 7],
            right: [12, 24, 22, 7],
            mouth: mouths.laugh,
            eyes: [14, 13],
            iris: ['#0c3c44', '#2ca8a8 52%', '#b8fff0'],
            brows: hair[2],
          }) +
          cap([72, -52], [-72, -46], '60,-96 50,-76 34,-114 18,-84 0,-118 -18,-80 -34,-114 -52,-78 -60,-98', hair),
        1,
        -4,
      ),
    ],
    float: spark(-104, -420, 9, '#e8ffff') + spark(170, -470, 10) + disc(-226, -250, 5, '#d8fcff') + disc(-96, -356, 4, '#d8fcff'),
  };
}

/** 朝阳 wakes the city one lantern at a time. */
function morning(): Hero {
  const frame = { neck: -250, shoulder: 38, belt: -178, waist: 28 };
  const dress = ['#fff0b0', '#f4bc50', '#b06c20'] as const;
  // Three strokes on the circle of 146 make one gold band with a dark edge of 2.5 and a bright
  // middle. The sixteen rays start at 158, clear of the band's outer edge at 152.5. All of it is
  // drawn around the origin, since the rays have to turn about the centre; the move to (0, -318)
  // comes afterwards.
  const sun =
    around(16, solid('M0,-190 L11,-158 L0,-158', gold, { depth: 2, line: 2.4 })) +
    disc(0, 0, 146, 'none', `stroke="${LINE}" stroke-width="13"`) +
    disc(0, 0, 146, 'none', `stroke="${gold[1]}" stroke-width="8"`) +
    disc(0, 0, 146, 'none', 'stroke="#fff4c0" stroke-width="2.4"') +
    disc(0, 0, 122, 'none', 'stroke="#ffe09c" stroke-width="3"');
  // The flame is painted after the paper shell and overlaps its lower edge. size scales the
  // outlines too, so a small lamp also gets thinner lines and looks further off: the five in the
  // float go from 1 down to 0.44.
  const skyLamp = (x: number, y: number, size: number, turn = 0) =>
    moved(
      x,
      y,
      solid('M0,-34 C18,-34 28,-24 26,-6 L18,26 L0,28', ['#fff8d0', '#ffc060', '#e0703c'], {
        depth: 6,
        line: 2.8,
        inside: oval(0, 20, 14, 18, '#fffbe0', 'opacity=".8"') + line('M-9,-32 L-7,26 M9,-32 L7,26', '#e0703c', 1.8, 'opacity=".5"'),
      }) + shape('M-5,34 Q0,18 5,34 Q0,40 -5,34Z', '#fff4c0'),
      size,
      turn,
    );
  // The four long locks are a layer of their own at the back, because the head is painted last and
  // would put them in front of the dress. The fan comes between the left sleeve and the hand, so
  // that the hand holds it. The gold line on the red panel follows the panel's lower edge 6
  // higher, at -46 for an edge at -40. Crown and earrings belong to the head group and so tilt
  // with it by 4 degrees.
  return {
    light: [0, -330, 200, '#ffd080'],
    behind: moved(0, -318, sun),
    layers: [
      moved(
        0,
        -250,
        locks(
          [
            '-44,-110 -84,-50 -84,30 -112,96',
            '-36,-110 -66,-40 -66,50 -80,120',
            '44,-110 84,-50 84,30 112,96',
            '36,-110 66,-40 66,50 80,120',
          ],
          38,
        ),
      ),
      shoe(-22, red) + shoe(26, red),
      skirt([-28, 28, -178], [-106, 106, -20], dress, 7, red) +
        lit('M-14,-172 H14 L24,-40 Q0,-28 -24,-40Z', red, { depth: 5, over: line('M-23,-46 Q0,-34 23,-46', gold[1], 5) }) +
        moved(0, -96, things.blossom(yellow, red), 0.42),
      sleeve([24, -222], [98, -252], dress, red) +
        moved(112, -258, hands.open(), 1, -30) +
        sleeve([-24, -222], [-92, -186], dress, red) +
        moved(-104, -206, things.fan(red, gold), 1.15, -24) +
        moved(-102, -176, hands.grip(), [-1, 1], 10),
      jacket(frame, dress, red) + sash(frame, red) + ball(0, -172, 9, gold),
      moved(
        0,
        -250,
        face('maiden', {
          to: [0.5, -0.3],
          left: [17, 25, 18, 5],
          right: [17, 25, 18, 5],
          mouth: mouths.laugh,
          eyes: [14.5, 15],
          iris: ['#5c2408', '#d08428 52%', '#fff09c'],
          lashes: true,
        }) +
          cap([74, -30], [-74, -30], '64,-92 36,-116 0,-134 -36,-116 -62,-90') +
          moved(0, -22, crown(gold, red), 0.84) +
          both(line('M72,-44 v16', gold[1], 3) + ball(72, -22, 6, red)),
        1,
        4,
      ),
    ],
    float:
      skyLamp(150, -322, 1, 6) +
      skyLamp(192, -424, 0.66, -8) +
      skyLamp(-176, -402, 0.72, 8) +
      skyLamp(-214, -300, 0.5, -6) +
      skyLamp(96, -484, 0.44, 4) +
      spark(204, -250, 8, '#fff4c0') +
      spark(-150, -110, 8, '#fff4c0'),
  };
}

/** By the number of their figures. */
export const leaderLooks: Record<number, () => Hero> = { 1904: lampBearer, 1905: moonBlade, 1906: waveRider, 1907: morning };
