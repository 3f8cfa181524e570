/** A cell with a skin, or with the hero's default look. */

import { Box } from '#engine';
import { resPath } from '#logic/loader/resTypes';
import { type SkinChoice, skinTime } from './TipHeroFashion';

const FOREVER = '永久';
const badges = ['', 'szxiandin.png', 'szguanjun.png'];

export class RTHeroFashion extends Box {
  protected override showData(choice: SkinChoice | null) {
    if (!choice) return;
    const { card, tpl, time, used } = choice;
    // A skin is the player's only if both tests pass. A permanent skin that the player lacks still
    // gets the text "永久", but its time is -1. A temporary one that has run out keeps a positive
    // time, but its text is empty.
    const left = tpl?.time ? skinTime(time) : FOREVER;
    const isMine = time >= 0 && !!left;
    // Limit 0 and the default look give an empty name, which hides the badge.
    const badge = badges[tpl?.limit ?? 0];
    this.fillChildren({
      icon: { skin: resPath('icon', tpl?.res ?? card.Tpl.bigIcon), gray: !isMine },
      ctn: { gray: !isMine },
      name: tpl?.name ?? card.Name,
      labTime: isMine ? left : '',
      limit: { visible: !!badge, skin: badge ? resPath('uiAtlasClip', 'shizhuang', badge) : '' },
      lock: { visible: !isMine },
      goted: { visible: used },
    });
  }
}
