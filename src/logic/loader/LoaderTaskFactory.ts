/** Gives the loader of each kind of file. */

import { type ResKind, resTypes } from './resTypes';
import { TaskLoader } from './TaskLoader';

export class LoaderTaskFactory {
  static readonly me = new LoaderTaskFactory();

  private readonly loaders = new Map<ResKind, TaskLoader>();

  /** The shared loader of a kind, or a new one of its own with `keep` false; nothing for kinds that aren't loaded. */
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
