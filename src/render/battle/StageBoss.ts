/** The field of the campaign's bosses. */

import { classOf } from '#classes';
import { InsMapType } from '#enmu/InsMapType';
import { ItemUtils } from '#logic/entity/ItemUtils';
import type { pbQueryFightResultRet } from '#netData';
import type { MgrCmn } from '../MgrCmn';
import { FightLay, itemOf } from './FightLay';
import type { Instance } from './MgrFightRec';

export class StageBoss extends FightLay {
  override MgrInit() {
    this.register(InsMapType.IMT_LiLian_Boss);
  }

  protected override endScreen(hasWon: boolean): MgrCmn {
    return hasWon ? classOf('layBossFightRet').getMe() : super.endScreen(false);
  }

  override FightRet({ thecode, win, res, items }: pbQueryFightResultRet, instance: Instance) {
    if (thecode) return;
    const { mapActType, id } = instance;
    if (!win) return classOf('LayFightFail').getMe().OpenLay(mapActType, id);
    const rwds = [...(res ?? []), ...(items ?? [])].map((one) =>
      ItemUtils.GetItemData(itemOf(one)),
    );
    classOf('layBossFightRet').getMe().OpenLay({ rwds }, mapActType, false, id);
  }
}
