/** Shows another player or a resident: line-up, lord, and buttons such as adding a friend. */

import { handler } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CardFormatDefine } from '#enmu/card';
import { CretKind } from '#enmu/role/CretKind';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { FriendList } from '#logic/entity/friends';
import { attrsOfRival, teamOfRival } from '#logic/entity/rivalTeams';
import type { OnlyId } from '#logic/net/onlyId';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import type { stDisplayInfo } from '#netData';
import { playerName } from '#utils/playerName';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { TipBox } from '../msgBox/TipBox';
import type { PlacedHero } from '../runtime/runtime/RTJJCParItm';
import { StageMgr } from '../StageMgr';
import { BindLSTip } from '../scrollHints';
import { LordRow, mainLordOf } from './LordRow';

/**
 * A hero of an opponent. `attrs` and `power` are filled in for residents, whose values are
 * computed here from the table.
 */
interface RivalHero {
  cardid: number;
  attrs?: readonly Attr[];
  power?: number;
}
/** An opponent controlled by the game. */
interface Rival {
  name: string;
  lev: number;
  fightscore: number;
  /**
   * Indexed by place in the formation; null marks an empty place.
   */
  formations: readonly (RivalHero | null)[];
  onlyid?: OnlyId;
}
/** A resident from the arena's table, with its present power. */
interface Stranger {
  botid: number;
  fightscore: number;
}
/**
 * One of three things: a player's full record, an opponent ready to be drawn, or a resident given
 * only by id and power. The fields declared as undefined let code read either record without first
 * checking which form it has.
 */
export type Observed =
  | { displayInfo?: stDisplayInfo | null; simpledisplayinfo?: undefined }
  | { simpledisplayinfo: Rival; head?: string; botid?: number; displayInfo?: undefined }
  | (Stranger & { displayInfo?: undefined; simpledisplayinfo?: undefined });

/** Reads a resident from the arena's table. Returns undefined if it has no such row. */
export function residentOf({ botid, fightscore }: Stranger): Observed | undefined {
  const row = GetLB('racebot_cp_utf8').getDetail(botid);
  if (!row) return undefined;
  const { name, lev, head, card, body } = row;
  // How far the resident has grown beyond the table. With 10000 in the table and 12000 at present
  // the factor is 1.2, and the attributes of the team are computed with it.
  const grown = fightscore / row.fightscore;
  const team = teamOfRival(card, body).map((unit) => ({
    place: unit.place,
    cardid: unit.id,
    attrs: attrsOfRival(unit, grown),
  }));
  // Monsters lack the skills of heroes, so the team's power is less than their attributes add up
  // to.
  const scoreOf = AttrKind.GetFightScoreByAttrArray;
  // Spreads the resident's power over the team in proportion to attributes. If two heroes score
  // 600 and 400 and the power is 800, the share is 0.8 and they show 480 and 320, which add up to
  // 800 again.
  const share = fightscore / team.reduce((sum, { attrs }) => sum + scoreOf(attrs), 0);
  const formations: (RivalHero | null)[] = [];
  for (const { place, ...hero } of team) {
    // Stored by place and not appended, so places without a unit stay empty and are passed over
    // when the heroes are drawn.
    formations[place] = { ...hero, power: share * scoreOf(hero.attrs) };
  }
  return { botid, head, simpledisplayinfo: { name, lev, fightscore, formations } };
}

/** Bit of `userconfig` that hides the VIP level from others. */
export const HIDES_VIP = 1 << 8;
/**
 * The row of the formation table used for opponents, whose records name no shape, and for players
 * whose shape is 0.
 */
const FIRST_SHAPE = 1;
const NO_GUILD = 100398;

/**
 * `OpenLay` stores the record, and `DrawUI` draws everything from it. A player and a rival take
 * separate paths for the profile but share the drawing of team, lord and buttons.
 */
export class LayObserv extends MgrCmn<Views['PK4']> {
  override leavesOthers = true;

  private m_TarData: Observed | undefined;
  private lord: LordRow | undefined;

  constructor() {
    super(view('PK4'));
  }

