/** Fake of the publisher's Android app: records calls, and logs in. */

import type { NativeBridge, NativeClasses } from '#logic/plat/nativeApp';
import { logIn, pay } from './publisher';

export class AppStandIn implements NativeClasses, NativeBridge {
  readonly calls: [method: string, ...argument: any[]][] = [];
  constructor(private readonly account: string) {}

  /** Response to a login, instead of a valid one. */
  answer: string | undefined;

  create(name: string): NativeBridge {
    this.calls.push(['create', name]);
    return this;
  }

  call(method: string, ...argument: any[]) {
    this.calls.push([method, ...argument]);
    if (method === 'purchase') pay(argument[0]);
  }

  async callWithCallback(callback: (answer: string) => void, method: string) {
    this.calls.push([method]);
    callback(this.answer ?? JSON.stringify(await logIn(this.account)));
  }

  asked(method: string): any[] {
    return this.calls.filter(([name]) => name === method).map(([, argument]) => argument);
  }
}
