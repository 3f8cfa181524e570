/** Asks whether to reset guild skills, and shows the refund. */

import { CardJobDefine } from '#enmu/card';
import { GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import type { Refund as GuildRefund } from '#logic/entity/guildSkills';
import { thingsOf } from '#logic/entity/ItemTool';
import { LT } from '#utils/StrUtils';
import { type Refund, RefundWindow } from '../windows/RefundWindow';

/**
 * Text ids: the question, which takes the job's name, and the label of the confirming button.
 */
const [WHAT, SURE] = [100186, 100525];
/** Texts for a free reset, by type. */
const FREE = [192, 193];
const PAUSE = 5;

/**
 * The price selects the form of the question. With 0, the text gets a bracketed addition chosen by
 * `kind`, which must then be an index of `FREE`, and the price is left out altogether. Otherwise
 * the price is given in ingots.
 */
export class TipsSkillReset extends RefundWindow<GuildRefund & { kind: number; job: number }> {
  protected shown(): Refund {
    const { kind, job, price, back } = this.m_Data!;
    const free = price ? '' : `（${GlobalID.getStrVal(FREE[kind]!)}）`;
    return {
      title: '重置技能',
      text: LT(WHAT, [CardJobDefine.nameOf(job)]) + free,
      items: thingsOf(back),
      sure: LT(SURE),
      ...(price && { price: [Resource.INGOTS, price] as const }),
      pause: PAUSE,
    };
  }
  /**
   * Sends the same kind and job that `shown` described, renamed to the fields of the request.
   */
  protected goOn() {
    const { kind: clanskilltype, job: jobtype } = this.m_Data!;
    this.send2svr('6.114', { clanskilltype, jobtype, opttype: 1 });
  }
}
