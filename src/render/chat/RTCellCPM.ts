/** Entry in the list of private conversations. */

import { Box } from '#engine';
import { playerName } from '#utils/playerName';
import type { Partner } from './ChatLines';

export class RTCellCPM extends Box {
  protected override showData(partner: Partner | null) {
    if (!partner) return;
    const { headId, headframeid: frameId, nLev: level, szName, unread } = partner;
    this.fillChildren({
      person: { dataSource: { headId, frameId, level } },
      name: playerName(szName),
      tip: { visible: unread > 0 },
    });
  }
}
