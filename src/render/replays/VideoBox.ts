/** A fight in the replay hall. */

import { Box } from '#engine';
import { TypeOfFight } from '#enmu/battle';
import { VideoOperType } from '#enmu/VideoOperType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbFightBriefing } from '#netData';
import { chinaDate } from '#utils/chinaDate';
import { serverNow } from '#utils/player';
import { DAY } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';

/** Buttons in the order of the hall's actions. */
const BUTTONS = ['btnShare', 'btnLike', 'btnData', 'btnCollect', 'btnLook'] as const;
const JADE = 'ui/baseImg/medal_jade.png';
const RED = 'ui/baseImg/medal_red.png';
const LEFT = 0;
const RIGHT = 1;

/**
 * Draws one fight and passes taps on to the hall, which owns the likes and the collection. The row
 * keeps no state of its own, so the hall's redraw is what updates its buttons.
 */
export class VideoBox extends Box {
  created() {
    for (const [action, name] of BUTTONS.entries()) {
      // The index in BUTTONS travels as the action, so reordering the names changes what the
      // buttons do.
      this.getChildByName(name)?.on('click', this, this.act, [action]);
    }
  }
  private act(action: number) {
    // A row without a fight ignores taps.
    if (this.dataSource) GlobalRef.s_Video.act(action, this.dataSource);
  }

  protected override showData(fight: pbFightBriefing | null) {
    if (!fight) return;
    const { fightindex, resulttype, winside, rounds, roundsmax, leftPlayer, rightPlayer } = fight;
    const { s_Video: hall } = GlobalRef;
    const arena = resulttype === TypeOfFight.TF_JJC;
    // Each half receives its own side, 0 or 1, together with the winning side.
    this.fillChildren({
      type: VideoOperType.getFightResultType(resulttype),
      time: ago(fight.timetick),
      boxLeft: { dataSource: { ...leftPlayer, side: LEFT, winside, arena } },
      boxRight: { dataSource: { ...rightPlayer, side: RIGHT, winside, arena } },
      round: `${rounds}/${roundsmax}回合`,
    });
    this.mark('btnLike', fight.thumbupcount, hall.hasLike(fightindex));
    this.mark('btnShare', fight.sharecount, false);
    this.mark('btnCollect', '收藏', hall.hasCollect(fightindex));
    this.mark('btnData', '统计', false);
  }
  private mark(name: string, text: string | number, isUsed: boolean) {
    const button = this.getChildByName<Box>(name);
    if (!button) return;
    // The children's names are built from the button's: btnLike fills btnLikeRing and btnLikeText.
    button.dataSource = { [`${name}Ring`]: isUsed ? RED : JADE, [`${name}Text`]: text };
  }
}

/** "今天 09:12", "昨天 21:04", "3天前". */
function ago(seconds: number): string {
  // Compares starts of days in China, not the times themselves. A fight at 21:04 seen at 09:12 the
  // next morning is half a day old, yet gives 1 and reads "昨天". Fight times are in seconds, the
  // server's clock in milliseconds.
  const days = Math.round(
    (TimerOfSvr.ChinaDayStart(serverNow()) - TimerOfSvr.ChinaDayStart(seconds * 1000)) /
      (DAY * 1000),
  );
  if (days > 1) return `${days}天前`;
  return chinaDate(`${days ? '昨天' : '今天'} [hh]:[mm]`, seconds * 1000);
}
