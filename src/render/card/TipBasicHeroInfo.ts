/** Describes a hero: name, quality, power, attributes and skills. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { StageMgr } from '../StageMgr';
import { nameLook } from '../tips/itemName';
import { TipsCmn } from '../tips/TipsCmn';

/**
 * Draws the hero that it is opened with. The attributes come through attrsOf, which a subclass can
 * override, and the power and the attribute list both use that one result, so they agree with each
 * other. The skills are read from the hero's template and not from what the hero has learned.
 */
export class TipBasicHeroInfo extends TipsCmn<Views['yingxiongshendian3'], EntityCard> {
  constructor() {
    super(view('yingxiongshendian3'));
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { maxZOrder: true });
  }

  override Draw() {
    const hero = this.m_Data!;
    const lay = this.uiView!;
    const attrs = this.attrsOf(hero);
    lay.boxCard.dataSource = hero;
    // A name may have several parts separated by a bar; the first is shown.
    lay.labName.text = hero.Name.split('|')[0]!;
    Object.assign(lay.labName, nameLook(hero.Quality));
    // Grade 0 leaves the label empty, which also clears the grade of a hero shown before.
    lay.labGrade.text = hero.GLev ? `(${StrUtils.ToGrade(hero.GLev)})` : '';
    lay.ziZhiBox.dataSource = hero.Tpl;
    lay.labType.text = hero.Tpl.jobName ?? '';
    // The power is calculated from the unrounded attributes, then rounded itself.
    lay.labCP.text = String(Math.round(AttrKind.GetFightScoreByAttrArray(attrs)));
    lay.listAttr.array = AttrKind.GetRoundAttr(attrs);
    lay.listSkill.array = skillsOf(hero);
  }

  protected attrsOf(hero: EntityCard): Attr[] {
    return hero.Attrs;
  }
}

/** The hero's skills without duplicates, all shown as unlocked. */
function skillsOf({ Tpl }: EntityCard): EntitySkill[] {
  const levels = new Map<number, number>();
  for (const text of (Tpl.showSkills ?? '').split('|')) {
    const [id = 0, level = 1] = StrUtils.GetNumArr(text);
    // The first entry for an id wins, and a missing level counts as 1. Entries for id 30 level 2,
    // id 10 without level and id 30 level 5 give skill 10 at level 1 and skill 30 at level 2,
    // sorted by id.
    if (id && !levels.has(id)) levels.set(id, level);
  }
  return [...levels]
    .sort(([a], [b]) => a - b)
    .map(([id, level]) => Object.assign(new EntitySkill(id, level).readTbl(), { act: true }));
}
