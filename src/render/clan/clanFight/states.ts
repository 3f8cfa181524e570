/** Texts and icons for players' activities in the guild war. */

import { ClanBattlePlayerStat as State } from '#enmu/clan';
import { LT } from '#utils/StrUtils';
import type { Warrior } from './War';

type Acting = Pick<Warrior, 'thestat'>;

const TEXTS = 200981;

/** Players who have just joined count as standing. */
export const stateOf = ({ thestat }: Acting): number =>
  thestat < State.Relive || thestat > State.KnockOut ? State.Stay : thestat;

const icons: Record<number, string> = {
  [State.Relive]: 'rebirth',
  [State.Move]: 'running',
  [State.Fighting]: 'fight',
};
export const stateIcon = (warrior: Acting): string =>
  `ui/clan_war/${icons[stateOf(warrior)] ?? 'local'}.png`;

export const stateText = (warrior: Acting): string => LT(TEXTS + stateOf(warrior));
