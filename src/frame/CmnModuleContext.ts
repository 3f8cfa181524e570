/**
 * A module's interface to the framework: properties, other leaders, and subscriptions to notices.
 */

import type { CmnFrame } from './CmnFrame';
import type { CmnModuleLeader } from './CmnModuleLeader';
import type { ModuleHeader } from './FrameConfiger';

export class CmnModuleContext {
  constructor(
    readonly framework: CmnFrame,
    readonly header: ModuleHeader,
  ) {}

  get logger() {
    return this.framework.logger;
  }

  getProperty(key: string): unknown {
    return this.framework.GetProByKey(key);
  }
  setProperty(key: string, value: unknown) {
    this.framework.SetPro(key, value);
  }
  setProperties(dictionary: Record<string, unknown>, prefix = '') {
    this.framework.SetProByDic(dictionary, prefix);
  }
  printProperties() {
    this.framework.DebugPro();
  }

  /** Registers the leader created by the module's creator under the module's totem. */
  addBundle(leader: CmnModuleLeader) {
    leader.Init();
    this.framework.m_Tot.addTotemLeader(this.header.Totem, leader);
    leader.InitLeader();
  }

  getLeaderByTotem<T extends CmnModuleLeader>(totem: string): T | undefined {
    return this.framework.m_Tot.GetTotLeaderByName(totem) as T | undefined;
  }

  /** Also delivers notices of this name to the leaders of a totem. */
  RegMsg(name: string, totem: string) {
    this.framework.m_Tot.regMsg(name, totem);
  }

  suspend() {
    this.framework.suspend();
  }
  resume() {
    this.framework.resume();
  }
  sleep(reason: string) {
    this.framework.sleep(reason);
  }
}
