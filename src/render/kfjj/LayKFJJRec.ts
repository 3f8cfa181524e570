/** Ladder challenges: the player's own, those against him, and those among the top ranks. */

import { handler } from '#engine';
import { TypeOfFight } from '#enmu/battle';
import { VedioOperKind } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { ladderFighter } from '#logic/entity/bots';
import type { OnlyId } from '#logic/net/onlyId';
import type { pbSimpleRecPlayerInfo, pbTiantiRecords, pbUpdateTiantiRecs } from '#netData';
import { playerName } from '#utils/playerName';
import { timeAgo } from '#utils/timeAgo';
import { ReportWindow } from '../windows/ReportWindow';
import { LayKFJJShare } from './LayKFJJShare';

/**
 * An empty onlyid leaves out the id key altogether instead of passing an empty value on.
 */
const headOf = ({ headid, headframeid, level, onlyid }: pbSimpleRecPlayerInfo) => ({
  ...(onlyid && { id: onlyid }),
  headId: headid,
  frameId: headframeid,
  level,
});

/**
 * Turns raw fight records into report rows. The player's own fights are arranged around him by
 * own, and fights among the top ranks keep attacker and target in order through ofOthers. Both
 * take their buttons from actsOn.
 */
export class LayKFJJRec extends ReportWindow<pbUpdateTiantiRecs> {
  protected shown() {
    const { records, rmbrecords } = this.m_Data!;
    return {
      title: '战报',
      reports: records.map((one) => this.own(one)),
      masters: rmbrecords.map((one) => this.ofOthers(one)),
    };
  }

  /** The player is always on the left. */
  private own({ attacker, target, attackerwin, thetime, recordid }: pbTiantiRecords) {
    // True when the player was the one attacked, which turns the sides round and adds the remark
    // to the note.
    const isHis = target!.onlyid === GlobalData.data.Only64ID;
    // Only a target goes through ladderFighter, and only when it is the foe; the player's own
    // entry is used as it came.
    const [me, foe] = isHis ? [target!, attacker!] : [attacker!, ladderFighter(target!)];
    const hasMoved = me.rank !== me.rankbefore;
    // The winner follows from comparing two flags. If the attacker won and the player was
    // attacked, they are equal and the foe won; if the player attacked and won, they differ and
    // the win is his own. The new place appears only if the rank changed, with rank 4 shown as 5.
    return {
      own: headOf(me),
      foe: headOf(foe),
      name: playerName(foe.name),
      note: timeAgo(thetime) + (isHis ? '，来挑战你' : ''),
      winner: attackerwin === isHis ? ('foe' as const) : ('own' as const),
      points: hasMoved ? `第${me.rank + 1}名` : '',
      ...this.actsOn(recordid),
    };
  }
  private ofOthers({ attacker, target, attackerwin, thetime, recordid }: pbTiantiRecords) {
    const foe = ladderFighter(target!);
    // The attacker always stands on the left here, so attackerwin names the winner directly. The
    // points line tells the place fought for, which is the target's rank before the fight plus 1.
    return {
      own: headOf(attacker!),
      foe: headOf(foe),
      name: `${playerName(attacker!.name)}\n${playerName(foe.name)}`,
      note: timeAgo(thetime),
      winner: attackerwin ? ('own' as const) : ('foe' as const),
      points: `争第${target!.rankbefore + 1}名`,
      ...this.actsOn(recordid),
    };
  }

  /** Fights without a recording can neither be watched nor shared. */
  private actsOn(id: OnlyId) {
    // The empty object adds neither play nor share when spread into the row.
    if (!Number(id)) return {};
    const share = handler(null, () => LayKFJJShare.getMe().open(id));
    return { play: handler(this, this.play, [id]), share };
  }
  private play(id: OnlyId) {
    // The report window is closed before the replay is requested, so it does not stay open over
    // the fight.
    this.TurnOff();
    GlobalRef.s_Video.replay(TypeOfFight.TF_LAD, id, VedioOperKind.VO_JFJJ);
  }
}
