/**
 * Numbers and words that float above fighters. They use real time, so that they can be read at any
 * speed.
 */

import { BmpFontLabel, Ease, handler, Label, Node, type Point, Pool, stage, Tween } from '#engine';
import { BattleDmgDefine as Dmg } from '#enmu/battle';
import type { Row } from '#logic/tables/CmnTable';
import type { FProcMgr } from '../FProcMgr';
import type { RTFightStage } from '../runtime/RTFightStage';

interface Room {
  /** Centre. */
  x: number;
  /** Bottom edge. */
  y: number;
  width: number;
  height: number;
}

/** A floating number, word, or both. */
class Floating extends Node {
  readonly number = this.addChild(new BmpFontLabel());
  readonly word = this.addChild(new Label());
  /** Where it comes to rest. */
  room: Room = { x: 0, y: 0, width: 0, height: 0 };

  constructor() {
    super();
    this.number.anchorX = this.word.anchorX = 0.5;
    this.number.anchorY = this.word.anchorY = 0.5;
    Object.assign(this.word, { fontSize: 28, bold: true, stroke: 5, strokeColor: '#1d1921' });
  }
}

/** Resting height, from the feet: just above most heads, and below the plates of the next lane. */
const REST = -188;

const SIZES = {
  light: { font: 38, from: 1.35 },
  /** For great skills with many targets, where larger numbers would hide each other. */
  wide: { font: 46, from: 1.5 },
  heavy: { font: 64, from: 1.6 },
};
/** Weight of a blow, which determines the size of its number. */
export type Weight = keyof typeof SIZES;
const WORD_HEIGHT = 32;
/** Height of both sides' names and heads at the top of the screen. */
const HEADS = 200;
/** Height of the skill's total damage, which is shown below them. */
const SUM = 36;
/** Gap between neighbouring numbers. */
const GAP = 12;
const GROW_MS = 120;
const RISE = { way: 60, ms: 800 };
/**
 * Distance for numbers that stack above others: starting lower, they would overlap them on the way.
 */
const SHORT_WAY = 12;
const FADE_MS = 180;
/** Fonts of the numbers. */
export const FONTS = ['damage', 'critical', 'heal'];

const colors = { good: '#9ff0a8', bad: '#ffb0a0', plain: '#fff5e3', shield: '#a9dcff' };

/** Words for blows with reduced or no damage. The first match counts. */
const words: readonly [flag: number, text: string][] = [
  [Dmg.BattleDmgDefine_SHANBI, '闪避'],
  [
    Dmg.BattleDmgDefine_NOD_WUDI | Dmg.BattleDmgDefine_NOD_DEF | Dmg.BattleDmgDefine_NOD_PIGU,
    '免疫',
  ],
  [Dmg.BattleDmgDefine_Invaild_Ctrl, '抵抗'],
  [Dmg.BattleDmgDefine_ZUDANG, '格挡'],
  [Dmg.BattleDmgDefine_XI, '吸血'],
  [Dmg.BattleDmgDefine_FANSHE, '反弹'],
  [Dmg.BattleDmgDefine_FUHUO | Dmg.BattleDmgDefine_HUANYANG, '复活'],
];

export class Numbers {
  /** All visible numbers. */
  private readonly flying = new Set<Floating>();
  /** Area of the skill's name. */
  private word: Room | undefined;

  constructor(private readonly field: FProcMgr) {}

  clear() {
    this.flying.clear();
    this.releaseWord();
  }

  /**
   * Reserves the area of a skill's name above a fighter until `releaseWord` is called. Numbers that
   * are already there fade out. Returns the name's centre, moved inwards at the screen's edge.
   */
  reserve(place: RTFightStage, above: number, { width, height }: Node): Point {
    const layer = this.field.view!.boxWordLayer;
    const { x, y } = place.pointOn(layer, 0, above);
    const middle = { x: this.clampX(x, width / 2), y: Math.max(y, this.top + SUM + height / 2) };
    this.word = { x: middle.x, y: middle.y + height / 2, width, height };
    for (const one of this.flying) if (overlap(one.room, this.word)) this.fade(one);
    return middle;
  }
  releaseWord() {
    this.word = undefined;
  }
  /** Upper limit: below the names and heads of both sides. */
  get top(): number {
    return (this.field.view!.boxWordLayer.height - stage.height) / 2 + HEADS;
  }
  private clampX(x: number, side: number): number {
    const { width } = this.field.view!.boxWordLayer;
    const beyond = (stage.width - width) / 2;
    return Math.min(Math.max(x, side - beyond), width + beyond - side);
  }

