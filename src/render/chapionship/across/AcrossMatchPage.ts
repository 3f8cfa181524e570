/**
 * Base of the match pages of the cross-server championship. Its fights are stored in the replay
 * hall.
 */

import { TypeOfFight } from '#enmu/battle';
import { VedioOperKind } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OnlyId } from '#logic/net/onlyId';
import type { stCrsChampionBriefing } from '#netData';
import { MatchPage } from '../MatchPage';

/** Currency of bets. */
export const COIN = 14;

/** Plays a recorded fight and returns to the championship. */
export const replay = (fight: OnlyId, source: number = VedioOperKind.VO_KF_GuanJun) =>
  GlobalRef.s_Video.replay(TypeOfFight.TF_KUAFUJINGJI, fight, source);

export abstract class AcrossMatchPage extends MatchPage {
  protected abstract get briefing(): stCrsChampionBriefing | undefined;

  override InitLay() {
    super.InitLay();
    this.uiView!.cointips.purse = COIN;
  }
  protected moment() {
    return GlobalRef.s_KF_Chapion.moment();
  }
  protected override canWatch(): boolean {
    return !!Number(this.briefing?.fightId);
  }
  protected watch() {
    replay(this.briefing!.fightId);
  }
  protected showStatistics() {
    replay(this.briefing!.fightId, VedioOperKind.VO_Status);
  }
}
