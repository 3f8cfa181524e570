/** A hero that can be sacrificed. A tap selects it, or explains why it must stay. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { choose } from '../choosing';
import { CardGrid, type ShownHero } from '../runtime/runtime/CardGrid';
import { TipMsg } from '../tips/TipMsg';

const LEADER_STAYS = 200892;
const CANNOT_GO = 101563;

export class CardbackGrid extends CardGrid {
  /**
   * `DisMiss` returns 0 for a hero who can go, and otherwise a number for what keeps him.
   */
  protected override isGray(hero: ShownHero): boolean {
    return !!hero.DisMiss();
  }
  protected override parts(hero: ShownHero) {
    return {
      ...super.parts(hero),
      lock: { visible: hero.locked },
      selected: { visible: GlobalRef.s_CardBack.Backs.includes(hero.OId) },
    };
  }

  override onMouseClick() {
    const hero = this._card;
    // Cells without a hero ignore taps.
    if (!hero) return;
    // Decided by the template, before any selection; the leader gets a message of his own.
    if (!hero.Tpl.canBack) {
      return TipMsg.messageLocal(hero.isLeader() ? LEADER_STAYS : CANNOT_GO);
    }
    const { s_CardBack } = GlobalRef;
    // `toggle` is passed unbound, so its owner goes along as the first argument.
    choose(s_CardBack, hero, s_CardBack.toggle);
  }
}
