/**
 * Loads files of one type, with retries and reference counting. Unused files are freed after a
 * minute.
 */

import { type Handler, handler, type LoadInfo, loader, mainTimer } from '#engine';
import { overBudget } from './overBudget';
import { type ResKind, type ResType, resPath, resTypes } from './resTypes';

interface Request {
  path: string;
  done: Handler | undefined;
  progress: Handler | undefined;
  priority: number;
  isAwaited: (() => boolean) | undefined;
  /** Number of failed attempts. */
  fails: number;
}

/** The lowest priority. */
const LAST = 4;
/** Delay before a retry in ms; multiplied by the number of attempts. */
const RETRY_MS = 400;

export class TaskLoader {
  /** Maximum number of attempts per request. */
  static m_Retrys = 3;
  private static readonly m_RefTasks: TaskLoader[] = [];

  /** How long a file stays in memory after its last owner, in ms. */
  m_RefDelCD = 60000;
  private readonly m_ResRef = new Map<string, Set<object>>();
  private readonly m_WaitClear = new Map<string, number>();
  private readonly how: ResType;

  constructor(
    readonly m_ResType: ResKind,
    readonly m_bCache = true,
  ) {
    this.how = resTypes[m_ResType];
    if (m_bCache && this.how.counted) TaskLoader.m_RefTasks.push(this);
  }

  /**
   * Frees files that have been unused for long enough, or with `force` all unused ones except those
   * that will be needed soon.
   */
  static RunCleanNoneRef(force = false, spared?: ReadonlySet<string>) {
    for (const task of TaskLoader.m_RefTasks) task.RunClearRes(force, spared);
    TaskLoader.freeOverBudget();
  }

  /** Frees the oldest unused files if they exceed the budget. */
  private static freeOverBudget() {
    const waiting = TaskLoader.m_RefTasks.flatMap((task) =>
      [...task.m_WaitClear].map(([path, since]) => ({ task, path, since })),
    );
    waiting.sort((a, b) => b.since - a.since);
    for (const { task, path } of overBudget(waiting, ({ path }) => path)) task.release(path);
  }

  /**
   * Loads a resource by name. `done` receives it, or undefined after the last attempt, and its
   * `LoadInfo`.
   */
  run(name: string | number, done?: Handler, clip?: string, progress?: Handler) {
    this.RunWithUrl(resPath(this.m_ResType, name, clip), done, progress);
  }

  RunWithUrl(
    path: string,
    done?: Handler,
    progress?: Handler,
    priority = this.how.priority ?? LAST,
    isAwaited?: () => boolean,
  ) {
    this.load({ path, done, progress, priority, isAwaited, fails: 0 });
  }

  AddTaskRef_Once(owner: object, name: string) {
    this.AddTaskRefOnce_Url(owner, resPath(this.m_ResType, name));
  }
  DelTaskRef_Once(owner: object, name: string) {
    this.DelTaskRefOnce_Url(owner, resPath(this.m_ResType, name));
  }

  AddTaskRefOnce_Url(owner: object, path: string) {
    const owners = this.m_ResRef.get(path) ?? new Set();
    this.m_ResRef.set(path, owners.add(owner));
    this.m_WaitClear.delete(path);
  }
  DelTaskRefOnce_Url(owner: object, path: string) {
    const owners = this.m_ResRef.get(path);
    if (!owners?.delete(owner) || owners.size) return;
    this.m_ResRef.delete(path);
    this.m_WaitClear.set(path, mainTimer.now);
  }

  /**
   * Schedules a file for release if nobody holds it: its requester no longer needs it, or not yet.
   */
  releaseLater(path: string) {
    if (!this.m_ResRef.has(path)) this.m_WaitClear.set(path, mainTimer.now);
  }

  /** Whether the file is in use or not yet freed. */
  haveResRef(name: string, clip?: string): boolean {
    const path = resPath(this.m_ResType, name, clip);
    return this.m_ResRef.has(path) || this.m_WaitClear.has(path);
  }

  RunClearRes(force: boolean, spared?: ReadonlySet<string>) {
    for (const [path, since] of this.m_WaitClear) {
      const isDue = mainTimer.now - since > this.m_RefDelCD;
      if (!isDue && (!force || spared?.has(path))) continue;
      this.release(path);
    }
  }
  private release(path: string) {
    this.m_WaitClear.delete(path);
    loader.clear(path);
  }

  private load(request: Request) {
    // Frame animations of models and effects are atlases, everything else is a skeleton.
    const isAtlas = this.how.load === 'skeleton' && request.path.endsWith('.json');
    loader.load(request.path, isAtlas ? 'atlas' : (this.how.load ?? 'bytes'), {
      priority: request.priority,
      isAwaited: request.isAwaited,
      keep: this.how.kept ?? false,
      progress: request.progress,
      done: handler(this, this.loaded, [request]),
    });
  }

  private loaded(request: Request, resource: unknown, { cancelled }: LoadInfo) {
    request.fails++;
    if (resource || cancelled || request.fails >= TaskLoader.m_Retrys) {
      request.done?.run(resource, { url: request.path } satisfies LoadInfo);
    } else mainTimer.once(RETRY_MS * request.fails, this, this.load, [request], true);
  }
}
