/** The player's capacity for heroes, and the next extension. */

import type { Label, Node } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { GetLB } from '#logic/tables/CmnTable';

/** Returns undefined if no more extensions can be bought. */
export const nextRoom = () => GetLB('buyherobag_cp').find(GlobalData.data.BagBuyTime + 1);

export function drawRoom({ labGrid, btnAddGrid }: { labGrid: Label; btnAddGrid: Node }) {
  labGrid.text = `${EntityCardMgr.getMe().Cards.length}/${GlobalData.data.BagSize}`;
  btnAddGrid.visible = !!nextRoom();
}
