/** What the page around the client, an app shell or a mini-game host defines for it. */

import type { MiniGameHost } from './miniGame';
import type { NativeClasses } from './nativeApp';
import type { PlatformInterface } from './PlatformInterface';
import type { UnionSDK } from './PlatformTavroH5';

export interface Page {
  /** Where the launch arguments come from, and those that the page has already. */
  gameArgsUrl?: string;
  gameArgs?: Record<string, unknown>;
  /** The publisher's ids of the game and of the package in which it came. */
  chGameId?: string;
  chPacketCode?: string;
  /** Name and version of the app shell. */
  apkName?: string;
  apkVer?: number | string;
  /** The device's id, as the shell knows it. */
  extImei?: string;
  /** Pictures that are shown before the loading view: a background, and who has the rights to the game. */
  bsBg?: string;
  bsRight?: string;
  /** Covers that lie over the game until it shows something itself. */
  loadingView?: { hideLoadingView?(): void };
  wxBoost?: { exit?(): void };
  /** With which the browser lets the player put the game on his desktop. */
  installQuestion?: {
    prompt(): void;
    readonly userChoice: Promise<{ outcome: 'accepted' | 'dismissed' }>;
  };
  /** The publisher's SDK. */
  UnionSDK?: UnionSDK;
  /** The classes of the native app; only its shell has this. */
  PlatformClass?: NativeClasses;
  /** What the native app may call in return. */
  channel?: PlatformInterface;
  /** The mini-game hosts, and the folder in which they keep files for the game. */
  wx?: MiniGameHost;
  ks?: MiniGameHost;
  wxUserDataPath?: string;
}

export const page = globalThis as Page;
