/**
 * Cuts a node to a rectangle by the graphics card's scissor: the card skips what lies outside, while a stencil is asked at
 * every pixel. A scissor can't be turned, so nodes that are get the stencil after all.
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

/** Its shape is a square of one pixel, stretched to the rectangle. */
export class RectMask extends StencilMask {
  override pipe = PIPE;
  /** Turned when the steps of drawing were put together, and so left to the stencil. */
  isTurned = false;
  /** So many rows above the lower edge it begins to fade out. */
  fade = 0;
}

interface Step extends Instruction {
  /** None where the mask ends. */
  mask: RectMask | undefined;
}

/** What may be drawn on, in the surface's pixels. */
interface Window {
  surface: RenderTarget;
  left: number;
  top: number;
  right: number;
  bottom: number;
  /** Where what is seen ends, and over how many pixels it fades before. */
  fade?: { end: number; over: number } | undefined;
}

class RectMaskPipe {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: PIPE } as const;
  /** Those of the masks around what is being drawn, the innermost last. */
  private readonly windows: Window[] = [];

  constructor(private readonly renderer: WebGLRenderer) {
    // Filters and still pictures draw on surfaces of their own, and empty them first: those have no window yet.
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
    // It has turned since: the next frame leaves it to the stencil.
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

  /** Draws only in the innermost window, if it is one of this surface. */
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
    // The canvas counts its rows from below.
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
