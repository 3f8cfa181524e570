/**
 * Replaces the clock of the page before the game starts, so that frames only run on request. The
 * game uses no CPU between pictures, animations advance exactly, and the load of the machine
 * doesn't matter.
 */

export interface Clock {
  /** Runs one frame of this duration. */
  pass(ms: number): void;
  /** Whether an answer from the server may still be pending. */
  readonly isWaiting: boolean;
}

/** Executed in the page, so it can't use anything from outside. */
export function takeClock() {
  let now = performance.now();
  let frames: FrameRequestCallback[] = [];
  performance.now = () => now;
  Object.defineProperty(Event.prototype, 'timeStamp', { get: () => now });
  window.requestAnimationFrame = (frame) => frames.push(frame);

  const patience = 400;
  // Several requests are answered one after another.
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
