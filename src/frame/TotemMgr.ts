/** Looks up leaders by totem, and the subscribers of each notice. */

import type { CmnModuleLeader } from './CmnModuleLeader';

export class TotemMgr {
  /** Leaders by totem, highest level first. */
  private readonly leaders = new Map<string, CmnModuleLeader[]>();
  /** Totems whose leaders receive a notice without naming it themselves. */
  private readonly totemsByNotice = new Map<string, Set<string>>();
  private readonly subscribers = new Map<string, CmnModuleLeader[]>();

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
    this.subscribers.clear();
  }

  GetTotLeaderByName(totem: string): CmnModuleLeader | undefined {
    return this.leaders.get(totem)?.[0];
  }

  DestoryTot(totem: string) {
    this.leaders.delete(totem);
    this.subscribers.clear();
  }

  regMsg(name: string, totem: string) {
    const totems = this.totemsByNotice.get(name) ?? new Set();
    this.totemsByNotice.set(name, totems.add(totem));
    this.subscribers.delete(name);
  }

  /** Subscribers of a notice, in the order of delivery. */
  subscribersOf(name: string): readonly CmnModuleLeader[] {
    let subscribers = this.subscribers.get(name);
    if (!subscribers) {
      subscribers = [];
      for (const [totem, leaders] of this.leaders) {
        const isForAll = this.totemsByNotice.get(name)?.has(totem);
        subscribers.push(...leaders.filter((one) => isForAll || one.IsInLeaderNotice(name)));
      }
      this.subscribers.set(name, subscribers);
    }
    return subscribers;
  }

  /** Updates all leaders; called in every frame. */
  ULeaders() {
    for (const leaders of this.leaders.values()) for (const leader of leaders) leader.update();
  }
}
