/** A cell of the server list: name, load, and an arrow that shows the player's character there. */

import { Box, type Button, type Image, type Node } from '#engine';
import { getSrvName, type ServerEntry } from '#enmu/startor/LoginDefine';
import { resPath } from '../../loader/resTypes';

/** Flag in a server's state: closed for maintenance. */
const CLOSED = 8;

/** Icons by state: smooth, busy, crowded. */
const lamps: Record<number, number> = { 1: 1, 2: 2, 4: 3 };
const CLOSED_LAMP = 4;

export function isClosed({ state }: ServerEntry): boolean {
  return (state & CLOSED) > 0;
}

/** Path of the icon for a server's load. */
export function getSrvStateRes(entry: ServerEntry): string {
  const lamp = isClosed(entry) ? CLOSED_LAMP : lamps[entry.state];
  return lamp ? resPath('uiAtlasClip', 'denglu', `img_state${lamp}.png`) : '';
}

export class SrvItem extends Box {
  /** Null for unused cells. */
  entry: ServerEntry | null = null;

  get arrow(): Node {
    return this.getChildByName('boxArrow')!.getChildByName('imgArrow')!;
  }

  protected override showData(entry: ServerEntry | null) {
    this.entry = entry;
    if (!entry) return;
    this.getChildByName<Button>('btnName')!.label = getSrvName(entry);
    this.getChildByName<Image>('imgState')!.skin = getSrvStateRes(entry);
    this.getChildByName('boxArrow')!.visible = !!entry.role;
  }
}
