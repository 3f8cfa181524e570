/** Ranking of a race, with prizes and the player's distance to the next place. */

import { classOf } from '#classes';
import type { Box, Label, List, Node } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Activity, activities } from '#logic/entity/activities';
import { type Placed, place } from '#logic/entity/donors';
import { thingsOf } from '#logic/entity/ItemTool';
import { type Band, bandsOf, boardOf, PAUSE, races, wonAt } from '#logic/entity/races';
import { CmnTable } from '#logic/tables/CmnTable';
import type { stHumanRankInfo, stQueryRank_Ret } from '#netData';
import { serverNow } from '#utils/player';
import { LT, StrUtils } from '#utils/StrUtils';
import type { MgrCmn } from '../../MgrCmn';
import { GameAction } from '../../managers/GameAction';
import { StageMgr } from '../../StageMgr';
import { ownRow } from '../../windows/own';
import { honoured, placeRow, prizeRows } from '../../windows/places';

const UNLISTED = 100010;

const LISTED = 100;

/** Fields of scenes with such a ranking. */
interface Parts {
  /** Podium of the best three. */
  podium?: Box;
  listRank: List;
  rowOwn: Box;
  BtnGo: Node;
  listRwd: List;
  labRwdRnk: Label;
  MyRmbNum: Label;
  MyRwd: List;
}

export class RaceBoard {
  private race: Activity | undefined;
  /** Undefined until the server has answered. */
  private ranking: Placed<stHumanRankInfo>[] | undefined;
  /** The player's score when the ranking was requested. */
  private score = 0;

  constructor(private readonly page: MgrCmn<any>) {}

  private get places() {
    return this.ranking ?? [];
  }

  /**
   * When the ranking of a running race is final, in ms; 0 if it already is, or if the end is
   * unknown.
   */
  static decidedAt({ mainID }: Activity): number {
    const decided = activities.endOf(mainID) - PAUSE * 1000;
    return decided > serverNow() ? decided : 0;
  }

  /** Requests the ranking of a race. */
  ask(race: Activity) {
    if (race !== this.race) this.ranking = undefined;
    this.race = race;
    this.score = races.scoreOf(race).num;
    this.page.send2svr('16.1', { _type: boardOf(race) });
  }
  /** Stores the answer. Returns false if it is about another ranking. */
  take({ retmsgValid, _type, info }: stQueryRank_Ret): boolean {
    const isOwn = !!this.race && retmsgValid && _type === boardOf(this.race);
    if (isOwn) this.ranking = place(info, bandsOf(this.race!)).slice(0, LISTED);
    return isOwn;
  }

  /** Everything to display. */
  state(race: Activity) {
    const bands = bandsOf(race);
    const mine = this.places.find(({ entry }) => entry?.guid === LoginDefine.s_LoginOnlyID);
    const score = mine?.entry?.dwValue ?? races.scoreOf(race).num;
    const rank = this.ranking && (mine?.rank ?? 0);
    const isOpen = !!RaceBoard.decidedAt(race);
    const isDecided = !!activities.endOf(race.mainID) && !isOpen;
    const step = isDecided ? '已停榜，等着发奖' : this.nextStep(bands, rank, score);
    return {
      rows: this.places.map((one) => placeRow(one, (times) => `需${times}次`)),
      own: ownRow({ rank, note: step, value: `${StrUtils.ShowCoinStr(score)}次` }),
      prizes: prizeRows(bands, (times) => `满${times}次`),
      won: mine?.entry && wonAt(mine.rank, mine.entry.dwValue2, bands),
      step,
      isOpen,
      isDecided,
    };
  }
  /** Requests the ranking again if the player has scored since. */
  draw(race: Activity, view: Parts) {
    if (race === this.race && races.scoreOf(race).num !== this.score) this.ask(race);
    const { rows, own, prizes, won, step, isOpen, isDecided } = this.state(race);
    if (view.podium) {
      // Until the ranking arrives it is unknown which places are taken.
      view.podium.visible = !!this.ranking;
      view.podium.dataSource = honoured(this.places);
    }
    view.listRank.array = rows;
    view.rowOwn.dataSource = own;
    view.BtnGo.visible = isOpen && wayUp(race) > 0;

    view.listRwd.array = prizes;
    view.labRwdRnk.text = own.rank === 0 ? LT(UNLISTED) : placeOf(own.rank);
    view.MyRmbNum.text = won?.short && !isDecided ? `再来${won.short}次，奖励更好` : step;
    view.MyRwd.array = won ? thingsOf(won.goods) : [];
  }

  /** Describes what the player needs for the next better place. */
  private nextStep(bands: readonly Band[], rank: number | undefined, score: number): string {
    if (rank === undefined) return '';
    const last = bands.at(-1)!;
    const above = this.places[rank ? rank - 2 : last.rank - 1];
    if (rank && !above) return '';
    const { param4 } = rank ? bands.find((band) => above!.rank <= band.rank)! : last;
    const needed = Math.max(param4, (above?.entry?.dwValue ?? 0) + 1) - score;
    if (!rank) return `再来${Math.max(1, needed)}次就上榜`;
    // Places above that one may still be free for the same score.
    const next = this.places.find(
      (one) => score + needed >= Math.max(one.needed, (one.entry?.dwValue ?? 0) + 1),
    );
    return `差${needed}次到第${next!.rank}名`;
  }

  /** Leads to where the player can improve their score. The race stays open below. */
  goOn() {
    const { s_SunmmonTab, s_LieMing } = GlobalRef;
    StageMgr.GetMe().leadsTo(this.page, s_SunmmonTab, s_LieMing, classOf('MgrHeroLay').getMe());
    GameAction.doAction(wayUp(this.race!));
  }
}

const placeOf = (rank: number | undefined) => (rank ? `第${rank}名` : '');

const wayUp = (race: Activity): number =>
  CmnTable.GetLBList('paihangbang_cp').find(({ type }) => type === boardOf(race))?.actID ?? 0;
