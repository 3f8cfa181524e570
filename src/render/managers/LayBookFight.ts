/** Line-up of a chapter in the challenge book, shown before the fight. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Row } from '#logic/tables/CmnTable';
import { type ComingFight, FightWindow, foesOf } from '../windows/FightWindow';

/**
 * Turns the table row of a chapter into the line-up that FightWindow shows, and hands the fight
 * over to s_FightBook.
 */
export class LayBookFight extends FightWindow<Row<'tiaozhanshu_cp'>> {
  protected shown(): ComingFight {
    const { nameBoss: title, mapID: insid, rwds, cp: power } = this.m_Data!;
    return { title, insid, foe: { ...foesOf(insid), power }, rewards: thingsOf(rwds) };
  }
  override Draw() {
    super.Draw();
    // The fight request names no chapter, so the line-up of another chapter may be viewed but not
    // fought.
    this.uiView!.btnChlg.disabled = !GlobalRef.s_FightBook.isNext(this.m_Data!);
  }
  protected fight() {
    this.TurnOff();
    GlobalRef.s_FightBook.fight();
  }
}
