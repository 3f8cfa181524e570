/** Globals defined by the surrounding page, app shell or mini-game host. */

import type { MiniGameHost } from './miniGame';
import type { NativeClasses } from './nativeApp';
import type { PlatformInterface } from './PlatformInterface';
import type { UnionSDK } from './PlatformTavroH5';

export interface Page {
  /** Address of the launch arguments, and those already set by the page. */
  gameArgsUrl?: string;
  gameArgs?: Record<string, unknown>;
  /** The publisher's ids of the game and of its package. */
  chGameId?: string;
  chPacketCode?: string;
  /** Name and version of the app shell. */
  apkName?: string;
  apkVer?: number | string;
  /** The device's id from the shell. */
  extImei?: string;
  /** Pictures shown before the loading view: background and copyright notice. */
  bsBg?: string;
  bsRight?: string;
  /** Covers that hide the game until it displays something. */
  loadingView?: { hideLoadingView?(): void };
  wxBoost?: { exit?(): void };
  /** The browser's install prompt. */
  installQuestion?: {
    prompt(): void;
    readonly userChoice: Promise<{ outcome: 'accepted' | 'dismissed' }>;
  };
  /** The publisher's SDK. */
  UnionSDK?: UnionSDK;
  /** Classes of the native app; undefined elsewhere. */
  PlatformClass?: NativeClasses;
  /** Methods that the native app may call. */
  channel?: PlatformInterface;
  /** The mini-game hosts, and the folder for the game's files. */
  wx?: MiniGameHost;
  ks?: MiniGameHost;
  wxUserDataPath?: string;
}

export const page = globalThis as Page;
