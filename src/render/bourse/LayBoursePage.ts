/** Asks for the page of listings to open. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Taps, type Views, view } from '#views';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';

const NO_PAGE = 200840;

export class LayBoursePage extends TipsCmn<Views['JiaoYiSuoPage'], number> {
  constructor() {
    super(view('JiaoYiSuoPage'));
  }

  override Draw() {
    this.uiView!.inputPage.text = '';
    // The dialog's data is the total number of pages.
    this.uiView!.labPages.text = `共${this.m_Data}页`;
  }

  /**
   * An empty field brings up a message and leaves the dialog open for another try. Otherwise the
   * typed text is turned into a number for ChangePage and the dialog closes.
   */
  private leaf() {
    const page = this.uiView!.inputPage.text;
    if (!page) {
      TipMsg.messageLocal(NO_PAGE);
      return;
    }
    GlobalRef.s_Purchase.ChangePage(Number(page));
    this.TurnOff();
  }

  protected override taps(): Taps<'JiaoYiSuoPage'> {
    return { BtnSure: this.leaf };
  }
}
