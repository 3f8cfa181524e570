/** A party that never ends: the host pours again, and his guests look at the door. */

import {
  down,
  line,
  moon,
  moved,
  paints,
  paperLamp,
  picture,
  type Recipes,
  rect,
  roundWindow,
  shine,
  sky,
  stage,
  things,
  wall,
} from '#art';
import { heroOnStage } from '#art/heroes/index';
import { townspeople } from '../../avatars/heroes/townspeople';

/**
 * Paints the party on a stage and then sets it in the middle of a narrower picture. The guests
 * come before the table in the list, so it hides their lower parts, and the cups and the teapot
 * follow it to stand on top.
 */
const [EDGE, TABLE] = [498, 396];
const night = sky(320, '#141a4c', '#3c3478') + moon(470, 130, 44);

/**
 * Overrides float on a copy, which leaves the other fields as they are. An id without an entry
 * throws while this module loads.
 */
const guest = (id: number) => heroOnStage({ ...townspeople[id]!(), float: '' });
const cup = (x: number, y: number) => moved(x, y, things.teaCup(paints.white), 0.44);

const party = stage(
  EDGE,
  '#2a1230',
  wall(EDGE, ['#4a1c4c', '#6a2a50'], '#2c1038'),
  shine(375, 180, 260, '#ffb070', '50') + roundWindow(375, 164, 140, night),
  moved(640, 30, paperLamp(32)) + moved(110, 30, paperLamp(32)),
  moved(648, TABLE + 62, guest(50003), [-0.62, 0.62]) +
    moved(544, TABLE + 62, guest(50002), 0.62) +
    moved(346, TABLE + 72, guest(1061), 0.78),
  rect(0, TABLE, EDGE * 2, 110, 0, down('#b8683c', '#6a3428')) + line(`M0,${TABLE} H750`, '#f0b070', 5),
  cup(300, TABLE - 6) + cup(452, TABLE - 6) + cup(572, TABLE + 14) + cup(700, TABLE - 4) + cup(236, TABLE + 16) + cup(160, TABLE - 6),
  moved(388, TABLE - 16, things.teapot(), 1.3),
);

/** As wide as the window in which it hangs. */
const WIDE = 658;

/**
 * A stage 750 wide gets (658 - 750) / 2 = -46, so 46 is cut from each side and the teapot stays
 * near the middle.
 */
export default {
  'teaParty.jpg': picture(WIDE, EDGE, moved((WIDE - party.width) / 2, 0, party.drawing)),
} satisfies Recipes;
