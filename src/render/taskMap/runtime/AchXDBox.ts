/** An achievement that unlocks an insight. A tap claims it, or shows what is missing. */

import { Box } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { type Achievement, canClaim, countOf, deedOf } from '../chapters';

/**
 * Draws one achievement needed for an insight, with its reward and count. A tap sends the claim if
 * it is due, or opens the details if it is not claimed yet.
 */
const REACHED = '#1c6b40';
const ON_THE_WAY = '#cb192b';

export class AchXDBox extends Box {
  created() {
    this.getChildByName('btn')!.on('click', this, this.act);
  }

  protected override showData(achievement: Achievement | null) {
    // The conditions window fills all its cells, and those past the last achievement get no data
    // and must disappear.
    this.visible = !!achievement;
    if (!achievement) return;
    const { tpl, canGet, hasGet } = achievement;
    // A completed achievement locked by points is not due: its count is green, but it has neither
    // light nor dot, and a tap opens the details.
    const isDue = canClaim(achievement);
    const [item] = thingsOf(tpl.rwd);
    this.fillChildren({
      light: { visible: isDue },
      ground: { visible: !isDue },
      thing: { dataSource: item, alpha: hasGet ? 0.5 : 1 },
      imgBand: { visible: hasGet },
      title: tpl.achname,
      count: {
        text: countOf(achievement),
        color: canGet ? REACHED : ON_THE_WAY,
      },
      deed: deedOf(tpl),
      dot: { visible: isDue },
    });
  }

  private act() {
    const achievement: Achievement = this.dataSource;
    if (canClaim(achievement)) GlobalRef.send2svr('9.44', { nIndex: achievement.tpl.index });
    else if (!achievement.hasGet) GlobalRef.s_xdMT.openCarry(achievement);
  }
}
