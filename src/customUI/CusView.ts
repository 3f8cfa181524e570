/** A view that lies in another one: a part of its scene, or a scene of its own when it is made with the name of one. */

import { View } from '#engine';

export class CusView extends View {
  override created() {
    if (this.scene) super.created();
  }
}
