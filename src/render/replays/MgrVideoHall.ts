/**
 * The replay hall. Every feature uses it to replay stored fights:
 *
 *   GlobalRef.s_Video.replay(TypeOfFight.TF_JJC, id, VedioOperKind.VO_JJC);
 *
 * The last argument is the page to return to afterwards.
 */

import { classOf } from '#classes';
import { handler } from '#engine';
import { TypeOfFight } from '#enmu/battle';
import { ChatDefine } from '#enmu/chat';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import { VedioOperKind } from '#enmu/type';
import { VideoOperType } from '#enmu/VideoOperType';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { type OnlyId, onlyId } from '#logic/net/onlyId';
import { CmnTable } from '#logic/tables/CmnTable';
import type { Messages, pbFightBriefing, pbFightBriefingPlayer, pbFightResult } from '#netData';
import { playerName } from '#utils/playerName';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrFightStatic } from '../battle/MgrFightStatic';
import { MgrCmn } from '../MgrCmn';
import { onPick } from '../runtime/onPick';
import { showTabs } from '../runtime/showTabs';
import { STAND_INS, silhouette } from '../runtime/silhouette';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import { isAmong } from './conditions';

const { REQ_INFO, REQ_REPLAY, REQ_LIKE, REQ_SHARE, REQ_COLLECT, REQ_CANCEL } = VideoOperType;
/**
 * Stands in for a type of fights in requests and answers, so the collection loads through the same
 * code as a tab.
 */
const COLLECTION = -2;
/**
 * isAmong reads this as the number 0 and lets every fight through.
 */
const ALL = '0';
/** The two silhouettes on the lit silk. */
const HEIGHT = 160;
const SHADOW = { tint: '#7a3a1c' };

/** Sources whose battlefield returns to the page itself. */
const PLAIN: readonly number[] = [
  VedioOperKind.VO_JJC,
  VedioOperKind.VO_CB,
  VedioOperKind.VO_OFBoss,
  VedioOperKind.VO_WGFight,
];

/**
 * Asks for a stored fight on behalf of any feature, and shows lists of fights as a page. The likes
 * and the collection are kept while the page is closed, so each handler checks `isOpen` before it
 * draws.
 */
export class MgrVideoHall extends MgrCmn<Views['vedio']> {
  /** The page that requested the last replay. */
  private source = 0;
  /** The displayed type of fights, or the player's collection. */
  private type: number = TypeOfFight.TF_ONLYHOT;
  /** The tab to which the player returns from the collection, which has none. */
  private lastTab = 0;
  /**
   * One of the displayed type's filters. It falls back to ALL when the type changes, because each
   * type has its own filters.
   */
  private condition = ALL;
  /**
   * The list before filtering. draw() applies the condition, so a new filter needs no request.
   */
  private fights: readonly pbFightBriefing[] = [];
  /** Whether the fights of the displayed type have been received. */
  private isLoaded = false;
  /**
   * Kept apart from `fights`, because rows on every tab ask hasCollect() about it.
   */
  private collection: readonly pbFightBriefing[] = [];
  private liked: readonly OnlyId[] = [];
  /** Whether the player has opened the hall since login. */
  private wasOpened = false;
  /** The fight selected for sharing. */
  private shared: pbFightBriefing | undefined;

  constructor() {
    super(view('vedio'));
  }

  protected override takes(): Takes {
    return {
      '2.71': this.listed,
      '2.72': this.found,
      '2.73': this.answered,
      '2.74': ({ recordindexs }) => this.setLiked(recordindexs),
      '28.29': () => this.setLiked([]),
    };
  }

  // ---- playing a fight again --------------------------------------------------------------------

  replay(type: number, id: OnlyId, source: number) {
    // The request doesn't carry the source, so it is kept here until found() receives the record
    // and decides what to do with it.
    this.source = source;
    this.ask(REQ_REPLAY, { fightresulttype: type, recordindex: onlyId(id) });
  }

  /**
   * Statistics and replays arrive in the same message, and only the remembered source tells them
   * apart. A forced replay is played even if statistics were asked for. An error, or an answer
   * without a record, changes nothing.
   */
  private found({ errcode, fightrecord, forcereplay }: Messages['2.72']) {
    if (errcode || !fightrecord) return;
    if (this.source === VedioOperKind.VO_Status && !forcereplay) {
      MgrFightStatic.getMe().OpenStatic(fightrecord);
    } else this.play(fightrecord, forcereplay || PLAIN.includes(this.source));
  }
  private play(record: pbFightResult, isPlain: boolean) {
    // This source isn't in PLAIN, so only a forced replay skips the change. It has to come before
    // the record is parsed.
    if (this.source === VedioOperKind.VO_FightBook && !isPlain) GlobalRef.s_Combat.change();
    // A plain fight passes 0 in place of its source.
    GlobalRef.s_HandleFight.ParseFightMsg(record, isPlain, isPlain ? 0 : this.source);
  }

