/** A seat in the hall of glory: locked, free, or taken by a hero. */

import { ScaleButton } from '#customUI/ScaleButton';
import { type Node, Tween } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { Purpose } from '#logic/entity/duties';
import type { EntityCard } from '#logic/entity/EntityCard';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { Row } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';
import { LayHonourCards } from '../../palace/glory/LayHonourCards';
import { TipMsg } from '../../tips/TipMsg';

/**
 * Describes one seat for HonourModel.showData. The owner draws from it, and a later tap reads the
 * same object again.
 */
export interface HallSeat {
  isLocked: boolean;
  seat: Row<'gloryhall_cp'>;
  camp: number;
  /** Object id, 0 if the seat is free. */
  hero: number;
}

const HEIGHT = 180;
const FADE_MS = 600;
const OPENS_AT = 200891;
const NOBODY_FITS = 201112;

/** Heroes who aren't needed elsewhere come first, then the strongest. */
const isNeeded = (hero: EntityCard) => Number(!!hero.DisMiss(false, Purpose.ENSHRINE));
/**
 * Each difference that is 0 falls through to the next one. Two heroes who aren't needed, with Star
 * 5 and 3, give 0 and then 3 - 5 = -2, so the one with 5 comes first; Cp decides only between
 * equal stars.
 */
const byUse = (one: EntityCard, other: EntityCard) =>
  isNeeded(one) - isNeeded(other) || other.Star - one.Star || other.Cp - one.Cp;

export class HonourModel extends ScaleButton {
  private shown: HallSeat | undefined;
  private figure: Node | undefined;
  /** Template of the current figure. */
  private template = 0;

  created() {
    this.on('click', this, this.choose);
  }

  protected override showData(place: HallSeat | null) {
    if (!place) return;
    this.shown = place;
    const { isLocked, seat, camp } = place;
    const hero = CardUtils.getCard(place.hero);
    // An unlocked seat whose id yields no card counts as free, so a seat is either locked, free or
    // shown with its hero's data.
    const isFree = !isLocked && !hero;
    this.showFigure(hero);
    this.fillChildren({
      imgdi: `ui/rongyaodiantang/img_di${hero ? 2 : 1}.png`,
      imgLock: { visible: isLocked },
      labLock: isLocked ? StrUtils.ToLev(seat.limit) : '',
      labName: hero?.Name ?? (isFree ? '请入殿' : ''),
      star: { Star: hero?.Star ?? 0 },
      stardi: { visible: !!hero },
      btnopen: { visible: isFree, alpha: 1 },
      imgTip: { visible: isFree && GlobalRef.s_fengshen.CheckTip(camp) },
    });
    const plus = this.getChildByName('btnopen')!;
    // A redraw may come while the last fade still runs. It is stopped here, as it would go on
    // changing the alpha that was just set back to 1, also on a seat that is now taken.
    Tween.clearAll(plus);
    if (isFree) Tween.to(plus, { alpha: 0.4 }, FADE_MS);
  }

  private showFigure(hero: EntityCard | undefined) {
    const template = hero?.CardID ?? 0;
    // The figure is rebuilt only if the template changes, so redrawing the same hero keeps the
    // node. A seat without a hero has template 0, which removes the old figure and adds none.
    if (template === this.template) return;
    this.template = template;
    this.figure?.destroy();
    this.figure = hero && FeatureUtils.getFigure(hero, HEIGHT);
    if (this.figure) this.getChildByName('model')!.addChild(this.figure);
  }

  private choose() {
    // Relies on showData having stored a seat before the first tap.
    const { isLocked, seat, camp, hero } = this.shown!;
    if (isLocked) return TipMsg.message(LT(OPENS_AT, [seat.limit]));
    const candidates = GlobalRef.s_fengshen.candidates(camp).sort(byUse);
    const present = CardUtils.getCard(hero);
    // The present hero is added after sorting and so stays first, however strong the others are.
    // This also means that the message below can appear only for a seat without a hero.
    if (present) candidates.unshift(present);
    if (!candidates.length) return TipMsg.messageLocal(NOBODY_FITS);
    LayHonourCards.getMe().Openlay(hero, candidates, seat.id);
  }
}
