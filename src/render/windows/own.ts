/** The player's own entries in shared windows. */

import { ATTACK } from '#enmu/card';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalData } from '#logic/data/GlobalData';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { lineUps } from '#logic/entity/LineUps';
import { playerName } from '#utils/playerName';
import type { Ranked } from '../runtime/runtime/RankRow';
import type { Duellist } from './DuelWindow';
import { powerNote } from './RankingWindow';

const ownName = () => playerName(LoginDefine.s_LoginRoleStr);
const ownHead = () => GlobalData.role.feature?.HeadId ?? 0;

/** Power of the PvP attack line-up, or of the main one if that was never saved. */
export const ownPower = () => lineUps.scoreOf(ATTACK) || lineUps.scoreOf(0);
export const ownPowerNote = () => powerNote(GlobalData.MyLev(), ownPower());

/** The player's row in a ranking: `ownRow({ rank: 12, value: '98.6万' })`. */
export const ownRow = (row: Omit<Ranked, 'name' | 'head' | 'frame'>): Ranked => ({
  ...row,
  name: ownName(),
  head: ownHead(),
  frame: FeatureUtils.getMyCosBorderID(),
});

/** The player's side of a duel. */
export const ownSide = (): Duellist => ({
  name: ownName(),
  head: {
    headId: ownHead(),
    frameId: FeatureUtils.getMyCosBorderID(),
    level: GlobalData.MyLev(),
  },
});
