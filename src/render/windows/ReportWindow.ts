/** Shared window: fights that were, the newest first as they are given. */

import { type Views, view } from '#views';
import type { FightReport } from '../runtime/runtime/ReportRow';
import { BindLSTip } from '../scrollHints';
import { fitRows, SharedWindow } from './SharedWindow';

export interface Reports {
  title: string;
  reports: readonly FightReport[];
}

export abstract class ReportWindow<Data = unknown> extends SharedWindow<
  Views['reportWindow'],
  Reports,
  Data
> {
  constructor() {
    super(view('reportWindow'));
  }

  override InitLay() {
    const { listReport, imgArrow } = this.uiView!;
    BindLSTip(listReport, imgArrow);
  }
  protected fill({ title, reports }: Reports) {
    fitRows(this.uiView!, { rows: reports.length, each: 124, around: 110, most: 860 });
    this.uiView!.labTitle.text = title;
    this.uiView!.listReport.array = [...reports];
  }
}
