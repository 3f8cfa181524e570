/** Matches of the war god season by group and stage. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { Stage } from '#logic/entity/warGod';
import type { pbWGFFightInfo, pbWGFQueryVersusInfo } from '#netData';
import { type Views, view } from '#views';
import { UNDECIDED } from '../chapionship/matches';
import type { FightReport } from '../runtime/runtime/ReportRow';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';
import { LayCYVsInfo } from './LayCYVsInfo';
import { roundName, shownMatch } from './warGodMatches';

/** Tabs. The first round of the last stage has one of its own. */
const types = [
  { period: Stage.SELECTION },
  { period: 5 },
  { period: 7 },
  { period: 9 },
  { period: Stage.FINAL, round: 1 },
  { period: Stage.FINAL, round: 2 },
] as const;
/**
 * Index 5, the second round of the last stage.
 */
const FINAL = types.length - 1;

export class LayCYFightAgainst extends TipsCmn<Views['warGodMatches']> {
  /**
   * The last accepted answer. load empties it while a new one is awaited.
   */
  private matches: readonly pbWGFFightInfo[] = [];
  /** Initial group and tab. */
  private start = { group: 0, type: 0 };

  constructor() {
    super(view('warGodMatches'));
  }
  protected override takes(): Takes {
    // New matches and new results aren't merged here. Both just trigger a fresh query for the
    // chosen tab.
    return { '31.112': this.came, '31.107': this.load, '31.109': this.load };
  }

  /** Opens with the newest round that was drawn: before a selection, that is the last final. */
  openFor(group: number, period: number, round: number) {
    // A tab counts if its stage is past, or if it is the current one and the tab's round, if any,
    // has been reached. With period 7 the tabs for 5 and 7 pass and the one for 9 doesn't, so tab
    // 2 is chosen.
    const isDrawn = (one: (typeof types)[number]) =>
      one.period < period || (one.period === period && (!('round' in one) || one.round <= round));
    this.start = { group, type: period < Stage.SELECTION ? FINAL : types.findLastIndex(isDrawn) };
    this.TurnOn();
  }

  override InitLay() {
    const { tabWb, tabType, listReport, imgArrow } = this.uiView!;
    tabWb.selectHandler = handler(this, this.load);
    tabType.selectHandler = handler(this, this.load);
    BindLSTip(listReport, imgArrow);
  }
  override Opened() {
    this.uiView!.tabWb.selectedIndex = this.start.group;
    this.uiView!.tabType.selectedIndex = Math.max(0, this.start.type);
    // Called explicitly so that the query doesn't depend on a tab index having changed.
    this.load();
  }

  private get chosen() {
    // An index outside the list, such as -1 for no selection, falls back to the first tab.
    return types[this.uiView!.tabType.selectedIndex] ?? types[0];
  }
  private load() {
    if (!this.isOpen) return;
    // Emptied and drawn before the query, so that rows of the former tab don't stand under the new
    // one until the answer comes.
    this.matches = [];
    this.Draw();
    const { period } = this.chosen;
    // Both tabs of the final send the same query. Draw separates their rounds.
    this.send2svr('31.112', { belongtype: this.uiView!.tabWb.selectedIndex, period });
  }
  private came({ belongtype, period, fightinfos }: pbWGFQueryVersusInfo) {
    // The player may have changed tabs since the query, so an answer for another group or stage is
    // dropped.
    if (!this.isOpen || belongtype !== this.uiView!.tabWb.selectedIndex) return;
    if (period !== this.chosen.period) return;
    this.matches = fightinfos;
    this.Draw();
  }

  override Draw() {
    // 0 means no filter, so a tab without a round shows its whole stage.
    const round = 'round' in this.chosen ? this.chosen.round : 0;
    const shown = this.matches.filter(({ roundindex }) => !round || roundindex === round);
    // Newest round first.
    const sorted = [...shown].sort((a, b) => b.roundindex - a.roundindex);
    this.uiView!.listReport.array = sorted.map((info) => this.rowOf(info));
  }
  private rowOf(info: pbWGFFightInfo): FightReport {
    const { sides, winside, round } = shownMatch(info);
    // A bye has no right side. Its row gets an empty head, the note 轮空 and no winner.
    const [left, right] = sides;
    const isSelection = info.period === Stage.SELECTION;
    return {
      own: left.head,
      foe: right?.head ?? { headId: 0 },
      name: left.name,
      note: `${right ? `对 ${right.name}` : '轮空'}${isSelection ? ` ${roundName(round)}` : ''}`,
      winner: winside === UNDECIDED || !right ? undefined : winside ? 'foe' : 'own',
      play: handler(null, () => LayCYVsInfo.getMe().look(info)),
    };
  }
}
