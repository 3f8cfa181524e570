/**
 * Plays sounds through the audio objects of a mini-game host. All music shares one; those of other
 * sounds are used again when they have ended.
 */

import { create, type Handler, handler, queueResult, type SoundHost, sound } from '#engine';
import { HostFile } from './HostFile';
import type { HostAudio, MiniGameHost } from './miniGame';

type Channel = Parameters<SoundHost['play']>[0];

export class HostSounds implements SoundHost {
  /** Where files are on the device, by their paths in the game. */
  private readonly files = new Map<string, string>();
  private readonly music: Speaker;
  private readonly speakers: Speaker[] = [];

  constructor(private readonly host: MiniGameHost) {
    this.music = new Speaker(host.createInnerAudioContext());
  }

  play(channel: Channel, failed: Handler) {
    const found = handler(this, this.begin, [channel, failed]);
    const known = this.files.get(channel.path);
    if (known) found.run(known);
    else create(HostFile, this.host, channel.path, found);
  }
  private begin(channel: Channel, failed: Handler, file?: string) {
    if (channel.isStopped) return;
    if (!file) {
      failed.run();
      return;
    }
    this.files.set(channel.path, file);
    const speaker = channel.loop ? this.music : this.freeSpeaker;
    // The host may have deleted the file since.
    speaker.play(channel, file, handler(this, this.lost, [channel, failed]));
  }
  private lost({ path }: Channel, failed: Handler) {
    this.files.delete(path);
    failed.run();
  }

  private get freeSpeaker(): Speaker {
    const free = this.speakers.find(({ isPlaying }) => !isPlaying);
    if (free) return free;
    const speaker = new Speaker(this.host.createInnerAudioContext());
    this.speakers.push(speaker);
    return speaker;
  }

  /** Called when the player returns: the host has stopped the music meanwhile. */
  resume() {
    this.music.resume();
  }
}

class Speaker {
  private channel: Channel | undefined;
  private failed: Handler | undefined;

  constructor(private readonly audio: HostAudio) {
    audio.onEnded(() => queueResult(this, this.ended));
    audio.onError(() => queueResult(this, this.fail));
  }

  get isPlaying(): boolean {
    return !!this.channel && !this.channel.isStopped;
  }

  play(channel: Channel, file: string, failed: Handler) {
    this.channel = channel;
    this.failed = failed;
    channel.player = this.audio;
    const volume = channel.loop ? sound.musicVolume : sound.soundVolume;
    Object.assign(this.audio, { src: file, startTime: 0, volume });
    this.audio.play();
  }
  resume() {
    if (this.isPlaying) this.audio.play();
  }

  private ended() {
    if (!this.isPlaying) return;
    if (!this.channel!.loop) {
      this.channel!.end();
      return;
    }
    // Music lasts whole seconds, and its file then repeats some of the beginning.
    this.audio.startTime = this.audio.duration % 1;
    this.audio.play();
  }
  private fail() {
    if (this.isPlaying) this.failed!.run();
  }
}
