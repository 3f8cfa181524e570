/** Upgrades a skin. Shows the attributes before and after, and the cost. */

import { AttrKind } from '#enmu/AttrKind';
import { attrsOfSkin, skinLevel } from '#logic/entity/skins';
import { IntPair } from '#logic/tables/IntPair';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { StageMgr } from '../../StageMgr';
import { TipsCmn } from '../../tips/TipsCmn';
import type { SkinChoice } from './TipHeroFashion';

export class TipFashionUp extends TipsCmn<Views['yingxiongpifu1'], SkinChoice> {
  constructor() {
    super(view('yingxiongpifu1'));
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { maxZOrder: true });
  }

  override Draw() {
    const { tpl, lev } = this.m_Data!;
    const lay = this.uiView!;
    // No row for the next level means that the skin is fully upgraded. Then the label shows one
    // level only, and labFull takes the place of the button.
    const next = skinLevel(tpl!.id, lev + 1);
    const nextAttrs = next ? attrsOfSkin(tpl!.id, lev + 1) : [];
    lay.boxSkin.dataSource = this.m_Data;
    lay.labLev.text = next
      ? `${StrUtils.ToLev(lev)} → ${StrUtils.ToLev(lev + 1)}`
      : StrUtils.ToLev(lev);
    // Rows follow the attributes of the current level, and the next value is matched by type, not
    // by position.
    lay.listAttr.array = attrsOfSkin(tpl!.id, lev).map(({ type, value }) => {
      const after = nextAttrs.find((attr) => attr.type === type);
      return {
        name: AttrKind.GetAttrName(type),
        value: AttrKind.GetAttrShowStr(type, value),
        next: after ? `→ ${AttrKind.GetAttrShowStr(type, after.value)}` : '',
      };
    });
    lay.labFull.visible = !next;
    lay.btnUp.visible = !!next;
    const [cost] = next ? IntPair.parseToArray(next.cost) : [];
    lay.imgTip.visible = lay.boxCost.showPrice(cost?.type, cost?.value);
  }

  /**
   * TipHeroFashion calls this after each of its redraws with the choice selected there. The data
   * must be replaced, because raise() reads the skin from it. The default look has nothing to
   * upgrade, so it closes the window.
   */
  refresh(choice: SkinChoice) {
    if (!this.isOpen) return;
    if (!choice.tpl) return this.TurnOff();
    this.m_Data = choice;
    this.Draw();
  }

  protected override taps(): Taps<'yingxiongpifu1'> {
    return { btnUp: this.raise };
  }
  /**
   * Changes nothing locally. The new level comes back through TipHeroFashion.OnGradeRet, whose
   * redraw calls refresh().
   */
  private raise() {
    this.send2svr('2.122', { fashionid: this.m_Data!.tpl!.id });
  }
}
