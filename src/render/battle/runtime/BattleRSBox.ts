/**
 * A lord's skill, with its cost and the number of rounds until it is cast, or a locked place.
 * Tapping the lock says what opens it.
 */

import { Box } from '#engine';
import { resPath } from '#logic/loader/resTypes';
import type { Row } from '#logic/tables/CmnTable';
import { EffUtils } from '../../eff/EffUtils';
import { TipMsg } from '../../tips/TipMsg';

const OPENS_WITH = 200293;

interface Place {
  skill?: Row<'jineng_cp'>;
  wait?: number;
  nil?: boolean;
  /** Number of skills that the lord has to know before this place opens. */
  lock?: number;
}

export class BattleRSBox extends Box {
  created() {
    this.on('click', this, this.explain);
  }

  protected override showData(place: Place | null) {
    const { skill, wait = 0 } = place ?? {};
    this.fillChildren({
      imgIcon: skill ? resPath('icon', skill.resID) : '',
      labNo: wait ? `${wait}` : '',
      labCost: skill?.costPH ? `${skill.costPH}` : '',
    });
    this.getChildByName('imgIcon')!.gray = wait > 0;
    this.getChildByName('lock')!.visible = !skill;
  }

  /** A flash around the skill whose turn has come. */
  playEff() {
    const { x, y, width, height } = this;
    EffUtils.playSkRtEff(this.parent!, '11101', 'texiao1').pos(x + width / 2, y + height / 2);
  }

  private explain() {
    const place: Place | null = this.dataSource;
    if (place?.nil) TipMsg.messageLocal(OPENS_WITH, [place.lock]);
  }
}
