/** Property names used by the framework, and its start configuration. */

import type { IModuleCreator } from './IModuleCreator';

export const FrameConfiger = {
  KPATH_KEY: 'system.key',
  KPATH_ENV: 'system.env',
  KPATH_PLUG: 'system.plugins',
  KPATH_DEBUG: 'system.debug',
  KPATH_LOG: 'system.log',
  KPATH_TYPE: 'system.type',
} as const;

/** Describes a module before it is started. */
export interface ModuleHeader {
  /** Symbolic name, used in the `Reqs` of others. */
  Symb: string;
  /** Role by which the module's leader is looked up. */
  Totem: string;
  /** Symbolic names of modules that must be started first. */
  Reqs?: string[];
  creator: IModuleCreator;
}

export interface FrameConfig {
  modules: ModuleHeader[];
  properties?: Record<string, unknown>;
}
