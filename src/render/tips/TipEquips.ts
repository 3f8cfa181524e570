/**
 * Details of a piece of equipment: base attributes, strengthening, gem, set bonus, and the possible
 * actions in the bag or on a hero.
 */

import { classOf, ifThere } from '#classes';
import { handler, type Label, type List, type Node } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityItem } from '#logic/entity/EntityItem';
import { castGain } from '#logic/entity/gearAttrs';
import { type GemSuit, partnerSlot } from '#logic/entity/gems';
import { canBeSold } from '#logic/entity/sale';
import { GetLB } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { drawGemSuit } from '../item/gem/gemSuitPart';
import { heroAtHand } from '../item/heroAtHand';
import { LayEquipRedo } from '../panels/LayEquipRedo';
import { StageMgr } from '../StageMgr';
import { type SuitPiece, suitLines, suitProgress } from './equipSuit';
import { nameIn } from './itemName';
import { PanelIntro } from './PanelIntro';
import { TipEquipGrade } from './TipEquipGrade';
import { TipEquipInten } from './TipEquipInten';
import { TipsCmn } from './TipsCmn';

/** Pieces may include their owner, and a flag that hides all actions. */
type Piece = EntityItem & { cardid?: number; hideBottomBts?: boolean };

// Sub-types of equipment
const LORD = 5;
/** Grows with the items cast into it, and has different attributes for each job. */
const SOUL = 6;
const LEADER = 8;

const RULES = { [SOUL]: 200325, [LEADER]: 200909 } as Record<number, number>;
const PLAIN_RULES = 101986;
const LORD_RULES = 102004;
const SOUL_COLOUR = '#ffc45d';

/** Slots with set bonuses. */
const SUIT_PARTS = [0, 1, 2, 3];

/** Space for the icon above the popup's upper edge, in px. */
const ICON_ABOVE = 32;
/** Space for the hint below the popup, in px. */
const HINT_BELOW = 74;
/** Height of the small buttons with a golden one below them, in px. */
const BUTTON_ROWS = 172;

const COLUMNS = 2;
const ROW = 36;
const SUIT_ROW = 24;

export class TipEquips extends TipsCmn<Views['daojutips8'], Piece> {
  private m_bFromBag = false;
  /** The hero whose equipment is displayed. */
  private m_HeroID = 0;

  constructor() {
    super(view('daojutips8'));
  }

  Open(piece: Piece, fromBag = false, heroId = 0) {
    this.m_bFromBag = fromBag;
    this.m_HeroID = heroId;
    this.open(piece);
  }

