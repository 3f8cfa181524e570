/** Changes messages on their way out, like servers that send less or fill in other fields. */

import { onTestFinished, vi } from 'vitest';
import type { RequestCode } from '#frame/Notice';
import type { Given, Pushes } from '#netData';
import { Player } from '../server/core/player';

type Changes = {
  /** Returns undefined for a message that isn't sent. */
  [Code in keyof Pushes]?: (body: Given<Pushes[Code]>) => Given<Pushes[Code]> | undefined;
};

/** Until the end of the test. */
export function alter(changes: Changes) {
  const { send } = Player.prototype;
  const spy = vi.spyOn(Player.prototype, 'send').mockImplementation(function (
    this: Player,
    code,
    body,
  ) {
    const change = changes[code] as ((sent: typeof body) => typeof body) | undefined;
    const altered = change ? change(body) : body;
    if (!change || altered) send.call(this, code, altered);
  });
  onTestFinished(() => spy.mockRestore());
}

/** Holds a message back until `deliver` is called. */
export function withhold(code: keyof Pushes) {
  const late: (() => void)[] = [];
  const { send } = Player.prototype;
  const spy = vi.spyOn(Player.prototype, 'send').mockImplementation(function (
    this: Player,
    ...message
  ) {
    if (message[0] === code) late.push(() => send.apply(this, message));
    else send.apply(this, message);
  });
  return {
    late,
    deliver() {
      spy.mockRestore();
      for (const one of late.splice(0)) one();
    },
  };
}

/** Lets a message come only when the client asks for it. */
export function onlyAsked(
  { world: { features } }: Player,
  code: keyof Pushes,
  request: RequestCode,
) {
  const { answer } = features;
  let last = '';
  features.answer = (player, asked) => {
    last = asked.code;
    answer.call(features, player, asked);
  };
  onTestFinished(() => void Object.assign(features, { answer }));
  alter({ [code]: (sent: unknown) => (last === request ? sent : undefined) });
}
