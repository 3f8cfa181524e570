/** A player at an island, with a button if he can be attacked. */

import { Box, type Node } from '#engine';
import { ClanJobKind, ClanBattlePlayerStat as State, WarAsk } from '#enmu/clan';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import type { Warrior } from '../War';

/**
 * `state` is a base: the number of a player's state is added to it to get the text. The other two
 * are used as they stand.
 */
const Text = { state: 200981, energy: 200991, might: 200992 } as const;

export class ToFightBox extends Box {
  created() {
    this.getChildByName<Node>('btnFight')!.on('click', this, this.attack);
  }

  protected override showData(warrior: (Warrior & { isGone: boolean }) | null) {
    if (!warrior) return;
    const { onlyid: id, headid: headId, thestat, isGone } = warrior;
    // Someone who has just joined counts as standing, so he gets the text of `State.Stay` and can
    // show the button, which is hidden in other states.
    const state = thestat === State.Join ? State.Stay : thestat;
    this.fillChildren({
      head: { dataSource: { id, headId } },
      playerName: playerName(warrior.name),
      title: ClanJobKind.GetNameByClanJob(warrior.clanpower),
      jingLi: LT(Text.energy, [warrior.spvalue]),
      cp: LT(Text.might, [StrUtils.ToPower(warrior.fightscore)]),
      labState: isGone ? '已经离开' : LT(Text.state + state),
      btnFight: {
        visible: !isGone && state === State.Stay,
        disabled: !GlobalRef.s_ClanBattleMgr.canAttack(warrior),
      },
    });
  }

  /**
   * Reads `dataSource` at the moment of the click, so the one listener set in `created` serves
   * whichever warrior the box shows by then.
   */
  private attack() {
    const { onlyid } = this.dataSource as Warrior;
    GlobalRef.s_ClanBattleMgr.send2svr('31.49', {
      querytype: WarAsk.attackPlayer,
      parm64_1: onlyid,
    });
  }
}
