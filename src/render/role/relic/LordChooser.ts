/** Selects the lord for a line-up, and the lord's war formation. */

import { handler } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import type { Takes } from '#frame/Notice';
import { EntityLeadroleMgr } from '#logic/entity/EntityLeadroleMgr';
import { lineUps } from '#logic/entity/LineUps';
import { isAwake, LORDS } from '#logic/entity/lords';
import { CmnTable } from '#logic/tables/CmnTable';
import type { pbZhenFaQueryRet } from '#netData';
import { type Views, view } from '#views';
import type { MgrFormation } from '../../card/MgrFormation';
import { TipMsg } from '../../tips/TipMsg';
import { TipsCmn } from '../../tips/TipsCmn';

interface Choice {
  /** The editor that opened this window. */
  man: Pick<MgrFormation, 'SetLord' | 'isOpen'>;
  /**
   * Kind of the line-up being edited, handed back to the editor with the chosen lord.
   */
  fmtType: number;
  /** The present lord, 0 for none. */
  index: number;
}

/**
 * Positions of the two tabs in `tabKind`.
 */
const [LORD, ARRAY] = [0, 1];
/** Result code after a lord has got an array. */
const ARRAY_GIVEN = 18;

/**
 * The two tabs work differently: picking a lord goes straight to the editor and closes the window,
 * while a change of array comes back as a server message, is written to the lord and redraws the
 * lists.
 */
export class LordChooser extends TipsCmn<Views['lordChoice'], Choice> {
  constructor() {
    super(view('lordChoice'));
  }

  protected override takes(): Takes {
    return { '2.83': this.redraw, '2.82': this.arrayGiven, circleUpdate: this.redraw };
  }
  /** The line-up's lord now uses the array; 0 for none. */
  private arrayGiven({ thecode, parm1 }: pbZhenFaQueryRet) {
    // The code is reported first, so that failures are told as well; only `ARRAY_GIVEN` goes on to
    // change the lord.
    TipMsg.StrErr('2.82', thecode);
    if (thecode !== ARRAY_GIVEN || !this.m_Data) return;
    EntityLeadroleMgr.getMe().getData(this.m_Data.index).m_ZhenFa = parm1;
    // Announces the change to everything that listens, including this window, which redraws
    // through `takes`.
    this.RpcTo('circleUpdate');
  }
  private redraw() {
    if (this.isOpen) this.Draw();
  }

  override InitLay() {
    const { tabKind } = this.uiView!;
    tabKind.selectHandler = handler(this, this.redraw);
  }

  override Opened() {
    this.uiView!.tabKind.selectedIndex = LORD;
    // Draws explicitly, as the tab may already have been at `LORD` and then there is no change of
    // selection to react to.
    this.Draw();
  }

  override Draw() {
    const { tabKind, listLord, listArray } = this.uiView!;
    const { index, fmtType } = this.m_Data!;
    const lords = LORDS.map((id) => EntityLeadroleMgr.getMe().getData(id));
    // Everything except the array tab shows the lords, even a tab index of -1, so exactly one list
    // is visible.
    listLord.visible = tabKind.selectedIndex !== ARRAY;
    listArray.visible = !listLord.visible;
    listLord.array = lords.map((data) => ({
      data,
      acted: isAwake(data),
      isEquiped: data.index === index,
      teamEquip: lineUpWith(data.index, data.index === index ? fmtType : undefined),
      // Tapping the present lord removes him: with `index` 3, tapping lord 3 passes 0, and tapping
      // lord 5 passes 5.
      choose: () => this.choose(data.index === index ? 0 : data.index),
    }));
    // Undefined if `index` matches no lord; the arrays are listed all the same.
    const relic = lords.find((lord) => lord.index === index);
    listArray.array = CmnTable.GetLBList('leadrolezhenfazhu_cp').map((tpl) => ({
      tpl,
      relic,
      info: EntityLeadroleMgr.getMe().arrays,
    }));
  }

  private choose(lord: number) {
    const { man, fmtType } = this.m_Data!;
    man.SetLord(fmtType, lord);
    this.TurnOff();
  }
}

/** Name of a line-up that uses the lord, preferably the one being edited. */
function lineUpWith(lord: number, chosenFor: number | undefined): string {
  // `flat` accepts both forms: a single kind 2 becomes [2], and kinds [1, 4] stay [1, 4]. `??`
  // keeps a kind of 0 as a valid choice.
  const names = [chosenFor ?? lineUps.kindsOf(lord)].flat().map(CardFormatDefine.getFmtName);
  // Kinds without a name are passed over; a lord in no line-up gets an empty text.
  return names.find(Boolean) ?? '';
}
