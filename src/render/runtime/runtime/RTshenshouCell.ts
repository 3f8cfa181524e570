/** An attribute that a beast grants; data: an `Attr`. */

import { HBox } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { resPath } from '#logic/loader/resTypes';

export class RTshenshouCell extends HBox {
  protected override showData(attr: Attr | null) {
    if (!attr) return;
    const { type, value } = attr;
    // Type 0 leaves the icon empty, while type 3 uses "img1_attr3.png". The value is rounded
    // before it is formatted, so 12.6 is passed on as 13.
    this.fillChildren({
      icon: type ? resPath('uiAtlasClip', 'xiulian', `img1_attr${type}.png`) : '',
      name: AttrKind.GetAttrName(type),
      value: AttrKind.GetAttrShowStr(type, Math.round(value)),
    });
  }
}
