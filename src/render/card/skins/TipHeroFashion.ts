/**
 * Stores the player's skins and which heroes wear them. The window shows a hero's skins to buy,
 * wear and upgrade.
 */

import { classOf } from '#classes';
import { handler, mainTimer } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { AttrDefine } from '#enmu/role';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { ownsAll } from '#logic/data/owned';
import { AttrUtils } from '#logic/entity/AttrUtils';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { FeatureUtils, type Figure } from '#logic/entity/FeatureUtils';
import {
  attrsOfSkin,
  collectionAttrs,
  collectionOf,
  isSkinGood,
  type OwnedSkin,
  skinAttrs,
  skinLevel,
  skinRow,
} from '#logic/entity/skins';
import { lastingSkin } from '#logic/entity/wares';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type {
  pbACFashionRet,
  pbDisPlayFormationSingle,
  pbQueryUpFashionRet,
  pbSyncFashionInfo,
  stBaseItemInfo,
} from '#netData';
import { serverSeconds } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { DAY, HOUR } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { StageMgr } from '../../StageMgr';
import { GetWayTip } from '../../tips/GetWayTip';
import { TipMsg } from '../../tips/TipMsg';
import { TipsCmn } from '../../tips/TipsCmn';
import { LayFashionWatch } from './LayFashionWatch';
import { TipFashionUp } from './TipFashionUp';

/** A skin, or the hero's default look if there is no `tpl`. */
export interface SkinChoice {
  card: EntityCard;
  tpl?: Row<'shizhuang_cp'>;
  /** Expiry time in seconds; 0 for never, -1 if the player doesn't own the skin. */
  time: number;
  /**
   * Whether the hero wears this skin. For the default look, whether no skin is recorded for the
   * hero.
   */
  used: boolean;
  /**
   * Upgrade level; 0 for the default look and for a skin without upgrades.
   */
  lev: number;
}

const HEIGHT = 560;
/**
 * Width of a cell in px, from which the list's width and the scroll position are computed.
 */
const CELL = 178;

/** Formats the remaining time of a skin. Empty if it has expired. */
export function skinTime(end: number): string {
  // The end is an absolute server time, so the result shrinks with each call. With 90000 seconds
  // left, more than a day, the first format applies; with 7200 the second; with 600 the third. An
  // end of 0 also gives an empty text, so callers must handle permanent skins before they call
  // this.
  const left = end - serverSeconds();
  if (left <= 0) return '';
  const format = left >= DAY ? 100931 : left >= HOUR ? 100941 : 100933;
  return TimerOfSvr.FmtDateMs(LT(format), left * 1000, true);
}

/**
 * Joins two lists of pairs that share the skin's id: itemcount is the expiry time in the first and
 * the level in the second. Skins without a table row are dropped, and those without a level get 0.
 */
function ownedOf(skins: readonly stBaseItemInfo[], levels: readonly stBaseItemInfo[]): OwnedSkin[] {
  const levelOf = new Map(levels.map(({ itemid, itemcount }) => [itemid, itemcount]));
  return skins
    .filter(({ itemid }) => skinRow(itemid))
    .map(({ itemid: id, itemcount: end }) => ({ id, end, level: levelOf.get(id) ?? 0 }));
}

/**
 * Server messages change the owned skins and the worn ones first, and skinsChanged() then redraws
 * whatever depends on them. The list shows SkinChoice objects computed from that state, so it has
 * to be rebuilt after a change. The models and attributes of heroes are read from the same state,
 * even while the window is closed.
 */
export class TipHeroFashion extends TipsCmn<Views['yingxiongpifu'], { card: EntityCard }> {
  override readonly opensWith = FunctionID.FID_SZ;
  /**
   * One entry per skin. Expired skins can remain here, so use HavLeftSec() to find out whether one
   * still works.
   */
  private owned: readonly OwnedSkin[] = [];
  private everOwned = new Set<number>();
  /** The skin that a hero wears, by hero family. */
  private m_HeroFashion = new Map<number, number>();
  private figure: Figure | undefined;
  /** The skin to select when the window opens, if not the worn one. */
  private wanted = 0;

