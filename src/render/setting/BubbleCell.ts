/** A chat bubble in the wardrobe. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { resPath } from '#logic/loader/resTypes';
import { LT } from '#utils/StrUtils';
import { lightBubble } from '../chat/bubbleLights';
import { LookRow } from './LookRow';
import type { ShownBubble } from './MgrChatBubble';

const FOR_GOOD = 100460;
const WORN = 100652;
const CHANGE = 100655;
const LOCKED = 100800;

export class BubbleCell extends LookRow {
  protected override showData(bubble: ShownBubble | null) {
    if (!bubble) return;
    const { tpl, act, wear, time } = bubble;
    // Empty for a permanent bubble too, because its `time` is 0; `act` must therefore be tested as
    // well to tell whether the bubble is owned. A temporary bubble that has expired ends up as
    // locked.
    const left = this.timeLeft(time);
    const isOwned = act || !!left;
    this.fillChildren({
      ...this.attrs(tpl.attr),
      ground: `ui/baseImg/row${wear ? '_light' : ''}.png`,
      imgTitle: { skin: resPath('icon', tpl.img), alpha: isOwned ? 1 : 0.55 },
      words: { color: tpl.color || '#5c3b38' },
      labTime: act ? LT(FOR_GOOD) : left,
      name: tpl.name,
      desc: tpl.desc,
      btnWear: { label: LT(wear ? WORN : isOwned ? CHANGE : LOCKED), disabled: wear || !isOwned },
    });
    lightBubble([this.getChildByName('anibox')!, this.getChildByName('anibox1')!], tpl.eff);
  }

  /**
   * LookRow calls this from its click handler after checking that the row has data, so the cast
   * holds. It just requests the change; the button's label follows when the row is given new data.
   */
  protected wear() {
    const { tpl } = this.dataSource as ShownBubble;
    GlobalRef.s_RoleCfgMgr.changeSetting('ChatBubbleIdx', tpl.id);
  }
}
