/**
 * A figure or effect that is known by a number. It loads its file while it is on the stage, plays what was asked for in
 * the meantime, and lets the file go when it has left.
 */

import { browser, handler, loader, mainTimer, Skeleton, type SkeletonTemplate } from '#engine';
import { LoaderTaskFactory } from '#logic/loader/LoaderTaskFactory';
import { ResHolder } from '#logic/loader/ResHolder';
import { resPath } from '#logic/loader/resTypes';
import { game } from '#logic/tables/game';
import { StrUtils } from '#utils/StrUtils';

/** What they do that were told nothing else. */
const REST = 'idle';
/** A file that didn't come is asked for again after so long, in ms. */
const AGAIN_MS = 8000;

const holders = new Map<string, ResHolder>();

/** Who uses a file; all that show it share this. */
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
    /** In which of two ways bones are computed; the engine's one way serves for both. */
    readonly mode = 0,
  ) {
    super(template);
  }

  /** The folder of the files. */
  protected abstract readonly kind: 'avatar' | 'effect';

  /** Number of the figure or effect. */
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
    if (!this.motion) this.play(REST);
    if (this.displayed) this.checkLoadRes();
  }

  /** Path of the file; nothing without a number. */
  get url(): string | undefined {
    const { _resID: id } = this;
    return StrUtils.isEmpty(id) ? undefined : resPath(this.kind, id, `${id}.sk`);
  }

  // ---- motions ---------------------------------------------------------------------------------

  /** Plays a motion; the same one under way goes on, unless `force` starts it anew. */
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

  /** How long a round of a motion is to take, in ms; 0 leaves it as it was drawn. */
  get circleT(): number {
    return this.m_CircleTime;
  }
  set circleT(ms: number) {
    this.m_CircleTime = ms || 0;
    this.updateRate();
  }

  /** How long a motion takes as it was drawn, in ms; 0 as long as the file isn't there. */
  GetMotionOrigTime(motion: string): number {
    return this.template?.lengthOf(motion) ?? 0;
  }

  get IsMotionEnd(): boolean {
    return !this.motion || this.head.isOver;
  }
  /** Where in the motion it stands, in ms. */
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

  /** The hold that it has on its file; nothing while it needs none. */
  get resRef(): ResHolder | undefined {
    return this.m_SkLB;
  }

  /** Ends it and takes it off the stage. It can be used again. */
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
    // Whose file is there is seen at once.
    if (displayed && this.url && loader.get(this.url)) this.checkLoadRes();
    mainTimer.callLater(this, this.Chk);
  }

  /** Runs at the end of the frame, so that one who only changes its parent keeps its file. */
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
    // Off the stage the file may have been released.
    if (known !== this.template) this.template = undefined;
    if (known) this.resLoaded(known);
    else LoaderTaskFactory.me.GetLoader(this.kind).RunWithUrl(url, handler(this, this.arrived));
  }

  private arrived(template: SkeletonTemplate | undefined, { url }: { url: string }) {
    if (url !== this.url || !this.m_SkLB) return;
    if (template) return this.resLoaded(template);
    this.giveUp();
    mainTimer.once(AGAIN_MS, this, this.Chk);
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
