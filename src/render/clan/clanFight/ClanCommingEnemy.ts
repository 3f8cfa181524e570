/** Enemies on their way to islands of the guild. */

import { handler } from '#engine';
import { WarAsk } from '#enmu/clan';
import type { OnlyId } from '#logic/net/onlyId';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';
import { fitRows } from '../../windows/fitRows';
import { islandName, type Warrior } from './War';

const Text = { title: 201006, might: 200992 };

/**
 * Works on a list of warriors handed over on opening; a row's button asks the server about that
 * warrior.
 */
export class ClanCommingEnemy extends TipsCmn<Views['clanFight/clanCommingEnemy'], Warrior[]> {
  constructor() {
    super(view('clanFight/clanCommingEnemy'));
  }

  /**
   * Without data the list is empty and the title counts 0. Each button's handler carries its
   * warrior's id, so it doesn't depend on the row's position.
   */
  override Draw() {
    const enemies = this.m_Data ?? [];
    const { labName1, listPlayers } = this.uiView!;
    labName1.text = LT(Text.title, [enemies.length]);
    listPlayers.array = enemies.map((warrior) => ({
      person: { dataSource: { id: warrior.onlyid, headId: warrior.headid } },
      name: playerName(warrior.name),
      state: { text: playerName(warrior.clanname), color: '#b01c28' },
      might: this.describe(warrior),
      btnDetail: { clickHandler: handler(this, this.ask, [warrior.onlyid]) },
    }));
    fitRows(this.uiView!, listPlayers);
  }
  /**
   * `targetmapfromhere` is the island the march started from, not its goal: the text names it
   * after "来自", "from".
   */
  private describe({ fightscore, targetmapfromhere }: Warrior): string {
    return `${LT(Text.might, [StrUtils.ToPower(fightscore)])} 行军中... 来自${islandName(targetmapfromhere)}`;
  }

  /** Requests a player's line-up. */
  private ask(parm64_1: OnlyId) {
    // The parameter is named after the request's field because the shorthand property uses that
    // name. Renaming it would change the message.
    this.send2svr('31.49', { querytype: WarAsk.player, parm64_1 });
  }
}
