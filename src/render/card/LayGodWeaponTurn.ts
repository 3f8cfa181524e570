/** Turns an artifact into another of its quality, which keeps its level. */

import { mainTimer } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { fellowsOf, hasTurnedEnough, pauseAfter } from '#logic/entity/artifacts';
import type { EntityItem } from '#logic/entity/EntityItem';
import { artifactStep } from '#logic/entity/gearAttrs';
import { makeItem } from '#logic/entity/ItemTool';
import { serverSeconds } from '#utils/player';
import { ChangeList, type Choice } from '../item/ChangeList';

const MINUTE = 60;

export class LayGodWeaponTurn extends ChangeList<EntityItem> {
  constructor() {
    super('artifactTurn');
  }

  protected get worn(): Choice {
    return { ...this.choice(this.m_Data!.dwBaseId), word: '当前', isLocked: true };
  }
  protected get others(): Choice[] {
    // Read once, so that all rows show the same word and are locked together.
    const barrier = this.barrier;
    return fellowsOf(this.m_Data!.dwBaseId).map((id) => ({
      ...this.choice(id),
      word: barrier ?? '转化',
      isLocked: !!barrier,
    }));
  }
  /**
   * Looks up the other artifact at the level of this one, because turning keeps the level. This
   * way the scores in the list compare like with like.
   */
  private choice(id: number): Choice {
    const { param1: level } = this.m_Data!;
    const { attr = [], cp: score = 0 } = artifactStep(id, level) ?? {};
    return { id, item: makeItem(id), level, attrs: attr, score };
  }

  /** Why it can't turn now, in place of the button's label. */
  private get barrier(): string | undefined {
    const { turns } = GlobalRef.s_GodWeapon;
    // The daily limit comes first, since waiting out the pause wouldn't help once it is reached.
    if (hasTurnedEnough(turns)) return '明日再来';
    const pause = pauseAfter(turns, serverSeconds());
    // Rounds up to whole minutes: 61 seconds show as 2 minutes, 60 as 1. No pause gives undefined,
    // which unlocks the rows.
    return pause ? `等${Math.ceil(pause / MINUTE)}分钟` : undefined;
  }

  override Draw() {
    super.Draw();
    const pause = pauseAfter(GlobalRef.s_GodWeapon.turns, serverSeconds());
    // Redraws when the number of minutes in the label changes. With 150 seconds left it shows 3
    // and waits 30 seconds; with 120 left the remainder is 0, so it waits a full minute instead of
    // firing at once.
    if (pause) mainTimer.once((pause % MINUTE || MINUTE) * 1000, this, this.redraw);
  }

  protected wear(target: number) {
    const { i64Id: srcitemonlyid } = this.m_Data!;
    // The request also names the hero who wears the artifact.
    const cardonlyid = GlobalRef.s_CEquipMgr.getCardOidByEquip(srcitemonlyid);
    this.send2svr('3.183', { srcitemonlyid, cardonlyid, targetitemid: target });
  }
  /**
   * Does nothing, as this list only turns artifacts.
   */
  protected takeOff() {}
}
