/** Strengthens equipment by one level, or all four pieces of a hero in turn. */

import { type Image, mainTimer, Tween } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { GlobalID } from '#enmu/GlobalID';
import type { Takes } from '#frame/Notice';
import type { EntityItem } from '#logic/entity/EntityItem';
import { EquipWork, HELD_UNTIL, stepsOf } from '#logic/entity/strengthening';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { IdCount } from '#logic/tables/IdCount';
import type { pbSuperWeaponOperateRet } from '#netData';
import { LT } from '#utils/StrUtils';
import type { Taps } from '#views';
import { LayEquipRedo } from '../panels/LayEquipRedo';
import { askFor } from '../tips/equipWork';
import { lookOf } from '../tips/TipEquipInten';
import { TipMsg } from '../tips/TipMsg';
import { LayAutoEquipUp } from './LayAutoEquipUp';
import type { LayMakeEquip } from './LayMakeEquip';
import { Tab } from './places';
import { hasNextLevel, isHeld, mayRise } from './readiness';

/** Labels of the button for all pieces, and messages. */
const ALL = 200855;
const STOP = 200856;
const TOO_YOUNG = 200718;
const MASTER = 200903;

/** Delay in ms before the next strike. */
const REST = 1000;
/** Levels per tier, and their width in the progress bar. */
const TIER = 10;
/**
 * Width of one star in the glowing part of the steel, see `drawSteel`.
 */
const STAR = 45;
/**
 * Result codes after which a piece may have a new level, and the number of pieces for the set
 * bonus.
 */
const TRIED = [0, 18];
const SLOTS = 4;

/**
 * The automatic run has no loop of its own: `next` asks for one piece, and `answered` calls `next`
 * again once the result is in. It ends when `stop` clears `isRunning`, when an answer carries an
 * error code, or when no piece can rise any further.
 */
export class Strengthening {
  /** Whether all pieces are being strengthened and an answer is pending. */
  private isRunning = false;
  /** Whether a new star has to be animated. */
  private hasRisen = false;

  constructor(private readonly page: LayMakeEquip) {}

  takes(): Takes {
    // No answer will arrive after a reconnect.
    return { '3.180': this.answered, '2.47': this.stop };
  }

  private get view() {
    return this.page.uiView!;
  }

  // ---- display ----------------------------------------------------------------------------------

  draw(piece: EntityItem | undefined) {
    const { btnUp, btnQuickUp, btnReset1, tipUp, tipQuickUp, labCost } = this.view;
    const canRise = !!piece && hasNextLevel(piece);
    // Pieces that could rise now, whether or not they are affordable. The button for all pieces
    // depends on there being at least one.
    const open = this.page.places.filter(
      ({ piece }) => piece && hasNextLevel(piece) && !isHeld(piece),
    );
    // An answer redraws the page, often before the rest is over. Checking the timer keeps that
    // redraw from enabling the button too early.
    btnUp.disabled = !canRise || mainTimer.has(this, this.rested);
    // A held piece makes the button gray but leaves it enabled, so that a tap still reaches
    // `strike`, which explains the reason.
    btnUp.gray = btnUp.disabled || (!!piece && isHeld(piece));
    btnReset1.disabled = !piece?.swlev;
    btnQuickUp.disabled = !open.length;
    btnQuickUp.label = LT(this.isRunning ? STOP : ALL);
    tipUp.visible = !!piece && mayRise(piece);
    tipQuickUp.visible = this.page.places.some(({ piece }) => piece && mayRise(piece));
    labCost.text = piece && !canRise ? '已强化到最高等级' : '';
    labCost.visible = this.page.tab === Tab.strengthen;
    // Without a further level there is no step, and both prices are given undefined values.
    this.drawCosts(canRise ? piece.szTpl : undefined);
    if (!piece || this.page.tab !== Tab.strengthen) return;
    const steps = stepsOf(piece.equipInfo!.index);
    // Steps are indexed by level: a piece at level 3 compares entries 3 and 4. At the highest
    // level `next` is undefined and only the present attributes are passed on.
    const [now, next] = [steps?.[piece.swlev], steps?.[piece.swlev + 1]];
    this.page.showGains(attrsOf(now), next && attrsOf(next));
    this.drawSteel(piece);
  }

  private drawCosts(step: Row<'baseinten_cp'> | undefined) {
    const { boxCost1, boxCost2 } = this.view;
    const { consumeProp: item, consumeRes: resource } = step ?? {};
    boxCost1.showPrice(item?.first, item?.second);
    boxCost2.showPrice(resource?.id, resource?.cnt);
  }

