/**
 * Residents: computer-controlled players with everything that real players have. Their progress
 * depends only on who they are and on the server's day, so that they can catch up after any pause
 * in one step.
 */

import { levelOn } from '#balance';
import { GetLB } from '#logic/tables/CmnTable';
import { beginOf, hourOf } from '#utils/calendar';
import { HOUR } from '#utils/seconds';
import { addRole, fullName, isTaken, role } from './core/accounts';
import { ofPlayer, ofWorld, type Player, type World } from './feature';
import { dress, giveBubble, giveFrame } from './features/looks';
import { addHero, withStars } from './player/heroes';
import { server, serverDay } from './player/role';

/** The first opponent in the arena, whom everyone beats. He never gets stronger. */
export const EASY_RIVAL = '不败小石';

const names = [
  [
    '齐天 听雪 虎啸 归海 青岚 长风 不败小石 隔壁老张 摸鱼大师 奶茶三分糖 今天不加班 别打脸 小鱼干 半夜磨刀 一颗土豆 林深见鹿',
    '三碗不过冈 Kevin 大橘为重 铁锅炖自己 晚风 北巷 钓鱼佬老周 我先躺了 糖醋里脊 老王修表 月下独酌 Luna 西瓜皮 路过而已 秋刀鱼',
    '山有木兮 花卷 佛系剑客 二狗子 早睡失败 阿May 剑气近 爱吃香菜 不吃香菜 三楼的猫 雨停了没 Leo 半糖去冰 小满同学 一剑一壶酒',
    '外婆的桥 南山种豆',
  ],
  [
    '云中锦书 夜雨 雪糕护卫队 打工小张 一叶舟 Yuki 再睡五分钟 老街酒馆 阿福 风筝没线 白菜女侠 十步 橘子汽水 手滑了 江湖小透明',
    'Momoko 卖伞的 星期八 旧船票 无糖可乐 锅盖侠 听海 慢半拍 下次一定',
  ],
].map((lines) => lines.join(' ').split(' '));

/** Residents who join the first zone later, one group per week. */
const newcomers = [
  '初来乍到 南风 卖糖葫芦的 迟到大王 灯下读书 Vivi',
  '归鸿 一碗阳春面 老李修伞 屋顶看云 天亮再说 Tommy',
  '半夏 剑在当铺 豆浆要甜的 豆花要咸的 懒得起名 Coco',
  '孤山雪 风过竹林 楼下小卖部 明天开始练 阿福他哥 Oliver',
  '星河入梦 竹杖芒鞋 桥头卖鱼 煎饼加个蛋 我就看看 小馄饨',
  '青梅煮酒 隔壁的隔壁 花生配茶 听说要排队 睡到自然醒 Nina',
  '山月知我 末班渡船 一觉三百年 加班到现在 钥匙又丢了 毛笔没墨',
].map((line) => line.split(' '));
const ARRIVAL = { first: 8, every: 7, ranks: [2, 5, 8, 12, 17, 24] };

/**
 * How active a resident is, 0 being the most active, and the day of the server on which he joined.
 */
interface Life {
  rank: number;
  since: number;
}
/** By full name, in an order that mixes strong and weak members in each guild. */
const lives = new Map<string, Life>([
  ...names.flatMap((inZone, zone) =>
    inZone
      .filter((name) => name !== EASY_RIVAL)
      .map((name, place): [string, Life] => {
        const rank = zone ? 2 * ((place * 11) % 25) : (place * 11) % 47;
        return [`s${zone + 1}.${name}`, { rank, since: 1 }];
      }),
  ),
  ...newcomers.flatMap((group, week) =>
    group.map((name, place): [string, Life] => {
      const since = ARRIVAL.first + week * ARRIVAL.every;
      return [`s1.${name}`, { rank: ARRIVAL.ranks[place]!, since }];
    }),
  ),
]);

/**
 * Progress relative to a regular player: the two most active are always ahead, the first of them
 * even of a lucky one. He passes the next ones on the days of `PASSED`.
 */
