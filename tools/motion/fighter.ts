/**
 * Cuts a fighter out of a hero's card: every piece hangs on the bone to which it belongs, in the card's order. So who
 * fights looks like his portrait, and is drawn once.
 */

import { inPieces, LINE, type Lids, type Point } from '#art/brushes/index';
import type { Hero } from '#art/heroes/index';
import { motionsOf, type Pose, type Key as PoseKey } from '../../assets/avatars/motions';
import type { Attack } from '../../assets/avatars/weapons';
import { boxOf, covers, labelOf, type Piece, piecesOf, tiltOf } from './pieces';
import type { Bone, Motion, Skeleton, Slot, Track } from './skeleton';
import { isMoving, swing } from './swing';

export interface Fighting {
  attack: Attack;
  /** Degrees by which his weapon leans forward when he has drawn it. */
  lean: number;
  /** 1 for a grown person. */
  size?: number;
  /** How much larger his head is than on the card, so that he can be told from others. */
  head?: number;
  /** On the card he holds his weapon at the left: he is turned round. */
  isTurned?: boolean;
}

/** Of the card's size. */
const SMALL = 0.3;
const HEAD = 1.25;
/** Thin lines would be lost. */
const INK = { times: 1.9, thick: 4.5, more: 2 };

// ---- bones -------------------------------------------------------------------------------------------

const parents = {
  hips: undefined,
  trunk: 'hips',
  head: 'trunk',
  back: 'trunk',
  armL: 'trunk',
  held: 'armL',
  armR: 'trunk',
  weapon: 'armR',
  skirt: 'hips',
  legL: 'hips',
  legR: 'hips',
} as const;
type BoneName = keyof typeof parents;
type Joints = Record<BoneName, Point>;

/** Where joints are that no piece tells, from neck and belt. */
const SHOULDER = { x: 52, y: 36 };
const HIP = { x: 22, y: 24 };
const BACK = 24;
const BELT = 86;

const distance = ([ax, ay]: Point, [bx, by]: Point) => Math.hypot(ax - bx, ay - by);

/** The one of several that ends nearest to a point. */
function nearest(ends: readonly Piece[], point: Point): Piece | undefined {
  return [...ends].sort((a, b) => distance(a.at[1]!, point) - distance(b.at[1]!, point))[0];
}

/** A card's pieces, each with its bone, and where the bones meet. */
class Doll {
  readonly joints: Joints;
  readonly parts: { bone: BoneName; drawing: string }[];
  /** Where hands are, by their arms. */
  readonly hands: { armL: Point; armR: Point };
  private readonly neck: Point;
  private readonly belt: Point;
  private readonly arms: readonly Piece[];
  private readonly legs: readonly Piece[];
  private readonly firstCloth: number;

  constructor(
    pieces: readonly Piece[],
    head: string,
    private readonly side: 1 | -1,
  ) {
    const ofKind = (kind: string) => pieces.filter((piece) => piece.kind === kind);
    const [, x, y] = /translate\((\S+) (\S+)\)/.exec(head)!;
    this.neck = [Number(x), Number(y)];
    this.belt = ofKind('trunk').find(({ at }) => at.length > 1)?.at[1] ?? [0, this.neck[1] + BELT];
    this.arms = ofKind('arm');
    this.legs = ofKind('leg');
    this.firstCloth = pieces.findIndex(({ kind }) =>
      ['trunk', 'skirt', 'leg', 'arm'].includes(kind),
    );
    const hands = ofKind('hand');
    const handOf = (bone: BoneName): Point => {
      const arm = this.arms.find((one) => this.armBone(one) === bone);
      const own = hands.find(({ at }) => nearest(this.arms, at[0]!) === arm);
      return own?.at[0] ?? arm?.at[1] ?? [this.shoulder(bone)[0] * 1.6, this.belt[1]];
    };
    this.hands = { armL: handOf('armL'), armR: handOf('armR') };
    this.joints = {
      hips: this.belt,
      trunk: this.belt,
      skirt: this.belt,
      head: this.neck,
      back: [this.neck[0], this.neck[1] + BACK],
      armL: this.shoulder('armL'),
      armR: this.shoulder('armR'),
      held: this.hands.armL,
      weapon: this.hands.armR,
      legL: [-HIP.x * side, this.belt[1] + HIP.y],
      legR: [HIP.x * side, this.belt[1] + HIP.y],
    };
    this.parts = pieces.flatMap((piece, at) => {
      const bone = this.boneOf(piece, at);
      return bone ? [{ bone, drawing: piece.drawing }] : [];
    });
  }

