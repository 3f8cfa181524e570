/** Events: he takes all that is free on their pages and on the roads of passes, and plays the games of the carnival. */

import { InsMapType } from '#enmu/InsMapType';
import { Pass } from '#enmu/Pass';
import { rewardsOf } from '#logic/entity/activities';
import { isFree } from '#logic/entity/packs';
import { CmnTable } from '#logic/tables/CmnTable';
import { termsFor } from '../../server/features/activities/rules';
import { runs } from '../../server/features/activities/timetable';
import { type Regular, repeat } from './Regular';

const PASS_LEVELS = 30;
const Bounty = { gift: 0, fight: 1 } as const;
/** He exchanges only what events themselves have given. */
const isToken = (id: number) => id >= 206_400 && id < 206_500;

export function events(regular: Regular) {
  const { world } = regular;
  for (const { activity } of runs(world)) {
    const { mainID: mainid } = activity;
    for (const reward of rewardsOf(mainid)) {
      const { goods, price } = termsFor(activity, reward);
      if (goods || (price && !isToken(price.id))) continue;
      repeat(() => regular.ask('28.12', { mainid, subid: reward.subID, num: 1 }));
    }
  }
  for (const pack of CmnTable.GetLBList('rmbgifts_cp').filter(isFree)) {
    regular.ask('28.16', { recharindex: pack.id });
  }
  if (regular.lastPaid !== world.today) passes(regular);
  carnival(regular);
}

function passes(regular: Regular) {
  for (const type of Object.values(Pass)) {
    for (let order = 1; order <= PASS_LEVELS; order++) regular.ask('13.38', { type, order });
  }
}

function carnival(regular: Regular) {
  for (const { index } of CmnTable.GetLBList('UpgradeGoodGift_cp')) {
    regular.ask('28.218', { index });
  }
  if (regular.ask('28.221', { opttype: Bounty.fight })) {
    regular.ask('7.12', { fighttype: InsMapType.IMT_KaiFuBoss });
  }
  for (const { id: index } of CmnTable.GetLBList('kuanghuanXsjl_cp')) {
    regular.ask('28.221', { opttype: Bounty.gift, index });
  }
  repeat(() => regular.ask('28.224'));
}
