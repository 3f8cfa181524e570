/**
 * A figure made of parts that move together: a hero, monster, player or lord. Its body determines
 * when a motion has ended.
 */

import { type Clock, combatTimer, Node } from '#engine';
import type { Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { AniRoleUnit } from './AniRoleUnit';

type Config = Row<'moxing_cp'>;

const BODY = 0;
/** No part has this name, so that the whole body is measured. */
const WHOLE = '';
/** Number of directions a figure can face. */
const DIRECTIONS = 8;
const BODY_LAYER = 2;
const TOP_LAYER = 999;
/**
 * Motions that are blended with the previous pose, and the duration in ms. Attacks and hits start
 * immediately.
 */
const BLENDED = ['idle', 'run'];
const BLEND_MS = 100;
/**
 * Offset in ms between the idle motions of neighbouring figures, so that they don't breathe in
 * sync.
 */
const IDLE_OFFSET_MS = 617;

export class AniRole extends Node {
  private static made = 0;

  /** Keeps `cycleTime` for all further motions instead of only the next one. */
  cusCycle = false;

  private readonly m_UnitDic = new Map<number, AniRoleUnit>();
  private m_Tall = 0;
  /** See `RoleBase`. Set it before `tall`. */
  maxHeight = Number.POSITIVE_INFINITY;
  private _dir = 0;
  private _motion = 'idle';
  private _loop = true;
  private m_CycleTime = 0;
  private m_Cfg: Config | undefined;
  private _clock: Clock = combatTimer;
  private readonly breath = ++AniRole.made * IDLE_OFFSET_MS;

  // ---- parts -----------------------------------------------------------------------------------

  /** Removes all parts. */
  init() {
    for (const unit of this.m_UnitDic.values()) unit.destroy();
    this.m_UnitDic.clear();
  }

  /** Sets a part of the figure; 0 is the body. An empty model removes the part. */
  SetUnit(part: number, model: number | string) {
    const unit = this.m_UnitDic.get(part);
    if (StrUtils.isEmpty(model)) {
      unit?.destroy();
      this.m_UnitDic.delete(part);
    } else if (unit) unit.resID = model;
    else this.addUnit(part, model);
  }

  private addUnit(part: number, model: number | string) {
    const unit = new AniRoleUnit();
    this.m_UnitDic.set(part, unit);
    unit.clock = this._clock;
    unit.zIdxArr = this.GetZIdx(part);
    unit.zOrder = unit.GetZIdx(this._dir);
    unit.play(this._motion, this._loop, true, this._motion === 'idle' ? this.breath : 0);
    unit.circleT = this.GetActTime(this._motion);
    if (part === BODY) unit.on('loaded', this, this.fit);
    unit.resID = model;
    this.addChild(unit);
  }

  /** Layers of a part for each direction. Everything else is drawn above the body. */
  GetZIdx(part: number): number[] {
    return new Array(DIRECTIONS).fill(part === BODY ? BODY_LAYER : TOP_LAYER);
  }

  get GetAniYifu(): AniRoleUnit | undefined {
    return this.m_UnitDic.get(BODY);
  }
  get dir(): number {
    return this._dir;
  }

  /** See `RoleBase`. */
  get tall(): number {
    return this.m_Tall;
  }
  set tall(height: number) {
    this.m_Tall = height;
    this.fit();
  }

  private fit() {
    const body = this.GetAniYifu?.template;
    if (!body || !this.m_Tall) return;
    const heightOf = (part: string) => body.topOf(part, 'idle') + this.pivotY;
    const scale = Math.min(this.m_Tall / heightOf('head'), this.maxHeight / heightOf(WHOLE));
    this.scale(Math.sign(this.scaleX) * scale, scale);
  }

  // ---- motions ---------------------------------------------------------------------------------

  /** The clock that drives all parts. */
  get clock(): Clock {
    return this._clock;
  }
  set clock(clock: Clock) {
    this._clock = clock;
    for (const unit of this.m_UnitDic.values()) unit.clock = clock;
  }

  /** The model's table row. */
  get config(): Config | undefined {
    return this.m_Cfg;
  }
  SetCfg(config: Config) {
    this.m_Cfg = config;
  }

  get motion(): string {
    return this._motion;
  }

  Change(motion: string, loop = true, force = false) {
    const isSame = motion === this._motion && loop === this._loop;
    if (isSame && !force && !this.IsMotionComp()) return;
    this._motion = motion;
    this._loop = loop;
    for (const unit of this.m_UnitDic.values()) {
      unit.crossing = BLENDED.includes(motion) ? BLEND_MS : 0;
      unit.play(motion, loop, true, loop && motion === 'idle' ? this.breath : 0);
      unit.circleT = this.m_CycleTime || this.GetActTime(motion);
    }
    if (!this.cusCycle) this.m_CycleTime = 0;
  }

  /** Duration of the next motion in ms; 0 for the default from the tables. */
  get cycleTime(): number {
    return this.m_CycleTime;
  }
  set cycleTime(ms: number) {
    this.m_CycleTime = ms;
  }

  /** Duration of a motion in ms. */
  GetActTime(motion: string): number {
    const told = Number((this.m_Cfg as Record<string, unknown> | undefined)?.[motion]);
    return told || this.GetAniYifu?.GetMotionOrigTime(motion) || 0;
  }

  IsMotionComp(): boolean {
    return this.GetAniYifu?.IsMotionEnd ?? true;
  }

  stop() {
    for (const unit of this.m_UnitDic.values()) unit.stop();
  }
  pause() {
    for (const unit of this.m_UnitDic.values()) unit.pause();
  }
  resume() {
    for (const unit of this.m_UnitDic.values()) unit.resume();
  }

  /** Does nothing: the figure's owner removes it. */
  dispose() {}
}
