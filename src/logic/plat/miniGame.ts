/**
 * The API of mini-game hosts, which replaces that of browsers, and helpers for all editions that
 * use it.
 */

import { browser, create, fonts, type Handler, handler, queueResult, sound, stage } from '#engine';
import { type Answers, answers } from './answers';
import { HostFile } from './HostFile';
import { HostSounds } from './HostSounds';
import type { Video } from './PageVideo';
import type { PlatformInterface } from './PlatformInterface';

/** Some hosts lack some methods. Sizes are in the host's own pixels. */
export interface MiniGameHost {
  getSystemInfoSync(): {
    model?: string;
    windowWidth: number;
    windowHeight: number;
    safeArea?: { top: number };
  };
  getLaunchOptionsSync?(): { scene?: number };
  /** The player returns to the game. */
  onShow(listener: () => void): void;
  onError?(listener: (error: { message: string; stack?: string }) => void): void;
  showToast?(options: { title: string }): void;
  setClipboardData(options: Answers & { data: string }): void;
  loadSubpackage(options: Answers & { name: string }): void;
  restartMiniProgram(): void;
  exitMiniProgram(): void;

  /** Returns the font's family name, or null if the file can't be read. */
  loadFont(path: string): string | null;
  downloadFile(options: Answers & { url: string }): void;
  getFileSystemManager(): {
    access(options: Answers & { path: string }): void;
    copyFile(options: Answers & { srcPath: string; destPath: string }): void;
  };

  createInnerAudioContext(): HostAudio;
  createVideo(options: object): HostVideo;
  createGameClubButton(options: object): ClubButton;
  addShortcut(options: Answers): void;
  isLaunchFromShortcut(): boolean;
}

/** Plays one file at a time. Times are in seconds. */
export interface HostAudio {
  src: string;
  startTime: number;
  volume: number;
  readonly duration: number;
  play(): void;
  stop(): void;
  onEnded(listener: () => void): void;
  onError(listener: () => void): void;
}

export interface HostVideo extends Video {
  onError(listener: () => void): void;
  onEnded(listener: () => void): void;
}

export interface ClubButton {
  show(): void;
  hide(): void;
  onTap(listener: () => void): void;
}

/** Number of host pixels per design pixel. */
export function pixelOf(host: MiniGameHost): number {
  return host.getSystemInfoSync().windowWidth / stage.width;
}

/** Subscribes a platform to events of its host, and shows alerts through the host. */
export function joinHost(channel: PlatformInterface, host: MiniGameHost) {
  channel.safeAreaTop = (host.getSystemInfoSync().safeArea?.top ?? 0) / pixelOf(host);
  const sounds = new HostSounds(host);
  sound.host = sounds;
  host.onShow(() => {
    queueResult(channel, channel.onGameFocus);
    queueResult(sounds, sounds.resume);
  });
  host.onError?.(({ message, stack }) =>
    queueResult(channel, channel.recordError, [message, stack]),
  );
  if (host.showToast) browser.alertHandler = handler(host, toast);
}

function toast(this: MiniGameHost, title: string) {
  this.showToast!({ title });
}

/** Loads a part of the program that is packaged separately. */
export function loadSubpack(host: MiniGameHost, name: string, done: Handler, failed: Handler) {
  host.loadSubpackage({ name, ...answers('loadSubpackage', done, failed) });
}

/** Loads the game's font. If that fails, texts use a system font. */
export function loadHostFont(host: MiniGameHost, path: string, done: Handler) {
  create(HostFile, host, path, handler(host, useFont, [done]));
}
function useFont(this: MiniGameHost, done: Handler, file?: string) {
  const family = file && this.loadFont(file);
  if (family) fonts.setFamily('veltrin', family);
  done.run();
}
