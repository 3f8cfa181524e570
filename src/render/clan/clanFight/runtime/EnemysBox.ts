/** A row of the battlefield's activity list. */

import { Box, handler } from '#engine';
import { ClanBattlePlayerStat as State } from '#enmu/clan';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { SECOND } from '#utils/ms';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { stateIcon, stateOf, stateText } from '../states';
import { islandName } from '../War';
import type { StateRow } from '../WarScreen';

const COMES = 200981;

export class EnemysBox extends Box {
  private row: StateRow | null = null;
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Down, true, '[mm]:[ss]');

  created() {
    this.timer.ListenFun = handler(this, this.drawTime);
    this.on('click', this, this.tapped);
  }

  protected override showData(row: StateRow | null) {
    this.row = row;
    // Stopped before the null check, so that a row which becomes empty or idle doesn't go on
    // counting for the player it showed before.
    this.timer.EndRun();
    if (!row) return;
    const { player, isEnemy } = row;
    const isIdle = stateOf(player) === State.Stay;
    this.fillChildren({
      head: { skin: stateIcon(player) },
      labStateTip: isEnemy ? LT(COMES) : stateText(player),
      labPos: isIdle ? islandName(player.onmapindex) : '',
      labTime: { visible: !isIdle },
      proHP: { visible: !isIdle },
    });
    // Idle players have no countdown, so the timer stays stopped and the label and bar are hidden.
    if (!isIdle) this.timer.StartRun(GlobalRef.s_ClanBattleMgr.getPlayerLeftTime(player).leftTime);
  }

  private drawTime(ms: number, text: string) {
    if (!this.row) return;
    const { totalTime } = GlobalRef.s_ClanBattleMgr.getPlayerLeftTime(this.row.player);
    // The timer counts in milliseconds and totalTime in seconds, hence the division. With 15 of 60
    // seconds left the bar stands at 1 - 15 / 60 = 0.75.
    this.fillChildren({ labTime: text, proHP: 1 - ms / SECOND / totalTime });
    // An approaching enemy's row reports the end of its countdown to the manager; the player's own
    // row just stops at zero.
    if (ms <= 0 && this.row.isEnemy) GlobalRef.s_ClanBattleMgr.removeComingEnemy();
  }

  private tapped() {
    // A row without data also takes the second branch.
    if (this.row?.isEnemy) GlobalRef.s_ClanBattleMgr.showEnemyPanel();
    else GlobalRef.s_ClanBattleMgr.screen.scrollToMe();
  }
}