  /** Returns to the page that requested the replay. */
  ExecVideo(source: number) {
    // This source returns before the change to the home screen, so nothing is opened or closed for
    // it here.
    if (source === VedioOperKind.VO_OFBoss) return;
    GlobalRef.s_FunEntry.Change2Home(true);
    const { VO_Video, VO_ChaoFan, VO_FightBook, VO_JFJJ, VO_KF_GuanJun, VO_ClanFight } =
      VedioOperKind;
    const { VO_CB, VO_WGFight } = VedioOperKind;
    // The whole table is built on each call, so every entry is evaluated even though one is used.
    // An entry needs no more than a TurnOn method, which is why the fight book can wrap a
    // different call.
    const places: Record<number, { TurnOn(): unknown } | undefined> = {
      [VO_Video]: this,
      [VO_ChaoFan]: GlobalRef.s_KingRoad,
      [VO_FightBook]: { TurnOn: () => GlobalRef.s_FightBook.reopenRecords() },
      [VO_JFJJ]: GlobalRef.s_KF_Race,
      [VO_WGFight]: GlobalRef.s_KF_GodFight,
      [VO_CB]: classOf('LayCYBoss').getMe(),
      [VO_KF_GuanJun]: GlobalRef.s_KF_Chapion,
      [VO_ClanFight]: GlobalRef.s_ClanBattleMgr,
    };
    // A source without an entry, such as VO_JJC, ends on the home screen.
    places[source]?.TurnOn();
  }

  // ---- server messages --------------------------------------------------------------------------

  private ask(opttype: number, more: object) {
    this.send2svr('2.70', { opttype, ...more });
  }

  private listed({ fightresulttype, infos }: Messages['2.71']) {
    // Stored whatever tab is displayed, since Opened() requests the collection alongside the
    // current type. If the collection itself is displayed, the next condition hands the same list
    // to `fights`.
    if (fightresulttype === COLLECTION) this.collection = infos;
    // The answer may belong to the previous tab.
    if (fightresulttype === this.type) {
      this.fights = infos;
      this.isLoaded = true;
    }
    if (this.isOpen) this.draw();
  }
  private answered({ opttype, errcode, recordindex, briefinginfo }: Messages['2.73']) {
    if (errcode) TipMsg.StrErr('2.73', errcode);
    // An answer without a briefing still names its fight, which is then looked up in the displayed
    // list.
    const fight = briefinginfo ?? this.fights.find(({ fightindex }) => fightindex === recordindex);
    if (errcode || !fight) return;
    // Fights are compared by id, because the answer brings a new object for a fight that the lists
    // already hold.
    const isOther = ({ fightindex }: pbFightBriefing) => fightindex !== fight.fightindex;
    const renewed = (one: pbFightBriefing) => (isOther(one) ? one : fight);
    if (opttype === REQ_LIKE) this.setLiked([...this.liked, fight.fightindex]);
    // The newest comes first. On REQ_CANCEL the fight is filtered out before the renewal below,
    // which replaces entries but never adds any, so it can't come back.
    if (opttype === REQ_COLLECT) this.collection = [fight, ...this.collection];
    if (opttype === REQ_CANCEL) this.collection = this.collection.filter(isOther);
    this.collection = this.collection.map(renewed);
    // In the collection the displayed list must follow additions and removals, so it is taken over
    // whole. On a tab only the one fight is exchanged, which keeps the order and shows its new
    // counts.
    this.fights = this.type === COLLECTION ? this.collection : this.fights.map(renewed);
    if (this.isOpen) this.draw();
  }

  /**
   * Every change of the likes goes through here, so that the red dot and the rows' buttons follow.
   * '28.29' empties the list, which makes likes available again.
   */
  private setLiked(liked: readonly OnlyId[]) {
    this.liked = liked;
    this.updateDot();
    if (this.isOpen) this.draw();
  }
  private updateDot() {
    // With a limit of 3, two likes leave the dot possible and a third clears it. Opening the hall
    // clears it too, until the next login.
    const canLike = this.liked.length < GlobalID.getVal(GameValue.likesADay);
    RedDotBinder.STip(this, RedEm.RedEm_Recs, canLike && !this.wasOpened);
  }

