/** Lets somebody in whom nobody plays, before the first player comes: what that reads and compiles would hold up him and others. */

import { ServerLine } from '#logic/net/ServerLine';
import { Refusal, refuse } from '../feature';
import { addAccount, addRole } from './accounts';
import type { Connection } from './connection';
import type { World } from './world';

const NOBODY = '-';

/** Nothing of it stands. */
export function warmUp(world: World) {
  const line = new ServerLine(world.schemas, () => {});
  const nowhere = { line, said: [], sort() {} } as Partial<Connection> as Connection;
  try {
    world.run(() => {
      const player = addRole(addAccount(world, NOBODY), world, 1, NOBODY);
      player.enter(nowhere);
      player.connection = undefined;
      refuse(0);
    });
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
  }
}
