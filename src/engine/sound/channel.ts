/** One sound or piece of music that plays, or waits for its file. */

import type { Handler } from '../core/handler';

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

  /** Ends it now, or within `fade` ms. */
  stop(fade = 0) {
    if (this.isStopped) return;
    this.isStopped = true;
    if (!this.source) return;
    const { currentTime } = this.source.context;
    const end = currentTime + fade / 1000;
    this.volume!.gain.setValueAtTime(1, currentTime);
    this.volume!.gain.linearRampToValueAtTime(0, end);
    this.source.stop(end);
  }

  /** Begins to sound, growing to its volume within `fade` ms. */
  start(buffer: AudioBuffer, out: AudioNode, fade: number) {
    const { context } = out;
    this.volume = new GainNode(context, { gain: fade ? 0 : 1 });
    this.volume.connect(out);
    if (fade) this.volume.gain.linearRampToValueAtTime(1, context.currentTime + fade / 1000);
    this.source = new AudioBufferSourceNode(context, { buffer, loop: this.loop });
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