  /** The weapon's arm is the one towards the foe. */
  private armBone({ at }: Piece): 'armL' | 'armR' {
    return at[0]![0] * this.side < 0 ? 'armL' : 'armR';
  }
  private legBone({ at }: Piece): 'legL' | 'legR' {
    return at[0]![0] * this.side < 0 ? 'legL' : 'legR';
  }
  private shoulder(bone: BoneName): Point {
    const arm = this.arms.find((one) => this.armBone(one) === bone);
    const way = (bone === 'armL' ? -1 : 1) * this.side;
    return arm?.at[0] ?? [way * SHOULDER.x, this.neck[1] + SHOULDER.y];
  }

  /** Nothing for what stays at home. */
  private boneOf(piece: Piece, order: number): BoneName | undefined {
    const { kind, at } = piece;
    if (kind === 'away') return undefined;
    if (kind === 'arm') return this.armBone(piece);
    if (kind === 'leg') return this.legBone(piece);
    if (kind === 'weapon' || kind === 'held') return kind;
    if (kind === 'hand' || kind === 'cuff') {
      const arm = nearest(this.arms, at[0]!);
      return arm ? this.armBone(arm) : 'trunk';
    }
    if (kind === 'boot') {
      const leg = nearest(this.legs, at[0]!);
      return leg ? this.legBone(leg) : 'skirt';
    }
    return kind === 'thing' ? this.byPlace(piece, order) : (kind as BoneName);
  }

  /** What says nothing of itself hangs where it lies. */
  private byPlace({ drawing }: Piece, order: number): BoneName {
    if (covers(drawing, this.hands.armR)) return 'weapon';
    if (covers(drawing, this.hands.armL)) return 'held';
    const [left, top, right, bottom] = boxOf(drawing);
    if (order < this.firstCloth) return 'back';
    if (bottom < this.neck[1]) return 'head';
    if (top < this.belt[1] - 20) return 'trunk';
    const leg = nearest(this.legs, [(left + right) / 2, bottom]);
    return leg && top > -70 ? this.legBone(leg) : 'skirt';
  }
}

// ---- pictures ----------------------------------------------------------------------------------------

/** Ink as thick as small figures need it. */
function inked(drawing: string): string {
  const ink = new RegExp(`stroke="${LINE}" stroke-width="([\\d.]+)"`, 'g');
  return drawing.replace(ink, (_, text: string) => {
    const width = Number(text);
    const wider = width > INK.thick ? width + INK.more : width * INK.times;
    return `stroke="${LINE}" stroke-width="${wider.toFixed(1)}"`;
  });
}

type Box = readonly [left: number, top: number, right: number, bottom: number];

/** Cuts the eyes out of a head that was drawn with other lids, with the box on the card in which they lie. */
function lidsOf(head: string): { drawing: string; box: Box } | undefined {
  const { kind, at, matrix } = labelOf(head, 'eyes');
  if (kind !== 'eyes') return undefined;
  const back = matrix.inverse();
  const [from, to] = at.map(([x, y]) => back.transformPoint({ x, y })) as [DOMPoint, DOMPoint];
  const corners = [from.x, to.x].flatMap((x) =>
    [from.y, to.y].map((y) => matrix.transformPoint({ x, y })),
  );
  const [xs, ys] = [corners.map(({ x }) => x), corners.map(({ y }) => y)];
  const { a, b, c, d, e, f } = matrix;
  const name = `lids${xs.concat(ys).map(Math.round).join('_')}`;
  const cut = `<rect x="${from.x}" y="${from.y}" width="${to.x - from.x}" height="${to.y - from.y}" rx="14" transform="matrix(${[a, b, c, d, e, f].join(' ')})"/>`;
  return {
    drawing: `<clipPath id="${name}">${cut}</clipPath><g clip-path="url(#${name})">${head}</g>`,
    box: [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)],
  };
}

const lengthOf = (drawing: string) => {
  const [left, top, right, bottom] = boxOf(drawing);
  return Math.hypot(right - left, bottom - top);
};

