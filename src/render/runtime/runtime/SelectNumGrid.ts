/**
 * Picks items from a chest one at a time, or repeatedly while a button is held. At most ten
 * different ones can be picked.
 */

import { classOf } from '#classes';
import type { MDownBtn } from '#customUI/MDownBtn';
import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { LT } from '#utils/StrUtils';
import { type Choice, PickCell } from './PickCell';
import type { ShownItem } from './RTIconGridWithName1';

const MAX_SELECT = 10;
/** Length of the text before the name in the description of a voucher. */
const PREFACE = 14;

export class SelectNumGrid extends PickCell {
  protected get chooser() {
    return classOf('TipChooseBox').getMe();
  }

  override created() {
    super.created();
    this.part<MDownBtn>('red')!.stepHandler = handler(this, this.step, [-1]);
    this.part<MDownBtn>('add')!.stepHandler = handler(this, this.step, [1]);
  }

  protected override showData(choice: Choice | null) {
    super.showData(choice);
    if (!choice) return;
    const { item } = choice;
    const { limit } = this;
    this.fillChildren({
      name: { text: nameOf(item), visible: !limit },
      limitCount: { text: `${LT(200910)}${boughtOf(item)}/${limit}`, visible: !!limit },
    });
  }

  override refreshBtn() {
    const { chooser, count, limit, choice } = this;
    const isSoldOut = !!limit && limit - boughtOf(choice!.item) - count <= 0;
    this.fillChildren({
      add: { disabled: chooser.Max <= 0 || isSoldOut },
      red: { disabled: !count },
    });
  }

  protected override setCount(count: number) {
    const { HasSel } = this.chooser;
    const isOneMore = count > 0 && !HasSel.includes(this.choice!.index);
    if (isOneMore && HasSel.length >= MAX_SELECT) {
      classOf('TipMsg').message(LT(101688) + MAX_SELECT + LT(100879));
    } else super.setCount(count);
  }

  /** Daily limit; 0 for none. */
  private get limit(): number {
    return (this.choice?.isLimit && this.choice.item.baseInfo.limit) || 0;
  }
}

function boughtOf({ dwBaseId }: ShownItem): number {
  return GlobalRef.s_SomeMgr.limitItem.get(dwBaseId) ?? 0;
}

/** Vouchers are named after what they can be exchanged for. */
function nameOf({ baseInfo }: ShownItem): string {
  const { typeName, desc, name } = baseInfo;
  const end = LT(101665)[0]!;
  return typeName === LT(100417) ? desc.slice(PREFACE).split(end)[0]! : name;
}
