/**
 * Moves the node to which a scene attaches it in mini-games, whose hosts cover the upper right
 * corner with buttons of their own. On pages with the player's strip, the strip makes room for them
 * (`RoleHeadBox`); all others use the piece `ClearOfHost`.
 */

import { Script } from '#engine';
import { PlatformInterface } from '#logic/plat/PlatformInterface';

export class ClearOfHost extends Script {
  /** Distance in px. */
  _x = '0';
  _y = '0';

  override awake() {
    if (!PlatformInterface.getMe().m_WX) return;
    const { owner } = this;
    owner.x += Number(this._x);
    if (owner.top === undefined) owner.y += Number(this._y);
    else owner.top += Number(this._y);
  }
}
