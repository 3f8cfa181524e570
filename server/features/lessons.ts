/** Lessons on getting stronger: some bring a small reward, once. */

import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { GetLB } from '#logic/tables/CmnTable';
import { type Feature, ofPlayer, once, refuse } from '../feature';
import { reward } from '../goods';

const DONE = 0;
const IS_TAKEN = 1;
const NO_SUCH_LESSON = 3;

const LESSON = 3;

const lessons = ofPlayer('lessons', { taken: [] as number[] }, (player, { taken }) => {
  // Claimed lessons travel as item ids with a count of 1: taken [4, 9] becomes two entries, for 4
  // and 9.
  player.send('2.191', { awardlog: taken.map((itemid) => ({ itemid, itemcount: 1 })) });
});

export const feature: Feature = {
  opensWith: FunctionID.FID_Strategy,
  queries: {
    [QueryType.QT_GETGONGLUE_AWARD]: (player, { parm1 }) => {
      const index = Number(parm1);
      const lesson = GetLB('woyaobianqiang_cp').find(index);
      // An unknown index gives undefined, which isn't 3 either, so this refuses it too. A reward
      // of '0' stands for none.
      if (lesson?.type !== LESSON || lesson.rwd === '0') refuse(NO_SUCH_LESSON);
      // Noted before the reward is paid, so that a repeated index ends here.
      once(lessons(player).taken, index, IS_TAKEN);
      reward(player, lesson.rwd);
      return DONE;
    },
  },
};
