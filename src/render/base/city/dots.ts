/** Red dots of the city's houses and buttons. */

import type { Label, Node } from '#engine';
import { contestDot, RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CmnTable } from '#logic/tables/CmnTable';
import type { Views } from '#views';
import { RedDotBinder } from '../RedDotBinder';

type City = Views['zhujiemian1'];

/**
 * A marker may stand in several rows. It then shows while at least one of its ids is on, so
 * `imgtipbeauty` answers to three ids and `imgTipFriend` to two.
 */
const dots: [marker: keyof City, id: number][] = [
  ['imgTipSum', RedEm.RedEm_ZH1],
  ['imgTipArena', RedEm.RedEm_Jingji1],
  ['imgTipPractice', RedEm.RedEm_T1],
  ['imgTipCombine', RedEm.RedEm_Hecheng6],
  ['imgTipPalace', RedEm.RedEm_R18],
  ['imgTipGXMJ', RedEm.RedEm_GXMJ],
  ['imgtipQXZL', RedEm.RedEm_QXZL],
  ['BeliefTipZhu', RedEm.RedEm_XYZHU],
  ['imgTipDev', RedEm.RedEm_Yunshi11],
  ['imgTipTraining', RedEm.RedEm_Clan1],
  ['imgTipCrossServer', RedEm.CS_ENTER],
  ['imgTipTushu', RedEm.RedEm_TuShuGuan],
  ['ImgTipExchange', RedEm.RedEm_Bourse],
  ['imgtipbeauty', RedEm.RedEm_Beauty],
  ['imgtipbeauty', RedEm.RedEM_LordDev],
  ['imgtipbeauty', RedEm.RedEm_BeastFight],

  ['imgTipDailyTask', RedEm.RedEm_DTask1],
  ['imgTipFriend', RedEm.RedEm_Haoyou2],
  ['imgTipFriend', RedEm.RedEm_Haoyou3],
  ['imgTipRank', RedEm.RedEm_PH_1],
  ['cointip', RedEm.RedEM_Coin_Tips],
];

/**
 * `keyof City` admits every member of the view, so the table's type does not prove that a marker
 * is a node. The cast below relies on the rows being right.
 */
export function bindDots(view: City) {
  for (const [marker, id] of dots) RedDotBinder.DBind(view[marker] as Node, id);
  // Adds one id per row of the table to the marker that `CS_ENTER` already uses.
  for (const { funID } of CmnTable.GetLBList('kuafubattlefield_cp')) {
    RedDotBinder.DBind(view.imgTipCrossServer, contestDot(funID));
  }
  GlobalRef.m_InsMgr.lightHouse(view.imgTipMythShop);
  // The label shows the last text sent with this id.
  RedDotBinder.DBind(view.imgTipMail, RedEm.RedEm_Youjian5, view.labMail as Label);
}
