/**
 * Loads files by path, in order of priority and with limited concurrency, and caches them until
 * cleared. This is also the texture cache: atlases and pictures stay here between screens.
 */

import { mainTimer } from '../core/clock';
import { reportError } from '../core/errors';
import type { Handler } from '../core/handler';
import { queueResult } from '../core/resultQueue';
import { Files } from './files';
import { kindOf, type ResourceKind, type Resources } from './kinds';

const MAX_CONCURRENT_LOADS = 8;

/**
 * Priority of large files that nobody is waiting for: each loads only while nothing else does, and
 * is interrupted when something else is requested. Higher numbers come later.
 */
export const IDLE = 5;
/**
 * How long nothing more urgent must have loaded, in ms, as screens request their files in steps.
 */
export const IDLE_DELAY_MS = 800;

export interface LoadInfo {
  /** The path as passed to `load`. */
  url: string;
  /** There is no resource because the load was cancelled, or cleared before it finished. */
  cancelled?: boolean;
}

export interface LoadOptions {
  /** From 0 (first) to 4 (last), or from `IDLE` on. */
  priority?: number;
  /** False for data that is read only once: it isn't cached. */
  keep?: boolean;
  /**
   * Receives the loaded fraction, from 0 to 1. If the load has already started, it may only get the
   * final 1.
   */
  progress?: Handler<[share: number]> | undefined;
  /** Called exactly once, with the resource, or with undefined if loading failed. */
  done?: Handler<[resource: any, info: LoadInfo]> | undefined;
  /**
   * Whether the caller still waits; by default always. A file for which nobody waits any more loads
   * after all others.
   */
  isAwaited?: (() => boolean) | undefined;
}

interface Caller {
  priority: number;
  isAwaited: (() => boolean) | undefined;
}

interface Task {
  path: string;
  kind: ResourceKind;
  callers: Caller[];
  keep: boolean;
  begun: boolean;
  interruption: AbortController;
  /** Cleared while loading: the resource goes only to the callers that wait for it. */
  cleared: boolean;
  progress: Handler[];
  done: Handler[];
}

interface CachedResource {
  kind: ResourceKind;
  resource: unknown;
}

export class Loader extends Files {
  /** Returns the atlas that contains a picture, or undefined if the picture has its own file. */
  atlasOf: ((picture: string) => string | undefined) | undefined;
  /** Called when the server doesn't have a file. */
  fileMissing: (() => void) | undefined;

  /** Queued and running loads, in the order of the requests. */
  private readonly tasks = new Map<string, Task>();
  private readonly cache = new Map<string, CachedResource>();
  /** Pictures within atlases, by their own paths. */
  private readonly parts = new Map<string, unknown>();
  /** Paths whose last load failed, so that repeated failures are reported only once. */
  private readonly failed = new Set<string>();
  private running = 0;
  /** `beginLoads` will run at the end of the current call. */
  private isBeginning = false;
  /** When something urgent was last loading. */
  private busyAt = 0;

  /** Requests for a path that is cached or already loading share one load. */
  load(path: string, kind: ResourceKind, options: LoadOptions = {}) {
    const { priority = 2, keep = true, progress, done, isAwaited } = options;
    const known = this.get(path);
    if (known !== undefined) {
      if (done) queueResult(done, done.run, [known, { url: path }]);
      return;
    }
    const task = this.tasks.get(path) ?? this.queue(path, kind);
    // Sorts all loads requested together by priority before the first one starts.
    if (!this.isBeginning) queueMicrotask(() => this.beginLoads());
    this.isBeginning = true;
    task.callers.push({ priority, isAwaited });
    task.keep ||= keep;
    task.cleared = false;
    if (progress) task.progress.push(progress);
    if (done) task.done.push(done);
  }

  /** Whether anything is loading that somebody may be waiting for. */
  get isBusy(): boolean {
    for (const task of this.tasks.values()) if (urgencyOf(task) < IDLE) return true;
    return false;
  }

  /** Returns the cached resource or atlas picture, or undefined if it isn't loaded. */
  get<K extends ResourceKind = 'image'>(path: string): Resources[K] | undefined {
    return (this.cache.get(path)?.resource ?? this.parts.get(path)) as Resources[K] | undefined;
  }

  /** GPU memory in bytes; 0 if the resource isn't loaded. */
  sizeOf(path: string): number {
    const cached = this.cache.get(path);
    return cached ? (kindOf(cached.kind).size?.(cached.resource) ?? 0) : 0;
  }

