/**
 * Who waits at the end of a chapter, at large size: each has lost something, and keeps the road
 * until he finds it.
 */

import { along, ball, both, LINE, leaf, lit, type Paint, paints, part, pleat, rod, roundPath, solid, times } from '#art/brushes/index';
import { armour, bareArm, boot, bun, cuff, eyes, face, type Hero, hands, limb, mouths, nose, sleeve, snout } from '#art/heroes/index';
import { disc, line, moved, oval, rect, shape } from '#art/picture';
import * as things from '#art/things/index';

/**
 * Draws eleven large figures, each put together as strings of vector markup by a builder that
 * takes no arguments. A builder first makes its loose pieces around an origin of their own, then
 * sets them in place with `moved` and returns them in `layers`, from the back to the front.
 * Nothing is drawn at load: the map at the end holds the builders themselves, and a caller picks
 * one by number and calls it. Heights are negative, with the feet near 0. A paint is three tones,
 * light to dark: shaded shapes take it whole, flat fills and strokes take one tone such as
 * `red[1]`.
 */
const {
  gold,
  silver,
  iron,
  wood,
  bone,
  white,
  ink,
  red,
  orange,
  yellow,
  green,
  jade,
  cyan,
  blue,
  navy,
  purple,
  black,
  grey,
  stone,
  cream,
} = paints;

/**
 * The two heights become an upright axis on x = 0, from neck to belt. They only describe the
 * drawing and must be kept in step with it by hand: -228 and -110 give the warden an axis 118
 * long, while the mirror's is only 14.
 */
const trunk = (neck: number, belt: number, drawing: string) => part('trunk', drawing, [0, neck], [0, belt]);

/** 熊力 is a warden who plays the robber, and has forgotten his words. */
function warden(): Hero {
  // `side` is 1 or -1 and multiplies each x, so one drawing serves both legs: the boot's outer
  // edge at 86 becomes -86. A new x written without it would land on the same side for both legs.
  // The boot turns about (44, -20), close to where the limb ends at (44, -18).
  const leg = (side: number) =>
    limb(`${side * 34},-84 ${side * 44},-54 ${side * 44},-18`, '58 54 46', black) +
    part(
      'boot',
      lit(
        `M${side * 16},-12 C${side * 20},-30 ${side * 74},-30 ${side * 84},-8 Q${side * 86},5 ${side * 74},6 H${side * 24} Q${side * 12},2 ${side * 16},-12Z`,
        black,
        { depth: 4 },
      ),
      [side * 44, -20],
    );
  // The seven slanting bands are 46 apart and reach x = 14 on a shaft only 9 wide to each side, so
  // they count on `inside` to keep them within the outline. The stone block comes after the shaft,
  // then the iron strap that ends at -150, just where the shaft begins, and last the two bolts,
  // which the strap would otherwise hide.
  const bar =
    lit('M-9,-150 H9 V172 H-9Z', white, {
      depth: 3,
      inside: times(7, (at) => shape(`M-14,${-138 + at * 46} L14,${-156 + at * 46} V${-132 + at * 46} L-14,${-114 + at * 46}Z`, red[1])),
    }) +
    lit('M-54,-250 L-46,-260 H46 L58,-250 L60,-162 L46,-152 H-48 L-60,-164Z', stone, {
      depth: 9,
      inside: line('M-40,-226 l18,12 l-6,16 M34,-184 l12,-12', stone[2], 3),
    }) +
    lit('M-14,-262 H14 V-150 H-14Z', iron, { depth: 4 }) +
    [-246, -166].map((y) => disc(0, y, 4.4, LINE)).join('');
  // In the head's own coordinates, where the head runs from -166 to 4 and is 92 wide to each side.
  // The mask has no holes cut in it: the black eye patches, from -104 to -56, lie inside its
  // outline and must be drawn after it. The two red ribbons start at x = -86 and are drawn before,
  // so that their roots are tucked under its edge.
  const mask = 'M-90,-106 Q0,-136 90,-106 L92,-48 Q40,-26 0,-42 Q-40,-26 -92,-48Z';
  // The striped weapon comes before the right arm, so the fist closes over the shaft. The other
  // arm is kept out of `layers` and given as `front`, since its hand at (-64, -318) falls within
  // the head, which spans about -396 to -226. The cheeks end in a fourth pair of hex digits, which
  // is their opacity: 60 is 96 of 255, about 0.38, so the fur shows through.
  return {
    light: [40, -330, 180, '#ffe0a0'],
    layers: [
      leg(1) + leg(-1),
      trunk(
        -228,
        -110,
        lit('M-66,-222 C-30,-244 30,-244 66,-222 C92,-170 92,-110 74,-66 Q0,-42 -74,-66 C-92,-110 -92,-170 -66,-222Z', white, {
          depth: 11,
        }) +
          [-1, 1]
            .map((side) =>
              lit(
                `M${side * 24},-232 C${side * 46},-234 ${side * 60},-228 ${side * 68},-220 C${side * 94},-170 ${side * 94},-110 ${side * 76},-62 Q${side * 54},-52 ${side * 34},-54 C${side * 48},-110 ${side * 46},-170 ${side * 24},-232Z`,
                green,
                { depth: 8, over: line(`M${side * 24},-232 C${side * 46},-170 ${side * 48},-110 ${side * 34},-54`, gold[1], 4) },
              ),
            )
            .join('') +
          moved(
            -58,
            -148,
            lit('M0,-22 C8,-18 14,-18 20,-20 C22,4 14,18 0,26 C-14,18 -22,4 -20,-20 C-14,-18 -8,-18 0,-22Z', gold, { depth: 4 }) +
              shape('M0,-14 L9,2 H4 V12 H-4 V2 H-9Z', '#2c7c3c'),
          ),
      ),
      moved(126, -190, bar, 0.94, 8),
      bareArm('58,-204 104,-168 122,-182', '50 46 38', black) + moved(128, -186, hands.grip(black), 1.5, 8),
      moved(
        0,
        -230,
        both(lit(roundPath(-66, -140, 27), black, { depth: 6 }) + disc(-64, -138, 13, black[2])) +
          lit('M0,-166 C56,-166 92,-128 92,-82 C92,-30 52,4 0,4 C-52,4 -92,-30 -92,-82 C-92,-128 -56,-166 0,-166Z', white, { depth: 10 }) +
          lit([along('-86,-84 -124,-98 -146,-84', '22 20 2'), along('-86,-74 -120,-70 -138,-48', '20 18 2')], red, { depth: 4 }) +
          lit(mask, red, { depth: 6 }) +
          both(oval(34, -80, 26, 24, black[1], `stroke="${LINE}" stroke-width="2.6"`)) +
          eyes({ left: [4, 10, 8, 0.1], right: [4, 10, 8, 0.1], eyes: [16, 15], brows: 'none', to: [0.3, 0] }, -80, 34) +
          nose(-44, 1.2, black) +
          oval(2, -16, 11, 12, '#6c1c2c', `stroke="${LINE}" stroke-width="2.6"`) +
          oval(2, -10, 6, 5, '#f08a86') +
          both(oval(58, -30, 14, 9, '#f4705c60')),
        1,
        -5,
      ),
    ],
    front: bareArm('-60,-206 -112,-196 -74,-306', '48 44 34', black) + moved(-64, -318, hands.grip(black), 1.4, 60),
    float: moved(-120, -420, line('M-14,-18 C-14,-40 18,-40 16,-18 C14,-4 0,-4 0,12', '#f0b850', 8) + disc(0, 26, 5, '#f0b850')),
  };
}

