/** Each player's progress in the campaign. */

import { GetLB } from '#logic/tables/CmnTable';
import { ofPlayer, type Player, refuse } from '../feature';

const ALL_CLEARED = 18;

export const campaign = ofPlayer(
  'campaign',
  {
    /** The last stage won. */
    won: 0,
    /** Start of the idle hunt, in seconds since 1970. */
    since: 0,
    /** If the clock was set back since: the time up to which the hunt was already paid. */
    paidUntil: 0,
    /** Quick fights used today. */
    free: 0,
    paid: 0,
    /** Quick fights granted by cards and not used yet. */
    byCard: 0,
    /** Claimed rewards of the road and for new players. */
    steps: [] as number[],
    gifts: [] as number[],
    /** The last campaign boss defeated. */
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

/** Start of the unpaid hunting time, taking into account that the clock may have been behind. */
export function huntsSince(player: Player): number {
  const { since, paidUntil } = campaign(player);
  return paidUntil <= player.world.now ? Math.max(since, paidUntil) : since;
}

export const stageRow = (stage: number) => GetLB('maoxian_cp').find(stage);

/** The next stage to win, or the last one if all are won. */
export function stageOf(player: Player) {
  const { won } = campaign(player);
  return stageRow(won + 1) ?? stageRow(won)!;
}

/** Number of stages won. */
export function stagesWon(player: Player): number {
  return campaign(player).won;
}

/** For testers: sets the progress as if all stages up to this one were won. */
export function winStages(player: Player, stage: number) {
  if (stage !== 0 && !stageRow(stage)) refuse(ALL_CLEARED);
  campaign(player).won = stage;
}
