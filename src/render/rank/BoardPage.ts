/** Base of all leaderboard pages: requests rankings and caches the latest result of each. */

import type { View } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RankEm } from '#enmu/rank';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { TowerAct } from '#logic/entity/towers';
import { MgrCmn } from '../MgrCmn';
import { type Placed, placedIn, placedInArena, placedInTower } from './placed';

const { RankEm_WuJing: TOWER, RankEm_Client_Jingji: ARENA } = RankEm;
/** Request type of the arena's ranking. */
const ARENA_RANKING = 1;

/** Features without which their rankings aren't requested. */
const features: Readonly<Record<number, FunctionID>> = {
  [ARENA]: FunctionID.FID_JingjiChang,
  [TOWER]: FunctionID.FID_Shilianta,
};

export abstract class BoardPage<V extends View> extends MgrCmn<V> {
  override leavesOthers = true;

  protected readonly boards = new Map<number, readonly Placed[]>();

  protected override takes(): Takes {
    return {
      '16.2': (ranking) => this.keep(ranking._type, placedIn(ranking)),
      '16.10': (ranking) => this.keep(ARENA, placedInArena(ranking)),
      '16.25': ({ rankinfo }) => rankinfo && this.keep(TOWER, placedInTower(rankinfo.infos)),
      '28.29': this.dayBegins,
    };
  }

  /** Others have grown overnight. */
  private dayBegins() {
    if (this.isOpen) this.resendRequests();
  }

  /** Rankings not shown here belong to other features. */
  protected abstract shows(type: number): boolean;
  protected abstract draw(): void;

  private keep(type: number, rows: readonly Placed[]) {
    if (!this.isOpen || !this.shows(type)) return;
    this.boards.set(type, rows);
    this.draw();
  }

  /** Says when the feature behind a ranking unlocks; undefined if it is open. */
  protected lockOf(type: number): string | undefined {
    const feature = features[type];
    const { s_FOpen } = GlobalRef;
    return feature === undefined || s_FOpen.FunOK(feature) ? undefined : s_FOpen.OpenDesc(feature);
  }

  protected ask(type: number) {
    if (this.lockOf(type) !== undefined) return;
    if (type === ARENA) this.send2svr('16.6', { querytype: ARENA_RANKING });
    else if (type === TOWER) this.send2svr('16.24', { querytype: TowerAct.state });
    else this.send2svr('16.1', { _type: type });
  }
}
