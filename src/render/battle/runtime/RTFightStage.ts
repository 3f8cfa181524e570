/**
 * A place on the battlefield with its fighter: the figure, and below it life, level and statuses.
 * Places on the right side are mirrored, so forward is to the right in all of them.
 */

import {
  Box,
  brightness,
  combatTimer,
  Ease,
  handler,
  type Image,
  type Label,
  type List,
  mainTimer,
  type Node,
  Pool,
  Tween,
} from '#engine';
import { CardCampType } from '#enmu/card';
import { ModelDefine } from '#enmu/role/ModelDefine';
import type { RecordCret, StatusEntry } from '#logic/data/RecordCret';
import { CardUtils } from '#logic/entity/CardUtils';
import { resPath } from '#logic/loader/resTypes';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbStatusChangeDetail } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { AniRoleUnit } from '../../eff/animate/AniRoleUnit';
import { EffUtils } from '../../eff/EffUtils';
import { MotionConfig } from '../../role/MotionConfig';
import type { RoleBase } from '../../role/RoleBase';
import type { End } from '../fightRecord';
import type { RTProBarTween } from './RTProBarTween';

type Skill = Row<'jineng_cp'>;

const GLIDE_MS = 160;
const DODGE = { way: 80, ms: 150 };
/** Distance and duration of walking in from behind. */
const ENTRANCE = { way: 300, ms: 1000 };
/** Distance at which an attacker stops before the target. */
const REACH = 180;
/** `aoeType` of skills that hit one row. They are cast at the row's front place. */
const ROW = 4;
const ROW_HEAD = 3;
const FULL_ENERGY = 10000;
/** Duration of the white flash after a hit, in real time at normal speed. */
const WHITE_MS = 50;
/** Distance of the recoil, and how long the fighter stays there. */
const RECOILS = { light: { way: 16, stays: 0 }, heavy: { way: 44, stays: 100 } };
const FADE = { wait: 800, ms: 300 };
/** Interval between the after-images of a moving ascended fighter. */
const SHADOW_MS = 80;
/** Distance of the twin's leap. */
const TWIN_WAY = 220;
/** Brightens after-images, so that they are visible when great skills darken the field. */
const pale = brightness(40);
/** Scales of a boss's figure and plate, and of his figure when he fights alone. */
const BOSS = { figure: 1.6, plate: 1.5, alone: 1.9 };
/** Scale of the plates, independent of the figures' size. */
const PLATE = 1.06;
/** Horizontal offset of the plates from this place on, to avoid the figures in front. */
const ASIDE = { from: 3, x: -11 };
const WALK_BACK = 2;
/** Team of statuses that end with the shield. */
const SHIELDS = 11;
/** Suffix of the motions that follow through after a blow. */
const SWING = 'over';
const SWING_MS = 300;

/** Colours of the life bar, by the remaining share. */
const lifeBars = [
  [0.5, 'progress_xuetiao4.png'],
  [0.25, 'progress_xuetiao2.png'],
  [0, 'progress_xuetiao1.png'],
] as const;

export class RTFightStage extends Box {
  // Ways in which a skill moves to its target.
  /** Glides there. */
  static readonly NORMAL = 0;
  /** Moves while a motion plays. */
  static readonly MOTION = 1;
  /** Jumps there at the end of a motion. */
  static readonly MOMENT_MOTION = 2;

  /** Whether the place is on the right side. */
  isFoe = false;
  /** From 0 at the front to 8; see `zhenxing_cp`. */
  index = 0;
  /** Default drawing order: closer places are on top. */
  depth = 0;
  model: RoleBase | undefined;

  protected _cret: RecordCret | undefined;
  /** The place to which the fighter has moved; undefined while he is in his own. */
  private goal: RTFightStage | undefined;
  private isDodging = false;
  private _grown = 1;
  /** Scale of the figure relative to others. */
  private bulk = 1;
  private usualSize = 0;
  private isHudShown = true;
  private readonly rising = new Set<number>();

  // ---- parts ------------------------------------------------------------------------------------

  /** Everything that belongs to the fighter. Moves away from the place when he attacks. */
  get root(): Node {
    return this.getChildByName('boxRoot')!;
  }
  /** Parent of the figure. Effects on the fighter are added here. */
  get ground(): Node {
    return this.root.getChildByName('boxModel')!;
  }
  private get shadow(): Node {
    return this.root.getChildByName('shadow')!;
  }
  private get hud(): Node {
    return this.root.getChildByName('boxHud')!;
  }
  private bar<Bar extends Node = RTProBarTween>(name: string): Bar {
    return this.hud.getChildByName(name) as unknown as Bar;
  }

