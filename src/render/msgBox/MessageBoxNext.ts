/** A message above all panels with three possible answers. */

import type { Handler } from '#engine';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { type Taps, type Views, view } from '#views';
import { StageMgr } from '../StageMgr';
import { TipsCmn } from '../tips/TipsCmn';

interface Asked {
  msg: string;
  fun1: Handler | null | undefined;
  fun2: Handler | null | undefined;
  fun3: Handler | null | undefined;
  align: 'left' | 'center' | 'right';
  /** Labels of the second and third button. */
  labels: readonly [string, string];
}

/** Vertical centre of the message, in px. */
const MIDDLE = 59;
/** Height of the window, and of the longest message that fits, in px. */
const HEIGHT = 420;
const ROOM = 180;

export class MessageBoxNext extends TipsCmn<Views['messageBoxNext'], Asked> {
  constructor() {
    super(view('messageBoxNext'), false);
  }

  static showMsg(
    msg: string,
    onCancel?: Handler | null,
    onConfirm?: Handler | null,
    onNext?: Handler | null,
    align: Asked['align'] = 'left',
    labels: Asked['labels'] = ['确定', '下一个'],
  ) {
    const answers = { fun1: onCancel, fun2: onConfirm, fun3: onNext };
    MessageBoxNext.getMe().open({ msg, ...answers, align, labels });
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { uiStage: RenderMgr.m_TpLay, hideSheildTip: true });
    lay.htmlDesc.lineHeight = 28;
  }

  override Draw() {
    const { boxComp, htmlDesc, btnConfirm, btnNext, ani1 } = this.uiView!;
    const { msg, align, fun3, labels } = this.m_Data!;
    htmlDesc.align = align;
    htmlDesc.innerHTML = msg;
    htmlDesc.y = MIDDLE - htmlDesc.height / 2;
    boxComp.height = HEIGHT + Math.max(0, htmlDesc.height - ROOM);
    [btnConfirm.label, btnNext.label] = labels;
    btnNext.visible = !!fun3;
    ani1.play(0, false);
  }

  protected override taps(): Taps<'messageBoxNext'> {
    const { fun1, fun2, fun3 } = this.m_Data!;
    return {
      btnCancel: () => this.answer(fun1),
      btnConfirm: () => this.answer(fun2),
      btnNext: () => this.answer(fun3),
      imgAdptBg: () => this.answer(),
    };
  }
  private answer(done?: Handler | null) {
    if (!this.isOpen) return;
    const asked = this.m_Data;
    done?.run();
    // The answer may have opened the next message, which must stay.
    if (this.m_Data === asked) this.TurnOff();
  }
}
