/** First achievers: when a player is the first to reach a goal, everyone can claim a gift. */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { FirstsAsk } from '#logic/entity/firsts';
import { thingsOf } from '#logic/entity/ItemTool';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { pbChartAchSimpleSingle } from '#netData';
import { playerName } from '#utils/playerName';
import { type Taps, type Views, view } from '#views';
import type { FirstGift } from '../runtime/rank/RankRewardCell';
import { firstToTake } from '../runtime/runtime/giftOrder';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';
import { PanelAchievers } from './PanelAchievers';

/**
 * The state of a gift isn't stored but worked out from two things the server sends: who reached
 * what (reached) and which gifts the player has taken (m_Log). Both are kept even while the window
 * is closed, and Draw combines them for the rows of the current type.
 */
export class MgrRankRwd extends TipsCmn<Views['firstGifts']> {
  override readonly opensWith = FunctionID.FID_Rank;
  private m_AchType = -1;
  /** First achievers by achievement. */
  private reached = new Map<number, pbChartAchSimpleSingle>();
  private m_Log: readonly number[] = [];

  constructor() {
    super(view('firstGifts'));
  }

  protected override takes(): Takes {
    // Each message replaces what was known before instead of adding to it. They may come in either
    // order, since each one redraws the window with whatever is there.
    return {
      '28.2': ({ infos }) => {
        this.reached = new Map(infos.map((one) => [one.chartachindex, one]));
        this.redraw();
      },
      '28.7': ({ prizegetlog }) => {
        this.m_Log = prizegetlog;
        this.redraw();
      },
    };
  }
  protected override results(): Results {
    // The result code of a 28.1 reply is passed on for display here, so taken can simply return
    // when a claim fails.
    return { '28.1': ({ dwRet }) => TipMsg.StrErr('28.1', dwRet) };
  }
  openWithType(type: number) {
    // Set before the window opens, because the rows are filtered by it when drawn.
    this.m_AchType = type;
    this.TurnOn();
  }

  override InitLay() {
    const { listRank, imgArrow, labNote } = this.uiView!;
    BindLSTip(listRank, imgArrow);
    labNote.text = '有人先走到，人人有份';
  }
  override Opened() {
    super.Opened();
    // The window may last have been scrolled down, perhaps for another type.
    this.uiView!.listRank.scrollTo(0);
    this.send2svr('28.1', { opttype: FirstsAsk.summary });
  }
  private redraw() {
    if (this.isOpen) this.Draw();
  }
  override Draw() {
    const { listRank, btnDone } = this.uiView!;
    const gifts = this.rows.map((row) => this.giftOf(row));
    listRank.array = firstToTake(listRank, gifts);
    // Follows the same states as the rows, so the button is enabled exactly when at least one row
    // is ready.
    btnDone.disabled = !this.GetRewards().length;
  }

  private get rows(): Row<'paihangchengjiu_cp'>[] {
    const rows = CmnTable.GetLBList('paihangchengjiu_cp');
    return rows.filter(({ type }) => type === this.m_AchType);
  }
  private stateOf(id: number) {
    // The log has to be checked first, because an achievement stays in reached after its gift is
    // taken. Reached and logged gives done, reached alone gives ready, and neither gives locked.
    if (this.m_Log.includes(id)) return 'done';
    return this.reached.has(id) ? 'ready' : 'locked';
  }
  /** Achievements with an unclaimed gift. */
  private GetRewards(): number[] {
    return this.rows.map(({ id }) => id).filter((id) => this.stateOf(id) === 'ready');
  }

  private giftOf({ id, desc, reward }: Row<'paihangchengjiu_cp'>): FirstGift {
    // While nobody has reached the goal there is no entry; the empty object then leaves first
    // undefined, and the row has no achiever.
    const { playerinfo: first } = this.reached.get(id) ?? {};
    return {
      title: desc,
      items: thingsOf(reward),
      state: this.stateOf(id),
      act: handler(this, this.take, [id]),
      look: handler(null, () => PanelAchievers.getMe().open({ id, title: desc })),
      first: first
        ? { id: first.playeronlyid, headId: first.headid, name: playerName(first.playername) }
        : undefined,
    };
  }

  private take(id: number) {
    // The server's reply doesn't have to name the gift: the callback remembers the id that was
    // asked for.
    this.send2svr('28.1', { opttype: FirstsAsk.take, chartachindex: id }, (result) =>
      this.taken(result, [id]),
    );
  }
  protected override taps(): Taps<'firstGifts'> {
    return { btnDone: this.takeAll };
  }
  private takeAll() {
    // Fixed at the time of the request. A gift that becomes ready before the reply isn't marked as
    // taken by mistake.
    const arrayindex = this.GetRewards();
    this.send2svr('28.1', { opttype: FirstsAsk.takeAll, arrayindex }, (result) =>
      this.taken(result, arrayindex),
    );
  }
  /**
   * Any code but 0 is a failure and changes nothing. After a success the ids are added here
   * without waiting for a new log from the server. An id that is in the log twice does no harm,
   * since the log is only searched with includes. The last call asks again which rankings have
   * gifts, so that the red dots elsewhere follow.
   */
  private taken({ dwRet }: OperResult, ids: readonly number[]) {
    if (dwRet) return;
    this.m_Log = [...this.m_Log, ...ids];
    this.redraw();
    GlobalRef.s_RankEntry.sendRankRedHotMsg();
  }
}