  /** Converts a point, given from the figure's feet, to another node's coordinates. */
  pointOn(node: Node, x = 0, y = 0) {
    return node.globalToLocal(this.ground.localToGlobal({ x, y }));
  }

  // ---- the fighter ------------------------------------------------------------------------------

  get cret(): RecordCret | undefined {
    return this._cret;
  }
  /** Position in the line-up; -1 for lords, who have none. */
  get posIndex(): number {
    return this._cret?.index ?? 0;
  }
  get isDead(): boolean {
    return this.model?.dead ?? true;
  }
  /** Scale of the place compared with the scene: tall screens have more room. */
  get grown(): number {
    return this._grown;
  }
  set grown(size: number) {
    this._grown = size;
    this.scale(this.isFoe ? -size : size, size);
    this.fitFigure();
  }
  /** Enlarges a boss, and even more if he fights alone. */
  becomeBoss(isAlone: boolean) {
    this.bulk = isAlone ? BOSS.alone : BOSS.figure;
    this.fitFigure();
  }
  get isBoss(): boolean {
    return this.bulk > 1;
  }
  private fitFigure() {
    const { ground, shadow, hud, bulk } = this;
    this.usualSize ||= ground.scaleY;
    ground.scale(this.usualSize * bulk);
    shadow.scale(bulk);
    const plate = (PLATE * (this.isBoss ? BOSS.plate : 1)) / this.grown;
    hud.scale(this.isFoe ? -plate : plate, plate);
    hud.x = this.index >= ASIDE.from && !this.isBoss ? ASIDE.x : 0;
  }

  get isRising(): boolean {
    return this.rising.size > 0;
  }

  attachCret(cret: RecordCret, hideHud = false) {
    this.removeCret();
    this._cret = cret;
    this.isHudShown = !hideHud;
    const model = ModelDefine.GetCardSceneModel(cret) as RoleBase;
    this.model = model;
    this.ground.addChildAt(model, 0);
    cret.sv('model', model);
    model.toStand();
    this.visible = this.shadow.visible = true;

    const { insData } = cret;
    const template = cret.GetLBObj!;
    const camp = insData?.maincardfakecamp || template.fakecamp;
    this.bar<Image>('imgCamp').skin = CardCampType.pictureOf(camp);
    this.bar<Label>('labLev').text = `Lv.${cret.level}`;
    this.bar('progEnergy').visible = CardUtils.showEnergy(template, insData?.task ?? 0);
    this.hud.visible = this.isHudShown;
    this.refreshHPNFury(true);
    this.refreshStatusList();
    if (!this.isDead) return;
    // Fell in an earlier fight, so nobody sees it again.
    Tween.clearAll(model);
    model.alpha = 0;
  }

  removeCret() {
    combatTimer.clearAll(this);
    mainTimer.clear(this, this.endFlash);
    for (const node of [this, this.root, this.ground]) Tween.clearAll(node);
    this.model?.dispose();
    this.model = undefined;
    this._cret = undefined;
    this.goal = undefined;
    this.isDodging = false;
    this.rising.clear();
    this.ground.destroyChildren();
    this.root.pos(0, 0).alpha = 1;
    this.root.scaleX = 1;
    this.root.visible = true;
    this.ground.pos(0, 0);
    this.bulk = 1;
    this.fitFigure();
    this.zOrder = this.depth;
    this.visible = false;
  }

  // ---- life and energy --------------------------------------------------------------------------

  refreshHPNFury(atOnce = false) {
    const { curHP = 0, maxHP = 1, curShield = 0, curEShield = 0, curFury = 0 } = this._cret!;
    const total = Math.max(curHP + curShield + curEShield, maxHP) || 1;
    const life = Math.min(1, curHP / total);
    const [hp, shield, extra, energy] = [
      this.bar('progHP'),
      this.bar('progShield'),
      this.bar('progEShield'),
      this.bar('progEnergy'),
    ];
    for (const bar of [hp, shield, extra, energy]) bar.tween = !atOnce;
    hp.skin = resPath('uiBaseImg', lifeBars.find(([least]) => life >= least)![1]);
    hp.value = life;
    // Shields extend the life bar without a gap.
    shield.value = Math.min(1 - life, curShield / total);
    shield.x = hp.x + hp.reach;
    extra.value = Math.min(1, curEShield / total);
    extra.x = shield.x + shield.reach;
    energy.value = curFury / FULL_ENERGY;
    if (curShield <= 0) this.dropShield();
    this.setDead(curHP <= 0);
  }

