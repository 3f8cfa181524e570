/** Requests gifts from the game server, if that allows it for testing. */

import { handler, http } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { gameArgs } from '#utils/gameArgs';
import { TipMsg } from '../tips/TipMsg';

interface Wish {
  level?: number;
  /** "1_5000|207012_10" */
  goods?: string;
  /** Templates of heroes: "100105,100205" */
  heroes?: string;
}

export function ask(wish: Wish) {
  http.post(
    `${gameArgs.get('testAPIPath')}/gifts`,
    { account: LoginDefine.s_Qid, ...wish },
    { failed: handler(null, refused) },
  );
}

/** Events that testers can skip to, with their names on the server. */
export const nextPhases = {
  新的一天: 'day',
  下一期限时召唤: 'recruits',
  下一周活动: 'events',
  冠军赛下一步: 'championship',
  跨服冠军赛下一步: 'crossChampionship',
  竞技场日奖: 'arenaDay',
  竞技场新赛季: 'arena',
  排位赛新赛季: 'ranked',
  下一趟远征: 'expedition',
  天梯日奖: 'ladder',
  下一次护送: 'escort',
  无尽试炼日奖: 'endless',
  公会战下一步: 'guildWar',
  领地新赛季: 'territories',
  武神坛下一步: 'warGodSeason',
  斗魁下一步: 'warGodBoss',
  悬赏首领下一步: 'bounties',
};

/** Advances the server's clock to shortly before the event. */
export function goToNext(event: string) {
  const failed = handler(TipMsg, TipMsg.message, ['这个服务器的时间不能改变']);
  http.post(`${gameArgs.get('testAPIPath')}/next`, { event }, { failed });
}

function refused() {
  TipMsg.message('这个服务器不赠送物资');
}
