/** Record of a ranked season, the player's own or one shared in the chat. */

import { handler } from '#engine';
import { ChatDefine } from '#enmu/chat';
import { FunctionID } from '#enmu/FunctionID';
import { RankedAsk } from '#enmu/RankedAsk';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { gradeOf } from '#logic/entity/ranked';
import type { OnlyId } from '#logic/net/onlyId';
import type { stDwrPlayInfoDetail, stReturnDuanweiRecord } from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';
import { seasonName } from './seasonName';

/**
 * Index of the first tab, which shows all seasons together. `ALL_SEASONS` is the season number
 * sent for it; the two are equal only by coincidence.
 */
const EVER = 0;
const ALL_SEASONS = 0;
const Text = { missing: 100485, nobody: 100398, told: '已经告诉大家了' };

export class LayChaoFanSeasonInfo extends TipsCmn<Views['rankedRecord']> {
  override readonly opensWith = FunctionID.FID_Chaofan;
  /**
   * The season last asked for. `SyncInfo` compares answers with it.
   */
  private season = ALL_SEASONS;
  /** Whose record it is; 0 for the player's own. */
  private other: OnlyId = 0;
  /** The player wants to share the record at once. */
  private declares = false;

  constructor() {
    super(view('rankedRecord'));
  }
  protected override takes(): Takes {
    return { '31.77': this.SyncInfo };
  }
  /** Opens another player's record of the current season. */
  openOf(other: OnlyId) {
    // Set before opening, because `Draw` chooses tab, buttons and request by it.
    this.other = other;
    this.TurnOn();
  }
  /** Opens the player's own record with the choice of a chat to share it in. */
  declare() {
    this.declares = true;
    this.TurnOn();
  }
  /**
   * Without this, the next plain opening would show the other player's record or offer the chats
   * again.
   */
  override Closed() {
    this.other = 0;
    this.declares = false;
  }

  override InitLay() {
    this.uiView!.tabInfo.selectHandler = handler(this, this.chooseTab);
  }
  override Draw() {
    // Another player's record opens on the second tab, the current season; the player's own opens
    // on the first, all seasons.
    const tab = Number(!!this.other);
    this.uiView!.btnShare.visible = !this.other && !this.declares;
    this.uiView!.boxShare.visible = this.declares;
    this.uiView!.tabInfo.selectedIndex = tab;
    // Requests the record directly instead of relying on the tab's handler.
    this.chooseTab(tab);
  }
  private chooseTab(tab: number) {
    this.choose(tab === EVER ? ALL_SEASONS : GlobalRef.s_KingRoad.curSeason);
  }
  private choose(season: number) {
    const lay = this.uiView!;
    // Must be stored before the request, or the answer would be taken for one of another season.
    this.season = season;
    lay.boxSeason.visible = season !== ALL_SEASONS;
    lay.labSeason.text = season ? seasonName(season) : '';
    // In season 3, season 1 offers only the next one, season 2 both directions, and season 3 only
    // the previous one. These limits are all that keeps the two buttons in range, as their taps
    // just add or subtract one.
    lay.btnPreSeason.visible = season > 1;
    lay.btnNextSeason.visible = season < GlobalRef.s_KingRoad.curSeason;
    // The player's id is sent only for someone else's record, which also needs a different kind of
    // request.
    const whose = this.other ? { tarUllonlyId: this.other } : {};
    const kind = this.other ? RankedAsk.UI_SHARE : RankedAsk.UI_SEASON_LOG;
    GlobalRef.s_KingRoad.Op_Query(kind, { parm: season, ...whose });
  }

  private SyncInfo({ seasonIndex, info }: stReturnDuanweiRecord) {
    // Drops late answers: after two quick taps from season 5 to 3, the record of season 4 is
    // ignored.
    if (!this.isOpen || seasonIndex !== this.season) return;
    const lay = this.uiView!;
    // Missing fields, or no record at all, count as 0.
    const count = (field: keyof stDwrPlayInfoDetail) => Number(info?.[field] ?? 0);
    const nameOf = (grade: number) => gradeOf(grade)?.name ?? LT(Text.missing);
    const [played, won] = [count('PlayCount'), count('winCount')];
    lay.labLev.text = nameOf(count('DwId'));
    lay.labTopLev.text = nameOf(count('maxDwId'));
    lay.labPoints.text = `${count('dwVal')}`;
    lay.labTopPoints.text = `${count('maxDwVal')}`;
    lay.labWinT.text = `${won}`;
    lay.labRank.text = `${count('nRank')}`;
    lay.labComboWin.text = `${count('maxWins')}`;
    // Rounded down, so 2 wins in 3 matches give 66%. Without any match it is 0%, which avoids a
    // division by zero.
    lay.labWinRate.text = `${played ? Math.floor((100 * won) / played) : 0}%`;
    lay.labTopDmg.text = StrUtils.ShowCoinStr(count('maxDamage'));
    this.drawFoe(info);
  }
  private drawFoe(info: stDwrPlayInfoDetail | null) {
    const lay = this.uiView!;
    // A record without an opponent's name has no opponent to show, so the rest of his data isn't
    // read.
    const name = info?.dstName ?? '';
    lay.boxFoe.visible = !!name;
    lay.labNoFoeTip.visible = !name;
    lay.labFoeName.text = name ? playerName(name) : LT(Text.nobody);
    if (!info || !name) return;
    const { dstHeadId: headId, dstHeadFrame: frameId, dstLev: level, dstScoreVal } = info;
    lay.headFoe.dataSource = { headId, frameId, level };
    lay.labFoeScore.text = `积分 ${dstScoreVal}`;
  }

  protected override taps(): Taps<'rankedRecord'> {
    return {
      btnPreSeason: () => this.choose(this.season - 1),
      btnNextSeason: () => this.choose(this.season + 1),
      btnShare: () => this.offerChannels(true),
      btnCross: () => this.share(ChatDefine.ChatDefine_KuaFu),
      btnWorld: () => this.share(ChatDefine.ChatDefine_GameSvr),
      btnGuild: () => this.share(ChatDefine.ChatDefine_Guild),
    };
  }
  private offerChannels(isOffered: boolean) {
    this.uiView!.boxShare.visible = isOffered;
    this.uiView!.btnShare.visible = !isOffered;
  }
  /**
   * Here `parm` carries the chat channel, not a season. The choice of chats closes before the
   * request is sent.
   */
  private share(channel: number) {
    this.offerChannels(false);
    GlobalRef.s_KingRoad.Op_Query(RankedAsk.UI_DOSHARE, { parm: channel });
  }
}
