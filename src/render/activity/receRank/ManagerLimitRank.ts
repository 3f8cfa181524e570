/** Race between the players of one city. */

import { view } from '#views';
import { RaceWindow } from './RaceWindow';

export class ManagerLimitRank extends RaceWindow {
  constructor() {
    super(view('xianshipaihang1'));
  }
}
