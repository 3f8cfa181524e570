/** Speech bubble of the tutorial beside its target. */

import { mainTimer, type Node } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { resPath } from '#logic/loader/resTypes';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';

const ABOVE_THE_EVENING = 101;
/** Default speaker 云川. */
const GUIDE = '190350';
/** Vertical offset from the centre of the screen or target. */
const BELOW_MIDDLE = 13;
/** Distance from the target, which leaves room for the hand. */
const GAP = 90;
const UPPER_EDGE = 110;

export class SmallQiPao extends MgrCmn<Views['yindaoqipao']> {
  override leavesOthers = true;

  private _Content = '';
  private offset = { x: 0, y: 0 };
  private _tar: Node | undefined;
  private speaker = GUIDE;

  constructor() {
    super(view('yindaoqipao'));
  }

  /** `speaker` is a hero template. */
  ShowTip(text: string, x: number, y: number, target?: Node, speaker = '') {
    this.speaker = speaker || GUIDE;
    this._Content = text;
    this.offset = { x, y };
    this._tar = target;
    this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    const options = { noShield: true, noTween: true, strict4Close: true, isIgnore: true, type: 2 };
    StageMgr.GetMe().SetLayCfg(lay, { ...options, fixUI: true, uiStage: RenderMgr.m_TpLay });
    lay.zOrder = ABOVE_THE_EVENING;
  }
  override Opened() {
    const { ani1, thecontent, imgGuide, boxHead, imgHead } = this.uiView!;
    thecontent.text = '';
    imgGuide.visible = this.speaker === GUIDE;
    boxHead.visible = !imgGuide.visible;
    const figure = this.speaker.slice(0, 4);
    imgHead.skin = boxHead.visible ? resPath('icon', `head1_${figure}.png`) : '';
    this.place();
    RenderMgr.m_TpLay.on('resize', this, this.turned);
    ani1.play(0, false);
    ani1.once('stopped', this, this.write);
  }
  override Closed() {
    RenderMgr.m_TpLay.off('resize', this);
  }
  override MClick() {
    GlobalRef.s_YinDao.ChkSkip();
  }
  /** Completes the text. Returns false if it is complete already. */
  finish(): boolean {
    const { ani1, thecontent } = this.uiView ?? {};
    if (!this.isOpen || !thecontent || thecontent.isComplete(this._Content)) return false;
    ani1!.offAll(this);
    thecontent.tickText(this._Content);
    thecontent.endTick();
    return true;
  }
  private write() {
    if (this.isOpen) this.uiView!.thecontent.tickText(this._Content);
  }

  /** Wait until the target has moved. */
  private turned() {
    mainTimer.callLater(this, this.replace);
  }
  private replace() {
    if (this.isOpen) this.place();
  }
  /** Uses the row's position, otherwise above or below the target, always within the screen. */
  private place() {
    const lay = this.uiView!;
    const { m_TpLay: layer } = RenderMgr;
    const { _tar: target } = this;
    const { x, y } = this.offset;
    const top = target ? layer.globalToLocal(target.localToGlobal({ x: 0, y: 0 })).y : 0;
    const height = target?.height ?? layer.height;
    const lowest = layer.height - lay.height;
    const above = top - GAP - lay.height;
    const below = top + height + GAP;
    const isFree = !target || !!y;
    const place = isFree ? top + height / 2 + BELOW_MIDDLE + y : above > UPPER_EDGE ? above : below;
    lay.pos((layer.width - lay.width) / 2 + x, Math.min(place, lowest));
  }

  DoClose() {
    this._tar = undefined;
    this.TurnOff();
  }
}
