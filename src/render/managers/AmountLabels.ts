/** Labels and callbacks that follow the player's amounts, such as gold or the count of an item. */

import type { Handler, Label } from '#engine';
import { StrUtils } from '#utils/StrUtils';

type Changed = Handler<[amount: number]>;

interface Follower {
  label: Label | undefined;
  changed: Changed | undefined;
}

export class AmountLabels {
  private readonly followers = new Map<number, Follower[]>();

  constructor(private readonly amountOf: (id: number) => number) {}

  /** A label follows only the last amount that it was added to; a callback may follow several. */
  add(id: number, label?: Label | null, changed?: Changed | null) {
    for (const before of label ? this.followers.keys() : [id]) this.remove(before, label, changed);
    const follower = { label: label ?? undefined, changed: changed ?? undefined };
    if (!label && !changed) return;
    this.followers.set(id, [...this.of(id), follower]);
    show(follower, this.amountOf(id));
  }

  /** Without a label, removes the entries that have only this callback. */
  remove(id: number, label?: Label | null, changed?: Changed | null) {
    this.followers.set(
      id,
      this.of(id).filter((one) => (label ? one.label !== label : !isOnly(one, changed))),
    );
  }

  update(id: number) {
    const alive = this.of(id).filter(({ label }) => !label?.destroyed);
    this.followers.set(id, alive);
    for (const follower of alive) show(follower, this.amountOf(id));
  }

  updateAll() {
    for (const id of this.followers.keys()) this.update(id);
  }

  private of(id: number): Follower[] {
    return this.followers.get(id) ?? [];
  }
}

function show({ label, changed }: Follower, amount: number) {
  if (label) label.text = StrUtils.ShowCoinStr1(amount);
  changed?.run(amount);
}

/** Handlers are equal if owner and method are. */
function isOnly({ label, changed }: Follower, other: Changed | null | undefined): boolean {
  return !label && changed?.owner === other?.owner && changed?.method === other?.method;
}
