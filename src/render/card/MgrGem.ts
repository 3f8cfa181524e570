/** The hero panel's page for gems: those in the hero's equipment, and their total attributes. */

import { classOf } from '#classes';
import { mainTimer } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CardCampType } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { QualityDefine } from '#enmu/item/QualityDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { EntityGem } from '#logic/entity/EntityGem';
import type { EntityItem } from '#logic/entity/EntityItem';
import { gemAttrs } from '#logic/entity/gearAttrs';
import { gemSuit } from '#logic/entity/gems';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbGemBaseData } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { free } from '../free';
import { LayGemTip } from '../item/gem/LayGemTip';
import { MgrGemChange } from '../item/gem/MgrGemChange';
import { canRaise, canRefine } from '../item/gem/readiness';
import { GameAction } from '../managers/GameAction';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { HeroFeature } from './hero/HeroFeature';
import { LayHeroAbi } from './LayHeroAbi';

const RULES = 230001;

/** Targets of the buttons, see `GameAction`. */
const DUNGEON = 31;
const SHOP = 129;

export class MgrGem extends HeroFeature<Views['baoshixinxi']> {
  readonly box = 'boxGem';

  m_Attrs: Attr[] = [];

  constructor() {
    super(view('baoshixinxi'));
  }

  /**
   * One handler serves the three notices. It does nothing while the page is closed, and otherwise
   * passes `draw` to `callLater` instead of drawing inside the notice. By the time `draw` runs
   * things may have changed, which is why it checks the hero and the view itself.
   */
  protected override takes(): Takes {
    const drawSoon = () => this.isOpen && mainTimer.callLater(this, this.draw);
    return { '3.90': drawSoon, '3.76': drawSoon, '3.126': drawSoon };
  }

  // ---- red dots ---------------------------------------------------------------------------------

  getGemBagByIndex(slot: number): EntityGem[] {
    // A gem template without `pos` fits no slot here, since the missing value counts as false in
    // the filter.
    return GlobalRef.s_GemMgr.GetGemBag().filter(({ tpl }) => tpl.pos?.includes(slot));
  }

