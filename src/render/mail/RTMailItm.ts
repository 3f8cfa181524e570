/** A letter in the list. */

import { Box } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { stMailSummary } from '#netData';
import { ageOf, expiryOf } from './mailTimes';

/**
 * Shows a letter's summary as a row whose pictures depend on whether it was read, and passes that
 * same summary on when the row is tapped.
 */
export class RTMailItm extends Box {
  created() {
    this.on('click', this, this.read);
  }
  private read() {
    // A row without data ignores taps.
    if (this.dataSource) GlobalRef.s_MainMgr.read(this.dataSource);
  }

  protected override showData(mail: stMailSummary | null) {
    if (!mail) return;
    // A read letter keeps imgTip while it still has attachments.
    const { boRead, boAccessory, szTitle } = mail;
    this.fillChildren({
      imgMail: `ui/youjian/${boRead ? 'yidu' : 'weidu'}.png`,
      imgeback: `ui/baseImg/row${boRead ? '_pale' : ''}.png`,
      imgTip: { visible: !boRead || boAccessory },
      labTitle: szTitle,
      labTime: ageOf(mail),
      labExpire: expiryOf(mail),
    });
  }
}
