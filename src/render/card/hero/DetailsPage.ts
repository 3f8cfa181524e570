/** The first page: the hero's level, his attributes, what he can do, and his artifact. */

import { classOf } from '#classes';
import { EquipDefine } from '#enmu/item/EquipDefine';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityItem } from '#logic/entity/EntityItem';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';
import { refreshIcon } from '../../icon/holders';
import type { IconGrid } from '../../icon/IconGrid';
import { SkillTips } from '../../tips/SkillTips';
import { TipMsg } from '../../tips/TipMsg';
import { HeroPage } from './HeroPart';

/** The row that tells from which star on heroes carry artifacts. */
const ARTIFACTS = 26;
/** "伙伴达到" and "后开启" around the stars. */
const OPENS_AT = [101147, 100673] as const;
const PALE = 0.5;

export class DetailsPage extends HeroPage {
  override readonly taps = {
    btnAttr: () => classOf('LayHeroAbi').getMe().open({ card: this.panel.card, title: 0 }),
    imgXs: this.explainRise,
    boxEquip19: this.chooseArtifact,
  };

  private artifact: IconGrid | undefined;

  boxes() {
    return [this.view.boxdetail];
  }
  open() {
    return this.view.boxdetail;
  }

  fill(hero: EntityCard) {
    const { labLevel, labIns, labstar, listSkill } = this.view;
    labLevel.text = String(hero.Lev);
    labIns.text = String(hero.GLev);
    labstar.text = String(hero.Star);
    listSkill.array = hero.showSkills;
    this.drawRise(hero);
    this.DrawGodEquip(hero);
  }

  // ---- the skill of those who rise -------------------------------------------------------------------

  private drawRise(hero: EntityCard) {
    const { boxXS, imgXs, imgXsLock } = this.view;
    const skill = riseSkillOf(hero);
    boxXS.visible = !!skill;
    if (!skill) return;
    imgXs.skin = resPath('icon', `1${skill.baseInfo?.resID}`);
    imgXs.alpha = skill.act ? 1 : PALE;
    imgXsLock.visible = !skill.act;
  }

  private explainRise() {
    SkillTips.getMe().open(riseSkillOf(this.panel.card!)!);
  }

  // ---- the artifact ----------------------------------------------------------------------------------

  private DrawGodEquip(hero: EntityCard) {
    const { boxEquip19, imgArtifact, imgArtifactLock } = this.view;
    const item = artifactOf(hero);
    const isLocked = !item && hero.Star < artifactStars();
    imgArtifactLock.visible = isLocked;
    imgArtifact.skin = `ui/baseImg/${isLocked ? 'slot' : 'sbtn_jia6'}.png`;
    if (item) this.artifact = refreshIcon(boxEquip19, this.artifact, item);
    if (this.artifact) this.artifact.visible = !!item;
  }

  private chooseArtifact() {
    const stars = artifactStars();
    const hero = this.panel.card!;
    if (hero.Star >= stars) classOf('LayGodWeaponList').getMe().OpenLay(artifactOf(hero));
    else TipMsg.message(LT(OPENS_AT[0]) + StrUtils.ToXing(stars) + LT(OPENS_AT[1]));
  }
}

/** It works once the hero has begun to rise. */
function riseSkillOf({ Tpl, XingLev, Task }: EntityCard): EntitySkill | undefined {
  if (StrUtils.isEmpty(Tpl.XSshow)) return undefined;
  const [id, level, mayWork] = StrUtils.GetNumArr(Tpl.XSshow);
  const skill = new EntitySkill(id, level).readTbl();
  const hasBegun = XingLev > CardUtils.RISE_TASK || (XingLev === CardUtils.RISE_TASK && !!Task);
  skill.act = !!mayWork && hasBegun;
  return skill;
}

function artifactStars(): number {
  return GetLB('opengrids_cp').getDetail(ARTIFACTS)?.star ?? 0;
}

function artifactOf({ OId, isTryUse, TryUseLb }: EntityCard): EntityItem | undefined {
  if (!isTryUse) return CardUtils.getEquip(OId, EquipDefine.EquipPos_Xianqi);
  const [id = 0, level = 0] = StrUtils.GetNumArr(TryUseLb?.shenqi ?? '');
  return id
    ? ItemUtils.GetItemData(Object.assign(new EntityItem(id), { param1: level }))
    : undefined;
}
