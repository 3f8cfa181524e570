/** Fragments of a hero, who can be created from enough of them. */

import { classOf } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { canBeSold } from '#logic/entity/sale';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { StageMgr } from '../StageMgr';
import { GetWayTip } from './GetWayTip';
import { nameIn } from './itemName';
import { TipComposeHeroes } from './TipComposeHeroes';
import { TipMsg } from './TipMsg';
import { TipsCmn } from './TipsCmn';

/** Result code to show without asking the server. */
const TOO_FEW = 1;
/**
 * Item type for which `QueryMerage` answers a shortage itself instead of sending the request.
 */
const FRAGMENT = 19;

/** Button positions. */
const LEFT = 94;
const MIDDLE = 282;
const RIGHT = 470;

export class TipSuiPian extends TipsCmn<Views['suipiantips'], EntityItem> {
  constructor() {
    super(view('suipiantips'));
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { maxZOrder: true });
  }

  override Draw() {
    const fragments = this.m_Data!;
    // `hero` and `QueryMerage` read `fragTpl`, so a missing one is looked up before the buttons
    // are drawn.
    if (!fragments.fragTpl) ItemUtils.GetItemData(fragments);
    const row = fragments.baseInfo!;
    const { boxItem, boxHead, labName, labType, htmlUse, htmlDesc, boxBtn } = this.uiView!;
    boxHead.dataSource = fragments;
    nameIn(labName, row);
    labType.text = row.typeName;
    htmlUse.innerHTML = StrUtils.FmtHtm(row.useFor, undefined, 24);
    htmlDesc.innerHTML = StrUtils.FmtHtm(row.desc, htmlDesc.color, 22);
    // Depends on the height of the text above, so both texts must be set first. With `htmlUse` at
    // 40 and 50 high, `htmlDesc` starts at 102; if that is 60 high, the box gets 182.
    htmlDesc.y = htmlUse.y + htmlUse.height + 12;
    boxItem.height = htmlDesc.y + htmlDesc.height + 20;
    // Without an `i64Id` the whole button box is hidden, whatever `drawButtons` decides for the
    // single buttons.
    boxBtn.visible = !!fragments.i64Id;
    this.drawButtons();
  }

  private drawButtons() {
    const row = this.m_Data!.baseInfo!;
    const { btnComp, btnMelt, btnWay, btnDetail } = this.uiView!;
    btnComp.visible = this.m_CanOp;
    btnMelt.visible = this.m_CanOp && canBeSold(row);
    btnWay.visible = !StrUtils.isEmpty(row.getWay);
    btnDetail.visible = !!this.hero;
    this.DrawAdp();
  }

  /** Centres a single button. */
  DrawAdp() {
    const { btnComp, btnMelt, btnWay } = this.uiView!;
    // `btnDetail` isn't counted, as it keeps its own place. All three buttons stand at 94, 282 and
    // 470; without `btnMelt`, `btnWay` moves to 94 and `btnComp` stays at 470.
    const isAlone = [btnComp, btnMelt, btnWay].filter(({ visible }) => visible).length === 1;
    btnMelt.x = isAlone ? MIDDLE : LEFT;
    btnWay.x = isAlone || btnMelt.visible ? MIDDLE : LEFT;
    btnComp.x = isAlone ? MIDDLE : RIGHT;
  }

  /** The resulting hero; undefined if there are several. */
  private get hero(): number | undefined {
    // A missing `fragTpl` counts as no products, which also gives undefined and hides `btnDetail`.
    const products = this.m_Data!.fragTpl?.products ?? [];
    return products.length === 1 ? products[0]!.first : undefined;
  }

  protected override taps(): Taps<'suipiantips'> {
    const fragments = this.m_Data!;
    return {
      btnComp: this.QueryMerage,
      ...this.closingAfter({
        btnMelt: () => classOf('TipSellCardSoul').getMe().open(fragments),
        btnWay: () => GetWayTip.getMe().openID(fragments.dwBaseId),
        // The assertion holds because `drawButtons` shows this button only if there is a hero.
        btnDetail: () => GlobalRef.s_CardTujianMgr.OpenTJ(this.hero!),
      }),
    };
  }

  /** Creates one hero, or asks how many. */
  QueryMerage() {
    const { dwBaseId, dwCount, fragTpl, baseInfo } = this.m_Data!;
    // A missing or zero `reqNum` becomes infinity, so the result is 0 heroes instead of a division
    // by zero. With 130 fragments at 50 each it is 2, and the popup for the number opens; with 75
    // it is 1, which is requested directly. `itemcount` therefore carries heroes, not fragments.
    const heroes = Math.floor(dwCount / (fragTpl?.reqNum || Number.POSITIVE_INFINITY));
    if (heroes >= 2) TipComposeHeroes.getMe().OpenLay(heroes, dwBaseId, this.m_Data!);
    else if (!heroes && baseInfo!.type === FRAGMENT) {
      TipMsg.StrErr('3.44', TOO_FEW);
      this.TurnOff();
    } else this.send2svr('3.43', { useinfos: [{ itemid: dwBaseId, itemcount: heroes }] });
  }
}
