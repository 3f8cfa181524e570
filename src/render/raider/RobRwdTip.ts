/** Results of several raids, shown one after the other. */

import { mainTimer } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { RaidOutcome } from '#logic/entity/raids';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbRTRobResult } from '#netData';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';
import { fitRows } from '../windows/fitRows';
import { broughtBy } from './RobResPanel';

const Text = { found: 102085, nothing: 102086, empty: 102087, lost: 100238 } as const;
const PAUSE = 500;
const SIZE = 24;
const PLAIN = '#7a5140';

export class RobRwdTip extends TipsCmn<Views['duobao2'], readonly pbRTRobResult[]> {
  private shown = 0;

  constructor() {
    super(view('duobao2'), false);
  }
  override InitLay() {
    BindLSTip(this.uiView!.listRwds, this.uiView!.imgArrow);
  }
  /** Starts over, even if previous results haven't all been shown. */
  override Draw() {
    // Counts the rows on display, so results.slice(0, shown) is what the player sees.
    this.shown = 0;
    fitRows(this.uiView!, this.uiView!.listRwds, { count: this.m_Data!.length });
    // The loop is registered before the direct call to showNext, because that call ends the loop
    // itself when there is just one result. In the other order the loop would start after it had
    // been cleared. With five results, the first row appears at once and the fifth after four
    // pauses.
    mainTimer.loop(PAUSE, this, this.showNext);
    this.showNext();
  }
  override Closed() {
    // Closing halfway leaves the loop running unless it is cleared here.
    mainTimer.clear(this, this.showNext);
  }

  private showNext() {
    const results = this.m_Data!;
    this.shown++;
    const { listRwds } = this.uiView!;
    // The rows are rebuilt from the first result, so the numbers of earlier ones stay the same. An
    // empty list gives no rows, and the loop still ends, since 1 >= 0.
    listRwds.array = results.slice(0, this.shown).map((result, i) => ({
      ground: `ui/baseImg/row${result.resulttype === RaidOutcome.found ? '_light' : ''}.png`,
      desc: textOf(result, i + 1),
      rwds: broughtBy(result),
    }));
    listRwds.scrollTo(this.shown - 1);
    if (this.shown >= results.length) mainTimer.clear(this, this.showNext);
  }
}

/**
 * Numbers start at 1. Any outcome other than lost or found gets two texts joined by a space.
 */
function textOf({ resulttype, pieceid }: pbRTRobResult, index: number): string {
  const plain = (text: string) => cStr(text, PLAIN, SIZE);
  if (resulttype === RaidOutcome.lost) return plain(LT(Text.lost, [index]));
  if (resulttype !== RaidOutcome.found)
    return plain(`${LT(Text.nothing, [index])} ${LT(Text.empty)}`);
  // Looked up only for a find, where pieceid must have a row in the table.
  const { name, quality } = GetLB('wuping_cp_utf8').getDetail(pieceid)!;
  const colour = QualityDefine.GetColorBigIn(quality);
  return `${plain(LT(Text.found, [index]))} ${cStr(`[${name}]`, colour, SIZE)}`;
}
