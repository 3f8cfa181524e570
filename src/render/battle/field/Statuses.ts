/** What statuses do to the fighters: they come, go, burn and heal. */

import { BattleDmgDefine } from '#enmu/battle';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { game } from '#logic/tables/game';
import type { pbStatusChangeDetail } from '#netData';
import { Logger } from '#utils/log/Logger';
import { LT } from '#utils/StrUtils';
import { TipBox } from '../../msgBox/TipBox';
import type { FProcMgr } from '../FProcMgr';
import { StatusChange as Kind } from '../fightRecord';
import type { RTFightStage } from '../runtime/RTFightStage';

type Change = pbStatusChangeDetail;

/** Statuses of a team that show as one. */
const MERGED = 4;
/** So long a beat of statuses lasts: their numbers go on while the next fighter's come. */
const BEAT_MS = 120;

export class Statuses {
  private readonly unknown = new Set<number>();

  constructor(private readonly field: FProcMgr) {}

  /** The row of a status; one that no table knows is told of once, and left out. */
  row(id: number, level: number): Row<'zhuangtai_cp'> | undefined {
    const levels = GetLB('zhuangtai_cp').find(id);
    if (levels) return levels[level] ?? levels.at(-1);
    if (this.unknown.has(id)) return undefined;
    this.unknown.add(id);
    if (game.isDebug()) TipBox.STip(`${LT(101292)}${id}`);
    else Logger.getMe().error(`${LT(101293)}${id}`);
    return undefined;
  }

  /** Lets changes come over a fighter after a delay, and returns the ms until they have been seen. */
  ProcBuf(place: RTFightStage, changes: readonly Change[], delay: number): number {
    if (!this.known(changes).length) return delay;
    this.field.RunTimer(delay, this, this.show, [place, changes]);
    return delay + BEAT_MS;
  }

  /** Lets changes come over a fighter now. */
  show(place: RTFightStage, changes: readonly Change[]) {
    for (const change of sumUp(packageBufs(this.known(changes)))) {
      if (place.cret) this.change(place, change);
    }
  }

  private known(changes: readonly Change[]): Change[] {
    return changes.filter(({ statusid, statuslv }) => this.row(statusid, statuslv));
  }

  private change(place: RTFightStage, change: Change) {
    const { changetype, statusid } = change;
    const status = place.cret!.states.get(statusid as never);
    switch (changetype) {
      case Kind.begins:
        place.attachStatus(change);
        this.field.numbers.status(place, this.row(statusid, change.statuslv)!);
        break;
      case Kind.piles:
        place.attachStatus({ ...change, statuslv: change.statuslv || status?.dwLevel || 1 });
        break;
      case Kind.lasts:
        // This round counts as one of them.
        if (status) Object.assign(status, { dwRestRound: change.statuslv, bNew: false });
        break;
      case Kind.ends:
        place.deleteStatus(statusid);
        break;
      case Kind.isTaken:
        place.deleteStatus(statusid);
        // It tells nothing else, unless it brings the number of all statuses of its team.
        if (!change.changehp) return;
        break;
    }
    if (changetype !== Kind.lasts) this.ExecBufRet(place, change);
  }

  /** Shows what a status did to life, shield and energy. */
  private ExecBufRet(place: RTFightStage, change: Change) {
    const { shield, xsenergy, changehp, finalhp } = change;
    const { cret } = place;
    cret!.sv('curShield', shield);
    cret!.sv('curRage', xsenergy);
    place.refreshHPNFury();
    const kind = BattleDmgDefine.BattleDmgDefine_ZHUANGTAI;
    if (changehp) this.field.ShowDmg(place, kind, changehp, finalhp);
  }
}

/** Statuses that show as one have one number: the first of each team tells what all of them did. */
function packageBufs(changes: readonly Change[]): Change[] {
  const first = new Map<number, Change>();
  return changes.map((original) => {
    const change = { ...original };
    const levels = GetLB('zhuangtai_cp').find(change.statusid);
    const status = levels?.[change.statuslv] ?? levels?.at(-1);
    if (status?.rplID !== MERGED) return change;
    const leading = first.get(status.team);
    if (!leading) first.set(status.team, change);
    else if (change.changehp) {
      leading.changehp += change.changehp;
      leading.finalhp = change.finalhp;
      change.changehp = 0;
    }
    return change;
  });
}

/** What heals somebody at a time has one number, and so has what hurts him. */
function sumUp(changes: Change[]): Change[] {
  const working = changes.filter(({ changehp }) => changehp);
  const finalhp = working.at(-1)?.finalhp ?? 0;
  const [heals, hurts] = [true, false].map((isGood) =>
    working.filter(({ changehp }) => changehp > 0 === isGood),
  );
  for (const [first, ...others] of [heals, hurts]) {
    if (!first) continue;
    first.finalhp = finalhp;
    for (const other of others) {
      first.changehp += other.changehp;
      other.changehp = 0;
    }
  }
  return changes;
}
