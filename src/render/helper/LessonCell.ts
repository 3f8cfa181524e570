/** Poster of a lesson. A tap opens the video or text, and a button claims the reward. */

import { Box, type PointerInput } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { resPath } from '#logic/loader/resTypes';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { IntPair } from '#logic/tables/IntPair';
import { gameArgs } from '#utils/gameArgs';
import { LayGameStrategy } from './LayGameStrategy';
import type { Lesson } from './lessons';

/**
 * Value of `itemid` for lessons whose `ans` names a video. With any other value, `ans` is the text
 * for the popup.
 */
const FILM = 0;

export class LessonCell extends Box {
  private lesson: Lesson | null = null;

  created() {
    this.on('click', this, this.tapped);
  }

  protected override showData(lesson: Lesson | null) {
    // Stored even if null, and before the early return, so a cell that is emptied doesn't keep its
    // former lesson. `tapped` relies on a lesson being set.
    this.lesson = lesson;
    if (!lesson) return;
    const { desc, bgs, itemid, rwd } = lesson;
    const hasReward = GlobalRef.s_helperStrong.hasReward(lesson);
    this.fillChildren({
      bg: `ui/helper/${bgs}`,
      desc,
      kind: `ui/helper/${itemid === FILM ? 'film' : 'scroll'}.png`,
      imgdi: { visible: hasReward },
    });
    // Just the first pair is shown. Without a claimable reward the button was hidden above, so its
    // old content can stay.
    const [reward] = hasReward ? IntPair.parseToArray(rwd) : [];
    if (!reward) return;
    const { first: itemID, second: count } = reward;
    this.getChildByName<Box>('imgdi')!.dataSource = { coin: { itemID }, count: `${count}` };
  }

  private tapped({ target }: PointerInput) {
    const { itemid, ans } = this.lesson!;
    // One handler serves the whole poster, so the button has to be told apart by the name of the
    // node that was hit. Claiming comes first, as it must not open the lesson as well.
    if (target.name === 'btnRwd') GlobalRef.s_helperStrong.take(this.lesson!);
    else if (itemid !== FILM) LayGameStrategy.getMe().OpenLay(ans);
    else PlatformInterface.getMe().playVideo(gameArgs.get('res') + resPath('video', ans));
  }
}
