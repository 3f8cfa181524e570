/** The festivals' pass among the pages of the spring festival, on which it ends. */

import { MgrZhanLingFest } from './MgrZhanLingFest';

export class MgrXinChunZhanLin extends MgrZhanLingFest {
  static override readonly page = '66.179';
}
