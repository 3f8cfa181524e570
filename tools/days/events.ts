/** Events: claims everything free on their pages and passes, and plays the carnival games. */

import { InsMapType } from '#enmu/InsMapType';
import { Pass } from '#enmu/Pass';
import { type Activity, rewardsOf } from '#logic/entity/activities';
import { CarnivalBounty } from '#logic/entity/carnival';
import { COINS } from '#logic/entity/market';
import { isFree } from '#logic/entity/packs';
import { CmnTable } from '#logic/tables/CmnTable';
import { termsFor } from '../../server/features/activities/rules';
import { runs } from '../../server/features/activities/timetable';
import { games } from './games';
import { heroTrials } from './heroTrial';
import { market } from './market';
import { type Regular, repeat } from './Regular';

const PASS_LEVELS = 30;
/** Only event tokens are exchanged. */
const isToken = (id: number) => id === COINS || (id >= 206_400 && id < 206_500);

export function events(regular: Regular) {
  const { world, ledger } = regular;
  for (const { activity } of runs(world)) ledger.as(activity.name, () => claim(regular, activity));
  ledger.as('free packs', () => {
    for (const { id: recharindex } of CmnTable.GetLBList('rmbgifts_cp').filter(isFree)) {
      regular.ask('28.16', { recharindex });
    }
  });
  if (regular.isFirstRound) ledger.as('passes', () => passes(regular));
  ledger.as('carnival', () => carnival(regular));
  ledger.as('market', () => market(regular));
  ledger.as('new hero', () => heroTrials(regular));
  // Called without an entry here, because it makes a ledger entry for each game itself.
  games(regular);
}

function claim(regular: Regular, activity: Activity) {
  const { mainID: mainid } = activity;
  for (const reward of rewardsOf(mainid)) {
    const { goods, price } = termsFor(activity, reward);
    // Takes a reward only if it asks for no goods and is either free or priced in a token. Id
    // 206450 passes, 206500 doesn't, and COINS pass as well.
    if (goods || (price && !isToken(price.id))) continue;
    repeat(() => regular.ask('28.12', { mainid, subid: reward.subID, num: 1 }));
  }
}

function passes(regular: Regular) {
  for (const type of Object.values(Pass)) {
    // Asks for every level from 1 to 30 without looking at the answers, so a refused level doesn't
    // keep later ones from being claimed.
    for (let order = 1; order <= PASS_LEVELS; order++) regular.ask('13.38', { type, order });
  }
}

function carnival(regular: Regular) {
  for (const { index } of CmnTable.GetLBList('UpgradeGoodGift_cp')) {
    regular.ask('28.218', { index });
  }
  // 7.12 is sent only once the bounty is accepted; the gifts below are asked for whether or not
  // there was a fight.
  if (regular.ask('28.221', { opttype: CarnivalBounty.fight })) {
    regular.ask('7.12', { fighttype: InsMapType.IMT_KaiFuBoss });
  }
  for (const { id: index } of CmnTable.GetLBList('kuanghuanXsjl_cp')) {
    regular.ask('28.221', { opttype: CarnivalBounty.gift, index });
  }
  repeat(() => regular.ask('28.224'));
}
