/**
 * Guilds of residents. They accept players after a moment. Some residents also move to guilds that
 * players have founded.
 */

import { ClanJobKind } from '#enmu/clan';
import { GetLB } from '#logic/tables/CmnTable';
import { DAY } from '#utils/seconds';
import { role } from '../../core/accounts';
import { type Feature, ofWorld, type Player, type World } from '../../feature';
import {
  found,
  type Guild,
  guildOf,
  guilds,
  isFull,
  jobOf,
  join,
  leaderOf,
  leave,
  membersOf,
  roomIn,
  setJob,
} from '../../guilds';
import { oneOf } from '../../luck';
import { goAway, isResident, isUp, residentsOf } from '../../residents';
import { isAtWar } from '../guildWar/war';
import { tellMembers } from './home';
import { admit, applicantsOf, applicationError, apply } from './joining';
import { tellNews } from './news';

interface Home {
  leader: string;
  notice: string;
  level: number;
  /** Whether approval is required, and the minimum level and power. */
  asks: [approval: boolean, level: number, might: number];
}

const homes: Record<string, Home>[] = [
  {
    花果山: { leader: '齐天', notice: '桃子管够，打架一起上', level: 5, asks: [true, 40, 200_000] },
    听松阁: {
      leader: '林深见鹿',
      notice: '今晚八点同讨山魈，请备丹药',
      level: 4,
      asks: [true, 20, 0],
    },
    广寒宫: { leader: '听雪', notice: '少说话，多捐献，月亮看着呢', level: 3, asks: [true, 40, 0] },
    蓬莱岛: { leader: '归海', notice: '来者不拒，上岛先喝汤', level: 2, asks: [false, 1, 0] },
    桃花坞: {
      leader: '奶茶三分糖',
      notice: '会长出门买酱油，三天没回',
      level: 2,
      asks: [true, 1, 0],
    },
    凌霄阁: { leader: '虎啸', notice: '已满员，排队请自带板凳', level: 1, asks: [true, 20, 0] },
  },
  {
    夜航船: { leader: '夜雨', notice: '白天睡觉，晚上开船', level: 5, asks: [true, 20, 0] },
    青瓦巷: { leader: '老街酒馆', notice: '都是邻居，输了也管饭', level: 4, asks: [false, 1, 0] },
  },
];
/** The guild whose leader has been absent long enough to be replaced. */
const DESERTED = '桃花坞';
const ABSENCE = 3 * DAY;
/** The guilds are older than the server, like their members. */
const AGE = 30 * DAY;

/**
 * Seconds until an application is answered, and between two residents who move to players' guilds.
 */
const ANSWER_DELAY = 6;
const MOVE_INTERVAL = 20;

const arrivals = ofWorld('guildArrivals', { last: 0 });

function foundGuilds(world: World) {
  for (const [i, inZone] of homes.entries()) {
    const people = residentsOf(world).filter((one) => role(one).zone === i + 1);
    const leaders = Object.values(inZone).map(({ leader }) => leader);
    const others = people.filter((one) => !leaders.includes(role(one).name));
    const names = Object.keys(inZone);
    for (const [place, name] of names.entries()) {
      const { leader: called, asks, ...home } = inZone[name]!;
      const members = others.filter((_, at) => at % names.length === place);
      // The leader may have another name, if somebody had taken this one.
      const leader = people.find((one) => role(one).name === called) ?? members.shift();
      if (!leader) continue;
      const [approval, level, might] = asks;
      const guild = found(leader, { name, ...home, asks: { approval, level, might } });
      guild.founded -= AGE;
      guild.funds = GetLB('clanlev_cp').getDetail(guild.level)!.money4up;
      for (const member of members.slice(0, roomIn(guild) - 1)) join(member, guild);
      if (members[0]) setJob(members[0], ClanJobKind.CJ_FuTongLing);
      if (name === DESERTED) goAway(leader, ABSENCE);
    }
  }
}

/** Guilds led by a resident accept applicants after a moment. */
function answer(world: World, guild: Guild) {
  const leader = leaderOf(world, guild);
  if (!leader || !isResident(leader)) return;
  for (const applicant of applicantsOf(world, guild)) {
    const isNew = world.isRecent(guild.applicants[applicant.id]!, ANSWER_DELAY);
    if (!isNew && !isFull(guild)) admit(applicant, guild);
  }
}

/** Residents don't leave a guild that they lead, that is at war or that is full. */
function isSettled(resident: Player): boolean {
  const guild = guildOf(resident);
  return (
    !!guild &&
    (isAtWar(resident.world, guild) || isFull(guild) || jobOf(resident) === ClanJobKind.CJ_TongLing)
  );
}

/**
 * Lets a resident apply to a player's guild. Residents take at most half of its places, and never
 * the last one.
 */
function sendResident(world: World) {
  const state = arrivals(world);
  if (!world.online.length || world.isRecent(state.last, MOVE_INTERVAL)) return;
  state.last = world.now;
  for (const guild of guilds(world).all) {
    const leader = leaderOf(world, guild);
    if (!leader || isResident(leader)) continue;
    const expected = guild.members.length + Object.keys(guild.applicants).length;
    const settled = membersOf(world, guild).filter(isResident).length;
    if (settled >= roomIn(guild) / 2 || expected + 1 >= roomIn(guild)) continue;
    const free = residentsOf(world).filter(
      (person) =>
        role(person).zone === guild.zone &&
        isUp(person) &&
        guildOf(person) !== guild &&
        !isSettled(person) &&
        !applicationError(person, guild),
    );
    if (free.length) apply(oneOf(free), guild);
  }
}

/** When a player has taken the last place, a resident leaves to make room for the next one. */
function makeRoom(world: World, guild: Guild) {
  const leader = leaderOf(world, guild);
  if (!leader || isResident(leader) || isAtWar(world, guild)) return;
  const resident = membersOf(world, guild).find(isResident);
  if (!resident) return;
  leave(resident);
  tellNews(world, guild, `${role(resident).name}把凳子让给新人，回家了`);
  tellMembers(world, guild);
}

export const feature: Feature = {
  login(player) {
    if (!isResident(player) && !guilds(player.world).founded) foundGuilds(player.world);
  },

  tick(world) {
    for (const guild of guilds(world).all) {
      if (Object.keys(guild.applicants).length) answer(world, guild);
      if (isFull(guild)) makeRoom(world, guild);
    }
    if (!world.switches.quiet) sendResident(world);
  },
};
