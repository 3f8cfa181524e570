/** Announcements that run over the top of the screen, one behind the other. It is gone while there are none. */

import { built } from '#classes';
import { Box, HTMLDivElement, mainTimer, Node, Shape, stage } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { StageMgr } from '../StageMgr';

const PLACE = { y: 130, width: 630, height: 38 };
/** On the hunt it runs below the signs, in the open air. */
const ON_HUNT = 400;
/** Pages have their titles there, fights their names: it runs between their buttons and the lower bar. */
const ABOVE_BAR = 156;
/** Over the dark around a window there is room at the upper edge only. */
const OVER_WINDOW = 24;
/** What lies below doesn't shine through the words. */
const GROUND = { fill: '#120d26', alpha: 0.88 };
/** Pixels a second, and between two announcements. */
const SPEED = 110;
const GAP = 90;

export class Marquee extends Box {
  private readonly waiting: string[] = [];
  private readonly running: HTMLDivElement[] = [];
  private readonly track = new Node();
  private since = 0;

  created() {
    const { width, height } = PLACE;
    const ground = new Shape().rect(0, 0, width, height, GROUND, height / 2);
    this.size(PLACE.width, PLACE.height);
    this.track.size(PLACE.width - 40, PLACE.height);
    this.track.x = 20;
    this.track.clip = { x: 0, y: 0, width: PLACE.width - 40, height: PLACE.height };
    this.addChild(ground);
    this.addChild(this.track);
    this.mouseEnabled = false;
  }

  run(markup: string) {
    this.waiting.push(markup);
    if (this.parent) return;
    const layer = RenderMgr.m_Warning;
    layer.addChild(this);
    this.x = (layer.width - PLACE.width) / 2;
    this.since = mainTimer.now;
    stage.on('frame', this, this.step);
  }

  private step() {
    const { now } = mainTimer;
    const way = (SPEED * (now - this.since)) / 1000;
    this.since = now;
    // Nothing runs over the end of a fight, or over any other great moment.
    this.visible = !StageMgr.GetMe().showsMoment;
    if (!this.visible) return;
    this.y = this.lane;
    for (const line of this.running) line.x -= way;
    const [first] = this.running;
    if (first && first.x + first.textWidth < 0) this.running.shift()!.destroy();
    const last = this.running.at(-1);
    const isFree = !last || last.x + last.textWidth + GAP < this.track.width;
    if (isFree && this.waiting.length) this.start(this.waiting.shift()!);
    if (this.running.length) return;
    stage.off('frame', this, this.step);
    this.removeSelf();
  }

  private get lane(): number {
    const windows = StageMgr.GetMe();
    if (windows.showsWindow) return OVER_WINDOW;
    const isFighting = !!built(GlobalRef.s_HandleFight)?.CurFightLay?.isOpen;
    if (isFighting || !windows.noLargeLay()) return RenderMgr.m_Warning.height - ABOVE_BAR;
    return built(GlobalRef.s_Guaji)?.isOpen ? ON_HUNT : PLACE.y;
  }

  private start(markup: string) {
    const line = this.track.addChild(new HTMLDivElement());
    Object.assign(line, { wordWrap: false, fontSize: 24, color: '#ffffff', y: 4 });
    line.innerHTML = markup;
    line.x = this.track.width;
    this.running.push(line);
  }
}
