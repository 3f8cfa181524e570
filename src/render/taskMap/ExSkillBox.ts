/** A hero's slot for an insight. A tap opens the selection. */

import { classOf } from '#classes';
import { Box } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { TipMsg } from '../tips/TipMsg';

interface InsightPlace {
  pos: number;
  info: { skillid: number; lev: number } | undefined;
  /** Whether he needs more stars, and how many. */
  lock: boolean;
  star: number;
  dot: boolean;
}

/** The name is cut to two characters below a slot. */
const INSIGHT = 200335;
const NEEDS_STARS = 200340;
const IS_LENT = 200549;

export class ExSkillBox extends Box {
  created() {
    this.on('click', this, this.tapped);
  }

  protected override showData(place: InsightPlace | null) {
    // Without a place the slot keeps what it showed before.
    if (!place) return;
    const { info, lock, dot } = place;
    // The row is found by skill and then by level. It stays undefined for a locked slot, an empty
    // one or an unknown level. A locked slot thus shows only the lock, and an open one without a
    // row shows the plus sign and the general name in a paler colour.
    const row = info && !lock ? GetLB('jineng_cp').find(info.skillid)?.[info.lev] : undefined;
    this.fillChildren({
      icon: row ? resPath('icon', row.resID) : '',
      imglock: { visible: lock },
      imgadd: { visible: !lock && !row },
      imgTip: { visible: dot && !lock },
      name: { text: row?.name ?? LT(INSIGHT).slice(0, 2), color: row ? '#5c3b38' : '#8a7060' },
    });
  }

  private tapped() {
    const { pos, lock, star } = this.dataSource as InsightPlace;
    // Checked before the lock, so a hero on trial gives the message about lending even at a locked
    // slot. Only an open slot of the player's own hero leads to the selection.
    if (classOf('MgrHeroLay').getMe().chkTryUse) TipMsg.messageLocal(IS_LENT);
    else if (lock) TipMsg.messageLocal(NEEDS_STARS, [CardUtils.getStarStr(star)]);
    else GlobalRef.s_exSK.OpenNpos(pos);
  }
}
