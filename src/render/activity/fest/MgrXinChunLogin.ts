/** Login gifts of the spring festival. */

import { ManagerHefuSignIn } from '../ManagerHefuSignIn';

export class MgrXinChunLogin extends ManagerHefuSignIn {
  static override readonly page = '66.178';
}
