/** Fake mini-game host: a phone with a notch, file storage and native overlays. */

import type { HostAudio, MiniGameHost } from '#logic/plat/miniGame';
import { isBuilt } from './files';

/** The phone's screen, and the host's own buttons on it, in the host's pixels. */
const WINDOW = { windowWidth: 375, windowHeight: 667, safeArea: { top: 44 } };
export const HOST_BUTTONS = { left: 281, right: 368, top: 48, bottom: 80 };

/** An audio object of the host. */
class AudioStandIn implements HostAudio {
  src = '';
  startTime = 0;
  volume = 1;
  readonly duration = 60.5;
  isPlaying = false;
  /** Let the host report the end of the file, or an error. */
  end = () => {};
  fail = () => {};

  play() {
    this.isPlaying = true;
  }
  stop() {
    this.isPlaying = false;
  }
  onEnded(listener: () => void) {
    this.end = listener;
  }
  onError(listener: () => void) {
    this.fail = listener;
  }
}

export class HostStandIn {
  readonly calls: [operation: string, options?: any][] = [];
  /** Methods that fail, and those that are missing. */
  broken: string[] = [];
  missing: string[] = [];
  /** The player has opened the game from the desktop. */
  isFromDesktop = true;
  /** Files stored by the host. */
  readonly files = new Set<string>();
  readonly audios: AudioStandIn[] = [];
  /** Event listeners by method, such as "onShow". */
  readonly listeners: Record<string, (...args: any[]) => void> = {};

  /** Also used for the videos, buttons and file managers that it returns. */
  readonly host = new Proxy({} as MiniGameHost, {
    get: (_, name) => {
      if (this.missing.includes(String(name))) return undefined;
      return (options?: any) => this.called(String(name), options);
    },
  });

  asked(operation: string): any[] {
    return this.calls.filter(([name]) => name === operation).map(([, options]) => options);
  }

  private called(name: string, options?: any): unknown {
    if (typeof options === 'function') {
      this.listeners[name] = options;
      return undefined;
    }
    this.calls.push([name, options]);
    if (this.broken.includes(name)) return options.fail({ code: -10005 });
    switch (name) {
      case 'getSystemInfoSync':
        return { model: 'Fon-X 1_2', ...WINDOW };
      case 'getFileSystemManager':
      case 'createVideo':
      case 'createGameClubButton':
        return this.host;
      case 'createInnerAudioContext':
        this.audios.push(new AudioStandIn());
        return this.audios.at(-1);
      case 'isLaunchFromShortcut':
        return this.isFromDesktop;
      case 'loadFont':
        return this.files.has(options) ? 'veltrin' : null;
      case 'access':
        return this.files.has(options.path) ? options.success() : options.fail();
      case 'downloadFile':
        return options.success({
          statusCode: isBuilt(options.url) ? 200 : 404,
          tempFilePath: 'temp',
        });
      case 'copyFile':
        this.files.add(options.destPath);
    }
    return options?.success?.({});
  }
}
