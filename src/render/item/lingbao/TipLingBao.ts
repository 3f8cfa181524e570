/** Details of a treasure with the possible actions. Heroes activate their own treasure here. */

import { classOf } from '#classes';
import { AttrKind } from '#enmu/AttrKind';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { treasureRow, treasureSteps } from '#logic/entity/treasures';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { untilAnswered } from '../../RequestLock';
import { nameIn } from '../../tips/itemName';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { TipsCmn } from '../../tips/TipsCmn';
import { heroAtHand } from '../heroAtHand';
import { MgrLBChongZhu } from './MgrLBChongZhu';
import { MgrLingBaoInten } from './MgrLingBaoInten';
import { canUp, scoreOf, wearerOf } from './treasureWork';

/**
 * Plain data for a treasure that need not exist as an item; itemOf turns it into one for display.
 */
interface Preview {
  dwBaseId: number;
  /** The hero's template. */
  cardid?: number | undefined;
  param1?: number;
}

/**
 * Position of the treasure among a hero's equipment, the same for every lookup here and for
 * LayEquipChange.
 */
const SLOT = 4;
/**
 * Value of type in the treasure's row for which drawAttrs compares the camps.
 */
const BOUND = 1;
const RULES = 101985;
const HALVED = 101502;
const OPENS = 101148;
const NOT_ACTIVE = 100729;
const OWN = 100730;
const NEEDS_STARS = 201120;
const RAISE = 100825;
const HIGHEST = 100528;

const ACTIVE = '#494949';
const PALE = '#7c7c7c';
const LEVEL = '#d0620b';
const ROW = 38;

type Step = Row<'lingbaoqiqnghua_cp'>;

export class TipLingBao extends TipsCmn<Views['yibaotips'], EntityItem> {
  /**
   * Template of the hero a preview belongs to. 0 means none was given, and getCardTpl then looks
   * for a hero itself.
   */
  private m_CardID = 0;

  constructor() {
    super(view('yibaotips'));
  }

  protected override takes(): Takes {
    return {
      equipBagRefresh: this.wornChanged,
      '3.119': this.activated,
      itemCmdUpdateBagItem: this.refresh,
    };
  }

  /** Treasures in rewards and shops have no actions. */
  Open(treasure: EntityItem | Preview, canOperate = false) {
    // Set on each opening, so the hero of an earlier preview doesn't linger. It comes before open
    // because the drawing reads it through getCardTpl.
    this.m_CardID = 'cardid' in treasure ? (treasure.cardid ?? 0) : 0;
    const item = treasure instanceof EntityItem ? treasure : itemOf(treasure);
    this.open(item, canOperate);
  }

  /** Follows the hero when he puts on another treasure. */
  private wornChanged() {
    if (!this.isOpen) return;
    const worn = this.wornHere;
    // Replaces the shadow with the real item after activation, and one treasure with the next
    // after a change. A window without actions keeps what it was opened with, and taking the
    // treasure off leaves the last data in place.
    if (worn && this.m_CanOp) this.m_Data = worn;
    this.refresh();
  }
  /**
   * Doesn't change the shown treasure itself; the switch to the worn one happens in wornChanged.
   */
  private activated({ thecode }: { thecode: number }) {
    TipMsg.StrErr('3.119', thecode);
    this.refresh();
  }
  private refresh() {
    if (!this.isOpen) return;
    this.Draw();
    // After Draw, because the boxes get their heights there.
    this.Resize();
  }

  /**
   * What the current hero wears, which can differ from the treasure on display.
   */
  private get wornHere(): EntityItem | undefined {
    const hero = heroAtHand();
    return hero && GlobalRef.s_CEquipMgr.getEquip(hero.OId, SLOT);
  }

  /**
   * The hero for whom score, camp and effects are judged. A previewed hero comes first, then the
   * wearer, then the current hero and finally the leader, so that a treasure from the bag or a
   * shop has one too.
   */
  getCardTpl(): Row<'cards_cp'> | undefined {
    if (this.m_CardID) return GetLB('cards_cp').getDetail(this.m_CardID);
    const hero = wearerOf(this.m_Data!) ?? heroAtHand();
    return (hero ?? CardUtils.getCard(GlobalData.data.LeaderID))?.Tpl;
  }

