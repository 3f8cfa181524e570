/** The skins of the player's heroes: which he has, who wears which, and the screen on which they are put on. */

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

/** What a cell shows: a skin, or the hero's own look. */
export interface SkinChoice {
  card: EntityCard;
  tpl?: Row<'shizhuang_cp'>;
  /** When it runs out; 0 for never, -1 for a skin that the player hasn't got. */
  time: number;
  used: boolean;
  lev: number;
}

const OWN_LOOK = 210416;
const OF_COLLECTION = 210417;
const HEIGHT = 560;
const CELL = 178;

/** How long a skin lasts, in words. */
export function skinTime(end: number): string {
  const left = end - serverSeconds();
  if (left <= 0) return '';
  const format = left >= DAY ? 100931 : left >= HOUR ? 100941 : 100933;
  return TimerOfSvr.FmtDateMs(LT(format), left * 1000, true);
}

function ownedOf(skins: readonly stBaseItemInfo[], levels: readonly stBaseItemInfo[]): OwnedSkin[] {
  const levelOf = new Map(levels.map(({ itemid, itemcount }) => [itemid, itemcount]));
  return skins
    .filter(({ itemid }) => skinRow(itemid))
    .map(({ itemid: id, itemcount: end }) => ({ id, end, level: levelOf.get(id) ?? 0 }));
}

export class TipHeroFashion extends TipsCmn<Views['yingxiongpifu'], { card: EntityCard }> {
  override readonly opensWith = FunctionID.FID_SZ;
  private owned: readonly OwnedSkin[] = [];
  private everOwned = new Set<number>();
  /** Who wears which, by family. */
  private m_HeroFashion = new Map<number, number>();
  private figure: Figure | undefined;
  /** The skin to begin with, when it isn't the one that is worn. */
  private wanted = 0;

  constructor() {
    super(view('yingxiongpifu'));
  }

  override MgrInit() {
    CardUtils.bindBounsAttrByID(this.GetAbiByOID, this);
    AttrUtils.bindFuncExt(AttrDefine.OBS_CARD, TipHeroFashion.GetAbiByObj);
  }
  protected override takes(): Takes {
    return {
      '2.62': this.SyncFashion,
      '2.64': this.added,
      '2.66': ({ thecode }) => TipMsg.StrErr('2.66', thecode),
      '2.68': ({ thecode }) => TipMsg.StrErr('2.68', thecode),
      '2.123': this.OnGradeRet,
      bagRefresh: this.redraw,
      itemCmdUpdateBagItem: this.redraw,
    };
  }
  // ---- what the player has -------------------------------------------------------------------------

  SyncFashion({ cardselects, fashions, acedfashions, fashionlev }: pbSyncFashionInfo) {
    this.owned = ownedOf(cardselects, fashionlev);
    this.m_HeroFashion = new Map(fashions.map(({ itemid, itemcount }) => [itemid, itemcount]));
    this.everOwned = new Set(acedfashions);
    GlobalRef.s_Guaji.DrawModel();
    this.redraw();
    const panel = classOf('MgrHeroLay').getMe();
    if (panel.isOpen) panel.refresh();
  }

  /** A new one can be put on at once. */
  private added({ thecode, fashionid }: pbACFashionRet) {
    TipMsg.StrErr('2.64', thecode);
    const fashionTpl = skinRow(fashionid);
    if (!thecode && fashionTpl) this.showFashion({ fashionTpl });
  }

  private ownedSkin(skin: number): OwnedSkin | undefined {
    return this.owned.find(({ id }) => id === skin);
  }
  HavLeftSec(skin: number): boolean {
    const owned = this.ownedSkin(skin);
    return !!owned && isSkinGood(owned, serverSeconds());
  }
  IsActOnce(skin: number): boolean {
    return this.everOwned.has(skin) && !!this.ownedSkin(skin);
  }

  /** Whether an item brings a skin that he has, or that lies in his bag or vault: a further one would be worth nothing. */
  hasForGood(item: number): boolean {
    const skin = lastingSkin(item);
    const { GetBag, Vault } = GlobalData.data;
    const bags = [GetBag, Vault];
    return !!skin && (this.IsActOnce(skin.id) || bags.some((bag) => bag.GetItemCnt(item) > 0));
  }

  /** Whose skin an item brings, while he hasn't been summoned: until then it is of no use. */
  missingWearer(item: number): Row<'cards_cp'> | undefined {
    const sign = lastingSkin(item)?.sign;
    const isHere = !sign || EntityCardMgr.getMe().Cards.some(({ Sign }) => Sign === sign);
    return isHere ? undefined : GetLB('cards_cp').where({ sign })[0];
  }

  GetFashionLB(template?: { sign: number }): Row<'shizhuang_cp'> | undefined {
    return template && skinRow(this.m_HeroFashion.get(template.sign) ?? 0);
  }
  private wornModel(template?: { sign: number }) {
    const skin = this.GetFashionLB(template);
    return skin && this.HavLeftSec(skin.id) ? skin : undefined;
  }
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

  /** The same for a hero of another player. */
  static GetAbiByObj({
    cardid,
    fashions = [],
    fashionlev = [],
  }: Partial<pbDisPlayFormationSingle>): Attr[] {
    const sign = GetLB('cards_cp').find(cardid ?? 0)?.sign;
    if (!sign) return [];
    const owned = ownedOf(fashions, fashionlev);
    return [...skinAttrs(sign, owned, serverSeconds()), ...collectionAttrs(owned)];
  }

  // ---- what can be raised --------------------------------------------------------------------------

