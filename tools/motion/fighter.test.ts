/*
 * Builds skeletons by hero id through `skeletonOf` and checks what drawing and posing must
 * preserve: held things, facing, clip references, eyelids and the joins between motions.
 * Assertions read bones, slots and tracks directly, without rendering a picture. The bending test
 * stands apart and feeds small SVG strings to `warper`. In loops over many figures, the id is
 * passed to `expect` as its message, to tell which one failed.
 */
import { expect, test } from 'vitest';
import { figures } from '../../assets/avatars/figures';
import { heroes } from '../../assets/avatars/heroes/index';
import { model } from './cast';
import { boxOf } from './pieces';
import { type Motion, valuesAt } from './skeleton';
import { warper } from './warp';

const skeletonOf = (id: number) => model(`${id}`).skeleton();
/** Position of a bone at rest. */
function placeOf(id: number, bone: string) {
  const byName = new Map(skeletonOf(id).bones.map((one) => [one.name, one]));
  let [x, y] = [0, 0];
  // Offsets are relative to the parent, so they are summed up to the root, which has no parent and
  // ends the loop. Turns of bones are ignored.
  for (let at = byName.get(bone); at; at = byName.get(at.parent ?? '')) {
    x += at.x;
    y += at.y;
  }
  return { x, y };
}
const partsOf = (id: number) => skeletonOf(id).slots.map(({ bone }) => bone);

test('a fighter holds the same things as on the card, but leaves the horse at home', () => {
  const [GUARD, RIDER, CHAMPION] = [1003, 1025, 1071];
  expect(partsOf(GUARD)).toEqual(
    expect.arrayContaining(['weapon', 'held', 'legL', 'legR', 'head']),
  );
  const HORSE = '6c4c48';
  const drawings = skeletonOf(RIDER).slots.flatMap(({ looks }) => Object.values(looks));
  // Proves that the card still contains this marker; otherwise its absence from the fighter,
  // checked next, would mean nothing.
  expect(JSON.stringify(heroes[RIDER]!())).toContain(HORSE);
  expect(drawings.join('')).not.toContain(HORSE);
  // Text on a card must not be mirrored.
  expect(skeletonOf(CHAMPION).slots[0]!.looks.rest).not.toContain('scale(-');
});

test('figures with the weapon at the left of their card are turned to face the enemy', () => {
  const [SPEARMAN, COOK] = [1003, 1035];
  for (const id of [SPEARMAN, COOK]) expect(placeOf(id, 'weapon').x).toBeGreaterThan(20);
});

test('turning towards the enemy keeps all clipped parts of the card', () => {
  const [KING, WOLF] = [1006, 1007];
  for (const id of [KING, WOLF]) {
    const drawing = JSON.stringify(skeletonOf(id).slots);
    // `JSON.stringify` escapes the quotes inside drawings, hence the backslashes in both patterns.
    const cuts = new Set(
      [...drawing.matchAll(/<clipPath id=\\"([^"\\]*)/g)].map(([, name]) => name),
    );
    for (const [, name] of drawing.matchAll(/clip-path=\\"url\(#([^)]*)/g))
      expect(cuts, `${id}`).toContain(name);
    // A numeric NaN would be serialized as null, so this finds those written into SVG text.
    expect(drawing).not.toContain('NaN');
  }
});

test("bending keeps a drawing's shape if nothing moves, and otherwise follows the rule", () => {
  const places = (drawing: string) => boxOf(drawing).map(Math.round);
  const turnedLeaf =
    '<g transform="translate(50 20) rotate(90)"><ellipse cx="10" cy="0" rx="10" ry="4"/></g>';
  // The ellipse spans 0 to 20 by -4 to 4. Rotated by 90 degrees and moved by 50, 20, it spans 46
  // to 54 by 20 to 40.
  expect(places(warper((point) => point)(turnedLeaf))).toEqual([46, 20, 54, 40]);
  // The rule applies after the group's transform. Around the centre 50, 30, x + y is 80 ± √(4² +
  // 10²), so 69 to 91; bending just the corners of the box would give 66 to 94.
  expect(places(warper(([x, y]) => [x + y, y])(turnedLeaf))).toEqual([69, 20, 91, 40]);
  const bow = '<path d="M0,0 a10,10 0 0 1 20,0 h5 V5 L0,5Z"/>';
  expect(places(warper(([x, y]) => [x * 2, y])(bow))).toEqual([0, -10, 50, 5]);
});

test('all figures attack forwards, blink, and close their eyes when they fall', () => {
  for (const id of Object.keys(heroes)
    .map(Number)
    .filter((one) => one < 10_000)) {
    const { motions, slots } = skeletonOf(id);
    const attack = motions.find(({ name }) => name === 'attack')!;
    const step = attack.tracks.find(({ of, change }) => of === 'hips' && change === 'move')!;
    // Positive x is forwards, measured at the end of the attack.
    expect(valuesAt(step.keys, attack.ms)[0], `${id}`).toBeGreaterThan(0);
    const lids = slots.find(({ name }) => name === 'lids');
    if (!lids) continue;
    const looks = motions.find(({ name }) => name === 'die')!.looks[0]!.keys;
    // `fighter` draws lids for `shut` and `hurt` but not for `open`, so dying with open eyes fails
    // here.
    expect(lids.looks, `${id}`).toHaveProperty(looks.at(-1)!.look);
  }
});

test('special casts hit at the usual time, and lead to the pose in which the next motion starts', () => {
  const USUAL = 1003;
  const motionOf = (id: number, name: string) =>
    skeletonOf(id).motions.find((motion) => motion.name === name)!;
  /** Excludes loose parts, which keep swinging. */
  const poseAt = ({ tracks }: Motion, ms: number) =>
    new Map(
      tracks
        .filter(({ of }) => of !== 'back')
        .map(({ of, change, keys }) => {
          // A full spin ends at 360 degrees, which must equal the 0 at which the next motion
          // starts.
          const values = valuesAt(keys, ms);
          return [`${of} ${change}`, change === 'turn' ? values.map((one) => one % 360) : values];
        }),
    );
  const casters = Object.keys(figures)
    .map(Number)
    .filter((id) => figures[id]!.cast);
  for (const id of casters) {
    for (const name of ['skill', 'cast1']) {
      const cast = motionOf(id, name);
      expect(cast.ms, `${id} ${name}`).toBe(motionOf(USUAL, name).ms);
      const contact = poseAt(cast, cast.ms);
      for (const [part, values] of poseAt(motionOf(id, `${name}over`), 0)) {
        // `Mover` drops tracks that don't move, so a missing one stands for the rest value: 1 for
        // scales, otherwise 0.
        const before = contact.get(part) ?? values.map(() => (part.endsWith('scale') ? 1 : 0));
        for (const [at, value] of values.entries())
          expect(value, `${id} ${name}: ${part}`).toBeCloseTo(before[at]!, 3);
      }
    }
  }
});
