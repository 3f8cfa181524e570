/**
 * Raises the hero's grade for copper and pills, as far as its stars allow. SSS heroes are linked to
 * others instead.
 */

import { mainTimer } from '#engine';
import { RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { Taps } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { TipMsg } from '../../tips/TipMsg';
import { LayHeroGrade } from '../LayHeroGrade';
import { glorify } from './glory';
import { goodsCells } from './goods';
import {
  canRise,
  costsOf,
  GRADE_UP,
  gainTexts,
  gradeAfter,
  requestGrade,
  riseLabel,
} from './grades';
import { HeroPage } from './HeroPart';

/** Type of grade change that plays the sound. */
const GAINED_GRADE = 1;
/**
 * Text id of the message for a hero without a further grade.
 */
const IS_HIGHEST = 201116;
/**
 * The only value of dwRet that counts as success.
 */
const RAISED = 1;

/**
 * One tab serves two kinds of heroes. CheckIsSSS decides the box, the tab's label and the content,
 * and these must agree. For SSS heroes the content comes from the panel's bond part.
 */
export class GradePage extends HeroPage {
  override taps(): Taps<'hero'> {
    return { btnQuaUp: this.raise, btnyulan1: this.preview };
  }

  boxes() {
    return [this.view.boxup, this.view.boxlink];
  }

  open(hero: EntityCard) {
    return this.panel.CheckIsSSS(hero) ? this.view.boxlink : this.view.boxup;
  }

  override draw(hero: EntityCard) {
    const isSuperb = this.panel.CheckIsSSS(hero);
    // Set in draw because the tab is visible even while this page isn't. The labels mean "link"
    // and "raise grade".
    this.view.subItem1.dataSource = isSuperb
      ? { icon: 'ui/hero/btn_lj.png', label: '链接' }
      : { icon: 'ui/hero/btn_jinjie.png', label: '升阶' };
    const isReady = this.isWaiting(hero);
    this.view.imggrade.visible = this.view.imgTipQua.visible = isReady;
    RedDotBinder.STip(this, RedEm.RedEm_HeroSelf, isReady);
  }

  /**
   * SSS heroes never wait here, since they can't be raised by grade.
   */
  override isWaiting(hero: EntityCard): boolean {
    return !this.panel.CheckIsSSS(hero) && canRise(hero);
  }

  fill(hero: EntityCard) {
    if (this.panel.CheckIsSSS(hero)) {
      this.panel.bond.fill(hero);
      return;
    }
    const next = gradeAfter(hero);
    const { btnQuaUp, labFull, attrbox, btnyulan1, listupattr, listupcost } = this.view;
    const { labgrade, labtarlev, imgGradeTo } = this.view;
    btnQuaUp.disabled = !next;
    // Too few stars only turn the button gray: with 3 stars where 4 are needed, a tap still
    // reaches requestGrade. Without a next grade it is disabled.
    btnQuaUp.gray = !next || hero.Star < next.star;
    if (next) btnQuaUp.label = riseLabel(hero, next);
    labFull.visible = !next;
    attrbox.visible = btnyulan1.visible = imgGradeTo.visible = labtarlev.visible = !!next;
    labgrade.text = `${hero.GLev}`;
    // One above the highest grade is never seen, because the label is hidden when there is no next
    // grade.
    labtarlev.text = `${hero.GLev + 1}`;
    listupattr.array = gainTexts(hero);
    listupcost.array = next ? goodsCells(costsOf(next)) : [];
  }

  private preview() {
    const hero = this.panel.card!;
    if (gradeAfter(hero)) LayHeroGrade.getMe().open(hero);
    else TipMsg.messageLocal(IS_HIGHEST);
  }

  private raise() {
    requestGrade(this.panel.card!);
  }
  /** New items may change every page. */
  override takes(): Takes {
    // The refresh is put off with callLater instead of running inside the message handler.
    return { '3.2': () => mainTimer.callLater(this.panel, this.panel.refresh) };
  }
  override results(): Results {
    return { [GRADE_UP]: this.answered };
  }
  private answered({ dwRet }: OperResult) {
    // Results also arrive while the panel is closed, and the effect needs an open view.
    if (dwRet !== RAISED || !this.panel.isOpen) return;
    glorify(this.view);
    GlobalRef.s_CardFMgr.OnHeroGrade(null, GAINED_GRADE);
  }
}
