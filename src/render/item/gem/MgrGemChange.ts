/** Selection of a gem for a piece of equipment: `open(piece)`. */

import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityGem } from '#logic/entity/EntityGem';
import type { EntityItem } from '#logic/entity/EntityItem';
import { gemAttrs } from '#logic/entity/gearAttrs';
import type { OnlyId } from '#logic/net/onlyId';
import { CmnTable } from '#logic/tables/CmnTable';
import { byGem } from '../../bag/orders';
import { ChangeList, type Choice } from '../ChangeList';

/**
 * Supplies the base list with the gem now in the piece, the gems that could replace it, and the
 * requests that swap or remove it. The getters need m_Data, so a piece has to be opened first.
 */
export class MgrGemChange extends ChangeList<EntityItem> {
  override readonly opensWith = FunctionID.FID_SysGem;
  constructor() {
    super('baoshigenghuan');
  }

  Open(piece: EntityItem) {
    this.open(piece);
  }

  protected get worn(): Choice | undefined {
    const gem = GlobalRef.s_GemMgr.gemIn(this.m_Data!);
    return gem && choiceOf(gem);
  }
  /**
   * A gem without positions fits nowhere. Filtering has made a new array, so sorting in place
   * leaves the bag's order alone.
   */
  protected get others(): Choice[] {
    const slot = this.m_Data!.equipInfo!.index;
    const fitting = GlobalRef.s_GemMgr.GetGemBag().filter(({ tpl }) => tpl.pos?.includes(slot));
    return fitting.sort(byGem).map(choiceOf);
  }

  /**
   * Table rows that fit the slot, whether or not the player owns such a gem.
   */
  protected override get kinds() {
    const slot = this.m_Data!.equipInfo!.index;
    return CmnTable.GetLBList('gemattr_cp').filter(({ pos }) => pos?.includes(slot));
  }

  protected wear(stoneonlyid: OnlyId) {
    this.send2svr('3.95', { stoneonlyid, ...this.holder });
  }
  protected takeOff() {
    this.send2svr('3.96', this.holder);
  }
  /**
   * Names the place rather than the gem, which is enough for taking off.
   */
  private get holder() {
    const { i64Id: itemOnlyId } = this.m_Data!;
    return { itemOnlyId, cardonlyid: GlobalRef.s_CEquipMgr.getCardOidByEquip(itemOnlyId) };
  }
}

/**
 * The gem is wrapped like a piece with one gem, the form gemAttrs takes.
 */
function choiceOf(gem: EntityGem): Choice {
  return {
    id: gem.gemonlyid,
    item: gem,
    level: 0,
    attrs: gemAttrs({ gems: [gem] }),
    score: gem.tpl.score,
  };
}
