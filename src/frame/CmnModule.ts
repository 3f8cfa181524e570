/** Base class of running modules: header, context and state. */

import type { CmnModuleContext } from './CmnModuleContext';
import type { ModuleHeader } from './FrameConfiger';

/**
 * Empty until Init runs, which CmnModuleContext.addBundle does before it registers a leader.
 */
export type ModuleState = '' | 'ACTIVE' | 'DEAD';

export class CmnModule {
  private static made = 0;

  /**
   * One counter serves the subclasses too, so ids are unique across all modules, in the order of
   * construction, starting at 0.
   */
  readonly id = CmnModule.made++;
  private state: ModuleState = '';

  constructor(readonly context: CmnModuleContext) {}

  get framework() {
    return this.context.framework;
  }
  get logger() {
    return this.context.logger;
  }
  get header(): ModuleHeader {
    return this.context.header;
  }

  Init() {
    this.state = 'ACTIVE';
  }
  getState(): ModuleState {
    return this.state;
  }
  isDead(): boolean {
    return this.state === 'DEAD';
  }
  /**
   * Changes only the state; taking leaders out of their totem is done by TotemMgr.DestoryTot.
   */
  end() {
    this.state = 'DEAD';
  }

  getBundleID() {
    return this.id;
  }
  getSymbolicName() {
    return this.header.Symb;
  }
  getTotem() {
    return this.header.Totem;
  }
  getRequireBundles(): string[] {
    return this.header.Reqs ?? [];
  }
  getProperty(key: string) {
    return this.context.getProperty(key);
  }
}