/** 菌婆 sits in her own soup. It needs salt. */
function soupWitch(): Hero {
  // `as const` keeps this a tuple of exactly three tones. Without it the type widens to
  // `string[]`, which no longer promises the three that a paint needs.
  const cap = ['#d89860', '#a8683c', '#643820'] as const;
  // The lightest tone is used a second time by itself, as the faint highlight that follows the rim
  // of the pot.
  const pot = ['#9884b8', '#5c4a74', '#2c2040'] as const;
  // Each blade runs 24 both ways from the centre, so three turns of 60 degrees give a star of six
  // points, and a fourth at 180 would only cover the first. `size` scales the whole star: 1.5
  // makes a point 36 long on the middle of the cap, 0.8 about 19 at its sides.
  const cut = (x: number, y: number, size: number) =>
    moved(
      x,
      y,
      [0, 60, 120].map((turn) => moved(0, 0, lit('M0,-24 L4,0 L0,24 L-4,0Z', cream, { depth: 1, line: 1.8 }), 1, turn)).join(''),
      size,
    );
  // The belt at -150 lies almost level with the middle of the soup at -154, because the body ends
  // there and there are no hips to draw. Move the pot and this has to move too.
  const frame = { neck: -232, belt: -150 };
  // The bowl's lowest point works out at -71, so a handle that starts at -70 just meets it. The
  // green oval goes on last: it has the bowl's own half width of 34 and closes its open top. Its
  // colour is the same as that of the soup in the pot, written out in both places.
  const ladle =
    rod('M0,-70 V150', wood, 10) +
    lit('M-34,-104 C-34,-60 34,-60 34,-104Z', iron, { depth: 6 }) +
    oval(0, -104, 34, 10, '#8cd868', `stroke="${LINE}" stroke-width="3"`);
  // Sitting in the pot is a matter of order. The soup's surface comes first, from -178 to -130,
  // then the body, which ends near -146, then the front of the pot, whose rim dips to about -136
  // and covers the near edge of the soup. Draw the body before the soup and its lower part goes
  // under the green. The legs come first of all, so the pot's bottom at -24 hides where they begin
  // at -36. The left hand has a size of [-1.15, 1.15], which mirrors the grip drawn for the right.
  return {
    light: [0, -300, 190, '#c8f0a0'],
    layers: [
      part(
        'leg',
        line('M-40,-36 V-10', LINE, 20) +
          line('M-40,-36 V-10', cream[1], 14) +
          oval(-42, -4, 24, 9, red[1], `stroke="${LINE}" stroke-width="3"`),
        [-40, -40],
        [-42, -6],
      ),
      part(
        'leg',
        line('M40,-36 V-10', LINE, 20) +
          line('M40,-36 V-10', cream[1], 14) +
          oval(42, -4, 24, 9, red[1], `stroke="${LINE}" stroke-width="3"`),
        [40, -40],
        [42, -6],
      ),
      part(
        'skirt',
        both(line('M126,-132 C156,-136 160,-92 128,-96', LINE, 14) + line('M126,-132 C156,-136 160,-92 128,-96', iron[1], 8)) +
          oval(0, -154, 126, 24, '#8cd868', `stroke="${LINE}" stroke-width="4"`) +
          [
            [-70, -156],
            [84, -150],
            [30, -162],
          ]
            .map(([x, y]) => oval(x!, y!, 11, 5, orange[1]))
            .join(''),
      ),
      trunk(
        frame.neck,
        frame.belt,
        lit('M-46,-226 C-20,-238 20,-238 46,-226 C58,-196 60,-170 56,-152 Q0,-140 -56,-152 C-60,-170 -58,-196 -46,-226Z', purple, {
          depth: 8,
          over: line('M0,-230 V-146', gold[1], 5),
        }),
      ),
      part(
        'skirt',
        lit('M-138,-154 C-110,-130 110,-130 138,-154 C146,-80 108,-28 54,-24 H-54 C-108,-28 -146,-80 -138,-154Z', pot, {
          depth: 13,
          over: line('M-134,-146 C-108,-120 108,-120 134,-146', pot[0], 6, 'opacity=".6"'),
          inside: times(7, (at) => disc(-78 + at * 26, -82, 7, 'none', `stroke="${gold[1]}" stroke-width="4"`)),
        }),
      ),
      moved(132, -206, ladle, 1, 8),
      sleeve([40, -212], [110, -196], purple) + moved(128, -202, hands.grip(cream), 1.15, 10),
      sleeve([-40, -212], [-104, -176], purple) + moved(-116, -170, hands.grip(cream), [-1.15, 1.15], 60),
      moved(
        0,
        -236,
        bun(-64, -70, 19, grey) +
          bun(64, -70, 19, grey) +
          face('child', {
            left: [16, 22, 14, 0.1],
            right: [16, 22, 14, 0.1],
            eyes: [14, 12],
            iris: ['#1c4c18', '#58a83c 52%', '#d8ffa0'],
            tone: cream,
            mouth: moved(0, 2, mouths.laugh, 1.25) + shape('M-4,-3 h9 v9 h-9Z', '#fff', `stroke="${LINE}" stroke-width="1.6"`),
            to: [0.3, 0],
          }) +
          line('M-52,-40 l-9,-3 M-52,-32 l-9,3 M52,-40 l9,-3 M52,-32 l9,3 M-12,-104 Q0,-110 12,-104', '#c09078', 2.6) +
          both(shape(along('14,-92 32,-100 50,-88', '5 8 2'), grey[2])) +
          lit(
            'M-157,-96 C-160,-112 -156,-122 -148,-126 C-130,-210 -66,-238 0,-238 C66,-238 130,-210 148,-126 C156,-122 160,-112 157,-96 C100,-126 -100,-126 -157,-96Z',
            cap,
            {
              depth: 12,
              inside: cut(0, -184, 1.5) + cut(-90, -152, 0.8) + cut(92, -146, 0.8),
              over: line('M-150,-104 C-100,-130 100,-130 150,-104', '#f0d0a0', 5),
            },
          ),
        1,
        -3,
      ),
    ],
    float: line('M-150,-240 q-10,-14 0,-28 q10,-14 0,-28 M-126,-236 q-10,-14 0,-28 q10,-14 0,-28', '#fff', 5, 'opacity=".5"'),
  };
}

