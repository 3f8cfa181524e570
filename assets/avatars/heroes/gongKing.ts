/** 铜锣大王 is his own gong: once it sounds he forgets that he was angry. */

import { along, ball, both, LINE, lit, paints, rod, roundPath, solid, spark } from '#art/brushes/index';
import { eyes } from '#art/heroes/head';
import { bareArm, bareChest, boot, type Hero, hands, limb, mouths, sash, skirt } from '#art/heroes/index';
import { disc, line, moved, oval } from '#art/picture';

const { gold, red, wood, tan, purple, jade, white } = paints;
/**
 * The full ramp shades the disc and the nose, while the engraved rings take single tones from its
 * dark and light ends.
 */
const BRONZE = ['#ffe494', '#dc9c38', '#844a14'] as const;

function gongKing(): Hero {
  // Skirt and gong positions are typed separately: the skirt starts at -106, two above this belt,
  // to tuck under the sash.
  const frame = { neck: -190, shoulder: 76, belt: -104, waist: 66 };
  // The shaft stops at -70 and the head's lower curve bulges to about -66, so the joint is hidden.
  // The gold band overhangs the head by 3 on each side.
  const mallet =
    rod('M0,70 V-70', wood, 12) +
    lit('M-44,-132 C-44,-150 44,-150 44,-132 V-78 C44,-62 -44,-62 -44,-78Z', red, { depth: 9 }) +
    lit('M-47,-116 H47 V-96 H-47Z', gold, { depth: 4 });
  // Written for x = 106 only; both supplies the pair. The cord's line colour goes down first, 9
  // wide under 5.
  const tassel =
    line('M106,-128 V-66', LINE, 9) +
    line('M106,-128 V-66', red[1], 5) +
    ball(106, -66, 9, gold) +
    lit(along('106,-58 106,-30 106,-6', '16 24 30'), red, { depth: 4 });
  // Tassels come first so that the disc hides their cords. The dark and light rings share radius
  // 104 but sit 2 apart, which gives the groove a lit edge. Face and crown are in the same string,
  // so one move carries them all.
  const gong =
    both(tassel) +
    lit(roundPath(0, -112, 124), BRONZE, {
      depth: 15,
      inside:
        disc(0, -112, 104, 'none', `stroke="${BRONZE[2]}" stroke-width="5" opacity=".6"`) +
        disc(0, -114, 104, 'none', `stroke="${BRONZE[0]}" stroke-width="3" opacity=".7"`) +
        disc(0, -112, 78, 'none', `stroke="${BRONZE[2]}" stroke-width="3" opacity=".35"`),
    }) +
    both(oval(72, -84, 17, 11, '#f0644c80')) +
    eyes(
      { left: [9, 22, 36, 12], right: [9, 22, 36, 12], eyes: [21, 20], iris: ['#4c1810', '#b84c24 52%', '#ffc070'], brows: '#5c2410' },
      -128,
      48,
    ) +
    ball(0, -100, 21, BRONZE) +
    moved(0, -52, mouths.laugh, 2.5) +
    both(lit('M16,-62 L24,-78 L32,-60Z', white, { depth: 2, line: 2.4 })) +
    moved(
      0,
      -226,
      solid('M0,-52 L16,-20 L42,-44 L50,10 Q24,20 0,20', gold, { depth: 7 }) +
        ball(0, -2, 9, jade) +
        both(ball(28, -2, 6, red)) +
        ball(0, -54, 8, red),
    );
  // The gong is set at -186 and its disc reaches 12 below that, to -174, which covers the neck at
  // -190. Mallet and fist share the turn 16.
  return {
    light: [0, -280, 220, '#ffd890'],
    layers: [
      limb('30,-92 46,-58 50,-34', '52 46 40', purple) +
        boot(52, 0, 1) +
        limb('-30,-92 -46,-58 -50,-34', '52 46 40', purple) +
        boot(-52, 0, -1),
      skirt([-66, 66, -106], [-92, 92, -52], red, 5),
      moved(162, -262, mallet, 1, 16) + bareArm('66,-164 130,-156 160,-232', '50 44 36', tan) + moved(160, -242, hands.grip(tan), 1.5, 16),
      bareArm('-66,-164 -128,-128 -86,-88', '50 44 36', tan) + moved(-80, -84, hands.grip(tan), 1.5, 60),
      bareChest(frame, tan) + sash(frame, gold),
      moved(0, -186, gong),
    ],
    float: spark(-150, -420, 10, '#fff0a8') + spark(60, -470, 8, '#fff0a8'),
  };
}

/**
 * Holds the function itself, uncalled, so looking up the number builds nothing until the caller
 * invokes it.
 */
export const gongKingCard = { 2029: gongKing };
