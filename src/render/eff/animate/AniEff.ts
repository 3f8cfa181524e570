/** A frame effect, identified by the id of its folder and a motion. */

import { GetLB } from '#logic/tables/CmnTable';
import { AniFrameBase } from './AniFrameBase';
import { AniFrameUnit } from './AniFrameUnit';

/** Centre of a frame, for effects without a table row. */
const MIDDLE = 256;

export class AniEff extends AniFrameBase {
  private m_AniUnit: AniFrameUnit | undefined;
  private _mainId = '';
  private _motion = '';
  private readonly _dir = 0;

  get dir(): number {
    return this._dir;
  }

  /** Changes the effect or motion. Empty values keep the current one. */
  ChangeRes(mainId: string, motion: string) {
    const unit = this.ChkMyUnit();
    if (mainId) {
      this._mainId = mainId;
      unit.changeMainId(mainId);
    }
    if (motion) {
      this._motion = motion;
      unit.Change(motion);
    }
    this.configure();
    this.play();
  }

  override updateFrame(progress: number) {
    this.m_AniUnit?.updateFrame(progress, this._dir, false);
  }

  ChkMyUnit(): AniFrameUnit {
    this.m_AniUnit ??= this.addChild(new AniFrameUnit());
    return this.m_AniUnit;
  }

  private configure() {
    const config = GetLB('texiaoparm_cp').getDetail(Number.parseInt(this._mainId, 10))?.[
      this._motion
    ];
    this.pivotX = config?.pivotX ?? MIDDLE;
    this.pivotY = config?.pivotY ?? MIDDLE;
    if (config?.cycleTime) this.cycleTime = config.cycleTime;
    if (config?.addBlend) this.blend = 'add';
  }
}