/** 假山君: everybody sat on his shoulders, and nobody asked. */
function gardenRock(): Hero {
  // One set of tones for legs, arms, trunk and head, so that the separate shapes read as a single
  // stone.
  const rock = ['#d8e4ec', '#9cb0bc', '#546878'] as const;
  // The darker oval is 0.72 of the size and shifted by (2, 3), which leaves a wider rim at the
  // upper left and gives the hole its depth. With radii 22 and 26 the inner ones are about 15.8
  // and 18.7; the rim is then some 8 wide on the left and 4 on the right.
  const hole = (x: number, y: number, r: number, high = r) =>
    oval(x, y, r, high, '#3c4c5c', `stroke="${LINE}" stroke-width="3"`) + oval(x + 2, y + 3, r * 0.72, high * 0.72, '#263442');
  // The tops of the legs at -88 are hidden, since the trunk is drawn later and reaches down to
  // about -61 in the middle. Raise the trunk's lower edge and the flat tops would show.
  const leg = (side: number) =>
    part(
      'leg',
      lit(`M${side * 14},-88 H${side * 58} L${side * 62},-4 Q${side * 38},8 ${side * 10},-2Z`, rock, { depth: 8 }),
      [side * 36, -84],
      [side * 38, -8],
    );
  // The ribs spread as the roof does: each starts at 0.6 of its x and ends at 1.4 of it. The one
  // for 50 runs from 30 at the ridge to 70 at the eaves, and the one for 0 stays upright.
  const lid = lit('M-96,4 C-70,-4 -50,-24 -40,-46 H40 C50,-24 70,-4 96,4 Q0,22 -96,4Z', ['#88dcc8', '#2c9484', '#145450'], {
    depth: 7,
    inside: [-50, -25, 0, 25, 50].map((x) => line(`M${x * 0.6},-46 Q${x},-20 ${x * 1.4},10`, '#145450', 3)).join(''),
  });
  // The four posts go first because both of their ends need hiding. The roof, lifted by 62, brings
  // its eaves down to between -58 and -49 and covers the post tops at -56; the floor, from -6 to
  // 10, covers their feet at 0. The gold ball rests on the ridge, which ends up at -108.
  const pavilion =
    [-52, -18, 18, 52].map((x) => lit(`M${x - 5},-56 H${x + 5} V0 H${x - 5}Z`, red, { depth: 2, line: 2.6 })).join('') +
    moved(0, -62, lid) +
    ball(0, -112, 9, gold) +
    lit('M-70,-6 H70 V10 H-70Z', wood, { depth: 4 });
  // The left arm lies behind the trunk and the right arm in front of it. The pavilion goes just
  // before the right arm, whose last stone reaches up to -270, while the pavilion's floor comes
  // down to about -267: that overlap of 3 is what makes it rest on the hand. The eyes are told to
  // draw no brows, since the moss after them takes that place.
  return {
    light: [0, -300, 190, '#e8ffc0'],
    layers: [
      leg(1) + leg(-1),
      part(
        'arm',
        lit([roundPath(-92, -206, 34, 30), roundPath(-122, -160, 32, 36), roundPath(-126, -106, 34, 32)], rock, { depth: 9 }),
        [-78, -214],
        [-126, -104],
      ),
      trunk(
        -236,
        -92,
        lit(
          'M-70,-232 C-30,-256 40,-252 74,-228 C104,-190 90,-150 82,-120 C80,-96 74,-80 62,-70 Q0,-52 -62,-70 C-84,-90 -78,-120 -88,-150 C-98,-190 -90,-214 -70,-232Z',
          rock,
          { depth: 13 },
        ) +
          hole(34, -176, 22, 26) +
          hole(-38, -126, 18, 15) +
          hole(30, -104, 13, 11) +
          hole(-44, -196, 10, 8),
      ),
      moved(-88, -244, lit('M-34,0 H34 L28,14 H-28Z', red, { depth: 3 }) + moved(0, -14, things.teaCup(white, jade), 0.5)),
      part('weapon', moved(140, -276, pavilion, 0.9)),
      part(
        'arm',
        lit([roundPath(88, -204, 32, 28), roundPath(118, -190, 30, 30), roundPath(136, -238, 32, 32)], rock, { depth: 9 }),
        [76, -214],
        [136, -244],
      ),
      moved(
        0,
        -240,
        lit(
          'M-58,-4 C-76,-40 -70,-80 -62,-112 C-58,-160 -24,-186 8,-184 C48,-182 62,-150 62,-116 C76,-80 72,-36 56,-4 Q0,14 -58,-4Z',
          rock,
          { depth: 11 },
        ) +
          hole(8, -152, 20, 17) +
          eyes(
            { left: [0, 2, 2, 0.1], right: [0, 2, 2, 0.1], eyes: [14, 9], iris: ['#3c1c08', '#a86820 52%', '#ffd890'], brows: 'none' },
            -76,
            30,
          ) +
          both(lit('M6,-98 C20,-112 48,-112 62,-92 C52,-84 44,-90 34,-86 C24,-82 14,-86 6,-98Z', paints.moss, { depth: 4 })) +
          both(lit('M0,-48 C14,-62 40,-58 64,-28 C60,-8 44,-4 34,-16 C22,-28 10,-26 0,-32Z', paints.moss, { depth: 4 })) +
          line('M-10,-18 Q0,-12 12,-18', LINE, 3.4),
      ),
    ],
    float: leaf(-150, -360, 30) + leaf(20, -470, -20, 0.9),
  };
}

/** 蛟王 has no horns yet, and wears a ship's wheel until they come. */
function wheelDragon(): Hero {
  // Tail, coils, trunk, arms and head share these tones. The darkest serves alone for the nostrils
  // and for the wrinkles on the brow.
  const scales = ['#b49cf4', '#7c58d0', '#402880'] as const;
  // Kept apart from the scales for what grows out of them: the tip of the tail, the frills beside
  // the face and the crest.
  const fin = ['#b8f4e8', '#40c4b8', '#187c80'] as const;
  // Eight handles stand 45 degrees apart, from 22 to 337, so none points straight up, where the
  // crest is. They turn about (0, -86), the same centre as the rim. Their inner ends at 104 lie
  // within the rim, which covers 85 to 111 and is drawn over them. The dark ring of 26 under the
  // wooden one of 20 leaves an outline of 3 on both edges. There are no spokes further in, as the
  // head covers the middle.
  const wheel =
    times(8, (at) =>
      moved(0, -86, lit('M-7,-104 C-12,-124 -10,-140 0,-144 C10,-140 12,-124 7,-104Z', wood, { depth: 3 }), 1, at * 45 + 22),
    ) +
    disc(0, -86, 98, 'none', `stroke="${LINE}" stroke-width="26"`) +
    disc(0, -86, 98, 'none', `stroke="${wood[1]}" stroke-width="20"`) +
    disc(0, -86, 100, 'none', `stroke="${gold[1]}" stroke-width="5"`);
  // The pieces overlap from the top down. The ring's lower edge comes to about -76 and the shank
  // starts at -82, so they join. The shank ends at 104, inside the curved arms, which at the
  // middle span roughly 76 to 107 and are drawn last to hide its square end.
  const anchor =
    disc(0, -98, 17, 'none', `stroke="${LINE}" stroke-width="15"`) +
    disc(0, -98, 17, 'none', `stroke="${iron[1]}" stroke-width="9"`) +
    lit('M-8,-82 H8 V104 H-8Z', iron, { depth: 4 }) +
    lit('M-36,-56 H36 V-42 H-36Z', iron, { depth: 3 }) +
    lit('M-86,52 L-92,20 L-62,36 L-72,42 C-50,88 50,88 72,42 L62,36 L92,20 L86,52 C66,126 -66,126 -86,52Z', iron, { depth: 6 });
  // There are no legs: the tail, a wide coil, a narrower coil and the trunk are stacked in that
  // order, each overlapping the one before, so the body seems to rise out of its own loops. The
  // six belly lines are 19 apart, from -208 to -113, and run a little past the panel on both
  // sides. The wheel belongs to the head's group and is its first piece, so it stays behind the
  // face and is scaled by 0.94 along with it.
  return {
    light: [-20, -330, 180, '#a8e8ff'],
    layers: [
      part(
        'back',
        lit(along('0,-20 -90,-14 -146,-50 -140,-120', '40 42 36 20'), scales, { depth: 8 }) +
          moved(
            -138,
            -126,
            lit('M0,10 C-30,-10 -46,-40 -40,-72 C-26,-60 -18,-62 -8,-80 C2,-62 14,-64 28,-78 C36,-40 22,-8 0,10Z', fin, { depth: 5 }),
          ),
      ),
      part('skirt', lit('M-104,-30 C-112,-66 -60,-82 0,-82 C60,-82 112,-66 104,-30 C98,4 -98,4 -104,-30Z', scales, { depth: 11 })),
      part('skirt', lit('M-78,-78 C-84,-108 -44,-120 0,-120 C44,-120 84,-108 78,-78 C70,-54 -70,-54 -78,-78Z', scales, { depth: 10 })),
      trunk(
        -232,
        -112,
        lit('M-46,-228 C-20,-242 20,-242 46,-228 C56,-180 54,-130 48,-104 Q0,-90 -48,-104 C-54,-130 -56,-180 -46,-228Z', scales, {
          depth: 9,
        }) +
          lit('M-24,-226 H24 L26,-100 Q0,-92 -26,-100Z', ['#fff0c8', '#f0cc88', '#b08048'], {
            depth: 5,
            inside: times(6, (at) => line(`M-28,${-208 + at * 19} H28`, '#b08048', 3)),
          }),
      ),
      moved(126, -170, anchor, 0.86, 6),
      bareArm('40,-212 92,-176 116,-190', '34 32 26', scales) + cuff(106, -186, 50, gold) + moved(124, -192, hands.grip(scales), 1.2, 6),
      bareArm('-40,-212 -98,-190 -80,-146', '34 32 26', scales) +
        cuff(-84, -156, 160, gold) +
        moved(-76, -138, hands.grip(scales), 1.2, 70),
      moved(
        0,
        -236,
        wheel +
          both(lit('M58,-96 L104,-124 L94,-96 L112,-78 L92,-66 L98,-44 L60,-50Z', fin, { depth: 4 })) +
          lit(
            'M0,-160 C46,-160 66,-128 64,-88 C80,-66 84,-40 70,-22 C52,4 -52,4 -70,-22 C-84,-40 -80,-66 -64,-88 C-66,-128 -46,-160 0,-160Z',
            scales,
            { depth: 11, inside: line('M-24,-136 q12,10 24,0 q12,10 24,0 M-12,-122 q12,10 24,0', scales[2], 3, 'opacity=".7"') },
          ) +
          lit('M0,-206 C16,-186 20,-164 10,-146 H-10 C-20,-164 -16,-186 0,-206Z', fin, { depth: 4 }) +
          eyes(
            { left: [2, 16, 20, 9], right: [2, 16, 20, 9], eyes: [15, 12], iris: ['#4c2408', '#e89820 52%', '#fff098'], brows: '#2c1860' },
            -92,
            32,
          ) +
          both(oval(20, -56, 8, 6, scales[2])) +
          line('M-58,-26 Q0,-2 58,-26', LINE, 4) +
          both(shape('M34,-20 L38,-4 L46,-24Z', '#fff', `stroke="${LINE}" stroke-width="2"`)) +
          both(line('M62,-44 C92,-40 84,-10 112,-12', LINE, 8) + line('M62,-44 C92,-40 84,-10 112,-12', gold[1], 4)),
        0.94,
      ),
    ],
    float:
      disc(-130, -380, 9, 'none', 'stroke="#c8f8ff" stroke-width="4"') + disc(-150, -340, 6, 'none', 'stroke="#c8f8ff" stroke-width="3"'),
  };
}

