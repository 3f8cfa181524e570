/** Names of the properties that the framework itself reads, and what it is started with. */

import type { IModuleCreator } from './IModuleCreator';

export const FrameConfiger = {
  KPATH_KEY: 'system.key',
  KPATH_ENV: 'system.env',
  KPATH_PLUG: 'system.plugins',
  KPATH_DEBUG: 'system.debug',
  KPATH_LOG: 'system.log',
  KPATH_TYPE: 'system.type',
} as const;

/** What a module says of itself before it runs. */
export interface ModuleHeader {
  /** Its symbolic name, by which others require it. */
  Symb: string;
  /** The role under which its leader is found. */
  Totem: string;
  /** Symbolic names of the modules that must run before it. */
  Reqs?: string[];
  creator: IModuleCreator;
}

export interface FrameConfig {
  modules: ModuleHeader[];
  properties?: Record<string, unknown>;
}
