/** Assigns a card's pieces to bones, and finds the joints. */

import type { Point } from '#art/brushes/index';
import { boxOf, covers, type Piece } from './pieces';

/**
 * Decides which bone carries each piece of a card, and where the joints and hands are. This table
 * is the tree of bones, with the hips as its root. The constructor of `Doll` does all the work in
 * a fixed order: neck and belt, then limbs, hands and joints, and finally the bones, because
 * placing an unmarked piece needs the earlier results. `side` flips left and right, so that L and
 * R depend on the way the figure faces.
 */
export const parents = {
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
export type BoneName = keyof typeof parents;
type Joints = Record<BoneName, Point>;

/** Joint positions relative to neck and belt, where no piece determines them. */
const SHOULDER = { x: 52, y: 36 };
const HIP = { x: 22, y: 24 };
const BACK = 24;
/**
 * Distance from neck to belt, used if no trunk piece has a second point.
 */
const BELT = 86;

const distance = ([ax, ay]: Point, [bx, by]: Point) => Math.hypot(ax - bx, ay - by);

/** The piece whose end is closest to a point. */
function nearest(ends: readonly Piece[], point: Point): Piece | undefined {
  // Sorts a copy, as the list is readonly. Pieces need a second point, their end; an empty list
  // gives undefined.
  return [...ends].sort((a, b) => distance(a.at[1]!, point) - distance(b.at[1]!, point))[0];
}

/** A card's pieces with their bones, and the joints between these. */
export class Doll {
  readonly joints: Joints;
  /**
   * In the order of the pieces, which is also their drawing order.
   */
  readonly parts: { bone: BoneName; drawing: string }[];
  /** Positions of the hands, by arm. */
  readonly hands: { armL: Point; armR: Point };
  private readonly neck: Point;
  private readonly belt: Point;
  private readonly arms: readonly Piece[];
  private readonly legs: readonly Piece[];
  /**
   * Unmarked pieces before this index go to the back. It is -1 if there is no such piece, and then
   * none do.
   */
  private readonly firstCloth: number;

  constructor(
    pieces: readonly Piece[],
    head: string,
    private readonly side: 1 | -1,
  ) {
    const ofKind = (kind: string) => pieces.filter((piece) => piece.kind === kind);
    // The head must contain a translation with a space between its numbers: "translate(4 -150)"
    // puts the neck at 4, -150.
    const [, x, y] = /translate\((\S+) (\S+)\)/.exec(head)!;
    this.neck = [Number(x), Number(y)];
    this.belt = ofKind('trunk').find(({ at }) => at.length > 1)?.at[1] ?? [0, this.neck[1] + BELT];
    this.arms = ofKind('arm');
    this.legs = ofKind('leg');
    this.firstCloth = pieces.findIndex(({ kind }) =>
      ['trunk', 'skirt', 'leg', 'arm'].includes(kind),
    );
    const hands = ofKind('hand');
    // Prefers a drawn hand whose closest arm is this one, then the arm's end. Without either, the
    // hand is at belt height, 1.6 times as far out as the shoulder: 52 becomes 83.2.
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

  /** The weapon is held by the arm closer to the enemy. */
  private armBone({ at }: Piece): 'armL' | 'armR' {
    // With side 1, an arm starting at x = -40 is `armL`; with side -1 it is `armR`. An arm at 0 is
    // always `armR`.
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

  /** The piece's bone; undefined for pieces that are left out in fights. */
  private boneOf(piece: Piece, order: number): BoneName | undefined {
    const { kind, at: joints } = piece;
    if (kind === 'away') return undefined;
    if (kind === 'arm') return this.armBone(piece);
    if (kind === 'leg') return this.legBone(piece);
    if (kind === 'weapon' || kind === 'held') return kind;
    // Hands and cuffs must follow the arm they end, or they would come off when it swings.
    if (kind === 'hand' || kind === 'cuff') {
      const arm = nearest(this.arms, joints[0]!);
      return arm ? this.armBone(arm) : 'trunk';
    }
    if (kind === 'boot') {
      const leg = nearest(this.legs, joints[0]!);
      return leg ? this.legBone(leg) : 'skirt';
    }
    // Kinds not handled above must have the name of a bone, since the cast doesn't check it.
    return kind === 'thing' ? this.byPlace(piece, order) : (kind as BoneName);
  }

  /** Determines the bone of an unmarked piece by its position. */
  private byPlace({ drawing }: Piece, order: number): BoneName {
    // The order of these tests matters: things in a hand are recognised before height is
    // considered, or a raised weapon could count as part of the head.
    if (covers(drawing, this.hands.armR)) return 'weapon';
    if (covers(drawing, this.hands.armL)) return 'held';
    const [left, top, right, bottom] = boxOf(drawing);
    if (order < this.firstCloth) return 'back';
    if (bottom < this.neck[1]) return 'head';
    // y grows downwards. With the belt at -64, pieces that begin above -84 belong to the trunk.
    if (top < this.belt[1] - 20) return 'trunk';
    const leg = nearest(this.legs, [(left + right) / 2, bottom]);
    // Only pieces that begin below -70 move with a leg; longer ones hang from the skirt.
    return leg && top > -70 ? this.legBone(leg) : 'skirt';
  }
}
