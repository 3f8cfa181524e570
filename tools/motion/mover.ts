/** Animates a fighter with the poses that all share, starting from the posture on the card. */

import { type Cast, motionsOf, type Pose, type Key as PoseKey } from '../../assets/avatars/motions';
import type { Attack } from '../../assets/avatars/weapons';
import type { BoneName, Doll } from './doll';
import type { Motion, Slot, Track } from './skeleton';
import { isMoving, swing } from './swing';

/** The poses were designed for a figure with hanging arms and hips at this height. */
const HANGING = { armR: -38, armL: -10 };
const HIPS = 36;
/**
 * Up to this angle, a pose is blended with the posture on the card. Beyond it, the pose is used
 * unchanged.
 */
const FAR = 60;
/**
 * Poses that lower the hips by more than `y` pixels: the figure sits on the ground, with the weapon
 * beside it.
 */
const SEAT = { y: 15, legs: 68, weapon: 94 };
/** Seen from the front, legs swing more outwards than across. */
const LEGS = { out: 0.8, across: 0.4 };

/** Normalizes an angle to between -180 and 180 degrees. */
const short = (angle: number) => ((((angle + 180) % 360) + 360) % 360) - 180;

/** Rotates from the posture on the card to a pose's angle. */
function turned(by: number, rest: number, onCard: number): number {
  return by + Math.min(1, Math.abs(by) / FAR) * short(rest - onCard);
}

export class Mover {
  private readonly height: number;
  private readonly size: number;

  constructor(
    private readonly doll: Doll,
    scale: number,
    private readonly side: 1 | -1,
    private readonly lean: number,
    private readonly tilt: number,
    private readonly slots: readonly Slot[],
  ) {
    this.height = -doll.joints.hips[1] * scale;
    this.size = this.height / HIPS;
  }

  /** Angle of an arm on the card: 0 is downwards, negative values point towards the enemy. */
  private angleOf(arm: 'armL' | 'armR'): number {
    const [x, y] = this.doll.joints[arm];
    const [toX, toY] = this.doll.hands[arm];
    return (Math.atan2(-(toX - x) * this.side, toY - y) * 180) / Math.PI;
  }

  motions(attack: Attack, cast?: Cast): Motion[] {
    return Object.entries(motionsOf(attack, cast)).map(([name, keys]) => this.motion(name, keys));
  }

  private motion(name: string, keys: readonly PoseKey[]): Motion {
    const ms = keys.at(-1)![0];
    const track = (
      of: BoneName,
      change: Track['change'],
      values: (pose: Pose) => number[],
    ): Track => ({
      of,
      change,
      keys: keys.map(([at, pose, glide]) => ({ ms: at, values: values(pose), glide })),
    });
    const { size, height, lean, tilt } = this;
    const [left, right] = [this.angleOf('armL'), this.angleOf('armR')];
    const armL = ({ other = 0 }: Pose) => turned(other, HANGING.armL, left);
    const armR = ({ arm = 0 }: Pose) => turned(arm, HANGING.armR, right);
    // After a full turn the figure stands again.
    const isTurned = ({ turn = 0 }: Pose) => turn % 360 !== 0;
    const sits = (pose: Pose) => !isTurned(pose) && (pose.y ?? 0) > SEAT.y;
    const sunk = (pose: Pose) =>
      isTurned(pose) ? 1 : Math.min(1, 1 - ((pose.y ?? 0) * size) / height);
    const leg = (way: 1 | -1) => (pose: Pose) => {
      if (sits(pose)) return [SEAT.legs * way];
      const by = pose.legs?.[way > 0 ? 0 : 1] ?? 0;
      return [by * (by * way > 0 ? LEGS.out : LEGS.across)];
    };
    const bent = (pose: Pose) => [1, sits(pose) ? 1 : sunk(pose)];
    const blade = (pose: Pose) => {
      const { trunk = 0, turn = 0 } = pose;
      const by = sits(pose) ? short(SEAT.weapon - tilt) : turned(pose.blade ?? 0, lean, tilt);
      return [by - armR(pose) - trunk - turn];
    };
    const turn = track('hips', 'turn', (pose) => [pose.turn ?? 0]);
    const trunk = track('trunk', 'turn', (pose) => [pose.trunk ?? 0]);
    const step = track('hips', 'move', ({ x = 0, y = 0 }) => [x, y]);
    const tracks = [
      track('hips', 'move', ({ x = 0, y = 0 }) => [x * size, y * size]),
      turn,
      trunk,
      track('trunk', 'scale', ({ stretch = 1 }) => [2 - stretch, stretch]),
      track('head', 'turn', (pose) => [pose.head ?? 0]),
      track('armR', 'turn', (pose) => [armR(pose)]),
      track('armL', 'turn', (pose) => [armL(pose)]),
      track('weapon', 'turn', blade),
      track('legL', 'turn', leg(1)),
      track('legR', 'turn', leg(-1)),
      track('legL', 'scale', bent),
      track('legR', 'scale', bent),
      track('skirt', 'scale', (pose) => [1, sunk(pose)]),
      track('back', 'scale', (pose) => [1, sunk(pose)]),
      swing('back', [turn, trunk], step, ms),
    ];
    const used = new Set(this.slots.map(({ bone }) => bone));
    const isSeen = ({ of }: Track) =>
      used.has(of) || ['hips', 'trunk', 'armL', 'armR'].includes(of);
    const eyes = keys.flatMap(([at, pose]) => (pose.eyes ? [{ ms: at, look: pose.eyes }] : []));
    if (eyes[0]?.ms !== 0) eyes.unshift({ ms: 0, look: 'open' });
    const hasLids = this.slots.some((slot) => slot.name === 'lids');
    return {
      name,
      ms,
      tracks: tracks.filter((one) => isSeen(one) && isMoving(one)),
      looks: hasLids ? [{ of: 'lids', keys: eyes }] : [],
    };
  }
}
