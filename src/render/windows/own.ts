/** The player himself, as the shared windows show him beside others. */

import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalData } from '#logic/data/GlobalData';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { playerName } from '#utils/playerName';
import type { Ranked } from '../runtime/runtime/RankRow';
import type { Duellist } from './DuelWindow';

const ownName = () => playerName(LoginDefine.s_LoginRoleStr);
const ownHead = () => GlobalData.role.feature?.HeadId ?? 0;

/** His row below a ranking: `ownRow({ rank: 12, value: '98.6万' })`. */
export const ownRow = (row: Omit<Ranked, 'name' | 'head'>): Ranked => ({
  ...row,
  name: ownName(),
  head: ownHead(),
});

/** His side of a duel. */
export const ownSide = (): Duellist => ({
  name: ownName(),
  head: {
    headId: ownHead(),
    frameId: FeatureUtils.getMyCosBorderID(),
    level: GlobalData.MyLev(),
  },
});
