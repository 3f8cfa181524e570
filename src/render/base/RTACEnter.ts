/** Icon of an announced or running mode, with a countdown to its next phase. */

import { handler } from '#engine';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Row } from '#logic/tables/CmnTable';
import { serverNow } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { view } from '#views';
import { briefly } from '../activity/timeLeft';
import { GameAction } from '../managers/GameAction';

export interface Announced {
  row: Row<'limitwanfa_cp'>;
  /** Next change in seconds, 0 for no countdown. */
  time: number;
  /** Index of the row's text for the current phase. */
  ext: number;
  showBoth: boolean;
}

const RUNS = 101983;
/** Position of that text: instead of the countdown, or on the corner of the icon. */
const STATE = { alone: { x: 14, y: 101 }, withTime: { x: 0, y: -12 } };

/** Actions the player has used in this session, which need no "new" mark. */
const known = new Set<number>();

export class RTACEnter extends view('wanfayugao') {
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Down);

  override created() {
    super.created();
    this.timer.ListenFun = handler(this, this.tick);
    this.on('click', this, this.enter);
    this.on('display', this, this.draw);
    this.on('undisplay', this.timer, this.timer.EndRun);
  }

  protected override showData() {
    if (this.displayed) this.draw();
  }

  private draw() {
    const shown: Announced | undefined = this.dataSource;
    if (!shown) return;
    const { row, time, ext, showBoth } = shown;
    const left = time * 1000 - serverNow();
    this.imgFunc.skin = row.res;
    this.labName.text = row.name;
    this.labState.text = row.states?.[ext] ?? LT(RUNS);
    this.labState.visible = showBoth || left <= 0;
    this.labOpen.visible = left > 0;
    // Nothing to do before it opens.
    this.imgTip.visible = this.labState.visible && !known.has(row.action);
    const { x, y } = left > 0 ? STATE.withTime : STATE.alone;
    this.labState.pos(x, y);
    if (left > 0) this.timer.StartRun(left);
    else this.timer.EndRun();
  }
  private tick(left: number) {
    if (left > 0) this.labOpen.text = briefly(left);
    else this.draw();
  }

  private enter() {
    const { row }: Announced = this.dataSource;
    known.add(row.action);
    this.imgTip.visible = false;
    if (GlobalRef.s_FOpen.LayCanOpen(row.id)) GameAction.doAction(row.action);
  }
}