const AHEAD = [1.4, 1.14];
const PASSED = [60, 42, 26, 21, 17, 11, 8, 6, 4];
/** All others progress more and more slowly, and one stops. */
const SLOWER = { first: 0.93, each: 0.92 };
const STOPPED = { rank: 14, day: 9 };
/** Days of progress of 不败小石, which never change. */
const EASY_DAYS = 0.15;

function daysOf({ rank, since }: Life, serverDay: number): number {
  const day = Math.max(1, serverDay - since + 1);
  const ahead = AHEAD[rank];
  if (ahead) return ahead * day;
  const passed = PASSED[rank - AHEAD.length];
  if (passed) return day * (passed / day) ** 0.12;
  const awake = rank === STOPPED.rank ? Math.min(day, STOPPED.day) : day;
  return SLOWER.first * SLOWER.each ** (rank - AHEAD.length - PASSED.length) * awake;
}

/** The resident's progress in days of regular play. */
export function daysPlayed(resident: Player): number {
  const life = lives.get(fullName(resident));
  return life ? daysOf(life, residents(resident.world).day) : EASY_DAYS;
}

const DAY_HOURS = 24;

const LOWEST = 10;
const levelAfter = (days: number) => Math.max(LOWEST, Math.round(levelOn(days)));

/**
 * Partners that work well together, as players choose them. A test checks that none of these teams
 * dominates. The first one is that of 齐天, who looks like its second hero.
 */
const TEAMS = [
  '诸葛 悟空 王者 雪女',
  '玄机 金甲 烈阳 幽冥',
  '斗魁 追风 雷震 白泽',
  '天机 铁山 幽冥 炎姬',
  '诸葛 虎贲 烈阳 赤狐',
  '悟空 青龙 云瑶 白泽',
  '玄机 斗魁 酒仙 追风',
  '王者 雷震 金甲 诸葛',
  '天机 竹隐 王者 白泽',
  '斗魁 玄机 雪女 鬼面',
  '悟空 铁山 炎姬 雪女',
].map((names) => names.split(' '));

const placeOf = (resident: Player) => [...lives.keys()].indexOf(fullName(resident));

/** The heroes who fight beside the leader of a resident. */
export function partnersOf(resident: Player): number[] {
  const names = TEAMS[(placeOf(resident) * 3) % TEAMS.length]!;
  return names.map((name) => GetLB('cards_cp').where({ name })[0]!.sign);
}

/** The partner whose looks a resident has. Each of those with the same team has another one. */
function modelOf(resident: Player): number {
  const partners = partnersOf(resident);
  const others = Math.floor(placeOf(resident) / TEAMS.length);
  return partners[(others + 1) % partners.length]!;
}

const HEROES = 9;
/** The easy rival has fewer and plainer heroes. */
const FEW = 3;
const PLAIN_STARS = 3;
/** The maximum stars of all others' heroes. */
const MAX_STARS = 7;
/** From this many stars on a resident can use a hero's appearance. */
const MIN_FAMOUS_STARS = 5;

const residents = ofWorld('residents', {
  ids: [] as Player['id'][],
  /** The day of the server up to which all have progressed. */
  day: 0,
  /** The day before which all rankings are closed. */
  closed: 0,
});

/** The hour at which a resident comes online, and for how many hours. Empty for accounts. */
const day = ofPlayer('hours', { from: 0, long: 0 });

export function residentsOf(world: World): Player[] {
  if (residents(world).closed !== serverDay(world)) world.change(() => beginDay(world));
  return residents(world).ids.flatMap((id) => world.player(id) ?? []);
}

export const isResident = (player: Player) => !role(player).account;

/** Sorts players before residents, for rankings that go by time at equal values. */
export const residentsLast = (one: Player, other: Player): number =>
  Number(isResident(one)) - Number(isResident(other));

/**
 * Compares players with equal scores: they stand before residents, and whoever was there first is
 * ahead. `since` says when a player reached the score.
 */
export const firstThere =
  (since: (player: Player) => number) =>
  (one: Player, other: Player): number =>
    residentsLast(one, other) || since(one) - since(other);

/** Hours since he last came online. */
const hoursSince = ({ now }: World, from: number) => (hourOf(now) - from + DAY_HOURS) % DAY_HOURS;

