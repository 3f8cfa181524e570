/** Builds a figure's skeleton from its parts: a paper doll whose hair, cape and tail swing after the body. */

import { type Body, backs, bodies, type Dyes } from '../../assets/avatars/bodies';
import {
  beards,
  covering,
  type Eyes,
  type Head,
  hairs,
  hats,
  heads,
  menace,
  tails,
  underHat,
} from '../../assets/avatars/heads';
import { gentle, motionsOf, type Pose, type Key as PoseKey } from '../../assets/avatars/motions';
import { fist, loose, shields, weapons } from '../../assets/avatars/weapons';
import { type Color, INK } from './palette';
import type { Motion, Skeleton, Slot, Track } from './skeleton';
import { isMoving, swing } from './swing';

/** What a figure is; everything left out is plain. */
export interface Figure {
  name: string;
  head?: keyof typeof heads;
  skin?: Color;
  hair?: Color;
  /**
   * Left out, it depends on the head: 'short' if the head brings its own drawing of open eyes,
   * otherwise 'bald'.
   */
  cut?: keyof typeof hairs;
  /**
   * Hangs on the head's bone and takes the hair's colour. Without it there is neither a slot nor a
   * swing track, though the bone remains.
   */
  tail?: keyof typeof tails;
  beard?: keyof typeof beards;
  hat?: keyof typeof hats;
  body?: keyof typeof bodies;
  /** Colour of the clothes, and of belt, seams and metal. */
  main?: Color;
  trim?: Color;
  /**
   * Decides the drawing, the angle at rest and, unless the figure is gentle, the set of motions.
   */
  weapon?: keyof typeof weapons;
  shield?: keyof typeof shields;
  back?: keyof typeof backs;
  build?: keyof typeof builds;
  /** 1 for a grown person. */
  size?: number;
  /** Eyes that glow in this colour, of those who have forgotten who they are. */
  glare?: string;
  /** On his card he holds his weapon at the left: his fighter is turned round. */
  isTurned?: boolean;
  /** Doesn't fight, but reacts when touched. */
  gentle?: boolean;
}

/** Proportions: width and height of the trunk, thickness of the limbs, length of the legs, size of the head. */
const builds = {
  normal: { wide: 1, tall: 1, limbs: 1, legs: 1, head: 1 },
  slim: { wide: 0.88, tall: 1.04, limbs: 0.88, legs: 1.08, head: 0.95 },
  broad: { wide: 1.2, tall: 1.08, limbs: 1.22, legs: 1, head: 0.96 },
  small: { wide: 0.92, tall: 0.84, limbs: 0.94, legs: 0.72, head: 1.04 },
  giant: { wide: 1.42, tall: 1.2, limbs: 1.5, legs: 1.02, head: 0.92 },
};

/**
 * Height of the hips above the ground at size 1 with the normal build. The ground is at y = 0, and
 * y grows downwards.
 */
const LEG = 36;

/**
 * Sizes are multiplied into joints, drawings and moves here, so no bone carries a scale of its own
 * at rest.
 */
export function puppet(figure: Figure, scale: number): Skeleton {
  const build = builds[figure.build ?? 'normal'];
  const weapon = weapons[figure.weapon ?? 'none'];
  const size = scale * (figure.size ?? 1);
  // Legs are drawn with the same factor, so feet stay on the ground: the small build at size 1 has
  // its hips at -36 * 0.72 = -25.92. Must not be 0, as motionOf divides by it.
  const hips = -LEG * build.legs * size;
  // Joints on the trunk use the same factors as its drawing, so that shoulders and neck stay
  // attached in every build.
  const across = size * build.wide;
  const up = size * build.tall;
  // The weapon's bone inherits this turn and subtracts it again, so `lean` is the angle relative
  // to the trunk: a lean of 10 gives 48 on the bone, and -38 + 48 = 10.
  const armAtRest = -38;
  const bones = [
    { name: 'hips', x: 0, y: hips },
    { name: 'nearLeg', parent: 'hips', x: -7 * across, y: 0 },
    { name: 'farLeg', parent: 'hips', x: 9 * across, y: 0 },
    { name: 'trunk', parent: 'hips', x: 0, y: 0 },
    { name: 'back', parent: 'trunk', x: -2 * across, y: -30 * up },
    { name: 'head', parent: 'trunk', x: 1 * across, y: -36 * up },
    { name: 'tail', parent: 'head', x: -15 * size * build.head, y: -34 * size * build.head },
    { name: 'farArm', parent: 'trunk', x: 12 * across, y: -30 * up, turn: armAtRest },
    {
      name: 'weapon',
      parent: 'farArm',
      x: 0,
      y: 25 * size * build.limbs,
      turn: weapon.lean - armAtRest,
    },
    { name: 'nearArm', parent: 'trunk', x: -11 * across, y: -30 * up, turn: -10 },
  ];
  return {
    bones,
    slots: slotsOf(figure, build, size),
    motions: Object.entries(figure.gentle ? gentle : motionsOf(weapon.attack)).map(([name, keys]) =>
      motionOf(name, keys, figure, size, hips),
    ),
  };
}

