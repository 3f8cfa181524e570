/** Residents at war: each of them decides regularly what to do next. */

import { ChatDefine } from '#enmu/chat';
import { ClanBattlePlayerStat as State, WarEffort } from '#enmu/clan';
import { ofWorld, type World } from '../../feature';
import { guildIdOf } from '../../guilds';
import { chance, oneOf } from '../../luck';
import { isResident } from '../../residents';
import { say } from '../chat';
import { attack, attackGuard, canFight, defendersOf, protectedUntil, sail } from './acts';
import { energyOf } from './energy';
import { areaOf, isHarbour, isIdle, islandAt, rowOf, type Warrior, war, warriorsIn } from './war';

/** Seconds between two decisions. */
const DECISION_INTERVAL = 10;
/** Chance to stay on an island of the own guild, in case somebody attacks. */
const STAY_CHANCE = 0.3;
/** Residents attack harbours only in this many seconds before the end. */
const LAST_MINUTES = 600;

/** None of them reports an event: they have to be true as long as the guild is at war. */
const lines = [
  '雪关风大，多穿一件',
  '我去倒茶，谁帮我看下船',
  '别光顾着追，大本营留个人',
  '晶洞里黑，谁带了灯',
  '体力没了也能划船',
  '谁离皇城近，去看一眼',
];
const CHAT_INTERVAL = 40;
const talk = ofWorld('guildWarTalk', { next: 0, last: 0 });

export function decideAll(world: World) {
  for (const warrior of Object.values(war(world).warriors)) {
    if (!isIdle(warrior) || world.isRecent(warrior.decided, DECISION_INTERVAL)) continue;
    if (!isResident(world.player(warrior.id)!)) continue;
    // Spread over time, so that residents don't all decide in the same second.
    warrior.decided = warrior.decided
      ? world.now
      : world.now - Math.floor(chance() * DECISION_INTERVAL);
    if (warrior.decided === world.now) decide(world, warrior);
  }
}

function decide(world: World, warrior: Warrior) {
  const island = islandAt(world, areaOf(world, warrior), warrior.tile)!;
  const isAtHome = island.owner === warrior.guild;
  if (world.now >= protectedUntil(world) && energyOf(world, warrior) >= WarEffort.person) {
    const area = areaOf(world, warrior);
    const foes = isAtHome
      ? warriorsIn(world, area).filter((other) => isIdle(other) && canFight(world, warrior, other))
      : defendersOf(world, area, island);
    if (foes.length) return attack(world, warrior, oneOf(foes));
    if (!isAtHome) return void attackGuard(world, warrior);
  }
  if (isAtHome && chance() > STAY_CHANCE) sailOn(world, warrior);
}

/** Sails to a foreign island nearby, or to an own one if there is none. */
function sailOn(world: World, warrior: Warrior) {
  const isLate = world.now > war(world).ends - LAST_MINUTES;
  const near = rowOf(warrior.tile).near ?? [];
  const ways = near.filter((tile) => {
    const isOwn = islandAt(world, areaOf(world, warrior), tile)!.owner === warrior.guild;
    return isOwn || isLate || !isHarbour(tile);
  });
  const foreign = ways.filter(
    (tile) => islandAt(world, areaOf(world, warrior), tile)!.owner !== warrior.guild,
  );
  const goals = foreign.length ? foreign : ways;
  if (goals.length) sail(world, warrior, [warrior.tile, oneOf(goals)]);
}

/** Residents chat where a player can read it. */
export function chat(world: World) {
  const state = talk(world);
  if (world.isRecent(state.last, CHAT_INTERVAL)) return;
  const heard = new Set(world.online.map(guildIdOf));
  const speakers = Object.values(war(world).warriors)
    .filter(({ guild, state }) => heard.has(guild) && state !== State.KnockOut)
    .map(({ id }) => world.player(id)!)
    .filter(isResident);
  if (!speakers.length) return;
  const szChatMsg = lines[state.next++ % lines.length]!;
  say(oneOf(speakers), ChatDefine.ChatDefine_ClanAll, { szChatMsg });
  state.last = world.now;
}
