/** What somebody in the guild war does, as its screens say it. */

import { ClanBattlePlayerStat as State } from '#enmu/clan';
import { LT } from '#utils/StrUtils';
import type { Warrior } from './War';

const TEXTS = 200981;

/** Who has only joined stands where he is. */
export const stateOf = ({ thestat }: Warrior): number =>
  thestat < State.Relive || thestat > State.KnockOut ? State.Stay : thestat;

const icons: Record<number, string> = {
  [State.Relive]: 'rebirth',
  [State.Move]: 'running',
  [State.Fighting]: 'fight',
};
export const stateIcon = (one: Warrior): string =>
  `ui/clan_war/${icons[stateOf(one)] ?? 'local'}.png`;

export const stateText = (one: Warrior): string => LT(TEXTS + stateOf(one));
