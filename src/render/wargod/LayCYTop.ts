/** Hall of fame of the war god seasons, with the two lists of each group. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbWGFSyncSeasonChampion } from '#netData';
import { type Taps, type Views, view } from '#views';
import type { HallRecord } from '../runtime/wargod/daShenbangCell';
import { TipsCmn } from '../tips/TipsCmn';

/**
 * Shows the champions of one season and group, and lets the player pick another season from a box.
 * sync stores the seasons even while the page is closed, and Draw combines the chosen season with
 * the selected group tab. Each opening starts with the newest season and the player's own group.
 */
const seasonName = (season: number) => `第${season}届`;
/** Tabs 0 and 1 are unused. */
const FIRST = 2;
/**
 * Values of belonggroup. Each gets a cell, even without a champion.
 */
const LISTS = [0, 1] as const;

export class LayCYTop extends TipsCmn<Views['wushendian']> {
  private seasons: pbWGFSyncSeasonChampion['championinfo'] = [];
  /**
   * Index into seasons, where 0 is the newest.
   */
  private chosen = 0;

  constructor() {
    super(view('wushendian'));
  }
  sync({ championinfo }: pbWGFSyncSeasonChampion) {
    // Copied because reverse works in place. MgrCyMain keeps the same message and reads its last
    // entry as the newest season.
    this.seasons = [...championinfo].reverse();
    if (this.isOpen) this.Draw();
  }

  override InitLay() {
    const { tabType, listSeason } = this.uiView!;
    tabType.selectHandler = handler(this, this.chooseGroup);
    listSeason.selectHandler = handler(this, this.chooseSeason);
  }
  override BeforeTurnOn() {
    super.BeforeTurnOn();
    // Reset before the tab is set, because a change of tab draws through chooseGroup.
    this.chosen = 0;
    this.uiView!.tabType.selectedIndex = GlobalRef.s_KF_GodFight.ownGroup;
    this.prepare2Season();
  }
  private prepare2Season() {
    const { listSeason } = this.uiView!;
    listSeason.array = this.seasons.map(({ seasonver }) => ({ name: seasonName(seasonver) }));
    // Clears the selection so that the same season can be picked again.
    listSeason.selectedIndex = -1;
    this.uiView!.boxSeasons.visible = false;
  }
  private chooseGroup() {
    this.uiView!.boxSeasons.visible = false;
    this.Draw();
  }
  private chooseSeason(index: number) {
    // prepare2Season sets the index to -1, which must not be taken for a choice.
    if (index < 0) return;
    this.chosen = index;
    this.prepare2Season();
    this.Draw();
  }

  override Draw() {
    const { tabType, ListRank, labCon, btnChoose, btnArrow } = this.uiView!;
    // Undefined if no seasons are known. The title is then empty and both cells have no champion.
    const season = this.seasons[this.chosen];
    const champions = (season?.championinfos ?? []).filter(
      ({ belongtype }) => belongtype === tabType.selectedIndex,
    );
    labCon.text = season ? seasonName(season.seasonver) : '';
    btnArrow.visible = this.seasons.length > 1;
    btnChoose.disabled = !btnArrow.visible;
    // A cell with a champion gets idx 2 or 3, an empty one 0 or 1. The frame is also passed as
    // headfreame, the name used in the cell's record.
    ListRank.array = LISTS.map((list): HallRecord => {
      const champion = champions.find(({ belonggroup }) => belonggroup === list);
      return champion
        ? { ...champion, idx: FIRST + list, headfreame: champion.headframe }
        : { idx: list };
    });
  }

  protected override taps(): Taps<'wushendian'> {
    return {
      btnChoose: () => {
        this.uiView!.boxSeasons.visible = !this.uiView!.boxSeasons.visible;
      },
    };
  }
}
