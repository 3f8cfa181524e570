/** Goods that the members' towns have collected for the player's guild. */

import type { Takes } from '#frame/Notice';
import { TownAsk } from '#logic/entity/territories';
import type { pbSFSingleClan, pbStreetFightRet } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { isMember } from '../clan/membership';
import { TipsCmn } from '../tips/TipsCmn';
import { heapOf } from './towns';

const FOR_ALL = 200824;

export class MgrJDTeamRwd extends TipsCmn<Views['xunBao/jieDouTeamRwd']> {
  /**
   * Starts as an empty heap, so that Draw() has a list before the first answer.
   */
  private rwdArr = heapOf();

  constructor() {
    super(view('xunBao/jieDouTeamRwd'));
  }
  protected override takes(): Takes {
    return { '31.223': this.came, '31.215': this.refused };
  }
  /**
   * The goods are kept even if the window is closed; only the drawing needs the view.
   */
  private came({ infos }: Pick<pbSFSingleClan, 'infos'>) {
    this.rwdArr = heapOf(infos);
    if (this.isOpen) this.Draw();
  }
  /**
   * 31.215 answers the other town queries too, so the query type is checked. A refusal is treated
   * as an empty heap, which replaces goods displayed earlier.
   */
  private refused({ thecode, querymsg }: pbStreetFightRet) {
    if (thecode && querymsg?.querytype === TownAsk.guild) this.came({ infos: [] });
  }

  override CanOpen(): boolean {
    return super.CanOpen() && isMember();
  }
  override Opened() {
    this.uiView!.labRwdTip.text = LT(FOR_ALL);
    // Requested at each opening. What is drawn until then is the last known heap.
    this.send2svr('31.214', { querytype: TownAsk.guild });
    super.Opened();
  }
  override Draw() {
    const { rwdBox, imgNull, listItem } = this.uiView!;
    // Exactly one of the two is visible: the goods, or the picture for none.
    rwdBox.visible = this.rwdArr.length > 0;
    imgNull.visible = !rwdBox.visible;
    listItem.array = this.rwdArr;
  }
}
