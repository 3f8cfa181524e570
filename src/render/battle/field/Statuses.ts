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
    if (!changes.length) return delay;
    this.field.RunTimer(delay, this, this.show, [place, changes]);
    return delay + BEAT_MS;
  }

  /** Applies status changes to a fighter now. */
  show(place: RTFightStage, changes: readonly Change[]) {
    if (!place.cret) return;
    for (const change of changes) this.change(place, change);
    this.showLife(place, changes);
  }

  /** Updates the fighter's statuses. Those without a row have no icon, but do the same. */
  private change(place: RTFightStage, change: Change) {
    const { changetype, statusid, statuslv, statusplies, shield, xsenergy } = change;
    const status = place.cret!.states.get(statusid as never);
    const row = this.row(statusid, statuslv);
    if (changetype === StatusChange.begins && row) {
      place.attachStatus(change);
      this.field.numbers.status(place, row);
    } else if (changetype === StatusChange.stacks) {
      place.attachStatus({ ...change, statuslv: statuslv || status?.dwLevel || 1 });
    } else if (changetype === StatusChange.ends || changetype === StatusChange.removed) {
      place.deleteStatus(statusid);
    } else if (status) {
      // The remaining rounds include this one.
      if (changetype === StatusChange.lasts)
        Object.assign(status, { dwRestRound: statuslv, bNew: false });
      if (statusplies) place.restack(status, statusplies);
    }
    // Early removals come without the fighter's state.
    if (changetype === StatusChange.removed) return;
    place.cret!.sv('curShield', shield);
    place.setEnergy(xsenergy);
  }

  /** Shows what the statuses changed in life: one number for all healing and one for all damage. */
  private showLife(place: RTFightStage, changes: readonly Change[]) {
    const last = changes.findLast(({ changehp }) => changehp);
    if (!last) return;
    const parts = packageBufs(changes).map(({ changehp }) => changehp);
    const healed = parts.reduce((sum, part) => sum + Math.max(0, part), 0);
    const lost = parts.reduce((sum, part) => sum + Math.min(0, part), 0);
    const kind = BattleDmgDefine.BattleDmgDefine_ZHUANGTAI;
    for (const change of [healed, lost]) this.field.ShowDmg(place, kind, change, last.finalhp);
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
    else {
      leading.changehp += change.changehp;
      change.changehp = 0;
    }
    return change;
  });
}
