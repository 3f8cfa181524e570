/** Changes messages on their way out, like servers that send less or fill in other fields. */

import type { RequestCode } from '#frame/Notice';
import type { Given, Pushes } from '#netData';
import { onMessage, requestOf } from './intercept';

type Changes = {
  /** Returns undefined for a message that isn't sent. */
  [Code in keyof Pushes]?: (body: Given<Pushes[Code]>) => Given<Pushes[Code]> | undefined;
};

/** Until the end of the test. */
export function alter(changes: Changes) {
  onMessage((_player, [code, body], send) => {
    const change = changes[code] as ((sent: typeof body) => typeof body) | undefined;
    const altered = change ? change(body) : body;
    if (!change || altered) send(code, altered);
  });
}

/** Holds a message back until `deliver` is called, or drops it at the end of the test. */
export function withhold(code: keyof Pushes) {
  const late: (() => void)[] = [];
  const stop = onMessage((_player, message, send) => {
    if (message[0] === code) late.push(() => send(...message));
    else send(...message);
  });
  return {
    late,
    deliver() {
      stop();
      for (const one of late.splice(0)) one();
    },
  };
}

/** Lets a message come only when the client asks for it. */
export function onlyAsked(code: keyof Pushes, request: RequestCode) {
  onMessage((player, message, send) => {
    if (message[0] !== code || requestOf(player)?.code === request) send(...message);
  });
}
