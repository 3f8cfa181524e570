/** A source of a resource. A locked one shows its requirement. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Row } from '#logic/tables/CmnTable';
import { RTGotItemCell } from '../runtime/runtime/RTGotItemCell';

export class ResWayCell extends RTGotItemCell {
  protected override showData(way: Row<'tujing_cp'> | null) {
    super.showData(way);
    // The base class has to handle null as well, so it is called first; only the lock needs a way.
    if (!way) return;
    // The button and the padlock exclude each other, and the requirement is cleared for an open
    // way because cells may be reused.
    const isOpen = GlobalRef.s_FOpen.FunOK(way.funid);
    this.fillChildren({
      btnGo: { visible: isOpen },
      padlock: { visible: !isOpen },
      lock: isOpen ? '' : GlobalRef.s_FOpen.OpenDesc(way.funid),
    });
  }
}
