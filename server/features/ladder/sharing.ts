/** Ladder fights shared in the chat of the world or the guild. */

import { TypeOfFight } from '#enmu/battle';
import { ChatDefine, ChatSpecialKind } from '#enmu/chat';
import { ShareTo } from '#logic/entity/ladder';
import type { pbTiantiShareRec } from '#netData';
import { ofPlayer, type Player, refuse } from '../../feature';
import { guildIdOf, jobOf } from '../../guilds';
import { introduced } from '../../people';
import { keptFight } from '../../player/keptFights';
import { post } from '../chat';
import { reportsOf } from './fights';

/**
 * Refusals use these codes, while a successful share returns an empty answer without one.
 */
const ShareCode = { noGuild: 1, gone: 3, tooOften: 4, other: 10 } as const;
/** Minimum time between two shares in seconds. */
const PAUSE = 10;
const CHANNELS: Record<number, number> = {
  [ShareTo.guild]: ChatDefine.ChatDefine_Guild,
  [ShareTo.world]: ChatDefine.ChatDefine_GameSvr,
};

/**
 * `last` is the time of the latest accepted share, and 0 until there is one.
 */
const shares = ofPlayer('ladderShares', { last: 0 });

export function share(player: Player, { fightid, sharetype }: pbTiantiShareRec) {
  const { world } = player;
  const id = Number(fightid);
  // A `sharetype` missing from `CHANNELS` is refused here, so the steps below can rely on a
  // channel.
  const channel = CHANNELS[sharetype] ?? refuse(ShareCode.other);
  if (sharetype === ShareTo.guild && !guildIdOf(player)) refuse(ShareCode.noGuild);
  const { records, rmbrecords } = reportsOf(player);
  const rec = [...records, ...rmbrecords].find(({ recordid }) => Number(recordid) === id);
  // Two things must still exist: the entry in the player's own reports and the kept fight itself.
  // If either is missing, the answer is `gone`.
  const fight = (rec && keptFight(world, id)) ?? refuse(ShareCode.gone);
  if (world.isRecent(shares(player).last, PAUSE)) refuse(ShareCode.tooOften);
  // Written after the last check, so a refused attempt doesn't start the pause of 10 seconds.
  shares(player).last = world.now;
  fight.fame.shares++;

  const szChatMsg = fight.teams.map(({ side }) => side?.playername).join(' VS ');
  const link = { chatspecialtype: ChatSpecialKind.RECORD_SHARE, i64parm1: id };
  const listeners = post(player, channel, { szChatMsg, ...link, i32parm1: TypeOfFight.TF_LAD });
  const { myname = '', headId = 0, headframeid = 0, lev = 0 } = introduced(player);
  // Goes to exactly those whom `post` returned for the chat line. `rec` is set here, because
  // without it `fight` would have been refused.
  world.sendTo(listeners, '31.35', {
    srcplayeronlyid: player.id,
    srcname: myname,
    headid: headId,
    srcheadframeid: headframeid,
    srclev: lev,
    clanpower: jobOf(player) ?? 0,
    sharetype,
    rec: rec!,
  });
  return {};
}
