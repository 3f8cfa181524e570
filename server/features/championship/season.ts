/** The times of championships, and what is said in the stands while they last. */

import { ChatDefine } from '#enmu/chat';
import { nextTime } from '../../calendar';
import type { Player, World } from '../../feature';
import { oneOf } from '../../luck';
import { residentsOf } from '../../residents';
import { type Phase, rounds, seasonOf } from '../../season';
import { say } from '../chat';
import type { Cup } from './cup';

type PhaseName = 'closed' | 'wait' | 'bets' | 'fights' | 'over';
/** In seconds, of each round. */
const LENGTHS = { wait: 20, bets: 40, fights: 30 };
/** Prizes come in the evening. */
const PRIZES = 21;

interface Times {
  rounds: number;
  hours: readonly number[];
  weekdays?: readonly number[];
}
interface Tells {
  phase(world: World): void;
  /** All matches of a round are decided; these had bet. */
  results(cup: Cup, world: World, bettors: readonly Player[]): void;
  /** There are new champions. */
  over(cup: Cup, world: World): void;
  prizes(world: World): void;
}

/** Leads one or more championships through their rounds, and says when there is something to tell. */
export function seasonOfCups(name: string, times: Times, cups: readonly Cup[], tells: Tells) {
  const { hours, weekdays, rounds: count } = times;
  const at = (hour: number) => (began: number) => nextTime(began, [hour], weekdays);
  const phases: Phase<PhaseName>[] = [
    { name: 'closed', ends: at(hours[0]!) },
    ...hours.flatMap((_, turn): Phase<PhaseName>[] => [
      ...rounds(count, LENGTHS),
      { name: 'over', ends: at(hours[turn + 1] ?? PRIZES) },
    ]),
  ];
  function settle(cup: Cup, world: World) {
    const match = cup.betMatch(world);
    const bettors = match
      ? cup.bets.settle(world, { ...match, winner: match.winner!, odds: cup.oddsOf(match) })
      : [];
    tells.results(cup, world, bettors);
  }
  /** Of what a jump of the clock has passed over nobody needs to hear. */
  const tell = (world: World, { isOver }: { isOver: boolean }) => {
    if (!isOver) tells.phase(world);
  };
  const season = seasonOf(name, phases, {
    wait(world, moment) {
      for (const cup of cups) {
        if (cup.finish(world)) settle(cup, world);
        cup.draw(world, moment);
      }
      tell(world, moment);
    },
    bets(world, moment) {
      for (const cup of cups) cup.takeBets(world);
      tell(world, moment);
    },
    fights(world, moment) {
      for (const cup of cups) cup.bets.close(world);
      tell(world, moment);
    },
    over(world, moment) {
      for (const cup of cups) {
        if (cup.finish(world)) settle(cup, world);
        cup.crown(world);
        tells.over(cup, world);
      }
      tell(world, moment);
    },
    closed(world, moment) {
      tells.prizes(world);
      // A jump of the clock may have passed over the end.
      tell(world, moment);
    },
  });

  return {
    next: season.next,
    now: season.now,
    isRunning: (world: World) => !['closed', 'over'].includes(season.now(world).name),
    /** When the next championship begins. */
    opens: (world: World) => nextTime(world.now, hours, weekdays),
    goOn(world: World) {
      season.goOn(world);
      const { name: phase } = season.now(world);
      if (phase === 'fights') {
        for (const cup of cups) if (cup.goOn(world)) settle(cup, world);
      }
      if (phase === 'bets') for (const cup of cups) cup.bets.cheer(world);
    },
  };
}

// ---- comments --------------------------------------------------------------------------------------

const comments =
  '左边加油！右边也加油 / 这个站位，我邻居也会 / 辅助呢？茶喝完没有 / 别眨眼……啊，眨了 / 小石今天赢了吗 / 没有，但笑得很好看 / 这一下，看台都疼 / 第三轮了，腿麻 / 打完去吃包子吗 / 谁挡着我了？哦，是柱子'.split(
    ' / ',
  );
/** One in so many seconds. */
const PAUSE = 4;

/** Somebody in the stands says something, if there is anybody to hear it. */
export function comment(world: World, cup: Cup, channel: number) {
  if (world.now % PAUSE || !world.online.some(cup.isHere)) return;
  const resident = oneOf(residentsOf(world).filter(cup.isHere));
  const szChatMsg = comments[Math.floor(world.now / PAUSE) % comments.length]!;
  say(resident, channel, { szChatMsg });
}

/** The channels of the stands. */
export const { ChatDefine_SingleWorldDanMu: LOCAL, ChatDefine_KuaFuDanMu: ACROSS } = ChatDefine;
