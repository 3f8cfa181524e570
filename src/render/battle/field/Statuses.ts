/** Applies and removes statuses, and shows their damage and healing. */

import { BattleDmgDefine, StatusChange } from '#enmu/battle';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { game } from '#logic/tables/game';
import type { pbStatusChangeDetail } from '#netData';
import { Logger } from '#utils/log/Logger';
import { LT } from '#utils/StrUtils';
import { TipBox } from '../../msgBox/TipBox';
import type { FProcMgr } from '../FProcMgr';
import type { RTFightStage } from '../runtime/RTFightStage';

type Change = pbStatusChangeDetail;

/** `rplID` of statuses that show as one per team. */
const MERGED = 4;
/** Duration of a status beat. Its numbers stay visible while the next fighter's appear. */
const BEAT_MS = 120;

export class Statuses {
  private readonly unknown = new Set<number>();

  constructor(private readonly field: FProcMgr) {}

  /** The table row of a status. Unknown ones are logged once and ignored. */
  row(id: number, level: number): Row<'zhuangtai_cp'> | undefined {
    const levels = GetLB('zhuangtai_cp').find(id);
    if (levels) return levels[level] ?? levels.at(-1);
    if (this.unknown.has(id)) return undefined;
    this.unknown.add(id);
    if (game.isDebug()) TipBox.STip(`${LT(101292)}${id}`);
    else Logger.getMe().error(`${LT(101293)}${id}`);
    return undefined;
  }

  /** Applies status changes to a fighter after a delay. Returns the end time in ms. */
  ProcBuf(place: RTFightStage, changes: readonly Change[], delay: number): number {
    if (!this.known(changes).length) return delay;
    this.field.RunTimer(delay, this, this.show, [place, changes]);
    return delay + BEAT_MS;
  }

  /** Applies status changes to a fighter now. */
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
      case StatusChange.begins:
        place.attachStatus(change);
        this.field.numbers.status(place, this.row(statusid, change.statuslv)!);
        break;
      case StatusChange.stacks:
        place.attachStatus({ ...change, statuslv: change.statuslv || status?.dwLevel || 1 });
        break;
      case StatusChange.lasts:
        // The remaining rounds include this one.
        if (status) Object.assign(status, { dwRestRound: change.statuslv, bNew: false });
        break;
      case StatusChange.ends:
        place.deleteStatus(statusid);
        break;
      case StatusChange.removed:
        place.deleteStatus(statusid);
        // Nothing else to show, unless this change carries the total of its team.
        if (!change.changehp) return;
        break;
    }
    if (changetype !== StatusChange.lasts) this.ExecBufRet(place, change);
  }

  /** Shows what a status changed in life, shield and energy. */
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

/** Merges the numbers of statuses that show as one: the first of each team gets the total. */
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

/** Sums up simultaneous healing in one number, and damage in another. */
function sumUp(changes: Change[]): Change[] {
  const working = changes.filter(({ changehp }) => changehp);
  const finalhp = working.at(-1)?.finalhp ?? 0;
  const [heals, hurts] = [true, false].map((isGood) =>
    working.filter(({ changehp }) => changehp > 0 === isGood),
  );
  for (const [first, ...others] of [heals, hurts]) {
    if (!first) continue;
    first.finalhp = finalhp;
    for (const later of others) {
      first.changehp += later.changehp;
      later.changehp = 0;
    }
  }
  return changes;
}
