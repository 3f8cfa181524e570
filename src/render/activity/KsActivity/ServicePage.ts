/** Tells players where to get help. Two editions have their own version. */

import { gameArgs } from '#utils/gameArgs';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';

const GREETING = 270223;

export abstract class ServicePage extends MgrCmn<Views['regularService']> {
  override leavesOthers = true;

  constructor() {
    super(view('regularService'), false);
  }
  override InitLay() {
    const contact = gameArgs.get('contact') ?? '';
    this.uiView!.labContact.innerHTML = `${LT(GREETING)}<br/>${cStr(contact, '#8a1f2c', 27)}`;
  }
}
