/** A title, with the way to earn it. */

import { GOLD, JADE } from '#customUI/buttonLooks';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { LT } from '#utils/StrUtils';
import { GameAction } from '../managers/GameAction';
import { TipMsg } from '../tips/TipMsg';
import { LookRow } from './LookRow';
import type { ShownTitle } from './MgrTitle';

/**
 * Renders a `ShownTitle` as a row with attributes, picture, description, time left and one button.
 * Whether the title is owned and worn decides the button's label, colours and visibility, and
 * `wear` branches on the same ownership flag.
 */
const TAKE_OFF = 100693;
const USE = 100881;
const GO = 100882;
const NOT_TODAY = 100942;

export class TitleItem extends LookRow {
  protected override showData(title: ShownTitle | null) {
    if (!title) return;
    const { tpl, act, wear, time } = title;
    this.fillChildren({
      ...this.attrs(tpl.attr),
      ground: `ui/baseImg/row${wear ? '_light' : ''}.png`,
      imgTitle: { dataSource: tpl.id, alpha: act ? 1 : 0.55 },
      htmlAct: tpl.appendDesc || tpl.desc,
      labTime: act ? this.timeLeft(time) : '',
      btnWear: {
        label: LT(wear ? TAKE_OFF : act ? USE : GO),
        ...(act ? JADE : GOLD),
        visible: act || !!tpl.gameActionID,
      },
    });
  }

  /**
   * Wearing and taking off send the same message; `MgrTitle` changes the current title only when
   * it receives "13.2".
   */
  protected wear() {
    const { tpl, act } = this.dataSource as ShownTitle;
    const { SvrOpenDay } = GlobalData.data;
    if (act) GlobalRef.s_TitleMgr.send2svr('13.2', { titleId: tpl.id });
    else if (tpl.openDay && tpl.openDay !== SvrOpenDay) TipMsg.messageLocal(NOT_TODAY);
    else GameAction.doAction(tpl.gameActionID);
  }
}
