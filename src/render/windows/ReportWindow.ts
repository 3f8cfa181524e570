/** Shared window: fights that were, the newest first as they are given. */

import { handler } from '#engine';
import { type Views, view } from '#views';
import type { FightReport } from '../runtime/runtime/ReportRow';
import { BindLSTip } from '../scrollHints';
import { fitRows, SharedWindow } from './SharedWindow';

export interface Reports {
  title: string;
  reports: readonly FightReport[];
  /** Those of the best, behind a second word. */
  masters?: readonly FightReport[];
}

/** Where the list begins. */
const TOP = { belowPages: 156, alone: 84 };
const AROUND = 26;

export abstract class ReportWindow<Data = unknown> extends SharedWindow<
  Views['reportWindow'],
  Reports,
  Data
> {
  constructor() {
    super(view('reportWindow'));
  }

  override InitLay() {
    const { tabPage, listReport, imgArrow } = this.uiView!;
    tabPage.selectHandler = handler(this, this.redraw);
    BindLSTip(listReport, imgArrow);
  }
  /** It opens with the player's own. */
  override BeforeTurnOn() {
    super.BeforeTurnOn();
    this.uiView!.tabPage.selectedIndex = 0;
  }
  protected fill({ title, reports, masters }: Reports) {
    const { tabPage, boxPages, labTitle, listReport } = this.uiView!;
    const shown = (tabPage.selectedIndex === 1 && masters) || reports;
    const top = masters ? TOP.belowPages : TOP.alone;
    // Both pages are as high, so that the words stay below the finger.
    const rows = Math.max(reports.length, masters?.length ?? 0);
    fitRows(this.uiView!, { rows, each: 124, around: top + AROUND, most: 860 });
    boxPages.visible = !!masters;
    labTitle.text = title;
    listReport.top = top;
    listReport.array = [...shown];
  }
}
