/** Tells players where they find help. Two editions have one each. */

import { gameArgs } from '#utils/gameArgs';
import { cStr } from '#utils/RichTextUtils';
import { type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';

const GREETING = '遇到麻烦了？告诉我们，马上来帮忙。';

export abstract class ServicePage extends MgrCmn<Views['regularService']> {
  override leavesOthers = true;

  constructor() {
    super(view('regularService'), false);
  }
  override InitLay() {
    const contact = gameArgs.get('contact') ?? '';
    this.uiView!.labContact.innerHTML = `${GREETING}<br/>${cStr(contact, '#8a1f2c', 27)}`;
  }
}
