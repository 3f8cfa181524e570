/** Names of the figures' animations, and which of them can be interrupted. */

export class MotionConfig {
  static readonly RUN = 'run';
  static readonly IDLE = 'idle';
  static readonly BEATEN = 'beaten';
  static readonly DIE = 'die';
  static readonly ATTACK = 'attack';

  /** Whether another animation may replace this one before it has ended. */
  static checkCanChangeMotion(motion: string): boolean {
    const { RUN, IDLE, BEATEN } = MotionConfig;
    return [RUN, IDLE, BEATEN].includes(motion as typeof RUN);
  }
}
