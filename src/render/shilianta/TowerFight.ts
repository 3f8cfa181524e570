/** The window before a floor of the trial and the babel tower, which are climbed with the same line-up. */

import { handler } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { StageMgr } from '../StageMgr';
import { FightWindow } from '../windows/FightWindow';

export abstract class TowerFight<Floor> extends FightWindow<Floor> {
  protected readonly lineUp = CardFormatDefine.CardFormatDefine_ShiLianTa;

  OpenLay(floor: Floor) {
    this.open(floor);
  }

  override InitLay() {
    super.InitLay();
    StageMgr.GetMe().UnMutex(GlobalRef.s_FormationShiLian, this);
  }
  /** Who has arranged his line-up fights with it at once. */
  protected override arrange() {
    const editor = GlobalRef.s_FormationShiLian;
    const fight = () => {
      editor.TurnOff();
      this.fight();
    };
    editor.Open(this.lineUp, handler(null, fight));
  }
}
