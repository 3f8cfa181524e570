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

/**
 * Power of the line-up that a ranking shows, or of the main one if that was never saved. The arena
 * and the ladder show those who defend.
 */
export const ownPower = (kind = ATTACK) => lineUps.scoreOf(kind) || lineUps.scoreOf(0);
export const ownPowerNote = (kind = ATTACK) => powerNote(GlobalData.MyLev(), ownPower(kind));

/** The player's row in a ranking: `ownRow({ rank: 12, value: '98.6万' })`. */
export const ownRow = (row: Omit<Ranked, 'name' | 'head' | 'frame'>): Ranked => ({
  ...row,
  name: ownName(),
  head: ownHead(),
  frame: FeatureUtils.getMyCosBorderID(),
});

/** The player's row as a ranking lists it, so that both say the same, or `unlisted`. */
export const ownAmong = (rows: readonly Ranked[], unlisted: Parameters<typeof ownRow>[0]): Ranked =>
  rows.find(({ player }) => player === LoginDefine.s_LoginOnlyID) ?? ownRow(unlisted);

/** The player's side of a duel. */
export const ownSide = (): Duellist => ({
  name: ownName(),
  head: {
    headId: ownHead(),
    frameId: FeatureUtils.getMyCosBorderID(),
    level: GlobalData.MyLev(),
  },
});
