/** A place beside the jar with its helper. A tap on an empty one buys a helper. */

import { Box } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { pbGuildFengMoCell } from '#netData';
import { playerName } from '#utils/playerName';
import { TipMsg } from '../../../tips/TipMsg';

/**
 * Only the position is certain. A free place has none of the other fields.
 */
export type Place = { grouppos: number } & Partial<pbGuildFengMoCell>;

/** Appearance and reply of a hired helper. */
const HELPER = { head: 1901, level: 150, name: '助手' };
const BUSY = 200403;

export class FmMemCell extends Box {
  created() {
    this.on('click', this, this.tapped);
  }

  protected override showData(place: Place | null) {
    if (!place) return;
    const { showinfo: profile, isbot = false, grouppos } = place;
    // A hired helper may come without a profile, so either of the two fills the place.
    const isHeld = isbot || !!profile;
    this.fillChildren({
      empty: { visible: !isHeld },
      plus: { visible: !isHeld },
      head: { visible: isHeld },
      frame: { visible: isHeld },
      leader: { visible: isHeld && grouppos === 0 },
      level: isbot ? `${HELPER.level}` : `${profile?.level ?? ''}`,
      name: isbot ? HELPER.name : profile ? playerName(profile.playername) : '',
    });
    // The head and the frame of a free place are hidden, so their pictures needn't be set.
    if (!isHeld) return;
    FeatureUtils.setHeadIcon(this.getChildByName('head')!, profile?.headid ?? HELPER.head);
    FeatureUtils.setCosPortBorder(this.getChildByName('frame')!, profile?.headframe ?? 0);
  }

  private tapped() {
    const { onlyid, isbot, showinfo, grouppos } = this.dataSource as Place;
    const { s_fm } = GlobalRef;
    // The order matters. Without a sealing, a tap on any place starts one, as there is nothing yet
    // to hire a helper for. `isbot` is checked before `showinfo`, or a helper without a profile
    // would pass for a free place. A tap on the player himself does nothing.
    if (!s_fm.isParting) s_fm.reqFm();
    else if (isbot) TipMsg.messageLocal(BUSY);
    else if (!showinfo) s_fm.reqAddAst(grouppos);
    else if (onlyid !== LoginDefine.s_LoginOnlyID) GlobalRef.s_SomeMgr.QueryTarDetail(onlyid!);
  }
}
