/** The bones and pictures of one node that plays a skeleton. */

import type { Container } from 'pixi.js';
import { type Armature, PixiFactory } from 'pixi-dragonbones-runtime';

/** A motion, or a stretch of it; all times in ms. */
export interface Round {
  motion: string;
  loop: boolean;
  /** Where each round begins in the motion. */
  start: number;
  length: number;
  /** Where in the round the first one is entered. */
  from: number;
}

export class SkeletonInstance {
  /** Up to where the bones have moved since the round began. */
  private posed = 0;

  constructor(private readonly armature: Armature) {}

  get display(): Container {
    return this.armature.display;
  }

  /**
   * `fresh` puts back what the motion before changed and this one leaves alone. Over `crossing` ms the pose goes over
   * from one to the other.
   */
  play({ motion, loop, start, length, from }: Round, fresh: boolean, crossing = 0) {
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

  /** Moves the bones to where they are after so much time of the round. */
  pose(elapsed: number) {
    if (elapsed === this.posed) return;
    this.armature.advanceTime((elapsed - this.posed) / 1000);
    this.posed = elapsed;
  }

  /** How high above the origin a part reaches now, or without it the whole figure. */
  topOf(part: string): number {
    const { display } = this.armature.getSlot(part) ?? this.armature;
    return -(display as Container).getBounds().minY;
  }

  destroy() {
    this.armature.dispose();
    // The library takes disposed bodies apart in its own frame, which nobody else runs.
    PixiFactory.advanceTime(0);
  }
}
