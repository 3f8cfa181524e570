/**
 * Stores the player's fates. The hero panel's page shows the fates that a hero wears, as the seven
 * stars of the Dipper.
 */

import { classOf } from '#classes';
import { mainTimer, type PointerInput } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ownsAll } from '#logic/data/owned';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import {
  dueBreakthrough,
  FateCode,
  type FatePlace,
  fateAttrs,
  fatePlaces,
  fateRow,
  isKnown,
  tryFate,
} from '#logic/entity/fates';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { Messages, stItemForFate } from '#netData';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { HeroFeature } from '../card/hero/HeroFeature';
import { drawTitle } from '../card/hero/title';
import { AttrDetailtip } from '../palace/AttrDetailtip';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { entryOf, FatePos, iconOf, levelText } from './entry';
import { TipMingGe } from './TipMingGe';
import { TipsFateEquip } from './TipsFateEquip';

const RULES = 102010;
/** The space below the stars; heroes with hats and horns fill it, too. */
const HEIGHT = 320;
/** Number of the page's tab in the hero panel. */
const TAB = 3;
/** The shop for insight, as category and page of the mall. */
const POINTS = 1;
const INSIGHT = 9;

type Fate = stItemForFate;

export class MgrMingGeEquip extends HeroFeature<Views['yunshi']> {
  override readonly opensWith = FunctionID.FID_Yunshi;
  readonly box = 'boxFate';
  /** Fates in the bag by id, without those worn by heroes. */
  private bag: ReadonlyMap<number, Fate> = new Map();

  constructor() {
    super(view('yunshi'));
  }

  protected override takes(): Takes {
    const drawSoon = () => mainTimer.callLater(this, this.redraw);
    return {
      '3.68': this.sync,
      cardrefresh: drawSoon,
      itemCmdUpdateBagItem: drawSoon,
      UIE_URes: drawSoon,
    };
  }
  private sync({ infos }: Messages['3.68']) {
    this.bag = new Map(infos.filter(isKnown).map((fate) => [fate.onlyId, fate]));
    this.RpcTo('UIEFateChange');
    mainTimer.callLater(this, this.redraw);
  }

  // ---- queries ----------------------------------------------------------------------------------

  get Bag(): ReadonlyMap<number, Fate> {
    return this.bag;
  }
  /** The bag with the rows of its fates. */
  GetAllBag() {
    const list = [...this.bag.values()].map((fate) => ({ ...entryOf(fate), OnlyId: fate.onlyId }));
    return { list };
  }
  GetMGLb(id: number, level = 1) {
    return fateRow(id, level);
  }
  GetItmLB(id: number): Row<'wuping_cp_utf8'> | undefined {
    return CmnTable.GetItemLB(id);
  }
  /** Finds a fate that a hero wears. */
  IsEquiped(id: number): Fate | undefined {
    const worn = GlobalRef.s_CardBagMgr.Cards.flatMap(({ Fates }) => Fates);
    return worn.find(({ onlyId }) => onlyId === id);
  }
  /** Finds a fate in the bag or on a hero. */
  GetDataByID(id: number): Fate | undefined {
    return this.bag.get(id) ?? this.IsEquiped(id);
  }
  GetAbiByOID(id: number): Attr[] {
    return fateAttrs(CardUtils.getCard(id)?.Fates ?? []);
  }

  /** Returns the fates in the bag that a hero could wear in a slot. */
  candidates(hero: EntityCard, place: FatePlace): Fate[] {
    const wearer = { star: hero.Star, fates: hero.Fates };
    const fits = new Set(
      [...new Set([...this.bag.values()].map(({ baseId }) => baseId))].filter((id) => {
        const row = fateRow(id);
        return row && !tryFate(row, place, wearer);
      }),
    );
    return [...this.bag.values()].filter(({ baseId }) => fits.has(baseId));
  }
  /** Whether a fate needs a breakthrough and the player can pay for it. */
  canBreakThrough(fate: Fate): boolean {
    const next = dueBreakthrough(fate);
    return !!next && [next.costItm, next.costRes].every(ownsAll);
  }
  /** Whether the slot could be filled, or its fate can break through. */
  private isWaitingAt(hero: EntityCard, place: FatePlace): boolean {
    const worn = wornAt(hero, place);
    return worn ? this.canBreakThrough(worn) : this.candidates(hero, place).length > 0;
  }
  GetMGTip(hero: EntityCard): boolean {
    return fatePlaces().some((place) => this.isWaitingAt(hero, place));
  }

