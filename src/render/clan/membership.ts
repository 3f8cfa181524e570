/** What the guild has for its members only. */

import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { TipMsg } from '../tips/TipMsg';

const NO_GUILD = 101260;

/** Whether the player has a guild, and may open such a page; he is told when he has none. */
export function isMember(): boolean {
  if (!ClanDataMgr.ClanName) TipMsg.messageLocal(NO_GUILD);
  return !!ClanDataMgr.ClanName;
}
