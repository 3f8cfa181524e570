/** A figure with its own shadow, for scenes that draw none. */

import { LazyImage } from '#customUI/LazyImage';
import { resPath } from '#logic/loader/resTypes';
import { RoleBase } from './RoleBase';

export class RoleMonsterShadow extends RoleBase {
  override created() {
    super.created();
    this.initShadow();
  }

  private initShadow() {
    const shadow = this.addChildAt(new LazyImage(resPath('uiBaseImg', 'img_yinying.png')), 0);
    shadow.anchorX = shadow.anchorY = 0.5;
  }
}