/** 火魔 seeks who has lit him. */
function stove(): Hero {
  // The tones of the body, its limbs, the chimney and the chimney's cap, which keeps all the metal
  // alike against the flame.
  const sheet = ['#a8a0bc', '#665c78', '#302840'] as const;
  // Used for the head and both hands, so that fire comes out wherever the metal ends.
  const flame = ['#ffe07c', '#f46428', '#a82818'] as const;
  // The leg keeps its width of 44 but shifts 10 outwards on the way down, from 30 to 74 at the top
  // and from 40 to 84 at the foot, which gives the splayed stance.
  const leg = (side: number) =>
    part(
      'leg',
      lit(`M${side * 30},-74 H${side * 74} L${side * 84},-6 Q${side * 60},6 ${side * 40},-4Z`, sheet, { depth: 6 }),
      [side * 50, -70],
      [side * 60, -8],
    );
  // The head's outline begins and ends on x = 0 and stays to the right of it, as do the other
  // outlines passed to `solid` in these figures; keep both ends on that axis when changing one. It
  // comes down to -162 and so covers the top of the stick at -170.
  const match =
    rod('M0,-170 V190', ['#ffe8b8', '#e0b070', '#94602c'], 16) + solid('M0,-222 C22,-220 26,-192 20,-166 L0,-162', ink, { depth: 5 });
  // The tongues end at different heights, about -140, -206, -216 and -172 from left to right, so
  // that the flame looks unsteady. Its base stays broad and rounded, wide enough for the pale
  // inner flame that carries the face.
  const fire =
    'M-66,-30 C-88,-66 -84,-110 -72,-140 C-58,-128 -50,-130 -46,-146 C-42,-168 -34,-188 -20,-206 C-14,-184 -6,-176 4,-176 C10,-194 20,-208 36,-216 C34,-190 44,-172 52,-156 C60,-152 70,-158 78,-172 C88,-124 92,-70 66,-30 C44,4 -44,4 -66,-30Z';
  // The flame is the head, and its pieces go from the back to the front: pipe, pipe cap, outer
  // fire, pale inner fire, eyes, mouth. The pipe starts at -250 and ends at -160, behind the fire,
  // so its lower end is never seen. The bars of the stove door run from -172 to -90, past the
  // opening at both ends, and leave the trimming to `inside`. The smoke starts at -540, just above
  // the cap, whose peak is at -226 - 288 = -514.
  return {
    light: [0, -270, 200, '#ffb060'],
    layers: [
      leg(1) + leg(-1),
      part(
        'arm',
        lit(along('-70,-184 -124,-184 -124,-120', '36 36 32'), sheet, { depth: 6 }) +
          lit(along('-124,-118 -140,-92 -170,-92 -176,-110', '30 30 18 2'), flame, { depth: 5 }),
        [-72, -184],
        [-130, -104],
      ),
      trunk(
        -222,
        -90,
        lit('M-78,-212 C-84,-160 -84,-110 -74,-72 Q0,-54 74,-72 C84,-110 84,-160 78,-212 Q0,-196 -78,-212Z', sheet, { depth: 12 }) +
          lit('M-86,-224 H86 V-204 H-86Z', gold, { depth: 4 }) +
          lit('M-50,-168 H50 V-96 H-50Z', ['#fff0a0', '#ff9c34', '#c83c18'], {
            depth: 5,
            inside: [-32, -11, 11, 32].map((x) => line(`M${x},-172 V-90`, LINE, 8)).join(''),
          }) +
          both(disc(66, -190, 4, LINE) + disc(66, -86, 4, LINE)),
      ),
      moved(134, -200, match, 0.96, 5),
      part('arm', lit(along('70,-184 108,-170 122,-196', '36 36 30'), sheet, { depth: 6 }), [72, -184], [122, -196]) +
        cuff(118, -188, 30, gold) +
        moved(132, -204, hands.grip(flame), 1.3, 6),
      moved(
        0,
        -226,
        lit('M-26,-250 H26 V-160 H-26Z', sheet, { depth: 5 }) +
          lit('M-64,-244 L0,-288 L64,-244 Q0,-230 -64,-244Z', sheet, { depth: 6 }) +
          lit(fire, flame, { depth: 12 }) +
          lit(
            'M-46,-30 C-62,-66 -54,-104 -34,-118 C-20,-108 20,-108 34,-118 C54,-104 62,-66 46,-30 C30,-8 -30,-8 -46,-30Z',
            ['#fff8d0', '#ffd860', '#f8a838'],
            { depth: 5, line: 0 },
          ) +
          eyes(
            { left: [2, 16, 20, 9], right: [2, 16, 20, 9], eyes: [14, 14], iris: ['#5c1408', '#c83c18 52%', '#ff9050'], brows: '#8c2010' },
            -74,
            27,
          ) +
          moved(0, -30, mouths.laugh, 1.3),
      ),
    ],
    float: disc(40, -540, 13, '#d8d0e0', 'opacity=".5"') + disc(60, -566, 9, '#d8d0e0', 'opacity=".4"'),
  };
}

