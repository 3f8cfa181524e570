/** What the sweet dumplings of the lantern festival are exchanged for. */

import { MgrZhenHuoActRwd } from './MgrZhenHuoActRwd';

export class MgrYuanDanKuaiZhan extends MgrZhenHuoActRwd {
  static override readonly page = '11.174';
}
