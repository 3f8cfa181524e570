/** Says how long the draws go on; its scene shows that by itself. */

import { type Views, view } from '#views';
import { MgrActBase } from './MgrActBase';

export class DrawTime extends MgrActBase<Views['drawTime']> {
  static override readonly page = '67.44';

  constructor() {
    super(view('drawTime'));
  }
  DrawUI() {}
}
