/** Provides the loader for each type of file. */

import { type ResKind, resTypes } from './resTypes';
import { TaskLoader } from './TaskLoader';

export class LoaderTaskFactory {
  static readonly me = new LoaderTaskFactory();

  private readonly loaders = new Map<ResKind, TaskLoader>();

  /**
   * Returns the shared loader of a type, or a separate one if `keep` is false. Undefined for types
   * that aren't loaded.
   */
  GetLoader(kind: ResKind, keep = true): TaskLoader {
    if (!('load' in resTypes[kind])) return undefined as never;
    if (!keep) return new TaskLoader(kind, false);
    const loader = this.loaders.get(kind) ?? new TaskLoader(kind);
    this.loaders.set(kind, loader);
    return loader;
  }

  DelLoader(kind: ResKind) {
    this.loaders.delete(kind);
  }
}
