/** What people call out flies over a championship's page, each line in a lane of its own. */

import { handler, Label, mainTimer, Tween } from '#engine';
import { ChatDefine } from '#enmu/chat';
import type { Takes } from '#frame/Notice';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import type { stCretChat } from '#netData';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';

const CHANNELS: readonly number[] = [
  ChatDefine.ChatDefine_KuaFuDanMu,
  ChatDefine.ChatDefine_SingleWorldDanMu,
];
const LANES = 4;
const HEIGHT = 40;
/** Pixels a second, and ms from one line to the next. */
const SPEED = 90;
const PAUSE = 900;
const MOST_WAITING = 20;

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

  /** Those that nobody sees are forgotten. */
  say(lines: readonly string[]) {
    if (this.isOpen) this.waiting = [...this.waiting, ...lines].slice(-MOST_WAITING);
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
    this.lane = (this.lane + 1) % LANES;
    line.pos(layer.width, this.lane * HEIGHT);
    const way = layer.width + line.width;
    Tween.to(line, { x: -line.width }, (way / SPEED) * 1000, { done: handler(line, line.destroy) });
  }

  /** None keeps the usual one. */
  private getColor(): string | undefined {
    const colors = ['#e1d2ba', undefined, '#bee9ff', '#d0620b', '#ffffff'];
    return colors[Math.round(Math.random() * 4)];
  }
}
