/** The root of the tree: the canvas, its size in design pixels, and the frame loop. */

import { type Container, WebGLRenderer } from 'pixi.js';
import { combatTimer, mainTimer } from '../core/clock';
import { runResultQueue } from '../core/resultQueue';
import { listenToPage } from '../input/page';
import { uploadPicturesWith } from '../load/picture';
import { Node } from './node';
import { OcclusionCulling } from './occlusionCulling';
import { StageSnapshot } from './stageSnapshot';

declare module './node' {
  interface NodeEvents {
    /** On the stage only: once a frame, after the timers. */
    frame: [ms: number];
  }
}

export interface StageOptions {
  /** The page's element that the canvas fills. */
  frame: HTMLElement;
  /** Size for which the screens are drawn; one side of it is kept whatever the window's shape. */
  designWidth: number;
  designHeight: number;
  background?: string;
}

/** More pixels than this for a design pixel cost time and show nothing. */
const MOST_RESOLUTION = 2;

/**
 * So long a frame may take in what has arrived: at the login there is much at once. Where frames are few, half of the time
 * since the last one, or a slow phone would need half a minute for it.
 */
const DELIVERY_MS = 8;
const MOST_DELIVERY_MS = 200;

/** When the program took longer than this, drawing waits for the next frame: a phone would stand still for both. */
const LONG_MS = 80;

/** So long a frame may take in what a new picture needs, and so long it may take altogether until the picture comes. */
const PREPARATION_MS = 40;
const MOST_PREPARATION_MS = 1000;

/** Nobody takes a picture that stands still for less than this for a program that hangs. */
const MOST_STAY_MS = 300;

export class Stage extends Node {
  /** Canvas pixels for one design pixel; texts are drawn that sharp. */
  resolution = 1;
  /** Frames a second at most, whatever the screen could show. */
  frameRate = 60;

  /** Frames drawn so far. */
  drawn = 0;

  /** Tools that look at one frame of many leave the others undrawn. */
  isDrawn = true;

  /**
   * What must be done before a picture can be drawn, and would take long at once, such as the texts of a new page: each goes
   * on until the moment that it is given, and tells whether it is done. Until then the last picture stays.
   */
  readonly preparations = new Set<(all: Container, end: number) => boolean>();

  private readonly picture = new StageSnapshot();
  private readonly occlusion = new OcclusionCulling();
  private renderer: WebGLRenderer | undefined;
  private options: StageOptions | undefined;
  private lastFrame = 0;
  /** When the next frame is to be drawn. */
  private due = 0;
  /** What the program has done in the last frame isn't drawn yet. */
  private isBehind = false;
  /** Tells when there is something to be seen again; until then the last picture stays. */
  private isReady: (() => boolean) | undefined;
  private patience = 0;
  /** What has arrived took long enough for a frame of its own. */
  private hasDelivered = false;
  /** When whoever can put something off should do so. */
  private frameEnd = Number.POSITIVE_INFINITY;
  /** When the preparations for the next picture began. */
  private preparedSince: number | undefined;

  constructor() {
    super();
    this.name = 'stage';
    this.displayed = true;
    this.displayObject = this.createDisplayObject();
    this.displayObject.addChild(this.picture.paint);
    this.paintBase = 1;
  }

  /**
   * Starts the frame loop at once, and resolves when there is a canvas: that takes a while, in which the program can
   * already load and build. Fails where there is no WebGL.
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
      // Nodes have a pointer of their own: the library needn't look for what lies under the finger as well.
      eventFeatures: { move: false, globalMove: false, click: false, wheel: false },
    });
    this.renderer = renderer;
    uploadPicturesWith(renderer);
    renderer.runners.contextChange.add(this.picture);
    const { canvas } = renderer;
    canvas.style.cssText = 'display:block;width:100%;height:100%;touch-action:none';
    options.frame.append(canvas);
    listenToPage(this, this.canvas!);
    this.fit();
  }

  get canvas(): HTMLCanvasElement | undefined {
    return this.renderer?.canvas as HTMLCanvasElement | undefined;
  }

  /**
   * Shows all that is drawn up to this node, and the node itself, as one picture of how it is now: cheap, however much that
   * is. Setting it again takes a new picture; nothing lets all of it move again.
   */
  set still(last: Node | undefined) {
    this.picture.show(last);
  }

