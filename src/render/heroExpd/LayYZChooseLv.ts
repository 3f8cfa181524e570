/**
 * Choice of the expedition's difficulty. Harder routes unlock after the easier ones were completed
 * often enough.
 */

import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FORCES, WALKS } from '#logic/entity/expedition';
import { CmnTable } from '#logic/tables/CmnTable';
import { pairsOf } from '#utils/pairs';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';

const NONE = -1;
const NAMES = ['晴路', '雨路'];

/** Total points from normal opponents on a route. */
const pointsOn = (way: number) =>
  CmnTable.GetLBList('yuanzheng_cp')
    .filter(({ id }) => Math.floor(id / 100) === way + 1)
    .reduce((sum, { mobRwd }) => sum + (pairsOf(mobRwd)[0]?.[1] ?? 0), 0);

/**
 * Routes count from 0 here. A route opens once the one before it has been walked WALKS times, and
 * the first is always open. Confirming only sends the choice; the expedition opens when the server
 * answers with a model.
 */
export class LayYZChooseLv extends TipsCmn<Views['yuanzheng9']> {
  private chosen = NONE;

  constructor() {
    super(view('yuanzheng9'));
  }
  protected override takes(): Takes {
    return {
      '2.29': ({ nModel }) => {
        // The same message can arrive while this window is closed, or without a model. Neither may
        // open the expedition.
        if (!this.isOpen || !nModel) return;
        this.TurnOff();
        GlobalRef.s_YuanZhengMgr.TurnOn();
      },
    };
  }

  /**
   * A route without an entry counts as never walked.
   */
  private walked(way: number): number {
    return GlobalRef.s_YuanZhengMgr.PassInfo[way]?.itemcount ?? 0;
  }
  private isLocked(way: number): boolean {
    return way > 0 && this.walked(way - 1) < WALKS;
  }

  override Draw() {
    const lay = this.uiView!;
    for (const way of [1, 2] as const) {
      // The views number the locks and counters one higher than the pictures: way 1 uses img1 with
      // hard2 and lev2, way 2 uses img2 with hard3 and lev3.
      lay[`img${way}`].disabled = lay[`hard${way === 1 ? 2 : 3}`].visible = this.isLocked(way);
      lay[`lev${way === 1 ? 2 : 3}`].text =
        `走完${NAMES[way - 1]!} ${this.walked(way - 1)}/${WALKS}`;
    }
    // Show the details, because the choice is binding for two days.
    for (const way of [0, 1, 2] as const) {
      // A force of 1.25 gives 25. Rounding removes remainders such as those of (1.1 - 1) * 100.
      const more = Math.round((FORCES[way]! - 1) * 100);
      lay[`foes${way}`].text = more ? `对手强${more}%` : '对手寻常';
      lay[`gain${way}`].text = `${pointsOn(way)}`;
    }
    // The first route can't be locked, so there is a valid choice from the start.
    this.mark(0);
  }
  private mark(way: number) {
    const lay = this.uiView!;
    this.chosen = way;
    for (const [at, picture] of [lay.img0, lay.img1, lay.img2].entries()) {
      picture.getChildByName('imgsel')!.visible = at === way;
    }
    lay.btnConfirm.disabled = way === NONE;
  }

  protected override taps(): Taps<'yuanzheng9'> {
    const choose = (way: number) => () => {
      // Taps on a locked route leave the previous choice in place.
      if (!this.isLocked(way)) this.mark(way);
    };
    return {
      img0: choose(0),
      img1: choose(1),
      img2: choose(2),
      btnConfirm: () => {
        // The server counts models from 1, so the first route is sent as 1.
        this.send2svr('2.118', { nModel: this.chosen + 1 });
      },
    };
  }
}
