/**
 * Who works in the dark, at large size: each with a gesture that tells one sentence, and a light of
 * their own.
 */

import { along, around, ball, LINE, lit, type Paint, paints, part, solid, spark, times } from '#art/brushes/index';
import { beard, bentArm, boot, cap, cuff, face, type Hero, hands, jacket, limb, locks, sash, shoe, skirt, sleeve } from '#art/heroes/index';
import { disc, line, moved, oval, shape } from '#art/picture';

/**
 * Builds three figures in the dark as layered SVG markup and offers them by figure number, each
 * drawn only when its function is called. A builder first makes its props around their own
 * origins, then sets them into the layers, where later entries cover earlier ones. What does not
 * belong in that stack goes into separate fields: a backdrop in behind, an arm across the body in
 * front, and loose sparks, flames or notes in float. The head is a group with its origin at the
 * neck, so its turn carries face, hair and headgear along together.
 */
const { gold, silver, wood, paper, ink, red, jade, pink, purple, violet, black } = paints;

/** 夜行 was here a moment ago. */
function ninja(): Hero {
  // He crouches, so the neck is only at -196, with the knees out at 92 and the boots at -20 on the
  // crest of the roof tiles instead of on the ground. Raising the roof means raising the boots,
  // the legs and these heights too.
  const frame = { neck: -196, shoulder: 41, belt: -122, waist: 33 };
  // A faint filled disc and a stronger ring on the same centre and radius, so that the moon keeps
  // an edge without becoming bright. Change both discs together. It is passed as behind and stays
  // out of the layers.
  const moonlight =
    disc(0, -250, 134, '#dfe6ff', 'opacity=".16"') + disc(0, -250, 134, 'none', 'stroke="#dfe6ff" stroke-width="4" opacity=".45"');
  // Takes the centre of the tile. A tile is 44 wide and the seven are set 42 apart, from -126 to
  // 126, so neighbours overlap by 2 and no gap shows along the roof.
  const tile = (x: number) =>
    lit(`M${x - 22},-14 C${x - 22},-30 ${x + 22},-30 ${x + 22},-14 L${x + 22},12 H${x - 22}Z`, ['#8088b0', '#4c5484', '#242a50'], {
      depth: 5,
    }) + disc(x, -6, 8, '#242a50');
  // The origin is in the handle, so the same place and turn for blade and fist, 116,-124 and -40,
  // keep it in the hand. Solid gets only the right half of the outline, beginning and ending on x
  // = 0, and the darker strip covers that half alone, which leaves a ridge down the middle.
  const blade =
    solid('M0,22 L9,36 L6,124 L0,138', silver, { depth: 3, inside: shape('M0,0 V140 H12 V0Z', silver[2], 'opacity=".45"') }) +
    lit('M-17,12 H17 V23 H-17Z', red, { depth: 3, line: 2.6 }) +
    lit('M-6,-26 H6 V12 H-6Z', ink, { depth: 2, line: 2.6, over: line('M-6,-18 L6,-12 M-6,-6 L6,0', red[1], 3) });
  // Scabbard, guard and hilt only, as the sword stays sheathed. It is the first layer, so the body
  // covers its middle, and the turn of 44 brings the end of the hilt out above the right shoulder,
  // at about 119,-256.
  const sword =
    lit('M-7,-70 H7 V112 H-7Z', ink, { depth: 4 }) +
    lit('M-18,-78 H18 V-66 H-18Z', red, { depth: 3, line: 2.6 }) +
    lit('M-6,-122 H6 V-78 H-6Z', black, { depth: 3, over: line('M-6,-114 L6,-106 M-6,-100 L6,-92', red[1], 3) });
  // Two tails starting 8 apart at the neck. Both use the same four widths, one per point, so each
  // needs exactly four points; the last width of 2 makes the loose end taper off.
  const scarf = ['-20,-196 -82,-228 -120,-190 -170,-214', '-20,-188 -78,-194 -114,-152 -156,-164'].map((points) =>
    along(points, '22 28 24 2'),
  );
  return {
    light: [-8, -290, 170, '#b8c4ff'],
    behind: moonlight,
    layers: [
      moved(34, -168, sword, 1, 44),
      lit(scarf, red, { depth: 5 }),
      part(
        'away',
        times(7, (at) => tile(-126 + at * 42)),
      ),
      limb('22,-92 92,-108 84,-58', '42 40 30', black) +
        moved(82, -20, boot(0, 0, 1, ink)) +
        limb('-22,-92 -92,-104 -74,-58', '42 40 30', black) +
        moved(-74, -20, boot(0, 0, -1, ink)),
      skirt([-34, 34, -124], [-54, 54, -74], black, 4, red),
      moved(116, -124, blade, 1, -40) +
        limb('32,-170 92,-180 112,-136', '28 30 24', black) +
        cuff(109, -146, 165, red) +
        moved(116, -124, hands.grip(), 1, -40),
      jacket(frame, black, red) + sash(frame, red) + lit(along('-16,-114 -30,-84 -22,-60', '15 17 5'), red, { depth: 4 }),
      moved(
        0,
        -196,
        disc(0, -80, 64, black[2]) +
          face('youth', {
            to: [0.5, 0],
            left: [7, 17, 17, 6],
            right: [7, 17, 17, 6],
            mouth: '',
            eyes: [15, 10],
            iris: ['#0c2c1c', '#2c9c6c 52%', '#b0ffd0'],
          }) +
          lit('M-64,-50 Q0,-30 66,-50 C64,-16 34,6 0,8 C-34,6 -62,-16 -64,-50Z', black, {
            depth: 7,
            inside: line('M-50,-30 Q0,-10 52,-32 M-40,-12 Q0,4 40,-14', black[2], 2.6, 'opacity=".7"'),
          }) +
          lit(
            'M-74,-40 C-94,-110 -50,-180 0,-180 C50,-180 94,-110 74,-40 L60,-46 C66,-70 64,-84 60,-94 Q0,-118 -60,-94 C-64,-84 -66,-70 -60,-46Z',
            black,
            {
              depth: 8,
              inside: line('M-50,-138 C-36,-158 -20,-164 -6,-166', black[0], 6, 'opacity=".8"'),
            },
          ) +
          lit('M-72,-112 Q0,-146 72,-112 L70,-92 Q0,-126 -70,-92Z', red, { depth: 4 }) +
          lit('M-26,-136 H26 L24,-108 H-24Z', silver, {
            depth: 4,
            over: line('M0,-130 C-12,-126 -10,-114 2,-114 C-4,-120 -4,-126 0,-130Z', silver[2], 2.6),
          }),
        1,
        5,
      ),
    ],
    front:
      bentArm(['-34,-168 -62,-138', '28 28'], ['-62,-138 -24,-168', '28 24'], black) +
      cuff(-27, -166, 52, red) +
      moved(-10, -186, hands.point(), 1, 14),
    float: spark(-160, -400, 8) + spark(150, -380, 10) + spark(176, -300, 6),
  };
}