  /** Opens the page of a hero, in his panel. */
  OpenByOID(id: number) {
    classOf('MgrHeroLay').getMe().OpenCardTabByOid(id, TAB);
  }

  // ---- page -------------------------------------------------------------------------------------

  override InitLay() {
    super.InitLay();
    const lay = this.uiView!;
    RedDotBinder.DBind(lay.imgTipDivine, RedEm.RedEm_Yunshi8);
  }
  override BeforeTurnOn() {
    this.draw();
  }

  protected draw() {
    const hero = this.hero!;
    const lay = this.uiView!;
    drawTitle(lay, hero);
    lay.boxModel.destroyChildren();
    lay.boxModel.addChild(FeatureUtils.getFigure(hero, HEIGHT, HEIGHT));

    const places = fatePlaces();
    for (const place of places) this.drawPlace(hero, place);
    // A line lights up if both its ends have a fate.
    for (const road of lay.boxRoads.children) {
      road.visible = road.name.split('-').every((end) => wornAt(hero, places[Number(end)]!));
    }
    this.drawAttrs(fateAttrs(hero.Fates));
  }

  private drawPlace(hero: EntityCard, slot: FatePlace) {
    const { place, star, isFairy } = slot;
    const fate = wornAt(hero, slot);
    const entry = fate && entryOf(fate);
    const isLocked = !entry && hero.Star < star;
    this.boxOf(place).dataSource = {
      rays: `ui/fate/fairy${entry ? '_worn' : ''}.png`,
      light: { visible: !!entry },
      ground: { visible: !entry, skin: `ui/fate/${isLocked ? 'locked' : 'open'}.png` },
      icon: { visible: !!entry, skin: entry ? iconOf(entry) : '' },
      lock: { visible: isLocked },
      name: entry?.item.name ?? (isLocked ? `${star}星` : isFairy ? '仙术' : ''),
      level: entry ? levelText(entry) : '',
      tip: { visible: !hero.isTryUse && !isLocked && this.isWaitingAt(hero, slot) },
    };
  }

  private drawAttrs(attrs: readonly Attr[]) {
    const { listAttrs, labNone, labCP } = this.uiView!;
    const shown = AttrKind.GetRoundAttr([...attrs]);
    listAttrs.array = AttrKind.rowsOf(shown);
    labNone.visible = !shown.length;
    labCP.text = `命格战力 ${Math.round(AttrKind.GetFightScoreByAttrArray(attrs))}`;
  }

  private boxOf(place: number) {
    return this.uiView![`box${place + 1}` as 'box1'];
  }

  // ---- taps -------------------------------------------------------------------------------------

  protected override taps(): Taps<'yunshi'> {
    return {
      btnRoutte: () => GlobalRef.s_LieMing.TurnOn(),
      btnShop: () => GlobalRef.s_ShopMgr.OpenType(POINTS, INSIGHT),
      Tipbtn: () => PanelIntro.getMe().showDesc(RULES),
      btnAttr: this.showAttrs,
    };
  }
  override MClick(input: PointerInput) {
    const place = fatePlaces().find((one) => this.boxOf(one.place) === input.target);
    if (place) this.choose(place);
    else super.MClick(input);
  }

  private showAttrs() {
    const attrs = fateAttrs(this.hero!.Fates);
    AttrDetailtip.getMe().showMe(AttrKind.GetRoundAttr(attrs));
  }
  private choose(place: FatePlace) {
    const hero = this.hero!;
    const worn = wornAt(hero, place);
    if (worn) TipMingGe.getMe().open({ data: entryOf(worn), pos: FatePos.WORN, hero });
    else if (hero.Star < place.star) TipMsg.StrErr('3.69', FateCode.TOO_FEW_STARS);
    else if (!hero.isTryUse) TipsFateEquip.getMe().open({ hero, place });
  }
}

const wornAt = ({ Fates }: EntityCard, { place }: FatePlace): Fate | undefined =>
  Fates.find(({ cellIndex }) => cellIndex === place);
