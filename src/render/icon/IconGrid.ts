/**
 * The icon of an item or hero, as it stands in every bag, shop and reward: `create(IconGrid, item, 106, 106)`. Hundreds
 * of them stand in lists, so each has only the marks that it needs.
 */

import { classOf, ifThere } from '#classes';
import { LazyImage } from '#customUI/LazyImage';
import { create, type PointerInput, Tween } from '#engine';
import { CardCampType } from '#enmu/card';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { CardUtils } from '#logic/entity/CardUtils';
import { ItemTool, makeItem } from '#logic/entity/ItemTool';
import { inscriptionOf } from '#logic/entity/inscriptions';
import { resPath } from '#logic/loader/resTypes';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import type { AniSK } from '../eff/animate/AniSK';
import { EffUtils } from '../eff/EffUtils';
import { GridBase } from './GridBase';
import { aptitudeOf, starPicture, starsShown } from './heroMarks';
import { Marks } from './Marks';
import type { IconRecord, ItemRow } from './record';

/** What a cell leaves out or shows otherwise. */
export interface IconOptions {
  /** The frame of the lowest quality, whatever the item has. */
  blockQBg?: boolean;
  /** No light around precious items. */
  blockQEff?: boolean;
  /** The panel writes the count itself. */
  speCnt?: boolean;
  /** Round faces on the fragments of heroes. */
  circleBg?: boolean;
  /** A smaller badge for the gem in a piece of equipment, or none. */
  noGem?: boolean;
  noGemBg?: boolean;
  /** False leaves out the sign of what can be traded. */
  showMark?: boolean;
  /** Round frames for items, or none. */
  trueYuanBG?: boolean;
  hideBg?: boolean;
}

// Types of items
const HERO = 7;
const FRAGMENT = 19;
const GEM = 23;
const CUBE = 30;
/** Those that have the frame of heroes. */
const HEROIC = [HERO, FRAGMENT, 22, 32];

/** Side of the cells that show heroes and their fragments; small cells keep their size. */
const HERO_SIDE = 116;
const SMALL = 100;
/** A hero that could be any. */
const ANYBODY = 'yicon_100053.png';
/** Stars of a hero's card that names no hero. */
const PLAIN_STARS = 3;
/** Of an inscription. */
const SIGN = 50;
/** Counts from here on are written in short. */
const LONG = 100000;

export class IconGrid extends GridBase {
  /** Whether a tap opens the item's tip. */
  clickEnable = true;

  private readonly frame = new LazyImage();
  private readonly marks = new Marks(this);

  constructor(
    info?: IconRecord,
    width = 124,
    height = 120,
    iconName = '',
    private readonly options: IconOptions = {},
  ) {
    super(info, width, height, iconName);
  }

  override created() {
    this._staticRoot.addChild(this.frame);
    super.created();
  }

  // ---- ready cells -----------------------------------------------------------------------------

  static getItemGrid(id: number, count = 1, width = 106, height = 106): IconGrid {
    return create(IconGrid, makeItem(id, count), width, height);
  }
  static getItemGridL(id: number, count = 1): IconGrid {
    return IconGrid.getItemGrid(id, count, 52, 52);
  }
  static getGridByItem(item: IconRecord): IconGrid {
    return create(IconGrid, item);
  }
  static getGridLByItem(item: IconRecord): IconGrid {
    return create(IconGrid, item, 52, 52);
  }

  // ---- drawing ---------------------------------------------------------------------------------

  override infoUpdate() {
    this.checkQuality();
    this.checkUpdateIcon();
    this.checkCampStar();
    this.checkZiZhi();
    this.checkCampIcon();
    this.checkPatch();
    this.checkLevel();
    this.checkEquipGem();
    this.checkMark();
    this.checkUpdate();
    this.showLevel(this.info?.isRune ? this.info.lev : this.info?.swlev);
    this.updateCount(this.count);
    if (this.info?.aniPlay) this.popIn(this.info);
  }

  private get count(): number {
    return (!this.options.speCnt && this.info?.dwCount) || 0;
  }
  /** The item's row; an empty one for what isn't an item. */
  private get item(): Partial<ItemRow> {
    return this.info?.templateInfo ?? {};
  }

