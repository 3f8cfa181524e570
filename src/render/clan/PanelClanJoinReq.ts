/** Dialog for officers to set the joining requirements, or to recruit members. */

import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';
import { type Asked, chosenRules, nameRules, showRules } from './joiningRules';
import { PanelClanRecruit } from './PanelClanRecruit';

/**
 * Fills the dialog from the guild's stored requirements and sends the chosen ones when confirmed.
 * `now` reads them afresh for both drawing and saving, with 0 for each value if there is no guild
 * data.
 */
export class PanelClanJoinReq extends TipsCmn<Views['guild5']> {
  constructor() {
    super(view('guild5'));
  }

  override InitLay() {
    nameRules(this.uiView!);
  }
  override Draw() {
    showRules(this.uiView!, this.now);
  }

  /** The guild's current requirements. */
  private get now(): Asked {
    const guild = ClanDataMgr.ClanDB;
    return {
      approval: guild?.AutoAgreeType ?? 0,
      level: guild?.nLevLimit ?? 0,
      might: guild?.nScoreValLimit ?? 0,
    };
  }

  protected override taps(): Taps<'guild5'> {
    return {
      btnConfirm: this.save,
      btnRecruit: () => PanelClanRecruit.getMe().TurnOn(),
    };
  }
  private save() {
    // The current rules go in beside the view, so `chosenRules` has both the inputs and the values
    // in force.
    const { approval, level, might } = chosenRules(this.uiView!, this.now);
    this.send2svr('6.51', { _AutoType: approval, level, combat: might });
  }
}
