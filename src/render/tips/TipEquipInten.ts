/**
 * Strengthening of a piece of equipment. This class also shows the answers to all requests of
 * `equipWork`, and updates open panels.
 */

import { classOf, ifThere } from '#classes';
import { handler, Tween, type View } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { itemNow } from '#logic/data/owned';
import type { EntityItem } from '#logic/entity/EntityItem';
import { costOfNext, EquipWork, hasWorked } from '#logic/entity/strengthening';
import { resPath } from '#logic/loader/resTypes';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { IdCount } from '#logic/tables/IdCount';
import type { pbSuperWeaponOperateRet } from '#netData';
import { type Cell, type Taps, type Views, view } from '#views';
import { untilAnswered } from '../RequestLock';
import { askFor } from './equipWork';
import { nameIn } from './itemName';
import { TipEquipGrade } from './TipEquipGrade';
import { TipExchangeBox } from './TipExchangeBox';
import { TipMsg } from './TipMsg';
import { TipsCmn } from './TipsCmn';

const LACKS_STONES = 6;
/**
 * Number of levels in a tier, and also of stars in the list.
 */
const TIER = 10;

export class TipEquipInten extends TipsCmn<Views['zhuangbeiqianghua'], EntityItem> {
  /**
   * False until the first Draw after opening. Closed resets it, so that a piece is not compared
   * with the levels of the one shown before.
   */
  private m_DrawedLv = false;
  /** Levels at the last update, to animate new stars. */
  private m_PrevLv = 0;
  /**
   * Highest level known so far. Regaining a lost level stays below it and is not animated.
   */
  private m_PrevHisLv = 0;
  /**
   * Set by Draw and read by DrawLvCell while the stars are rendered.
   */
  private hasRisen = false;

  constructor() {
    super(view('zhuangbeiqianghua'));
  }

  override InitLay() {
    const lay = this.uiView!;
    lay.listLev.renderHandler = handler(this, this.DrawLvCell);
  }
  protected override taps(): Taps<'zhuangbeiqianghua'> {
    return { btnIntens: this.strengthen };
  }

  override Closed() {
    this.m_DrawedLv = false;
  }

  private strengthen() {
    // Blocks the button before the request goes out. Draw enables it again.
    untilAnswered(this.uiView!.btnIntens, this, this.Draw);
    askFor(EquipWork.strengthen, this.m_Data!);
  }

  // ---- display ----------------------------------------------------------------------------------

  override Draw() {
    const piece = this.m_Data!;
    const { boxEquip, listLev, listAttr, btnIntens, boxCost, labMax } = this.uiView!;
    // Must run before the comparison below. It sets both former levels to the current one, so that
    // opening the popup doesn't count as a rise.
    if (!this.m_DrawedLv) this.DrawWhenNoDrawedLv();
    // Compared before the former levels are overwritten. From 13 to 14 is a rise. If the piece
    // then falls to 12 and returns to 13, the highest level is still 14, so it is not.
    this.hasRisen = piece.swlev > this.m_PrevLv && piece.swlev > this.m_PrevHisLv;
    this.m_PrevLv = piece.swlev;
    this.m_PrevHisLv = Math.max(this.m_PrevHisLv, piece.swhislev);
    boxEquip.dataSource = piece;
    nameIn(boxEquip.getChildByName('name')!, piece.baseInfo!, piece.swlev);
    // Supplies one entry for each star. DrawLvCell ignores the entries and works from m_Data and
    // the index.
    listLev.array = Array(TIER).fill(piece);

    // The steps of a slot are indexed by level. If there is no entry after the current one, the
    // piece is at its maximum, and costs and button disappear.
    const steps = GetLB('baseinten_cp').find(piece.equipInfo!.index);
    const [now, next] = [steps?.[piece.swlev], steps?.[piece.swlev + 1]];
    listAttr.array = gainsOf(now?.attr, next?.attr);
    boxCost.visible = btnIntens.visible = !!next;
    labMax.visible = !next;
    btnIntens.disabled = false;
    // The price of a rise is in the row of the current level, not in that of the next.
    if (next) this.drawCosts(now!);
  }

  private drawCosts({ consumeProp, consumeRes }: Row<'baseinten_cp'>) {
    const { boxCostItem, boxCostRes } = this.uiView!;
    boxCostItem.visible = !!consumeProp;
    boxCostItem.dataSource = consumeProp;
    boxCostRes.showPrice(consumeRes?.id, consumeRes?.cnt);
  }

  /** Called for the first display of a piece: nothing has changed yet. */
  DrawWhenNoDrawedLv() {
    const { swlev } = this.m_Data!;
    this.uiView!.btnIntens.disabled = false;
    this.m_DrawedLv = true;
    this.m_PrevLv = this.m_PrevHisLv = swlev;
  }

