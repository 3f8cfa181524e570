/**
 * A strip of the scroll that unrolls at the upper edge for a moment, with what the player has just achieved. Whatever he
 * opens meanwhile lies over it.
 */

import { mainTimer } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { ItemTool } from '#logic/entity/ItemTool';
import type { Row } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { deedOf } from './chapters';

const STAYS_MS = 3000;
/** Below the announcements. */
const Y = 184;

export class MgrPushTips extends MgrCmn<Views['shanghe7']> {
  private achievement: Row<'chengjiu_cp'> | undefined;

  constructor() {
    super(view('shanghe7'));
  }

  openCarry(achievement: Row<'chengjiu_cp'>) {
    this.achievement = achievement;
    this.TurnOn();
  }
  override CanOpen(): boolean {
    return !!this.achievement;
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { uiStage: RenderMgr.m_Float, fixUI: true });
    lay.mouseEnabled = false;
    lay.centerX = 0;
    lay.y = Y;
  }
  override BeforeTurnOn() {
    const { thing, labName, labDesc, labPoint, ani1 } = this.uiView!;
    const { achname, achpoint, rwd } = this.achievement!;
    const [item] = ItemTool.Parse2Itm(rwd);
    thing.dataSource = item;
    labName.text = achname;
    labDesc.text = deedOf(this.achievement!);
    labPoint.text = `+${achpoint}`;
    ani1.play(0, false);
    mainTimer.once(STAYS_MS, this, this.TurnOff);
  }
  override Closed() {
    mainTimer.clear(this, this.TurnOff);
    GlobalRef.s_taskMap.homePush();
  }
}
