/** The festival pass as a page of the spring festival, where it ends. */

import { MgrZhanLingFest } from './MgrZhanLingFest';

export class MgrXinChunZhanLin extends MgrZhanLingFest {
  static override readonly page = '66.179';
}
