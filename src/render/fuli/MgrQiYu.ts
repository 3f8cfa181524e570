/** Encounters that happen only once. */

import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { EncounterWindow } from './EncounterWindow';

/**
 * Sets up an `EncounterWindow` with `once` 1 and copies the text it is handed to a label among the
 * main icons, if their view exists.
 */
const ICON = 70;

export class MgrQiYu extends EncounterWindow {
  constructor() {
    super({ title: '限时奇遇', once: 1, icon: ICON, dot: RedEm.RedEm_R38 });
  }
  protected override showElsewhere(text: string) {
    const label = GlobalRef.s_ActIcons.view?.labTimeHitRwd2;
    if (label) label.text = text;
  }
}
