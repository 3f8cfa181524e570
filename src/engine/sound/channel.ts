/** One sound or piece of music that plays, or waits for its file. */

import type { Handler } from '../core/handler';

/** Whatever stops at once clicks. */
const SOFT_MS = 20;
/**
 * Music lasts whole seconds, and its file goes on with half a second of its beginning: it goes round within what stands
 * there twice, so that nobody hears where.
 */
const LOOP_FROM = 0.1;

export interface Begin {
  /** Grows to its volume within so many ms. */
  fade?: number;
  volume?: number;
  /** 1.03 is a little higher and faster. */
  speed?: number;
}

export class Channel {
  /** Over, for whatever reason. */
  isStopped = false;
  private source: AudioBufferSourceNode | undefined;
  private volume: GainNode | undefined;

  constructor(
    readonly path: string,
    /** Plays from the beginning again until it is stopped. */
    readonly loop: boolean,
    /** Called when it has come to its own end, also when nothing could be heard; not after `stop`. */
    private readonly done: Handler | undefined,
  ) {}

  /** Ends it, from the volume that it has just now, within `fade` ms. */
  stop(fade = SOFT_MS) {
    if (this.isStopped) return;
    this.isStopped = true;
    if (!this.source) return;
    const { currentTime } = this.source.context;
    const end = currentTime + fade / 1000;
    const { gain } = this.volume!;
    const { value } = gain;
    gain.cancelScheduledValues(currentTime);
    gain.setValueAtTime(value, currentTime);
    gain.linearRampToValueAtTime(0, end);
    this.source.stop(end);
  }

  start(buffer: AudioBuffer, out: AudioNode, { fade = 0, volume = 1, speed = 1 }: Begin = {}) {
    const { context } = out;
    this.volume = new GainNode(context, { gain: fade ? 0 : volume });
    this.volume.connect(out);
    if (fade) {
      this.volume.gain.setValueAtTime(0, context.currentTime);
      this.volume.gain.linearRampToValueAtTime(volume, context.currentTime + fade / 1000);
    }
    this.source = new AudioBufferSourceNode(context, {
      buffer,
      playbackRate: speed,
      loop: this.loop,
      ...(this.loop && { loopStart: LOOP_FROM, loopEnd: LOOP_FROM + Math.floor(buffer.duration) }),
    });
    this.source.connect(this.volume);
    this.source.onended = () => this.end();
    this.source.start();
  }

  /** It is over by itself. */
  end() {
    if (this.isStopped) return;
    this.isStopped = true;
    this.done?.run();
  }
}