/** Whether a resident is online at this hour. */
export function isUp(player: Player): boolean {
  const { from, long } = day(player);
  return hoursSince(player.world, from) < long;
}

/** When an offline resident was last online, in seconds since 1970. */
export function lastUp(resident: Player): number {
  const { from, long } = day(resident);
  const { world } = resident;
  if (!long) return role(resident).seen;
  return Math.floor(world.now - Math.max(0, hoursSince(world, from) - long) * HOUR);
}

/** Takes a resident offline for good, last seen `since` seconds ago. */
export function goAway(resident: Player, since: number) {
  day(resident).long = 0;
  role(resident).seen = resident.world.now - since;
}

/**
 * Closes yesterday's rankings with the residents as players saw them there, then lets them grow.
 */
function beginDay(world: World) {
  // Set first, because the code below calls `residentsOf` again.
  residents(world).closed = serverDay(world);
  if (residents(world).ids.length) world.features.eachSafely('closesDay', world);
  grow(world);
}

/** Advances all residents to the current day, and adds new ones. */
function grow(world: World) {
  // Their first login needs the server's age.
  server(world).opened ||= beginOf(world.today);
  const state = residents(world);
  state.day = state.closed = serverDay(world);
  if (!state.ids.length) {
    state.ids = names.flatMap((inZone, at) =>
      inZone.flatMap((name) => arrive(world, at + 1, name)),
    );
  }
  const known = new Set(state.ids.flatMap((id) => world.player(id) ?? []).map(fullName));
  for (const [week, group] of newcomers.entries()) {
    if (state.day < ARRIVAL.first + week * ARRIVAL.every) break;
    const others = group.filter((name) => !known.has(`s1.${name}`));
    state.ids.push(...others.flatMap((name) => arrive(world, 1, name)));
  }
  for (const person of residentsOf(world)) {
    if (role(person).name === EASY_RIVAL) continue;
    const days = daysPlayed(person);
    role(person).level = levelAfter(days);
    world.features.each('ages', person, days);
  }
}

/** Skips a resident whose name a player has taken. */
const arrive = (world: World, zone: number, name: string): Player['id'][] =>
  isTaken(world, zone, name) ? [] : [addResident(world, zone, name).id];

function addResident(world: World, zone: number, name: string): Player {
  const nobody = { name: '', roles: [], token: '' };
  const place = [...lives.keys()].indexOf(`s${zone}.${name}`) + 1;
  const seed = place * 31 + zone;
  const player = addRole(nobody, world, zone, name, seed % 2);
  Object.assign(day(player), { from: (seed * 5) % DAY_HOURS, long: 8 + (seed % 9) });
  const isEasy = name === EASY_RIVAL;
  role(player).level = levelAfter(daysPlayed(player));
  const rows = heroesWith(isEasy ? PLAIN_STARS : MAX_STARS);
  const partners = isEasy ? [] : partnersOf(player);
  for (let i = 0; i < (isEasy ? FEW : HEROES); i++) {
    const { id, sign } = rows[(seed + i * 7) % rows.length]!;
    const template = isEasy ? id : withStars(partners[i] ?? sign, MIN_FAMOUS_STARS);
    Object.assign(addHero(player, template), { lev: role(player).level });
  }
  dressUp(player, seed);
  player.startDay();
  world.features.eachSafely('login', player);
  return player;
}

/**
 * Sets the appearance: one of the heroes, with a frame and a chat bubble. All leaders look the
 * same, so nobody keeps that look.
 */
function dressUp(player: Player, seed: number) {
  const look = role(player).name === EASY_RIVAL ? 0 : modelOf(player);
  const [frame, bubble] = [seed % 8, seed % 6];
  if (frame) giveFrame(player, frame);
  if (bubble) giveBubble(player, bubble);
  dress(player, { headId: look, bodyId: look, headframeid: frame, ChatBubbleIdx: bubble });
}

/** All heroes with these stars that players can own, except leaders. */
function heroesWith(star: number) {
  const list = GetLB('cards_cp').where({ star });
  return list.filter(({ camp }) => camp);
}
