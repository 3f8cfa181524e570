import type { CmnModuleContext } from './CmnModuleContext';

/** Starts a module: sets its properties and adds its leader to the context. */
export interface IModuleCreator {
  start(context: CmnModuleContext): void;
  stop?(context: CmnModuleContext): void;
}
