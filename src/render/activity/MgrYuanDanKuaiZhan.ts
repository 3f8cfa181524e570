/** Exchanges the sweet dumplings of the lantern festival for goods. */

import { MgrZhenHuoActRwd } from './MgrZhenHuoActRwd';

export class MgrYuanDanKuaiZhan extends MgrZhenHuoActRwd {
  static override readonly page = '11.174';
}
