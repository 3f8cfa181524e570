/**
 * Improves the equipment of the main line-up. Each tab (strengthening and infusing) has a module of
 * its own; this class handles the selection of hero and piece.
 */

import { handler, mainTimer } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CardFormatDefine } from '#enmu/card';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityItem } from '#logic/entity/EntityItem';
import { lineUps } from '#logic/entity/LineUps';
import { standIns } from '#logic/entity/standIns';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { EffUtils } from '../eff/EffUtils';
import { refreshIcon } from '../icon/holders';
import type { IconGrid } from '../icon/IconGrid';
import { canStrengthen } from '../item/MgrHeroEquip';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { nameIn } from '../tips/itemName';
import { PanelIntro } from '../tips/PanelIntro';
import { ReinMaster } from '../tips/ReinMaster';
import type { Food } from './FoodCell';
import { Infusing } from './Infusing';
import { type Place, Tab } from './places';
import { wornBy } from './readiness';
import { Strengthening } from './Strengthening';

/**
 * Keeps the selected hero and slot, derives the piece from them and hands it to Strengthening and
 * Infusing, which work on the same page. Opening lists the heroes and ends in tabChosen, which
 * draws; taps on a hero, a place or a tab change the state and draw again, and bag notices do so
 * through drawSoon. Infusing calls back into the page to show attributes, redraw and send. Closing
 * clears the selection, so openItem sets hero and slot before it opens the page.
 */
const PAGE = 1;

const RULES = [100127, 200325];
/** Exclamations of the blacksmith 牛烈. */
const WORDS = ['轻一点敲？没学过！', '剑没坏，是你手软。', '铁要趁热，饭也是。'];
/** Number and position of the displayed attributes. */
const MOST_ATTRS = 2;
const ATTR_ROW = 50;
const ATTRS_AT = 692;
/** Number of visible heroes. */
const IN_VIEW = 5;
const FIRE = 11068;
/** Clips the fire at the edge of the scene. */
const HEARTH = { x: -200, y: -400, width: 400, height: 448 };
const FLASH = 11014;

/**
 * Indexed by the selected tab, like RULES, so both have to follow the order of Tab.
 */
const looks = [
  { stage: 'ui/bgs/forge.jpg', ring: 'ui/combine/ring.png' },
  { stage: 'ui/bgs/soulForge.jpg', ring: 'ui/combine/ring_cold.png' },
];

export class LayMakeEquip extends MgrCmn<Views['combine5']> {
  private readonly strengthening = new Strengthening(this);
  private readonly infusing = new Infusing(this);
  /**
   * In the same order as the entries of listHero, so that chooseHero can look up the tapped index
   * here.
   */
  private heroes: readonly EntityCard[] = [];
  private showsDeputies = false;
  private hero: EntityCard | undefined;
  /**
   * Index into places. Wherever the hero is replaced, the slot is set along with it, because it
   * would otherwise refer to a place of the previous hero.
   */
  private slot = 0;
  private icon: IconGrid | undefined;

  constructor() {
    super(view('combine5'));
  }

  static GetMe(): LayMakeEquip {
    return LayMakeEquip.getMe();
  }

  override MgrInit() {
    RTNav.AddNav('tabOper', PAGE, this, 'boxStage', GlobalRef.s_CombineMgr);
  }

  protected override takes(): Takes {
    return {
      equipBagRefresh: this.drawSoon,
      itemCmdUpdateBagItem: this.drawSoon,
      '3.3': this.drawSoon,
    };
  }
  protected override listeners() {
    return [this.strengthening, this.infusing];
  }

  // ---- used by other screens --------------------------------------------------------------------

  /** 1 if a piece can be strengthened now. */
  canInten(piece: EntityItem | undefined): number {
    return piece?.equipInfo && canStrengthen(piece) ? 1 : 0;
  }
  /** The selected hero, -1 for none. */
  get CardOid(): number {
    return this.hero?.OId ?? -1;
  }
  quickUp() {
    this.strengthening.next();
  }
  /** The material selected for the current divine weapon. */
  get food(): readonly Food[] {
    return this.infusing.food;
  }
  chooseFood(food: readonly Food[]) {
    this.infusing.choose(food);
  }

  /** Opens with a piece worn in the line-up. Returns false for all others. */
  openItem({ i64Id, equipInfo }: EntityItem): boolean {
    const wearer = GlobalRef.s_CEquipMgr.getCardOidByEquip(i64Id);
    if (!lineUps.idsIn(CardFormatDefine.CardFormatDefine_Normal).includes(wearer)) return false;
    // listHeroes keeps a hero that is already set if the list contains it, so the page opens on
    // the wearer and the slot of this piece.
    this.hero = CardUtils.getCard(wearer);
    this.slot = equipInfo!.index;
    GlobalRef.s_CombineMgr.openMan(this);
    return true;
  }

