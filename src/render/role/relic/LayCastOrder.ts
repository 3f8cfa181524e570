/**
 * The order in which a lord casts skills. The player can swap slots by dragging, and adds a skill
 * by tapping it.
 */

import type { Point } from '#engine';
import type { EntityLeadrole } from '#logic/entity/EntityLeadrole';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { orderId, skillsOf } from '#logic/entity/lords';
import { type Views, view } from '#views';
import { TipMsg } from '../../tips/TipMsg';
import { TipsCmn } from '../../tips/TipsCmn';

const EMPTY_STAYS = 100212;

/**
 * The window never changes the lord's order itself. Swaps and additions are sent to the server as
 * a complete new order, and the slots are drawn again on `circleUpdate`.
 */
export class LayCastOrder extends TipsCmn<Views['keji2'], EntityLeadrole> {
  constructor() {
    super(view('keji2'));
  }

  protected override takes() {
    return { circleUpdate: this.lordsChanged };
  }
  private lordsChanged() {
    // The update can also come while the window is closed, when there may be no view to draw into.
    if (this.isOpen) this.Draw();
  }

  /**
   * The position in this list is the slot's index in the order.
   */
  private get places() {
    const { boxSkill0, boxSkill1, boxSkill2, boxSkill3 } = this.uiView!;
    return [boxSkill0, boxSkill1, boxSkill2, boxSkill3];
  }
  /**
   * Builds a new array on each access, so callers can rearrange it without touching the lord's
   * data. 0 stands for an empty slot.
   */
  private get order(): number[] {
    return this.m_Data!.m_SkillOrder.map(({ itemid }) => itemid);
  }

  override Draw() {
    const { labRelicName, listGradeRS } = this.uiView!;
    const ins = this.m_Data!;
    const { order } = this;
    const nodes = skillsOf(ins.index);
    labRelicName.text = ins.tblChar?.name ?? '';
    this.places.forEach((place, index) => {
      const data = nodes.find(({ skillid }) => skillid === order[index]);
      place.dataSource = { index, ins, data, panel: this };
    });
    // Only skills outside the order are offered, which is what prevents duplicates: `addSkill`
    // doesn't check for them.
    const others = ins.AllSkill.filter(({ SkillId }) => !order.includes(SkillId));
    listGradeRS.array = others.map(({ SkillId, SkillLev }) =>
      Object.assign(new EntitySkill(SkillId, SkillLev).readTbl(), {
        use: () => this.addSkill(SkillId),
      }),
    );
  }

  /** Swaps two slots after a drag that ended at a point of the stage. */
  dropped(from: number, point: Point) {
    // The point is converted to each slot's own coordinates. Left and top edges count as inside,
    // right and bottom ones don't; outside all slots the result is -1 and the drag has no effect.
    const to = this.places.findIndex((place) => {
      const { x, y } = place.globalToLocal(point);
      return x >= 0 && x < place.width && y >= 0 && y < place.height;
    });
    if (to >= 0 && to !== from) this.checkChangeOrder(from, to);
  }

  checkChangeOrder(from: number, to: number) {
    const { order } = this;
    // Both slots must be filled, so a skill can't be dragged to an empty slot.
    if (!order[from] || !order[to]) return TipMsg.messageLocal(EMPTY_STAYS);
    [order[from], order[to]] = [order[to]!, order[from]!];
    this.save(order);
  }

  private addSkill(skill: number) {
    const { order } = this;
    const free = order.indexOf(0);
    // Takes the first empty slot, or replaces the last skill if there is none: adding 15 to [11,
    // 0, 13, 0] gives [11, 15, 13, 0], and to [11, 12, 13, 14] gives [11, 12, 13, 15].
    order[free < 0 ? order.length - 1 : free] = skill;
    this.save(order);
  }

  /**
   * The request lists rows of `chooseskill_cp`. A skill without a row would clear the whole order.
   */
  private save(order: readonly number[]) {
    const { index: godindex } = this.m_Data!;
    // Empty slots stay 0, and -1 marks a skill without a row. A single -1 stops the whole request.
    const tecid = order.map((skill) => (skill ? (orderId(godindex, skill) ?? -1) : 0));
    if (tecid.includes(-1)) TipMsg.messageLocal(EMPTY_STAYS);
    else this.send2svr('3.54', { godindex, tecid });
  }
}