  /**
   * Pictures without transparent places that may fill the screen, such as a page's ground: each adds itself when it comes on
   * the stage, and goes when it leaves. What lies behind one that does fill it isn't drawn.
   */
  get backdrops(): Set<Node> {
    return this.occlusion.pictures;
  }

  /** Leaves the last picture on the screen until something is ready, in place of a hole where that will be. */
  stayUntil(isReady: () => boolean) {
    this.isReady = isReady;
    this.patience = mainTimer.now + MOST_STAY_MS;
  }
  private get isStaying(): boolean {
    if (this.isReady && (this.isReady() || mainTimer.now > this.patience)) this.isReady = undefined;
    return !!this.isReady;
  }

  /** One frame: what arrived, timers, the program, put-off calls, drawing. */
  step(ms: number) {
    runResultQueue();
    this.run(ms);
    if (this.isDrawn && !this.isStaying) this.draw();
  }

  /** This frame has taken long: what can be put off comes in the next one. */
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
    // Phones take the graphics card away from a page in the background, and give it back later.
    if (!this.renderer || this.renderer.context.isLost) return;
    this.occlusion.hide(this);
    if (!this.prepare(preparationTime)) return;
    this.drawn++;
    this.picture.take(this.renderer, this.displayObject!, this.width, this.height, this.resolution);
    this.renderer.render({ container: this.displayObject! });
  }

  private prepare(ms = Number.POSITIVE_INFINITY): boolean {
    const now = performance.now();
    this.preparedSince ??= now;
    const isLate = now - this.preparedSince > MOST_PREPARATION_MS;
    const end = isLate ? Number.POSITIVE_INFINITY : now + ms;
    for (const goOn of this.preparations) if (!goOn(this.displayObject!, end)) return false;
    this.preparedSince = undefined;
    return true;
  }

  private loop(now: number) {
    requestAnimationFrame((next) => this.loop(next));
    // Frames never come exactly on time, so one that is a little early counts.
    if (now < this.due - 2) return;
    // Counted from when this one was due, or a 90 Hz screen would show 45 a second.
    this.due = Math.max(this.due + 1000 / this.frameRate, now);
    if (this.isBehind) this.isBehind = false;
    else {
      const start = performance.now();
      const half = (now - this.lastFrame) / 2;
      if (!this.hasDelivered)
        runResultQueue(Math.min(MOST_DELIVERY_MS, Math.max(DELIVERY_MS, half)));
      this.hasDelivered = !this.hasDelivered && performance.now() - start > LONG_MS;
      if (this.hasDelivered) return;
      this.frameEnd = start + PREPARATION_MS;
      this.run(now - this.lastFrame);
      this.frameEnd = Number.POSITIVE_INFINITY;
      this.lastFrame = now;
      this.isBehind = performance.now() - start > LONG_MS;
    }
    if (this.isDrawn && !this.isBehind && !this.isStaying) this.draw(PREPARATION_MS);
  }

  /** No bars: a narrower window keeps the design width and gains height, a wider one the other way round. */
  private fit() {
    const { frame, designWidth, designHeight } = this.options!;
    const { clientWidth, clientHeight } = frame;
    if (!clientWidth || !clientHeight) return;
    const shape = clientWidth / clientHeight;
    const isNarrow = shape < designWidth / designHeight;
    const width = isNarrow ? designWidth : Math.round(designHeight * shape);
    const height = isNarrow ? Math.round(designWidth / shape) : designHeight;
    const density = (clientWidth * window.devicePixelRatio) / width;
    this.resolution = Math.min(density, MOST_RESOLUTION);
    this.renderer?.resize(width, height, this.resolution);
    this.still = undefined;
    this.size(width, height);
    // A canvas that gets another size is empty until it is drawn.
    this.draw();
  }
}

/** The one stage of the program. */
export const stage = new Stage();