export function fighter(
  card: () => Hero,
  { attack, lean, size = 1, head: headSize = HEAD, isTurned }: Fighting,
): Skeleton {
  const side = isTurned ? -1 : 1;
  const scale = SMALL * size;
  const drawn = (lids: Lids) => inPieces({ lids, side }, card);
  const { behind = '', layers, front = '', float = '' } = drawn('open');
  const head = layers.at(-1)!;
  // Of what floats around him he takes only what he holds.
  const carried = (around: string) =>
    piecesOf(around).filter(({ kind }) => ['weapon', 'held'].includes(kind));
  const pieces = [
    ...carried(behind),
    ...piecesOf(layers.slice(0, -1).join('')),
    { kind: 'head', drawing: head, at: [] },
    ...piecesOf(front),
    ...carried(float),
  ];
  const doll = new Doll(pieces, head, side);
  const { joints, parts } = doll;

  const bones = Object.entries(parents).map(([name, parent]): Bone => {
    const [x, y] = joints[name as BoneName];
    const [fromX, fromY] = parent ? joints[parent] : [0, 0];
    return { name, parent, x: (x - fromX) * scale * side, y: (y - fromY) * scale };
  });

  const onBone = (bone: BoneName, drawing: string, box?: Box): string => {
    const [x, y] = joints[bone];
    const down = scale * (bone === 'head' ? headSize : 1);
    const across = down * side;
    const ends =
      box && [(box[0] - x) * across, (box[2] - x) * across].sort((one, two) => one - two);
    const bounds = box && [ends![0], (box[1] - y) * down, ends![1], (box[3] - y) * down];
    const known = bounds ? `data-box="${bounds.map((end) => Math.round(end!)).join(' ')}" ` : '';
    return `<g ${known}stroke="none" transform="scale(${across} ${down}) translate(${-x} ${-y})">${inked(drawing)}</g>`;
  };
  const slots: (Slot & { bone: BoneName })[] = [];
  for (const { bone, drawing } of parts) {
    const last = slots.at(-1);
    const look = onBone(bone, drawing);
    // Neighbours on one bone are one picture; the lids have to lie right on the head.
    if (last?.bone === bone && last.name !== 'lids') last.looks.rest += look;
    else slots.push({ name: `${bone}${slots.length}`, bone, looks: { rest: look }, rest: 'rest' });
    if (drawing !== head) continue;
    const looks = (['shut', 'hurt'] as const).flatMap((lids) => {
      const eyes = lidsOf(drawn(lids).layers.at(-1)!);
      return eyes ? [[lids, onBone('head', eyes.drawing, eyes.box)] as const] : [];
    });
    if (looks.length) slots.push({ name: 'lids', bone: 'head', looks: Object.fromEntries(looks) });
  }

  const [weapon] = parts
    .flatMap(({ bone, drawing }) => (bone === 'weapon' ? [drawing] : []))
    .sort((one, two) => lengthOf(two) - lengthOf(one));
  const tilt = weapon ? tiltOf(weapon, doll.hands.armR) * side : lean;
  const mover = new Mover(doll, scale, side, lean, tilt, slots);
  const motions = Object.entries(motionsOf(attack)).map(([name, keys]) => mover.motion(name, keys));
  return { bones, slots, motions };
}

// ---- motions -----------------------------------------------------------------------------------------

/** Poses were made for a figure with hanging arms, whose hips are so high. */
const HANGING = { armR: -38, armL: -10 };
const HIPS = 36;
/** From this angle on a pose counts as it is, and less and less from how the card has him. */
const FAR = 60;
/** One whose hips are lower sits on the ground; his weapon lies beside him. */
const SEAT = { y: 15, legs: 68, weapon: 94 };
/** Seen from the front, legs swing more to their own side. */
const LEGS = { out: 0.8, across: 0.4 };

/** Between half a turn back and half a turn forward. */
const short = (angle: number) => ((((angle + 180) % 360) + 360) % 360) - 180;

/** Moves from how he stands on his card to an angle that a pose asks for. */
function turned(by: number, rest: number, onCard: number): number {
  return by + Math.min(1, Math.abs(by) / FAR) * short(rest - onCard);
}

class Mover {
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

  /** How an arm hangs on the card: 0 downwards, less than that towards the foe. */
  private angleOf(arm: 'armL' | 'armR'): number {
    const [x, y] = this.doll.joints[arm];
    const [toX, toY] = this.doll.hands[arm];
    return (Math.atan2(-(toX - x) * this.side, toY - y) * 180) / Math.PI;
  }

  motion(name: string, keys: readonly PoseKey[]): Motion {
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
    const sits = ({ y = 0, turn = 0 }: Pose) => !turn && y > SEAT.y;
    const sunk = ({ y = 0, turn = 0 }: Pose) => (turn ? 1 : Math.min(1, 1 - (y * size) / height));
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
      track('hips', 'scale', ({ face = 1 }) => [face, 1]),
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
