/** Funds: a player buys a stage, which then pays for each level or floor reached. */

import { FunctionID } from '#enmu/FunctionID';
import { FundType, opensWith } from '#logic/entity/funds';
import { GetLB } from '#logic/tables/CmnTable';
import { getBit } from '#utils/bits';
import { role } from '../core/accounts';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { reward } from '../goods';
import { refund } from '../player/recharge';
import { isOpen } from '../player/role';
import { babel } from './towers/babel';
import { purgatory } from './towers/purgatory';
import { tower } from './towers/trial';

/**
 * A paid recharge is matched to a row of `jijin_cp` and recorded in `funds` as a bought stage with
 * an empty reward log. A later `13.32` request finds the row of one reward, then that stage, and
 * compares the row's `req` with the player's progress from `reached`. Both paths share `stageOf`,
 * which identifies a stage by fund type and grade together.
 */
const DONE = 1;
const NO_REWARD = 3;
const NOT_BOUGHT = 4;
const TOO_EARLY = 5;
const TAKEN = 6;

/** Bought stages, with a bit for each reward taken. */
const funds = ofPlayer(
  'funds',
  { stages: [] as { type: number; step: number; nawardlog: number }[] },
  (player, { stages }) => player.send('13.33', { info: stages }),
);

const stageOf = (player: Player, fund: number, grade: number) =>
  funds(player).stages.find(({ type, step }) => type === fund && step === grade);

/** The player's progress, by type of fund. */
const reached: Record<number, (player: Player) => number> = {
  // Every fund type in `jijin_cp` needs an entry here, because the claim calls the function
  // without a fallback.
  [FundType.LEVEL]: (player) => role(player).level,
  [FundType.TRIAL]: (player) => tower(player).floor,
  [FundType.PURGATORY]: (player) => purgatory(player).floor,
  [FundType.BABEL]: (player) => babel(player).floor,
};

export const feature: Feature = {
  opensWith: FunctionID.FID_Jijin,

  offers(player, goods) {
    const [first] = GetLB('jijin_cp').where({ rechargeid: goods });
    return first && isOpen(player, opensWith(first.type));
  },
  paid(player, goods) {
    const [first] = GetLB('jijin_cp').where({ rechargeid: goods });
    if (!first) return;
    const { type, grade: step } = first;
    // A stage that is already there is refunded, not pushed again, so `stageOf` has one entry at
    // most to find and its reward log is never reset.
    if (stageOf(player, type, step)) refund(player, goods);
    else funds(player).stages.push({ type, step, nawardlog: 0 });
  },

  requests: {
    '13.32'(player, { type, step, order }) {
      const [row] = GetLB('jijin_cp').where({ type, grade: step, order });
      if (!row) refuse(NO_REWARD);
      const stage = stageOf(player, type, step) ?? refuse(NOT_BOUGHT);
      if (getBit(stage.nawardlog, order)) refuse(TAKEN);
      if (reached[type]!(player) < row.req) refuse(TOO_EARLY);
      // Adding works as setting a bit only because `getBit` has just shown that it is clear. With
      // a log of 5 (orders 0 and 2), order 3 adds 8 and gives 13. Adding a bit twice would carry
      // into the next order.
      stage.nawardlog += 2 ** order;
      reward(player, row.rwd);
      return DONE;
    },
  },
};
