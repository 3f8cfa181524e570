/** The top players of each ranked season. */

import { RankedAsk } from '#enmu/RankedAsk';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { gradeOf } from '#logic/entity/ranked';
import type { stDwrTopRankDetail, stReturnDuanweiTopRank } from '#netData';
import { playerName } from '#utils/playerName';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';

import { seasonName } from './seasonName';

/**
 * So many players stand in the box at the top; the list continues with the next rank.
 */
const STONES = 3;

export class PanelKRTopPlayer extends TipsCmn<Views['chaofanduanwei2']> {
  /**
   * The season requested last. `listBest` compares replies with it.
   */
  private season = 1;

  constructor() {
    super(view('chaofanduanwei2'));
  }
  protected override takes(): Takes {
    return { '31.80': this.listBest };
  }

  override InitLay() {
    BindLSTip(this.uiView!.ListRank, this.uiView!.imgMore);
  }
  /** Opens with the last finished season. */
  override Draw() {
    // In season 5 this is 4. In the first season, or before a summary has set `curSeason`, it is
    // 1.
    this.choose(Math.max(1, GlobalRef.s_KingRoad.curSeason - 1));
  }

  private choose(season: number) {
    const lay = this.uiView!;
    this.season = season;
    lay.labSeason.text = seasonName(season);
    // Hiding the buttons at both ends is what keeps the season between 1 and the current one; the
    // taps add or subtract 1 without a check.
    lay.btnPreSeason.visible = season > 1;
    lay.btnNextSeason.visible = season < GlobalRef.s_KingRoad.curSeason;
    GlobalRef.s_KingRoad.Op_Query(RankedAsk.UI_TOPRANK, { parm: season });
  }

  private listBest({ nSeasonIndex, infos }: stReturnDuanweiTopRank) {
    // When someone pages quickly, replies to earlier requests still come in. They are dropped, or
    // they would put another season's players under this heading.
    if (!this.isOpen || nSeasonIndex !== this.season) return;
    const lay = this.uiView!;
    // With fewer than three players the box gets just those, and the list below stays empty.
    lay.boxTop.dataSource = infos.slice(0, STONES).map((player) => ({
      name: playerName(player.szName),
      value: gradeOf(player.nDwId)?.name ?? '',
      look: player.nBodyId,
    }));
    lay.ListRank.array = infos.slice(STONES).map(rowOf);
    lay.ListRank.scrollTo(0);
  }

  protected override taps(): Taps<'chaofanduanwei2'> {
    return {
      btnPreSeason: () => this.choose(this.season - 1),
      btnNextSeason: () => this.choose(this.season + 1),
      btnMasters: () => GlobalRef.s_KingRoad.Op_Query(RankedAsk.UI_BATTLE_M_LOG),
    };
  }
}

/**
 * `i` counts within the part after the top three, so the first row has 0 + 1 + 3 = rank 4.
 */
function rowOf(
  { szName, lev, nDwId, scoreVal, headid, headfreameid: frame }: stDwrTopRankDetail,
  i: number,
) {
  return {
    rank: i + 1 + STONES,
    name: playerName(szName),
    note: `${StrUtils.ToLev(lev)}　${gradeOf(nDwId)?.name ?? ''}`,
    value: scoreVal,
    head: headid,
    frame,
  };
}
