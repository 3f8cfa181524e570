/** The player himself, as the shared windows show him beside others. */

import { ATTACK } from '#enmu/card';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalData } from '#logic/data/GlobalData';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { lineUps } from '#logic/entity/LineUps';
import { playerName } from '#utils/playerName';
import type { Ranked } from '../runtime/runtime/RankRow';
import type { Duellist } from './DuelWindow';
import { mightOf } from './RankingWindow';

const ownName = () => playerName(LoginDefine.s_LoginRoleStr);
const ownHead = () => GlobalData.role.feature?.HeadId ?? 0;

/** How strong he is against others: with the line-up for that, or with the main one as long as it was never saved. */
export const ownPower = () => lineUps.scoreOf(ATTACK) || lineUps.scoreOf(0);
export const ownMight = () => mightOf(GlobalData.MyLev(), ownPower());

/** His row below a ranking: `ownRow({ rank: 12, value: '98.6万' })`. */
export const ownRow = (row: Omit<Ranked, 'name' | 'head' | 'frame'>): Ranked => ({
  ...row,
  name: ownName(),
  head: ownHead(),
  frame: FeatureUtils.getMyCosBorderID(),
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
