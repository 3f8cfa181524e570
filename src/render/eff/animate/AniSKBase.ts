/**
 * Base of skeletal figures and effects, identified by an id. Loads the file while the node is on
 * the stage, and releases it afterwards. Motions requested before it has loaded play then.
 */

import { browser, handler, loader, mainTimer, Skeleton, type SkeletonTemplate } from '#engine';
import { LoaderTaskFactory } from '#logic/loader/LoaderTaskFactory';
import { ResHolder } from '#logic/loader/ResHolder';
import { resPath } from '#logic/loader/resTypes';
import { game } from '#logic/tables/game';
import { StrUtils } from '#utils/StrUtils';

/** Default motion. */
const DEFAULT_MOTION = 'idle';
/** Delay before a failed download is retried, in ms. */
const RETRY_DELAY_MS = 8000;

const holders = new Map<string, ResHolder>();

/** The reference counter of a file, shared by all its instances. */
export function holderOf(url: string): ResHolder {
  const holder = holders.get(url) ?? new ResHolder(url);
  holders.set(url, holder);
  return holder;
}

export abstract class AniSKBase extends Skeleton {
  private _resID = '';
  private m_CircleTime = 0;
  private m_SkLB: ResHolder | undefined;

  constructor(
    template?: SkeletonTemplate,
    /** Has no effect: the engine computes bones in only one way. */
    readonly mode = 0,
  ) {
    super(template);
  }

  /** Folder of the files. */
  protected abstract readonly kind: 'avatar' | 'effect';

  /** Id of the figure or effect. */
  get resID(): string {
    return this._resID;
  }
  set resID(value: string | number) {
    const id = String(value ?? '');
    if (StrUtils.isEmpty(id) && game.isDebug()) browser.alert('特效id错误');
    if (id === this._resID) return;
    this.ChkRefDel();
    this._resID = id;
    this.template = undefined;
    if (!this.motion) this.play(DEFAULT_MOTION);
    if (this.displayed) this.checkLoadRes();
  }

  /** Path of the file; undefined without an id. */
  get url(): string | undefined {
    const { _resID: id } = this;
    return StrUtils.isEmpty(id) ? undefined : resPath(this.kind, id, `${id}.sk`);
  }

  // ---- motions ---------------------------------------------------------------------------------

  /** Plays a motion. If it is already playing, it continues unless `force` restarts it. */
  Change(motion: string, loop = true, force = false) {
    this.play(motion, loop, force);
  }

  override play(
    motion: string,
    loop = true,
    force = true,
    start = 0,
    end = 0,
    fresh = true,
    _sound = true,
  ) {
    super.play(motion, loop, force, start, end, fresh);
    this.updateRate();
  }

  /** Duration of a motion's cycle in ms; 0 for the original one. */
  get circleT(): number {
    return this.m_CircleTime;
  }
  set circleT(ms: number) {
    this.m_CircleTime = ms || 0;
    this.updateRate();
  }

  /** Original duration of a motion in ms; 0 until the file has loaded. */
  GetMotionOrigTime(motion: string): number {
    return this.template?.lengthOf(motion) ?? 0;
  }

  get IsMotionEnd(): boolean {
    return !this.motion || this.head.isOver;
  }
  /** Current time in the motion, in ms. */
  get curFrameT(): number {
    return this.time;
  }

  private updateRate() {
    const { template, m_CircleTime: wanted } = this;
    const drawn = template && wanted ? template.lengthOf(template.nearest(this.motion)) : 0;
    const rate = drawn ? drawn / wanted : 1;
    if (rate !== this.rate) this.rate = rate;
  }

  // ---- file ------------------------------------------------------------------------------------

  /** Reference to the file; undefined while it isn't needed. */
  get resRef(): ResHolder | undefined {
    return this.m_SkLB;
  }

  /** Stops and removes the node. It can be reused. */
  dispose() {
    this.ChkRefDel();
    this.stop();
    this.template = undefined;
    this.removeSelf();
  }

  override destroy() {
    super.destroy();
    this.ChkRefDel();
  }

  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    // Show a cached file immediately.
    if (displayed && this.url && loader.get(this.url)) this.checkLoadRes();
    mainTimer.callLater(this, this.Chk);
  }

  /** Runs at the end of the frame, so that nodes that only change their parent keep their file. */
  private Chk() {
    if (this.displayed) this.checkLoadRes();
    else this.ChkRefDel();
  }

  private checkLoadRes() {
    const { url } = this;
    if (!url) return;
    this.m_SkLB = holderOf(url);
    this.m_SkLB.checkAddRef(this);
    const known = loader.get<'skeleton'>(url);
    // The file may have been freed while the node was off the stage.
    if (known !== this.template) this.template = undefined;
    if (known) return this.resLoaded(known);
    const done = handler(this, this.onLoaded);
    const isAwaited = () => !!this.m_SkLB && url === this.url;
    LoaderTaskFactory.me
      .GetLoader(this.kind)
      .RunWithUrl(url, done, undefined, undefined, isAwaited);
  }

  private onLoaded(template: SkeletonTemplate | undefined, { url }: { url: string }) {
    if (url !== this.url || !this.m_SkLB) return;
    if (template) return this.resLoaded(template);
    this.giveUp();
    mainTimer.once(RETRY_DELAY_MS, this, this.Chk);
  }

  protected resLoaded(template: SkeletonTemplate) {
    if (template === this.template) return;
    this.template = template;
    this.updateRate();
    this.emit('loaded');
  }

  private ChkRefDel() {
    this.m_SkLB?.checkDelRef(this);
    this.m_SkLB = undefined;
  }
}