  /** The frame in the colour of the quality, and the light around what is precious. */
  private checkQuality() {
    const { blockQBg, blockQEff, hideBg } = this.options;
    const { quality = QualityDefine.BG_None, effID } = this.item;
    const frame = this.info ? this.frameOf(blockQBg ? QualityDefine.BG_None : quality) : '';
    const isHeroItem = this.isOfType(HERO, FRAGMENT) && this.gridWidth > SMALL;
    if (frame && isHeroItem) this.size(HERO_SIDE, HERO_SIDE);
    else this.size(this.gridWidth, this.gridHeight);
    this.frame.skin = hideBg ? '' : frame;
    this.frame.size(this.width, this.height);
    this.playEffect('quality', blockQEff ? 0 : effID);
  }

  private frameOf(quality: number): string {
    const isHeroic = this.info?.cardInfo || this.isOfType(...HEROIC) || this.item.useHeroQuaBg;
    if (isHeroic) return resPath('uiAtlasClip', 'heroList', QualityDefine.GetCardSmallBG(quality));
    const file = this.options.trueYuanBG
      ? QualityDefine.GetYuanIcon(quality)
      : QualityDefine.GetGridColorByQua(quality);
    return file && resPath('uiBaseImg', file);
  }

  private isOfType(...types: number[]): boolean {
    return types.includes(this.item.type!);
  }

  protected override checkUpdateIcon() {
    const { fragTpl, fateTpl } = this.info ?? {};
    this.playEffect('fate', fateTpl?.eff);
    if (this.options.circleBg && fragTpl && (fragTpl.products || fragTpl.job)) {
      this.showIcon(this.faceOf(fragTpl));
    } else super.checkUpdateIcon();
  }

  /** The round face of the hero that fragments become. */
  private faceOf({ job, camp, products }: Row<'suipian_cp'>): string {
    const hero = job === -1 || camp === -1 ? undefined : heroRow(products?.[0]?.first);
    return hero ? CardUtils.getCircleIcon(hero.icon) : ANYBODY;
  }

  /** Plays an effect in the middle of the cell, or ends it. */
  private playEffect(name: string, id: number | undefined) {
    const root = this._staticRoot;
    if (!id) {
      root.getChildByName<AniSK>(name)?.dispose();
      return;
    }
    const effect = EffUtils.playSkEffect(
      root,
      id,
      'texiao',
      true,
      Math.random() * 3000,
      false,
      false,
      name,
    );
    effect.pos(this.width / 2, this.height / 2).scale(this.width / 124, this.height / 120);
  }

  // ---- heroes ----------------------------------------------------------------------------------

  /** The hero that an item brings, or that its fragments become. */
  private get hero(): Row<'cards_cp'> | undefined {
    const products = this.info?.fragTpl?.products;
    return heroRow(this.item.cardID || (products?.length === 1 && products[0]!.first));
  }

  private checkCampStar() {
    const told = this.info?.fragTpl?.starNum || this.hero?.star || starOfStandIn(this.item.id);
    this.renderStar(told || (this.isOfType(HERO) ? PLAIN_STARS : 0));
  }

  private renderStar(stars: number) {
    const bottom = this.isOfType(FRAGMENT) ? 8 : 12;
    const skin = resPath('uiBaseImg', starPicture(stars, this.isOfType(HERO)));
    // Small cells have room for stars or for a count.
    const hasRoom = !this.marks.isSmall || !countText(this.count);
    this.marks.row(this._staticRoot, hasRoom ? starsShown(stars) : 0, skin, bottom);
  }

  /** The letters of the hero's aptitude, and the sign of the rare ones. */
  private checkZiZhi() {
    const hero = this.isOfType(HERO, FRAGMENT) ? this.hero : undefined;
    this.marks.picture('gradeBack', hero && 'ui/baseImg/di_pinzhi.png');
    this.marks.picture('grade', hero && resPath('uiBaseImg', `${aptitudeOf(hero)}.png`));
    this.marks.picture('rare', hero?.rare ? 'ui/baseImg/heXin.png' : '');
  }

  private checkCampIcon() {
    const file = this.campIcon();
    this.marks.picture('camp', file && resPath('uiBaseImg', file));
  }
  private campIcon(): string {
    const { fakeCamp = -1, cardCamp = -1 } = this.item;
    if (fakeCamp >= 0) return CardCampType.getFakeCampIcon(fakeCamp);
    if (!(cardCamp >= 0) && !this.isOfType(HERO)) return '';
    return CardCampType.getCampIconName(this.hero?.camp ?? this.info?.camp ?? cardCamp);
  }

  // ---- items -----------------------------------------------------------------------------------

  private checkPatch() {
    const sign = 'ui/baseImg/img_suipian.png';
    this.marks.picture('patch', this.item.isPatch ? sign : '');
    this.marks.picture('fashionPatch', this.item.isFashionPatch ? sign : '');
  }

