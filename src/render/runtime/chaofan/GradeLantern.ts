/**
 * A grade of the ranked season as a lantern: better grades have warmer light. Each step within the
 * grade is a star.
 */

import { Box, Ease, handler, type Image, type Node, Tween } from '#engine';
import { gradeOf, STEPS, stepOf } from '#logic/entity/ranked';
import { EffUtils } from '../../eff/EffUtils';

const LIGHT = 'texiao';
/** Angle in degrees by which the lantern swings. */
const SWING = 3;
const SWING_MS = 2000;

export class GradeLantern extends Box {
  private way = 1;

  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    // Cleared on showing as well as on hiding, so that showing again never adds a second swing to
    // one still running.
    Tween.clearAll(this.icon);
    if (displayed) this.swing();
  }
  private get icon(): Image {
    return this.getChildByName<Image>('icon')!;
  }
  /**
   * Each finished tween calls this method again, so the lantern swings until its tweens are
   * cleared. As the direction flips first, the initial swing goes to -3 degrees and the next to
   * +3.
   */
  private swing() {
    this.way = -this.way;
    const done = handler(this, this.swing);
    Tween.to(this.icon, { rotation: SWING * this.way }, SWING_MS, { ease: Ease.quadInOut, done });
  }

  protected override showData(id: number | null) {
    const grade = id ? gradeOf(id) : undefined;
    this.visible = !!grade;
    if (!grade) return;
    this.icon.skin = grade.icon;
    this.light('behind', grade.bgEff);
    this.light('before', grade.fgEff);
    const stars = this.getChildByName<Box>('stars')!;
    // The last grade, which has none after it, shows no stars.
    stars.visible = !!gradeOf(grade.id + 1);
    stars.dataSource = Object.fromEntries(
      Array.from({ length: STEPS }, (_, i) => {
        // If stepOf gives 2, the children "1" and "2" are lit and the rest unlit.
        const isLit = i < stepOf(grade.id);
        return [`${i + 1}`, `ui/ranked/${isLit ? 'star' : 'unlit'}.png`];
      }),
    );
  }
  private light(name: string, effect: string) {
    const box = this.getChildByName<Node>(name)!;
    // Removes the effect of the previous grade, which would otherwise stay when the cell gets
    // another id.
    box.destroyChildren();
    EffUtils.playSkEffect(box, effect, LIGHT, true);
  }
}
