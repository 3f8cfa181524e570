/**
 * Takes the game's time into our hands, before its page runs: frames come only when they are asked for. A game between
 * two pictures costs nothing, its motions take no longer than their frames, and a busy machine shows them at their time.
 */

export interface Clock {
  /** Lets so much time pass as one frame. */
  pass(ms: number): void;
  /** Whether the server has been asked something and may still answer. */
  readonly isWaiting: boolean;
}

/** Runs in the page; it must not use anything from outside. */
export function takeClock() {
  let now = performance.now();
  let frames: FrameRequestCallback[] = [];
  performance.now = () => now;
  Object.defineProperty(Event.prototype, 'timeStamp', { get: () => now });
  window.requestAnimationFrame = (frame) => frames.push(frame);

  const patience = 400;
  // A page that has asked for several things gets one answer after the other.
  const pause = 60;
  let waitsUntil = 0;
  window.WebSocket = class extends WebSocket {
    constructor(...args: ConstructorParameters<typeof WebSocket>) {
      super(...args);
      this.addEventListener('message', () => {
        if (clock.isWaiting) waitsUntil = Date.now() + pause;
      });
      this.addEventListener('close', () => {
        waitsUntil = 0;
      });
    }
    override send(data: Parameters<WebSocket['send']>[0]) {
      waitsUntil = Date.now() + patience;
      super.send(data);
    }
  };

  const clock: Clock = {
    pass(ms) {
      now += ms;
      const due = frames;
      frames = [];
      for (const frame of due) frame(now);
    },
    get isWaiting() {
      return Date.now() < waitsUntil;
    },
  };
  Object.assign(window, { clock });
}
