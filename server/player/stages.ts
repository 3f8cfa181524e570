/** How far each player has come in the campaign. */

import { GetLB } from '#logic/tables/CmnTable';
import { ofPlayer, type Player, refuse } from '../feature';

const ALL_CLEARED = 18;

export const campaign = ofPlayer(
  'campaign',
  {
    /** The last stage that was won. */
    won: 0,
    /** When the heroes began to hunt, in seconds since 1970. */
    since: 0,
    /** If the clock was put back since: until when their hunt was paid before that. */
    paidUntil: 0,
    /** Quick fights of today. */
    free: 0,
    paid: 0,
    /** Those that cards have brought and that are still to be fought. */
    byCard: 0,
    /** Rewards of the road and for new players that were taken. */
    steps: [] as number[],
    gifts: [] as number[],
    /** The last of its bosses that was beaten. */
    boss: 0,
  },
  (player, state) => {
    player.send('7.16', {
      curroundindex: stageOf(player).id,
      finishedroundindex: state.won,
      starttick: huntsSince(player),
      quickdaytimes: state.free,
      quickdaytimesbuy: state.paid,
      leftqitemqfight: state.byCard,
      stepprize: state.steps,
      newplayerprize: state.gifts,
      lilianbossindex: state.boss,
    });
  },
);

/** When they began to hunt for what wasn't paid yet: the clock may have been behind for a while. */
export function huntsSince(player: Player): number {
  const { since, paidUntil } = campaign(player);
  return paidUntil <= player.world.now ? Math.max(since, paidUntil) : since;
}

export const stageRow = (stage: number) => GetLB('maoxian_cp').find(stage);

/** The stage to be won next; the last one when all are. */
export function stageOf(player: Player) {
  const { won } = campaign(player);
  return stageRow(won + 1) ?? stageRow(won)!;
}

/** How many stages the player has won. */
export function stagesWon(player: Player): number {
  return campaign(player).won;
}

/** For testers: as if he had won all stages up to this one. */
export function winStages(player: Player, stage: number) {
  if (stage !== 0 && !stageRow(stage)) refuse(ALL_CLEARED);
  campaign(player).won = stage;
}
