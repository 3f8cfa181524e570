/** Announcements that scroll across the top of the screen. Hidden while there are none. */

import { Box, HTMLDivElement, mainTimer, Node, Shape, stage } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { RoleHeadBox } from '../runtime/runtime/RoleHeadBox';
import { StageMgr } from '../StageMgr';

const PLACE = { width: 630, height: 34 };
/** In the city it covers only the player's name and power. */
const ON_STRIP = 5;
const BESIDE_HEAD = 38;
const CORNER = 8;
/** In fights there is only room between the lords' skills and the bottom bar. */
const ABOVE_BAR = 138;
/** Above windows there is only room at the top edge. */
const OVER_WINDOW = 24;
/** Pages have names and titles at the top, so it runs just above the bottom bar. */
const ON_EDGE_OF_BAR = 140;
/** Opaque, so that nothing shows through the text. */
const GROUND = { fill: '#120d26' };
/** Speed in px/s, and the distance between two announcements. */
const SPEED = 110;
const GAP = 90;

/** Queue limit: otherwise they would pile up while the page is hidden. */
const MAX_QUEUED = 5;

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
    if (this.waiting.length > MAX_QUEUED) this.waiting.shift();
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
    // Pause during the start screen, fight results and other great moments, and while the chat is
    // open, whose buttons it would cover.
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
