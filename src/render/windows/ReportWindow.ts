/** Shared window: a list of past fights, in the given order. */

import { handler } from '#engine';
import { type Views, view } from '#views';
import type { FightReport } from '../runtime/runtime/ReportRow';
import { BindLSTip } from '../scrollHints';
import { fitRows } from './fitRows';
import { SharedWindow } from './SharedWindow';

export interface Reports {
  title: string;
  reports: readonly FightReport[];
  /** Placeholder for an empty list; by default, it asks the player to fight. */
  nothing?: string;
  /** Fights of the best players, on a second page. */
  masters?: readonly FightReport[];
}

/** Top of the list with and without tabs, in px. */
const TOP = { belowPages: 156, alone: 84 };

const NO_REPORTS = '还没有战报，先去打一场';
export const NO_MASTERS = '高手们还没碰上，过些天再来看';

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
  protected fill({ title, reports, nothing = NO_REPORTS, masters }: Reports) {
    const { tabPage, boxPages, labTitle, labNothing, listReport } = this.uiView!;
    const shown = (tabPage.selectedIndex === 1 && masters) || reports;
    labNothing.text = shown === masters ? NO_MASTERS : nothing;
    boxPages.visible = !!masters;
    labTitle.text = title;
    listReport.top = masters ? TOP.belowPages : TOP.alone;
    listReport.array = [...shown];
    // Both pages have the same height, so that the tabs don't move.
    const count = Math.max(reports.length, masters?.length ?? 0);
    fitRows(this.uiView!, listReport, { count });
  }
}
