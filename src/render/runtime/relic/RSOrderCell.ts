/** A position in a lord's cast order, with its skill. */

import { classOf } from '#classes';
import { Box, type PointerInput } from '#engine';
import type { EntityLeadrole } from '#logic/entity/EntityLeadrole';
import type { LordSkill } from '#logic/entity/lords';
import { resPath } from '#logic/loader/resTypes';
import type { LayCastOrder } from '../../role/relic/LayCastOrder';
import { skillRow } from '../../role/relic/TipLordSkill';

interface Place {
  index: number;
  ins: EntityLeadrole;
  /** Undefined if the position is empty. */
  data?: LordSkill;
  panel: LayCastOrder;
}

export class RSOrderCell extends Box {
  private shown: Place | null = null;
  /**
   * The icon's place within the cell, read once before any drag can move it, so that drop can put
   * it back.
   */
  private home = { x: 0, y: 0 };

  created() {
    const icon = this.getChildByName('imgIcon')!;
    this.home = { x: icon.x, y: icon.y };
    icon.mouseEnabled = true;
    icon.on('press', this, this.take);
    icon.on('click', this, this.clicked);
    icon.on('dragEnd', this, this.drop);
  }

  protected override showData(place: Place | null) {
    this.shown = place;
    if (!place) return;
    const { data, ins, index } = place;
    // An empty position has no skill row, which hides the icon and shows the plus sign instead.
    const skill = data && skillRow(data.skillid, data.skilllev);
    this.fillChildren({
      imgIcon: { visible: !!skill, skin: skill ? resPath('icon', skill.resID) : '' },
      add: { visible: !skill },
      sel: { visible: !!skill && ins.SelSkill === skill.id },
      labName: skill?.name ?? '',
      labNo: `${index + 1}`,
    });
  }

  private take(input: PointerInput) {
    // Lifts the whole cell, since the icon is its child and would otherwise pass beneath cells
    // drawn later. The drop sets it back to 0.
    this.zOrder = 1;
    input.drag(this.getChildByName('imgIcon')!);
  }
  private drop() {
    const icon = this.getChildByName('imgIcon')!;
    // Measured before the icon returns home, as it would otherwise give the starting place instead
    // of where it was let go. An icon of 80 by 80 px is measured at its local point 40, 40.
    const middle = icon.localToGlobal({ x: icon.width / 2, y: icon.height / 2 });
    this.zOrder = 0;
    icon.pos(this.home.x, this.home.y);
    // The cell doesn't reorder anything itself. It reports its own index and the global point, and
    // the panel decides what the drop means.
    this.shown?.panel.dropped(this.shown.index, middle);
  }

  /** The tip also lets the player choose the skill that is cast first. */
  private clicked() {
    const { data, ins } = this.shown ?? {};
    // Nothing opens for an empty position. It also guarantees the skill data needed for the lookup
    // below.
    if (!data || !ins) return;
    const tpl = skillRow(data.skillid, data.skilllev)!;
    classOf('TipLordSkill')
      .getMe()
      .open({ tpl, data: { ins, data, isact: true }, hidebtn: false });
  }
}
