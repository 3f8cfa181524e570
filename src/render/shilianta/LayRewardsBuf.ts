/** Overlay for fights of the endless trial: wave, blessing, and rewards so far. */

import { InsMapType } from '#enmu/InsMapType';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { rewardsOf } from '#logic/entity/endless';
import { thingsOf } from '#logic/entity/ItemTool';
import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import type { stEndlessfightIngData } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { CurrentMap } from '../battle/CurrentMap';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';

/** Shown before the first victory. */
const NOTHING_YET = '1_0|8_0';

/**
 * The wave can arrive through `info` before or after the panel opens. Both paths call `draw`, so
 * whichever comes last fills the panel.
 */
export class LayRewardsBuf extends MgrCmn<Views['fubenshilian4']> {
  override leavesOthers = true;
  private wave: stEndlessfightIngData | undefined;

  constructor() {
    super(view('fubenshilian4'));
  }

  /** Shows the panel between the lords' skills during fights of the trial. */
  SetStage() {
    if (CurrentMap.me.mapActID === InsMapType.IMT_WuJing) this.TurnOn();
  }
  /** The fight's controls exist from the first fight on, and call `SetStage` again. */
  override CanOpen(): boolean {
    // `InitLay` relies on this check when it reads the combat view without testing it.
    return !!GlobalRef.s_Combat.view;
  }
  override InitLay() {
    const { boxEndless: uiStage } = GlobalRef.s_Combat.view!;
    // The panel gets `boxEndless` of the combat view as its stage.
    StageMgr.GetMe().SetLayCfg(this.uiView!, { isIgnore: true, fixUI: true, type: 2, uiStage });
    RedDotBinder.DBind(this.uiView!.imgTipRwd, RedEm.RedEm_WJ3);
  }
  set info(wave: stEndlessfightIngData) {
    this.wave = wave;
    this.draw();
  }
  override Opened() {
    this.draw();
  }

  private draw() {
    const { uiView: lay, wave } = this;
    // Either can be missing: `info` may be set before the view exists, and the panel may open
    // before the first wave is known.
    if (!lay || !wave) return;
    const { rwdIndex, StartIdx } = GlobalRef.s_WuJingMgr;
    const { index, buff } = wave;
    // Covers the waves after `rwdIndex` up to the one before the current wave. With `rwdIndex` 10
    // and `index` 13 that is 11 to 12. A `rwdIndex` of -1 makes the sum 0, so the range begins at
    // `StartIdx` instead.
    const brought = index > rwdIndex ? rewardsOf(rwdIndex + 1 || StartIdx, index - 1) : [];
    // `itemid` finds the table entry and `itemcount` picks the row within it. Without a match,
    // icon and text are emptied below, so nothing remains from the previous wave.
    const status = buff && GetLB('zhuangtai_cp').find(buff.itemid)?.[buff.itemcount];
    lay.listRwd.array = thingsOf(brought.length ? brought : NOTHING_YET);
    lay.labCurIndex.text = `第${index}波`;
    lay.imgBuff.skin = status ? resPath('icon', status.icon) : '';
    lay.labBuffDesc.innerHTML = status ? StrUtils.FmtHtm(status.desc2, '#ffe59e', 23) : '';
  }

  protected override taps(): Taps<'fubenshilian4'> {
    return { btnRwd: () => GlobalRef.s_WuJingMgr.ShowReward() };
  }
}
