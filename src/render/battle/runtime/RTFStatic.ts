/** A hero's statistics for a fight, with a mark for the best on each side. */

import { Box } from '#engine';
import { CardJobDefine } from '#enmu/card';
import { assists } from '#logic/entity/assists';
import type { EntityCard } from '#logic/entity/EntityCard';
import { resPath } from '#logic/loader/resTypes';
import type { Value } from './RTFV';

export interface Fighter {
  card: EntityCard;
  values: Value[];
  dmg: number;
  /** The highest damage on this side. */
  maxDmg: number;
  /** Whether this side has won. */
  win: boolean;
}

export const isIdle = ({ values }: Fighter) => values.every(({ value }) => value <= 0);

export class RTFStatic extends Box {
  protected override showData(fighter: Fighter | null) {
    if (!fighter) return;
    const { card, values, dmg, maxDmg, win } = fighter;
    // Hide assists that never joined.
    this.visible = !assists(card.Camp) || !isIdle(fighter);
    this.fillChildren({
      boxGrid: card,
      camp: CardJobDefine.pictureOf(card.job || 0),
      listValues: { array: values },
      imgMVP: {
        visible: dmg > 0 && dmg === maxDmg,
        skin: resPath('uiAtlasClip', 'yingxiongbuzhen1', win ? 'MVP.png' : 'svp.png'),
      },
    });
  }
}
