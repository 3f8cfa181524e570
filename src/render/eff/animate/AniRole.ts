/** A figure made of parts that move as one: a hero, monster, player or lord. The body decides when a motion has ended. */

import { type Clock, combatTimer, Node } from '#engine';
import type { Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { AniRoleUnit } from './AniRoleUnit';

type Config = Row<'moxing_cp'>;

const BODY = 0;
/** How many ways a figure can look. */
const DIRECTIONS = 8;
const BODY_LAYER = 2;
const TOP_LAYER = 999;
/** Into these a pose goes over in so many ms; blows, hits and what follows them begin at once. */
const CALM = ['idle', 'run'];
const CROSSING_MS = 100;
/** Figures that stand side by side don't breathe in step. */
const OUT_OF_STEP_MS = 617;

export class AniRole extends Node {
  private static made = 0;

  /** Lets a written `cycleTime` hold for all further motions, not only for the next one. */
  cusCycle = false;

  private readonly m_UnitDic = new Map<number, AniRoleUnit>();
  private m_Tall = 0;
  private _dir = 0;
  private _motion = 'idle';
  private _loop = true;
  private m_CycleTime = 0;
  private m_Cfg: Config | undefined;
  private _clock: Clock = combatTimer;
  private readonly breath = ++AniRole.made * OUT_OF_STEP_MS;

  // ---- parts -----------------------------------------------------------------------------------

  /** Takes all parts off. */
  init() {
    for (const unit of this.m_UnitDic.values()) unit.destroy();
    this.m_UnitDic.clear();
  }

  /** Gives the figure a part: 0 is the body. Without a model it loses that part. */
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

  /** The layers of a part, one for each direction: everything else lies on the body. */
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
    const scale = this.m_Tall / (body.topOf('head', 'idle') + this.pivotY);
    this.scale(Math.sign(this.scaleX) * scale, scale);
  }

  // ---- motions ---------------------------------------------------------------------------------

  /** By which all parts move. */
  get clock(): Clock {
    return this._clock;
  }
  set clock(clock: Clock) {
    this._clock = clock;
    for (const unit of this.m_UnitDic.values()) unit.clock = clock;
  }

  /** What the tables say of the model. */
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
      unit.crossing = CALM.includes(motion) ? CROSSING_MS : 0;
      unit.play(motion, loop, true, loop && motion === 'idle' ? this.breath : 0);
      unit.circleT = this.m_CycleTime || this.GetActTime(motion);
    }
    if (!this.cusCycle) this.m_CycleTime = 0;
  }

  /** How long the next motion is to take, in ms; 0 leaves that to the tables. */
  get cycleTime(): number {
    return this.m_CycleTime;
  }
  set cycleTime(ms: number) {
    this.m_CycleTime = ms;
  }

  /** How long a motion takes, in ms. */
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

  /** Whoever owns the figure takes it away. */
  dispose() {}
}
