/** A lord has woken, and says a word. */

import { LORDS, lordAt } from '#logic/entity/lords';
import { resPath } from '#logic/loader/resTypes';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { StageMgr } from '../../StageMgr';
import { TipsCmn } from '../../tips/TipsCmn';

const WORDS = 101835;

export class TipLordActed extends TipsCmn<Views['shenqijihuotishi'], { index: number }> {
  constructor() {
    super(view('shenqijihuotishi'));
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { isMoment: true, maxZOrder: true });
    lay.on('click', this, this.TurnOff, []);
  }

  override Draw() {
    const { boxRelic, labname, labRelic, ani1 } = this.uiView!;
    const { index } = this.m_Data!;
    const lord = lordAt(index)!;
    boxRelic.skin = resPath('uiBgs', lord.idelmodel);
    labname.text = lord.name;
    labRelic.text = LT(WORDS).split('|')[LORDS.indexOf(index)] ?? '';
    ani1.play(0, false);
  }
}
