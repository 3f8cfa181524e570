/** A character on the city's road, with name and title. */

import { LazyImage } from '#customUI/LazyImage';
import { Box, type Handler, handler, Label, mainTimer, Tween } from '#engine';
import { resPath } from '#logic/loader/resTypes';
import type { RoleBase } from '../../role/RoleBase';
import { TitlePlaque } from '../../runtime/runtime/TitlePlaque';

const SCALE = 0.8;
const NAME_Y = -154;
/** Titles are directly above the name. */
const TITLE = { scale: 0.72, y: NAME_Y + 12 };

/** Range, pause and speed (ms per pixel) of other players. */
const ROAD = 1600;
const PAUSE = 6000;
const PACE = 4;
/** ms per pixel of the running animation at normal speed. */
const STRIDE = 6.25;

export class Stroller extends Box {
  private figure: RoleBase | undefined;
  private readonly labName = new Label();
  private titleIcon: TitlePlaque | undefined;
  /** Delay before odd-numbered walks. */
  private delay = 0;
  private isSecond = false;

  created() {
    this.visible = false;
    const shadow = this.addChild(new LazyImage(resPath('uiBaseImg', 'img_yinying.png')));
    shadow.anchorX = shadow.anchorY = 0.5;
    Object.assign(this.labName, {
      fontSize: 22,
      color: '#fff5e3',
      stroke: 4,
      strokeColor: '#1d1921',
      anchorX: 0.5,
      y: NAME_Y,
    });
    this.addChild(this.labName);
  }

  get isHere(): boolean {
    return !!this.figure;
  }
  /** Shows or hides name and title. */
  set isNamed(isNamed: boolean) {
    this.labName.visible = isNamed;
    if (this.titleIcon) this.titleIcon.visible = isNamed;
  }
  get shownName(): string {
    return this.labName.text;
  }

  // ---- looks ------------------------------------------------------------------------------------

  dress(figure: RoleBase, name: string) {
    this.figure?.dispose();
    this.visible = true;
    this.figure = this.addChildAt(figure, 1);
    figure.scale(SCALE);
    this.labName.text = name;
  }

  /** 0 removes the title. */
  wear(title: number) {
    this.titleIcon ??= this.addTitle();
    this.titleIcon.dataSource = title;
  }

  private addTitle(): TitlePlaque {
    const icon = this.addChild(new TitlePlaque());
    icon.anchorX = 0.5;
    icon.anchorY = 1;
    icon.y = TITLE.y;
    return icon.scale(TITLE.scale);
  }

  // ---- walking ----------------------------------------------------------------------------------

  face(x: number) {
    if (this.figure) this.figure.scaleX = x > this.x ? SCALE : -SCALE;
  }

  /** Walks to `x` at this speed in ms per pixel. */
  walk(x: number, pace: number, done: Handler) {
    Tween.clearAll(this);
    this.face(x);
    this.run(pace);
    Tween.to(this, { x }, Math.abs(x - this.x) * pace, { done });
  }

  stand() {
    Tween.clearAll(this);
    this.figure?.toStand();
  }

  private run(pace: number) {
    if (!this.figure) return;
    const { m_RoleAni: body } = this.figure;
    body.cycleTime = (body.GetActTime('run') * pace) / STRIDE;
    this.figure.MoveAPlay(true, 'run');
  }

  /** Starts walking around at random. */
  stroll(delay: number) {
    this.delay = delay;
    this.isSecond = false;
    this.pause();
  }

  private pause() {
    this.stand();
    mainTimer.once(this.isSecond ? PAUSE : this.delay, this, this.goOn);
    this.isSecond = !this.isSecond;
  }
  private goOn() {
    this.walk(Math.random() * ROAD, PACE, handler(this, this.pause));
  }
}