/** 骨帅 waits for the drum to stop, and beats it. */
function drummer(): Hero {
  // `armour` takes these four measures together. The arms and the head below repeat their places
  // as plain numbers, starting at x = 40 and at -228, so a change here does not move them.
  const frame = { neck: -226, shoulder: 44, belt: -128, waist: 40 };
  // Shared by the armour, the skirt, the helmet and the cheek guards, which are drawn separately
  // and would otherwise not look like one suit.
  const plate = ['#8cc0e0', '#3c6c88', '#183848'] as const;
  // The cloth is drawn to the left of its pole. A positive turn flips x, so the flags at 30 and 62
  // carry theirs on the right and the four open like a fan. They all turn about the same point,
  // (0, -206), behind the back.
  const flag = (turn: number) =>
    moved(
      0,
      -206,
      rod('M0,0 V-176', gold, 6, 5) +
        lit('M0,-168 L-64,-152 L-50,-130 L-64,-108 L0,-100Z', red, { depth: 5, inside: disc(-24, -134, 10, gold[1]) }),
      [turn > 0 ? -1 : 1, 1],
      turn,
    );
  // The same curve is stroked twice, 13 wide in the dark line colour and 7 in orange, which leaves
  // an outline of 3 on each edge; a change to one path must be made in the other. Both plumes
  // start at x = 8 or -8, where the red tuft drawn last on the helmet covers their roots.
  const plume = (side: number) =>
    line(`M${side * 8},-206 C${side * 30},-280 ${side * 110},-280 ${side * 140},-170`, LINE, 13) +
    line(`M${side * 8},-206 C${side * 30},-280 ${side * 110},-280 ${side * 140},-170`, orange[1], 7);
  // `long` is measured upwards from the grip, and 20 more sticks out below it. The ball's centre
  // is 12 beyond the end with a radius of 17, so it swallows the last 5 of the stick. For 70 the
  // centre is at -82.
  const stick = (long: number) => rod(`M0,20 V${-long}`, white, 8) + ball(0, -long - 12, 17, red);
  // The studs sit at a radius of 69, on the red band left between the circles of 78 and 58. Steps
  // of 25.7 put the last of the fourteen at 334.1, and the gap that closes the ring is 25.9, too
  // near the others to notice. The three drops are one shape turned by 120 degrees.
  const drum =
    lit(roundPath(0, 0, 78), red, { depth: 8 }) +
    times(14, (at) => moved(0, 0, disc(0, -69, 4.4, gold[0]), 1, at * 25.7)) +
    lit(roundPath(0, 0, 58), cream, { depth: 6 }) +
    [0, 120, 240].map((turn) => moved(0, 0, shape('M0,0 C-4,-16 8,-32 26,-30 C18,-20 14,-8 0,0Z', red[1]), 1, turn)).join('');
  // `side` is more than a factor here: it is also handed to `boot` as a direction, hence the type
  // that allows just 1 and -1.
  const leg = (side: 1 | -1) =>
    limb(`${side * 18},-92 ${side * 26},-62 ${side * 30},-34`, '22 20 20', bone) + boot(side * 32, 0, side, navy);
  // The left stick has to come after the drum, because it is striking it. From (-76, -128), turned
  // by 68 degrees, its ball 96 away comes to about (13, -164), some 42 from the drum's centre and
  // well within the skin's radius of 58. The right stick, turned by 10, is raised clear of it.
  // Both are drawn before their hands, so the fingers close over them.
  return {
    light: [0, -300, 190, '#ffd8a0'],
    layers: [
      part('back', flag(-62) + flag(-30) + flag(30) + flag(62)),
      leg(1) + leg(-1),
      part(
        'skirt',
        lit('M-50,-132 H50 L84,-58 L60,-66 L42,-50 L20,-64 L0,-48 L-20,-64 L-42,-50 L-60,-66 L-84,-58Z', plate, {
          depth: 7,
          over: line('M-80,-66 L-60,-74 L-42,-58 L-20,-72 L0,-56 L20,-72 L42,-58 L60,-74 L80,-66', gold[1], 4),
        }),
      ),
      armour(frame, plate, gold, red),
      part('trunk', moved(0, -124, drum)),
      part('weapon', moved(122, -236, stick(70), 1, 10)),
      bareArm('40,-204 92,-186 114,-218', '18 17 16', bone) + cuff(110, -210, 24, red) + moved(122, -230, hands.grip(bone), 1.2, 10),
      part('held', moved(-76, -128, stick(84), 1, 68)),
      bareArm('-40,-204 -100,-176 -84,-134', '18 17 16', bone) + cuff(-86, -144, 160, red) + moved(-78, -126, hands.grip(bone), 1.2, 70),
      moved(
        0,
        -228,
        plume(1) +
          plume(-1) +
          lit(
            'M0,-150 C52,-150 74,-120 72,-84 C72,-58 58,-50 54,-42 L46,-4 C30,8 -30,8 -46,-4 L-54,-42 C-58,-50 -72,-58 -72,-84 C-74,-120 -52,-150 0,-150Z',
            bone,
            { depth: 9 },
          ) +
          both(oval(30, -78, 21, 22, '#2a1c24') + disc(30, -76, 9, '#fff0b0') + disc(30, -76, 5, '#ffffff')) +
          shape('M0,-58 L8,-42 H-8Z', '#2a1c24') +
          line('M-18,-18 V2 M-6,-18 V4 M6,-18 V4 M18,-18 V2', LINE, 3) +
          both(lit('M0,-38 C20,-50 44,-40 60,-26 C74,-18 86,-24 94,-40 C98,-10 76,8 50,0 C30,-6 14,-22 0,-20Z', white, { depth: 5 })) +
          both(lit('M60,-112 L88,-104 L92,-30 L70,-34Z', plate, { depth: 4 })) +
          lit('M-78,-108 C-80,-176 -40,-204 0,-204 C40,-204 80,-176 78,-108 Q0,-134 -78,-108Z', plate, {
            depth: 9,
            inside: [-44, -16, 16, 44].map((x) => line(`M${x * 0.5},-204 Q${x},-160 ${x * 1.2},-110`, gold[1], 4)).join(''),
          }) +
          lit('M-82,-116 Q0,-146 82,-116 L80,-96 Q0,-124 -80,-96Z', gold, { depth: 4 }) +
          ball(0, -120, 9, red) +
          solid('M0,-240 C14,-228 16,-210 10,-200 L0,-200', red, { depth: 4 }),
      ),
    ],
  };
}

