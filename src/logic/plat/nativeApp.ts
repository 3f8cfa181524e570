/** Bridge to the native app around the client, through classes provided by the app's shell. */

import type { Handler } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { answers } from './answers';
import { page } from './page';

export interface NativeClasses {
  create(name: string): NativeBridge;
}

export interface NativeBridge {
  call(method: string, ...argument: unknown[]): void;
  callWithCallback(
    callback: (answer: string) => void,
    method: string,
    ...argument: unknown[]
  ): void;
}

/** Calls a method of a native class. `done` receives its result, or undefined outside the app. */
export function callApp(name: string, method: string, done?: Handler, ...argument: unknown[]) {
  LoginDefine.s_PlatformSDK ??= page.PlatformClass?.create(name);
  const bridge: NativeBridge | undefined = LoginDefine.s_PlatformSDK;
  const { success, fail } = answers(method, done, done);
  if (!bridge) fail();
  else if (done) bridge.callWithCallback(success, method, ...argument);
  else bridge.call(method, ...argument);
}
