/** Login gifts of the lantern festival. */

import { ManagerHefuSignIn } from './ManagerHefuSignIn';

export class MgrYuanDanDengLu extends ManagerHefuSignIn {
  static override readonly page = '11.172';
}
