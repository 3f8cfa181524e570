/** Access to pages for guild members. */

import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { TipMsg } from '../tips/TipMsg';

const NO_GUILD = 101260;

/** Returns whether the player has a guild, and informs him if not. */
export function isMember(): boolean {
  if (!ClanDataMgr.ClanName) TipMsg.messageLocal(NO_GUILD);
  return !!ClanDataMgr.ClanName;
}
