/** The leader of the display: has the stage's layers ready for all others. */

import { create } from '#engine';
import { CmnModuleLeader } from '#frame/CmnModuleLeader';
import { MgrStage } from '../cmn/MgrStage';
import { PlatformInterface } from '../plat/PlatformInterface';

export class DisplayHandler extends CmnModuleLeader {
  private readonly gameStage = create(MgrStage);

  override InitLeader() {
    this.gameStage.updateSafeTop(PlatformInterface.getMe().safeAreaTop);
  }

  getGameStage(): MgrStage {
    return this.gameStage;
  }
}
