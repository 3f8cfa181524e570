/*
 * Records the texture label after each `updateFrame` call to check which picture a frame animation
 * shows as its clock advances.
 */
import { Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { combatTimer } from '../core/clock';
import { Stage } from '../node/stage';
import { FrameAnimation } from './frameAnimation';

test('all frames are shown within the cycle time; played once, the last one remains', () => {
  const shown: (string | undefined)[] = [];
  class Watched extends FrameAnimation {
    override updateFrame(progress: number) {
      super.updateFrame(progress);
      const sprite = this.displayObject!.children[0] as unknown as { texture: Texture };
      shown.push(sprite.texture.label);
    }
  }
  const flame = new Watched();
  flame.frames = ['a', 'b', 'c'].map((label) => new Texture({ label }));
  flame.cycleTime = 300;
  new Stage().addChild(flame);
  flame.play(false);
  // Each picture lasts 100 ms: at 50 ms the index is floor(1/6 × 3) = 0, at 100 ms 1, at 200 ms 2.
  // From 300 ms it would be 3, so it is capped at 2.
  for (let frame = 0; frame < 8; frame++) combatTimer.advance(50);
  expect(shown.join('')).toBe('abbccccc');
});
