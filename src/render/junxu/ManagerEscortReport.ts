/** Reports of robberies, by and against the player. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { EscortAsk } from '#logic/entity/escort';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import type { Messages, pbEscortRecInfo } from '#netData';
import { playerName } from '#utils/playerName';
import { LT } from '#utils/StrUtils';
import { LogWindow, said, stressed } from '../windows/LogWindow';

/** Texts before and after the name and, if something was taken, after that; by type of report. */
const WORDS = [
  [101385, 101386, 101355],
  [101387, 101388],
  [101389, 101390],
  [101391, 101392, 101366],
] as const;

export class ManagerEscortReport extends LogWindow {
  private reports: readonly pbEscortRecInfo[] = [];

  protected override takes() {
    return { '31.126': this.answered };
  }
  /**
   * Replaces the whole list. Until this answer comes, the window shows the reports of the last
   * visit.
   */
  private answered({ recinfos }: Messages['31.126']) {
    this.reports = recinfos;
    this.redraw();
  }

  override Opened() {
    super.Opened();
    // Opening the window counts as reading, so the red dot goes out before the reports arrive.
    GlobalRef.s_JunXu.noteReport(false);
    this.send2svr('31.119', { opttype: EscortAsk.reports });
  }
  protected shown() {
    return {
      title: '战报',
      nothing: '一路平安，没什么可报的',
      lines: this.reports.map((one) => ({ time: one.rectime, text: textOf(one) })),
    };
  }
}

function textOf({ rectype, quality, mulnum, targetname }: pbEscortRecInfo): string {
  const row = GetLB('yunbiao_cp').find(quality);
  // A `mulnum` other than 0 selects the second loot column. Two kinds of goods become one text
  // such as "A*2，B*5".
  const loot = thingsOf((mulnum ? row?.lootItem2 : row?.lootItem) ?? '')
    .map(({ baseInfo, dwCount }) => `${baseInfo.name}*${dwCount}`)
    .join('，');
  // An unknown type of report uses the words of type 0.
  const [before, after, end] = WORDS[rectype] ?? WORDS[0];
  // Types 1 and 2 have no third text, so their reports mention no loot.
  const taken = end ? stressed(loot) + said(LT(end)) : '';
  const who = stressed(playerName(targetname));
  return `${said(LT(before))} ${who} ${said(LT(after))}${taken}`;
}
