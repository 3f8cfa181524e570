/** Loads the files of one kind and keeps those that somebody holds; what nobody holds any more goes a minute later. */

import { type Handler, handler, type LoadInfo, loader, mainTimer } from '#engine';
import { overBudget } from './overBudget';
import { type ResKind, type ResType, resPath, resTypes } from './resTypes';

interface Request {
  path: string;
  done: Handler | undefined;
  progress: Handler | undefined;
  priority: number;
  /** How often it was tried in vain. */
  fails: number;
}

/** The lowest priority. */
const LAST = 4;
/** Time before a file is tried again, in ms: longer with every try. */
const PAUSE_MS = 400;

export class TaskLoader {
  /** How often a file is tried each time that somebody asks for it. */
  static m_Retrys = 3;
  private static readonly m_RefTasks: TaskLoader[] = [];

  /** How long a file stays after its last owner, in ms. */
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

  /** Releases what has waited long enough, or all that waits but for what will soon be wanted. */
  static RunCleanNoneRef(force = false, spared?: ReadonlySet<string>) {
    for (const task of TaskLoader.m_RefTasks) task.RunClearRes(force, spared);
    TaskLoader.makeRoom();
  }

  /** Of what waits, the oldest goes sooner when there is much of it. */
  private static makeRoom() {
    const waiting = TaskLoader.m_RefTasks.flatMap((task) =>
      [...task.m_WaitClear].map(([path, since]) => ({ task, path, since })),
    );
    waiting.sort((a, b) => b.since - a.since);
    for (const { task, path } of overBudget(waiting, ({ path }) => path)) task.release(path);
  }

  /** Loads a resource by name; `done` gets it, or nothing after the last try, and its `LoadInfo`. */
  run(name: string | number, done?: Handler, clip?: string, progress?: Handler) {
    this.RunWithUrl(resPath(this.m_ResType, name, clip), done, progress);
  }

  RunWithUrl(
    path: string,
    done?: Handler,
    progress?: Handler,
    priority = this.how.priority ?? LAST,
  ) {
    this.load({ path, done, progress, priority, fails: 0 });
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

  /** What came for somebody who doesn't want it any more, or not yet, goes in a while unless it is held by then. */
  keepAWhile(path: string) {
    if (!this.m_ResRef.has(path)) this.m_WaitClear.set(path, mainTimer.now);
  }

  /** Somebody holds the file, or it hasn't been released yet. */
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
    // Frame animations of models and effects are atlases; all else there is a skeleton.
    const isAtlas = this.how.load === 'skeleton' && request.path.endsWith('.json');
    loader.load(request.path, isAtlas ? 'atlas' : (this.how.load ?? 'bytes'), {
      priority: request.priority,
      keep: this.how.kept ?? false,
      progress: request.progress,
      done: handler(this, this.loaded, [request]),
    });
  }

  private loaded(request: Request, resource: unknown, { cancelled }: LoadInfo) {
    request.fails++;
    if (resource || cancelled || request.fails >= TaskLoader.m_Retrys) {
      request.done?.run(resource, { url: request.path } satisfies LoadInfo);
    } else mainTimer.once(PAUSE_MS * request.fails, this, this.load, [request], true);
  }
}
