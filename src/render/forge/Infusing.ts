/** Infuses a divine weapon until it is full and can break through. */

import { handler } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { divineRow, isFinished, isFull, MAX_FOOD, nourishment } from '#logic/entity/divineWeapons';
import type { EntityItem } from '#logic/entity/EntityItem';
import { type Piece, pieceAttrs } from '#logic/entity/gearAttrs';
import { resPath } from '#logic/loader/resTypes';
import type { Messages } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';
import type { Taps } from '#views';
import { TipBox } from '../msgBox/TipBox';
import { TipMsg } from '../tips/TipMsg';
import type { Food } from './FoodCell';
import type { LayMakeEquip } from './LayMakeEquip';
import { canBreakThrough, canInfuse } from './readiness';

/**
 * Holds the material chosen for the weapon on the infusing tab, previews what it would add and
 * sends it to the server. The page calls draw with the current piece, which first drops stale
 * material and then updates labels, buttons and bars. A new selection arrives through choose,
 * which redraws by way of the page. A tap on btnbreak leads through ask, and sometimes a
 * confirmation, to feed; the reply ends in answered, which clears the selection.
 */
const INFUSE = 0;
const NOTHING_CHOSEN = 200313;
const IS_STRENGTHENED = 200315;

const WIDTH = 500;
const HEIGHT = 54;

export class Infusing {
  /** The material selected for the current weapon. */
  food: Food[] = [];
  /**
   * The piece of the last draw. The next draw is compared with it, and the sum of the material and
   * the taps work on it.
   */
  private piece: EntityItem | undefined;

  constructor(private readonly page: LayMakeEquip) {}

  takes(): Takes {
    // Clear the selection after a reconnect, because the material may have been used.
    return { '2.47': this.forget };
  }
  results(): Results {
    return { '3.140': this.answered };
  }

  private get view() {
    return this.page.uiView!;
  }

  forget() {
    // Assigns a new array instead of emptying the old one, so a selection that ask has already
    // handed to a confirmation stays intact.
    this.food = [];
  }
  choose(food: readonly Food[]) {
    this.food = [...food];
    this.page.draw();
  }

  // ---- display ----------------------------------------------------------------------------------

  draw(piece: EntityItem | undefined) {
    // Has to run before the assignment below, because keepFood detects a change of weapon by
    // comparing the new id with the stored one.
    this.keepFood(piece);
    this.piece = piece;
    const row = piece && divineRow(piece.dwBaseId);
    const { boxSteel, labHint, labSNum, labZL } = this.view;
    boxSteel.visible = !!row;
    labSNum.text = row ? this.noteOn(piece) : '';
    labZL.text = this.added ? `灵力 +${this.added}` : '';
    this.drawButtons(row && piece);
    if (!piece) return;
    if (!row) {
      labHint.text = '这件装备不是神兵，不能铸灵';
      return;
    }
    this.drawProgress(piece, row.topLimit);
  }

  private noteOn({ dwBaseId, nparm }: EntityItem): string {
    if (isFinished(dwBaseId, nparm)) return '已经是最高阶的神兵';
    return isFull(dwBaseId, nparm) ? '' : `已选 ${this.food.length}/${MAX_FOOD}`;
  }

  /** Removes used or sold items from the selection, and clears it for another weapon. */
  private keepFood(piece: EntityItem | undefined) {
    if (piece?.i64Id !== this.piece?.i64Id) this.forget();
    const { items } = GlobalData.data.GetBag;
    this.food = this.food.filter(({ m_info }) => items.has(m_info.i64Id));
  }

  /** Disables the buttons without a divine weapon. */
  private drawButtons(piece: EntityItem | undefined) {
    const { btnfixsoul, btnbreak, tipFix, tipBreak } = this.view;
    const isDone = !!piece && isFinished(piece.dwBaseId, piece.nparm);
    const isReady = !!piece && isFull(piece.dwBaseId, piece.nparm);
    btnfixsoul.disabled = !piece || isReady;
    btnbreak.disabled = !piece || isDone;
    // One button serves both steps: it reads 突破 on a full weapon that is not finished and 铸灵
    // otherwise. The tap makes the same distinction with isFull.
    btnbreak.label = isReady && !isDone ? '突破' : '铸灵';
    // The hint moves from one button to the other: with nothing selected it can point at choosing
    // material, and once something is selected it points at btnbreak.
    tipFix.visible = !!piece && !this.food.length && canInfuse(piece);
    tipBreak.visible = !!piece && (this.food.length > 0 || canBreakThrough(piece));
  }

