/** Counts the player's damage in fights that are scored by it, and shows the target's life. */

import { ifThere } from '#classes';
import { handler, type Label, mainTimer, Tween } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { StrUtils } from '#utils/StrUtils';
import type { Views } from '#views';

const COUNT_MS = 1000;
const RISE = { from: 40, to: 2, ms: 600 };
const STAYS_MS = 1000;
/** Width of the target's full life bar. */
const FULL = 435;

export class DamageCounters {
  private shown = 0;
  /** The number currently displayed while it counts up. */
  private readonly counter = { value: 0 };

  constructor(private readonly view: () => Views['zhandou3'] | undefined) {}

  reset() {
    this.shown = 0;
    Tween.clearAll(this.counter);
    const view = this.view();
    if (!view) return;
    view.labDmg.text = view.labDmg1.text = '0';
    view.boxHit.visible = false;
  }

  private get damage(): number | undefined {
    return GlobalRef.s_HandleFight.CurFightLay?.totalDmg;
  }

  drawTotal() {
    const view = this.view();
    if (view?.boxDmg.visible && this.damage !== undefined) this.count(view, '', this.damage);
  }

  /** Shows the damage to a boss, with a bar that fills up to the next threshold. */
  drawBoss() {
    const view = this.view();
    if (!view?.boxDmg1.visible || this.damage === undefined) return;
    const before = this.shown;
    this.count(view, '1', this.damage);
    const thresholds: readonly number[] = ifThere(GlobalRef.s_bossfight)?.Damage ?? [];
    const next = thresholds.findIndex((one) => one > before);
    const isFull = next < 0;
    view.boxHit.visible = thresholds.length > 0;
    view.ProgHP.width = view.ImgHP.width * (isFull ? 1 : before / thresholds[next]!);
    view.labcnt.text = `x${isFull ? thresholds.length : next}`;
  }

  private count(view: Views['zhandou3'], which: '' | '1', total: number) {
    const { [`labDmg${which}` as const]: label, [`boxAddCP${which}` as const]: added } = view;
    const { counter, shown: before } = this;
    this.shown = total;
    Tween.clearAll(counter);
    Tween.clearAll(added);
    mainTimer.clear(this, this.hide);
    label.text = StrUtils.ShowCoinStr(before);
    added.visible = total > before;
    if (total <= before) return;
    view[`labAddCP${which}` as const].text = `+${StrUtils.ShowCoinStr(total - before)}`;
    added.y = RISE.from;
    Tween.to(added, { y: RISE.to }, RISE.ms);
    mainTimer.once(RISE.ms + STAYS_MS, this, this.hide, [added]);
    counter.value = before;
    Tween.to(counter, { value: total }, COUNT_MS, {
      update: handler(this, this.write, [label]),
    });
  }
  private write(label: Label) {
    label.text = StrUtils.ShowCoinStr(Math.ceil(this.counter.value));
  }
  private hide(node: { visible: boolean }) {
    node.visible = false;
  }

  drawTarget(life: number, full: number) {
    const view = this.view();
    if (!view) return;
    view.progTargetHP.width = full ? (FULL * life) / full : 0;
    view.labTargetHP.text = full ? `${Math.ceil((100 * life) / full)}%` : '';
  }
}
