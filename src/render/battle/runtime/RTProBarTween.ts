/** A bar in fights that shows losses for a moment before it shrinks. */

import { Box, combatTimer, Image, Tween } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';

/** Delay before the lost part shrinks, and the duration of that, in ms. */
const WAIT_MS = 100;
const FOLLOW_MS = 1500;
const LOST_ALPHA = 0.6;

export class RTProBarTween extends Box {
  /** Whether the lost part is animated. */
  tween = true;

  private readonly track = this.addChild(new Image());
  private readonly lost = this.addChild(new Image());
  private readonly fill = this.addChild(new Image());
  private _value = 0;

  /**
   * Path of the empty bar's picture. The full bar's picture is next to it, with "$bar" in its name.
   */
  get skin(): string {
    return this.track.skin;
  }
  set skin(path: string) {
    if (path === this.skin) return;
    this.track.skin = path;
    this.fill.skin = this.lost.skin = path.replace('.png', '$bar.png');
    this.lost.alpha = LOST_ALPHA;
  }

  /** Margins for nine-slice scaling. */
  set sizeGrid(grid: string) {
    for (const image of [this.track, this.lost, this.fill]) image.sizeGrid = grid;
    this.changeValue();
  }

  /** Hides the empty bar, so that this one can be drawn on top of another. */
  set bare(isBare: boolean) {
    this.track.visible = !isBare;
  }

  get value(): number {
    return this._value;
  }
  set value(share: number) {
    this._value = Math.max(0, Math.min(1, share || 0));
    this.changeValue();
  }

  /** Where an adjoining bar has to start so that the round ends overlap. */
  get reach(): number {
    return this.fill.visible ? this.fill.width - this.ends : 0;
  }
  private get ends(): number {
    const [, right = 0, , left = 0] = this.track.sizeGrid.split(',').map(Number);
    return left + right;
  }

  protected override sizeChanged() {
    super.sizeChanged();
    const { width, height } = this;
    this.track.size(width, height);
    this.lost.height = this.fill.height = height;
    this.changeValue();
  }

  private changeValue() {
    const { fill, lost, width, ends } = this;
    const before = fill.width;
    fill.width = ends + (width - ends) * this._value;
    fill.visible = fill.width > ends;
    Tween.clearAll(lost);
    if (this.tween && fill.width < before && isFighting()) {
      lost.visible = true;
      Tween.to(lost, { width: fill.width }, FOLLOW_MS, { clock: combatTimer, delay: WAIT_MS });
    } else {
      lost.width = fill.width;
      lost.visible = fill.visible;
    }
  }
}

/** Before the first round, bars are only being initialized. */
function isFighting(): boolean {
  return (GlobalRef.s_HandleFight.CurFightLay?.NowRound ?? 0) > 0;
}
