/**
 * General-purpose dialog above all panels. Each call opens a new one, unless the same one is still
 * loading:
 *
 *   TipBox.STip(LT(101209), handler(this, this.openGuild));
 *
 * The message is rich text: escape names and other external input with `cStr`.
 */

import { create, type Handler, mainTimer } from '#engine';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { free } from '../free';
import { aboveAll } from '../LayCfg';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { openBesideFinger } from './besideFinger';
import { setMessage } from './setMessage';

type Text = string | null | undefined;
type Answer = Handler | null | undefined;

interface Options {
  /** Rich text. */
  content: string;
  title?: string;
  strSure?: string;
  cancelStr?: string;
  /** Offers no way to decline. */
  onlyBtn?: boolean;
  sureCB?: Answer;
  cancelCB?: Answer;
}

/** Space above the content for the title, and below it for the buttons, in px. */
const TOP = 92;
const BUTTONS = 150;
const MIN_HEIGHT = 380;
const WIDTH = 440;

export class TipBox extends MgrCmn<Views['tongyongquerenkuang1']> {
  private m_BtnSureCB: Answer;
  private m_CancelCB: Answer;
  /** Whether a tap beside the dialog and the back key close it without an answer. */
  canBeIgnored = false;

  constructor(
    private readonly m_Title: Text,
    private readonly m_Content: string,
    private readonly m_BtnSureStr?: Text,
    private readonly m_hideCancel = false,
    private readonly m_CancelStr?: Text,
    private readonly m_CancelDesc?: Text,
    private readonly m_bTest = false,
    /** Seconds until the confirm button is enabled. */
    private m_TimeLeft = 0,
    private readonly m_LineH = 0,
    private readonly m_hideSure = false,
  ) {
    super(view('tongyongquerenkuang1'), false);
  }

  static STip(
    html: string,
    onConfirm?: Answer,
    onCancel?: Answer,
    title?: Text,
    confirmLabel?: Text,
    onlyConfirm = false,
    cancelLabel?: Text,
    cancelDesc?: Text,
    showInput = false,
    countdown = 0,
    lineHeight = 0,
    hideConfirm = false,
  ): TipBox {
    const box = create(
      TipBox,
      title,
      html,
      confirmLabel,
      onlyConfirm,
      cancelLabel,
      cancelDesc,
      showInput,
      countdown,
      lineHeight,
      hideConfirm,
    );
    return box.ask(onConfirm, onCancel);
  }

  /** `STip` with named options. */
  static tip({ content, title, strSure, cancelStr, onlyBtn, sureCB, cancelCB }: Options): TipBox {
    const sure = strSure ?? LT(100287);
    return create(TipBox, title ?? LT(100261), content, sure, onlyBtn, cancelStr).ask(
      sureCB,
      cancelCB,
    );
  }

  /**
   * Quick taps ask again while the dialog is still loading. Then it appears once, with the latest
   * answers.
   */
  private ask(onConfirm: Answer, onCancel: Answer): TipBox {
    const box = this.sameComing(onConfirm) ?? this;
    box.m_BtnSureCB = onConfirm;
    box.m_CancelCB = onCancel;
    if (box === this) this.TurnOn();
    return box;
  }
  /** The cells of a list ask the same about different things. */
  private sameComing(onConfirm: Answer): TipBox | undefined {
    const coming = StageMgr.GetMe().queue.coming.filter((one) => one instanceof TipBox);
    return coming.find(
      ({ m_Content, m_BtnSureCB }) =>
        m_Content === this.m_Content && m_BtnSureCB?.owner === onConfirm?.owner,
    );
  }

  // ---- display ---------------------------------------------------------------------------------

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, aboveAll());
  }

  override Opened() {
    this.ResetBaseShow();
    this.fit();
    openBesideFinger(this.uiView!.boxComp, this.uiView!.btnConfirm);
    this.uiView!.ani1.play(0, false);
    if (this.m_TimeLeft > 0) mainTimer.loop(1000, this, this.count);
    this.showTimeLeft();
  }

  private ResetBaseShow() {
    const { labTitle, labDesc, htmlDesc, boxInput, inputTexs } = this.uiView!;
    const { btnConfirm, btnCancel } = this.uiView!;
    labTitle.text = this.m_Title || LT(100750);
    if (this.m_LineH) labDesc.lineHeight = this.m_LineH;
    setMessage(labDesc, this.m_Content, WIDTH);
    htmlDesc.innerHTML = this.m_CancelDesc ?? '';
    htmlDesc.visible = !!this.m_CancelDesc;
    boxInput.visible = inputTexs.visible = this.m_bTest;
    btnConfirm.visible = !this.m_hideSure;
    btnCancel.visible = !this.m_hideCancel;
    btnCancel.label = this.m_CancelStr || LT(100376);
  }

  /** Fits the window's height to the content. */
  private fit() {
    const { boxComp, boxContent } = this.uiView!;
    const chrome = TOP + (this.m_hideSure && this.m_hideCancel ? TOP - 34 : BUTTONS);
    boxComp.height = Math.max(MIN_HEIGHT, boxContent.height + chrome);
    boxContent.y = TOP + (boxComp.height - chrome - boxContent.height) / 2;
  }

  // ---- countdown -------------------------------------------------------------------------------

  private count() {
    this.m_TimeLeft--;
    if (this.m_TimeLeft <= 0) mainTimer.clear(this, this.count);
    this.showTimeLeft();
  }

  private showTimeLeft() {
    const { btnConfirm } = this.uiView!;
    const label = this.m_BtnSureStr || LT(100366);
    btnConfirm.label = this.m_TimeLeft > 0 ? `${label}(${this.m_TimeLeft})` : label;
    btnConfirm.disabled = this.m_TimeLeft > 0;
  }

  // ---- answers ---------------------------------------------------------------------------------

  protected override taps(): Taps<'tongyongquerenkuang1'> {
    return {
      btnConfirm: () => this.answer(this.m_BtnSureCB),
      ...free({ btnCancel: () => this.answer(this.m_CancelCB) }),
      bg: this.click2Close,
    };
  }

  override get isQuestion() {
    return !this.m_hideCancel || !!this.m_CancelCB;
  }
  /** A tap beside the dialog or the back key declines, if that is possible. */
  override click2Close() {
    if (this.canBeIgnored) this.TurnOff();
    else if (this.isQuestion) this.answer(this.m_CancelCB);
  }

  private answer(done: Answer) {
    if (!this.isOpen) return;
    this.TurnOff();
    done?.run();
  }

  /** Dialogs aren't reused. */
  override Closed() {
    mainTimer.clearAll(this);
    mainTimer.callLater(this, this.destroy);
  }
}
