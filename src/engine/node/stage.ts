/** The root of the scene graph: canvas, design size and frame loop. */

import { type Container, WebGLRenderer } from 'pixi.js';
import { combatTimer, mainTimer } from '../core/clock';
import { runResultQueue } from '../core/resultQueue';
import { listenToPage } from '../input/page';
import type { Pointer } from '../input/pointer';
import { uploadPicturesWith } from '../load/picture';
import { Node, unseen } from './node';
import { OcclusionCulling } from './occlusionCulling';
import { StageSnapshot } from './stageSnapshot';

declare module './node' {
  interface NodeEvents {
    /** Emitted on the stage only, once per frame after the timers. */
    frame: [ms: number];
  }
}

export interface StageOptions {
  /** The element that the canvas fills. */
  frame: HTMLElement;
  /** Size for which the screens are designed. One side is kept, the other depends on the window. */
  designWidth: number;
  designHeight: number;
  background?: string;
}

/** Higher resolutions cost time without being visible. */
const MAX_RESOLUTION = 2;

/**
 * Time per frame for processing results, in ms, as the login delivers many at once. At low frame
 * rates it is half of the last frame's duration, as slow phones would need half a minute otherwise.
 */
const RESULTS_MS = 8;
const MAX_RESULTS_MS = 200;

/**
 * If updating took longer than this, drawing is postponed to the next frame, as phones would freeze
 * for both together, in ms.
 */
const LONG_UPDATE_MS = 80;

/** Time per frame for preparing new content, and in total before it is drawn in any case, in ms. */
const PREPARATION_MS = 40;
const MAX_PREPARATION_MS = 1000;

/**
 * Longest time step while a finger is down, in ms: after a freeze, the end of a tap may arrive only
 * after the next frame, and it would count as a long press.
 */
const MAX_PRESSED_STEP_MS = 300;

/** How long the last frame may stay on the screen without looking like a crash, in ms. */
const MAX_STAY_MS = 300;

export class Stage extends Node {
  /** Canvas pixels per design pixel, also used for rendering text. */
  resolution = 1;
  /** Limit for screens with higher refresh rates. */
  frameRate = 60;

  /** Number of frames drawn so far. */
  drawn = 0;

  /** Tools that only need some frames skip drawing the others. */
  isDrawn = true;

  /**
   * Work that must be finished before the next frame can be drawn but may take several frames, such
   * as rendering the texts of a new page. Each callback works until the given time and returns
   * whether it is done. Until then the last frame stays.
   */
  readonly preparations = new Set<(all: Container, end: number) => boolean>();

  private readonly snapshot = new StageSnapshot();
  private readonly occlusion = new OcclusionCulling();
  private renderer: WebGLRenderer | undefined;
  private pointer: Pointer | undefined;
  private options: StageOptions | undefined;
  /** Device pixels per CSS pixel when the canvas was last resized. */
  private pixelRatio = 1;
  private lastFrame = 0;
  /** Scheduled time of the next frame. */
  private due = 0;
  /** The last update hasn't been drawn yet. */
  private isBehind = false;
  /** Set by `stayUntil`: the last frame stays until it returns true. */
  private isReady: (() => boolean) | undefined;
  private stayTimeout = 0;
  /** Processing results took so long that the rest of the frame was skipped. */
  private hasSkippedUpdate = false;
  /** Time after which work that can wait is postponed. */
  private frameEnd = Number.POSITIVE_INFINITY;
  /** When the preparations for the next frame started. */
  private preparedSince: number | undefined;

  constructor() {
    super();
    this.name = 'stage';
    this.displayed = true;
    this.displayObject = this.createDisplayObject();
    this.displayObject.addChild(this.snapshot.sprite);
    this.ownDisplayObjects = 1;
  }

  /**
   * Starts the frame loop immediately and resolves when there is a canvas, so that the game can
   * start loading meanwhile. Rejects without WebGL.
   */
  async start(options: StageOptions) {
    this.options = options;
    new ResizeObserver(() => this.fit()).observe(options.frame);
    this.fit();
    this.lastFrame = performance.now();
    requestAnimationFrame((now) => this.loop(now));
    const renderer = new WebGLRenderer();
    await renderer.init({
      background: options.background ?? '#000000',
      antialias: false,
      autoDensity: false,
      // Nodes have their own hit testing, so that of the library is disabled.
      eventFeatures: { move: false, globalMove: false, click: false, wheel: false },
    });
    this.renderer = renderer;
    uploadPicturesWith(renderer);
    // Otherwise the library takes textures of a lost context for bound, and they stay black.
    renderer.runners.contextChange.add({ contextChange: () => renderer.resetState() });
    renderer.runners.contextChange.add(this.snapshot);
    const { canvas } = renderer;
    canvas.style.cssText = 'display:block;width:100%;height:100%;touch-action:none';
    options.frame.append(canvas);
    this.pointer = listenToPage(this, this.canvas!);
    this.fit();
  }

  get canvas(): HTMLCanvasElement | undefined {
    return this.renderer?.canvas as HTMLCanvasElement | undefined;
  }

  /**
   * Freezes everything drawn up to and including this node into a snapshot, which is cheap to draw.
   * Setting it again takes a new snapshot, undefined ends it.
   */
  set still(last: Node | undefined) {
    this.snapshot.show(last);
  }