  constructor() {
    super(view('yingxiongpifu'));
  }

  override MgrInit() {
    // Two sources of hero attributes. The first reads the player's own skins and so needs this
    // instance; the second is static and takes everything from the record that it is given.
    CardUtils.bindBounsAttrByID(this.GetAbiByOID, this);
    AttrUtils.bindFuncExt(AttrDefine.OBS_CARD, TipHeroFashion.GetAbiByObj);
  }
  protected override takes(): Takes {
    return {
      '2.62': this.SyncFashion,
      '2.64': this.added,
      '2.123': this.OnGradeRet,
      bagRefresh: this.redraw,
      itemCmdUpdateBagItem: this.redraw,
    };
  }
  // ---- owned skins ------------------------------------------------------------------------------

  SyncFashion({ cardselects, fashions, acedfashions, fashionlev }: pbSyncFashionInfo) {
    // This message replaces all three collections, so a skin that it leaves out is gone. In the
    // pairs of "fashions", itemid is the hero family and itemcount the skin.
    this.owned = ownedOf(cardselects, fashionlev);
    this.m_HeroFashion = new Map(fashions.map(({ itemid, itemcount }) => [itemid, itemcount]));
    this.everOwned = new Set(acedfashions);
    this.skinsChanged();
  }
  /**
   * Call this after the state has changed, since everything it redraws reads that state.
   */
  private skinsChanged() {
    GlobalRef.s_Guaji.DrawModel();
    this.redraw();
    const panel = classOf('MgrHeroLay').getMe();
    if (panel.isOpen) panel.refresh();
  }

  /** A new skin is shown immediately, so that the player can wear it. */
  private added({ thecode, fashionid }: pbACFashionRet) {
    TipMsg.StrErr('2.64', thecode);
    const fashionTpl = skinRow(fashionid);
    if (thecode || !fashionTpl) return;
    const { level = 0, end = 0 } = this.ownedSkin(fashionid) ?? {};
    // The server may have sent the new end already.
    const { time } = fashionTpl;
    // A permanent skin has time 0, which makes the end 0, meaning never. For a temporary one with
    // time 3600, received at second 1000, the end is 4600, unless the known end is later still.
    // The level is kept if the player had the skin before.
    this.update({ id: fashionid, level, end: time && Math.max(end, serverSeconds() + time) });
    this.everOwned.add(fashionid);
    this.skinsChanged();
    this.showFashion({ fashionTpl });
  }
  /**
   * Removes the old entry with this id before adding the new one, because ownedSkin() returns the
   * first match.
   */
  private update(skin: OwnedSkin) {
    this.owned = [...this.owned.filter(({ id }) => id !== skin.id), skin];
  }

  private ownedSkin(skin: number): OwnedSkin | undefined {
    return this.owned.find(({ id }) => id === skin);
  }
  HavLeftSec(skin: number): boolean {
    const owned = this.ownedSkin(skin);
    return !!owned && isSkinGood(owned, serverSeconds());
  }
  /**
   * Doesn't look at the expiry time, unlike HavLeftSec().
   */
  IsActOnce(skin: number): boolean {
    return this.everOwned.has(skin) && !!this.ownedSkin(skin);
  }

  /**
   * Whether a skin item would be useless, because the player already owns the skin or has the same
   * item in the bag or vault.
   */
  hasForGood(item: number): boolean {
    // Items for which lastingSkin() finds nothing give false, whatever the bag holds.
    const skin = lastingSkin(item);
    const { GetBag, Vault } = GlobalData.data;
    const bags = [GetBag, Vault];
    return !!skin && (this.IsActOnce(skin.id) || bags.some((bag) => bag.GetItemCnt(item) > 0));
  }