  private drawSteel(piece: EntityItem) {
    const { listLev, imgHeat, imgAdded, Exp } = this.view;
    const stars = Array.from({ length: TIER }, (_, at) => !!lookOf(piece, at).star);
    const lit = stars.filter(Boolean).length;
    Exp.text = '';
    imgAdded.visible = false;
    imgHeat.skin = resPath('uiAtlasClip', 'combine', 'steel_hot.png');
    // Three lit stars give a width of 10 + 3 * 45 = 145. Ten would give only 460, so a full tier
    // uses the whole 500 instead.
    imgHeat.clip = { x: 0, y: 0, width: lit === TIER ? 500 : 10 + lit * STAR, height: 54 };
    imgHeat.visible = lit > 0;
    listLev.visible = true;
    listLev.array = stars.map((isLit) => ({
      star: resPath('uiAtlasClip', 'combine', isLit ? 'img_qh1.png' : 'img_qhdi1.png'),
    }));
    // Deferred, since the list has only just received its new array. The newest star is the last
    // one lit, at index `lit - 1`. Clearing the flag afterwards keeps later redraws from repeating
    // the animation.
    if (this.hasRisen) mainTimer.callLater(this, this.popStar, [lit - 1]);
    this.hasRisen = false;
  }
  private popStar(at: number) {
    const star = this.view.listLev.getCell(at)?.getChildByName<Image>('star');
    if (star) Tween.from(star, { scaleX: 1.5, scaleY: 1.5 }, 200);
  }

  // ---- blows ------------------------------------------------------------------------------------

  taps(): Taps<'combine5'> {
    const { piece } = this.page;
    return {
      btnUp: () => this.strike(piece),
      btnReset1: () => piece && LayEquipRedo.me.open(piece),
      btnQuickUp: this.switchRunning,
    };
  }

  /** A manual strike stops the automatic ones. */
  private strike(piece: EntityItem | undefined) {
    if (!piece) return;
    this.stop();
    if (isHeld(piece)) return TipMsg.messageLocal(TOO_YOUNG, [GlobalID.getVal(HELD_UNTIL)]);
    askFor(EquipWork.strengthen, piece);
    // Disabled at once to prevent a second request; `rested` redraws the button when the delay is
    // over.
    this.view.btnUp.disabled = true;
    mainTimer.once(REST, this, this.rested);
  }
  private rested() {
    this.draw(this.page.piece);
  }

  private switchRunning() {
    // Stopping takes effect at once, while starting goes through a dialog first.
    if (this.isRunning) this.stop();
    else LayAutoEquipUp.getMe().open(this.page);
  }

  /** Strengthens the next piece: affordable ones first, then the lowest level. */
  next() {
    const { page } = this;
    const pieces = page.places.flatMap(({ piece }) => piece ?? []);
    const open = pieces.filter((piece) => hasNextLevel(piece) && !isHeld(piece));
    // With equal affordability and levels 3, 2, 2 and 3, the first piece at level 2 is taken, so
    // the levels rise evenly. If nothing is open, `first` is undefined and the run ends.
    const [first] = open.sort((a, b) => page.canInten(b) - page.canInten(a) || a.swlev - b.swlev);
    this.isRunning = !!first;
    if (first) askFor(EquipWork.strengthen, first);
    this.view.btnQuickUp.label = LT(first ? STOP : ALL);
  }

  stop() {
    this.isRunning = false;
    // A reconnect can call this before the page has a view.
    if (this.page.uiView) this.view.btnQuickUp.label = LT(ALL);
  }

  // ---- answers ----------------------------------------------------------------------------------

  answered({ thecode, optype }: pbSuperWeaponOperateRet) {
    if (!this.page.isOpen) return;
    // Read before the flag is cleared. If the player has stopped in the meantime, the flag is
    // already false and the pending answer starts nothing new.
    const goesOn = this.isRunning && !thecode;
    this.isRunning = false;
    // The same message also answers other operations, which must not animate a star.
    this.hasRisen = !thecode && optype === EquipWork.strengthen;
    if (this.hasRisen) this.page.flash();
    if (TRIED.includes(thecode)) this.tellMaster();
    if (goesOn) this.next();
    mainTimer.callLater(this.page, this.page.draw);
  }

  /** Shows the set bonus if all four pieces have just reached its level. */
  private tellMaster() {
    const pieces = this.page.places.flatMap(({ piece }) => piece ?? []);
    // The set merges equal levels: 5, 5, 5, 5 leaves `level` 5 and no others, while 5, 5, 5, 4
    // leaves one other and no bonus is shown.
    const [level, ...others] = new Set(pieces.map(({ swlev }) => swlev));
    if (pieces.length !== SLOTS || others.length) return;
    for (const { needLev, lev, attr } of CmnTable.GetLBList('qianghuadashi_cp')) {
      // Only an exact match is announced; levels between two entries of the table say nothing.
      if (needLev !== level) continue;
      TipMsg.messageLocal(MASTER, [lev]);
      for (const { type, value } of AttrKind.GetStrToPair(attr)) {
        const shown = AttrKind.GetAttrShowStr(type, value);
        TipMsg.message(`${AttrKind.GetAttrName(type)}：${shown}`);
      }
    }
  }
}

/**
 * A missing step, as above the highest level, gives an empty list.
 */
const attrsOf = (step: { attr?: readonly IdCount[] | undefined } | undefined) =>
  (step?.attr ?? []).map(({ id: type, cnt: value }) => ({ type, value }));
