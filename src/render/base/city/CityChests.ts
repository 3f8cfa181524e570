/** Chests on the city's road, collected by tapping them or walking past. */

import { LazyImage } from '#customUI/LazyImage';
import { handler, mainTimer, type Node, Tween } from '#engine';
import { QueryType } from '#enmu/cmn/QueryType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { chestEffects } from '#logic/entity/chests';
import { resPath } from '#logic/loader/resTypes';
import type { pbSyncFunBox, stBaseItemInfo } from '#netData';
import type { Views } from '#views';
import { EffUtils } from '../../eff/EffUtils';
import { TipMsg } from '../../tips/TipMsg';

/**
 * The view must hold a node for each place, `box0` to `box17`, because `boxAt` looks them up by
 * name.
 */
const PLACES = 18;
/** Range of the road where chests appear. */
const FIRST_X = 350;
const WIDTH = 800;

const EFFECT_SCALE = 0.4;

/** Minimum interval between taps in ms. */
const PAUSE = 300;
const FLIGHT_MS = 600;

export class CityChests {
  /** The item at each position, 0 for none. */
  private readonly items: number[] = Array(PLACES).fill(0);
  /**
   * Value of `mainTimer.now` at the last accepted tap.
   */
  private tappedAt = 0;

  constructor(private readonly view: Views['zhujiemian1']) {}

  created() {
    this.items.forEach((_, place) => {
      const box = this.boxAt(place);
      // Drawn once here and not again, so a place keeps its spot on the road while chests come and
      // go. The result lies from 350 up to just below 1150.
      box.x = FIRST_X + WIDTH * Math.random();
      box.on('click', this, this.tapped, [place]);
    });
  }

  private boxAt(place: number): Node {
    return this.view[`box${place}` as 'box0'];
  }

  // ---- server messages --------------------------------------------------------------------------

  /** Ignores answers to queries, which don't list the chests unless none are left. */
  lay({ citybox, queryindex }: pbSyncFunBox) {
    // Here `itemcount` is a real count: an entry with itemid 7 and itemcount 2 fills two places
    // with 7. Chests beyond the last place aren't shown, and places beyond the list are emptied.
    const items = citybox.flatMap(({ itemid, itemcount }) => Array<number>(itemcount).fill(itemid));
    if (queryindex && items.length) return;
    for (let place = 0; place < PLACES; place++) this.put(place, items[place] ?? 0);
  }

  private put(place: number, item: number) {
    // An unchanged place is left alone, so a repeated message doesn't restart its effect.
    if (item === this.items[place]) return;
    this.items[place] = item;
    const box = this.boxAt(place);
    const icon = box.getChildByName('icon')!;
    box.visible = !!item;
    // Removes the previous chest's effect, which would otherwise remain under the new one or in an
    // emptied box.
    icon.destroyChildren();
    const effect = chestEffects[item];
    if (effect) {
      const chest = EffUtils.playSkEffect(icon, effect, 'texiao4', true);
      chest.pos(55, 110).scale(EFFECT_SCALE);
    }
  }

  /** Removes collected chests, which are listed by position. */
  taken(chests: readonly stBaseItemInfo[]) {
    // In this message `itemcount` carries the position counted from 1, as sent by `take`: 3 means
    // place 2.
    for (const { itemid, itemcount: number } of chests) {
      this.fly(this.boxAt(number - 1), itemid);
      this.put(number - 1, 0);
    }
  }

  private fly(box: Node, item: number) {
    const { imgSysMap: map, height } = this.view;
    const icon = map.addChild(new LazyImage(resPath('icon', `icon_${item}.png`)));
    icon.pos(box.x, box.y).scale(0.75);
    // Subtracting the map's scroll offset makes the goal a fixed point on the screen: with the map
    // at -60, x is 690. A view 200 taller than 1334 moves y from 250 to 150.
    const goal = { x: 630 - map.x, y: 250 - (height - 1334) / 2 };
    Tween.to(icon, goal, FLIGHT_MS, { done: handler(icon, icon.destroy) });
  }

  // ---- gathering --------------------------------------------------------------------------------

  /** Positions of chests between two points of the road. */
  between(one: number, other: number): number[] {
    // Sorted because a walk can go left as well as right. Both ends count as inside.
    const [left, right] = [Math.min(one, other), Math.max(one, other)];
    return [...this.items.keys()].filter((place) => {
      const { x } = this.boxAt(place);
      return this.items[place] && x >= left && x <= right;
    });
  }

  take(places: readonly number[]) {
    // Checked again since a chest may have gone between the start of a walk and its end. The boxes
    // themselves only change once `taken` or `lay` handles a message.
    const items = places
      .filter((place) => this.items[place])
      .map((place) => ({ itemid: this.items[place]!, itemcount: place + 1 }));
    if (!items.length) return;
    GlobalRef.send2svr('2.7', { thequerytype: QueryType.QT_FunBox_CityGot, items });
  }

  private tapped(place: number) {
    const { now } = mainTimer;
    // A refused tap doesn't update `tappedAt`, so impatient tapping doesn't prolong the wait.
    if (now - this.tappedAt <= PAUSE) return TipMsg.messageLocal(101331);
    this.tappedAt = now;
    this.take([place]);
  }
}
