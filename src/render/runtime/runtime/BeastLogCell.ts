/** An encounter of a player's beast on the island, in two lines. */

import { Box, escapeMarkup, type HTMLDivElement } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { CmnTable } from '#logic/tables/CmnTable';
import type { pbGMAcLog_Line, stBaseItemInfo } from '#netData';
import { playerName } from '#utils/playerName';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';

/**
 * Indexed by `fightret`, in step with COLOURS: result 2 takes the third text and the third colour,
 * so a new result needs an entry in both.
 */
const RESULTS = [102170, 102171, 102172, 102173];
const COLOURS = ['#5f5a60', '#1c6b40', '#1f5590', '#b01c28'];
const [NEWS, AT, BROUGHT] = [102178, 100304, 100697];

export class BeastLogCell extends Box {
  protected override showData(line: pbGMAcLog_Line | null) {
    if (!line) return;
    const { fightret, name, mapname, items } = line;
    const html = this.getChildByName<HTMLDivElement>('html')!;
    const result = cStr(`【${LT(RESULTS[fightret]!)}】`, COLOURS[fightret]!);
    // The line is assigned to innerHTML, where markup characters in a player's name would be
    // parsed instead of shown.
    const who = escapeMarkup(playerName(name));
    const brought = `${LT(BROUGHT)}<br/>${items.map(thing).join(',')}`;
    // Only the first character of the AT text is used, between the player and the place.
    html.innerHTML = `${result}${LT(NEWS)}${who}${LT(AT)[0]}${mapname}${brought}`;
  }
}

/**
 * An item without a table row keeps its count, as `*3` without a name, in the colour of quality 0.
 */
function thing({ itemid, itemcount }: stBaseItemInfo): string {
  const row = CmnTable.GetItemLB(itemid);
  return cStr(`${row?.name ?? ''}*${itemcount}`, QualityDefine.GetColorBigIn(row?.quality ?? 0));
}