/** 判官 has your name on his list, and would like to know how it is spelled. */
function judge(): Hero {
  // The shoes come first in the layers and the robe falls over them to -16, so only their lower
  // parts show. The head is placed at -246 by a literal, two above this neck.
  const frame = { neck: -244, shoulder: 58, belt: -150, waist: 46 };
  // Robe, sleeves and hat share this paint, and its darkest tone draws the seams on the crown of
  // the hat.
  const crimson = ['#f07860', '#b82c34', '#641224'] as const;
  // The skin colour, which has to reach the face, both hands and the jacket alike, or the figure
  // would seem put together from two people. The darkest tone also draws the frown lines.
  const iron = ['#e8c4a8', '#b88468', '#704838'] as const;
  // The origin is at the top of the shaft and not in the fist, so the brush is placed at -284 and
  // the hand 44 lower, at -240, with the same turn of 12. The red shape is wider than the tuft and
  // ends in a wavy edge; kept within the tuft, it looks like wet ink on the tip.
  const brush =
    lit('M-7,-10 H7 V128 H-7Z', wood, { depth: 3, over: line('M-7,10 H7 M-7,20 H7', gold[1], 4) }) +
    lit('M-11,-26 H11 V-6 H-11Z', gold, { depth: 3 }) +
    solid('M0,-92 C14,-70 22,-48 12,-26 L0,-26', black, {
      depth: 5,
      inside: shape('M-30,-100 H30 V-60 Q10,-50 0,-62 Q-12,-50 -30,-62Z', red[1]),
    });
  // The straight top edge is 68 wide and disappears under the rod, while the lower end swings out
  // to 96,208 as a curl. The path must stay closed for the paper to be filled evenly.
  const page = 'M-34,0 H34 C40,60 26,110 36,170 C42,206 70,214 96,208 C70,236 -10,236 -26,196 C-40,140 -26,70 -34,0Z';
  // Paper first, then the rod over its upper edge, then the knobs over the ends of the rod. The
  // three columns of writing start at x = -18, 0 and 18 and are 96, 78 and 60 long, and the dashes
  // break them up into separate marks. When placed, only the height is scaled, by 0.86, so the
  // sheet seems to lean away.
  const scroll =
    lit(page, paper, {
      depth: 7,
      inside:
        times(3, (at) => line(`M${-18 + at * 18},20 v${96 - at * 18}`, '#4a3c58', 4.6, 'stroke-dasharray="9 5"')) +
        disc(4, 154, 13, 'none', 'stroke="#d8343c" stroke-width="5"') +
        line('M-10,180 h34', '#4a3c58', 4, 'stroke-dasharray="9 5"'),
    }) +
    lit('M-48,-10 H48 V10 H-48Z', wood, { depth: 4 }) +
    ball(-50, 0, 9, gold) +
    ball(50, 0, 9, gold);
  // The bright core has to follow the translucent flame, or it would be tinted by it. The origin
  // lies low in the flame, which runs from 16 below to 46 above, so a larger size grows mostly
  // upwards.
  const ghostFire = (x: number, y: number, size: number) =>
    moved(
      x,
      y,
      shape('M0,16 C-20,10 -14,-12 -4,-22 C-4,-34 4,-40 12,-46 C8,-30 22,-20 20,-2 C18,12 8,18 0,16Z', '#58d8d0', 'opacity=".85"') +
        shape('M2,10 C-8,6 -4,-8 4,-16 C12,-6 12,8 2,10Z', '#f0fffa'),
      size,
    );
  // Side must be 1 or -1: it picks the place and, as the horizontal scale, also flips the drawing.
  // The tip at 84 thus lands at 150 on the right and -150 on the left. Both flaps come before the
  // hat in the head group, so the band covers their roots.
  const flap = (side: number) =>
    moved(
      side * 66,
      -132,
      lit('M-4,-6 C20,-30 66,-40 84,-22 C80,0 30,10 -4,8Z', crimson, { depth: 5, over: line('M12,-6 Q46,-22 74,-20', gold[1], 3) }),
      [side, 1],
    );
  return {
    light: [140, -330, 150, '#9cfff0'],
    layers: [
      shoe(-32) + shoe(32),
      skirt([-46, 46, -150], [-104, 104, -16], crimson, 6, black) +
        lit('M-19,-144 H19 L30,-18 Q0,-8 -30,-18Z', black, { depth: 6, over: line('M0,-116 v60 M-10,-100 h20 M-12,-72 h24', gold[1], 4) }),
      sleeve([42, -212], [128, -224], crimson, black) + moved(150, -284, brush, 1, 12) + moved(144, -240, hands.grip(iron), 1.1, 12),
      jacket(frame, crimson, black, iron) +
        sash(frame, black) +
        lit('M-16,-166 H16 V-138 H-16Z', gold, { depth: 4 }) +
        ball(0, -152, 7, jade),
      moved(-112, -190, scroll, [1, 0.86]) +
        sleeve([-42, -212], [-104, -186], crimson, black) +
        moved(-112, -188, hands.grip(iron), [-1.1, 1.1], 88),
      moved(
        0,
        -246,
        locks(['-52,-110 -78,-60 -70,-20 -80,6', '52,-110 78,-60 70,-20 80,6'], 30, black) +
          face('veteran', {
            to: [0.25, 0.15],
            left: [4, 17, 22, 12],
            right: [14, 30, 26, 12],
            mouth: '',
            eyes: [14, 10],
            iris: ['#1c0c0c', '#7c3c20 52%', '#f0b070'],
            tone: iron,
          }) +
          line('M-6,-96 l4,14 M8,-96 l-4,14', iron[2], 3) +
          beard(84, black) +
          flap(-1) +
          flap(1) +
          lit('M-56,-138 C-62,-206 -34,-226 0,-226 C34,-226 62,-206 56,-138Z', crimson, {
            depth: 9,
            inside: line('M-24,-150 C-28,-190 -16,-212 0,-222 M24,-150 C28,-190 16,-212 0,-222', crimson[2], 2.8),
          }) +
          lit('M-74,-104 C-78,-140 -60,-160 0,-160 C60,-160 78,-140 74,-104 Q0,-128 -74,-104Z', crimson, {
            depth: 7,
            over: line('M-72,-110 Q0,-134 72,-110', gold[1], 6),
          }) +
          lit('M-13,-158 H13 V-130 H-13Z', jade, { depth: 4 }),
        1,
        2,
      ),
    ],
    float: ghostFire(184, -130, 1) + ghostFire(-172, -300, 0.9) + ghostFire(-200, -372, 0.6),
  };
}

