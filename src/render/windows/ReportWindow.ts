/** Shared window: a list of past fights, in the given order. */

import { handler } from '#engine';
import { type Views, view } from '#views';
import type { FightReport } from '../runtime/runtime/ReportRow';
import { BindLSTip } from '../scrollHints';
import { fitRows, SharedWindow } from './SharedWindow';

export interface Reports {
  title: string;
  reports: readonly FightReport[];
  /** Fights of the best players, on a second page. */
  masters?: readonly FightReport[];
}

/** Top of the list with and without tabs, in px. */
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
  /** Always opens on the player's own fights. */
  override BeforeTurnOn() {
    super.BeforeTurnOn();
    this.uiView!.tabPage.selectedIndex = 0;
  }
  protected fill({ title, reports, masters }: Reports) {
    const { tabPage, boxPages, labTitle, listReport } = this.uiView!;
    const shown = (tabPage.selectedIndex === 1 && masters) || reports;
    const top = masters ? TOP.belowPages : TOP.alone;
    // Both pages have the same height, so that the tabs don't move.
    const rows = Math.max(reports.length, masters?.length ?? 0);
    fitRows(this.uiView!, { rows, each: 124, around: top + AROUND, maxHeight: 860 });
    boxPages.visible = !!masters;
    labTitle.text = title;
    listReport.top = top;
    listReport.array = [...shown];
  }
}