  /**
   * Nourishment depends on the weapon as well as the material, so this is only right after draw
   * has stored the current piece.
   */
  private get added(): number {
    const { piece } = this;
    if (!piece) return 0;
    return this.food.reduce(
      (sum, { m_info }) => sum + nourishment(piece.dwBaseId, m_info.dwBaseId),
      0,
    );
  }

  /** Shows the progress that the selected material would add. */
  private drawProgress(piece: EntityItem, limit: number) {
    const { listLev, imgHeat, imgAdded, Exp } = this.view;
    const { added } = this;
    // The bar is capped but the text is not. With a limit of 1000, nparm 300 and 800 added, total
    // is 1000: imgHeat is clipped to 150 and imgAdded to 500 of the 500 wide bar, while Exp reads
    // 300+800/1000.
    const total = Math.min(limit, piece.nparm + added);
    listLev.visible = false;
    imgHeat.skin = resPath('uiAtlasClip', 'combine', 'steel_soul.png');
    imgHeat.visible = piece.nparm > 0;
    imgHeat.clip = { x: 0, y: 0, width: (WIDTH * piece.nparm) / limit, height: HEIGHT };
    imgAdded.visible = added > 0;
    imgAdded.clip = { x: 0, y: 0, width: (WIDTH * total) / limit, height: HEIGHT };
    Exp.text = added ? `${piece.nparm}+${added}/${limit}` : `${piece.nparm}/${limit}`;
    // The order matters: nparm comes last to override the weapon's own value, so gainsOf
    // calculates the state after feeding.
    const fed = added ? this.gainsOf({ ...piece, ...rowsOf(piece), nparm: total }) : undefined;
    this.page.showGains(this.gainsOf(piece), fed);
  }

  /** Sums up the attributes from all sources. */
  private gainsOf(piece: Piece) {
    return AttrKind.AddAttrsByArray([], pieceAttrs(piece, this.page.wearer));
  }

  // ---- feeding ----------------------------------------------------------------------------------

  taps(): Taps<'combine5'> {
    const { piece } = this;
    if (!piece) return {};
    return {
      btnfixsoul: () => GlobalRef.c_ShenBSel.open(piece),
      btnbreak: () => {
        if (isFull(piece.dwBaseId, piece.nparm)) GlobalRef.s_shenbingjinjie.open(piece);
        else this.ask(piece);
      },
    };
  }

  private ask(piece: EntityItem) {
    const { food } = this;
    if (!food.length) return TipMsg.messageLocal(NOTHING_CHOSEN);
    const feed = handler(this, this.feed, [piece, food]);
    // A single strengthened item in the material is enough to ask first; otherwise the handler
    // runs at once.
    if (!food.some(({ m_info }) => m_info.swlev > 0)) return feed.run();
    TipBox.STip(StrUtils.FmtHtm(LT(IS_STRENGTHENED), '#5c3b38', 24), feed);
  }

  private feed({ i64Id: srcitm }: EntityItem, food: readonly Food[]) {
    const cardoid = GlobalRef.s_CEquipMgr.getCardOidByEquip(srcitm);
    // The message carries equipment and other items in separate fields, so the selection is split
    // by whether equipInfo is present.
    const idsOf = (isEquipment: boolean) =>
      food
        .filter(({ m_info }) => !!m_info.equipInfo === isEquipment)
        .map(({ m_info }) => m_info.i64Id);
    this.page.send2svr('3.139', {
      qtype: INFUSE,
      srcitm,
      onlyids: idsOf(true),
      additem: idsOf(false),
      ...(cardoid > 0 && { cardoid }),
    });
  }

  /** The record already has the weapon's new state. */
  private answered({ dwRet }: Messages['2.6']) {
    this.forget();
    // The reply can arrive after the page was closed. The selection is cleared even then, but
    // nothing is drawn.
    if (!this.page.isOpen) return;
    // Only a dwRet of zero triggers the effect; the redraw below follows for other results too.
    if (!dwRet) this.page.flash();
    this.page.draw();
  }
}

/** Spreading an item loses its getters. */
const rowsOf = ({ equipInfo, baseInfo, szTpl, gemstoneID }: EntityItem) => ({
  equipInfo,
  baseInfo,
  szTpl,
  gemstoneID,
});