  DrawLvCell(cell: Cell<'zhuangbeiqianghua', 'listLev'>, index: number) {
    // The ground is drawn in every case, while the star's picture is cleared if the cell has none.
    const { star, ground } = lookOf(this.m_Data!, index);
    cell.getChildByName('ctn').skin = pictureOf('img_qhdi', ground);
    cell.getChildByName('star').skin = star ? pictureOf('img_qh', star) : '';
    const newest = star ? undefined : this.uiView!.listLev.getCell(index - 1);
    if (!newest || !this.hasRisen) return;
    // Starts at one and a half times the size and shrinks to normal within 200 ms.
    Tween.from(newest.getChildByName('star')!, { scaleX: 1.5, scaleY: 1.5 }, 200);
  }

  // ---- answers ----------------------------------------------------------------------------------

  /** By now the piece has its new level or form. */
  OnOperRet(answer: pbSuperWeaponOperateRet) {
    const { optype, itemonlyid, thecode } = answer;
    // Only this code leads to an offer. If the exchange popup accepts it, the error message is
    // left out; otherwise the code is reported as usual.
    const isOffered = thecode === LACKS_STONES && offerStones(itemonlyid);
    if (!isOffered) TipMsg.StrErr('3.180', thecode);
    if (this.isOpen) this.Draw();
    // Looks the piece up again by its id, since a breakthrough changes its form. A failed request
    // leaves this undefined, and the popups are not reopened.
    const piece = hasWorked(answer) ? itemNow(itemonlyid) : undefined;
    const isNewForm = optype === EquipWork.breakThrough;
    // A breakthrough belongs to the other popup; all other operations update this one.
    if (piece) this.DoSomeUpdates(piece, isNewForm ? TipEquipGrade.getMe() : this);
    ifThere(classOf('MgrHeroLay'))?.getMe().refresh();
  }

  /** Updates open panels. */
  private DoSomeUpdates(piece: EntityItem, tip: TipsCmn<View, EntityItem>) {
    const heroPanel = ifThere(classOf('MgrHeroLay'))?.getMe();
    // Reopening hands the popup the current piece. A closed popup stays closed.
    if (tip.isOpen) tip.open(piece);
    if (GlobalRef.s_Bag.isOpen) GlobalRef.s_Bag.UpdateItms();
    if (heroPanel?.isOpen) heroPanel.refresh();
  }
}

const pictureOf = (name: string, tier: number) =>
  resPath('uiAtlasClip', 'combine', `${name}${tier}.png`);

/**
 * Quality tiers of a star and of the empty star below it; 0 for none. Stars of levels the piece
 * once had stay visible.
 */
export function lookOf({ swlev, swhislev }: Pick<EntityItem, 'swlev' | 'swhislev'>, index: number) {
  // Example: level 13 with a former 15 gives before 1, tier 2, start 10, now 3 and highest 5.
  // Stars 0 to 4 are of tier 2, and the remaining five are empty on ground of tier 1.
  const before = Math.floor(swlev / TIER);
  const tier = before + 1;
  const start = TIER * before;
  const now = swlev - start;
  const highest = swhislev >= start ? swhislev - start : swhislev;
  // Exactly at the start of a tier, such as level 20 without a higher former one, all ten stars
  // show the completed tier 2. At level 0 there are no stars, and the ground is of tier 1.
  if (!now && !highest) return { star: before, ground: before || tier };
  // A former level in a higher tier fills all ten: level 13 with a former 25 gives 15, which is
  // above every index.
  if (index < Math.max(now, highest)) return { star: tier, ground: tier };
  // Empty stars stand on the completed tier. Below level 10 there is none yet, so tier 1 is used.
  return { star: 0, ground: before || tier };
}

/** From level 50 on, strengthening takes better stones, which common ones can be exchanged for. */
function offerStones(id: OnlyId): boolean {
  const piece = itemNow(id);
  // Undefined if the piece is no longer owned. Then, as with a step that takes no item, nothing is
  // offered and the caller shows the message.
  const cost = piece && costOfNext(piece.equipInfo!.index, piece.swlev);
  return !!cost?.consumeProp && TipExchangeBox.getMe().offer(cost.consumeProp.first);
}

/** Attributes with the gain of the next level. */
function gainsOf(now: readonly IdCount[] = [], next: readonly IdCount[] = now) {
  // Goes through the next level's attributes: 120 now and 135 next give a value of 120 and a gain
  // of 15. An attribute that is new counts as 0 now. At the maximum, `next` defaults to `now`, so
  // the rows remain with gains of 0.
  return next.map(({ first, second }) => {
    const value = now.find((one) => one.first === first)?.second ?? 0;
    return { first, second: value, three: second - value };
  });
}