  /** The hero for whose skin the item is, if the player doesn't own that hero yet. */
  missingWearer(item: number): Row<'cards_cp'> | undefined {
    const sign = lastingSkin(item)?.sign;
    // An item without a lasting skin counts as having its hero, so the result is undefined for it
    // too.
    const isHere = !sign || EntityCardMgr.getMe().Cards.some(({ Sign }) => Sign === sign);
    return isHere ? undefined : GetLB('cards_cp').where({ sign })[0];
  }

  /**
   * The row of the recorded skin, even if its time has run out. wornModel() adds that check.
   */
  GetFashionLB(template?: { sign: number }): Row<'shizhuang_cp'> | undefined {
    return template && skinRow(this.m_HeroFashion.get(template.sign) ?? 0);
  }
  private wornModel(template?: { sign: number }) {
    const skin = this.GetFashionLB(template);
    return skin && this.HavLeftSec(skin.id) ? skin : undefined;
  }
  /**
   * When a worn skin expires, the hero falls back to the default model here, although the skin is
   * still recorded as worn.
   */
  GetUIMod(template?: Row<'cards_cp'>): string {
    return this.wornModel(template)?.modelUI ?? template?.uiModel ?? '';
  }
  GetSceneMod(template?: Row<'cards_cp'>): string {
    return this.wornModel(template)?.modelScene ?? template?.sceneModel ?? '';
  }

  GetAbiByOID(id: number): Attr[] {
    const hero = CardUtils.getCard(id);
    return hero ? skinAttrs(hero.Sign, this.owned, serverSeconds()) : [];
  }

  /** The same for another player's hero. */
  static GetAbiByObj({
    cardid,
    fashions = [],
    fashionlev = [],
  }: Partial<pbDisPlayFormationSingle>): Attr[] {
    const sign = GetLB('cards_cp').find(cardid ?? 0)?.sign;
    if (!sign) return [];
    const owned = ownedOf(fashions, fashionlev);
    // This list also includes the attributes of the whole collection, which GetAbiByOID() doesn't
    // add.
    return [...skinAttrs(sign, owned, serverSeconds()), ...collectionAttrs(owned)];
  }

  // ---- upgrades ---------------------------------------------------------------------------------

  ChkCardRD(hero: EntityCard): boolean {
    return (
      GlobalRef.s_FOpen.FunOK(FunctionID.FID_SZ) &&
      this.choicesOf(hero).some((choice) => this.ChkRD(choice))
    );
  }
  ChkRD({ tpl, time, lev }: SkinChoice): boolean {
    // Only permanent skins that the player owns can get the mark. The next level must exist, and
    // the player must own its whole cost.
    const next = tpl && !tpl.time && time >= 0 ? skinLevel(tpl.id, lev + 1) : undefined;
    return !!next && ownsAll(next.cost);
  }

  OnGradeRet({ thecode, fashionid, newlev: level }: pbQueryUpFashionRet) {
    TipMsg.StrErr('2.123', thecode);
    const skin = this.ownedSkin(fashionid);
    if (thecode || !skin) return;
    // Only the level changes; the expiry time is carried over from the old entry.
    this.update({ ...skin, level });
    this.skinsChanged();
  }

  // ---- window -----------------------------------------------------------------------------------

  private choicesOf(card: EntityCard): SkinChoice[] {
    const worn = this.m_HeroFashion.get(card.Sign);
    const skins = GetLB('shizhuang_cp').where({ sign: card.Sign });
    // The default look comes first, so index 0 is valid even for a hero without skins.
    return [
      { card, time: 0, used: !worn, lev: 0 },
      ...skins.map((tpl) => {
        // The defaults apply only if there is no entry. An owned permanent skin keeps its end of 0
        // and so stays distinct from -1.
        const { end = -1, level = 0 } = this.ownedSkin(tpl.id) ?? {};
        return { card, tpl, time: end, used: worn === tpl.id, lev: level };
      }),
    ];
  }
  /** Previews a skin that is for sale, even if the player doesn't own the hero. */
  showFashion({ fashionTpl: { id, sign } }: { fashionTpl: { id: number; sign: number } }) {
    const template = GetLB('cards_cp').where({ sign })[0]!.id;
    const own = EntityCardMgr.getMe().Cards.find(({ Sign }) => Sign === sign);
    // Must be set before open(), because Opened() uses it to select the skin and then clears it.
    this.wanted = id;
    // Without the hero, a new card made from the first table row of the family stands in for the
    // preview.
    this.open({ card: own ?? CardUtils.getNewCard(template) });
  }

