/** A champion in the war god's hall of fame, or a free place. */

import { Box } from '#engine';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { pbWGFChampionPlayer } from '#netData';
import { playerName } from '#utils/playerName';
import { StrUtils } from '#utils/StrUtils';
import { portraitOf } from '../../boss/portraitOf';

/**
 * All fields but `idx` can be missing, so a free place needs no player data.
 */
export interface HallRecord extends Partial<Omit<pbWGFChampionPlayer, 'headframe'>> {
  /** Index in the list; 0 and 1 are free places. */
  idx: number;
  /** Portrait frame. */
  headfreame?: number;
}

/**
 * Index of the first champion, after the free places.
 */
const FIRST = 2;

export class daShenbangCell extends Box {
  protected override showData(record: HallRecord | null) {
    if (!record) return;
    const isThere = record.idx >= FIRST;
    // The defaults let the calls below work for a free place too; what they return is then not
    // shown.
    const { name = '', bodyid = 0, level = 0, scoreval = 0, issupreme = 0, belonggroup } = record;
    const model = Number(FeatureUtils.getCosModelID(bodyid, true));
    // The card has three looks: `_none` for a free place, `_red` for a champion with `issupreme`
    // set, and no suffix for the others. The title picture depends on `belonggroup` alone, where 0
    // counts as missing.
    this.fillChildren({
      ground: `ui/warGod/card${isThere ? (issupreme ? '_red' : '') : '_none'}.png`,
      labNull: { visible: !isThere },
      imgPort: { visible: isThere, skin: isThere ? portraitOf(model) : '' },
      imgtxzz: { visible: isThere && !!issupreme },
      imgTitle: { visible: isThere, skin: `ui/wushentan/${belonggroup ? 'dbno1' : 'tbno1'}.png` },
      labLev: isThere ? StrUtils.ToLev(level) : '',
      labName: isThere ? playerName(name) : '',
      labCP: isThere ? StrUtils.ToPower(scoreval) : '',
    });
  }
}
