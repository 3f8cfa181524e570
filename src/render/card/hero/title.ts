/**
 * Fills the piece `HeroTitle`: the hero's name and quality, and the buttons to the previous and the
 * next hero.
 */

import { classOf } from '#classes';
import { CardCampType } from '#enmu/card';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { Views } from '#views';
import { glow } from '../../icon/aptitudeGlow';

type Title = Pick<
  Views['fujiang'],
  'zizhi' | 'boxGlow' | 'labName' | 'imgIcon' | 'listStar' | 'btnPrev' | 'btnNext'
>;

export function drawTitle(lay: Title, { Tpl, Name, FakeCamp, XingLev }: EntityCard) {
  lay.zizhi.dataSource = Tpl;
  glow(lay.boxGlow, Tpl.zizhi);
  lay.labName.text = `${Tpl.title}·${Name}`;
  lay.imgIcon.skin = CardCampType.pictureOf(FakeCamp);
  lay.listStar.Star = XingLev;
  const panel = classOf('MgrHeroLay').getMe();
  lay.btnPrev.visible = !!panel.HasLeftCard;
  lay.btnNext.visible = !!panel.HasRightCard;
}