  /** Frees a resource with its nested ones, also if it is still loading. */
  clear(path: string) {
    const task = this.tasks.get(path);
    if (task) task.cleared = true;
    const cached = this.cache.get(path);
    if (!cached) return;
    const { free, parts } = kindOf(cached.kind);
    this.cache.delete(path);
    for (const [name, part] of parts?.(cached.resource) ?? []) {
      if (this.parts.get(name) === part) this.parts.delete(name);
    }
    free?.(cached.resource);
  }

  /** Frees everything except the given paths. */
  clearAll(except: readonly string[] = []) {
    for (const path of [...this.cache.keys()]) if (!except.includes(path)) this.clear(path);
  }

  /** Cancels a load that hasn't started or is idle. Its callers receive undefined. */
  cancel(path: string) {
    const task = this.tasks.get(path);
    if (!task || (task.begun && task.callers.some(({ priority }) => priority < IDLE))) return;
    task.interruption.abort();
    this.finish(task, undefined, true);
  }

  private queue(path: string, kind: ResourceKind): Task {
    const task: Task = {
      path,
      kind,
      callers: [],
      keep: false,
      begun: false,
      interruption: new AbortController(),
      cleared: false,
      progress: [],
      done: [],
    };
    this.tasks.set(path, task);
    return task;
  }

  /** The most urgent load that hasn't started. */
  private get next(): Task | undefined {
    let next: Task | undefined;
    for (const task of this.tasks.values()) {
      if (!task.begun && (!next || urgencyOf(task) < urgencyOf(next))) next = task;
    }
    return next;
  }

  private beginLoads() {
    this.isBeginning = false;
    if (this.isBusy) this.interruptIdle();
    while (this.running < MAX_CONCURRENT_LOADS) {
      const { next } = this;
      if (!next) return;
      if (urgencyOf(next) >= IDLE) {
        const wait = this.busyAt + IDLE_DELAY_MS - mainTimer.now;
        mainTimer.once(Math.max(0, wait), this, this.beginIdle);
        return;
      }
      this.run(next);
    }
  }
  private beginIdle() {
    const { next } = this;
    if (next && !this.running) this.run(next);
  }
  private interruptIdle() {
    for (const task of this.tasks.values()) if (urgencyOf(task) >= IDLE) task.interruption.abort();
  }

  private async run(task: Task) {
    task.begun = true;
    this.running++;
    task.interruption = new AbortController();
    const { signal } = task.interruption;
    const files: Files = Object.create(this, {
      // The cached file may be damaged.
      bypassCache: { value: this.bypassCache || this.failed.has(task.path) },
      signal: { value: signal },
    });
    let resource: unknown;
    try {
      const progress = task.progress.length ? (share: number) => tell(task, share) : undefined;
      resource = await kindOf(task.kind).read(files, task.path, progress);
      this.failed.delete(task.path);
    } catch (error) {
      if (signal.aborted) {
        this.running--;
        task.begun = false;
        return this.beginLoads();
      }
      if (!this.failed.has(task.path)) reportError(error, `load ${task.path}`);
      this.failed.add(task.path);
      if ((error as Error).cause === 404) this.fileMissing?.();
    }
    this.running--;
    if (urgencyOf(task) < IDLE) this.busyAt = mainTimer.now;
    const { free } = kindOf(task.kind);
    // Cancelled while it was decoded: the path may have been requested again meanwhile.
    if (this.tasks.get(task.path) !== task) {
      if (resource !== undefined) free?.(resource);
      return this.beginLoads();
    }
    if (resource !== undefined) {
      this.hold(task, resource);
      tell(task, 1);
    }
    this.finish(task, resource, task.cleared && resource === undefined);
    // Free it only after the waiting callbacks, which may still show it.
    if (task.cleared && resource !== undefined && free) queueResult(null, free, [resource]);
    this.beginLoads();
  }

  private hold({ path, kind, keep, cleared }: Task, resource: unknown) {
    const { free, parts } = kindOf(kind);
    if (cleared || (!keep && !free)) return;
    this.cache.set(path, { kind, resource });
    for (const [name, part] of parts?.(resource) ?? []) this.parts.set(name, part);
  }

  private finish(task: Task, resource: unknown, cancelled?: boolean) {
    this.tasks.delete(task.path);
    const info: LoadInfo = cancelled ? { url: task.path, cancelled } : { url: task.path };
    for (const done of task.done) queueResult(done, done.run, [resource, info]);
  }
}

/** The highest priority among the callers that still wait; infinite if none does. */
function urgencyOf({ callers }: Task): number {
  let urgency = Number.POSITIVE_INFINITY;
  for (const { priority, isAwaited } of callers) {
    if (priority < urgency && (!isAwaited || isAwaited())) urgency = priority;
  }
  return urgency;
}

function tell(task: Task, share: number) {
  for (const progress of task.progress) queueResult(progress, progress.run, [share]);
}

export const loader = new Loader();