  /** Whether the bag has a better gem for the piece, or its gem can be improved. */
  ChkEquipGem(piece: EntityItem | undefined): boolean {
    if (!piece?.equipInfo?.inlayGem) return false;
    if (!GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_SysGem, false)) return false;
    const gem = GlobalRef.s_GemMgr.gemIn(piece);
    // An empty place counts as level 0, so a bag gem of level 1 is already better. The comparison
    // is strict: with a level 3 gem in place, another level 3 gem gives no red dot, but a level 4
    // gem does.
    const isBetter = ({ lev }: EntityGem) => lev > (gem?.lev ?? 0);
    if (this.getGemBagByIndex(piece.equipInfo.index).some(isBetter)) return true;
    // Raising and refining need a gem in place, so an empty place can get its dot from the bag
    // alone.
    return !!gem && (canRaise(gem.tpl) || canRefine(gem.tpl, gem.ExpandLev));
  }
  ChkGemRD({ OId, isTryUse }: EntityCard): boolean {
    // A lent hero gets no red dot. `slots` is declared further down the module, which works
    // because this runs after the whole module has been evaluated.
    return !isTryUse && slots.some((slot) => this.ChkEquipGem(CardUtils.getEquip(OId, slot)));
  }

  // ---- drawing ----------------------------------------------------------------------------------

  protected draw() {
    const hero = this.hero;
    if (!hero || !this.uiView) return;
    const { imgCamp, labName, listStar, labHeroLev, labCP, listAttrs } = this.uiView;
    const { btnPrev, btnNext, listSuits } = this.uiView;
    imgCamp.skin = CardCampType.pictureOf(hero.FakeCamp);
    labName.text = hero.Name;
    listStar.Star = hero.XingLev;
    labHeroLev.text = StrUtils.ToLev(hero.Lev);
    const panel = classOf('MgrHeroLay').getMe();
    btnPrev.visible = !!panel.HasLeftCard;
    btnNext.visible = !!panel.HasRightCard;

    // `slots` is 0 to 3 in order, so the position in `pieces` and `gems` is also the slot number.
    // The loop below and `suitRows` both index by slot and rely on this.
    const pieces = slots.map((slot) => CardUtils.getEquip(hero.OId, slot));
    // A lent hero's gems come from its own table row, not from its pieces. Otherwise the first gem
    // of each piece counts, and a slot without a piece gives undefined, which is drawn below as
    // gem id 0.
    const gems = hero.isTryUse ? lentGems(hero) : pieces.map((piece) => piece?.gems[0]);
    for (const slot of slots) this.drawPlace(slot, pieces[slot], gems[slot]?.gemitemid ?? 0);
    // Gems are passed to `gemAttrs` one at a time, and empty places add nothing. The sum then
    // starts from a new array, so a redraw does not add to the totals of the draw before.
    const sums = gems.flatMap((gem) => (gem ? gemAttrs({ gems: [gem] }) : []));
    this.m_Attrs = AttrKind.AddAttrsByArray([], sums);
    // The score is taken from the unrounded totals. Rounding the attributes happens afterwards,
    // for display alone, so it cannot shift the score.
    const score = Math.round(AttrKind.GetFightScoreByAttrArray(this.m_Attrs));
    labCP.text = `晶核战力 ${StrUtils.ShowCoinStr(score)}`;
    listAttrs.array = this.m_Attrs.map(({ type, value }) => ({
      icon: AttrKind.GetAttrLabelIcon(type),
      labName: AttrKind.GetAttrName(type),
      labAttr: `+${AttrKind.GetAttrShowStr(type, Math.round(value))}`,
    }));
    // Without any attributes the list stays empty, so the unlit sets are not shown either.
    listSuits.array = this.m_Attrs.length ? suitRows(gems) : [];
  }

  /**
   * Draws one place. `gem` is an item id, with 0 for an empty place. `draw` has already checked
   * the hero and the view, which is why both are asserted here.
   */
  private drawPlace(slot: Slot, equip: EntityItem | undefined, gem: number) {
    const lay = this.uiView!;
    const { CardID, isTryUse } = this.hero!;
    // For a lent hero the spread adds no `cardid` at all, rather than one that is undefined.
    lay[`boxEquip${slot}`].dataSource = {
      index: slot,
      equip,
      ...(!isTryUse && { cardid: CardID }),
    };
    const row = gem ? ItemUtils.GetItemData({ dwBaseId: gem }) : undefined;
    const color = row ? QualityDefine.GetColorByQua(row.baseInfo.quality) : '';
    const [ground, ray] = [lay[`imgQua${slot}`], lay[`imgRay${slot}`]];
    // The tint is set only when there is a gem. A tint left from an earlier gem does no harm,
    // because both nodes are hidden in that case.
    for (const node of [ground, ray]) {
      node.visible = !!row;
      if (row) node.tint = color;
    }
    lay[`bgadd${slot}`].visible = !row;
    lay[`imgGem${slot}`].skin = row ? resPath('icon', `${row.baseInfo.icon}.png`) : '';
    lay[`labLev${slot}`].text = row ? StrUtils.ToLev(row.gemTpl!.lev) : '';
    lay[`imgTip${slot}`].visible = !isTryUse && this.ChkEquipGem(equip);
  }

  // ---- taps -------------------------------------------------------------------------------------

  protected override taps(): Taps<'baoshixinxi'> {
    // The handlers read `this.hero` at the moment of the tap, so they act on the hero then shown.
    return free({
      btnAttr: () => LayHeroAbi.getMe().open({ card: this.hero! }),
      Tipbtn: () => PanelIntro.getMe().showDesc(RULES),
      btnIns: () => GameAction.doAction(DUNGEON),
      btnShop: () => GameAction.doAction(SHOP),
      boxGem0: () => this.openPlace(0),
      boxGem1: () => this.openPlace(1),
      boxGem2: () => this.openPlace(2),
      boxGem3: () => this.openPlace(3),
    });
  }

  private openPlace(slot: Slot) {
    // The gems of a lent hero cannot be changed, so a tap does nothing. For other heroes the order
    // of the cases matters: a piece that holds a gem opens that gem's tip, and `inlayGem` is
    // looked at only when the place is empty.
    if (this.hero!.isTryUse) return;
    const piece = CardUtils.getEquip(this.hero!.OId, slot);
    const gem = GlobalRef.s_GemMgr.gemIn(piece);
    if (!piece) TipMsg.message('先为伙伴穿上装备，才能镶嵌晶核');
    else if (gem) LayGemTip.getMe().open(gem);
    else if (piece.equipInfo!.inlayGem) MgrGemChange.getMe().open(piece);
    else TipMsg.message('寒铁及更好的装备才能镶嵌晶核');
  }
}

/**
 * `as const` makes `Slot` the union 0 to 3, so that names such as `boxEquip${slot}` are checked
 * against the view. Another slot would also need its nodes in the view and a `boxGem` entry in
 * `taps`.
 */
const slots = [0, 1, 2, 3] as const;
type Slot = (typeof slots)[number];

/** Gems that come with a lent hero. */
function lentGems({ TryUseLb }: EntityCard) {
  // The order of the ids is the order of the slots: '7|8' gives gem 7 to slot 0 and gem 8 to slot
  // 1. Such gems have an `ExpandLev` of 0.
  const ids = StrUtils.GetNumArr(TryUseLb?.baoshi ?? '', '|');
  return ids.map((gemitemid) => ({ gemitemid, ExpandLev: 0 }));
}

const LIT = '#d0620b';
const UNLIT = '#7a5140';

/** All sets, each with the bonus that the gems of these slots bring, or else its lowest one. */
function suitRows(gems: readonly (Partial<pbGemBaseData> | undefined)[]) {
  return GetLB('gemattrtaozhuang_cp')
    .where({ lev: 1 })
    .map((lowest) => {
      // Takes the set's two slots from the first gem row with the same `tzId`. If a slot is
      // missing, the index -1 finds no gem in the array.
      const [first = -1, second = -1] =
        GetLB('gemattr_cp').where({ tzId: lowest.tzId })[0]?.pos ?? [];
      const reached = gemSuit(gems[first], gems[second]);
      // When no bonus is reached, the texts come from the row of level 1, drawn in the unlit
      // colour.
      const { name, desc, lev, attr = [] } = reached ?? lowest;
      const color = reached ? LIT : UNLIT;
      return {
        labName: { text: name, color },
        labDesc: desc,
        labLev: { text: StrUtils.ToLev(lev), color },
        labAttr: { text: AttrKind.getAttrsStr(attr), color },
      };
    });
}