  /** Removes shield statuses: a shield can break before its status ends. */
  private dropShield() {
    for (const [id, { templateInfo }] of [...this._cret!.states]) {
      if (templateInfo?.team === SHIELDS) this.deleteStatus(id as never);
    }
  }

  /** Applies the state at the end of a fight. */
  become({ finalhp, shield, xsenergy, statuses }: End) {
    const cret = this._cret;
    if (!cret) return;
    if (finalhp !== undefined) cret.sv('curHP', finalhp);
    if (shield !== undefined) cret.sv('curShield', shield);
    if (xsenergy !== undefined) cret.sv('curRage', xsenergy);
    for (const { dwStatusId: id } of [...cret.stateArr]) {
      if (!statuses.has(id as number)) this.deleteStatus(id as number);
    }
    for (const status of statuses.values()) {
      const isShown = cret.states.get(status.statusid as never)?.statusplies === status.statusplies;
      if (!isShown) this.attachStatus(status);
    }
    this.refreshHPNFury(true);
  }

  /** Only ascended fighters have energy. */
  setEnergy(points: number) {
    if (!this._cret) return;
    this._cret.sv('curRage', points);
    this.refreshHPNFury();
  }

  setDead(isDead: boolean) {
    const { model } = this;
    if (!model || model.dead === isDead) return;
    model.dead = isDead;
    if (isDead) {
      this.hud.visible = this.shadow.visible = false;
      if (model.m_RoleAni.motion !== MotionConfig.DIE)
        model.MoveAPlay(false, MotionConfig.DIE, true);
      const gone = { clock: combatTimer, delay: FADE.wait, ease: Ease.linear };
      Tween.to(model, { alpha: 0 }, FADE.ms, gone);
    } else {
      Tween.clearAll(model);
      model.alpha = 1;
      // The fighter may have fallen beside an enemy.
      this.recoverStagePos();
      // Undo the recoil of the fatal blow.
      Tween.to(this.ground, { x: 0 }, 200, { clock: combatTimer });
      model.MoveAPlay(true, MotionConfig.IDLE, true);
      this.hud.visible = this.isHudShown;
      this.shadow.visible = true;
    }
  }

  // ---- statuses ---------------------------------------------------------------------------------

  attachStatus({ statusid, statuslv, statusplies, changetype }: pbStatusChangeDetail) {
    const status = GetLB('zhuangtai_cp').find(statusid)?.[statuslv];
    if (!status?.show) return;
    this._cret!.attachState(
      {
        dwStatusId: statusid,
        dwLevel: statuslv,
        statusplies: statusplies || 1,
        changetype,
      } as never,
      true,
    );
    for (const [effect, isBelow] of StrUtils.GetNumArrParm2(status.toggleEff)) {
      const shown = EffUtils.playSkEffect(this.ground, effect);
      if (isBelow) this.ground.addChildAt(shown, 0);
    }
    if (status.isRise) this.rise(statusid);
    this.refreshStatusList();
  }

  /** Updates the number of stacks of a status. */
  restack(status: StatusEntry, plies: number) {
    status.statusplies = plies;
    this._cret!.renderAvatarStates();
    this.refreshStatusList();
  }

  deleteStatus(id: number) {
    this._cret!.deleteStatus(id, true);
    if (this.rising.delete(id) && !this.isRising) combatTimer.clear(this, this.genShadow);
    this.refreshStatusList();
  }

  refreshStatusList() {
    const list = this.bar<List>('listBuffs');
    const cret = this._cret;
    if (cret) this.showCamp(cret);
    list.array = cret?.getPackageBuff().slice(0, 3) ?? [];
    list.x = -list.array.length * 13.5;
  }

  /** Counts down the statuses after a round. */
  updateStatesAfterRound() {
    for (const status of this._cret?.getSortBuffs() ?? []) {
      if (!status.bNew) status.dwRestRound--;
      status.bNew = false;
    }
  }

  private rise(status: number) {
    if (!this.isRising) combatTimer.loop(SHADOW_MS, this, this.genShadow);
    this.rising.add(status);
  }

  /** Shows the camp's light under an ascended fighter. */
  private showCamp(cret: RecordCret) {
    const light = CardCampType.getCampBuffID(cret.GetLBObj!.camp) as never;
    const isShown = cret.states.has(light);
    if (!light || isShown === this.isRising) return;
    if (isShown) cret.deleteStatus(light);
    else
      cret.attachState(
        { dwStatusId: light, dwLevel: 1, statusplies: 1, dwRestRound: 0 },
        false,
        false,
      );
  }

