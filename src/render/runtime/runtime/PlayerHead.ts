/** A player's head in his frame, with his level: `row.person = { id, headId, frameId, level }`. A tap shows him. */

import { Box, type Image, type PointerInput } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { OnlyId } from '#logic/net/onlyId';

export interface Seen {
  /** Without one he can't be looked at. */
  id?: OnlyId;
  /** A look's id, or its picture. */
  headId: number | string;
  frameId?: number;
  /** When the frame ends, in seconds since 1970; 0 for never. */
  frameEnd?: number;
  level?: number | string;
}

export class PlayerHead extends Box {
  created() {
    this.on('click', this, this.ask);
  }

  protected override showData(player: Seen | null) {
    if (!player) return;
    const { headId, frameId, frameEnd, level = '' } = player;
    this.fillChildren({ level: level || '' });
    FeatureUtils.setHeadIcon(this.getChildByName('head'), headId);
    FeatureUtils.setCosPortBorder(this.getChildByName<Image>('frame')!, frameId, frameEnd);
  }

  private ask(input: PointerInput) {
    const { id } = (this.dataSource ?? {}) as Partial<Seen>;
    if (!id || id === LoginDefine.s_LoginOnlyID) return;
    input.stop();
    GlobalRef.s_SomeMgr.QueryTarDetail(id);
  }
}
