/** A hero who can be hired from a friend, or one of one's own who can be lent. */

import { Box, type Handler } from '#engine';
import type { EntityCard } from '#logic/entity/EntityCard';
import { LT, StrUtils } from '#utils/StrUtils';

export interface Supporter {
  hero: EntityCard;
  power: number;
  /** Whose he is; nothing for one's own. */
  owner?: string;
  /** A friend's hero who is too strong can't be hired. */
  isTooStrong?: boolean;
  isChosen: boolean;
  /** One a day: then the others can't be chosen. */
  isOver: boolean;
  choose: Handler;
  /** Shows a friend's hero in full; one's own needs nobody to ask. */
  look?: Handler;
}

const JOBS = [101812, 101813, 101814, 101815];
const [HIRED, HIRE, LENT, LEND] = [100603, 100604, 100605, 100606];
const COLOURS = { fine: '#151515', strong: '#c45050' };

export class RTWJSupport extends Box {
  created() {
    const look = () => (this.dataSource as Supporter | null)?.look?.run();
    this.getChildByName('boxCard')!.on('click', this, look);
  }

  protected override showData(one: Supporter | null) {
    if (!one) return;
    const { hero, owner, power, isTooStrong, isChosen, isOver, choose } = one;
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
        label: LT(isChosen ? done : act),
        disabled: isOver || isTooStrong,
        clickHandler: choose,
      },
    });
    const [name, title] = ['labName', 'labJob'].map((part) => this.getChildByName(part)!);
    title!.x = name!.x + name!.width + 10;
  }
}
