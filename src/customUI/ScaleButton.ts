/** The game's button, which shrinks and darkens while pressed. */

import { Button, ButtonState, brightness, handler, Skeleton, type SkeletonTemplate } from '#engine';
import { LoaderTaskFactory } from '#logic/loader/LoaderTaskFactory';
import { GOLD, JADE } from './buttonLooks';
import { PressAnimation, SHRINK_MS } from './pressAnimation';

/**
 * One list shared by all darkened buttons, so it must not be changed in place.
 */
const DARK = [brightness(-20)];

/** Back buttons have a sparkle effect. */
const BACK = 'ui/baseImg/back.png';
const BACK_EFFECT = '11132';
/**
 * Looked up when needed instead of while the module loads.
 */
const effects = () => LoaderTaskFactory.me.GetLoader('effect');

export class ScaleButton extends Button {
  /** Duration of the press animation in ms. */
  m_SKTimeMs = SHRINK_MS;

  private m_bDark = false;
  private ownSkin = '';
  private backEffect: Skeleton | undefined;
  private readonly pressAnimation = new PressAnimation(this);

  constructor() {
    super();
    this.stateNum = 1;
  }

  override get state(): number {
    return super.state;
  }
  override set state(value: number) {
    const wasDown = super.state === ButtonState.down;
    const isDown = value === ButtonState.down;
    super.state = value;
    // Only entering or leaving `down` matters; a change between two other states starts no
    // animation.
    if (isDown === wasDown) return;
    this.darken = isDown;
    this.pressAnimation.press(isDown, this.m_SKTimeMs);
  }

  override get skin(): string {
    return this.ownSkin;
  }
  override set skin(path: string) {
    // Kept separately because `showState` may put the gold picture on a jade button; `skin` still
    // returns the path that was set.
    this.ownSkin = path;
    super.skin = path;
    // Nothing to do if the effect already matches: a back button that has one, or another button
    // without.
    if ((path === BACK) === !!this.backEffect) return;
    this.backEffect?.destroy();
    this.backEffect = path === BACK ? this.addChild(new Skeleton()) : undefined;
    this.backEffect?.pos(94, 43).play('texiao');
    if (this.backEffect) effects().run(BACK_EFFECT, handler(this, this.dress), `${BACK_EFFECT}.sk`);
  }
  private dress(template: SkeletonTemplate | undefined) {
    // The template may arrive after the skin has changed and the effect is gone, or not at all.
    if (this.backEffect && template) this.backEffect.template = template;
  }

  get darken(): boolean {
    return this.m_bDark;
  }
  set darken(value: boolean) {
    this.m_bDark = value;
    this.UpdateFilter();
  }
  override get gray(): boolean {
    return super.gray;
  }
  override set gray(value: boolean) {
    // Must come first, as both calls below read `gray`.
    super.gray = value;
    this.UpdateFilter();
    this.showState();
  }

  /**
   * In greyscale, jade is darker than gold. Disabled jade buttons use the gold picture, so that all
   * disabled buttons look alike.
   */
  protected override showState() {
    super.showState();
    const { picture, caption } = this;
    if (!picture || this.ownSkin !== JADE.skin) return;
    const isOff = this.gray || this.disabled;
    const looks = isOff ? GOLD : JADE;
    // Set before the early return below, so that repeated calls while off apply the gold label
    // colours again even if the picture is already gold.
    if (caption && isOff) caption.color = looks.labelColors;
    if (picture.skin === looks.skin) return;
    picture.skin = looks.skin;
    if (caption) caption.strokeColor = looks.labelStrokeColor;
  }

  /** Scale of the button when it isn't pressed. */
  get origScale(): number {
    return this.pressAnimation.restScale;
  }
  set origScale(value: number) {
    // Ended first, so that the new scale isn't applied in the middle of a press.
    this.pressAnimation.end();
    this.scale(value);
  }

  /** Grey buttons don't darken. */
  private UpdateFilter() {
    // `m_bDark` stays set while grey, so a button that loses its grey while still held down
    // darkens again.
    this.filters = this.m_bDark && !this.gray ? DARK : [];
  }
}