  // ---- opening ----------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    EffUtils.playSkEffect(lay.EffboxLoop, FIRE, 'texiao', true);
    lay.EffboxLoop.clip = HEARTH;
    RedDotBinder.DBind(lay.dotQH, RedEm.RedEm_QIANGHUA);
    RedDotBinder.DBind(lay.dotZL, RedEm.RedEm_ZHULING);
    lay.listLev.array = Array(10).fill(0);
    lay.listHero.selectHandler = handler(this, this.chooseHero);
    lay.listEquip.selectHandler = handler(this, this.choosePlace);
    lay.tabChange.selectHandler = handler(this, this.tabChosen);
  }

  override BeforeTurnOn() {
    const { tabChange, labSmith } = this.uiView!;
    this.showsDeputies = false;
    labSmith.text = WORDS[Math.floor(Math.random() * WORDS.length)]!;
    this.listHeroes();
    // Without a tab so far, setting the index leads to tabChosen through the select handler. A tab
    // kept from an earlier opening does not change, so tabChosen is called directly.
    if (tabChange.selectedIndex < 0) tabChange.selectedIndex = Tab.strengthen;
    else this.tabChosen();
  }

  override Closed() {
    this.strengthening.stop();
    this.infusing.forget();
    // The next opening then selects a hero afresh, unless openItem sets one before.
    this.hero = undefined;
    this.slot = 0;
  }

  get tab(): number {
    // Falls back to strengthening while there is no view, so other screens can ask before the page
    // was first opened.
    return this.uiView?.tabChange.selectedIndex ?? Tab.strengthen;
  }

  private tabChosen() {
    const { imgStage, imgRing, boxZLBtn } = this.uiView!;
    const look = looks[this.tab]!;
    this.strengthening.stop();
    imgStage.skin = look.stage;
    imgRing.skin = look.ring;
    boxZLBtn.visible = this.tab === Tab.infuse;
    this.draw();
  }

  // ---- heroes and places ------------------------------------------------------------------------

  private get deputies(): EntityCard[] {
    // Ids without a card are left out.
    return members().flatMap(({ sisCards }) =>
      sisCards.flatMap(({ itemid }) => CardUtils.getCard(itemid) ?? []),
    );
  }

  /** Sorts heroes by level. Keeps the selection, or selects the first hero with equipment. */
  private listHeroes() {
    const heroes = this.showsDeputies ? this.deputies : members();
    // Sorts in place, so heroes and the field are the same sorted array and heroes[0] below has
    // the highest level. Heroes of equal level are ordered by FakeCamp and then by Sign, both
    // ascending.
    this.heroes = heroes.sort(
      (a, b) => b.Lev - a.Lev || a.FakeCamp - b.FakeCamp || a.Sign - b.Sign,
    );
    if (!this.hero || !heroes.includes(this.hero)) {
      // Falls back to the first hero if nobody wears anything, and to undefined if the list is
      // empty.
      this.hero = heroes.find(({ OId }) => wornBy(OId).some(Boolean)) ?? heroes[0];
      this.slot = 0;
    }
  }

  private chooseHero(index: number) {
    const hero = this.heroes[index];
    // draw sets the selected index as well. A report of the current hero, or of -1 for no
    // selection, ends here instead of causing another redraw.
    if (!hero || hero === this.hero) return;
    this.strengthening.stop();
    this.hero = hero;
    this.slot = 0;
    this.draw();
  }

  private choosePlace(slot: number) {
    // Ignores the current slot and -1 for the same reason as chooseHero.
    if (slot < 0 || slot === this.slot) return;
    this.slot = slot;
    this.draw();
  }

  get places(): Place[] {
    const { hero } = this;
    // The position in the result of wornBy is the slot number, so empty slots stay in the list
    // with an undefined piece.
    return hero ? wornBy(hero.OId).map((piece, slot) => ({ slot, hero, piece })) : [];
  }
  get piece(): EntityItem | undefined {
    return this.places[this.slot]?.piece;
  }
  get wearer() {
    return this.hero?.Tpl;
  }

  // ---- display ----------------------------------------------------------------------------------

  private drawSoon() {
    if (this.isOpen) mainTimer.callLater(this, this.draw);
  }

  draw() {
    if (!this.uiView) return;
    const {
      listHero,
      listEquip,
      arrL,
      arrR,
      btnHeroSwitch,
      labHint,
      boxSteel,
      boxEqInfo,
      boxSmith,
    } = this.uiView;
    listHero.array = [...this.heroes];
    // Set after the array, so that the index refers to the new entries. Without a hero it is -1,
    // which selects nothing.
    listHero.selectedIndex = this.heroes.indexOf(this.hero!);
    listEquip.array = this.places;
    listEquip.selectedIndex = this.slot;
    arrL.visible = arrR.visible = this.heroes.length > IN_VIEW;
    btnHeroSwitch.visible = this.showsDeputies || this.deputies.length > 0;
    btnHeroSwitch.label = this.showsDeputies ? '伙伴' : '副将';
    const { piece } = this;
    this.drawPiece(piece);
    boxSteel.visible = boxEqInfo.visible = !!piece;
    boxSmith.visible = !piece;
    // Empties the rows first, so that the values of the previous piece do not remain if neither
    // module shows new ones.
    this.showGains([]);
    labHint.text = piece ? '' : '这里还空着，点击格子挑选';
    this.strengthening.draw(piece);
    // Has to come after the lines above: it replaces the hint and hides boxSteel again for a piece
    // that is not a divine weapon.
    if (this.tab === Tab.infuse) this.infusing.draw(piece);
  }

  /** Shows two attributes with their next values; the piece's details list the others. */
  showGains(now: readonly Attr[], next?: readonly Attr[]) {
    // A missing attribute counts as 0, so one that exists only in the next values is shown as
    // rising from 0.
    const amountOf = (attrs: readonly Attr[], type: number) =>
      Math.round(attrs.find((one) => one.type === type)?.value ?? 0);
    // The next values decide which attributes appear if they are given, so that newly gained ones
    // can take a row.
    const rows = (next ?? now).slice(0, MOST_ATTRS).map(({ type }) => ({
      name: `${AttrKind.GetAttrName(type)}：`,
      now: AttrKind.GetAttrShowStr(type, amountOf(now, type)),
      arrow: { visible: !!next },
      next: next ? AttrKind.GetAttrShowStr(type, amountOf(next, type)) : '',
    }));
    const { listAttrs } = this.uiView!;
    listAttrs.array = rows;
    // Keeps the rows centred in the space for two: y is 692 with two rows, 717 with one and 742
    // with none.
    listAttrs.y = ATTRS_AT + (MOST_ATTRS - rows.length) * (ATTR_ROW / 2);
  }

  private drawPiece(piece: EntityItem | undefined) {
    const { boxThing, labName } = this.uiView!;
    if (piece) {
      // Hide the popup's actions, which are available here anyway.
      const shown = Object.assign(new EntityItem(), piece, { hideBottomBts: true });
      // The flag was set on a copy, so the piece in the bag remains unchanged.
      this.icon = refreshIcon(boxThing, this.icon, shown);
      nameIn(labName, piece.baseInfo!, piece.swlev);
    }
    if (this.icon) this.icon.visible = !!piece;
    // Hides the parent as well, so the name of the previous piece does not remain on an empty
    // place.
    labName.parent!.visible = !!piece;
  }

  /** Flash effect after a change. */
  flash() {
    EffUtils.playSkEffect(this.uiView!.EffboxOnce, FLASH, 'texiao');
  }

  protected override taps(): Taps<'combine5'> {
    const { listHero } = this.uiView!;
    return {
      reinforce: () => this.hero && ReinMaster.getMe().open(this.hero),
      btnRule: () => PanelIntro.getMe().showDesc(RULES[this.tab]!),
      // Moves by a full view but not past the start: from index 3 the target would be -2 and
      // becomes 0.
      arrL: () => listHero.scrollTo(Math.max(0, listHero.startIndex - IN_VIEW)),
      arrR: () => listHero.scrollTo(listHero.startIndex + IN_VIEW),
      btnHeroSwitch: this.switchHeroes,
    };
  }
  private switchHeroes() {
    this.showsDeputies = !this.showsDeputies;
    // Has to precede draw, because it replaces the list and selects another hero if the current
    // one is not in it.
    this.listHeroes();
    this.draw();
  }
}

/** Heroes and assists of the main line-up, with own heroes in place of lent ones. */
function members(): EntityCard[] {
  const ids = lineUps.idsIn(CardFormatDefine.CardFormatDefine_Normal);
  // An id without an entry in ownOf is used as it is, and ids without a card are left out. The
  // result is a new array, so listHeroes may sort it in place.
  return ids.flatMap((id) => CardUtils.getCard(standIns.ownOf[id] ?? id) ?? []);
}
