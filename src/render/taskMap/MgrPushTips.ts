/**
 * A strip of the scroll that unrolls at the upper edge for a moment, with what the player has just achieved: of several
 * deeds with the greatest. Whatever he opens meanwhile lies over it.
 */

import { mainTimer } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { ItemTool } from '#logic/entity/ItemTool';
import type { Row } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { deedOf } from './chapters';

const STAYS_MS = 3000;
const AND_OTHERS = 200341;
/** Below the announcements. */
const Y = 184;

export class MgrPushTips extends MgrCmn<Views['shanghe7']> {
  private deeds: readonly Row<'chengjiu_cp'>[] = [];

  constructor() {
    super(view('shanghe7'));
  }

  openCarry(...deeds: readonly Row<'chengjiu_cp'>[]) {
    this.deeds = deeds;
    this.TurnOn();
  }
  override CanOpen(): boolean {
    return this.deeds.length > 0;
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
    const { deeds } = this;
    const greatest = deeds.reduce((most, one) => (one.achpoint > most.achpoint ? one : most));
    const { achname, rwd } = greatest;
    const [item] = ItemTool.Parse2Itm(rwd);
    thing.dataSource = item;
    labName.text = deeds.length > 1 ? LT(AND_OTHERS, [achname, deeds.length]) : achname;
    labDesc.text = deedOf(greatest);
    labPoint.text = `+${deeds.reduce((sum, { achpoint }) => sum + achpoint, 0)}`;
    ani1.play(0, false);
    mainTimer.once(STAYS_MS, this, this.TurnOff);
  }
  override Closed() {
    mainTimer.clear(this, this.TurnOff);
    GlobalRef.s_taskMap.homePush();
  }
}