  /** Shows a change of life, with a word for its cause. Returns how long it is visible, in ms. */
  damage(place: RTFightStage, kind: number, change: number, weight: Weight = 'light'): number {
    const word = words.find(([flag]) => Dmg.HaveDamageType(kind, flag));
    if (!change && !word) return 0;
    const isCritical = Dmg.HaveDamageType(kind, Dmg.BattleDmgDefine_BAOJI | Dmg.BAOJIZHILIAO);
    const { font, from } = SIZES[isCritical ? 'heavy' : change < 0 ? weight : 'light'];
    const isHeavy = isCritical || (change < 0 && weight !== 'light');
    const floating = take();
    floating.number.font = change > 0 ? 'heal' : isHeavy ? 'critical' : 'damage';
    floating.number.fontSize = font;
    floating.number.text = change
      ? `${change > 0 ? '+' : isHeavy ? '' : '-'}${Math.abs(change)}`
      : '';
    floating.word.text = word?.[1] ?? '';
    floating.word.color = colors.plain;
    floating.word.y = change ? -font * 0.85 : 0;
    floating.rotation = isHeavy ? -6 : 0;
    floating.zOrder = isHeavy ? 1 : 0;
    this.fly(floating, place, from);
    return RISE.ms;
  }

  /** Shows that a shield has absorbed a blow. */
  absorbed(place: RTFightStage, damage: number) {
    this.say(place, `吸收${damage}`, colors.shield);
  }

  /** Shows the name of a new status. */
  status(place: RTFightStage, { name, toggleWord }: Row<'zhuangtai_cp'>) {
    if (!toggleWord || !name) return;
    this.say(place, name, toggleWord > 1 ? colors.bad : colors.good);
  }

  say(place: RTFightStage, text: string, color: string = colors.plain) {
    const floating = take();
    floating.number.text = '';
    floating.word.text = text;
    floating.word.color = color;
    floating.word.y = floating.rotation = floating.zOrder = 0;
    this.fly(floating, place, SIZES.light.from);
  }

  private fly(floating: Floating, place: RTFightStage, from: number) {
    const layer = this.field.view!.boxWordLayer;
    const { x, y } = place.pointOn(layer, 0, REST);
    const half = (floating.number.text ? floating.number.fontSize : WORD_HEIGHT) / 2;
    // Moved inwards at the screen's edge, far enough to be readable at its largest size.
    const side = (Math.max(floating.number.width, floating.word.width) * from) / 2;
    const { top } = this;
    floating.room = this.roomFor(
      floating,
      this.clampX(x, side),
      Math.max(y, top + half) + half,
      top,
    );
    const rest = floating.room.y - half;
    floating.pos(floating.room.x, rest + (rest < y ? SHORT_WAY : RISE.way));
    floating.alpha = 1;
    floating.scale(from);
    layer.addChild(floating);
    this.flying.add(floating);
    Tween.to(floating, { scaleX: 1, scaleY: 1 }, GROW_MS, { ease: Ease.quadIn });
    Tween.to(floating, { y: rest }, RISE.ms, { ease: Ease.cubicOut });
    const done = handler(this, this.land, [floating]);
    Tween.to(floating, { alpha: 0 }, FADE_MS, { delay: RISE.ms - FADE_MS, done });
  }

  /**
   * Finds a free area: numbers are wider than the gaps between fighters, so new ones stack above
   * the existing ones, or below them if they would cover the heads at the top.
   */
  private roomFor({ number, word }: Floating, x: number, y: number, top: number): Room {
    const width = Math.max(number.width, word.width) + GAP;
    const height = (number.text ? number.fontSize : 0) + (word.text ? WORD_HEIGHT : 0);
    const room = { x, y, width, height };
    const rooms = [...this.flying].map((one) => one.room);
    const others = [...rooms, ...(this.word ? [this.word] : [])].sort((a, b) => b.y - a.y);
    for (const other of others) if (overlap(room, other)) room.y = other.y - other.height;
    if (room.y - height >= top) return room;
    room.y = y;
    for (const other of others.reverse()) if (overlap(room, other)) room.y = other.y + height;
    return room;
  }

  private fade(number: Floating) {
    Tween.clearAll(number);
    Tween.to(number, { alpha: 0 }, FADE_MS, { done: handler(this, this.land, [number]) });
  }
  private land(floating: Floating) {
    this.flying.delete(floating);
    Tween.clearAll(floating);
    floating.removeSelf();
    Pool.give('combatWordFly', floating);
  }
}

const take = () => Pool.take('combatWordFly', () => new Floating());

function overlap(a: Room, b: Room): boolean {
  const isBeside = Math.abs(a.x - b.x) >= (a.width + b.width) / 2;
  return !isBeside && a.y > b.y - b.height && b.y > a.y - a.height;
}
