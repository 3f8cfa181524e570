/** The leader of the display, which creates the stage's layers before all others start. */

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
