/** Tells players where to get help. Two editions have their own version. */

import { gameArgs } from '#utils/gameArgs';
import { cStr } from '#utils/RichTextUtils';
import { type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';

export abstract class ServicePage extends MgrCmn<Views['regularService']> {
  override leavesOthers = true;

  constructor() {
    super(view('regularService'), false);
  }
  override InitLay() {
    const contact = gameArgs.get('contact') ?? '';
    this.uiView!.labContact.innerHTML =
      `遇到麻烦了？告诉我们，马上来帮忙。<br/>${cStr(contact, '#8a1f2c', 27)}`;
  }
}
