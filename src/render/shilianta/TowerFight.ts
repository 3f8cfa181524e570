/** A window before a fight in which whoever has arranged his line-up fights at once: by itself that of the trial and the babel tower. */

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
  /** Who has arranged his line-up fights with it at once. */
  protected override arrange() {
    const { editor } = this;
    const fight = () => {
      editor.TurnOff();
      this.fight();
    };
    editor.Open(this.lineUp, handler(null, fight));
  }
}