/** 霜牙 seeks the key. It is frozen into his own tail. */
function frostWolf(): Hero {
  // The first tone is plain white, so the light side of the fur is as bright as it can be and the
  // shape depends on the two blue-grey tones and the outline.
  const fur = ['#ffffff', '#dce6f8', '#8c9cc8'] as const;
  // The two spikes point up as drawn. The chest uses turns of 180 and 176, which hang them
  // downwards, the 4 degrees between them keeping the tufts from looking alike.
  const ragged = (x: number, y: number, size: number, turn: number) =>
    moved(x, y, lit('M-14,0 L-10,-30 L0,-10 L8,-34 L16,0Z', fur, { depth: 3 }), size, turn);
  // The toes stand at 20 to each side of the middle one, and that 20 is not multiplied by `side`,
  // since the paw is the same both ways: the right has 24, 44 and 64, the left -64, -44 and -24.
  // The radii of 15 and 17 make them overlap into one foot.
  const leg = (side: number) =>
    limb(`${side * 32},-92 ${side * 44},-58 ${side * 44},-18`, '60 54 46', fur) +
    part(
      'boot',
      lit([roundPath(side * 44 - 20, -4, 15, 11), roundPath(side * 44, -4, 17, 12), roundPath(side * 44 + 20, -4, 15, 11)], fur, {
        depth: 4,
      }),
      [side * 44, -20],
    );
  // The key is drawn over the ice, not under it, or the block would hide it. The whole piece is
  // later set at (-146, -246), where its lower edge covers the tip of the tail at -216, so the
  // tail runs into the ice.
  const ice =
    lit('M-44,-30 L-10,-52 L38,-38 L50,8 L20,46 L-30,42 L-52,6Z', ['#f4ffff', '#a0dcf4', '#4c94c8'], { depth: 7 }) +
    moved(0, 0, things.key(gold, blue), 0.56, 70);
  // The shackle is an open curve stroked twice, dark and then silver. Its ends at -34 disappear
  // behind the body, which begins at -38 and is drawn afterwards. The keyhole is a disc and a
  // flared slot in the line colour, so the two merge.
  const lock =
    line('M-18,-34 V-52 C-18,-78 18,-78 18,-52 V-34', LINE, 16) +
    line('M-18,-34 V-52 C-18,-78 18,-78 18,-52 V-34', silver[1], 9) +
    lit('M-40,-38 H40 L42,20 Q0,50 -42,20Z', blue, { depth: 7, over: line('M-40,-28 H40', gold[1], 6) }) +
    disc(0, -2, 9, LINE) +
    shape('M-5,0 H5 L8,20 H-8Z', LINE);
  // The chain is a dark line with a dashed silver one on top: dashes of 8 with gaps of 6 look like
  // links, a little over four of them along its 60. The lock hangs 120 down, and its shackle,
  // about 71 high, reaches back up past the chain's end. The scarf comes before the head so that
  // the jaw lies over it, and the fangs come last so that the muzzle does not cover them.
  return {
    light: [0, -300, 190, '#c8ecff'],
    layers: [
      part('back', lit(along('-30,-90 -116,-70 -160,-130 -146,-216', '70 86 80 40'), fur, { depth: 12 }) + moved(-146, -246, ice, 1, -10)),
      leg(1) + leg(-1),
      trunk(
        -236,
        -112,
        lit(
          'M-66,-228 C-30,-250 30,-250 66,-228 C96,-180 92,-110 72,-72 L52,-86 L38,-60 L18,-80 L0,-54 L-18,-80 L-38,-60 L-52,-86 L-72,-72 C-92,-110 -96,-180 -66,-228Z',
          fur,
          { depth: 12 },
        ) +
          ragged(-20, -120, 0.9, 180) +
          ragged(24, -130, 0.8, 176),
      ),
      bareArm('-58,-206 -112,-166 -86,-114', '50 46 38', fur) + moved(-80, -104, hands.grip(fur), 1.5, 70),
      part(
        'weapon',
        moved(126, -190, line('M0,0 V60', LINE, 9) + line('M0,0 V60', silver[1], 4, 'stroke-dasharray="8 6"') + moved(0, 120, lock)),
      ),
      bareArm('58,-206 112,-176 122,-204', '50 46 38', fur) + moved(126, -214, hands.grip(fur), 1.5, 6),
      moved(
        0,
        -240,
        lit('M-70,-8 Q0,26 70,-8 L74,18 Q0,54 -74,18Z', red, { depth: 5, over: line('M-50,4 v26 M50,4 v26 M0,14 v28', orange[0], 5) }) +
          lit('M22,24 L50,20 L56,86 L28,90Z', red, { depth: 5, over: line('M28,78 L54,74', orange[0], 5) }) +
          snout(
            { fur, pale: white, ears: '#8ca4d8' },
            {
              left: [20, 20, 10, 7],
              right: [20, 20, 10, 7],
              eyes: [15, 14],
              iris: ['#0c2c5c', '#3c90d8 52%', '#c8f0ff'],
              brows: '#6c80b8',
            },
            true,
          ) +
          both(lit('M12,-18 L17,16 L24,-20Z', ['#ffffff', '#c0ecff', '#6cb0d8'], { depth: 2, line: 2.4 })),
        1.02,
      ),
    ],
    float: moved(150, -380, things.snowflake(white), 0.36) + moved(-60, -440, things.snowflake(white), 0.26),
  };
}

/**
 * Held outside the builders because two of them wear it. A change of tone here shows in both the
 * figure with eyes and the empty one.
 */
const veil = ['#a898e0', '#5e5098', '#2c2454'] as const;
/**
 * One closed outline, shared by two figures, with its peak bent over to the left. It has no
 * opening: each figure lays an oval over it, dark for one and the colour of the lining for the
 * other, and so the hood has to be drawn before whatever is seen inside it. Both place it at (0,
 * -228), which keeps the two alike.
 */
const hood =
  'M-46,14 C-92,-20 -100,-90 -70,-140 C-48,-176 -30,-186 -4,-190 C-44,-214 -86,-206 -112,-184 C-100,-232 -40,-252 16,-226 C76,-196 104,-120 92,-58 C86,-20 66,4 46,14 Q0,30 -46,14Z';

/** 无名 tries on names. None has fitted yet. */
function nameless(): Hero {
  // The marks are drawn around the tag's own origin, so they scale with it. The tag is 52 high:
  // about 47 at the belt, with a size of 0.9, and 88 in the hand, with 1.7.
  const tag = (x: number, y: number, tone: Paint, size = 1) =>
    moved(
      x,
      y,
      lit('M-14,-18 L-8,-28 H8 L14,-18 V24 H-14Z', tone, { depth: 3, line: 2.6 }) +
        disc(0, -18, 3, LINE) +
        line('M-6,-4 H6 M0,-4 V14 M-5,5 H5', LINE, 2.6),
      size,
    );
  // The crook ends at (56, -150) and the lantern is placed at the same x, 46 lower, so it hangs
  // straight beneath. Shift the end of the curve and the lantern must follow; both strokes of the
  // crook repeat the path and need the same change.
  const staff =
    line('M0,190 V-140 C0,-190 50,-190 56,-150', LINE, 12) +
    line('M0,190 V-140 C0,-190 50,-190 56,-150', wood[1], 7) +
    moved(56, -104, things.lantern(grey, iron), 0.7);
  // The five tags follow the sag of their cord. The cord passes about -61 at the middle, -65 at 40
  // and -75 at 76, and the tops of the tags come to -57, -63 and -75. They are drawn after the
  // trunk and skirt, which would cover them. The light is set to the left, at (-90, -190), close
  // to the tag held up in the hand and not to the lantern. Staff and tag each come before the hand
  // that holds them.
  return {
    light: [-90, -190, 160, '#ffe0a0'],
    layers: [
      part(
        'skirt',
        lit(
          'M-40,-150 C-70,-110 -100,-60 -116,-14 L-88,-24 L-70,0 L-44,-20 L-20,2 L0,-18 L24,2 L46,-20 L70,0 L90,-24 L116,-14 C100,-60 70,-110 40,-150Z',
          veil,
          { depth: 11, inside: pleat('-20,-140 -44,-80 -60,-10', 22, veil[2]) + pleat('20,-140 44,-80 60,-10', 22, veil[2]) },
        ),
      ),
      trunk(
        -222,
        -140,
        lit('M-46,-222 C-20,-236 20,-236 46,-222 C58,-190 60,-160 50,-130 Q0,-116 -50,-130 C-60,-160 -58,-190 -46,-222Z', veil, {
          depth: 9,
        }),
      ),
      part(
        'skirt',
        line('M-84,-78 Q0,-44 84,-78', gold[1], 4) +
          tag(-76, -50, orange, 0.9) +
          tag(-40, -38, jade, 0.9) +
          tag(0, -32, red, 0.9) +
          tag(40, -38, blue, 0.9) +
          tag(76, -50, yellow, 0.9),
      ),
      part('weapon', moved(122, -190, staff)),
      sleeve([38, -206], [102, -186], veil, purple) + moved(120, -190, hands.grip(black), 1.15, 4),
      part('held', moved(-88, -196, tag(0, 0, cream, 1.7), 1, -8)),
      sleeve([-38, -206], [-86, -170], veil, purple) + moved(-102, -180, hands.grip(black), [-1.15, 1.15], -20),
      moved(
        0,
        -228,
        lit(hood, veil, { depth: 12, inside: line('M-60,-196 C-20,-200 20,-180 44,-140', veil[2], 4, 'opacity=".6"') }) +
          lit(
            'M0,-150 C44,-150 64,-112 60,-66 C56,-22 34,2 0,2 C-34,2 -56,-22 -60,-66 C-64,-112 -44,-150 0,-150Z',
            ['#2c2444', '#161028', '#080614'],
            { depth: 4 },
          ) +
          eyesOfNobody() +
          line('M-14,-28 Q0,-16 14,-28', '#8c80c8', 4) +
          both(line('M14,-104 Q26,-114 40,-106', '#8c80c8', 5)),
        1,
        -5,
      ),
    ],
    float: '',
  };
}

/**
 * A constant, and so not hoisted, yet `nameless` above may use it, because that builder runs only
 * after the module has loaded. Calling a builder while the module loads, before this line, would
 * throw. `both` mirrors the whole eye, so the pupils, 2 further out than the eye's centre, look
 * slightly apart, and the glints are mirrored as well.
 */