// ---- pictures ------------------------------------------------------------------------------------

/** Width of the ink around a figure of common size; large ones have finer ink for their size. */
const INK_WIDTH = 1.6;

/**
 * Draws each part around its bone's origin. Parts that the figure lacks yield no slot.
 */
function slotsOf(figure: Figure, build: (typeof builds)['normal'], size: number): Slot[] {
  const { main = 'blue', trim = 'gold', skin = 'skin', hair = 'black', hat = 'none' } = figure;
  const dyes: Dyes = { main, trim, skin };
  const body: Body = bodies[figure.body ?? 'tunic'];
  const head: Head = heads[figure.head ?? 'youth'];
  const cut = figure.cut ?? (head.eyes.open ? 'short' : 'bald');
  // The exponent lets ink grow more slowly than the figure: at size 2 it is about 2.6 wide instead
  // of 3.2.
  const ink = INK_WIDTH * size ** 0.7;
  // The group's scale also widens its lines, so the width is divided by the mean of both factors:
  // ink of 1.6 at scale 1 by 1.2 is written as 1.45. An empty drawing stays empty, so that `slot`
  // can drop it.
  const scaled = (drawing: string, x: number, y = x) =>
    drawing &&
    `<g transform="scale(${x} ${y})" stroke-width="${((2 * ink) / (x + y)).toFixed(2)}">${drawing}</g>`;
  const crown = hairs[cut](hair);
  // Later drawings cover earlier ones: beard over head, then hair, then hat. Hats in `covering`
  // need hair that is adapted to them.
  const face =
    head.draw(skin, hair) +
    beards[figure.beard ?? 'none'](hair) +
    (covering.has(hat) ? underHat(crown) : crown) +
    hats[hat](main, trim);
  const limbs = size * build.limbs;
  const leg = scaled(body.leg(dyes), limbs, size * build.legs);
  const arm = scaled(body.arm(dyes), limbs);
  const onTrunk = (drawing: string) => scaled(drawing, size * build.wide, size * build.tall);
  // Without hands, the grip's slot is dropped and the near arm is drawn alone.
  const hands = body.isHandless ? undefined : { fist: fist(skin), loose: loose(skin) };
  const headSize = size * build.head;
  // The name must be given where a bone carries a second picture, such as 'grip' on the weapon or
  // 'skirt' on the trunk; otherwise two slots would share a name.
  const slot = (bone: string, drawing: string | undefined, name = bone): Slot[] =>
    drawing ? [{ name, bone, looks: { rest: drawing }, rest: 'rest' }] : [];
  // The order is the drawing order, from back to front. The weapon comes before the far arm and
  // the fist after both, so the fingers close over the handle.
  return [
    ...slot('back', figure.back && scaled(backs[figure.back](dyes), size)),
    ...slot('tail', figure.tail && scaled(tails[figure.tail](hair), headSize)),
    ...slot('weapon', scaled(weapons[figure.weapon ?? 'none'].draw(trim), size)),
    ...slot('farArm', arm),
    ...slot('weapon', hands && scaled(hands.fist, limbs), 'grip'),
    ...slot('farLeg', leg),
    ...slot('nearLeg', leg),
    ...slot('trunk', onTrunk(body.skirt?.(dyes) ?? ''), 'skirt'),
    ...slot('trunk', onTrunk(body.trunk(dyes))),
    ...slot('head', scaled(face, headSize)),
    {
      name: 'eyes',
      bone: 'head',
      looks: eyeLooks(head.eyes, headSize, figure.glare),
      rest: 'open',
    },
    ...slot(
      'nearArm',
      (hands ? scaled(hands.loose, limbs) : '') +
        arm +
        scaled(shields[figure.shield ?? 'none'](main, trim), size),
    ),
  ];
}

/** Round and lively, for beasts. */
const roundEye = (x: number) =>
  `<g transform="translate(${x} 0)" stroke="none"><ellipse rx="3.5" ry="5.3" fill="${INK}"/><ellipse cx=".2" cy="2.4" rx="2.3" ry="2" fill="#8a4a3c"/><circle cx="1.2" cy="-2" r="1.6" fill="#fff"/><circle cx="-1.1" cy="2.5" r=".7" fill="#fff"/></g>`;

