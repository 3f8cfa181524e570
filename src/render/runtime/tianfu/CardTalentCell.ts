/**
 * A talent in the tree: it blooms if the hero has it, and a branch connects it with the talent
 * below.
 */

import { Box } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { skillOfTalent, type TalentRow, talentOf } from '#logic/entity/talents';
import { resPath } from '#logic/loader/resTypes';

const MIDDLE = 2;

export class CardTalentCell extends Box {
  private row: TalentRow | null = null;

  created() {
    this.on('click', this, this.choose);
  }
  private choose() {
    if (this.row) GlobalRef.s_TianFu.SelSkill(this.row, this);
  }

  protected override showData(row: TalentRow | null) {
    this.row = row;
    this.visible = !!row;
    if (!row) return;
    const { ActID, hero: card } = GlobalRef.s_TianFu;
    const isActive = ActID.includes(row.id);
    const reached = card?.ntalentunlocklev ?? 0;
    const isNext = row.lev === reached + 1;
    const skill = skillOfTalent(row);
    this.fillChildren({
      ...(skill && { icon: { skin: resPath('icon', skill.resID), gray: !isActive } }),
      name: { ...(skill && { text: skill.name }), color: isActive ? '#ffffff' : '#bcbcbc' },
      lock: { visible: !isActive },
      bloom: { visible: isActive },
      ring: `ui/tianfu/ring${isActive ? '_active' : isNext ? '_next' : ''}.png`,
      limb: this.limbOf(row, isActive, isActive || row.lev > reached),
    });
  }

  /**
   * If no talent of the tier below is active, the branch goes straight up. In the first tier all
   * start from the trunk.
   */
  private limbOf({ lev, idx }: TalentRow, isActive: boolean, visible: boolean) {
    const below = talentOf(GlobalRef.s_TianFu.ActID[lev - 2] ?? 0)?.idx;
    const way = (lev === 1 ? MIDDLE : (below ?? idx)) - idx;
    const name = `${isActive ? 'sap' : 'limb'}${Math.abs(way)}`;
    return { visible, skin: `ui/tianfu/${name}.png`, scaleX: way < 0 ? -1 : 1 };
  }
}
