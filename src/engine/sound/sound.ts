/**
 * Plays one piece of music and any number of sounds. Browsers allow this only after the first tap.
 * Hidden pages are muted.
 */

import { mainTimer } from '../core/clock';
import { type Handler, handler } from '../core/handler';
import { queueResult } from '../core/resultQueue';
import { IDLE, loader } from '../load/loader';
import { type Begin, Channel } from './channel';

/** Duration of the cross-fade between two pieces of music, in ms. */
const CROSS_FADE_MS = 800;
/** Delay before music that failed to load is retried, in ms. */
const RETRY_MS = 10_000;
/** Limit for simultaneous sounds; the oldest is stopped. */
const MAX_SOUNDS = 8;
/** A sound repeated within this time varies randomly in pitch and volume, in ms. */
const REPEAT_MS = 1000;
const PITCH_APART = 0.03;
const SOFTER_BY = 0.2;

/** A limiter that leaves single sounds unchanged and prevents clipping when many play together. */
const LIMIT = { threshold: -3, knee: 0, ratio: 20, attack: 0.001, release: 0.1 };
const AFTER_LIMIT = 0.82;

interface Outputs {
  context: AudioContext;
  music: GainNode;
  sounds: GainNode;
}

/** Replaces the web's audio in hosts that lack it. */
export interface SoundHost {
  /** Plays the file of a channel, and ends the channel. Calls `failed` if that is impossible. */
  play(channel: Channel, failed: Handler): void;
}

export class Sound {
  /** Set before the first sound. */
  host: SoundHost | undefined;
  /** Created by the first tap. */
  private outputs: Outputs | undefined;
  private music: Channel | undefined;
  private playing: Channel[] = [];
  /** Time at which each file was last played. */
  private readonly lastHeard = new Map<string, number>();
  private isPaused = false;
  private _musicVolume = 1;
  private _soundVolume = 1;

  /** Plays a file once. `done` is called when it has ended or couldn't be played. */
  play(path: string, done?: Handler): Channel {
    const channel = new Channel(path, false, done);
    if (this.canPlay && !this.isPaused) {
      this.playing = this.playing.filter((other) => !other.isStopped);
      if (this.playing.length >= MAX_SOUNDS) this.playing.shift()!.stop();
      this.playing.push(channel);
      this.load(channel);
    } else {
      queueResult(channel, channel.end);
    }
    return channel;
  }

  /** Preloads files that will be needed soon, so that they play without delay. */
  prepare(...paths: string[]) {
    if (typeof OfflineAudioContext === 'undefined') return; // headless run
    for (const path of paths) loader.load(path, 'sound', { priority: 4, keep: true });
  }

  /** Loops a file and fades out the previous music. Does nothing if the file is already playing. */
  playMusic(path: string): Channel {
    if (this.music?.path === path && !this.music.isStopped) return this.music;
    this.stopMusic();
    this.music = new Channel(path, true, undefined);
    if (this.canPlay) this.load(this.music);
    return this.music;
  }

  stopMusic() {
    if (!this.music) return;
    this.music.stop(CROSS_FADE_MS);
    loader.cancel(this.music.path);
    mainTimer.clear(this, this.load);
    this.music = undefined;
  }

  /** Stops the sounds of one file, or all; not the music. */
  stop(path?: string) {
    for (const channel of this.playing) if (!path || channel.path === path) channel.stop();
  }

  /** From 0 to 1. */
  get musicVolume(): number {
    return this._musicVolume;
  }
  set musicVolume(volume: number) {
    this._musicVolume = volume;
    if (this.outputs) this.outputs.music.gain.value = volume;
  }
  get soundVolume(): number {
    return this._soundVolume;
  }
  set soundVolume(volume: number) {
    this._soundVolume = volume;
    if (this.outputs) this.outputs.sounds.gain.value = volume;
  }

  private get canPlay(): boolean {
    return !!this.outputs || !!this.host;
  }

  /** Must be called while the page handles a tap or a key. */
  unlock() {
    if (this.host) return;
    if (!this.outputs) {
      const context = new AudioContext();
      const music = new GainNode(context, { gain: this._musicVolume });
      const sounds = new GainNode(context, { gain: this._soundVolume });
      const limiter = new DynamicsCompressorNode(context, LIMIT);
      const out = new GainNode(context, { gain: AFTER_LIMIT });
      music.connect(limiter);
      sounds.connect(limiter);
      limiter.connect(out);
      out.connect(context.destination);
      this.outputs = { context, music, sounds };
      if (this.music) this.load(this.music);
    }
    // Phones suspend the audio during a call; the next tap resumes it.
    if (this.outputs.context.state !== 'running') this.wake();
  }

  /** Pauses everything while the page is hidden. */
  pause() {
    this.isPaused = true;
    this.outputs?.context.suspend();
  }
  resume() {
    this.isPaused = false;
    this.wake();
  }

  /**
   * iPhones often refuse to resume the audio after a call or the lock screen. The next tap then
   * creates it again, and restarts the music.
   */
  private async wake() {
    const { outputs } = this;
    try {
      await outputs?.context.resume();
    } catch {
      if (outputs !== this.outputs) return;
      this.outputs = undefined;
      const { music } = this;
      this.stopMusic();
      if (music) this.playMusic(music.path);
      for (const channel of this.playing) channel.end();
      outputs!.context.close();
    }
  }

  private load(channel: Channel) {
    if (this.host) {
      this.host.play(channel, handler(this, this.begin, [channel, undefined]));
      return;
    }
    loader.load(channel.path, 'sound', {
      // Music files are large, and only one is needed at a time. Everything else is more urgent.
      priority: channel.loop ? IDLE + 1 : 0,
      keep: !channel.loop,
      done: handler(this, this.begin, [channel]),
    });
  }

  private begin(channel: Channel, buffer: AudioBuffer | undefined) {
    if (channel.isStopped) return;
    if (!buffer) {
      // Otherwise the city would be silent until the music changes.
      if (channel.loop) mainTimer.once(RETRY_MS, this, this.load, [channel]);
      else channel.end();
      return;
    }
    const { music, sounds } = this.outputs!;
    if (channel.loop) channel.start(buffer, music, { fade: CROSS_FADE_MS });
    else channel.start(buffer, sounds, this.variation(channel.path));
  }

  private variation(path: string): Begin {
    const now = performance.now();
    const isRepeat = now - (this.lastHeard.get(path) ?? Number.NEGATIVE_INFINITY) < REPEAT_MS;
    this.lastHeard.set(path, now);
    if (!isRepeat) return {};
    const speed = 1 + (Math.random() * 2 - 1) * PITCH_APART;
    return { speed, volume: 1 - Math.random() * SOFTER_BY };
  }
}

export const sound = new Sound();

if (typeof document !== 'undefined') {
  const unlock = () => sound.unlock();
  for (const event of ['pointerdown', 'pointerup', 'keydown'])
    window.addEventListener(event, unlock, true);
  document.addEventListener('visibilitychange', () =>
    document.hidden ? sound.pause() : sound.resume(),
  );
}
