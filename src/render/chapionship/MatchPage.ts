/**
 * Base of the pages with a single match: the player's own, a selected one, and the one open for
 * bets.
 */

import { handler, type Node, Tween } from '#engine';
import { CretKind } from '#enmu/role/CretKind';
import { TimerCountType } from '#enmu/type';
import { CardUtils } from '#logic/entity/CardUtils';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { STAND_INS, silhouette } from '../runtime/silhouette';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { LayGuanJunTouZhu } from './LayGuanJunTouZhu';
import { type Contender, type LineUps, paysFor, type ShownMatch, UNDECIDED } from './matches';

export interface Moment {
  /** Such as 竞猜阶段, and its remaining time in ms. */
  phase: string;
  left: number;
}

export interface Bets {
  isOpen: boolean;
  /** The side the player has bet on. */
  side?: number | undefined;
  /** Total stakes on both sides. */
  pots: readonly [left: number, right: number];
  coin: number;
  coins: number;
  /** Refusal code whose text tells where to get more coins. */
  poor: readonly [request: string, result: number];
  /** Whether free coins can be claimed. */
  canTake: boolean;
  /** Text for the free coins, if there are any. */
  free?: string;
}

const Text = { bet: 100426, done: 100427, own: 100428, others: 100429 };
const TALL = 270;
const GROWS_MS = 1000;
const EDGE = 2;
/** Minimum width of a side without bets. */
const MIN_WIDTH = 20;
const MIDDLE = 3;
/** Id of the match until its opponents are known. */
const UNDRAWN = -1;

/** Width of the left part of the bar. */
export function shareOf(wide: number, [left, right]: readonly [number, number]): number {
  if (!left && !right) return wide / 2;
  if (!left) return MIN_WIDTH;
  return right ? (wide * left) / (left + right) : wide - MIN_WIDTH;
}

export abstract class MatchPage extends MgrCmn<Views['guanjunsai1']> {
  override leavesOthers = true;

