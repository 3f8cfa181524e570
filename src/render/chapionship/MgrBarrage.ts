/** Comments that fly across a championship page in separate lanes. */

import { handler, Label, mainTimer, Tween } from '#engine';
import { ChatDefine } from '#enmu/chat';
import type { Takes } from '#frame/Notice';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import type { stCretChat } from '#netData';
import { RichTextUtils } from '#utils/RichTextUtils';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';

/**
 * Picks chat lines of two chat types off the server stream and lets them drift right to left over
 * a layer of their own. Chat messages and say() both fill one short queue, which a timer started
 * in Opened() empties one line at a time through next(). Closed() stops that timer and removes
 * what is still in flight, so nothing carries on behind a closed page.
 */
const CHANNELS: readonly number[] = [
  ChatDefine.ChatDefine_KuaFuDanMu,
  ChatDefine.ChatDefine_SingleWorldDanMu,
];
const LANES = 4;
const HEIGHT = 40;
/** Speed in px/s, and the delay between two comments in ms. */
const SPEED = 90;
const PAUSE = 900;
const MAX_QUEUED = 20;

export class MgrBarrage extends MgrCmn<Views['championshipComments']> {
  override leavesOthers = true;

  private waiting: string[] = [];
  private lane = 0;

  constructor() {
    super(view('championshipComments'));
  }

  protected override takes(): Takes {
    return {
      '2.9': ({ btChatType, szChatMsg }: stCretChat) => {
        if (CHANNELS.includes(btChatType)) this.say([szChatMsg]);
      },
    };
  }

  /** Adds comments to the queue, as they were sent. Ignored while the page is closed. */
  say(lines: readonly string[]) {
    if (!this.isOpen) return;
    // Keeps the newest 20 lines: with 15 waiting and 10 arriving, the 5 oldest are dropped unseen.
    this.waiting = [...this.waiting, ...lines.map(RichTextUtils.unescape)].slice(-MAX_QUEUED);
  }

  override InitLay() {
    const aboveThePage = { uiStage: RenderMgr.m_Float, fixUI: true, noShield: true, type: 2 };
    StageMgr.GetMe().SetLayCfg(this.uiView!, aboveThePage);
  }
  override Opened() {
    mainTimer.loop(PAUSE, this, this.next);
  }
  override Closed() {
    mainTimer.clear(this, this.next);
    this.waiting = [];
    // Walks a copy, because destroying a label can change the list of children. The tweens go
    // first, so none keeps moving a destroyed label.
    for (const line of [...this.uiView!.children]) {
      Tween.clearAll(line);
      line.destroy();
    }
  }

  private next() {
    const text = this.waiting.shift();
    if (text === undefined) return;
    const layer = this.uiView!;
    const line = layer.addChild(new Label());
    const color = this.getColor();
    Object.assign(line, {
      text,
      fontSize: 24,
      stroke: 4,
      strokeColor: '#1d1921',
      color: '#fff5e3',
    });
    if (color) line.color = color;
    // Four lanes give y = 0, 40, 80 and 120 in turn. A lane is used again after about 3.6 s, or
    // 324 px of travel, so longer comments can overlap.
    this.lane = (this.lane + 1) % LANES;
    line.pos(layer.width, this.lane * HEIGHT);
    // Measured after the text and font size are set, since the width depends on them. A 200 px
    // line on a 1000 px layer travels 1200 px in about 13.3 s.
    const way = layer.width + line.width;
    Tween.to(line, { x: -line.width }, (way / SPEED) * 1000, { done: handler(line, line.destroy) });
  }

  /** Undefined for the default colour. */
  private getColor(): string | undefined {
    const colors = ['#e1d2ba', undefined, '#bee9ff', '#d0620b', '#ffffff'];
    return colors[Math.round(Math.random() * 4)];
  }
}