  /**
   * Opaque pictures that may fill the screen, such as page backgrounds. They add themselves when
   * they enter the stage. Nothing behind a picture that does fill it is drawn.
   */
  get backdrops(): Set<Node> {
    return this.occlusion.pictures;
  }

  /**
   * Keeps the last frame on the screen until something is ready, instead of showing a gap, but not
   * longer than `timeout` ms. If it already stays for longer, that doesn't change.
   */
  stayUntil(isReady: () => boolean, timeout = MAX_STAY_MS) {
    const end = mainTimer.now + timeout;
    if (this.isStaying && end < this.stayTimeout) return;
    this.isReady = isReady;
    this.stayTimeout = end;
  }
  private get isStaying(): boolean {
    if (this.isReady && (this.isReady() || mainTimer.now > this.stayTimeout))
      this.isReady = undefined;
    return !!this.isReady;
  }

  /** Runs one frame: results, timers, events, deferred calls, drawing. */
  step(ms: number) {
    runResultQueue();
    this.run(ms);
    if (this.isDrawn && !this.isStaying) this.draw();
    unseen.clear();
  }

  /** Whether this frame has already taken so long that remaining work should wait for the next. */
  get isLate(): boolean {
    return performance.now() > this.frameEnd;
  }

  private run(ms: number) {
    mainTimer.advance(ms);
    combatTimer.advance(ms);
    this.emit('frame', ms);
    combatTimer.endFrame();
    mainTimer.endFrame();
  }

  private draw(preparationTime?: number) {
    // Phones take away the GPU context of background pages and restore it later.
    if (!this.renderer || this.renderer.context.isLost) return;
    this.occlusion.hide(this);
    if (!this.prepare(preparationTime)) return;
    this.drawn++;
    this.snapshot.take(
      this.renderer,
      this.displayObject!,
      this.width,
      this.height,
      this.resolution,
    );
    this.renderer.render({ container: this.displayObject! });
  }

  private prepare(ms = Number.POSITIVE_INFINITY): boolean {
    const now = performance.now();
    this.preparedSince ??= now;
    const isLate = now - this.preparedSince > MAX_PREPARATION_MS;
    const end = isLate ? Number.POSITIVE_INFINITY : now + ms;
    for (const goOn of this.preparations) if (!goOn(this.displayObject!, end)) return false;
    this.preparedSince = undefined;
    return true;
  }

  private loop(now: number) {
    requestAnimationFrame((next) => this.loop(next));
    // Frames are never exactly on time, so slightly early ones count.
    if (now < this.due - 2) return;
    // On a screen with finer pixels, the window's size may be the same.
    if (window.devicePixelRatio !== this.pixelRatio) this.fit();
    // Measured from when this frame was due, or 90 Hz screens would show 45 frames per second.
    this.due = Math.max(this.due + 1000 / this.frameRate, now);
    if (this.isBehind) this.isBehind = false;
    else {
      const start = performance.now();
      const half = (now - this.lastFrame) / 2;
      if (!this.hasSkippedUpdate)
        runResultQueue(Math.min(MAX_RESULTS_MS, Math.max(RESULTS_MS, half)));
      this.hasSkippedUpdate = !this.hasSkippedUpdate && performance.now() - start > LONG_UPDATE_MS;
      if (this.hasSkippedUpdate) return;
      this.frameEnd = start + PREPARATION_MS;
      const passed = now - this.lastFrame;
      this.run(this.pointer?.isDown ? Math.min(passed, MAX_PRESSED_STEP_MS) : passed);
      this.frameEnd = Number.POSITIVE_INFINITY;
      this.lastFrame = now;
      this.isBehind = performance.now() - start > LONG_UPDATE_MS;
    }
    const { drawn } = this;
    if (this.isDrawn && !this.isBehind && !this.isStaying) this.draw(PREPARATION_MS);
    this.pauseClicks(drawn < this.drawn || !this.isDrawn);
  }

  /** Slow phones draw a new page so late that players would still tap what they saw before. */
  private pauseClicks(isSeen: boolean) {
    for (const [node, ms] of unseen) {
      if (isSeen) node.ignoreEarlyClicks(ms, node.requestedAt);
      else node.appearedAt = node.clicksCountFrom = Number.POSITIVE_INFINITY;
    }
    if (isSeen) unseen.clear();
  }

  /**
   * Adapts the stage to the window without black bars: narrower windows keep the design width and
   * gain height, wider ones the reverse.
   */
  private fit() {
    const { frame, designWidth, designHeight } = this.options!;
    const { clientWidth, clientHeight } = frame;
    this.pixelRatio = window.devicePixelRatio;
    if (!clientWidth || !clientHeight) return;
    const shape = clientWidth / clientHeight;
    const isNarrow = shape < designWidth / designHeight;
    const width = isNarrow ? designWidth : Math.round(designHeight * shape);
    const height = isNarrow ? Math.round(designWidth / shape) : designHeight;
    const density = (clientWidth * this.pixelRatio) / width;
    this.resolution = Math.min(density, MAX_RESOLUTION);
    this.renderer?.resize(width, height, this.resolution);
    this.still = undefined;
    this.size(width, height);
    // Resizing clears the canvas.
    this.draw();
  }
}

export const stage = new Stage();