  private readonly countdown = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hour]:[mm]:[ss]');
  /** The match the stake dialog was opened for. */
  private askedId = 0;
  /** The match whose heroes and stakes are shown. */
  private shownId = 0;
  private isFirst = true;

  constructor() {
    // Several managers use this scene.
    super(view('guanjunsai1'), false);
  }

  protected abstract match(): ShownMatch | undefined;
  protected abstract moment(): Moment;
  protected bets(): Bets | undefined {
    return undefined;
  }
  /** Both sides' full line-ups, for hero details. */
  protected lineUps(): LineUps {
    return [];
  }
  protected canWatch(match: ShownMatch): boolean {
    return !!match.isKept;
  }
  protected abstract watch(match: ShownMatch): void;
  protected abstract showStatistics(match: ShownMatch): void;
  protected placeBet(_side: number, _stake: number) {}
  protected showRecords() {}
  protected takeCoins() {}

  override created() {
    this.countdown.ListenFun = handler(this, this.drawTime);
    super.created();
  }
  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { hidesChat: true });
  }
  override Opened() {
    this.isFirst = true;
    this.shownId = 0;
    this.DrawUI();
  }
  override Closed() {
    this.countdown.EndRun();
  }

  DrawUI() {
    if (!this.isOpen) return;
    const lay = this.uiView!;
    const match = this.match();
    const { phase, left } = this.moment();
    lay.RoundGrade.text = match?.title ?? '';
    const isOwn = match?.sides.some((side) => side?.isMe);
    lay.labPanelTitle.text = this.bets() ? '' : LT(isOwn ? Text.own : Text.others);
    lay.labRoundPeriod.text = phase;
    lay.labTime.visible = left > 0;
    if (left > 0) this.countdown.StartRun(left);
    lay.boxSides.visible = !!match;
    lay.boxNobody.visible = !match;
    this.drawFigures(match?.id ?? UNDRAWN, match?.sides ?? []);
    if (match) this.drawSides(match);
    const canWatch = !!match && match.winside !== UNDECIDED && this.canWatch(match);
    lay.btnLook.disabled = !canWatch;
    lay.btnData.visible = canWatch;
    this.drawBets(match);
  }
  private drawTime(_ms: number, text: string) {
    if (this.isOpen) this.uiView!.labTime.text = text;
  }

  private drawSides({ sides, winside }: ShownMatch) {
    const lay = this.uiView!;
    const all = this.lineUps();
    for (const [side, contender] of sides.entries()) {
      const { cardinfos: cards, owner } = all[side] ?? {};
      const box = side ? lay.boxRight : lay.boxLeft;
      box.visible = !!contender;
      if (contender) box.dataSource = { ...contender.team, side, winside, cards, owner };
    }
  }
  private drawFigures(id: number, [left, right]: readonly (Contender | undefined)[]) {
    if (id === this.shownId) return;
    this.shownId = id;
    this.isFirst = true;
    stand(this.uiView!.figureLeft, left);
    stand(this.uiView!.figureRight, right, true);
  }

  private drawBets(match: ShownMatch | undefined) {
    const lay = this.uiView!;
    const bets = this.bets();
    // Close the stake dialog, or the bet could be placed on the next match.
    const stake = LayGuanJunTouZhu.getMe();
    if (stake.isOpen && !(bets?.isOpen && match?.id === this.askedId)) stake.TurnOff();
    lay.boxPop.visible = !!bets && !!match;
    lay.boxBets.visible = !!bets;
    lay.btnRecord.visible = !!bets;
    lay.btnFree.visible = !!bets?.free;
    if (!bets) return;
    const { isOpen, side, pots, free = '', canTake } = bets;
    const isDone = side !== undefined;
    for (const [at, button] of [lay.btnQuizLeft, lay.btnQuizRight].entries()) {
      button.label = LT(side === at ? Text.done : Text.bet);
      button.disabled = isDone || !isOpen || !match;
    }
    lay.btnFree.label = free;
    lay.btnFree.disabled = !canTake;
    lay.imgTipFree.visible = canTake;
    this.SyncPop(...pots);
  }

  /** Updates the bar with the stakes on both sides. */
  SyncPop(left: number, right: number) {
    if (!this.isOpen) return;
    const { imgBg, imgLeft, imgRight, Line, labLeft, labRight } = this.uiView!;
    const wide = imgBg.width - 2 * EDGE;
    const share = shareOf(wide, [left, right]);
    const end = imgLeft.x + share;
    const parts = [
      [imgLeft, { width: share }],
      [imgRight, { x: end, width: wide - share }],
      [Line, { x: end - MIDDLE }],
    ] as const;
    for (const [part, to] of parts) {
      Tween.clearAll(part);
      if (this.isFirst) Object.assign(part, to);
      else Tween.to(part, to, GROWS_MS);
    }
    this.isFirst = false;
    labLeft.text = StrUtils.ShowCoinStr(left);
    labRight.text = StrUtils.ShowCoinStr(right);
  }

  private ask(side: 0 | 1) {
    const { coin: coinType, coins: count, poor } = this.bets()!;
    if (!count) return TipMsg.StrErr(...poor);
    const match = this.match()!;
    this.askedId = match.id;
    const done = handler(this, this.placeBet, [side]);
    const { name } = match.sides[side]!;
    const pays = (stake: number) => paysFor(match, side, stake);
    LayGuanJunTouZhu.getMe().open({ coinType, count, name, pays, done });
  }

  protected override taps(): Taps<'guanjunsai1'> {
    return {
      btnQuizLeft: () => this.ask(0),
      btnQuizRight: () => this.ask(1),
      btnFree: this.takeCoins,
      btnRecord: this.showRecords,
      btnLook: () => this.watch(this.match()!),
      btnData: () => this.showStatistics(this.match()!),
    };
  }
}

const isMonster = (id: number) => Number(CretKind.IsMonsterCard(id));

/**
 * Shows the front hero of a side, preferably not the leader, because leaders look alike. Bots have
 * one hero, among monsters. A side that isn't known yet has a silhouette.
 */
function stand(place: Node, contender: Contender | undefined, isFoe = false) {
  place.destroyChildren();
  place.scaleX = isFoe ? -1 : 1;
  if (!contender) {
    place.addChild(silhouette(STAND_INS[isFoe ? 1 : 0], TALL));
    return;
  }
  const { card = [], fightobjs = [] } = contender.team;
  const ids = [...card.map(({ tpl }) => tpl.id), ...fightobjs.map(({ cardid }) => cardid ?? 0)];
  const heroes = ids
    .filter((id) => id > 0)
    .sort((a, b) => isMonster(a) - isMonster(b))
    .map((id) => CardUtils.genCard(id));
  const hero = heroes.find(({ FakeCamp }) => FakeCamp) ?? heroes[0];
  if (hero) place.addChild(FeatureUtils.getFigure(hero, TALL));
}
