/** Selects the grand prize of a card game, from the current round or earlier ones. */

import { type Handler, handler } from '#engine';
import { flipRounds } from '#logic/entity/flips';
import { thingsOf } from '#logic/entity/ItemTool';
import type { stBaseItemInfo, stSyncZixuanFanpai } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';
import { type ListRow, type Taps, type Views, view } from '#views';
import { BindLSTip } from '../../scrollHints';
import { TipsCmn } from '../../tips/TipsCmn';

/**
 * Lists each round's grand prizes and lets the player tick one. Draw takes the selection over from
 * the state in m_Data, drawRounds turns it and the rows of flipRounds into list entries, and pick
 * changes the selection and calls drawRounds again. Nothing leaves the window until sure passes
 * the selected prize to the chosen handler, so taps on the list never alter the state itself.
 */
interface Question {
  state: Pick<stSyncZixuanFanpai, 'type' | 'round' | 'bigprize' | 'existprize'>;
  chosen: Handler<[prize: stBaseItemInfo]>;
}
type RoundRow = ListRow<'huodongzi141', 'lisgRwd'>;

const [ROUND, LATER, NOW] = [100267, 100364, 100365];

/**
 * Prizes are compared by item and count, because drawRounds builds new objects each time and
 * identity would not match. A missing selection matches no prize that has an item id.
 */
const isSame = (one: stBaseItemInfo | undefined | null, other: stBaseItemInfo) =>
  one?.itemid === other.itemid && one.itemcount === other.itemcount;

export class FlipPrizes extends TipsCmn<Views['huodongzi141'], Question> {
  private prize: stBaseItemInfo | undefined;

  constructor() {
    super(view('huodongzi141'));
  }

  override InitLay() {
    BindLSTip(this.uiView!.lisgRwd, this.uiView!.imgTipDown);
  }
  override Draw() {
    const { bigprize } = this.m_Data!.state;
    // A grand prize with item id 0 counts as none, which leaves the button disabled.
    this.prize = bigprize?.itemid ? bigprize : undefined;
    this.uiView!.lisgRwd.scrollTo(0);
    this.drawRounds();
  }

  private drawRounds() {
    const { lisgRwd, btnSure } = this.uiView!;
    const { type, round } = this.m_Data!.state;
    btnSure.disabled = !this.prize;
    lisgRwd.array = flipRounds(type).map((row): RoundRow => {
      // In round 2, for example, rows with loop 1 and 2 can be chosen from, while loop 3 is
      // locked.
      const isLater = row.loop > round;
      return {
        labLoop: LT(ROUND) + StrUtils.ToChinaNum(row.loop) + LT(isLater ? LATER : NOW),
        listItem: {
          array: row.bigRwds.map(({ id: itemid, count: itemcount, limit }) => {
            const prize = { itemid, itemcount };
            // A recorded 0 has to stay 0 and mean used up. Only a missing record falls back to the
            // full limit.
            const left = this.leftOf(row.loop, prize) ?? limit;
            const isOpen = !isLater && left > 0;
            return {
              icon: { dataSource: thingsOf([prize])[0], gray: !left },
              imgLock: { visible: isLater },
              labNone: { visible: !left, text: '没有了' },
              check: {
                visible: isOpen,
                label: `${left}/${limit}`,
                selected: isOpen && isSame(this.prize, prize),
                clickHandler: handler(this, this.pick, [prize]),
              },
            };
          }),
        },
      };
    });
  }
  private leftOf(loop: number, prize: stBaseItemInfo): number | undefined {
    const pool = this.m_Data!.state.existprize.find(({ nRound }) => nRound === loop);
    return pool?.existprize.find((one) => isSame(one.prize, prize))?.index;
  }
  /** A second tap deselects the prize. */
  private pick(prize: stBaseItemInfo) {
    this.prize = isSame(this.prize, prize) ? undefined : prize;
    this.drawRounds();
  }

  protected override taps(): Taps<'huodongzi141'> {
    return this.closingAfter({ btnSure: this.sure });
  }
  private sure() {
    const { state, chosen } = this.m_Data!;
    const { prize } = this;
    // Confirming the prize that is already set runs nothing.
    if (prize && !isSame(state.bigprize, prize)) chosen.run(prize);
  }
}
