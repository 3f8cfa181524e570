/** Entry in the list of private conversations. */

import { Box, type Label } from '#engine';
import { playerName } from '#utils/playerName';
import { fitText } from '../runtime/fitText';
import type { Partner } from './ChatLines';

/** Room for a name between those of its neighbours. */
const NAME = 94;

export class RTCellCPM extends Box {
  protected override showData(partner: Partner | null) {
    if (!partner) return;
    const { headId, headframeid: frameId, nLev: level, szName, unread } = partner;
    this.fillChildren({
      person: { dataSource: { headId, frameId, level } },
      tip: { visible: unread > 0 },
    });
    fitText(this.getChildByName<Label>('name')!, playerName(szName), NAME);
  }
}
