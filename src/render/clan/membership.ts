/** What the guild has for its members only. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { TipMsg } from '../tips/TipMsg';

const NO_GUILD = 101260;

/** Whether the player may open such a page; he is told why not. */
export function mayEnter(feature: number): boolean {
  if (!GlobalRef.s_FOpen.LayCanOpen(feature)) return false;
  if (!ClanDataMgr.ClanName) TipMsg.messageLocal(NO_GUILD);
  return !!ClanDataMgr.ClanName;
}

/** The same for red dots, without a word. */
export const isOpenToHim = (feature: number): boolean =>
  !!ClanDataMgr.ClanName && GlobalRef.s_FOpen.FunOK(feature);
