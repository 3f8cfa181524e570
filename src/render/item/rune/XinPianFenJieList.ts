/** Dismantles amulets. */

import { classOf } from '#classes';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { canTakeApart, remainsOf } from '#logic/entity/amulets';
import { isInvested } from '#logic/entity/invested';
import type { AmuletItem } from '#logic/entity/SkyBook';
import type { OnlyId } from '#logic/net/onlyId';
import type { Pair } from '#utils/pairs';
import { lineUp } from '../../forge/readiness';
import { TipMsg } from '../../tips/TipMsg';
import { TakeApart } from '../TakeApart';
import { amuletsWantedBy } from './places';

/** "Select all" ignores amulets of this quality and above. */
const PRECIOUS = 3;
const NOTHING_THERE = 101905;

export class XinPianFenJieList extends TakeApart<AmuletItem> {
  protected readonly nothingPlain = 102287;

  constructor() {
    super('fuwenqianghua2');
  }

  protected override takes(): Takes {
    return {
      '3.160': ({ errcode }) => {
        // Called with 0 as well. A nonzero code leaves the window open with its list, while 0
        // closes it.
        TipMsg.StrErr('3.160', errcode);
        if (!errcode) this.TurnOff();
      },
      UIE_RUNEUPDATE: () => this.isOpen && this.draw(),
    };
  }

  /**
   * Counts what things would list now, so an empty list gives a message instead of an empty
   * window.
   */
  override CanOpen(): boolean {
    if (this.things.length) return true;
    TipMsg.messageLocal(NOTHING_THERE);
    return false;
  }

  readonly longPress = { tip: 1000 };

  protected get most(): number {
    return GlobalID.getVal(GameValue.amuletsToResolve);
  }
  /**
   * Rebuilt on every access, cheapest first. Quality outweighs the grade as long as star stays
   * below 10000: quality 2 with star 3 weighs 20003 and comes before quality 3 with star 0 at
   * 30000. The map call makes a new array, so sorting leaves allRune in its order.
   */
  protected get things(): AmuletItem[] {
    const weightOf = ({ tpl }: AmuletItem) => tpl!.quality * 10000 + tpl!.star;
    return GlobalRef.s_BookMgr.allRune
      .map(({ data }) => data)
      .filter(({ dwBaseId }) => canTakeApart(dwBaseId))
      .sort((a, b) => weightOf(a) - weightOf(b));
  }
  /** Improved amulets aren't plain. */
  protected isPlain(amulet: AmuletItem): boolean {
    return amulet.tpl!.quality < PRECIOUS && !isInvested(amulet);
  }
  /**
   * Amulets that would improve a slot of a hero in the line-up. The set is computed anew on each
   * access, so it follows changes of bag and heroes.
   */
  protected override get wanted(): ReadonlySet<OnlyId> {
    return amuletsWantedBy(lineUp());
  }
  protected refundOf(things: readonly AmuletItem[]): Pair[] {
    return remainsOf(things.map(({ dwBaseId: baseid, exp }) => ({ baseid, exp })));
  }
  protected takeApart(ids: OnlyId[]) {
    // Request and answer share the name 3.160. The answer arrives in takes, which closes the
    // window.
    this.send2svr('3.160', { errcode: 0, delamuletid: ids.map(Number) });
  }
  openTip(amulet: AmuletItem) {
    classOf('RuneTips').getMe().open(amulet, false);
  }
}