  /** Leaves a fading after-image. */
  genShadow() {
    const { model, root } = this;
    const body = model?.m_RoleAni.GetAniYifu;
    const { BEATEN, DIE, IDLE } = MotionConfig;
    if (!body?.displayed || [BEATEN, DIE].includes(body.motion as never)) return;
    if (body.motion === IDLE && !Tween.isMoving(root)) return;
    this.addImage(body.motion, body.curFrameT).pause();
  }

  /** Sends out the fighter's twin, who leaps forward, strikes with this motion and fades. */
  sendTwin(motion: string) {
    if (!this.model || StrUtils.isEmpty(motion)) return;
    const ms = this.lengthOf(motion);
    const twin = this.addImage(motion, 0, ms);
    Tween.to(twin, { x: twin.x + TWIN_WAY }, ms, { clock: combatTimer });
  }

  /** Adds an image of the fighter that fades after `delay` ms. */
  private addImage(motion: string, time: number, delay = 0): AniRoleUnit {
    const { model, root, ground } = this;
    const image = Pool.take('SkEditorModel', () => new AniRoleUnit());
    image.resID = model!.m_RoleAni.GetAniYifu!.resID;
    image.clock = combatTimer;
    image.play(motion, false, true, time);
    image.filters = [pale];
    image.pos(root.x, root.y).scale(ground.scaleX, ground.scaleY).alpha = 0.7;
    this.addChildAt(image, 0);
    const done = handler(this, this.dropShadow, [image]);
    Tween.to(image, { alpha: 0 }, 300, { clock: combatTimer, delay, done });
    return image;
  }

  private dropShadow(shadow: AniRoleUnit) {
    shadow.removeSelf();
    Pool.give('SkEditorModel', shadow);
  }

  // ---- movement ---------------------------------------------------------------------------------

  get moved(): boolean {
    return !!this.goal;
  }

  /** Moves to a target. Returns the duration in ms. */
  move2Target(target: RTFightStage, skill?: Skill, delay = 0): number {
    if (target === this || this.goal === target || target.goal === this || this.isDead) return 0;
    this.goal = target;
    const type = skill?.moveType || RTFightStage.NORMAL;
    const ms = type === RTFightStage.NORMAL ? GLIDE_MS : this.lengthOf(skill!.moveMotion);
    combatTimer.once(delay, this, this.leave, [target, skill, type, ms], true);
    combatTimer.once(delay + ms, this, this.arrive, [], true);
    return ms;
  }

  private leave(target: RTFightStage, skill: Skill | undefined, type: number, ms: number) {
    const { root, model } = this;
    if (!model || !target.cret) return;
    const isRowHead = skill?.aoeType === ROW && target.index === ROW_HEAD;
    const ahead = isRowHead ? 0 : (skill ? REACH : REACH / 2) + (skill?.castPosOffX || 0);
    const { x, y } = this.globalToLocal(target.localToGlobal({ x: ahead, y: 0 }));
    if (skill?.moveEff) playOn(root, skill.moveEff);
    model.MoveAPlay(!skill?.moveMotion, skill?.moveMotion || MotionConfig.RUN);
    const delay = [0, skill?.moveDelay || 0, ms][type]!;
    Tween.to(root, { x, y }, ms - delay, { clock: combatTimer, delay, ease: Ease.quadIn });
  }

  /**
   * Completes the movement before the blow: timers run ahead of tweens, and the clock freezes at
   * the contact.
   */
  private arrive() {
    if (!this.isDead) Tween.completeAll(this.root);
  }

  /** Returns to the own place after a delay. Returns the duration in ms. */
  MoveBefore(delay: number): number {
    if (!this.goal || this.isDead) return 0;
    this.goal = undefined;
    combatTimer.once(delay, this, this.glideHome);
    return GLIDE_MS;
  }

  private glideHome() {
    const { root } = this;
    if (this.isDead) return;
    root.visible = true;
    Tween.clearAll(root);
    Tween.to(root, { x: 0, y: 0 }, GLIDE_MS, { clock: combatTimer });
  }

  /** Resets the position, whatever the fighter was doing. */
  recoverStagePos() {
    const { root } = this;
    Tween.clearAll(root);
    this.goal = undefined;
    this.isDodging = false;
    root.visible = true;
    // Fallen fighters stay where they fell.
    if (!this.isDead) root.pos(0, 0);
  }

  /** Runs in from behind. */
  enter(delay = 0, way = ENTRANCE.way) {
    const { root } = this;
    root.x = -way;
    this.model!.MoveAPlay(true, MotionConfig.RUN, true);
    const done = handler(this, this.stand);
    const how = { clock: combatTimer, delay, ease: Ease.circOut, done };
    Tween.to(root, { x: 0 }, ENTRANCE.ms, how);
    return delay + ENTRANCE.ms;
  }

