/** The publisher's web edition with the game's own customer service. */

import { GlobalRef } from '../cmn/GlobalRef';
import { PlatformTavroH5 } from './PlatformTavroH5';

export class PlatformTavroWXSwap extends PlatformTavroH5 {
  override showNormalService(): boolean {
    return true;
  }
  override normalService() {
    GlobalRef.s_wxSwapService.TurnOn();
  }
}
