/** Access to pages for guild members. */

import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { TipMsg } from '../tips/TipMsg';
import { PanelClanList } from './PanelClanList';

const NO_GUILD = 101260;

/** Returns whether the player has a guild. If not, says so and lists guilds to join. */
export function isMember(): boolean {
  if (ClanDataMgr.ClanName) return true;
  TipMsg.messageLocal(NO_GUILD);
  PanelClanList.getMe().TurnOn();
  return false;
}
