/** A hero's head with stars and camp; data: the hero's table row. */

import { Box } from '#engine';
import { CardCampType } from '#enmu/card';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { resPath } from '#logic/loader/resTypes';
import { needsBackground } from '../../icon/heroMarks';

interface Head {
  quality: number;
  /** File name of the picture. */
  icon: string;
  star: number;
  fakecamp: number;
}

export class HeadBox extends Box {
  protected override showData(head: Head | null) {
    if (!head) return;
    const { quality, icon, star, fakecamp } = head;
    this.fillChildren({
      ctn: resPath('uiAtlasClip', 'heroList', QualityDefine.GetCardSmallBG(quality)),
      icon: resPath('icon', icon),
      camp: CardCampType.pictureOf(fakecamp),
      star: { Star: star },
      starBg: { visible: needsBackground(star) },
    });
  }
}
