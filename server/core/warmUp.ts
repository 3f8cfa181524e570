/**
 * Warm-up: logs in a temporary player at start, because the first login loads tables and compiles
 * code, which would block the server for real players.
 */

import { ServerLine } from '#logic/net/ServerLine';
import { Refusal, refuse } from '../feature';
import { addAccount, addRole } from './accounts';
import type { Connection } from './connection';
import type { World } from './world';

const TEMPORARY_NAME = '-';

/** The login is rolled back by the refusal. */
export function warmUp(world: World) {
  const line = new ServerLine(world.schemas, () => {});
  const nowhere = { line, queued: [], sort() {} } as Partial<Connection> as Connection;
  try {
    world.run(() => {
      const player = addRole(addAccount(world, TEMPORARY_NAME), world, 1, TEMPORARY_NAME);
      player.enter(nowhere);
      player.connection = undefined;
      refuse(0);
    });
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
  }
}
