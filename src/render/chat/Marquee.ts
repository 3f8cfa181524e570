/** Announcements that run over the top of the screen, one behind the other. It is gone while there are none. */

import { Box, HTMLDivElement, mainTimer, Node, Shape, stage } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { RoleHeadBox } from '../runtime/runtime/RoleHeadBox';
import { StageMgr } from '../StageMgr';

const PLACE = { width: 630, height: 34 };
/** Elsewhere lies what is looked at or tapped: it runs over the player's name and strength. */
const ON_STRIP = 5;
const BESIDE_HEAD = 38;
const CORNER = 8;
/** Fights have no strip, but a little room between the lords with their skills and the lower bar. */
const ABOVE_BAR = 138;
/** Over the dark around a window there is room at the upper edge only. */
const OVER_WINDOW = 24;
/** Pages without a strip have names and titles up there: it runs between their last buttons and the signs on the lower bar. */
const ON_EDGE_OF_BAR = 140;
/** What lies below doesn't shine through the words. */
const GROUND = { fill: '#120d26' };
/** Pixels a second, and between two announcements. */
const SPEED = 110;
const GAP = 90;

/** So many wait at most: behind a hidden page, or a long moment, they would pile up for minutes. */
const MOST_WAITING = 5;

export class Marquee extends Box {
  private readonly waiting: string[] = [];
  private readonly running: HTMLDivElement[] = [];
  private readonly track = new Node();
  private since = 0;

  created() {
    const { width, height } = PLACE;
    const ground = new Shape().rect(0, 0, width, height, GROUND, CORNER);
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
    if (this.waiting.length > MOST_WAITING) this.waiting.shift();
    if (this.parent) return;
    const layer = RenderMgr.m_Warning;
    layer.addChild(this);
    this.since = mainTimer.now;
    stage.on('frame', this, this.step);
  }

  private step() {
    const { now } = mainTimer;
    const way = (SPEED * (now - this.since)) / 1000;
    this.since = now;
    // Nothing runs over the picture of the start, the end of a fight or any other great moment; nor over the chat's own
    // buttons.
    const { isCovered } = RenderMgr.MgrShows.getGameStage();
    this.visible = !isCovered && !StageMgr.GetMe().showsMoment && !isChatOpen();
    if (!this.visible) return;
    this.findLane();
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

  private findLane() {
    const { width, height } = RenderMgr.m_Warning;
    const isOnStrip = !!RoleHeadBox.visiblePortrait;
    this.x = (width - PLACE.width) / 2 + (isOnStrip ? BESIDE_HEAD : 0);
    this.y = isOnStrip ? ON_STRIP : withoutStrip(height);
  }

  private start(markup: string) {
    const line = this.track.addChild(new HTMLDivElement());
    Object.assign(line, { wordWrap: false, fontSize: 22, color: '#ffffff', y: 4 });
    line.innerHTML = markup;
    line.x = this.track.width;
    this.running.push(line);
  }
}

const isChatOpen = () => GlobalRef.s_ChatMgr.isOpen || GlobalRef.s_ClanChat.isOpen;

function withoutStrip(height: number): number {
  const screens = StageMgr.GetMe();
  if (screens.showsWindow) return OVER_WINDOW;
  return height - (screens.noLargeLay() ? ABOVE_BAR : ON_EDGE_OF_BAR);
}