function eyeLooks(
  eyes: Eyes,
  size: number,
  glare?: string,
): Record<Required<Pose>['eyes'], string> {
  const { x, y, apart } = eyes;
  const scaled = (drawing: string) => `<g transform="scale(${size})">${drawing}</g>`;
  // Draws an eye at the head's eye position and another `apart` beside it. If `apart` is 0, there
  // is just one.
  const both = (eye: (x: number) => string) =>
    scaled(`<g transform="translate(${x} ${y})">${eye(0)}${apart ? eye(apart) : ''}</g>`);
  const stroke = (path: string) => `<path d="${path}" fill="none" stroke-width="2.2"/>`;
  // A glare takes precedence over the head's own eyes. Either drawing is only scaled, not moved to
  // `x` and `y`, so it has to contain its position; round eyes are the fallback.
  const open = glare ? menace(eyes, glare) : eyes.open;
  // The hurt look mirrors the second eye, so the pair reads as > <.
  return {
    open: open ? scaled(open) : both(roundEye),
    shut: both((at) => stroke(`M${at - 3.4},0 q3.4,3 6.8,0`)),
    hurt: both((at) =>
      stroke(at ? `M${at + 3},-3.4 l-5.6,3.4 l5.6,3.4` : 'M-3,-3.4 l5.6,3.4 l-5.6,3.4'),
    ),
  };
}

// ---- motions -------------------------------------------------------------------------------------

function motionOf(
  name: string,
  keys: PoseKey[],
  figure: Figure,
  size: number,
  hips: number,
): Motion {
  // The last key's time is the motion's length, so `keys` must not be empty.
  const ms = keys.at(-1)![0];
  // Every pose gives a key to every track. What a pose leaves out returns to rest at that key
  // instead of keeping its last value.
  const track = (of: string, change: Track['change'], values: (pose: Pose) => number[]): Track => ({
    of,
    change,
    keys: keys.map(([at, pose, glide]) => ({ ms: at, values: values(pose), glide })),
  });
  // Shortens the legs when the hips sink, so the feet stay on the ground: y = 9 at size 1 with
  // hips at -36 gives 0.75. Rising hips don't stretch the legs, so the figure jumps. A turned body
  // keeps its legs at full length.
  const bend = ({ y = 0, turn = 0 }: Pose) => (turn ? 1 : Math.min(1, 1 + (y * size) / hips));
  const turn = track('hips', 'turn', (pose) => [pose.turn ?? 0]);
  const trunk = track('trunk', 'turn', (pose) => [pose.trunk ?? 0]);
  const head = track('head', 'turn', (pose) => [pose.head ?? 0]);
  // Not multiplied by size, unlike the track for the hips below, so hair and capes swing by the
  // same angle on small and large figures.
  const step = track('hips', 'move', ({ x = 0, y = 0 }) => [x, y]);
  // `blade` is the weapon's angle in the figure as a whole, so the turns of all bones above it are
  // subtracted: blade 90 with arm 60 and trunk 10 leaves 20. The tail hangs on the head and
  // follows three turns, the back only two.
  const tracks = [
    track('hips', 'move', ({ x = 0, y = 0 }) => [x * size, y * size]),
    turn,
    trunk,
    track('hips', 'scale', ({ face = 1 }) => [face, 1]),
    track('trunk', 'scale', ({ stretch = 1 }) => [2 - stretch, stretch]),
    head,
    track('farArm', 'turn', (pose) => [pose.arm ?? 0]),
    track('nearArm', 'turn', (pose) => [pose.other ?? 0]),
    track('weapon', 'turn', ({ blade = 0, arm = 0, trunk = 0, turn = 0 }) => [
      blade - arm - trunk - turn,
    ]),
    track('nearLeg', 'turn', ({ legs: [near] = [0, 0] }) => [near]),
    track('farLeg', 'turn', ({ legs: [, far] = [0, 0] }) => [far]),
    track('nearLeg', 'scale', (pose) => [1, bend(pose)]),
    track('farLeg', 'scale', (pose) => [1, bend(pose)]),
    ...(figure.tail ? [swing('tail', [turn, trunk, head], step, ms)] : []),
    ...(figure.back ? [swing('back', [turn, trunk], step, ms)] : []),
  ];
  const eyes = keys.flatMap(([at, pose]) => (pose.eyes ? [{ ms: at, look: pose.eyes }] : []));
  // Ensures a look from the start, also for motions whose poses never mention the eyes.
  if (eyes[0]?.ms !== 0) eyes.unshift({ ms: 0, look: 'open' });
  // Tracks that stay at rest throughout are left out, as they would change nothing.
  return { name, ms, tracks: tracks.filter(isMoving), looks: [{ of: 'eyes', keys: eyes }] };
}
