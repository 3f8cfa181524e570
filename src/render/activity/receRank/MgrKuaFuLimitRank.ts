/** Race between the players of several cities. */

import { view } from '#views';
import { RaceWindow } from './RaceWindow';

export class MgrKuaFuLimitRank extends RaceWindow {
  constructor() {
    super(view('kuafuxianshirank'));
  }
}
