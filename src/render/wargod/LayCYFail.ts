/** Defeat against the war god's boss, with the rewards it still gives. */

import { ESoundNames } from '#enmu/ESoundNames';
import { InsMapType } from '#enmu/InsMapType';
import { thingsOf } from '#logic/entity/ItemTool';
import type { stBaseItemInfo } from '#netData';
import { type Taps, type Views, view } from '#views';
import { FightResult } from '../battle/FightResult';
import { layRewards } from '../battle/layRewards';

/**
 * Shows the rewards of a lost fight and the ways out of the screen. Open stores the rewards, Draw
 * fills the view from them, and Closed closes the related windows of the field.
 */
const GAP = 10;

export class LayCYFail extends FightResult<Views['warGodLost'], readonly stBaseItemInfo[]> {
  protected readonly effect = '11024';
  protected readonly sound = ESoundNames.ESoundNames_ShiBai;
  protected override readonly isVictory = false;

  constructor() {
    super(view('warGodLost'));
  }
  protected get timeLabel() {
    return this.uiView!.labTime;
  }

  Open(rewards: readonly stBaseItemInfo[] = [], insId = 0) {
    // Has to be set before openFor, because Draw spreads m_Data without a fallback.
    this.m_Data = rewards;
    this.openFor(InsMapType.IMT_ChiYou, insId);
  }
  override Draw() {
    layRewards(this.uiView!.listRwd, thingsOf([...this.m_Data!]), GAP);
    this.uiView!.labName.text = this.instance?.typeName ?? '';
    this.nameWaysOut(this.uiView!);
  }

  protected override taps(): Taps<'warGodLost'> {
    return this.waysOut();
  }
  override Closed() {
    super.Closed();
    const { field, m_BackHome: goesBack } = this;
    // The argument is true if the player goes home or the field is already open. Without a field
    // there is nothing to close.
    field?.CloseRelativeLay(goesBack || field.isOpen);
    this.m_MapAcType = 0;
  }
}
