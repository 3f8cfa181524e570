/** The motions of figures, and what may cut them short. */

export class MotionConfig {
  static readonly RUN = 'run';
  static readonly IDLE = 'idle';
  static readonly BEATEN = 'beaten';
  static readonly DIE = 'die';
  static readonly ATTACK = 'attack';

  /** Whether another motion may take the place of this one before it has ended. */
  static checkCanChangeMotion(motion: string): boolean {
    const { RUN, IDLE, BEATEN } = MotionConfig;
    return [RUN, IDLE, BEATEN].includes(motion as typeof RUN);
  }
}
