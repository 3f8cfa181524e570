/** A friend's hero to hire, or one of the player's own heroes to lend. */

import { Box, type Handler } from '#engine';
import type { EntityCard } from '#logic/entity/EntityCard';
import { LT, StrUtils } from '#utils/StrUtils';

export interface Supporter {
  hero: EntityCard;
  power: number;
  /** Name of the owner; undefined for the player's own heroes. */
  owner?: string;
  /** A friend's hero who is too strong can't be hired. */
  isTooStrong?: boolean;
  isChosen: boolean;
  /** Only one hero a day can be chosen: the others are disabled. */
  isOver: boolean;
  /** Not lent any more since the list was opened. */
  isGone?: boolean;
  choose: Handler;
  /** Shows the hero's details. */
  look: Handler;
}

const JOBS = [101812, 101813, 101814, 101815];
const [HIRED, HIRE, LENT, LEND] = [100603, 100604, 100605, 100606];
const COLOURS = { fine: '#151515', strong: '#c45050' };

export class RTWJSupport extends Box {
  created() {
    const look = () => (this.dataSource as Supporter | null)?.look.run();
    this.getChildByName('boxCard')!.on('click', this, look);
  }

  protected override showData(one: Supporter | null) {
    if (!one) return;
    const { hero, owner, power, isTooStrong, isChosen, isOver, isGone, choose } = one;
    const [done, act] = owner === undefined ? [LENT, LEND] : [HIRED, HIRE];
    const job = JOBS[hero.job];
    this.fillChildren({
      boxCard: { dataSource: hero },
      labName: hero.Name,
      labJob: job ? `(${LT(job)})` : '',
      labOthersName: owner ? `好友 ${owner}` : '',
      labCP: {
        text: LT(100303) + StrUtils.ToPower(power),
        color: isTooStrong ? COLOURS.strong : COLOURS.fine,
      },
      btnChoose: {
        visible: !isGone,
        label: LT(isChosen ? done : act),
        disabled: isOver || isTooStrong,
        clickHandler: choose,
      },
    });
    const [name, title] = ['labName', 'labJob'].map((part) => this.getChildByName(part)!);
    title!.x = name!.x + name!.width + 10;
  }
}