  private get chosen(): SkinChoice {
    const { listSkins } = this.uiView!;
    // Closed() sets the index to -1. Reading that as 0 yields the default look instead of
    // undefined.
    return listSkins.array[Math.max(0, listSkins.selectedIndex)];
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { maxZOrder: true });
    lay.listSkins.selectHandler = handler(this, this.DrawUI);
  }
  override Opened() {
    const { listSkins, pSkin } = this.uiView!;
    const choices = this.choicesOf(this.m_Data!.card);
    listSkins.width = CELL * choices.length;
    listSkins.array = choices;
    pSkin.refresh();
    // Say the choices are the default look, skin A and skin B, and the hero wears B. If A is
    // wanted, index 1 is selected. If wanted is 0, no skin matches and the worn one at index 2 is
    // selected.
    const wanted = choices.findIndex(({ tpl }) => !!tpl && tpl.id === this.wanted);
    this.wanted = 0;
    listSkins.selectedIndex = wanted < 0 ? choices.findIndex(({ used }) => used) : wanted;
    this.DrawUI();
    mainTimer.loop(1000, this, this.tick);
  }
  /**
   * Undoes what Opened() started. Showing an empty model destroys the figure and also clears the
   * remembered name, so that the same model is built again at the next opening.
   */
  override Closed() {
    mainTimer.clearAll(this);
    this.uiView!.listSkins.selectedIndex = -1;
    this.showModel('');
  }

  private redraw() {
    if (!this.isOpen) return;
    // The choices hold copies of the time, level and worn state, so new ones are needed. They must
    // be in the list before TipFashionUp receives the chosen one.
    this.uiView!.listSkins.array = this.choicesOf(this.m_Data!.card);
    this.DrawUI();
    TipFashionUp.getMe().refresh(this.chosen);
  }

  DrawUI() {
    if (!this.isOpen) return;
    const lay = this.uiView!;
    const choice = this.chosen;
    const { card, tpl, used, lev, time } = choice;
    // The default look belongs to everyone. An expired skin doesn't count, so btnGet appears for
    // it.
    const isMine = !tpl || this.HavLeftSec(tpl.id);
    const index = Math.max(0, lay.listSkins.selectedIndex);
    lay.imgPlace.skin = `ui/bgs/${tpl ? 'dressNight' : 'wardrobe'}.jpg`;
    lay.labName.text = tpl?.name ?? card.Name;
    lay.listAttr.array = tpl ? AttrKind.GetRoundAttr(attrsOfSkin(tpl.id, lev)).slice(0, 3) : [];
    lay.labNil.visible = !tpl;
    lay.labNil.text = this.ownLook;
    // An owned look that isn't worn offers btnDone. A worn skin shows btnOff and btnWorn, but the
    // worn default look shows neither, since there is nothing to take off.
    lay.btnDone.visible = isMine && !used;
    lay.btnOff.visible = lay.btnWorn.visible = isMine && used && !!tpl;
    lay.btnGet.visible = !isMine;
    lay.btnUP.visible = !!tpl && time >= 0 && !!skinLevel(tpl.id, 1);
    lay.imgTip.visible = this.ChkRD(choice);
    // Scrolls to the cell before the selected one, so that the previous skin stays in view. Index
    // 3 gives 178 * 2 = 356 px; indices 0 and 1 give 0.
    lay.pSkin.scrollTo(Math.max(0, CELL * (index - 1)));
    lay.btnPrev.visible = index > 0;
    lay.btnNext.visible = index < lay.listSkins.array.length - 1;
    this.showModel(tpl?.modelUI ?? card.Tpl.uiModel);
    this.tick();
  }
  /**
   * The default look has no attributes. So it shows those of the player's skin collection, which
   * apply to all heroes.
   */
  private get ownLook(): string {
    const collection = collectionOf(this.owned);
    if (!collection) return '这是原来的样子';
    const gains = AttrKind.getAttrsStr(collectionAttrs(this.owned), ' ');
    return `${collection.desc}：旁人看来，个个\n${gains}`;
  }
  private tick() {
    const { tpl, time } = this.chosen;
    const left = tpl?.time ? skinTime(time) : '';
    const { boxTime, labTime, btnGet } = this.uiView!;
    boxTime.visible = !!left;
    labTime.text = left;
    // The time ran out while the window was open, so the buttons must change. DrawUI() calls
    // tick() again; it shows btnGet for an expired skin, and this condition then ends the
    // recursion.
    if (tpl?.time && time > 0 && !left && !btnGet.visible) this.DrawUI();
  }

  private shownModel = '';
  private showModel(model: string) {
    // DrawUI() runs after every change, so the figure is rebuilt only when the model differs.
    if (model === this.shownModel) return;
    this.shownModel = model;
    this.figure?.destroy();
    this.figure = model
      ? this.uiView!.boxModel2.addChild(FeatureUtils.getFigure(model, HEIGHT))
      : undefined;
  }

  /** Uses the skin item if it is in the bag; otherwise shows where to get it. */
  private get(id: number) {
    // The request needs the id of the particular item in the bag, whereas GetWayTip takes the base
    // id.
    const item = GlobalData.data.GetBag.getItemByBaseId(id);
    if (item) this.send2svr('2.63', { itemid: item.i64Id });
    else GetWayTip.getMe().openID(id);
  }

  /** The answers don't say which skin they are about. */
  private putOn({ id, sign }: Row<'shizhuang_cp'>) {
    this.send2svr('2.65', { fashionindex: id }, ({ thecode }) => {
      TipMsg.StrErr('2.66', thecode);
      // The record changes only on success, but the redraw follows in both cases.
      if (!thecode) this.m_HeroFashion.set(sign, id);
      this.skinsChanged();
    });
  }
  private takeOff(heromark: number) {
    // Must be read before the request, as a success deletes the entry.
    const fashionid = this.m_HeroFashion.get(heromark) ?? 0;
    this.send2svr('2.67', { heromark, fashionid }, ({ thecode }) => {
      TipMsg.StrErr('2.68', thecode);
      if (!thecode) this.m_HeroFashion.delete(heromark);
      this.skinsChanged();
    });
  }

  protected override taps(): Taps<'yingxiongpifu'> {
    const { card, tpl } = this.chosen;
    return {
      btnPrev: () => this.uiView!.listSkins.selectedIndex--,
      btnNext: () => this.uiView!.listSkins.selectedIndex++,
      // Wearing the default look means having no recorded skin, so choosing it takes the current
      // one off.
      btnDone: () => (tpl ? this.putOn(tpl) : this.takeOff(card.Sign)),
      btnOff: () => this.takeOff(card.Sign),
      btnUP: () => TipFashionUp.getMe().open(this.chosen),
      // There is a skin here, because DrawUI() hides btnGet for the default look.
      btnGet: () => this.get(tpl!.itemID),
      btnWatch: () =>
        LayFashionWatch.getMe().open({
          name: tpl?.name ?? card.Name,
          model: tpl?.modelUI ?? card.Tpl.uiModel,
        }),
      btnShop: () => GlobalRef.s_FashionShop.TurnOn(),
    };
  }
}
