/**
 * Selection of an ornament: `open({ index: 0 })` for the first slot of the hero in the hero panel.
 * Also used to select one for a level transfer.
 */

import { classOf, ifThere } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { makeItem } from '#logic/entity/ItemTool';
import { OrnamentMove, ornamentRow } from '#logic/entity/ornaments';
import type { OnlyId } from '#logic/net/onlyId';
import { CmnTable } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';
import { ChangeList, type Choice } from './ChangeList';
import { attrsOf, type BagOrnament, byWorth, type Ornament, scoreOf } from './ornamentChoice';
import { TipItm } from './TipItm';

/**
 * As `index`, it lets ornaments of every position through the filter in `others`.
 */
const ANY_PLACE = -1;

interface Place {
  index: number;
  /** The worn ornament, or the source of the transfer. */
  equip?: Ornament | undefined;
  cardid?: number | undefined;
}

export class LayLingShiChange extends ChangeList<Place> {
  private get hero(): number {
    return classOf('MgrHeroLay').getMe().currID;
  }
  /** The transfer window, if it is open. */
  private get transfer() {
    // Gives undefined both when there is no such window and when it is closed, so callers need
    // only one test to tell a transfer from a change of what the hero wears.
    const transfer = ifThere(classOf('MgrLingShiTrans'))?.getMe();
    return transfer?.isOpen ? transfer : undefined;
  }

  protected get worn(): Choice | undefined {
    const { equip } = this.m_Data!;
    // During a transfer `equip` is the source and not something to take off, so nothing is listed
    // as worn.
    return equip && !this.transfer ? choiceOf(equip) : undefined;
  }

  /** Ornaments for which the hero has enough stars first, then the most valuable ones. */
  protected get others(): Choice[] {
    const { index, equip } = this.m_Data!;
    const all: BagOrnament[] = [];
    // The list is returned through the array passed in.
    GlobalRef.s_Bag.FillShowArr(all);
    const fitting = all.filter(({ info }) => {
      const isHere = index === ANY_PLACE || ornamentRow(info.baseid)?.pos === index;
      // Leaves out the worn ornament or the source. Without `equip` the id is compared with
      // undefined, which excludes nothing.
      return isHere && info.onlyid !== equip?.onlyid;
    });
    // Stars don't matter for a transfer. Undefined, also when no hero is found, makes `lacksStars`
    // use its infinite default, so nothing is locked.
    const stars = this.transfer ? undefined : CardUtils.getCard(this.hero)?.Star;
    const choices = fitting.map(({ info }) => ({ info, lacks: lacksStars(info, stars) }));
    // False counts as 0 and comes first. For a hero with 4 stars, an ornament that needs 3
    // precedes one that needs 5, even if the latter is worth more.
    choices.sort((a, b) => Number(a.lacks) - Number(b.lacks) || byWorth(a.info, b.info));
    return choices.map(({ info, lacks }) => ({
      ...choiceOf(info),
      word: this.transfer ? '选择' : lacks ? `需${ornamentRow(info.baseid)!.drawstar}星` : '穿戴',
      isLocked: lacks,
    }));
  }

  /** Ornaments that can be made from blueprints. */
  protected override get kinds() {
    // Only the first pair of the string is used, and the string must contain at least one.
    const idIn = (goods: string) => IntPair.parseToArray(goods)[0]!.first;
    const recipes = CmnTable.GetLBList('duihuan_cp').filter(
      ({ rwd }) => ornamentRow(idIn(rwd))?.pos === this.m_Data!.index,
    );
    // The filter goes by what a recipe yields (`rwd`), but the id handed on is the one in `type`.
    return recipes.map(({ type }) => ({ id: idIn(type) }));
  }
  protected override leadTo(drawing: number) {
    TipItm.getMe().openId(drawing);
  }

  protected override get reference(): number {
    // No score exceeds infinity, so no ornament counts as better while choosing for a transfer.
    return this.transfer ? Number.POSITIVE_INFINITY : super.reference;
  }

  protected wear(id: OnlyId) {
    const { transfer } = this;
    if (!transfer) return this.request(OrnamentMove.putOn, id);
    const all: BagOrnament[] = [];
    GlobalRef.s_Bag.FillShowArr(all);
    // In a transfer the choice only goes to that window and nothing is sent. The ornament is
    // looked up again by its id and must still be in the bag.
    transfer.setSelectItem(all.find(({ info }) => info.onlyid === id)!.info);
  }
  protected takeOff(id: OnlyId) {
    this.request(OrnamentMove.takeOff, id);
  }
  private request(optype: number, id: OnlyId) {
    // Putting on and taking off share this message and differ only in `optype`.
    const itms = [{ itemid: Number(id), itemcount: 0 }];
    this.send2svr('3.165', { optype, cardonlyid: this.hero, itms });
  }
}

function lacksStars({ baseid }: Ornament, stars = Number.POSITIVE_INFINITY): boolean {
  // Needs a table row for the ornament. Exactly the required number of stars is enough.
  return ornamentRow(baseid)!.drawstar > stars;
}

function choiceOf(ornament: Ornament): Choice {
  return {
    id: ornament.onlyid,
    item: makeItem(ornament.baseid),
    level: ornament.MaxIntenLv,
    attrs: attrsOf(ornament),
    score: scoreOf(ornament),
  };
}
