/** Who the hero is: his name, stars, aptitude, camp and job, and he himself. */

import type { EntityCard } from '#logic/entity/EntityCard';
import { HeroPart } from './HeroPart';

export class Identity extends HeroPart {
  override draw({ Tpl: { title }, Name, XingLev }: EntityCard) {
    this.view.labName.text = `${title}·${Name}`;
    this.view.listStar.Star = XingLev;
  }
}