  OpenLay(record: Observed) {
    // Only a bare id with a power needs the table. A record without either still counts as known
    // and is drawn with an empty team. `record` must not be reassigned in this method, or
    // TypeScript could no longer tell from `isKnown` that it is a resident.
    const isKnown = record.displayInfo || record.simpledisplayinfo || !('fightscore' in record);
    this.m_TarData = isKnown ? record : residentOf(record);
    // A resident missing from the table opens nothing.
    if (!this.m_TarData) return;
    // A window that is already open is redrawn for the new record here; otherwise `Opened` draws
    // it.
    if (this.isOpen) this.DrawUI();
    this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { maxZOrder: true });
    BindLSTip(lay.listCard, lay.listAR, lay.listAL);
    this.lord = new LordRow(lay);
  }

  override Opened() {
    this.DrawUI();
  }
  override Closed() {
    // The selected formation is shared with other code, and `DrawUI` changes it during a clan
    // battle. Without the reset, that choice would outlast this window.
    CardFormatDefine.m_SelectedFormation = 0;
  }

  // ---- drawing ----------------------------------------------------------------------------------

  private get isInWar(): boolean {
    return GlobalRef.s_ClanBattleMgr.isOpen;
  }

  private DrawUI() {
    const lay = this.uiView!;
    if (this.isInWar) {
      // Must come before the drawing below, because both the displayed power and the line-up are
      // picked by the selected formation.
      CardFormatDefine.m_SelectedFormation = CardFormatDefine.CardFormatDefine_ClanFight;
    }
    lay.boxOper.visible = !this.isInWar;
    const { displayInfo, simpledisplayinfo } = this.m_TarData!;
    if (displayInfo) this.drawPlayer(displayInfo);
    else if (simpledisplayinfo) this.drawRival(simpledisplayinfo);
    this.drawTeam(displayInfo ?? undefined);
    const isOwn = displayInfo?.simpleinfo?.onlyId === LoginDefine.s_LoginOnlyID;
    this.lord!.draw(mainLordOf(displayInfo ?? undefined), isOwn);
  }

  private drawPlayer(shown: stDisplayInfo) {
    const lay = this.uiView!;
    const profile = shown.simpleinfo!;
    const { headId, headframeid: frameId, userconfig, viplev, clanname } = profile;
    // The profile names only the id of the frame. Its end comes from the player's list of frames,
    // or is 0 if the frame is not in it.
    const frame = shown.headframeinfos.find(({ itemid }) => itemid === frameId);
    lay.imgHead.dataSource = { headId, frameId, frameEnd: frame?.itemcount ?? 0 };
    lay.labName.text = playerName(profile.myname);
    // A player who has set bit 8 hides the level: with `userconfig` 256 the test gives 256 and the
    // badge disappears. It is also hidden from everyone while payments are closed.
    lay.imgVip.visible = !(userconfig & HIDES_VIP) && PlatformInterface.getMe().canPay();
    lay.imgVip.skin = `ui/baseImg/v${viplev}.png`;
    lay.labClan.text = playerName(clanname) || LT(NO_GUILD);
    lay.labLev.text = StrUtils.ToLev(profile.lev);
    // There is one power per formation; a formation without one shows 0.
    lay.labCP.text = String(profile.fightscore[CardFormatDefine.m_SelectedFormation] ?? 0);
    lay.labID.text = `ID ${profile.onlyId}`;
    this.drawButton(profile.myname, profile.onlyId === LoginDefine.s_LoginOnlyID);
  }

  private drawRival({ name, lev, fightscore }: Rival) {
    const lay = this.uiView!;
    const { head } = this.m_TarData as { head?: string };
    lay.imgHead.dataSource = { headId: head ?? 0 };
    lay.labName.text = name;
    lay.imgVip.visible = PlatformInterface.getMe().canPay();
    lay.imgVip.skin = 'ui/baseImg/v0.png';
    lay.labClan.text = LT(NO_GUILD);
    lay.labLev.text = StrUtils.ToLev(lev);
    lay.labCP.text = String(fightscore);
    lay.labID.text = '';
    // An empty name hides all five buttons, as there is no account to write to, block or copy.
    this.drawButton('');
  }

  /** Offers to write to friends, and to befriend anybody else except the player. */
  private drawButton(name: string, isOwn = false) {
    const { btnAdd, btnPriChat, btnBlock, btnCha, btnCopy } = this.uiView!;
    // The name is tested first, so an opponent without one is never looked up among the friends.
    const isFriend = !!name && GlobalRef.s_FriendMgr.IsRelationType(name);
    btnPriChat.visible = isFriend;
    // A stranger can be challenged, blocked or added. For a friend the button for adding gives way
    // to the one for writing, and on the player's own page only copying the id remains besides
    // what friendship allows.
    btnBlock.visible = btnCha.visible = !!name && !isOwn;
    btnAdd.visible = btnCha.visible && !isFriend;
    btnCopy.visible = !!name;
  }

  private drawTeam(shown: stDisplayInfo | undefined) {
    const { m_SelectedFormation: kind } = CardFormatDefine;
    const { labFmtShape, listCard } = this.uiView!;
    const index = shown ? CardUtils.getFmtShape(shown, kind) : FIRST_SHAPE;
    const shape = GetLB('zhenxing_cp').getDetail(index || FIRST_SHAPE);
    labFmtShape.text = `阵型 ${shape?.name ?? ''}`;
    // The places are stored as one text, so `1|3|5` becomes 1, 3 and 5. If the table lacks the
    // shape, the list stays empty.
    const places = shape?.fmts.split('|').map(Number) ?? [];
    const heroes = shown ? this.heroesOf(shown, kind) : this.heroesOfRival();
    listCard.array = places.map((pos, i) => heroes[i] ?? { pos, isBlank: true });
  }

  /**
   * Drops places without a card or without a table row for it. `pos` is the index before dropping,
   * so each hero keeps its own place, which is also used to ask for its health in a clan battle.
   */
  private heroesOf(shown: stDisplayInfo, kind: number): PlacedHero[] {
    const onlyId = shown.simpleinfo?.onlyId;
    return CardUtils.getCards(shown, kind).flatMap((display, pos) => {
      const tpl = display.cardid ? CretKind.GetCardOrMonLoaderBase(display.cardid) : undefined;
      if (!tpl) return [];
      const hp = this.isInWar ? GlobalRef.s_ClanBattleMgr.getPlayerCardHp(onlyId, pos) : undefined;
      return [{ pos, tpl, display, onlyId, hp, obsInfo: { displayInfo: shown } }];
    });
  }
  /**
   * Brings the opponent's heroes into the same form as a player's, renaming the fields of the
   * attributes. The level of the opponent serves for all heroes, and `attrs` is left out entirely
   * where none are known.
   */
  private heroesOfRival(): PlacedHero[] {
    const { formations = [], lev: cardlev = 1 } = this.m_TarData!.simpledisplayinfo ?? {};
    return formations.flatMap((hero, pos) => {
      const tpl = hero ? CretKind.GetCardOrMonLoaderBase(hero.cardid) : undefined;
      const attrs = hero?.attrs?.map(({ type, value }) => ({ attrtype: type, attrvalue: value }));
      const display = { cardlev, ...(attrs && { attrs }) };
      return tpl ? [{ pos, tpl, display, power: hero?.power }] : [];
    });
  }

  // ---- actions ----------------------------------------------------------------------------------

  protected override taps(): Taps<'PK4'> {
    const who = this.m_TarData?.displayInfo?.simpleinfo;
    // Opponents controlled by the game have no account, so their window gets no actions.
    if (!who) return {};
    const { onlyId, myname } = who;
    return {
      btnCopy: () => PlatformInterface.getMe().ClipCopy(String(onlyId)),
      btnAdd: () => GlobalRef.s_FriendMgr.QueryAddF(FriendList.friends, myname, onlyId),
      btnPriChat: () => {
        // This window closes first, so that it does not cover the chat.
        this.TurnOff();
        GlobalRef.s_ChatMgr.OpenPm(onlyId, myname);
      },
      btnBlock: () => this.confirmBlock(myname, onlyId),
      btnCha: () => {
        this.TurnOff();
        this.send2svr('29.21', { taronlyid: onlyId });
      },
    };
  }

  private confirmBlock(name: string, id: OnlyId) {
    const question = `拉黑${playerName(name)}后，将不再收到对方的消息。确定吗？`;
    // The question only receives the action to run; name and id are bound now, so the answer
    // concerns the player shown when it was asked.
    TipBox.STip(cStr(question, '#151515', 24), handler(this, this.block, [name, id]));
  }
  private block(name: string, id: OnlyId) {
    // Blocking uses the same request as adding a friend; the list passed along makes the
    // difference.
    GlobalRef.s_FriendMgr.QueryAddF(FriendList.blocked, name, id);
    this.TurnOff();
  }
}
