/** The bones and display objects with which a node plays a skeleton. */

import type { Container } from 'pixi.js';
import { type Armature, PixiFactory } from 'pixi-dragonbones-runtime';

/** An animation, or a section of it; all times in ms. */
export interface Section {
  motion: string;
  loop: boolean;
  /** Where each cycle starts in the animation. */
  start: number;
  length: number;
  /** Offset of the first cycle. */
  from: number;
}

export class SkeletonInstance {
  /** Time of the current pose since the start. */
  private posed = 0;

  constructor(private readonly armature: Armature) {}

  get display(): Container {
    return this.armature.display;
  }

  /**
   * `fresh` resets everything that the last animation changed and this one doesn't. `crossing` is
   * the duration of the cross-fade in ms.
   */
  play({ motion, loop, start, length, from }: Section, fresh: boolean, crossing = 0) {
    const { animation } = this.armature;
    const config = animation.animationConfig;
    config.animation = motion;
    config.playTimes = loop ? 0 : 1;
    config.resetToPose = fresh;
    config.fadeInTime = crossing / 1000;
    config.position = start / 1000;
    config.duration = length / 1000;
    animation.playConfig(config);
    this.armature.advanceTime(from / 1000);
    this.posed = from;
  }

  /** Moves the bones to their pose at `elapsed` ms. */
  pose(elapsed: number) {
    if (elapsed === this.posed) return;
    this.armature.advanceTime((elapsed - this.posed) / 1000);
    this.posed = elapsed;
  }

  /**
   * Returns the height of a part above the origin, or that of the whole figure if there is no such
   * part.
   */
  topOf(part: string): number {
    const { display } = this.armature.getSlot(part) ?? this.armature;
    return -(display as Container).getBounds().minY;
  }

  destroy() {
    this.armature.dispose();
    // The library frees disposed armatures in its own update, which nothing else calls.
    PixiFactory.advanceTime(0);
  }
}
