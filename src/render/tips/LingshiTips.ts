/** Details of an ornament in the bag or on a hero, with the possible actions. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityItem } from '#logic/entity/EntityItem';
import { gainAt, OrnamentMove } from '#logic/entity/ornaments';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbLSEquip, stBaseAttrInfo } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { canForge } from '../card/lingshi/readiness';
import { heroAtHand } from '../item/heroAtHand';
import { betterOrnament } from '../item/ornamentChoice';
import { nameIn } from './itemName';
import { LayLingshiResolve } from './LayLingshiResolve';
import { PanelIntro } from './PanelIntro';
import { TipsCmn } from './TipsCmn';

/** An ornament in the format of bags and heroes. */
export interface OrnamentEntry {
  info: Pick<pbLSEquip, 'baseid' | 'onlyid' | 'intenlv' | 'MaxIntenLv' | 'attr'>;
  /** An item of its kind. */
  infos: EntityItem;
  /** Slot on the hero; only set for worn ornaments. */
  index?: number;
  cardid?: number;
  /** The hero it is being improved for. */
  cardonlyid?: number;
}

const RULES = 200389;
const COLUMNS = 2;
const ROW = 34;

export class LingshiTips extends TipsCmn<Views['lingshitips'], OrnamentEntry> {
  protected override readonly opensAbove = true;
  /**
   * Whether the ornament was opened from the bag, and so isn't worn by a hero.
   */
  private m_FromBag = false;
  private m_HideBtn = false;

  constructor() {
    super(view('lingshitips'));
  }

  /**
   * The flags are set before open because Draw decides by them which buttons to show.
   */
  Open(entry: any, fromBag = false, hideButtons = false) {
    this.m_FromBag = fromBag;
    this.m_HideBtn = hideButtons;
    this.open(entry);
  }

  override Draw() {
    const { info, infos } = this.m_Data!;
    const { boxItem, labName, labEff, htmlDesc, boxDesc } = this.uiView!;
    boxItem.dataSource = infos;
    nameIn(labName, infos.baseInfo!, info.MaxIntenLv);
    labEff.text = `(${GetLB('lingshi_cp').getDetail(info.baseid)?.posname ?? ''})`;
    htmlDesc.innerHTML = StrUtils.FmtHtm(infos.baseInfo!.desc, htmlDesc.color, 22);
    // Measured after the text is set, since the height of the box follows from that of the
    // description.
    boxDesc.height = htmlDesc.y + htmlDesc.height + 16;
    this.drawAttrs();
    this.UpdataBtn();
  }

  /**
   * Either part can be missing: without a base attribute or extra attributes its box is hidden.
   */
  private drawAttrs() {
    const { boxBase, boxBaseAttr, boxRandom, listRandom: list } = this.uiView!;
    const { attr, MaxIntenLv } = this.m_Data!.info;
    const { baseattr, exattrs = [] } = attr ?? {};
    // Extra attributes of type 0 are empty and left out. The rest include the gain for the
    // strengthening level, while the base attribute below is shown as it is.
    const random = exattrs
      .filter(({ attrtype }) => attrtype)
      .map((extra) => toAttr(extra, MaxIntenLv));
    boxBase.visible = !!baseattr;
    if (baseattr) boxBaseAttr.dataSource = toAttr(baseattr);
    boxRandom.visible = random.length > 0;
    const rows = Math.ceil(random.length / COLUMNS);
    // Three attributes need two rows, so 2 * (34 + spaceY) - spaceY: two rows with one gap between
    // them.
    list.height = rows * (ROW + list.spaceY) - list.spaceY;
    list.array = random;
    boxRandom.height = list.y + list.height + 10;
  }

  /** Ornaments in the bag can only be forged; worn ones can also be replaced. */
  UpdataBtn() {
    // Visibility is set before renderBtns, so that the arrangement can take account of hidden
    // buttons.
    const { boxBtn, btnChange, btnoff, imgTipChange, imgTipForge } = this.uiView!;
    boxBtn.visible = !this.m_HideBtn;
    btnChange.visible = btnoff.visible = !this.m_FromBag;
    boxBtn.renderBtns();
    const { info, index } = this.m_Data!;
    // Without a hero both hints stay off, as for ornaments in the bag.
    const hero = this.m_FromBag ? undefined : heroAtHand();
    // Compared with undefined because slot 0 would fail a plain truth test.
    imgTipChange.visible = !!hero && index !== undefined && !!betterOrnament(hero, index);
    imgTipForge.visible = !!hero && canForge(info, hero);
  }

  protected override taps(): Taps<'lingshitips'> {
    return {
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
      btnresolve: () => LayLingshiResolve.getMe().TurnOn(),
      btnChange: this.change,
      btnforge: this.forge,
      btnoff: this.takeOff,
    };
  }

  /**
   * The entry is read before TurnOff, so the next window doesn't depend on what closing does to
   * this one.
   */
  private change() {
    const { index = 0, cardid, info: equip } = this.m_Data!;
    this.TurnOff();
    GlobalRef.s_Lingshichange.open({ index, equip, cardid });
  }

  private forge() {
    const entry = this.m_Data!;
    this.TurnOff();
    // Writes to the entry itself, which the forge window receives. An id of 0 stands for no hero.
    entry.cardonlyid = this.m_FromBag ? 0 : (heroAtHand()?.OId ?? 0);
    GlobalRef.s_Lingshiop.open(entry);
  }

  /**
   * The ornament is identified by its object id, not by its kind. The popup closes without waiting
   * for the answer.
   */
  private takeOff() {
    const itms = [{ itemid: this.m_Data!.info.onlyid, itemcount: 0 }];
    const cardonlyid = heroAtHand()?.OId ?? 0;
    this.send2svr('3.165', { optype: OrnamentMove.takeOff, cardonlyid, itms });
    this.TurnOff();
  }
}

/** Includes what strengthening adds to extra attributes. */
function toAttr({ attrtype: type, attrvalue }: stBaseAttrInfo, level = 0) {
  // Level 0 is the default, also if an ornament has no level. With a value of 100 and a gain of 20
  // the result is 120.
  return { type, value: attrvalue + gainAt(level, type) };
}
