/** Turn order: heads of all fighters. The acting one is in front, at the right, and largest. */

import { Box, combatTimer, Ease, handler, Tween } from '#engine';
import { type FightAction, newsOf, type Told } from '../fightRecord';
import type { RTFightStage } from './RTFightStage';
import { RTSpeedHead } from './RTSpeedHead';

/** Position of the first head, and the distance from there to the last. */
const FRONT = { x: 697, y: 50, scale: 0.8 };
const WAY = 644;
const SCALE = 0.6;
const MOVE_MS = 300;
const HIT = { scale: 0.7, ms: 500 };
const DEATH = { wait: 1000, ms: 300 };

export class RTCardSpeedShow extends Box {
  private heads: RTSpeedHead[] = [];
  private acting: RTSpeedHead | undefined;

  /** Shows the order for a new round: first the fighters who act in it, then all others alive. */
  updateHeads(places: readonly RTFightStage[]) {
    this.cleanHeads();
    for (const place of places) this.join(place);
    this.arrangeHeads(true);
  }

  private join({ cret }: RTFightStage): RTSpeedHead {
    const head = this.addChild(new RTSpeedHead());
    head.showFighter(cret!);
    this.heads.push(head);
    return head;
  }

  cleanHeads() {
    for (const head of this.heads) head.destroy();
    this.heads = [];
  }

  /** Updates the order for an action. Lords have no head, but their targets do. */
  setStep(
    actor: RTFightStage | undefined,
    action: FightAction,
    places: ReadonlyMap<number, RTFightStage>,
  ) {
    this.catchUp(places);
    this.acting = actor && this.bringForward(actor);
    this.arrangeHeads();
    // Only the last change of each fighter counts, because the fallen may be revived immediately.
    const changes = [...newsOf(action)].filter(({ changehp }) => changehp);
    for (const change of new Map(changes.map((one) => [one.tmpid, one])).values()) {
      const place = change.finalhp ? places.get(change.tmpid) : undefined;
      if (place && !place.cret!.curHP) this.comeBack(place);
      else this.struck(change);
    }
  }

  /** Statuses may have killed or revived fighters since the previous action. */
  private catchUp(places: ReadonlyMap<number, RTFightStage>) {
    const living = [...places.values()].filter(({ cret }) => cret!.curHP);
    for (const head of [...this.heads]) {
      const isAlive = living.some(({ cret }) => cret === head.cret);
      if (!isAlive && !head.isLeaving) this.drop(head);
    }
    for (const place of living) if (!this.headOf(place.cret!.tmpID!)) this.join(place);
  }

  /**
   * Moves the acting fighter's head to the front, and the previous one to the end. Adds it if the
   * fighter has just joined.
   */
  private bringForward(actor: RTFightStage): RTSpeedHead {
    const head = this.headOf(actor.cret!.tmpID!) ?? this.join(actor);
    const front = this.heads[0]!;
    if (head === front) return head;
    this.heads = [head, ...this.heads.filter((one) => one !== head && one !== front), front];
    return head;
  }

  /** Restores the head of a revived fighter. */
  private comeBack(place: RTFightStage) {
    const head = this.headOf(place.cret!.tmpID!) ?? this.join(place);
    Tween.clearAll(head);
    head.isLeaving = false;
    head.alpha = 1;
    this.arrangeHeads();
  }

  private struck({ tmpid, finalhp, changehp = 0 }: Told) {
    const head = this.headOf(tmpid);
    if (!head || head === this.acting) return;
    if (!finalhp) {
      head.isLeaving = true;
      const done = handler(this, this.drop, [head]);
      const how = { clock: combatTimer, delay: DEATH.wait, done };
      Tween.to(head, { scaleX: 0.1, scaleY: 0.1, alpha: 0 }, DEATH.ms, how);
    } else if (changehp < 0) {
      head.setHeadGray(true);
      const done = handler(this, this.recover, [head]);
      const { scale, ms } = HIT;
      Tween.to(head, { scaleX: scale, scaleY: scale }, ms, { ease: Ease.backInOut, done });
    }
  }

  private recover(head: RTSpeedHead) {
    head.setHeadGray(false);
    const scale = head === this.heads[0] ? FRONT.scale : SCALE;
    Tween.to(head, { scaleX: scale, scaleY: scale }, HIT.ms, { ease: Ease.backInOut });
  }

  private drop(head: RTSpeedHead) {
    this.heads = this.heads.filter((one) => one !== head);
    head.destroy();
    this.arrangeHeads();
  }

  private headOf(tmpid: number): RTSpeedHead | undefined {
    return this.heads.find(({ cret }) => cret!.tmpID === tmpid);
  }

  private arrangeHeads(atOnce = false) {
    const step = this.heads.length > 2 ? WAY / (this.heads.length - 1) : WAY;
    this.heads.forEach((head, place) => {
      const scale = place ? SCALE : FRONT.scale;
      const goal = { x: FRONT.x - place * step, scaleX: scale, scaleY: scale };
      head.zOrder = place ? 0 : 1;
      head.y = FRONT.y;
      if (atOnce) Object.assign(head, goal);
      else Tween.to(head, goal, MOVE_MS, { ease: Ease.cubicOut });
    });
  }
}
