/** One playing sound or piece of music, possibly still loading. */

import type { Handler } from '../core/handler';

/** Default fade-out in ms: an abrupt end would click. */
const FADE_OUT_MS = 20;
/**
 * Start of the loop in seconds. Music lasts whole seconds, and its file then repeats half a second
 * of the beginning, so that looping within the repeated part is inaudible.
 */
const LOOP_FROM = 0.1;

export interface Begin {
  /** Duration of the fade-in in ms. */
  fade?: number;
  volume?: number;
  /** Playback rate: 1.03 is slightly higher and faster. */
  speed?: number;
}

export class Channel {
  /** Ended, stopped or failed. */
  isStopped = false;
  /** Plays the file where there is no web audio. */
  player: { stop(): void } | undefined;
  private source: AudioBufferSourceNode | undefined;
  private volume: GainNode | undefined;

  constructor(
    readonly path: string,
    readonly loop: boolean,
    /** Called when the sound has ended or couldn't be played, but not after `stop`. */
    private readonly done: Handler | undefined,
  ) {}

  /** Fades out from the current volume within `fade` ms. */
  stop(fade = FADE_OUT_MS) {
    if (this.isStopped) return;
    this.isStopped = true;
    this.player?.stop();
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

  /** Called when playback has ended. */
  end() {
    if (this.isStopped) return;
    this.isStopped = true;
    this.done?.run();
  }
}