  hasLike(id: OnlyId): boolean {
    return this.liked.includes(id);
  }
  hasCollect(id: OnlyId): boolean {
    return this.collection.some(({ fightindex }) => fightindex === id);
  }

  // ---- the hall ---------------------------------------------------------------------------------

  /** Types of fights with their filters, by tab. */
  private get kinds() {
    // A tab's index is the row's index in this table. choose(), showTabs() and showFamous() all
    // depend on that shared order.
    return CmnTable.GetLBList('hotvideo_cp');
  }
  private get conditions(): readonly string[] {
    // A type without a row, or a row without filters, gives an empty list, and draw() then hides
    // the filter button.
    return this.kinds.find(({ type }) => type === this.type)?.conditions ?? [];
  }

  override InitLay() {
    const { tabVideo, listVideo, listCon, imgNext, imgOpt } = this.uiView!;
    // Setting `selectedIndex` anywhere in this class is enough to load a tab, because this handler
    // runs on the change.
    tabVideo.selectHandler = handler(this, this.choose);
    BindLSTip(listVideo, imgNext);
    onPick(listCon, handler(this, this.narrow));
    imgOpt.on('click', this, this.hideOptions);
  }
  override Opened() {
    // Must precede updateDot(), which reads it.
    this.wasOpened = true;
    this.updateDot();
    // Requested on every opening, because the collect buttons and the count need it on whichever
    // tab is shown.
    this.ask(REQ_INFO, { fightresulttype: COLLECTION });
    const { tabVideo } = this.uiView!;
    showTabs(
      tabVideo,
      this.kinds.map(({ type }) => ({ tpl: { name: nameOf(type) } })),
    );
    // On the first opening no tab is selected, and selecting the first one loads it through
    // choose(). On later openings the type is loaded again directly. The collection also has no
    // selected tab, hence the check of the type, without which reopening would leave it.
    if (tabVideo.selectedIndex < 0 && this.type !== COLLECTION) tabVideo.selectedIndex = 0;
    else this.load(this.type);
  }
  override Closed() {
    this.hideOptions();
  }

  private choose(tab: number) {
    const kind = this.kinds[tab];
    // toggleCollection() selects -1, which has no row. Ignoring it leaves the loading to that
    // method.
    if (kind) this.load(kind.type);
  }
  private load(type: number) {
    // Another type starts without a filter and with an empty list, except the collection, whose
    // last known fights can be shown at once. Loading the same type again keeps both until the
    // answer arrives.
    if (type !== this.type) {
      this.condition = ALL;
      this.fights = type === COLLECTION ? this.collection : [];
      this.isLoaded = false;
    }
    // draw() and listed() both go by this field, so it is set before the page is drawn and the
    // request sent.
    this.type = type;
    this.draw();
    this.uiView!.listVideo.scrollTo(0);
    this.ask(REQ_INFO, { fightresulttype: type });
  }
  private narrow(at: number) {
    // The picked row has the same index as its condition, since draw() fills the list from
    // `conditions` in order.
    this.condition = this.conditions[at] ?? ALL;
    this.uiView!.boxCon.visible = false;
    this.draw();
  }

  private draw() {
    const lay = this.uiView!;
    const { type, conditions, condition } = this;
    const isCollection = type === COLLECTION;
    const shown = this.fights.filter((fight) => isAmong(fight, condition));
    lay.labCount.visible = isCollection;
    lay.labCount.text = `收藏 ${this.collection.length}/${GlobalID.getVal(GameValue.maxSavedReplays)}`;
    // The collection's list starts 36 lower, on the page where the count is visible.
    lay.listVideo.top = isCollection ? 534 : 498;
    lay.btnChoose.visible = conditions.length > 0;
    lay.labCon.text = VideoOperType.getDesc(type, condition, true);
    lay.listCon.array = conditions.map((one) => ({ word: VideoOperType.getDesc(type, one, true) }));
    // Each filter takes 64, and the box 12 more: four filters make a list of 256 in a box of 268.
    lay.listCon.height = conditions.length * 64;
    lay.boxCon.height = lay.listCon.height + 12;
    lay.labNothing.text = isCollection ? '还没有收藏，先看看热门的' : '这里还没有战斗，去打一场吧';
    lay.btnHot.visible = type !== TypeOfFight.TF_ONLYHOT;
    lay.listVideo.array = shown;
    // The previous fight stays until the answer says which one follows.
    if (shown.length || this.isLoaded) this.drawShadows(shown[0]);
  }