  /** The level of a gem, an inscription or a grown fate, and the sign that an inscription bears. */
  private checkLevel() {
    const isGem = this.isOfType(GEM) && !this.options.circleBg;
    const gem = this.info?.gemTpl ?? (isGem ? gemRow(this.item.gemID) : undefined);
    const expand = isGem && this.info?.ExpandLev;
    const inscription = this.item.graphID ? inscriptionOf(this.item.graphID) : undefined;
    const { level: grown = 1 } = this.info?.fateTpl ?? {};
    const fate = grown > 1 ? levelText(grown) : '';
    const level = isGem || inscription ? levelText((gem ?? inscription)?.lev) : fate;
    this.marks.text('gemLevel', level);
    this.marks.text('sign', inscription?.icon ?? '', SIGN);
    this.marks.text('gemExpand', expand ? StrUtils.LT(200754) + expand : '');
  }

  /** The gem that sits in a piece of equipment. */
  private checkEquipGem() {
    const { gems, left1, right1 } = this.info ?? {};
    const id = this.options.noGemBg ? 0 : gems?.[0]?.gemitemid;
    const gem = id ? (this.info?.gemTpl ?? gemRow(id)) : undefined;
    const isSmall = !!this.options.noGem && !!(left1 || right1);
    this.marks.picture('gemBack', gem && 'ui/baseImg/img_baoshidi.png', isSmall);
    this.marks.picture('gem', gem && resPath('icon', `${gem.icon}.png`), isSmall);
  }

  /** The sign of what can be traded; in the hero panel nobody trades. */
  private checkMark() {
    const isShown = this.options.showMark !== false && !StrUtils.isEmpty(this.item.scope);
    const isTraded = isShown && !ifThere(classOf('MgrHeroLay'))?.getMe().isOpen;
    const isCornerTaken = this.isOfType(HERO, FRAGMENT) || !!this.info?.gems?.length;
    this.marks.picture('used', isTraded ? 'ui/baseImg/img_yi.png' : '', isCornerTaken);
  }

  /** An item whose time is over is grey. */
  checkUpdate() {
    this.available = !this.info || ItemTool.available(this.info);
  }

  // ---- texts -----------------------------------------------------------------------------------

  /** Shows how many there are. */
  updateCount(count = 0) {
    this.marks.text('count', countText(count));
  }
  updateCount1() {
    this.updateCount(0);
  }

  /** Shows how many the player has and needs. */
  setCostNum(have: number | string, need: number | string) {
    this.marks.text('count', `${have}/${need}`, 16);
  }

  /** Shows the level to which the item was strengthened. */
  showLevel(level = 0) {
    this.marks.text('level', level > 0 ? `+${level}` : '');
  }
  setSwhislevPos(x: number, y: number) {
    this.marks.move('level', { x, y });
  }

  // ---- the pointer -----------------------------------------------------------------------------

  protected override clickHandler(input: PointerInput) {
    const { info } = this;
    if (!this.clickEnable || !info?.templateInfo) return;
    info.dwBaseId ||= info.templateInfo.id;
    if (this.isOfType(CUBE)) {
      classOf('SItemTips').showYZTips({ yzwupinInfo: info.templateInfo });
    } else classOf('SItemTips').showTips(info);
    input.stop();
  }

  /** What was just gained shrinks into its place. */
  private popIn(info: IconRecord) {
    info.aniPlay = false;
    const { width, height } = this;
    const start = { scaleX: 1.2, scaleY: 1.2, x: -width / 10, y: -height / 10 };
    Tween.completeAll(this._staticRoot);
    Tween.from(this._staticRoot, start, 100);
  }
}

function heroRow(id: number | false | undefined): Row<'cards_cp'> | undefined {
  return id ? GetLB('cards_cp').find(id) : undefined;
}

/** Some items stand in for any hero of a star. */
function starOfStandIn(id = 0): number | undefined {
  return GetLB('herogradereplacecards_cp').find(id)?.star;
}

function gemRow(id: number | undefined): Row<'gemattr_cp'> | undefined {
  return id ? GetLB('gemattr_cp').find(id) : undefined;
}

function levelText(level: number | undefined): string {
  return level ? StrUtils.ToLev(level) : StrUtils.LT(100703);
}

/** A single one needs no number. */
function countText(count: number): string {
  if (count <= 1) return '';
  return count < LONG ? `x${count}` : StrUtils.ShowCoinStr(count);
}
