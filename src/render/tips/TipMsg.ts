/** Toast messages, and result messages of requests. */

import { create, type Handler, handler } from '#engine';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import type { OperResult } from '#logic/cusCmd/adapters';
import { GetLB } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';
import { Toast } from './Toast';

/** Maximum number of visible toasts. */
const MAX_TOASTS = 3;
/**
 * Position of the newest toast as a share of the screen's height, and the gap to the others. While
 * something is celebrated, toasts are at the bottom, below faces, titles and buttons.
 */
const PLACE = 0.28;
const BOTTOM = 0.93;
const GAP = 8;

type Answered = Handler<[code: string, result: number, body: OperResult]>;

export class TipMsg {
  /** Newest first. */
  private static shown: Toast[] = [];
  private static readonly answered = new Map<string, Answered[]>();

  private static place = PLACE;
  private static isQuiet = false;

  /** Runs an action without showing its messages. */
  static quietly(act: () => void) {
    TipMsg.isQuiet = true;
    try {
      act();
    } finally {
      TipMsg.isQuiet = false;
    }
  }

  /** Shows a text. If it is visible already, its time restarts. */
  static message(text: string) {
    const same = TipMsg.shown.find((toast) => toast.text === text);
    if (same || !text || TipMsg.isQuiet) return same?.stay();
    const layer = RenderMgr.m_Warning;
    const toast = create(Toast, text, handler(TipMsg, TipMsg.drop));
    // Above the dialogs of this layer.
    toast.zOrder = 1;
    toast.y = layer.height * TipMsg.place;
    layer.addChild(toast);
    TipMsg.shown.unshift(toast);
    if (TipMsg.shown.length > MAX_TOASTS) TipMsg.drop(TipMsg.shown.at(-1)!);
    TipMsg.arrange();
  }
  /** Keeps toasts clear of what is celebrated. */
  static makeRoom(isCelebrated: boolean) {
    TipMsg.place = isCelebrated ? BOTTOM : PLACE;
    TipMsg.arrange();
  }

  /** Shows a text of the string table by its number, and other texts as they are. */
  static messageLocal(text: number | string, parameters?: readonly unknown[]) {
    TipMsg.message(LT(text, parameters));
  }

  /** Shows the message for a result code, if there is one. Most successful results have none. */
  static StrErr(code: string, result: number, body?: Pick<OperResult, 'nParam1' | 'nParam2'>) {
    const textOf = (key: string) => GetLB('tishi_cp').find(key)?.desc;
    const text = textOf(`${code}.${result}`) ?? textOf(`0.0.${result}`);
    if (!text) return;
    const parameters = body ? [body.nParam1, body.nParam2] : [];
    TipMsg.message(StrUtils.StrReplaceByParm(text, parameters));
  }

  /** Adds a callback for all results of a request. */
  static AddMsgExec(code: string, done: Answered) {
    TipMsg.answered.set(code, [...(TipMsg.answered.get(code) ?? []), done]);
  }

  /** Passes a result to its callbacks. */
  static tell(body: OperResult) {
    for (const done of TipMsg.answered.get(body.szCmdID) ?? []) {
      done.run(body.szCmdID, body.dwRet, body);
    }
  }

  private static drop(toast: Toast) {
    TipMsg.shown = TipMsg.shown.filter((one) => one !== toast);
    toast.leave();
  }

  /** Older toasts are above the newest one. */
  private static arrange() {
    let y = RenderMgr.m_Warning.height * TipMsg.place;
    let last: Toast | undefined;
    for (const toast of TipMsg.shown) {
      if (last) y -= last.height / 2 + GAP + toast.height / 2;
      toast.moveTo(y);
      last = toast;
    }
  }
}
