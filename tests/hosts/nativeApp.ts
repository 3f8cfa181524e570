/** Stands in for the publisher's Android app: keeps what its class is called for, and logs in. */

import type { NativeBridge, NativeClasses } from '#logic/plat/nativeApp';
import { logIn, pay } from './publisher';

export class AppStandIn implements NativeClasses, NativeBridge {
  readonly calls: [method: string, ...argument: any[]][] = [];
  constructor(private readonly account: string) {}

  /** What it answers to a login, if not a good one. */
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
