/** Asks whether to use a charm that protects the player's towns from attacks for some hours. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { GlobalData } from '#logic/data/GlobalData';
import { makeItem } from '#logic/entity/ItemTool';
import { TownAsk } from '#logic/entity/territories';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { HOUR, MINUTE } from '#utils/seconds';
import { AskBox, type Question } from '../msgBox/AskBox';
import { TipMsg } from '../tips/TipMsg';

const [USE, NOBODY_COMES, HOURS, MINUTES, NONE] = [200765, 200766, 100598, 100328, 101002];

export class AvoidPanel extends AskBox {
  ask() {
    // The charm is described whether or not the player has one; the count is checked on
    // confirmation.
    const charm = makeItem(GlobalID.getVal(GameValue.townCharm));
    const name = cStr(
      `[${charm.baseInfo.name}]*1`,
      QualityDefine.GetColorBigIn(charm.baseInfo.quality),
    );
    const lasts = GlobalID.getVal(GameValue.townCharmLasts);
    this.open({ desc: `${LT(USE)}${name}，接下来${spanOf(lasts)}${LT(NOBODY_COMES)}` });
  }
  override Draw() {
    this.uiView!.boxTips.visible = false;
    this.showMessage(this.m_Data!.desc);
  }
  protected confirmed(_question: Question) {
    // Counted now rather than when asking, because the bag can change while the question is open.
    const charms = GlobalData.data.GetBag.GetItemCnt(GlobalID.getVal(GameValue.townCharm));
    if (!charms) TipMsg.messageLocal(NONE);
    else this.send2svr('31.214', { querytype: TownAsk.protect });
  }
}

/**
 * Writes a duration in hours and minutes and drops seconds. 5400 gives 1 hour and 30 minutes, 7200
 * gives just 2 hours, and 30 gives 0 minutes.
 */
function spanOf(seconds: number): string {
  const hours = Math.floor(seconds / HOUR);
  const minutes = Math.floor((seconds % HOUR) / MINUTE);
  const inHours = hours ? hours + LT(HOURS) : '';
  // Zero minutes are left out after full hours, but kept if there are no hours, so the text is
  // never empty.
  return inHours + (minutes || !hours ? minutes + LT(MINUTES) : '');
}