/** 魅影 sings so softly that the whole street holds its breath. */
function singer(): Hero {
  // The belt sits high, at -178, and the skirt runs from there to -20, which gives her long lines.
  // The loose hair is a layer of its own before the body, so that it falls behind the shoulders.
  // It is placed at -250 by hand and does not share the head's turn of -6.
  const frame = { neck: -252, shoulder: 38, belt: -178, waist: 28 };
  const rose = ['#ffb4d4', '#d45c94', '#7c2458'] as const;
  // The long hair, the hair over the brow and the horns take the same paint. The horns are drawn
  // before the brow hair, so their roots blend into it.
  const lilac = ['#c89cff', '#8448cc', '#40207c'] as const;
  // Drawn for the right side and flipped by the horizontal scale, with the root at 22 or -22. The
  // outermost point at 166 ends up 188 from the middle. The dark lines start near the root and run
  // to the points of the outline, so they must follow if the outline changes.
  const wing = (side: 1 | -1) =>
    moved(
      side * 22,
      -214,
      lit('M0,0 C30,-46 60,-92 116,-112 C132,-80 152,-56 166,-14 C146,-24 130,-16 120,2 C106,-12 84,-6 74,18 C56,2 32,6 14,34Z', rose, {
        depth: 9,
        inside: line('M4,4 C50,-40 84,-72 114,-108 M4,4 C60,-20 94,-20 120,2 M4,4 C38,0 54,6 74,16', rose[2], 3.4, 'opacity=".7"'),
      }),
      [side, 1],
    );
  // Here the sign is multiplied into the points and no scale is used. The widths fall from 30 at
  // the root to 1 at the tip, one for each of the four points.
  const horn = (side: 1 | -1) =>
    lit(along(`${side * 36},-148 ${side * 76},-174 ${side * 92},-220 ${side * 72},-252`, '30 26 15 1'), lilac, { depth: 5, inside: '' });
  // The dark ring is 22 wide and the gold one over it 16, which leaves an edge of 3 on both sides,
  // and the middle stays open. Eight jingles are 45 degrees apart, and starting at 22.5 leaves a
  // gap at the bottom. The turn of 14 brings that gap to the hand, which holds the rim at
  // 105,-306.
  const tambourine =
    disc(0, 0, 44, 'none', `stroke="${LINE}" stroke-width="22"`) +
    disc(0, 0, 44, 'none', `stroke="${gold[1]}" stroke-width="16"`) +
    disc(-1, -2, 47, 'none', `stroke="${gold[0]}" stroke-width="3"`) +
    around(8, moved(0, -44, oval(0, 0, 9, 5, silver[0], `stroke="${LINE}" stroke-width="2.4"`) + line('M-8,0 H8', silver[2], 2)), 22.5);
  // Needs exactly four points, to match the four widths. Both ribbons start under the rim of the
  // tambourine, but with coordinates of the whole figure, so they do not follow when the
  // tambourine is moved.
  const ribbon = (points: string, tone: Paint) => lit(along(points, '8 13 12 2'), tone, { depth: 3, line: 2.6 });
  // The right head sits 6 higher than the left, and its stem also ends 6 higher, at -40 against
  // -34, so the thick beam slants by the same amount. Scale and turn work from the left head,
  // which lies at the origin.
  const note = (x: number, y: number, size: number, turn: number) =>
    moved(
      x,
      y,
      line('M6,0 V-34 L28,-40 V-6', '#ffd0f4', 4.4) +
        line('M6,-32 L28,-38', '#ffd0f4', 7) +
        oval(0, 1, 8, 6, '#ffd0f4') +
        oval(22, -5, 8, 6, '#ffd0f4'),
      size,
      turn,
    );
  return {
    light: [110, -380, 150, '#ffa8f0'],
    layers: [
      part('back', wing(-1) + wing(1)),
      moved(
        0,
        -250,
        locks(['-44,-120 -86,-60 -92,20 -60,110', '44,-120 86,-60 92,20 70,104', '-30,-120 -60,-30 -66,50 -96,130'], 42, lilac),
      ),
      shoe(-24, pink) + shoe(24, pink),
      skirt([-28, 28, -178], [-96, 96, -20], purple, 6, pink) +
        lit('M-14,-172 H14 L26,-90 Q44,-50 60,-24 Q0,0 -30,-20 Q-20,-90 -14,-172Z', violet, {
          depth: 6,
          over: line('M-28,-24 Q0,-6 58,-28', pink[1], 5),
        }) +
        [
          [-50, -60, 7],
          [6, -70, 8],
          [66, -50, 6],
        ]
          .map(([x, y, r]) => spark(x!, y!, r!, '#ffe0fa'))
          .join(''),
      part('weapon', ribbon('150,-314 182,-290 164,-250 190,-214', red) + ribbon('142,-308 160,-270 140,-236 156,-196', jade)),
      limb('26,-222 78,-230 102,-290', '24 24 20', purple) +
        cuff(98, -280, 20, pink) +
        moved(116, -352, tambourine, 1, 14) +
        moved(105, -306, hands.grip(), 1, 18),
      jacket(frame, purple, pink) + sash(frame, pink) + ball(0, -174, 8, gold),
      moved(
        0,
        -252,
        face('maiden', {
          to: [-0.4, -0.2],
          left: [17, 26, 18, 5],
          right: [17, 26, 18, 5],
          mouth:
            shape('M-9,-6 Q0,-11 9,-6 Q13,10 0,14 Q-13,10 -9,-6Z', '#8a2434', 'stroke="#c83c5c" stroke-width="3.4"') +
            oval(0, 8, 5, 3, '#f08a86'),
          eyes: [14.5, 13],
          iris: ['#2c0c4c', '#b048c8 52%', '#ffc8f4'],
          lashes: true,
          winks: true,
        }) +
          disc(-34, -28, 2.4, '#5a2434') +
          horn(-1) +
          horn(1) +
          cap([74, -28], [-74, -24], '66,-86 54,-116 26,-138 10,-142 -22,-112 -46,-76 -64,-92', lilac) +
          [-72, 74]
            .map((x) => line(`M${x},-42 v14`, gold[1], 3) + moved(x, -16, solid('M0,-12 C12,-10 10,8 0,12', pink, { depth: 3, line: 2.4 })))
            .join(''),
        1,
        -6,
      ),
    ],
    front:
      bentArm(['-28,-220 -64,-186', '25 26'], ['-64,-186 -32,-200', '26 22'], purple) +
      cuff(-34, -199, 66, pink) +
      moved(-20, -204, hands.open(), 0.9, -14),
    float: note(-168, -380, 0.9, -10) + note(-196, -250, 0.7, 8) + note(160, -440, 0.8, 12),
  };
}

/** By the number of their figures. */
export const shadows: Record<number, () => Hero> = { 1010: ninja, 1020: judge, 1038: singer };
