/** A lord who can join a line-up, with the skills in cast order. */

import { Box, type PointerInput } from '#engine';
import type { EntityLeadrole } from '#logic/entity/EntityLeadrole';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { resPath } from '#logic/loader/resTypes';
import { LT } from '#utils/StrUtils';

/**
 * What a row needs to draw a lord. The cell keeps no state of its own beyond the last one of
 * these.
 */
interface Shown {
  data: EntityLeadrole;
  /** The lord has been awakened. */
  acted: boolean;
  isEquiped: boolean;
  /** Name of the line-up that the lord has joined, this one or another. */
  teamEquip: string;
  choose(): void;
}

const [TAKE, ASLEEP, IS, IN_IT] = [100799, 100800, 100801, 100802];

export class RelicOperCell extends Box {
  private shown: Shown | null = null;

  created() {
    this.on('click', this, this.clicked);
  }

  protected override showData(shown: Shown | null) {
    this.shown = shown;
    if (!shown) return;
    const { data, acted, isEquiped, teamEquip } = shown;
    const { name = '', icon = '' } = data.tblChar ?? {};
    // Empty positions of the cast order have itemid 0 and are left out, so the remaining skills
    // move together: 7, 0, 9 shows two icons.
    const skills = data.m_SkillOrder.filter(({ itemid }) => itemid);
    const skin = resPath('icon', icon);
    // The pictures ctn and chosen share a skin, and just one of them is visible, as with the
    // buttons act and drop. A lord in another line-up shows that team's name but still has the
    // button to take him; one who sleeps is grey, with that button disabled.
    this.fillChildren({
      ctn: { skin, gray: !acted, visible: !isEquiped },
      chosen: { skin, visible: isEquiped },
      label: name,
      name: acted ? `Lv.${data.lev}` : '',
      team: isEquiped || teamEquip ? LT(IS) + teamEquip + LT(IN_IT) : '',
      listSkill: {
        array: skills.map(({ itemid, itemcount }) => new EntitySkill(itemid, itemcount).readTbl()),
      },
      drop: { visible: isEquiped },
      act: { visible: !isEquiped, disabled: !acted, label: LT(acted ? TAKE : ASLEEP) },
    });
  }

  private clicked({ target }: PointerInput) {
    // Both buttons call the same function, so whoever supplies it has to tell joining from
    // leaving.
    if (target.name === 'act' || target.name === 'drop') this.shown?.choose();
  }
}
