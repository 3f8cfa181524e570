/**
 * Tells players about decisions on them in a guild: by a message if they are online, otherwise by
 * mail.
 */

import { role } from '../../core/accounts';
import type { Player } from '../../feature';
import type { Guild } from '../../guilds';
import { inform } from '../../player/mail';
import { isResident } from '../../residents';

const words = {
  takenIn: '收下你了，进来坐',
  refused: '这次没能收下你，换一家看看',
  leads: '的会长现在是你',
  helps: '请你当副会长',
  isMember: '换了职务，你现在是成员',
  sentAway: '请你搬出来了，换一家看看',
  dissolved: '解散了，换一家看看',
};

/** Tells an absent leader who has replaced them, and how to take the lead back. */
export function tellReplaced(old: Player, { name }: Guild, leader: Player) {
  if (isResident(old)) return;
  const text = `你不在的时候，【${name}】的锅铲交给了${role(leader).name}。七天之内，去成员里点弹劾，就能拿回来，不花元宝`;
  inform(old, '公会来信', text);
}

export function tellDecision(player: Player, { name }: Guild, decision: keyof typeof words) {
  if (isResident(player)) return;
  inform(player, '公会来信', `【${name}】${words[decision]}`);
}
