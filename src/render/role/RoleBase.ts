/**
 * The figure of a hero, monster or player, with animations, effects and a title. Its feet are at
 * (0, 0). Created by `AvatarHandler`; features use `FeatureUtils` and `ModelDefine`.
 */

import { brightness, type Clock, combatTimer, Node } from '#engine';
import { ColorDyeAide } from '#enmu/ColorDyeAide';
import { ModelDefine } from '#enmu/role/ModelDefine';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { Logger } from '#utils/log/Logger';
import { StrUtils } from '#utils/StrUtils';
import { AniRole } from '../eff/animate/AniRole';
import { EffUtils } from '../eff/EffUtils';
import { HeadInfoOver } from './headInfo/HeadInfoOver';
import { MotionConfig } from './MotionConfig';
import { StateEffects } from './StateEffects';

export interface RoleData {
  /** Models by part, see `ModelDefine`; 0 for missing parts. */
  arModels: (number | string)[];
}

/** Filters for hovered figures and for hits. */
const hovered = brightness(12);
const white = brightness(100);

/** Usual height of figures in panels, for which the lights at the feet were drawn. */
const USUAL_HEIGHT = 265;

export class RoleBase extends Node {
  readonly m_RoleAni = this.addChild(new AniRole());
  /** While set, the figure ignores requests for other animations. */
  m_Locking = false;
  /** Whether the figure is in the air. */
  floating = false;
  /** Point of impact, relative to the feet. */
  beatenAnchorX = 0;
  beatenAnchorY = 0;

  private readonly states = new StateEffects(this);
  private m_OnHead: HeadInfoOver | undefined;
  private _dead = false;
  private _clock: Clock = combatTimer;
  private _mouseOver = false;
  private _isWhite = false;

  constructor(readonly data: RoleData) {
    super();
  }

  created() {
    this.data.arModels.forEach((model, part) => {
      this.m_RoleAni.SetUnit(part, model);
    });
    this.InitModCfg();
  }

  /** Reads the animation lengths and the position of the feet from the table. */
  InitModCfg() {
    const model = this.data.arModels[ModelDefine.Mod_Yifu];
    const config = GetLB('moxing_cp').find(Number(model));
    if (!config) {
      Logger.getMe().error(` 模型没有找到配置数据 : ${model}`);
      return;
    }
    this.m_RoleAni.SetCfg(config);
    this.m_RoleAni.pivotX = config.pivotX || 0;
    this.m_RoleAni.pivotY = config.pivotY || 0;
    this.beatenAnchorY = (config.beatenAnchorY || 0) - this.m_RoleAni.pivotY;
  }

  /** Clock of the body and its effects. By default that of the fight. */
  get clock(): Clock {
    return this._clock;
  }
  set clock(clock: Clock) {
    this._clock = clock;
    this.m_RoleAni.clock = clock;
    this.states.update();
  }

  // ---- animations -------------------------------------------------------------------------------

  /**
   * Starts an animation, and returns whether it did. A running attack is only interrupted by death
   * or by `force`. `keep` restarts a forced animation even if it is already playing.
   */
  MoveAPlay(loop: boolean, motion: string, force = false, keep = false): boolean {
    if (this.m_Locking) return false;
    const { m_RoleAni: body } = this;
    const mayChange =
      force ||
      motion === MotionConfig.DIE ||
      MotionConfig.checkCanChangeMotion(body.motion) ||
      body.IsMotionComp();
    if (mayChange) body.Change(motion, loop, keep);
    return mayChange;
  }

  toStand() {
    this.MoveAPlay(true, MotionConfig.IDLE);
  }

  get dead(): boolean {
    return this._dead;
  }
  set dead(isDead: boolean) {
    this._dead = isDead;
    this.states.update();
  }

  relive() {
    this.toStand();
  }

  /** Turns the figure: 0 to the right, 1 to the left. */
  changeDir(direction: number) {
    this.m_RoleAni.scaleX = Math.abs(this.m_RoleAni.scaleX) * (direction ? -1 : 1);
  }

  // ---- appearance -------------------------------------------------------------------------------

  /** Height from feet to head in px, for any model. 0 keeps the model's own size. */
  get tall(): number {
    return this.m_RoleAni.tall;
  }
  set tall(height: number) {
    this.m_RoleAni.tall = height;
    this.fitLight();
    this.m_OnHead?.updatePos();
  }

  /** Limit in px for the whole figure, with hat, horns and weapon. Set it before `tall`. */
  set maxHeight(height: number) {
    this.m_RoleAni.maxHeight = height;
  }

  changeModel({ type, model }: { type: number; model: number | string }) {
    this.data.arModels[type] = model;
    this.m_RoleAni.SetUnit(type, model);
    if (type === ModelDefine.Mod_Yifu) this.InitModCfg();
  }

  /** Fixes the body's opacity, from 0 to 1. -1 resets it. */
  set AlphaStay(alpha: number) {
    this.m_RoleAni.alpha = alpha < 0 ? 1 : alpha;
  }
  /** Tints the body, but not its effects. */
  set dye(dye: number) {
    ColorDyeAide.dye(this.m_RoleAni, dye);
  }

  get mouseOver(): boolean {
    return this._mouseOver;
  }
  set mouseOver(isOver: boolean) {
    this._mouseOver = isOver;
    this.refreshFilters();
  }
  set isWhite(isWhite: boolean) {
    this._isWhite = isWhite;
    this.refreshFilters();
  }
  private refreshFilters() {
    this.filters = this._isWhite ? [white] : this._mouseOver ? [hovered] : undefined;
  }

  AddState_Eff(status: Row<'zhuangtai_cp'>, plies = 1) {
    this.states.add(status, plies);
  }
  DelState_Eff(status: OnlyId) {
    this.states.remove(status);
  }
  /** Returns an effect by id if a status shows it. */
  haveAddedEff(effect: string | number) {
    return this.states.find(effect);
  }

  /** Shows a title above the head, 0 for none. */
  changeTitle(title: number, isBig = false) {
    if (!this.m_OnHead && !title) return;
    this.m_OnHead ??= this.addChild(new HeadInfoOver(this));
    this.m_OnHead.changeTitle(title, isBig);
  }

  /** Shows the light at the feet that belongs to the player's look. Empty for looks without one. */
  AddEff_Star(effect: string, _isOwn = false) {
    if (StrUtils.isEmpty(effect)) return void this.getChildByName('star')?.destroy();
    const star = EffUtils.playSkEffect(this, effect, 'texiao', true, 0, false, false, 'star');
    star.clock = this.clock;
    this.addChildAt(star, 0);
    this.fitLight();
  }
  private fitLight() {
    if (this.tall) this.getChildByName('star')?.scale(this.tall / USUAL_HEIGHT);
  }

  dispose() {
    this.destroy();
  }
}
