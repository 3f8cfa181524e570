/** Plays one piece of music and any number of sounds. Browsers allow it from the first tap on; a hidden page is silent. */

import { mainTimer } from '../core/clock';
import { type Handler, handler } from '../core/handler';
import { queueResult } from '../core/resultQueue';
import { loader } from '../load/loader';
import { type Begin, Channel } from './channel';

/** How long one piece of music fades into the next, in ms. */
const FADE = 800;
/** Music that didn't come is asked for again after so many ms. */
const RETRY = 10_000;
/** Of more sounds at once the oldest goes. */
const MOST_SOUNDS = 8;
/** The same sound again within so many ms is never quite the same: by so much of its pitch and its volume. */
const AGAIN_MS = 1000;
const PITCH_APART = 0.03;
const SOFTER_BY = 0.2;

/** Leaves a single sound as it is, and keeps ten at once from being cut off. */
const LIMIT = { threshold: -3, knee: 0, ratio: 20, attack: 0.001, release: 0.1 };
const AFTER_LIMIT = 0.82;

interface Outs {
  context: AudioContext;
  music: GainNode;
  sounds: GainNode;
}

export class Sound {
  /** There from the first tap on. */
  private outs: Outs | undefined;
  private music: Channel | undefined;
  private playing: Channel[] = [];
  /** When each file was last heard. */
  private readonly lastHeard = new Map<string, number>();
  private isHeld = false;
  private _musicVolume = 1;
  private _soundVolume = 1;

  /** Plays a file once. `done` is called when it has ended, or could not be heard. */
  play(path: string, done?: Handler): Channel {
    const channel = new Channel(path, false, done);
    if (this.outs && !this.isHeld) {
      this.playing = this.playing.filter((other) => !other.isStopped);
      if (this.playing.length >= MOST_SOUNDS) this.playing.shift()!.stop();
      this.playing.push(channel);
      this.load(channel);
    } else {
      queueResult(channel, channel.end);
    }
    return channel;
  }

  /** Fetches files that will be needed soon, so that they are heard in the moment in which they are asked for. */
  prepare(...paths: string[]) {
    if (typeof OfflineAudioContext === 'undefined') return; // nothing here can be heard
    for (const path of paths) loader.load(path, 'sound', { priority: 4, keep: true });
  }

  /** Plays a file in place of the music before, over and over; the music that plays already just goes on. */
  playMusic(path: string): Channel {
    if (this.music?.path === path && !this.music.isStopped) return this.music;
    this.stopMusic();
    this.music = new Channel(path, true, undefined);
    if (this.outs) this.load(this.music);
    return this.music;
  }

  stopMusic() {
    this.music?.stop(FADE);
    mainTimer.clear(this, this.load);
    this.music = undefined;
  }

  /** Ends the sounds of one file, or all; not the music. */
  stop(path?: string) {
    for (const channel of this.playing) if (!path || channel.path === path) channel.stop();
  }

  /** From 0 to 1. */
  get musicVolume(): number {
    return this._musicVolume;
  }
  set musicVolume(volume: number) {
    this._musicVolume = volume;
    if (this.outs) this.outs.music.gain.value = volume;
  }
  get soundVolume(): number {
    return this._soundVolume;
  }
  set soundVolume(volume: number) {
    this._soundVolume = volume;
    if (this.outs) this.outs.sounds.gain.value = volume;
  }

  /** To be called while the page handles a tap or a key. */
  unlock() {
    if (!this.outs) {
      const context = new AudioContext();
      const music = new GainNode(context, { gain: this._musicVolume });
      const sounds = new GainNode(context, { gain: this._soundVolume });
      const limiter = new DynamicsCompressorNode(context, LIMIT);
      const out = new GainNode(context, { gain: AFTER_LIMIT });
      music.connect(limiter);
      sounds.connect(limiter);
      limiter.connect(out);
      out.connect(context.destination);
      this.outs = { context, music, sounds };
      if (this.music) this.load(this.music);
    }
    // Phones take the sound away for a call, and give it back with the next tap.
    if (this.outs.context.state !== 'running') this.outs.context.resume();
  }

  /** Holds everything while nobody looks at the page. */
  pause() {
    this.isHeld = true;
    this.outs?.context.suspend();
  }
  resume() {
    this.isHeld = false;
    this.outs?.context.resume();
  }

  private load(channel: Channel) {
    loader.load(channel.path, 'sound', {
      priority: 0,
      // Music is long, and only one piece is needed at a time.
      keep: !channel.loop,
      done: handler(this, this.begin, [channel]),
    });
  }

  private begin(channel: Channel, buffer: AudioBuffer | undefined) {
    if (channel.isStopped) return;
    if (!buffer) {
      // The city would stay silent until the next music.
      if (channel.loop) mainTimer.once(RETRY, this, this.load, [channel]);
      else channel.end();
      return;
    }
    const { music, sounds } = this.outs!;
    if (channel.loop) channel.start(buffer, music, { fade: FADE });
    else channel.start(buffer, sounds, this.variation(channel.path));
  }

  private variation(path: string): Begin {
    const now = performance.now();
    const isAgain = now - (this.lastHeard.get(path) ?? Number.NEGATIVE_INFINITY) < AGAIN_MS;
    this.lastHeard.set(path, now);
    if (!isAgain) return {};
    const speed = 1 + (Math.random() * 2 - 1) * PITCH_APART;
    return { speed, volume: 1 - Math.random() * SOFTER_BY };
  }
}

/** The one sound of the program. */
export const sound = new Sound();

if (typeof document !== 'undefined') {
  const unlock = () => sound.unlock();
  for (const event of ['pointerdown', 'pointerup', 'keydown'])
    window.addEventListener(event, unlock, true);
  document.addEventListener('visibilitychange', () =>
    document.hidden ? sound.pause() : sound.resume(),
  );
}
