/** Logs in a player with five strong heroes in the main line-up, for tests that have to win. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { placedIn } from '../server/player/lineUps';
import { type Gifts, play } from './play';
import { tap, until } from './player';

export async function playStrong(more: Gifts = {}) {
  const player = await play({ level: 250, day: 8, heroes: '100110,100210,100310,100410', ...more });
  const editor = GlobalRef.s_FormationMgr;
  editor.Open(0);
  await tap('yingxiongbuzhen/btnAuto');
  await tap('yingxiongbuzhen/btnSave');
  await until(() => placedIn(player, 0).length === 5);
  editor.TurnOff();
  return player;
}
