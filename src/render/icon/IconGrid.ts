/**
 * Icon of an item or hero in bags, shops and rewards: `create(IconGrid, item, 106, 106)`. Lists
 * contain hundreds of them, so each creates only the marks that it needs.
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

/** Parts of the cell to hide or change. */
export interface IconOptions {
  /** Always uses the frame of the lowest quality. */
  blockQBg?: boolean;
  /** Hides the glow of precious items. */
  blockQEff?: boolean;
  /** Hides the count, which the panel shows itself. */
  speCnt?: boolean;
  /** Round portraits for hero fragments. */
  circleBg?: boolean;
  /** Shows the gem in a piece of equipment smaller, or not at all. */
  noGem?: boolean;
  noGemBg?: boolean;
  /** False hides the mark of tradable items. */
  showMark?: boolean;
  /** Round frames for items, or none. */
  trueYuanBG?: boolean;
  hideBg?: boolean;
}

// Item types
const HERO = 7;
const FRAGMENT = 19;
const GEM = 23;
const CUBE = 30;
/** Types with the frame of heroes. */
const HEROIC = [HERO, FRAGMENT, 22, 32];

/** Size of cells with heroes and their fragments, in px. Cells up to `SMALL` keep their size. */
const HERO_SIDE = 116;
const SMALL = 100;
/** Picture for an unspecified hero. */
const UNSPECIFIED_HERO = 'yicon_100053.png';
/** Stars of a card for an unspecified hero. */
const PLAIN_STARS = 3;
/** Font size of an inscription's symbol. */
const SIGN = 50;
/** Counts from here on are abbreviated. */
const LONG = 100000;

export class IconGrid extends GridBase {
  clickEnable = true;
  /** Opening the item's tip is free, also in a cell that sells the item. */
  override isFree = () => (this.clickEnable && !this._callBack) || undefined;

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

  // ---- factories -------------------------------------------------------------------------------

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
  /** The item's table row; empty for other records. */
  private get item(): Partial<ItemRow> {
    return this.info?.templateInfo ?? {};
  }

  /** Shows the quality's frame, and the glow of precious items. */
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

  /** Round portrait of the hero that the fragments compose. */
  private faceOf({ job, camp, products }: Row<'suipian_cp'>): string {
    const hero = job === -1 || camp === -1 ? undefined : heroRow(products?.[0]?.first);
    return hero ? CardUtils.getCircleIcon(hero.icon) : UNSPECIFIED_HERO;
  }

  /** Plays an effect in the centre of the cell, or removes it. */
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

  /** The hero that the item grants or the fragments compose. */
  private get hero(): Row<'cards_cp'> | undefined {
    const products = this.info?.fragTpl?.products;
    return heroRow(this.item.cardID || (products?.length === 1 && products[0]!.first));
  }

  private checkCampStar() {
    const stars = this.info?.fragTpl?.starNum || this.hero?.star || starOfStandIn(this.item.id);
    this.renderStar(stars || (this.isOfType(HERO) ? PLAIN_STARS : 0));
  }

  private renderStar(stars: number) {
    const bottom = this.isOfType(FRAGMENT) ? 8 : 12;
    const skin = resPath('uiBaseImg', starPicture(stars, this.isOfType(HERO)));
    // Small cells have space for either stars or a count.
    const hasRoom = !this.marks.isSmall || !countText(this.count);
    this.marks.row(this._staticRoot, hasRoom ? starsShown(stars) : 0, skin, bottom);
  }

  /** Shows the hero's aptitude rating, and the mark of rare ones. */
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

  /** Shows the level of a gem, inscription or upgraded fate, and an inscription's symbol. */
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

  /** Shows the gem in a piece of equipment. */
  private checkEquipGem() {
    const { gems, left1, right1 } = this.info ?? {};
    const id = this.options.noGemBg ? 0 : gems?.[0]?.gemitemid;
    const gem = id ? (this.info?.gemTpl ?? gemRow(id)) : undefined;
    const isSmall = !!this.options.noGem && !!(left1 || right1);
    this.marks.picture('gemBack', gem && 'ui/baseImg/img_baoshidi.png', isSmall);
    this.marks.picture('gem', gem && resPath('icon', `${gem.icon}.png`), isSmall);
  }

  /** Shows the mark of tradable items, except in the hero panel. */
  private checkMark() {
    const isShown = this.options.showMark !== false && !StrUtils.isEmpty(this.item.scope);
    const isTraded = isShown && !ifThere(classOf('MgrHeroLay'))?.getMe().isOpen;
    const isCornerTaken = this.isOfType(HERO, FRAGMENT) || !!this.info?.gems?.length;
    this.marks.picture('used', isTraded ? 'ui/baseImg/img_yi.png' : '', isCornerTaken);
  }

  /** Expired items are grey. */
  checkUpdate() {
    this.available = !this.info || ItemTool.available(this.info);
  }

  // ---- texts -----------------------------------------------------------------------------------

  /** Shows the item's count. */
  updateCount(count = 0) {
    this.marks.text('count', countText(count));
  }
  updateCount1() {
    this.updateCount(0);
  }

  /** Shows owned and required number. */
  setCostNum(have: number | string, need: number | string) {
    this.marks.text('count', `${have}/${need}`, 16);
  }

  /** Shows the strengthening level. */
  showLevel(level = 0) {
    this.marks.text('level', level > 0 ? `+${level}` : '');
  }
  setSwhislevPos(x: number, y: number) {
    this.marks.move('level', { x, y });
  }

  // ---- pointer ---------------------------------------------------------------------------------

  protected override clickHandler(input: PointerInput) {
    const { info } = this;
    if (!this.clickEnable || !info?.templateInfo) return;
    info.dwBaseId ||= info.templateInfo.id;
    if (this.isOfType(CUBE)) {
      classOf('SItemTips').showYZTips({ yzwupinInfo: info.templateInfo });
    } else classOf('SItemTips').showTips(info);
    input.stop();
  }

  /** Pop-in animation of an item that was just gained. */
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

/** Star level of items that can replace any hero. */
function starOfStandIn(id = 0): number | undefined {
  return GetLB('herogradereplacecards_cp').find(id)?.star;
}

function gemRow(id: number | undefined): Row<'gemattr_cp'> | undefined {
  return id ? GetLB('gemattr_cp').find(id) : undefined;
}

function levelText(level: number | undefined): string {
  return level ? StrUtils.ToLev(level) : StrUtils.LT(100703);
}

/** Empty for a single item. */
function countText(count: number): string {
  if (count <= 1) return '';
  return count < LONG ? `x${count}` : StrUtils.ShowCoinStr(count);
}