  ChkCardRD(hero: EntityCard): boolean {
    return (
      GlobalRef.s_FOpen.FunOK(FunctionID.FID_SZ) &&
      this.choicesOf(hero).some((choice) => this.ChkRD(choice))
    );
  }
  ChkRD({ tpl, time, lev }: SkinChoice): boolean {
    const next = tpl && !tpl.time && time >= 0 ? skinLevel(tpl.id, lev + 1) : undefined;
    return !!next && ownsAll(next.cost);
  }

  OnGradeRet({ thecode }: pbQueryUpFashionRet) {
    TipMsg.StrErr('2.123', thecode);
  }

  // ---- the screen ----------------------------------------------------------------------------------

  private choicesOf(card: EntityCard): SkinChoice[] {
    const worn = this.m_HeroFashion.get(card.Sign);
    const skins = GetLB('shizhuang_cp').where({ sign: card.Sign });
    return [
      { card, time: 0, used: !worn, lev: 0 },
      ...skins.map((tpl) => {
        const { end = -1, level = 0 } = this.ownedSkin(tpl.id) ?? {};
        return { card, tpl, time: end, used: worn === tpl.id, lev: level };
      }),
    ];
  }
  /** Tries a skin on that is for sale, whether the player has its hero or not. */
  showFashion({ fashionTpl: { id, sign } }: { fashionTpl: { id: number; sign: number } }) {
    const template = GetLB('cards_cp').where({ sign })[0]!.id;
    const own = EntityCardMgr.getMe().Cards.find(({ Sign }) => Sign === sign);
    this.wanted = id;
    this.open({ card: own ?? CardUtils.getNewCard(template) });
  }

  private get chosen(): SkinChoice {
    const { listSkins } = this.uiView!;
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
    const wanted = choices.findIndex(({ tpl }) => !!tpl && tpl.id === this.wanted);
    this.wanted = 0;
    listSkins.selectedIndex = wanted < 0 ? choices.findIndex(({ used }) => used) : wanted;
    this.DrawUI();
    mainTimer.loop(1000, this, this.tick);
  }
  override Closed() {
    mainTimer.clearAll(this);
    this.uiView!.listSkins.selectedIndex = -1;
    this.showModel('');
  }

  private redraw() {
    if (!this.isOpen) return;
    this.uiView!.listSkins.array = this.choicesOf(this.m_Data!.card);
    this.DrawUI();
    TipFashionUp.getMe().refresh(this.chosen);
  }

  DrawUI() {
    if (!this.isOpen) return;
    const lay = this.uiView!;
    const choice = this.chosen;
    const { card, tpl, used, lev, time } = choice;
    const isMine = !tpl || this.HavLeftSec(tpl.id);
    const at = Math.max(0, lay.listSkins.selectedIndex);
    lay.imgPlace.skin = `ui/bgs/${tpl ? 'dressNight' : 'wardrobe'}.jpg`;
    lay.labName.text = tpl?.name ?? card.Name;
    lay.listAttr.array = tpl ? AttrKind.GetRoundAttr(attrsOfSkin(tpl.id, lev)).slice(0, 3) : [];
    lay.labNil.visible = !tpl;
    lay.labNil.text = this.ownLook;
    lay.btnDone.visible = isMine && !used;
    lay.btnOff.visible = isMine && used && !!tpl;
    lay.btnGet.visible = !isMine;
    lay.btnUP.visible = !!tpl && time >= 0 && !!skinLevel(tpl.id, 1);
    lay.imgTip.visible = this.ChkRD(choice);
    lay.pSkin.scrollTo(Math.max(0, CELL * (at - 1)));
    lay.btnPrev.visible = at > 0;
    lay.btnNext.visible = at < lay.listSkins.array.length - 1;
    this.showModel(tpl?.modelUI ?? card.Tpl.uiModel);
    this.tick();
  }
  /** His own look gives him nothing, but with a collection all heroes seem stronger to others. */
  private get ownLook(): string {
    const collection = collectionOf(this.owned);
    if (!collection) return LT(OWN_LOOK);
    const gains = AttrKind.getAttrsStr(collectionAttrs(this.owned), ' ');
    return LT(OF_COLLECTION, [collection.desc, gains]);
  }
  private tick() {
    const { tpl, time } = this.chosen;
    const left = tpl?.time ? skinTime(time) : '';
    const { boxTime, labTime, btnGet } = this.uiView!;
    boxTime.visible = !!left;
    labTime.text = left;
    if (tpl?.time && time > 0 && !left && !btnGet.visible) this.DrawUI();
  }

  private shownModel = '';
  private showModel(model: string) {
    if (model === this.shownModel) return;
    this.shownModel = model;
    this.figure?.destroy();
    this.figure = model
      ? this.uiView!.boxModel2.addChild(FeatureUtils.getFigure(model, HEIGHT))
      : undefined;
  }

  /** What lies in the bag is used, and isn't bought again. */
  private get(id: number) {
    const item = GlobalData.data.GetBag.getItemByBaseId(id);
    if (item) this.send2svr('2.63', { itemid: item.i64Id });
    else GetWayTip.getMe().openID(id);
  }

  protected override taps(): Taps<'yingxiongpifu'> {
    const { card, tpl } = this.chosen;
    const worn = this.m_HeroFashion.get(card.Sign) ?? 0;
    return {
      btnPrev: () => this.uiView!.listSkins.selectedIndex--,
      btnNext: () => this.uiView!.listSkins.selectedIndex++,
      btnDone: () => {
        if (tpl) this.send2svr('2.65', { fashionindex: tpl.id });
        else this.send2svr('2.67', { heromark: card.Sign, fashionid: worn });
      },
      btnOff: () => this.send2svr('2.67', { heromark: card.Sign, fashionid: worn }),
      btnUP: () => TipFashionUp.getMe().open(this.chosen),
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
