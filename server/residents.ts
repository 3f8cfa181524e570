/**
 * The people who live on this server without anybody playing them: they have all that players have. How far each of them is
 * follows from who he is and from the server's day, and from nothing else, so that a pause of weeks is one step like any
 * other.
 */

import { levelOn } from '#balance';
import { GetLB } from '#logic/tables/CmnTable';
import { beginOf, hourOf } from '#utils/calendar';
import { HOUR } from '#utils/seconds';
import { addRole, fullName, isTaken, role } from './core/accounts';
import { ofPlayer, ofWorld, type Player, type World } from './feature';
import { dress, giveBubble, giveFrame } from './features/looks';
import { addHero, heroes, withStars } from './player/heroes';
import { server, serverDay } from './player/role';

/** Whom everybody meets first in the arena, and beats: he never grows. */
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

/** Who comes to the first zone later, some each week. */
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

/** How keen somebody is, 0 being the keenest, and on which day of the server he has come. */
interface Life {
  rank: number;
  since: number;
}
/** By full names, in an order that gives each guild strong and weak members. */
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

/** The two keenest are always ahead of a regular player by so much, the first of a lucky one, too; he passes the next ones on these days. */
const AHEAD = [1.4, 1.14];
const PASSED = [60, 42, 26, 21, 17, 11, 8, 6, 4];
/** All others are lazier and lazier, and one falls asleep. */
const LAZIER = { first: 0.93, each: 0.92 };
const SLEEPER = { rank: 14, day: 9 };
/** As far as 不败小石 has come, and will. */
const EASY_DAYS = 0.15;

function daysOf({ rank, since }: Life, serverDay: number): number {
  const day = Math.max(1, serverDay - since + 1);
  const ahead = AHEAD[rank];
  if (ahead) return ahead * day;
  const passed = PASSED[rank - AHEAD.length];
  if (passed) return day * (passed / day) ** 0.12;
  const awake = rank === SLEEPER.rank ? Math.min(day, SLEEPER.day) : day;
  return LAZIER.first * LAZIER.each ** (rank - AHEAD.length - PASSED.length) * awake;
}

/** As many days of a regular player's lie behind a resident. */
export function daysPlayed(resident: Player): number {
  const life = lives.get(fullName(resident));
  return life ? daysOf(life, serverDay(resident.world)) : EASY_DAYS;
}

const DAY_HOURS = 24;

const LOWEST = 10;
const levelAfter = (days: number) => Math.max(LOWEST, Math.round(levelOn(days)));

/** Teams of partners who go well together, as players choose them. The test of even fights measures them. */
const TEAMS = [
  '诸葛 青龙 王者 雪女',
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

/** The heroes who fight beside the leader of a resident. */
export function partnersOf(resident: Player): number[] {
  const place = [...lives.keys()].indexOf(fullName(resident));
  const names = TEAMS[(place * 3) % TEAMS.length]!;
  return names.map((name) => GetLB('cards_cp').where({ name })[0]!.sign);
}

const HEROES = 9;
/** The one whom everybody beats has fewer, and plainer ones. */
const FEW = 3;
const PLAIN_STARS = 3;
/** Those of others can come so far. */
const FAR = 7;
/** Templates are a family and its stars. */
const STARS_OF = 100;
/** From so many on one can look like a hero. */
const FAMOUS = 5;

const residents = ofWorld('residents', {
  ids: [] as Player['id'][],
  /** The server's day to which all have grown. */
  day: 0,
});

/** From which hour on he is there, and for how many; those of accounts have no hours. */
const day = ofPlayer('hours', { from: 0, long: 0 });

export function residentsOf(world: World): Player[] {
  if (residents(world).day !== serverDay(world)) world.change(() => grow(world));
  return residents(world).ids.flatMap((id) => world.player(id) ?? []);
}

export const isResident = (player: Player) => !role(player).account;

/** How many hours ago he last came. */
const hoursSince = ({ now }: World, from: number) => (hourOf(now) - from + DAY_HOURS) % DAY_HOURS;

/** Whether it is one of his hours. */
export function isUp(player: Player): boolean {
  const { from, long } = day(player);
  return hoursSince(player.world, from) < long;
}

/** When somebody who isn't there was there last, in seconds since 1970. */
export function lastUp(resident: Player): number {
  const { from, long } = day(resident);
  const { world } = resident;
  if (!long) return role(resident).seen;
  return Math.floor(world.now - Math.max(0, hoursSince(world, from) - long) * HOUR);
}

/** He went away so many seconds ago, and stays away. */
export function goAway(resident: Player, since: number) {
  day(resident).long = 0;
  role(resident).seen = resident.world.now - since;
}

/** Brings all to the present day, with whoever has come by then. */
function grow(world: World) {
  // Their first day already asks how old the city is.
  server(world).opened ||= beginOf(world.today);
  const state = residents(world);
  // Whatever this asks for them finds them as they are.
  state.day = serverDay(world);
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
  for (const one of residentsOf(world)) {
    if (role(one).name === EASY_RIVAL) continue;
    const days = daysPlayed(one);
    role(one).level = levelAfter(days);
    world.features.age(one, days);
  }
}

/** Nobody comes whose name a player has taken. */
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
  const rows = heroesWith(isEasy ? PLAIN_STARS : FAR);
  const partners = isEasy ? [] : partnersOf(player);
  for (let i = 0; i < (isEasy ? FEW : HEROES); i++) {
    const { id, sign } = rows[(seed + i * 7) % rows.length]!;
    const template = isEasy ? id : withStars(partners[i] ?? sign, FAMOUS);
    Object.assign(addHero(player, template), { lev: role(player).level });
  }
  dressUp(player, seed);
  player.startDay();
  world.features.login(player);
  return player;
}

/** Each looks like one of his heroes, and has something of his own. */
function dressUp(player: Player, seed: number) {
  const strong = heroes(player).all.filter(({ cardid }) => cardid % STARS_OF >= FAMOUS);
  const { cardid = 0 } = strong[seed % 3] ?? {};
  const [frame, bubble] = [seed % 8, seed % 6];
  if (frame) giveFrame(player, frame);
  if (bubble) giveBubble(player, bubble);
  const look = Math.floor(cardid / STARS_OF);
  dress(player, { headId: look, bodyId: look, headframeid: frame, ChatBubbleIdx: bubble });
}

/** All whom somebody can have with so many stars, but for leaders. */
function heroesWith(star: number) {
  const list = GetLB('cards_cp').where({ star });
  return list.filter(({ camp }) => camp);
}
