/** The people who live on this server without anybody playing them: made once, they have all that players have. */

import { GetLB } from '#logic/tables/CmnTable';
import { beginOf, hourOf } from '#utils/calendar';
import { HOUR } from '#utils/seconds';
import { addRole, isTaken, role } from './core/accounts';
import { ofPlayer, ofWorld, type Player, type World } from './feature';
import { dress, giveBubble, giveFrame } from './features/looks';
import { addHero, heroes } from './player/heroes';
import { server } from './player/role';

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

/** Whom everybody meets first in the arena, and beats. */
export const EASY_RIVAL = '不败小石';

const DAY_HOURS = 24;

const LOWEST = 10;
const HIGHEST = 120;
const HEROES = 9;
/** The one whom everybody beats has fewer, and plainer ones. */
const FEW = 3;
const PLAIN_STARS = 3;
/** Heroes of this many stars go into fights; every so many levels they have one more. */
const FIRST_STARS = 4;
const LEVELS_A_STAR = 20;
/** Templates are a family and its stars; from so many on one can look like a hero. */
const STARS_OF = 100;
const FAMOUS = 5;

const residents = ofWorld('residents', { ids: [] as Player['id'][] });

/** From which hour on he is there, and for how many; those of accounts have no hours. */
const day = ofPlayer('hours', { from: 0, long: 0 });

export function residentsOf(world: World): Player[] {
  const { ids } = residents(world);
  if (!ids.length) ids.push(...settle(world));
  return ids.flatMap((id) => world.player(id) ?? []);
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

function settle(world: World) {
  // Their first day already asks how old the city is.
  server(world).opened ||= beginOf(world.today);
  return names.flatMap((inZone, number) => {
    const free = inZone.filter((name) => !isTaken(world, number + 1, name));
    return free.map((name, place) => {
      // Each zone has people of all levels, in no order that one could see.
      const rank = (place * 7) % free.length;
      const level =
        name === EASY_RIVAL
          ? LOWEST
          : Math.round(HIGHEST - ((HIGHEST - LOWEST) * rank) / (free.length - 1));
      return addResident(world, number + 1, name, level).id;
    });
  });
}

function addResident(world: World, zone: number, name: string, level: number): Player {
  const nobody = { name: '', roles: [], token: '' };
  const seed = level * 31 + zone;
  const player = addRole(nobody, world, zone, name, seed % 2);
  Object.assign(day(player), { from: (seed * 5) % DAY_HOURS, long: 8 + (seed % 9) });
  role(player).level = level;
  const isEasy = name === EASY_RIVAL;
  const rows = heroesWith(isEasy ? PLAIN_STARS : FIRST_STARS + Math.floor(level / LEVELS_A_STAR));
  for (let i = 0; i < (isEasy ? FEW : HEROES); i++) {
    const { id, star } = rows[(seed + i * 5) % rows.length]!;
    Object.assign(addHero(player, id), { lev: level, insqua: isEasy ? 0 : star });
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
