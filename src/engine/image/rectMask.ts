/**
 * Clips a node to a rectangle with the GPU's scissor test, which skips everything outside, whereas
 * a stencil is tested for each pixel. Scissors can't be rotated, so rotated nodes use the stencil.
 */

import {
  type Container,
  ExtensionType,
  extensions,
  type Instruction,
  type InstructionSet,
  Matrix,
  type RenderTarget,
  StencilMask,
  type WebGLRenderer,
} from 'pixi.js';
import { fadeRows } from './recolor';

const PIPE = 'rectMask';

/** Its shape is a square of one pixel, scaled to the rectangle. */
export class RectMask extends StencilMask {
  override pipe = PIPE;
  /**
   * Whether it was rotated when the render instructions were built, and therefore uses the stencil.
   */
  isTurned = false;
  /** Height of the fade-out at the lower edge. */
  fade = 0;
}

interface Step extends Instruction {
  /** Undefined at the end of the mask. */
  mask: RectMask | undefined;
}

/** The area that may be drawn to, in pixels of the render target. */
interface Window {
  surface: RenderTarget;
  left: number;
  top: number;
  right: number;
  bottom: number;
  /** Lower edge and height of the fade-out, in pixels. */
  fade?: { end: number; over: number } | undefined;
}

class RectMaskPipe {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: PIPE } as const;
  /** Areas of the surrounding masks, innermost last. */
  private readonly windows: Window[] = [];

  constructor(private readonly renderer: WebGLRenderer) {
    // Filters and snapshots render to their own targets and clear them first, so the scissor must
    // not apply there.
    const { adaptor } = renderer.renderTarget;
    const start = adaptor.startRenderPass;
    adaptor.startRenderPass = (surface, ...how) => {
      this.limit(surface);
      start.call(adaptor, surface, ...how);
    };
  }

  push(mask: RectMask, owner: Container, steps: InstructionSet) {
    mask.isTurned = isTurned(mask.mask.worldTransform);
    if (mask.isTurned) this.renderer.renderPipes.stencilMask.push(mask, owner, steps);
    else this.add(steps, mask);
  }

  pop(mask: RectMask, owner: Container, steps: InstructionSet) {
    if (mask.isTurned) this.renderer.renderPipes.stencilMask.pop(mask, owner, steps);
    else this.add(steps);
  }

  private add(steps: InstructionSet, mask?: RectMask) {
    this.renderer.renderPipes.batch.break(steps);
    const step: Step = { renderPipeId: PIPE, canBundle: false, mask };
    steps.add(step);
  }

  execute({ mask }: Step) {
    const { renderTarget: surface } = this.renderer.renderTarget;
    if (mask) this.windows.push(this.windowOf(mask, surface));
    else this.windows.pop();
    this.limit(surface);
  }

  private windowOf({ mask: shape, fade }: RectMask, surface: RenderTarget): Window {
    const { worldTransformMatrix, offset } = this.renderer.globalUniforms.globalUniformData;
    const place = new Matrix().copyFrom(shape.groupTransform).prepend(worldTransformMatrix);
    // Rotated since the instructions were built: the next frame uses the stencil.
    if (isTurned(place)) shape.parentRenderGroup.structureDidChange = true;
    const { resolution } = surface;
    const { a, d, tx, ty } = place.translate(-offset.x, -offset.y).scale(resolution, resolution);
    const around = this.windows.findLast((one) => one.surface === surface);
    const over = (fade / shape.scale.y) * d;
    return {
      surface,
      fade: over > 0 ? { end: ty + d, over } : around?.fade,
      left: Math.max(Math.round(Math.min(tx, tx + a)), around?.left ?? 0),
      top: Math.max(Math.round(Math.min(ty, ty + d)), around?.top ?? 0),
      right: Math.min(Math.round(Math.max(tx, tx + a)), around?.right ?? surface.pixelWidth),
      bottom: Math.min(Math.round(Math.max(ty, ty + d)), around?.bottom ?? surface.pixelHeight),
    };
  }

  /** Applies the innermost area if it belongs to this render target. */
  private limit(surface: RenderTarget) {
    const { gl } = this.renderer;
    const window = this.windows.at(-1);
    if (window?.surface !== surface) {
      fadeRows(this.renderer, 0, 0);
      return gl.disable(gl.SCISSOR_TEST);
    }
    const { left, top, right, bottom, fade } = window;
    const height = Math.max(bottom - top, 0);
    gl.enable(gl.SCISSOR_TEST);
    // Rows of the canvas are numbered from the bottom.
    const from = surface.isRoot ? surface.pixelHeight - top - height : top;
    gl.scissor(left, from, Math.max(right - left, 0), height);
    if (!fade) return fadeRows(this.renderer, 0, 0);
    const { end, over } = fade;
    const start = end - over;
    if (surface.isRoot) fadeRows(this.renderer, -1 / over, (surface.pixelHeight - start) / over);
    else fadeRows(this.renderer, 1 / over, -start / over);
  }

  destroy() {}
}
extensions.add(RectMaskPipe);

const isTurned = ({ b, c }: Matrix) => Math.abs(b) > 1e-6 || Math.abs(c) > 1e-6;