const eyesOfNobody = () =>
  both(oval(25, -72, 15, 18, '#fff0b0', 'stroke="#ffd878" stroke-width="3"') + oval(27, -70, 6, 8, '#3c2c58') + disc(24, -75, 3, '#fff'));

/** 空斗篷 is the same hood, with nobody in it. */
function emptyCloak(): Hero {
  // The same lining fills the skirt, the collar and the opening of the hood. Seeing it where a
  // face should be is what shows that the cloak is empty.
  const lining = ['#e07890', '#a83454', '#5c1430'] as const;
  // The four holes are placed at 5 each way from the centre, well inside the radius of 17. The
  // rows are typed as plain number arrays, so `!` asserts that both values exist; a row with one
  // number would compile and put NaN into the drawing. The two buttons stand in for eyes and are
  // called separately, not mirrored, so one can sit 6 higher.
  const button = (x: number, y: number) =>
    ball(x, y, 17, gold) +
    [
      [-5, -5],
      [5, -5],
      [-5, 5],
      [5, 5],
    ]
      .map(([dx, dy]) => disc(x + dx!, y + dy!, 2.6, LINE))
      .join('');
  // An open curve kept in a constant because it is stroked twice, 14 wide in the line colour and 8
  // in silver, and the two must match for the outline of 3 to stay even.
  const hook = 'M-4,-6 L-10,-38 C-12,-58 26,-60 26,-84 C26,-106 -6,-112 -20,-92';
  // The tip at (186, -262) is higher than the shoulder at (34, -216), so the empty sides lift as
  // if spread. The points of the folds are multiplied by `side` too, or the left wing would get
  // the folds of the right one.
  const wing = (side: number) =>
    part(
      'arm',
      lit(
        `M${side * 34},-216 C${side * 90},-200 ${side * 150},-220 ${side * 186},-262 C${side * 190},-190 ${side * 160},-110 ${side * 110},-40 L${side * 88},-60 L${side * 66},-36 C${side * 60},-110 ${side * 50},-170 ${side * 34},-216Z`,
        veil,
        { depth: 11, inside: pleat(`${side * 50},-200 ${side * 100},-150 ${side * 110},-60`, 30, veil[2]) },
      ),
      [side * 40, -208],
      [side * 120, -120],
    );
  // The layers are those of a garment on a hanger: lining, wooden bar, the two wings, then the
  // clasp. The bar runs to 66 on both sides, and the wings, whose inner edges at that height are
  // near 46, cover its ends. They leave a gap that widens from 34 to 66 each side, and the lining
  // shows through it. Within the hood the hook follows the lining, and the buttons come last.
  return {
    light: [0, -260, 190, '#ff9cc0'],
    layers: [
      part(
        'skirt',
        lit(
          'M-54,-190 C-78,-130 -84,-70 -84,-22 L-60,-36 L-42,-8 L-20,-32 L0,-4 L20,-32 L42,-8 L60,-36 L84,-22 C84,-70 78,-130 54,-190Z',
          lining,
          { depth: 11, inside: [-44, -15, 15, 44].map((x) => pleat(`${x * 0.7},-184 ${x},-100 ${x * 1.3},-10`, 20, lining[2])).join('') },
        ),
      ),
      trunk(-216, -150, lit('M-56,-214 Q0,-236 56,-214 L60,-176 Q0,-160 -60,-176Z', lining, { depth: 6 })),
      part('trunk', rod('M-66,-176 H66', wood, 9) + rod('M-62,-178 L0,-206 L62,-178', wood, 7)),
      wing(-1) + wing(1),
      part(
        'trunk',
        line('M0,-172 C-12,-150 12,-136 0,-112', gold[1], 4) + disc(0, -104, 8, 'none', `stroke="${gold[1]}" stroke-width="4"`),
      ),
      moved(
        0,
        -228,
        lit(hood, veil, { depth: 12, inside: line('M-60,-196 C-20,-200 20,-180 44,-140', veil[2], 4, 'opacity=".6"') }) +
          lit('M0,-150 C44,-150 64,-112 60,-66 C56,-22 34,2 0,2 C-34,2 -56,-22 -60,-66 C-64,-112 -44,-150 0,-150Z', lining, { depth: 7 }) +
          line('M-58,-94 L58,-84', gold[0], 3) +
          line(hook, LINE, 14) +
          line(hook, silver[1], 8) +
          button(-32, -72) +
          button(34, -66),
        1,
        -3,
      ),
    ],
  };
}

/** 镜君 is a mirror that looks into a mirror, and cannot find himself. */
function mirror(): Hero {
  // Here `frame` is a paint, not the set of body measures that the same name holds in two other
  // builders. Arms and legs use it too, so they seem to grow out of the mirror's rim.
  const frame = ['#f4f8ff', '#a8b8e0', '#5468a0'] as const;
  // `along` gets four points and four widths, which belong together in order; add a point and a
  // width is needed as well. The foot follows in the same part, over the open end of the ankle at
  // -14, so both move about the hip at (28, -92).
  const leg = (side: number) =>
    part(
      'leg',
      lit(along(`${side * 28},-92 ${side * 30},-60 ${side * 44},-36 ${side * 40},-14`, '32 30 28 30'), frame, { depth: 5 }) +
        lit(`M${side * 22},-18 C${side * 40},-26 ${side * 78},-24 ${side * 82},-6 Q${side * 82},4 ${side * 72},5 H${side * 26}Z`, frame, {
          depth: 4,
        }),
      [side * 28, -92],
      [side * 44, -12],
    );
  // The origin is at the root and the tip at -54, so a turn swings the tip and leaves the root
  // where it was put. The outer crystals use this: their turns of 22 and 50 take the sign of their
  // side, and the sizes fall from 1.2 to 0.8.
  const crystal = (x: number, y: number, size: number, turn: number, tone: Paint) =>
    moved(x, y, solid('M0,-54 L16,-34 L14,0 L0,4', tone, { depth: 5 }), size, turn);
  // A small mirror to be held, with nothing to do with the imported `hands`. The gold circle of 46
  // around the glass of 35 leaves a rim of 11, and its lowest point is at -6, exactly where the
  // handle begins.
  const hand =
    lit(roundPath(0, -52, 46), gold, { depth: 6 }) +
    lit(roundPath(0, -52, 35), ['#ffffff', '#a0e0f8', '#4c98d0'], { depth: 5, line: 2.6 }) +
    line('M-18,-66 L2,-84 M-16,-50 L16,-80', '#fff', 5, 'opacity=".8"') +
    rod('M0,-6 V44', gold, 10);
  // The head group is nearly the whole body, and the trunk is a flat oval that joins it to the
  // legs. Crystals and arms come before the frame, which hides their roots. The twelve studs lie
  // 30 degrees apart on an ellipse between frame and glass; rounding keeps the markup short, and
  // at the fourth stud it turns a cosine of about 6e-17 into a plain 0. The face is drawn over the
  // glass and the pale streaks over the face at 0.3, so that it seems to be inside the mirror.
  return {
    light: [0, -260, 190, '#c8c0ff'],
    layers: [
      leg(1) + leg(-1),
      trunk(-110, -96, oval(0, -104, 40, 12, frame[1], `stroke="${LINE}" stroke-width="3"`)),
      part('weapon', moved(138, -222, hand, 1, 8)),
      part('arm', lit(along('96,-172 138,-150 140,-196', '24 22 18'), frame, { depth: 4 }), [96, -172], [138, -200]) +
        cuff(140, -186, 4, purple) +
        moved(140, -210, hands.grip(white), 1.2, 8),
      part('arm', lit(along('-96,-172 -142,-160 -146,-214', '24 22 18'), frame, { depth: 4 }), [-96, -172], [-146, -216]) +
        cuff(-146, -206, -4, purple) +
        moved(-148, -236, hands.raised(white), [-1.1, 1.1], -8),
      moved(
        0,
        -108,
        crystal(0, -284, 1.2, 0, cyan) +
          crystal(-56, -262, 1, -22, cyan) +
          crystal(56, -262, 1, 22, cyan) +
          crystal(-100, -200, 0.8, -50, purple) +
          crystal(100, -200, 0.8, 50, purple) +
          lit(roundPath(0, -146, 112, 148), frame, { depth: 10 }) +
          times(12, (at) =>
            disc(
              Math.round(Math.cos((at * Math.PI) / 6) * 102),
              Math.round(-146 + Math.sin((at * Math.PI) / 6) * 138),
              5,
              gold[1],
              `stroke="${LINE}" stroke-width="1.6"`,
            ),
          ) +
          lit(roundPath(0, -146, 90, 124), ['#e0f4ff', '#6c9cf0', '#3448a8'], { depth: 8 }) +
          moved(
            0,
            -92,
            face('maiden', {
              left: [10, 20, 17, 5],
              right: [10, 20, 17, 5],
              mouth: mouths.lips,
              eyes: [14, 13],
              iris: ['#2c1450', '#8c5cd8 52%', '#e8d0ff'],
              lashes: true,
              tone: paints.pale,
              to: [0.3, 0],
            }) +
              lit('M-70,-60 C-86,-130 -50,-172 0,-172 C50,-172 86,-130 70,-60 C62,-100 40,-122 0,-124 C-40,-122 -62,-100 -70,-60Z', navy, {
                depth: 6,
              }),
            0.88,
          ) +
          shape('M-66,-206 L-26,-256 L-6,-262 L-74,-176Z M-78,-160 L16,-264 L26,-262 L-80,-144Z', '#ffffff', 'opacity=".3"') +
          lit(
            'M-112,-150 C-116,-236 -60,-296 20,-298 C34,-284 30,-268 16,-262 C-40,-262 -78,-220 -84,-150 C-86,-110 -92,-60 -108,-30 C-120,-60 -112,-110 -112,-150Z',
            ['#e0a0d0', '#a04c98', '#582058'],
            { depth: 8 },
          ),
      ),
    ],
  };
}

