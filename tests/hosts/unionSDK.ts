/** Fake of the publisher's SDK: records requests, and returns the expected responses. */

import type { UnionSDK } from '#logic/plat/PlatformTavroH5';
import { logIn, pay } from './publisher';

type Answer = (data: any) => unknown;

export class UnionStandIn {
  readonly calls: [operation: string, data: any][] = [];
  /** Operations that are missing or fail. */
  broken: string[] = [];

  constructor(private readonly account: string) {}

  /** Responses by operation; by default only success. */
  readonly answers: Record<string, Answer> = {
    init: () => ({ publishName: '测试出版社', unionPacketCode: 'union' }),
    login: () => logIn(this.account),
    purchase: pay,
    checkMessage: ({ content }) => content,
    vip: () => conf,
    unionDynamicFunctionConfig: () => conf,
    subsidy: () => ({ data: { subsidyLevels: { 6: { buyQuantity: 1 } } } }),
  };

  readonly sdk: UnionSDK = new Proxy({}, { get: (_, name) => this.operation(String(name)) });

  /** The data of each call of an operation. */
  asked(operation: string): any[] {
    return this.calls.filter(([name]) => name === operation).map(([, data]) => data);
  }

  private operation(name: string): UnionSDK[string] {
    return async ({ data, success, fail }) => {
      this.calls.push([name, data]);
      if (this.broken.includes(data?.apiName ?? name)) return fail('broken');
      const answer = this.answers[name];
      try {
        success({ code: 200, data: await answer?.(data) });
      } catch (error) {
        fail(error);
      }
    };
  }
}

const conf = {
  vipContent: { content: '说明', custom: '', qrCodeUrl: '', questionUrl: '', title: '标题' },
  vipShowStatus: 1,
  vipShowType: 1,
};
