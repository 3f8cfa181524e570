/** Shared window: a ranking with a second page for its prizes, if there are any. */

import { handler } from '#engine';
import { thingsOf } from '#logic/entity/ItemTool';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import type { PrizeBand } from '../activity/receRank/XianShiRwdCell';
import type { Ranked } from '../runtime/runtime/RankRow';
import { BindLSTip } from '../scrollHints';
import { fitRows } from './fitRows';
import { SharedWindow } from './SharedWindow';

export interface Ranking {
  title: string;
  /** Starting with the first place. */
  rows: readonly Ranked[];
  /** The player's own row, which is always visible. Rankings without players have none. */
  own?: Ranked;
  prizes?: readonly PrizeBand[];
  /** The player's own prize, if prizes depend on more than the rank. */
  won?: string;
  /** Opens the rewards for the first players to reach a goal. */
  firsts?: () => void;
  /** When prizes are sent: "每天21:00发放". */
  when?: string;
}

/** Top of the ranking with and without tabs, and height of the player's own row, in px. */
const TOP = { belowPages: 160, alone: 84 };
const OWN_HEIGHT = 120;

const UNLISTED = '未上榜';

export abstract class RankingWindow<Data = unknown> extends SharedWindow<
  Views['rankingWindow'],
  Ranking,
  Data
> {
  constructor() {
    super(view('rankingWindow'));
  }

  override InitLay() {
    const { tabPage, listRank, listPrize, imgNextRank, imgNextPrize } = this.uiView!;
    tabPage.selectHandler = handler(this, this.choose);
    BindLSTip(listRank, imgNextRank);
    BindLSTip(listPrize, imgNextPrize);
  }
  /** Always opens on the first page. */
  override BeforeTurnOn() {
    super.BeforeTurnOn();
    this.uiView!.tabPage.selectedIndex = 0;
    this.choose(0);
  }
  private choose(page: number) {
    this.uiView!.boxRank.visible = page === 0;
    this.uiView!.boxPrizes.visible = page === 1;
  }

  protected fill({ title, rows, own, prizes = [], won, when = '', firsts }: Ranking) {
    const lay = this.uiView!;
    lay.labTitle.text = title;
    lay.btnReward.visible = !!firsts;
    lay.btnReward.clickHandler = firsts && handler(null, firsts);
    lay.boxPages.visible = prizes.length > 0;
    // Without tabs, the ranking moves up, and the window is only as high as its rows.
    lay.boxRank.top = prizes.length ? TOP.belowPages : TOP.alone;
    lay.listRank.bottom = own ? OWN_HEIGHT : 0;
    lay.listRank.array = [...rows];
    fitRows(lay, lay.listRank, { count: prizes.length ? Number.POSITIVE_INFINITY : rows.length });
    lay.rowOwn.visible = lay.boxOwn.visible = !!own;
    lay.rowOwn.dataSource = own ?? null;
    lay.listPrize.array = [...prizes];
    lay.labTime.text = when;
    lay.labPlace.text = own?.rank === 0 ? UNLISTED : `${own?.rank ?? ''}`;
    lay.listWon.array = thingsOf(won ?? prizeOf(own?.rank ?? 0, prizes)?.rwds ?? '');
    lay.labNothingWon.visible = !lay.listWon.array.length;
  }
}

/** Note below a name: "120级　战力 98.6万". */
export const powerNote = (level: number, might: number): string =>
  `${StrUtils.ToLev(level)}　战力 ${StrUtils.ToPower(might)}`;

/** Prizes by the last rank of each band: `prizeBands([[1, '1001_5'], [10, '1001_2']])`. */
export const prizeBands = (bands: readonly (readonly [last: number, rwds: string])[]) =>
  bands.map(
    ([param2, rwds], at): PrizeBand => ({ param1: (bands[at - 1]?.[0] ?? 0) + 1, param2, rwds }),
  );

/** Undefined for unranked players. */
function prizeOf(rank: number, prizes: readonly PrizeBand[]): PrizeBand | undefined {
  return prizes.find(({ param1: first, param2: last }) => rank >= first && rank <= last);
}