  stand() {
    if (!this.isDead) this.model?.MoveAPlay(true, MotionConfig.IDLE, true);
  }

  /** Plays the follow-through of a blow, then returns to the idle motion. */
  swingOn(motion: string) {
    if (this.isDead || StrUtils.isEmpty(motion)) return;
    this.model!.MoveAPlay(false, `${motion}${SWING}`, true);
    combatTimer.once(SWING_MS, this, this.standAgain);
  }
  /** Skipped if another motion has started in the meantime. */
  private standAgain() {
    if (this.model?.m_RoleAni.motion.endsWith(SWING)) this.stand();
  }

  // ---- blows ------------------------------------------------------------------------------------

  checkDodge() {
    if (this.isDodging) return;
    this.isDodging = true;
    const { root } = this;
    const { x } = root;
    const done = handler(this, this.dodged, [x]);
    Tween.to(root, { x: x - DODGE.way }, DODGE.ms, { clock: combatTimer, done });
  }

  private dodged(x: number) {
    this.isDodging = false;
    Tween.to(this.root, { x }, DODGE.ms, { clock: combatTimer });
  }

  /** Shows a hit: white flash, pose and recoil. */
  struck(isHeavy: boolean, isLast: boolean) {
    const { model, ground } = this;
    if (!model || model.dead) return;
    model.MoveAPlay(false, isLast ? MotionConfig.DIE : MotionConfig.BEATEN, true, true);
    model.isWhite = true;
    mainTimer.once(WHITE_MS / (combatTimer.scale || 1), this, this.endFlash);
    const { way, stays } = RECOILS[isHeavy ? 'heavy' : 'light'];
    Tween.clearAll(ground);
    ground.x = 0;
    Tween.to(ground, { x: -way }, 100, { clock: combatTimer, ease: Ease.cubicOut });
    if (!isLast) Tween.to(ground, { x: 0 }, 200, { clock: combatTimer, delay: 100 + stays });
  }

  private endFlash() {
    if (this.model) this.model.isWhite = false;
  }

  /**
   * Knocks the fighter into the air. Steps are written as "kind_back_down_ms" and joined by "|".
   */
  toFloat(steps: string) {
    if (!this.model || this.model.floating) return;
    this.model.floating = true;
    let delay = 0;
    for (const step of StrUtils.GetNumArrParm2(steps)) {
      const [kind = 0, back = 0, down = 0, ms = 0] = step;
      combatTimer.once(delay, this, this.float, [kind, back, down, ms], true);
      delay += kind === LANDING ? this.lengthOf(`fukong${LANDING}`) : ms;
    }
    combatTimer.once(delay, this, this.land);
  }

  private float(kind: number, back: number, down: number, ms: number) {
    const { model, root } = this;
    if (!model || !kind) return;
    if (kind !== LANDING && kind !== STRUCK_AGAIN) model.m_RoleAni.cycleTime = ms + 60;
    model.MoveAPlay(false, `fukong${kind}`, true);
    if (kind !== LANDING) Tween.to(root, { x: -back, y: down }, ms, { clock: combatTimer });
  }

  private land() {
    const { model, root } = this;
    if (!model) return;
    model.floating = false;
    if (model.dead) return;
    model.MoveAPlay(true, MotionConfig.RUN, true);
    const done = handler(this, this.stand);
    const ms = RTFightStage.getFloatBackTime(0, root.x);
    Tween.to(root, { x: 0, y: 0 }, ms, { clock: combatTimer, done });
  }

  static getFloatBackTime(home: number, x: number): number {
    return WALK_BACK * Math.abs(x - home);
  }

  /** Shows the companion's help above the fighter. */
  playGirlEff(kind: number) {
    const motion = kind === 3 ? 'texiao' : `texiao${kind + 1}`;
    EffUtils.playSkEffect(this.ground, 'nvyoufight', motion).y = -220;
  }

  /** Duration of a motion in ms; 0 if there is none. */
  lengthOf(motion: string): number {
    return StrUtils.isEmpty(motion) ? 0 : (this.model?.m_RoleAni.GetActTime(motion) ?? 0);
  }
}

/** Kinds of steps in `toFloat`. */
const STRUCK_AGAIN = 2;
const LANDING = 4;

/** Plays an effect written as "id_x_y". */
function playOn(node: Node, effect: string) {
  const [id, x = 0, y = 0] = StrUtils.GetNumArr(effect);
  if (id) EffUtils.playSkEffect(node, id).pos(x, y);
}
