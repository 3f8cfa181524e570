/** The first page: level, attributes, skills, treasure and artifact. */

import { classOf } from '#classes';
import { FunctionID } from '#enmu/FunctionID';
import { EquipDefine } from '#enmu/item/EquipDefine';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { ownTreasure } from '#logic/entity/treasures';
import { resPath } from '#logic/loader/resTypes';
import { StrUtils } from '#utils/StrUtils';
import type { Taps } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { refreshIcon } from '../../icon/holders';
import type { IconGrid } from '../../icon/IconGrid';
import { JewelEquipGrid } from '../../item/lingbao/JewelEquipGrid';
import { SkillTips } from '../../tips/SkillTips';
import { LayGodWeapon } from '../LayGodWeapon';
import { LayHeroAbi } from '../LayHeroAbi';
import { riseSkillOf } from '../skillsAhead';
import { HeroPage } from './HeroPart';

/**
 * Draws the first page of the hero panel and opens the windows behind its controls. The panel
 * passes a hero to fill, which writes the numbers and skills, then decides whether the rising
 * skill, the treasure and the artifact are shown. The skill row is sized last because it depends
 * on those decisions. The red dot is worked out separately in isWaiting, so draw can set it
 * without filling the page. The tap handlers read the panel's current card again instead of
 * keeping the hero that was drawn.
 */
const TREASURE = EquipDefine.EquipPos_Gebo;
/**
 * Slot number for CardUtils.getEquip, and also the index that LayEquipChange receives when an
 * artifact is to be chosen.
 */
const ARTIFACT = EquipDefine.EquipPos_Xianqi;
/** Size of skills and slots, and the space between them: seven must fit into one row. */
const ROOMY = { scale: 1, space: 18 };
/**
 * The space shrinks with the box: 27 at scale 0.8 appears as 21.6, against 18 at full size.
 */
const CROWDED = { scale: 0.8, space: 27 };
const LOCKED_ALPHA = 0.5;

export class DetailsPage extends HeroPage {
  override taps(): Taps<'hero'> {
    return {
      btnAttr: () => LayHeroAbi.getMe().open({ card: this.panel.card }),
      imgXs: this.explainRise,
      boxEquip19: this.chooseArtifact,
    };
  }

  /**
   * Kept between heroes and handed back to refreshIcon with the next item. It stays undefined
   * until a hero with an artifact is drawn.
   */
  private artifact: IconGrid | undefined;

  boxes() {
    return [this.view.boxdetail];
  }
  open() {
    return this.view.boxdetail;
  }

  /**
   * The order matters at the end: arrangeSkills reads the visibility that drawRise and DrawLingBao
   * set, so calling it earlier would size the row for the previous hero.
   */
  fill(hero: EntityCard) {
    const { labLevel, labIns, labstar, listSkill } = this.view;
    labLevel.text = String(hero.Lev);
    labIns.text = String(hero.GLev);
    labstar.text = String(hero.Star);
    listSkill.array = hero.showSkills;
    this.drawRise(hero);
    this.DrawLingBao(hero);
    this.DrawGodEquip(hero);
    this.arrangeSkills();
  }

  private arrangeSkills() {
    const { boxSkillInfo, listSkill, boxXS, boxEquip6 } = this.view;
    // Heroes that can rise beyond ten stars have one more skill.
    const { scale, space } = boxXS.visible && boxEquip6.visible ? CROWDED : ROOMY;
    boxSkillInfo.scaleX = boxSkillInfo.scaleY = scale;
    boxSkillInfo.space = listSkill.spaceX = space;
  }

  // ---- the treasure -----------------------------------------------------------------------------

  /** Only some heroes can wear a treasure. */
  private DrawLingBao(hero: EntityCard) {
    const { boxEquip6 } = this.view;
    // A loaned or previewed hero never shows the slot, even if its template allows a treasure.
    const canWear = !!hero.Tpl.CanWearLingBao && hasTreasure(hero) && !hero.isTryUse;
    boxEquip6.visible = canWear && GlobalRef.s_FOpen.FunOK(FunctionID.FID_Lingbao);
    if (!boxEquip6.visible) return;
    const { OId, CardID: cardid, Star: star } = hero;
    const equip = CardUtils.getEquip(OId, TREASURE);
    const worldLev = GlobalData.data.WorldLevel;
    // Filled only while the slot is visible. A hidden slot keeps the data of an earlier hero.
    boxEquip6.dataSource = { index: TREASURE, equip, cardid, star, worldLev };
  }

  // ---- the skill of heroes beyond ten stars -----------------------------------------------------

