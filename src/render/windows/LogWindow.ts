/** Shared window: a log, newest entries first, each with its time. */

import { chinaDate } from '#utils/chinaDate';
import { SECOND } from '#utils/ms';
import { cStr } from '#utils/RichTextUtils';
import { type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { fitRows } from './fitRows';
import { SharedWindow } from './SharedWindow';

export interface Logged {
  /** In seconds since 1970. */
  time: number;
  /** Rich text. */
  text: string;
}
export interface Log {
  title: string;
  /** Placeholder for an empty log. */
  nothing: string;
  /**
   * May come in any order, since `fill` sorts a copy by time and leaves this array as it is.
   */
  lines: readonly Logged[];
}

const SIZE = 22;
const PLAIN = '#494949';

/** Plain and highlighted text, such as names. */
export const said = (words: string) => cStr(words, PLAIN, SIZE);
export const stressed = (words: string, colour = '#d0620b') => cStr(words, colour, SIZE);

export abstract class LogWindow<Data = unknown> extends SharedWindow<
  Views['logWindow'],
  Log,
  Data
> {
  constructor() {
    super(view('logWindow'));
  }

  override InitLay() {
    BindLSTip(this.uiView!.listLog, this.uiView!.imgArrow);
  }
  /**
   * Only opening scrolls back to the newest entry: `redraw` goes through `fill`, which doesn't
   * scroll.
   */
  override Opened() {
    super.Opened();
    this.uiView!.listLog.scrollTo(0);
  }

  protected fill({ title, nothing, lines }: Log) {
    const { labTitle, labNothing, listLog } = this.uiView!;
    labTitle.text = title;
    labNothing.text = nothing;
    // Copied first, because `sort` works in place and the entries are readonly. Times 100, 300,
    // 200 become 300, 200, 100; entries with equal times keep their given order.
    listLog.array = [...lines]
      .sort((a, b) => b.time - a.time)
      .map(({ time, text }) => ({ line: `${said(timeText(time))}<br/>${text}` }));
    // Has to follow the assignment of the array, whose length gives the number of rows to fit.
    fitRows(this.uiView!, listLog);
  }
}

/**
 * Entries count in seconds, so the time is converted to milliseconds for the date.
 */
const timeText = (time: number) => chinaDate('[yy]-[momo]-[dd] [hh]:[mm]:[ss]', time * SECOND);
