/** Builds a figure's skeleton from its parts: a paper doll whose hair, cape and tail swing after the body. */

import { backs, bodies, type Dyes } from '../../assets/avatars/bodies';
import { beards, type Eyes, hairs, hats, heads, tails } from '../../assets/avatars/heads';
import { gentle, motionsOf, type Pose, type Key as PoseKey } from '../../assets/avatars/motions';
import { shields, weapons } from '../../assets/avatars/weapons';
import { type Color, INK } from './palette';
import { type Key, type Motion, type Skeleton, type Slot, type Track, valuesAt } from './skeleton';

/** What a figure is; everything left out is plain. */
export interface Figure {
  name: string;
  head?: keyof typeof heads;
  skin?: Color;
  hair?: Color;
  cut?: keyof typeof hairs;
  tail?: keyof typeof tails;
  beard?: keyof typeof beards;
  hat?: keyof typeof hats;
  body?: keyof typeof bodies;
  /** Colour of the clothes, and of belt, seams and metal. */
  main?: Color;
  trim?: Color;
  weapon?: keyof typeof weapons;
  shield?: keyof typeof shields;
  back?: keyof typeof backs;
  build?: keyof typeof builds;
  /** 1 for a grown person. */
  size?: number;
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

const LEG = 36;

export function puppet(figure: Figure, scale: number): Skeleton {
  const build = builds[figure.build ?? 'normal'];
  const weapon = weapons[figure.weapon ?? 'none'];
  const size = scale * (figure.size ?? 1);
  const hips = -LEG * build.legs * size;
  const across = size * build.wide;
  const up = size * build.tall;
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

const scaled = (drawing: string, x: number, y = x) =>
  drawing && `<g transform="scale(${x} ${y})">${drawing}</g>`;

function slotsOf(figure: Figure, build: (typeof builds)['normal'], size: number): Slot[] {
  const { main = 'blue', trim = 'gold', skin = 'skin', hair = 'black' } = figure;
  const dyes: Dyes = { main, trim, skin };
  const body = bodies[figure.body ?? 'tunic'];
  const head = heads[figure.head ?? 'human'];
  const cut = figure.cut ?? (/human|stern/.test(figure.head ?? 'human') ? 'short' : 'bald');
  const face =
    head.draw(skin, hair) +
    beards[figure.beard ?? 'none'](hair) +
    hairs[cut](hair) +
    hats[figure.hat ?? 'none'](main, trim);
  const limbs = size * build.limbs;
  const leg = scaled(body.leg(dyes), limbs, size * build.legs);
  const arm = scaled(body.arm(dyes), limbs);
  const headSize = size * build.head;
  const slot = (bone: string, drawing: string | undefined): Slot[] =>
    drawing ? [{ name: bone, bone, looks: { rest: drawing }, rest: 'rest' }] : [];
  return [
    ...slot('back', figure.back && scaled(backs[figure.back](dyes), size)),
    ...slot('tail', figure.tail && scaled(tails[figure.tail](hair), headSize)),
    ...slot('weapon', scaled(weapons[figure.weapon ?? 'none'].draw(trim), size)),
    ...slot('farArm', arm),
    ...slot('farLeg', leg),
    ...slot('nearLeg', leg),
    ...slot('trunk', scaled(body.trunk(dyes), size * build.wide, size * build.tall)),
    ...slot('head', scaled(face, headSize)),
    { name: 'eyes', bone: 'head', looks: eyeLooks(head.eyes, headSize), rest: 'open' },
    ...slot('nearArm', arm + scaled(shields[figure.shield ?? 'none'](main, trim), size)),
  ];
}

function eyeLooks({ x, y, apart }: Eyes, size: number): Record<Required<Pose>['eyes'], string> {
  const both = (eye: (x: number) => string) =>
    `<g transform="scale(${size}) translate(${x} ${y})">${eye(0)}${apart ? eye(apart) : ''}</g>`;
  const stroke = (path: string) => `<path d="${path}" fill="none" stroke-width="2.4"/>`;
  return {
    open: both(
      (at) =>
        `<g stroke="none"><ellipse cx="${at}" cy="0" rx="2.9" ry="4.6" fill="${INK}"/><circle cx="${at + 1}" cy="-2" r="1.2" fill="#fff"/></g>`,
    ),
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
  const ms = keys.at(-1)![0];
  const track = (of: string, change: Track['change'], values: (pose: Pose) => number[]): Track => ({
    of,
    change,
    keys: keys.map(([at, pose, glide]) => ({ ms: at, values: values(pose), glide })),
  });
  const bend = ({ y = 0, turn = 0 }: Pose) => (turn ? 1 : Math.min(1, 1 + (y * size) / hips));
  const turn = track('hips', 'turn', (pose) => [pose.turn ?? 0]);
  const trunk = track('trunk', 'turn', (pose) => [pose.trunk ?? 0]);
  const head = track('head', 'turn', (pose) => [pose.head ?? 0]);
  const step = track('hips', 'move', ({ x = 0, y = 0 }) => [x, y]);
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
  if (eyes[0]?.ms !== 0) eyes.unshift({ ms: 0, look: 'open' });
  return { name, ms, tracks: tracks.filter(isMoving), looks: [{ of: 'eyes', keys: eyes }] };
}

const isMoving = ({ change, keys }: Track) => {
  const rest = change === 'scale' ? 1 : 0;
  return keys.some(({ values }) => values.some((value) => value !== rest));
};

/** Time between two keys of what swings, in ms; as many steps are computed in between as make it smooth. */
const STEP = 1000 / 15;
const STEPS = 4;

/** Lets a loose part follow the turning and pushing of what it hangs on, late and a little too far. */
function swing(of: string, turns: Track[], move: Track, ms: number): Track {
  const dt = STEP / STEPS;
  const path = Array.from({ length: Math.ceil(ms / dt) + 1 }, (_, step) => {
    const [x, y] = valuesAt(move.keys, step * dt) as [number, number];
    return { x, y, angle: turns.reduce((sum, { keys }) => sum + valuesAt(keys, step * dt)[0]!, 0) };
  });
  let angle = 0;
  let speed = 0;
  let keys: Key[] = [];
  // Where a motion begins as it ends, it may go round: then it is entered swinging, as its round before leaves it.
  for (let round = isRound(move) ? 0 : 1; round < 2; round++) {
    keys = [];
    for (const [step, at] of path.entries()) {
      if (step % STEPS === 0) keys.push({ ms: step * dt, values: [angle], glide: 'even' });
      const next = path[step + 1] ?? at;
      angle += (at.angle - next.angle) * 0.6 + (next.x - at.x) * 1.2 + (next.y - at.y) * 0.8;
      speed += ((-angle * SPRING - speed * DAMPING) * dt) / 1000;
      angle += (speed * dt) / 1000;
    }
  }
  return { of, change: 'turn', keys };
}

/** A loose part swings about one and a half times a second and comes to rest after two or three swings. */
const SPRING = 100;
const DAMPING = 5;

const isRound = ({ keys }: Track) => keys[0]!.values.join() === keys.at(-1)!.values.join();
