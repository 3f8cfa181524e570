/** Brackets of the city championship: the last 32 and the final four. */

import { GuanJunStateDef } from '#enmu/GuanJunStateDef';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbClFightSingle, pbClQueryFightInfo } from '#netData';
import { type Views, view } from '#views';
import { BracketWindow } from './BracketWindow';
import type { ShownMatch } from './matches';

/**
 * Stores the fights of each stage as the server sends them and converts them at each drawing.
 * Opening the window or choosing a tab makes the base class call load; the answer, 16.51, fills
 * one stage and redraws. A 16.59 message requests the selected stage again while the window is
 * open.
 */
const { GJS_In32, GJS_In4 } = GuanJunStateDef;
const NOTE = '四强最终排名，由选拔赛中总分高低决定';

export class LayGuanJunT32 extends BracketWindow<Views['chapionship3']> {
  /** Matches by stage. */
  private readonly stages: Record<number, readonly pbClFightSingle[]> = {};

  constructor() {
    super(view('chapionship3'));
  }
  protected override takes(): Takes {
    return { '16.51': this.came, '16.59': this.ask };
  }
  private came({ period, infos }: pbClQueryFightInfo) {
    // Filed under the answer's own period, so a late answer can't overwrite the stage selected
    // meanwhile.
    this.stages[period] = infos;
    this.Draw();
  }
  private ask() {
    if (this.isOpen) this.load(!this.isTop64);
  }

  protected load(isFinal: boolean) {
    this.send2svr('16.51', { period: isFinal ? GJS_In4 : GJS_In32 });
  }
  protected shown(isFinal: boolean, group: number) {
    const fights = this.stages[isFinal ? GJS_In4 : GJS_In32] ?? [];
    const all = fights.map((fight) => GlobalRef.s_GJSMgr.shown(fight));
    // One answer holds every group of the stage; tab index 2 keeps the matches whose group is 2.
    const matches = isFinal ? all : all.filter((match) => match.group === group);
    return { matches, isOfFour: isFinal, note: NOTE };
  }
  protected showMatch(match: ShownMatch) {
    GlobalRef.s_GJS_RaceLay.showMatch(match);
  }
}
