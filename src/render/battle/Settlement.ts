/** Base of result screens without a fight: rewards and gained experience. */

import { handler, mainTimer, Tween } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityItem } from '#logic/entity/EntityItem';
import { GetLB } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { EffUtils } from '../eff/EffUtils';
import { moveToFinger } from '../msgBox/besideFinger';
import { StageMgr } from '../StageMgr';
import { TipsCmn } from '../tips/TipsCmn';

interface Gain {
  oldLevel: number;
  oldExp: number;
  addExp: number;
  items: readonly EntityItem[];
}

const FILL_MS = 500;

export class Settlement<Data extends Gain = Gain> extends TipsCmn<Views['jiesuan'], Data> {
  override readonly comesLast = true;

  constructor() {
    super(view('jiesuan'));
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { strict4Close: true, isMoment: true });
  }

  override Opened() {
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_GotItem);
    const { effCast, ani1 } = this.uiView!;
    ani1.play(0, false);
    effCast.destroyChildren();
    const light = EffUtils.playSkEffect(effCast, '11008', 'show');
    light.clock = mainTimer;
    light.once('stopped', this, this.shine);
    this.Draw();
  }
  private shine() {
    EffUtils.playSkEffect(this.uiView!.effCast, '11008', 'loop', true).clock = mainTimer;
  }

  override Draw() {
    this.uiView!.listItems.array = [...this.m_Data!.items];
    moveToFinger(this.uiView!.boxFinger);
    this.fill(this.m_Data!.oldLevel, this.m_Data!.oldExp, this.m_Data!.addExp);
  }

  /**
   * Animates the experience bar from the old value to the new one, starting over at each new level.
   */
  private fill(level: number, exp: number, added: number) {
    const { labLev, labExp, imgProcess, imgProcessBack } = this.uiView!;
    const needed = GetLB('jingyan_cp').find(level)?.lvlUpExp || 0;
    const total = exp + added;
    const widthAt = (amount: number) =>
      Math.round(imgProcessBack.width * (needed ? Math.min(1, amount / needed) : 1));
    labLev.text = StrUtils.ToLev(level);
    labExp.text = needed ? `${Math.min(needed, total)}/${needed}　+${this.m_Data!.addExp}` : '';
    imgProcess.width = widthAt(exp);
    const rises = needed > 0 && total >= needed;
    Tween.clearAll(imgProcess);
    Tween.to(imgProcess, { width: widthAt(total) }, FILL_MS, {
      ...(rises && { done: handler(this, this.fill, [level + 1, 0, total - needed]) }),
    });
  }

  override Closed() {
    mainTimer.clearAll(this);
    Tween.clearAll(this.uiView!.imgProcess);
    this.uiView!.effCast.destroyChildren();
  }

  protected override taps(): Taps<'jiesuan'> {
    return {
      btnConfirm: this.TurnOff,
      dianjiquyu: this.TurnOff,
      boxFinger: this.TurnOff,
    };
  }
}
