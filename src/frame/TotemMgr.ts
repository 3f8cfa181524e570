/** Finds leaders by their totem, and tells who takes a notice. */

import type { CmnModuleLeader } from './CmnModuleLeader';

export class TotemMgr {
  /** Leaders by totem, highest level first. */
  private readonly leaders = new Map<string, CmnModuleLeader[]>();
  /** Totems whose leaders take a notice besides those that name it themselves. */
  private readonly totemsByNotice = new Map<string, Set<string>>();
  private readonly takers = new Map<string, CmnModuleLeader[]>();

  CreateTotLeader(totem: string): CmnModuleLeader[] {
    let leaders = this.leaders.get(totem);
    if (!leaders) {
      leaders = [];
      this.leaders.set(totem, leaders);
    }
    return leaders;
  }

  addTotemLeader(totem: string, leader: CmnModuleLeader) {
    const leaders = this.CreateTotLeader(totem);
    if (leaders.includes(leader)) return;
    leaders.push(leader);
    leaders.sort((a, b) => b.getLevel() - a.getLevel());
    this.takers.clear();
  }

  GetTotLeaderByName(totem: string): CmnModuleLeader | undefined {
    return this.leaders.get(totem)?.[0];
  }

  DestoryTot(totem: string) {
    this.leaders.delete(totem);
    this.takers.clear();
  }

  regMsg(name: string, totem: string) {
    const totems = this.totemsByNotice.get(name) ?? new Set();
    this.totemsByNotice.set(name, totems.add(totem));
    this.takers.delete(name);
  }

  /** Who takes a notice, in the order in which it is served. */
  takersOf(name: string): readonly CmnModuleLeader[] {
    let takers = this.takers.get(name);
    if (!takers) {
      takers = [];
      for (const [totem, leaders] of this.leaders) {
        const isForAll = this.totemsByNotice.get(name)?.has(totem);
        takers.push(...leaders.filter((one) => isForAll || one.IsInLeaderNotice(name)));
      }
      this.takers.set(name, takers);
    }
    return takers;
  }

  /** Updates every leader; called each frame. */
  ULeaders() {
    for (const leaders of this.leaders.values()) for (const leader of leaders) leader.update();
  }
}
