/**
 * Soldiers and beasts with a trade, who want a fair fight and then supper, at large size: each with
 * a gesture that tells one sentence, and a light of their own.
 */

import { along, lit, type Paint, paints, roundPath, solid, spark } from '#art/brushes/index';
import {
  armour,
  boot,
  crestedHelmet,
  cuff,
  face,
  type Hero,
  hands,
  jacket,
  limb,
  locks,
  mouths,
  pole,
  sash,
  skirt,
} from '#art/heroes/index';
import { line, moved } from '#art/picture';
import * as things from '#art/things/index';

/**
 * Each paint is read in two ways: whole, as the filling of a shape, or by index, as coat[2] gives
 * the folds of a turban. A paint handed in as a coat must therefore have a third tone.
 */
const { gold, silver, steel, wood, leather, red, jade, navy, paper, tan } = paints;

/** 铁山 was told to hold the bridge. Nobody has told him to stop. */
function guard(): Hero {
  // Neck and belt are heights, where up is negative; shoulder and waist are half widths. Only
  // armour and sash read them. The skirt repeats the waist as -56 and 56, and the head stands at
  // -246, so those must be changed by hand.
  const frame = { neck: -240, shoulder: 70, belt: -146, waist: 56 };
  // Enlarged about its own middle here, so that the layer has only to set it on the arm.
  const shield = moved(0, 0, things.buckler(steel, gold), 1.5);
  // The blade ends at -152 and the red tuft starts at -158, drawn later, so it hides the joint.
  // Set at 122,-230, the point comes to about y -470, and the floating spark at -448 lies on the
  // blade.
  const spear =
    pole(0, -150, 230) +
    solid('M0,-240 C12,-214 22,-196 20,-180 L8,-152 L0,-152', silver, { depth: 4 }) +
    solid('M0,-158 L14,-152 C18,-136 12,-122 6,-114 L0,-120', red, { depth: 4 });
  // One arm comes before the armour, which covers its shoulder; the shield arm comes after it and
  // crosses the chest.
  return {
    light: [120, -360, 150, '#ffd8a0'],
    layers: [
      moved(122, -230, spear, 1, 2),
      limb('30,-116 36,-70 38,-34', '46 42 36', tan) +
        boot(40, 0, 1, silver) +
        limb('-30,-116 -38,-70 -42,-34', '46 42 36', tan) +
        boot(-44, 0, -1, silver),
      skirt([-56, 56, -148], [-78, 78, -78], leather, 5),
      limb('66,-208 104,-176 118,-188', '38 40 30', tan) + cuff(112, -184, -50, gold) + moved(124, -190, hands.grip(tan), 1.1, 4),
      armour(frame, steel, gold, red) + sash(frame, red),
      limb('-66,-208 -98,-170 -88,-132', '38 42 34', tan) + moved(-84, -112, shield),
      moved(
        0,
        -246,
        face('veteran', { to: [0.25, 0], left: [2, 14, 14, 9], right: [2, 14, 14, 9], mouth: mouths.flat, eyes: [13, 9], tone: tan }) +
          line('M34,-92 L46,-34', '#b8503c', 4) +
          crestedHelmet(),
      ),
    ],
    float: spark(126, -448, 12, '#ffffff'),
  };
}

/** 海客 has seen the edge of the map. He says that it was a wet one. */
function seafarer(coat: Paint = jade, trim: Paint = gold): Hero {
  const frame = { neck: -246, shoulder: 46, belt: -160, waist: 38 };
  // Fixed, not taken from the coat, so both seafarers have the same hair and moustache.
  const hair = ['#7c88c8', '#3c4888', '#181c44'] as const;
  // The red disc of 6 lies on the trim disc of 13 and leaves a ring 7 wide, so their order
  // matters.
  const turban =
    lit('M-72,-112 C-92,-176 -46,-206 0,-204 C46,-206 92,-176 72,-112 Q0,-146 -72,-112Z', coat, {
      depth: 8,
      inside: line('M-76,-140 Q-10,-204 66,-176 M-80,-124 Q0,-190 82,-146 M-58,-184 Q10,-190 76,-128', coat[2], 3, 'opacity=".6"'),
    }) +
    lit(along('66,-150 104,-130 122,-90 150,-72', '20 22 16 4'), coat, { depth: 4 }) +
    lit(roundPath(0, -160, 13), trim, { depth: 3 }) +
    lit(roundPath(0, -160, 6), red, { depth: 2, line: 2.2 });
  // Side multiplies x only: the tip at 42,-50 becomes -42,-50, and both halves meet at x 0.
  const moustache = [-1, 1]
    .map((side) =>
      lit(`M0,-33 C${side * 12},-42 ${side * 30},-36 ${side * 42},-50 C${side * 40},-26 ${side * 18},-22 0,-28Z`, hair, {
        depth: 3,
        line: 2.4,
      }),
    )
    .join('');
  // The spyglass comes before its arm and hand, so the fingers close over it.
  return {
    light: [150, -330, 160, '#a8e8ff'],
    layers: [
      moved(-64, -128, things.sabre(silver, trim, red), 1.5, 150),
      lit(
        'M-38,-166 C-62,-110 -76,-70 -92,-36 C-60,-24 -30,-30 -10,-40 L0,-120 L10,-40 C30,-30 60,-24 92,-36 C76,-70 62,-110 38,-166Z',
        coat,
        { depth: 9 },
      ),
      limb('18,-116 26,-72 32,-34', '36 32 28', paper) +
        boot(34, 0, 1, leather) +
        limb('-18,-116 -28,-72 -36,-34', '36 32 28', paper) +
        boot(-38, 0, -1, leather),
      limb('-36,-220 -86,-196 -66,-146', '30 32 26', coat) + cuff(-68, -154, 20, trim) + moved(-64, -136, hands.grip(tan), 1, 20),
      jacket(frame, coat, paper) + sash(frame, red) + lit(along('-20,-158 -40,-120 -34,-84 -52,-60', '16 18 14 4'), red, { depth: 4 }),
      moved(146, -322, things.spyglass(wood, trim), 1.35, 8) +
        limb('36,-220 94,-214 126,-280', '30 32 26', coat) +
        cuff(120, -268, 25, trim) +
        moved(130, -292, hands.grip(tan), 1, 20),
      moved(
        0,
        -248,
        locks(
          ['-52,-110 -84,-80 -78,-30 -94,-10', '52,-110 84,-80 80,-34 96,-14', '-56,-116 -68,-84 -70,-54', '56,-116 68,-84 70,-54'],
          28,
          hair,
        ) +
          face('youth', {
            to: [0.5, -0.2],
            left: [10, 19, 16, 7],
            right: [10, 22, 18, 7],
            mouth: mouths.proud,
            eyes: [14, 12],
            iris: ['#0c2c3c', '#3c8cac 52%', '#b8e8f4'],
            tone: tan,
          }) +
          moved(6, 0, moustache) +
          moved(0, 8, turban),
      ),
    ],
    float: spark(176, -392, 12, '#ffffff') + spark(-150, -330, 8) + spark(-130, -250, 6),
  };
}

/** By the number of their figures. */
export const street: Record<number, () => Hero> = {
  1003: guard,
  // No argument is passed on, so the coat is jade and the trim gold.
  1034: () => seafarer(),
  1805: () => seafarer(navy, gold),
};