  /** Shows a hero of each side of the first fight as silhouettes, or two actors. */
  private drawShadows(fight: pbFightBriefing | undefined) {
    const { boxLeftShadow, boxRightShadow } = this.uiView!;
    const left = modelOf(fight?.leftPlayer) ?? STAND_INS[0];
    const right = modelOf(fight?.rightPlayer, left) ?? STAND_INS[1];
    // Mirrors the right box, so that the two figures are turned towards opposite sides.
    boxRightShadow.scaleX = -1;
    for (const [box, model] of [
      [boxLeftShadow, left],
      [boxRightShadow, right],
    ] as const) {
      // Each draw adds a new silhouette, so the previous one has to go first or they would pile
      // up.
      box.destroyChildren();
      box.addChild(silhouette(model, HEIGHT, SHADOW));
    }
  }

  protected override taps(): Taps<'vedio'> {
    const { boxCon } = this.uiView!;
    return {
      btnChoose: () => {
        boxCon.visible = !boxCon.visible;
      },
      btnCollect: this.toggleCollection,
      btnHot: this.showFamous,
      btnjob1: () => this.share(ChatDefine.ChatDefine_GameSvr),
      btnjob2: () => this.share(ChatDefine.ChatDefine_Guild),
      btnjob3: () => this.share(ChatDefine.ChatDefine_KuaFu),
    };
  }
  private toggleCollection() {
    const { tabVideo } = this.uiView!;
    if (this.type === COLLECTION) {
      // The selection handler loads the tab, so nothing else is needed to leave the collection.
      tabVideo.selectedIndex = this.lastTab;
      return;
    }
    this.lastTab = tabVideo.selectedIndex;
    // Deselecting makes any later tap a change of index. If the old tab stayed selected, tapping
    // it wouldn't lead out of the collection.
    tabVideo.selectedIndex = -1;
    this.load(COLLECTION);
  }

  /** Leads from an empty list to the fights that everybody likes. */
  private showFamous() {
    const tab = this.kinds.findIndex(({ type }) => type === TypeOfFight.TF_ONLYHOT);
    this.uiView!.tabVideo.selectedIndex = tab;
  }

  // ---- what a row's buttons do ------------------------------------------------------------------

  /** `action` is the button's index: share, like, statistics, collect, watch. */
  act(action: number, fight: pbFightBriefing) {
    const { resulttype: fightresulttype, fightindex: recordindex } = fight;
    const which = { fightresulttype, recordindex };
    // Statistics and watching send the same request and differ only in the source, by which
    // found() tells them apart. The order has to match BUTTONS in VideoBox, which sends the index.
    const acts = [
      () => this.showOptions(fight),
      () => this.ask(REQ_LIKE, which),
      () => this.replay(fightresulttype, recordindex, VedioOperKind.VO_Status),
      () => this.ask(this.hasCollect(recordindex) ? REQ_CANCEL : REQ_COLLECT, which),
      () => this.replay(fightresulttype, recordindex, VedioOperKind.VO_Video),
    ];
    acts[action]?.();
  }

  private showOptions(fight: pbFightBriefing) {
    this.shared = fight;
    this.uiView!.imgOpt.visible = true;
  }
  private hideOptions() {
    this.uiView!.imgOpt.visible = this.uiView!.boxCon.visible = false;
  }
  private share(chattype: number) {
    // Relies on showOptions() having stored the fight before the share buttons can be tapped.
    const { resulttype: fightresulttype, fightindex: recordindex, ...sides } = this.shared!;
    const names = [sides.leftPlayer, sides.rightPlayer].map((side) => playerName(side?.name ?? ''));
    this.hideOptions();
    const strvsinfo = names.join(' VS ');
    this.ask(REQ_SHARE, { fightresulttype, recordindex, chattype, strvsinfo });
  }
}

function nameOf(type: number): string {
  if (type === TypeOfFight.TF_ONLYHOT) return '热门';
  // A type without a description still gets a tab name.
  return VideoOperType.getFightResultType(type) || '其他';
}

/** Prefers a hero other than the leader, because leaders look alike, and than the opponent's. */
function modelOf(
  side: pbFightBriefingPlayer | null | undefined,
  opponent = '',
): string | undefined {
  const heroes = (side?.fightobjs ?? []).map(({ cardid }) => CardUtils.genCard(cardid));
  // Heroes without a FakeCamp are passed over here, as is the model already taken by the other
  // side.
  const other = heroes.find(({ FakeCamp, ModelUI }) => FakeCamp && ModelUI !== opponent);
  return (other ?? heroes[0])?.ModelUI;
}
