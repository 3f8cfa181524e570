/** The player's gem bag, and common queries about gems. */

import { FunctionID } from '#enmu/FunctionID';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { EntityGem } from '#logic/entity/EntityGem';
import type { EntityItem } from '#logic/entity/EntityItem';
import { makeEach } from '#logic/entity/makeEach';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import { MgrCmn } from '../../MgrCmn';

export class MgrGemOp extends MgrCmn {
  override readonly opensWith = FunctionID.FID_SysGem;
  private gems: EntityGem[] = [];

  protected override takes(): Takes {
    return {
      '3.90': ({ infos }) => {
        this.gems = makeEach(infos, (gem) => new EntityGem(gem));
      },
      '3.76': ({ geminfo }) => this.put(new EntityGem(geminfo!)),
      '3.126': ({ gems }) => {
        this.gems = this.gems.filter(({ gemonlyid }) => !gems.includes(gemonlyid));
      },
    };
  }

  private put(gem: EntityGem) {
    const at = this.gems.findIndex(({ gemonlyid }) => gemonlyid === gem.gemonlyid);
    if (at >= 0) this.gems[at] = gem;
    else this.gems.push(gem);
  }

  GetGemBag(): EntityGem[] {
    return [...this.gems];
  }
  find(id: OnlyId): EntityGem | undefined {
    return this.gems.find(({ gemonlyid }) => gemonlyid === id);
  }

  /** The equipment that holds a gem, and its wearer; empty for gems in the bag. */
  GetAttachGem({ gemonlyid }: { gemonlyid: OnlyId }): { cardonlyid?: number; itemOnlyId?: OnlyId } {
    const { s_CEquipMgr: equipment } = GlobalRef;
    const piece = equipment.getGemEquipWore(gemonlyid);
    if (!piece) return {};
    return { cardonlyid: equipment.getCardOidByEquip(piece.i64Id), itemOnlyId: piece.i64Id };
  }

  /** The gem in a piece of equipment; undefined also if a newer server has put an unknown one there. */
  gemIn(piece: EntityItem | undefined): EntityGem | undefined {
    const gem = piece?.gems[0];
    return gem && GetLB('gemattr_cp').find(gem.gemitemid) ? new EntityGem(gem) : undefined;
  }
}
