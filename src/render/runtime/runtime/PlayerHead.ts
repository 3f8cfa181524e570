/**
 * A player's head with frame and level: `row.person = { id, headId, frameId, level }`. A tap opens
 * the player's profile.
 */

import { Box, type Image, type PointerInput } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { OnlyId } from '#logic/net/onlyId';

export interface Seen {
  /** Without an id there is no profile to open. */
  id?: OnlyId;
  /** Id of a portrait, or its picture. */
  headId: number | string;
  frameId?: number;
  /** Expiry of the frame in seconds since 1970; 0 if it doesn't expire. */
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