  // ---- display ----------------------------------------------------------------------------------

  override Draw() {
    const treasure = this.m_Data!;
    const { boxItem, equipname, labCP, labType, itemdesc } = this.uiView!;
    const row = treasureRow(treasure.dwBaseId);
    const steps = treasureSteps(treasure.dwBaseId);
    boxItem.dataSource = treasure;
    nameIn(equipname, treasure.baseInfo!, treasure.param1);
    labCP.text = `${scoreOf(treasure, this.getCardTpl())}`;
    labType.text = row?.desc ?? '';
    itemdesc.innerHTML = StrUtils.FmtHtm(row?.idesc ?? '', PALE, 23);
    // The level is the index of its step. Beyond the table this is undefined, and drawAttrs then
    // shows the item's own attributes alone.
    this.drawAttrs(steps[treasure.param1]);
    this.drawEffects(steps);
    this.drawButtons(steps);
  }

  private drawAttrs(step: Step | undefined) {
    const { boxBaseAttr, listBaseAttr, labAddAttr } = this.uiView!;
    const { equipInfo, dwBaseId } = this.m_Data!;
    const all = [equipInfo?.attrs ?? '', step?.attrs ?? ''].flatMap((text) =>
      AttrKind.GetStrToPair(text),
    );
    const attrs = AttrKind.AddAttrsByArray([], all);
    const row = treasureRow(dwBaseId);
    boxBaseAttr.visible = attrs.length > 0;
    listBaseAttr.array = attrs;
    // Two attributes share a row: 3 of them need 2 rows, which makes 76. The height of the
    // surrounding box is derived from this, so the list comes first.
    listBaseAttr.height = Math.ceil(attrs.length / 2) * ROW;
    boxBaseAttr.height = listBaseAttr.y + listBaseAttr.height + 8;
    // The note appears only for this type of treasure, and only if the judged hero is of another
    // camp.
    const isForOthers = row?.type === BOUND && row.camp !== this.getCardTpl()?.camp;
    labAddAttr.text = isForOthers ? LT(HALVED) : '';
  }

  /** Effects of a hero's own treasure, which only work for him. */
  private drawEffects(steps: readonly Step[]) {
    const { boxEff, htmlEff, labEff } = this.uiView!;
    const { dwBaseId, param1, i64Id } = this.m_Data!;
    // Sign of the hero the treasure belongs to. Without one the treasure has no effects of this
    // kind and the box is hidden.
    const family = treasureRow(dwBaseId)?.card;
    const rows = steps.filter(({ buffDesc }) => !StrUtils.isEmpty(buffDesc));
    boxEff.visible = !!family && rows.length > 0;
    if (!boxEff.visible) return;
    const isHis = this.getCardTpl()?.sign === family;
    const lines = rows.map(({ level, buffDesc }) => {
      // At level 10 the effects of levels up to 10 are lit and one of level 20 stays pale. For
      // another hero all are pale, whatever the level.
      const isOn = isHis && level <= param1;
      const mark = cStr(`${LT(OPENS)}${level}] `, isOn ? LEVEL : PALE, 22);
      return mark + cStr(buffDesc, isOn ? ACTIVE : PALE, 23);
    });
    htmlEff.innerHTML = lines.join('<br/>');
    // The text must be set before this, as its height determines that of the box.
    boxEff.height = htmlEff.y + htmlEff.height + 8;
    const owner = CardUtils.getNameBySign(family!);
    // The page of the leader's appearances only shows a copy of what he wears.
    const ofLeader = CardUtils.getEquip(GlobalData.data.LeaderID, SLOT);
    // A treasure with an item id that was opened for a given hero template counts as active,
    // without asking what the player's own heroes wear.
    const ofStranger = !!this.m_CardID && !!i64Id;
    const isActive = ofStranger || !!this.wornHere || ofLeader?.dwBaseId === dwBaseId;
    labEff.text = `(${isActive ? owner + LT(OWN) : LT(NOT_ACTIVE)})`;
  }

