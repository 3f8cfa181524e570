/**
 * The checkbox 跳过战斗 on a mode's page. While it is ticked, the mode's fights are skipped. Stored
 * on the device for each player.
 */

import { type CheckBox, handler, storage } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalData } from '#logic/data/GlobalData';
import type { FProcMgr } from './FProcMgr';

const keyOf = (mode: string) =>
  `${mode}${LoginDefine.sid}${LoginDefine.s_Qid}${GlobalData.data.Only64ID}`;

export const skipsFights = (mode: string): boolean => storage.getItem(keyOf(mode)) === '1';
export const keepSkipping = (mode: string, skips: boolean) =>
  storage.setItem(keyOf(mode), skips ? '1' : '0');

/**
 * Initializes the checkbox. Call this whenever the page opens, because another player may have
 * logged in.
 */
export function offerToSkip(tick: CheckBox, field: FProcMgr, mode: string) {
  tick.selected = field.SkipFight = skipsFights(mode);
  tick.clickHandler = handler(null, () => {
    field.SkipFight = tick.selected;
    keepSkipping(mode, tick.selected);
  });
}
