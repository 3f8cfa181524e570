/**
 * A view nested in another one: either a part of its scene, or a scene of its own if created with a
 * name.
 */

import { View } from '#engine';

export class CusView extends View {
  override created() {
    if (this.scene) super.created();
  }
}
