/** Plays one piece of music and any number of sounds. Browsers allow it from the first tap on; a hidden page is silent. */

import { type Handler, handler } from '../core/handler';
import { receive } from '../core/inbox';
import { loader } from '../load/loader';
import { Channel } from './channel';

/** How long one piece of music fades into the next, in ms. */
const FADE = 800;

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
  private isHeld = false;
  private _musicVolume = 1;
  private _soundVolume = 1;

  /** Plays a file once. `done` is called when it has ended, or could not be heard. */
  play(path: string, done?: Handler): Channel {
    const channel = new Channel(path, false, done);
    if (this.outs && !this.isHeld) {
      this.playing = this.playing.filter((other) => !other.isStopped);
      this.playing.push(channel);
      this.load(channel);
    } else {
      receive(channel, channel.end);
    }
    return channel;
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
      music.connect(context.destination);
      sounds.connect(context.destination);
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
    if (!buffer) return channel.end();
    const { music, sounds } = this.outs!;
    channel.start(buffer, channel.loop ? music : sounds, channel.loop ? FADE : 0);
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