/** 蠹翁 dines on books, and recommends the poems. */
function bookworm(): Hero {
  // Passed to the rings, the arms, the hands and the head alike. The creases in a ring repeat its
  // darkest tone as text, so change both together.
  const skin = ['#fffbe4', '#f0dca8', '#b09464'] as const;
  // The creases are sized from the ring's width, so they stay in proportion on all seven rings.
  // For a width of 52 around x = -16 the upper one starts at -42 and is about 42 long, the lower
  // at about -37 and 31 long. Both are short of the right edge, which leaves that side plain.
  const ring = (x: number, y: number, across: number, high: number) =>
    lit(roundPath(x, y, across, high), skin, {
      depth: 8,
      inside: line(
        `M${x - across * 0.5},${y - 6} h${across * 0.8} M${x - across * 0.4},${y + 6} h${across * 0.6}`,
        '#b09464',
        3,
        'opacity=".5" stroke-dasharray="12 5"',
      ),
    });
  // Drawn from its top edge at y = 0, so the place given to it later is where it is tied, under
  // the chin.
  const napkin = 'M-34,0 H34 L26,52 L0,78 L-26,52Z';
  // Four rows of four cells, each 18 by 20, with red where row and column add up to an even
  // number: x = -36 and 0 in the first row, -18 and 18 in the second. The others give an empty
  // string and let the white cloth show. The grid covers -36 to 36 and 0 to 80, slightly more than
  // the napkin, so no edge is left unpatterned.
  const checks = times(4, (row) => times(4, (at) => ((row + at) % 2 ? '' : rect(-36 + at * 18, row * 20, 18, 20, 0, red[1]))));
  // The bristles reach down to -56 and overlap the handle's end at -60. The tone colours the
  // handle alone, which is how the two brushes in one hand are told apart.
  const brush = (tone: Paint) => rod('M0,-60 V110', tone, 9) + solid('M0,-104 C12,-88 14,-72 8,-56 L0,-56', black, { depth: 3 });
  // The rings are drawn from the tail inwards and then upwards, so each overlaps the one before,
  // and their order is what makes the body look jointed. The feet go first, to be half hidden. The
  // spectacles are centred on (31, -84), the same numbers that `eyes` is given, and must move with
  // them; they come after the eyes so that the rims lie on top. The antennae are drawn before the
  // head, which covers their roots at -196 only where the cap reaches.
  return {
    light: [0, -300, 190, '#ffe8b0'],
    layers: [
      part(
        'skirt',
        [-150, -118, -84, -50, -18, 14].map((x) => oval(x, -4, 12, 8, navy[1], `stroke="${LINE}" stroke-width="2.6"`)).join('') +
          ring(-150, -32, 32, 26) +
          ring(-112, -40, 40, 34) +
          ring(-66, -46, 46, 40) +
          ring(-16, -54, 52, 46),
      ),
      trunk(-222, -96, ring(18, -98, 58, 52) + ring(16, -150, 54, 50) + ring(6, -196, 48, 42)),
      part(
        'weapon',
        moved(112, -196, brush(red), 1, 6) +
          moved(104, -196, brush(green), 1, 20) +
          moved(
            130,
            -330,
            lit('M-24,-20 L24,-26 L26,22 L-22,26Z', paints.paper, { depth: 3 }) + line('M-14,-8 h28 M-14,4 h26', '#8c7c68', 3),
            0.9,
            10,
          ),
      ),
      bareArm('46,-196 88,-176 104,-192', '28 26 22', skin) + moved(112, -196, hands.grip(skin), 1.15, 10),
      part('held', moved(-110, -150, things.openBook(navy), 1.15, -10)),
      bareArm('-34,-196 -80,-180 -84,-144', '28 26 22', skin) + moved(-84, -132, hands.grip(skin), 1.1, 70),
      part('trunk', moved(2, -222, lit(napkin, white, { depth: 4, inside: checks }))),
      moved(
        0,
        -226,
        both(line('M30,-196 C50,-260 110,-260 124,-206', LINE, 9) + ball(126, -200, 12, navy)) +
          lit('M0,-160 C48,-160 70,-126 68,-84 C66,-30 40,4 0,4 C-40,4 -66,-30 -68,-84 C-70,-126 -48,-160 0,-160Z', skin, { depth: 10 }) +
          eyes(
            { left: [0, 2, 2, 0.1], right: [0, 2, 2, 0.1], eyes: [15, 15], iris: ['#141c4c', '#4c68b8 52%', '#c8d8ff'], brows: 'none' },
            -84,
            31,
          ) +
          both(
            disc(31, -84, 26, 'none', `stroke="${LINE}" stroke-width="9"`) +
              disc(31, -84, 26, 'none', `stroke="${gold[1]}" stroke-width="5"`),
          ) +
          line('M-6,-88 Q0,-94 6,-88', gold[1], 5) +
          both(lit('M8,-112 C26,-132 60,-126 82,-104 C62,-104 50,-110 36,-108 C24,-106 14,-106 8,-112Z', white, { depth: 3 })) +
          moved(0, -22, mouths.laugh, 1.2) +
          both(lit('M0,-46 C16,-58 40,-50 46,-28 C50,-8 46,8 38,20 C36,-2 28,-22 0,-32Z', white, { depth: 4 })) +
          lit('M-62,-136 L-54,-206 Q0,-222 54,-206 L62,-136 Q0,-160 -62,-136Z', navy, {
            depth: 8,
            over: line('M-60,-142 Q0,-166 60,-142', gold[1], 6),
          }) +
          lit('M-12,-196 H12 V-172 H-12Z', jade, { depth: 4 }),
      ),
    ],
  };
}

/** By the number of their figures. */
export const bosses: Record<number, () => Hero> = {
  1057: warden,
  1059: stove,
  1060: wheelDragon,
  2000: nameless,
  2002: gardenRock,
  2003: bookworm,
  2004: mirror,
  2005: drummer,
  2006: frostWolf,
  2007: emptyCloak,
  2008: soupWitch,
};
