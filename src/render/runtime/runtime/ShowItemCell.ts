/** An item's picture and count, from a string such as "207012_5". A tap opens the item's tip. */

import { classOf } from '#classes';
import { Box, type Image, type Label, type PointerEventName, type PointerInput } from '#engine';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable } from '#logic/tables/CmnTable';

export class ShowItemCell extends Box {
  private id = 0;

  protected override showData(data: string | null) {
    if (!data) return;
    const [id, count = ''] = data.split('_');
    this.id = Number(id);
    const icon = CmnTable.GetItemLB(this.id)?.icon;
    this.getChildByName<Image>('img')!.skin = icon ? resPath('icon', `${icon}.png`) : '';
    const label = this.getChildByName<Label>('lab')!;
    label.fontSize = 24;
    label.text = count === '1' ? '' : count;
  }

  override pointed(event: PointerEventName, input: PointerInput) {
    super.pointed(event, input);
    if (event === 'click' && this.id) classOf('TipItm').getMe().openId(this.id);
  }
}
