/**
 * Applies colour filters while a node is drawn. The library's own filters would render the node to
 * a separate texture first, which makes phone GPUs store and reload the whole screen.
 */

import {
  type Container,
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  type Effect,
  ExtensionType,
  extensions,
  generateTextureBatchBitGl,
  type Instruction,
  type InstructionSet,
  roundPixelsBitGl,
  type Shader,
  UniformGroup,
  type WebGLRenderer,
} from 'pixi.js';
import type { ColorFilter } from './filters';

const PIPE = 'recolor';

export class Recolor implements Effect {
  readonly pipe = PIPE;
  readonly priority = 1;

  constructor(public filters: readonly ColorFilter[]) {}

  destroy() {}
}

/**
 * Extends the shader of all pictures and texts. Colours are premultiplied by alpha. `uFade` fades
 * out by screen row: a factor for its number, and an offset.
 */
const recolorBit = {
  name: 'recolor-bit',
  fragment: {
    header: 'uniform mat4 uRecolor; uniform int uIsRecolored; uniform highp vec2 uFade;',
    end: `if (uIsRecolored == 1) {
        finalColor = clamp(finalColor * uRecolor, vec4(0.), vec4(finalColor.a));
      }
      finalColor *= 1. - clamp(gl_FragCoord.y * uFade.x + uFade.y, 0., 1.);`,
  },
};

const uniformsOfAll = new UniformGroup({
  uRecolor: { value: new Float32Array(16), type: 'mat4x4<f32>' },
  uIsRecolored: { value: 0, type: 'i32' },
  uFade: { value: new Float32Array(2), type: 'vec2<f32>' },
});
let batchShader: Shader | undefined;

function update({ shader }: WebGLRenderer) {
  if (!batchShader) return;
  shader.bind(batchShader, true);
  shader.updateUniformGroup(uniformsOfAll);
}

/** From now on the alpha of each row is reduced by its number times `slope` plus `start`. */
export function fadeRows(renderer: WebGLRenderer, slope: number, start: number) {
  const { uFade } = uniformsOfAll.uniforms;
  if (uFade[0] === Math.fround(slope) && uFade[1] === Math.fround(start)) return;
  uFade.set([slope, start]);
  update(renderer);
}

interface Step extends Instruction {
  /** Undefined at the end of the node. */
  effect: Recolor | undefined;
}

class RecolorPipe {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: PIPE } as const;
  /** Filters of the surrounding nodes, innermost last. */
  private readonly around: Recolor[] = [];

  constructor(private readonly renderer: WebGLRenderer) {
    renderer.runners.contextChange.add(this);
  }

  /** All batches of the library share one shader, which has to be extended before its first use. */
  contextChange() {
    const maxTextures = this.renderer.limits.maxBatchableTextures;
    const { shader } = new DefaultBatcher({ maxTextures });
    const bits = [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, recolorBit];
    shader.glProgram = compileHighShaderGlProgram({ name: 'batch', bits });
    batchShader = shader;
    uniformsOfAll.uniforms.uFade.fill(0);
  }

  push(effect: Recolor, _owner: Container, steps: InstructionSet) {
    this.add(steps, effect);
  }
  pop(_effect: Recolor, _owner: Container, steps: InstructionSet) {
    this.add(steps);
  }
  private add(steps: InstructionSet, effect?: Recolor) {
    this.renderer.renderPipes.batch.break(steps);
    const step: Step = { renderPipeId: PIPE, canBundle: false, effect };
    steps.add(step);
  }

  execute({ effect }: Step) {
    if (effect) this.around.push(effect);
    else this.around.pop();
    const filters = [...this.around].reverse().flatMap((one) => one.filters);
    const { uniforms } = uniformsOfAll;
    uniforms.uIsRecolored = filters.length ? 1 : 0;
    if (filters.length) uniforms.uRecolor.set(filters.map(({ shares }) => shares).reduce(joined));
    update(this.renderer);
  }

  destroy() {}
}
extensions.add(RecolorPipe);

/** Combines two matrices: `second` is applied after `first`. */
function joined(first: readonly number[], second: readonly number[]): number[] {
  return first.map((_, i) => {
    const row = i - (i % 4);
    return [0, 1, 2, 3].reduce((sum, k) => sum + second[row + k]! * first[k * 4 + (i % 4)]!, 0);
  });
}
