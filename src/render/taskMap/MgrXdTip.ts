/** Short celebration for a new insight. */

import { mainTimer } from '#engine';
import { resPath } from '#logic/loader/resTypes';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { StageMgr } from '../StageMgr';
import { TipsCmn } from '../tips/TipsCmn';
import { skillOf } from './book';

/**
 * Shows the icon and name of the skill whose id it is given, plays its animation once and closes
 * after two seconds or on a tap.
 */
const LEARNED = 200936;
const STAYS_MS = 2000;

/** The data is a skill id. */
export class MgrXdTip extends TipsCmn<Views['shanghe2'], number> {
  override readonly goesFirst = true;

  constructor() {
    super(view('shanghe2'));
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { maxZOrder: true, noShield: true });
    this.uiView!.on('click', this, this.TurnOff, []);
  }
  override Draw() {
    const { imgIcon, labTitle, unlockName, ani1 } = this.uiView!;
    // A skill without a table row gives empty texts instead of an error.
    const { name = '', resID = '' } = skillOf(this.m_Data!).baseInfo ?? {};
    imgIcon.skin = resPath('icon', resID);
    labTitle.text = LT(LEARNED);
    unlockName.text = name;
    ani1.play(0, false);
    mainTimer.once(STAYS_MS, this, this.TurnOff);
  }
  override Closed() {
    // After a tap the timer is still running and would close the next tip too early.
    mainTimer.clear(this, this.TurnOff);
    this.uiView!.ani1.stop();
  }
}