  protected override takes(): Takes {
    return { equipBagRefresh: this.refresh, itemCmdUpdateBagItem: this.bagChanged };
  }
  /** Called when a gem was set into the worn piece. */
  private refresh() {
    const piece = this.isOpen && GlobalRef.s_CEquipMgr.GetEquipByOID(this.m_Data!.i64Id);
    if (piece) this.open(piece);
  }
  /**
   * The same for a piece in the bag, and for the number of its kind. Popups that were opened
   * meanwhile stay in front.
   */
  private bagChanged({ type, opItem, tplID }: LocalEvents['itemCmdUpdateBagItem']) {
    if (!this.isOpen || tplID !== this.m_Data!.dwBaseId) return;
    if (type === 'ItmSubDel' && opItem === this.m_Data) return this.TurnOff();
    this.Draw();
    this.Resize();
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { maxZOrder: true });
    RedDotBinder.DBind(lay.imgTipInlay, RedEm.RedEm_Baoshi12);
    lay.listBaseAttr.renderHandler = handler(this, this.drawSoul);
  }

  private get subType(): number {
    return this.m_Data!.baseInfo!.subType;
  }

  // ---- display ----------------------------------------------------------------------------------

  override Draw() {
    const piece = this.m_Data!;
    const { baseInfo, equipInfo } = piece;
    const { boxItem, labName, labType, labCP, htmlDesc2, boxDesc, boxBtn } = this.uiView!;
    boxItem.dataSource = piece;
    nameIn(labName, baseInfo!, piece.swlev);
    if (this.subType === SOUL) labName.color = SOUL_COLOUR;
    // The light colour needs an outline.
    labName.stroke = this.subType === SOUL ? 4 : 0;
    labType.text = equipInfo!.typeName;
    labCP.text = `${ifThere(GlobalRef.s_CEquipMgr)?.GetEquipScore(piece) ?? equipInfo!.cp}`;
    htmlDesc2.innerHTML = StrUtils.FmtHtm(equipInfo!.desc);
    boxDesc.height = htmlDesc2.height + htmlDesc2.y + 16;

    this.DrawSuit();
    this.DrawQiangHuaAbi();
    this.drawBaseAttrs();
    this.drawJobAttrs();
    this.DrawGem();
    boxBtn.visible = this.canOffer;
    if (boxBtn.visible) this.refreshBtn();
  }

  /** Scales down if the popup doesn't fit between the icon above it and the hint below. */
  protected override center() {
    const lay = this.uiView!;
    const room = RenderMgr.m_Float.height - ICON_ABOVE - HINT_BELOW;
    lay.scale(Math.min(1, room / lay.height));
    super.center();
  }
  /** Pieces without the golden button leave its place free. */
  protected override get below() {
    const { boxBtn } = this.uiView!;
    return boxBtn.visible ? HINT_BELOW + Math.max(0, BUTTON_ROWS - boxBtn.height) : undefined;
  }

  private drawBaseAttrs() {
    const attrs = AttrKind.GetAttrStrToArray(this.m_Data!.equipInfo!.attrs);
    const { boxBaseAttr, listBaseAttr } = this.uiView!;
    show(
      boxBaseAttr,
      listBaseAttr,
      attrs.filter(({ type, value }) => type && value),
    );
  }

  /** Adds the gain from casting to each attribute of a soul piece. */
  private drawSoul(cell: Node, index: number) {
    const { type, value } = this.uiView!.listBaseAttr.array[index] as Attr;
    const { nparm, equipInfo, szTpl } = this.m_Data!;
    const isCast = this.subType === SOUL && !!szTpl?.attr?.length;
    const gain = isCast ? Math.floor(value * castGain(equipInfo!, nparm)) : 0;
    const [label, before] = ['soul', 'labAttr'].map((name) => cell.getChildByName<Label>(name)!);
    label.text = gain > 0 ? `(+${AttrKind.GetAttrShowStr(type, gain)})` : '';
    label.x = before.x + before.textWidth + 8;
  }

  /** Highlights the attributes for the hero's job. */
  private drawJobAttrs() {
    const { equipInfo, cardid } = this.m_Data!;
    const { BoxJobAttr, ListJobAttr } = this.uiView!;
    const hero = this.m_HeroID || cardid || CardUtils.getCard(this.wearer)?.CardID;
    const job = hero ? GetLB('cards_cp').getDetail(hero)?.job : undefined;
    const attrs = this.subType === SOUL ? AttrKind.GetAttrStrToArray1(equipInfo!.classtype) : [];
    const rows = attrs.map((attr) => ({
      ...attr,
      property: attr.type,
      isshow: attr.job === job,
    }));
    show(BoxJobAttr, ListJobAttr, rows);
  }

  DrawQiangHuaAbi() {
    const { boxQhAttr, listQiangHua } = this.uiView!;
    show(boxQhAttr, listQiangHua, this.m_Data!.szTpl?.attr ?? []);
  }

  DrawGem() {
    const [gem] = this.m_Data!.gems;
    const { boxGemAttr, listGemAttr, labGemName } = this.uiView!;
    const tpl = gem?.gemonlyid ? GetLB('gemattr_cp').find(gem.gemitemid) : undefined;
    if (tpl) labGemName.text = `【${tpl.name}】`;
    const attrs = (tpl?.attr ?? []).map(({ type, value }) => ({ type, value }));
    const expanded =
      tpl && gem.ExpandLev && GetLB('gemexpand_cp').getDetail(tpl.type)?.[gem.ExpandLev];
    if (expanded) AttrKind.AddPercentTo(attrs, expanded.attr ?? []);
    show(
      boxGemAttr,
      listGemAttr,
      attrs.map(({ type, value }) => ({ type, value: Math.round(value) })),
    );
    this.drawGemTzAbi();
  }

  drawGemTzAbi() {
    const [gem] = this.m_Data!.gems;
    const own = gem?.gemonlyid && ifThere(GlobalRef.s_CEquipMgr)?.getGemTaoZhuang(gem);
    drawGemSuit(this.uiView!, own || this.gemSuitOfOther());
  }
  /** For equipment of another player's hero. */
  private gemSuitOfOther(): GemSuit | undefined {
    const hero = ifThere(classOf('MgrCardInfo'))?.getMe();
    if (!hero?.isOpen) return undefined;
    const { gems, equipInfo } = this.m_Data!;
    const partner = hero.FindEquip(partnerSlot(gems[0], equipInfo!.index));
    return GlobalRef.s_CEquipMgr.getGemDisTZ(this.m_Data!, partner);
  }

  // ---- the suit ---------------------------------------------------------------------------------

  private DrawSuit() {
    const { equipInfo, i64Id } = this.m_Data!;
    const { boxSuit, labSuit, listSuitAttr: list } = this.uiView!;
    const { suitID } = equipInfo!;
    const steps = suitID ? GetLB('taozhuang_cp').where({ suitID }) : [];
    boxSuit.visible = steps.length > 0;
    if (!steps.length) return;
    const job = ifThere(GlobalRef.s_CEquipMgr)?.getCardJobByEquip(i64Id) ?? -1;
    const lines = suitLines(steps, this.progress(), job);
    labSuit.text = `【${steps[0]!.name}】`;
    list.array = lines;
    list.height = (SUIT_ROW + list.spaceY) * lines.length - list.spaceY;
    boxSuit.height = list.y + list.height + 10;
  }

  /** Only worn equipment counts. */
  private progress(): number {
    if (this.m_bFromBag) return 0;
    const shown = ifThere(classOf('MgrCardInfo'))?.getMe();
    const find: (part: number) => Piece | undefined = shown?.isOpen
      ? (part) => shown.FindEquip(part)
      : (part) => CardUtils.getEquip(this.wearer, part);
    const worn = SUIT_PARTS.map(find).filter((piece) => piece?.equipInfo);
    return suitProgress(
      toSuitPiece(this.m_Data!),
      worn.map((piece) => toSuitPiece(piece!)),
    );
  }

  // ---- buttons ----------------------------------------------------------------------------------

  private get canOffer(): boolean {
    const { i64Id, hideBottomBts } = this.m_Data!;
    const isObserved = ifThere(classOf('LayObserv'))?.getMe().isOpen;
    // A link on the gem page leads to the bag, which then lies above it.
    const isGemPage = !this.m_bFromBag && ifThere(classOf('MgrHeroLay'))?.getMe().isGem;
    return !!i64Id && !hideBottomBts && !isObserved && !isGemPage;
  }

  refreshBtn() {
    const { boxBtn, ...lay } = this.uiView!;
    const { swlev, equipInfo } = this.m_Data!;
    const { m_bFromBag: fromBag, subType, wearer } = this;
    const isLord = subType === LORD;
    const canInlay =
      !!equipInfo!.inlayGem && GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_SysGem, false);
    const shown: [button: Node, isShown: boolean][] = [
      [lay.btnCom, fromBag && GlobalRef.s_EquipMerage.CanMerage(this.m_Data!.dwBaseId)],
      [lay.btnSell, fromBag && canBeSold(this.m_Data!.baseInfo!)],
      [lay.btnOff, !fromBag && wearer > 0],
      [lay.btnChange, !fromBag && wearer > 0],
      [lay.btnOn, fromBag && !!heroAtHand()],
      [lay.btnReInten, swlev > 0],
      // Soul pieces break through in the forge, once enough was cast into them.
      [lay.btnBreak, !!equipInfo!.tupoDstEquipId && subType !== SOUL],
      [lay.btnInlay, canInlay],
      [lay.btnQiangHua, subType !== LEADER],
    ];
    for (const [button, isShown] of shown) button.visible = isShown && !isLord;
    lay.btnLordSold.visible = lay.btnLordSoldAll.visible = isLord && fromBag;
    lay.changeTip.visible = this.Showtip();
    const hasBetterGem =
      !fromBag && !!ifThere(classOf('MgrGem'))?.getMe().ChkEquipGem(this.m_Data!);
    RedDotBinder.STip(this, RedEm.RedEm_Baoshi12, hasBetterGem);
    boxBtn.renderBtns();
  }

  /** The wearer, 0 for none. */
  private get wearer(): number {
    return GlobalRef.s_CEquipMgr.getCardOidByEquip(this.m_Data!.i64Id);
  }

  /** Whether the bag contains a better piece that doesn't break a better set. */
  Showtip(): boolean {
    const equipment = ifThere(GlobalRef.s_CEquipMgr);
    if (this.subType === LORD || !equipment) return false;
    if (equipment.isOfBestSet(this.m_Data!)) return false;
    const { type, index } = this.m_Data!.equipInfo!;
    const score = equipment.GetEquipScore(this.m_Data!);
    return [...GlobalData.data.GetBag.items.values()].some(
      (item) =>
        item.equipInfo?.type === type &&
        item.equipInfo.index === index &&
        item.baseInfo?.subType !== LORD &&
        equipment.GetEquipScore(equipment.inPlaceOf(this.m_Data!, item)) > score,
    );
  }

  protected override taps(): Taps<'daojutips8'> {
    const piece = this.m_Data!;
    const { i64Id, equipInfo } = piece;
    const { wearer } = this;
    return {
      btnTip: () => PanelIntro.getMe().showDesc(RULES[this.subType] ?? PLAIN_RULES),
      btnLordSold: () => PanelIntro.getMe().showDesc(LORD_RULES),
      btnLordSoldAll: this.TurnOff,
      btnCom: () => GlobalRef.s_EquipMerage.openItem(piece),
      btnInlay: () => {
        if (GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_SysGem))
          classOf('MgrGemChange').getMe().open(piece);
      },
      ...this.closingAfter({
        btnQiangHua: () => this.strengthen(piece),
        btnSell: () => classOf('ManagerItemSell').getMe().open4Sell([piece]),
        btnChange: () =>
          this.OpenEquipListLay({ index: equipInfo!.index, equip: piece, cardid: this.m_HeroID }),
        btnReInten: this.reqReInten,
        btnBreak: () => TipEquipGrade.getMe().open(piece),
        btnOn: () => this.send2svr('3.6', { i64WearId: i64Id, cardonlyid: heroAtHand()?.OId ?? 0 }),
        btnOff: () => this.send2svr('3.7', { itemid: i64Id, cardonlyid: wearer }),
      }),
    };
  }

  /** The forge only lists heroes of the main line-up. For all others, a popup is used. */
  private strengthen(piece: Piece) {
    if (!GlobalRef.s_EquipMake.openItem(piece)) TipEquipInten.getMe().open(piece);
  }

  OpenEquipListLay(slot: { index: number; equip: Piece; cardid: number }) {
    classOf('LayEquipChange').getMe().open(slot);
  }

  reqReInten() {
    LayEquipRedo.me.open(this.m_Data!);
  }
}

/** Shows attributes in two columns and fits the section's height. Hides it if there are none. */
function show(part: Node, list: List, attrs: readonly object[]) {
  part.visible = attrs.length > 0;
  if (!attrs.length) return;
  const rows = Math.ceil(attrs.length / COLUMNS);
  list.array = [...attrs];
  list.height = rows * (ROW + list.spaceY) - list.spaceY;
  part.height = list.y + list.height + 8;
}

function toSuitPiece({ baseInfo, equipInfo }: Piece): SuitPiece {
  const { suitID, grade } = equipInfo!;
  return { suitID, grade, isSoul: baseInfo!.subType === SOUL };
}
