/** Somebody on the city's road: a figure that stands and walks, with a name and perhaps a title above it. */

import { LazyImage } from '#customUI/LazyImage';
import { Box, type Handler, handler, Label, mainTimer, Tween } from '#engine';
import { resPath } from '#logic/loader/resTypes';
import type { RoleBase } from '../../role/RoleBase';
import { TitlePlaque } from '../../runtime/runtime/TitlePlaque';

const SCALE = 0.8;
const NAME_Y = -154;
/** Titles hang right above the name. */
const TITLE = { scale: 0.72, y: NAME_Y + 12 };

/** Where those stroll who are on their own, how they pause, and how long they take for a pixel, in ms. */
const ROAD = 1600;
const PAUSE = 6000;
const PACE = 4;
/** A figure's run covers a pixel in so many ms; whoever is faster moves his legs faster. */
const STRIDE = 6.25;

export class Stroller extends Box {
  private figure: RoleBase | undefined;
  private readonly labName = new Label();
  private titleIcon: TitlePlaque | undefined;
  /** How long he waits before his first, third, fifth... walk. */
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
  /** Whether name and title are seen. */
  set isNamed(isNamed: boolean) {
    this.labName.visible = isNamed;
    if (this.titleIcon) this.titleIcon.visible = isNamed;
  }
  get shownName(): string {
    return this.labName.text;
  }

  // ---- looks -------------------------------------------------------------------------------------

  dress(figure: RoleBase, name: string) {
    this.figure?.dispose();
    this.visible = true;
    this.figure = this.addChildAt(figure, 1);
    figure.scale(SCALE);
    this.labName.text = name;
  }

  /** 0 takes the title off. */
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

  // ---- walking -----------------------------------------------------------------------------------

  face(x: number) {
    if (this.figure) this.figure.scaleX = x > this.x ? SCALE : -SCALE;
  }

  /** Goes there at so many ms a pixel. */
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

  /** Walks here and there from now on. */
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
