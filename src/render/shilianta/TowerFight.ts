/**
 * Base of the preparation windows for towers, in which players with a saved line-up can fight
 * immediately.
 */

import { handler } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { MgrFormation } from '../card/MgrFormation';
import { StageMgr } from '../StageMgr';
import { FightWindow } from '../windows/FightWindow';

export abstract class TowerFight<Floor> extends FightWindow<Floor> {
  protected readonly lineUp: number = CardFormatDefine.CardFormatDefine_ShiLianTa;
  protected get editor(): MgrFormation {
    return GlobalRef.s_FormationShiLian;
  }

  OpenLay(floor: Floor) {
    this.open(floor);
  }

  override InitLay() {
    super.InitLay();
    StageMgr.GetMe().UnMutex(this.editor, this);
  }
  /** Fights immediately after the line-up was saved. */
  protected override arrange() {
    const { editor } = this;
    const fight = () => {
      editor.TurnOff();
      this.fight();
    };
    editor.Open(this.lineUp, handler(null, fight), true);
  }
}
