/** Details of an artifact, worn or in the bag, with its attributes and actions. */

import { classOf } from '#classes';
import { CmnFrame } from '#frame/CmnFrame';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityItem } from '#logic/entity/EntityItem';
import { artifactStep } from '#logic/entity/gearAttrs';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { heroAtHand } from '../item/heroAtHand';
import { nameIn } from '../tips/itemName';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';
import { LayGodWeaponInten } from './LayGodWeaponInten';
import { LayGodWeaponReburn } from './LayGodWeaponReburn';
import { LayGodWeaponTurn } from './LayGodWeaponTurn';

const RULES = 101984;
const NOTHING_TO_RECAST = 200760;
const COLUMNS = 2;
/**
 * Height in px that the list gets for each row of attributes.
 */
const ROW_HEIGHT = 38;

export class LayGodWeapon extends TipsCmn<Views['xianqitips'], EntityItem> {
  constructor() {
    super(view('xianqitips'));
  }

  /**
   * Sizes the boxes from the top down. Each height is derived from content that was filled in just
   * before, so filling and measuring must stay in this order.
   */
  override Draw() {
    const artifact = this.m_Data!;
    const { boxItem, labName, labType, labCP, boxAttr, listAttrs, boxEff, htmlEff, htmlDesc } =
      this.uiView!;
    // `param1` is the artifact's level. If there is no step for it, the window falls back to no
    // attributes, a score of 0 and a hidden effect box.
    const step = artifactStep(artifact.dwBaseId, artifact.param1);
    const attrs = step?.attr ?? [];
    boxItem.dataSource = artifact;
    nameIn(labName, artifact.baseInfo!, artifact.param1);
    if (CmnFrame.GetIns.IsDebug) labName.text += `\n${artifact.i64Id || ''}`;
    labType.text = artifact.equipInfo!.typeName;
    labCP.text = `${step?.cp ?? 0}`;
    listAttrs.array = attrs;
    // An odd number of attributes still needs a full row: 5 attributes give ceil(5 / 2) = 3 rows,
    // so 114 px. Without attributes the height is 0.
    listAttrs.height = Math.ceil(attrs.length / COLUMNS) * ROW_HEIGHT;
    boxAttr.height = listAttrs.y + listAttrs.height + 8;
    boxEff.visible = !StrUtils.isEmpty(step?.desc ?? '');
    // `boxEff.visible` is true only if the step exists and has a description, which is what makes
    // `step!` hold here.
    htmlEff.innerHTML = boxEff.visible ? StrUtils.FmtHtm(step!.desc, undefined, 24) : '';
    boxEff.height = htmlEff.y + htmlEff.height + 8;
    htmlDesc.innerHTML = StrUtils.FmtHtm(artifact.equipInfo!.desc);
    this.drawButtons();
  }

  private drawButtons() {
    const { boxBtn, btnOn, btnOff, btnChange, btnResolve } = this.uiView!;
    const { i64Id } = this.m_Data!;
    // An artifact without an id of its own can't be named in a request, so it gets no buttons,
    // whatever `m_CanOp` says.
    boxBtn.visible = this.m_CanOp && !!i64Id;
    const isWorn = GlobalRef.s_CEquipMgr.getCardOidByEquip(i64Id) > 0;
    btnOff.visible = btnChange.visible = isWorn;
    // Putting on needs a hero to receive the artifact, because the request carries that hero's id.
    btnOn.visible = !isWorn && !!heroAtHand();
    btnResolve.visible = !isWorn;
    boxBtn.renderBtns();
  }

  /**
   * The artifact and its wearer are read when this map is built, but `heroAtHand()` in `btnOn` is
   * read at the tap.
   */
  protected override taps(): Taps<'xianqitips'> {
    const artifact = this.m_Data!;
    const { i64Id, param1: level, equipInfo } = artifact;
    const wearer = GlobalRef.s_CEquipMgr.getCardOidByEquip(i64Id);
    return {
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
      ...this.closingAfter({
        btnOn: () => this.send2svr('3.6', { i64WearId: i64Id, cardonlyid: heroAtHand()?.OId ?? 0 }),
        btnOff: () => this.send2svr('3.7', { itemid: i64Id, cardonlyid: wearer }),
        btnChange: () =>
          classOf('LayEquipChange').getMe().open({ index: equipInfo!.index, equip: artifact }),
        btnIntens: () => LayGodWeaponInten.getMe().open(artifact),
        btnRedo: () => {
          // At level 0 there is nothing to refund, so a message replaces the question.
          if (level > 0) LayGodWeaponReburn.getMe().open(artifact);
          else TipMsg.messageLocal(NOTHING_TO_RECAST);
        },
        btnTurn: () => LayGodWeaponTurn.getMe().open(artifact),
        btnResolve: () => GlobalRef.s_EquipResolve.openItem(artifact),
      }),
    };
  }
}
