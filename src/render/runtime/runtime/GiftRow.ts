/**
 * Row of a task, day or pass level that grants a gift:
 *
 *   view.listTask.array = [{ title: '召唤1次英雄', have: 1, need: 1, items, state: 'ready', act: handler(this, this.take, [task]) }];
 */

import { Box, type Handler, type Label, type Node } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import { fitting } from '../fitting';
import type { ShownItem } from './RTIconGridWithName1';

/**
 * Claimable; for sale; in progress; waiting without an action; locked; claimed. Lists show them in
 * this order.
 */
export const giftStates = ['ready', 'sale', 'open', 'waiting', 'locked', 'done'] as const;
export type GiftState = (typeof giftStates)[number];

export interface Gift {
  title: string;
  /** Progress; without `need` there is no bar. */
  have?: number;
  need?: number;
  /** Unit after the numbers. */
  unit?: string;
  items: readonly (EntityItem | ShownItem)[];
  state: GiftState;
  /** Whether it is bought: in the end its seal says sold out, not claimed. */
  isWare?: boolean;
  /** Identifies the gift where its place in the table doesn't. */
  key?: unknown;
  /**
   * Overrides the button's default label, such as 领取 or 前往: a price, or the requirement of a
   * locked gift.
   */
  label?: string;
  /** Claims the gift, or opens the place where it is earned. */
  act?: Handler | undefined;
}

const LABELS = {
  ready: '领取',
  sale: '购买',
  open: '前往',
  waiting: '领取',
  locked: '未达成',
  done: '',
};
const SEALS = { taken: 'ui/baseImg/tx_ylq.png', sold: 'ui/baseImg/sold.png' };
/** States with an enabled button. */
const ACTIVE: readonly GiftState[] = ['ready', 'sale', 'open'];
/** Position of the title with and without a progress bar below. */
const TITLE = { above: 18, alone: 38 };
const THINGS = { size: 84, gap: 10 };
const BESIDE_TITLE = 16;

/** Extends a button's tap area to the whole end of its row. */
export function extendTapArea({ width, height }: Node, button: Node) {
  button.hitArea = { x: 0, y: -button.y, width: width - button.x, height };
}

export class GiftRow extends Box {
  /** Start, right limit and top of the items. All 0 if the list has no width of its own. */
  private things = { x: 0, end: 0, top: 0 };

  created() {
    const { x, y, width } = this.getChildByName('things') ?? { x: 0, y: 0, width: 0 };
    if (width) this.things = { x, end: x + width, top: y };
    for (const name of ['take', 'go']) {
      const button = this.getChildByName(name);
      if (!button) continue;
      button.on('click', this, this.act);
      extendTapArea(this, button);
    }
  }

  protected override showData(gift: Gift | null) {
    if (!gift) return;
    const { title, have = 0, need = 0, unit = '', items, state, label = LABELS[state] } = gift;
    const isOff = state === 'locked' || state === 'done';
    // Players who claim several gifts in a row don't want to leave or buy after the last one.
    this.isFree = state === 'ready';
    this.fillChildren({
      light: { visible: state === 'ready' },
      ground: {
        visible: state !== 'ready',
        skin: `ui/baseImg/row${isOff ? '_pale' : ''}.png`,
      },
      title: { text: title, y: need ? TITLE.above : TITLE.alone, alpha: isOff ? 0.7 : 1 },
      bar: { visible: need > 0, value: need && have / need, skin: barOf(have >= need) },
      count: { visible: need > 0, text: `${Math.min(have, need)}/${need}${unit}` },
      things: { array: items, alpha: isOff ? 0.6 : 1 },
      take: { visible: state === 'ready' || state === 'sale', label },
      go: { visible: state === 'open', label },
      off: { visible: state === 'waiting' || state === 'locked', label },
      seal: { visible: state === 'done', skin: gift.isWare ? SEALS.sold : SEALS.taken },
      dot: { visible: state === 'ready' },
    });
    this.fit(items.length, need > 0);
  }

  protected get titleEnd(): number {
    const { x, textWidth } = this.getChildByName<Label>('title')!;
    return x + textWidth;
  }
  /** Many items may use the free space beside the title. */
  private fit(things: number, hasBar: boolean) {
    const { x, end, top } = this.things;
    if (!end) return;
    const begin = hasBar ? x : Math.min(x, this.titleEnd + BESIDE_TITLE);
    const places = { ...THINGS, top, room: end - begin };
    Object.assign(this.getChildByName('things')!, fitting(things, places));
  }

  private act() {
    const gift: Gift | null = this.dataSource;
    if (gift && ACTIVE.includes(gift.state)) gift.act?.run();
  }
}

const barOf = (isFull: boolean) => `ui/baseImg/bar${isFull ? '' : '_jade'}.png`;
