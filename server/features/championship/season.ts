/** The schedule of championships, and the comments of the audience. */

import { ChatDefine } from '#enmu/chat';
import { nextTime } from '../../calendar';
import type { Player, World } from '../../feature';
import { oneOf } from '../../luck';
import { residentsOf } from '../../residents';
import { type Phase, rounds, seasonOf } from '../../season';
import { say } from '../chat';
import type { Cup } from './cup';

type PhaseName = 'closed' | 'wait' | 'bets' | 'fights' | 'over';
/** Phases of each round, in seconds. */
const LENGTHS = { wait: 20, bets: 40, fights: 30 };
/** Hour at which prizes are sent. */
const PRIZES = 21;

interface Times {
  rounds: number;
  hours: readonly number[];
  weekdays?: readonly number[];
}
interface Tells {
  phase(world: World): void;
  /** All matches of a round are decided. `bettors` have bet on one of them. */
  results(cup: Cup, world: World, bettors: readonly Player[]): void;
  /** There are new champions. */
  over(cup: Cup, world: World): void;
  prizes(world: World): void;
}

/** Runs one or more championships through their rounds, and reports every change. */
export function seasonOfCups(name: string, times: Times, cups: readonly Cup[], tells: Tells) {
  const { hours, weekdays, rounds: count } = times;
  const atHour = (hour: number) => (began: number) => nextTime(began, [hour], weekdays);
  const phases: Phase<PhaseName>[] = [
    { name: 'closed', ends: atHour(hours[0]!) },
    ...hours.flatMap((_, turn): Phase<PhaseName>[] => [
      ...rounds(count, LENGTHS),
      { name: 'over', ends: atHour(hours[turn + 1] ?? PRIZES) },
    ]),
  ];
  function settle(cup: Cup, world: World) {
    const match = cup.betMatch(world);
    const bettors = match
      ? cup.bets.settle(world, { ...match, winner: match.winner!, odds: cup.oddsOf(match) })
      : [];
    tells.results(cup, world, bettors);
  }
  /** Phases that a clock jump has skipped aren't announced. */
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
      // A clock jump may have skipped the end.
      tell(world, moment);
    },
  });

  return {
    next: season.next,
    now: season.now,
    isRunning: (world: World) => !['closed', 'over'].includes(season.now(world).name),
    /** Start of the next championship. */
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

// ---- comments -----------------------------------------------------------------------------------

const comments =
  '左边加油！右边也加油 / 这个站位，我邻居也会 / 辅助呢？茶喝完没有 / 别眨眼……啊，眨了 / 小石今天赢了吗 / 没有，但笑得很好看 / 这一下，看台都疼 / 第三轮了，腿麻 / 打完去吃包子吗 / 谁挡着我了？哦，是柱子'.split(
    ' / ',
  );
/** Seconds between comments. */
const COMMENT_INTERVAL = 4;

/** Posts a resident's comment if any player is online to read it. */
export function comment(world: World, cup: Cup, channel: number) {
  if (world.now % COMMENT_INTERVAL || !world.online.some(cup.isHere)) return;
  const resident = oneOf(residentsOf(world).filter(cup.isHere));
  const szChatMsg = comments[Math.floor(world.now / COMMENT_INTERVAL) % comments.length]!;
  say(resident, channel, { szChatMsg });
}

/** Chat channels of the audience. */
export const { ChatDefine_SingleWorldDanMu: LOCAL, ChatDefine_KuaFuDanMu: ACROSS } = ChatDefine;
