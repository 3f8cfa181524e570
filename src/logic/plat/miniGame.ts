/**
 * The API of mini-game hosts, which replaces that of browsers, and helpers for all editions that
 * use it.
 */

import { browser, fonts, type Handler, handler, loader, queueResult, stage } from '#engine';
import { type Answers, answers } from './answers';
import type { Video } from './PageVideo';
import type { PlatformInterface } from './PlatformInterface';
import { page } from './page';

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

  createVideo(options: object): HostVideo;
  createGameClubButton(options: object): ClubButton;
  addShortcut(options: Answers): void;
  isLaunchFromShortcut(): boolean;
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
  host.onShow(() => queueResult(channel, channel.onGameFocus));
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

/** Loads the game's font, which is cached on the device. If that fails, texts use a system font. */
export class HostFont {
  private readonly file: string;

  constructor(
    private readonly host: MiniGameHost,
    private readonly path: string,
    private readonly done: Handler,
  ) {
    this.file = `${page.wxUserDataPath}/${path.slice(path.lastIndexOf('/') + 1)}`;
  }

  created() {
    const [use, download] = [handler(this, this.use), handler(this, this.download)];
    this.host.getFileSystemManager().access({ path: this.file, ...answers('font', use, download) });
  }

  private download() {
    const url = loader.basePath + this.path;
    this.host.downloadFile({ url, ...answers(url, handler(this, this.keep), this.done) });
  }

  private keep({ statusCode, tempFilePath }: { statusCode: number; tempFilePath: string }) {
    if (statusCode !== 200) return this.done.run();
    this.host.getFileSystemManager().copyFile({
      srcPath: tempFilePath,
      destPath: this.file,
      ...answers('copyFile', handler(this, this.use), this.done),
    });
  }

  private use() {
    const family = this.host.loadFont(this.file);
    if (family) fonts.setFamily('veltrin', family);
    this.done.run();
  }
}
