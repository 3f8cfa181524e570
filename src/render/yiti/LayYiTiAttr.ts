/** Milestones of one type of implants, with bonuses and rewards. */

import { handler } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { QueryType } from '#enmu/cmn/QueryType';
import { thingsOf } from '#logic/entity/ItemTool';
import {
  isTaken,
  type Milestone,
  milestonesOf,
  reachedWith,
  rewardsFor,
} from '#logic/entity/implants';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';

const TAKEN = 100254;
const NOT_YET = 101946;

/** Progress and claimed rewards (as bits) of a type. */
interface Shown {
  type: number;
  progress: number;
  taken: number;
}

export class LayYiTiAttr extends MgrCmn<Views['yiti1']> {
  override leavesOthers = true;

  /**
   * Holds the figures of the last `OpenLay`. The window computes rows and claims from this
   * snapshot and doesn't follow later progress by itself.
   */
  private shown: Shown = { type: 0, progress: 0, taken: 0 };

  constructor() {
    super(view('yiti1'));
  }

  /**
   * Stores the figures first, because `draw` reads them whichever way the window goes.
   * `MgrYiTi.sync` also calls this while the window is open, which redraws it after a claim.
   */
  OpenLay(shown: Shown) {
    this.shown = shown;
    if (this.isOpen) this.draw();
    else this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listAttrs, lay.imgArr);
  }
  override BeforeTurnOn() {
    this.draw();
  }

  /**
   * Derived on every access, so milestones drop out as soon as a newer `taken` has been stored.
   */
  private get ready(): Milestone[] {
    const { type, progress, taken } = this.shown;
    return rewardsFor(type, progress, taken);
  }

  private draw() {
    const { listAttrs, btnDone } = this.uiView!;
    const { type, progress, taken } = this.shown;
    const { ready } = this;
    const current = reachedWith(type, progress);
    listAttrs.array = milestonesOf(type).map((milestone) => {
      // `includes` compares references, so `rewardsFor` has to return the same objects as
      // `milestonesOf`; with copies no row would be claimable.
      const canTake = ready.includes(milestone);
      const isHad = isTaken(taken, milestone);
      // A row is in one of three states: claimable (light and button), already claimed (`got`), or
      // neither, which shows the lock and the `NOT_YET` text.
      return {
        light: { visible: canTake },
        title: StrUtils.StrReplaceByParm(milestone.title, [progress]),
        attrs: {
          text: AttrKind.getAttrsStr(AttrKind.GetStrToPair(milestone.attr), '  '),
          color: milestone === current ? '#d0620b' : '#8a8078',
        },
        things: { array: thingsOf(milestone.rwd), alpha: canTake ? 1 : 0.6 },
        got: { visible: isHad },
        lock: { visible: !isHad && !canTake },
        btnget: { visible: canTake, clickHandler: handler(this, this.take, [[milestone.index]]) },
        state: { visible: !canTake, text: LT(isHad ? TAKEN : NOT_YET) },
      };
    });
    btnDone.disabled = !ready.length;
  }

  /**
   * Takes a list because a row's button passes one index and `btnDone` those of all ready
   * milestones. Nothing is marked as claimed here; the rows change when new figures arrive through
   * `OpenLay`.
   */
  private take(indexes: number[]) {
    this.send2svr('2.7', {
      thequerytype: QueryType.QT_YT_PRIZE,
      parm1: this.shown.type,
      repparm1: indexes,
    });
  }

  protected override taps(): Taps<'yiti1'> {
    return { btnDone: () => this.take(this.ready.map(({ index }) => index)) };
  }
}