  private drawRise(hero: EntityCard) {
    const { boxXS, imgXs, imgXsLock } = this.view;
    const skill = riseSkillOf(hero);
    boxXS.visible = !!skill;
    if (!skill) return;
    // The 1 is put in front of the id as text, not added: a resID of 2001 gives the icon 12001.
    imgXs.skin = resPath('icon', `1${skill.baseInfo?.resID}`);
    // A skill that isn't active yet stays visible at half opacity under the lock, so the player
    // can still see it.
    imgXs.alpha = skill.act ? 1 : LOCKED_ALPHA;
    imgXsLock.visible = !skill.act;
  }

  private explainRise() {
    SkillTips.getMe().open(riseSkillOf(this.panel.card!)!);
  }

  // ---- the artifact -----------------------------------------------------------------------------

  private DrawGodEquip(hero: EntityCard) {
    const { boxEquip19, imgArtifact, imgArtifactLock } = this.view;
    const item = artifactOf(hero);
    const isOpen = GlobalRef.s_FOpen.FunOK(FunctionID.FID_Xianqi);
    // Despite its name, a true result of ChkIsLock counts as permission here. The slot is locked
    // if it is empty and either the feature is closed or that check fails. A worn artifact is
    // never shown as locked.
    const isLocked = !item && !(isOpen && GlobalRef.s_GodWeapon.ChkIsLock(hero));
    imgArtifactLock.visible = isLocked;
    imgArtifact.skin = `ui/baseImg/${isLocked ? 'slot' : 'sbtn_jia6'}.png`;
    if (item) this.artifact = refreshIcon(boxEquip19, this.artifact, item);
    // Without an item the old icon is hidden, not removed, so that it doesn't show the previous
    // hero's artifact.
    if (this.artifact) {
      this.artifact.visible = !!item;
      this.artifact.canOperate = false;
    }
    // isWaiting may also be true because of the treasure, so the artifact's own check is repeated.
    // What isWaiting adds is that heroes without an OId and trial heroes are ruled out.
    const canWork = this.isWaiting(hero) && GlobalRef.s_GodWeapon.ChkRDFairy(hero);
    this.view.imgTipArtifact.visible = canWork;
  }

  override draw(hero: EntityCard) {
    RedDotBinder.STip(this, RedEm.RedEm_HeroSelf, this.isWaiting(hero));
  }

  /**
   * True if a treasure can be activated or the artifact check reports something. The treasure slot
   * may be empty, in which case tipJiHuo receives undefined.
   */
  override isWaiting(hero: EntityCard): boolean {
    if (!hero.OId || hero.isTryUse) return false;
    const treasure = CardUtils.getEquip(hero.OId, TREASURE);
    const canActivate =
      !!hero.Tpl.CanWearLingBao &&
      GlobalRef.s_FOpen.FunOK(FunctionID.FID_Lingbao) &&
      JewelEquipGrid.tipJiHuo(hero, treasure);
    return canActivate || GlobalRef.s_GodWeapon.ChkRDFairy(hero);
  }

  /**
   * A worn artifact opens its own window, with false as second argument for trial heroes. An empty
   * slot leads to the choice of an artifact, but only after the hero's check and then the
   * feature's check have passed.
   */
  private chooseArtifact() {
    const hero = this.panel.card!;
    const item = artifactOf(hero);
    if (item) LayGodWeapon.getMe().open(item, !hero.isTryUse);
    else if (!hero.OId || !GlobalRef.s_GodWeapon.ChkIsLock(hero, true)) return;
    else if (GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_Xianqi))
      classOf('LayEquipChange').getMe().open({ index: ARTIFACT, cardid: hero.CardID });
  }
}

/** The leader has none of their own in appearances earned by prestige, but can wear others. */
function hasTreasure({ OId, Sign }: EntityCard): boolean {
  if (!OId) return false;
  const worn = CardUtils.getEquip(OId, TREASURE);
  // The hero's own treasure comes first, then the worn one. If there is neither, one candidate for
  // the slot is enough.
  return !!(ownTreasure(Sign) ?? worn) || GlobalRef.s_CEquipMgr.candidates(TREASURE).length > 0;
}

/**
 * Trial heroes have their artifact as text, with the id first and the level second: the numbers
 * 5001 and 3 give item 5001 with param1 3. A missing level counts as 0, and a missing id means no
 * artifact.
 */
function artifactOf({ OId, isTryUse, TryUseLb }: EntityCard): EntityItem | undefined {
  if (!isTryUse) return CardUtils.getEquip(OId, ARTIFACT);
  const [id = 0, level = 0] = StrUtils.GetNumArr(TryUseLb?.shenqi ?? '');
  return id
    ? ItemUtils.GetItemData(Object.assign(new EntityItem(id), { param1: level }))
    : undefined;
}
