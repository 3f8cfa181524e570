/**
 * The stages of the trials beside a new hero: his own, and that of guilds. Who is fought depends on
 * the server's day.
 */

import { fights } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

/** What he who forgets no name asks; each chapter opens on a day of the event. */
export const CHAPTERS = [
  { name: '第一章 问名', day: 0, stages: '报名字 猜笔画 叫小名 找同名 改错字 签大名' },
  { name: '第二章 记日子', day: 1, stages: '翻黄历 数日子 送蜡烛 藏礼物 忘生日 切蛋糕' },
  { name: '第三章 认人', day: 3, stages: '看背影 听脚步 闻饭香 对暗号 摘面具 老朋友' },
].map(({ stages, ...chapter }) => ({ ...chapter, stages: stages.split(' ') }));

export const GUILD_STAGES = '点名 排队 抬轿 搬鼓 守夜 合影'.split(' ');
/** Names of difficulties, not levels of heroes. */
export const DIFFICULTIES = [300, 350, 400, 450, 500];

/** The ground of feasts. */
const GROUND = 38;

const names = CHAPTERS.flatMap(({ stages }) => stages);
const ofHero = fights(InsMapType.IMT_HDCardPrac, names.length, (number) => ({
  name: names[number - 1]!,
  ground: GROUND,
  foes: [],
}));
const ofGuild = fights(
  InsMapType.IMT_ClanTrial,
  DIFFICULTIES.length * GUILD_STAGES.length,
  (number) => ({
    name: GUILD_STAGES[(number - 1) % GUILD_STAGES.length]!,
    ground: GROUND,
    foes: [],
  }),
);

export const instanceOf = {
  hero: (number: number) => ofHero.instances[number - 1]!.副本id,
  guild: (number: number) => ofGuild.instances[number - 1]!.副本id,
};

export default [...ofHero.instances, ...ofGuild.instances];
