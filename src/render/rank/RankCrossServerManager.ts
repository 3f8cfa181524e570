/** Cross-server leaderboards: guilds, power, and the ladder. */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RankEm } from '#enmu/rank';
import { type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { BoardPage } from './BoardPage';
import { drawBoard } from './drawBoard';

/** By tab. */
const TYPES = [RankEm.RankEm_KF_Clan, RankEm.RankEm_KF_Zhanli, RankEm.RankEm_KF_Tianti] as const;

export class RankCrossServerManager extends BoardPage<Views['paihang2']> {
  override readonly opensWith = FunctionID.FID_Rank;
  /**
   * An index into TYPES, not a ranking type; choose and openWithIndex both set it.
   */
  private _rankType = 0;

  constructor() {
    super(view('paihang2'));
  }
  /**
   * Tab 0 is guilds, 1 is power and 2 is the ladder. Callers pass these numbers directly, so the
   * order of TYPES can't change without them.
   */
  openWithIndex(tab: number) {
    this._rankType = tab;
    this.TurnOn();
  }

  override InitLay() {
    const { tabRank2, listRank, imgArrow } = this.uiView!;
    tabRank2.selectHandler = handler(this, this.choose);
    BindLSTip(listRank, imgArrow);
  }
  override BeforeTurnOn() {
    const { tabRank2 } = this.uiView!;
    const tab = this._rankType;
    // Clears the selection first, so that opening on the tab used last time still calls choose,
    // which draws and requests the ranking.
    tabRank2.selectedIndex = -1;
    tabRank2.selectedIndex = tab;
  }
  private choose(tab: number) {
    if (tab < 0) return;
    this._rankType = tab;
    this.draw();
    this.uiView!.listRank.scrollTo(0);
    this.ask(TYPES[tab]!);
  }

  override resendRequests() {
    this.ask(TYPES[this._rankType]!);
  }

  protected shows(type: number): boolean {
    // Includes the tabs that aren't selected, whose replies are cached until the player returns to
    // them.
    return TYPES.some((one) => one === type);
  }
  protected draw() {
    const type = TYPES[this._rankType]!;
    drawBoard(this.uiView!, type, this.boards.get(type) ?? []);
  }
}
