/** Loads files by path, a few at a time and urgent ones first, and keeps what they gave until it is cleared. */

import { reportError } from '../core/errors';
import type { Handler } from '../core/handler';
import { queueResult } from '../core/resultQueue';
import { Files } from './files';
import { kindOf, type ResourceKind, type Resources } from './kinds';

/** So many loads run at once. */
const MAX_CONCURRENT_LOADS = 8;

export interface LoadInfo {
  /** The path as the caller gave it. */
  url: string;
  /** Nothing came because `cancel` took the load back, or `clear` while it was on its way. */
  cancelled?: boolean;
}

export interface LoadOptions {
  /** 0 is served first, 4 last. */
  priority?: number;
  /** False for data that is read once: the loader forgets it as soon as it is handed over. */
  keep?: boolean;
  /** Gets the share that has come, from 0 to 1. Who asks when the load has begun may only hear of its end. */
  progress?: Handler<[share: number]> | undefined;
  /** Called exactly once, with the resource, or with nothing when there is none. */
  done?: Handler<[resource: any, info: LoadInfo]> | undefined;
}

interface Task {
  path: string;
  kind: ResourceKind;
  priority: number;
  keep: boolean;
  begun: boolean;
  /** Cleared before it came: only those who wait for it get it. */
  cleared: boolean;
  progress: Handler[];
  done: Handler[];
}

interface Held {
  kind: ResourceKind;
  resource: unknown;
}

export class Loader extends Files {
  /** Tells the atlas in which a picture lies; nothing for one that is a file of its own. */
  atlasOf: ((picture: string) => string | undefined) | undefined;

  /** Loads waiting or under way, in the order in which they were asked for. */
  private readonly tasks = new Map<string, Task>();
  private readonly held = new Map<string, Held>();
  /** Pictures of atlases by their own paths. */
  private readonly parts = new Map<string, unknown>();
  /** Paths whose last load failed; each is reported once, however often it is tried again. */
  private readonly failed = new Set<string>();
  private readonly uncached: Files = Object.create(this, { bypassCache: { value: true } });
  private running = 0;

  /** A path that is loaded or on its way is not loaded again. */
  load(path: string, kind: ResourceKind, options: LoadOptions = {}) {
    const { priority = 2, keep = true, progress, done } = options;
    const known = this.get(path);
    if (known !== undefined) {
      if (done) queueResult(done, done.run, [known, { url: path }]);
      return;
    }
    const task = this.tasks.get(path) ?? this.queue(path, kind);
    task.priority = Math.min(task.priority, priority);
    task.keep ||= keep;
    task.cleared = false;
    if (progress) task.progress.push(progress);
    if (done) task.done.push(done);
  }

  /** Whether anything is still on its way. */
  get isBusy(): boolean {
    return this.tasks.size > 0;
  }

  /** What has been loaded from a path, or the atlas picture of that name; nothing when it isn't there yet. */
  get<K extends ResourceKind = 'image'>(path: string): Resources[K] | undefined {
    return (this.held.get(path)?.resource ?? this.parts.get(path)) as Resources[K] | undefined;
  }

  /** Bytes that a resource takes on the graphics card; 0 for what isn't there. */
  sizeOf(path: string): number {
    const held = this.held.get(path);
    return held ? (kindOf(held.kind).size?.(held.resource) ?? 0) : 0;
  }

  /** Forgets a resource, also one that is on its way, and frees its memory; the pictures of an atlas go with it. */
  clear(path: string) {
    const task = this.tasks.get(path);
    if (task) task.cleared = true;
    const held = this.held.get(path);
    if (!held) return;
    const { free, parts } = kindOf(held.kind);
    this.held.delete(path);
    for (const [name, part] of parts?.(held.resource) ?? []) {
      if (this.parts.get(name) === part) this.parts.delete(name);
    }
    free?.(held.resource);
  }

  /** Forgets everything but what lies at the given paths. */
  clearAll(except: readonly string[] = []) {
    for (const path of [...this.held.keys()]) if (!except.includes(path)) this.clear(path);
  }

  /** Takes back a load that hasn't begun; those who wait for it get nothing. */
  cancel(path: string) {
    const task = this.tasks.get(path);
    if (task && !task.begun) this.finish(task, undefined, true);
  }

  private queue(path: string, kind: ResourceKind): Task {
    const task: Task = {
      path,
      kind,
      priority: Number.POSITIVE_INFINITY,
      keep: false,
      begun: false,
      cleared: false,
      progress: [],
      done: [],
    };
    this.tasks.set(path, task);
    // All that is asked for in one go is sorted before the first load begins.
    queueMicrotask(() => this.beginNext());
    return task;
  }

  private beginNext() {
    if (this.running >= MAX_CONCURRENT_LOADS) return;
    let next: Task | undefined;
    for (const task of this.tasks.values()) {
      if (!task.begun && (!next || task.priority < next.priority)) next = task;
    }
    if (next) this.run(next);
  }

  private async run(task: Task) {
    task.begun = true;
    this.running++;
    let resource: unknown;
    try {
      const progress = task.progress.length ? (share: number) => tell(task, share) : undefined;
      // All of a resource's files may have come damaged last time.
      const files = this.failed.has(task.path) ? this.uncached : this;
      resource = await kindOf(task.kind).read(files, task.path, progress);
      this.failed.delete(task.path);
    } catch (error) {
      if (!this.failed.has(task.path)) reportError(error, `load ${task.path}`);
      this.failed.add(task.path);
    }
    this.running--;
    if (resource !== undefined) {
      this.hold(task, resource);
      tell(task, 1);
    }
    this.finish(task, resource, task.cleared && resource === undefined);
    // Those who have waited for it may show it now, and free it when they are done.
    const { free } = kindOf(task.kind);
    if (task.cleared && resource !== undefined && free) queueResult(null, free, [resource]);
    this.beginNext();
  }

  private hold({ path, kind, keep, cleared }: Task, resource: unknown) {
    const { free, parts } = kindOf(kind);
    if (cleared || (!keep && !free)) return;
    this.held.set(path, { kind, resource });
    for (const [name, part] of parts?.(resource) ?? []) this.parts.set(name, part);
  }

  private finish(task: Task, resource: unknown, cancelled?: boolean) {
    this.tasks.delete(task.path);
    const info: LoadInfo = cancelled ? { url: task.path, cancelled } : { url: task.path };
    for (const done of task.done) queueResult(done, done.run, [resource, info]);
  }
}

function tell(task: Task, share: number) {
  for (const progress of task.progress) queueResult(progress, progress.run, [share]);
}

/** The one loader of the program. */
export const loader = new Loader();
