/** A level of a pass, with its free and paid gifts on both sides of the progress line. */

import { Box, type Handler } from '#engine';
import { thingsOf } from '#logic/entity/ItemTool';
import { isFreeLeft, isPaidLeft, type Level, type PassRecord } from '#logic/entity/passTerms';

export interface PassStep {
  tpl: Level;
  preTpl?: Level | undefined;
  nextTpl?: Level | undefined;
  points: number;
  /** Claimed gifts; undefined until the server has sent them. */
  record: PassRecord | undefined;
  /** Claims the gifts, or opens what is needed for them. */
  act: Handler;
}

/** Progress on the line's halves above and below a level, from 0 to 1. */
function lineProgress({ tpl, preTpl, nextTpl, points }: Omit<PassStep, 'record' | 'act'>) {
  const share = (from: number, to: number) =>
    Math.min(1, Math.max(0, (points - from) / (to - from)));
  const middle = (one: Level, next: Level) => (one.con + next.con) / 2;
  return {
    up: preTpl && share(middle(preTpl, tpl), tpl.con),
    down: nextTpl && share(tpl.con, middle(tpl, nextTpl)),
  };
}

/** Half of the distance between two levels, in px. */
const HALF = 52;
/** Distance from one item to the next, and the gap between them, in px. */
const THING = 94;
const GAP = 10;
const NOTHING: PassRecord = { nawardlog: 0, nawardfreelog: 0, npay: 0 };

export class RewardBox extends Box {
  created() {
    this.on('click', this, this.act);
  }
  private act() {
    (this.dataSource as PassStep | null)?.act.run();
  }

  protected override showData(step: PassStep | null) {
    if (!step) return;
    const { tpl, points, record = NOTHING } = step;
    const isReached = points >= tpl.con;
    const free = { isLeft: isFreeLeft(tpl, record), isOpen: true };
    // Locked gifts can't have been claimed yet.
    const paid = { isLeft: !record.npay || isPaidLeft(tpl, record), isOpen: !!record.npay };
    const { up, down } = lineProgress(step);
    this.fillChildren({
      ...this.side('free', thingsOf(tpl.free ?? []), isReached, free),
      ...this.side('paid', thingsOf(tpl.rmb ?? []), isReached, paid),
      up: { visible: up !== undefined },
      upFull: { visible: !!up, height: HALF * (up ?? 0) },
      down: { visible: down !== undefined },
      downFull: { visible: !!down, height: HALF * (down ?? 0) },
      medal: `ui/baseImg/medal_${isReached ? 'red' : 'ink'}.png`,
      order: tpl.order,
      con: tpl.con,
    });
  }

  /** Centres the gifts of a side. */
  private side(
    name: string,
    items: ReturnType<typeof thingsOf>,
    isReached: boolean,
    { isLeft, isOpen }: { isLeft: boolean; isOpen: boolean },
  ) {
    const isReady = isReached && isLeft && isOpen && items.length > 0;
    const ground = this.getChildByName(`${name}Ground`)!;
    const width = items.length * THING - GAP;
    const x = ground.x + (ground.width - width) / 2;
    return {
      [name]: { array: items, alpha: isLeft ? 1 : 0.5, x, width },
      [`${name}Light`]: { visible: isReady },
      [`${name}Ground`]: { visible: !isReady, skin: `ui/baseImg/row${isLeft ? '' : '_pale'}.png` },
      [`${name}Had`]: { visible: !isLeft },
      [`${name}Dot`]: { visible: isReady },
    };
  }
}
