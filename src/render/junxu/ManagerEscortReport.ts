/** What happened to the player's carts, and to those that he stopped; the newest first. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import type { Messages, pbEscortRecInfo } from '#netData';
import { pairsOf } from '#utils/pairs';
import { playerName } from '#utils/playerName';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';
import { Ask } from './MgrJunXu';

const PLAIN = '#494949';
const GOLDEN = '#d0620b';
const SIZE = 22;
const SECOND = 1000;

/** What stands before the name, after it and, where something was taken, behind that; by the kind of report. */
const WORDS = [
  [101385, 101386, 101355],
  [101387, 101388],
  [101389, 101390],
  [101391, 101392, 101366],
] as const;

export class ManagerEscortReport extends TipsCmn<Views['junxu4']> {
  private reports: readonly pbEscortRecInfo[] = [];

  constructor() {
    super(view('junxu4'), false);
  }
  protected override takes() {
    return { '31.126': this.answered };
  }
  private answered({ recinfos }: Messages['31.126']) {
    this.reports = [...recinfos].sort((a, b) => b.rectime - a.rectime);
    if (this.isOpen) this.Draw();
  }

  override InitLay() {
    BindLSTip(this.uiView!.listReport, this.uiView!.imgArrow);
  }
  override Opened() {
    super.Opened();
    GlobalRef.s_JunXu.noteReport(false);
    this.send2svr('31.119', { opttype: Ask.RECS });
  }
  override Draw() {
    this.uiView!.listReport.array = this.reports.map((one) => ({ line: lineOf(one) }));
  }
}

function lineOf({ rectype, rectime, quality, mulnum, targetname }: pbEscortRecInfo): string {
  const row = GetLB('yunbiao_cp').find(quality);
  const loot = pairsOf((mulnum ? row?.lootItem2 : row?.lootItem) ?? '')
    .map(([id, count]) => `${GetLB('wuping_cp_utf8').find(id)?.name}*${count}`)
    .join('，');
  const time = TimerOfSvr.FmtDateMs('[yy]-[momo]-[dd] [hh]:[mm]:[ss]', rectime * SECOND);
  const [before, after, end] = WORDS[rectype] ?? WORDS[0];
  const plain = (text: number) => cStr(LT(text), PLAIN, SIZE);
  const taken = end ? cStr(loot, GOLDEN, SIZE) + plain(end) : '';
  const who = cStr(playerName(targetname), GOLDEN, SIZE);
  return `${cStr(time, PLAIN, SIZE)}<br/>${plain(before)} ${who} ${plain(after)}${taken}`;
}
