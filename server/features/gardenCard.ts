/** The garden's month card. It pays once a day, and unlocks more actions in the garden. */

import { GetLB } from '#logic/tables/CmnTable';
import { multiplied } from '#utils/pairs';
import { type Feature, type Player, refuse } from '../feature';
import { reward } from '../goods';
import { refund } from '../player/recharge';
import { ofRun } from '../player/runs';

/**
 * The card is a run that lasts until `lastDay`, and a purchase, a new day and a daily claim all
 * work on that one state. Buying sets the last day, `newDay` adds unclaimed days to `missed`
 * before it clears the claim, and a request takes today's payment. Whether the card is valid is
 * always derived from `lastDay`.
 */
const CARD = 29;
const ResultCode = { done: 1, noCard: 2, taken: 3, unknown: 4 } as const;

const row = () => GetLB('yueka_cp').where({ type: CARD })[0]!;

/** `missed` counts the days without a payment before `day`, the last day with a login. */
const noCard = { lastDay: 0, isTaken: false, times: 0, boughtAt: 0, day: 0, missed: 0 };

const card = ofRun(
  'gardenCard',
  noCard,
  {
    name: '菜园月卡',
    // The last day itself still belongs to the card; only an earlier one is turned into 0.
    now: ({ world: { today } }, { lastDay }) => ({ lastDay: lastDay < today ? 0 : lastDay }),
    begins: (_player, { times }) => ({ times }),
    unclaimed: ({ world }, last) => [multiplied(row().ybShow, missedBy(world.today, last))],
  },
  (player, { isTaken: todayget, times, boughtAt: buytime }) =>
    player.send('13.21', {
      info: [
        { monthcardtype: CARD, left: left(player), todayget, totaltimes: times, times, buytime },
      ],
    }),
);

function missedBy(today: number, { lastDay, day, isTaken, missed }: typeof noCard) {
  // Capped at the day after the card's end, so later days don't count. With `day` 8 claimed,
  // `lastDay` 10 and today 14, this gives 11 - 8 = 3, less the claimed day: days 9 and 10 were
  // missed.
  const days = Math.min(today, lastDay + 1) - day;
  return missed + Math.max(0, days - Number(isTaken));
}

/** Remaining days, including today. */
const left = (player: Player) => Math.max(0, card(player).lastDay - player.world.today + 1);

export const hasGardenCard = (player: Player) => left(player) > 0;

export const feature: Feature = {
  newDay(player) {
    const { today } = player.world;
    const own = card(player);
    // `missedBy` needs the old `day` and `isTaken`, and gets them because it is evaluated before
    // the assignment.
    Object.assign(own, { missed: missedBy(today, own), isTaken: false, day: today });
  },

  paid(player, goods) {
    const { rechargeId, days } = row();
    if (goods !== rechargeId) return;
    // A running card is not extended; the second purchase is refunded.
    if (hasGardenCard(player)) {
      refund(player, goods);
      return;
    }
    const own = card(player);
    const { now, today } = player.world;
    // The day of purchase counts: 30 days from day 100 end on day 129.
    Object.assign(own, { lastDay: today + days - 1, isTaken: false, boughtAt: now, missed: 0 });
    own.times++;
  },

  requests: {
    '13.20'(player, { type }) {
      if (type !== CARD) refuse(ResultCode.unknown);
      if (!hasGardenCard(player)) refuse(ResultCode.noCard);
      const own = card(player);
      if (own.isTaken) refuse(ResultCode.taken);
      own.isTaken = true;
      reward(player, row().ybShow);
      return ResultCode.done;
    },
  },
};
