/**
 * The figure of a hero, monster or player: it stands on its 0, 0, moves, and can be dressed. Made by the leader of the
 * figures, see `AvatarHandler`; features get theirs from `FeatureUtils` and `ModelDefine`.
 */

import { Node } from '#engine';
import { ModelDefine } from '#enmu/role/ModelDefine';
import { GetLB } from '#logic/tables/CmnTable';
import { Logger } from '#utils/log/Logger';
import { AniRole } from '../eff/animate/AniRole';
import { EffUtils } from '../eff/EffUtils';
import { HeadInfoOver } from './headInfo/HeadInfoOver';
import { MotionConfig } from './MotionConfig';

export interface RoleData {
  /** Models by the parts of the figure, see `ModelDefine`; 0 for a part that it hasn't got. */
  arModels: (number | string)[];
}

export class RoleBase extends Node {
  readonly m_RoleAni = this.addChild(new AniRole());
  /** While it is set, the figure goes on with what it does. */
  m_Locking = false;
  private m_OnHead: HeadInfoOver | undefined;

  constructor(readonly data: RoleData) {
    super();
  }

  created() {
    this.data.arModels.forEach((model, part) => {
      this.m_RoleAni.SetUnit(part, model);
    });
    this.InitModCfg();
  }

  /** Takes the lengths of the motions and the place of the feet from the table. */
  InitModCfg() {
    const model = this.data.arModels[ModelDefine.Mod_Yifu];
    const config = GetLB('moxing_cp').getDetail(Number(model), null, false, false);
    if (!config) {
      Logger.getMe().error(` 模型没有找到配置数据 : ${model}`);
      return;
    }
    this.m_RoleAni.SetCfg(config);
    this.m_RoleAni.pivotX = config.pivotX || 0;
    this.m_RoleAni.pivotY = config.pivotY || 0;
  }

  // ---- motions -----------------------------------------------------------------------------------

  /**
   * Begins a motion, and says whether it did. An attack under way is only cut short by death or by `force`; with `keep`,
   * a forced one begins anew even when it plays already.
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

  /** 0 looks to the right, 1 to the left. */
  changeDir(direction: number) {
    this.m_RoleAni.scaleX = Math.abs(this.m_RoleAni.scaleX) * (direction ? -1 : 1);
  }

  // ---- looks -------------------------------------------------------------------------------------

  changeModel({ type, model }: { type: number; model: number | string }) {
    this.data.arModels[type] = model;
    this.m_RoleAni.SetUnit(type, model);
    if (type === ModelDefine.Mod_Yifu) this.InitModCfg();
  }

  /** Shows a title above the head; 0 for none. */
  changeTitle(title: number, isBig = false) {
    if (!this.m_OnHead && !title) return;
    this.m_OnHead ??= this.addChild(new HeadInfoOver());
    this.m_OnHead.changeTitle(title, isBig);
  }

  /** An effect that comes with the player's looks. */
  AddEff_Star(effect: string, _isOwn = false) {
    EffUtils.playSkEffect(this, effect, 'texiao', true, 0, false, false, 'star');
  }

  dispose() {
    this.destroy();
  }
}
