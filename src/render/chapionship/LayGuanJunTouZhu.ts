/** Dialog for the stake of a bet, used by both championships. */

import { type Handler, handler } from '#engine';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { Counter } from '../runtime/Counter';
import { TipsCmn } from '../tips/TipsCmn';

interface Question {
  /** Currency: 7 in the city championship, 14 in the cross-server one. */
  coinType: number;
  /** How many the player has. */
  count: number;
  name: string;
  /** What a stake pays if the side wins. */
  pays: (stake: number) => number;
  /** Called with the stake. */
  done: Handler;
}

const Text = { before: 101193, after: 101194 };
const INK = '#151515';
const BLUE = '#376693';
const SIZE = 28;

export class LayGuanJunTouZhu extends TipsCmn<Views['championshipStake'], Question> {
  private counter!: Counter;

  constructor() {
    super(view('championshipStake'));
  }

  /** The maximum stake: limited by the player's coins and by the rules. */
  get most(): number {
    return Math.min(this.m_Data!.count, GlobalID.getVal(GameValue.highestBet));
  }

  override InitLay() {
    const { sliderNum, btnReduce, btnAdd } = this.uiView!;
    this.counter = new Counter([sliderNum, btnReduce, btnAdd], handler(this, this.changed));
  }
  override Draw() {
    const lay = this.uiView!;
    const { coinType, count, name } = this.m_Data!;
    for (const icon of [lay.imgIcon1, lay.imgIcon2, lay.imgIcon3]) icon.coinType = coinType;
    lay.htmlName.innerHTML =
      cStr(LT(Text.before), INK, SIZE) + cStr(name, BLUE, SIZE) + cStr(LT(Text.after), INK, SIZE);
    lay.labWealthNum.text = `${count}`;
    this.counter.offer(0, this.most, 0);
  }
  private changed(stake: number) {
    const { labNum, labGetNum, btnDone } = this.uiView!;
    labNum.text = `${stake}`;
    labGetNum.text = `${this.m_Data!.pays(stake)}`;
    btnDone.disabled = !stake;
  }

  protected override taps(): Taps<'championshipStake'> {
    return this.closingAfter({ btnDone: () => this.m_Data!.done.run(this.counter.count) });
  }
}
