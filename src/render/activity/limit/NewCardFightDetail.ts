/** Lists the guild members who have completed a difficulty of the new hero's trial. */

import type { Takes } from '#frame/Notice';
import { TrialAsk } from '#logic/entity/heroTrial';
import type { stClanTrialLogDB } from '#netData';
import { playerName } from '#utils/playerName';
import { LT } from '#utils/StrUtils';
import { LogWindow, said, stressed } from '../../windows/LogWindow';

const WON = 200671;
const GOLD = '#8a5a24';
const SHOWN = 20;

export class NewCardFightDetail extends LogWindow {
  private logs: stClanTrialLogDB['logs'] = [];

  protected override takes(): Takes {
    return { ...super.takes(), '6.117': this.SyncLog };
  }
  override Opened() {
    super.Opened();
    // The window opens with the entries it already has; the reply comes as '6.117' and redraws it.
    this.send2svr('28.191', { opt: TrialAsk.log });
  }
  private SyncLog({ logs }: stClanTrialLogDB) {
    this.logs = logs;
    this.redraw();
  }

  protected shown() {
    // Copied first because reverse() would turn around the stored array, and the next redraw would
    // turn it back. The newest entries are taken from the end: of 25 entries, the 25th down to the
    // 6th are shown.
    const latest = [...this.logs].reverse().slice(0, SHOWN);
    const lines = latest.map(({ name, level, time }) => ({
      time,
      text: stressed(playerName(name)) + said(LT(WON)) + stressed(`${level}`, GOLD),
    }));
    return { title: '试炼记录', nothing: '还没人通过，来当第一个吧', lines };
  }
}