  private drawButtons(steps: readonly Step[]) {
    const { boxBtn, boxCost, boxLock, listCost, btnGet, getTip, lockTip } = this.uiView!;
    const { btnRedo, btnChange, btnIntens, tipIntens } = this.uiView!;
    const treasure = this.m_Data!;
    const { cardStar } = GlobalRef.s_LingBaoMgr;
    const hero = heroAtHand();
    // Without a current hero nothing is shut, but the conditions below then hide activation and
    // change on their own.
    const isShut = !!hero && hero.Star < cardStar;
    // An item made from the tables has no id yet; that is how a treasure still to be activated is
    // recognised.
    const isNew = !treasure.i64Id;
    const { wornHere } = this;
    // Activation needs a current hero with enough stars whose slot is free.
    const canGet = isNew && !!hero && !wornHere && !isShut;
    lockTip.text = LT(NEEDS_STARS, [cardStar]);
    boxLock.visible = isShut && this.m_CanOp;
    btnGet.visible = boxCost.visible = canGet;
    btnGet.disabled = false;
    // The first step holds the cost of activation, level 0.
    listCost.array = canGet ? (steps[0]?.itemCost ?? []) : [];
    // Without next, canUp checks the step of the current level, which for a new treasure is its
    // activation; tipIntens below checks the level after it.
    getTip.visible = canUp(treasure);
    btnRedo.visible = btnIntens.visible = !isNew && !isShut;
    // Also needed to take it off.
    const canChange = !!wornHere || GlobalRef.s_CEquipMgr.candidates(SLOT).length > 0;
    btnChange.visible = !!hero && !isShut && canChange;
    // At level 0 there is nothing to reset.
    btnRedo.disabled = !treasure.param1;
    // No row after the current level means the highest is reached. The button then stays visible,
    // greyed and with another label.
    const isHighest = !steps[treasure.param1 + 1];
    btnIntens.gray = isHighest;
    btnIntens.label = LT(isHighest ? HIGHEST : RAISE);
    tipIntens.visible = canUp(treasure, true);
    // btnIntens needs no mention, as it shares its visibility with btnRedo. The buttons are
    // arranged last, when it is settled which are visible.
    boxBtn.visible = this.m_CanOp && [btnGet, btnRedo, btnChange].some(({ visible }) => visible);
    boxBtn.renderBtns();
  }

  // ---- clicks -----------------------------------------------------------------------------------

  protected override taps(): Taps<'yibaotips'> {
    const treasure = this.m_Data!;
    return {
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
      btnGet: this.activate,
      ...this.closingAfter({
        btnIntens: () => MgrLingBaoInten.getMe().open(treasure),
        btnRedo: () => MgrLBChongZhu.getMe().open(treasure),
        btnChange: this.change,
      }),
    };
  }
  private activate() {
    const hero = heroAtHand();
    // The current hero is read again at the tap; if there is none any more, the window closes
    // without a request.
    if (!hero) return this.TurnOff();
    untilAnswered(this.uiView!.btnGet, this, this.Draw);
    // Names the hero alone, as his own treasure follows from him.
    this.send2svr('3.118', { cardonlyid: hero.OId });
  }
  private change() {
    // The assertion holds because btnChange is visible only with a current hero. The equip passed
    // on is undefined if he wears nothing, and the window then offers the candidates.
    const { CardID: cardid, OId: hero } = heroAtHand()!;
    const equip = this.wornHere;
    // Fetched by name through classOf, so this module has no import of that window.
    classOf('LayEquipChange').getMe().open({ index: SLOT, cardid, hero, equip });
  }
}

/**
 * A missing level counts as 0. The level is assigned before GetItemData receives the item.
 */
function itemOf({ dwBaseId, param1 = 0 }: Preview): EntityItem {
  return ItemUtils.GetItemData(Object.assign(new EntityItem(dwBaseId), { param1 }));
}
