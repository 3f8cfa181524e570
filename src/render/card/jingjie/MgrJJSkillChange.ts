/** Lets the player choose between the two variants of a realm skill. */

import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { SkillSlot } from '#logic/entity/realm';
import { resPath } from '#logic/loader/resTypes';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';

const CHANGED = 19;
const CHANGE = 5;
const IN_USE = 102284;
const REPLACE = 100653;
const LOCKED = 100800;

/**
 * Tapping a variant only changes the preview. The button sends the request, and the window closes
 * when the server confirms it.
 */
export class MgrJJSkillChange extends MgrCmn<Views['jingjieSkillChange']> {
  override leavesOthers = true;

  /**
   * The slot as it was when the window opened. Its selectIndex remains the variant in use while
   * chosen follows the taps.
   */
  private slot: SkillSlot | undefined;
  /**
   * Position of the previewed variant, 0 or 1.
   */
  private chosen = 0;

  constructor() {
    super(view('jingjieSkillChange'));
  }

  openLay(slot: SkillSlot) {
    this.slot = slot;
    this.chosen = slot.selectIndex;
    this.TurnOn();
  }
  protected override takes(): Takes {
    return {
      '2.175': ({ opttype, errorcode }) => {
        // Answers to other requests come with the same message, so both the kind of request and
        // the code must match. An error leaves the window open.
        if (opttype === CHANGE && errorcode === CHANGED) this.TurnOff();
      },
    };
  }
  override BeforeTurnOn() {
    this.draw();
  }

  /**
   * Needs both variants. If one is missing, the window keeps what it showed before.
   */
  private draw() {
    const lay = this.uiView!;
    const { jnP, isGot, selectIndex } = this.slot!;
    const [oldSkill, newSkill] = jnP.map(({ skill }) => skill);
    if (!oldSkill || !newSkill) return;
    lay.jnIcon1.skin = resPath('icon', oldSkill.resID);
    lay.jnIcon2.skin = resPath('icon', newSkill.resID);
    lay.jnName1.text = oldSkill.name;
    lay.jnName2.text = newSkill.name;
    const shown = this.chosen ? newSkill : oldSkill;
    lay.skName.text = `【${shown.name}】`;
    lay.htmlDesc.innerHTML = StrUtils.FmtHtm(shown.effDesc, '#5c3b38', 26);
    lay.imgSelect.x = (this.chosen ? lay.item1 : lay.item0).x - 4;
    // With selectIndex 0, previewing 0 gives a disabled button with IN_USE, and previewing 1 an
    // enabled one with REPLACE. A slot that isn't owned shows LOCKED for both.
    const isUsed = isGot && this.chosen === selectIndex;
    lay.btnCh.label = LT(!isGot ? LOCKED : isUsed ? IN_USE : REPLACE);
    lay.btnCh.disabled = !isGot || isUsed;
  }

  protected override taps(): Taps<'jingjieSkillChange'> {
    return {
      // The request carries the slot and not the choice, because skillChange() switches to the
      // other variant. This fits, as the button is disabled while the variant in use is previewed.
      btnCh: () => GlobalRef.m_jingJie.skillChange(this.slot!),
      item0: () => this.choose(0),
      item1: () => this.choose(1),
    };
  }
  private choose(at: number) {
    this.chosen = at;
    this.draw();
  }
}
