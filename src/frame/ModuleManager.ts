/** Starts modules in the order of their dependencies. */

import type { CmnFrame } from './CmnFrame';
import { CmnModuleContext } from './CmnModuleContext';
import type { ModuleHeader } from './FrameConfiger';

interface Level {
  label: string;
  /** Number of modules that depend on this one. */
  level: number;
}

export class ModuleManager {
  private readonly contexts = new Map<string, CmnModuleContext>();
  private readonly active = new Set<string>();
  /** Waiting for their dependencies. */
  private readonly pending = new Set<string>();

  constructor(private readonly frame: CmnFrame) {}

  /** Sorts by the number of dependent modules, most first. */
  ParseModuleReqs(): Level[] {
    const levels = new Map<string, Level>();
    const levelOf = (label: string) => {
      // A required name gets an entry even if no header has that name, or before its own header is
      // reached.
      const level = levels.get(label) ?? { label, level: 0 };
      levels.set(label, level);
      return level;
    };
    for (const header of this.frame.m_Symb.values()) {
      levelOf(header.Symb);
      for (const required of header.Reqs ?? []) levelOf(required).level++;
    }
    // With a requiring b and c, and b requiring c, the levels are c 2, b 1, a 0, so c comes first.
    // Only direct dependents count.
    return [...levels.values()].sort((a, b) => b.level - a.level);
  }

  RunAll() {
    for (const { label } of this.ParseModuleReqs()) this.RunMudule(label);
  }

  /** Starts a module, or postpones it until its dependencies are running. */
  RunMudule(name: string) {
    const header = this.frame.m_Symb.get(name);
    if (!header || this.active.has(name)) return;
    // Added before the check, so that the loop below finds a postponed module again.
    this.pending.add(name);
    const missing = header.Reqs?.find((required) => !this.active.has(required));
    if (missing) {
      const level = this.ParseModuleReqs().find((one) => one.label === missing)!.level;
      this.frame.logger.system(`依赖项尚未启动成功 [${name}?${missing}(${level})]`);
      return;
    }
    this.start(header);
    // This start may be what others waited for. The copy fixes the names to try, as nested calls
    // delete from the set; names started meanwhile return at once. Modules that require each other
    // stay pending.
    for (const waiting of [...this.pending]) this.RunMudule(waiting);
  }

  isActive(name: string): boolean {
    return this.active.has(name);
  }

  GetModuleCon(header: ModuleHeader): CmnModuleContext {
    const context = this.contexts.get(header.Symb) ?? new CmnModuleContext(this.frame, header);
    this.contexts.set(header.Symb, context);
    return context;
  }

  private start(header: ModuleHeader) {
    this.frame.logger.system(`Starting Module (${header.Symb})`);
    this.pending.delete(header.Symb);
    // Set before the creator runs, so a nested RunMudule for this name returns at once instead of
    // starting it twice.
    this.active.add(header.Symb);
    header.creator.start(this.GetModuleCon(header));
  }
}
