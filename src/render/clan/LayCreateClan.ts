/** Dialog to found a guild: name, notice and joining requirements. */

import { Resource } from '#enmu/item';
import type { Takes } from '#frame/Notice';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { owned } from '#logic/data/owned';
import { ifUnchanged } from '#logic/plat/ifUnchanged';
import { PlatformInterface, TextKind } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';
import { chosenRules, nameRules, showRules } from './joiningRules';

const BANNED = 101255;
const NO_INGOTS = 101273;
const [ENOUGH, SHORT] = ['#5c3b38', '#cb192b'];
/**
 * Used twice: `Draw` shows these rules at first, and `found` passes them to `chosenRules` along
 * with the player's input.
 */
const FREE_FOR_ALL = { approval: 0, level: 1, might: 0 };

/**
 * A function, so the table is read when the price is needed and not when the module loads.
 */
const price = () => GetLB('clanbase_cp_utf8').getDetail(1)!.reqYB;
const canPay = () => owned(Resource.INGOTS) >= price();

export class LayCreateClan extends TipsCmn<Views['guild0']> {
  constructor() {
    super(view('guild0'));
  }

  /** Closes when the player has joined a guild. */
  protected override takes(): Takes {
    // The message may concern a different guild, so the dialog closes only if the player is in the
    // one sent.
    return { '6.29': (sent) => ClanDataMgr.guildIn(sent) && this.TurnOff() };
  }

  override InitLay() {
    const lay = this.uiView!;
    // Allows only Chinese characters in this range, so letters, digits and spaces can't be typed.
    lay.iName.restrict = '一-龥';
    lay.iName.maxChars = 10;
    lay.btnCreate.label = LT(100507);
    nameRules(lay);
  }

  override Draw() {
    const lay = this.uiView!;
    // The table may hold several notices separated by '|'; the first is the suggestion.
    const [notice = ''] = GetLB('clanbase_cp_utf8').getDetail(1)!.notice.split('|');
    lay.labCost.text = `${price()}`;
    lay.labCost.color = canPay() ? ENOUGH : SHORT;
    lay.iName.text = '';
    lay.iNotice.text = notice;
    showRules(lay, FREE_FOR_ALL);
  }

  protected override taps(): Taps<'guild0'> {
    return { btnCreate: this.check };
  }

  /**
   * Checks the price first, so that no text is sent for checking if the guild can't be paid for.
   * The name and notice are checked together, and `found` continues with the result.
   */
  private check() {
    const { iName, iNotice } = this.uiView!;
    if (!canPay()) {
      TipMsg.messageLocal(NO_INGOTS);
      return;
    }
    // `found` reads both fields again when the answer comes, so they must still hold the texts
    // that were checked.
    const found = ifUnchanged(this, [iName, iNotice], this.found);
    PlatformInterface.getMe().CheckForbidStr(iName.text + iNotice.text, found, TextKind.guild);
  }
  private found(isRefused: boolean) {
    if (isRefused) {
      TipMsg.messageLocal(BANNED);
      return;
    }
    const lay = this.uiView!;
    const { approval, level, might } = chosenRules(lay, FREE_FOR_ALL);
    // The dialog stays open after this; it closes when "6.29" brings the new guild.
    this.send2svr('6.2', {
      szClanName: lay.iName.text,
      szNotice: lay.iNotice.text,
      bAuto: approval,
      levLimit: level,
      scoreValLimit: might,
    });
  }
}
