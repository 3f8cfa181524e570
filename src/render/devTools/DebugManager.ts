/**
 * Debug panel with a hero's attributes: basic ones, those added by other features, and the result.
 * Shows the hero of the hero panel or, if that is closed, the leader.
 */

import { classOf } from '#classes';
import type { PointerInput } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { AttrDefine } from '#enmu/role';
import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import { AttrUtils } from '#logic/entity/AttrUtils';
import { CardUtils } from '#logic/entity/CardUtils';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';

export class DebugManager extends MgrCmn<Views['ceshi']> {
  override leavesOthers = true;

  constructor() {
    super(view('ceshi'));
  }

  protected override takes(): Takes {
    // Both notices lead to the same redraw, which does nothing while the panel is closed;
    // `BeforeTurnOn` fills it at the next opening.
    return { UIE_CARD_REFRESH: this.redraw, cardrefresh: this.redraw };
  }
  private redraw() {
    if (this.isOpen) this.draw();
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { noShield: true, isIgnore: true });
    // Just this handle reacts to the press, but `drag` moves the whole panel with it.
    lay.imgDrag.on('press', this, this.drag);
  }

  override BeforeTurnOn() {
    this.draw();
  }

  private draw() {
    // An id of 0 or below counts as no hero shown, and the leader is taken instead.
    const shown = classOf('MgrHeroLay').getMe().currID;
    const hero = CardUtils.getCard(shown > 0 ? shown : GlobalData.data.LeaderID);
    // Without a hero the panel keeps what it showed before.
    if (!hero) return;
    const { labName, labCP, listBase, listEx, listAttr } = this.uiView!;
    labName.text = hero.Name;
    labCP.text = String(hero.Cp);
    listBase.array = rowsOf(AttrUtils.getBaseAttr(AttrDefine.CARD, hero.OnlyID));
    listEx.array = rowsOf(AttrUtils.getExtAttr(AttrDefine.CARD, hero.OnlyID));
    // Asked for separately and not summed up from the two lists above, so the three can be
    // compared with each other.
    listAttr.array = rowsOf(AttrUtils.getFinalAttr(AttrDefine.CARD, hero.OnlyID));
  }

  private drag(input: PointerInput) {
    input.drag(this.uiView!);
  }
}

/**
 * Puts the number of the type before its name. Values are rounded to two places, and `Number`
 * drops trailing zeros again: 12.3456 becomes 12.35, and 3 stays 3 instead of 3.00.
 */
function rowsOf(attrs: readonly Attr[]) {
  return attrs.map(({ type, value }) => ({
    labAttr: `${type} ${AttrKind.GetAttrName(type)}`,
    labValue: AttrKind.GetAttrShowStr(type, Number(value.toFixed(2))),
  }));
}
