/** Name, stars, quality, camp and roles of the hero. */

import type { Node } from '#engine';
import { CardCampType, CardJobDefine } from '#enmu/card';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { resPath } from '#logic/loader/resTypes';
import { LT } from '#utils/StrUtils';
import { glow } from '../../icon/aptitudeGlow';
import { aptitudeOf } from '../../icon/heroMarks';
import { HeroPart } from './HeroPart';

/** Text ids of the camp names. */
const campNames: Record<number, number> = { 0: 200827, 1: 200944, 2: 200945, 3: 200946, 4: 200947 };

/**
 * Camps 0 to 4 have their own text here, so camp 2 uses text 200945. Other numbers fall back to
 * CardCampType.
 */
export function campName(camp: number): string {
  const name = campNames[camp];
  return name ? LT(name) : CardCampType.getCampNameInLocalText(camp);
}

/**
 * Two images share the background: imgLand loads the current picture, while imgAdptBg covers the
 * time until it is ready.
 */
export class Identity extends HeroPart {
  override build() {
    this.view.imgLand.on('loaded', this, this.keepBackground);
  }
  /** Keeps the previous background visible until the next one has loaded. */
  private keepBackground() {
    const { imgAdptBg, imgLand } = this.view;
    // The finished picture is copied at once, so that imgAdptBg already holds it when the next
    // change begins.
    imgAdptBg.skin = imgLand.skin;
    imgAdptBg.visible = false;
  }
  private showBackground(skin: string) {
    const { imgAdptBg, imgLand } = this.view;
    // Setting the same skin may bring no loaded event, and then imgAdptBg would stay visible.
    if (skin === imgLand.skin) return;
    // Must come before the new skin is set: a cached picture may report loaded immediately, which
    // hides imgAdptBg again.
    imgAdptBg.visible = true;
    imgLand.skin = skin;
  }

  override draw(hero: EntityCard) {
    const { Tpl, Name, XingLev, FakeCamp } = hero;
    const { labName, listStar, imgIcon, zizhi, heXin, boxeff } = this.view;
    this.showBackground(`ui/bgs/${CardCampType.getBackGroundImage(FakeCamp)}`);
    imgIcon.skin = CardCampType.pictureOf(FakeCamp);
    labName.text = `${Tpl.title}·${Name}`;
    listStar.Star = XingLev;
    zizhi.skin = resPath('uiBaseImg', `${aptitudeOf(Tpl)}.png`);
    heXin.visible = !!Tpl.rare;
    boxeff.visible = CardUtils.canRise(Tpl);
    glow(this.view.boxGlow, Tpl.zizhi);
    this.DrawHeroTag(hero);
  }

  /** Writes camp and roles as text. */
  DrawHeroTag({ FakeCamp, job, Tpl }: EntityCard) {
    const { labcamp, labjob, joblab, joblab1, joblab2 } = this.view;
    labcamp.text = campName(FakeCamp);
    labjob.text = joblab.text = CardJobDefine.nameOf(job);
    // Splits at the space, so one word fills only the first label and leaves the second empty.
    const [first = '', second = ''] = Tpl.jobName.split(' ');
    joblab1.text = first;
    // Avoids showing the same word twice when the first role equals the job's name.
    joblab1.visible = first !== joblab.text;
    joblab2.text = second;
    joblab1.color = joblab2.color = CardJobDefine.getDutyColor(Tpl.jobNameColor);
    // Closes bubbles left open for the previous hero, since the empty default matches no icon.
    this.explain();
  }

  /**
   * Toggles the explanation of the tapped icon and hides the others. Any other tap hides them all.
   */
  explain(tapped = '') {
    const { imgdesc, imgjobdesc, imgzizhidesc } = this.view;
    const bubbles: Record<string, Node> = {
      btnicon: imgdesc,
      btnjob: imgjobdesc,
      ziZhiBox: imgzizhidesc,
    };
    for (const [name, bubble] of Object.entries(bubbles)) {
      // A second tap on the same icon closes its bubble, because the old visibility is inverted.
      // Bubbles of other icons always become hidden.
      bubble.visible = tapped === name && !bubble.visible;
    }
  }
}
