/** A place on the beasts' island, unlocked by a number of fights, or not available yet. */

import { Box, Tween } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { resPath } from '#logic/loader/resTypes';
import type { Row } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';

const PICTURES = ['arcadia', 'luoyang', 'luoyangcity'];
const FADE = { alpha: 0.4, ms: 500 };
const FIGHTS = 200524;
const NOT_YET = 200525;

/** Explains why a place is locked; empty if it is open. */
export function whyShut(needed: number, fights: number): string {
  if (needed < 0) return LT(NOT_YET);
  return fights >= needed ? '' : `${LT(FIGHTS)}${fights}/${needed}`;
}

export class BeastFightCell extends Box {
  created() {
    this.on('click', this, this.mark);
  }

  protected override showData(place: Row<'douwu_cp'> | null) {
    if (!place) return;
    const why = whyShut(place.count, GlobalRef.s_BeastFight.FightCount);
    const picture = PICTURES[place.mapid - 1] ?? PICTURES[0];
    this.gray = !!why;
    this.fillChildren({
      picture: resPath('uiAtlasClip', 'beastIsland', `${picture}.png`),
      lock: { visible: !!why },
      labLock: why,
      name: place.name,
    });
    this.mark();
  }

  private mark() {
    const frame = this.getChildByName('selectBox')!;
    this.getChildByName('choose')!.visible = frame.visible;
    Tween.clearAll(frame);
    frame.alpha = 1;
    Tween.to(frame, { alpha: FADE.alpha }, FADE.ms);
  }
}
