/**
 * The king of gongs. On each day of the event he mails an invitation, which pays for one fight. A
 * player with several can use them all in one fight that counts as many times. Every tier of damage
 * has its own reward.
 */

import { ActPanelType as Kind } from '#enmu/hddef';
import { InsMapType } from '#enmu/InsMapType';
import { CYCLE, rewardsOf } from '#logic/entity/activities';
import { GetLB } from '#logic/tables/CmnTable';
import { type Pair, pairsOf } from '#utils/pairs';
import { role } from '../core/accounts';
import { Deed, did } from '../deeds';
import { answeredBy, type Feature, ofPlayer, type Player, refuse } from '../feature';
import { countOf, take } from '../goods';
import { settles, startFight } from '../player/fights';
import { sendMail } from '../player/mail';
import { daysHere } from '../player/role';
import { isResident } from '../residents';
import { rule } from './activities/rules';
import { type Run, runs } from './activities/timetable';

const DONE = 0;
const ResultCode = { over: 2, uninvited: 4, stillFighting: 5 } as const;

/** He comes back stronger each time, but players who joined later begin with the first ones. */
function eventFor(player: Player): Run | undefined {
  const events = runs(player.world).filter(({ activity }) => activity.subType === Kind.GONG_KING);
  const [first] = events;
  if (!first) return undefined;
  const hereBefore = daysHere(player) - first.activity.openDay - (first.day - 1);
  const seen = Math.max(0, Math.round(hereBefore / CYCLE));
  return events[seen] ?? events.at(-1);
}
const kingOf = ({ activity }: Run) =>
  GetLB('shoulingtiaozhan_cp').getDetail(rewardsOf(activity.mainID)[0]!.param3)!;

/** Day of the last invitation. */
const invited = ofPlayer('gongKing', { day: 0 });

function invite(player: Player) {
  const { world } = player;
  const event = eventFor(player);
  if (!event || isResident(player) || invited(player).day === world.today) return;
  if (role(player).level < event.activity.openLev) return;
  const king = kingOf(event);
  invited(player).day = world.today;
  sendMail(player, {
    title: '今天的请战帖',
    text: '今天的锣擦亮了，来敲一下？/n谁来我都不生气，除了没人来。',
    sender: king.name,
    goods: pairsOf(king.cost),
  });
}

rule([Kind.GONG_KING], {
  suits: (player, { activity }) => eventFor(player)?.activity === activity,
  waits: () => false,
});

settles(InsMapType.IMT_ShouLing, (_player, { win, damage, data }) => {
  const { rwd, damage: tiers } = GetLB('shoulingtiaozhan_cp').getDetail(data.king)!;
  const rewards = rwd.split('|').map((tier) => pairsOf(tier.split(':')[1]!)[0]!);
  return rewards
    .filter((_, at) => win || damage >= tiers[at]!)
    .map(([id, count]): Pair => [id, count * data.times]);
});

export const feature: Feature = {
  login: invite,
  newDay: invite,
  levelUp: invite,

  requests: {
    '28.232': answeredBy('28.233', 'code', (player, { isBatch }) => {
      const king = kingOf(eventFor(player) ?? refuse(ResultCode.over));
      const [[id, price]] = pairsOf(king.cost) as [Pair];
      const times = isBatch ? Math.max(1, Math.floor(countOf(player, id) / price)) : 1;
      take(player, [[id, price * times]], ResultCode.uninvited);
      startFight(player, king.mapid, {
        busy: ResultCode.stillFighting,
        data: { king: king.id, times },
      });
      did(player, Deed.BOSS, times);
      return { code: DONE };
    }),
  },
};
