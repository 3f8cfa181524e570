/** Points for islands during the war, and prizes for places at its end. */

import { ClanBattlePlayerStat as State } from '#enmu/clan';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue } from '#enmu/GlobalID';
import { CmnTable } from '#logic/tables/CmnTable';
import { MINUTE } from '#utils/seconds';
import { nextTime } from '../../calendar';
import type { World } from '../../feature';
import { guildWith, leaderOf, memberSince, membersOf } from '../../guilds';
import { powerIn } from '../../player/lineUps';
import { sendMail } from '../../player/mail';
import { isOpen } from '../../player/role';
import { isResident } from '../../residents';
import { guildPower } from '../guild/home';
import { giveTitle } from '../looks';
import { listenersIn } from './messages';
import { LINE_UP } from './teams';
import { at, days } from './times';
import {
  bestIn,
  isBusy,
  nameOf,
  ranked,
  rowOf,
  type Side,
  sidesIn,
  type Warrior,
  war,
  warriorOf,
} from './war';

/** A row of `gonggao_cp`. */
const WON = 2503;
/** Title for the leader of the guild that wins the first sea, until the next war has ended. */
const TITLE = 110;
const FIRST_SEA = 1;
const POWER_PER_POINT = 1000;

/** Assigns points by power, because the server was down during the war. */
export function decideByPower(world: World) {
  war(world).paid = war(world).ends;
  const pointsFor = (power: number) => Math.ceil(power / POWER_PER_POINT);
  for (const side of war(world).sides) {
    side.points = pointsFor(guildPower(world, guildWith(world, side.guild)!));
  }
  for (const one of Object.values(war(world).warriors)) {
    one.points = pointsFor(powerIn(world.player(one.id)!, LINE_UP));
  }
}

/** Each island earns points for its owner in every minute of the war. */
export function payIslands(world: World) {
  const state = war(world);
  while (Math.min(world.now, state.ends) - state.paid >= MINUTE) {
    state.paid += MINUTE;
    for (const side of state.sides) {
      for (const { id } of islandsOf(world, side)) {
        side.points += Number.parseInt(rowOf(id).fieldScore, 10);
      }
    }
  }
}
const islandsOf = (world: World, { area, guild }: Side) =>
  Object.values(war(world).seas[area] ?? {}).filter(({ owner }) => owner === guild);

const prizeFor = (table: 'clan_war_reward_clan_cp' | 'clan_war_reward_personal_cp', rank: number) =>
  CmnTable.GetLBList(table).find(({ order }) => rank <= order)?.rwd ?? '';

/**
 * Prizes are sent even if the server was down when the war ended. Only the announcement is skipped.
 */
export function end(world: World, day: number, isOver: boolean) {
  const state = war(world);
  payIslands(world);
  const { began } = state;
  Object.assign(state, { isOn: false, began: 0, day });
  // Nobody goes on sailing, fighting or waiting to revive.
  for (const one of Object.values(state.warriors)) if (isBusy(one)) one.state = State.Stay;
  honourLeader(world);
  for (const area of Object.keys(state.seas).map(Number)) {
    const sides = ranked(sidesIn(world, area));
    const people = bestIn(world, area);
    for (const [place, side] of sides.entries()) tellEnd(world, side, place + 1);
    for (const [place, side] of sides.entries()) sendGuildPrize(world, side, place + 1, began);
    for (const [place, one] of people.entries()) sendPrize(world, one, place + 1);
    if (isOver) continue;
    for (const one of listenersIn(world, area)) {
      one.send('2.28', { nID: WON, szSrcName: [nameOf(world, sides[0]!.guild)] });
    }
  }
}

function honourLeader(world: World) {
  const [best] = ranked(sidesIn(world, FIRST_SEA));
  const guild = best && guildWith(world, best.guild);
  const leader = guild && leaderOf(world, guild);
  const nextEnd = nextTime(world.now, [at(GameValue.warEnds)], days());
  if (leader) giveTitle(leader, TITLE, nextEnd);
}

function tellEnd(world: World, side: Side, clanrank: number) {
  for (const player of membersOf(world, guildWith(world, side.guild)!)) {
    const killnum = warriorOf(player)?.victories ?? 0;
    const citynum = islandsOf(world, side).length;
    player.send('31.69', { clanrank, citynum, killnum, area: side.area });
  }
}

/** Mails a guild's prize to those who were members when the war began, or have won points since. */
function sendGuildPrize(world: World, side: Side, place: number, began: number) {
  const text = `你们公会是第${place}名，人人有份。\n船我在修，下回还坐我的。\n夏荷`;
  const goods = prizeFor('clan_war_reward_clan_cp', place);
  for (const member of membersOf(world, guildWith(world, side.guild)!)) {
    if (isResident(member) || !isOpen(member, FunctionID.FID_CBattle)) continue;
    if (memberSince(member) > began && !warriorOf(member)?.points) continue;
    sendMail(member, { title: '公会战奖励', text, goods });
  }
}
function sendPrize(world: World, { id, points }: Warrior, place: number) {
  const player = world.player(id)!;
  if (isResident(player) || !points) return;
  const text = `你得了${points}分，是第${place}名。\n受伤的都来喝药，一个别躲。\n药婆`;
  const goods = prizeFor('clan_war_reward_personal_cp', place);
  sendMail(player, { title: '公会战个人奖励', text, goods });
}
