/** Two characters that play each motion at an adjustable speed. */

import { combatTimer, handler, loader, Skeleton, type SkeletonTemplate } from '#engine';
import { view } from '#views';
import { figures, heads } from '../world';

/**
 * Dresses two facing figures and plays the same motion on both. The tabs are the single place
 * where a motion is chosen: the end of a motion selects the first tab again, which starts idle
 * through `chooseMotion`. The order here therefore has to match the tabs, with idle first and run
 * second.
 */
const MOTIONS = ['idle', 'run', 'attack', 'beaten', 'die', 'cast1', 'cast2', 'cast3', 'cast4'];

export class Figures extends view('demo/figures') {
  private readonly one = new Skeleton();
  private readonly other = new Skeleton();

  override created() {
    super.created();
    this.boxStage.clip = { x: 0, y: 0, width: 680, height: 620 };
    this.boxLeft.addChild(this.one).scale(2);
    // The negative width scale mirrors the right figure, so that it faces the other way.
    this.boxRight.addChild(this.other).scale(-2, 2);
    // Only the left figure is listened to; its end sends both back to idle.
    this.one.on('stopped', this, this.rest);
    this.listFigure.array = heads.map((head) => ({ head }));
    this.listFigure.selectHandler = handler(this, this.chooseFigure);
    this.listFigure.selectedIndex = 0;
    this.tabMotion.selectHandler = handler(this, this.chooseMotion);
    this.tabMotion.selectedIndex = 0;
    this.sliderSpeed.changeHandler = handler(this, this.chooseSpeed);
    this.chooseSpeed(this.sliderSpeed.value);
  }

  private chooseFigure(index: number) {
    this.dress(this.one, figures[index]!);
    // The right figure is the next in the list, and after the last comes the first. `figures` and
    // `heads` must have the same order, since the list shows heads.
    this.dress(this.other, figures[(index + 1) % figures.length]!);
  }

  private dress(figure: Skeleton, id: string) {
    loader.load(`avatar/${id}/${id}.sk`, 'skeleton', {
      done: handler(this, this.dressed, [figure]),
    });
  }

  private dressed(figure: Skeleton, template?: SkeletonTemplate) {
    // Without a template the figure keeps what it wore.
    if (template) figure.template = template;
  }

  private chooseMotion(index: number) {
    const motion = MOTIONS[index];
    if (!motion) return;
    // True for idle and run only, the first two motions.
    for (const figure of [this.one, this.other]) figure.play(motion, index < 2);
  }

  /** Returns to the idle motion, except after dying. */
  private rest() {
    if (this.one.motion !== 'die') this.tabMotion.selectedIndex = 0;
  }

  private chooseSpeed(value: number) {
    // A slider value of 15 gives a speed of 1.5. The timer is shared, so whatever else runs on it
    // changes speed too.
    combatTimer.scale = value / 10;
    this.labSpeed.text = `${combatTimer.scale}`;
  }
}
